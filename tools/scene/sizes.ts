import type { Place } from './elements';

export interface Size {
  width: number;
  height: number;
}

export interface Flow {
  kind: 'row' | 'column' | 'grid' | 'box';
  gap: number;
  rowGap: number;
  columns: number;
  /** Top, right, bottom, left. */
  padding: [number, number, number, number];
  align: 'start' | 'center' | 'end';
  justify: 'start' | 'center' | 'end' | 'between' | 'around';
}

/** Something to be arranged. */
export interface LaidOut {
  props: Record<string, any>;
  place: Place;
  flow: Flow;
  children: LaidOut[];
  /** The size that something has of itself, at a width or as it likes. Without it the children decide. */
  natural?(width?: number): Size;
  /** What it takes as much of as it can get: a list both, a dividing line the width. */
  wants: 'width' | 'both' | null;
  /** Takes the width of the column it stands in without asking for it, so that a text stays aligned when code writes it. */
  pliable: boolean;
  /** A row whose width changes with what it shows. */
  closes?: boolean;
  /** Told how the column aligns it, once its width is that of the column. */
  aligned?(align: Flow['align']): void;
  frame?: Frame;
}

/**
 * A height in the scene, and what share of the added height of a taller phone it moves down by: nothing, half or all.
 */
export interface Edge {
  at: number;
  follows: 0 | 0.5 | 1;
}

/** Where an item lies in the whole scene. */
export interface Frame {
  left: number;
  right: number;
  top: Edge;
  bottom: Edge;
  /** The layout has given it this size; otherwise it is its own. */
  setWidth: boolean;
  setHeight: boolean;
  /** What stays in place when its size changes. */
  holdX?: Hold;
  holdY?: Hold;
}

export type Hold = 'center' | 'end';

export const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

export const isFree = ({ place }: LaidOut) =>
  (place.x ?? place.y ?? place.right ?? place.bottom ?? place.centerX ?? place.centerY) !== undefined;

/** The children that take their turn, and do not stand by distances of their own. */
export const inTurn = (group: LaidOut) => group.children.filter(child => !isFree(child));

function wantsWidth(item: LaidOut): boolean {
  if (item.place.width !== undefined) return false;
  const { flow } = item;
  if (item.wants || flow.justify === 'between' || flow.justify === 'around') return true;
  if (item.natural || flow.kind === 'box') return false;
  return inTurn(item).some(takesWidth);
}

export function widthIn(item: LaidOut, room: number): number {
  const { width } = item.place;
  if (width !== undefined) return width;
  return wantsWidth(item) && room < Infinity ? room : Math.min(ownWidth(item, room), room);
}

function ownWidth(item: LaidOut, room: number): number {
  const { flow } = item;
  if (item.natural) return item.natural(room < Infinity ? room : undefined).width;
  const sides = flow.padding[1] + flow.padding[3];
  const widths = inTurn(item).map(child => widthIn(child, room - sides));
  const widest = Math.max(0, ...widths);
  switch (flow.kind) {
    case 'row':
      return sides + sum(widths) + flow.gap * Math.max(widths.length - 1, 0);
    case 'grid':
      return sides + (widest + flow.gap) * flow.columns - flow.gap;
    case 'column':
      return sides + widest;
    case 'box':
      return sides + Math.max(widest, ...item.children.map(child => (child.place.x ?? 0) + widthIn(child, Infinity)));
  }
}

/** The widths that a group of this width gives to the children that stand in turn. */
export function shareWidth(item: LaidOut, width: number): number[] {
  const { flow } = item;
  const room = width - flow.padding[1] - flow.padding[3];
  const children = inTurn(item);
  if (flow.kind === 'row') {
    const gaps = flow.gap * (children.length - 1);
    const filling = children.filter(takesWidth).length;
    const own = children.map(child => (takesWidth(child) ? 0 : widthIn(child, Infinity)));
    return own.map((each, i) => (takesWidth(children[i]) ? (room - gaps - sum(own)) / filling : each));
  }
  if (flow.kind === 'grid') {
    const cell = (room + flow.gap) / flow.columns - flow.gap;
    return children.map(child => (child.pliable || child.place.fill ? cell : widthIn(child, cell)));
  }
  return children.map(child => {
    const adapts = child.pliable && child.place.width === undefined && flow.kind === 'column';
    return adapts || takesWidth(child) ? room : widthIn(child, room);
  });
}

/** Takes the width that others leave. */
export const takesWidth = (child: LaidOut) => child.place.width === undefined && (child.place.fill === true || wantsWidth(child));

export function heightAt(item: LaidOut, width: number): number {
  if (item.place.height !== undefined) return item.place.height;
  const { flow } = item;
  if (item.natural) return item.natural(width).height;
  const edges = flow.padding[0] + flow.padding[2];
  const widths = shareWidth(item, width);
  const heights = inTurn(item).map((child, i) => heightAt(child, widths[i]));
  if (flow.kind === 'column') return edges + sum(heights) + flow.gap * Math.max(heights.length - 1, 0);
  if (flow.kind === 'grid') {
    const rows = rowsOf(heights, flow.columns);
    return edges + sum(rows) + flow.rowGap * Math.max(rows.length - 1, 0);
  }
  const free = flow.kind === 'box' ? item.children.filter(isFree) : [];
  return edges + Math.max(0, ...heights, ...free.map(child => (child.place.y ?? 0) + heightAt(child, widthIn(child, width))));
}

export const rowsOf = (heights: number[], columns: number) =>
  Array.from({ length: Math.ceil(heights.length / columns) }, (_, row) =>
    Math.max(...heights.slice(row * columns, (row + 1) * columns)),
  );

export function sizeOf(item: LaidOut, room = Infinity): Size {
  const width = widthIn(item, room);
  return { width, height: heightAt(item, width) };
}
