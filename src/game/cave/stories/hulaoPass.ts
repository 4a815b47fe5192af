/*
 * Describes one cave purely as data: its map, its texts, an opening scene and the encounters.
 * Places are given as marks on the map, alone or with a shift in cells. The names of the
 * encounters tie the parts together, as scenes, `after` and `leaves` refer to them. Defeating
 * `captain` brings the choice of trophies at `spoils`, and `lvBu` is the goal.
 */
import { hulaoPass as map } from '../maps/hulaoPass';
import { type Cave, Rank } from './story';

/**
 * What `zhangFei` asks for. He wants two, and `shoe` and `otherShoe` hold one each, so both have
 * to be found before he is content.
 */
const SHOE = 228;

/**
 * The order of the encounters matters: the client knows them by their position, counted from 1, so
 * `liuBei` is 1 and `zhangFei` 2. `right` counts the answers from 0, which makes 2 the third one.
 * Fights without soldiers of their own use the two listed for the cave, so `riders` brings three
 * fighters of the same kind. The stage also sets how strong the enemies are.
 */
export const hulaoPass: Cave = {
  map,
  name: '三英战吕布',
  desc: '华雄既死，董卓亲提大军屯虎牢关，遣吕布出战。方天画戟，嘶风赤兔，八路诸侯无人能挡。刘备、关羽、张飞三骑齐出，天下第一的名号，今日要见个高低。',
  stage: 45,
  start: '1',
  soldiers: [960043, 960043],

  opening: [
    { talk: [['tale', '人中吕布，马中赤兔。虎牢关外，枯叶落了一地，没有人敢去踩。']] },
    { pan: ['1', '5'] },
    { act: ['lvBu', 'skill1'] },
    { effect: [10485, ['5', 0, 1]] },
    { talk: [['lvBu', '十八路诸侯，就派些土鸡瓦犬来？']] },
    { look: '1' },
    {
      talk: [
        ['zhangFei', '三姓家奴休走！燕人张飞在此！'],
        ['liuBei', '三弟莫急。吕布骁勇，须得并肩子上。'],
        ['player', '算我一个。'],
      ],
    },
    { walk: ['zhangFei', ['6', 2, 1]] },
  ],

  encounters: {
    liuBei: {
      at: '7',
      figure: 960009,
      sign: '?',
      riddle: {
        question: '我与两位兄弟结义之处，开的是什么花？',
        answers: ['梅花', '杏花', '桃花', '菊花'],
        right: 2,
        wrong: '那天的花瓣落进了酒里，是粉红色的。再想想？',
      },
      ends: [{ talk: [['liuBei', '正是桃园。他日太平，请你来喝一杯。']] }],
    },
    zhangFei: {
      at: ['1', -1, 0],
      figure: 960008,
      sign: '?',
      seeks: { item: SHOE, count: 2, text: '俺的马跑掉了两只蹄铁，急死俺了！路上定有散落的，快帮俺寻来！' },
      ends: [{ act: ['zhangFei', 'attack1'] }, { talk: [['zhangFei', '好！这下俺的丈八蛇矛追得上赤兔了！']] }],
    },
    shoe: { at: 'b', thing: 10, name: '马具', holds: [[SHOE, 1]] },
    otherShoe: { at: 'd', thing: 10, name: '马具', holds: [[SHOE, 1]] },
    riders: {
      at: '3',
      figure: 960043,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '并州狼骑从林间无声地围上来，只听见马在喷鼻。' },
    },
    diaoChan: {
      at: '9',
      figure: 960011,
      sign: '?',
      riddle: {
        question: '将军可听过我的歌？月亮见了我，会躲到哪里去？',
        answers: ['山后', '水底', '帘中', '云里'],
        right: 3,
        wrong: '不对呢。你抬头看看，天上飘着什么？',
      },
      ends: [{ talk: [['diaoChan', '将军是个有趣的人。告诉你一件事：他的戟快，可他从不回头。']] }],
    },
    captain: {
      at: '4',
      figure: 960053,
      name: '张辽',
      left: true,
      sign: '!',
      fight: { rank: Rank.ELITE, text: '张辽横刀在桥，抱拳一礼：各为其主，得罪了。' },
      ends: [{ talk: [['captain', '痛快！他日若在一处，再饮。']] }],
    },
    spoils: { at: '2', thing: 6, name: '张辽的赠旗', after: ['captain'], trophies: 4 },
    dew: {
      at: 'c',
      thing: 3,
      name: '净瓶',
      rest: { revives: true, text: '瓶中盛着柳枝点过的清水。倒下的武将得以苏醒，伤者痊愈。' },
    },
    chest: { at: 'h', thing: 1, name: '关中铁箱', isTreasure: true },
    friends: {
      at: 'a',
      figure: 960031,
      name: '守林老丈',
      sign: '?',
      meets: [{ talk: [['friends', '老汉年轻时也使枪。如今只能把几个徒弟借给你。']] }],
      helpers: [204018, 304025, 405035, 104025],
    },
    watch: {
      at: 'f',
      figure: 960043,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '关前的哨骑听见桥响，齐刷刷放平了长戟。' },
    },
    lvBu: {
      at: '5',
      figure: 960010,
      left: true,
      sign: '!',
      meets: [{ talk: [['lvBu', '四个打一个？也好，省得我一个个去找。']] }],
      fight: { rank: Rank.LEADER, text: '吕布把画戟往地上一顿，赤兔长嘶，关上关下鸦雀无声。' },
      isGoal: true,
      ends: [
        { talk: [['lvBu', '今日……马乏了。来日再战！']] },
        { act: ['lvBu', 'jump1'] },
        { leaves: 'lvBu' },
        { talk: [['tale', '吕布倒拖画戟，飞马入关。这一战没有人头，却从此有了三个人的名字。']] },
      ],
    },
  },
};
