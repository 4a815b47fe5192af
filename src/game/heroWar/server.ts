import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { attrList } from '../../../server/attributes';
import { charge, give, records } from '../../../server/bag';
import { type Battle, fight, type Side } from '../../../server/battle';
import { now, thisWeek, today } from '../../../server/clock';
import { did } from '../../../server/deeds';
import { fighterRecord } from '../../../server/others';
import { ownRole } from '../../../server/player';
import { shuffled } from '../../../server/random';
import { near } from '../../../server/ranking';
import { heroFighter } from '../../../server/sides';
import { heroes, heroOf, petAttack, pets, powerOf, rival, roleOf, strengthOf, sturdiness } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { SEPARATOR } from '../../net/separators';
import { showBattle } from '../battle/server';
import { petRecordAt } from '../god/server';
import { skillsOf, staticRecord } from '../hero/training/server';
import { isQuick, lineUpRecord } from '../lineup/server';
import { send } from '../mail/server';

const { ITEM_FOG, ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;
const PANEL = 4000;
const COMBAT = 52;

/** Level and stars of all heroes and pets here, whoever leads them. */
const LEVEL = 100;
const STARS = 6;
const SQUAD = 6;
const BENCH = 2;
const MOST_WINS = 8;
const MOST_LOSSES = 3;
const OFFERED = 4;
const FIGHTS = 20;

/** The three who have won most often can be honoured. */
const PLACES = [1, 2, 3];
const forHonour: Pieces = [[ITEM_GOLD, 5000]];

interface Fought {
  id: string;
  /** Number of the other player. */
  rival: number;
  won: boolean;
  /** Wins of the run so far, or losses when it was lost. */
  score: number;
  time: number;
  replay: Battle['replay'];
}

interface Foe {
  /** Number of the player. */
  rival: number;
  squad: number[];
  pet: number;
}

/** Just fought, and to be shown for the first time: the player may want to see the result alone. */
class Fresh {
  fight = '';
}

/** A run ends with the eighth win or the third loss. */
export class HeroWar {
  static readonly kept = 'heroWar';
  /** Numbers of the heroes, those of the squad by place. */
  squad: number[] = [];
  bench: number[] = [];
  pet = 0;
  /** The heroes or pets of whom the player may have one. */
  offer: number[] = [];
  wins = 0;
  losses = 0;
  /** Boxes that he has opened. */
  taken: number[] = [];
  /** Whom he meets next. He stays until they have fought. */
  foe: Foe[] = [];
  fights: Fought[] = [];
  lastFight = 0;
  /** When the run began, and how often he has paid for another one on that day. */
  day = today();
  resets = 0;
  /** Places that he has honoured today. */
  honoured: number[] = [];
  honouredOn = 0;
}

const isOver = ({ wins, losses }: HeroWar) => wins >= MOST_WINS || losses >= MOST_LOSSES;
const isComplete = ({ squad, pet }: HeroWar) => squad.length === SQUAD && pet > 0;
const readyBoxes = ({ wins, taken }: HeroWar) => boxes.flatMap((_, i) => (i < wins && !taken.includes(i + 1) ? i + 1 : []));

/** What the boxes hold, for one win to eight. */
const boxes = Array.from(
  { length: MOST_WINS },
  (_, i): Pieces => [
    [ITEM_FOG, 60 + 20 * i],
    [ITEM_GOLD, 3000 + 1000 * i],
    ...(i === MOST_WINS - 1 ? [[ITEM_ZUANSHI, 60] as const] : []),
  ],
);

/** The first run of a day costs nothing. */
const priceOf = ({ resets }: HeroWar): Pieces => [[ITEM_ZUANSHI, 50 * Math.min(resets + 1, 4)]];

function begin(war: HeroWar): void {
  const { squad, bench, offer, taken, foe } = new HeroWar();
  Object.assign(war, { squad, bench, offer, taken, foe, pet: 0, wins: 0, losses: 0 });
}

/** As it stands today: a run that was over yesterday has given way to a new one. */
function warOf(session: Session): HeroWar {
  const war = session.state(HeroWar);
  if (war.day === today()) return war;
  if (isOver(war)) {
    const left = readyBoxes(war).flatMap(box => boxes[box - 1]);
    if (left.length > 0) send(session, '沙场点将奖励', '昨日的战绩已经封存，尚未开启的宝箱在此，请查收。', left);
    begin(war);
  }
  war.day = today();
  war.resets = 0;
  return war;
}

// The heroes to choose from.

/** Great ones and good ones in turn, so that the choice is one between equals. */
const gradeOf = (pick: number) => 5 - (pick % 2);

const draw = (pick: number, without: readonly number[], count: number): number[] =>
  shuffled(heroes.filter(({ id, grade }) => grade === gradeOf(pick) && !without.includes(id)))
    .slice(0, count)
    .map(({ id }) => id);

/** What the player may choose from now; it stays the same until he has chosen. Empty when there is nothing. */
function offerOf(war: HeroWar): number[] {
  const { squad, bench, pet, losses, offer } = war;
  if (offer.length > 0) return offer;
  const known = [...squad, ...bench];
  if (squad.length < SQUAD) war.offer = draw(squad.length, known, OFFERED);
  else if (pet === 0) war.offer = shuffled(pets.map(({ id }) => id)).slice(0, OFFERED);
  else if (!isOver(war) && bench.length < Math.min(losses, BENCH)) war.offer = draw(0, known, OFFERED);
  return war.offer;
}

// Both sides.

const isPet = (id: number) => pets.some(pet => pet.id === id);
const petOf = (id: number) => pets.find(pet => pet.id === id)!;
const petNet = (id: number) => ({ ...petRecordAt(petOf(id), { lv: LEVEL, star: STARS }), status: 1 });

/** `index` tells the heroes of a player apart. */
const heroNet = (id: number, index: number) => fighterRecord(heroFighter(heroOf(id), index, LEVEL, STARS));

function sideOf(role: Side['role'], squad: readonly number[], pet: number, level = LEVEL): Side {
  const { id, body, camp } = petOf(pet);
  return {
    role,
    fighters: squad.map((hero, i) => heroFighter(heroOf(hero), i + 1, level, STARS)),
    pet: { body: Number(body), head: id, camp, lv: level, atk: petAttack(petOf(pet), level, STARS) },
  };
}

/** The power is that of the heroes and the pet who fight, not that of all whom the player has. */
const sideNet = (side: Side) => ({
  ...lineUpRecord(side),
  zhandouli: side.fighters.reduce((sum, fighter) => sum + powerOf(fighter), 0) + (side.pet?.atk ?? 0) * 3,
});

const ownSide = (session: Session, { squad, pet }: HeroWar) => sideOf(ownRole(session), squad, pet);

/** The better the player does, the better are those whom he meets. */
const levelOfFoe = ({ wins }: HeroWar) => LEVEL - 6 + 2 * wins;
const foeSide = (war: HeroWar, { rival: number, squad, pet }: Foe) => sideOf(roleOf(rival(number)), squad, pet, levelOfFoe(war));

function match(session: Session, war: HeroWar): Foe {
  const [known] = war.foe;
  if (known) return known;
  const squad: number[] = [];
  for (let pick = 0; pick < SQUAD; pick++) squad.push(...draw(pick, squad, 1));
  const foe = {
    rival: shuffled(near(session, 20))[0].number,
    squad: squad
      .map(heroOf)
      .sort((a, b) => sturdiness(b) - sturdiness(a))
      .map(({ id }) => id),
    pet: shuffled(pets)[0].id,
  };
  war.foe = [foe];
  return foe;
}

const roleNet = (number: number) => ({ role: roleOf(rival(number)), svrName: `S${1 + (number % 8)}` });
const ownNet = (session: Session) => ({ role: ownRole(session), svrName: '本地' });

// The best heroes of the week.

function bestHeroes(session: Session) {
  const great = heroes.filter(({ grade }) => grade === 5);
  const honoured = honouredBy(session);
  return PLACES.map((place, i) => {
    const { id } = great[(thisWeek() * 7 + i * 11) % great.length];
    const totalWin = 860 - 130 * i + ((today() * 37 + i * 13) % 90);
    const isHonoured = honoured.includes(place);
    return {
      hero: heroNet(id, place),
      totalWin,
      totalFight: Math.round(totalWin * 1.4),
      isMoBai: Number(isHonoured),
      beiMoBai: 240 - 60 * i + (today() % 40) + Number(isHonoured),
    };
  });
}

function honouredBy(session: Session): number[] {
  const war = session.state(HeroWar);
  if (war.honouredOn !== today()) {
    war.honoured = [];
    war.honouredOn = today();
  }
  return war.honoured;
}

const canHonour = (session: Session) => honouredBy(session).length < PLACES.length;

// What the client is told.

function tellRun(session: Session): void {
  const war = warOf(session);
  session.push('GC_HEROWAR_WINS_QUERY', {
    winReward: boxes.map((box, i) => ({
      state: war.taken.includes(i + 1) ? 2 : Number(i < war.wins),
      items: records(box),
    })),
    winCnt: war.wins,
    losCnt: war.losses,
    state: Number(isOver(war)),
    role: ownNet(session),
    reviveCost: isOver(war) ? records(priceOf(war)) : [],
  });
}

function tellLineUp(session: Session): void {
  const { squad, bench, pet } = warOf(session);
  session.push('GC_HEROWAR_BUZHEN', {
    heros: squad.map((id, i) => heroNet(id, i + 1)),
    herosBench: bench.map((id, i) => heroNet(id, SQUAD + i + 1)),
    pets: pet ? [petNet(pet)] : [],
  });
}

/** Which panel the client shows follows from the later of the two. */
function tellAll(session: Session): void {
  tellRun(session);
  tellLineUp(session);
}

export const shortcuts: Feature['shortcuts'] = {
  [PANEL]: {
    name: '沙场点将',
    icon: 29,
    place: 12,
    level: 45,
    red: session => readyBoxes(session.state(HeroWar)).length > 0 || canHonour(session),
  },
};

export const deeds: Feature['deeds'] = { heroWar: ['沙场点将出战{1}次', PANEL, 1] };
export const path: Feature['path'] = [[45, 'heroWar', 1, '沙场点将，挑选六将迎战一场']];

export const helps: Feature['helps'] = {
  125: () => [
    '先从军中送来的武将里逐一挑选六名，再请一位神仙同行。所有武将等级相同，胜负只看阵容。',
    '对手也是这样挑选的主公。开战前可调整站位，同阵营的武将越多，阵法加成越高。',
    '每胜一场开启一个宝箱，共八个；败满三场，本轮即告结束。',
    '前两次落败后，各可挑选一名候补武将，在布阵时替换上场。',
    '每日首轮免费，之后可花费元宝重新点将。尚未开启的宝箱须先领取。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const flags = () => Number(canHonour(session)) << 1;
    session.push('GC_HEROWAR_REDS', { flag: flags() });
    session.watch(flags, flag => session.push('GC_HEROWAR_REDS', { flag }));
    // At midnight a run that is over gives way to a new one, also before the player's eyes.
    session.watch(
      () => warOf(session).day,
      () => tellAll(session),
    );
  },

  CG_HEROWAR_WINS_QUERY: tellAll,

  /** With nothing to choose from there is no answer: an empty offer would take the place of the run. */
  CG_HEROWAR_CHOOSE_HERO_QUERY(session) {
    const war = warOf(session);
    const offer = offerOf(war);
    if (offer.length === 0) return;
    session.push(
      'GC_HEROWAR_CHOOSE_HERO_QUERY',
      isPet(offer[0]) ? { pets: offer.map(petNet) } : { heros: offer.map((id, i) => heroNet(id, SQUAD + BENCH + i + 1)) },
    );
  },

  CG_HEROWAR_CHOOSE_HERO_DO(session, { heroID, petID }) {
    const war = warOf(session);
    const chosen = heroID || petID;
    if (!war.offer.includes(chosen)) return;
    war.offer = [];
    if (isPet(chosen)) war.pet = chosen;
    else (war.squad.length < SQUAD ? war.squad : war.bench).push(chosen);
    tellLineUp(session);
  },

  CG_HEROWAR_HEROS_DYNAMIC_QUERY(session, { id }) {
    if (!heroes.some(hero => hero.id === id)) return;
    const { atk, def, hp, speed } = strengthOf(heroOf(id), LEVEL, STARS);
    const dataSimple = heroNet(id, 0);
    const { quality, zhandouli } = dataSimple;
    session.push('GC_HEROWAR_HEROS_DYNAMIC_QUERY', {
      dataSimple,
      dataDynamic: {
        id,
        lv: LEVEL,
        quality,
        head: id,
        zhandouli,
        attrs: attrList({ ATK: atk, HP: hp, DEF: def, DEF_SHOW: def, SPEED: speed }),
        ...skillsOf({ id, star: STARS }),
      },
      dataStatic: staticRecord(id),
    });
  },

  CG_HEROWAR_BOX_GET(session, { id }) {
    const war = warOf(session);
    if (!readyBoxes(war).includes(id)) return;
    war.taken.push(id);
    give(session, boxes[id - 1]);
    session.push('GC_HEROWAR_BOX_GET', { id });
  },

  CG_HEROWAR_WINS_REVIVE_DO(session) {
    const war = warOf(session);
    if (!isOver(war) || readyBoxes(war).length > 0 || !charge(session, priceOf(war))) return;
    war.resets++;
    begin(war);
    tellAll(session);
  },

  CG_HEROWAR_MATCH_ROLE(session) {
    const war = warOf(session);
    if (isOver(war) || !isComplete(war)) return;
    const foe = match(session, war);
    session.push('GC_HEROWAR_MATCH_ROLE', {
      attacker: sideNet(ownSide(session, war)),
      defender: sideNet(foeSide(war, foe)),
      role: [ownNet(session), roleNet(foe.rival)],
    });
  },

  /** The same heroes in other places. */
  CG_HEROWAR_CHANGE_BUZHEN(session, { heroIDList }) {
    const war = warOf(session);
    const all = [...war.squad, ...war.bench];
    const squad = all.filter(id => heroIDList.includes(id));
    if (heroIDList.length !== SQUAD || squad.length !== SQUAD) return;
    war.squad = [...heroIDList];
    war.bench = all.filter(id => !heroIDList.includes(id));
    tellLineUp(session);
  },

  CG_HEROWAR_MATCH_DO(session) {
    const war = warOf(session);
    const [foe] = war.foe;
    if (!foe || isOver(war) || !isComplete(war)) return;
    const { won, replay } = fight(ownSide(session, war), foeSide(war, foe), Date.now());
    war.foe = [];
    const score = won ? ++war.wins : ++war.losses;
    const fought = { id: String(++war.lastFight), rival: foe.rival, won, score, time: now(), replay };
    session.state(Fresh).fight = fought.id;
    war.fights = [fought, ...war.fights].slice(0, FIGHTS);
    did(session, 'heroWar');
    session.push('GC_HEROWAR_MATCH_DO', { role: roleNet(foe.rival), vestID: fought.id });
  },

  CG_HEROWAR_COMBAT_REPEAT(session, { vestID }) {
    const fought = session.state(HeroWar).fights.find(({ id }) => id === vestID);
    if (!fought) return;
    const { won, score, replay } = fought;
    const fresh = session.state(Fresh);
    const isFresh = fresh.fight === vestID;
    fresh.fight = '';
    const param = `${score}|${won ? MOST_WINS : MOST_LOSSES}`;
    const finish = { type: COMBAT, isVideo: Number(!isFresh), param };
    showBattle(session, fight(...replay), finish, isFresh && isQuick(session, COMBAT));
  },

  CG_HEROWAR_RECORD_QUERY(session) {
    const record = session.state(HeroWar).fights.map(({ id, rival, won, time }) => ({
      index: Number(id),
      target: roleNet(rival),
      isWin: Number(won),
      vestID: id,
      ts: time,
    }));
    session.push('GC_HEROWAR_RECORD_QUERY', { record });
  },

  CG_HEROWAR_HEROS_TOP3: session => session.push('GC_HEROWAR_HEROS_TOP3', { heros: bestHeroes(session) }),

  CG_HEROWAR_MOBAI(session, { rank }) {
    const honoured = honouredBy(session);
    if (!PLACES.includes(rank) || honoured.includes(rank)) return;
    honoured.push(rank);
    give(session, forHonour);
    session.push('GC_HEROWAR_MOBAI', { rank });
    const { hero } = bestHeroes(session)[rank - 1];
    announce(session, ['向{1}致以敬意，获得银两{2}', hero.name, forHonour[0][1]].join(SEPARATOR));
  },
};
