/*
 * Gives the items of a layout tree their places, from the outside in. `arrange` stores a frame on
 * an item, takes off the padding and hands the children to the routine for its kind of flow, which
 * works out a frame for each child and calls `arrange` again. Vertical edges carry a `follows`
 * value beside their position, which says how they go along when the height grows. Widths are
 * settled before heights, because `heightAt` needs the width.
 */
import {
  type Edge,
  type Flow,
  type Frame,
  type Hold,
  heightAt,
  inTurn,
  isFree,
  type LaidOut,
  rowsOf,
  shareWidth,
  sum,
  takesWidth,
  widthIn,
} from './sizes';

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
  // Free children are placed against the whole frame, padding included; the others get the inner
  // one.
  for (const child of item.children) if (isFree(child)) arrangeFree(child, frame);
  const widths = shareWidth(item, frame.right - frame.left);
  if (flow.kind === 'row') arrangeRow(item, flow, inner, widths);
  else if (flow.kind === 'column') arrangeColumn(item, flow, inner, widths);
  else if (flow.kind === 'grid') arrangeGrid(item, flow, inner, widths);
  else inTurn(item).forEach((child, i) => arrangeFree(child, inner, widths[i]));
}

const namesOf = (item: LaidOut) =>
  inTurn(item)
    .map(({ props }) => props.name ?? props.text ?? props.label ?? '-')
    .join(', ');

const move = ({ at, follows }: Edge, by: number): Edge => ({ at: at + by, follows });

/** The space before the first of some sizes, and between them. */
function spread(justify: Flow['justify'], left: number, count: number, gap: number): [before: number, between: number] {
  // With 60 left over, three items and a gap of 10, `between` gives 0 before and 40 between, and
  // `around` gives 15 before and 25 between. `Math.max` keeps a single item from dividing by zero.
  if (justify === 'center') return [left / 2, gap];
  if (justify === 'end') return [left, gap];
  if (justify === 'between') return [0, gap + left / Math.max(count - 1, 1)];
  if (justify === 'around') return [left / (count + 1), gap + left / (count + 1)];
  return [0, gap];
}

const along = (align: Flow['align'], room: number) => (align === 'center' ? room / 2 : align === 'end' ? room : 0);

function arrangeRow(item: LaidOut, flow: Flow, inner: Frame, widths: number[]): void {
  const left = inner.right - inner.left - sum(widths) - flow.gap * (widths.length - 1);
  // An overrun of up to one unit is let through.
  if (left < -1) throw new Error(`a row is ${Math.round(-left)} too wide: ${namesOf(item)}`);
  const [before, between] = spread(flow.justify, left, widths.length, flow.gap);
  let x = inner.left + before;
  inTurn(item).forEach((child, i) => {
    arrange(child, {
      left: x,
      right: x + widths[i],
      setWidth: takesWidth(child) || child.place.width !== undefined,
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
  // Such a child takes both edges, whatever the alignment. Otherwise a height of 40 in a room from
  // 0 to 100, centred, lies from 30 to 70.
  if (wantsHeight(child)) return { top, bottom, setHeight: true };
  const at = top.at + along(align, bottom.at - top.at - height);
  const follows = align === 'start' ? top.follows : align === 'end' ? bottom.follows : halfWay(top, bottom);
  return { top: { at, follows }, bottom: { at: at + height, follows }, setHeight: child.place.height !== undefined };
}

/**
 * A stated height rules this out, then the item's own `wants` or `natural` decides. Only an item
 * without them asks its children: a column wants height if one of them fills, a row if one of them
 * wants it in turn.
 */
function wantsHeight(item: LaidOut): boolean {
  if (item.place.height !== undefined) return false;
  if (item.wants === 'both' || item.natural) return item.wants === 'both';
  if (item.flow.kind === 'column') return inTurn(item).some(fillsDown);
  return item.flow.kind === 'row' && inTurn(item).some(wantsHeight);
}

/**
 * Edges that follow alike pass their value on; two that differ give 0.5, whatever their values.
 */
const halfWay = (top: Edge, bottom: Edge) => (top.follows === bottom.follows ? top.follows : 0.5);

function arrangeColumn(item: LaidOut, flow: Flow, inner: Frame, widths: number[]): void {
  const children = inTurn(item);
  const filling = children.filter(fillsDown);
  // Filling children count as zero here, so `room` is what they share. In 300 with one child of
  // 100, two filling ones and gaps of 10, 180 remains and each gets 90.
  const heights = children.map((child, i) => (fillsDown(child) ? 0 : heightAt(child, widths[i])));
  const room = inner.bottom.at - inner.top.at - sum(heights) - flow.gap * (children.length - 1);
  if (room < -1) throw new Error(`a column is ${Math.round(-room)} too high: ${namesOf(item)}`);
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
    // This comes after the child's top is taken and before its bottom, so the last filling child
    // stretches and all below it move with the lower edge.
    if (child === filling.at(-1)) follows = inner.bottom.follows;
    const height = fillsDown(child) ? room / filling.length : heights[i];
    const left = inner.left + along(flow.align, inner.right - inner.left - widths[i]);
    if (child.pliable && child.place.width === undefined) child.aligned?.(flow.align);
    arrange(child, {
      left,
      right: left + widths[i],
      top,
      bottom: { at: at + height, follows },
      setWidth: child.pliable || takesWidth(child) || child.place.width !== undefined,
      setHeight: fillsDown(child) || child.place.height !== undefined,
      ...(child.closes && flow.align === 'center' && { holdX: 'center' }),
    });
    at += height + between;
  });
}

const fillsDown = ({ place }: LaidOut) => place.fill === true && place.height === undefined;

function arrangeGrid(item: LaidOut, flow: Flow, inner: Frame, widths: number[]): void {
  const children = inTurn(item);
  // A cell includes its gap: a width of 320 with three columns and a gap of 10 gives cells of 110,
  // of which 100 is room for the child.
  const cell = (inner.right - inner.left + flow.gap) / flow.columns;
  const rows = rowsOf(
    children.map((child, i) => heightAt(child, widths[i])),
    flow.columns,
  );
  let top = inner.top;
  rows.forEach((height, row) => {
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
  // Distances from both sides decide the width, ahead of `given`; a stated width turns that off.
  const spansX = place.x !== undefined && place.right !== undefined && place.width === undefined;
  const [left, right, holdX] = spansX
    ? [room.left + place.x!, room.right - place.right!]
    : hold(room.left, room.right, width, place.x, place.right, place.centerX);

  const height = heightAt(item, right - left);
  // `fill` spans the height with missing distances taken as zero; without it both must be there.
  const spansY = place.height === undefined && (place.fill || (place.y !== undefined && place.bottom !== undefined));
  const [top, bottom, holdY] = spansY
    ? [room.top.at + (place.y ?? 0), room.bottom.at - (place.bottom ?? 0)]
    : hold(room.top.at, room.bottom.at, height, place.y, place.bottom, place.centerY);
  // When the item spans the height, `holdY` is undefined and this value serves the top edge alone.
  const follows = holdY === 'end' ? room.bottom.follows : holdY === 'center' ? halfWay(room.top, room.bottom) : room.top.follows;

  arrange(item, {
    left,
    right,
    top: { at: top, follows },
    bottom: { at: bottom, follows: spansY ? room.bottom.follows : follows },
    setWidth: spansX || place.width !== undefined || takesWidth(item),
    setHeight: spansY || place.height !== undefined,
    holdX,
    holdY,
  });
}

/**
 * The start distance wins over the end and leaves the hold undefined. From 0 to 200 with a size of
 * 50, a start of 10 gives 10 to 60, an end of 10 gives 140 to 190, and neither, with a `center` of
 * 5, gives 80 to 130.
 */
function hold(from: number, to: number, size: number, start?: number, end?: number, center = 0): [number, number, Hold?] {
  if (start !== undefined) return [from + start, from + start + size];
  if (end !== undefined) return [to - end - size, to - end, 'end'];
  const at = (from + to - size) / 2 + center;
  return [at, at + size, 'center'];
}
