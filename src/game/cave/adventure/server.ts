import type { Session } from '../../../../server';
import { today } from '../../../../server/clock';
import { legends, levelOfStage } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { stagesWon } from '../../campaign/server';
import type { Cell } from '../../isometric/Grid';
import { forgetLent } from '../../lineup/server';
import { stories } from '../stories';
import { type Cave, cellOf, type Encounter, type Spot } from '../stories/story';

/** Number of the first cave's map. The others follow it. */
export const FIRST_MAP = 1001;

interface Ally {
  id: number;
  lv: number;
  star: number;
}

/** What the player has ever found and won in the caves. */
export class Finds {
  static readonly kept = 'caves';
  passed: number[] = [];
  visited: number[] = [];
  /** By cave: whose rewards he has received. */
  taken = new Map<number, string[]>();

  begin(session: Session): void {
    if (!session.isNew) this.visited = [1];
  }

  of(number: number): string[] {
    return this.taken.get(number) ?? [];
  }
}

/** One way through a cave. It goes on where the player has left it. */
class Adventure {
  static readonly kept = 'cave';
  /** The number of the cave, from 1 on; 0 while there is no adventure. */
  cave = 0;
  isWon = false;
  /** Whether the client has been told of the victory. */
  isCelebrated = false;
  /** Names of the encounters that are over. */
  done: string[] = [];
  /** Who was hidden and has appeared, and who has left. */
  shown: string[] = [];
  gone: string[] = [];
  /** Where those stand who have moved, and the player himself. */
  places = new Map<string, number[]>();
  way = 1;
  day = today();
  /** What is left of the life of those who were hurt, as a share; the allies count from -1 down. */
  life = new Map<number, number>();
  allies: Ally[] = [];
  items = new Map<number, number>();
  trophies: number[] = [];
  /** He has yet to choose one of these, which somebody has brought. */
  offered: number[] = [];
  offeredBy = '';
}

export const PLAYER = 'player';

export function adventureOf(session: Session): Adventure {
  const adventure = session.state(Adventure);
  // A night's sleep heals all wounds.
  if (adventure.day !== today()) {
    adventure.day = today();
    adventure.life.clear();
  }
  return adventure;
}

/** `cave` is 0 if there is to be none. */
export function begin(session: Session, cave: number): void {
  Object.assign(session.state(Adventure), new Adventure(), { cave });
  forgetLent(session, CombatDefine.COMBAT_TYPE64);
}

export const storyOf = (number: number): Cave => stories[number - 1];
export const isOpen = (session: Session, number: number): boolean => stagesWon(session) >= storyOf(number).stage;
export const levelOf = ({ stage }: Cave): number => levelOfStage(stage);

/** The cave that he is in. */
export const caveOf = (session: Session): Cave => storyOf(adventureOf(session).cave);

// Who is where. The client knows everybody by his number, from 1 on.

export const numberOf = (cave: Cave, who: string): number => Object.keys(cave.encounters).indexOf(who) + 1;
export const nameOf = (cave: Cave, number: number): string | undefined => Object.keys(cave.encounters)[number - 1];

export function isThere(session: Session, who: string): boolean {
  const { done, shown, gone } = adventureOf(session);
  const { after = [], hidden, stays } = caveOf(session).encounters[who];
  if (gone.includes(who) || (done.includes(who) && !stays)) return false;
  return after.every(other => done.includes(other)) && (!hidden || shown.includes(who));
}

export function placeOf(session: Session, who: string): Cell {
  const cave = caveOf(session);
  const moved = adventureOf(session).places.get(who);
  if (moved) return { col: moved[0], row: moved[1] };
  return cellOf(cave, who === PLAYER ? cave.start : cave.encounters[who].at);
}

export const moveTo = (session: Session, who: string, { col, row }: Cell): void => {
  adventureOf(session).places.set(who, [col, row]);
};

const signs = { '?': 1, '!': 2 } as const;
const PICTURE = 1;
const BLOCKS = 0;

/** What hovers above somebody. Over a thing that opens only later there is always something, so that he looks at it again. */
function signOver({ sign, after, thing }: Encounter): number {
  if (sign) return signs[sign];
  return after && thing ? signs['!'] : 0;
}

/** How the client is told of somebody. */
export function recordOf(session: Session, who: string, spot?: Spot) {
  const cave = caveOf(session);
  const { figure = 0, thing = 0, left } = cave.encounters[who];
  const { col, row } = spot ? cellOf(cave, spot) : placeOf(session, who);
  const isDone = adventureOf(session).done.includes(who);
  return {
    id: numberOf(cave, who),
    body: thing || figure,
    bodyType: thing ? PICTURE : 0,
    col,
    row,
    way: left ? -1 : 1,
    objType: thing || figure ? BLOCKS : 1,
    jiaoBiao: isDone ? 0 : signOver(cave.encounters[who]),
  };
}

/** Under which name somebody speaks. */
export function calledOf({ name, figure }: Encounter): string {
  return name ?? legends.find(({ id }) => id === figure)?.name ?? '';
}
