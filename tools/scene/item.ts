import type { SceneComponent, SceneRefs, TimelineData, TimelineTrack } from '../../src/engine/scene/format';
import { type Effects, effectsOf } from './effects';
import type { Elements, NodeProps } from './elements';
import type { Ref } from './index';
import type { Content, Element } from './jsx-runtime';
import type { Flow, LaidOut } from './sizes';
import { onWood, type Tone } from './style';

/** An element on its way to becoming a node. */
export interface Item extends LaidOut {
  children: Item[];
  /** Without one it only arranges its children, and leaves no node. */
  type: string | null;
  props: Record<string, any>;
  refs: SceneRefs;
  comps: SceneComponent[];
  timelines: TimelineData[];
  /** The scene that a class of the project builds itself from. */
  scene?: string;
  inner?: Inner;
}

/** What lies in a node in coordinates of its own: the row of a list, the layers of a row, the content of a scroll panel. */
export interface Inner {
  kind: 'row' | 'layers' | 'content';
  item: Item;
  /** The width it gets, by that of the node. */
  room(width: number): number;
}

type Makers = { [K in keyof Elements]?: (props: Elements[K], tone: Tone) => Item };

/** How each element becomes an item; filled by the modules that hold them. */
export const makers: Makers = {};

export function itemOf({ tag, props }: Element, tone = onWood): Item {
  const make = makers[tag as keyof Elements] as ((props: any, tone: Tone) => Item) | undefined;
  if (!make) throw new Error(`<${tag}> cannot stand here`);
  return make(props, tone);
}

/** Enters elements that are made of others. */
export function addBlocks(blocks: { [K in keyof Elements]?: (props: Elements[K]) => Element }): void {
  for (const [tag, block] of Object.entries(blocks))
    makers[tag as keyof Elements] = (props: any, tone: Tone) => itemOf((block as (props: any) => Element)(props), tone);
}

const noFlow: Flow = { kind: 'box', gap: 0, rowGap: 0, columns: 1, padding: [0, 0, 0, 0], align: 'center', justify: 'start' };
const placeKeys = new Set(['width', 'height', 'fill', 'x', 'y', 'right', 'bottom', 'centerX', 'centerY', 'layer']);

export function node(
  type: string | null,
  { mask, enter, enterEach, rolls, ...given }: NodeProps & Effects,
  own: Partial<Item> = {},
): Item {
  const entries = Object.entries(given).filter(([, value]) => value !== undefined);
  const item: Item = {
    flow: noFlow,
    wants: null,
    pliable: false,
    ...own,
    comps: [...(own.comps ?? []), ...effectsOf(own.inner ? { enterEach: enter } : { enter, enterEach, rolls })],
    type,
    place: Object.fromEntries(entries.filter(([key]) => placeKeys.has(key))),
    props: { ...Object.fromEntries(entries.filter(([key]) => !placeKeys.has(key))), ...own.props },
    refs: mask ? { mask } : {},
    timelines: [],
    children: [],
  };
  return given.scaleX || given.scaleY ? scaled(item, Math.abs(given.scaleX ?? 1), Math.abs(given.scaleY ?? 1)) : item;
}

/** The layout goes by the size as seen. */
function scaled(item: Item, across: number, down: number): Item {
  const { place, natural } = item;
  if (place.width !== undefined) place.width *= across;
  if (place.height !== undefined) place.height *= down;
  if (natural)
    item.natural = width => {
      const size = natural(width && width / across);
      return { width: size.width * across, height: size.height * down };
    };
  return item;
}

export function elementsIn(content: Content): Element[] {
  if (Array.isArray(content)) return content.flatMap(elementsIn);
  if (!content || typeof content !== 'object') return [];
  const element = content as Element;
  return element.tag === 'fragment' ? elementsIn(element.props.children) : [element];
}

const belongs = (element: Element) => element.tag === 'component' || element.tag === 'timeline';

/** Parts what belongs to an element itself from the nodes in it. */
export function apart(content: Content): [own: Element[], nodes: Element[]] {
  const elements = elementsIn(content);
  return [elements.filter(belongs), elements.filter(element => !belongs(element))];
}

/** Adds the children of an element, and what belongs to the element itself. */
export function hold(item: Item, children: Content, tone: Tone): Item {
  for (const element of elementsIn(children)) {
    if (element.tag === 'component') item.comps.push(componentOf(element.props));
    else if (element.tag === 'timeline') item.timelines.push(timelineOf(element.props as Elements['timeline']));
    else item.children.push(itemOf(element, tone));
  }
  return item;
}

function componentOf({ type, ...given }: Record<string, any>): SceneComponent {
  const props: Record<string, unknown> = {};
  const refs: SceneRefs = {};
  for (const [key, value] of Object.entries(given)) {
    if (value?.ref) refs[key] = value.ref;
    else if (value?.[0]?.ref) refs[key] = value.map((each: Ref) => each.ref);
    else props[key] = value;
  }
  return { type, ...filled('props', props), ...filled('refs', refs) };
}

/** `{ [key]: value }`, or nothing for an empty value. */
export function filled<K extends string, V extends object>(key: K, value: V): { [key in K]?: V } {
  return (Object.keys(value).length > 0 ? { [key]: value } : {}) as { [key in K]?: V };
}

function timelineOf({ name, rate = 24, labels, children }: Elements['timeline']): TimelineData {
  const tracks = elementsIn(children).flatMap(({ props: { node, ease, ...values } }) =>
    Object.entries(values as Record<string, Record<number, number>>).map(
      ([prop, keys]): TimelineTrack => ({
        node,
        prop,
        keys: Object.entries(keys).map(([frame, value]) => (ease ? [Number(frame), value, ease] : [Number(frame), value])),
      }),
    ),
  );
  const frames = Math.max(...tracks.flatMap(track => track.keys.map(key => key[0])));
  return { name, rate, frames, ...(labels && { labels }), tracks };
}
