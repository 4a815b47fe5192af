import { DisplayUtils, Global } from '../../core';
import { timer } from '../../engine';
import {
  type CombatBufferData,
  type CombatSayData,
  CombatSkillConf,
  type CombatSkillData,
  type CombatSkillSkinConf,
} from '../../net';
import { Role } from '../../ui';
import { MapManager } from '../city/MapManager';
import { BattleManager } from './BattleManager';
import { BattleRt } from './BattleRt';
import { BattleTop } from './BattleTop';
import { GameUnitManager } from './GameUnitManager';
import { getBJEffect } from './looks';

const PAUSE = 300;
/** Who was struck last is seen to fall. */
const FALL = 1000;
/** Longer than any action takes, at the plain pace. */
const STANDSTILL = 30000;
/** After that the battle makes do with the frames it has. */
const LATE = 15000;
/** Sayings that tell the skill of a divine weapon. */
const WEAPON = 3;

/** Takes the next frame, or ends the battle. */
function start(): void {
  const { state, STATE_PLAYING, STATE_LOADING, isLoad, UIRole } = BattleManager;
  // It waits for the rest of the frames, or until the player goes on.
  BattleManager.isStepDue = state !== STATE_PLAYING || !isLoad;
  if (BattleManager.isStepDue) {
    if (state === STATE_LOADING) timer.once(LATE, BattleManager, goOn);
    return;
  }
  const frame = BattleManager.frames.shift();
  BattleManager.nowFrame = frame;
  BattleManager.nowFrameIndex++;
  BattleManager.removeMask();
  DisplayUtils.clareRoleFly();
  MapManager.noTimeScaleModel = false;
  MapManager.resetCamera();
  BattleManager.stopMovieEffect(UIRole);
  if (!frame) {
    timer.after(FALL / Global.playSpeed, BattleManager, end);
    return;
  }
  timer.once(STANDSTILL / BattleManager.playSpeed, BattleManager, goOn);
  if (BattleManager.nowFrameIndex > 2) BattleManager.loadNextSrc();
  BattleManager.setSpeedRatio(1);
  BattleTop.instance.round = frame.round;
  // Each action asks for the next step itself.
  const acts = frame.skillList.filter(act).length;
  frame.bufferList.forEach(applyBuffs);
  frame.sayList.forEach(say);
  if (acts === 0) timer.after(PAUSE / Global.playSpeed, BattleManager, BattleManager.start);
}

function end(): void {
  if (BattleManager.state === BattleManager.STATE_PLAYING) BattleManager.endBattle();
  else BattleManager.isStepDue = true;
}

/** Whatever an action has lost on its way, the battle goes on. */
function goOn(): void {
  if (BattleManager.state === BattleManager.STATE_LOADING) BattleManager.state = BattleManager.STATE_PLAYING;
  BattleManager.start();
}

/** Returns whether an action has begun. */
function act(use: CombatSkillData): boolean {
  const { attackPos, skillID, petList, mpNow } = use;
  const unit = GameUnitManager.find(attackPos);
  const pet = petList.find(({ pos }) => pos === Role.PET_POS_ATTACK);
  const isPet = attackPos >= Role.PET_POS_ATTACK;
  if (attackPos === Role.PET_POS_ATTACK) showPetEnergy(pet?.mpNow ?? mpNow);
  else if (attackPos <= 6 && pet) showPetEnergy(pet.mpNow);
  const skill = (isPet && getSkillConfig(attackPos, use)) || BattleManager.skills.get(skillID);
  if (!(unit instanceof Role) || !skill) return false;
  if (isPet && !getBJEffect(skill, use, 2)) return false;
  BattleManager.attactStart(unit, skill, use);
  return true;
}

function showPetEnergy(energy: number): void {
  const pet = GameUnitManager.find(Role.PET_POS_ATTACK);
  if (pet instanceof Role) pet.energyBar?.setBar(energy);
  BattleRt.instance.showSpMiddleProgress(energy);
}

function applyBuffs({ pos, list }: CombatBufferData): void {
  const unit = GameUnitManager.find(pos);
  if (!(unit instanceof Role)) return;
  for (const event of list) {
    const buff = BattleManager.buffs.get(event.bufferID);
    if (buff) BattleManager.buffStart(unit, buff, event);
  }
}

function say({ pos, skillID }: CombatSayData): void {
  const unit = GameUnitManager.find(pos);
  const skill = BattleManager.skills.get(skillID);
  if (unit instanceof Role && skill?.contentType === WEAPON) BattleManager.shenbingSkillStart(unit, skill);
}

/** A transformed pet has looks of its own for its skills. */
export function getSkillConfig(pos: number, { skillID }: CombatSkillData): CombatSkillConf | undefined {
  const pet = BattleManager.petList.find(pet => pet.pos === pos);
  if (!pet || pet.huanhuaID <= 0) return undefined;
  const skin = BattleManager.skins.find(skin => skin.skillID === skillID && skin.petbody === pet.body);
  return skin && convertSkinConfig(skin);
}

const skinSkillConfig = new CombatSkillConf();

/** Valid until the next one. */
export function convertSkinConfig({ content, petbody, ...looks }: CombatSkillSkinConf): CombatSkillConf {
  return Object.assign(skinSkillConfig, looks);
}

Object.assign(BattleManager, { start, getSkillConfig, convertSkinConfig });
