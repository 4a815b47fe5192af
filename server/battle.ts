import type { ServerFields } from '../src/generated/net/fields';
import type { DivineWeapon } from './battleLooks';
import { Fray } from './fray';
import { inParts } from './parts';
import type { Partly, Session } from './session';
import type { Hero, Strength } from './world';

type Begin = ServerFields['GC_COMBAT_BEGIN'];
type Frame = Partly<ServerFields['GC_COMBAT_FRAME']['list'][number]>;
type Result = ServerFields['GC_COMBAT_FINISH']['data'];

export interface Fighter extends Strength {
  /** 1 to 6: the first two are the front row. */
  pos: number;
  id: number;
  name: string;
  body: string;
  icon: number;
  camp: number;
  /** Troop type. */
  army: number;
  lv: number;
  star: number;
  skill: number;
  /** Life and energy at the start, if they carry over from the last battle. */
  hpNow?: number;
  mpNow?: number;
  isBoss?: boolean;
  weapon?: DivineWeapon;
}

export interface Pet {
  body: number;
  head: number;
  camp: number;
  lv: number;
  atk: number;
}

/** Plain data: a replay keeps the two sides and the seed. */
export interface Side {
  role: Partly<Result['self']>;
  fighters: Fighter[];
  pet?: Pet;
}

export interface Battle {
  /** By the attacker. */
  won: boolean;
  begin: Partly<Begin>;
  frames: Frame[];
  results: Partly<Result['result']>;
  /** The attackers who still stand, with their life and energy, and the defenders likewise. */
  left: Fighter[];
  leftFoes: Fighter[];
  roles: [attacker: Side['role'], defender: Side['role']];
  /** What `fight` was told: with it the battle comes out the same again. */
  replay: [attacker: Side, defender: Side, seed: number, rounds: number];
}

/** How a battle ended, as the mode tells it: its type, its rewards, the screens to return to. */
export type Finish = Partly<Result>;

/** What the attackers have done to the others. */
export const hurtIn = ({ results }: Battle): number =>
  results.reduce((sum, { pos = 0, beHurt = 0 }) => sum + (pos > 6 ? beHurt : 0), 0);

/** What a feature says of one of its types of combat. */
export interface Fight {
  /** One for each bout; none while he may not fight. The line-up editor shows them as well. */
  foes(session: Session, param: string): Side[];
  /**
   * There is nothing to fight for, and the player has been told why. The line-up editor stays closed. Without it he draws up
   * his line-up, and hears then that he cannot fight.
   */
  refuses?(session: Session, param: string): boolean;
  /** Whether a hero may take part, where not all may. */
  admits?(hero: Hero): boolean;
  /** How many teams the player draws up, where no foes tell. */
  teams?(session: Session): number;
  /** Without it the saved line-up fights. */
  own?(session: Session, param: string): Side[];
  /** He wants to see the result alone, whatever he has chosen in the line-up editor. */
  isSkipped?(session: Session, param: string): boolean;
  /** What the line-up editor is told before. */
  editor?(session: Session, param: string): Partly<ServerFields['GC_COMBAT_POS_QUERY']['data']>;
  /** He has saved his line-up for it. */
  saved?(session: Session): void;
  /** Nothing is fought now: an army sets out, and fights when it has arrived. */
  sent?(session: Session, param: string): void;
  /** Gives the rewards and sends the messages of its own. Null: nobody watches. */
  ended(session: Session, bouts: Battle[], param: string): Finish | null;
  /** A fight that is written down, to be seen again: by its number, and that of the bout from 1 on. */
  kept?(session: Session, id: string, bout: number): { replay: Battle['replay']; finish: Finish } | undefined;
}

/** Fights a battle out; after the last round the attacker has lost. Bosses get 5 rounds. */
export function fight(attacker: Side, defender: Side, seed: number, rounds = 15): Battle {
  return new Fray([attacker, defender], seed).fight(rounds);
}

const FRAMES_IN_ONE_MESSAGE = 100;

/** The battle that the player has seen last: he may keep it, or show it to others. */
export class Seen {
  battle: Battle | null = null;
  type = 0;
}

/** Shows a battle to the player. One that he skips has only its result. */
export function play(session: Session, battle: Battle, finish: Finish, isSkipped = false): void {
  Object.assign(session.state(Seen), { battle, type: finish.type ?? 0 });
  if (!isSkipped) {
    session.push('GC_COMBAT_BEGIN', battle.begin);
    for (const { part, isEnd } of inParts(battle.frames, FRAMES_IN_ONE_MESSAGE))
      session.push('GC_COMBAT_FRAME', { list: part, isEnd });
  }
  const [self, target] = battle.roles;
  session.push('GC_COMBAT_FINISH', {
    data: { ret: Number(battle.won), self, target, result: battle.results, ...finish },
  });
}
