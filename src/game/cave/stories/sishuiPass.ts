/*
 * Lays out the cave that is won by beating `huaXiong`. The opening shows him at mark h first, then
 * moves the view to the start, where `guanYu` sets out ahead of the player. On the way, a cup of
 * wine links two encounters, and two fights each bring out something to collect: `patrol` the
 * trophies of `spoils`, `captain` the treasure of `chest`.
 */
import { sishuiPass as map } from '../maps/sishuiPass';
import { type Cave, Rank } from './story';

/**
 * The item that passes from `caoCao`, who holds one, to `guanYu`, who seeks one. No other
 * encounter here holds it, so the errand of `guanYu` depends on meeting `caoCao`.
 */
const WINE = 307;

/**
 * The order of the last `ends` matters, since a step starts when the one before it has ended:
 * `huaXiong` plays `dead` while he is still there, and only then `leaves`. The other way round,
 * there would be no figure left to act. In the riddle, `right: 1` counts from 0 and so means the
 * second answer, 四世三公. The `rest` of `cook` has no `revives`, so it heals those who stand and
 * leaves the fallen as they are.
 */
export const sishuiPass: Cave = {
  map,
  name: '温酒斩华雄',
  desc: '十八路诸侯会于关前，华雄却连斩数将，帐中无人敢应。一名马弓手请战，曹操替他温了一杯酒。趁酒还热，为他扫清关前的路。',
  stage: 25,
  start: '1',
  soldiers: [960042, 960042],

  opening: [
    { talk: [['tale', '汜水关前，战鼓响了三日。每响一次，联军便少一员上将。']] },
    { look: 'h' },
    { act: ['huaXiong', 'show'] },
    { talk: [['huaXiong', '十八路诸侯，凑不出一个能打的？再来！']] },
    { pan: ['h', '1'] },
    {
      talk: [
        ['yuanShao', '可惜我上将颜良、文丑不在。谁敢出战？'],
        ['guanYu', '某愿往，取华雄首级献于帐下。'],
        ['caoCao', '壮哉！热酒一杯，饮了再上马。'],
        ['guanYu', '酒且斟下，某去便来。'],
      ],
    },
    { walk: ['guanYu', '5'] },
    { look: 'player' },
    { talk: [['player', '关前遍地伏兵，不能让他一个人去。跟上！']] },
  ],

  encounters: {
    yuanShao: {
      at: '2',
      figure: 960005,
      left: true,
      sign: '?',
      riddle: {
        question: '我袁家的门第，天下皆知。你倒说说，是几世几公？',
        answers: ['三世二公', '四世三公', '五世四公', '一世也没有'],
        right: 1,
        wrong: '连这个都不知道？来人，给他讲一遍家谱。',
      },
      ends: [{ talk: [['yuanShao', '不错，四世三公！赏！']] }],
    },
    caoCao: {
      at: '3',
      figure: 960006,
      left: true,
      sign: '!',
      meets: [{ talk: [['caoCao', '这壶酒刚温好。替我带给那位红脸的壮士，别让它凉了。']] }],
      holds: [[WINE, 1]],
      stays: true,
    },
    guanYu: {
      at: ['1', 0, 1],
      figure: 960007,
      sign: '?',
      seeks: { item: WINE, count: 1, text: '西凉兵把住了路口。将军，那杯酒可带来了？先润润喉，再借它的热气杀敌。' },
      ends: [{ talk: [['guanYu', '好酒！剩下的半杯留着，我提着人头回来喝。']] }, { act: ['guanYu', 'attack1'] }],
    },
    patrol: {
      at: '6',
      figure: 960042,
      name: '西凉巡骑',
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '一队西凉巡骑勒住马头，刀上的血还没擦。' },
    },
    spoils: { at: '9', thing: 6, name: '夺来的旗', after: ['patrol'], trophies: 3 },
    cook: {
      at: '4',
      figure: 960036,
      sign: '!',
      meets: [{ talk: [['cook', '火头军的规矩：天塌下来，也先吃饭！']] }],
      rest: { text: '伙夫掀开锅盖，香气飘过半个营。能站着的武将恢复四成生命。' },
    },
    captain: {
      at: 'c',
      figure: 960052,
      name: '胡轸',
      left: true,
      sign: '!',
      fight: { rank: Rank.ELITE, text: '胡轸领着一营重骑横在道中，喝令你下马受缚。' },
      ends: [{ tell: '胡轸弃甲而逃' }],
    },
    chest: { at: 'j', thing: 1, name: '丢下的辎重', after: ['captain'], isTreasure: true },
    friends: {
      at: '7',
      figure: 960034,
      name: '营中行商',
      sign: '?',
      meets: [{ talk: [['friends', '听说有人要斩华雄？这几位好汉也想去看看。']] }],
      helpers: [303023, 403023, 203023],
    },
    huaXiong: {
      at: 'h',
      figure: 960004,
      left: true,
      sign: '!',
      meets: [{ talk: [['huaXiong', '又来一个送死的。报上名来，我好刻碑！']] }],
      fight: { rank: Rank.LEADER, text: '华雄立马关前，长刀一指，城头万人齐呼。' },
      isGoal: true,
      ends: [
        { effect: [10484, 'h'] },
        { act: ['huaXiong', 'dead'] },
        { leaves: 'huaXiong' },
        { tell: '鼓声忽止' },
        { talk: [['tale', '中军帐里，众人还在侧耳听着。帘子一掀，人头落地，杯中酒尚温。']] },
      ],
    },
  },
};
