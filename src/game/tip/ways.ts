import { SkillNet } from '../../net';
import { DataSkill } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { HeroInfoSimple } from './HeroInfoSimple';
import { Skill1TipPanel } from './Skill1TipPanel';
import { SkillPreviewPanel } from './SkillPreviewPanel';
import { SkillTipPanel } from './SkillTipPanel';

const skill = (fields: Partial<SkillNet>) => {
  const data = new DataSkill();
  data.setData(Object.assign(new SkillNet(), { id: 106, icon: '106', name: '踏雪寻梅', ...fields }));
  return data;
};
const desc = '对敌方一人造成攻击190%的伤害，并有30%的几率使其冰冻一回合';

export default {
  HeroInfoSimple: () => HeroInfoSimple.instance.show(HeroData.getActiveHerosInHeroBag()[0].source),
  SkillTipPanel: () => SkillTipPanel.instance.show(skill({ lv: 3, desc }), false, false, 360, 700),
  'SkillTipPanel:locked': () => SkillTipPanel.instance.show(skill({ desc, need: 4 }), true, false, 60, 900),
  Skill1TipPanel: () => Skill1TipPanel.instance.show(skill({ desc: '踏雪而来', type: 5 }), true),
  SkillPreviewPanel: () => SkillPreviewPanel.instance.show(106, 3),
};
