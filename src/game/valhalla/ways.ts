/*
 * Maps the names of screens to functions that bring them up at once, without the usual way through
 * the game. Tabs of the hall are shown through one shared panel; dialogs that belong to a tab
 * first wait for that tab's panel and are opened on top of it. What a dialog would get from the
 * server is partly made up here from the player's own heroes and fixed numbers, and partly asked
 * for by a real request. A suffix after a colon marks a second state of the same screen.
 */
import { GONGMING_GRID_INFO, type HeroSimple, ItemData, Msg, QiwuSimple } from '../../net';
import { opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { openCurio } from './curios/openCurio';
import { QWZActive } from './curios/QWZActive';
import { QWZTip } from './curios/QWZTip';
import { CommonHeroSelect } from './resonance/CommonHeroSelect';
import { ValhallaGMHeroPutOff } from './resonance/ValhallaGMHeroPutOff';
import { ValhallaGMHeroSelect } from './resonance/ValhallaGMHeroSelect';
import { ValhallaGongmingPanel } from './resonance/ValhallaGongmingPanel';
import { ValhallaLingwenLvupDialog } from './runes/ValhallaLingwenLvupDialog';
import { ValhallaShengxiangGetItemDialog } from './statue/ValhallaShengxiangGetItemDialog';
import { ValhallaShengxiangPanel } from './statue/ValhallaShengxiangPanel';
import { ValhallaMainPanel } from './ValhallaMainPanel';
import './ValhallaHandler';

const { SHENGXIANG, GONGMING, LINGWEN, ZHENQIGE } = ValhallaMainPanel;
const hall = ValhallaMainPanel.instance;
/**
 * The seat dialogs work on the resonance panel, so it has to be up before they are touched.
 */
const seats = () => opened(ValhallaGongmingPanel.instance, () => hall.show(GONGMING));
const heroes = () => HeroData.getActiveHeros().map(({ source }) => source as HeroSimple);
/**
 * The id doubles as the icon: item(170, 1200, …) is 1200 pieces drawn with icon 170.
 */
const item = (id: number, cnt: number, name: string) => Object.assign(new ItemData(), { id, icon: id, cnt, name });
/**
 * Gives the same amount to both keys: attrs(100) is 100 for key 101 and 100 for key 103.
 */
const attrs = (value: number) => [101, 103].map(key => ({ key, value }));

export default {
  ValhallaShengxiangPanel: () => hall.show(SHENGXIANG),
  'ValhallaShengxiangPanel:breakthrough': async () => {
    await opened(ValhallaShengxiangPanel.instance, () => hall.show(SHENGXIANG));
    // The counter is not sent: the same request simply goes out twice, at 18 and at 19.
    for (let level = 18; level < 20; level++) Msg.CG_VALHALLA_SHENGXIANG_UP();
  },
  ValhallaShengxiangGetItemDialog: () => {
    const six = heroes().slice(0, 6);
    // The second list runs parallel to the first: a hero of level 40 stands beside 120.
    ValhallaShengxiangGetItemDialog.instance.show(
      six,
      six.map(({ lv }) => lv * 3),
      item(170, 1200, '英灵值'),
    );
  },

  ValhallaGongmingPanel: () => hall.show(GONGMING),
  CommonHeroSelect: () => CommonHeroSelect.instance.showDatas(heroes(), () => {}, 1),
  ValhallaGMHeroSelect: async () => {
    await seats();
    ValhallaGMHeroSelect.instance.open();
  },
  ValhallaGMHeroPutOff: () => {
    const [hero] = heroes();
    const seat = { index: 1, gridHero: [hero], gridHeroOldLv: 12, gongMingQuality: 1 };
    ValhallaGMHeroPutOff.instance.show(Object.assign(new GONGMING_GRID_INFO(), seat));
  },
  ValhallaGMUnlockDialog: async () => {
    await seats();
    ValhallaGongmingPanel.instance.onAdd();
  },

  ValhallaLingwenPanel: () => hall.show(LINGWEN),
  // Only the query goes out; no dialog is opened from here.
  ValHallaLingwenDetailDialog: () => Msg.CG_VALHALLA_LINGWEN_DETAIL_QUERY(3),
  'ValHallaLingwenDetailDialog:breakthrough': () => Msg.CG_VALHALLA_LINGWEN_DETAIL_QUERY(4),
  // Calls the dialog's message handler directly, with attributes rising from 100 to 150, so no
  // request is sent.
  ValhallaLingwenLvupDialog: () =>
    ValhallaLingwenLvupDialog.instance.GC_VALHALLA_LINGWEN_MASTER_ACTIVE(2, 3, attrs(100), attrs(150)),

  ValhallaQWZPanel: () => hall.show(ZHENQIGE),
  'ValhallaQWZPanel:exclusive': () => hall.show(ZHENQIGE, 1),
  QWZUpStar: () => openCurio(Object.assign(new QiwuSimple(), { id: 8114, isGet: 1 })),
  'QWZUpStar:exclusive': () => openCurio(Object.assign(new QiwuSimple(), { id: 8118, isGet: 1 })),
  QWZTip: () => QWZTip.instance.showTip(8103),
  QWZActive: () => {
    const curio = { id: 8118, icon: 8118, name: '无衣铁面', rare: 6, forHero: [heroes()[0]] };
    QWZActive.instance.show(Object.assign(new QiwuSimple(), curio));
  },
};
