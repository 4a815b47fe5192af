/*
 * Maps the name of a panel, with a variant after the colon where there are several, to a function
 * that brings it up with fixed sample data. Nothing is looked up until such a function is called,
 * and the bag and the heroes must be filled by then.
 */
import { LangManager } from '../../core';
import { SkillNet } from '../../net';
import { BagData, DataSkill, opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { BagUsePanel } from './BagUsePanel';
import { HeroInfoSimple } from './HeroInfoSimple';
import { ItemInfoPanel } from './ItemInfoPanel';
import { Skill1TipPanel } from './Skill1TipPanel';
import { SkillPreviewPanel } from './SkillPreviewPanel';
import { SkillTipPanel } from './SkillTipPanel';
import { TipLogic } from './TipLogic';

const text = '对敌方一人造成攻击190%的伤害，并有30%的几率使其冰冻一回合';
/**
 * The given fields are copied last, so they replace the sample ones, as `desc` does for
 * `Skill1TipPanel`.
 */
const skill = (fields: Partial<SkillNet>) => {
  const data = new DataSkill();
  const desc = LangManager.getLang(text);
  data.setData(Object.assign(new SkillNet(), { id: 106, icon: '106', name: '踏雪寻梅', desc, ...fields }));
  return data;
};

/**
 * The outer call only fixes the slot; hero and piece are looked up when the inner function runs.
 */
const worn = (slot: number) => () => {
  const hero = HeroData.getActiveHerosInHeroBag()[0];
  const piece = BagData.getEquipsByPos(slot)[0];
  BagUsePanel.show(piece, [hero, 1, undefined]);
};
/**
 * The bag must hold an item of this id, since the result isn't checked for being absent.
 */
const own = (id: number) => () => BagUsePanel.show(BagData.getGridDataByID(id)!);

export default {
  ItemInfoPanel: own(1004),
  'ItemInfoPanel:worn': worn(1),
  'ItemInfoPanel:fragment': own(405010),
  'ItemInfoPanel:hourglass': own(323),
  'ItemInfoPanel:gem': own(1214),
  'ItemInfoPanel:tip': () => TipLogic.show(BagData.getEquipsByPos(2)[0].source),
  'ItemInfoPanel:source': async () => {
    // `own` returns a function, hence the second pair of brackets. The button can be clicked only
    // once the panel has opened, so that is awaited first.
    own(207)();
    await opened(ItemInfoPanel.instance);
    ItemInfoPanel.instance.ui.btn0.click();
  },
  HeroInfoSimple: () => HeroInfoSimple.instance.show(HeroData.getActiveHerosInHeroBag()[0].source),
  SkillTipPanel: () => SkillTipPanel.instance.show(skill({ lv: 3 }), false, false, 360, 700),
  'SkillTipPanel:locked': () => SkillTipPanel.instance.show(skill({ need: 4 }), true, false, 60, 900),
  Skill1TipPanel: () => Skill1TipPanel.instance.show(skill({ desc: '踏雪而来', type: 5 }), true),
  SkillPreviewPanel: () => SkillPreviewPanel.instance.show(106, 3),
};
