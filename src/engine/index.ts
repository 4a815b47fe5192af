import './olderBrowsers';

export { Body } from './body';
export { Change } from './change';
export { clock } from './clock';
export { Component } from './component';
export { Button } from './controls/button';
export { CheckBox, Radio } from './controls/choices';
export { type CellPress, type CellTemplate, List } from './controls/list';
export { ProgressBar } from './controls/progressBar';
export type { ScrollBar } from './controls/scrollBar';
export { ScrollPanel } from './controls/scrollPanel';
export { RadioGroup, SelectionGroup, TabBar } from './controls/selectionGroup';
export { Slider } from './controls/slider';
export { type DrawCommand, Drawing } from './drawing';
export { Ease, type EaseFn, type EaseName, easeNamed } from './ease';
export { Entries } from './entries';
export { Event, Press } from './event';
export { EventSource, type Fn, type Listener } from './eventSource';
export { ColourFilter } from './filters';
export { type AnimationFile, FrameAnimation } from './frameAnimation';
export { runFrame, step } from './frameLoop';
export { Matrix, Point, Rect } from './geometry';
export { Handler } from './handler';
export { keys, type Modifiers } from './input/keys';
export { pointer } from './input/pointer';
export { TextInput } from './input/textInput';
export { BACKGROUND, type Kind, type LoadItem, loader, textureMemory } from './loader';
export { Picture } from './picture';
export { pool } from './pool';
export { type Bitmap2D, type Playing, type Ports, ports, type SoundPort, setPorts, type TiltPort } from './ports';
export * from './scene';
export {
  Skeleton,
  type SkeletonAnimation,
  type SkeletonEvent,
  SkeletonTemplate,
  sharedTemplate,
  sharedTemplates,
} from './skeleton';
export { type SoundChannel, sound } from './sound';
export { Box, type Size, Sprite } from './sprite';
export { type ScaleMode, type Stage, stage } from './stage';
export { StillLayer } from './stillLayer';
export { storage } from './storage';
export { fonts, setDefaultFont } from './text/fonts';
export { Label } from './text/label';
export { escapeMarkup } from './text/markup';
export { NumberClip } from './text/numberClip';
export { RichText } from './text/richText';
export type { GlyphRun, TextLayout } from './text/textLayout';
export { parsePadding, TextNode } from './text/textNode';
export { Texture } from './texture';
export { type Lean, tilt } from './tilt';
export { timer } from './timers';
export { Tween } from './tween';
export { parseXml, type XmlElement } from './xml';
