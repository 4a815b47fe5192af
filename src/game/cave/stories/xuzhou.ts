/*
 * Lays out the cave that is won against `caoCao`. The opening looks at him first and then moves to
 * `taoQian`, so the player sees the enemy's camp and the plea for help before taking a step. Two
 * riddles, a search for grain and three lesser fights lie between the start and the goal. The
 * answer to `chenGong` brings on a short scene with `lvBu`, and the final scene picks up its news.
 */
import { xuzhou as map } from '../maps/xuzhou';
import { type Cave, Rank } from './story';

/**
 * The item that `taoQian` seeks, three of it. `grain`, `moreGrain` and `lastGrain` hold one each,
 * 1 + 1 + 1 = 3, so taking one of them away means lowering his count as well.
 */
const GRAIN = 242;

/**
 * `lvBu` has a place and a figure but nothing to fight or ask. He is `hidden`, and the `ends` of
 * `chenGong` use him as an actor: he `comes`, acts, speaks and `leaves`. The steps need this
 * order, for he can neither act nor be seen speaking before he has come. The riddle of `chenGong`
 * has `right: 2`, the third answer, 空虚无备, counted from 0. At the close `caoCao` walks to `['g', 0,
 * -3]`, three rows back from his mark: from row 12, say, to row 9.
 */
export const xuzhou: Cave = {
  map,
  name: '徐州之围',
  desc: '曹操为报父仇，尽起大军围了徐州，泗水为之不流。陶谦老病，城中粮尽。有人在城外扶老携幼，有人在营里磨刀，还有人，正悄悄摸向曹操的后院。',
  stage: 100,
  start: '1',
  soldiers: [960045, 960044],

  opening: [
    { talk: [['tale', '徐州城头挂起了白幡。城外的营火，比天上的星还多。']] },
    { look: 'g' },
    { talk: [['caoCao', '杀父之仇，不共戴天。明日破城，鸡犬不留！']] },
    { pan: ['g', '2'] },
    {
      talk: [
        ['taoQian', '老夫无能，累了满城百姓。将军若能退兵，徐州愿拱手相让。'],
        ['player', '印信先收着。我去会会曹公。'],
      ],
    },
  ],

  encounters: {
    taoQian: {
      at: '2',
      figure: 960015,
      sign: '?',
      seeks: { item: GRAIN, count: 3, text: '城里已经断粮三日。曹军运粮的车翻在路上，若能带回三袋，孩子们就有粥喝了。' },
      ends: [{ talk: [['taoQian', '一让徐州……二让徐州……将军当真不要？那就收下这个罢。']] }],
    },
    grain: { at: 'd', thing: 5, name: '赈粮', holds: [[GRAIN, 1]] },
    moreGrain: { at: 'j', thing: 5, name: '赈粮', holds: [[GRAIN, 1]] },
    lastGrain: { at: 'h', thing: 5, name: '赈粮', holds: [[GRAIN, 1]] },
    girl: {
      at: '9',
      figure: 960032,
      name: '逃难的姑娘',
      sign: '?',
      riddle: {
        question: '我爹说，往东是海，往西是曹兵，往北是黄河。你说我们该往哪边走？',
        answers: ['东', '南', '西', '北'],
        right: 1,
        wrong: '那边……那边走不通的。',
      },
      ends: [{ talk: [['girl', '好，我们去江南。听说那里不打仗。']] }, { walk: ['girl', '7'] }],
    },
    guards: {
      at: 'e',
      figure: 960045,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '曹军甲士排成铁墙，盾与盾之间只露出眼睛。' },
    },
    captain: {
      at: 'b',
      figure: 960055,
      name: '于禁',
      left: true,
      sign: '!',
      fight: { rank: Rank.ELITE, text: '于禁治军极严，营门前连一片落叶也没有。' },
      ends: [{ tell: '于禁收兵，阵脚不乱' }],
    },
    spoils: { at: '8', thing: 9, name: '丢下的战鼓', after: ['captain'], trophies: 4 },
    sappers: {
      at: 'c',
      figure: 960045,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '一队甲士正推着石砲过来，见了你便丢下绳子拔刀。' },
    },
    chenGong: {
      at: 'f',
      figure: 960016,
      sign: '?',
      riddle: {
        question: '曹操倾巢而来，他的兖州此刻如何？',
        answers: ['固若金汤', '兵精粮足', '空虚无备', '早已失守'],
        right: 2,
        wrong: '你若这样想，便中了他的虚张声势。',
      },
      ends: [
        { comes: 'lvBu' },
        { act: ['lvBu', 'show'] },
        {
          talk: [
            ['chenGong', '不错，空虚无备。所以温侯已经动身了。'],
            ['lvBu', '哼，曹贼的老窝，归我了。'],
          ],
        },
        { leaves: 'lvBu' },
      ],
    },
    lvBu: { at: ['f', 2, 0], figure: 960010, hidden: true },
    dew: {
      at: '5',
      thing: 3,
      name: '净瓶',
      rest: { revives: true, text: '庙里的老尼留下一瓶清水。倒下的武将得以苏醒，伤者痊愈。' },
    },
    friends: {
      at: '4',
      figure: 960034,
      name: '糜家管事',
      sign: '?',
      meets: [{ talk: [['friends', '我家主人糜竺说，钱和人，将军只管挑。']] }],
      helpers: [105002, 205011, 305008, 405002],
    },
    chest: { at: 'k', thing: 1, name: '军中宝箱', isTreasure: true },
    caoCao: {
      at: 'g',
      figure: 960006,
      left: true,
      sign: '!',
      meets: [{ talk: [['caoCao', '你也来劝我？先问过我手里的剑。']] }],
      fight: { rank: Rank.LEADER, text: '曹操披着孝，剑尖拖在地上，划出一道长长的印。' },
      isGoal: true,
      ends: [
        { tell: '一骑快马冲入曹营' },
        {
          talk: [
            ['caoCao', '什么？吕布袭了兖州？……撤，全军回师！'],
            ['tale', '大军一夜退尽。徐州百姓推开门，看见满地的霜。'],
          ],
        },
        { walk: ['caoCao', ['g', 0, -3]] },
      ],
    },
  },
};
