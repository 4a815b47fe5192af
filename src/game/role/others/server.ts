import type { Answers, Session } from '../../../../server';
import { lineUpOf, stageOf, standingOf } from '../../../../server/others';
import { guilds, rivalOf } from '../../../../server/world';
import { Guild } from '../../guild/server';
import { heroRecord, Roster } from '../../hero/server';
import { teamsOf } from '../../lineup/server';
import { ownRole, Player } from '../../login/server';

const CAMPAIGN = 1;

/** Players of whom he wants to hear nothing. */
class Banned {
  static readonly kept = 'banned';
  players: string[] = [];
}

const tellBanned = (session: Session) =>
  session.push('GC_CHAT_BAN_LIST', { banList: session.state(Banned).players.map(uuid => ({ uuid })) });

/** The card of another player, or of the player himself. */
function cardOf(session: Session, uuid: string) {
  const rival = rivalOf(uuid);
  if (rival) {
    const { name, number, guild, power } = rival;
    const { name: unionName, banner: bannerID } = guilds[guild - 1];
    return {
      ...{ uuid, name, identity: String(10_000 + number), unionName, bannerID, zhandouli: power, svrName: '本地' },
      ...{ defenceList: lineUpOf(rival), ...standingOf(rival) },
    };
  }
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

export const answers: Answers = {
  CG_ASK_LOGIN: tellBanned,

  CG_CHAT_MID_PLAYER_INFO(session, { type, uuid }) {
    if (type === 0) session.push('GC_CHAT_PLAYER_INFO', { isEnd: 1, type, data: [cardOf(session, uuid)], isLocal: 1 });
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
