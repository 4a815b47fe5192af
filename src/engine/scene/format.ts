/** A node of a scene file. */
export interface SceneNode {
  /** A registered name, or the path of a nested scene. */
  type: string;
  props: Record<string, any>;
  refs?: SceneRefs;
  comps?: SceneComponent[];
  child?: SceneNode[];
}

export interface SceneComponent {
  type: string;
  props?: Record<string, any>;
  refs?: SceneRefs;
}

/**
 * Properties that name a node of the same scene, a component on one as `node.Component`, or by its path another scene, to
 * make nodes from.
 */
export type SceneRefs = Record<string, string | string[]>;

export interface SceneFile extends SceneNode {
  /** The resources that the scene uses. A name with ".scene" is a nested scene, whose file is loaded first. */
  loadList: string[];
  child: SceneNode[];
  timelines?: TimelineData[];
}

/** Marks a part of a scene that is not built with it: its children are templates of rows. */
export const TEMPLATE = 'Template';

export interface TimelineData {
  name: string;
  /** Frames for each second. */
  rate: number;
  frames: number;
  labels?: Record<string, number>;
  tracks: TimelineTrack[];
}

/** One property of one node: its values at key frames, [frame, value, ease towards the next key]. */
export interface TimelineTrack {
  node: string;
  prop: string;
  keys: [frame: number, value: number, ease?: string][];
}
