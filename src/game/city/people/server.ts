import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, countOf, give, pay, records } from '../../../../server/bag';
import { now } from '../../../../server/clock';
import { did, done, reached } from '../../../../server/deeds';
import { improvement } from '../../../../server/improvements';
import { inParts } from '../../../../server/parts';
import { Player } from '../../../../server/player';
import { buildings, CityAttribute, epochs, people as kinds } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ProductId } from '../../../core/ids/ProductId';
import { uses } from '../../bag/server';
import { comforts } from '../../technology/server';
import { ResidenceOp } from '../operations';
import { City, hasBuilt, tellDetails, trades } from '../server';

const { SHIWU, RENKOU } = ProductId;
/** A paper that lets a whole street move in at once. */
const PAPER = { id: 322, people: 50 };
/** What a recruit eats on his way. */
const RATION = 10;
/** The subsidy makes people come so much faster, for so many seconds. */
const PUSH = { times: 10, seconds: 300, perDay: 5, price: 20 };
const PUSHED = 'push';
const AT_ONCE = 5;
/** The book of settlers goes out in pages. */
const IN_ONE_MESSAGE = 16;

class People {
  static readonly kept = 'people';
  /** They have come, and found no room. */
  homeless = 0;
  /** More are called for, as long as there is food for them. */
  isRecruiting = false;
  /** Papers are used as soon as there is room. */
  usesPapers = false;
  pushedUntil = 0;
  /** The kinds that have settled, by number. */
  settled: number[] = [];

  begin(session: Session): void {
    if (session.isNew) return;
    const { group } = epochs[session.state(Player).epoch - 1];
    // One kind still waits to be let in.
    const next = kinds.findIndex(kind => kind.group === group);
    this.settled = kinds.flatMap((kind, i) => (kind.group <= group && i !== next ? [i + 1] : []));
  }
}

function tellFull(session: Session): void {
  const { POP = 0, POPMAX = 0 } = session.state(Player).attrs;
  announce(session, POP < POPMAX ? '住所已满，请先升级住所' : '人口已满，请先提升个人等级');
}

/** For how many there are beds. */
const housingOf = (session: Session, id: number, level = session.state(City).levelOf(id)): number =>
  level === 0 ? 0 : 200 + 60 * level + improvement(session, CityAttribute.HOUSING);

const homes = (session: Session) => buildings.flatMap((_, i) => (hasBuilt(session, i + 1, 'residence') ? [i + 1] : []));

/** How many come in a second. */
function arrivalsAt(session: Session, id: number): number {
  const base = Math.ceil(session.state(City).levelOf(id) / 50) + improvement(session, CityAttribute.MORE_ARRIVALS);
  return Math.round(base * (1 + improvement(session, CityAttribute.ARRIVALS) / 10_000));
}

/** How many more the city has room for. */
export function freeBeds(session: Session): number {
  const { POP = 0, POPMAX = 0 } = session.state(Player).attrs;
  const beds = homes(session).reduce((sum, id) => sum + housingOf(session, id), 0);
  return Math.max(Math.min(beds, POPMAX) - POP, 0);
}

/** People stand at the gate: as many as find room settle, the others wait. Returns how many have settled. */
function settle(session: Session, count: number): number {
  const people = session.state(People);
  const player = session.state(Player);
  const { POP = 0, POPMAX = 0 } = player.attrs;
  const all = people.homeless + count;
  const settled = Math.min(all, freeBeds(session));
  people.homeless = Math.min(all - settled, Math.ceil(POPMAX / 10));
  if (settled > 0) player.set(session, { POP: POP + settled });
  reached(session, 'people', POP + settled);
  return settled;
}

/** People are recruited without end once they are registered. */
const isRegistered = (session: Session): boolean => comforts(session).techAutoZm > 0;

/** Who has come to the city in so many seconds. */
function arrive(session: Session, seconds: number): Pieces {
  const people = session.state(People);
  const pushed = Math.max(Math.min(people.pushedUntil - (now() - seconds), seconds), 0);
  const times = seconds + pushed * (PUSH.times - 1);
  let count = homes(session).reduce((sum, id) => sum + arrivalsAt(session, id), 0) * times;
  if (people.isRecruiting && freeBeds(session) > count) {
    // During a push their food is paid for.
    const fed = Math.min(seconds - pushed, Math.floor(countOf(session, SHIWU) / RATION));
    if (pay(session, [[SHIWU, fed * RATION]])) count += fed + pushed * PUSH.times;
  }
  if (people.usesPapers && freeBeds(session) >= count + PAPER.people && pay(session, [[PAPER.id, 1]])) count += PAPER.people;
  const settled = settle(session, count);
  return settled > 0 ? [[RENKOU, settled]] : [];
}

/** Papers for whom there is no room stay with the player. Returns how many people have settled. */
function takePapers(session: Session, count: number): number {
  const used = Math.min(Math.ceil(freeBeds(session) / PAPER.people), count);
  if (used < count) {
    give(session, [[PAPER.id, count - used]]);
    tellFull(session);
  }
  return used > 0 ? settle(session, PAPER.people * used) : 0;
}

uses.set(PAPER.id, (session, count) => {
  const settled = takePapers(session, count);
  if (settled > 0) session.push('GC_SUIPIAN_SUMMON', { list: records([[RENKOU, settled]]) });
});

/** 0 not yet, 1 ready to settle, 2 settled. */
function statusOf(session: Session, id: number): number {
  const { epoch, attrs } = session.state(Player);
  const { group, needPeople } = kinds[id - 1];
  if (session.state(People).settled.includes(id)) return 2;
  return Number(epochs[epoch - 1].group >= group && (attrs.POP ?? 0) >= needPeople);
}

function tellBook(session: Session): void {
  const pop = kinds.map((_, i) => ({ id: i + 1, status: statusOf(session, i + 1) }));
  for (const { part, isEnd } of inParts(pop, IN_ONE_MESSAGE)) session.push('GC_BUSINESS_POP_BOOK', { pop: part, isEnd });
}

/** The first push of a day is free. */
function push(session: Session): void {
  const people = session.state(People);
  const cnt = done(session, PUSHED, 'today');
  if (cnt > PUSH.perDay || !charge(session, [[ItemDefine.ITEM_ZUANSHI, cnt * PUSH.price]])) return;
  people.pushedUntil = Math.max(people.pushedUntil, now()) + PUSH.seconds;
  did(session, PUSHED);
}

const pushLeft = (session: Session) => Math.max(session.state(People).pushedUntil - now(), 0);

function tellPush(session: Session): void {
  const cnt = done(session, PUSHED, 'today');
  const leftTime = pushLeft(session);
  session.push('GC_BUSINESS_POP_PUSH_QUERY', { cnt, max: PUSH.perDay, zuanshi: cnt * PUSH.price, leftTime });
}

/** The part of its details that only a residence has. */
function detailsOf(session: Session, id: number) {
  const { homeless, isRecruiting, usesPapers } = session.state(People);
  const { POP = 0, POPMAX = 0 } = session.state(Player).attrs;
  const own = housingOf(session, id);
  const all = homes(session).reduce((sum, home) => sum + housingOf(session, home), 0);
  return {
    desc: '百姓在此安家落户，人丁随之兴旺。',
    worker: '居民',
    pop: all > 0 ? Math.round((POP * own) / all) : 0,
    popMax: own,
    popPushTs: pushLeft(session),
    houseInfo: [
      {
        popNum: freeBeds(session),
        // Others wait for their lord's next level, not for a house.
        popFlow: all < POPMAX ? homeless : 0,
        auto: Number(isRecruiting),
        autoHuKou: Number(usesPapers),
        needSpeedItem: itemRecord(PAPER.id, 1),
        needAutoItem: itemRecord(SHIWU, RATION),
        isDot: Number(kinds.some((_, i) => statusOf(session, i + 1) === 1)),
        isPushDot: Number(done(session, PUSHED, 'today') === 0),
      },
    ],
  };
}

const isFull = (session: Session) => freeBeds(session) === 0;

trades.residence = { roomAt: housingOf, speedOf: arrivalsAt, isFull, detailsOf, work: arrive };

export const improvements: Feature['improvements'] = session =>
  session.state(People).settled.flatMap(id => kinds[id - 1].bonuses);

export const answers: Answers = {
  CG_BUSINESS_OP(session, { id, op, param }) {
    if (!hasBuilt(session, id, 'residence')) return;
    const people = session.state(People);
    switch (op) {
      case ResidenceOp.ASK_BOOK:
        tellBook(session);
        return;
      case ResidenceOp.WELCOME:
        welcome(session, Number(param));
        tellBook(session);
        return;
      case ResidenceOp.ASK_SPEED:
        tellEffects(session);
        return;
      case ResidenceOp.ASK_PUSH:
        tellPush(session);
        return;

      case ResidenceOp.USE_PAPER:
        if (pay(session, [[PAPER.id, 1]])) takePapers(session, 1);
        break;
      case ResidenceOp.SWITCH_RECRUITING:
        people.isRecruiting = !people.isRecruiting && isRegistered(session);
        break;
      case ResidenceOp.PUSH:
        push(session);
        tellPush(session);
        break;
      case ResidenceOp.SWITCH_PAPERS:
        people.usesPapers = !people.usesPapers;
        break;
      case ResidenceOp.ADD_PEOPLE:
        if (settle(session, AT_ONCE) === 0) tellFull(session);
        break;
      default:
        return;
    }
    tellDetails(session, id);
  },
};

function welcome(session: Session, kind: number): void {
  if (kinds[kind - 1] && statusOf(session, kind) === 1) session.state(People).settled.push(kind);
}

function tellEffects(session: Session): void {
  const { ARRIVALS, MORE_ARRIVALS } = CityAttribute;
  const preView = [ARRIVALS, MORE_ARRIVALS].flatMap((id, compound) => {
    const value = improvement(session, id);
    return value === 0 ? [] : { id, compound, value };
  });
  session.push('GC_BUSINESS_ATTR_PREVIEW', { preView });
}
