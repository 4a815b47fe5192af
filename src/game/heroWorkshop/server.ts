/*
 * Answers the workshop's requests: heroes are promoted, fall back to five stars, or retire. The
 * handlers look heroes up in the Roster by index and check them before they change the roster or
 * the bag. Workshop keeps what must outlast a request: who was used up for a sixth star, so that
 * falling back can return them, and whether the player was asked about promoting all, without
 * which promoteAll does nothing. Teams that the server puts together itself come from reserve and
 * materialsFor, while a single promotion names its own team and is compared with conditionsOf
 * place by place.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, records, summed } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { heroRecord, type Owned, Roster } from '../../../server/roster';
import { heroes, heroOf } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { dynamicRecord, investedInHimself, starCost } from '../hero/training/server';
import { teamsOf } from '../lineup/server';

const { ITEM_PATH_105: SOUL, ITEM_YINGHUN: SPIRIT, EQUIP_SUBTYPE_SHUIJIN: CRYSTAL } = ItemDefine;

/** Who falls back has so many stars. */
const BASE = 5;
/**
 * Inclusive: six stars may still retire, seven may not.
 */
const MOST_TO_RETIRE = 6;
const AT_ONCE = 10;
const CAMPS = [1, 2, 3, 4, 5, 6];
/** The line-ups that nobody leaves unasked: of the campaign and of the arena's defence. */
const GUARDED = [1, 3];
/** For the first promotion of a player of some weeks: two of a kind, and two of their camp. */
const recruits = [302021, 302021, 302022, 303023];

class Workshop {
  static readonly kept = 'heroWorkshop';
  /** Who has been used up for a hero's sixth star, by his index: number and stars. */
  fused = new Map<number, number[][]>();
  /** The player has been asked whether all shall rise. */
  isAsked = false;

  begin(session: Session): void {
    // They come with four stars because that is what conditionsOf asks for when the target is
    // five.
    if (!session.isNew) for (const id of recruits) session.state(Roster).recruit(session, id, 4);
  }
}

/**
 * Describes a hero who is not in the roster. Such records serve for display and for looking up
 * star costs, so the index 0 is not one to look up.
 */
const fresh = (id: number, star: number): Owned => ({ index: 0, id, lv: 1, star, quality: 1, gear: {}, isLock: 0 });

// Promotion. A good hero gains his sixth star by it, the others their fifth.

interface Condition {
  id: number;
  camp: number;
  star: number;
  cnt: number;
}

const targetOf = (id: number) => (heroOf(id).rating > 2 ? 6 : 5);

/**
 * Four heroes in a fixed order: the one who rises, his copy, then two of any kind from the camp.
 * All need one star less than the target, so for a hero of rating 2 that is four heroes of four
 * stars.
 */
function conditionsOf(id: number): Condition[] {
  const { camp } = heroOf(id);
  const star = targetOf(id) - 1;
  const same = { id, camp, star, cnt: 1 };
  return [same, same, { id: 0, camp, star, cnt: 2 }];
}

/**
 * An id of 0 admits any hero of the camp. Locked heroes never fit.
 */
const fits = (hero: Owned, { id, camp, star }: Condition) =>
  (id === 0 || hero.id === id) && heroOf(hero.id).camp === camp && hero.star === star && hero.isLock === 0;

/** Heroes in resonance have the levels of others, and stay as they are. */
const resonates = (session: Session, hero: Owned) =>
  session.features.some(({ heroFields }) => heroFields?.(session, hero).isGongMing === 1);

/** Who can be used up, the least trained first. */
function reserve(session: Session): Owned[] {
  // Heroes in a guarded line-up are left out here, since nobody is asked about them when the
  // server does the choosing.
  const busy = guardedTeams(session).flat();
  const free = [...session.state(Roster).heroes.values()].filter(hero => !busy.includes(hero.index) && !resonates(session, hero));
  return free.sort((a, b) => a.lv - b.lv);
}

/** Whom a promotion would take; null when somebody is missing. */
function materialsFor(free: readonly Owned[], id: number): Owned[] | null {
  // Works on a copy, because each hero found is taken out so that he cannot fill two places.
  const pool = [...free];
  const taken: Owned[] = [];
  for (const condition of conditionsOf(id))
    for (let i = 0; i < condition.cnt; i++) {
      const found = pool.findIndex(hero => fits(hero, condition));
      if (found < 0) return null;
      taken.push(...pool.splice(found, 1));
    }
  // The better trained of the two is the one who rises.
  const [first, second, ...others] = taken;
  // The list comes sorted by level, so the second copy has at least the level of the first: copies
  // of levels 1 and 30 are taken in that order, and the one of level 30 is put in front to rise.
  return [second, first, ...others];
}

const inCamp = (camp: number) => heroes.filter(hero => hero.camp === camp);
/**
 * Counts only targets of five stars, the same ones that promoteAll handles; canPromote also covers
 * the sixth star.
 */
const canRise = (free: readonly Owned[]) => heroes.some(({ id }) => targetOf(id) === BASE && materialsFor(free, id));
/**
 * Takes the heroes first and the camp second, so that one reserve serves all six camps.
 */
const canPromote = (free: readonly Owned[]) => (camp: number) => inCamp(camp).some(({ id }) => materialsFor(free, id));

function tellRecipes(session: Session, camp: number): void {
  session.push('GC_HECHENG_QUERY', {
    camp,
    list: inCamp(camp).map(({ id }) => ({
      heroSimple: heroRecord(session, fresh(id, targetOf(id))),
      conditionList: conditionsOf(id).map(condition => ({ ...condition, name: condition.id ? heroOf(id).name : '' })),
    })),
  });
}

function tellReds(session: Session): void {
  const free = reserve(session);
  session.push('GC_HECHENG_REDS', { reds: CAMPS.map(canPromote(free)).map(Number), redOnekey: Number(canRise(free)) });
}

/** The first of them rises, and the others leave. Returns what had been put into them. */
function promote(session: Session, [hero, ...others]: readonly Owned[]): Pieces {
  const roster = session.state(Roster);
  const star = hero.star + 1;
  // Only the sixth star is recorded, under the index of the hero who rises, and returnsOf reads it
  // when he falls back. A rise from four to five stars leaves no entry.
  if (star > BASE)
    session.state(Workshop).fused.set(
      hero.index,
      others.map(({ id, star }) => [id, star]),
    );
  // Worked out while the others are still in the roster, and given once they have left.
  const back = others.flatMap(other => [...investedInHimself(other)]);
  for (const { index } of others) roster.dismiss(session, index);
  roster.change(session, hero.index, { star });
  give(session, back);
  did(session, 'promote');
  return back;
}

/** All of four stars who can, if that is what the player has been asked; the handbook's message is the same. */
export function promoteAll(session: Session): boolean {
  const state = session.state(Workshop);
  if (!state.isAsked) return false;
  // The consent is used up here, so a repeated message promotes nobody.
  state.isAsked = false;
  const risen: Owned[] = [];
  let free = reserve(session);
  const back: (readonly [number, number])[] = [];
  for (const { id } of heroes.filter(({ id }) => targetOf(id) === BASE)) {
    for (let team = materialsFor(free, id); team; team = materialsFor(free, id)) {
      // free was read once before the loop, so a team must be struck from it or the same heroes
      // would be found again. Eight four-star copies of one hero thus make two teams, and the
      // inner loop ends when materialsFor returns null.
      free = free.filter(hero => !team?.includes(hero));
      back.push(...promote(session, team));
      risen.push(team[0]);
    }
  }
  // Recorded after all promotions are done, so it is one list for the whole round.
  const heroList = risen.map(hero => heroRecord(session, hero));
  session.push('GC_HERO_JUEXING_ONEKEY', { isEnd: 1, heroList, itemList: records(summed(back)) });
  tellReds(session);
  return true;
}

// The way back.

/** Whom and what the stars above the fifth have cost. */
function returnsOf(session: Session, { id, index, star }: Owned): { team: number[][]; items: Pieces } {
  const team = session.state(Workshop).fused.get(index) ?? [];
  // A recorded team already paid for the sixth star, so counting starts one step later. At eight
  // stars the steps from 6 and 7 count with a team, and those from 5, 6 and 7 without one.
  let count = 0;
  for (let from = team.length > 0 ? BASE + 1 : BASE; from < star; from++) count += starCost(fresh(id, from))[0][1];
  return { team, items: count > 0 ? [[id, count]] : [] };
}

/**
 * Twenty for each star above the fifth, so 60 at eight stars. It depends on the present stars and
 * has to be charged before they are lowered.
 */
const rebirthCost = ({ star }: Owned): Pieces => [[SPIRIT, 20 * (star - BASE)]];

function rebornHero(session: Session, index: number): Owned | undefined {
  const hero = session.state(Roster).get(index);
  // More than five stars are required, which keeps the cost above zero.
  return hero && hero.star > BASE && !resonates(session, hero) ? hero : undefined;
}

// Retirement.

function retiring(session: Session, indexes: readonly number[]): Owned[] {
  // Repeated indexes count once. The cut to ten comes before the checks, so a locked or unknown
  // hero among the first ten still takes up a place.
  const all = [...new Set(indexes)].slice(0, AT_ONCE).map(index => session.state(Roster).get(index));
  return all
    .filter(hero => hero !== undefined)
    .filter(hero => hero.star <= MOST_TO_RETIRE && hero.isLock === 0 && !resonates(session, hero));
}

/** What each leaves behind; what he wears comes back by itself. */
function legacyOf(hero: Owned): { given: Pieces; worn: Pieces } {
  // Kept apart from what is given, because worn items are only listed in the message; giving them
  // too would double them. The crystal is not listed.
  const worn = Object.entries(hero.gear).flatMap(([place, item]) => (Number(place) === CRYSTAL ? [] : [[item, 1] as const]));
  // A four-star hero of rating 3 leaves 5 * 4 * 3 = 60, besides what was put into him.
  return { given: [[SOUL, 5 * hero.star * heroOf(hero.id).rating], ...investedInHimself(hero)], worn };
}

const PREVIEW = 1;
const RETIRE = 2;

const guardedTeams = (session: Session) => GUARDED.map(type => teamsOf(session, type)[0]);

export const dots: Feature['dots'] = {
  // canPromoteAny is declared further down, which works because the arrow reads it only when it is
  // called.
  [RoleSystemId.ROLE_SYSTEM_ID304]: session => session.reckon(canPromoteAny),
};
const canPromoteAny = (session: Session) => CAMPS.some(canPromote(reserve(session)));

/**
 * promote reports once for each hero who rises, so promoting all can add several at a time.
 */
export const deeds: Feature['deeds'] = { promote: ['晋升武将{1}次', 4] };

export const helps: Feature['helps'] = {
  6: () => ['遣散武将可得将魂，培养材料全部返还。', '已锁定的武将须先解锁。', '七星及以上的武将不可遣散。'],
  9: () => [
    '消耗同名武将与同阵营武将，可使主体武将晋升一星。',
    '第一格为主体武将，晋升后保留其等级与装备。',
    '被消耗的武将，其培养材料全部返还。',
  ],
  42: () => ['六星及以上的武将可回退至五星。', '回退后返还升星所耗的武将与碎片。', '回退需消耗英魂，星级越高消耗越多。'],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.state(Workshop);
  },

  CG_HECHENG_QUERY(session, { camp }) {
    tellRecipes(session, camp);
    tellReds(session);
  },

  CG_HERO_JUEXING_DO(session, { id, index, inputIndexList }) {
    // Without others he gains a star by his fragments.
    if (inputIndexList.length === 0) return;
    const roster = session.state(Roster);
    // The hero who rises goes first, to match the first place. A repeated index shrinks the team,
    // which then fails the check of length.
    const team = [...new Set([index, ...inputIndexList])].map(each => roster.get(each));
    const wanted = conditionsOf(id).flatMap(condition => Array.from({ length: condition.cnt }, () => condition));
    if (team.length !== wanted.length || !team.every((hero, i) => hero && fits(hero, wanted[i]) && !resonates(session, hero)))
      return;
    const [hero] = team as Owned[];
    // Both old records must be taken before promote raises his stars, as the answer shows old
    // beside new.
    const dataOld = dynamicRecord(session, hero);
    const oldSimple = heroRecord(session, hero);
    const itemList = records(summed(promote(session, team as Owned[])));
    const dataNew = dynamicRecord(session, hero);
    const newSimple = heroRecord(session, hero);
    session.push('GC_HERO_JUEXING_DO', { id, index, dataOld, dataNew, oldSimple, newSimple, itemList });
    tellReds(session);
  },

  CG_HERO_JUEXING_ONEKEY_QUERY(session) {
    const state = session.state(Workshop);
    // Set to false as well when nobody can rise, so an earlier question does not stay open.
    state.isAsked = canRise(reserve(session));
    if (state.isAsked) session.push('GC_HERO_JUEXING_ONEKEY_QUERY', {});
    else announce(session, '暂无可晋升的4星武将');
  },

  /** The player is in the handbook now, whatever he was asked before. */
  CG_HERO_BOOK_QUERY(session) {
    session.state(Workshop).isAsked = false;
  },

  CG_HERO_REBORN_QUERY(session, { heroID, heroIndex }) {
    const hero = rebornHero(session, heroIndex);
    if (!hero) return;
    const { team, items } = returnsOf(session, hero);
    session.push('GC_HERO_REBORN_QUERY', {
      heroID,
      heroIndex,
      oldSimple: heroRecord(session, hero),
      newSimple: heroRecord(session, { ...hero, star: BASE }),
      needItem: records(rebirthCost(hero))[0],
      returnItems: records(items),
      returnHeros: team.map(([id, star]) => heroRecord(session, fresh(id, star))),
    });
  },

  CG_HERO_REBORN(session, { heroID, heroIndex }) {
    const hero = rebornHero(session, heroIndex);
    if (!hero || !charge(session, rebirthCost(hero))) return;
    const roster = session.state(Roster);
    // Has to come before the record is deleted and the stars are lowered, because the returns are
    // worked out from both.
    const { team, items } = returnsOf(session, hero);
    session.state(Workshop).fused.delete(heroIndex);
    give(session, items);
    roster.change(session, heroIndex, { star: BASE });
    session.push('GC_HERO_REBORN', {
      heroID,
      heroIndex,
      newSimple: heroRecord(session, hero),
      returnItems: records(items),
      returnHeros: team.map(([id, star]) => heroRecord(session, roster.recruit(session, id, star))),
    });
  },

  CG_FENJIE(session, { type, heroIndexList }) {
    if (type !== PREVIEW && type !== RETIRE) return;
    const leaving = retiring(session, heroIndexList);
    if (leaving.length === 0) return;
    // Compared after the checks, so the request is refused only if those who may really go are the
    // whole roster.
    if (leaving.length === session.state(Roster).heroes.size) {
      announce(session, '至少须留下一名武将');
      return;
    }
    // Worked out in the same way for the preview and for the retirement itself, so both list the
    // same items, and before anyone is dismissed.
    const legacies = leaving.map(legacyOf);
    if (type === RETIRE) {
      for (const { index } of leaving) session.state(Roster).dismiss(session, index);
      give(
        session,
        legacies.flatMap(({ given }) => [...given]),
      );
      did(session, 'retire', leaving.length);
    }
    session.push('GC_FENJIE', { type, itemList: records(summed(legacies.flatMap(({ given, worn }) => [...given, ...worn]))) });
  },
};
