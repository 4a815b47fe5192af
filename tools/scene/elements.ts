import type { Component } from '../../src/engine/component';
import type { Prefab } from '../../src/engine/scene/view';
import type { Sprite } from '../../src/engine/sprite';
import type { Entrance } from './effects';
import type { Ref } from './index';
import type { Content } from './jsx-runtime';
import type { BarKind, ButtonKind, Colour, Ground, TextKind } from './style';

/** Where an element stands. Without any of x to centerY it takes its turn in the row or column around it. */
export interface Place {
  /** The node becomes a member of the view under this name. */
  name?: string;
  width?: number;
  height?: number;
  /** Takes the room that others leave: of a row the width, of a column the height and all the width, of a box the whole. */
  fill?: boolean;
  /** Distances from the edges of the element around it. An axis without any is centred. */
  x?: number;
  y?: number;
  right?: number;
  bottom?: number;
  /** Distance of the centres. */
  centerX?: number;
  centerY?: number;
  /** In a template: the layer that this lies in, with all below it that names no other. */
  layer?: string;
}

/** Properties that every node of the engine has. */
export interface NodeProps extends Place, Partial<Pick<Sprite, EngineProps>> {
  /** Name of the node that masks this one. */
  mask?: string;
  /** Comes in when its screen opens; of a list or scroll the rows do, one after another. */
  enter?: Entrance;
}

type EngineProps =
  | ('visible' | 'alpha' | 'gray' | 'disabled' | 'active' | 'mouseEnabled' | 'mouseThrough' | 'zOrder' | 'clip')
  | ('scaleX' | 'scaleY' | 'rotation' | 'skewX' | 'skewY' | 'anchorX' | 'anchorY' | 'pivotX' | 'pivotY');

/** One distance for all sides, or [above and below, at the sides], or [top, right, bottom, left]. */
export type Padding = number | [number, number] | [number, number, number, number];

export interface GroupProps extends NodeProps {
  gap?: number;
  padding?: Padding;
  /** How the children stand across the direction of the group. */
  align?: 'start' | 'center' | 'end';
  /** How they share the room that is left along it. */
  justify?: 'start' | 'center' | 'end' | 'between' | 'around';
  /** The frame or card behind the group; the texts on it take their colours from it. */
  ground?: Ground;
  /** The children come in one after another when the screen opens. */
  enterEach?: Entrance;
  children?: Content;
}

interface ColumnProps extends GroupProps {
  /**
   * When a part hides or changes its height the others close up, and the column gets as high as they need. The parts of a
   * row do so with their widths, as words of other languages ask for; in a centred column the row stays in the middle.
   */
  closes?: boolean;
}

interface GridProps extends GroupProps {
  columns: number;
  /** Gap between rows, where it differs. */
  rowGap?: number;
}

export interface ScrollProps extends Omit<GroupProps, 'ground' | 'enterEach'> {
  horizontal?: boolean;
  /** What it says in place of an empty list. */
  empty?: string;
}

export interface ListProps extends NodeProps {
  /** Cells side by side. */
  columns?: number;
  gap?: number;
  /** So many rows are seen at once, unless the height is given or filled. */
  rows?: number;
  horizontal?: boolean;
  /** What it says while it is empty. */
  empty?: string;
  /** The row, written once. What has a name in it is a member of each cell. */
  children: Content;
}

interface TemplateProps {
  name: string;
  /** The row, written once. The layers lie above one another in the order in which they are first named. */
  children: Content;
}

interface PictureProps extends NodeProps {
  /** Below res/image/com/; below res/image/ when it begins with "cn/". */
  src?: string;
  /** "top,right,bottom,left" */
  sizeGrid?: string;
  children?: Content;
}

export interface TextProps extends NodeProps {
  text?: string;
  kind?: TextKind;
  size?: number;
  color?: Colour;
  bold?: boolean;
  /** Light with a dark line around it, to be read on pictures. */
  outlined?: boolean;
  stroke?: number;
  strokeColor?: Colour;
  underline?: boolean;
  align?: 'left' | 'center' | 'right';
  /** Where it stands in the room of more lines than it has. */
  valign?: 'top' | 'middle' | 'bottom';
  /** Wraps, and keeps room for so many lines. */
  lines?: number;
  leading?: number;
  /** Keeps room for a text like this, which code will write. */
  sample?: string;
  /** Written smaller where it would be wider than `width` or `fill` let it be, or more `lines` than its `height`. */
  shrink?: boolean;
  /** A new number counts up; a power is shortened, and given to the component. */
  rolls?: boolean | 'power';
  children?: Content;
}

export interface ButtonProps extends NodeProps {
  label?: string;
  /** Follows the caption, unless it is given: red is the screen's main step, jade takes and uses, wood leads away, gold costs money. */
  kind?: ButtonKind;
  small?: boolean;
  /** A picture of its own in place of the house style. */
  src?: string;
  sizeGrid?: string;
  /** States that lie one above the other in the picture. */
  states?: number;
  children?: Content;
}

export interface ChoiceProps extends NodeProps {
  /** The captions, parted by commas. */
  labels: string;
  gap?: number;
}

export interface InputProps extends Omit<TextProps, 'children' | 'text' | 'sample' | 'shrink' | 'kind' | 'valign'> {
  prompt?: string;
  maxChars?: number;
  /** Characters that may be typed, as in "0-9". */
  restrict?: string;
  type?: string;
  /** Without the field around it. */
  bare?: boolean;
}

interface BarProps extends NodeProps {
  kind?: BarKind;
}

interface ScreenProps {
  /** Shown by the label `txtTitle`. */
  title?: string;
  /** Name of the button that closes the screen, or `false` for none. */
  close?: string | false;
  /** Name of a button with a question mark. */
  help?: string;
  gap?: number;
  padding?: Padding;
  children?: Content;
}

/** As high as its content needs, also when parts of it hide, unless a height is given. */
type DialogProps = ScreenProps & NodeProps;

interface FullscreenProps extends ScreenProps {
  /** Leaves room for the bar with the player's means. A bar of its own stands below that only if it has something to show. */
  head?: boolean;
  /** Leaves room for the menu. */
  menu?: boolean;
  /** The picture behind everything, and its name where code changes it. */
  src?: string;
  background?: string;
}

/**
 * What scene data can set of a component: fields that hold a node are given `ref('its name')`, those that hold a component
 * `ref('name of its node', 'Component')`, and those that hold a prefab `prefab('its/path')`.
 */
type Settable<T> = {
  [K in keyof T as T[K] extends (...args: any[]) => unknown ? never : K]?: NonNullable<T[K]> extends Sprite | Component | Prefab
    ? Ref
    : NonNullable<T[K]> extends readonly Sprite[]
      ? Ref[]
      : T[K];
};

type ComponentProps = {
  [K in keyof SceneComponents]: { type: K } & Settable<Omit<SceneComponents[K], keyof Component>>;
}[keyof SceneComponents];

/** A class of the project is given its own fields, too. */
type OwnNodeProps =
  | { [K in keyof SceneClasses]: { type: K } & Settable<Omit<SceneClasses[K], keyof Sprite>> }[keyof SceneClasses]
  | { type: Exclude<keyof ScenePaths, keyof SceneClasses> };

interface TimelineProps {
  name: string;
  /** Frames for each second. */
  rate?: number;
  labels?: Record<string, number>;
  /** `<track>` elements. */
  children: Content;
}

/** The values of a node's properties by frame, like `scaleX={{ 0: 0.5, 6: 1 }}`. */
interface TrackProps {
  node: string;
  ease?: string;
  x?: Record<number, number>;
  y?: Record<number, number>;
  scaleX?: Record<number, number>;
  scaleY?: Record<number, number>;
  rotation?: Record<number, number>;
  alpha?: Record<number, number>;
}

export interface Elements {
  /** Children side by side. Groups without a name or a ground leave no node. */
  row: ColumnProps;
  /** Children one below the other. */
  column: ColumnProps;
  grid: GridProps;
  /** Children one above the other, or free by x, y, right, bottom. */
  box: GroupProps;
  /** A column that scrolls. */
  scroll: ScrollProps;
  /** A scroll for news of different heights, which `Log` fills. */
  log: NodeProps & { empty?: string };
  list: ListProps;
  /** In a scroll: the rows of a virtual list, which draws them layer by layer. */
  template: TemplateProps;

  picture: PictureProps;
  text: TextProps;
  /** Text with marks, written by code. One that `grows` is as high as its text, and so is the scroll's content around it. */
  rich: TextProps & { grows?: boolean };
  button: ButtonProps;
  check: NodeProps & { label?: string };
  /** What lies in it stands in each tab. `dots` names their red dots, as in "redBag,,redShop". */
  tabs: ChoiceProps & { kind?: 'tab' | 'subtab'; dots?: string; children?: Content };
  /** Tabs below one another, at the side of what they open, each with a picture over its caption. */
  signs: ChoiceProps & { icons: string; dots?: string };
  radios: ChoiceProps;
  /** A button that offers one of several, like the order of a list. */
  dropdown: NodeProps & { labels: string };
  input: InputProps;
  /** A bar whose filling, the named node, is as wide as the value: its full width is the one given here. */
  bar: BarProps;
  /** A bar that code gives a `value` from 0 to 1. */
  progress: BarProps;
  slider: NodeProps & { min?: number; max?: number; tick?: number; src?: string };
  /** A number in digits that are pictures. */
  digits: NodeProps & { src: string; sheet?: string; spaceX?: number; align?: string; value?: string; rolls?: boolean };
  /** A class of the project, or another scene. */
  node: NodeProps & OwnNodeProps & { children?: Content };

  /** A bar with the amount of a currency, which it keeps up to date; the name of its type as in `MoneyItem`. */
  money: NodeProps & { type?: SceneClasses['MoneyItem']['currency'] };
  /** The same for what the city makes; the name of the product as in `ProductManager`. */
  stock: NodeProps & { type?: SceneClasses['ProductItem']['product'] };
  /** The same for amounts that the screen gives it. */
  amount: NodeProps;
  /** A picture with a count that is needed, red while it is more than the player has. */
  cost: NodeProps;
  /** What something costs: for each thing its picture, held and needed, which follow the bag. As wide as it can be. */
  costs: NodeProps & { size?: number };
  /**
   * Attributes with what they gain or become. It keeps room for so many, and is as wide as it can be; `apart` parts names
   * and values like a bill.
   */
  attrs: NodeProps & { count?: number; columns?: number; apart?: boolean; size?: number };
  /** A place for gear, a gem, a rune. */
  slot: NodeProps;
  /** The player's heroes side by side, one of them chosen. */
  strip: NodeProps;
  /** Six heroes in their places, side by side or in formation. As wide as it can be. */
  lineup: NodeProps & { formation?: boolean; mirrored?: boolean };
  /** Buttons that narrow a list to a troop type, a camp or a grade. */
  filters: NodeProps & { by?: SceneClasses['Filters']['by']; all?: boolean; strict?: boolean };
  /** A condition with a tick or a cross, and a way to meet it. */
  condition: NodeProps;
  /** The stars that somebody has, and those that come next. */
  starstep: NodeProps;
  /** What a step uses up: held and needed, with a bar that fills. */
  material: NodeProps;
  /** Chooses a count by typing, on a slider, or with a knob on a bar. */
  stepper: NodeProps & { kind?: 'typed' | 'slider' | 'drag' };
  /** A player's picture in its frame. One that is `toned` can turn grey alone. */
  head: NodeProps & { toned?: boolean };
  /** Shows an item, a hero and the like. */
  cell: NodeProps;
  /** `plate` has the level on a plate, and the second kind of tip. */
  skill: NodeProps & { plate?: boolean };
  /** The stars of a hero. */
  stars: NodeProps;
  /** Where a hero, soldier, pet, mount or anybody else stands: feet at the middle of the lower edge. */
  figure: NodeProps &
    Settable<Pick<SceneClasses['Figure'], 'body' | 'size' | 'mirrored' | 'action' | 'loop' | 'shadow' | 'armed' | 'strikes'>>;
  /** The button of a reward: leads to where it is earned, then gives it, then bears the stamp. */
  claim: NodeProps;
  /** A box with rewards. */
  chest: NodeProps;
  /** A bar with such boxes at its thresholds. */
  chests: NodeProps & { proportional?: boolean; upright?: boolean };
  /** Something that a shop sells for currencies. */
  goods: NodeProps;
  /** Such goods on boards, three side by side in 640; `fillShelves` lays them there. */
  shelves: NodeProps;
  /** Sells something for real money. */
  pay: NodeProps;
  /** A place in a ranking. */
  medal: NodeProps;
  /** A range of places. */
  ranks: NodeProps;
  /** The first three of a ranking: as figures, or with their heads or banners. */
  podium: NodeProps;
  /** Items to be had, side by side in the width there is, or in that of `count`. More of them become smaller. */
  rewards: NodeProps & { count?: number; size?: number; align?: 'left' | 'center' | 'right' };
  /** A player's title. */
  honour: NodeProps;

  /** The root of what a container puts into itself; it is as high as the phone's stage, like those of the two below. */
  page: GroupProps & {
    /** What it lies on in another screen, where the texts take their colours from. */
    on?: Ground;
  };
  dialog: DialogProps;
  /** The dialog itself, for a page that shows more than that. */
  frame: DialogProps;
  fullscreen: FullscreenProps;
  /**
   * The paper of a full screen without padding, with tabs standing out of it, in 640 by 54, or in 584 beside the button
   * that leads `back`.
   */
  folder: Omit<GroupProps, 'ground'> & { tabs: Content; back?: string };
  /** The tabs of events that the server has named. */
  events: NodeProps;
  /** The buttons that end a screen. */
  actions: GroupProps;
  heading: NodeProps & { text: string };
  line: NodeProps;
  /** An emblem and words where nothing is; hidden until code shows it, or the list that it belongs to. */
  nothing: NodeProps & { text: string };
  /** The red dot at the upper right corner of what it stands in. */
  dot: NodeProps;

  /**
   * A player's row: `head`, `lines` of text, whose names are parted by commas, and what stands at its end. One that is
   * `ranked` has a `medal`, the player's `own` one stands out. `whose` is added to all names in it.
   */
  player: GroupProps & { whose?: string; ranked?: boolean; own?: boolean; lines?: string };
  /** The power of a player or a team, as a text of this name. */
  power: Pick<TextProps, 'name' | 'size' | 'width'> & Place;
  /** What is to be done, `txtDesc` and `txtProgress`, its `rewards`, and the button `claim`. */
  task: GroupProps;
  /** A pack on sale for real money, `txtName` and `txtLimit`, its `rewards`, and the button `pay`. */
  pack: GroupProps;
  /** The row of some places of a ranking, `ranks`, and their `rewards`. */
  tier: GroupProps;

  /** Behaviour of the element around it. */
  component: ComponentProps;
  timeline: TimelineProps;
  track: TrackProps;
  fragment: { children?: Content };
}
