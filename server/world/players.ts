import { epochs } from './epochs';
import { guilds } from './guilds';
import { type Hero, heroes, powerOf, type Strength, strengthOf } from './heroes';

export const PLAYERS = 128;

/** Others have gear, mounts and all the rest as well: the longer they have played, the more it makes of their heroes. */
export function strengthOfRival(hero: Hero, lv: number, star: number): Strength {
  const { speed, ...strength } = strengthOf(hero, lv, star);
  const share = 1 + 3 * (lv / 200) ** 2;
  const [atk, def, hp] = [strength.atk, strength.def, strength.hp].map(value => Math.round(value * share));
  return { atk, def, hp, speed };
}

/** One of the other players: all of him follows from his number. 1 is the strongest. */
export interface Rival {
  number: number;
  uuid: string;
  name: string;
  /** Number of his guild, whose strongest member leads it. */
  guild: number;
  sex: '男' | '女';
  lv: number;
  /** His picture and his figure are those of his best hero. */
  head: number;
  body: string;
  lineUp: { hero: Hero; pos: number; lv: number; star: number }[];
  power: number;
}

const known = new Map<number, Rival>();

export function rival(number: number): Rival {
  if (!Number.isInteger(number) || number < 1 || number > PLAYERS) throw new Error(`There is no player ${number}`);
  let one = known.get(number);
  if (!one) known.set(number, (one = make(number)));
  return one;
}

/** The player whom a message names; none where it means the one who asks, or nobody. */
export function rivalOf(uuid: string): Rival | null {
  const number = Number(/^rival-(\d{1,3})$/.exec(uuid)?.[1]);
  return number >= 1 && number <= PLAYERS ? rival(number) : null;
}

function make(number: number): Rival {
  const guild = guilds[(number - 1) % guilds.length];
  const lv = Math.max(1, Math.round(200 * 0.967 ** number));
  const star = Math.min(1 + Math.floor(lv / 16), 13);
  const lineUp = chosen(number).map((hero, i) => ({ hero, pos: i + 1, lv, star }));
  const best = [...lineUp].sort((a, b) => b.hero.grade - a.hero.grade)[0].hero;
  return {
    number,
    uuid: `rival-${number}`,
    guild: guild.id,
    lv,
    lineUp,
    name: guild.members[Math.floor((number - 1) / guilds.length)],
    sex: best.sex,
    head: best.icon,
    body: best.body,
    power: lineUp.reduce((sum, { hero }) => sum + powerOf(strengthOfRival(hero, lv, star)), 0),
  };
}

/** The first rank that lets him have his level. */
const epochOf = (level: number) => 1 + ((epochs.findIndex(epoch => epoch.level >= level) + epochs.length) % epochs.length);

/** How others see him. */
export function roleOf({ uuid, lv, head, body, name, power, guild, sex, number }: Rival) {
  return {
    uuid,
    lv,
    head,
    body,
    name,
    zhandouli: power,
    sex: sex === '女' ? 2 : 1,
    identity: String(10_000 + number),
    unionUuid: `guild-${guild}`,
    unionName: guilds[guild - 1].name,
    headFrame: 1,
    maxLv: lv,
    epoch: epochOf(lv),
    flower: lv * 1300 + number,
    svrIndex: 1,
    svrName: '',
  };
}

function lowestGrade(number: number): number {
  if (number < 40) return 5;
  if (number < 80) return 4;
  return number < 110 ? 3 : 2;
}

/** Six heroes, the sturdy ones in front. Strong players have the better ones. */
function chosen(number: number): Hero[] {
  const lowest = lowestGrade(number);
  const pool = heroes.filter(({ grade }) => grade >= lowest && grade <= lowest + 1);
  // A step without common factors meets nobody twice.
  const step = [7, 11, 13].find(step => pool.length % step !== 0)!;
  const six = Array.from({ length: 6 }, (_, i) => pool[(number * 5 + i * step) % pool.length]);
  return six.sort((a, b) => sturdiness(b) - sturdiness(a));
}

/** Shieldmen stand before spearmen, then come cavalry and bowmen. */
export const sturdiness = ({ army }: Pick<Hero, 'army'>): number => [0, 2, 1, 3][army - 1];
