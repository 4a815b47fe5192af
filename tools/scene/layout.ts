/*
 * Turns a tree of items into frames: where each lies in the scene, and how its edges move on a
 * taller phone. Sizes are gathered from the children up, width before height, since a height may
 * depend on the width; `sizeOf` stops there and writes no frames. `arrange` then works from the
 * top down, shares out the width of each group and sets `frame` on the item and all below it.
 * Children with a distance of their own are free: they leave the flow, and `arrangeFree` places
 * them.
 */
import type { Place } from './elements';

export interface Size {
  width: number;
  height: number;
}

export interface Flow {
  kind: 'row' | 'column' | 'grid' | 'box';
  gap: number;
  /**
   * Stands between the rows of a grid, while `gap` stands between its columns.
   */
  rowGap: number;
  columns: number;
  /** Top, right, bottom, left. */
  padding: [number, number, number, number];
  align: 'start' | 'center' | 'end';
  justify: 'start' | 'center' | 'end' | 'between' | 'around';
}

/** Something to be arranged. */
export interface LaidOut {
  place: Place;
  flow: Flow;
  children: LaidOut[];
  /** The size that something has of itself, at a width or as it likes. Without it the children decide. */
  natural?(width?: number): Size;
  /** What it takes as much of as it can get: a list both, a dividing line the width. */
  wants: 'width' | 'both' | null;
  /** Takes the width of the column it stands in without asking for it, so that a text stays aligned when code writes it. */
  pliable: boolean;
  /** Told how the column aligns it, once its width is that of the column. */
  aligned?(align: Flow['align']): void;
  /**
   * Missing until `arrange` has reached the item.
   */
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

/**
 * Left out when the left or top edge stays in place, or when the item spans its room.
 */
type Hold = 'center' | 'end';

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/**
 * One distance on either axis is enough, and 0 counts too: `x={0}` takes a child out of the flow.
 */
const isFree = ({ place }: LaidOut) =>
  (place.x ?? place.y ?? place.right ?? place.bottom ?? place.centerX ?? place.centerY) !== undefined;

/**
 * Its order ties `widths[i]` and `heights[i]` to their child, so code that fills or reads those
 * arrays has to go through the same list.
 */
const inTurn = (group: LaidOut) => group.children.filter(child => !isFree(child));

/**
 * The wish for width passes up from the children, but stops at a fixed width, a natural size or a
 * box. `fill` counts only in a row, since in a column it concerns the height.
 */
function wantsWidth(item: LaidOut): boolean {
  if (item.place.width !== undefined) return false;
  const { flow } = item;
  if (item.wants || flow.justify === 'between' || flow.justify === 'around') return true;
  if (item.natural || flow.kind === 'box') return false;
  return inTurn(item).some(child => wantsWidth(child) || (flow.kind === 'row' && child.place.fill));
}

/**
 * A fixed width may exceed the room, an item's own width may not. In endless room even an item
 * that wants width falls back to its own, as there is no finite width to take.
 */
function widthIn(item: LaidOut, room: number): number {
  const { width } = item.place;
  if (width !== undefined) return width;
  return wantsWidth(item) && room < Infinity ? room : Math.min(ownWidth(item, room), room);
}

function ownWidth(item: LaidOut, room: number): number {
  const { flow } = item;
  if (item.natural) return item.natural(room < Infinity ? room : undefined).width;
  const sides = flow.padding[1] + flow.padding[3];
  const widths = inTurn(item).map(child => widthIn(child, room - sides));
  // The 0 covers a group without children, where `Math.max()` would give -Infinity.
  const widest = Math.max(0, ...widths);
  switch (flow.kind) {
    case 'row':
      return sides + sum(widths) + flow.gap * Math.max(widths.length - 1, 0);
    case 'grid':
      // Every column is as wide as the widest child: three of 100 with a gap of 10 take (100 + 10)
      // * 3 - 10 = 320.
      return sides + (widest + flow.gap) * flow.columns - flow.gap;
    case 'column':
      return sides + widest;
    case 'box':
      // A box also reaches around its free children, counted from their `x`.
      return sides + Math.max(widest, ...item.children.map(child => (child.place.x ?? 0) + widthIn(child, Infinity)));
  }
}

/** The widths that a group of this width gives to the children that stand in turn. */
function shareWidth(item: LaidOut, width: number): number[] {
  const { flow } = item;
  const room = width - flow.padding[1] - flow.padding[3];
  const children = inTurn(item);
  if (flow.kind === 'row') {
    // Children that do not take the rest keep their own width unshrunk, and the others split what
    // remains evenly. With a room of 640, a gap of 20, one child of 100 and two that fill, each of
    // the two gets (640 - 40 - 100) / 2 = 250.
    const gaps = flow.gap * (children.length - 1);
    const filling = children.filter(child => takesRest(child)).length;
    const own = children.map(child => (takesRest(child) ? 0 : widthIn(child, Infinity)));
    return own.map((each, i) => (takesRest(children[i]) ? (room - gaps - sum(own)) / filling : each));
  }
  if (flow.kind === 'grid') {
    // Reverses the sum in `ownWidth`: three columns in 640 with a gap of 20 are (640 + 20) / 3 -
    // 20 = 200 wide.
    const cell = (room + flow.gap) / flow.columns - flow.gap;
    return children.map(child => (child.pliable || child.place.fill ? cell : widthIn(child, cell)));
  }
  return children.map(child => {
    // In a box `fill` stretches the width; in a column it leaves the width alone and works
    // downwards.
    const fills = child.place.fill && flow.kind === 'box';
    return (fills || (child.pliable && flow.kind === 'column')) && child.place.width === undefined ? room : widthIn(child, room);
  });
}

const takesRest = (child: LaidOut) => child.place.width === undefined && (child.place.fill || wantsWidth(child));

/**
 * `width` has to be settled already, as texts and groups may be taller when narrower. Children
 * that fill a column count here with their own height; `arrangeColumn` stretches them later.
 */
function heightAt(item: LaidOut, width: number): number {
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
  // Only a box grows with its free children; in other groups they can stick out without changing
  // the height.
  const free = flow.kind === 'box' ? item.children.filter(isFree) : [];
  return edges + Math.max(0, ...heights, ...free.map(child => (child.place.y ?? 0) + heightAt(child, widthIn(child, width))));
}

/**
 * Gives the tallest height of each row, and the last row may be incomplete: 10, 30, 20 in two
 * columns give 30 and 20.
 */
const rowsOf = (heights: number[], columns: number) =>
  Array.from({ length: Math.ceil(heights.length / columns) }, (_, row) =>
    Math.max(...heights.slice(row * columns, (row + 1) * columns)),
  );

export function sizeOf(item: LaidOut, room = Infinity): Size {
  const width = widthIn(item, room);
  return { width, height: heightAt(item, width) };
}

/** Gives an item its frame, and all below it theirs. */
export function arrange(item: LaidOut, frame: Frame): void {
  item.frame = frame;
  const { flow } = item;
  const [top, right, bottom, left] = flow.padding;
  const inner: Frame = {
    ...frame,
    left: frame.left + left,
    right: frame.right - right,
    top: move(frame.top, top),
    bottom: move(frame.bottom, -bottom),
  };
  // Free children are placed in the outer frame, so the padding does not shift them.
  for (const child of item.children) if (isFree(child)) arrangeFree(child, frame);
  // Takes the outer width, because `shareWidth` subtracts the padding itself.
  const widths = shareWidth(item, frame.right - frame.left);
  if (flow.kind === 'row') arrangeRow(item, flow, inner, widths);
  else if (flow.kind === 'column') arrangeColumn(item, flow, inner, widths);
  else if (flow.kind === 'grid') arrangeGrid(item, flow, inner, widths);
  else inTurn(item).forEach((child, i) => arrangeFree(child, inner, widths[i]));
}

/**
 * Returns a new edge, because frames share edge objects and changing one in place would move
 * others too.
 */
const move = ({ at, follows }: Edge, by: number): Edge => ({ at: at + by, follows });

/** The space before the first of some sizes, and between them. */
function spread(justify: Flow['justify'], left: number, count: number, gap: number): [before: number, between: number] {
  if (justify === 'center') return [left / 2, gap];
  if (justify === 'end') return [left, gap];
  // A lone child stays at the start, and the 1 keeps its count from dividing by zero.
  if (justify === 'between') return [0, gap + left / Math.max(count - 1, 1)];
  // With 90 left over and two children, 30 goes before the first, 30 is added between them and 30
  // remains after.
  if (justify === 'around') return [left / (count + 1), gap + left / (count + 1)];
  return [0, gap];
}

const along = (align: Flow['align'], room: number) => (align === 'center' ? room / 2 : align === 'end' ? room : 0);

function arrangeRow(item: LaidOut, flow: Flow, inner: Frame, widths: number[]): void {
  // Comes to 0 once a child takes the rest, so `justify` then has no effect.
  const left = inner.right - inner.left - sum(widths) - flow.gap * (widths.length - 1);
  const [before, between] = spread(flow.justify, left, widths.length, flow.gap);
  let x = inner.left + before;
  inTurn(item).forEach((child, i) => {
    arrange(child, {
      left: x,
      right: x + widths[i],
      setWidth: takesRest(child) || child.place.width !== undefined,
      ...across(child, inner, heightAt(child, widths[i]), flow.align),
    });
    x += widths[i] + between;
  });
}

/** A place of some height between two edges. What fills them follows both. */
function across(
  child: LaidOut,
  { top, bottom }: Frame,
  height: number,
  align: Flow['align'],
): Pick<Frame, 'top' | 'bottom' | 'setHeight'> {
  if (wantsHeight(child)) return { top, bottom, setHeight: true };
  const at = top.at + along(align, bottom.at - top.at - height);
  const follows = align === 'start' ? top.follows : align === 'end' ? bottom.follows : halfWay(top, bottom);
  // Both edges follow alike, so the child moves on a taller phone but does not grow.
  return { top: { at, follows }, bottom: { at: at + height, follows }, setHeight: child.place.height !== undefined };
}

/**
 * A list that wants both, a column with a child that fills, or a row holding either of these is
 * stretched to the height of its row.
 */
function wantsHeight(item: LaidOut): boolean {
  if (item.place.height !== undefined) return false;
  if (item.wants === 'both' || item.natural) return item.wants === 'both';
  if (item.flow.kind === 'column') return inTurn(item).some(fillsDown);
  return item.flow.kind === 'row' && inTurn(item).some(wantsHeight);
}

/**
 * Edges that move by different shares leave the middle between them at about half.
 */
const halfWay = (top: Edge, bottom: Edge) => (top.follows === bottom.follows ? top.follows : 0.5);

function arrangeColumn(item: LaidOut, flow: Flow, inner: Frame, widths: number[]): void {
  const children = inTurn(item);
  const filling = children.filter(fillsDown);
  // Those that fill count as 0 here, so `room` is what remains for them. In a height of 1000 with
  // a gap of 20, a head of 100 and a foot of 60 leave 1000 - 160 - 40 = 800 for one between them.
  const heights = children.map((child, i) => (fillsDown(child) ? 0 : heightAt(child, widths[i])));
  const room = inner.bottom.at - inner.top.at - sum(heights) - flow.gap * (children.length - 1);
  const [before, between] = filling.length > 0 ? [0, flow.gap] : spread(flow.justify, room, children.length, flow.gap);
  let at = inner.top.at + before;
  // The height that a taller phone adds goes to the last one that fills.
  let follows =
    filling.length > 0 || flow.justify === 'start'
      ? inner.top.follows
      : flow.justify === 'end'
        ? inner.bottom.follows
        : halfWay(inner.top, inner.bottom);
  children.forEach((child, i) => {
    const top: Edge = { at, follows };
    // `top` is taken before this change, so the last one that fills keeps its top and grows
    // downwards, and whatever comes after it moves with the bottom.
    if (child === filling.at(-1)) follows = inner.bottom.follows;
    const height = fillsDown(child) ? room / filling.length : heights[i];
    const left = inner.left + along(flow.align, inner.right - inner.left - widths[i]);
    if (child.pliable && child.place.width === undefined) child.aligned?.(flow.align);
    arrange(child, {
      left,
      right: left + widths[i],
      top,
      bottom: { at: at + height, follows },
      setWidth: child.pliable || wantsWidth(child) || child.place.width !== undefined,
      setHeight: fillsDown(child) || child.place.height !== undefined,
    });
    at += height + between;
  });
}

const fillsDown = ({ place }: LaidOut) => place.fill === true && place.height === undefined;

function arrangeGrid(item: LaidOut, flow: Flow, inner: Frame, widths: number[]): void {
  const children = inTurn(item);
  // The step from one column to the next, gap included; the gap comes off again in `room`.
  const cell = (inner.right - inner.left + flow.gap) / flow.columns;
  const rows = rowsOf(
    children.map((child, i) => heightAt(child, widths[i])),
    flow.columns,
  );
  let top = inner.top;
  rows.forEach((height, row) => {
    // Keeps the share of the top edge, so the rows of a grid do not grow on a taller phone.
    const bottom = move(top, height);
    for (let i = row * flow.columns; i < Math.min(children.length, (row + 1) * flow.columns); i++) {
      const child = children[i];
      const left = inner.left + cell * (i % flow.columns);
      const room: Frame = { ...inner, left, right: left + cell - flow.gap, top, bottom };
      if (child.pliable) child.aligned?.(flow.align);
      arrangeFree(child, room, widths[i]);
    }
    top = move(bottom, flow.rowGap);
  });
}

/** Places an item by its own distances from the edges; an axis without any is centred. */
function arrangeFree(item: LaidOut, room: Frame, given?: number): void {
  const { place } = item;
  const width = given ?? widthIn(item, room.right - room.left - (place.x ?? 0) - (place.right ?? 0));
  // With a fixed width as well, `hold` lets `x` win over `right`.
  const spansX = place.x !== undefined && place.right !== undefined && place.width === undefined;
  const [left, right, holdX] = spansX
    ? [room.left + place.x!, room.right - place.right!]
    : hold(room.left, room.right, width, place.x, place.right, place.centerX);

  const height = heightAt(item, right - left);
  // `fill` or both distances stretch the height, a missing distance counting as 0. Each edge then
  // follows its own edge of the room.
  const spansY = place.height === undefined && (place.fill || (place.y !== undefined && place.bottom !== undefined));
  const [top, bottom, holdY] = spansY
    ? [room.top.at + (place.y ?? 0), room.bottom.at - (place.bottom ?? 0)]
    : hold(room.top.at, room.bottom.at, height, place.y, place.bottom, place.centerY);
  const follows = holdY === 'end' ? room.bottom.follows : holdY === 'center' ? halfWay(room.top, room.bottom) : room.top.follows;

  arrange(item, {
    left,
    right,
    top: { at: top, follows },
    bottom: { at: bottom, follows: spansY ? room.bottom.follows : follows },
    setWidth: spansX || place.width !== undefined || wantsWidth(item) || (given !== undefined && place.fill === true),
    setHeight: spansY || place.height !== undefined,
    holdX,
    holdY,
  });
}

/**
 * A start distance wins over an end distance, and centring is the fallback: 660 between 0 and 720
 * begins at 30, shifted by `center`.
 */
function hold(from: number, to: number, size: number, start?: number, end?: number, center = 0): [number, number, Hold?] {
  if (start !== undefined) return [from + start, from + start + size];
  if (end !== undefined) return [to - end - size, to - end, 'end'];
  const at = (from + to - size) / 2 + center;
  return [at, at + size, 'center'];
}
