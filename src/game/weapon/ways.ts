/*
 * Exports a table of functions, each of which opens one weapon screen when called. Some screens
 * get just an id or a tab, others get sample records, attributes or heroes that are put together
 * here.
 */
import { RoleAttr } from '../../core';
import { ItemData, SHENBING_BASE_INFO, SkillNet } from '../../net';
import { DataShenbing } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { ShenbingAllAttrDialog } from './ShenbingAllAttrDialog';
import { ShenbingChooseDialog } from './ShenbingChooseDialog';
import { ShenbingDetail } from './ShenbingDetail';
import { ShenbingMainPanel } from './ShenbingMainPanel';
import { ShenbingPanel } from './ShenbingPanel';
import { ShenbingStarPanel } from './ShenbingStarPanel';
import { ShenbingStarSuccessDialog } from './ShenbingStarSuccessDialog';

const hub = ShenbingMainPanel.instance;
const skill = (name: string, desc: string) => Object.assign(new SkillNet(), { id: 109, icon: '109', name, desc, lv: 1 });
/**
 * Built anew at each call, so the heroes are read then and not at import. At least one hero must
 * be active by that time, as the first one becomes the bearer.
 */
const weapon = () =>
  Object.assign(new SHENBING_BASE_INFO(), {
    shenBingID: 9,
    head: 5009,
    body: 5009,
    name: '裂云戟',
    status: 1,
    lv: 47,
    star: 4,
    rare: 7,
    skillStar: [1, 3, 6],
    skill: [skill('裂云', '佩戴者攻击提升10%'), skill('破阵', '佩戴者速度提升6%'), skill('无双', '佩戴者攻击提升8%')],
    activeItem: Object.assign(new ItemData(), { rare: 7 }),
    putOnHero: [HeroData.getActiveHeros()[0].source],
  });
const data = new DataShenbing();
const attrs = [RoleAttr.SHENBING_OWN_ATK_RATE, RoleAttr.SHENBING_OWN_HP_RATE].map(key => ({ key, value: 600 }));
const { ATK, HP, DEF_SHOW, BAOJI, WS_ATK_RATE } = RoleAttr;

export default {
  ShenbingMainPanel: () => hub.show(hub.SHENBING),
  ShenbingPanel: () => ShenbingPanel.instance.show(9),
  'ShenbingPanel:asleep': () => ShenbingPanel.instance.show(2),
  // The panel is given the shared data object and not the record, so setData has to come first.
  ShenbingStarPanel: () => {
    data.setData(weapon());
    ShenbingStarPanel.instance.show(9, data);
  },
  // Both attributes go from 600 to 750.
  ShenbingStarSuccessDialog: () =>
    ShenbingStarSuccessDialog.instance.show(
      5,
      attrs,
      attrs.map(({ key, value }) => ({ key, value: value + 150 })),
      skill('无双', '佩戴者攻击提升8%'),
    ),
  // The values are multiples of 4321, from 4321 for ATK up to 21605 for the fifth.
  ShenbingAllAttrDialog: () =>
    ShenbingAllAttrDialog.instance.show(
      [ATK, HP, DEF_SHOW, BAOJI, WS_ATK_RATE].map((key, i) => ({ key, value: 4321 * (i + 1) })),
      286_400,
    ),
  ShenbingDetail: () => ShenbingDetail.instance.show(weapon()),
  // The callback is empty, so a choice leads to nothing here.
  ShenbingChooseDialog: () => ShenbingChooseDialog.instance.show(HeroData.getActiveHeros(), () => {}),
};
