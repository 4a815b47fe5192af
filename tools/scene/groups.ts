/*
 * Registers the makers for containers: rows, columns, grids, boxes, pages, lists, scrolls and
 * templates. `group` is the base for most of them and describes the layout as a `flow`, which is
 * measured and arranged later. Lists, scrolls and templates keep what they show in `inner`, apart
 * from their own children, together with a `room` function that tells how wide it may be. The tone
 * is handed down through all of them, and a ground replaces it for what lies on it.
 */
import type { GroupProps, ListProps, Padding, ScrollProps } from './elements';
import { apart, hold, type Item, itemOf, makers, node } from './item';
import { addressOf } from './measure';
import { type Flow, isFree, sizeOf } from './sizes';
import { type GroundStyle, grounds, type Tone } from './style';

/**
 * The result is always top, right, bottom, left: 8 gives [8, 8, 8, 8] and [8, 20] gives [8, 20, 8,
 * 20].
 */
function sides(padding: Padding): Flow['padding'] {
  if (typeof padding === 'number') return [padding, padding, padding, padding];
  return padding.length === 2 ? [padding[0], padding[1], padding[0], padding[1]] : padding;
}

type AnyGroup = GroupProps & { columns?: number; rowGap?: number; closes?: boolean };

export function group(kind: Flow['kind'], given: AnyGroup, tone: Tone): Item {
  const {
    gap = 12,
    rowGap = gap,
    columns = 1,
    align = 'center',
    justify = 'start',
    padding,
    ground,
    closes,
    children,
    ...props
  } = given;
  const style: GroundStyle | undefined = ground && grounds[ground];
  // A given padding goes before that of the ground, even when it is 0.
  const flow: Flow = { kind, gap, rowGap, columns, align, justify, padding: sides(padding ?? style?.padding ?? 0) };
  const frame = style && { skin: addressOf(style.src), sizeGrid: style.sizeGrid };
  const item = node(null, props, { flow, props: style?.below ? {} : frame });
  // With `below`, the frame is a child that reaches past the lower edge, so the overhang does not
  // count as height of the group. It is added before the contents and so comes first among the
  // children.
  if (style?.below) item.children.push(node('Picture', { x: 0, y: 0, right: 0, bottom: -style.below }, { props: frame }));
  if (style?.foot) {
    const { src, height } = style.foot;
    item.children.push(
      node('Picture', { x: 12, right: 12, bottom: -(style.below ?? 0), height }, { props: { skin: addressOf(src) } }),
    );
  }
  hold(item, children, style?.tone ?? tone);
  // A height of its own leaves a column nothing to close up in.
  if (closes && (kind === 'row' || props.height === undefined || item.children.some(({ place }) => place.fill)))
    closeUp(item, ground === 'dialog' ? LEAST : 0);
  item.closes = closes && kind === 'row';
  // This has to follow `hold` and `closeUp`, as a component added there also calls for a node. A
  // group that carries nothing keeps the type null and vanishes from the scene.
  if (style) item.type = style.below ? 'Box' : 'Picture';
  else if (Object.keys(item.props).length + item.comps.length + Object.keys(item.refs).length > 0) item.type = 'Box';
  return item;
}

/** Of a dialog. */
const LEAST = 240;

function closeUp({ flow, children, comps }: Item, least: number): void {
  // Each part has to be a node that can be moved.
  for (const child of children) child.type ??= 'Box';
  // Parts are positions among all children, so free ones are skipped but still counted: after a
  // frame and a foot picture the first part is 2. An untyped child would be dissolved when written
  // and shift these numbers, hence the types set above.
  const parts = children.flatMap((child, i) => (isFree(child) ? [] : i));
  const [top, right, bottom, left] = flow.padding;
  const ends =
    flow.kind === 'row' ? { isRow: true, before: left, after: right } : { before: top, after: bottom, ...(least && { least }) };
  comps.push({ type: 'CloseUp', props: { parts, gap: flow.gap, ...ends } });
}

/** Lays the words for an empty list over it; the list shows and hides them. */
function withNote(list: Item, text: string | undefined, tone: Tone): Item {
  if (text === undefined) return list;
  const { place, wants, natural } = list;
  const note = itemOf({ tag: 'nothing', props: { name: `${list.props.name}Empty`, text } }, tone);
  list.refs.emptyNote = note.props.name;
  // The wrapper takes over the list's place and measures, so the layout around sees no difference,
  // while the list fills the wrapper. An empty text still gets a note; only undefined leaves it
  // out.
  return { ...group('box', {}, tone), place, wants, natural, children: [{ ...list, place: { fill: true } }, note] };
}

/** Its children are equal cells, whose template is the element in it. */
function list({ columns = 1, gap = 12, rows = 4, horizontal, empty, children, ...given }: ListProps, tone: Tone): Item {
  const props = { ...(!horizontal && { enter: 'below' as const }), ...given };
  // Only the first element becomes the row; further ones are ignored.
  const [own, [template]] = apart(children);
  const row = itemOf(template, tone);
  row.type ??= 'Box';
  // A cell that is one thing keeps its size; a row of several takes the width there is.
  if (!row.natural && !horizontal) row.wants = 'width';
  // Takes the gaps between cells off the width: 640 with 2 columns and a gap of 12 gives 652 / 2 -
  // 12 = 314.
  const room = (width: number) => (horizontal ? Infinity : (width + gap) / columns - gap);
  const along = horizontal ? { repeatY: columns, hScrollBarSkin: '' } : { repeatX: columns, vScrollBarSkin: '' };
  const item = node('List', props, {
    props: { ...along, spaceX: gap, spaceY: gap },
    wants: horizontal ? 'width' : 'both',
    inner: { kind: 'row', item: row, room },
    // The last cell has no gap after it: 4 rows of 100 with a gap of 12 need 112 * 4 - 12 = 436.
    natural: (width = Infinity) => {
      const cell = sizeOf(row, room(width));
      const lines = horizontal ? columns : rows;
      return { width: Math.min(width, (cell.width + gap) * columns - gap), height: (cell.height + gap) * lines - gap };
    },
  });
  return withNote(hold(item, own, tone), empty, tone);
}

function scroll(
  { horizontal, gap, padding, align, justify, empty, children, ...given }: ScrollProps,
  tone: Tone,
  rows?: string,
): Item {
  // Rows come in one after another; a text to be read stands there at once.
  const isRows = !horizontal && apart(children)[1].every(({ tag }) => tag === 'template');
  const props = { ...(isRows && { enter: 'below' as const }), ...given };
  const [own, nodes] = apart(children);
  const content = group(horizontal ? 'row' : 'column', { gap, padding, align, justify, children: nodes }, tone);
  // The content takes the panel's width and grows in height; a horizontal one is left as wide as
  // its parts.
  if (!horizontal) content.wants = 'width';
  const item = node('ScrollPanel', props, {
    scene: rows,
    props: horizontal ? { hScrollBarSkin: '' } : { vScrollBarSkin: '' },
    wants: horizontal ? 'width' : 'both',
    inner: { kind: 'content', item: content, room: width => (horizontal ? Infinity : width) },
    natural: width => ({ width: width ?? 0, height: sizeOf(content, width).height }),
  });
  return withNote(hold(item, own, tone), empty, tone);
}

Object.assign(makers, {
  row: (props, tone) => group('row', props, tone),
  column: (props, tone) => group('column', props, tone),
  grid: (props, tone) => group('grid', props, tone),
  box: (props, tone) => group('box', props, tone),
  // The type `Page` is what makes `compile` let the bottom edge follow. The size is a default that
  // props can replace.
  page: ({ on, ...props }, tone) => {
    const column = group('column', { width: 720, height: 1280, gap: 0, ...props }, on ? grounds[on].tone : tone);
    return { ...column, type: 'Page' };
  },
  list,
  scroll: (props, tone) => scroll(props, tone),
  // The path goes into the item's `scene`, which puts the line's scene on the load list although
  // no node of it is written.
  log: (props, tone) => scroll(props, tone, 'component/LogLine'),
  // Standing at 0,0 takes the template out of the column's flow. Its row is later split by layer,
  // at the full width of the content.
  template: ({ name, children }, tone) => {
    const row = itemOf(apart(children)[1][0], tone);
    return node(
      'Template',
      { name, x: 0, y: 0 },
      { wants: 'width', natural: width => sizeOf(row, width), inner: { kind: 'layers', item: row, room: width => width } },
    );
  },
} satisfies typeof makers);
