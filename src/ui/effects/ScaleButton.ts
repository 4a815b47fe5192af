import { MySoundManager } from '../../core';
import { Button, Component, Event, Picture, registerComponent, stage, Tween, timer } from '../../engine';

const places = ['x', 'y', 'scaleX', 'scaleY'] as const;
type State = Record<(typeof places)[number], number>;

const common = (...names: string[]) => names.map(name => `com/common/${name}.png`);

/** All buttons on the stage that grow under the finger. Others would be kept alive by it. */
export class ScriptLogic {
  static readonly buttons = new Set<ScaleButton>();

  /** Each rests where the new layout has put it. */
  static onResize(): void {
    for (const button of ScriptLogic.buttons) button.updateXY();
  }
}

/** Grows its owner about the middle while it is pressed, with a sound. Where the owner stands otherwise is up to others. */
export class ScaleButton extends Component {
  // Pictures with a sound of their own.
  static readonly backUrls = common('btn_fanhui', 'btn_close', 'btn_close2', 'cm_btn_guanbi1');
  static readonly tipsUrls = common('btn_gantanhao', 'btn_wenhao');
  // Captions stand above the shadow of these.
  static readonly commonBtnUrls = common('btn_purple', 'btn_red', 'btn_yellow');
  static readonly commonBtnUrls_L = common('btn_purple1', 'btn_red1', 'btn_yellow1', 'btn_yellow2', 'btn_blue1');

  /** With a sound. */
  play = true;
  /** Follows the picture, unless it is a common button's. */
  sound = 'click';
  downscale = 1.1;
  /** Whether each press counts, and not only the first within half a second. */
  quickClick = true;
  private isClick = false;

  private readonly rest = {} as State;
  /** The values that this component has set last. */
  private readonly shown = {} as State;
  private grown = 0;

  override onAwake(): void {
    if (this.play) this.dress();
  }

  override onEnable(): void {
    ScriptLogic.buttons.add(this);
    this.updateXY();
  }

  override onDisable(): void {
    ScriptLogic.buttons.delete(this);
    this.reset();
  }

  override onMouseDown(): void {
    if (this.isClick && !this.quickClick) return;
    this.isClick = true;
    timer.once(500, this, this.allowClick);
    this.reset();
    Tween.to(this, { growth: 1 }, 80);
    stage.once(Event.MOUSE_UP, this, this.mouseUp);
    if (this.play) MySoundManager.playUISound(this.sound);
  }

  override onMouseOut(): void {
    this.mouseUp();
  }

  mouseUp(): void {
    if (this.grown > 0 || Tween.has(this)) Tween.to(this, { growth: 0 }, 80);
  }

  setQuickClick(value: boolean): void {
    this.quickClick = value;
  }

  /** Takes the present place and size for those at rest. */
  updateXY(): void {
    const { owner, rest, shown } = this;
    // Of what the growing itself has written, nothing is news.
    for (const name of places) if (owner[name] !== shown[name]) shown[name] = rest[name] = owner[name];
  }

  /** Back to rest at once, at another place if one is given. */
  reset(x = 0, y = 0): void {
    const { owner, rest } = this;
    Tween.clearAll(this);
    // While another tween moves the button, its present place is not where it rests.
    if (Tween.has(owner)) Tween.clearAll(owner);
    else this.updateXY();
    if (x) rest.x = x;
    if (y) rest.y = y;
    this.place(0);
  }

  /** From 0, at rest, to 1, pressed. */
  get growth(): number {
    return this.grown;
  }

  set growth(value: number) {
    this.updateXY();
    this.place(value);
  }

  private place(growth: number): void {
    const { owner, rest, shown } = this;
    this.grown = growth;
    const by = 1 + (this.downscale - 1) * growth;
    owner.scaleX = rest.scaleX * by;
    owner.scaleY = rest.scaleY * by;
    owner.x = rest.x + (owner.width / 2 - owner.originX) * (rest.scaleX - owner.scaleX);
    owner.y = rest.y + (owner.height / 2 - owner.originY) * (rest.scaleY - owner.scaleY);
    for (const name of places) shown[name] = owner[name];
  }

  private allowClick(): void {
    this.isClick = false;
  }

  /** Whether the address of a picture is on a list. */
  checkBack(skin = '', checkList: readonly string[] = []): boolean {
    return checkList.some(picture => skin.includes(picture));
  }

  private dress(): void {
    const { owner } = this;
    const skin = owner instanceof Picture ? owner.skin : typeof owner.texture === 'string' ? owner.texture : '';
    if (this.checkBack(skin, ScaleButton.backUrls)) this.sound = 'back';
    else if (this.checkBack(skin, ScaleButton.tipsUrls)) this.sound = 'tip';
    if (!(owner instanceof Button)) return;
    if (this.checkBack(skin, ScaleButton.commonBtnUrls)) owner.labelPadding = '0,0,3,0';
    else if (this.checkBack(skin, ScaleButton.commonBtnUrls_L)) owner.labelPadding = '0,0,4,0';
  }
}

registerComponent('ScaleButton', ScaleButton);

declare global {
  interface SceneComponents {
    ScaleButton: ScaleButton;
  }
}
