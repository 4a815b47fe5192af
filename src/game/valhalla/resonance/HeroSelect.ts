import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import type { HeroSimple } from '../../../net';
import { CenterBroadcast, type DataHero, HeroPicker, Panel } from '../../../ui';

/** In the order of their filters. */
const camps = [3, 2, 1, 4, 5, 6, 7];

/** Lets the player choose one hero. */
export abstract class HeroSelect<Hero extends HeroSimple | DataHero> extends Panel {
  uiClass = view('valhalla/ValhallaHeroSelect');

  protected picker!: HeroPicker<Hero>;

  protected abstract get none(): string;
  protected abstract take(hero: Hero): void;

  override onFirst(): void {
    this.setDialog();
    const { panelHeroes, filterCamp, btnSure } = this.ui;
    filterCamp.offer(camps);
    this.picker = new HeroPicker<Hero>(panelHeroes, { filters: filterCamp });
    btnSure.on(Event.CLICK, this, this.confirm);
  }

  /** The next choice may be among heroes of other camps. */
  override onHide(): void {
    this.ui.filterCamp.choose(0);
  }

  private confirm(): void {
    const [hero] = this.picker.chosen;
    if (hero) this.take(hero);
    else CenterBroadcast.show(LangManager.getLang(this.none));
  }
}
