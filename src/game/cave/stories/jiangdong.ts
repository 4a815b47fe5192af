/*
 * Lays out one cave as plain data: an opening scene, then the encounters the player can walk up
 * to, with the fight against `taiShiCi` as the goal. Scenes refer to people by their key in
 * `encounters` or by a key of `voices`, and to places by marks of the imported map. Both are plain
 * strings to the compiler, so a misspelt one still compiles, and a renamed key has to be followed
 * by hand through the steps.
 */
import { jiangdong as map } from '../maps/jiangdong';
import { type Cave, Rank } from './story';

/**
 * The item that `boatman` asks for, two of it. `rope` and `otherRope` hold one each, 1 + 1 = 2, so
 * a higher count would need another encounter that holds it.
 */
const ROPE = 229;

/**
 * `sunCe` is placed one column past mark 1, and the opening jumps him to `['9', 0, 1]`, one row
 * past the cell where `taiShiCi` waits. Were mark 9 at column 20, row 8, he would land on column
 * 20, row 9. He `stays`, and has a line again in the last scene. `spoils` depends on `captain`:
 * its flag is there once that fight is done.
 */
export const jiangdong: Cave = {
  map,
  name: '霸王镇江东',
  desc: '孙策以父亲留下的玉玺换来三千兵马，渡江而来。刘繇据守牛渚，帐下有个太史慈，弓马无双。少年将军笑着说：江东这么大，总得有人说了算。',
  stage: 140,
  start: '1',
  soldiers: [960046, 960046],

  opening: [
    { talk: [['tale', '江水向东，一去不回。少年站在船头，比江水还急。']] },
    { pan: ['1', '6'] },
    { look: '1' },
    {
      talk: [
        ['sunCe', '公瑾，你说我几天能拿下江东？'],
        ['zhouYu', '主公若肯少冲在前头，一年。若不肯，半年。'],
        ['sunCe', '哈哈哈哈！那就半年！'],
      ],
    },
    { act: ['sunCe', 'jump1'] },
    { jump: ['sunCe', ['9', 0, 1]] },
    { look: 'player' },
    { talk: [['zhouYu', '……他又一个人冲过去了。将军，劳你追上他。']] },
  ],

  encounters: {
    zhouYu: {
      at: '2',
      figure: 960018,
      sign: '?',
      riddle: {
        question: '方才那支曲子，乐师弹错了一处。我做了什么？',
        answers: ['拂袖而去', '回头看他', '拔剑而起', '打起瞌睡'],
        right: 1,
        wrong: '我像那样的人么？江东的童谣里都唱着呢。',
      },
      ends: [{ talk: [['zhouYu', '曲有误，周郎顾。将军也是知音。']] }],
    },
    boatman: {
      at: '4',
      figure: 960034,
      name: '船家',
      sign: '?',
      seeks: { item: ROPE, count: 2, text: '缆绳叫水匪割断了，船眼看要漂走。将军若见到绳子，替我拾两根来！' },
      ends: [{ talk: [['boatman', '系牢了！这一网鱼里捞上来的怪东西，送你。']] }],
    },
    rope: { at: 'j', thing: 14, name: '缆绳', holds: [[ROPE, 1]] },
    otherRope: { at: 'k', thing: 14, name: '缆绳', holds: [[ROPE, 1]] },
    sailors: {
      at: '5',
      figure: 960046,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '水卒们从芦苇里站起来，三股叉上还挂着水草。' },
    },
    captain: {
      at: '6',
      figure: 960056,
      name: '张英',
      left: true,
      sign: '!',
      fight: { rank: Rank.ELITE, text: '牛渚守将张英沉了渡船，背水列阵，谁也别想回头。' },
      ends: [{ effect: [2006, '6'] }],
    },
    spoils: { at: 'g', thing: 6, name: '牛渚军旗', after: ['captain'], trophies: 5 },
    daQiao: {
      at: 'e',
      figure: 960020,
      sign: '!',
      meets: [{ talk: [['daQiao', '将军满身是血，先歇一歇罢。这是家里带来的药酒。']] }],
      rest: { revives: true, text: '药酒入喉，如春江水暖。倒下的武将得以苏醒，伤者痊愈。' },
    },
    boy: {
      at: 'c',
      figure: 960035,
      sign: '?',
      meets: [{ talk: [['boy', '那边神亭岭上，有两个人打了一天一夜啦！我还认识几个更能打的，要不要见见？']] }],
      helpers: [104016, 205010, 305012, 405011],
    },
    chest: { at: 'f', thing: 1, name: '沉船里的箱子', isTreasure: true },
    sunCe: {
      at: ['1', 1, 0],
      figure: 960017,
      stays: true,
      meets: [{ talk: [['sunCe', '你来得正好！我的枪头打飞了，替我撑一会儿！']] }],
    },
    bridge: {
      at: 'b',
      figure: 960046,
      left: true,
      sign: '!',
      fight: { rank: Rank.SOLDIERS, text: '桥头的水卒把渔网一撒，先网住了你的马。' },
    },
    taiShiCi: {
      at: '9',
      figure: 960019,
      left: true,
      sign: '!',
      meets: [{ talk: [['taiShiCi', '大丈夫生于乱世，当带三尺剑，立不世之功。请！']] }],
      fight: { rank: Rank.LEADER, text: '太史慈摘弓在手，一箭射断了你的旗绳。' },
      isGoal: true,
      ends: [
        {
          talk: [
            ['taiShiCi', '我输了。杀便杀，不必多话。'],
            ['sunCe', '杀你？我还想跟你再打三天！来，江东有你一半！'],
            ['tale', '第二日正午，太史慈果然带着千余旧部回来了，一刻不差。'],
          ],
        },
        { walk: ['taiShiCi', '8'] },
      ],
    },
  },
};
