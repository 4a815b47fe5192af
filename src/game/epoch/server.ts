/*
 * Keeps the lord's rank: what the next promotion asks for, what it pays, the daily pay, the reward
 * for sharing and the peak board. The rank itself lives in Player, what has been claimed in
 * Career, and how things stand is worked out from both whenever it is needed. Requests check that
 * status first, then note the claim, give the reward and tell the client anew. In every status 0
 * means not reached, 1 ready to claim and 2 taken.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { give, records, summed } from '../../../server/bag';
import { today } from '../../../server/clock';
import { did, done, reached } from '../../../server/deeds';
import { isIn } from '../../../server/host';
import { Player } from '../../../server/player';
import { epochs, roleOf } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { stagesWon } from '../campaign/server';
import { worthOf } from '../city/server';
import { BillboardDefine } from '../ranking/BillboardDefine';
import { arrivedAt } from '../ranking/server';
import { tellRole } from '../roleSystem/server';
import { learntBy } from '../technology/server';
import { Need } from './needs';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_SPEEDCARD, ITEM_ZHAOJINLIN, ITEM_YINGHUN, ITEM_JINJIEGUO } = ItemDefine;
const SETTLING = 322;
const GRADES = 10;
/**
 * The deed under which the daily pay is noted; telling and paying must use the same one.
 */
const PAY = 'pay';
/** Up to this rank the player is lord of a village. */
const VILLAGE = 2;
const forSharing: Pieces = [
  [ITEM_ZUANSHI, 50],
  [ITEM_SPEEDCARD, 5],
];

/**
 * One thing that a promotion asks for: held counts what the player has now, need names the
 * threshold in the rank's needs, and field is the key under which the client is told of it. The
 * reward depends on the grade of the present rank, not of the next.
 */
interface Requirement {
  id: number;
  field: 'ech' | 'eco' | 'pop' | 'terr' | 'mili';
  need: keyof (typeof epochs)[number]['needs'];
  held(session: Session): number;
  reward(group: number): Pieces;
}

const requirements: readonly Requirement[] = [
  {
    id: Need.KEJI,
    field: 'ech',
    need: 'techs',
    held: session => learntBy(session).length,
    reward: group => [[ITEM_SPEEDCARD, 5 + 5 * group]],
  },
  {
    id: Need.JINGJI,
    field: 'eco',
    need: 'output',
    held: worthOf,
    // Triples with each grade up to the sixth: 135,000 in grade 3, and 3,645,000 from grade 6 on.
    reward: group => [[ITEM_GOLD, 5000 * 3 ** Math.min(group, 6)]],
  },
  {
    id: Need.RENKOU,
    field: 'pop',
    need: 'people',
    // An attribute that is not there yet counts as 0.
    held: session => session.state(Player).attrs.POP ?? 0,
    reward: group => [[SETTLING, 2 * group]],
  },
  {
    id: Need.LINGTU,
    field: 'terr',
    need: 'land',
    held: session => session.state(Player).attrs.EXP ?? 0,
    reward: group => [[ITEM_ZUANSHI, 30 * group]],
  },
  { id: Need.JUNSHI, field: 'mili', need: 'stage', held: stagesWon, reward: group => [[ITEM_YINGHUN, 100 * group]] },
];

/** What the player has taken on his way up. */
class Career {
  static readonly kept = 'career';
  /** Rewards of the next promotion's requirements, by their numbers. */
  taken: number[] = [];
  /** Grades of the peak board. */
  grades: number[] = [];
  /** There is something for sharing the news of the last promotion. */
  isShareDue = false;

  begin(session: Session): void {
    const { epoch } = session.state(Player);
    reached(session, 'rank', epoch);
    // A player who is not new has the grades below his own marked as taken, so that they cannot be
    // claimed afterwards. In grade 3 these are 1 and 2, while 3 stays open.
    if (!session.isNew) for (let grade = 1; grade < epochs[epoch - 1].group; grade++) this.grades.push(grade);
  }
}

const rankOf = (session: Session) => epochs[session.state(Player).epoch - 1];

/** How the next promotion's requirements stand. What was once met and paid for stays met. */
function progressOf(session: Session) {
  const { needs, group } = rankOf(session);
  const { taken } = session.state(Career);
  return requirements.map(({ id, field, need, held, reward }) => {
    const cur = held(session);
    // Taken goes before the comparison, so a count that falls later does not undo a requirement
    // that has been paid.
    const status = taken.includes(id) ? 2 : Number(cur >= needs[need]);
    // The share is capped at 1, so that plenty of one thing cannot make up for a lack of another
    // in the total. The division is reached only while the count is below the need.
    return { id, field, cur, status, reward: reward(group), share: status > 0 ? 1 : cur / needs[need] };
  });
}

/**
 * The first check also protects rise, which reads the entry of the next rank and would find none
 * after the last.
 */
export const mayRise = (session: Session): boolean =>
  session.state(Player).epoch < epochs.length && progressOf(session).every(({ status }) => status > 0);

const gradeReward = (grade: number): Pieces => [[ITEM_ZUANSHI, 100 * grade]];
const gradeBonus = (grade: number): Pieces => [
  [ITEM_ZHAOJINLIN, 2 * grade],
  [ITEM_JINJIEGUO, 100 * grade],
];

/**
 * Any grade up to his own can be claimed, also one that he passed some ranks ago.
 */
function gradeStatus(session: Session, grade: number): number {
  if (session.state(Career).grades.includes(grade)) return 2;
  return Number(rankOf(session).group >= grade);
}

const grades = Array.from({ length: GRADES }, (_, i) => i + 1);

function tellBoard(session: Session): void {
  const list = grades.map(grade => {
    // A grade has three ranks and is shown by its first one: grade 3 reads index 6, which is rank
    // 7.
    const { position, grade: name } = epochs[3 * grade - 3];
    // The first to arrive gives the face and the time; with nobody there the time is 0 and
    // roleBase is empty. The number left never goes below 5: after 97 arrivals it is 5, not 3.
    const there = arrivedAt(grade);
    return {
      id: grade,
      billType: BillboardDefine.ROLE_EPOCH1 + grade - 1,
      name: position,
      grade: name,
      time: there[0]?.time ?? 0,
      roleBase: there.slice(0, 1).map(({ rival }) => roleOf(rival)),
      reward: records(gradeReward(grade)),
      cpReward: records(gradeBonus(grade)),
      status: gradeStatus(session, grade),
      leftCnt: Math.max(100 - there.length, 5),
    };
  });
  session.push('GC_BUSINESS_EPOCH_BILLBOARD', { list });
}

function tell(session: Session): void {
  const { epoch } = session.state(Player);
  const { group, ingots } = rankOf(session);
  const progress = progressOf(session);
  const canRise = mayRise(session);
  // Progress is sent in ten-thousandths: four requirements met and the fifth half done make 4.5 /
  // 5, so 9000. The zone is 1000 up to rank 2, 2000 at rank 3 and stays at 4000 from rank 7 on.
  // The status out here is 1 while today's pay is still waiting.
  session.push('GC_BUSINESS_EPOCH_QUERY', {
    curEpoch: epoch,
    curGroup: group,
    isCanUpEpoch: Number(canRise),
    curProgress: Math.floor((progress.reduce((sum, { share }) => sum + share, 0) / progress.length) * 10_000),
    ...Object.fromEntries(progress.map(({ field, cur, status, reward }) => [field, [{ cur, status, item: records(reward) }]])),
    // The village fills one screen.
    zone: epoch <= VILLAGE ? 1000 : Math.min(500 + 500 * epoch, 4000),
    status: Number(!done(session, PAY, 'today')),
    dayReward: records([[ITEM_ZUANSHI, ingots]]),
    isDot: Number(canRise || progress.some(({ status }) => status === 1)),
    billboardDot: Number(grades.some(grade => gradeStatus(session, grade) === 1)),
  });
}

/**
 * Moves the player up one rank and pays for it. It does not check the requirements itself, so
 * mayRise must have said yes. What is unclaimed has to be gathered first, because progressOf reads
 * both the rank and the taken list, which change further down; these rewards are therefore still
 * those of the old grade.
 */
function rise(session: Session): void {
  const player = session.state(Player);
  const career = session.state(Career);
  // Of the requirements that he has met as well.
  const unclaimed = progressOf(session).flatMap(({ status, reward }) => (status === 1 ? reward : []));
  const epoch = player.epoch + 1;
  const { group, ingots } = epochs[epoch - 1];
  // The rest goes by the new rank: reaching rank 4, in grade 2, brings 3 of ITEM_ZHAOJINLIN and
  // 40,000 gold. An item can occur twice here, as ITEM_ZUANSHI does when the land reward is
  // unclaimed.
  const reward = summed([[ITEM_ZUANSHI, 5 * ingots], [ITEM_ZHAOJINLIN, 1 + group], [ITEM_GOLD, 20_000 * group], ...unclaimed]);
  player.epoch = epoch;
  // The same five numbers return for the next promotion; left in the list, they would count as met
  // at once.
  career.taken = [];
  reached(session, 'rank', epoch);
  give(session, reward);
  tellRole(session);
  tell(session);
  // Elsewhere is nobody to share the news with.
  career.isShareDue = epoch > VILLAGE && isIn(session, 'vellumor');
  // The client is only shown this; it is given when he asks for it with the share request.
  const shareReward = career.isShareDue ? records(forSharing) : [];
  session.push('GC_BUSINESS_EPOCH_UP', { epoch, shareReward, reward: records(reward) });
}

/** His heroes fight the better the higher their lord stands. */
export const sharedBonuses: Feature['sharedBonuses'] = session => {
  const { bonus } = rankOf(session);
  return { ATK_RATE: bonus, HP_RATE: bonus };
};

export const deeds: Feature['deeds'] = { rank: ['官职晋升至第{1}阶', 8012] };
export const path: Feature['path'] = [
  [9, 'rank', 2, '政绩斐然，晋升为亭长'],
  [21, 'rank', 3, '再接再厉，晋升为啬夫'],
  // Without it nobody rises beyond these levels.
  [45, 'rank', 4, '缉盗安民，晋升为县尉'],
  [60, 'rank', 5, '治县有方，晋升为县丞'],
  [70, 'rank', 6, '执掌一县，晋升为县令'],
  [80, 'rank', 7, '名动郡中，晋升为督邮'],
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Tells once at login; the watch then repeats it when the day, the rank or a status changes.
    tell(session);
    // The numbers grow all the time; what follows from them changes now and then. Each day has its pay.
    session.watch(
      () => [today(), session.state(Player).epoch, mayRise(session), progressOf(session).map(({ status }) => status)],
      () => tell(session),
    );
  },

  CG_BUSINESS_EPOCH_QUERY: tell,

  CG_BUSINESS_EPOCH_UP(session) {
    if (mayRise(session)) rise(session);
    else announce(session, session.state(Player).epoch < epochs.length ? '五项政绩全部达成，方可晋升' : '主公已位极人臣');
  },

  CG_BUSINESS_EPOCH_GET(session, { id }) {
    // The number comes from the client. An unknown one, an unmet requirement and one already paid
    // all end here without an answer.
    const due = progressOf(session).find(one => one.id === id && one.status === 1);
    if (!due) return;
    session.state(Career).taken.push(id);
    give(session, due.reward);
    // Told after the number is noted, so that the client sees status 2 and the red dot is worked
    // out afresh.
    tell(session);
  },

  CG_BUSINESS_EPOCH_SHARE_GET(session) {
    const career = session.state(Career);
    if (career.isShareDue) give(session, forSharing);
    // Cleared at the first request, so a repeated one gives nothing.
    career.isShareDue = false;
  },

  /** What his rank pays each day. */
  CG_BUSINESS_EPOCH_GET_DAYREWARD(session) {
    // One pay a day whatever the rank: who claims and then rises gets the higher pay from the next
    // day on.
    if (done(session, PAY, 'today')) return;
    did(session, PAY);
    give(session, [[ITEM_ZUANSHI, rankOf(session).ingots]]);
    tell(session);
  },

  CG_BUSINESS_EPOCH_BILLBOARD: tellBoard,

  CG_BUSINESS_EPOCH_BILLBOARD_GET(session, { id }) {
    const status = gradeStatus(session, id);
    // During tutorials the client has a button for each grade.
    if (status !== 1) return announce(session, status === 2 ? '已领取' : '晋升至此官品后方可领取');
    session.state(Career).grades.push(id);
    give(session, [...gradeReward(id), ...gradeBonus(id)]);
    tellBoard(session);
    // The red dot for the board is part of the general state, so that has to be sent as well as
    // the board.
    tell(session);
  },
};
