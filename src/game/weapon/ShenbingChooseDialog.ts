/*
 * Lets the player pick a hero and hands him to the callback given to `show`; what is done with him
 * is up to the caller.
 */
import { Event, view } from '../../engine';
import { type DataHero, HeroPicker, Panel } from '../../ui';

/** Who is to have a divine weapon. */
export class ShenbingChooseDialog extends Panel {
  static readonly instance = new ShenbingChooseDialog();
  uiClass = view('shenbing/ShenbingChooseDialog');

  private heroes: readonly DataHero[] = [];
  private callback!: (hero: DataHero) => void;
  private picker!: HeroPicker<DataHero>;

  show(heroes: readonly DataHero[], callback: (hero: DataHero) => void): void {
    // A copy is sorted, so the caller's array keeps its order.
    this.heroes = [...heroes].sort((a, b) => b.star - a.star || b.lv - a.lv || b.zhandouli - a.zhandouli);
    this.callback = callback;
    this.openAnew();
  }

  override onFirst(): void {
    const { list, btnSure } = this.ui;
    this.setDialog();
    this.picker = new HeroPicker(list, { changed: chosen => void (btnSure.disabled = chosen.length === 0) });
    btnSure.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    // `confirm` takes the first chosen hero as given and relies on this button being disabled
    // while there is none.
    this.ui.btnSure.disabled = true;
    this.picker.show(this.heroes);
  }

  private confirm(): void {
    const [hero] = this.picker.chosen;
    this.callback(hero);
    this.close();
  }
}
