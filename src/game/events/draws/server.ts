import type { Feature, Pieces, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import { rival } from '../../../../server/world';
import { items } from '../../../../server/world/items';
import { nameOf } from '../../summon/server';
import { FAIR } from '../numbers';

// What the plays of timed events do alike.

/** How likely it is next to the others. */
export type Prize = readonly [item: number, count: number, chance: number];

/** Draws so many prizes, and gives them to the player. */
export function draw<Each extends Prize>(session: Session, prizes: readonly Each[], times: number): Each[] {
  const won = Array.from({ length: times }, () => oneOf(prizes, ([, , chance]) => chance));
  give(session, piecesOf(won));
  did(session, 'tryLuck', times);
  return won;
}

export const piecesOf = (prizes: readonly Prize[]): Pieces => prizes.map(([item, count]) => [item, count]);

/** Whoever looks in for the first time while an event runs is given something to play with. */
export function welcome(session: Session, event: number, gift: Pieces): void {
  const { isOn, counts } = runOf(session, event);
  if (!isOn || counts.welcomed) return;
  counts.welcomed = 1;
  give(session, gift);
}

export const isWelcomed = (session: Session, event: number): boolean => runOf(session, event).counts.welcomed === 1;

const MOST = 20;
const GOSSIP_LASTS = 300;

/** What the player has won lately, by event. */
class News {
  static readonly kept = 'eventNews';
  own: Record<number, string[]> = {};
}

/** The client takes it apart again. */
function line(name: string, what: string, [item, count]: Prize): string {
  return [name, what, `${nameOf(item)}*${count}`, `{c:rare${items.get(item)!.rare}}`].join('|');
}

/** Writes down what the player has won. `what` is what he did, such as "获得". */
export function note(session: Session, event: number, what: string, won: readonly Prize[]): void {
  const { own } = session.state(News);
  const { name } = session.state(Player);
  own[event] = [...won.map(prize => line(name, what, prize)), ...(own[event] ?? [])].slice(0, MOST);
}

/** The player's own news, between those of others. */
export function news(session: Session, event: number, what: string, prizes: readonly Prize[]): { desc: string }[] {
  const round = Math.floor(now() / GOSSIP_LASTS);
  const others = Array.from({ length: 6 }, (_, i) => {
    const number = round * 7 + event + i * 13;
    return line(rival((number % 60) + 1).name, what, prizes[number % prizes.length]);
  });
  const own = session.state(News).own[event] ?? [];
  return [...others.slice(0, 1), ...own, ...others.slice(1)].map(desc => ({ desc }));
}

export const deeds: Feature['deeds'] = { tryLuck: ['在限时活动中试手气{1}次', FAIR] };
export const shortcuts: Feature['shortcuts'] = { [FAIR]: { name: '游园会', icon: 21, isLeft: true, place: 12, level: 15 } };
