// The guided beginning: how things are done that a player does for the first time. Texts are for the hand that points.

import { CHALLENGE, CITY, type GuideStep, hand, maybe, NARRATOR, PLAYER, repeated, step, talk } from './guideSteps';
import { tours } from './tours';

const MAP = 8007;
const BUILDING = 8004;
const HOUSE = 13;

/** Points at a place of the city, or at the sign over it. */
const site = (place: number, content = '') => step('showBuild', [2, place], { content });

/** Its screen may take long to load. */
const patient = ({ conditions, ...others }: GuideStep) => ({
  ...others,
  conditions: JSON.stringify([['notInStage', [CHALLENGE]], ...JSON.parse(conditions)]),
});

/** Waits until the player is back in his city, without a time limit. */
const atHome = (action: string, args: readonly unknown[], about: Partial<GuideStep> = {}) =>
  patient(step(action, args, about, [CITY]));

const tell = (content: string) => atHome('showTalk', [], { content, role: NARRATOR });

interface Tutorial {
  /** Of the player. */
  level: number;
  steps: readonly GuideStep[];
}

/** What a new player goes through between his main tasks, by its number. */
export const tutorials: Record<number, Tutorial> = {
  1: {
    level: 1,
    steps: [
      atHome('showFire', []),
      talk('主公，快醒醒！敌军夜袭，村口已经起火！'),
      step('showDefet', [], { content: '点这里，带乡亲们迎敌' }),
      patient(hand('DefetInfoPanel', 'btnBegin')),
      // The battle is lost, and the film tells how.
      step('showNone', []),
      talk('村子没了，人还在。我们在山谷里找到了一片好地，从头再来吧。'),
      talk('只要你们还在，家就还在。', PLAYER),
    ],
  },
  2: {
    level: 3,
    steps: [
      tell('主公，谷口来了一群流民，拖家带口，饿得走不动路了。'),
      step('showManyPeople', [0], { content: '听听他们怎么说' }),
      step('showQuestion', [], {
        content: ['我们已经三天没吃东西了，求主公收留！', '开仓，先让大家吃饱', '留下吧，有力气的都来帮忙'].join('|'),
      }),
      talk('父老们担心粮食不够，吵着要赶人。主公，得由你来说服他们！'),
      step('showArgue', []),
      step('showBlack', [], { content: '数日之后……' }),
      talk('流民安顿下来了，田里、棚里都添了人手。得人心者，得天下。'),
    ],
  },
  3: {
    level: 5,
    steps: [
      tell('主公每日操劳，乡亲们都看在眼里，备下了谢礼。'),
      hand(CITY, 'btnChengJiu', '每日任务、每周任务和成就都在这里'),
      hand('DailyTaskPanel', 'btnGet', '做完的事，别忘了领赏'),
    ],
  },
  4: {
    level: 7,
    steps: [
      tell('独木不成林。主公的名声传开了，不妨结交几位好友。'),
      hand(CITY, 'btnFriend', '看看有谁可以结交'),
      hand('FriendPanel', 'item1', '已有人递来名帖'),
      hand('FriendPanel', 'btnAllAdd', '来者都是客，一并应下吧'),
    ],
  },
  5: {
    level: 10,
    steps: [
      tell('想知道怎样变得更强？养成之道，我都替主公记下了。'),
      hand('MenuPanel', 'btnUp', '武将、城池，该提升什么一目了然'),
    ],
  },
  6: {
    level: 20,
    steps: [tell('四方豪杰听闻主公大名，纷纷前来切磋。'), hand('MenuPanel', 'btnCopy', '各种玩法和奖励都在这里')],
  },
  // Accounts keep the numbers of those that are behind the player: a new one gets the next number, whatever its level.
  7: {
    level: 4,
    steps: [
      tell('谷中草木茂盛。派人日夜采集，各样物资便源源不断。'),
      step('showHand', [MAP, 'imgCaijizhe'], { content: '采集的事，交给他就好' }, [CITY]),
      maybe('BuildCollectPanel', 'btnCover', '每日能采集这些物资'),
      hand('BuildCollectPanel', 'btnStart', '让他动手吧，主公只管等着收'),
    ],
  },
  8: {
    level: 6,
    steps: [
      tell('大军在外，日夜都有缴获，主公不在时也不会停。'),
      hand('MenuPanel', 'btnZhengZhan', '去营中看看'),
      hand('ZhengZhanPanel', 'btnHang', '攒下的缴获都在这里'),
      hand('ZzHangPanel', 'btnGuide', '离开得越久，积攒得越多'),
    ],
  },
  9: {
    level: 12,
    steps: [
      tell('工欲善其事，必先利其器。铁匠已经生好了炉火。'),
      hand('MenuPanel', 'btnUp', '城中的作坊都在这里'),
      hand('UpPlayListPanel', 'imgRongLu', '在此强化装备，武将便更强'),
    ],
  },
};

const raise = [hand(BUILDING, 'btnChangeBox', '看看升级要些什么'), hand(BUILDING, 'btnUpLevel', '物资齐备，便可升级')];

const choose = (card: number) => hand('HeroBagPanel', card, '选一名武将');
const chooseHero = choose(0);
const train = hand('HeroTrainPanel', 'btnLvUp', '操练一番，本领见长');
const house = [site(HOUSE, '房舍越大，住得下的人越多'), ...raise];
const hire = (place: number) => [site(place, '这里正缺人手'), hand(BUILDING, 'btnAddPeople', '派人上工，产量立刻提高')];

const lacking = [
  step('canNotUpEpoch', [], { content: '还差这一项政绩' }, ['PromotionPanel']),
  hand('PromotionRewordPanel', 'boxToUp', '这就去看看'),
];

const joinGuild = [hand('FamilyPanel', 'btnJoin', '众人拾柴火焰高，选一个联盟加入吧')];

/** By the deed and its number, or by the deed alone. */
const ways: Record<string, readonly GuideStep[]> = {
  story: [talk('山谷里还没有主事的人。敢问主公尊姓大名？'), step('showCreateRole', [])],
  'stage 1': [
    talk('山贼探得谷中有粮，已经堵在路口。主公，让他们见识见识！'),
    step('showBatteNpc', [1, 105002], { content: '点他，会一会来人' }),
    hand(CHALLENGE, 'btn1'),
  ],
  'people 15': [repeated(step('quickAdd', [0, HOUSE], { content: '点这里收留流民，还差{1}人' }))],
  people: house,
  hire: hire(3),
  'level newcomers': Array(5).fill(step('quickAdd', [0, HOUSE], { content: '屋里还有空铺，多收留些流民' })),
  'level people': house,
  'level land': hire(1),
  conscript: [site(14, '操练乡勇，保一方平安'), hand(BUILDING, 'btnAdd', '点这里招募')],
  stage: [hand('ZhengZhanPanel', 'btnBattle', '击退拦路的敌军，再会首领')],
  'stage shorthanded': [
    hand('ZhengZhanPanel', 'btnFormation', '还有武将闲着，让他们一同上阵'),
    hand('ZZTeamShapePanel', 'btnYijianShangzhen', '点这里，最强的阵容就列好了'),
    hand('ZZTeamShapePanel', 'btnSave'),
    hand('ZhengZhanPanel', 'btnBattle', '击退拦路的敌军，再会首领'),
  ],
  'siege unarmed': [site(14, '营中无兵，先招募一些'), hand(BUILDING, 'btnAdd', '点这里招募')],
  lootBox: [hand('ZhengZhanPanel', 'btnBox', '看看缴获了什么'), repeated(hand('BoxPanel', 'btnOpenBox', '点这里开箱'))],
  heroLevel: [chooseHero, repeated(train)],
  'stage weak': [chooseHero, ...Array(5).fill(train)],
  ...Object.fromEntries([1, 2, 3, 4, 5].map(card => [`stage lags ${card}`, [choose(card), ...Array(5).fill(train)]])),
  'stage few': [hand('RecruitPanel', 'btnDraw', '再请一位武将来助阵，这次不花银两')],
  'stage poor': [
    hand('ZhengZhanPanel', 'btnSd', '银两不够练兵？派人清扫一遍战场'),
    hand('ZzSdPanel', 'btnSd', '每日头一次不花元宝'),
  ],
  'stage spent': [hand('ZhengZhanPanel', 'btnHang', '银两不够练兵？先收下这些缴获'), hand('ZzHangPanel', 'btnGuide')],
  recruit: [hand('RecruitPanel', 'btnDraw', '用招募令请一位武将')],
  research: [
    step('selectTech', [], { content: '先学这一项' }, ['TechPanel']),
    hand('TechItemInfoPanel', 'btnBegin', '研发需要一点时间'),
  ],
  shop: [hand('ShopPanel', 'goods', '挑一件称心的'), hand('CountDialog', 'btnSure')],
  bounty: [
    hand('RewardNoticesPanel', 'btnTask', '揭下这张榜文'),
    hand('ErrandPanel', 'btnOnce', '派谁去最合适？'),
    hand('ErrandPanel', 'btnBegin', '过些时候再来领赏'),
  ],
  'bounty done': [hand('RewardNoticesPanel', 'btnGet', '酬劳到了，快领取')],
  // The board shows how long they take.
  'bounty away': [],
  arena: [
    hand('QunYingJJPanel', 'btnChallenge', '会一会各路豪杰'),
    hand('ChooseEnemyPanel', 'btnFight', '挑一个对手'),
    hand('ZZTeamShapePanel', 'btnChallange', '列阵出战'),
  ],
  painting: [hand('PaintingPanel', 0, '选一幅壁画'), hand('PaintingDetailPanel', 'btnStar', '功绩入画，流传后世')],
  advisor: [hand('ConsultantPanel', 'btnStar', '看看谁来应选'), hand('ConsultantFirstPanel', 'btnSure', '此人可用')],
  guild: joinGuild,
  'guildDonate alone': joinGuild,
  campSummon: [hand('OriginCallPanel', 'item1', '先选一个阵营'), hand('OriginCallPanel', 'btnCall', '召唤这一阵营的武将')],
  strengthen: [hand('SQianghuaPanel', 'btnStrength', '点这里强化')],
  wish: [hand('XuyuanPanel', 'btnOne', '许一个愿吧')],
  debate: [step('showManyPeople', [1], { content: '听听他们在吵什么' })],
  rank: [hand('PromotionPanel', 'btnPromotion', '五项政绩齐备，便可晋升')],
  'rank lacking': lacking,
  // On the way to the second rank it is mostly workers that are missing.
  'rank lacking 2': [...lacking, hand(BUILDING, 'btnAddPeople', '派人上工，产量立刻提高')],
};

/** `place` is that of the building which the deed raises, or 0. */
export function wayTo(deed: string, times: number, place: number): readonly GuideStep[] {
  const own = ways[`${deed} ${times}`] ?? ways[deed] ?? tours[deed]?.steps;
  if (own || place <= 0) return own ?? [];
  return times === 1
    ? [site(place, '这里可以动工'), hand('BuildCreatePanel', 'btnCreate', '备齐物资，便可建造')]
    : [site(place), ...raise];
}
