/*
 * Plays one use of a skill on the battlefield, from the approach to the return. The way to the
 * enemy is chosen by conf.fireType, then the strike begins, with or without the hero being
 * announced, and after a delay the object is handed to attactFire. The end resets the camera and
 * either starts the next round against another target or sends the unit home. Apart from hitIndex,
 * which links those rounds, the object keeps no changing state of its own; mask, camera and
 * announcement are shared through BattleManager and MapManager.
 */
import { Action, DisplayUtils, Global, type Magic, MathUtils, MySoundManager, RoleAttr } from '../../core';
import { Tween, timer } from '../../engine';
import type { CombatSkillConf, CombatSkillData } from '../../net';
import { Role } from '../../ui';
import { MapManager } from '../city/MapManager';
import { BattleManager } from './BattleManager';
import { initCam, showSlowMotion } from './camera';
import { addMagicToMap, addMagicToTop, addMagicToUI, release } from './effects';
import { attactFire } from './fire';
import { GameUnitManager } from './GameUnitManager';
import { HeroFrightShow } from './HeroFrightShow';
import { attactHit, showNumber } from './hits';
import { announces, FireType, getBJEffect, TURN } from './looks';
import { getMaskAlpha, getRoleBottomLayer, openMask } from './mask';
import { nextStep, wait } from './pace';
import type { Place } from './positions';
import { splashScreenEffect } from './splash';

/** These strike each target once, whatever their animation says. */
const single: readonly number[] = [17, 21];

/**
 * Used when neither conf.attackPart nor an event of the animation gives a time.
 */
const FIRST_HIT = 500;
/** From this way on they run. */
const FAR = 50;
/**
 * msStart waits this long before the pet's strike, and attactEndDelay subtracts the same time, so
 * both must use one value.
 */
const PET_OPENING = 2000;
const PAUSE = 150;
/**
 * The announcement ends by a callback and not after a fixed time, so its mask gets this length.
 */
const LONGEST_MASK = 10000;
/** So long the camera takes to come to rest. */
const BACK = 300;

/** What one who takes many shapes does in each: the way he looks, his action, effect, and when he strikes. */
const shapes: readonly [facing: number, action: string, effect: string, time: number][] = [
  [1, Action.SKILL1, 'XueRen_skill1', 750],
  [-1, Action.SKILL2, 'XueRen_skill2', 120],
  [1, Action.SKILL3, 'XueRen_skill3', 200],
];

/**
 * Without the check, empty text would become [0], because Number('') is 0, and a missing time
 * would look like a strike at 0. An empty field inside a list does become 0: '100,,300' gives
 * [100, 0, 300].
 */
const numbers = (text: string) => (text ? text.split(',').map(Number) : []);

/** One use of a skill, from the first step towards the enemy to the return. It asks for the next step of the battle once. */
export class Attack {
  /** Strikes done by those who go from target to target. */
  hitIndex = 0;
  readonly action: string;
  /**
   * Times of the blows from conf.attackPart. The first is the delay before attactFire; an empty
   * list means that the events of the animation decide.
   */
  private readonly parts: readonly number[];

  constructor(
    readonly unit: Role,
    readonly conf: CombatSkillConf,
    readonly use: CombatSkillData,
  ) {
    this.action = this.look(1);
    this.parts = numbers(conf.attackPart);
  }

  /** See `getBJEffect`. */
  look(kind: number): string {
    return getBJEffect(this.conf, this.use, kind);
  }

  /** Whether its hero is shown before he strikes. */
  get isAnnounced(): boolean {
    // The copy carries the action that look has chosen for this use, so the decision fits what
    // will be played, and conf itself stays unchanged.
    return announces({ ...this.conf, attackAction: this.action }, this.unit.id);
  }

  /**
   * A pet is known by its position alone. It gets no TURN mark, never walks home and has no
   * further rounds.
   */
  get isPet(): boolean {
    return this.unit.id === Role.PET_POS_ATTACK || this.unit.id === Role.PET_POS_DEFEND;
  }

  /**
   * Undefined past the end of hitList; callers also have to expect that nobody stands at the
   * position.
   */
  target(index: number): Role | undefined {
    const hit = this.use.hitList[index];
    return hit && (GameUnitManager.findUnit(hit.pos) as Role | undefined);
  }

  // The way there.

  attactStart(): void {
    // Runs once per target for PHANTOM and SHAPES, because strikesOn calls it again with a higher
    // hitIndex; for the other types it runs once.
    const { unit, conf, action } = this;
    if (!this.isPet) unit.addMagic(TURN, true, Role.MAGIC_POS_BOTTOM_DI);
    initCam(this);
    switch (conf.fireType) {
      case FireType.AT_ONCE:
        // No animation is started here, so the action is passed on. By default attactFireDelay
        // would search the events of whatever the unit is playing now.
        this.attactFireDelay(0, action);
        return;
      case FireType.IN_PLACE:
        this.attactStartFun();
        return;
      case FireType.PHANTOM:
        // With nobody at that position he takes the common path below, where goal gives his own
        // place, and the attack still runs to its end.
        if (this.target(this.hitIndex)) {
          this.phantomStart();
          return;
        }
        break;
      case FireType.SHAPES:
        if (this.target(this.hitIndex)) {
          this.shapeStart();
          return;
        }
        break;
      case FireType.VANISHED:
        unit.addMagic('HuanYing_skill_a');
        // There is no return here: he fades and goes on to the common path. strikesOn makes him
        // visible again at the end.
        Tween.to(unit, { alpha: 0 }, 100 / Global.playSpeed);
    }
    const { x, y } = this.goal();
    // One axis is enough: 30 across and 60 down makes him run, 30 and 40 does not. Whoever stays
    // in his place has a distance of 0 and stands.
    const isFar = Math.abs(x - unit.x) > FAR || Math.abs(y - unit.y) > FAR;
    unit.moveTo(2, x, y, () => this.attactStartFun(), [], 0, isFar ? Action.RUN : Action.STAND);
  }

  /**
   * Returning the unit itself means staying where he is, which also covers a missing target.
   */
  private goal(): Place {
    const { unit, use } = this;
    const target = this.target(0);
    const third = unit.width / 3;
    const y = BattleManager.DEFAULT_POS_OFFSET;
    switch (this.conf.fireType) {
      case FireType.TO_TARGET:
        return target ? this.before(target) : unit;
      case FireType.TO_ROW: {
        if (!target) return unit;
        const { pos } = use.hitList[0];
        // Only the first hit decides the row. With a width of 150, a third is 50: position 4 leads
        // to x 180, position 8 to 270 and position 9 to 430.
        if (pos <= 6) return { x: (pos <= 2 ? 320 : 130) + third, y };
        return { x: (pos <= 8 ? 320 : 480) - third, y };
      }
      case FireType.TO_MIDDLE:
        return { x: 320, y };
      case FireType.TO_OTHER_HALF:
        return { x: unit.id <= 6 ? 480 - third : 130 + third, y };
      default:
        return unit;
    }
  }

  /**
   * Stops a third of both widths short of the target, on the side he comes from. For a target at x
   * 400 and widths of 120 and 150, side 1 gives 400 - 90 = 310 and side -1 gives 490.
   */
  private before({ x, y, width }: Role): Place {
    const { unit } = this;
    return { x: x - unit.side * (unit.width / 3 + width / 3), y: y + 1 };
  }

  /** Strikes one target after another, appearing before each without running there. */
  private phantomStart(): void {
    const { unit } = this;
    // attactStart has just found this target under the same hitIndex, hence the `!`.
    const place = this.before(this.target(this.hitIndex)!);
    if (this.hitIndex === 0) {
      unit.moveTo(2, place.x, place.y, () => this.attackStart10Fun1());
      return;
    }
    unit.addMagic('HuanYing_skill_b', false, Role.MAGIC_POS_MIDDLE);
    // For later targets strikesOn has faded him out, so he changes place at once. The wait of 200
    // outlasts this fade of 150, and he is visible when he strikes.
    Tween.to(unit, { alpha: 1 }, 150 / Global.playSpeed);
    unit.x = place.x;
    unit.y = place.y;
    wait(200, () => this.attackStart10Fun2());
  }

  /** The first strike of a phantom, after the run. */
  attackStart10Fun1(): void {
    this.gatherForce();
    this.attackStart10Fun2();
  }

  /** Each later one, and what they have in common. */
  attackStart10Fun2(): void {
    const { unit, hitIndex } = this;
    // Targets 0 and 2 get the first action and its effect, 1 and 3 the second. Playing comes
    // before attactFireDelay, which reads unit.action.
    unit.play(hitIndex % 2 ? Action.SKILL2 : Action.SKILL1, false, Global.playSpeed);
    unit.addMagic(hitIndex % 2 ? 'HuanYing_skill2' : 'HuanYing_skill');
    this.attactFireDelay(FIRST_HIT);
  }

  private shapeStart(): void {
    const { unit } = this;
    const place = this.before(this.target(this.hitIndex)!);
    // From a fourth target on there is no entry: he uses the skill's own action, and the facing of
    // 0 leaves scaleX as it was.
    const [facing, action, effect, time] = shapes[this.hitIndex] ?? [0, this.action, '', FIRST_HIT];
    if (facing) unit.scaleX = facing * unit.side;
    unit.moveTo(2, place.x, place.y, () => this.attackStart16Fun(action, effect, time), [], 5000 / Global.playSpeed);
  }

  attackStart16Fun(action: string, effect: string, time: number): void {
    const { unit } = this;
    // strikesOn hid him before each later shape, so he travels unseen and appears on arrival.
    unit.alpha = 1;
    this.gatherForce();
    unit.play(action, false, Global.playSpeed);
    unit.addMagic(effect);
    this.attactFireDelay(time);
  }

  private gatherForce(): void {
    if (this.conf.unifyCast === 1) this.unit.addMagic('tongyongshifa', false, Role.MAGIC_POS_MIDDLE, 0.5);
  }

  // The strike begins.

  attactStartFun(): void {
    const { unit } = this;
    // Remembered before the show, so that attactStartFunOver can tell whether the unit still has
    // the same body when the callback comes.
    const { body } = unit;
    this.gatherForce();
    if (!this.isAnnounced) {
      this.attactStartFunOver(body);
      return;
    }
    unit.play(Action.STAND, true, Global.playSpeed);
    this.showSkillEffect(body);
    if (Global.playSpeed <= 2) MySoundManager.playCvSound(body);
  }

  /** The hero comes to the front, with the name of his skill. */
  showSkillEffect(body = this.unit.body): void {
    const { unit, conf, use } = this;
    // One show serves all attacks. It is created at first use, and finish is called before it is
    // started anew.
    const show = (BattleManager.skillEffectSp ??= new HeroFrightShow());
    show.finish();
    Global.uiLayer.addChildAt(show, 0);
    openMask(unit, use, getMaskAlpha(conf, use), LONGEST_MASK);
    show.show(unit, 0, 0, conf.name, () => this.attactStartFunOver(body));
  }

  attactStartFunOver(body = this.unit.body): void {
    const { unit, conf, use, action } = this;
    const { playSpeed } = Global;
    // If the unit has changed its body or lost its data during the show, the strike is dropped.
    // The battle is still told to go on, since no later method of this attack would do so.
    if (unit.body !== body || !(unit.data || this.isPet)) {
      nextStep(PAUSE);
      return;
    }
    this.darken();
    if (action === Action.SKILL2) DisplayUtils.roleSetFlyHit(unit, this.targets(), playSpeed);
    else unit.play(action, false, playSpeed);
    // Entries are parted by semicolons, name and kind by a comma: 'a,1;b' shows a as kind 1 and b
    // as kind 0.
    for (const [name, kind] of conf.largeEffect.split(';').map(entry => entry.split(',')))
      this.showLarge(name, Number(kind ?? 0));
    const [start, duration, ratio] = numbers(conf.bullet);
    if (conf.bullet) showSlowMotion(start, duration, ratio);
    splashScreenEffect(unit, conf);
    for (const sound of [conf.fireSound, conf.flySound]) if (sound) MySoundManager.playSkillSound(sound, 0.7, playSpeed);
    // Pets leave here: msStart has its own effects and its own delay, so nothing below applies to
    // them.
    if (this.isPet) {
      this.msStart();
      return;
    }
    const [front, ground] = this.look(2).split(',');
    const look = { scaleX: unit.side };
    addMagicToUI(front, unit.x, unit.y, 2, look);
    // In movie mode the field is covered in white, so the ground effect goes to the UI as well.
    if (BattleManager.isMovieMode) addMagicToUI(ground, unit.x, unit.y, 0, look);
    else addMagicToMap(ground, unit.x, unit.y, getRoleBottomLayer(unit, use), look);
    this.attactFireDelay(FIRST_HIT);
  }

  /**
   * Keeps one entry per hit, undefined where nobody was found, so indexes still match hitList.
   */
  private targets(): (Role | undefined)[] {
    return this.use.hitList.map((_, i) => this.target(i));
  }

  private darken(): void {
    const { unit, conf, use, action } = this;
    if (!conf.screenMask) return;
    const [delay, , duration] = numbers(conf.screenMask);
    // A duration of 0 or none means the mask lasts as long as the action's animation.
    const length = duration || DisplayUtils.getSkeAniDuration(unit, action);
    const mask = [unit, use, getMaskAlpha(conf, use), length] as const;
    // Registered under BattleManager so that its dispose, which clears all timers of that owner,
    // also cancels a mask that has not opened yet. A delay of 200 at pace 2 becomes 100.
    timer.once(delay / Global.playSpeed, BattleManager, openMask, [...mask]);
  }

  /** An effect that fills the field, or stands over a team. */
  private showLarge(name: string, kind: number): void {
    const { unit, use } = this;
    const { side } = unit;
    // Kinds 0, 1, 2 and 5 use the middle of the screen, with the unit layer's offset taken off y.
    // Kind 3 stands over the other team and kind 4 over the user's own: with a team offset of 160
    // on a stage 720 wide, side 1 gets 560 and 160. Kind 6 shows nothing and is no error.
    const x = Global.STAGE_WIGTH / 2;
    const y = Global.SIGHT_HEIGHT / 2 - Global.unitLayer.y;
    const centre = BattleManager.DEFAULT_POS_CENTER_Y;
    const mirrored = { scaleX: -side, scale: 1 };
    if (kind === 0) addMagicToUI(name, x, y, 100, { scaleX: side, scale: 1 });
    else if (kind === 1) addMagicToTop(name, x, y, 100, mirrored);
    else if (kind === 2) addMagicToMap(name, x, y, 0, mirrored);
    else if (kind === 3) addMagicToTop(name, BattleManager.getTeamCenterOffset(-side), centre, 100, mirrored);
    else if (kind === 4) addMagicToTop(name, BattleManager.getTeamCenterOffset(side), centre, 100, mirrored);
    else if (kind === 5) {
      addMagicToMap(name, x, y, getRoleBottomLayer(unit, use), { scaleX: side, scale: 1 });
      unit.layer = BattleManager.roleNumber + 1;
    } else if (kind !== 6) console.error(`Nobody knows where an effect of kind ${kind} belongs`);
  }

  /** A pet shows its power above the field before anybody feels it. */
  msStart(): void {
    const { unit } = this;
    const isOwn = unit.id === Role.PET_POS_ATTACK;
    const place = [isOwn ? 300 : 340, BattleManager.DEFAULT_POS_OFFSET, 1, { scaleX: isOwn ? -1 : 1 }] as const;
    // Pets have three names here where other units have two. attactFire follows directly after the
    // opening, so neither attackPart nor mpNow plays a part in the delay.
    const [first, second, third] = this.look(2).split(',');
    addMagicToUI(third, ...place);
    addMagicToUI(first, ...place);
    addMagicToUI(second, ...place, Action.ATTACT1);
    wait(PET_OPENING, () => attactFire(this));
  }

  // The blows.

  attactFireDelay(byDefault: number, action = this.unit.action): void {
    const { unit, parts } = this;
    const [event] = DisplayUtils.getSkeEvents(unit, action);
    // The order of choice is attackPart, the first event of the animation, then the default. An
    // attackPart of '300,450' waits 300; without one, an event at 420 waits 420. A configured 0
    // counts, as `??` skips only missing values.
    wait(parts[0] ?? event?.time ?? byDefault, () => {
      // Set at the moment of the strike, not when the attack begins.
      unit.mp = this.use.mpNow;
      attactFire(this);
    });
  }

  /** Strikes one target; what flew there has arrived. */
  attactFireFun(target: Role | undefined, index: number, fly: Magic | null = null, hit = this.use.hitList[index]): void {
    if (target) {
      // Read before any stagger, because it depends on the action the unit is playing now.
      const { times, reactions } = this.rhythm();
      const strike = { conf: this.conf, use: this.use, effects: this.look(4), times, reactions, index };
      // The first target is struck at once, the next three after 150, 300 and 450, and later ones
      // at a random moment up to 500.
      const stagger = index < 4 ? index * 150 : MathUtils.getRamdomInt(0, 500);
      if (index === 0) attactHit(target, hit, strike);
      else wait(stagger, () => attactHit(target, hit, strike));
    }
    // Outside the condition, so that the flown effect is given back even when the target is gone.
    release(fly);
  }

  /** When each blow falls, and how the one who is struck takes it. */
  private rhythm(): { times: readonly number[]; reactions: readonly string[] } {
    const { conf, parts } = this;
    if (single.includes(conf.fireType)) return { times: [], reactions: [] };
    if (parts.length > 0) return { times: parts.map(time => -time), reactions: [] };
    const events = this.strokes();
    const known: readonly string[] = [Action.HIT, Action.HIT2, Action.HIT3];
    // An event named 'aHit2' becomes 'hit2'. A name that is not among the three known reactions
    // falls back to Action.HIT below. strokes lets only names with 'Hit' through, so indexOf finds
    // one.
    const reactions = events.map(({ name }) => name.slice(name.indexOf('Hit')).replace('H', 'h'));
    return {
      times: events.map(({ time }) => -time),
      reactions: reactions.map(name => (known.includes(name) ? name : Action.HIT)),
    };
  }

  strokes() {
    return DisplayUtils.getSkeEvents(this.unit, this.unit.action).filter(({ name }) => name.includes('Hit'));
  }

  // The end.

  attactEndDelay(): void {
    const { unit, conf, parts } = this;
    const [event] = DisplayUtils.getSkeEvents(unit, unit.action);
    if (conf.attackTime) {
      // attackTime includes the part before the blow, which is taken off: 1800 with a first part
      // of 300 leaves 1500, and a pet's 3000 leaves 1000.
      const begun = this.isPet ? PET_OPENING : (parts[0] ?? event?.time ?? FIRST_HIT);
      wait(conf.attackTime - begun, () => this.attactEnd());
    } else if (parts.length > 1) wait(parts.at(-1)!, () => this.attactEnd());
    else wait(DisplayUtils.getSkeAniDuration(unit, unit.action) - (event?.time ?? 0), () => this.attactEnd());
  }

  attactEnd(): void {
    const { unit, conf } = this;
    const isLate = MapManager.isCamera && BattleManager.cameraEndTime > 0 && Global.now > BattleManager.cameraEndTime;
    if (MapManager.noTimeScaleModel || isLate) {
      // Nothing has been changed up to this point, so the whole method can simply run again.
      wait(200, () => this.attactEnd());
      return;
    }
    // The camera is put back before strikesOn, which may call attactStart and with it initCam for
    // the next target.
    BattleManager.cameraEndTime = 0;
    MapManager.resetCamera();
    MapManager.scaleCamera(1, BACK, 0, true);
    // True means another round has begun: the TURN mark stays and the next step is not asked for
    // yet.
    if (!this.isPet && this.strikesOn()) return;
    unit.delMagicByName(TURN);
    const pause = conf.fireType === FireType.AT_ONCE ? 200 : PAUSE;
    const isAway = unit.x !== unit.initX || unit.y !== unit.initY;
    // Either way asks for the next step once: goHome does it on arrival through attactEndFun. The
    // dead and those already at home do not travel.
    if (!this.isPet && isAway && !unit.isDead) this.goHome(pause);
    else nextStep(pause);
    // Runs after the last round only, and does not wait for the way home.
    this.extraStart();
  }

  /** Those who go from target to target go on to the next one. */
  private strikesOn(): boolean {
    const { unit, conf } = this;
    const { playSpeed } = Global;
    // With three hits, index 2 is the last. An empty list gives 0 >= -1 and so ends at once too.
    const isLast = this.hitIndex >= this.use.hitList.length - 1;
    if (conf.fireType === FireType.VANISHED) {
      unit.addMagic('HuanYing_skill_a');
      Tween.to(unit, { alpha: 1 }, 100 / playSpeed);
    }
    if (conf.fireType !== FireType.PHANTOM && conf.fireType !== FireType.SHAPES) return false;
    if (isLast) {
      unit.alpha = 1;
      return false;
    }
    // Has to grow before attactStart, which looks up the target by it.
    this.hitIndex++;
    if (conf.fireType === FireType.PHANTOM) {
      unit.addMagic('HuanYing_skill_a');
      Tween.to(unit, { alpha: 0 }, 150 / playSpeed);
      // Longer than the fade of 150, so he is gone before he appears at the next target.
      wait(500, () => this.attactStart());
    } else {
      unit.alpha = 0;
      this.attactStart();
    }
    return true;
  }

  private goHome(pause: number): void {
    const { unit, conf } = this;
    const { playSpeed } = Global;
    const leaps = conf.fireType !== 20;
    unit.play(leaps ? Action.JUMP2 : Action.STAND, false, playSpeed);
    // The way home takes as long as the leap: an animation of 600 at pace 2 is covered in 300.
    const time = leaps ? DisplayUtils.getSkeAniDuration(unit, Action.JUMP2) : 100;
    unit.followDamageNum(true, false);
    Tween.to(unit, { x: unit.initX, y: unit.initY }, time / playSpeed, null, () => this.attactEndFun(pause));
  }

  /** He is home. */
  attactEndFun(pause = PAUSE): void {
    const { unit } = this;
    // Sets the exact place and undoes the facing that a shape may have left, all before the next
    // step is asked for.
    unit.x = unit.initX;
    unit.y = unit.initY;
    unit.scaleX = unit.side;
    unit.scaleY = 1;
    unit.followDamageNum(false, true);
    nextStep(pause);
  }

  /** What the use did besides: to its user, or for those whom somebody guards. */
  extraStart(): void {
    for (const hit of this.use.extraList) {
      const unit = GameUnitManager.findUnit(hit.pos) as Role | undefined;
      if (!unit) continue;
      if (hit.attrs.some(({ key }) => key === RoleAttr.BAOHU_COMBAT)) unit.addMagic('hudun');
      showNumber(unit, hit.flag, hit.attrs, false, 1, 0, hit.hpNow);
      // Checked after showNumber has been given hpNow.
      if (unit.hp <= 0) unit.play(Action.HIT, false, Global.playSpeed);
    }
  }
}

// Each use gets its own Attack, so hitIndex starts at 0. The function is set from here because
// this file needs BattleManager itself, and an import back would form a cycle.
BattleManager.attactStart = (unit, conf, use) => new Attack(unit, conf, use).attactStart();

/** A divine weapon tells its skill. */
BattleManager.shenbingSkillStart = (unit, conf) => {
  if (conf) unit.setShenbingName(conf.content);
};
