/*
 * Previews what a crystal may become, one example at a time. `ask` only sends the request; the
 * answer comes in through `GC_SHUIJING_BEST_QUERY`, and `show` stores it before `onShow` draws
 * from the fields. The button asks again for the stored hero.
 */
import { Event, view } from '../../../engine';
import { type ItemData, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { showCrystal } from './crystals';

/** What a crystal can become at best. */
export class ShuiJingFinal extends Panel {
  static readonly instance = new ShuiJingFinal();
  uiClass = view('heroSystem/ShuiJingFinal');

  private data!: ItemData;
  private heroId = 0;
  private heroIndex = 0;

  /** Opens when the answer comes; each one shows another. */
  ask(heroId: number, heroIndex: number): void {
    this.request(() => Msg.CG_SHUIJING_BEST_QUERY(heroId, heroIndex, 0));
  }

  GC_SHUIJING_BEST_QUERY(best: ItemData, heroId: number, heroIndex: number): void {
    this.show(best, heroId, heroIndex);
  }

  show(data: ItemData, heroId: number, heroIndex: number): void {
    this.data = data;
    // Kept for the button alone: without them it couldn't ask for another example.
    this.heroId = heroId;
    this.heroIndex = heroIndex;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnChange2.on(Event.CLICK, this, () => this.ask(this.heroId, this.heroIndex));
  }

  override onShow(): void {
    const { cell, txtName, attrs } = this.ui;
    showCrystal(cell, txtName, attrs, this.data);
  }
}
