import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, purses, records, summed } from '../../../server/bag';
import type { Fight, Side } from '../../../server/battle';
import { hasCard } from '../../../server/cards';
import { HOUR, now, today } from '../../../server/clock';
import { did, done, reached } from '../../../server/deeds';
import { stageOf, standingOf } from '../../../server/others';
import { oneOf } from '../../../server/random';
import { ownPower, Roster } from '../../../server/roster';
import { bossSide, monsterSide, ofPower, powerOfSide } from '../../../server/sides';
import { vipGains, withVip } from '../../../server/vip';
import { heroes, levelOfStage, soldiers } from '../../../server/world';
import { FORGED_KINDS, gearOf, itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { ProductId } from '../../core/ids/ProductId';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { armiesOf, armyOf, wound } from '../city/army/server';
import { loveIcons } from '../confidant/server';
import { hasRoom, teamsOf } from '../lineup/server';
import { BillboardDefine } from '../ranking/BillboardDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_YINGHUN, ITEM_EXP, ITEM_XUANSHANGZHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO } = ItemDefine;
const { LINGTU } = ProductId;
const PANEL = 54;
const CAMPAIGN = 1;
const BOSS = 6;
const LANDS = 9;
const LONGEST = 12 * HOUR;
const SWEEP = 2 * HOUR;
const SWEEPS = 10;
/** Armies that a sweep beats: whoever stands before a leader too strong for him meets no others. */
const SWEPT = 10;
const FIRST_BOX = 953;
const KINDS = 5;
/** Stages from one reward to the next, and how many rewards are shown. */
const MILESTONE = 5;
const AHEAD = 12;

/** How far the player has come, and what lies there for him. */
export class Campaign {
  static readonly kept = 'campaign';
  stage = 1;
  step = 1;
  /** Until when the idle income has been taken. */
  collected = now();
  /** Unopened, by kind. */
  boxes = new Map<number, number>();
  points = 0;
  bonuses = 0;
  /** Stages whose reward was taken. */
  claimed: number[] = [];

  begin(session: Session): void {
    // Only the leader stands between him and the first stage.
    if (session.isNew) this.step = BOSS;
    if (session.isNew) return;
    reached(session, 'stage', 87);
    this.stage = 88;
    this.step = 4;
    this.collected = now() - 3 * HOUR;
    this.points = 640;
    this.boxes = new Map([1, 2, 3, 4, 5].map(kind => [kind, [14, 8, 5, 2, 1][kind - 1]]));
    for (let stage = MILESTONE; stage < 80; stage += MILESTONE) this.claimed.push(stage);
  }

  get boxCount(): number {
    return [...this.boxes.values()].reduce((sum, count) => sum + count, 0);
  }
}

export const stagesWon = (session: Session): number => session.state(Campaign).stage - 1;

for (let kind = 1; kind <= KINDS; kind++)
  purses.set(FIRST_BOX + kind, {
    count: session => session.state(Campaign).boxes.get(kind) ?? 0,
    set: (session, count) => void session.state(Campaign).boxes.set(kind, count),
  });

export const helps: Feature['helps'] = {
  12: () => ['大军征战所得，即使主公不在，也会按分钟累积，最多累积十二小时。', '通关越多，收益越高。'],
  222: () => [
    '击败敌军便有机会缴获宝箱，最多存放一百个，存满后须先开启才能继续征战。',
    '开启宝箱可得积分，积分足够时可领取更好的宝箱。',
  ],
};

// The enemy.

/** Up to here armies and spoils grow with each stage, and then far slower: a city has only so many people. */
const GREAT = 240;
const sizeOf = (stage: number) => Math.min(stage, GREAT) + Math.floor(0.3 * Math.max(stage - GREAT, 0));

/** The first stages are free of soldiers: there are no barracks yet. */
const soldiersAt = (stage: number, step: number) =>
  stage <= 3 ? 0 : Math.round(8 + 4 * sizeOf(stage) + step * (1 + sizeOf(stage) / 8));

/** With gear, mounts and all the rest heroes grow faster than by their levels alone, and so do those who wait for them. */
const hardness = (stage: number) => 1 + Math.min(Math.max(stage - 20, 0) / 80, 1);

/** A new player has only two heroes: before the first boss they meet as many foes as stages. */
function foesAt(stage: number): Side {
  const side = (stage % MILESTONE === 0 ? bossSide : monsterSide)(Math.max(levelOfStage(stage) - 3, 1));
  if (stage < MILESTONE) return { ...side, fighters: side.fighters.slice(0, stage) };
  // A leader who stands alone has to fall within a few rounds: he is hard enough.
  return side.fighters.length > 1 ? ofPower(side, powerOfSide(side) * hardness(stage)) : side;
}

/** So much stronger than a leader heroes beat him nearly always. */
const SAFE = 1.15;

/** The leader who stands before the player's heroes may be too strong for them. */
export function isOutmatched(session: Session): boolean {
  const { stage, step } = session.state(Campaign);
  return step === BOSS && ownPower(session) < SAFE * powerOfSide(foesAt(stage));
}

/** Before the leader some heroes are still left out, though there is room for them. */
export const isShorthanded = (session: Session): boolean => session.state(Campaign).step === BOSS && hasRoom(session, CAMPAIGN);

/** What an army of theirs leaves behind. */
const spoils = (stage: number): Pieces => [
  [ITEM_YINGHUN, 2 + Math.floor(sizeOf(stage) / 20)],
  [LINGTU, 20 + 3 * sizeOf(stage)],
  [ITEM_GOLD, 200 + 60 * sizeOf(stage)],
];
const treasure = (stage: number): Pieces => [
  [ITEM_GOLD, 1000 + 300 * sizeOf(stage)],
  [LINGTU, 60 + 10 * sizeOf(stage)],
  [ITEM_ZUANSHI, 10],
  stage % 3 ? [ITEM_JINJIEGUO, 20 + Math.floor(sizeOf(stage) / 4)] : [ITEM_ZHAOJINLIN, 1 + Math.floor(sizeOf(stage) / 200)],
];

function tell(session: Session): void {
  const campaign = session.state(Campaign);
  const { stage, step } = campaign;
  const { mapName } = stageOf(stage);
  const foes = foesAt(stage);
  const roster = session.state(Roster);
  const column = Math.floor(stage / 10) % 12;
  session.push('GC_BATTLE_QUERY', {
    nowBattleID: stage,
    maxBattleID: stage,
    nowStateID: step,
    battleNeedLv: 1,
    mapName,
    bg: (Math.floor((stage - 1) / 10) % LANDS) + 1,
    lootBoxCnt: campaign.boxCount,
    canGetTongguan: Number(isRewarded(campaign)),
    posDot: Number(hasRoom(session, CAMPAIGN)),
    attack: teamsOf(session, CAMPAIGN)[0]
      .flatMap(index => ({ body: String(roster.get(index)?.id ?? '') }))
      .filter(({ body }) => body),
    monster: {
      body: foes.fighters[0].body,
      army: step === BOSS ? 0 : soldiersAt(stage, step),
      power: powerOfSide(foes),
    },
    atkArmy: armiesOf(session),
    loveIcon: loveIcons(session, 'stage'),
    zhandouli: ownPower(session),
    body: soldiers
      .filter(({ level }) => level === column + 1)
      .map(({ body }) => body)
      .join('|'),
    ...caveNews.of?.(session),
  });
}

/** What is new in the caves: it stands below the way there. Their feature sets it. */
export const caveNews: { of?(session: Session): { caveOpenTip?: string; caveHasNew?: number } } = {};

function clash(session: Session): void {
  const campaign = session.state(Campaign);
  const { stage, step } = campaign;
  const foes = soldiersAt(stage, step);
  if (step < BOSS && armyOf(session) >= foes) {
    const total = Math.min(Math.round(foes * 0.1), armyOf(session));
    wound(session, total);
    give(session, spoils(stage));
    campaign.step++;
    if (step === 3) give(session, [[FIRST_BOX + 1 + (stage % 2), 1]]);
    did(session, 'march');
    session.push('GC_BATTLE_HANG_FIGHT', { total, reward: records(spoils(stage)) });
  } else tell(session);
}

const boss: Fight = {
  foes: session => (session.state(Campaign).step === BOSS ? [foesAt(session.state(Campaign).stage)] : []),
  // The battle is always shown, or else nobody sees anything of it.
  editor: () => ({ isQuick: -1 }),

  ended(session, [{ won }], param) {
    const campaign = session.state(Campaign);
    const { stage } = campaign;
    if (won) {
      give(session, treasure(stage));
      campaign.stage = stage + 1;
      campaign.step = 1;
      give(session, [[FIRST_BOX + (stage % MILESTONE === 0 ? 4 + (stage % 2) : 3), 1]]);
      reached(session, 'stage', stage);
    }
    return param === '1' ? null : { items: won ? records(treasure(stage)) : [] };
  },
};
export const fights: Feature['fights'] = { [CAMPAIGN]: boss };

// Idle income, by the minute.

const income = (stage: number) => ({
  jinbi: 60 + 12 * stage,
  greanExp: 1 + Math.floor(stage / 150),
  exp: 2 + Math.floor(stage / 8),
  qingbao: 1,
});

function earned(stage: number, seconds: number): Pieces {
  const { jinbi, greanExp, exp, qingbao } = income(stage);
  const minutes = seconds / 60;
  const all: Pieces = [
    [ITEM_GOLD, jinbi],
    [ITEM_YINGHUN, greanExp],
    [LINGTU, exp],
    [ITEM_XUANSHANGZHI, qingbao],
    [findsAt(stage)[0], 1 / 20],
    [findsAt(stage)[1], 1 / 45],
    [FIRST_BOX + 1, 1 / 60],
  ];
  return all.map(([item, rate]) => [item, Math.floor(rate * minutes)] as const).filter(([, count]) => count > 0);
}

const plain = [300, 130, 212, 308, 210, 301, 307, 222];
const findsAt = (stage: number) => [plain[stage % plain.length], plain[(stage + 3) % plain.length]];

function tellRise(session: Session, stage: number, stageBefore: number): void {
  const before = income(stageBefore);
  const after = income(stage);
  session.push('GC_BATTLE_REWARD_UP', {
    itemExp: itemRecord(ITEM_EXP),
    itemJinbi: itemRecord(ITEM_GOLD),
    itemGreenExp: itemRecord(ITEM_YINGHUN),
    expOld: before.exp,
    expNew: after.exp,
    jinbiOld: before.jinbi,
    jinbiNew: after.jinbi,
    greanExpOld: before.greanExp,
    greanExpNew: after.greanExp,
  });
}

const raised = (session: Session, gains: Pieces): Pieces => gains.map(([item, count]) => [item, withVip(session, count)]);

/** The first sweep of a day is free, with the card the first three. */
export const sweepPrice = (session: Session) =>
  20 * Math.max(done(session, 'sweep', 'today') - (hasCard(session, 'sweep') ? 2 : 0), 0);

function tellSweep(session: Session): void {
  const nowCnt = done(session, 'sweep', 'today');
  const items = records(raised(session, earned(session.state(Campaign).stage, SWEEP)));
  session.push('GC_BATTLE_MOPUP_QUERY', {
    items,
    leftCnt: SWEEPS - nowCnt,
    need: sweepPrice(session),
    vip: Number(hasCard(session, 'sweep')),
    nowCnt,
  });
}

// Rewards for cleared stages.

const rewardOf = (stage: number): Pieces => [
  [ITEM_ZUANSHI, 50 + 2 * Math.min(stage, GREAT)],
  [ITEM_ZHAOJINLIN, 1],
  [ITEM_GOLD, 1000 * sizeOf(stage)],
];

/** The next milestones whose rewards he has not claimed. */
function milestones({ claimed }: Campaign): number[] {
  const next: number[] = [];
  for (let stage = MILESTONE; next.length < AHEAD; stage += MILESTONE) if (!claimed.includes(stage)) next.push(stage);
  return next;
}

const isRewarded = (campaign: Campaign) => milestones(campaign)[0] < campaign.stage;

function tellMilestones(session: Session): void {
  const campaign = session.state(Campaign);
  const tongguan = milestones(campaign).map(stage => ({
    index: stage,
    levelName: String(stage),
    reward: records(rewardOf(stage)),
    status: stage < campaign.stage ? 1 : 2,
  }));
  session.push('GC_BATTLE_TONGGUAN_REWARD_QUERY', { tongguan, nowBattle: campaign.stage });
}

// Loot boxes.

/** What the next bonus box takes, and of which kind it is. */
const pointsFor = (bonus: number) => 200 + 50 * Math.min(bonus, 16);
const kindOf = (bonus: number) => 3 + (bonus % 3);

/** Up to this stage a leader's box always has a whole hero. */
const BEGINNER = 30;

/** Better pieces than these are made of them, in the forge. */
const BEST_GEAR = 4;
const gearGrade = (stage: number, kind: number) => Math.min(1 + Math.floor(stage / 80) + Number(kind > 2), BEST_GEAR);

function contents(kind: number, stage: number): Pieces {
  const grade = kind < 3 ? kind + 1 : 3 + Math.floor(Math.random() * 3);
  const chosen = heroes.filter(hero => hero.grade === grade);
  const { id } = oneOf(chosen);
  const luck = kind < 4 ? 0.03 : stage <= BEGINNER ? 1 : 0.2;
  return [
    [ITEM_GOLD, 1500 * kind * kind],
    [oneOf(plain), kind],
    [oneOf(gearOf(gearGrade(stage, kind), FORGED_KINDS)).id, 1],
    // So many fragments make the whole hero.
    ...(Math.random() < luck ? [[id, 50] as const] : [[id, kind] as const]),
  ];
}

function tellBoxes(session: Session, found: Pieces = []): void {
  const { boxes, points, bonuses } = session.state(Campaign);
  const need = pointsFor(bonuses);
  const box = itemRecord(FIRST_BOX + kindOf(bonuses), points >= need ? 1 : 0);
  session.push('GC_BUSINESS_ARMY_LOOTBOX_QUERY', {
    pro: points,
    tolpro: need,
    getBox: [{ box: { ...box, desc1: box.name } }],
    found: records(found),
    lootBox: Array.from({ length: KINDS }, (_, i) => ({ id: i + 1, box: itemRecord(FIRST_BOX + 1 + i, boxes.get(i + 1) ?? 0) })),
  });
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID203]: session => isRewarded(session.state(Campaign)),
};
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_BATTLE]: { own: session => session.state(Campaign).stage, other: rival => standingOf(rival).battle },
};

export const deeds: Feature['deeds'] = {
  march: ['征战或扫荡击败敌军{1}次', PANEL, 10],
  stage: ['通关主线第{1}关', PANEL],
  sweep: ['快速扫荡{1}次', PANEL, 1],
  lootBox: ['打开战利宝箱{1}个', PANEL, 10],
};
export const path: Feature['path'] = [
  [4, 'stage', 1, '通关主线第{1}关'],
  [5, 'stage', 3, '通关主线第{1}关'],
  [8, 'stage', 5, '通关主线第{1}关'],
  [11, 'lootBox', 5, '打开{1}个战利宝箱', [[FIRST_BOX + 1, 5]]],
  [14, 'stage', 10, '通关主线第{1}关'],
  [20, 'stage', 15, '通关主线第{1}关'],
  // The next ranks ask for these.
  [45, 'stage', 30, '通关主线第{1}关'],
  [60, 'stage', 50, '通关主线第{1}关'],
  [70, 'stage', 75, '通关主线第{1}关'],
  [80, 'stage', 100, '通关主线第{1}关'],
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Only when the battle is on its way: it must not give the result away.
    session.watch(
      () => session.state(Campaign).stage,
      (stage, before) => tellRise(session, stage, before),
    );
    // At midnight, and with the card, some are free again: also for whoever looks at them.
    session.watch(
      () => [today(), hasCard(session, 'sweep')],
      () => tellSweep(session),
    );
  },

  CG_BATTLE_QUERY: tell,
  CG_BATTLE_HANG_FIGHT: clash,

  CG_BATTLE_HANG_GET(session) {
    const campaign = session.state(Campaign);
    const time = Math.min(now() - campaign.collected, LONGEST);
    const gains = raised(session, earned(campaign.stage, time));
    campaign.collected = now();
    give(session, gains);
    session.push('GC_BATTLE_HANG_GET', { time, items: records(gains), ...income(campaign.stage), ...vipGains(session) });
  },

  CG_BATTLE_MOPUP_QUERY: tellSweep,

  CG_BATTLE_MOPUP_FIGHT(session) {
    const isLast = done(session, 'sweep', 'today') >= SWEEPS;
    if (isLast) announce(session, '今日扫荡次数已用完');
    if (isLast || !charge(session, [[ITEM_ZUANSHI, sweepPrice(session)]])) return;
    const gains = raised(session, earned(session.state(Campaign).stage, SWEEP));
    did(session, 'sweep');
    did(session, 'march', SWEPT);
    give(session, gains);
    session.push('GC_BATTLE_MOPUP_FIGHT', { item: records(gains), ...vipGains(session) });
    tellSweep(session);
  },

  CG_BATTLE_NODE_DETAIL_QUERY(session) {
    const { stage, step } = session.state(Campaign);
    const { exp, jinbi, greanExp } = income(stage);
    const items = records([...findsAt(stage), ITEM_ZHAOJINLIN, ITEM_JINJIEGUO].map(item => [item, 1] as const));
    session.push('GC_BATTLE_NODE_DETAIL_QUERY', { battleID: stage, exp, jinbi, greanExp, items, nodeName: `${stage}-${step}` });
  },

  CG_BATTLE_TONGGUAN_REWARD_QUERY: tellMilestones,

  CG_BATTLE_TONGGUAN_REWARD_GET(session, { index }) {
    const campaign = session.state(Campaign);
    if (index >= campaign.stage || !milestones(campaign).includes(index)) return;
    campaign.claimed.push(index);
    give(session, rewardOf(index));
    tellMilestones(session);
  },

  CG_BUSINESS_ARMY_LOOTBOX_QUERY: session => tellBoxes(session),

  CG_BUSINESS_ARMY_LOOTBOX_USE(session, { id, cnt }) {
    const campaign = session.state(Campaign);
    const held = campaign.boxes.get(id) ?? 0;
    if (cnt < 1 || cnt > Math.min(held, 10)) return;
    campaign.boxes.set(id, held - cnt);
    campaign.points += 10 * id * cnt;
    did(session, 'lootBox', cnt);
    open(session, id, cnt);
  },

  CG_BUSINESS_ARMY_LOOTBOX_GET_BOX(session) {
    const campaign = session.state(Campaign);
    const need = pointsFor(campaign.bonuses);
    if (campaign.points < need) return;
    campaign.points -= need;
    open(session, kindOf(campaign.bonuses++), 1);
  },

  CG_BUSINESS_ARMY_LOOTBOX_VIEW(session) {
    const { bonuses } = session.state(Campaign);
    const viewList = Array.from({ length: AHEAD }, (_, i) => {
      return { id: bonuses + i + 1, needPro: pointsFor(bonuses + i), box: itemRecord(FIRST_BOX + kindOf(bonuses + i)) };
    });
    session.push('GC_BUSINESS_ARMY_LOOTBOX_VIEW', { viewList });
  },
};

function open(session: Session, kind: number, count: number): void {
  const { stage } = session.state(Campaign);
  const found = summed(Array.from({ length: count }, () => contents(kind, stage)).flat());
  give(session, found);
  tellBoxes(session, found);
}
