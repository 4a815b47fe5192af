export { type ItemCall, RapidItem } from './RapidItem';
export { RapidScrollView } from './RapidScrollView';
export type { Layer, LayerClass } from './RowNodes';
export { type DrawRow, rapidList } from './rapidList';
export type { RapidLayout } from './SlotGrid';
