import type { Handlers } from '../../net';

type State = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_QUERY']>;

/** How the guild's secret realm stands, as the server has told last. */
class RealmStore {
  static readonly EXPLORATION = 1;
  static readonly OVER = 3;

  relicTiLi = 0;
  relicTiLiMax = 0;
  /** 1 once the relic is cleared. */
  ruinsSatatus = 0;
  /** The phase: 1 the relic is explored, 2 the contest runs, from 3 on all is over. 0 is not known yet. */
  isEndFight = 0;
  /** When stamina grows, and when the next phase begins, as moments of the local clock. */
  staminaTime = 0;
  phaseTime = 0;

  get isExploring(): boolean {
    return this.isEndFight === RealmStore.EXPLORATION;
  }

  /** Nobody explores any more. */
  get isClosed(): boolean {
    return this.isEndFight > RealmStore.EXPLORATION;
  }

  get isOver(): boolean {
    return this.isEndFight >= RealmStore.OVER;
  }

  GC_UNION_TERR_QUERY(...[stamina, most, staminaLeft, cleared, phase, phaseLeft]: State): void {
    this.relicTiLi = stamina;
    this.relicTiLiMax = most;
    this.ruinsSatatus = cleared;
    this.isEndFight = phase;
    this.staminaTime = staminaLeft > 0 ? Date.now() + staminaLeft * 1000 : 0;
    this.phaseTime = Date.now() + phaseLeft * 1000;
  }
}

export const RealmData = new RealmStore();
