import { Global, MySoundManager, Utils } from '../../core';
import { type Button, Event, type Handler, type Label, type Picture, type Press, Rect, registerNode, view } from '../../engine';
import { PlatformManager } from '../../platform';
import { ScaleButton } from '../effects';
import { CREAM } from '../grids/inks';
import { Widget } from './Widget';

const DIAMONDS = 'res/image/com/equipment/102.png';

/** Whether the player can buy diamonds. */
export const canCharge = () => Global.noCharge === 0 || PlatformManager.isIOS();

/** What a finger hits of an add button, which is smaller. */
export const addArea = new Rect(-15, -15, 64, 64);

/** Makes a bar so wide, with the button at its end and the text before that. */
export function widenBar({ bg, txtMoney, btnAdd }: Pick<AmountBar, 'bg' | 'txtMoney' | 'btnAdd'>, width: number): void {
  bg.width = width;
  btnAdd.x = width - 34;
  txtMoney.width = btnAdd.x - txtMoney.x;
  btnAdd.getComponent(ScaleButton)?.updateXY();
}

/** A bar for an amount that its screen gives it. */
class AmountBar extends Widget {
  declare bg: Picture;
  declare txtMoney: Label;
  declare btnAdd: Button;
  // Each of the two scenes has a name of its own for it.
  declare icon?: Picture;
  declare imgIcon?: Picture;

  bgCallback: Handler | null = null;
  btnCallback: Handler | null = null;
  private readonly background: string;

  constructor() {
    super();
    this.background = this.bg.skin;
    this.btnAdd.mouseEnabled = false;
    this.btnAdd.hitArea = addArea;
    this.btnAdd.on(Event.CLICK, this, this.onAdd);
    this.on(Event.CLICK, this, this.onBar);
  }

  /** The callbacks run at every tap: on the bar, and on its button, which shows only when it has one. */
  init(
    bgCallback: Handler | null = null,
    btnCallback: Handler | null = null,
    icon = DIAMONDS,
    background = this.background,
    color = CREAM,
  ): void {
    this.bgCallback = bgCallback;
    this.btnCallback = btnCallback;
    this.btnAdd.visible = this.btnAdd.mouseEnabled = btnCallback !== null;
    this.setIcon(icon);
    this.txtMoney.width = btnCallback ? 88 : 100;
    this.txtMoney.color = color;
    this.bg.skin = background;
  }

  setIcon(picture: string): void {
    Utils.loadImage((this.icon ?? this.imgIcon)!, picture);
    if (picture !== DIAMONDS) return;
    this.mouseEnabled = canCharge();
    if (!this.mouseEnabled) this.btnAdd.visible = false;
  }

  /** With what the player has before it, unless that is -1. `noFix` writes large numbers in full. */
  updateMoney(value: number, color = '', noFix = false, haveCnt = -1): void {
    const write = noFix ? String : Utils.numberFix;
    this.txtMoney.text = haveCnt >= 0 ? `${write(haveCnt)}/${write(value)}` : write(value);
    if (color) this.txtMoney.color = color;
  }

  hideBg(): void {
    this.bg.visible = false;
  }

  setBgWidth(width: number): void {
    widenBar(this, width);
  }

  private onBar(): void {
    this.bgCallback?.run();
    MySoundManager.playOnClickSound();
  }

  /** The button has a sound of its own. */
  private onAdd(press: Press): void {
    press.stop();
    this.btnCallback?.run();
  }
}

export class MoneyItem2 extends view('component/MoneyItem2', AmountBar) {}
export class MoneyItem4 extends view('component/MoneyItem4', AmountBar) {}

registerNode('component/MoneyItem2', MoneyItem2);
registerNode('component/MoneyItem4', MoneyItem4);

declare global {
  interface SceneClasses {
    'component/MoneyItem2': MoneyItem2;
    'component/MoneyItem4': MoneyItem4;
  }
}
