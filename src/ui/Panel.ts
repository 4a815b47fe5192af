import { GameEvent, GameEventManager, Global, Magic, MassLoader, Utils } from '../core';
import {
  BACKGROUND,
  type Button,
  buildLoaded,
  clock,
  Event,
  EventSource,
  type Fn,
  type Handler,
  type Press,
  pointer,
  type SceneNode,
  Sprite,
  stage,
  Tween,
  timer,
  View,
} from '../engine';
import { awaited, intercept, type Request } from '../net';
import { toast } from '../platform';
import { WindowEffect } from './effects/WindowEffect';
import { LoadPanel } from './LoadPanel';
import { offerRetry } from './notices/retry';
import { playOpenEffect } from './openEffect';
import { PanelLogic } from './PanelLogic';
import { addressOf, loadFiles, picturesByFolder, translatePictures } from './screenFiles';

/** When an answer no longer comes, in ms. */
const PATIENCE = 10_000;
const SECOND = 1000;

/** A server takes a moment to begin the day: at the stroke of midnight it may still tell of the last one. */
const today = () => new Date(Global.now - 3 * SECOND).getDate();

/**
 * A screen or dialog. Each class has one instance, which keeps its view from the first opening on:
 *
 *     export class MailPanel extends Panel {
 *       static readonly instance = new MailPanel();
 *       uiClass = view('mail/MailPanel');
 *
 *       override onFirst(): void {
 *         this.setFull();
 *         this.ui.btnGetAll.on(Event.CLICK, this, this.getAll);
 *       }
 *     }
 */
export abstract class Panel extends EventSource {
  /** Every screen there is. */
  static readonly all: Panel[] = [];
  /** The pictures that lie outside the atlases, by the short name of their folder. */
  static unpack: Record<string, string[]> = {};

  /** The start has loaded their list. */
  static onUnpackLoaded(): void {
    Panel.unpack = picturesByFolder(MassLoader.getRes('unpack.json'));
  }

  /** The scene. What it shows is loaded with it, nested scenes as well. */
  abstract uiClass: new () => View;
  ui!: InstanceType<this['uiClass']>;
  /** What code needs besides before the first showing: atlases by short name, like "bag" or "cn/worldwar", and files. */
  res: string[] = [];
  name = '';
  /** Whether a cover lies over the stage while the screen is loaded. */
  showLoading = true;
  /** The game opens it by itself, and the player has no way on without it. */
  essential = false;

  /** The view is built. */
  initFlag = false;
  loading = false;
  /** The screen is coming back with others that were recorded; until it hides. */
  isRestore = false;

  readonly onShowedCallbacks = new Set<Handler>();
  readonly onHidedCallbacks = new Set<Handler>();

  protected _tipData: any = null;
  protected maskEffType = 1;
  /** Wanted on the stage. One that the stack has put away still is. */
  private _open = false;
  /** The player wants to see it, and waits for the answer with which it opens. */
  private _isAsked = false;
  /** The number of the click with which he has come to it, or has asked for it. */
  private _click = 0;
  private _isFull = false;
  private _isDialog = false;
  private _parent: Sprite | null = null;
  private _childIndex = -1;
  private _autoManager = true;
  private _blackMask = false;
  private _dialogAlpha = 0.5;
  private _closeDialogOnSide = false;
  private _maskEffect = false;
  private __bg: Sprite | null = null;
  /** When it was opened, and where the pointer was then. */
  private _opened = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
  private readonly _ticks = new Set<Fn>();
  private _day = 0;

  constructor() {
    super();
    Panel.all.push(this);
  }

  /** Before the first loading: the last moment to add to `res`. */
  onInit(): void {}
  initBefore(): void {}
  /** Once, when the view is built: binds the controls, and says what kind of screen this is. */
  onFirst(): void {}
  onShow(): void {}
  /** `manualClose` is false when the stack has put the screen away: it comes back, and what the player chose is to stay. */
  onHide(_manualClose: boolean): void {}
  afterOnHide(): void {
    this.isRestore = false;
  }
  /** It was open at midnight: what it shows is of the last day. */
  protected onNewDay?(): void;
  /** Shows how much the player has of something. Called at each opening, and when that changes while the screen is open. */
  showHeld?(): void;
  /** The screen was recorded when others took its place, and is to come back. */
  restore(): void {}
  /** A hand is about to point at this control: brings it into view. */
  bringIntoView(_control: string | number): void {}

  /** Does nothing to a screen that is open already: links and tutorials need `openAnew`. */
  open(): void {
    this._open = true;
    if (this.loading || this.inStage()) return;
    if (pointer.isClicking && !this._isAsked) this._click = pointer.clicks;
    if (this.initFlag) {
      this.add2stage();
      this._show();
    } else {
      this.onInit();
      this._load();
    }
  }

  /**
   * For new content: a screen that is open already shows it at once. What the server answers goes through `showAnswer`: this
   * would bring back what the player has closed meanwhile.
   */
  openAnew(): void {
    if (this.inStage()) this._show();
    else this.open();
  }

  private _show(): void {
    this.onShow();
    // It may have led on to another one.
    if (this.inStage()) this.showHeld?.();
  }

  /**
   * Sends a request whose answer the screen shows. One that is closed opens with the answer, unless the player has gone on to
   * another screen since; one that was open, but which he has left meanwhile, stays closed.
   *
   *     show(): void {
   *       this.request(() => Msg.CG_COPY_LIST_QUERY());
   *     }
   *
   *     GC_COPY_LIST_QUERY(copies: readonly CopyList[]): void {
   *       this.copies = copies;
   *       this.showAnswer();
   *     }
   */
  request(send: () => void): void {
    awaited.set(this, [...(awaited.get(this) ?? []), clock.now + PATIENCE]);
    if (!this.inStage()) {
      this._isAsked = true;
      this._click = pointer.clicks;
    }
    send();
  }

  /** For a dialog for which many screens ask: whoever sends one of these requests does so as if by `request`. */
  answersTo(...names: Request[]): void {
    for (const name of names) intercept(name, send => this.request(send));
  }

  /** The player has gone on: if the screen is still waiting to open with an answer, it stays closed. */
  callOff(): void {
    this._isAsked = false;
  }

  /**
   * What the screen shows has come. It opens, unless this is the answer to a request that the player no longer waits for.
   * `update` shows it in the open one.
   */
  showAnswer(update = () => this.openAnew()): void {
    const [own, ...others] = (awaited.get(this) ?? []).filter(until => !clock.reached(until));
    awaited.set(this, others);
    if (this.hasGoneOn()) this.callOff();
    if (this.inStage()) update();
    else if (own === undefined || this._isAsked || pointer.isClicking) this.open();
  }

  /** Whether the player has gone on since he came to this screen, or asked for it. */
  hasGoneOn(): boolean {
    return Panel.hasGoneOn(this._click);
  }

  /** Whether the player sees a screen for which he clicked after this click, or waits while it is loaded. */
  static hasGoneOn(click: number): boolean {
    const coming = Panel.all.filter(panel => panel.loading && panel._autoManager);
    return [...PanelLogic.getLastPanels(), ...coming].some(({ _click }) => _click > click);
  }

  /** Called by the containers of tab screens. */
  appear(_args: unknown = null): void {
    this.open();
  }

  /** Brings back the screens below. */
  close(): void {
    this._open = false;
    this.directClose(true);
    if (this._autoManager) PanelLogic.onPanelClose(this);
  }

  /** Closes without bringing back the screens below. */
  directClose(manual = false): void {
    if (!this.inStage()) return;
    this._isAsked = false;
    if (this._isDialog) pointer.spendDoubleTap(this.ui);
    this.ui.removeSelf();
    shade();
    this._tipData = null;
    for (const tick of this._ticks) timer.clear(this, tick);
    this._ticks.clear();
    for (const callback of [...this.onHidedCallbacks]) callback.run();
    this.onHide(manual);
    this.afterOnHide();
    Magic.dispose();
  }

  /** Ends all that runs in the screen, and gives up its view: the next opening begins anew. Brings nothing back. */
  dispose(): void {
    this._open = false;
    this.directClose(true);
    PanelLogic.remove(this);
    timer.clearAll(this);
    Tween.clearAll(this);
    if (this.initFlag) {
      this.ui.destroy();
      Global.ui2panel.delete(this.ui);
      Global.ui2time.delete(this.ui);
    }
    this.initFlag = false;
    this.__bg = null;
  }

  toggle(): void {
    if (this.inStage()) this.close();
    else this.open();
  }

  inStage(): boolean {
    const parent = this.initFlag ? this.ui.parent : null;
    return parent !== null && (this._parent === null || parent === this._parent);
  }

  /** Opening a full screen puts away all others. */
  setFull(): void {
    this._isFull = true;
  }

  getFull(): boolean {
    return this._isFull;
  }

  /** `maskEffType`: 0 appears at once, 1 pops up, 2 slides in from the left, 3 has bars above and below that slide in. */
  setDialog(closeDialogOnSide = true, alpha = 0.8, maskEffType = 1): void {
    this._isDialog = true;
    this._parent = Global.dialogLayer;
    this.maskEffType = maskEffType;
    this.setCloseDialogOnSide(closeDialogOnSide);
    this.setBlackMask(alpha);
    this.setMaskEffect(true);
  }

  getDialog(): boolean {
    return this._isDialog;
  }

  setCloseDialogOnSide(value: boolean): void {
    this._closeDialogOnSide = value;
  }

  /** One that nobody sees still takes every press. */
  setBlackMask(alpha = 0.5): void {
    this._blackMask = true;
    this._dialogAlpha = alpha;
    if (this.__bg) this.__bg.alpha = alpha;
    shade();
  }

  setMaskEffect(value: boolean): void {
    this._maskEffect = value;
  }

  getMaskEffect(): boolean {
    return this._maskEffect;
  }

  /** Only with `autoManager` does the stack know of a screen that lies somewhere else than on its layer. */
  setParent(parent: Sprite, autoManager = false): void {
    this._parent = parent;
    this._autoManager = autoManager;
  }

  getParent(): Sprite | null {
    return this._parent;
  }

  /** -1 is on top. */
  setChildIndex(index: number): void {
    this._childIndex = index;
  }

  setTop(): void {
    this.ui?.parent?.addChild(this.ui);
  }

  setBottom(): void {
    this.ui?.parent?.addChildAt(this.ui, 0);
  }

  setCenter(): void {
    if (!this.inStage()) return;
    this.ui.x = (Global.STAGE_WIGTH - this.ui.width) / 2;
    this.ui.y = (Global.SIGHT_HEIGHT - this.ui.height) / 2;
  }

  /** For the next showing only. */
  setTip(value: unknown): void {
    this._tipData = value;
  }

  pushShowedCallback(handler: Handler): void {
    this.onShowedCallbacks.add(handler);
  }

  popShowedCallback(handler: Handler): void {
    this.onShowedCallbacks.delete(handler);
  }

  pushHidedCallback(handler: Handler): void {
    this.onHidedCallbacks.add(handler);
  }

  popHidedCallback(handler: Handler): void {
    this.onHidedCallbacks.delete(handler);
  }

  /** A timer that ends when the screen hides. */
  protected whileShown(ms: number, tick: () => void): void {
    this._ticks.add(tick);
    timer.loop(ms, this, tick);
  }

  private _turnDay(): void {
    if (this._day === today()) return;
    this._day = today();
    this.onNewDay?.();
  }

  /** What lies in a node of the scene, as data to build rows from; null when there is no such node. */
  getItemJsonByName(nodeName: string): SceneNode[] | null {
    return Utils.getItemJsonByName(this.ui, nodeName);
  }

  /** The same in any part of a scene. */
  getItemJson(list: SceneNode[], nodeName: string): SceneNode[] | null {
    return Utils.getItemJson(list, nodeName);
  }

  /** Gives a node of a scene, and all below it, the pictures of the present language. */
  dealWithJson(node: SceneNode): SceneNode {
    translatePictures([node]);
    return node;
  }

  /** Builds a view that stands by itself, like a cell. Its scene must be loaded. */
  static createView(view: View): void {
    view.createView(MassLoader.getRes(`${view.__path}.json`));
  }

  /** Builds the views below a node whose scenes had not been loaded when it was built. */
  static createAllChildren(node: Sprite): void {
    for (const child of [...node.children]) {
      if (child instanceof View) buildLoaded(child);
      Panel.createAllChildren(child);
    }
  }

  /** Of the direct children. */
  static getChildsByName(parent: Sprite, name: string): Sprite[] {
    return parent.children.filter(child => child.name === name);
  }

  onResize(): void {
    if (!this.initFlag) return;
    const { _parent: parent, ui } = this;
    // A page in another screen fills the box that it is given there.
    const isPage = parent !== null && parent !== stage && parent.parent !== stage;
    const edge = isPage ? 0 : undefined;
    if (ui.left !== edge) ui.left = ui.right = ui.top = ui.bottom = edge;
    if (isPage) {
      ui.width = ui.height = undefined;
      return;
    }
    const fits = [this.ui, ...this.ui.children.filter(child => child.name === '_autosize')];
    for (const node of fits) {
      node.width = Global.STAGE_WIGTH;
      node.height = Global.SIGHT_HEIGHT;
    }
    this.resizeBlackBg();
  }

  /** Called by the sweep of the resources when the screen has long been closed. Its pictures stay. */
  clearTex(): void {}

  /** Loads beforehand what the screen needs, so that it opens at once and without a cover. */
  protected loadAhead(done: () => void): void {
    if (this.initFlag) {
      done();
      return;
    }
    this.onInit();
    const { __path } = new this.uiClass();
    loadFiles(
      [...this.res.map(addressOf), `${__path}.json`],
      complete => {
        if (complete) this.showLoading = false;
        done();
      },
      BACKGROUND,
    );
  }

  private _load(): void {
    this.loading = true;
    this.ui = new this.uiClass() as typeof this.ui;
    this.ui.name = this.name;
    if (this.showLoading) LoadPanel.instance.open();
    loadFiles([...this.res.map(addressOf), `${this.ui.__path}.json`], complete => {
      // Not a timer of the screen's own: those may be cleared by whatever it does meanwhile.
      timer.frameOnce(1, this.ui, () => this._loaded(complete));
    });
  }

  private _loaded(complete: boolean): void {
    this.loading = false;
    LoadPanel.instance.close();
    if (!complete) {
      const why = '资源加载失败，请重试';
      if (this.essential && this._open) {
        this._open = false;
        offerRetry(why, () => this.open());
      } else {
        toast(why);
        // Whoever waits for the screen to be closed goes on.
        this.close();
      }
      return;
    }
    Panel.createView(this.ui);
    this.initFlag = true;
    this.initBefore();
    this.onFirst();
    this.bindClose();
    this.makeMask();
    if (!this._open) return;
    this.add2stage();
    this._show();
  }

  /** Buttons that lead back, to which the screen has given no other meaning. */
  private bindClose(): void {
    const { btnClose, btnBack, btnReturn } = this.ui as Record<string, Button | undefined>;
    for (const button of [btnClose, btnBack, btnReturn])
      if (button && !button.clickHandler && !button.has(Event.CLICK)) button.on(Event.CLICK, this, () => this.close());
  }

  private makeMask(): void {
    if (!this._blackMask) return;
    this.__bg = new Sprite();
    this.__bg.alpha = this._dialogAlpha;
    this.__bg.on(Event.MOUSE_DOWN, this, (press: Press) => {
      if (!this.isEcho) this.onMaskPress(press);
    });
    this.ui.addChildAt(this.__bg, 0);
    this.resizeBlackBg();
  }

  /** Darkens what lies below by what the masks above have not taken yet. Returns how much light is left. */
  dim(light: number): number {
    if (!this.__bg) return light;
    const left = Math.min(light, 1 - this._dialogAlpha);
    this.__bg.alpha = light > 0 ? 1 - left / light : 0;
    return left;
  }

  /** Covers the whole canvas, also what a tall phone leaves free above and below. */
  private resizeBlackBg(): void {
    const { __bg: mask, ui } = this;
    if (!mask) return;
    mask.width = Global.STAGE_WIGTH;
    mask.height = stage.height;
    mask.x = (ui.width - Global.STAGE_WIGTH) / 2;
    mask.y = (ui.height - Global.SIGHT_HEIGHT) / 2 - stage.y;
    mask.drawing.clear().rect(0, 0, mask.width, mask.height, '#000000');
  }

  /** Whether the present press ends the double tap that has opened the screen: it was not meant for what lies there now. */
  protected get isEcho(): boolean {
    return pointer.repeats(this._opened);
  }

  protected onMaskPress(_press?: Press): void {
    if (!this._closeDialogOnSide) return;
    GameEventManager.event(GameEvent.CLOSE_WINDOW);
    this.close();
  }

  /** Lets the nodes of the screen come in. */
  showOpenWindows(): void {
    GameEventManager.event(WindowEffect.Event_OpenWindow);
  }

  private add2stage(): void {
    this._opened = { at: clock.now, x: stage.pointerX, y: stage.pointerY };
    pointer.spendDoubleTap();
    this.onResize();
    const parent = this._parent ?? Global.uiLayer;
    if (this._parent && this._childIndex >= 0) parent.addChildAt(this.ui, this._childIndex);
    else parent.addChild(this.ui);
    Global.ui2panel.set(this.ui, this);
    if (this.onNewDay) {
      this._day = today();
      this.whileShown(SECOND, this._turnDay);
    }
    for (const callback of [...this.onShowedCallbacks]) callback.run();
    Tween.clearAll(this.ui);
    this.ui.alpha = 1;
    if (this.__bg) this.__bg.alpha = this._dialogAlpha;
    shade();
    this.ui.mouseEnabled = true;
    if (this.__bg && this._maskEffect) playOpenEffect(this.ui, this.maskEffType);
    this.showOpenWindows();
    if (this._autoManager) PanelLogic.onPanelOpen(this);
  }
}

/** What lies below several dialogs is as dark as below the darkest one alone: their masks don't add up to black. */
function shade(): void {
  let light = 1;
  for (const node of [...Global.dialogLayer.inDrawOrder, ...Global.broadcastLayer.inDrawOrder].reverse()) {
    const panel = Global.ui2panel.get(node) as Panel | undefined;
    if (panel) light = panel.dim(light);
  }
}

/**
 * Items or money have come or gone. Goods of the city do so many times a second: who shows some listens to `UPDATE_PRODUCT`, and
 * draws no more than their counts.
 */
GameEventManager.on(GameEvent.UPDATE_MONEY, Panel, () => {
  for (const panel of Panel.all) if (panel.inStage()) panel.showHeld?.();
});
