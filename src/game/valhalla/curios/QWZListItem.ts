/*
 * Draws one curio as a cell and hands a tap on it to openCurio. setData refills the whole cell and
 * may be called again and again, so it removes the running effects before it starts new ones. The
 * class is registered for its scene node, which is how lists and other panels get it as a ready
 * part of their ui. Owners may adjust the cell after setData through showHead, setGray and
 * canClick.
 */
import { Action, type Magic, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { QiwuSimple } from '../../../net';
import { LineStars, Widget } from '../../../ui';
import { openCurio } from './openCurio';

const stars = 'res/image/com/grid/image_xingxing';
/** Around a curio that is being awakened, and around one that is. */
const AWAKENING = 10440;
const AWAKENED = 10194;

/** A curio. */
export class QWZListItem extends view('valhalla/QwzItem', Widget) {
  /**
   * Field initialisers run after the base constructor, so box_star must have been built there.
   */
  readonly lineStar = this.box_star.addChild(new LineStars());
  canClick = true;
  /**
   * An empty record keeps a tap before the first setData from meeting undefined.
   */
  private data = new QiwuSimple();
  private effects: Magic[] = [];

  constructor() {
    super();
    this.lineStar.setSpace(-2);
    this.lineStar.setMiddle(true);
    this.lineStar.x = this.box_star.width / 2;
    this.on(Event.CLICK, this, this.onClick);
    // Lists take their rows off the stage and use them again.
    this.hook(Event.UNDISPLAY, this, this.clearEffects);
  }

  setData(data: QiwuSimple): void {
    this.data = data;
    const { name, icon, rare, nowStar, maxStar, forHero, isGet, isRed, texiao } = data;
    // Stars come in two rounds of half each. With maxStar 10, nowStar 5 shows five stars of the
    // first kind, and nowStar 7 shows two of the second.
    const half = maxStar / 2;
    // Greys a curio the player lacks; an owner that wants it in colour must call setGray(false)
    // after setData.
    this.setGray(isGet === 0);
    this.clearEffects();
    this.play(this.boxEffect, isGet ? texiao : 0);
    // Runs from the full first round up to the last star: 5 to 9 of 10. At 10 the effect below
    // takes over, so the two never play together.
    this.play(this.box_spine1, isGet && nowStar >= half && nowStar < maxStar ? AWAKENING : 0, 0.95);
    this.play(this.box_spine2, isGet && nowStar === maxStar ? AWAKENED : 0, 0.95);
    this.txtName.text = name;
    this.lineStar.setSkins(`${stars}${nowStar > half ? 2 : ''}.png`, `${stars}0.png`);
    this.lineStar.setMaxCount(half);
    this.lineStar.setCount(nowStar > half ? nowStar - half : nowStar);
    Utils.loadImage(this.imgIcon, `res/image/com/equipment/${icon}.png`);
    Utils.loadImage(this.imgFrame, `res/image/com/grid/image_gridBg${rare}.png`);
    const [hero] = forHero;
    this.showHead(hero !== undefined);
    if (hero) this.head.setHead(hero.icon);
    this.iconRed.visible = isRed === 1;
  }

  showHead(visible: boolean): void {
    this.head.visible = visible;
  }

  setGray(gray: boolean): void {
    this.imgIcon.gray = this.imgFrame.gray = gray;
  }

  private onClick(): void {
    if (this.canClick) openCurio(this.data);
  }

  private play(box: typeof this.boxEffect, effect: number, scale = 1): void {
    // Effect 0 stands for none. What is started here is remembered, as clearEffects disposes only
    // what is in the list.
    if (effect) this.effects.push(Utils.playMagic(box, 0, 0, effect, Action.DEFAULT, true, scale));
  }

  private clearEffects(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }
}

// The name must equal that of the scene and the key in SceneClasses below, which gives the node
// its type.
registerNode('valhalla/QwzItem', QWZListItem);

declare global {
  interface SceneClasses {
    'valhalla/QwzItem': QWZListItem;
  }
}
