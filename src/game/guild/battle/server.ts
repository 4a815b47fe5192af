/*
 * Answers the client's messages about the guild battle and drives what happens without the player,
 * by a tick each second from login on. Nothing ends a season at a fixed moment: `warOf` notices
 * the change when it is next called, mails the reward and starts the record afresh, so handlers go
 * through it before they trust or change the state of the season. A match is kept as teams and a
 * seed and fought again whenever its details are wanted. The final comes from `finalOf`, and only
 * rounds that are over are handed out.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import { fight, play, type Side } from '../../../../server/battle';
import { now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { ownRole } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import type { Partly } from '../../../../server/session';
import { powerOfSide } from '../../../../server/sides';
import { rivalOf, roleOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import type { ServerFields } from '../../../generated/net/fields';
import { SEPARATOR } from '../../../net/separators';
import { teamRecord } from '../../arena/server';
import { speak, speakAs } from '../../chat/server';
import { send } from '../../mail/server';
import { fellows, Guild, guildDots, note } from '../members/server';
import { memberRecords } from '../server';
import { guildTasks } from '../tasks/server';
import {
  type Entrant,
  entrants,
  finalOf,
  LINE_UP,
  type Match,
  meet,
  type Outcome,
  ownSide,
  ownTeams,
  pairsOf,
  ROUNDS,
  ranked,
  seasonNow,
  sideOf,
  War,
} from './season/server';

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;
const SCREEN = 129;
const SECOND = 1000;
const SERVER = '本地';
const LEAST_TEAMS = 5;
/**
 * For each season; `warOf` sets the count back. The moments at which `tick` fights for another
 * leader are also five, so a change here should be matched there.
 */
const BATTLES = 5;
/** Seconds for which the guilds are seen fighting. */
const FIGHTING = 4;
/**
 * Older matches drop out of the record, and with that `find` can no longer show or replay them.
 */
const MOST_MATCHES = 10;
const DUELS_IN_ONE_MESSAGE = 5;
const GUILD_CHANNEL = 4;
const INVITATION = 5;
/**
 * Serves twice: as the number of teams a rival hides, its first three, and as the most that the
 * player may hide.
 */
const HIDDEN = 3;
const FOR_WIN = 30;
const FOR_LOSS = -10;
/**
 * Given for each match that is fought, won or lost. The announcement in `battle` fills its places
 * by the order of these entries.
 */
const battleReward: Pieces = [
  [ITEM_UNION_COIN, 80],
  [ITEM_GOLD, 10_000],
];

/** From the first rank on; the last ones go to the tail of a large world. */
const tiers: readonly Pieces[] = [600, 500, 420, 350, 300, 260, 220, 180, 150, 120, 100, 80].map((coins, i) => [
  [ITEM_UNION_COIN, coins],
  [ITEM_ZUANSHI, Math.max(200 - 20 * i, 20)],
  [ITEM_JINJIEGUO, 240 - 20 * i],
]);
/**
 * Ranks 1 to 3 have a tier each, 4 to 10 share the fourth and all below share the fifth: rank 7
 * gets 350 union coins, rank 11 gets 300. Ranks count from 1; a 0 from `rankOf` would find no
 * tier.
 */
const tierOf = (rank: number) => tiers[rank <= 3 ? rank - 1 : rank <= 10 ? 3 : 4];

/**
 * Counts from 1. A player whose guild isn't in the table, or who has none, gets 0, since
 * `findIndex` then yields -1.
 */
const rankOf = (session: Session, guilds = ranked(session)) => 1 + guilds.findIndex(({ id }) => id === session.state(Guild).id);

/** A new season has begun since anybody looked, or he has gone to another guild. */
function warOf(session: Session): War {
  // The same stored object is returned on each path, so callers may write to it and need not store
  // it back.
  const war = session.state(War);
  const { id, leads } = session.state(Guild);
  const { season } = seasonNow();
  if (war.season === season && war.guild === id) return war;
  // With the guild unchanged, it must be the season that differs. Whoever has changed guilds since
  // gets no mail, and after several missed seasons only the one on record is paid.
  if (war.guild === id && war.isApplied) {
    // Must come before the reset below: for a leader, `ranked` reads the score that is still in
    // `war`. A share of 1 gives the other guilds their full points, as at the end of the matches.
    const rank = rankOf(session, ranked(session, { season: war.season, share: 1 }));
    send(session, '联盟战奖励', '本季联盟战已经落幕，感谢主公为联盟出战，特此犒赏。', tierOf(rank));
  }
  // If another member leads the guild, it takes part without the player's doing.
  war.season = season;
  // The chosen and hidden teams, the matches and the last number are left alone, so a line-up
  // outlasts the season and numbers of matches don't repeat.
  war.guild = id;
  war.isApplied = id > 0 && !leads;
  war.score = 0;
  war.battles = 0;
  war.rival = 0;
  return war;
}

function tell(session: Session): void {
  // Called even for a player without a guild, so that the record is brought up to date before the
  // early return.
  const { isApplied } = warOf(session);
  if (!session.state(Guild).id) return;
  const { left } = seasonNow();
  const { uuids, count } = ownTeams(session);
  const own = ownSide(session);
  // Holds all who could fight, not just the chosen; since `ownTeams` puts the chosen first,
  // `selectedCnt` tells the client where they end. A uuid that belongs to no rival is the player's
  // own.
  const teamList = uuids.map(uuid => {
    const rival = rivalOf(uuid);
    const side = sideOf(uuid, own);
    return { roleBase: rival ? roleOf(rival) : ownRole(session), team: teamRecord(side).defence, zhanli: powerOfSide(side) };
  });
  // His post decides what he is offered.
  session.push('GC_UNION_AGREE_JOIN_UPDATE_MEMBER', { unionMember: memberRecords(session) });
  // The score is taken from the table and not from `War`, because under another leader the guild's
  // points are reckoned there. The rank stays 0 until the guild has applied.
  session.push('GC_UNION_WAR_QUERY', {
    endTime: left,
    score: ranked(session).find(({ id }) => id === session.state(Guild).id)?.score,
    rank: isApplied ? rankOf(session) : 0,
    applied: Number(isApplied),
    teamList,
    curTeamCnt: uuids.length,
    selectedCnt: count,
    fightFlag: Number(isApplied),
  });
}

// The hall.

const infoOf = (session: Session, { id, name, banner, score }: Entrant) => {
  const rank = 1 + ranked(session).findIndex(guild => guild.id === id);
  return { name, bannerId: banner, server: SERVER, rank, rankArea: String(rank), score };
};

/**
 * A hidden team still tells its power; only the heroes are left out. The player's own teams are
 * sent in full together with the mark.
 */
const teamInfo = (side: Side, isHidden: boolean, isOwn = false) => ({
  // Nobody is told what a rival hides.
  heroInfo: isHidden && !isOwn ? [] : teamRecord(side).defence,
  hide: Number(isHidden),
  zhandouli: powerOfSide(side),
});

function rivalTeams({ members }: Entrant) {
  // The empty side stands in for a member whom `rivalOf` doesn't know, so that the player's team
  // never shows up among the foes.
  return members.map((member, i) => teamInfo(sideOf(member.uuid, { role: {}, fighters: [] }), i < HIDDEN));
}

function tellMatch(session: Session): void {
  const { rival, battles, hidden } = warOf(session);
  const guilds = ranked(session);
  const { uuids, count } = ownTeams(session);
  const own = ownSide(session);
  // Stays undefined while no rival has been found, and the message then goes out without both
  // rival fields.
  const foe = guilds.find(({ id }) => id === rival);
  session.push('GC_UNION_WAR_NORMOL_QUERY', {
    tili: BATTLES - battles,
    tiliMax: BATTLES,
    unionInfo: infoOf(session, guilds.find(({ id }) => id === session.state(Guild).id)!),
    ownTeamMsg: uuids.slice(0, count).map(uuid => teamInfo(sideOf(uuid, own), hidden.includes(uuid), true)),
    ...(foe && { rivalInfo: infoOf(session, foe), rivalTeamMsg: rivalTeams(foe) }),
  });
}

const summary = ({ name, banner: bannerID }: { name: string; banner: number }, result = 0) => {
  return { bannerID, name, srvName: SERVER, result };
};

function tellHall(session: Session): void {
  // A new season has begun since.
  if (!warOf(session).isApplied) {
    tell(session);
    return;
  }
  // `running` is 0 both during the matches and in the rest after them, so `isOpen` has to be asked
  // first. It goes from 1 to 4 in the final and is 5 afterwards, when there is no next round to
  // wait for and the time sent is 0. In the rest the client gets the pairs of the first round.
  const { isOpen, running, left } = seasonNow();
  if (isOpen) tellMatch(session);
  else if (running > 0)
    session.push('GC_UNION_WAR_FINAL_MATCH', { leftTime: running <= ROUNDS ? left : 0, paiweiState: running });
  else
    session.push('GC_UNION_WAR_REST_QUERY', {
      finalMsg: pairsOf(entrants(session)).map(([one, other]) => ({ ourUnion: summary(one), enemyUnion: summary(other) })),
      time: left,
    });
}

// Matches, and what is written down of them.

/** Fights a match of the player's guild out, now or again. */
function replay(session: Session, { own, side, guild, seed }: Match): Outcome {
  // The player's team is the one stored with the match, while the others are looked up again by
  // uuid. The same seed therefore repeats the outcome only as long as their teams are unchanged.
  const foes = ranked(session).find(({ id }) => id === guild)?.members ?? [];
  return meet(
    own.map(uuid => sideOf(uuid, side)),
    foes.map(({ uuid }) => sideOf(uuid, side)),
    seed,
  );
}

function battle(session: Session): Match | null {
  const war = warOf(session);
  // The one place that enforces these conditions for both the leader's order and `fightAlong`; a
  // null means that nothing has been changed or paid.
  if (!war.isApplied || !war.rival || war.battles >= BATTLES || !seasonNow().isOpen) return null;
  const { uuids, count } = ownTeams(session);
  // Score and victory are filled in below, once it has been fought; `replay` needs neither.
  // Numbers start at 1, which leaves 0 free to mean no match in `Fighting`.
  const match = {
    id: ++war.last,
    guild: war.rival,
    score: 0,
    won: false,
    seed: now(),
    own: uuids.slice(0, count),
    side: ownSide(session),
  };
  match.won = replay(session, match).won;
  // A loss can't push the score below zero: 30 points become 20, but 0 stay 0. The match records
  // what was really taken.
  match.score = match.won ? FOR_WIN : Math.max(FOR_LOSS, -war.score);
  war.score += match.score;
  war.battles++;
  // Each battle uses its rival up, so another has to be found before the next one.
  war.rival = 0;
  war.matches = [match, ...war.matches].slice(0, MOST_MATCHES);
  did(session, 'guildBattle');
  give(session, battleReward);
  announce(session, ['联盟战犒赏：联盟币×{1}，银两×{2}', ...battleReward.map(([, count]) => count)].join(SEPARATOR));
  // A loss needs no sign in its text, as the negative number brings its own.
  note(session, match.won ? '{1} 联盟战告捷，积分+{2}' : '{1} 联盟战失利，积分{2}', match.score);
  return match;
}

/** Another leader finds rivals by himself, and takes the player's team along. */
function fightAlong(session: Session): void {
  const { id, leads } = session.state(Guild);
  if (!id || leads) return;
  // Set directly, for `CG_UNION_WAR_RIVAL` refuses anyone who doesn't lead. `battle` then checks
  // the number of battles and the phase as usual.
  warOf(session).rival = oneOf(ranked(session).filter(guild => guild.id !== id)).id;
  battle(session);
  tellMatch(session);
}

/** By its number, or by season, round and place where it belongs to the final. */
function find(session: Session, vestId: string): { guilds: { name: string; banner: number }[]; outcome: Outcome } | undefined {
  // A match of the player's has a plain number, so `place` is undefined and `season` in fact holds
  // that number. "7-2-1" is the second pair of round 2 in season 7.
  const [season, round, place] = vestId.split('-').map(Number);
  if (place !== undefined) {
    const { season: current, running } = seasonNow();
    // `running` is the round in progress, so only earlier ones may be seen: round 2 from 3 on.
    // This also matters for `finalOf`, which settles all rounds at its first call and keeps them
    // for the season.
    return season === current && round < running ? finalOf(session)[round - 1]?.[place] : undefined;
  }
  const match = session.state(War).matches.find(({ id }) => id === season);
  const foe = ranked(session).find(({ id }) => id === match?.guild);
  return match && foe && { guilds: [session.state(Guild), foe], outcome: replay(session, match) };
}

type Duel = ServerFields['GC_UNION_WAR_REPLAY_DETAIL_FENBAO']['unionRecordMsg'][number];

function tellDetail(session: Session, vestId: string, flag: number): void {
  const match = find(session, vestId);
  if (!match) return;
  const { bouts, wins, won } = match.outcome;
  const [ourUnion, enemyUnion] = match.guilds.map(({ name, banner }) => ({ bannerID: banner, name, server: SERVER }));
  const result = { winCnt: wins, loseCnt: bouts.length - wins, result: Number(won) };
  // The summary goes first, and the duels follow in parts under another message.
  session.push('GC_UNION_WAR_REPLAY_DETAIL_QUERY', { flag, vestId, ourUnion, enemyUnion, ...result });
  const duels = bouts.map(({ replay: [own, foe], won }): Partly<Duel> => {
    const team = (side: Side, result: boolean) => {
      return { roleBase: side.role as Duel['ourTeam']['roleBase'], heroList: teamRecord(side).defence, result: Number(result) };
    };
    // Exactly one of the two is marked as the winner, for a bout that isn't won by the own side
    // counts for the foe.
    return { ourTeam: team(own, won), enemyTeam: team(foe, !won) };
  });
  for (const { part, isEnd } of inParts(duels, DUELS_IN_ONE_MESSAGE))
    session.push('GC_UNION_WAR_REPLAY_DETAIL_FENBAO', { isEnd, unionRecordMsg: part });
}

/** A match that is being fought, and when it ends. */
class Fighting {
  /**
   * 0 for none. The match has been fought and scored before it is noted here; only its report
   * waits.
   */
  match = 0;
  until = 0;
}

const invitation = { desc: '联盟战烽烟又起，点此布阵，与盟友并肩出战！' };

function tick(session: Session): void {
  const fighting = session.state(Fighting);
  // Clearing the number after the report makes sure that it is sent once.
  if (fighting.match && now() >= fighting.until) {
    tellDetail(session, String(fighting.match), 0);
    fighting.match = 0;
  }
  const { isOpen, left } = seasonNow();
  // Of 540 seconds this picks 450, 350, 250, 150 and 50, one for each battle of a season. `left`
  // counts down within a phase, so without `isOpen` the 50 would also come up in the phases of 60
  // seconds.
  if (isOpen && left % 100 === 50) fightAlong(session);
  const [fellow] = fellows(session);
  if (isOpen && left === 500 && fellow && session.state(Guild).id) speakAs(session, fellow, invitation, INVITATION);
}

/** Others draw their own line-ups up; the player's is for later. */
export const fights: Feature['fights'] = { [LINE_UP]: { foes: () => [], ended: () => null } };
export const deeds: Feature['deeds'] = { guildBattle: ['参加联盟战{1}次', SCREEN] };
export const helps: Feature['helps'] = {
  26: () => [
    '会长与官员选出至少五支队伍，即可报名联盟战。',
    '征战大厅中寻找对手并开战，双方队伍依次交锋，存活队伍多者获胜。',
    '每季可开战五次，胜者得积分，败者失积分。',
    '积分最高的十六个联盟进入决赛，四轮决出魁首。',
    '赛季结束后，按排名以邮件发放奖励。',
  ],
};

guildTasks.push({ deed: 'guildBattle', times: 1, text: '参加联盟战', screen: SCREEN, reward: [ITEM_UNION_COIN, 120] });
// Shown only to a leader while matches are open, as nobody else can apply or start a battle.
// Asking for the dot may itself bring the new season in, through `warOf`.
guildDots.unionWarDot = session => {
  const { isApplied, battles } = warOf(session);
  return session.state(Guild).leads && seasonNow().isOpen && (!isApplied || battles < BATTLES);
};

export const answers: Answers = {
  CG_ASK_LOGIN: session => session.every(SECOND, () => tick(session)),

  CG_UNION_WAR_QUERY: tell,
  CG_UNION_WAR_HALL_QUERY: tellHall,

  CG_UNION_WAR_APPLIED(session) {
    // Has to come before the application is set, since a later change of season would wipe it out
    // again.
    const war = warOf(session);
    if (session.state(Guild).leads && ownTeams(session).count >= LEAST_TEAMS) war.isApplied = true;
    tell(session);
  },

  CG_UNION_WAR_SET_TEAM(session) {
    const { hidden } = warOf(session);
    const { uuids, count } = ownTeams(session);
    const teamMsg = uuids.slice(0, count).map(uuid => ({ uuid, hide: Number(hidden.includes(uuid)) }));
    session.push('GC_UNION_WAR_SET_TEAM', { teamMsg });
  },

  CG_UNION_WAR_SELECT_TEAM(session, { teamUuidStr, teamHide }) {
    // Duplicates are dropped before counting, so one team named five times isn't enough. An empty
    // string still splits into one entry and fails the same test.
    const chosen = [...new Set(teamUuidStr.split('|'))];
    if (!session.state(Guild).leads || chosen.length < LEAST_TEAMS) return;
    const hidden = chosen.filter((_, i) => teamHide[i] === 1).slice(0, HIDDEN);
    Object.assign(warOf(session), { chosen, hidden });
  },

  CG_UNION_WAR_RIVAL(session) {
    const war = warOf(session);
    const { id, leads } = session.state(Guild);
    // The present rival is left out too, so searching again always brings a different guild.
    const others = ranked(session).filter(guild => guild.id !== id && guild.id !== war.rival);
    const foe = oneOf(others);
    if (!leads || !war.isApplied || !seasonNow().isOpen) {
      tellHall(session);
      return;
    }
    war.rival = foe.id;
    session.push('GC_UNION_WAR_RIVAL', { simpleMsg: infoOf(session, foe), simpleTeam: rivalTeams(foe) });
  },

  /** A refusal shows the hall again. */
  CG_UNION_WAR_BATTLE(session) {
    const match = session.state(Guild).leads ? battle(session) : null;
    if (match) Object.assign(session.state(Fighting), { match: match.id, until: now() + FIGHTING });
    else {
      announce(session, warOf(session).rival ? '次数不足' : '尚无对手，先寻一路敌军');
      tellHall(session);
    }
  },

  CG_UNION_WAR_INVITE(session) {
    if (session.state(Guild).leads) speak(session, GUILD_CHANNEL, invitation, INVITATION);
  },

  CG_UNION_WAR_GET_INVITE(session) {
    const isMember = session.state(Guild).id > 0;
    session.push('GC_UNION_WAR_GET_INVITE', { type: isMember ? 1 : 2, str: isMember ? '' : '尚未加入联盟' });
  },

  CG_UNION_WAR_RANK_QUERY(session) {
    const rankMsg = ranked(session).map(({ id, name: unionName, banner: bannerID, score }, i) => {
      return { id, record: { srvName: SERVER, unionName, score, rank: i + 1, bannerID } };
    });
    // The id stands beside each record just for this search and is stripped before sending.
    // Without a guild there is no own rank.
    const own = rankMsg.find(({ id }) => id === session.state(Guild).id);
    session.push('GC_UNION_WAR_RANK_QUERY', { rankMsg: rankMsg.map(({ record }) => record), ownRank: own?.record });
  },

  CG_UNION_WAR_REWARD_QUERY(session) {
    const { isOpen, running, left } = seasonNow();
    // Counts the phases that still follow the current one, each of 60 seconds: six during the
    // matches, five in the rest, four in round 1 and none afterwards. With 100 seconds of matches
    // left, the season ends in 100 + 6 * 60 = 460. The 60 has to agree with the lengths set in the
    // season's own file.
    const later = isOpen ? ROUNDS + 2 : Math.max(ROUNDS + 1 - running, 0);
    session.push('GC_UNION_WAR_REWARD_QUERY', {
      curLv: rankOf(session),
      leftTime: left + later * 60,
      reward: tiers.map(items => ({ item: records(items) })),
    });
  },

  CG_UNION_WAR_REPLAY_QUERY(session) {
    const guilds = ranked(session);
    session.push('GC_UNION_WAR_REPLAY_QUERY', {
      replayData: session.state(War).matches.map(({ id, guild, won, score }) => {
        const { name = '', banner = 0 } = guilds.find(each => each.id === guild) ?? {};
        return { vestId: String(id), bannerID: banner, serName: SERVER, result: Number(won), name, score };
      }),
    });
  },

  CG_UNION_WAR_REPLAY_DETAIL_QUERY: (session, { vestId, flag }) => tellDetail(session, vestId, flag),

  CG_UNION_WAR_REPLAY_PLAY(session, { vestId, index }) {
    // The client counts bouts from 1. An unknown match or a number out of range gives undefined,
    // and nothing is played.
    const bout = find(session, vestId)?.outcome.bouts[index - 1];
    if (bout) play(session, fight(...bout.replay), { type: LINE_UP, isVideo: 1, panelIDs: [SCREEN] });
  },

  CG_UNION_WAR_FINAL_RECORD_QUERY(session, { flag }) {
    const { season, running } = seasonNow();
    // `flag` is the round asked for. One that isn't over yet gets an empty list, so no result
    // leaks out early.
    const pairs = flag < running ? (finalOf(session)[flag - 1] ?? []) : [];
    // The `vestId` is what `find` takes apart later, so both must keep the order of season, round
    // and place, with places counted from 0.
    const finalResult = pairs.map(({ guilds: [one, other], outcome: { won } }, i) => ({
      ourUnion: summary(one, Number(won)),
      enemyUnion: summary(other, Number(!won)),
      vestId: `${season}-${flag}-${i}`,
    }));
    session.push('GC_UNION_WAR_FINAL_RECORD_QUERY', { flag, finalResult });
  },
};
