/*
 * Sets two kinds of walkers going, each in the layer that bears its route's index, so the order of
 * the routes decides who walks where. Both go from end to end, and a finished tween starts the
 * next leg. Travellers vanish for a random rest before each leg, strollers turn at once.
 */
import { Action } from '../../../core';
import { type Skeleton, type Sprite, Tween, timer } from '../../../engine';
import { figure } from './figure';
import { type Route, townsfolk, travellers } from './routes';

/** The layers of the map that they walk in. */
type Layers = Readonly<Record<`boxMove${number}` | `boxStroll${number}`, Sprite>>;

export function startWalkers(map: Layers): void {
  travellers.forEach((route, i) => travel(place(map[`boxMove${i}`], route), route));
  townsfolk.forEach((route, i) => {
    const walker = place(map[`boxStroll${i}`], route);
    walker.play(Action.RUN);
    stroll(walker, route);
  });
}

function place(node: Sprite, [[x, y], , name]: Route): Skeleton {
  return figure(node, `build/${name}`, x, y);
}

/** Turns to the other end of the way. */
function turn(walker: Skeleton, [from, to]: Route): { x: number; y: number } {
  // The place tells the direction, so none is stored. The match is exact: anywhere but at the
  // start, the walker heads for the start.
  const [x, y] = walker.x === from[0] && walker.y === from[1] ? to : from;
  walker.scaleX = x > walker.x ? 1 : -1;
  return { x, y };
}

function travel(walker: Skeleton, route: Route): void {
  const goal = turn(walker, route);
  walker.visible = false;
  timer.once(someTime(), walker, () => {
    walker.visible = true;
    walker.play(Action.RUN);
    Tween.to(walker, goal, someTime(), null, () => travel(walker, route));
  });
}

function stroll(walker: Skeleton, route: Route): void {
  Tween.to(walker, turn(walker, route), someTime(), null, () => stroll(walker, route));
}

/**
 * From 15000 to 29999 ms, drawn anew for each leg and rest, so the pace changes too.
 */
const someTime = () => 15000 + Math.floor(Math.random() * 15000);
