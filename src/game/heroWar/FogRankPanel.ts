/*
 * Shows the leading heroes on a podium and lets the player honour them. The server's list is kept
 * with place 1 at index 0. The answer to an honour changes its entry in place, so only the counts
 * and buttons are redrawn and the podium stays as it is.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type HEROWAR_HEROS_TOP3, Msg } from '../../net';
import { Panel } from '../../ui';

const places = [1, 2, 3] as const;

/** The three heroes who have won most often. Each can be honoured. */
export class FogRankPanel extends Panel {
  static readonly instance = new FogRankPanel();
  uiClass = view('fog/FogRankPanel');
  override res = ['jingji/kingWar'];

  private heros: readonly HEROWAR_HEROS_TOP3[] = [];

  GC_HEROWAR_HEROS_TOP3(heros: readonly HEROWAR_HEROS_TOP3[]): void {
    this.heros = heros;
    this.showAnswer();
  }

  /**
   * `rank` counts from 1, like the places on the buttons. An answer that finds the panel off the
   * stage or no such entry changes nothing.
   */
  GC_HEROWAR_MOBAI(rank: number): void {
    const entry = this.heros[rank - 1];
    if (!this.inStage() || !entry) return;
    entry.isMoBai = 1;
    entry.beiMoBai++;
    this.showHonours();
  }

  override onFirst(): void {
    this.setFull();
    for (const place of places) this.ui[`btnMobai${place}`].on(Event.CLICK, this, this.honour, [place]);
  }

  override onShow(): void {
    this.ui.podium.show(
      this.heros.map(({ hero, totalWin }) => ({
        name: hero.name,
        note: LangManager.getLangArg('胜场：{1}', [totalWin]),
        body: hero.body,
      })),
    );
    this.showHonours();
  }

  override onHide(): void {
    this.ui.podium.show([]);
  }

  /** Each can be honoured once a day. */
  protected override onNewDay(): void {
    this.request(() => Msg.CG_HEROWAR_HEROS_TOP3());
  }

  private honour(place: number): void {
    askOnce('GC_HEROWAR_MOBAI', () => Msg.CG_HEROWAR_MOBAI(place));
  }

  private showHonours(): void {
    const { ui } = this;
    for (const place of places) {
      const entry = this.heros[place - 1];
      // With only two heroes in the list, place 3 has no entry and its box is hidden.
      ui[`boxMobai${place}`].visible = entry !== undefined;
      if (!entry) continue;
      ui[`txtMobai${place}`].text = entry.beiMoBai;
      ui[`btnMobai${place}`].disabled = entry.isMoBai === 1;
    }
  }
}
