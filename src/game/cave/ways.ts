/*
 * Opens the screens of the cave by name, filled with sample data. Some entries send a request and
 * wait until the answer has opened the dialog; others call the dialog's own handler with made-up
 * values, as if the server had answered. Those that depend on the squad go through `enter` first.
 */
import { CaveBufferNet, CaveTalkNet, HeroSimple, ItemData, Msg } from '../../net';
import { opened } from '../../ui';
import { CaveDoorDetailDialog } from './CaveDoorDetailDialog';
import { CaveEndDialog } from './CaveEndDialog';
import { CaveHelpHeroDialog } from './CaveHelpHeroDialog';
import { CaveHouqinDialog } from './CaveHouqinDialog';
import { CaveMonsterDialog } from './CaveMonsterDialog';
import { CaveNpcDialog } from './CaveNpcDialog';
import { CavePanel } from './CavePanel';
import { CaveQADialog } from './CaveQADialog';
import { CaveReaDialog } from './CaveReaDialog';
import { CaveRewardReviewDialog } from './CaveRewardReviewDialog';
import { CaveTeamDialog } from './CaveTeamDialog';
import { CaveTrophyDetailDialog } from './CaveTrophyDetailDialog';
import { CaveTrophyDialog } from './CaveTrophyDialog';

/** The local server tells the squad only to those who are in a cave. */
const enter = async (copyID = 1): Promise<void> => {
  // Whoever is in a cave already gets the panel back without a second request to enter.
  if (CavePanel.instance.isInCave) {
    CavePanel.instance.open();
    return;
  }
  // Sent before the wait below, for the panel is expected to open in answer to it.
  Msg.CG_CAVE_COPY_ENTER(copyID);
  await opened(CavePanel.instance);
};

/**
 * Id and icon are the same number. Health is 1 of 1, so the hero counts as unhurt.
 */
const hero = (id: number, name: string, zhandouli: number) =>
  Object.assign(new HeroSimple(), {
    id,
    icon: id,
    name,
    zhandouli,
    lv: 40,
    star: 4,
    rating: 3,
    camp: 2,
    job: 2,
    hp: 1,
    hpMax: 1,
  });
/**
 * `target` is spread last, so it adds to the fields before it or replaces them.
 */
const trophy = (bufferID: number, name: string, color: number, target: Partial<CaveBufferNet>) =>
  Object.assign(new CaveBufferNet(), { bufferID, icon: bufferID, name, color, desc: '攻击提升10%', ...target });
/**
 * The ids follow the count in `trophies.ts`: eight blue rows come first, so 战鼓 is 9, 长矛阵图 13 and
 * 鹰扬旗 19.
 */
const trophies = [
  trophy(9, '战鼓', 4, {}),
  trophy(13, '长矛阵图', 4, { condition: 2, buffTypeIcon: 2 }),
  trophy(19, '鹰扬旗', 5, { condition: 1, buffTypeIcon: 5 }),
];
const reply = (aid: number, answer: string) => ({ aid, answer });

/**
 * A key is the name of a dialog; a suffix such as `:item` tells a second view of the same dialog
 * apart.
 */
export default {
  // Wrapped, so that an argument from the caller cannot end up as `copyID`.
  CavePanel: () => enter(),
  CaveDoorDetailDialog: async () => {
    Msg.CG_CAVE_COPY_DETAIL(1);
    await opened(CaveDoorDetailDialog.instance);
  },
  CaveRewardReviewDialog: async () => {
    Msg.CG_CAVE_COPY_BOX_SHOW(1, 1);
    await opened(CaveRewardReviewDialog.instance);
  },
  CaveMonsterDialog: () =>
    CaveMonsterDialog.instance.GC_CAVE_MONSTER_LIST(
      1,
      [960001, 960041, 960041, 960041, 960041, 960041].map(id => hero(id, '黄巾兵', 1000)),
      45_200,
      3,
      '大贤良师张角立于坛上，九节杖指着天，天上没有一片云。',
      1,
      0,
      0,
    ),
  CaveTeamDialog: async () => {
    await enter();
    // 1001 is the map number of the first cave, the one that `enter` asks for by default.
    CaveTeamDialog.instance.show(1001);
  },
  CaveHelpHeroDialog: () =>
    CaveHelpHeroDialog.instance.GC_CAVE_HELP_HERO_QUERY(
      1,
      [hero(302021, '齐踏雪', 23_000), hero(402022, '牛石头', 1_234_000), hero(202021, '', 21_000)],
      [302021, 402022, 202021],
    ),
  // 1002 belongs to the second cave in `stories`, whose name is given here.
  CaveEndDialog: () => CaveEndDialog.instance.show(1002, '温酒斩华雄'),
  CaveNpcDialog: () =>
    CaveNpcDialog.instance.setData(1, [
      Object.assign(new CaveTalkNet(), {
        name: '张角',
        body: 960001,
        position: 1,
        content: '苍天已死，黄天当立！岁在甲子，天下大吉！',
      }),
      Object.assign(new CaveTalkNet(), { name: '说书人', bodyType: 1, body: 1, position: 1, content: '光和七年，天下大旱。' }),
    ]),
  // Answers are numbered from 0, like `right` in a riddle. The third is long on purpose, to show
  // how a line breaks.
  CaveQADialog: () =>
    CaveQADialog.instance.GC_CAVE_DATI_QUERY(1, '黄巾军的口号里，岁在哪一年，天下大吉？', 960031, [
      reply(0, '甲子'),
      reply(1, '乙丑'),
      reply(2, '一个很长很长的回答，长到一行写不下，必须折到第二行才能全部看完'),
      reply(3, '丁卯'),
    ]),
  'CaveQADialog:item': () =>
    CaveQADialog.instance.GC_CAVE_FIND_ITEM_QUERY(
      1,
      960033,
      '乱兵过后，满村都是伤者。河边长着仙草，替我采两株来。',
      [Object.assign(new ItemData(), { id: 222, icon: 222, name: '仙草', cnt: 2, rare: 3, mainType: 1 })],
      [1],
    ),
  CaveReaDialog: async () => {
    await enter();
    CaveReaDialog.instance.show(1, '火上的肥鸡还没来得及翻面。坐下吃饱，能站着的武将恢复四成生命。', 1);
  },
  CaveTrophyDialog: async () => {
    await enter();
    CaveTrophyDialog.instance.GC_CAVE_BUFFER_SELECT_LIST(1, trophies);
  },
  CaveHouqinDialog: () => CaveHouqinDialog.instance.GC_CAVE_BUFFER_LIST(trophies),
  // The second sample, which has a condition, so that the dialog has one to show.
  CaveTrophyDetailDialog: () => CaveTrophyDetailDialog.instance.show(trophies[1]),
};
