/*
 * Lays out the cave whose goal is `gongSunZan` at mark 2, the place the opening shows before it
 * returns to the player. Two errands run beside the fights. The one for wood is open from the
 * start, while the one for the letter hangs on a chain: stepping on `trap` brings out `quYi`,
 * beating him brings out `letter`, and that is what `messenger` seeks.
 */
import { yijing as map } from '../maps/yijing';
import { type Cave, Rank } from './story';

/**
 * The item that `messenger` seeks. The single copy is held by `letter`, which is there only after
 * `quYi` is done, so a player who has not gone through `trap` cannot help `messenger` yet.
 */
const LETTER = 243;
/**
 * The item that `woodcutter` seeks, two of it; `wood` and `otherWood` hold one each.
 */
const WOOD = 240;

/**
 * `gongSunZan` names his own `soldiers`, and these take the place of the cave's pair that stands
 * beside the other fighters. `quYi` is `hidden`, so the scene of `trap` lets him come before he
 * acts and speaks. `spoils` has no `after` and can be taken without a fight. The opening jumps
 * `zhaoYun` to one column before mark 1 so that he can speak beside the player, though his riddle
 * is placed at mark 7.
 */
export const yijing: Cave = {
  map,
  name: '白马末路',
  desc: '公孙瓒曾率白马义从纵横塞外，胡人望见白马便逃。如今他筑高楼自守，雪落易京，四面都是袁军。楼上的人不肯下来，楼下的路也快断了。',
  stage: 70,
  start: '1',
  soldiers: [960044, 960045],

  opening: [
    { talk: [['tale', '雪下了七天。易京楼上的灯，一盏一盏地灭了。']] },
    { pan: ['1', '2'] },
    { talk: [['gongSunZan', '三百万斛粮食，够吃十年。十年之后，天下自然就定了……']] },
    { look: 'player' },
    { jump: ['zhaoYun', ['1', -1, 0]] },
    {
      talk: [
        ['zhaoYun', '在下常山赵云，曾在白马义从中效力。我想再见旧主一面。'],
        ['player', '路上都是袁军的弩。一起走。'],
      ],
    },
  ],

  encounters: {
    zhaoYun: {
      at: '7',
      figure: 960013,
      sign: '?',
      riddle: {
        question: '白马义从出阵时，齐声喊的是哪一句？',
        answers: ['苍天已死', '义之所至，生死相随', '挟天子以令诸侯', '宁教我负天下人'],
        right: 1,
        wrong: '不是这句。那时候，我们每个人都信它。',
      },
      ends: [{ talk: [['zhaoYun', '你还记得。那些骑白马的人，也就不算白死了。']] }],
    },
    woodcutter: {
      at: '9',
      figure: 960031,
      name: '樵夫',
      sign: '?',
      seeks: { item: WOOD, count: 2, text: '大雪封山，孙儿冻得说不出话。路边的干柴，替老汉捡两捆可好？' },
      ends: [{ talk: [['woodcutter', '火着了，火着了！将军，这件传家的东西你拿去，比放在我这儿有用。']] }],
    },
    wood: { at: 'f', thing: 13, name: '干柴', holds: [[WOOD, 1]] },
    otherWood: { at: 'g', thing: 13, name: '干柴', holds: [[WOOD, 1]] },
    crossbows: {
      at: '5',
      figure: 960044,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '雪堆动了动。先登弩手从白布下支起身子，弩已上弦。' },
    },
    trap: {
      at: '6',
      meets: [
        { comes: 'quYi' },
        { act: ['quYi', 'attack1'] },
        { talk: [['quYi', '界桥一战，我八百先登破他万骑。你这点人，还不够我数的。']] },
      ],
      leadsTo: 'quYi',
    },
    quYi: {
      at: ['6', 1, 0],
      figure: 960014,
      left: true,
      hidden: true,
      fight: { rank: Rank.ELITE, text: '麴义令旗一挥，强弩齐发，雪地上腾起一道白雾。' },
    },
    letter: { at: 'e', thing: 7, name: '密信', after: ['quYi'], holds: [[LETTER, 1]] },
    messenger: {
      at: 'b',
      figure: 960033,
      name: '信使',
      sign: '?',
      seeks: { item: LETTER, count: 1, text: '我家将军约黑山军举火为号，信却被袁军截了去。将军若见到，千万还给我。' },
      ends: [
        {
          talk: [
            ['letter', '举火之日，内外夹击。若火不起，勿来送死。'],
            ['messenger', '可城外的火……已经有人点过了。是袁绍的计！'],
          ],
        },
      ],
    },
    fire: {
      at: 'a',
      thing: 2,
      name: '篝火',
      rest: { text: '火边围着几个冻僵的兵，也不问你是哪一边的。能站着的武将恢复四成生命。' },
    },
    chest: { at: 'j', thing: 1, name: '楼下的粮箱', isTreasure: true },
    spoils: { at: '8', thing: 6, name: '义从的白旗', trophies: 4 },
    friends: {
      at: 'c',
      figure: 960034,
      name: '贩炭人',
      sign: '?',
      meets: [{ talk: [['friends', '炭是送不进去了。倒有几位好汉，冻得想找人打一架。']] }],
      helpers: [304025, 205033, 404025, 103024],
    },
    guards: {
      at: '3',
      figure: 960044,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '门后的弩手冻得手指发白，仍扣着弩机不放。' },
    },
    gongSunZan: {
      at: '2',
      figure: 960012,
      left: true,
      sign: '!',
      meets: [{ talk: [['gongSunZan', '子龙？还是袁绍的人？都一样。白马将军，不受降。']] }],
      fight: { rank: Rank.LEADER, text: '公孙瓒点起楼中最后的骑兵。人是老兵，马是白马。', soldiers: [960013, 960043] },
      isGoal: true,
      ends: [
        { talk: [['gongSunZan', '好……好枪法。像我年轻的时候。']] },
        { effect: [10457, '2'] },
        { leaves: 'gongSunZan' },
        { talk: [['tale', '高楼起火，照得雪野如昼。有人说，那晚听见了许多马蹄声，一直向北去了。']] },
      ],
    },
  },
};
