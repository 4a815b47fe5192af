// The guided beginning: how things are done that a player does for the first time. Texts are for the hand that points.

export interface GuideStep {
  behavior: string;
  conditions: string;
  content?: string;
  role?: number;
}

/** By its number, or by the name of its scene. */
type Screen = number | string;

const [NARRATOR, PLAYER] = [1, 2];
const [CITY, BUILDING, CHALLENGE] = [53, 8004, 319];
const HOUSE = 13;

const step = (action: string, args: readonly unknown[], about: Partial<GuideStep> = {}, screens: readonly Screen[] = []) => ({
  behavior: JSON.stringify([action, args]),
  conditions: JSON.stringify(screens.length > 0 ? [['inStage', screens]] : []),
  ...about,
});

/** Points at a control of a screen, as soon as that is there. */
const hand = (screen: Screen, control: string | number, content = '') =>
  step('showHand', [screen, control], { content }, [screen]);

/** The same, where it is there at all. */
const maybe = (screen: Screen, control: string | number, content = '') =>
  step('showListItem', [screen, control], { content }, [screen]);

/** Points at a place of the city, or at the sign over it. */
const site = (place: number, content = '') => step('showBuild', [2, place], { content });

const talk = (content: string, role = NARRATOR) => step('showTalk', [], { content, role });

/** One tap after another, until the task is done. */
const repeated = ({ behavior, ...others }: GuideStep) => ({ ...others, behavior: JSON.stringify([...JSON.parse(behavior), 1]) });

/** Its screen may take long to load. */
const patient = ({ conditions, ...others }: GuideStep) => ({
  ...others,
  conditions: JSON.stringify([['notInStage', [CHALLENGE]], ...JSON.parse(conditions)]),
});

/** Tutorials that a new player goes through before his first task, by their numbers. */
export const tutorials: Record<number, readonly GuideStep[]> = {
  1: [
    patient(step('showFire', [], {}, [CITY])),
    talk('主公，快醒醒！敌军夜袭，村口已经起火！'),
    step('showDefet', [], { content: '点这里，带乡亲们迎敌' }),
    patient(hand('DefetInfoPanel', 'btnBegin')),
    // The battle is lost, and the film tells how.
    step('showNone', []),
    talk('村子没了，人还在。我们在山谷里找到了一片好地，从头再来吧。'),
    talk('只要你们还在，家就还在。', PLAYER),
  ],
};

const raise = [hand(BUILDING, 'btnChangeBox', '看看升级要些什么'), hand(BUILDING, 'btnUpLevel', '物资齐备，便可升级')];

/** By the deed and its number, or by the deed alone. */
const ways: Record<string, readonly GuideStep[]> = {
  story: [talk('山谷里还没有主事的人。敢问主公尊姓大名？'), step('showCreateRole', [])],
  'stage 1': [
    talk('山贼探得谷中有粮，已经堵在路口。主公，让他们见识见识！'),
    step('showBatteNpc', [1, 105002], { content: '点他，会一会来人' }),
    hand(CHALLENGE, 'btn1'),
  ],
  'people 15': [repeated(step('quickAdd', [0, HOUSE], { content: '点这里收留流民，还差{1}人' }))],
  people: [site(HOUSE, '房舍越大，住得下的人越多'), ...raise],
  hire: [site(3, '谷仓旁正缺人手'), hand(BUILDING, 'btnAddPeople', '派人上工，产量立刻提高')],
  conscript: [site(14, '操练乡勇，保一方平安'), hand(BUILDING, 'btnAdd', '点这里招募')],
  // Five armies and their leader.
  stage: Array(6).fill(hand('ZhengZhanPanel', 'btnBattle', '击退拦路的敌军，再会首领')),
  lootBox: [hand('ZhengZhanPanel', 'btnBox', '看看缴获了什么'), repeated(hand('BoxPanel', 'btnOpenBox', '点这里开箱'))],
  heroLevel: [
    hand('HeroBagPanel', 'item0', '看看麾下的武将'),
    hand('HeroBagPanel', 0, '选一名武将'),
    repeated(hand('HeroTrainPanel', 'btnLvUp', '操练一番，本领见长')),
  ],
  recruit: [hand('RecruitPanel', 'btnDraw', '用招募令请一位武将')],
  research: [
    step('selectTech', [], { content: '先学这一项' }, ['TechPanel']),
    hand('TechItemInfoPanel', 'btnBegin', '研发需要一点时间'),
  ],
  shop: [hand('ShopPanel', 'goods', '挑一件称心的'), hand('CountDialog', 'btnSure')],
  bounty: [
    maybe('RewardNoticesPanel', 'btnGet', '酬劳到了，快领取'),
    maybe('RewardNoticesPanel', 'btnTask', '揭下这张榜文'),
    hand('ErrandPanel', 'btnOnce', '派谁去最合适？'),
    hand('ErrandPanel', 'btnBegin', '过些时候再来领赏'),
  ],
  arena: [
    hand('QunYingJJPanel', 'btnChallenge', '会一会各路豪杰'),
    hand('ChooseEnemyPanel', 'btnFight', '挑一个对手'),
    hand('ZZTeamShapePanel', 'btnChallange', '列阵出战'),
  ],
  painting: [hand('PaintingPanel', 0, '选一幅壁画'), hand('PaintingDetailPanel', 'btnStar', '功绩入画，流传后世')],
  advisor: [hand('ConsultantPanel', 'btnStar', '看看谁来应选'), hand('ConsultantFirstPanel', 'btnSure', '此人可用')],
  guild: [hand('FamilyPanel', 'btnJoin', '众人拾柴火焰高，选一个联盟加入吧')],
  campSummon: [hand('OriginCallPanel', 'item1', '先选一个阵营'), hand('OriginCallPanel', 'btnCall', '召唤这一阵营的武将')],
  drill: [
    hand('GuoguanPanel', 0, '下一关就在眼前'),
    hand('GuanqiaInfoPanel', 'btnFight'),
    hand('ZZTeamShapePanel', 'btnChallange'),
  ],
  tour: [repeated(hand('InspectionPanel', 'btnStart', '去看看民间疾苦'))],
  wakeWeapon: [hand('ShenbingPanel', 'btnActive', '唤醒沉睡的神兵')],
  hatch: [hand('GodPanel', 0, '蛋里好像有动静'), hand('PetActivePanel', 'btnGuide')],
  pray: [hand('GodPanel', 'btnPray', '心诚则灵')],
  strengthen: [hand('SQianghuaPanel', 'btnStrength', '点这里强化')],
  wish: [hand('XuyuanPanel', 'btnOne', '许一个愿吧')],
  rank: [hand('PromotionPanel', 'btnPromotion', '五项政绩齐备，便可晋升')],
  'rank lacking': [
    step('canNotUpEpoch', [], { content: '还差这一项政绩' }, ['PromotionPanel']),
    hand('PromotionRewordPanel', 'boxToUp', '这就去看看'),
  ],
  'level people': [hand('MainLevelInfoPanel', 'btnPop', '人丁兴旺，方能升级')],
  'level land': [hand('MainLevelInfoPanel', 'btnLand', '疆土广阔，方能升级')],
};

/** `place` is that of the building which the deed raises, or 0. */
export function wayTo(deed: string, times: number, place: number): readonly GuideStep[] {
  const own = ways[`${deed} ${times}`] ?? ways[deed];
  if (own || place <= 0) return own ?? [];
  return times === 1
    ? [site(place, '这里可以动工'), hand('BuildCreatePanel', 'btnCreate', '备齐物资，便可建造')]
    : [site(place), ...raise];
}
