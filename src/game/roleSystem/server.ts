/*
 * Works out on the server which features are open to the player and which have a red dot, and
 * keeps the client informed. A login sends the whole table and then sets a watch on it; from there
 * on `tellChanges` sends only the rows that differ. Level decides on opening, and the features of
 * the session supply the dots.
 */
import type { Answers, Session } from '../../../server';
import { ownRole, Player } from '../../../server/player';
import { RoleSystemId } from '../../core/ids/RoleSystemId';

/** From which level on; what is not listed is open from the start. */
const levels: Record<number, number> = {
  203: 4,
  307: 5,
  102: 6,
  104: 6,
  103: 6,
  107: 12,
  10039: 8,
  10040: 12,
  306: 8,
  201: 10,
  10006: 10,
  10012: 12,
  202: 15,
  10027: 22,
  10029: 28,
  310: 16,
  302: 18,
  10001: 18,
  309: 20,
  8050: 20,
  10033: 10,
  10036: 10,
  10047: 14,
  10048: 13,
  303: 24,
  10013: 25,
  10034: 26,
  10003: 28,
  10014: 30,
  322: 30,
  10041: 30,
  10010: 35,
  404: 35,
  10020: 36,
  10035: 38,
  10007: 40,
  10008: 42,
  10009: 45,
  10015: 45,
  10016: 46,
  10019: 48,
  10021: 50,
  10024: 50,
  10044: 50,
  10023: 52,
  319: 55,
  315: 55,
  10031: 60,
  10042: 60,
  10043: 65,
  10045: 70,
  301: 70,
};
/** Since the server opened. */
const DAYS = 30;
/**
 * Sent along as `openSvrDay` for the client's messages. All are below `DAYS`, and `isOpen` goes by
 * level alone.
 */
const serverDays: Record<number, number> = { 10007: 3, 10024: 7, 10031: 7 };

/**
 * The rows follow the order of `RoleSystemId` on every call, which `tellChanges` needs because it
 * compares two tables by index. Flags are sent as 0 or 1, since the client tests for exactly 1.
 */
export function tableFor(session: Session) {
  const { level } = session.state(Player);
  return Object.values(RoleSystemId).map(id => {
    const lv = opensAt(id);
    return { id, isOpen: Number(level >= lv), lv, dot: Number(isRed(session, id)), openSvrDay: serverDays[id] ?? 0 };
  });
}

type Table = ReturnType<typeof tableFor>;

/** What has just opened is announced by itself. */
function tellChanges(session: Session, table: Table, before: Table): void {
  // True only for a step from 0 to 1, not for a feature that was open already.
  const isOpened = (i: number) => table[i].isOpen > before[i].isOpen;
  const opened = table.filter((_, i) => isOpened(i));
  // Newly opened rows are left out here because the other message already carries their dot.
  const changed = table.filter(({ dot }, i) => dot !== before[i].dot && !isOpened(i));
  // `unlock` makes the client announce the features, so changed dots must go in a message without
  // it: the client takes the first row of a list for newly opened.
  if (opened.length > 0) session.push('GC_ROLESYSTEM_QUERY', { list: opened, unlock: 1, openDay: DAYS });
  if (changed.length > 0) session.push('GC_ROLESYSTEM_QUERY', { list: changed, openDay: DAYS });
}

/** The player's own record has changed. */
export const tellRole = (session: Session) => session.push('GC_ROLESYSTEM_QUERY', { role: [ownRole(session)], openDay: DAYS });

/** The level from which on it is open. */
export const opensAt = (id: number): number => levels[id] ?? 1;

/**
 * The level itself is included: 203 is shut at level 3 and open at 4. Ids without an entry need
 * level 1.
 */
export const isOpen = (session: Session, id: number) => session.state(Player).level >= opensAt(id);

/**
 * A closed feature has no dot, whatever its check would say. For an open one it is enough that one
 * feature of the session reports something under this id.
 */
export const isRed = (session: Session, id: number): boolean =>
  isOpen(session, id) && session.features.some(({ dots }) => dots?.[id]?.(session));

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // The full table goes out first, as the later messages hold only differences and the client
    // merges them into what it has.
    session.push('GC_ROLESYSTEM_QUERY', { list: session.reckon(tableFor), openDay: DAYS });
    session.watch(
      () => session.reckon(tableFor),
      (table, before) => tellChanges(session, table, before),
    );
  },

  // Answers from the current level, without building the table.
  CG_ROLESYSTEM_IS_OPEN(session, { id }) {
    session.push('GC_ROLESYSTEM_IS_OPEN', { id, isOpen: Number(isOpen(session, id)) });
  },
};
