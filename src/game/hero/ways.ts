import { RoleAttr } from '../../core';
import { HeroDynamic, Msg } from '../../net';
import { opened } from '../../ui';
import { EquipSelectPanel } from './gear/EquipSelectPanel';
import { HeroResetPanel } from './growth/HeroResetPanel';
import { HeroAttrInfoDialog } from './HeroAttrInfoDialog';
import { HeroBagPanel } from './HeroBagPanel';
import { HeroData } from './HeroData';
import { HeroMainPanel } from './HeroMainPanel';

const panel = HeroMainPanel.instance;
const heroes = () => HeroData.getActiveHerosInHeroBag();
const tab = (index: number) => () => panel.show(heroes()[0], heroes(), index);

const { ATK, HP, DEF_SHOW, SPEED, JINGZHUN, GEDANG, BAOJI, POJIA } = RoleAttr;
const attrs = [ATK, HP, DEF_SHOW, SPEED, JINGZHUN, GEDANG, BAOJI, POJIA].map(key => ({ key, value: key * 13 }));

export default {
  HeroBagPanel: () => HeroBagPanel.instance.show(),
  HeroMainPanel: tab(panel.TRAIN),
  'HeroMainPanel:star': tab(panel.STAR),
  HeroTrainPanel: tab(panel.TRAIN),
  HeroStarPanel: tab(panel.STAR),
  HeroAttrInfoDialog: () => HeroAttrInfoDialog.instance.show(Object.assign(new HeroDynamic(), { zhandouli: 328450, attrs })),
  HeroResetPanel: () => HeroResetPanel.instance.show(heroes()[0].id, heroes()[0].index),
  HeroUpgradePanel: async () => {
    tab(panel.TRAIN)();
    await opened(panel);
    Msg.CG_HERO_UPGRADE_QUERY(heroes()[0].id, heroes()[0].index);
  },
  EquipSelectPanel: () => EquipSelectPanel.instance.show(heroes()[0], 1, null),
};
