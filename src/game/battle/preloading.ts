import { MassLoader } from '../../core';
import { Handler } from '../../engine';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';
import { portraitOf } from './HeroFrightShow';
import { announces, TURN } from './looks';

/** Takes note of effects to load: each part names one, and maybe how it is placed. */
export function loadSrc(effects: string, separator = ';'): void {
  for (const part of effects ? effects.split(separator) : []) {
    const [name] = part.split(',');
    if (!name) continue;
    const path = `res/spine/skill/${name}`;
    BattleManager.loaderSrcList.push({ url: `${path}.sk`, type: 'bytes' }, { url: `${path}.png`, type: 'image' });
  }
}

/** The same for all that a waiting frame shows. */
function getLoadNextSrc(index: number): void {
  const { frames, skills, buffs } = BattleManager;
  for (const { attackPos, skillID } of frames[index]?.skillList ?? []) {
    const skill = skills.get(skillID);
    const unit = GameUnitManager.find(attackPos);
    if (!skill || !unit) continue;
    loadSrc(TURN);
    for (const effects of [skill.attackEffect, skill.attackEffectBJ]) loadSrc(effects, ',');
    for (const effects of [skill.readyEffect, skill.hitEffect, skill.readyEffectBJ, skill.hitEffectBJ]) loadSrc(effects);
    for (const effects of [skill.flyEffect, skill.flyEffectBJ, skill.largeEffect, skill.fireEffect]) loadSrc(effects);
    if (announces(skill, unit.id)) {
      loadSrc('Skill_B;Skill_F');
      BattleManager.loaderSrcList.push({ url: portraitOf(unit), type: 'image' });
    }
  }
  for (const { bufferID } of frames[index]?.bufferList.flatMap(({ list }) => list) ?? []) {
    const buff = buffs.get(bufferID);
    if (buff) for (const effects of [buff.hitEffect, buff.keepEffect, buff.validateEffect, buff.dieEffect]) loadSrc(effects);
  }
}

/** Loads a frame that is still to come, behind all that is needed now. */
function loadNextSrc(index = BattleManager.nowFrameIndex): void {
  BattleManager.loaderSrcList = [];
  getLoadNextSrc(index);
  const { loaderSrcList } = BattleManager;
  // Released with the battle, also when it never comes to that frame.
  BattleManager.battleRes.push(...loaderSrcList);
  if (loaderSrcList.length > 0) MassLoader.preLoad(loaderSrcList, Handler.create(null, onLoadSrcOver));
}

export function onLoadSrcOver(): void {
  BattleManager.loaderSrcList = [];
}

Object.assign(BattleManager, { loadSrc, getLoadNextSrc, loadNextSrc, onLoadSrcOver });
