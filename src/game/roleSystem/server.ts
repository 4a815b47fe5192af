import type { Answers, Session } from '../../../server';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { Player } from '../login/server';

/** From which level on; what is not listed is open from the start. */
const levels: Record<number, number> = {
  ...{ 208: 3, 203: 4, 307: 5, 102: 6, 104: 6, 103: 6, 106: 8, 107: 12, 10039: 8, 10040: 12 },
  ...{ 306: 8, 201: 10, 10006: 10, 10012: 12, 202: 15, 310: 16, 302: 18, 10001: 18, 309: 20, 10033: 10, 10036: 10, 10047: 14 },
  ...{ 303: 24, 10013: 25, 10034: 26, 10003: 28, 10014: 30, 322: 30, 10041: 30, 10010: 35, 404: 35, 10020: 36, 10035: 38 },
  ...{ 10007: 40, 10008: 42, 10009: 45, 10015: 45, 10016: 46, 10019: 48, 10021: 50, 10024: 50, 10023: 52, 319: 55, 315: 55 },
  ...{ 10031: 60, 10042: 60, 10043: 65, 10044: 65, 10045: 70, 301: 70 },
};
const serverDays: Record<number, number> = { 10007: 3, 10024: 7, 10031: 7 };

export function tableFor({ attrs }: Player) {
  const lv = attrs.LEVEL!;
  return Object.values(RoleSystemId).map(id => {
    const own = levels[id] ?? 1;
    return { id, isOpen: lv >= own ? 1 : 0, lv: own, dot: lv >= own && id % 5 === 2 ? 1 : 0, openSvrDay: serverDays[id] ?? 0 };
  });
}

const isOpen = (session: Session, id: number) =>
  tableFor(session.state(Player)).some(each => each.id === id && each.isOpen === 1);

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_ROLESYSTEM_QUERY', { list: tableFor(session.state(Player)), openDay: 30 });
  },

  CG_ROLESYSTEM_IS_OPEN(session, { id }) {
    session.push('GC_ROLESYSTEM_IS_OPEN', { id, isOpen: isOpen(session, id) ? 1 : 0 });
  },
};
