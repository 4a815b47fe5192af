import { Hero, LangManager } from '../../core';
import type { Handlers, UnionMember, UnionMsg } from '../../net';
import { CenterBroadcast } from '../../ui';

const LEADER = 1;
const OFFICER = 2;

type Dots = Parameters<Handlers['UnionHandler']['GC_CLOSE_PAGE']>;

const noDots = { unionWar: 0, ectype: 0, task: 0, terr: 0, redBag: 0, build: 0, building: 0, help: 0, groupBuy: 0 };

/** The player's guild and his place in it, as the server has told them last. */
class UnionStore {
  /** 1 leads it, 2 is an officer, 3 a member; 0 is not known. */
  userPost = 0;
  unionData: UnionMsg | null = null;
  unionMember: UnionMember[] = [];
  /** 1 while applications wait. */
  hasApply = 0;
  /** What has news, as 0 or 1. */
  dots = { ...noDots };
  /** When signing in opens, as a moment of the local clock. */
  signInTime = 0;

  /** Leader or officer. Until his post is known the server decides: he may come by an invitation, past the hall. */
  get leads(): boolean {
    return this.userPost <= OFFICER;
  }

  get isLeader(): boolean {
    return this.userPost === LEADER;
  }

  get maySignIn(): boolean {
    return this.signInTime <= Date.now();
  }

  /** Tells players who do not lead the guild that they may not do this. */
  checkLeads(refusal = '对不起，你没有权限'): boolean {
    if (!this.leads) CenterBroadcast.show(LangManager.getLang(refusal));
    return this.leads;
  }

  setUnion(union: UnionMsg): void {
    this.unionData = union;
    Hero.bannerID = union.bannerID;
    Hero.unionName = union.name;
    Hero.unionIdentity = union.unionIdentity;
    Hero.roleBase.unionUuid = union.unionUuid;
  }

  /** The player's own post may have changed as well. */
  setMembers(members: readonly UnionMember[]): void {
    this.unionMember = [...members].sort(byPresence);
    const own = members.find(({ roleBase }) => roleBase.uuid === Hero.uuid);
    if (own) this.userPost = own.post;
  }

  /** Seconds until signing in opens; 0 is now. */
  get signIn(): number {
    return Math.max(Math.ceil((this.signInTime - Date.now()) / 1000), 0);
  }

  setSignIn(seconds: number): void {
    this.signInTime = seconds > 0 ? Date.now() + seconds * 1000 : 0;
  }

  setDots(...flags: Dots): void {
    const [unionWar, ectype, task, terr, redBag, build, building, help, groupBuy] = flags;
    this.dots = { unionWar, ectype, task, terr, redBag, build, building, help, groupBuy };
  }

  leave(): void {
    Hero.unionName = Hero.unionIdentity = '';
    this.userPost = 0;
    this.unionData = null;
    this.unionMember = [];
    this.hasApply = 0;
    this.signInTime = 0;
    this.dots = { ...noDots };
  }
}

export const UnionData = new UnionStore();

/** Those who are there by their posts, then those who left last. */
export function byPresence(a: UnionMember, b: UnionMember): number {
  const awayA = Math.max(a.lastLogoutTime, 0);
  const awayB = Math.max(b.lastLogoutTime, 0);
  return awayA - awayB || (awayA === 0 ? a.post - b.post : 0);
}
