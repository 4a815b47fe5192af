import { Utils } from '../../../core';
import type { Picture, Sprite } from '../../../engine';
import type { WuhunJuexingNet } from '../../../net';
import type { WuHunSkillItem } from './WuHunSkillItem';

type Points = readonly (readonly [x: number, y: number])[];

/** Of a node that is full. */
export const FULL = 2;

const folder = 'res/image/com/wuhun/';

/** Where the nodes of each kind of war soul stand, as the stars of its constellation do. */
const hunIndexs: Record<number, Points> = {
  1: [
    [522, 322],
    [381, 236],
    [244, 381],
    [218, 154],
    [502, 106],
  ],
  2: [
    [516, 352],
    [359, 451],
    [357, 251],
    [207, 352],
    [359, 81],
  ],
  3: [
    [516, 257],
    [360, 442],
    [360, 251],
    [207, 258],
    [361, 81],
  ],
  4: [
    [516, 363],
    [276, 434],
    [357, 265],
    [195, 189],
    [447, 92],
  ],
  5: [
    [516, 257],
    [359, 441],
    [207, 258],
    [360, 254],
    [357, 79],
  ],
};

/** The nodes that `Figure` makes in a scene. */
export interface Figure {
  item1: WuHunSkillItem;
  item2: WuHunSkillItem;
  item3: WuHunSkillItem;
  item4: WuHunSkillItem;
  item5: WuHunSkillItem;
  line1: Picture;
  line2: Picture;
  line3: Picture;
  line4: Picture;
}

export const itemsOf = ({ item1, item2, item3, item4, item5 }: Figure) => [item1, item2, item3, item4, item5];
export const linesOf = ({ line1, line2, line3, line4 }: Figure) => [line1, line2, line3, line4];

/** Shows a war soul: its nodes in their places, and lit lines behind those that are full. */
export function showFigure(
  figure: Figure,
  kind: number,
  nodes: readonly WuhunJuexingNet[],
  points = hunIndexs[kind],
  lit = 'line.png',
): void {
  itemsOf(figure).forEach((item, i) => {
    item.setData(nodes[i], kind);
  });
  placeNodes(figure, kind, points);
  drawLines(figure, kind, nodes, points, lit);
}

export function placeNodes(figure: Figure, kind: number, points = hunIndexs[kind]): void {
  itemsOf(figure).forEach((item, i) => {
    put(item, points[i]);
  });
}

export function drawLines(
  figure: Figure,
  kind: number,
  nodes: readonly WuhunJuexingNet[],
  points = hunIndexs[kind],
  lit = 'line.png',
): void {
  linesOf(figure).forEach((line, i) => {
    const from = points[i];
    const to = points[i + 1];
    put(line, from);
    line.rotation = Utils.getAngle(...from, ...to);
    line.width = Utils.getLength(...from, ...to);
    line.skin = folder + (nodes[i].status === FULL ? lit : 'line_bg.png');
  });
}

const put = (node: Sprite, [x, y]: Points[number]) => Object.assign(node, { x, y });
