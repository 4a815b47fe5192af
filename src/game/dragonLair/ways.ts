/*
 * Maps names of panels, some with a state after a colon, to functions that bring the panel into
 * that state. Those for the map and its mines open the panels and let them load their content; the
 * team, news, ranking and preview entries hand made-up messages straight to the panel's own GC_
 * methods. The made-up rows are built once when the module loads and shared between entries, so a
 * panel that changed them would change them for the next entry too.
 */
import {
  ChatPlayInfo,
  HeroSimple,
  ItemData,
  LongxueBoardNet,
  LongxueDabiaoNet,
  LongxueLogNet,
  LongxuePreviewNet,
  Msg,
  RoleBase,
} from '../../net';
import { opened, PanelDefine, PanelManager } from '../../ui';
import { DragonLairInfoPanel } from './DragonLairInfoPanel';
import { DragonLairListPanel } from './DragonLairListPanel';
import { DragonLairMainPanel } from './DragonLairMainPanel';
import { DragonLairPreRewardPanel } from './DragonLairPreRewardPanel';
import { DragonLairRankPanel } from './DragonLairRankPanel';
import { DragonLairTeamPanel } from './DragonLairTeamPanel';

const map = DragonLairMainPanel.instance;
const mine = DragonLairListPanel.instance;
const ranking = DragonLairRankPanel.instance;

const enter = () => opened(map, () => PanelManager.open(PanelDefine.PANEL_ID_5010));
/**
 * The map is opened first, and the mine is shown on top of it. The function only returns another
 * function, so nothing opens until the entry is called.
 */
const list = (index: number, id: number) => async () => {
  await enter();
  mine.show(index, id);
};
const coins = (cnt: number) => Object.assign(new ItemData(), { id: 151, icon: 151, name: '矿脉币', rare: 3, cnt });

/**
 * Points fall by 173 a rank, from 1860 down to 995 for the sixth, whose banner starts again at 1.
 */
const board = ['听雨楼', '铁衣营', '南山社', '云外天', '虎啸堂', '桃花渡'].map((name, i) =>
  Object.assign(new LongxueBoardNet(), { rank: i + 1, bannerID: (i % 5) + 1, name, svrName: '本地', jifen: 1860 - 173 * i }),
);
/**
 * The first three rows cover one rank each; the last runs from 4 to 10 and brings 80 coins.
 */
const preview = [1, 2, 3, 10].map((rank2, i) =>
  Object.assign(new LongxuePreviewNet(), { rank1: i + 1, rank2, items: [coins(200 - 40 * i)] }),
);
/**
 * The needs come to 10, 50, 170 and 370, so the 64 points passed below reach just the first two,
 * the ones with a status other than 0.
 */
const goals = [2, 1, 0, 0].map((status, i) =>
  Object.assign(new LongxueDabiaoNet(), { id: i + 1, jifen: 10 + 40 * i * i, status, items: [coins(20 + 20 * i)] }),
);
/**
 * Type 1 appears twice, first with a uuid and last without, so that both forms can be seen. The
 * times are in seconds and lie a quarter of an hour apart.
 */
const news = [1, 2, 3, 4, 5, 6, 7, 1].map((logType, i) =>
  Object.assign(new LongxueLogNet(), {
    logTime: Math.floor(Date.now() / 1000) - 40 - 900 * i,
    logType,
    svrName: '本地',
    name: '云中白鹤',
    uuid: i === 0 ? 'rival-24' : '',
    id: 13,
    newId: 1,
  }),
);
const hero = (index: number) => Object.assign(new HeroSimple(), { id: 405010, icon: 405010, index, lv: 96, star: 7, camp: 4 });

export default {
  DragonLairMainPanel: enter,
  'DragonLairMainPanel:gathered': async () => {
    await enter();
    Msg.CG_LONGXUE_TARGET(61, '1|5|1');
    // Sending returns no promise to wait for, so a fixed pause leaves time for the answer to
    // arrive.
    await new Promise(done => setTimeout(done, 1500));
  },
  DragonLairListPanel: list(1, 15),
  'DragonLairListPanel:primary': list(1, 6),
  'DragonLairListPanel:town': list(1, 1),
  'DragonLairListPanel:bonus': async () => {
    await list(1, 15)();
    await opened(mine);
    mine.ui.boxTip.visible = true;
  },
  DragonLairTeamPanel: () =>
    DragonLairTeamPanel.instance.GC_LONGXUE_TARGET(
      Object.assign(new RoleBase(), { name: '云中白鹤', lv: 92, head: 405010, headFrame: 1 }),
      Object.assign(new ChatPlayInfo(), {
        name: '云中白鹤',
        identity: '10024',
        unionName: '天下第一',
        zhandouli: 812_000,
        defenceList: [1, 2, 3, 5, 6].map(hero),
      }),
    ),
  DragonLairSelectItemPanel: async () => {
    await list(1, 14)();
    await opened(mine);
    // The choice becomes visible only some time after opening, so it is polled before the click.
    // The site must offer a choice, or the loop never ends.
    while (!mine.ui.boxChoice.visible) await new Promise(done => setTimeout(done, 20));
    mine.ui.btnSelect2.click();
  },
  DragonLairInfoPanel: async () => {
    await enter();
    DragonLairInfoPanel.instance.GC_LONGXUE_LOG(news);
  },
  DragonLairRankPanel: async () => {
    await opened(ranking);
    // The made-up board comes after a pause, so it replaces whatever the panel has filled in by
    // then.
    await new Promise(done => setTimeout(done, 200));
    ranking.GC_LONGXUE_BOARD(board, Object.assign(new LongxueBoardNet(), { rank: 0, jifen: 40 }), preview);
  },
  'DragonLairRankPanel:goals': async () => {
    await opened(ranking);
    ranking.ui.tab.selectedIndex = 1;
    await new Promise(done => setTimeout(done, 200));
    ranking.GC_LONGXUE_DABIAO(goals, 64, 2);
  },
  DragonLairPreRewardPanel: () => {
    // The data is handed over before opening here, unlike in the ranking entries.
    DragonLairPreRewardPanel.instance.GC_LONGXUE_BOARD(board[2], preview);
    DragonLairPreRewardPanel.instance.open();
  },
};
