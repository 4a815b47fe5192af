/*
 * Opens each dialog of this folder with sample contents, by a function under the dialog's name.
 * Items and heroes are made once and shared by the entries. The help dialog comes up only when the
 * server has answered, so its entry does no more than ask.
 */
import { HeroSimple, ItemData } from '../../net';
import { AdPanel } from './AdPanel';
import { Alert } from './Alert';
import { BuyTenPanel } from './BuyTenPanel';
import { CailiaoChoosePanel } from './CailiaoChoosePanel';
import { CommonBuyPanel } from './CommonBuyPanel';
import { CommonHelpPanel } from './CommonHelpPanel';
import { CommonTipPanel } from './CommonTipPanel';
import { CXSweepCntDailog } from './CXSweepCntDailog';
import { RewardCommonPanel } from './RewardCommonPanel';
import { RewardPanel } from './RewardPanel';

const names = ['元宝', '招贤令', '粮草', '青釭剑', '经验丹', '虎符', '玄铁'];
/**
 * Twelve items with counts from 7 to 84. Names repeat after seven and rarities run from 1 to 6 and
 * begin again, so each rarity occurs twice.
 */
const items = Array.from({ length: 12 }, (_, i) =>
  Object.assign(new ItemData(101 + i, (i + 1) * 7), { icon: 101 + i, name: names[i % 7], rare: 1 + (i % 6) }),
);
const heroes = ['子龙', '云长', '孟起', '文远', '公瑾', '奉先'].map((name, i) =>
  Object.assign(new HeroSimple(), {
    id: 1001 + i,
    index: i,
    name,
    icon: 205010 + (i % 3),
    lv: 20 + i * 9,
    star: 2 + i,
    weightLv: i,
    camp: 1 + (i % 4),
    job: 1 + (i % 4),
  }),
);

export default {
  Alert: () => Alert.show("是否花费<span style='color:#c23a2e'>200元宝</span>刷新商店？", null, Alert.TWO, true),
  CommonHelpPanel: () => CommonHelpPanel.instance.show(14),
  CommonTipPanel: () => CommonTipPanel.instance.show('固若金汤', '每回合开始时，恢复自身12%的生命，持续3回合。'),
  AdPanel: () => {
    // Where there are no ads, nothing is offered.
    Object.assign(AdPanel.instance, { content: '观看广告后，将获取免费的祝福，是否确定观看？' });
    // Opened directly, as `show` would grant the action at once and leave nothing to see.
    AdPanel.instance.open();
  },
  CommonBuyPanel: () =>
    CommonBuyPanel.instance.show(items[1], 'res/image/com/equipment/102.png', 200, 12_680, null, 1, false, true, false),
  BuyTenPanel: () => BuyTenPanel.instance.show(122),
  RewardCommonPanel: () => RewardCommonPanel.instance.show(items, undefined, '已存在的武将自动转换成碎片'),
  RewardPanel: () => RewardPanel.instance.show(items),
  CXSweepCntDailog: () => CXSweepCntDailog.instance.show(130, 7, 9, '', 2),
  // Three heroes are needed and the first of the six is already chosen.
  CailiaoChoosePanel: () => CailiaoChoosePanel.instance.show(3, heroes, heroes.slice(0, 1), 0, () => {}, null, 1),
};
