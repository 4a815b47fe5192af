/*
 * Shows the outcome of one round of the final. The first round fills a scrolling list, while later
 * rounds use up to four fixed places, each with its winner above the two guilds. An answer is
 * stored with its round before the screen is drawn, and the click handlers read the stored matches
 * when they are used.
 */
import { LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import type { UnionWarFinalUnionMsg } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import type { GuildBattleDescItem } from './GuildBattleDescItem';
import './GuildBattleDescItem';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';
import './GuildBattleGuildInfo';

const FIRST = 1;
/**
 * Indexed by the round less one, so round 4 is called 决赛.
 */
const titles = ['16进8', '8进4', '4进2', '决赛'];
/** Of the middle of the first match, beside which stands another. */
const ASIDE = 160;
const MATCHES = [0, 1, 2, 3] as const;

/** How the matches of a round of the final have ended. */
export class GuildBattleResult extends Panel {
  static readonly instance = new GuildBattleResult();
  uiClass = view('guildBattle/GuildBattleResult');

  /** The round, from 1 on. */
  private flag = FIRST;
  private finalResult: readonly UnionWarFinalUnionMsg[] = [];

  GC_UNION_WAR_FINAL_RECORD_QUERY(flag: number, finalResult: readonly UnionWarFinalUnionMsg[]): void {
    // An empty answer changes nothing: the notice appears, and round and matches stay as they
    // were.
    if (finalResult.length === 0) {
      CenterBroadcast.show(LangManager.getLang('结算中'));
      return;
    }
    this.flag = flag;
    this.finalResult = finalResult;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // Reads the field at the time of drawing, so `finalResult` has to be set before the list gets
    // its array.
    ui.list.renderHandler = new Handler(this, (item: GuildBattleDescItem, index: number) =>
      item.setData(this.finalResult[index], index, 1, this.flag),
    );
    for (const i of MATCHES)
      ui[`btnDetail${i}`].on(Event.CLICK, this, () =>
        GuildBattleDetailPanel.instance.show(this.finalResult[i].vestId, this.flag),
      );
  }

  override onShow(): void {
    const { ui, flag, finalResult } = this;
    const isFirst = flag === FIRST;
    ui.txtTitle.text = LangManager.getLang(titles[flag - 1] ?? '');
    ui.boxList.visible = isFirst;
    ui.boxUpper.visible = !isFirst;
    ui.boxLower.visible = !isFirst && finalResult.length > 2;
    // A single match stands in the middle; with two or more the first moves 160 to the left to
    // make room.
    ui.boxMatch0.centerX = finalResult.length > 1 ? -ASIDE : 0;
    if (isFirst) ui.list.array = [...finalResult];
    else for (const i of MATCHES) this.showMatch(i, finalResult[i]);
  }

  private showMatch(i: (typeof MATCHES)[number], match?: UnionWarFinalUnionMsg): void {
    const { ui } = this;
    ui[`boxMatch${i}`].visible = match !== undefined;
    if (!match) return;
    const { ourUnion, enemyUnion, vestId } = match;
    // Unless our side has a `result` of 1, the other one is taken as the winner, even if its own
    // result is not set.
    const [winner, loser] = ourUnion.result === 1 ? [ourUnion, enemyUnion] : [enemyUnion, ourUnion];
    ui[`winner${i}`].setData(winner);
    // A place in the match that no guild has filled has no flag and is shown as empty.
    ui[`first${i}`].setData(winner.bannerID > 0 ? winner : null);
    ui[`second${i}`].setData(loser.bannerID > 0 ? loser : null);
    // Without an id there is no record to ask for, so the button is hidden.
    ui[`btnDetail${i}`].visible = vestId !== '';
  }
}
