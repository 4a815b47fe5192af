import { now } from '../../../../server/clock';
import { awayFor } from '../../../../server/others';
import type { Partly, Session } from '../../../../server/session';
import { guilds, PLAYERS, type Rival, rival } from '../../../../server/world';
import { escapeMarkup } from '../../../engine/text/markup';
import type { ServerFields } from '../../../generated/net/fields';
import { SEPARATOR } from '../../../net/separators';

// The player's guild and its members, as all features may ask for them.

const LEADER = 1;
const OFFICER = 2;
const MEMBER = 3;
const TOP_LEVEL = 15;
const MOST_LINES = 60;

const levelOf = (id: number) => Math.max(13 - id, 1);
const membersOf = (id: number) =>
  Array.from({ length: PLAYERS / guilds.length }, (_, i) => id + i * guilds.length).filter(number => number <= PLAYERS);

/** The player's guild, and his place in it. */
export class Guild {
  static readonly kept = 'union';
  /** 0 while he has none. */
  id = 0;
  /** 1 leads it, 2 is an officer, 3 a member. */
  post = 0;
  name = '';
  banner = 0;
  notice = '';
  level = 1;
  exp = 0;
  /** Those of the other members, by their numbers. */
  posts = new Map<number, number>();
  /** Who would like to come in. */
  applicants: number[] = [];
  log: string[] = [];
  /** The guild that he has asked to take him in. */
  asked = 0;
  askedAt = 0;
  /** When he was seen last: until then the log has been written. */
  seen = now();

  begin({ isNew }: Session): void {
    if (isNew) return;
    this.join(1);
    this.post = LEADER;
    this.posts.set(1, OFFICER);
    this.applicants = [20, 37, 54];
    this.seen -= 5000;
  }

  join(id: number): void {
    const { name, banner, notice } = guilds[id - 1];
    const posts = membersOf(id).map((number, i) => [number, i === 0 ? LEADER : i < 3 ? OFFICER : MEMBER] as const);
    this.id = id;
    this.post = MEMBER;
    this.name = name;
    this.banner = banner;
    this.notice = notice;
    this.level = levelOf(id);
    this.exp = 400;
    this.posts = new Map(posts);
    this.applicants = [];
    this.log = [];
    this.asked = 0;
  }

  get leads(): boolean {
    return this.id > 0 && this.post <= OFFICER;
  }

  get most(): number {
    return 20 + 2 * this.level;
  }

  get expForNext(): number {
    return this.level < TOP_LEVEL ? this.level * 1000 : 0;
  }

  get record(): Partly<ServerFields['GC_UNION_CHANGE_MSG']['unionMsg']> {
    const { id, name, banner: bannerID, notice, level: lv, exp, expForNext: maxExp, posts, most: maxCnt } = this;
    const size = { lv, exp, maxExp, curCnt: posts.size + 1, maxCnt };
    return { unionIdentity: String(10_000 + id), unionUuid: `guild-${id}`, name, bannerID, notice, svrName: '本地', ...size };
  }
}

/** The other members of his guild. */
export const fellows = (session: Session): Rival[] => [...session.state(Guild).posts.keys()].map(rival);

/** Those who are there right now. */
export const present = (session: Session): Rival[] => fellows(session).filter(fellow => awayFor(fellow) === 0);

/** All guilds of his world, with the others who are in them. */
export function allGuilds(session: Session) {
  const own = session.state(Guild);
  const others = guilds
    .filter(({ id }) => id !== own.id)
    .map(({ id, name, banner }) => {
      const members = membersOf(id).filter(number => !own.posts.has(number));
      return { id, name, banner, level: levelOf(id), members: members.map(rival) };
    });
  return own.id ? [...others, { ...own, members: fellows(session) }] : others;
}

/** Experience for the guild, which it rises by. */
export function earn(session: Session, exp: number): void {
  const guild = session.state(Guild);
  guild.exp += exp;
  while (guild.expForNext > 0 && guild.exp >= guild.expForNext) {
    guild.exp -= guild.expForNext;
    guild.level++;
    note(session, '{1} 联盟升至{2}级', guild.level);
  }
}

/** A line for the guild's log: {1} is the time, {2} and what follows are told. */
export function note(session: Session, text: string, ...about: (string | number)[]): void {
  const guild = session.state(Guild);
  const time = new Date(guild.seen * 1000).toTimeString().slice(0, 5);
  const line = [text, time, ...about.map(each => escapeMarkup(String(each)))].join(SEPARATOR);
  guild.log = [line, ...guild.log].slice(0, MOST_LINES);
}

/**
 * What the other members do now and then, also while the player is away: one of them does one of these things. The
 * activities enter theirs.
 */
export const pastimes: ((session: Session, fellow: Rival) => void)[] = [];

type Dots = ServerFields['GC_CLOSE_PAGE'];

/** The red dots of the hub. The activities enter theirs. */
export const guildDots: { [dot in keyof Dots]?: (session: Session) => boolean } = {};
