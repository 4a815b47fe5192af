import type { Answers, Feature, Session } from '../../../../server';
import {
  advisorsOf,
  confidantsOf,
  fiefOf,
  gearOf,
  heroesOf,
  lineUpOf,
  mountOf,
  petsOf,
  stageOf,
  standingOf,
} from '../../../../server/others';
import type { Partly } from '../../../../server/session';
import { guilds, pets, type Rival, rivalOf, roleOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import type { ServerFields } from '../../../generated/net/fields';
import { ownAdvisors } from '../../advisor/server';
import { ownConfidants } from '../../confidant/server';
import { Pets, petRecord } from '../../god/server';
import { Guild } from '../../guild/members/server';
import { heroRecord, Roster, strongest } from '../../hero/server';
import { teamsOf } from '../../lineup/server';
import { ownRole, Player } from '../../login/server';
import { IDTYPE } from './comparison/categories';

const CAMPAIGN = 1;
const HEROES = 2;
/** Of the heroes, those who fight count. */
const MOST_COMPARED = 6;
/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;

/** Players of whom he wants to hear nothing. */
class Banned {
  static readonly kept = 'banned';
  players: string[] = [];
}

const tellBanned = (session: Session) =>
  session.push('GC_CHAT_BAN_LIST', { banList: session.state(Banned).players.map(uuid => ({ uuid })) });

/** The card of one of the others, of somebody who plays right now, or of the player himself. */
function cardOf(asking: Session, uuid: string) {
  const rival = rivalOf(uuid);
  if (rival) {
    const { name, number, guild, power } = rival;
    const { name: unionName, banner: bannerID } = guilds[guild - 1];
    return {
      ...{ uuid, name, identity: String(10_000 + number), unionName, bannerID, zhandouli: power, svrName: '本地' },
      ...{ defenceList: lineUpOf(rival), ...standingOf(rival) },
    };
  }
  const session = asking.present.find(player => ownRole(player).uuid === uuid) ?? asking;
  const { name, identity, unionName, zhandouli, svrName } = ownRole(session);
  const { POP: pop, EXP: terr } = session.state(Player).attrs;
  return {
    ...{ uuid, name, identity, unionName, zhandouli, svrName, pop, terr, ...stageOf(1) },
    bannerID: session.state(Guild).banner,
    defenceList: teamsOf(session, CAMPAIGN)[0].flatMap((index, i) => {
      const hero = session.state(Roster).get(index);
      return hero ? { ...heroRecord(session, hero), index: i + 1 } : [];
    }),
  };
}

type Info = ServerFields['GC_CHAT_PLAYER_INFO'];

/** What a player has, by the page on which it is shown. */
const pages: Record<number, (rival: Rival) => Partly<Info>> = {
  [HEROES]: rival => ({ heroList: heroesOf(rival) }),
  3: rival => ({ loveList: confidantsOf(rival) }),
  4: rival => ({ petList: petsOf(rival) }),
  5: rival => ({ mountList: [mountOf(rival)] }),
  6: rival => ({ graden: [fiefOf(rival)] }),
  7: rival => ({ adVisor: advisorsOf(rival) }),
};

/** The same of the player himself, whose heroes are too many for one message. */
const ownPages: Record<number, (session: Session) => Partly<Info>> = {
  3: session => ({ loveList: ownConfidants(session) }),
  4: session => ({ petList: ownPets(session) }),
  7: session => ({ adVisor: ownAdvisors(session) }),
};

function tellOwnHeroes(session: Session): void {
  const list = Array.from(session.state(Roster).heroes.values(), hero => heroRecord(session, hero));
  for (let i = 0; i < list.length; i += IN_ONE_MESSAGE) {
    const isEnd = Number(i + IN_ONE_MESSAGE >= list.length);
    session.push('GC_CHAT_PLAYER_INFO', { isEnd, type: HEROES, heroList: list.slice(i, i + IN_ONE_MESSAGE), isLocal: 1 });
  }
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
const powerOfGear = (items: readonly { rare: number }[]) => sum(items.map(({ rare }) => rare * rare * 300));
const best = (session: Session) => strongest(session).slice(0, MOST_COMPARED);
const wornBy = (session: Session) =>
  best(session).map(({ hero }) => {
    const equips = Object.values(hero.gear).map(item => itemRecord(item));
    return { hero: heroRecord(session, hero), equips, zhandouli: powerOfGear(equips) };
  });
const wornByRival = (rival: Rival) =>
  lineUpOf(rival).map(hero => ({ hero, equips: gearOf(hero), zhandouli: powerOfGear(gearOf(hero)) }));
const ownPets = (session: Session) => pets.flatMap(pet => (session.state(Pets).woken.has(pet.id) ? petRecord(session, pet) : []));

export const compared: Feature['compared'] = {
  [IDTYPE.WUJIANG]: {
    ...{ name: '武将', screen: 0, feature: RoleSystemId.ROLE_SYSTEM_ID205 },
    own: session => sum(best(session).map(({ power }) => power)),
    other: rival => rival.power,
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_HERO', {
        self: best(session).map(({ hero }) => heroRecord(session, hero)),
        other: lineUpOf(rival),
      }),
  },
  [IDTYPE.ZHUANGBEI]: {
    ...{ name: '装备', screen: 9, feature: RoleSystemId.ROLE_SYSTEM_ID10012 },
    own: session => sum(wornBy(session).map(({ zhandouli }) => zhandouli)),
    other: rival => sum(wornByRival(rival).map(({ zhandouli }) => zhandouli)),
    tell: (session, rival) => session.push('GC_ROLE_COMPARE_EQUIP', { self: wornBy(session), other: wornByRival(rival) }),
  },
  [IDTYPE.SHENXIAN]: {
    ...{ name: '神仙', screen: 38, feature: RoleSystemId.ROLE_SYSTEM_ID10031 },
    own: session => sum(ownPets(session).map(({ lv, star }) => lv * 100 + star * 500)),
    other: rival => sum(petsOf(rival).map(({ lv, star }) => lv * 100 + star * 500)),
    tell: (session, rival) => session.push('GC_ROLE_COMPARE_PET', { self: ownPets(session), other: petsOf(rival) }),
  },
};

export const answers: Answers = {
  CG_ASK_LOGIN: tellBanned,

  CG_CHAT_MID_PLAYER_INFO(session, { type, uuid }) {
    const rival = rivalOf(uuid);
    const tell = (fields: Partly<Info>) => session.push('GC_CHAT_PLAYER_INFO', { isEnd: 1, type, isLocal: 1, ...fields });
    if (type === 0) tell({ data: [cardOf(session, uuid)] });
    else if (rival) tell(pages[type]?.(rival) ?? {});
    else if (type === HEROES) tellOwnHeroes(session);
    else tell(ownPages[type]?.(session) ?? {});
  },

  CG_ROLE_COMPARE_QUERY(session, { uuid }) {
    const rival = rivalOf(uuid);
    if (!rival) return;
    const list = session.features.flatMap(({ compared = {} }) =>
      Object.entries(compared).map(([id, { name, screen, feature, own, other }]) => {
        return { id: Number(id), name, panelID: screen, roleSystemID: feature, zhandouli: [own(session), other(rival)] };
      }),
    );
    session.push('GC_ROLE_COMPARE_QUERY', {
      self: ownRole(session),
      other: roleOf(rival),
      list: list.sort((a, b) => a.id - b.id),
    });
  },

  CG_ROLE_COMPARE_IDX(session, { uuid, idx }) {
    const rival = rivalOf(uuid);
    if (rival) session.features.find(({ compared }) => compared?.[idx])?.compared?.[idx].tell(session, rival);
  },

  CG_CHAT_BAN(session, { uuid, isBan }) {
    const banned = session.state(Banned);
    banned.players = banned.players.filter(player => player !== uuid);
    if (isBan) banned.players.push(uuid);
    tellBanned(session);
  },

  /** Goes to people who are not here. */
  CG_CHAT_COMPLAIN_PLAYER() {},
};
