/*
 * Asks for a match between two guilds and shows it once all its duels have arrived. show() just
 * sends the question; the header that answers it stores the totals and starts an empty list, the
 * parts fill that list, and the last part brings up the panel. The header has to come first, or
 * the duels would be added to those of an earlier match.
 */
import { LangManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { type Handlers, Msg, type UnionWarRecord, UnionWarSummary } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import type { MjVsItem } from './MjVsItem';
import './MjVsItem';
import { showRival } from './showRival';

/**
 * Taken from the message's own handler, so a change to the message shows up here as a type error.
 */
type Header = Parameters<Handlers['UnionHandler']['GC_UNION_WAR_REPLAY_DETAIL_QUERY']>;

const FROM_HALL = 0;
const WON = 1;

/** A match of two guilds, duel by duel. */
export class GuildBattleDetailPanel extends Panel {
  static readonly instance = new GuildBattleDetailPanel();
  uiClass = view('guildBattle/GuildBattleDetailPanel');

  private fromPanelFlag = FROM_HALL;
  private vestID = '';
  private guilds = [new UnionWarSummary(), new UnionWarSummary()];
  private winCnt = 0;
  private failCnt = 0;
  private VsResult = 0;
  private memTeamVSdetail: UnionWarRecord[] = [];

  /** Opens when the duels have come. `from` is the round of the final, or tells who asks. */
  show(vestId: string, from: number, unionUuid = ''): void {
    this.request(() => Msg.CG_UNION_WAR_REPLAY_DETAIL_QUERY(vestId, unionUuid, from));
  }

  /** The duels follow. */
  GC_UNION_WAR_REPLAY_DETAIL_QUERY(...[fromPanelFlag, vestID, own, enemy, winCnt, failCnt, VsResult]: Header): void {
    this.fromPanelFlag = fromPanelFlag;
    this.vestID = vestID;
    this.guilds = [own, enemy];
    this.winCnt = winCnt;
    this.failCnt = failCnt;
    this.VsResult = VsResult;
    // A new array, so that the one given to the list earlier isn't emptied under it.
    this.memTeamVSdetail = [];
  }

  GC_UNION_WAR_REPLAY_DETAIL_FENBAO(isEnd: number, duels: readonly UnionWarRecord[]): void {
    this.memTeamVSdetail.push(...duels);
    if (isEnd === 1) this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { list } = this.ui;
    // Those that are seen: others may just be coming in, after a second tap on the match.
    list.renderHandler = new Handler(this, (item: MjVsItem, index: number) =>
      item.setData(index, this.vestID, list.getItem(index)),
    );
  }

  override onShow(): void {
    const { ui, winCnt, failCnt } = this;
    for (const side of [1, 2] as const) {
      // The enemy's score is ours turned round: 3 won and 2 lost on our side read as 2 and 3 on
      // theirs.
      const counts = side === 1 ? [winCnt, failCnt] : [failCnt, winCnt];
      // VsResult speaks for side 1. If it is 1, side 1 has won; with any other value the win goes
      // to side 2.
      const isWon = (this.VsResult === WON) === (side === 1);
      showRival(ui, side, { ...this.guilds[side - 1], count: LangManager.getLangArg('胜{1} 负{2}', counts), isWon });
    }
    ui.list.array = this.memTeamVSdetail;
    ui.list.scrollTo(0);
  }

  override onHide(): void {
    // The hall is asked for afresh just when the match was opened from it and it is still the page
    // that is seen.
    if (this.fromPanelFlag === FROM_HALL && features.GuildBattlePanel?.isInHall) Msg.CG_UNION_WAR_HALL_QUERY();
  }
}
