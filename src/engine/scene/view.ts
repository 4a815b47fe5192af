import type { Component } from '../component';
import { loader } from '../loader';
import { Box, type Sprite } from '../sprite';
import { type SceneFile, type SceneNode, type SceneRefs, TEMPLATE } from './format';
import { componentType, nodeType } from './registry';
import { Timeline } from './timeline';

/** The top node of a scene. It is empty until `createView`. */
export class View extends Box {
  /** Address of the scene file without its ending; on the prototype, so that a class tells it too. */
  declare readonly __path: string;
  private $built = false;

  createView(json: SceneFile): void {
    if (this.$built) return;
    this.$built = true;
    const named = build(this, json);
    for (const data of json.timelines ?? []) (this as any)[data.name] = new Timeline(data, this, named);
  }
}

/**
 * The view class of a scene, like `view('alert/Alert')`. The named nodes of the scene are its members. With a base, what
 * several views have in common.
 */
export function view<P extends keyof ScenePaths, Base extends View = View>(
  path: P,
  base?: new () => Base,
): new () => Base & ScenePaths[P] {
  const made = class extends ((base ?? View) as new () => View) {};
  Object.defineProperty(made.prototype, '__path', { value: `res/image/com/config/${path}` });
  return made as new () => Base & ScenePaths[P];
}

/** Builds fresh nodes from scene data and adds them to `into`. The named ones become members of `members`. */
export function buildNodes(nodes: SceneNode[], into: Sprite, members: object = into): Sprite {
  build(into, { type: '', props: {}, child: nodes }, members);
  return into;
}

/** Builds one node with everything below it, like a row from its template. The named nodes below are its members. */
export function buildNode(data: SceneNode): Sprite {
  const node = make(data.type);
  build(node, data);
  if (node instanceof View) buildLoaded(node);
  return node;
}

function make(type: string): Sprite {
  const known = nodeType(type);
  if (known) return new known();
  if (!type.includes('/')) throw new Error(`No node is registered as "${type}"`);
  return new (view(type as keyof ScenePaths))();
}

type Named = Map<string, Sprite>;

/** Fills a node from its data. It may be on the stage: what is below it joins it last, complete, and wakes then. */
function build(root: Sprite, data: SceneNode, members: object = root): Named {
  const named: Named = new Map();
  const later: [Sprite, SceneNode][] = [];

  const fill = (node: Sprite, { props, child }: SceneNode): Sprite[] => {
    for (const key in props) (node as any)[key] = props[key];
    const below: Sprite[] = [];
    for (const data of child ?? []) {
      if (data.type === TEMPLATE) {
        giveTemplate(node, data.child!);
        continue;
      }
      const made = make(data.type);
      const { name } = data.props;
      if (name && !named.has(name)) named.set(name, made);
      for (const each of fill(made, data)) made.addChild(each);
      if (data.refs || data.comps) later.push([made, data]);
      if (made instanceof View) buildLoaded(made);
      below.push(made);
    }
    return below;
  };

  const below = fill(root, data);
  const made = later.flatMap(([node, data]) => complete(node, data, named));
  // Components may name one another.
  for (const [component, refs] of made) Object.assign(component, resolve(refs, named));
  for (const [name, node] of named) if (!(name in members)) (members as any)[name] = node;
  for (const node of below) root.addChild(node);
  complete(root, data, named);
  return named;
}

/** Lists make their rows of it when they have data. */
function giveTemplate(list: Sprite, layers: SceneNode[]): void {
  if ('itemRender' in list) list.itemRender = layers[0];
  else if ('rowLayers' in list) list.rowLayers = layers;
}

/** Sets what needs all nodes of the scene: references and components. Gives back the latter with theirs. */
function complete(node: Sprite, { refs, comps }: SceneNode, named: Named): [Component, SceneRefs][] {
  Object.assign(node, resolve(refs, named));
  return (comps ?? []).flatMap(({ type, props, refs = {} }) => {
    const known = componentType(type);
    return known ? [[node.addComponent(known, { ...props, ...resolve(refs, named) }), refs]] : [];
  });
}

function resolve(refs: SceneRefs | undefined, named: Named): Record<string, unknown> {
  const find = (wanted: string) => {
    if (wanted.includes('/')) return new Prefab(wanted);
    const [name, component] = wanted.split('.');
    const node = named.get(name) ?? null;
    return component ? (node?.getComponent(componentType(component)!) ?? null) : node;
  };
  const found: Record<string, unknown> = {};
  for (const key in refs) found[key] = typeof refs[key] === 'string' ? find(refs[key]) : refs[key].map(find);
  return found;
}

/** A scene to make nodes from, as many as are needed. It must be loaded, as it is with a scene that names it. */
export class Prefab {
  constructor(readonly path: string) {}

  create(): Sprite {
    return buildNode({ type: this.path, props: {} });
  }
}

/** A scene that is not loaded yet is built by whoever loads it. */
export function buildLoaded(node: View): void {
  const json = loader.get(`${node.__path}.json`);
  if (json) node.createView(json);
}
