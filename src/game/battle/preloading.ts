import { MassLoader } from '../../core';
import { Handler } from '../../engine';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';

/** Takes note of effects to load: each part names one, and maybe how it is placed. */
function loadSrc(effects: string, separator = ';'): void {
  for (const part of effects ? effects.split(separator) : []) {
    const [name] = part.split(',');
    if (!name) continue;
    const path = `res/spine/skill/${name}`;
    BattleManager.loaderSrcList.push({ url: `${path}.sk`, type: 'bytes' }, { url: `${path}.png`, type: 'image' });
  }
}

/** The same for all that the skills of a waiting frame show. */
function getLoadNextSrc(index: number): void {
  for (const { attackPos, skillID } of BattleManager.frames[index]?.skillList ?? []) {
    const skill = BattleManager.skills.get(skillID);
    if (!skill || !GameUnitManager.find(attackPos)) continue;
    loadSrc(skill.readyEffect);
    loadSrc(skill.attackEffect, ',');
    loadSrc(skill.hitEffect);
    loadSrc(skill.readyEffectBJ);
    loadSrc(skill.attackEffectBJ, ',');
    loadSrc(skill.hitEffectBJ);
    loadSrc(skill.largeEffect);
  }
}

/** Loads a frame that is still to come, behind all that is needed now. */
function loadNextSrc(index = BattleManager.nowFrameIndex): void {
  BattleManager.loaderSrcList = [];
  getLoadNextSrc(index);
  const { loaderSrcList } = BattleManager;
  if (loaderSrcList.length > 0) MassLoader.preLoad(loaderSrcList, Handler.create(null, onLoadSrcOver));
}

function onLoadSrcOver(): void {
  BattleManager.loaderSrcList = [];
}

Object.assign(BattleManager, { getLoadNextSrc, loadNextSrc });
