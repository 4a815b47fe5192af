import { Global, Utils } from '../../core';
import { Event, Handler, Picture, Rect, type Sprite, Tween, view } from '../../engine';
import { type CaveTalkNet, Msg } from '../../net';
import { Figure, Panel } from '../../ui';

const PICTURE = 1;
const LEFT = 1;
/** Where a speaker stands, and a picture in his place: across, and up from the lower edge. */
const figurePlaces = { left: 110, right: 610, up: 410 };
const picturePlaces = { left: 100, right: 520, up: 150 };
/** The sign that the talk goes on swings between these two. */
const SIGN = { left: 653, right: 663 };

/** People talk, line by line, until the player has tapped through all of it. */
export class CaveNpcDialog extends Panel {
  static readonly instance = new CaveNpcDialog();
  uiClass = view('cave/CaveNpcDialog');

  private id = 0;
  private list: CaveTalkNet[] = [];
  private speaker: Sprite | null = null;

  setData(id: number, list: readonly CaveTalkNet[]): void {
    this.id = id;
    this.list = [...list];
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false, 0, 2);
    this.ui.on(Event.CLICK, this, () => {
      // The second half of a double tap on whoever speaks now would skip his first words.
      if (!this.isEcho) this.next();
    });
  }

  override onResize(): void {
    super.onResize();
    if (this.initFlag) this.ui.hitArea = new Rect(0, 0, Global.STAGE_WIGTH, Global.SIGHT_HEIGHT);
  }

  override onShow(): void {
    this.swing();
    this.next();
  }

  override onHide(): void {
    Tween.clearAll(this.ui.boxContinue);
    this.dismiss();
  }

  private next(): void {
    const line = this.list.shift();
    if (!line) {
      Msg.CG_CAVE_TALK_FINISH(this.id);
      this.close();
      return;
    }
    this.ui.txtContent.innerHTML = line.content;
    this.ui.txtName.text = line.name;
    this.dismiss();
    this.speaker = line.bodyType === PICTURE ? this.showPicture(line) : this.showFigure(line);
    this.ui.addChildAt(this.speaker, 1);
  }

  private dismiss(): void {
    this.speaker?.destroy();
    this.speaker = null;
  }

  private showFigure({ body, position }: CaveTalkNet): Sprite {
    const isLeft = position === LEFT;
    const figure = new Figure();
    figure.size = 1.1;
    figure.mirrored = !isLeft;
    figure.shadow = false;
    figure.x = isLeft ? figurePlaces.left : figurePlaces.right;
    figure.y = Global.SIGHT_HEIGHT - figurePlaces.up;
    figure.body = body;
    return figure;
  }

  private showPicture({ body, position }: CaveTalkNet): Sprite {
    const picture = new Picture();
    const place = () => {
      if (picture.destroyed) return;
      const isLeft = position === LEFT;
      const { left, right, up } = picturePlaces;
      picture.anchorX = 0.5;
      picture.scaleX = isLeft ? 1 : -1;
      picture.x = isLeft ? left : right;
      picture.y = Global.SIGHT_HEIGHT - picture.height - up;
    };
    Utils.loadImage(picture, `res/image/com/ui/guide/${body}.png`, Handler.create(null, place));
    return picture;
  }

  private swing(): void {
    const { boxContinue } = this.ui;
    Tween.to(boxContinue, { x: SIGN.left }, 500, null, () => {
      Tween.to(boxContinue, { x: SIGN.right }, 500, null, () => this.swing());
    });
  }
}
