/*
 * Passes the server's rune messages on to the panels that show them. Each entry is named after its
 * message and hands the arguments to a panel's singleton, which is looked up when the message
 * arrives and not on loading. The panels themselves decide whether an answer still concerns them,
 * for instance by testing whether they are on stage.
 */
import { handle } from '../../net';
import { FuwenAttrSelect } from './customisation/FuwenAttrSelect';
import { FuwenCustomizePanel } from './customisation/FuwenCustomizePanel';
import { FuwenSkillSelect } from './customisation/FuwenSkillSelect';
import { SmithyRewardPanel } from './exchange/SmithyRewardPanel';
import { FuWenListPanel } from './FuWenListPanel';
import { FuWenLvPanel } from './FuWenLvPanel';
import { FuWenPanel } from './FuWenPanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';
import { FuWenJinglian } from './refinement/FuWenJinglian';
import { FuWenResetPanel } from './refresh/FuWenResetPanel';
import { SFuwenPanel } from './synthesis/SFuwenPanel';

// The store keeps the runes of the bag, the hero screen those that a hero wears: both hear of them by themselves.
handle('FuwenHandler', {
  GC_FUWEN_PUTON: () => FuWenListPanel.instance.GC_FUWEN_PUTON(),
  GC_FUWEN_FENJIE: () => FuWenPanel.instance.GC_FUWEN_FENJIE(),
  // The message brings the skills first, the panel takes the grade first: the two change places
  // here.
  GC_FUWEN_RARE_SKILL_QUERY: (skills, type) => FuwenSkillPanel.instance.GC_FUWEN_RARE_SKILL_QUERY(type, skills),
  // Two panels need this one: the rune screen refreshes the attributes of its rune, the level tab
  // redraws itself from the whole state.
  GC_FUWEN_LV_UP_QUERY(...state): void {
    // The gaps skip values by position: of the fields counted from 0, numbers 1, 2, 4 and 7 are
    // taken. A field added in front would shift them all.
    const [, fuwenIndex, pos, , heroIndex, , , curAttrs] = state;
    FuWenPanel.instance.GC_FUWEN_LV_UP_QUERY(fuwenIndex, pos, heroIndex, curAttrs);
    FuWenLvPanel.instance.GC_FUWEN_LV_UP_QUERY(...state);
  },
  GC_FUWEN_HECHENG_QUERY: (rate, cost, made) => SFuwenPanel.instance.GC_FUWEN_HECHENG_QUERY(rate, cost, made),
  GC_FUWEN_HECHENG_SUCCESS: fuwen => SFuwenPanel.instance.GC_FUWEN_HECHENG_SUCCESS(fuwen),
  GC_FUWEN_HECHENG_FAIL: value => SFuwenPanel.instance.GC_FUWEN_HECHENG_FAIL(value),
  GC_FUWEN_SMELT_VAL_QUERY: value => SFuwenPanel.instance.GC_FUWEN_SMELT_VAL_QUERY(value),
  GC_FUWEN_REFRESH_QUERY: (...state) => FuWenResetPanel.instance.GC_FUWEN_REFRESH_QUERY(...state),
  // The whole state comes after it.
  GC_FUWEN_REFRESH_DO() {},
  GC_FUWEN_JINGLIAN_QUERY: (...offer) => FuWenJinglian.instance.GC_FUWEN_JINGLIAN_QUERY(...offer),
  GC_FUWEN_JINGLIAN_DO: isActive => FuWenJinglian.instance.GC_FUWEN_JINGLIAN_DO(isActive),
  GC_FUWEN_EXCHANGE_QUERY: fuwen => SmithyRewardPanel.instance.GC_FUWEN_EXCHANGE_QUERY(fuwen),
  GC_FUWEN_EXCHANGE: fuwen => SmithyRewardPanel.instance.GC_FUWEN_EXCHANGE(fuwen),
  GC_FUWEN_SELECT_QUERY: (...design) => FuwenCustomizePanel.instance.GC_FUWEN_SELECT_QUERY(...design),
  GC_FUWEN_SELECT_ATTR_QUERY: (...offers) => FuwenAttrSelect.instance.GC_FUWEN_SELECT_ATTR_QUERY(...offers),
  GC_FUWEN_SELECT_SKILL_QUERY: (...offers) => FuwenSkillSelect.instance.GC_FUWEN_SELECT_SKILL_QUERY(...offers),
});
