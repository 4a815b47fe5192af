import type { List } from '../controls/list';
import type { ScrollPanel } from '../controls/scrollPanel';
import type { Sprite } from '../sprite';
import type { View } from './view';

declare global {
  /** The named nodes of each scene, by its path. Generated. */
  interface ScenePaths {}

  /** The named nodes of each row template, by scene and by the name of its list. Generated. */
  interface SceneRows {}

  /** Project classes that scenes use as nodes, by the name or the scene path under which they are registered. */
  interface SceneClasses {}

  /** Components that scenes attach to nodes, by registered name. */
  interface SceneComponents {}
}

/** A row of a list: `Row<'hero/HeroBag', 'list'>` is what its `renderHandler` draws. */
export type Row<P extends keyof SceneRows, L extends keyof SceneRows[P]> = SceneRows[P][L];

/** The class of a nested scene: its own if one is registered, otherwise a plain view. */
export type NestedView<P extends string> = P extends keyof SceneClasses
  ? SceneClasses[P]
  : P extends keyof ScenePaths
    ? View & ScenePaths[P]
    : Sprite;

/** A list whose cells are rows of this kind. */
export type ListOf<R> = { getCell(index: number): R | null; readonly cells: readonly R[] } & List;

/** A panel for a virtual list whose rows have these layers. */
export type PanelOf<R> = { readonly row?: R } & ScrollPanel;
