import { heroOf, type Legend, legends, soldiers } from '../../../../server/world';
import type { Cell } from '../../isometric/Grid';
import { marksOf, parseMap } from '../../isometric/mapSource';
import { PathFinder } from '../../isometric/PathFinder';
import { battlefields, enemies, START, walls } from '../maps';
import { PointType } from '../pointTypes';

/** Enemies in each chapter. Over all chapters they are numbered from 1 on. */
export const IN_CHAPTER = enemies.length;

/** Who holds the land of a chapter: common soldiers, their officers, and the leader with his right hand. */
const garrisons = [
  { name: '焦土边关', people: [960042, 960052, 960004, 960010] },
  { name: '烟雨水寨', people: [960046, 960056, 960017, 960019] },
  { name: '雪岭连营', people: [960044, 960054, 960005, 960014] },
  { name: '落日王城', people: [960045, 960055, 960006, 960016] },
];

/** Of the barracks that train the four kinds of soldiers. */
const FIRST_BARRACKS = 14;
const BARRACKS = 4;

export interface Point {
  id: number;
  /** From 1 on. */
  chapter: number;
  kind: PointType;
  /** The figure on the map. */
  body: string;
  name: string;
  people: readonly Legend[];
  /** Those who hold it: which kind of soldiers, and how many. */
  soldier: (typeof soldiers)[number];
  count: number;
  cell: Cell;
  /** Beside it, where whoever has beaten it stands. */
  front: Cell;
  wall: Cell | null;
  /** 1: the wall stands across a way that leads to the lower right; -1 to the lower left. */
  wallWay: number;
}

const strongholds: Record<number, string> = { 3: '20021', 6: '20021', 9: '20022', 12: '20022', 15: '20023' };

export const chapters = battlefields.map((map, i) => {
  const { cols, rows, cells } = parseMap(map);
  const marks = marksOf(map);
  const isWalkable = cells.map(cell => cell.isWalkable);
  const paths = new PathFinder(cols, rows, isWalkable);
  for (const mark of enemies) paths.setBlocked(marks.get(mark)!, true);
  const isFree = ({ col, row }: Cell) => isWalkable[col * rows + row];
  const start = marks.get(START)!;
  let front = start;
  const points = enemies.map((mark, k): Point => {
    const cell = marks.get(mark)!;
    front = paths.find(front, cell)?.at(-1) ?? front;
    const wall = marks.get(walls[k]) ?? null;
    const isAlongRow =
      wall !== null && isFree({ col: wall.col - 1, row: wall.row }) && isFree({ col: wall.col + 1, row: wall.row });
    const number = k + 1;
    const id = i * IN_CHAPTER + number;
    const kind = number === IN_CHAPTER ? PointType.LEADER : strongholds[number] ? PointType.STRONGHOLD : PointType.TROOP;
    const [soldier, officer, leader, second] = garrisons[i].people.map(id => legends.find(legend => legend.id === id)!);
    const people = {
      [PointType.TROOP]: [soldier],
      [PointType.STRONGHOLD]: [officer, soldier],
      [PointType.LEADER]: [leader, second, officer],
    }[kind];
    const building = FIRST_BARRACKS + ((id * 3) % BARRACKS);
    const level = 2 + 2 * i + Math.floor(number / 8);
    return {
      id,
      chapter: i + 1,
      kind,
      body: strongholds[number] ?? people[0].body,
      name: people[0].name,
      people,
      soldier: soldiers.find(soldier => soldier.building === building && soldier.level === level)!,
      count: 50 + 5 * id,
      cell,
      front,
      wall,
      wallWay: wall ? (isAlongRow ? 1 : -1) : 0,
    };
  });
  return { name: garrisons[i].name, start, points };
});

const all = chapters.flatMap(({ points }) => points);
export const pointOf = (id: number): Point | undefined => all[id - 1];
export const LAST_POINT = all.length;

/** Some leaders have seen through the ways of one camp: none of it may come. */
const shunned: Record<number, number> = { 2: 1, 3: 4, 4: 3 };
export const shunnedAt = ({ kind, chapter }: Point): number => (kind === PointType.LEADER ? (shunned[chapter] ?? 0) : 0);
export const mayCome = (point: Point, hero: number): boolean => heroOf(hero).camp !== shunnedAt(point);
