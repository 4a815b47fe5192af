/*
 * Plays the server's part of the elite summon: it answers the messages, draws heroes by weighted
 * odds and describes the event, its deed and its help texts to the rest of the server. The `Elite`
 * state of a session keeps the time of the next free draw, the draws since the guest last came,
 * and the wish. `guest` turns that into the one featured hero on whom the status message, the
 * draws and the trial fight agree. A draw request is checked first, then paid by waiting time or
 * tokens, and only then carried out by `summon`.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, countOf, give, records } from '../../../../server/bag';
import { fight, play, type Side } from '../../../../server/battle';
import { leftThisWeek, now, thisWeek } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole, Player } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import { heroFighter, monsterSide } from '../../../../server/sides';
import { guests, heroes, heroOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { heroJoins, heroShown } from '../server';

const { ITEM_SHENJIANGLING: TOKEN, ITEM_YINGHUN: SOUL } = ItemDefine;

const EVENT = 120_001;
/** The pool of this summon among all. */
const POOL = 4;
const ONE = 1;
const TEN = 2;
/**
 * In the unit of `now()`: 600 seconds, the ten minutes that `rules` spells out in words. Change
 * both together.
 */
const FREE_AFTER = 600;
/** So many draws bring the featured hero at the latest. */
const SURE = 40;

/** Whom the player has wished for this week, or else the guest of the week. */
function guest(session: Session): number {
  // An old wish is never erased; it merely stops counting once `week` differs from the current
  // week. Without a wish the guests take turns: with five of them, week 12 gives index 12 % 5 = 2.
  const { wished, week } = session.state(Elite);
  return wished > 0 && week === thisWeek() ? wished : guests[thisWeek() % guests.length];
}

/** In percent, by stars; the guest is one of his own. */
const odds = [
  { name: '限时神将', stars: 0, chance: 2 },
  { name: '5星武将', stars: 5, chance: 5 },
  { name: '4星武将', stars: 4, chance: 18 },
  { name: '3星武将', stars: 3, chance: 35 },
  { name: '2星武将', stars: 2, chance: 40 },
];
/** Plainer ones turn into this many souls for each star. */
const SOULS = 20;
const BEST_PLAIN = 3;

class Elite {
  static readonly kept = 'elite';
  freeAt = 0;
  /** Draws since the guest came last. */
  waited = 0;
  /** A hero, and the week for which he is wished. */
  wished = 0;
  week = 0;
}

function tell(session: Session): void {
  const { freeAt, waited } = session.state(Elite);
  session.push('GC_ABS_ACT_SUMMON_ELITE_QUERY', {
    id: EVENT,
    nextFreeTime: Math.max(freeAt - now(), 0),
    leftCnt: SURE - waited,
    heroItems: [heroShown(session, guest(session))],
    items: [itemRecord(TOKEN, 1), itemRecord(TOKEN, 10)],
    leftTime: leftThisWeek(),
  });
}

/** Of ten the last is somebody of four stars or more, if nobody was before him. */
function draw(session: Session, isGood: boolean): { id: number; stars: number } {
  const state = session.state(Elite);
  // Counts this draw before comparing, so after 39 draws without the guest the 40th is certain to
  // bring him.
  const isSure = ++state.waited >= SURE;
  // The rows up to four stars weigh 2, 5 and 18, together 25, so in a good draw the guest's chance
  // rises from 2 in 100 to 2 in 25.
  const { stars } = isSure ? odds[0] : oneOf(isGood ? odds.slice(0, 3) : odds, ({ chance }) => chance);
  // Zero stars mark the guest's row and are no rating. His coming restarts the count, whether by
  // luck or by certainty.
  if (stars === 0) {
    state.waited = 0;
    return { id: guest(session), stars: 5 };
  }
  // The guest is left out here, so that he comes only through his own row.
  return { id: oneOf(heroes.filter(hero => hero.grade === stars && hero.id !== guest(session))).id, stars };
}

function summon(session: Session, count: number): void {
  const souls: [number, number][] = [];
  // A single draw counts as good from the start, which keeps the promise about the last place to
  // draws of ten.
  let isGood = count < 10;
  const heros = Array.from({ length: count }, (_, i) => {
    const { id, stars } = draw(session, !isGood && i === count - 1);
    isGood ||= stars > BEST_PLAIN;
    if (stars > BEST_PLAIN) return heroJoins(session, id);
    // A hero of three stars becomes 60 souls. Each such hero adds a pair of his own, so one item
    // id may occur several times.
    souls.push([SOUL, SOULS * stars]);
    return { heroSimple: [heroShown(session, id)], body: heroOf(id).body, weightLv: heroOf(id).rating };
  });
  give(session, souls);
  did(session, 'eliteSummon', count);
  session.push('GC_DRAWCARD_OP', { data: { id: POOL, op: count === 1 ? ONE : TEN, heros, items: records(souls) } });
}

const isFree = (session: Session) => session.state(Elite).freeAt <= now();

export const events: Feature['events'] = {
  [EVENT]: {
    group: 110,
    screen: PanelDefine.PANEL_ID_120,
    name: '限时招将',
    // The icon of all these events is called after it.
    place: 1,
    left: leftThisWeek,
    // Lights up for a free draw, or for ten tokens in hand as long as `summon` has recorded no
    // draw today.
    red: session => isFree(session) || (done(session, 'eliteSummon', 'today') === 0 && countOf(session, TOKEN) >= 10),
    tell,
  },
};

export const deeds: Feature['deeds'] = { eliteSummon: ['招募限时武将{1}次', PanelDefine.PANEL_ID_120] };

/**
 * Built from the table that `draw` uses, so the odds shown follow any change of the chances.
 */
const oddsText = () => odds.map(({ name, chance }) => `${name}：${chance}%`);
export const helps: Feature['helps'] = { 77: oddsText, 78: oddsText };

const rules = [
  '活动期间，消耗神将令可招募限时神将。每十分钟可免费招将一次。',
  ['连续招将{1}次，必得限时神将。', SURE].join(SEPARATOR),
  '1-3星武将自动分解为英魂。',
];

export const answers: Answers = {
  CG_ABS_ACT_SUMMON_ELITE_DRAW(session, { absActID, op }) {
    if (absActID !== EVENT || (op !== ONE && op !== TEN)) return;
    const cost: Pieces = [[TOKEN, op === ONE ? 1 : 10]];
    // A free draw starts the next wait instead of charging. Ten draws always go on to `charge`,
    // even when a free one is ready.
    if (op === ONE && isFree(session)) session.state(Elite).freeAt = now() + FREE_AFTER;
    else if (!charge(session, cost)) return;
    // The price in tokens doubles as the number of heroes, also for a free draw, which is why
    // `cost` is built before it is known who pays.
    summon(session, cost[0][1]);
  },

  CG_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY(session, { absActID }) {
    if (absActID !== EVENT) return;
    session.push('GC_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY', {
      heros: guests.map(id => heroShown(session, id)),
      details: rules.map(str => ({ str })),
    });
  },

  CG_ABS_ACT_SUMMON_ELITE_XINYI(session, { absActID }) {
    if (absActID !== EVENT) return;
    session.push('GC_ABS_ACT_SUMMON_ELITE_XINYI', {
      absActID,
      heroItems: guests.map(id => heroShown(session, id)),
      heroID: guest(session),
      newHero: guests.filter(id => heroShown(session, id).isget === 0),
    });
  },

  CG_ABS_ACT_SUMMON_ELITE_CHOOSE(session, { absActID, heroID }) {
    if (absActID !== EVENT || !guests.includes(heroID)) return;
    const state = session.state(Elite);
    state.wished = heroID;
    // Stored with the id, as the wish counts for this week only. A later choice in the same week
    // replaces it, and `waited` carries over to the new guest.
    state.week = thisWeek();
    tell(session);
  },

  /** Lets the player see what the guest can do, among five whom he may have. */
  CG_FIRST_CHARGE_REPEAT_VIDEO(session, { absActID, heroID }) {
    if (absActID !== EVENT || heroID !== guest(session)) return;
    const { level } = session.state(Player);
    const team = [heroID, 405010, 204018, 305011, 105002, 605011];
    const side: Side = {
      role: ownRole(session),
      fighters: team.map((id, i) => heroFighter(heroOf(id), i + 1, id === heroID ? level + 10 : level, 5)),
    };
    play(session, fight(side, monsterSide(level), now()), { type: 53 });
  },
};
