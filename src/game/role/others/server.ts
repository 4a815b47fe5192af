/*
 * Answers what a player asks about others: their card and pages, how he compares with them, and
 * the wish to block or report them. A uuid first goes to rivalOf, which knows the made-up players;
 * for the rest the data comes from the session of somebody present, or of the asker. Both kinds
 * are put into the same message fields, so the client need not tell them apart. Comparisons are
 * gathered from the compared tables of the session's features, of which the one here is an
 * example.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import {
  advisorsOf,
  confidantsOf,
  fiefAt,
  fiefOf,
  gearOf,
  heroesOf,
  lineUpOf,
  mountOf,
  petsOf,
  stageOf,
  standingOf,
} from '../../../../server/others';
import { inParts } from '../../../../server/parts';
import { ownRole, Player } from '../../../../server/player';
import { heroRecord, type Owned, ownPower, Roster, strongest } from '../../../../server/roster';
import type { Partly } from '../../../../server/session';
import { guilds, pets, type Rival, rivalOf, roleOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import type { ServerFields } from '../../../generated/net/fields';
import { ownAdvisors } from '../../advisor/server';
import { stagesWon } from '../../campaign/server';
import { worthOf } from '../../city/server';
import { ownConfidants } from '../../confidant/server';
import { Fief } from '../../fief/home/server';
import { Pets, petRecord } from '../../god/server';
import { Guild } from '../../guild/members/server';
import { teamsOf } from '../../lineup/server';
import { ownMounts } from '../../mount/server';
import { isOpen } from '../../roleSystem/server';
import { learntBy } from '../../technology/server';
import { IDTYPE } from './comparison/categories';

const CAMPAIGN = 1;
const HEROES = 2;
const FIGHTERS = 6;
/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;

/** Players of whom he wants to hear nothing. */
class Banned {
  static readonly kept = 'banned';
  players: string[] = [];
}

/**
 * Sends the whole list each time, at login and after a change, so the receiver can simply replace
 * his own.
 */
const tellBanned = (session: Session) =>
  session.push('GC_CHAT_BAN_LIST', { banList: session.state(Banned).players.map(uuid => ({ uuid })) });

export function cardOf(rival: Rival) {
  const { uuid, name, number, guild, power } = rival;
  // Guilds are numbered from 1 and the array from 0.
  const { name: unionName, banner: bannerID } = guilds[guild - 1];
  return {
    uuid,
    name,
    identity: String(10_000 + number),
    unionName,
    bannerID,
    zhandouli: power,
    svrName: '本地',
    defenceList: lineUpOf(rival),
    ...standingOf(rival),
  };
}

/**
 * The counterpart of cardOf for somebody who plays, drawn from the state of his session. The stage
 * is the one after those he has won: with 12 won, stageOf gets 13.
 */
function ownCard(session: Session) {
  const { uuid, name, identity, unionName, zhandouli, svrName } = ownRole(session);
  const { POP: pop, EXP: terr } = session.state(Player).attrs;
  return {
    uuid,
    name,
    identity,
    unionName,
    zhandouli,
    svrName,
    bannerID: session.state(Guild).banner,
    techCnt: learntBy(session).length,
    eco: worthOf(session),
    pop,
    terr,
    ...stageOf(stagesWon(session) + 1),
    defenceList: teamsOf(session, CAMPAIGN)[0].flatMap((index, i) => {
      // A place without a hero is left out, but the others keep their number: if the second of
      // three is free, the heroes carry index 1 and 3.
      const hero = session.state(Roster).get(index);
      return hero ? { ...heroRecord(session, hero), index: i + 1 } : [];
    }),
  };
}

type Info = ServerFields['GC_CHAT_PLAYER_INFO'];

/** What a player has, by the page on which it is shown. */
const pages: Record<number, (rival: Rival) => Partly<Info>> = {
  // The keys must equal the infoType of the client's pages. Type 0, the card, is answered before
  // this table is used.
  [HEROES]: rival => ({ heroList: heroesOf(rival) }),
  3: rival => ({ loveList: confidantsOf(rival) }),
  4: rival => ({ petList: petsOf(rival) }),
  5: rival => ({ mountList: [mountOf(rival)] }),
  6: rival => ({ graden: [fiefOf(rival)] }),
  7: rival => ({ adVisor: advisorsOf(rival) }),
};

/** The same of somebody who plays. */
const ownPages: Record<number, (session: Session) => Partly<Info>> = {
  [HEROES]: session => ({ heroList: Array.from(session.state(Roster).heroes.values(), hero => heroRecord(session, hero)) }),
  3: session => ({ loveList: ownConfidants(session) }),
  4: session => ({ petList: ownPets(session) }),
  5: session => ({ mountList: ownMounts(session) }),
  // While the fief is not open the list is empty, and the client's page keeps its notice.
  6: session => ({ graden: isOpen(session, RoleSystemId.ROLE_SYSTEM_ID303) ? [fiefAt(session.state(Fief).level)] : [] }),
  7: session => ({ adVisor: ownAdvisors(session) }),
};

/** Of the player's heroes, those who fight are compared. */
export const fighters = (session: Session): Owned[] =>
  strongest(session)
    .slice(0, FIGHTERS)
    .map(({ hero }) => hero);

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
/**
 * The rarity counts squared: pieces of rare 2 and 3 give 1200 + 2700 = 3900.
 */
const powerOfGear = (items: readonly { rare: number }[]) => sum(items.map(({ rare }) => rare * rare * 300));
/**
 * Has the same shape as wornByRival, since both go into one message as its two sides.
 */
const wornBy = (session: Session) =>
  fighters(session).map(hero => {
    const equips = Object.values(hero.gear).map(item => itemRecord(item));
    return { hero: heroRecord(session, hero), equips, zhandouli: powerOfGear(equips) };
  });
const wornByRival = (rival: Rival) =>
  lineUpOf(rival).map(hero => ({ hero, equips: gearOf(hero), zhandouli: powerOfGear(gearOf(hero)) }));
/**
 * Runs through the table of pets and not through the woken ones, so the order is that of the
 * table. Pets still asleep are left out.
 */
const ownPets = (session: Session) => pets.flatMap(pet => (session.state(Pets).woken.has(pet.id) ? petRecord(session, pet) : []));

/**
 * For each category, own and other give the two totals for the list of categories, and tell sends
 * the entries behind them once that category is asked for. Both totals must follow the same rule,
 * or the two sides could not be compared.
 */
export const compared: Feature['compared'] = {
  [IDTYPE.WUJIANG]: {
    name: '武将',
    screen: 0,
    feature: RoleSystemId.ROLE_SYSTEM_ID205,
    own: ownPower,
    other: rival => rival.power,
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_HERO', {
        self: fighters(session).map(hero => heroRecord(session, hero)),
        other: lineUpOf(rival),
      }),
  },
  [IDTYPE.ZHUANGBEI]: {
    name: '装备',
    screen: 9,
    feature: RoleSystemId.ROLE_SYSTEM_ID10012,
    own: session => sum(wornBy(session).map(({ zhandouli }) => zhandouli)),
    other: rival => sum(wornByRival(rival).map(({ zhandouli }) => zhandouli)),
    tell: (session, rival) => session.push('GC_ROLE_COMPARE_EQUIP', { self: wornBy(session), other: wornByRival(rival) }),
  },
  [IDTYPE.SHENXIAN]: {
    name: '神仙',
    screen: 38,
    feature: RoleSystemId.ROLE_SYSTEM_ID10031,
    // A level counts 100 and a star 500: level 20 with 3 stars makes 3500. The rival's sum below
    // needs the same weights.
    own: session => sum(ownPets(session).map(({ lv, star }) => lv * 100 + star * 500)),
    other: rival => sum(petsOf(rival).map(({ lv, star }) => lv * 100 + star * 500)),
    tell: (session, rival) => session.push('GC_ROLE_COMPARE_PET', { self: ownPets(session), other: petsOf(rival) }),
  },
};

export const answers: Answers = {
  CG_ASK_LOGIN: tellBanned,

  /** Of one of the others, of somebody who plays right now, or of the player himself. */
  CG_CHAT_MID_PLAYER_INFO(session, { type, uuid }) {
    const rival = rivalOf(uuid);
    // If nobody present has this uuid, the asker's own session is used.
    const player = session.present.find(one => ownRole(one).uuid === uuid) ?? session;
    if (type === 0) {
      // Only the made-up players can be compared.
      const isLocal = Number(rival !== null);
      session.push('GC_CHAT_PLAYER_INFO', { isEnd: 1, type, isLocal, data: [rival ? cardOf(rival) : ownCard(player)] });
      return;
    }
    // Only heroes are split into parts, so they are taken out of the page and the rest goes along
    // with each message. The other pages arrive here with an empty heroList and rely on inParts
    // giving one part even then; without it nothing would be sent for them. A type in neither
    // table leaves the page without fields.
    const { heroList = [], ...page } = (rival ? pages[type]?.(rival) : ownPages[type]?.(player)) ?? {};
    for (const { part, isEnd } of inParts(heroList, IN_ONE_MESSAGE))
      session.push('GC_CHAT_PLAYER_INFO', { isEnd, type, ...page, heroList: part });
  },

  CG_ROLE_COMPARE_QUERY(session, { uuid }) {
    const rival = rivalOf(uuid);
    if (!rival) return;
    // Features without such a table count as empty. Object keys are strings, so the id is turned
    // back into a number, which the sorting below needs too.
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
    // The first feature that has this category answers. An idx that none has, or a uuid that is
    // not a made-up player's, gets no reply.
    if (rival) session.features.find(({ compared }) => compared?.[idx])?.compared?.[idx].tell(session, rival);
  },

  CG_CHAT_BAN(session, { uuid, isBan }) {
    const banned = session.state(Banned);
    // Taking the uuid out first keeps it from standing there twice when somebody is blocked again.
    // For unblocking, this is already all.
    banned.players = banned.players.filter(player => player !== uuid);
    if (isBan) banned.players.push(uuid);
    tellBanned(session);
    announce(session, isBan ? '已屏蔽该玩家' : '已取消屏蔽该玩家');
  },

  /** Goes to people who are not here. */
  CG_CHAT_COMPLAIN_PLAYER: session => announce(session, '举报已提交，我们会尽快核实'),
};
