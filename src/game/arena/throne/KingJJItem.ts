import { registerNode, view } from '../../../engine';
import { Widget } from '../../../ui/widgets/Widget';

const colours = ['#f0c471', '#acaee2', '#ddae8d'];

/** A throne with whoever sits there. */
export class KingJJItem extends view('jingji/king/KingJJItem', Widget) {
  /** Where the title stands in the scene. */
  private readonly titleY = this.title.y;

  /** `dy` moves the title, `type` is the class of the throne, from 1 on. */
  setData(body: string, titleId: number, heroName: string, dy = 0, type = 3): void {
    this.txtName.text = heroName;
    this.txtName.color = colours[type - 1];
    this.figure.body = body;
    this.title.setData(titleId, 1, 1.1);
    this.title.y = this.titleY + dy;
    [this.imgSeat1, this.imgSeat2, this.imgSeat3].forEach((seat, i) => {
      seat.visible = i === type - 1;
    });
  }

  cleanRole(): void {
    this.figure.body = '';
  }
}

registerNode('jingji/king/KingJJItem', KingJJItem);

declare global {
  interface SceneClasses {
    'jingji/king/KingJJItem': KingJJItem;
  }
}
