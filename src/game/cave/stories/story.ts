import type { Cell } from '../../isometric/Grid';
import { cellMarked, type MapSource } from '../../isometric/mapSource';

// A cave as its author writes it. README.md explains the format.

/** A cell: one that is marked in the map, or so many columns and rows away from it. */
export type Spot = string | readonly [mark: string, columns: number, rows: number];

/** Who speaks: somebody of the story, or one of `voices`. */
export type Line = readonly [who: string, words: string];

/** Voices of nobody who stands there: the player himself, a storyteller, a letter and a song. */
export const voices = { player: '', tale: '说书人', letter: '书信', song: '胡笳声' } as const;

/** One thing that the player is shown. The next one follows when it has ended. */
export type Step =
  | { talk: readonly Line[] }
  /** Words across the screen. */
  | { tell: string }
  /** The view moves from one place to another. */
  | { pan: readonly [from: Spot, to: Spot] }
  /** The view shows a place at once, or the player. */
  | { look: Spot | 'player' }
  | { walk: readonly [who: string, to: Spot] }
  /** Somebody is at another place at once. */
  | { jump: readonly [who: string, to: Spot] }
  /** An action of a figure, such as "attack1". */
  | { act: readonly [who: string, action: string] }
  /** A flash of light, a blast. */
  | { effect: readonly [effect: number, at: Spot] }
  /** Somebody who is `hidden` appears, or leaves for good. */
  | { comes: string }
  | { leaves: string };

export const Rank = { SOLDIERS: 1, ELITE: 2, LEADER: 3 } as const;

/** Somebody or something that the player can walk up to. */
export interface Encounter {
  at: Spot;
  /** A figure of `server/world/legends.ts`, or a thing of `art.ts`. Without either it is a cell that he steps on. */
  figure?: number;
  thing?: number;
  /** For things, and figures who go by another name here. */
  name?: string;
  /** He looks to the left. */
  left?: true;
  sign?: '?' | '!';
  /** He is there when the player is done with all these. */
  after?: readonly string[];
  /** He is there when a scene says so. */
  hidden?: true;

  /** What happens before the rest, each time. */
  meets?: readonly Step[];
  /** `soldiers` stand beside the figure, or else those of the cave. */
  fight?: { rank: 1 | 2 | 3; text: string; soldiers?: readonly number[] };
  /** `right` is the number of the right answer, from 0 on. */
  riddle?: { question: string; answers: readonly string[]; right: number; wrong: string };
  /** Somebody looks for something that lies elsewhere in the cave. */
  seeks?: { item: number; count: number; text: string };
  /** Revives and heals all, or heals those who stand. */
  rest?: { revives?: true; text: string };
  /** Heroes who offer their help. */
  helpers?: readonly number[];
  /** Trophies of this worth to choose from: 3 to 6. */
  trophies?: number;
  /** What he finds there for use in this cave. */
  holds?: readonly (readonly [item: number, count: number])[];
  /** It holds a reward. */
  isTreasure?: true;

  /** Somebody else whom he has to do with at once. */
  leadsTo?: string;
  /** What happens when the player is done with it. */
  ends?: readonly Step[];
  /** He stays where he is. All others leave. */
  stays?: true;
  /** With him the cave is won. */
  isGoal?: true;
}

export interface Cave {
  /** The map's number is 1001 for the first cave, and so on. */
  map: MapSource;
  name: string;
  desc: string;
  /** The stage of the campaign after which it opens. It also decides how strong the enemies are. */
  stage: number;
  start: Spot;
  /** Who fights beside the leaders. */
  soldiers: readonly number[];
  opening: readonly Step[];
  encounters: Readonly<Record<string, Encounter>>;
}

export function cellOf({ map }: Pick<Cave, 'map'>, spot: Spot): Cell {
  const [mark, columns, rows] = typeof spot === 'string' ? ([spot, 0, 0] as const) : spot;
  const { col, row } = cellMarked(map, mark);
  return { col: col + columns, row: row + rows };
}
