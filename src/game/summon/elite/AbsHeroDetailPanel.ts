/*
 * Shows the rules of an elite summon: a row of heroes and a numbered text. Opening it asks the
 * server for the details of one activity, and the answer fills the panel.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { type HeroSimple, Msg } from '../../../net';
import { Grid, Panel } from '../../../ui';

const { GRID_TYPE1, GRID_TYPE2, GRID_TYPE3, GRID_TYPE9 } = Grid;

/** The rules of an elite summon. */
export class AbsHeroDetailPanel extends Panel {
  static readonly instance = new AbsHeroDetailPanel();
  uiClass = view('limitHero/AbsHeroDetailPanel');

  private absId = 0;

  show(absId: number): void {
    // Must be set before open(), because onShow sends it with the query.
    this.absId = absId;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { heros, boxHeroes } = this.ui;
    heros.setGridType(GRID_TYPE1 + GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE9);
    heros.setCenterX(boxHeroes.width / 2);
  }

  override onShow(): void {
    Msg.CG_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY(this.absId);
  }

  GC_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY(heros: readonly HeroSimple[], details: readonly { str: string }[]): void {
    // The player may have closed the panel before the answer came; then it is dropped, and the
    // next opening asks again.
    if (!this.inStage()) return;
    this.ui.heros.setDatas(heros);
    this.ui.txtDetails.innerHTML = details
      .map(({ str }, i) => LangManager.getLangArg('{1}、{2}', [i + 1, str]))
      .join('<br><br><br>');
  }
}
