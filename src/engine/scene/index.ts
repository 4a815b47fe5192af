import './nodes';

export type * from './format';
export { registerComponent, registerNode } from './registry';
export { Timeline } from './timeline';
export type { PanelOf, Row } from './types';
export { buildLoaded, buildNode, buildNodes, Prefab, View, view } from './view';
