import { handle } from '../../net';
import { FuWenListPanel } from './FuWenListPanel';
import { FuWenLvPanel } from './FuWenLvPanel';
import { FuWenPanel } from './FuWenPanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';
import { SFuwenPanel } from './synthesis/SFuwenPanel';

// The store keeps the runes of the bag, the hero screen those that a hero wears: both hear of them by themselves.
handle('FuwenHandler', {
  GC_FUWEN_PUTON: () => FuWenListPanel.instance.GC_FUWEN_PUTON(),
  GC_FUWEN_FENJIE: () => FuWenPanel.instance.GC_FUWEN_FENJIE(),
  GC_FUWEN_RARE_SKILL_QUERY: (skills, type) => FuwenSkillPanel.instance.GC_FUWEN_RARE_SKILL_QUERY(type, skills),
  GC_FUWEN_LV_UP_QUERY(fuwenID, fuwenIndex, pos, _heroID, heroIndex, ...state): void {
    const [, , curAttrs] = state;
    FuWenPanel.instance.GC_FUWEN_LV_UP_QUERY(pos, curAttrs);
    FuWenLvPanel.instance.GC_FUWEN_LV_UP_QUERY(fuwenID, fuwenIndex, pos, heroIndex, ...state);
  },
  GC_FUWEN_HECHENG_QUERY: (rate, cost, made) => SFuwenPanel.instance.GC_FUWEN_HECHENG_QUERY(rate, cost, made),
  GC_FUWEN_HECHENG_SUCCESS: fuwen => SFuwenPanel.instance.GC_FUWEN_HECHENG_SUCCESS(fuwen),
  GC_FUWEN_HECHENG_FAIL: value => SFuwenPanel.instance.GC_FUWEN_HECHENG_FAIL(value),
  GC_FUWEN_SMELT_VAL_QUERY: value => SFuwenPanel.instance.GC_FUWEN_SMELT_VAL_QUERY(value),
});
