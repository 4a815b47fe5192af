import { Tween, timer } from '../../engine';
import type { MainView } from './mainView';

const IN = 540;
const OUT = 740;
const STAYS = 1000;

/** The stocks of the city, which look in for a moment when the player gathers by hand. */
export class CollectBox {
  constructor(private readonly ui: MainView) {}

  show(): void {
    const { boxCaiji } = this.ui;
    if (!boxCaiji.visible) {
      boxCaiji.visible = true;
      boxCaiji.x = OUT;
      Tween.to(boxCaiji, { x: IN }, 200);
    } else if (boxCaiji.x !== IN) return;
    timer.once(STAYS, boxCaiji, this.leave);
  }

  private readonly leave = (): void => {
    const { boxCaiji } = this.ui;
    Tween.to(boxCaiji, { x: OUT }, 100, null, () => {
      boxCaiji.visible = false;
    });
  };
}
