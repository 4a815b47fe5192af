/*
 * Lists the duels fought on one way and keeps the list fresh while the outcome is open. show sends
 * the query, the handler gathers the parts of the answer and stores them, and onShow draws them
 * and sets a timer that calls show again. That circle ends when an answer brings a result or when
 * the dialog is hidden. An answer in parts touches the stored state only once it is whole.
 */
import { Handler, timer, view } from '../../../engine';
import { type Handlers, Msg, Pages, type UnionTerrWarRecord, UnionTerrWarSummary } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { MjVsItem } from '../../guild/battle/MjVsItem';
import { showRival } from '../../guild/battle/showRival';
import { UNDECIDED, WON } from './board';

/**
 * The arguments of the answer in their order. inProgress takes its type from place 5, the duel
 * that is still being fought.
 */
type Told = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_WAR_RECORD_QUERY']>;

const GOING_ON = -1;
/** How often it is asked for what has happened since, while the way is fought for. */
const PATIENCE = 11_000;
const MOST_HEIGHT = 870;
const ROW = 296;
const GAP = 8;

/** The duels on a way, the last one on top. */
export class MjFightDetail extends Panel {
  static readonly instance = new MjFightDetail();
  uiClass = view('familyMj/MjFightDetail');
  override name = 'TreasureDetailPanel';

  /** From 1 on. */
  way = 1;
  private readonly pages = new Pages<UnionTerrWarRecord>();
  private memTeamVSdetail: Pick<UnionTerrWarRecord, 'index' | 'ourTeam' | 'enemyTeam'>[] = [];
  private guilds = [new UnionTerrWarSummary(), new UnionTerrWarSummary()];
  private VsResult = UNDECIDED;

  show(way: number): void {
    this.request(() => Msg.CG_UNION_TERR_WAR_RECORD_QUERY(way));
  }

  /** May come in several parts. */
  GC_UNION_TERR_WAR_RECORD_QUERY(...[way, result, record, own, rival, ingTb, isBegin, isEnd]: Told): void {
    if (isBegin === 1) this.pages.clear();
    // Each part is turned round on a copy, and the later duels come in the first part: 3, 4 and
    // then 1, 2 give 4, 3, 2, 1.
    const duels = this.pages.add([...record].reverse(), isEnd === 1, way);
    if (!duels) return;
    this.way = way;
    this.memTeamVSdetail = duels;
    this.guilds = [own, rival];
    // While both guilds have teams left on the way, the result that was sent along is ignored.
    const isContested = this.guilds.every(({ teamCnt }) => teamCnt[way - 1] > 0);
    this.VsResult = isContested ? UNDECIDED : result;
    if (isContested && ingTb?.ourMem.uuid) this.memTeamVSdetail.unshift(inProgress(ingTb));
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.TeamsVSResultList.renderHandler = new Handler(this, (item: MjVsItem, index: number) => {
      const duel = this.memTeamVSdetail[index];
      item.setData(duel.index, '', duel, MjVsItem.CONTEST);
    });
  }

  override onShow(): void {
    const { ui, VsResult, memTeamVSdetail: duels } = this;
    this.guilds.forEach(({ bannerID, name, svrName: server }, i) => {
      // On a lost way the first guild gets false === true, which is false, and the second false
      // === false, which is true.
      const isWon = VsResult === UNDECIDED ? undefined : (VsResult === WON) === (i === 0);
      showRival(ui, i === 0 ? 1 : 2, { bannerID, name, server, count: '', isWon });
    });
    const list = ui.TeamsVSResultList;
    // Two duels take 2 * 304 - 8 = 600. Three would take 904 and are held at 870; none would give
    // -8, so 0 is the floor.
    list.height = Math.min(MOST_HEIGHT, Math.max(duels.length * (ROW + GAP) - GAP, 0));
    list.array = duels;
    if (VsResult === UNDECIDED) timer.once(PATIENCE, this, this.show, [this.way]);
  }

  override onHide(isByHand: boolean): void {
    // The timer was set with this same object and method. Both have to match here, or a closed
    // dialog would ask again.
    timer.clear(this, this.show);
    // No battle has put it away: the replay that was asked for has not come.
    if (isByHand && features.FamilyMjTreasureFight) features.FamilyMjTreasureFight.isBattleBack = -1;
  }
}

function inProgress({ ourMem, ourTeam, ourMoshou, enemyMem, enemyTeam, enemyMoshou }: Told[5]) {
  return {
    index: GOING_ON,
    ourTeam: { roleBase: ourMem, heroList: ourTeam, result: UNDECIDED, moshou: ourMoshou },
    enemyTeam: { roleBase: enemyMem, heroList: enemyTeam, result: UNDECIDED, moshou: enemyMoshou },
  };
}

declare global {
  interface Features {
    MjFightDetail: MjFightDetail;
  }
}

features.MjFightDetail = MjFightDetail.instance;
