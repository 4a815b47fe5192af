import { handle } from '../../net';
import { FuWenListPanel } from './FuWenListPanel';
import { FuWenLvPanel } from './FuWenLvPanel';
import { FuWenPanel } from './FuWenPanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';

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
});
