import { ColourFilter, Event, Skeleton, type SkeletonEvent, type SkeletonTemplate, Sprite, Tween, timer } from '../../engine';
import { LangManager } from '../LangManager';
import type { Res } from './Res';
import { ResManager } from './ResManager';

const shadowBone = 'bone_Shadow';

/** A node that shows the skeleton of a body id. It builds it, in one of its steps, when the file is there. */
export class GameUnit extends Sprite {
  static readonly TYPE_ROLE = 0;
  static readonly TYPE_ROLE_UI = 1;
  static readonly TYPE_SKILL = 2;
  static readonly TYPE_MAP = 3;
  static readonly TYPE_PANEL = 4;
  static readonly TYPE_CITY = 5;
  static readonly TYPE_LANG = 6;
  static readonly TYPE_MINI_GAME = 7;
  static readonly TYPE_UI = 8;
  static readonly TYPE_ZJ = 9;
  static readonly TYPE_MAGIC = 10;

  /** Where the skeletons of each kind lie; those of the others say so in their body. */
  private static readonly folders: Record<number, string> = {
    [GameUnit.TYPE_ROLE]: 'hero/',
    [GameUnit.TYPE_ROLE_UI]: 'hero/',
    [GameUnit.TYPE_SKILL]: 'skill/',
    [GameUnit.TYPE_MAP]: 'map/',
    [GameUnit.TYPE_PANEL]: 'panel/',
    [GameUnit.TYPE_CITY]: 'city/',
    [GameUnit.TYPE_MINI_GAME]: 'miniGame/',
    [GameUnit.TYPE_UI]: 'ui/',
    [GameUnit.TYPE_ZJ]: 'confidant/',
  };

  id = 0;
  /** Position given by the caller, -1 for none. */
  index = -1;
  /** Units are drawn by their layer, then by their y. */
  layer = 1;
  type = GameUnit.TYPE_MAGIC;
  /** Played when the skeleton is built. */
  action = '';
  actionLoop = true;
  playSpeed = 1;
  /** Place of the skeleton in the unit. */
  px = 0;
  py = 0;
  /** The events of the animation that has one of this name. */
  evtObj: Record<string, readonly SkeletonEvent[]> = {};
  /** Shown in place of every body, to try one out. */
  testBody = '';
  isCg = false;
  defoultfilter: ColourFilter | null = null;

  /** Holds the skeleton. */
  readonly sp = this.addChild(new Sprite());
  bodyID = '';
  res: Res | null = null;
  /** What the skeleton is built from. */
  mode: SkeletonTemplate | null = null;
  skeleton: Skeleton | null = null;

  private _scale = 1;
  private _isShowShadow = false;

  /** Without `isUpdate` nothing happens. */
  show(isShow = true, isUpdate = true): void {
    if (!isUpdate || this.destroyed) return;
    timer.frame(this, this.update);
    this.visible = isShow;
  }

  hide(): void {
    timer.clearAll(this);
    this.visible = false;
  }

  get isShowShadow(): boolean {
    return this._isShowShadow;
  }

  showShadow(isShow = true, force = false): void {
    if (isShow === this._isShowShadow && !force) return;
    this._isShowShadow = isShow;
    this.showSkeletonShadow();
  }

  get body(): string {
    return this.bodyID;
  }

  /** A body id, and maybe the numbers of a colour filter: "101|0.5,0,…". What is empty or 0 changes nothing. */
  set body(value: string | number | null | undefined) {
    if (!value || Number(value) === 0) return;
    const [id, colours] = (this.testBody || String(value)).split('|');
    this.defoultfilter = colours ? new ColourFilter(colours) : null;
    if (id === this.bodyID) return;
    this.bodyID = id;
    const folder = this.type === GameUnit.TYPE_LANG ? 'cn/' : (GameUnit.folders[this.type] ?? '');
    // Written words come in the player's language.
    const address = `${folder}${id}`.replace(/^cn(?=\/)/, LangManager.getAssetsLang());
    this.res = ResManager.getRes(`res/${this.isCg ? 'cg' : 'spine'}/${address}.sk`);
    this.mode = null;
    this.clearSk();
  }

  hasShadow(): boolean {
    return this.type === GameUnit.TYPE_ROLE || this.type === GameUnit.TYPE_ROLE_UI;
  }

  /** For subclasses: the skeleton was built. */
  protected onInitSkeleton(): void {}

  protected showSkeletonShadow(): void {
    if (this.hasShadow()) this.skeleton?.showBone(shadowBone, this._isShowShadow);
  }

  /** In every step, as long as the unit is shown. */
  update(): void {
    const { res } = this;
    if (res === null) return;
    res.update();
    // Also after the file was released while the unit was hidden, and is loaded again.
    if (!res.isReady || res.getTemplate() === this.mode) return;
    this.mode = res.getTemplate();
    this.initSkeleton();
    this.initEvent();
  }

  getScale(): number {
    return this._scale;
  }

  /** Of the skeleton, not of the unit. */
  setScale(value: number): void {
    this._scale = value;
    if (this.skeleton !== null) this.skeleton.scaleX = this.skeleton.scaleY = value;
  }

  initSkeleton(): void {
    this.clearSk();
    this.skeleton = this.sp.addChildAt(new Skeleton(this.mode), 0);
    this.onInitSkeleton();
    this.showSkeletonShadow();
    this.updateSkeleton();
  }

  updateSkeleton(): void {
    const { skeleton } = this;
    if (skeleton === null) return;
    skeleton.x = this.px;
    skeleton.y = this.py;
    this.setScale(this._scale);
    skeleton.playbackRate = this.playSpeed;
    skeleton.on(Event.STOPPED, this, this.onEndEvent);
    if (this.action) skeleton.play(this.action, this.actionLoop);
    this.filter = this.defoultfilter;
  }

  /** Takes the place of the skeleton's first filter; `null` takes the last one away. */
  set filter(filter: ColourFilter | null) {
    const { skeleton } = this;
    if (skeleton === null) return;
    const filters = skeleton.filters ?? [];
    skeleton.filters = filter ? [filter, ...filters.slice(1)] : filters.slice(0, -1);
  }

  /** For subclasses: an animation that does not loop has ended, or was stopped. */
  protected onEndEvent(): void {}

  protected initEvent(): void {
    this.evtObj = {};
    for (const { events } of this.mode?.animations ?? []) for (const { name } of events) this.evtObj[name] = events;
  }

  clearSk(): void {
    this.skeleton?.destroy();
    this.skeleton = null;
  }

  /** Ready for its next body. */
  dispose(): void {
    this.removeSelf();
    this.clearSk();
    this.offAll();
    this.bodyID = '';
    this.res = null;
    this.mode = null;
    this.scaleX = this.scaleY = this._scale = 1;
    this.px = this.py = 0;
    timer.clearAll(this);
    Tween.clearAll(this);
  }
}
