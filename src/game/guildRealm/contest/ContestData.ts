import { type Handlers, UnionTerrSimpleMsg } from '../../../net';

type State = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_WAR_QUERY']>;

const OVER = -1;

/** How the contest for the realm's treasures stands, as the server has told last. */
class ContestStore {
  /** 0 while the player's team is on no way. */
  ourTeamStatus = 0;
  /** Seconds until the contest begins, and until it ends, when they were told. Of the first 0 means begun, and -1 over. */
  startTime = OVER;
  endTime = 0;
  maxTeamCnt = 0;
  nowTeamCnt = 0;
  ourUnion = new UnionTerrSimpleMsg();
  emyUnion = new UnionTerrSimpleMsg();
  /** When what runs now is over, as a moment of the local clock: the preparation, the search for a rival, or the fight. */
  phaseTime = 0;
  private pipeiDownTime = 0;

  get isPreparing(): boolean {
    return this.startTime > 0;
  }

  get isMatching(): boolean {
    return this.startTime === 0 && this.pipeiDownTime > 0;
  }

  get isFighting(): boolean {
    return this.startTime === 0 && this.pipeiDownTime <= 0;
  }

  get isOver(): boolean {
    return this.startTime === OVER;
  }

  GC_UNION_TERR_WAR_QUERY(...state: State): void {
    const [ourTeamStatus, startTime, endTime, maxTeamCnt, nowTeamCnt, ourUnion, emyUnion, pipeiDownTime] = state;
    this.ourTeamStatus = ourTeamStatus;
    this.startTime = startTime;
    this.endTime = endTime;
    this.maxTeamCnt = maxTeamCnt;
    this.nowTeamCnt = nowTeamCnt;
    this.ourUnion = ourUnion;
    this.emyUnion = emyUnion;
    this.pipeiDownTime = pipeiDownTime;
    const left = this.isPreparing ? startTime : this.isMatching ? pipeiDownTime : endTime;
    this.phaseTime = Date.now() + left * 1000;
  }
}

export const ContestData = new ContestStore();
