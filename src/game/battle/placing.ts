/*
 * Sets up the units of a battle and brings them in. initBattleHero places heroes and pets unseen
 * and stores the configurations by id; enterBattle, called afterwards, makes them visible, moves
 * them to their places and starts the first step after a delay. Both work on the units in
 * GameUnitManager and on the state of BattleManager, where they are installed at the end.
 */
import { Action, Global, MySoundManager } from '../../core';
import { Ease, Tween, timer } from '../../engine';
import type {
  CombatBufferConf,
  CombatCmdConf,
  CombatHeroNet,
  CombatPetBeginNet,
  CombatSkillConf,
  CombatSkillSkinConf,
} from '../../net';
import { Role } from '../../ui';
import { MapManager } from '../city/MapManager';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';

/** Of the drawing on which a unit is based. */
const SIZE = 0.5;
/** Who fights alone against all towers above them. */
const BOSS = 1.6;
/**
 * Positions up to 6 get side 1; from 7 on a hero gets side -1.
 */
const LAST_ATTACKER = 6;
const TICK = 50;
const LEAP = 170;

/** Puts both sides on the field, still unseen, and keeps how everything looks. */
function initBattleHero(
  heros: readonly CombatHeroNet[],
  pets: readonly CombatPetBeginNet[],
  skills: readonly CombatSkillConf[],
  buffs: readonly CombatBufferConf[],
  cmds: readonly CombatCmdConf[],
  skins: readonly CombatSkillSkinConf[],
): void {
  BattleManager.petList = pets;
  // Has to come before the placing, which looks up each position in rolePosDicNow and skips units
  // without a place.
  if (!BattleManager.isInitRolePos) BattleManager.fitPositions();
  heros.forEach(placeHero);
  pets.forEach(placePet);
  // An entry with a known id replaces the old one; other entries stay. The skins below are
  // replaced as a whole.
  for (const skill of skills) BattleManager.skills.set(skill.skillID, skill);
  for (const buff of buffs) BattleManager.buffs.set(buff.bufferID, buff);
  for (const cmd of cmds) BattleManager.cmds.set(cmd.cmd, cmd);
  BattleManager.skins = skins;
}

function placeHero(hero: CombatHeroNet): void {
  const { pos, lv, job, width, height, name, body, hpMax, hpNow, mpMax, mpNow, star, shenBing } = hero;
  const place = BattleManager.rolePosDicNow[pos];
  // A position already taken keeps its unit, so placing the same list twice adds nobody.
  if (!place || GameUnitManager.find(pos)) return;
  // Writes into the message object itself, which the role then keeps as its data.
  hero.posX = place.x;
  hero.posY = place.y;
  const role = Role.getRole(body);
  const side = pos <= LAST_ATTACKER ? 1 : -1;
  role.data = hero;
  role.id = pos;
  role.side = side;
  role.lv = lv;
  role.camp = job;
  role.width = width;
  role.height = height;
  role.initSize = SIZE;
  role.scaleX = side;
  role.scaleY = 1;
  role.setScale(SIZE);
  // Enlarges only the inner figure, on top of the SIZE given to the whole role.
  if (hero.isBoss) role.sp.scaleX = role.sp.scaleY = BOSS;
  role.name = name;
  role.body = body;
  role.hpMax = hpMax;
  role.mpMax = mpMax;
  role.star = star;
  role.hp = hpNow;
  role.mp = mpNow;
  // initX and initY keep the home position; alpha stays 0 until enterBattle.
  Object.assign(role, { ...place, initX: place.x, initY: place.y, alpha: 0, layer: 0, initLayer: 0 });
  role.shenbingshow = shenBing;
  if (role.isCache) role.showBloodBar();
  GameUnitManager.addUnit(role);
}

function placePet({ pos, body, camp }: CombatPetBeginNet): void {
  const place = BattleManager.rolePosDicNow[pos];
  if (!place || GameUnitManager.find(pos)) return;
  const role = Role.getRole();
  const side = pos === Role.PET_POS_ATTACK ? 1 : -1;
  role.id = pos;
  role.data = null;
  role.side = side;
  role.initSize = SIZE;
  role.scaleX = side;
  role.scaleY = 1;
  role.body = body;
  role.camp = camp;
  role.alpha = 0;
  role.setScale(SIZE);
  // It comes from beyond the edge.
  const x = place.x - (side * Global.STAGE_WIGTH) / 2;
  // The home position is kept for walkIn, while x starts half a stage width further out: to the
  // left for side 1, to the right for side -1.
  role.initX = place.x;
  role.initY = place.y;
  role.x = x;
  role.y = place.y;
  if (side === 1) role.showEnergyBar();
  GameUnitManager.addUnit(role);
}

/** Both sides leap in; the first step follows when the delay is over. */
function enterBattle(_heros: readonly CombatHeroNet[], _pets: readonly CombatPetBeginNet[], delay = 0): void {
  MySoundManager.playUISound('start');
  MySoundManager.playBattleMusic();
  BattleManager.nowFrameIndex = 0;
  MapManager.initCamera();
  const units = [...GameUnitManager.unitList.values()].filter(unit => unit instanceof Role);
  // Pets are counted too. The mask derives its band from this number.
  BattleManager.roleNumber = units.length;
  for (const unit of units) {
    unit.alpha = 1;
    if (unit.id >= Role.PET_POS_ATTACK) walkIn(unit);
    else leapIn(unit);
  }
  // The delay is used up in ticks and is not scaled by the play speed. A delay of 0 starts at the
  // first tick; 100 passes through 50 and 0 and starts at the third.
  let left = delay;
  const wait = () => {
    left -= TICK;
    if (left >= 0) return;
    // Ends this loop along with everything else waiting for BattleManager. It must precede start,
    // or it would also wipe the timers that start sets.
    timer.clearAll(BattleManager);
    BattleManager.start();
  };
  timer.loop(TICK, BattleManager, wait);
}

/** The figure jumps in; its bars already are where it will stand. */
function leapIn(hero: Role): void {
  const { playSpeed } = Global;
  hero.play(Action.JUMP1, false, playSpeed);
  hero.sp.x = -LEAP;
  // At speed 2 the 400 becomes 200 and the 130 becomes 65.
  Tween.to(hero.sp, { x: 0 }, 400 / playSpeed, Ease.quadOut, null, 130 / playSpeed);
}

function walkIn(pet: Role): void {
  pet.play(Action.RUN, true, Global.playSpeed);
  // Relies on placePet having stored the home position. The speed is read again on arrival, so a
  // change on the way applies to the standing pose.
  Tween.to(pet, { x: pet.initX, y: pet.initY }, 1000 / Global.playSpeed, null, () =>
    pet.play(Action.STAND, true, Global.playSpeed),
  );
}

// Neither function is exported, so callers reach them through BattleManager once this module has
// been loaded.
BattleManager.initBattleHero = initBattleHero;
BattleManager.enterBattle = enterBattle;
