/*
 * Lets the player pick one hero from a server answer and sends the choice back. The message
 * handler calls it instead of the battlefield when six heroes already stand. The answer is stored
 * before the panel opens, because `onShow` fills the list from it.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type HeroSimple, Msg } from '../../net';
import { CenterBroadcast, Panel } from '../../ui';
import { Offers } from './Offers';

/** After a defeat the player chooses somebody for the bench. There is no way around it. */
export class FogFailHeroPanel extends Panel {
  static readonly instance = new FogFailHeroPanel();
  uiClass = view('fog/FogFailHeroPanel');

  private dsHeros: readonly HeroSimple[] = [];
  private offers!: Offers;

  GC_HEROWAR_CHOOSE_HERO_QUERY(heros: readonly HeroSimple[]): void {
    this.dsHeros = heros;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.offers = new Offers(this.ui.listHeroes);
    this.ui.btnGo.on(Event.CLICK, this, this.choose);
  }

  override onShow(): void {
    this.offers.show(this.dsHeros);
  }

  override onHide(): void {
    this.offers.clear();
  }

  private choose(): void {
    const hero = this.offers.chosen;
    if (!hero) {
      CenterBroadcast.show(LangManager.getLang('请先选择一个上阵的武将'));
      return;
    }
    // Only heroes are put into this list, so the cast holds. The 0 stands for no pet.
    Msg.CG_HEROWAR_CHOOSE_HERO_DO((hero as HeroSimple).id, 0);
    this.close();
  }
}
