/*
 * Lays out the cave that is won by beating `zhangJiao` at mark 3. The opening shows him, then the
 * gate that `gatekeeper` holds, then the player, and so goes through the enemies in reverse of the
 * order in which the text sends the player against them. Several places are given as steps from
 * mark 3 instead of marks of their own, so moving that mark in the map moves `zhangLiang` and the
 * whole ambush with it.
 */
import { yellowTurbans as map } from '../maps/yellowTurbans';
import { type Cave, Rank } from './story';

/** Herbs grow by the river. The old healer in the woods needs them. */
const HERB = 222;

/**
 * `ambush` is a bare cell that calls the hidden `zhangBao`. With mark 3 at column 10, row 20, the
 * player steps on column 10, row 16; `zhangBao` appears at column 8, row 15, walks to column 9,
 * row 16, and the effect strikes that same cell, so the two spots have to be changed together.
 * `leadsTo` then starts his fight. `herb` and `otherHerb` hold one each, which is just the two
 * that `healer` seeks. `right: 0` is the first answer, 甲子.
 */
export const yellowTurbans: Cave = {
  map,
  name: '大破黄巾',
  desc: '太平道聚众数十万，头裹黄巾，烧官府、占城池。贼首张角在河东扎下大营，日夜登坛作法。主公奉诏讨贼，先渡河，再破寨，最后登坛擒他。',
  stage: 8,
  start: '1',
  soldiers: [960041, 960041],

  opening: [
    { talk: [['tale', '光和七年，天下大旱。有人说，苍天已死。']] },
    { pan: ['1', '3'] },
    { act: ['zhangJiao', 'show'] },
    {
      talk: [
        ['zhangJiao', '苍天已死，黄天当立！岁在甲子，天下大吉！'],
        ['zhangLiang', '大哥放心，寨门有重兵把守，官军插翅也飞不进来。'],
      ],
    },
    { effect: [10484, '3'] },
    { look: '2' },
    { talk: [['gatekeeper', '弟兄们打起精神！过了桥的，一个也别放走。']] },
    { look: 'player' },
    { talk: [['player', '妖道惑众，百姓遭殃。传令下去，过桥！']] },
  ],

  encounters: {
    scout: {
      at: '6',
      figure: 960041,
      name: '黄巾斥候',
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '两个斥候守在桥头烤火，锣就挂在手边。' },
      ends: [{ tell: '桥头已经拿下' }],
    },
    healer: {
      at: '4',
      figure: 960033,
      sign: '?',
      seeks: { item: HERB, count: 2, text: '乱兵过后，满村都是伤者。河边长着仙草，替我采两株来，我便有药救人。' },
      ends: [{ talk: [['healer', '有了这药，村里人有救了。这点心意，将军务必收下。']] }],
    },
    herb: { at: '8', thing: 4, name: '仙草', holds: [[HERB, 1]] },
    otherHerb: { at: ['1', 1, 7], thing: 4, name: '仙草', holds: [[HERB, 1]] },
    old: {
      at: '7',
      figure: 960031,
      sign: '?',
      riddle: {
        question: '将军且慢。黄巾军的口号里，岁在哪一年，天下大吉？',
        answers: ['甲子', '乙丑', '丙寅', '丁卯'],
        right: 0,
        wrong: '再想想？那几个字，贼人写满了城门。',
      },
      ends: [{ talk: [['old', '正是甲子。将军心里有数，老汉也就放心了。']] }],
    },
    gatekeeper: {
      at: '2',
      figure: 960051,
      name: '守门渠帅',
      left: true,
      sign: '!',
      fight: { rank: Rank.ELITE, text: '北寨门的渠帅扛着铁锤，身后是一排竹枪。' },
      ends: [{ talk: [['gatekeeper', '快……快去禀报大贤良师！']] }],
    },
    banner: { at: 'b', thing: 6, name: '缴获的军旗', after: ['gatekeeper'], trophies: 3 },
    fire: {
      at: 'a',
      thing: 2,
      name: '营火',
      rest: { text: '贼兵跑得急，火上的肥鸡还没来得及翻面。坐下吃饱，能站着的武将恢复四成生命。' },
    },
    ambush: {
      at: ['3', 0, -4],
      meets: [
        { comes: 'zhangBao' },
        { walk: ['zhangBao', ['3', -1, -4]] },
        { talk: [['zhangBao', '贫道等候多时了。看我撒豆成兵！']] },
        { effect: [10485, ['3', -1, -4]] },
      ],
      leadsTo: 'zhangBao',
    },
    zhangBao: {
      at: ['3', -2, -5],
      figure: 960002,
      left: true,
      hidden: true,
      fight: { rank: Rank.ELITE, text: '地公将军张宝披散头发，黑气之中人影幢幢。其实都是草人。' },
      ends: [{ talk: [['zhangBao', '草人怎么不动了？']] }],
    },
    chest: { at: 'd', thing: 1, name: '军饷箱', isTreasure: true },
    friends: {
      at: '9',
      figure: 960034,
      name: '贩马客商',
      sign: '?',
      meets: [{ talk: [['friends', '黄巾抢了我的马，几位壮士正要去讨。将军可愿同行？']] }],
      helpers: [302021, 402022, 202021],
    },
    zhangLiang: {
      at: ['3', 2, 0],
      figure: 960003,
      left: true,
      fight: { rank: Rank.SOLDIERS, text: '人公将军张梁横刀立在坛下，半步不退。' },
    },
    zhangJiao: {
      at: '3',
      figure: 960001,
      sign: '!',
      meets: [{ talk: [['zhangJiao', '风来！雨来！……怎么还不来？']] }],
      fight: { rank: Rank.LEADER, text: '大贤良师张角立于坛上，九节杖指着天，天上没有一片云。' },
      isGoal: true,
      ends: [
        { talk: [['zhangJiao', '黄天……原来也会塌。']] },
        { act: ['zhangJiao', 'dead'] },
        { leaves: 'zhangJiao' },
        { talk: [['tale', '贼首既除，数十万黄巾顷刻星散。这乱世，却才开了个头。']] },
      ],
    },
  },
};
