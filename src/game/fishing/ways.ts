/*
 * Maps the name of each fishing panel, with a variant after a colon where there is one, to a
 * function that brings it up with made-up data. Most entries hand their data straight to the GC_
 * methods that otherwise receive the server's answers, so argument order must match those methods.
 * The sample players, fish and news are built by the small helpers above the map.
 */
import { FishBoardNet, FishLogNet, FishTargetNet, ItemData, RoleBase } from '../../net';
import { opened } from '../../ui';
import { HappyFishCloseDialog } from './HappyFishCloseDialog';
import { HappyFishGrabDialog } from './HappyFishGrabDialog';
import { HappyFishLoginTipPanel } from './HappyFishLoginTipPanel';
import { HappyFishPanel } from './HappyFishPanel';
import { HappyFishRankDialog } from './HappyFishRankDialog';
import { HappyFishRecordDialog } from './HappyFishRecordDialog';

const river = HappyFishPanel.instance;
const names = ['锦鲤', '鳜鱼', '鲈鱼', '鲫鱼'];
/**
 * The position of a count decides the kind: fish(1, 0, 12, 34) gives one of 343, none of 342,
 * twelve of 341 and 34 of 340. There are names for four counts only.
 */
const fish = (...counts: number[]) =>
  counts.map((cnt, i) => Object.assign(new ItemData(), { id: 343 - i, icon: 343 - i, name: names[i], rare: 5 - i, cnt }));
const person = (name: string, i: number) =>
  Object.assign(new RoleBase(), {
    uuid: `rival-${i}`,
    name,
    lv: 92 - i,
    head: 405010,
    headFrame: 1,
    zhandouli: 830_000 - 9000 * i,
  });
const players = ['云中白鹤', '长庚', '一觉睡到亮', '折柳'].map(person);
const board = players.map((roleBase, i) => Object.assign(new FishBoardNet(), { rank: i + 1, roleBase, jiFen: 140 - 9 * i }));
/**
 * The time is an age in seconds, not a moment: 40, 940, 1840 and so on, the newest first.
 */
const news = (texts: string[]) => texts.map((desc, i) => Object.assign(new FishLogNet(), { desc, time: 40 + 900 * i }));
const atRiver = () => opened(river, () => river.enter());

export default {
  // The golden variant fills the river by hand: 3 grabs left, 420 seconds to go, and the next fish
  // in 16 seconds at a pace of 20.
  HappyFishPanel: () => river.enter(),
  'HappyFishPanel:golden': () =>
    river.GC_HAPPYFISH_QUERY(
      board.slice(0, 3),
      news(['折柳钓起一尾锦鲤', '长庚想抢你的鳜鱼，被守军击退', '你的鱼篓已送回城中', '云中白鹤钓起一尾鲈鱼']),
      3,
      420,
      16,
      20,
      fish(1, 0, 12, 34),
      1,
      1,
    ),
  HappyFishGrabDialog: async () => {
    await atRiver();
    // The slice takes one more kind from each further target, so the first offers all four and the
    // last only eight of 340.
    HappyFishGrabDialog.instance.GC_HAPPYFISH_FIGHT_QUERY(
      1,
      players.map((roleBase, i) =>
        Object.assign(new FishTargetNet(), { roleBase, jiFen: 140 - 9 * i, fish: fish(1, 2, 1, 8).slice(i) }),
      ),
    );
  },
  HappyFishRankDialog: async () => {
    await atRiver();
    HappyFishRankDialog.instance.open();
  },
  'HappyFishRankDialog:rewards': async () => {
    await atRiver();
    // The tab is switched only once the dialog has opened.
    await opened(HappyFishRankDialog.instance);
    HappyFishRankDialog.instance.ui.tab.selectedIndex = 1;
  },
  HappyFishRecordDialog: async () => {
    await opened(HappyFishRecordDialog.instance);
    await new Promise(done => setTimeout(done, 200));
    HappyFishRecordDialog.instance.GC_HAPPYFISH_FIGHT_RECORD_QUERY(
      news(['长庚打败了你的守军，抢走半数鳜鱼', '你打败了折柳的守军，满载而归', '云中白鹤想抢你的锦鲤，被守军击退']),
    );
  },
  // After the fish come the rank, 7, and the points, 128.
  HappyFishCloseDialog: () => HappyFishCloseDialog.instance.GC_HAPPYFISH_FINISH_TIPS(fish(1, 0, 12, 34), 7, 128),
  HappyFishLoginTipPanel: () => {
    HappyFishLoginTipPanel.instance.showItem = fish(1, 1, 1, 1);
    HappyFishLoginTipPanel.instance.open();
  },
};
