import type { ClientFields, ServerFields } from '../src/generated/net/fields';
import type { Attrs } from './attributes';
import type { Fight, Fighter } from './battle';
import type { Owned } from './roster';
import type { Partly, Session } from './session';
import type { Rival } from './world';

type HeroSimple = ServerFields['GC_HERO_BAG_ADD']['data'];
type HeroDynamic = ServerFields['GC_HERO_BAG_DYNAMIC']['data'];
type Equip = ServerFields['GC_HERO_EQUIP_PUTON']['equip']['equip'][number];

type Plays = ServerFields['GC_JJC_ACT_LIST'];
type JJCActNet = Plays['list'][number];
type CopyList = Plays['copyList'][number];

/** What a feature answers: one function for each message of the client. */
export type Answers = {
  [name in keyof ClientFields]?: (session: Session, fields: ClientFields[name]) => void | Promise<void>;
};

/** What is given, or what something costs. */
export type Pieces = readonly (readonly [item: number, count: number])[];

/** One event: a tab among others of its group. */
export interface Event {
  /** The numbers of the screen that holds the tabs, and of the page in this tab. */
  group: number;
  screen: number;
  name: string;
  icon?: number;
  /** Tabs with a low one come first. Left out, the number of the event counts. */
  place?: number;
  /** From which level on it is there. */
  level?: number;
  /**
   * It runs for a while, then others do, and it comes again within two hours: `runOf` (`server/calendar.ts`) tells when. With the
   * number of such an event it comes and goes together with that one.
   */
  inTurn?: true | number;
  /** For events without `inTurn`: seconds until it ends. At 0 it is hidden; without this function it never ends. */
  left?(session: Session): number;
  /** Whether there is something to take. */
  red?(session: Session): boolean;
  /** Whether its tab says that the player has bought it. */
  isBought?(session: Session): boolean;
  /** Sends the message with its state, when the client asks and after each taking. */
  tell(session: Session): void;
  /** What the player gets when he claims a reward; null if he may not have it. */
  take?(session: Session, index: number, subIndex: number, count: number): Pieces | null;
}

/**
 * An icon on the main screen that opens another screen. If that screen holds events, the icon is hidden while none of them
 * runs.
 */
interface Shortcut {
  name: string;
  /** Its picture, from 1 to 60. */
  icon: number;
  /** Icons with a low number come first, those without a number last. */
  place?: number;
  /** On the left side, among the offers that end. */
  isLeft?: boolean;
  /** From which level on it is there. */
  level?: number;
  /** Seconds until it goes; at 0 it is not there. */
  left?(session: Session): number;
  /** Only in an app or page of a publisher, and from level 8 on. */
  inApp?: true;
  /** Left out, it is red while one of the events that its screen holds is, or the feature behind it. */
  red?(session: Session): boolean;
}

/** What a ranking counts: how far the player has come, and each of the others. */
export interface Board {
  own(session: Session): number;
  other(rival: Rival): number;
  /** The other players in the ranking, if not all of them are. */
  among?(session: Session): readonly Rival[];
}

/** Something by which two players are compared. */
interface Compared {
  name: string;
  /** Where the player improves it, and the feature that must be open. */
  screen: number;
  feature: number;
  own(session: Session): number;
  other(rival: Rival): number;
  /** Sends the details of both players. */
  tell(session: Session, rival: Rival): void;
}

/** What the `server.ts` of a feature exports. */
export interface Feature {
  answers?: Answers;
  /** What it adds to every hero alike. */
  sharedBonuses?(session: Session): Attrs;
  /** What it adds to a hero. */
  bonuses?(session: Session, hero: Owned): Attrs;
  /** What it writes into the record of a hero. */
  heroFields?(session: Session, hero: Owned): Partly<HeroSimple>;
  /** What it writes into the record of all that grows in a hero, for his own screen. */
  growthFields?(session: Session, hero: Owned): Partly<HeroDynamic>;
  /** What it makes of a piece that a hero wears: written into the details of its record. */
  gearFields?(session: Session, hero: Owned, place: number): Partly<Equip>;
  /** What floats beside him in battles. */
  arms?(session: Session, hero: Owned): Fighter['weapon'];
  /** A hero is about to leave for good: what the player has put into him comes back. */
  dismissed?(session: Session, hero: Owned): void;
  /** What it adds to the message about all that a hero wears. */
  wornFields?(session: Session, hero: Owned): Partly<ServerFields['GC_HERO_EQUIP_QUERY']>;
  /** What it improves in the city: values by the numbers of `cityAttributes`. */
  improvements?(session: Session): readonly (readonly [attribute: number, value: number])[];
  /** Whether there is something to do or to take, by the number of the feature. */
  dots?: Record<number, (session: Session) => boolean>;
  /** Its battles, by combat type. */
  fights?: Record<number, Fight>;
  /** What the list of ways to play says of it, by screen. What is left out follows from the list itself. */
  plays?: Record<number, (session: Session) => Partly<JJCActNet> & Partly<CopyList>>;
  /** By the numbers of `BillboardDefine`. Of a ranking that no feature has, the level decides. */
  boards?: Record<number, Board>;
  /** By their numbers, in whose order the tabs stand. */
  events?: Record<number, Event>;
  /** Its icons on the main screen, by the screens that they open. */
  shortcuts?: Record<number, Shortcut>;
  /** What it adds to the comparison with another player, by its `IDTYPE`. */
  compared?: Record<number, Compared>;
  /**
   * What the player does there, by the name under which it is counted: a text with {1} for the number, and the screen. All
   * of it makes achievements. What can be done again and again is also asked for as a task: so often a day.
   */
  deeds?: Record<string, readonly [text: string, screen: number, today?: number]>;
  /** Its help texts, line by line, by their numbers. */
  helps?: Record<number, (session: Session) => readonly string[]>;
  /**
   * The main tasks that lead there: so often the deed, from a level on. What it needs and the player lacks comes with the task.
   * With `isPossible`, others come first until it is.
   */
  path?: readonly (readonly [
    level: number,
    deed: string,
    times: number,
    text: string,
    needs?: Pieces,
    isPossible?: (session: Session) => boolean,
  ])[];
}
