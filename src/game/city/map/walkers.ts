import { Action } from '../../../core';
import { type Skeleton, type Sprite, Tween, timer } from '../../../engine';
import { figure } from './figure';

type Point = readonly [x: number, y: number];
type Way = readonly [from: Point, to: Point, name: string];

/** Who is on the road, and rests at its end, in units of the map. The streets lie under these ways. */
const travellers: readonly Way[] = [
  [[1490, 530], [1760, 604], 'bailangqi'],
  [[1608, 781], [1885, 823], 'jinjiahu'],
  [[517, 918], [745, 869], 'nanmanwang'],
  [[1558, 1255], [1786, 1161], 'wazhanshi'],
  [[1857, 950], [1951, 810], 'yaoyaoqie'],
  [[824, 594], [1034, 594], 'bailangqi'],
  [[2041, 822], [2328, 729], 'jinjiahu'],
  [[1816, 1102], [1857, 1282], 'nanmanwang'],
  [[364, 543], [458, 670], 'wazhanshi'],
  [[1291, 843], [1474, 773], 'yaoyaoqie'],
];

/** Who strolls about without end. */
const townsfolk: readonly Way[] = [
  [[150, 485], [320, 525], 'scholar'],
  [[120, 992], [360, 950], 'maid'],
  [[440, 1240], [760, 1226], 'monk'],
  [[1040, 610], [1190, 586], 'child'],
  [[1330, 1238], [1520, 1250], 'maid'],
  [[1588, 796], [1440, 800], 'child'],
  [[2196, 930], [2190, 1180], 'scholar'],
  [[2400, 736], [2700, 738], 'monk'],
  [[1862, 1330], [1858, 1560], 'maid'],
  [[2330, 588], [2540, 616], 'scholar'],
];

export function startWalkers(nodes: readonly Sprite[]): void {
  nodes.forEach((node, i) => travel(place(node, travellers[i]), travellers[i]));
}

export function startTownsfolk(nodes: readonly Sprite[]): void {
  nodes.forEach((node, i) => {
    const walker = place(node, townsfolk[i]);
    walker.play(Action.RUN);
    stroll(walker, townsfolk[i]);
  });
}

function place(node: Sprite, [[x, y], , name]: Way): Skeleton {
  return figure(node, `build/${name}`, x, y);
}

/** Turns to the other end of the way. */
function turn(walker: Skeleton, [from, to]: Way): { x: number; y: number } {
  const [x, y] = walker.x === from[0] && walker.y === from[1] ? to : from;
  walker.scaleX = x > walker.x ? 1 : -1;
  return { x, y };
}

function travel(walker: Skeleton, way: Way): void {
  const goal = turn(walker, way);
  walker.visible = false;
  timer.once(someTime(), walker, () => {
    walker.visible = true;
    walker.play(Action.RUN);
    Tween.to(walker, goal, someTime(), null, () => travel(walker, way));
  });
}

function stroll(walker: Skeleton, way: Way): void {
  Tween.to(walker, turn(walker, way), someTime(), null, () => stroll(walker, way));
}

const someTime = () => 15000 + Math.floor(Math.random() * 15000);
