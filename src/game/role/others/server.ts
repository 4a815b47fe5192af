import type { Answers, Session } from '../../../../server';
import {
  advisorsOf,
  confidantsOf,
  fiefOf,
  heroesOf,
  lineUpOf,
  mountOf,
  petsOf,
  stageOf,
  standingOf,
} from '../../../../server/others';
import type { Partly } from '../../../../server/session';
import { guilds, pets, type Rival, rivalOf } from '../../../../server/world';
import type { ServerFields } from '../../../generated/net/fields';
import { Guild } from '../../guild/server';
import { heroRecord, Roster } from '../../hero/server';
import { teamsOf } from '../../lineup/server';
import { ownRole, Player } from '../../login/server';
import { Pets, petRecord } from '../../pet/server';

const CAMPAIGN = 1;
const HEROES = 2;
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
    bannerID: guilds[session.state(Guild).id - 1]?.banner,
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
  4: session => {
    const { woken } = session.state(Pets);
    return { petList: pets.flatMap(pet => (woken.has(pet.id) ? petRecord(session, pet) : [])) };
  },
};

function tellOwnHeroes(session: Session): void {
  const list = Array.from(session.state(Roster).heroes.values(), hero => heroRecord(session, hero));
  for (let i = 0; i < list.length; i += IN_ONE_MESSAGE) {
    const isEnd = Number(i + IN_ONE_MESSAGE >= list.length);
    session.push('GC_CHAT_PLAYER_INFO', { isEnd, type: HEROES, heroList: list.slice(i, i + IN_ONE_MESSAGE), isLocal: 1 });
  }
}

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

  CG_CHAT_BAN(session, { uuid, isBan }) {
    const banned = session.state(Banned);
    banned.players = banned.players.filter(player => player !== uuid);
    if (isBan) banned.players.push(uuid);
    tellBanned(session);
  },

  /** Goes to people who are not here. */
  CG_CHAT_COMPLAIN_PLAYER() {},
};
