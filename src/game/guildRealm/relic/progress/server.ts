import type { Pieces, Session } from '../../../../../server';
import { now } from '../../../../../server/clock';
import { heroRecord, ownPower, ownStrength, Roster } from '../../../../../server/roster';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { season } from '../../server';
import { CellState } from '../cells';
import { entered } from '../layers';

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_HUFU_COIN, ITEM_GOLD, ITEM_JINJIEGUO, ITEM_DIAOXIANGZHILING } = ItemDefine;

export const MOST_STAMINA = 60;
/** It grows by so much after so many seconds. */
const GROWTH = { by: 5, every: 60 };

const finds: Pieces = [
  [ITEM_GOLD, 4000],
  [ITEM_UNION_COIN, 40],
  [ITEM_JINJIEGUO, 50],
  [111, 20],
  [116, 20],
  [ITEM_DIAOXIANGZHILING, 1],
  [ITEM_HUFU_COIN, 60],
  [113, 5],
  [ITEM_ZUANSHI, 20],
];

/** How far the player has come, and how his heroes fare. */
export class Relic {
  static readonly kept = 'guildRelic';
  season = 0;
  /** How many he has begun: no two hold the same. */
  number = 0;
  layer = 1;
  /** By their places, from 0 on. */
  cells: number[] = [];
  /** His heroes by place; empty until he has chosen them. */
  team: number[] = [];
  /** What is left of each who was hurt, as a share of his life; and of the enemies, by cell. */
  life = new Map<number, number>();
  foes = new Map<number, number>();
  /** The player's when the season began, by which his enemies are measured. */
  power = 0;
  stamina = MOST_STAMINA;
  grewAt = 0;
  isCleared = false;

  enter(layer: number): void {
    this.layer = layer;
    this.cells = entered(layer);
    this.foes = new Map();
  }
}

/** In a new season the heroes have rested. What isn't cleared waits for them; else there is a new relic, and a new team. */
export function relicOf(session: Session): Relic {
  const relic = session.state(Relic);
  const { number } = season(session);
  if (relic.season !== number) {
    if (relic.season === 0 || relic.isCleared) {
      relic.number = relic.number + 1;
      relic.team = [];
      relic.isCleared = false;
      relic.enter(1);
    }
    relic.season = number;
    relic.life = new Map();
    relic.power = 0;
    relic.stamina = MOST_STAMINA;
    relic.grewAt = now();
  }
  relic.power ||= ownPower(session);
  const times = Math.floor((now() - relic.grewAt) / GROWTH.every);
  relic.grewAt += times * GROWTH.every;
  relic.stamina = Math.max(relic.stamina, Math.min(relic.stamina + times * GROWTH.by, MOST_STAMINA));
  return relic;
}

export const stateOf = (session: Session, id: number): number => relicOf(session).cells[id - 1] ?? CellState.EMPTY;
export const findAt = ({ number, layer }: Relic, place: number) => finds[(number + 3 * layer + place) % finds.length];

/** In how many seconds stamina grows; 0 when there is no room for more. */
export const untilGrowth = ({ stamina, grewAt }: Relic): number =>
  stamina < MOST_STAMINA ? Math.max(grewAt + GROWTH.every - now(), 1) : 0;

/** His heroes, with the life that is left to them. */
export function teamOf(session: Session) {
  const { team, life } = relicOf(session);
  return team.flatMap(index => {
    const hero = session.state(Roster).get(index);
    if (!hero) return [];
    const hpMax = ownStrength(session, hero).hp;
    return { ...heroRecord(session, hero), hpMax, hp: Math.ceil(hpMax * (life.get(index) ?? 1)) };
  });
}

export const isFallen = (session: Session): boolean => teamOf(session).every(({ hp }) => hp === 0);
