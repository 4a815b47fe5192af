/*
 * Maps names of hero panels and dialogs to functions that open them directly. Most take the first
 * heroes of the player's bag, while the attribute and success dialogs get the fixed pair young and
 * grown, a hero before and after his upgrade. The bag must therefore hold at least one hero for
 * most entries, and two for HeroStarSucessDialog.
 */
import { RoleAttr } from '../../core';
import { HeroDynamic, HeroUpgadeData, Msg, SkillNet } from '../../net';
import { opened } from '../../ui';
import { EquipSelectPanel } from './gear/EquipSelectPanel';
import { HeroAttrInfoDialog } from './HeroAttrInfoDialog';
import { HeroBagPanel } from './HeroBagPanel';
import { HeroData } from './HeroData';
import { HeroMainPanel } from './HeroMainPanel';
import { HeroResetPanel } from './training/HeroResetPanel';
import { HeroStarSucessDialog } from './training/HeroStarSucessDialog';
import { HeroUpgradeSuccess } from './training/HeroUpgradeSuccess';

const panel = HeroMainPanel.instance;
const heroes = () => HeroData.getActiveHerosInHeroBag();
/**
 * Returns a function, so the bag is read when the panel is opened and not when this module loads.
 */
const tab = (index: number) => () => panel.show(heroes()[0], heroes(), index);

const { ATK, HP, DEF_SHOW, SPEED, JINGZHUN, GEDANG, BAOJI, POJIA } = RoleAttr;
const attrs = [ATK, HP, DEF_SHOW, SPEED, JINGZHUN, GEDANG, BAOJI, POJIA].map(key => ({ key, value: key * 13 }));

const skill = (lv: number) => Object.assign(new SkillNet(), { id: 106, icon: '106', name: '踏雪寻梅', lv });
const young = Object.assign(new HeroDynamic(), { lv: 40, maxLv: 40, zhandouli: 182300, attrs, skillID: skill(3) });
const grown = Object.assign(new HeroDynamic(), {
  lv: 40,
  maxLv: 60,
  zhandouli: 328450,
  skillID: skill(4),
  attrs: attrs.map(({ key, value }) => ({ key, value: value * 1.4 })),
});

export default {
  HeroBagPanel: () => HeroBagPanel.instance.show(),
  HeroMainPanel: tab(panel.TRAIN),
  'HeroMainPanel:star': tab(panel.STAR),
  HeroTrainPanel: tab(panel.TRAIN),
  HeroStarPanel: tab(panel.STAR),
  HeroAttrInfoDialog: () => HeroAttrInfoDialog.instance.show(grown),
  HeroResetPanel: () => HeroResetPanel.instance.show(heroes()[0].id, heroes()[0].index),
  // The query waits until the main panel has opened on its training tab; its answer belongs on top
  // of that panel.
  HeroUpgradePanel: async () => {
    tab(panel.TRAIN)();
    await opened(panel);
    Msg.CG_HERO_UPGRADE_QUERY(heroes()[0].id, heroes()[0].index);
  },
  HeroUpgradeSuccess: () => {
    // The skill is set before show, so that it is in place when the dialog is drawn.
    HeroUpgradeSuccess.instance.setUnLockSkill(grown.skillID);
    const { maxLv, zhandouli, attrs: attr } = grown;
    HeroUpgradeSuccess.instance.show(young, Object.assign(new HeroUpgadeData(), { maxLv, zhandouli, attr }));
  },
  HeroStarSucessDialog: () => {
    HeroData.curData = heroes()[0];
    HeroStarSucessDialog.instance.show(young, grown, heroes()[1].source);
  },
  EquipSelectPanel: () => EquipSelectPanel.instance.show(heroes()[0], 1, null),
};
