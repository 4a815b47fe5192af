import { LangManager } from '../../core';

/** What the trial tower asks for its three stars. */
export interface StarConditions {
  desc1: string;
  desc2: string;
  desc3: string;
  heroName?: string;
  /** Kind, value and count of the second condition. */
  param2?: number[];
  /** Missing before the first star is earned. */
  starState?: number;
}

/** That a certain hero takes part. */
const BY_HERO = 13;
/** Which stars are earned, by the state. */
const earned: readonly boolean[][] = [
  [true, false, false],
  [true, true, false],
  [true, false, true],
  [true, true, true],
];

/** Null for a note that holds none. */
export function readConditions(note: string): StarConditions | null {
  try {
    const read: unknown = JSON.parse(note);
    return typeof read === 'object' ? (read as StarConditions | null) : null;
  } catch {
    return null;
  }
}

/** A text and what goes into it, parted by "-". */
export const translateParts = (desc: string): string[] => desc.split('-').map(part => LangManager.getLang(part));

function compose(desc = ''): string {
  const [text, ...values] = translateParts(desc);
  return values.reduce((whole, value, i) => whole.replace(`{${i + 1}}`, () => value), text);
}

export function describeStars({ desc1, desc2, desc3, heroName = '', param2, starState }: StarConditions) {
  const second = param2?.[0] === BY_HERO ? compose(desc2).replace('{1}', () => LangManager.getLang(heroName)) : compose(desc2);
  const lit = starState === undefined ? [false, false, false] : (earned[starState] ?? earned[0]);
  return [desc1, second, compose(desc3)].map((text, i) => ({ text, isLit: lit[i], isOpen: starState !== undefined && !lit[i] }));
}
