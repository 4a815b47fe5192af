import { Action, DisplayUtils, Global, MathUtils, MySoundManager, RoleAttr } from '../../core';
import { ColourFilter, Ease, Tween, timer } from '../../engine';
import type { Attr, CombatBufferNet, CombatHitNet, CombatSkillConf, CombatSkillData } from '../../net';
import { Role } from '../../ui';
import { MapManager } from '../city/MapManager';
import { BattleManager } from './BattleManager';
import { addMagicToMap, addMagicToUI, FRONT } from './effects';
import { GameUnitManager } from './GameUnitManager';
import { checkAttackBJ } from './looks';
import { wait } from './pace';

interface Strike {
  conf?: CombatSkillConf;
  use?: CombatSkillData;
  /** Effects joined by ";", one for each time. */
  effects?: string;
  /** Of a buff: nothing flashes. */
  isBuff?: boolean;
  /** In ms; a negative one brings an effect with it. */
  times?: readonly number[];
  reactions?: readonly string[];
  /** Place among the targets. */
  index?: number;
}

/** One of the blows in which a change of life is shown. */
interface Blow extends Strike {
  effect: string;
  reaction: string;
  count: number;
  i: number;
}

type Hit = CombatHitNet | CombatBufferNet;

const flash = new ColourFilter([0.5, 0, 0, 0, 128, 0, 0.5, 0, 0, 128, 0, 0, 0.5, 0, 128, 0, 0, 0, 1, 0]);
const FLASH = 90;
/** How long a blow holds the two in their poses, and a critical one. */
const HOLD = 70;
const LONG_HOLD = 130;
const STILL = 0.06;
const REACH = 220;
const CRITICAL = 2;

/** Strikes a unit once, or as often as there are times. */
export function attactHit(target: Role, hit: Hit, strike: Strike): void {
  const { conf, use, times = [], reactions = [] } = strike;
  let { effects = '' } = strike;
  const isReady = !effects && conf !== undefined;
  if (isReady) effects = use && checkAttackBJ(use) ? conf.readyEffectBJ : conf.readyEffect;
  if (conf?.fireEffect) showFireEffects(target, conf.fireEffect);
  const list = effects.split(';');
  if (times.length < 2) {
    attactHitFun(target, hit, { ...strike, effect: list[0], reaction: Action.HIT, count: 1, i: 0 });
    return;
  }
  let next = 0;
  times.forEach((time, i) => {
    let effect = '';
    if (time < 0) {
      effect = list[next] || (list.slice(0, next).findLast(Boolean) ?? '');
      next++;
    }
    if (isReady && i > 0) effect = '';
    const wanted = reactions[i] ?? Action.HIT;
    const reaction = DisplayUtils.hasSkeletonAni(target, wanted) ? wanted : Action.HIT;
    wait(Math.abs(time) - Math.abs(times[0]), () =>
      attactHitFun(target, hit, { ...strike, effect, reaction, count: times.length, i }),
    );
  });
}

/** "name" over the team of who is struck, "name,1" over the other one. */
function showFireEffects({ side }: Role, text: string): void {
  for (const [name, isOther] of text.split(';').map(part => part.split(','))) {
    const x = BattleManager.getTeamCenterOffset(Number(isOther) === 1 ? -side : side);
    addMagicToUI(name, x, BattleManager.DEFAULT_POS_CENTER_Y, 100, { scaleX: side, scale: 1 });
  }
}

/** What is seen of one blow: effect, reaction, flash, number, and the quake of the field. */
export function attactHitFun(target: Role, hit: Hit, blow: Blow): void {
  const { conf, use, effect, reaction, isBuff = false, count, i, index = 0 } = blow;
  // A blow that nobody feels any more.
  if (target.parent === null) return;
  const before = target.hp;
  addMagicToMap(effect, target.x, target.y, FRONT, { scaleX: target.side, offsetY: target.skeleton?.y });
  showNumber(target, 'flag' in hit ? hit.flag : 0, hit.attrs, isBuff, count, i, hit.hpNow);
  // The server's word counts, also where no number tells of a change.
  if (i === count - 1) {
    target.hp = hit.hpNow;
    target.mp = hit.mpNow;
  }
  const hurts = target.hp < before || hit.attrs.some(({ key, value }) => key === RoleAttr.HP_COMBAT && value < 0);
  if (hurts) react(target, reaction, !isBuff);
  if (!conf) return;
  if (hurts && !isBuff) hold(target, use, 'flag' in hit && (hit.flag & CRITICAL) > 0 ? LONG_HOLD : HOLD);
  if (hurts && conf.hitBack) recoil(target);
  const [x, y, time] = conf.quake.split(',').map(Number);
  if (index === 0 && time) MapManager.quake(x, y, time / Global.playSpeed, 1, i);
  if (index === 0 && conf.hitSound[i]) MySoundManager.playSkillSound(conf.hitSound[i], 0.7, Global.playSpeed);
}

function react(target: Role, reaction: string, flashes: boolean): void {
  if (flashes) {
    target.filter = flash;
    timer.once(FLASH / Global.playSpeed, target, target.onFlashBack);
  }
  const isHeld = target.state === Role.STATE_SHIHUA || target.state === Role.STATE_BINGDONG;
  // Ice and stone only give way to the last blow.
  if (isHeld && target.hp > 0) return;
  target.play(target.flyDataList?.length ? Action.HIT3 : reaction, false, Global.playSpeed);
}

/** The moment in which one feels the blow. Whoever struck from afar has long let go. */
function hold(target: Role, use: CombatSkillData | undefined, time: number): void {
  const striker = use && GameUnitManager.find(use.attackPos);
  const isNear = striker instanceof Role && Math.abs(striker.x - target.x) < REACH && Math.abs(striker.y - target.y) < REACH / 2;
  for (const unit of isNear ? [target, striker] : [target]) {
    const { skeleton } = unit;
    if (!skeleton) continue;
    skeleton.playbackRate = Global.playSpeed * STILL;
    wait(time, () => {
      if (unit.skeleton === skeleton) skeleton.playbackRate = Global.playSpeed;
    });
  }
}

function recoil({ sp }: Role): void {
  const step = 60 / Global.playSpeed;
  Tween.to(sp, { x: -26 }, step, Ease.quadOut, () => Tween.to(sp, { x: 0 }, step * 3, Ease.quadOut));
}

/** Shows the share that one of several blows has in a change of life. The last one takes what is left. */
export function showNumber(
  unit: Role,
  flags: number,
  changes: readonly Attr[],
  isBuff = false,
  count = 1,
  index = 0,
  hp = 0.4,
): void {
  const isLast = index >= count - 1;
  for (const { key, value } of changes) {
    if (key === RoleAttr.HT_COUNT && isLast) unit.updateNowFrameHurt(value);
    if (key !== RoleAttr.HP_COMBAT) continue;
    const total = Math.abs(value);
    if (index === 0 && value < 0) unit.addNowFrameHurt(total);
    const rest = total - unit.showHp;
    const part = Math.floor((total / Math.max(count, 1)) * MathUtils.getRamdomFloat(0.85, 1.15));
    const share = isLast ? rest : Math.min(part, rest);
    if (share === rest) unit.hp = hp;
    else if (value > 0) unit.hp = Math.min(unit.hp + share, hp);
    else unit.hp = Math.max(unit.hp - share, hp);
    unit.showHp = isLast ? 0 : unit.showHp + share;
    const number = unit.getDamageNumber(value > 0);
    unit.addToDamageBox(number);
    const has = (bit: number) => (flags & bit) > 0;
    number.setValue(value > 0 ? share : -share, has(2), isBuff, has(16), has(4), has(32));
  }
}

BattleManager.attactHit = attactHit;
