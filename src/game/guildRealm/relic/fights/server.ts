import type { Pieces, Session } from '../../../../../server';
import { give } from '../../../../../server/bag';
import type { Battle, Side } from '../../../../../server/battle';
import { did } from '../../../../../server/deeds';
import { Player } from '../../../../../server/player';
import { rivals } from '../../../../../server/ranking';
import { Roster } from '../../../../../server/roster';
import { bossSide, monsterSide, ofPower, powerOfSide, rivalSide, wounded } from '../../../../../server/sides';
import { CombatDefine } from '../../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { Guild } from '../../../guild/members/server';
import { sidesOf } from '../../../lineup/server';
import { gather } from '../../server';
import { CellState } from '../cells';
import { unbarred } from '../layers';
import { relicOf, stateOf, teamOf } from '../progress/server';

// Who guards the cells, and what comes of fighting them.

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_GOLD } = ItemDefine;
const { EMPTY, MONSTERS, STATUE, INTRUDER } = CellState;

export const TEAM = CombatDefine.COMBAT_TYPE24;

/** A statue of a layer. All enemies are measured by the player: whoever comes here finds some that he can beat, and some that hurt. */
export const statueOf = (session: Session, layer: number): Side =>
  ofPower(bossSide(session.state(Player).level), relicOf(session).power * (0.5 + 0.2 * layer));

/** Who stands in a cell, with the life that is left to them. */
export function foesOf(session: Session, id: number): Side {
  const { layer, foes, power } = relicOf(session);
  const state = stateOf(session, id);
  const monsters = () => ofPower(monsterSide(session.state(Player).level + (id % 4)), power * (0.2 + 0.1 * layer));
  const side = state === STATUE ? statueOf(session, layer) : state === INTRUDER ? intruder(session, id) : monsters();
  const left = foes.get(id) ?? 1;
  return wounded(side, () => left);
}

/** Somebody of another guild, who is weaker than the player. */
function intruder(session: Session, id: number): Side {
  const { posts } = session.state(Guild);
  const { power: own } = relicOf(session);
  const weaker = rivals().filter(({ power, number }) => power < 0.5 * own && !posts.has(number));
  const side = rivalSide(weaker[id] ?? rivals().at(-1)!);
  return ofPower(side, Math.min(powerOfSide(side), 0.5 * own));
}

export const guards: readonly number[] = [MONSTERS, STATUE, INTRUDER];
export const rewardOf = (session: Session, id: number): Pieces => {
  const rank = guards.indexOf(stateOf(session, id)) + 1;
  const { layer } = relicOf(session);
  return [
    [ITEM_GOLD, 2000 * rank * layer],
    [ITEM_UNION_COIN, 20 * rank * layer],
    ...(rank === 2 ? ([[ITEM_ZUANSHI, 20 * layer]] as const) : []),
  ];
};

const deedOf: Record<number, string> = { [MONSTERS]: 'relicMonsters', [STATUE]: 'relicMonsters', [INTRUDER]: 'relicIntruders' };

/** They are beaten, by whomever: the cell is free, and the player has what they guarded. */
export function beaten(session: Session, id: number): Pieces {
  const relic = relicOf(session);
  const state = stateOf(session, id);
  if (!guards.includes(state)) return [];
  const reward = rewardOf(session, id);
  give(session, reward);
  gather(session, state === STATUE ? 15 : 4);
  did(session, deedOf[state]);
  relic.cells[id - 1] = EMPTY;
  if (state === STATUE) relic.cells = unbarred(relic.cells);
  return reward;
}

/** What is left of the enemies, as a share of their life. */
export function leftOf({ results, begin }: Battle): number {
  const sum = (numbers: number[]) => numbers.reduce((all, each) => all + each, 0);
  const isFoe = ({ pos = 0 }) => pos > 6;
  const most = begin.heros!.filter(isFoe).map(({ hpMax = 0 }) => hpMax);
  return sum(results.filter(isFoe).map(({ hp = 0 }) => hp)) / sum(most);
}

/** What has become of the enemies; and the reward, if they are beaten. */
export function strike(session: Session, id: number, battle: Battle): Pieces {
  if (battle.won) return beaten(session, id);
  relicOf(session).foes.set(id, leftOf(battle));
  return [];
}

/** The same, and what is left of the team. */
export function settle(session: Session, id: number, battle: Battle): Pieces {
  const left = new Map(battle.left.map(({ id, hpNow = 0, hp }) => [id, hpNow / hp]));
  for (const { index, id, hp } of teamOf(session)) if (hp > 0) relicOf(session).life.set(index, left.get(id) ?? 0);
  return strike(session, id, battle);
}

/** Those of the team who are still alive. */
export function ownSide(session: Session): Side {
  const { team, life } = relicOf(session);
  const [side] = sidesOf(session, TEAM);
  const index = new Map(team.map(index => [session.state(Roster).get(index)?.id, index]));
  return wounded(side, ({ id }) => life.get(index.get(id)!) ?? 1);
}
