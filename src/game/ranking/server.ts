/*
 * Answers the two ranking requests of the local server. Guilds and the rankings of grades have
 * their own functions; any other number is ranked by the board a feature offers for it, or by
 * level. Lists of players and guilds leave through tell, which cuts them into parts, while the
 * heroes go out in one message. In each case the player's own place is sent beside the list.
 */
import type { Answers, Feature, Session } from '../../../server';
import { DAY, leftToday, now } from '../../../server/clock';
import type { Board } from '../../../server/feature';
import { lineUpOf } from '../../../server/others';
import { inParts } from '../../../server/parts';
import { ownRole, Player } from '../../../server/player';
import { ownPlace, type Ranked, ranking, rivals } from '../../../server/ranking';
import { heroRecord, ownPower, strongest } from '../../../server/roster';
import type { Partly } from '../../../server/session';
import { epochs, heroOf, roleOf } from '../../../server/world';
import type { ServerFields } from '../../generated/net/fields';
import { allGuilds, Guild } from '../guild/members/server';
import { BillboardDefine } from './BillboardDefine';

const { ROLE_UNION, ROLE_ZHANLI, ROLE_EPOCH1, ROLE_EPOCH10 } = BillboardDefine;
/**
 * With 40 entries to a message, a full list takes three messages.
 */
const MOST = 100;
const MOST_HEROES = 50;
/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;

type Entry = Partly<ServerFields['GC_BILLBOARD_QUERY']['ownParam']>;

/**
 * Used for rankings for which no feature offers a board.
 */
const byLevel: Board = { own: session => session.state(Player).level, other: ({ lv }) => lv };

/**
 * A rival's value is worked out from his level alone: level 20 gives 6000. The player's is read
 * from his attributes.
 */
export const boards: Feature['boards'] = {
  [ROLE_ZHANLI]: { own: session => session.state(Player).attrs.FLOWER ?? 0, other: ({ lv }) => lv * lv * 15 },
};

// All are of one server, which needs no telling.
const entry = ({ rank, role, value }: Pick<Ranked, 'rank' | 'role' | 'value'>, name = ''): Entry => ({
  group: [{ rank, roleBase: { ...role, svrName: '' }, arg: value, name }],
});

/** All pages, and the player's own place. */
function tell(session: Session, type: number, lists: Entry[], ownParam: Entry = {}): void {
  // Each part repeats the player's own place, so a screen can draw it with whichever part comes.
  for (const { part, isEnd } of inParts(lists, IN_ONE_MESSAGE))
    session.push('GC_BILLBOARD_QUERY', { type, lists: part, ownParam, isEnd });
}

/** Guilds by the power of their members. In place of a player's each has its banner and its level. */
function tellGuilds(session: Session): void {
  const { id: own } = session.state(Guild);
  const all = allGuilds(session).map(({ id, name, banner: head, level: lv, members }) => {
    // The sum for the player's own guild starts with his power, which is reckoned from the session
    // and not from a member's entry.
    const value = members.reduce((sum, { power }) => sum + power, id === own ? ownPower(session) : 0);
    // The first member lends his role to the guild; the player does so for his own guild and for
    // one without members.
    const leader = members[0] && id !== own ? roleOf(members[0]) : ownRole(session);
    return { id, name, value, role: { ...leader, head, lv } };
  });
  all.sort((a, b) => b.value - a.value);
  const lists = all.map((guild, i) => entry({ ...guild, rank: i + 1 }, guild.name));
  // Without a guild the index is -1, the entry undefined, and tell falls back to an empty place.
  tell(session, ROLE_UNION, lists, lists[all.findIndex(({ id }) => id === own)]);
}

/** Who has reached a grade, and when, the first of them first: the strong ones were early. The same all day long. */
export const arrivedAt = (grade: number) =>
  rivals()
    .filter(rival => epochs[roleOf(rival).epoch - 1].group >= grade)
    .map(rival => ({ rival, time: now() + leftToday() - 31 * DAY + grade * 2 * DAY + rival.number * 2617 }));

function tellGrade(session: Session, type: number): void {
  // Turns the number of the ranking into a grade: 31 gives 1, 40 gives 10.
  const there = arrivedAt(type - ROLE_EPOCH1 + 1).slice(0, MOST);
  tell(
    session,
    type,
    there.map(({ rival, time }, i) => entry({ rank: i + 1, role: roleOf(rival), value: time })),
  );
}

type RankedHero = Partly<ServerFields['GC_BILLBOARD_HERO_QUERY']['myData']>;

function tellHeroes(session: Session, camp: number): void {
  const own = { ...ownRole(session), svrName: '' };
  // The first fitting hero is taken as the best, so this relies on the order of strongest. Camp 0
  // stands for all camps.
  const best = strongest(session).find(({ hero }) => camp === 0 || heroOf(hero.id).camp === camp);
  const all: RankedHero[] = rivals().flatMap(rival =>
    lineUpOf(rival).map(({ icon, ...hero }) => ({ ...hero, head: icon, roleBase: roleOf(rival), uuid: rival.uuid })),
  );
  // Undefined when the player has no hero of this camp; the message then carries an empty myData.
  // The icon is renamed to head, as for the rivals.
  const mine: RankedHero | undefined = best && {
    ...(({ icon: head, ...hero }) => ({ ...hero, head }))(heroRecord(session, best.hero)),
    roleBase: own,
    uuid: own.uuid,
  };
  const ranked = [...all, ...(mine ? [mine] : [])]
    .filter(hero => camp === 0 || hero.camp === camp)
    .sort((a, b) => (b.zhandouli ?? 0) - (a.zhandouli ?? 0));
  // Writes into the very objects in the list, so mine gets its rank too, even when it falls behind
  // the 50 that are sent.
  ranked.forEach((hero, i) => {
    hero.rank = i + 1;
  });
  session.push('GC_BILLBOARD_HERO_QUERY', { lists: ranked.slice(0, MOST_HEROES), myData: mine ?? {} });
}

export const answers: Answers = {
  CG_BILLBOARD_QUERY(session, { type }) {
    if (type === ROLE_UNION) return tellGuilds(session);
    if (type >= ROLE_EPOCH1 && type <= ROLE_EPOCH10) return tellGrade(session, type);
    const { own, other, among } = session.features.find(({ boards }) => boards?.[type])?.boards?.[type] ?? byLevel;
    const all = ranking(session, other, own(session), among?.(session));
    // Looked up before the list is cut to 100, so a player further down still learns his rank.
    const mine = ownPlace(all);
    tell(
      session,
      type,
      all.slice(0, MOST).map(one => entry(one)),
      entry(mine),
    );
  },

  CG_BILLBOARD_HERO_QUERY: (session, { camp }) => tellHeroes(session, camp),
};
