/*
 * Turns the element tree of one screen into scene data, with type text for its named nodes and its
 * rows. `compile` makes items of the elements, measures and arranges them, and has a `Writer` walk
 * them, which gathers files to load, timelines and row types on the way. A `Scope` goes along to
 * take names and references; rows and template layers get scopes of their own. The bare imports
 * matter, because modules such as `./buttons` and `./groups` register their makers when they load.
 */
import { atlasOf } from '../../art';
import * as Engine from '../../src/engine';
import { type SceneFile, type SceneNode, TEMPLATE, type TimelineData } from '../../src/engine/scene/format';
import './buttons';
import './groups';
import './house';
import './rows';
import { filled, type Inner, type Item, itemOf } from './item';
import './nested';
import './pictures';
import './texts';
import './widgets';
import { arrange } from './arrange';
import type { Element } from './jsx-runtime';
import { placeIn } from './place';
import { Scope } from './scope';
import { type Frame, sizeOf } from './sizes';

export interface Compiled {
  file: SceneFile;
  /** The named nodes, as a type. */
  members: string;
  /** By the name of a list, the type of its rows; by that of a template, its layers. */
  rows: Record<string, string>;
}

export function compile(path: string, root: Element): Compiled {
  let item = itemOf(root);
  // A list or picture is no view: it lies in one.
  if (item.natural) item = itemOf({ tag: 'box', props: { children: root } });
  const { width, height } = sizeOf(item);
  const tall = item.type === 'Page';
  const frame: Frame = { ...frameOf(width, height), bottom: { at: height, follows: tall ? 1 : 0 } };
  // Writing reads `item.frame` without a check, so arranging has to come first, here as in
  // `inside`.
  arrange(item, frame);

  const writer = new Writer(path);
  const scope = new Scope();
  const child = writer.below(item, frame, scope);
  const { skin, sizeGrid, ...props } = item.props;
  // The view itself has no picture: its ground lies in it.
  if (skin) child.unshift({ type: 'Picture', props: { skin, sizeGrid, width, height } });
  const { timelines } = writer;
  // The walk has to be over before the timelines are complete, and their names and tracks must
  // reach the scope before `check`.
  for (const { name, tracks } of timelines) {
    scope.note(name, 'Engine.Timeline');
    for (const track of tracks) scope.refer(track.node);
  }
  scope.check();
  return {
    file: {
      loadList: [...writer.loadList].sort(),
      type: 'View',
      props: { ...props, width, height },
      ...(item.comps.length > 0 && { comps: item.comps }),
      child,
      ...(timelines.length > 0 && { timelines }),
    },
    members: scope.members,
    rows: writer.rows,
  };
}

/**
 * Starts at 0,0, so a row or a scroll's content is laid out from its own corner and not from where
 * its list stands.
 */
const frameOf = (width: number, height: number): Frame => ({
  left: 0,
  right: width,
  top: { at: 0, follows: 0 },
  bottom: { at: height, follows: 0 },
  setWidth: true,
  setHeight: true,
});

/**
 * One instance serves a whole view, so its collections add up across all depths. The scope is
 * passed as an argument instead, because it changes at rows and layers.
 */
class Writer {
  readonly loadList = new Set<string>();
  readonly timelines: TimelineData[] = [];
  readonly rows: Record<string, string> = {};

  constructor(private readonly path: string) {}

  below(item: Item, frame: Frame, scope: Scope): SceneNode[] {
    this.timelines.push(...item.timelines);
    return item.children.flatMap(child => this.nodes(child, frame, scope));
  }

  /**
   * An item without a type leaves no node: its children move up into the surrounding list and are
   * placed against the same parent frame.
   */
  private nodes(item: Item, parent: Frame, scope: Scope): SceneNode[] {
    return item.type === null ? this.below(item, parent, scope) : [this.node(item, parent, scope)];
  }

  node(item: Item, parent: Frame, scope: Scope): SceneNode {
    const type = item.type!;
    const props = { ...item.props, ...placeIn(item, parent) };
    // A picture that belongs to an atlas loads the atlas; any other loads itself.
    if (props.skin) this.loadList.add(atlasOf(props.skin) ?? props.skin);
    const scene = item.scene ?? (type.includes('/') && type);
    if (scene) this.loadList.add(`res/image/com/config/${scene}.scene`);
    // A reference with a slash is a scene to load. Any other names a node, perhaps with a
    // component after a dot: of "boxA.Foo" only "boxA" is looked up.
    for (const refs of [item.refs, ...item.comps.map(comp => comp.refs ?? {})])
      for (const name of Object.values(refs).flat())
        if (name.includes('/')) this.loadList.add(`res/image/com/config/${name}.scene`);
        else scope.refer(name.split('.')[0]);

    const child = [...(item.inner ? this.inside(item, item.inner, scope) : []), ...this.below(item, item.frame!, scope)];
    // A template is no member itself; its name serves as the key of its layers in `rows`.
    if (props.name && type !== TEMPLATE) scope.note(props.name, this.memberType(item));
    return {
      type,
      props,
      ...filled('refs', item.refs),
      ...(item.comps.length > 0 && { comps: item.comps }),
      ...(child.length > 0 && { child }),
    };
  }

  private memberType({ type, props, inner }: Item): string {
    if (inner?.kind === 'row') return `ListOf<Row<'${this.path}', '${props.name}'>>`;
    // Only direct children of the scroll's content are searched, so a template nested deeper would
    // not make the panel a `PanelOf`.
    const template = inner?.item.children.find(child => child.type === TEMPLATE);
    return template ? `PanelOf<Row<'${this.path}', '${template.props.name}'>>` : typeOf(type!);
  }

  private inside({ props: { name }, frame }: Item, { kind, item, room }: Inner, scope: Scope): SceneNode[] {
    const { width, height } = sizeOf(item, room(frame!.right - frame!.left));
    const own = frameOf(width, height);
    arrange(item, own);
    // Content keeps the scope it was given, so names inside a scroll are members of the view
    // around it.
    if (kind === 'content') return this.below(item, own, scope);
    if (!name) throw new Error('a list needs a name');
    if (kind === 'row') {
      const row = this.row(item, own);
      this.rows[name] = row.type;
      return [{ type: TEMPLATE, props: {}, child: [row.node] }];
    }
    const layers = layersOf(item).map(([layer, parts]) => {
      const row = new Scope();
      // Each layer has its own scope, and its parts are placed against the frame of the whole row,
      // not of the element they were taken out of.
      const child = parts.flatMap(part => this.nodes(part, own, row));
      // Gaps let a tap through to the layers behind.
      const props = { name: layer, width: Math.round(width), height: Math.round(height), mouseThrough: true };
      return {
        node: { type: 'Box', props, comps: [{ type: 'RapidItem' }], child },
        type: `${layer}: Engine.Box & ${row.members}`,
      };
    });
    this.rows[name] = `{ ${layers.map(({ type }) => type).join('; ')} }`;
    return layers.map(({ node }) => node);
  }

  /** What is built as a tree of its own. */
  private row(item: Item, frame: Frame): { node: SceneNode; type: string } {
    const scope = new Scope(item.type!);
    const node = this.node(item, frame, scope);
    scope.check();
    return { node, type: `${typeOf(node.type)} & ${scope.members}` };
  }
}

/** Takes a row apart: what names a layer of its own leaves the one around it. */
function layersOf(row: Item): [layer: string, parts: Item[]][] {
  const layers = new Map<string, Item[]>();
  // Returns whether the item stays with its parent. If a row in layer "a" holds a child in "b",
  // which holds one in "a" again, the result is a: [row, grandchild], b: [child]. Only the row
  // itself can lack a layer, since everything below inherits one. The children lists are changed
  // in place.
  const sort = (item: Item, around: string | undefined): boolean => {
    const layer = item.place.layer ?? around;
    if (layer === undefined) throw new Error('what a template shows must name its layer');
    if (layer !== around) layers.set(layer, [...(layers.get(layer) ?? []), item]);
    item.children = item.children.filter(child => sort(child, layer));
    return layer === around;
  };
  sort(row, undefined);
  return [...layers];
}

function typeOf(type: string): string {
  return type in Engine ? `Engine.${type}` : `NestedView<'${type}'>`;
}
