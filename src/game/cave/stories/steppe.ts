/*
 * Lays out the cave whose goal is `king`. Beside the way to him runs a search for three strings
 * that `caiYan` needs, and an ambush made of two encounters: `wolves` is a bare cell that sets it
 * off, `captain` the hidden fighter it calls. The verses are spoken by `song`, a key of `voices`,
 * so they need no figure on the map.
 */
import { steppe as map } from '../maps/steppe';
import { type Cave, Rank } from './story';

/**
 * The item that `caiYan` seeks, three of it. `firstString`, `secondString` and `thirdString` hold
 * one each, 1 + 1 + 1 = 3, so none can be spared: without one of them her last scene is out of
 * reach.
 */
const STRING = 241;

/**
 * `wolves` has neither figure nor thing, so it is met by stepping on mark 6. Its scene has to say
 * `comes` before `walk`, because `captain` is `hidden` until then. He starts at `['6', 5, 0]` and
 * walks to `['6', 1, 0]`, four columns nearer; with mark 6 at column 10 that is from 15 to 11.
 * `leadsTo` then brings on his fight at once. `spoils` waits for `captain`, so its trophies depend
 * on this ambush too.
 */
export const steppe: Cave = {
  map,
  name: '胡笳之弦',
  desc: '中原大乱，才女蔡琰被掳入胡地，十二年不闻乡音。她把胡笳的调子谱进琴里，弹到第十八拍，弦断了。曹公备下千金要赎她回来，左贤王却不肯放人。',
  stage: 180,
  start: '1',
  soldiers: [960047, 960047],

  opening: [
    { talk: [['song', '天无涯兮地无边，我心愁兮亦复然。']] },
    { pan: ['1', '2'] },
    { talk: [['caiYan', '又是这支曲子。弹到这里，弦总是要断的。']] },
    { look: 'player' },
    { talk: [['player', '千里迢迢，总算听见了。走，接她回家。']] },
    { walk: ['herder', ['1', 1, 0]] },
    { talk: [['herder', '你们也是来听琴的？今晚风大，狼也来听。']] },
  ],

  encounters: {
    herder: {
      at: 'g',
      figure: 960035,
      name: '胡地牧童',
      sign: '?',
      riddle: {
        question: '阿妈说，有一种鸟，秋天往你们南边飞，春天又回来。是什么鸟？',
        answers: ['麻雀', '大雁', '乌鸦', '猫头鹰'],
        right: 1,
        wrong: '才不是呢！它们飞的时候，会排成一个字。',
      },
      ends: [{ talk: [['herder', '对，大雁！琴姐姐每次看见它们，都要哭。']] }],
    },
    caiYan: {
      at: '2',
      figure: 960021,
      sign: '?',
      seeks: { item: STRING, count: 3, text: '断弦散在草原上，宫、商、角，各有一根。若能寻回，我便弹完最后一拍，随你们走。' },
      ends: [
        {
          talk: [
            ['song', '十八拍兮曲虽终，响有余兮思无穷。'],
            ['caiYan', '弹完了。可是，孩子们还在帐里睡着……'],
          ],
        },
      ],
    },
    firstString: { at: 'j', thing: 11, name: '断弦的箜篌', holds: [[STRING, 1]] },
    secondString: { at: 'b', thing: 11, name: '断弦的箜篌', holds: [[STRING, 1]] },
    thirdString: { at: 'h', thing: 11, name: '断弦的箜篌', holds: [[STRING, 1]] },
    riders: {
      at: '3',
      figure: 960047,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '胡骑绕着你打转，弯刀映着月亮，像一圈白光。' },
    },
    wolves: {
      at: '6',
      meets: [{ tell: '草丛里亮起一片绿光' }, { comes: 'captain' }, { walk: ['captain', ['6', 1, 0]] }],
      leadsTo: 'captain',
    },
    captain: {
      at: ['6', 5, 0],
      figure: 960057,
      left: true,
      hidden: true,
      fight: { rank: Rank.ELITE, text: '百骑长牵着狼群，狼比他先认出了生人。' },
    },
    spoils: { at: 'a', thing: 12, name: '左贤王的虎符', after: ['captain'], trophies: 5 },
    fire: { at: 'e', thing: 2, name: '牧民的篝火', rest: { text: '牧民切下最肥的羊腿，不问来路。能站着的武将恢复四成生命。' } },
    dew: {
      at: 'f',
      thing: 3,
      name: '月下清泉',
      rest: { revives: true, text: '泉水映着月亮，喝一口，便想起家乡。倒下的武将得以苏醒，伤者痊愈。' },
    },
    friends: {
      at: '9',
      figure: 960034,
      name: '驼队首领',
      sign: '?',
      meets: [{ talk: [['friends', '我走了三十年的沙路，什么人都见过。这几位，信得过。']] }],
      helpers: [605010, 605011, 505012, 305001],
    },
    chest: { at: 'd', thing: 1, name: '赎金', isTreasure: true },
    sentries: {
      at: '7',
      figure: 960047,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '守夜的胡骑吹灭了火把，只剩马蹄声。' },
    },
    king: {
      at: 'c',
      figure: 960022,
      left: true,
      sign: '!',
      meets: [{ talk: [['king', '千金？草原上，金子买不到一支曲子。拿刀来换！']] }],
      fight: { rank: Rank.LEADER, text: '左贤王解下弯刀，帐前的火把一支接一支地亮起来。' },
      isGoal: true,
      ends: [
        { talk: [['king', '……你们走罢。告诉她，孩子我会教他们骑马，也教他们认字。']] },
        { act: ['king', 'show'] },
        {
          talk: [
            ['song', '胡笳本自出胡中，缘琴翻出音律同。'],
            ['tale', '车轮向南。她没有回头，只是一路上，都把手放在弦上。'],
          ],
        },
      ],
    },
  },
};
