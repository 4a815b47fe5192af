/*
 * Runs the tours on the server: a tour costs strength, brings silver and an item, and may bring a
 * visitor or a confidant. A visitor is first listened to, which sends the panel for his wish, and
 * then helped by a fight, a gift, a game or an errand of heroes. Everything lives in the `Tours`
 * of the session, which is read through `tours()` so that grown strength is counted first. No
 * timers run: strength and the state of an errand are worked out from the clock whenever they are
 * asked for.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, countOf, give, pay, purses, records } from '../../../server/bag';
import { fight, play } from '../../../server/battle';
import { DAY, now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import type { Board } from '../../../server/feature';
import { improvement } from '../../../server/improvements';
import { Player } from '../../../server/player';
import { type Prizes, payPlace, rangesOf } from '../../../server/prizes';
import { oneOf } from '../../../server/random';
import { Roster, strongest } from '../../../server/roster';
import { monsterSide } from '../../../server/sides';
import { confidants, heroOf, VisitType, visits } from '../../../server/world';
import { itemRecord, keepsakes } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { ProductId } from '../../core/ids/ProductId';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { endear } from '../confidant/server';
import { sidesOf } from '../lineup/server';
import { BillboardDefine } from '../ranking/BillboardDefine';
import { isOpen } from '../roleSystem/server';
import { VisitorOp } from './VisitorOp';

const { ITEM_TILI, ITEM_GOLD, ITEM_ZUANSHI, ITEM_JUXIANQI } = ItemDefine;
const { FIGHT, RELIEF, GAME } = VisitType;
const PANEL = 8002;
/** How likely a tour brings somebody to the city. */
const COMES = 0.35;
/** So many seconds bring a point of strength, up to a limit. */
const REST = 300;
const MOST = 20;
/** Where the carriage may stop besides the places of visitors. */
const ELSEWHERE = 99;
const PLACES = 12;
const STAYS = DAY;
const ERRAND = 120;
const TALKS = 0;
const BUSY = 1;
const DONE = 2;
/**
 * Health is counted in ten-thousandths, so 7000 is 70%.
 */
const FULL = 10_000;
/** Whoever plays a visitor's game gets his reward; better players get more silver, between two limits. */
const LEAST_SCORE = 20;
/**
 * This score pays the plain reward. The lower limit of 20 pays a third of its silver, the upper
 * one of 100 five thirds.
 */
const GOOD_SCORE = 60;
const BEST_SCORE = 100;

interface Visitor {
  /** What he has come for: an index into `visits`. */
  story: number;
  /** Of his enemies. */
  health: number;
  /**
   * One hero is wanted for each entry, in this order; the same camp may stand here twice.
   */
  camps: number[];
  /** On the errand, and when they are back. */
  heroes: number[];
  /**
   * In seconds of the server's clock, and 0 as long as nobody has been sent.
   */
  until: number;
}

/** The player's strength for tours, and who has come to the city because of them. */
class Tours {
  static readonly kept = 'tours';
  strength = MOST;
  /** Since when the next point grows. */
  since = now();
  /** By place. */
  visitors = new Map<number, Visitor>();
  /**
   * Not read in this module; the whole `Tours` is handed to `payPlace` at login.
   */
  paid = today();

  begin(session: Session): void {
    if (session.isNew) return;
    // The first game is looked up by its type, so that one is among the four wherever it stands in
    // `visits`.
    const first = [0, 1, 2, visits.findIndex(({ type }) => type === GAME)];
    for (const [i, place] of [1, 4, 8, 11].entries()) this.visitors.set(place, visitor(session, first[i]));
  }

  rest(): void {
    // Whole steps are counted and `since` moves on by just those, so a begun step isn't lost.
    // After 700 seconds 2 points have grown, `since` moves by 600, and the other 100 count towards
    // the next point.
    const grown = Math.floor((now() - this.since) / REST);
    this.since += grown * REST;
    // Strength above the limit, which the purse can set, is left alone and not cut down to 20.
    if (this.strength < MOST) this.strength = Math.min(this.strength + grown, MOST);
  }
}

/**
 * Use this instead of `session.state(Tours)`, or the strength may be out of date.
 */
function tours(session: Session): Tours {
  const own = session.state(Tours);
  own.rest();
  return own;
}

purses.set(ITEM_TILI, {
  count: session => tours(session).strength,
  set(session, count) {
    const own = tours(session);
    // `since` goes on in steps while strength is full, so without a fresh start the first point
    // after spending would come in less than 300 seconds.
    if (own.strength >= MOST) own.since = now();
    own.strength = count;
  },
});

function visitor(session: Session, story: number): Visitor {
  // One or two of those camps that the player can send.
  const camps = strongest(session)
    .slice(0, 6)
    .map(({ hero }) => heroOf(hero.id).camp);
  // The first camp is drawn from the six strongest heroes, the second is that of the strongest and
  // is added when there are more than three heroes. With camps 2, 2, 1, 3 a draw of 1 gives [1,
  // 2], and a draw of 2 gives [2, 2], which asks for two heroes of camp 2.
  return { story, health: FULL, camps: [oneOf(camps), ...camps.slice(0, camps.length > 3 ? 1 : 0)], heroes: [], until: 0 };
}

/**
 * Derived from the clock and never stored, so an errand is done the second `until` is reached.
 */
const statusOf = ({ until }: Visitor) => (until === 0 ? TALKS : until > now() ? BUSY : DONE);

function recordOf(place: number, { story, until, ...visitor }: Visitor) {
  const { type, body, name, content } = visits[story];
  const status = statusOf({ story, until, ...visitor });
  const param = status === BUSY ? JSON.stringify({ leftTime: until - now(), needTime: ERRAND }) : '';
  // `leftTime` is a full day in every record and doesn't count down.
  return { id: place, type, body, name, content, leftTime: STAYS, status, param };
}

function tellVisitors(session: Session): void {
  const list = [...tours(session).visitors].map(([place, visitor]) => recordOf(place, visitor));
  session.push('GC_BUSINESS_PATROL_REFRESH', { isEnd: 1, list });
}

function tellVisitor(session: Session, place: number): void {
  const visitor = tours(session).visitors.get(place);
  // For a place that was left, the id goes out alone, and the client reads the missing time as 0,
  // which means gone.
  session.push('GC_BUSINESS_PATROL_UPDATE', { data: visitor ? recordOf(place, visitor) : { id: place } });
}

function tell(session: Session): void {
  const { strength, since } = tours(session);
  // `tours()` has just counted the grown points, so less than one step has passed: 100 seconds
  // into a step this gives 200. Full strength gives 0, as nothing grows.
  const refreshTiliTime = strength < MOST ? since + REST - now() : 0;
  session.push('GC_BUSINESS_PATROL_QUERY', { tiLi: strength, itemID: itemRecord(ITEM_TILI), refreshTiliTime });
}

// What it brings.

const levelOf = (session: Session) => session.state(Player).level;

const finds = [ITEM_JUXIANQI, 313, 307, 308, 300, 322] as const;
function findsOf(session: Session, count: number): Pieces {
  // The improvement is in ten-thousandths: 500 makes the share 1.05. At level 10 ten tours then
  // bring 150 × 10 × 10 × 1.05 = 15750 silver, and 3 of one find, since 10 / 4 is rounded up.
  const share = 1 + improvement(session, 30) / 10_000;
  return [
    [ITEM_GOLD, Math.round(150 * levelOf(session) * count * share)],
    [oneOf(finds), Math.ceil(count / 4)],
  ];
}

/**
 * The share changes the silver alone; the other two pieces stay the same.
 */
const rewardOf = (session: Session, { story }: Visitor, share = 1): Pieces => [
  [ITEM_GOLD, Math.round(600 * levelOf(session) * share)],
  [visits[story].reward, 2],
  [ITEM_ZUANSHI, 15],
];

/** Both are worth the same to who is in need. */
const giftsOf = (session: Session): Pieces => [
  [ProductId.SHIWU, 40 * levelOf(session)],
  [ITEM_GOLD, 200 * levelOf(session)],
];

/**
 * The visitor must be deleted before `tellVisitor`, which otherwise would tell the client that he
 * is still there.
 */
function leaves(session: Session, place: number, reward: Pieces): void {
  give(session, reward);
  tours(session).visitors.delete(place);
  tellVisitor(session, place);
}

/** Battles show their spoils themselves. */
function thank(session: Session, place: number, visitor: Visitor, share = 1): void {
  const reward = rewardOf(session, visitor, share);
  leaves(session, place, reward);
  // Name and count of the three pieces fill the six places of the text in order, so `rewardOf` and
  // the text must change together.
  const named = reward.flatMap(([id, count]) => [itemRecord(id).name, count]);
  announce(session, ['收到谢礼：{1}×{2}、{3}×{4}、{5}×{6}', ...named].join(SEPARATOR));
}

// What he has come for.

const foesOf = (session: Session) => monsterSide(levelOf(session));

/** After his talk. */
function explain(session: Session, place: number, visitor: Visitor): void {
  const { type, title: name, desc } = visits[visitor.story];
  const reward = records(rewardOf(session, visitor));
  if (type === FIGHT)
    session.push('GC_BUSINESS_PATROL_FIGHT', {
      id: place,
      name,
      desc,
      gdItem: reward,
      list: foesOf(session).fighters.map(({ id, icon, lv, camp, star }) => ({
        monster: { id, icon, lv, camp, star },
        hpRate: visitor.health,
      })),
    });
  else if (type === RELIEF) session.push('GC_BUSINESS_PATROL_SHOP', { id: place, name, desc, gdItem: records(giftsOf(session)) });
  else if (type === GAME) session.push('GC_BUSINESS_PATROL_GAME', { id: place, name, desc });
  else
    session.push('GC_BUSINESS_PATROL_TASK', {
      data: { taskID: place, name, star: 3, leftTime: ERRAND, needTime: ERRAND, item: reward },
      camp: visitor.camps,
      heroIndex: away(session),
    });
}

/**
 * Heroes are free again as soon as their errand is done, even if the thanks haven't been
 * collected.
 */
const away = (session: Session) =>
  [...tours(session).visitors.values()].flatMap(visitor => (statusOf(visitor) === BUSY ? visitor.heroes : []));

function act(session: Session, place: number, visitor: Visitor, param: string): void {
  const { type } = visits[visitor.story];
  if (type === FIGHT) attack(session, place, visitor);
  else if (type === RELIEF) {
    // Gifts are counted from 1. An empty param gives index -1 and a word gives NaN; both find no
    // gift, and nothing is charged.
    const gift = giftsOf(session)[Number(param) - 1];
    if (gift && charge(session, [gift])) thank(session, place, visitor);
  } else if (type === GAME) {
    const score = Number(param);
    // A game left with 0 points, or a param that is no number, brings nothing and the visitor
    // stays. A score of 5 is raised to 20.
    if (score > 0) thank(session, place, visitor, Math.min(Math.max(score, LEAST_SCORE), BEST_SCORE) / GOOD_SCORE);
  } else sendOut(session, place, visitor, param.split('|').map(Number));
}

/** What is left of the enemies is fewer the next time. */
function attack(session: Session, place: number, visitor: Visitor): void {
  const foes = foesOf(session);
  // Rounded up, so that a foe keeps at least 1 point. Each lost battle leaves 70% of the health
  // before it: 10000, 7000, 4900, and so on.
  const fighters = foes.fighters.map(foe => ({ ...foe, hpNow: Math.ceil((foe.hp * visitor.health) / FULL) }));
  const battle = fight(sidesOf(session, CombatDefine.COMBAT_TYPE1)[0], { ...foes, fighters }, now());
  const reward = battle.won ? rewardOf(session, visitor) : [];
  if (battle.won) leaves(session, place, reward);
  else visitor.health = Math.round(visitor.health * 0.7);
  play(session, battle, { items: records(reward), panelIDs: [PANEL] });
}

function sendOut(session: Session, place: number, visitor: Visitor, indexes: readonly number[]): void {
  const roster = session.state(Roster);
  const busy = away(session);
  // Hero i must exist, be of camp i, not be on another errand, and not stand earlier in the list.
  // With [7, 7] the second 7 is first found at 0, not 1, so the errand is refused.
  const fits = visitor.camps.every((camp, i) => {
    const hero = roster.get(indexes[i]);
    return hero && heroOf(hero.id).camp === camp && !busy.includes(hero.index) && indexes.indexOf(hero.index) === i;
  });
  if (!fits || statusOf(visitor) !== TALKS) return;
  visitor.heroes = [...indexes];
  visitor.until = now() + ERRAND;
  tellVisitor(session, place);
}

/** A confidant on the way: he likes to be met. */
function meet(session: Session): { id: number; favor: number } | null {
  // A confidant's id is the place of his keepsake counted from 1, which is why his name is later
  // read at `met.id - 1`.
  const known = keepsakes.flatMap((item, i) => (countOf(session, item) > 0 ? [i + 1] : []));
  // Without a keepsake nobody is met; otherwise it happens in about three tours of ten.
  if (known.length === 0 || Math.random() > 0.3) return null;
  const met = { id: oneOf(known), favor: 20 + 10 * oneOf([0, 1, 2, 3]) };
  endear(session, met.id, met.favor);
  return met;
}

/**
 * "@" parts the pages here too.
 */
const greetings = [
  '主公也出来走走？@城东的桃花开了，改日同去看看罢。',
  '远远望见仪仗，便知是主公来了。@百姓都说，这几年日子好过多了。',
  '这壶新茶，主公尝一口再走。@下回来，我还备着。',
];

/** Somebody hears of the tour and comes, as long as there is room. */
function invite(session: Session, own: Tours): void {
  const free = Array.from({ length: PLACES }, (_, i) => i + 1).filter(place => !own.visitors.has(place));
  // At most 6 of the 12 places are filled by invitations, so there is a free one to draw below.
  if (own.visitors.size >= 6) return;
  const place = oneOf(free);
  own.visitors.set(place, visitor(session, oneOf(visits.map((_, i) => i))));
  tellVisitor(session, place);
}

/**
 * Each tour of the week counts 10 points. The others fall by 3% from one number to the next: 1 has
 * 1358 and 10 has 1032.
 */
const board: Board = {
  own: session => done(session, 'tour', 'week') * 10,
  other: ({ number }) => Math.round(1400 * 0.97 ** number),
};
/**
 * The ranges end at places 1, 2, 3, 10, 50 and 100. The first gets 120 and 6 of the two items, the
 * last 20 and 1.
 */
const prizes: Prizes = {
  title: '巡视排行奖励',
  text: '昨日主公位列巡视排行第{1}名，奖励在此，请查收。',
  board,
  ranges: [1, 2, 3, 10, 50, 100].map((last, i) => [
    last,
    [
      [ITEM_ZUANSHI, 20 * (6 - i)],
      [ITEM_JUXIANQI, 6 - i],
    ],
  ]),
};
export const boards: Feature['boards'] = { [BillboardDefine.XUNSHI]: board };

export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID10034]: session => tours(session).strength > 0 };
export const deeds: Feature['deeds'] = { tour: ['巡视{1}次', PANEL, 5] };
export const path: Feature['path'] = [[26, 'tour', 3, '巡视城池{1}次']];

export const helps: Feature['helps'] = {
  213: () => [
    '巡视消耗行动力，所得归主公所有，沿途也可能遇见知己。',
    '有事相求的访客会在街上等候，可迎战、赈济或派武将办差。',
    '每次巡视记入本周排行，每日按名次发放奖励。',
  ],
  225: () => ['勾选后一次巡视十回，消耗十点行动力，所得一并带回。'],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Until the feature is open, no prizes are paid and no visitors are told.
    if (!isOpen(session, RoleSystemId.ROLE_SYSTEM_ID10034)) return;
    payPlace(session, tours(session), prizes);
    tellVisitors(session);
  },

  CG_BUSINESS_PATROL_QUERY: tell,

  CG_BUSINESS_PATROL_DO(session, { cnt }) {
    // `cnt` is a code: 2 stands for ten tours, anything else for one.
    const count = cnt === 2 ? 10 : 1;
    // Paying comes first, so that nothing is given, recorded or met when strength is short; the
    // client is told what it lacks.
    if (!pay(session, [[ITEM_TILI, count]])) return session.push('GC_ITEM_QUERY', { item: itemRecord(ITEM_TILI, count) });
    const found = findsOf(session, count);
    give(session, found);
    did(session, 'tour', count);
    const met = meet(session);
    session.push('GC_BUSINESS_PATROL_DO', {
      event: { id: ELSEWHERE, item: records(found) },
      loveEvent: met
        ? [
            {
              icon: String(met.id),
              body: String(met.id),
              name: confidants[met.id - 1][0],
              favor: met.favor,
              content: oneOf(greetings),
            },
          ]
        : [],
    });
    tell(session);
    // Ten tours invite somebody for certain if there is room, a single one in 35 of 100 cases.
    if (count > 1 || Math.random() < COMES) invite(session, tours(session));
  },

  CG_BUSINESS_PATROL_OP(session, { id, op, param }) {
    const visitor = tours(session).visitors.get(id);
    if (!visitor) return;
    // The status decides which op counts: listening and acting need a visitor whom nobody has
    // helped yet, and an errand can't be begun twice. What doesn't fit is ignored without an
    // answer.
    const status = statusOf(visitor);
    if (op === VisitorOp.LISTEN && status === TALKS) explain(session, id, visitor);
    else if (op === VisitorOp.ACT && status === TALKS) act(session, id, visitor, param);
    // The client may count a little faster.
    else if (op === VisitorOp.COLLECT && visitor.until > 0 && visitor.until <= now() + 1) thank(session, id, visitor);
  },

  CG_BUSINESS_PATROL_BILLBOARD_REWARD(session) {
    const list = rangesOf(prizes).map(({ first, last, prize }) => ({ lvStart: first, lvEnd: last, item: records(prize) }));
    session.push('GC_BUSINESS_PATROL_BILLBOARD_REWARD', { list });
  },
};
