/*
 * Draws one fighter, holds its life and energy, and moves it, throws it through the air, fells it
 * and raises it. `getRole` takes a parked figure of that body, else one from `rolePool`, else a
 * new one; `dispose` wipes it and parks or pools it, so whatever one user sets must be undone in
 * one of the two. Actions go through `play`, and `onEndEvent` chooses what follows: the fall,
 * another round in the air, or the stand. A skeleton may come later than its figure, so
 * `onInitSkeleton` applies the weapon and the blood bar then.
 */
import { Action, type Flyer, features, GameUnit, Global, Magic, MathUtils, type ParkedRole, ResManager } from '../../core';
import { ColourFilter, type Matrix, Point, Tween, timer } from '../../engine';
import { CombatHeroNet, type CombatShenBingNet } from '../../net';
import { BloodBar } from './BloodBar';
import { DamageNum } from './DamageNum';
import { PetEnergyBar } from './PetEnergyBar';
import { WeaponPlate } from './WeaponPlate';

/** Px in a second. */
const PACE = 720;
/** Units of one body that wait with their skeleton. */
const PARKED = 2;
/**
 * Only the end of one of these can start the fall, in `onEndEvent`; life at 0 alone fells nobody.
 */
const reactions: readonly string[] = [Action.HIT, Action.HIT2, Action.HIT3];
/** Stays with the dead. */
const totem = 'buff_tuteng';
/** The dead are pale, and lie behind all who stand. */
const pale = new ColourFilter([...[0.32, 0.2, 0.05, 0, 75, 0.12, 0.4, 0.05, 0, 75, 0.12, 0.2, 0.25, 0, 75], ...[0, 0, 0, 1, 0]]);
const BEHIND = -1;
/**
 * In ms at speed 1, from the start of the fall to the pale colours; at speed 2 it is 300.
 */
const FALL = 600;

type EndCall = (() => void) | null;

/** The figure of a hero, pet, soldier or beast, with what it needs to fight. Taken by `getRole`, given back by `dispose`. */
export class Role extends GameUnit implements Flyer, ParkedRole {
  /**
   * Figures without a skeleton, so any body may take them. Those parked with one wait in
   * `ResManager.cacheRolePool`, by body.
   */
  static readonly rolePool: Role[] = [];

  static readonly STATE_NORMAL = 0;
  static readonly STATE_XUANYUN = 1;
  static readonly STATE_SHIHUA = 2;
  static readonly STATE_BINGDONG = 3;

  /**
   * `heightOf` turns these into heights. The two at the bottom share height 0 and differ only in
   * depth: the second goes in as the first child, behind the others.
   */
  static readonly MAGIC_POS_BOTTOM = 0;
  static readonly MAGIC_POS_BOTTOM_DI = 1;
  static readonly MAGIC_POS_MIDDLE = 2;
  static readonly MAGIC_POS_TOP = 3;
  static readonly MAGIC_POS_TOP_DI = 4;
  static readonly MAGIC_POS_ROTATE = 5;

  static readonly PET_POS_ATTACK = 13;
  static readonly PET_POS_DEFEND = 14;

  override type = GameUnit.TYPE_ROLE;
  override action: string = Action.STAND;
  state = Role.STATE_NORMAL;
  isDead = false;
  /** 1 while a buff holds it dead until it rises again. */
  isRevive = 0;
  /** It falls at the end of the blow that killed it. */
  isNumEnd = true;
  /**
   * Read in `revive`, to decide whether the blood bar comes back.
   */
  isShowHp = true;
  /** Its numbers stand above the battlefield, and it can die. */
  isBattle = false;
  /** The record that it shows: in a battle its `CombatHeroNet`. */
  data: object | null = null;
  star = 0;
  lv = 0;
  camp = 0;
  hpMax = 0;
  mpMax = 0;
  /** What earlier hits of one change have shown of it. */
  showHp = 0;
  totalHurt = 0;
  initSize = 1;
  initLayer = 0;
  initX = 0;
  initY = 0;
  /** 0 in use, 1 parked with its skeleton, 2 in the pool without one. */
  cacheState = 0;
  /** Taken from the pool together with its skeleton. */
  isCache = false;

  magicList: Magic[] = [];
  reviveMagic: Magic | null = null;
  bloodBar: BloodBar | null = null;
  energyBar: PetEnergyBar | null = null;
  flyDataList: readonly Matrix[] | null = null;
  /**
   * A fraction, as a step may be less than one place of the way; `flyEffect` rounds it down.
   */
  flyIndex = 0;

  private _hp = 0;
  private _mp = 0;
  private _side = 1;
  private _damageNum: DamageNum | null = null;
  private _damageNumAdd: DamageNum | null = null;
  private _endCallBack: EndCall = null;
  /**
   * Kept here as well, because the setter can't reach a bone before the skeleton is there.
   */
  private _isArmed = true;
  private plate: WeaponPlate | null = null;

  static getRole(body: string | number = '', isShowHp = true, isBattle = true): Role {
    const role = (ResManager.getCacheRole(body) as Role | null) ?? Role.rolePool.pop() ?? new Role();
    role.cacheState = 0;
    role.setEndFunc(null);
    role.showShadow(true, true);
    role.state = Role.STATE_NORMAL;
    role.filter = null;
    role.filters = null;
    for (const bar of [role.bloodBar, role.energyBar]) if (bar) bar.visible = false;
    // Whoever had it before may have left the skeleton paused.
    role.skeleton?.resume();
    // These go through the setters, so `isArmed` also shows the weapon's bone again.
    return Object.assign(role, {
      action: Action.STAND,
      isDead: false,
      isNumEnd: true,
      star: 0,
      initLayer: 0,
      layer: 0,
      isRevive: 0,
      alpha: 1,
      visible: true,
      isShowHp,
      isBattle,
      isArmed: true,
    });
  }

  /** Whether the weapon in its hands is seen. */
  set isArmed(value: boolean) {
    this._isArmed = value;
    this.skeleton?.showBone('weapon', value);
  }

  override dispose(isCheckCache = true): void {
    // A second call must not put the figure into a pool twice. With `isCheckCache` false, a parked
    // one still goes on, to lose its skeleton.
    if (this.cacheState === 2 || (this.cacheState === 1 && isCheckCache)) return;
    this.state = Role.STATE_NORMAL;
    this.filter = null;
    this.endFlyEffect();
    this.playSpeed = 1;
    this.alpha = 1;
    this.data = null;
    this.isDead = false;
    this.totalHurt = 0;
    this.showHp = 0;
    this.isCache = false;
    this.x = 0;
    this.y = 0;
    this.width = undefined;
    this.height = undefined;
    this.hitArea = null;
    this.zOrder = 0;
    this.rotation = 0;
    this.initSize = 1;
    this.id = 0;
    this.sp.x = 0;
    this.sp.y = 0;
    this.sp.scaleX = 1;
    this.sp.scaleY = 1;
    this.sp.visible = true;
    this.setShenbingName('');
    this.bloodBar?.clearBuff();
    this.dropMagics();
    this._damageNum?.dispose();
    this._damageNumAdd?.dispose();
    // Let go here, so that the next user's `getDamageNumber` fetches its own instead of writing
    // into one already given back.
    this._damageNum = this._damageNumAdd = null;
    const { body, res } = this;
    const { cacheRolePool, cache } = ResManager;
    const waiting = cacheRolePool.get(body) ?? [];
    if (body) cacheRolePool.set(body, waiting);
    // Who takes one by its body wants the figure, not a large picture of it.
    const isFigure = this.type !== GameUnit.TYPE_PANEL;
    // With two of this body waiting, 2 < 2 fails and the third gives up its skeleton. So do
    // figures without a body, without a shadow, or already destroyed.
    if (body && isFigure && isCheckCache && waiting.length < PARKED && this.isShowShadow && !this.destroyed) {
      this.clean();
      this.cacheState = 1;
      waiting.push(this);
      cache.add(res!.path);
      return;
    }
    super.dispose();
    // A large picture goes back as an ordinary figure, since `getRole` doesn't set the type.
    this.type = GameUnit.TYPE_ROLE;
    this.cacheState = 2;
    if (!this.destroyed) Role.rolePool.push(this);
  }

  /** Off the stage, but with its skeleton. */
  clean(): void {
    this.removeSelf();
    this.offAll();
    this.setScale(1);
    this.scaleX = this.scaleY = 1;
    this.px = this.py = 0;
    // `dispose` has just set this to false, so it has to call `clean` after its own resets.
    this.isCache = true;
    // Otherwise a pending fall or move would still reach the figure in the hands of its next user.
    timer.clearAll(this);
    Tween.clearAll(this);
  }

  // Movements.

  override show(isShow = true, isUpdate = true): void {
    super.show(isShow, isUpdate);
    if (this.isDead || !isUpdate) return;
    if (this.action === Action.STAND) this.play(Action.STAND);
    else {
      this.action = Action.STAND;
      if (this.mode) this.updateSkeleton();
    }
  }

  /** The dead stay as they lie, and nobody stands at ease while he is stunned, frozen or of stone. */
  play(action: string, loop = true, speed = 1): void {
    // Both are checked, so `dead` has to play the fall before it sets `isDead`, and `revive` has
    // to reset both before it plays the stand.
    if (this.isDead || this.action === Action.DEAD) return;
    // A wish to stand becomes the stun for the stunned. For the frozen and those of stone nothing
    // changes, and the last action stays.
    if (action === Action.STAND && this.state !== Role.STATE_NORMAL) {
      if (this.state === Role.STATE_XUANYUN) this.play(Action.STUN, true, speed);
      return;
    }
    this.action = action;
    this.actionLoop = loop;
    this.playSpeed = speed;
    // Without a skeleton the wish is only noted in the three fields above.
    if (this.skeleton === null) return;
    this.skeleton.playbackRate = speed;
    this.skeleton.play(action, loop);
  }

  /** Ends the action: the stand follows. `skeleton.pause()` freezes a figure, once its skeleton is there. */
  stop(): void {
    this.skeleton?.stop();
  }

  setEndFunc(call: EndCall): void {
    this._endCallBack = call;
  }

  protected override onEndEvent(): void {
    // Runs before the check for death, so it can still change `hp` or `isNumEnd` and so decide
    // whether the figure falls now.
    this._endCallBack?.();
    const isFighter = this.isBattle && this.id !== Role.PET_POS_ATTACK && this.id !== Role.PET_POS_DEFEND;
    if (reactions.includes(this.action) && this.hp <= 0 && this.isNumEnd && isFighter) this.dead();
    if (this.action === Action.DEAD) return;
    // While places of the way are left, the blow goes on in the air instead of turning into a
    // stand.
    const isInAir = this.flyDataList?.length && this.action === Action.HIT3;
    this.play(isInAir ? Action.HIT3 : Action.STAND, true, Global.playSpeed);
  }

  /** Back to its own colours, or to those of stone or death. */
  onFlashBack = (): void => {
    // Death goes before stone: a figure that died as stone turns pale, not grey.
    if (this.isDead) this.filter = pale;
    else this.filter = this.state === Role.STATE_SHIHUA ? ColourFilter.grey : this.defoultfilter;
  };

  protected override onInitSkeleton(): void {
    this.isArmed = this._isArmed;
    this.showBloodBar();
  }

  /** `time` in ms; without one at its own pace. */
  moveTo(
    _type: number,
    x: number,
    y: number,
    callBack: ((...args: any[]) => void) | null = null,
    args: unknown[] = [],
    time = 0,
    action: string = Action.RUN,
  ): void {
    this.play(action, action === Action.RUN, Global.playSpeed);
    // 180 px without a `time` take 180 / 720 * 1000 = 250 ms, and half of that at speed 2. A given
    // `time` is divided by the speed too.
    const duration = time || (MathUtils.getLineDistance(this.x, this.y, x, y) / PACE) * 1000;
    Tween.to(this, { x, y }, duration / Global.playSpeed, null, () => callBack?.(...args));
  }

  moveBack(time = 0): void {
    // Hangs the visible numbers on the figure, so that they travel with it. It also sets
    // `isBattle` to false, so `onEndEvent` no longer fells this figure.
    this.followDamageNum(true, false);
    this.moveTo(2, this.initX, this.y, () => this.play(Action.STAND, true, Global.playSpeed), [], time);
  }

  dead(action: string = Action.DEAD): void {
    if (this.isDead) return;
    // Has to come before `isDead`, which would make `play` return at once.
    this.play(action, false, Global.playSpeed);
    this.isDead = true;
    // `onFlashBack` looks at the state when it runs, so a figure raised before then doesn't turn
    // pale.
    timer.once(FALL / Global.playSpeed, this, this.onFlashBack);
    this.layer = this.initLayer = BEHIND;
    this.dropMagics(totem);
    if (!this.bloodBar) return;
    this.bloodBar.visible = false;
    this.bloodBar.clearBuff();
  }

  revive(): void {
    this.isDead = false;
    // Needs `isDead` to be false already, or the figure would stay pale.
    this.onFlashBack();
    this.layer = this.initLayer = 0;
    this.sp.visible = true;
    // Without an exception, so the totem that `dead` spared goes now.
    this.dropMagics();
    // Set by hand, because `play` refuses everything while the action is still the fall.
    this.action = Action.STAND;
    this.play(Action.STAND, true, Global.playSpeed);
    if (this.bloodBar) this.bloodBar.visible = this.isShowHp;
    this.alpha = 0;
    Tween.to(this, { alpha: 1 }, 1000 / Global.playSpeed);
  }

  // Through the air, along a bone of the attacker.

  setFlyData(way: readonly Matrix[] | null, target: Flyer | null, speed = 0): void {
    const { skeleton } = this;
    if (skeleton?.template == null) return;
    this.flyDataList = way;
    // With no way a flight that is under way isn't cut here: `flyEffect` finds no place at its
    // next call and ends it.
    if (!way?.length) return;
    // Without this, a second throw during the first would leave two timers moving one index.
    timer.clear(this, this.flyEffect);
    // Places passed in each frame, counted at 60 frames a second. A skeleton of 30 at speed 1
    // gives 1 / (60 / 30) = 0.5, so each place lasts two frames.
    const step = (speed || (target?.playSpeed ?? 1)) / (60 / skeleton.template.frameRate);
    this.flyIndex = step;
    timer.frame(this, this.flyEffect, [step]);
  }

  flyEffect(step: number): void {
    const { skeleton, flyDataList: way } = this;
    const place = way?.[Math.floor(this.flyIndex)];
    if (!skeleton || !place) {
      this.endFlyEffect();
      return;
    }
    skeleton.x = place.tx * place.a * this.getScale();
    skeleton.y = place.ty * place.d * this.getScale();
    this.flyIndex += step;
    // With 3 places and a step of 0.5 the index runs from 0.5 to 3; the call that reaches 3 also
    // puts the skeleton back at `px`, `py`.
    if (this.flyIndex >= way!.length) this.endFlyEffect();
  }

  endFlyEffect(): void {
    this.flyDataList = null;
    this.flyIndex = 0;
    if (this.skeleton) {
      this.skeleton.x = this.px;
      this.skeleton.y = this.py;
    }
    timer.clear(this, this.flyEffect);
  }

  // Life, energy, numbers.

  get hp(): number {
    return this._hp;
  }

  set hp(value: number) {
    this._hp = value;
    // The bar takes a share, 50 of 100 as 0.5, so `hpMax` has to be set before `hp` once there is
    // a bar.
    this.bloodBar?.setHp(value / this.hpMax);
  }

  get mp(): number {
    return this._mp;
  }

  set mp(value: number) {
    this._mp = value;
    this.bloodBar?.setMp(value / this.mpMax);
  }

  /** 1 for the attacker's side, -1 for the defender's. */
  get side(): number {
    return this._side;
  }

  set side(value: number) {
    this._side = value;
    if (this.bloodBar) this.bloodBar.scaleX = value;
  }

  /**
   * Rounds up each hit by itself: 10.2 twice gives 22, while `updateNowFrameHurt` with 20.4
   * replaces the sum by 21.
   */
  addNowFrameHurt(damage: number): void {
    this.totalHurt += Math.ceil(damage);
  }

  updateNowFrameHurt(total: number): void {
    this.totalHurt = Math.ceil(total);
  }

  addAttackHurt(_value: number): void {}

  showBloodBar(): void {
    // Other kinds of record get no bar, so `data` has to be set before the skeleton arrives.
    if (!(this.data instanceof CombatHeroNet)) return;
    this.bloodBar ??= this.addChild(new BloodBar());
    this.bloodBar.visible = true;
    this.bloodBar.init(-this.side, this.lv, this.camp);
    this.bloodBar.scaleX = this.side;
    this.bloodBar.y = -this.height;
    // Looks idle, but the setters pass the stored values on to the bar, which may be new.
    this.hp = this._hp;
    this.mp = this._mp;
  }

  showEnergyBar(): void {
    this.energyBar ??= this.addChild(new PetEnergyBar());
    this.energyBar.visible = true;
    // This empties the bar, so the energy has to be set again after each call.
    this.energyBar.init(-this.side, this.lv, this.camp);
    this.energyBar.scaleX = this.side;
    this.energyBar.x = -103;
    this.energyBar.y = -28;
  }

  getDamageNumber(isAdd = false): DamageNum {
    // Losses and gains have a number each, so a healing doesn't add to a wound. Both stay with the
    // figure until `dispose`.
    const name = isAdd ? '_damageNumAdd' : '_damageNum';
    this[name] ??= DamageNum.getInstance();
    return Object.assign(this[name], { isBattle: this.isBattle });
  }

  addToDamageBox(number: DamageNum): void {
    // Outside a battle the number is a child of the figure and takes its side. In one it hangs in
    // the common top layer, with side 1 for everybody.
    if (!this.isBattle) {
      number.side = this.side;
      if (number.parent === this) return;
      number.x = 0;
      number.y = -this.height / 2;
      this.addChild(number);
      return;
    }
    const layer = Global.unitTopLayer;
    number.side = 1;
    if (number.parent !== layer) {
      number.zOrder = 10000;
      layer.addChild(number);
    }
    // Worked out at every call, as the figure may have moved. At a height of 170 the point lies
    // 220 above its feet.
    const { x, y } = this.toNode(new Point(0, -this.height - 50), layer);
    number.x = x;
    number.y = y;
  }

  /** Takes the numbers along as it moves, or no longer. */
  followDamageNum(isChange = false, isBattle = false): void {
    for (const number of isChange ? [this._damageNum, this._damageNumAdd] : []) {
      // Leaves alone what isn't shown, what already hangs on the figure, and what has no positive
      // `lastNumber`.
      if (!number?.parent || number.parent === this || number.lastNumber <= 0) continue;
      number.x = 0;
      number.y = -this.height / 2;
      this.addChild(number);
    }
    this.isBattle = isBattle;
  }

  // Effects that it carries: one of each kind.

  addMagic(resName: string | number, isLoop = false, pos = Role.MAGIC_POS_BOTTOM, scale = 1, posX = 0, posY = 0): void {
    // A second effect of the same name is ignored, not started anew.
    if (!resName || this.getMagic(resName)) return;
    const effect = Magic.getMagic(resName, GameUnit.TYPE_SKILL);
    effect.x = posX;
    // A positive `posY` lifts it: in the middle of a figure of 170, with 10, it stands at -85 - 10
    // = -95.
    effect.y = this.heightOf(pos) - posY;
    if (pos === Role.MAGIC_POS_ROTATE) {
      effect.scaleX = Math.random() < 0.5 ? 1 : -1;
      effect.rotation = 45;
    }
    effect.setScale(scale);
    this.carry(effect, resName, isLoop, pos === Role.MAGIC_POS_BOTTOM_DI ? 0 : this.childCount);
  }

  private carry(effect: Magic, body: string | number, isLoop: boolean, index: number): void {
    // An effect that ends takes itself off the list and is given back through `delMagic`.
    effect.setEnd(this, this.delMagic);
    effect.playSpeed = this.playSpeed;
    effect.actionLoop = isLoop;
    effect.body = body;
    this.magicList.push(effect);
    this.addChildAt(effect, index);
    effect.show();
  }

  private heightOf(pos: number): number {
    if (pos === Role.MAGIC_POS_MIDDLE || pos === Role.MAGIC_POS_ROTATE) return -this.height / 2;
    if (pos === Role.MAGIC_POS_TOP) return -this.height - 20;
    return pos === Role.MAGIC_POS_TOP_DI ? -this.height + 25 : 0;
  }

  getMagic(name: string | number): Magic | null {
    return this.magicList.findLast(effect => effect.body === String(name)) ?? null;
  }

  delMagic(effect: Magic): void {
    const i = this.magicList.indexOf(effect);
    if (i >= 0) this.magicList.splice(i, 1);
    effect.dispose();
  }

  delMagicByName(name: string | number): void {
    const effect = this.getMagic(name);
    if (effect) this.delMagic(effect);
  }

  private dropMagics(except = ''): void {
    // Runs over a copy, because `delMagic` cuts entries out of the list itself.
    for (const effect of [...this.magicList].reverse()) if (!except || effect.body !== except) this.delMagic(effect);
  }

  setMagicRate(rate: number): void {
    for (const { skeleton } of this.magicList) if (skeleton) skeleton.playbackRate = rate;
  }

  /** The first of its divine weapons floats beside it. */
  set shenbingshow(weapons: readonly CombatShenBingNet[]) {
    // A weapon that the battle's list doesn't know, or no battle manager at all, shows nothing.
    const known = features.BattleManager?.shenbingList.find(({ shenBingID }) => shenBingID === weapons[0]?.shenBingID);
    if (!known) return;
    const effect = Magic.getMagic(known.body, GameUnit.TYPE_SKILL);
    effect.x = -70;
    effect.y = (-this.height * 2) / 3 + 10;
    effect.scaleX = 0.5;
    effect.scaleY = 0.5;
    this.carry(effect, known.body, true, this.childCount);
  }

  /** An empty text takes the plate away. */
  setShenbingName(name: string): void {
    if (name === '') this.plate?.hide();
    else (this.plate ??= new WeaponPlate()).show(name, this);
  }
}
