/*
 * Keeps the places a player owns and the ships he has sent to places of others, and answers the
 * requests about them. Nothing runs on a timer here: a state is brought up to date when it is read
 * through treasuresOf, which replays raids, ends holds and mails home what ships gathered. Looking
 * at a place records who stands there and whose it is; a later fight names just the guard and the
 * number, so it depends on that earlier look. Who holds the places of others is computed from the
 * hour, not stored.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import type { Fight } from '../../../../server/battle';
import { HOUR, now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { lineUpOf } from '../../../../server/others';
import { ownRole } from '../../../../server/player';
import { avenge, Raided, raidsSince } from '../../../../server/raids';
import { near } from '../../../../server/ranking';
import { heroRecord, Roster } from '../../../../server/roster';
import { rivalSide } from '../../../../server/sides';
import { guilds, PLAYERS, type Rival, rival, rivalOf, roleOf } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Guild } from '../../guild/members/server';
import { sidesOf, teamsOf } from '../../lineup/server';
import { send } from '../../mail/server';
import { opening } from '../estate';
import { PANEL } from '../expedition/server';
import { Fief, NOTHING_YET, ordersOf, outposts, spendOrders } from '../home/server';

const { ITEM_GOLD, ITEM_HONGNI } = ItemDefine;
const { COMBAT_TYPE3: DEFENCE, COMBAT_TYPE22: RAID } = CombatDefine;

/** Seconds in which a load is gathered, the most loads that can wait, how long a place is held, and seconds between raids. */
const LOAD = 600;
/**
 * Six loads of 600 seconds are 3600, so a place held for a full hour yields exactly the most that
 * can wait.
 */
const MOST_LOADS = 6;
const HOLD = HOUR;
const RAIDS = 2400;
const SEARCH = 30;
const FOUND = 4;
/** Searches until the same players are found again. */
const SEARCHES = 6;
const PLACES = opening.treasures.length;

interface Treasure {
  /** Since when the present load is gathered. */
  since: number;
  /** Who holds it, and until when; empty while it is the player's. */
  holder: string;
  /**
   * Zero means no end is set; loadsOf reads it that way and then counts up to the present.
   */
  until: number;
}

interface Manor {
  /** Whose place is held there, and its number; empty for none. */
  uuid: string;
  /**
   * Counted from 1, as in the messages, while the arrays here count from 0.
   */
  index: number;
  since: number;
  until: number;
}

class Treasures extends Raided {
  static readonly kept = 'fiefTreasures';
  own: Treasure[] = opening.treasures.map(() => ({ since: now(), holder: '', until: 0 }));
  manors: Manor[] = opening.manors.map(() => ({ uuid: '', index: 0, since: 0, until: 0 }));
  found: string[] = [];
  searches = 0;
  searched = 0;

  /**
   * Gives a player who is not new something to see at once: two loads waiting at home, his second
   * place in a raider's hands, and his first ship out at place 1 of another.
   */
  begin(session: Session): void {
    if (session.isNew) return;
    const [raider, victim] = near(session, 8).slice(-2);
    for (const treasure of this.own) treasure.since -= 2 * LOAD;
    Object.assign(this.own[1], { holder: raider.uuid, until: now() + HOLD });
    // The ship left one load ago, so its end is moved back by the same 600 seconds and the whole
    // hold still lasts HOLD.
    Object.assign(this.manors[0], { uuid: victim.uuid, index: 1, since: now() - LOAD, until: now() + HOLD - LOAD });
  }
}

/** Whom the player has looked at: a fight names the holder and the number of the place, but not whose it is. */
class Scouted {
  /**
   * From "guard's uuid|number of the place" to the uuid of the owner. tellPlace writes it and
   * targetOf reads it with the fight's parameter as key, so both must build that string alike.
   */
  owners = new Map<string, string>();
}

const isOpenAt = (levels: readonly number[], i: number, session: Session) => levels[i] <= session.state(Fief).level;
/**
 * Whole loads since the start, counted no further than the end of a hold. With since 0, until 3600
 * and time 5000 it gives 6; with until 0 and time 1500 it gives 2. A time before since would go
 * negative and is raised to 0, which matters when raids are replayed at past moments.
 */
const loadsOf = ({ since, until }: { since: number; until: number }, time = now()) =>
  Math.min(Math.max(Math.floor((Math.min(time, until || time) - since) / LOAD), 0), MOST_LOADS);

/** Whoever has held a place of the player's until now goes home. */
function release(treasures: readonly Treasure[], time: number): void {
  for (const treasure of treasures) {
    if (!treasure.holder || treasure.until > time) continue;
    // Gathering resumes when the hold ended, not when someone notices: if it ended 1500 seconds
    // ago, two loads already wait.
    treasure.since = treasure.until;
    treasure.holder = '';
    // Left in place, the old end would cap loadsOf at the new start, and the place would never
    // fill again.
    treasure.until = 0;
  }
}

const loadFor = (session: Session, loads: number): Pieces => [
  [ITEM_HONGNI, loads],
  [ITEM_GOLD, 500 * session.state(Fief).level * loads],
];

/** False when no load is complete. */
function fetch(session: Session, place: Treasure | Manor): boolean {
  const loads = loadsOf(place);
  if (loads === 0) return false;
  give(session, loadFor(session, loads));
  // A part of a load is kept: with since 0 and now 1500, two loads are paid and since becomes
  // 1200, so 300 seconds still count. At the cap the surplus time is dropped and gathering starts
  // afresh.
  place.since = loads === MOST_LOADS ? now() : place.since + loads * LOAD;
  return true;
}

/** With all that has happened since the player looked last. */
function treasuresOf(session: Session): Treasures {
  // Call this before showing or changing places, since reading the state directly can find holds
  // that are already over. It may send mail and change owners, so it is more than a getter.
  const state = session.state(Treasures);
  raidsSince(session, state, {
    every: RAIDS,
    prey(time) {
      // Holds that had ended by the moment of this raid are cleared first, so a place can be
      // robbed again within one replay.
      release(state.own, time);
      // Robbers take the first place that is open, not already held and has a load to steal; null
      // tells that there is no prey.
      const index = state.own.findIndex((own, i) => isOpenAt(opening.treasures, i, session) && !own.holder && loadsOf(own, time));
      return index < 0 ? null : { id: index, guards: sidesOf(session, DEFENCE)[0] };
    },
    lose({ prey, uuid, time }) {
      state.own[prey].holder = uuid;
      // Counted from the moment of the raid, not from now, so a hold from long ago may be over
      // already; the release after the replay then ends it.
      state.own[prey].until = time + HOLD;
    },
  });
  release(state.own, now());
  for (const manor of state.manors) if (manor.uuid && manor.until <= now()) sailHome(session, manor);
  return state;
}

/** What the ship has gathered there comes by mail. */
function sailHome(session: Session, manor: Manor): void {
  // Must be counted before the ship is freed. After the end of the hold loadsOf stops at until; on
  // an early return it counts to now, and an unfinished load is lost.
  const loads = loadsOf(manor);
  if (loads > 0) send(session, '战舫返航', '战舫已从宝地返航，带回的收益请查收。', loadFor(session, loads));
  // An empty uuid alone marks the ship as free; the other fields stay until the next win
  // overwrites them.
  manor.uuid = '';
}

const isReady = (session: Session, own: Treasure, i: number) =>
  isOpenAt(opening.treasures, i, session) && !own.holder && loadsOf(own) > 0;

// Looks at the state as it stands and replays no raids, so asking for the mark changes nothing.
outposts.push(session => {
  const { own, manors } = session.state(Treasures);
  return own.some((each, i) => isReady(session, each, i)) || manors.some(manor => manor.uuid && loadsOf(manor) > 0);
});

/**
 * Zero is kept for a load that is ready, so the wait is at least 1. A place 250 seconds into its
 * load gives 350.
 */
const untilLoad = (place: Treasure | Manor) => (loadsOf(place) > 0 ? 0 : Math.max(place.since + LOAD - now(), 1));

function tellTreasures(session: Session): void {
  const { own, manors } = treasuresOf(session);
  const needed = (levels: readonly number[], i: number) => (isOpenAt(levels, i, session) ? 0 : levels[i]);
  // attackTime differs between the lists: for the player's own places it is the wait for the next
  // load, for ships the rest of the hold.
  session.push('GC_GARDEN_TREASURE_QUERY', {
    myList: own.map((treasure, i) => ({
      index: i + 1,
      state: Number(treasure.holder !== ''),
      needLv: needed(opening.treasures, i),
      attackTime: treasure.holder ? 0 : untilLoad(treasure),
      enemyUuid: treasure.holder,
    })),
    manorList: manors.map((manor, i) => ({
      index: i + 1,
      state: Number(manor.uuid !== ''),
      red: Number(manor.uuid !== '' && loadsOf(manor) > 0),
      needLv: needed(opening.manors, i),
      attackTime: manor.uuid ? manor.until - now() : 0,
      enemyUuid: manor.uuid,
      enemyIndex: manor.index,
      surTime: manor.uuid ? now() - manor.since : 0,
    })),
  });
}

// The places of others.

const nextChange = () => now() + HOLD - (now() % HOLD);

/** Who else holds a place of this player: it changes every hour, and most are free. */
function holderOf(owner: Rival, index: number): Rival | null {
  // The same owner, place and hour give the same seed, so each request agrees without anything
  // being stored. Modulo 3 the seed equals number + 2 * index + hour, so of places 1, 2 and 3
  // exactly one is held in any hour. For number 120 the holder is one of the next five numbers,
  // 121 to 125, wrapping at PLAYERS.
  const seed = owner.number * 13 + index * 29 + Math.floor(now() / HOLD) * 7;
  // About as strong as the owner.
  return seed % 3 === 0 ? rival(1 + ((owner.number + (seed % 5)) % PLAYERS)) : null;
}

const heldBy = ({ manors }: Treasures, uuid: string, index: number) =>
  manors.find(manor => manor.uuid === uuid && manor.index === index);

/** Stronger and weaker ones at a time. */
function search(session: Session): void {
  const state = session.state(Treasures);
  const others = near(session, FOUND * SEARCHES);
  state.searches++;
  state.searched = now();
  // Picks four of up to 24 at steps of six: the first search takes positions 1, 7, 13 and 19, the
  // second 2, 8, 14 and 20, and the seventh the first four again in another order. The modulo also
  // covers a shorter list.
  state.found = Array.from({ length: FOUND }, (_, i) => others[(state.searches + i * SEARCHES) % others.length].uuid);
}

function tellFound(session: Session): void {
  const { found, searched } = session.state(Treasures);
  // A uuid for which rivalOf finds nobody is dropped from the list.
  session.push('GC_GARDEN_TREASURE_TARGET_QUERY', {
    list: found.flatMap(uuid => rivalOf(uuid) ?? []).map(roleOf),
    time: Math.max(searched + SEARCH - now(), 0),
  });
}

/** A player with his guild, as the occupation screen names them. */
function sideNet(session: Session, one: Rival | null) {
  if (!one) {
    const { name, banner } = session.state(Guild);
    return { role: ownRole(session), guild: name, banner };
  }
  // Guild numbers count from 1, the array from 0.
  const { name, banner } = guilds[one.guild - 1];
  return { role: roleOf(one), guild: name, banner };
}

/** Who stands in a place, null for the player himself, and whether he holds it in place of its owner. */
function guardOf(state: Treasures, owner: Rival | null, index: number): { guard: Rival | null; isHeld: boolean } {
  if (!owner) {
    const raider = rivalOf(state.own[index - 1].holder);
    return { guard: raider, isHeld: raider !== null };
  }
  // The player's own ship goes before the computed holder; otherwise the hourly change could show
  // a third in a place he has won.
  if (heldBy(state, owner.uuid, index)) return { guard: null, isHeld: true };
  const holder = holderOf(owner, index);
  return { guard: holder ?? owner, isHeld: holder !== null };
}

function tellPlace(session: Session, uuid: string, index: number): void {
  const state = treasuresOf(session);
  const isMy = uuid === ownRole(session).uuid;
  const owner = rivalOf(uuid);
  // An index outside the places would read past the player's list further down, so it is refused
  // together with unknown owners.
  if (index < 1 || index > PLACES || !(isMy || owner)) return;
  const manor = heldBy(state, uuid, index);
  const { guard, isHeld } = guardOf(state, owner, index);
  const ownerNet = sideNet(session, owner);
  const guardNet = sideNet(session, guard);
  // Even a look at a free place is recorded, with the owner as its own guard, so that he can be
  // attacked there.
  session.state(Scouted).owners.set(`${guardNet.role.uuid}|${index}`, uuid);
  const place = isMy ? state.own[index - 1] : manor;
  // Whether loads here go to the player: his ship stands there, or the place is his and nobody has
  // taken it.
  const isHis = place !== undefined && !(isMy && isHeld);
  // endTime comes from the stored hold for the player's own places and his ships. For a computed
  // holder it runs to the next full hour, for instance 2400 seconds at twenty past.
  session.push('GC_GARDEN_TREASURE_TARGET_COPY', {
    index,
    state: Number(isHeld),
    roleBase: ownerNet.role,
    copyOwner: guardNet.role,
    unionBannerID: ownerNet.banner,
    unionName: ownerNet.guild,
    copyUnionBannerID: guardNet.banner,
    copyUnionName: guardNet.guild,
    attackTime: isHis ? untilLoad(place) : 0,
    isMyOccupy: Number(manor !== undefined),
    isMy: Number(isMy),
    endTime: isHeld ? (place?.until ?? nextChange()) - now() : 0,
    heroList: guard ? lineUpOf(guard) : ownDefence(session),
    reward: records(loadFor(session, 1)),
  });
}

const ownDefence = (session: Session) =>
  teamsOf(session, DEFENCE)[0].flatMap(index => {
    const hero = session.state(Roster).get(index);
    return hero ? [heroRecord(session, hero)] : [];
  });

// Fights for them.

/** What a fight is about: whose place, who stands in it, and whether it costs no order: it does if a third has taken the place. */
function targetOf(session: Session, param: string) {
  // Null means that he never looked at this guard in this place, or that the guard is no longer
  // there. Each stage of a fight asks again, so the answer follows the present state.
  const owner = session.state(Scouted).owners.get(param);
  const [uuid, number] = param.split('|');
  const defender = rivalOf(uuid);
  if (!owner || !defender) return null;
  const index = Number(number);
  const state = treasuresOf(session);
  const own = owner === ownRole(session).uuid ? state.own[index - 1] : null;
  const victim = rivalOf(owner);
  // Others may have come and gone since he looked.
  const standsThere = own
    ? own.holder === uuid
    : !heldBy(state, owner, index) && (holderOf(victim!, index) ?? victim) === defender;
  // Winning back his own, or fighting the owner himself, is free; a third in the place costs an
  // order.
  return standsThere ? { owner, index, defender, own, isFree: own !== null || defender === victim } : null;
}

/**
 * Going through treasuresOf first brings home ships whose hold has ended, so they count as free.
 */
const freeManor = (session: Session) =>
  treasuresOf(session).manors.find((manor, i) => isOpenAt(opening.manors, i, session) && !manor.uuid);

/** Why the player cannot fight there. For what is his own he needs no ship. */
function obstacle(session: Session, param: string): string {
  const target = targetOf(session, param);
  if (!target) return '此处已经易主';
  // Must come before the check for ships: with all of them out the player can still win back what
  // is his.
  if (target.own) return '';
  if (!freeManor(session)) return '没有空闲的征地战舫';
  return target.isFree || ordersOf(session) > 0 ? '' : '军令不足';
}

const raid: Fight = {
  refuses(session, param) {
    const why = obstacle(session, param);
    if (why) announce(session, why);
    return why !== '';
  },

  foes(session, param) {
    const target = targetOf(session, param);
    return target ? [rivalSide(target.defender)] : [];
  },

  ended(session, [{ won }], param) {
    // Read once, before anything changes: after the win the defender no longer stands there and
    // the same question would give null. It counts on refuses having let the fight through.
    const { owner, index, defender, own, isFree } = targetOf(session, param)!;
    // Spent on a defeat as well, since won is not looked at yet.
    if (!isFree) spendOrders(session);
    did(session, 'fiefRaid');
    if (won && own) {
      own.holder = '';
      own.until = 0;
      // What had gathered before the robbery is gone; the first load is complete 600 seconds after
      // the victory.
      own.since = now();
      avenge(session.state(Treasures), defender.uuid);
    } else if (won) Object.assign(freeManor(session)!, { uuid: owner, index, since: now(), until: now() + HOLD });
    return { panelIDs: [PANEL] };
  },
};

export const fights: Feature['fights'] = { [RAID]: raid };
export const deeds: Feature['deeds'] = { fiefRaid: ['争夺宝地{1}次', PANEL] };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // The client counts down to the end of a hold, but not to its next load, nor to the hour in which others give a place back.
    session.watch(
      () => {
        // Read directly, because treasuresOf would end the hold itself and the change to "over"
        // would never show.
        const { own, manors } = session.state(Treasures);
        const isLoaded = manors.map(manor => manor.uuid !== '' && loadsOf(manor) > 0);
        return [...isLoaded, ...own.map(({ holder, until }) => holder !== '' && until <= now())];
      },
      (now, before) => {
        // The parameter now is the new list of flags and hides the clock's function of that name.
        // Only a flag that turns true causes a message, so collecting a load does not.
        if (now.some((isNew, i) => isNew && !before[i])) tellTreasures(session);
      },
    );
  },

  CG_GARDEN_TREASURE_QUERY: tellTreasures,

  CG_GARDEN_TREASURE_TARGET_QUERY(session) {
    const state = session.state(Treasures);
    if (state.found.length === 0) {
      search(session);
      // The first list comes without a search by the player, so it must not make him wait the 30
      // seconds.
      state.searched = 0;
    }
    tellFound(session);
  },

  CG_GARDEN_TREASURE_TARGET_FIND(session) {
    // Too early a request changes nothing and gets the same list with the seconds left.
    if (session.state(Treasures).searched + SEARCH <= now()) search(session);
    tellFound(session);
  },

  CG_GARDEN_TREASURE_TARGET_ONE(session, { uuid }) {
    const owner = rivalOf(uuid);
    if (!owner) return;
    const state = treasuresOf(session);
    const list = Array.from({ length: PLACES }, (_, i) => {
      const isOwn = heldBy(state, uuid, i + 1) !== undefined;
      const holder = isOwn ? null : holderOf(owner, i + 1);
      if (!isOwn && !holder) return { index: i + 1 };
      // For a place held by the player's ship holder is null, which sideNet takes as the player
      // himself.
      const { role, guild, banner } = sideNet(session, holder);
      return { index: i + 1, state: 1, roleBase: role, unionBannerID: banner, unionName: guild };
    });
    session.push('GC_GARDEN_TREASURE_TARGET_ONE', { list, copyOwner: roleOf(owner) });
  },

  CG_GARDEN_TREASURE_TARGET_COPY: (session, { uuid, index }) => tellPlace(session, uuid, index),

  CG_GARDEN_TREASURE_GET_RESOURCE(session, { type, index }) {
    const { own, manors } = treasuresOf(session);
    const place = type === 1 ? own[index - 1] : manors[index - 1];
    // Only a Treasure has the field holder, so its presence tells the two kinds apart. An index
    // outside the list leaves place undefined and ends in the notice.
    const isHis = place && ('holder' in place ? isReady(session, place, index - 1) : place.uuid !== '');
    if (!(isHis && fetch(session, place))) announce(session, NOTHING_YET);
    tellTreasures(session);
  },

  CG_GARDEN_GET_ONEKEY(session) {
    const { own, manors } = treasuresOf(session);
    const places = [...own.filter((treasure, i) => isReady(session, treasure, i)), ...manors.filter(({ uuid }) => uuid)];
    // The filter also does the paying: fetch hands out the loads and returns false where none was
    // complete.
    const fetched = places.filter(place => fetch(session, place));
    if (fetched.length === 0) announce(session, NOTHING_YET);
    tellTreasures(session);
  },

  CG_GARDEN_TREASURE_GIVEUP_COPY(session, { index }) {
    const manor = treasuresOf(session).manors[index - 1];
    if (manor?.uuid) sailHome(session, manor);
    tellTreasures(session);
  },
};
