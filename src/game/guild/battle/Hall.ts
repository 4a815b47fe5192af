/*
 * Runs the three pages of the hall inside the nodes of the guild battle screen. Which page is seen
 * depends on the answer that arrives: each of `showMatch`, `showPairs` and `showRounds` switches
 * to its own page and fills it. When a countdown on the two pages of the final ends, the hall is
 * asked for again, and the next answer may bring another page.
 */
import { Utils } from '../../../core';
import { Event, Handler, type view } from '../../../engine';
import { type Handlers, Msg, type UnionInfo, type UnionWarFinalUnionMsg, type UnionWarTeamInfo } from '../../../net';
import { countdown, signals } from '../../../ui';
import { UnionData } from '../UnionData';
import type { GuildBattleDescItem } from './GuildBattleDescItem';
import { GuildBattleIng } from './GuildBattleIng';
import './GuildBattleDescItem';
import { GuildBattleResult } from './GuildBattleResult';
import './GuildBattleTeamItem';

type Ui = InstanceType<ReturnType<typeof view<'guildBattle/GuildBattlePanel'>>>;
type Match = Parameters<Handlers['UnionHandler']['GC_UNION_WAR_NORMOL_QUERY']>;

const pages = ['searchBox', 'jueSaiBeforeBox', 'jueSaiBox'] as const;
const ROUNDS = [1, 2, 3, 4] as const;
const COOL_TIME = 10_000;
const NOBODY = '504007';

const { good, open } = signals();

const ask = () => Msg.CG_UNION_WAR_HALL_QUERY();

/** The hall of the guild battle: a page for the matches of the season, one before the final, and one with its rounds. */
export class Hall {
  /** When the next rival can be looked for. */
  private coolTime = 0;
  /**
   * Kept for the render handler, which looks its pair up by index; it is set before the list gets
   * its array.
   */
  private pairs: readonly UnionWarFinalUnionMsg[] = [];

  constructor(private readonly ui: Ui) {
    ui.btnSearch.on(Event.CLICK, this, this.onSearchTeam);
    ui.btnBattle.on(Event.CLICK, this, this.battle);
    ui.listPairs.renderHandler = new Handler(this, (item: GuildBattleDescItem, index: number) => item.setData(this.pairs[index]));
    for (const round of ROUNDS)
      ui[`btnShow${round}`].on(Event.CLICK, this, () =>
        GuildBattleResult.instance.request(() => Msg.CG_UNION_WAR_FINAL_RECORD_QUERY(round)),
      );
  }

  /**
   * With null all pages are hidden, as while an answer is awaited.
   */
  showPage(page: (typeof pages)[number] | null): void {
    for (const each of pages) this.ui[each].visible = each === page;
  }

  showMatch(...[tili, tiliMax, own, ownTeams, rival, rivalTeams]: Match): void {
    const { ui } = this;
    this.showPage('searchBox');
    ui.ownCard.setData(own, ownTeams, true);
    // A rival that is absent or has no flag counts as not found yet, and its card makes way for
    // the placeholder.
    if (rival?.bannerId > 0) this.showRival(rival, rivalTeams);
    else {
      ui.rivalCard.visible = false;
      ui.boxNoRival.visible = true;
      ui.figure.body = NOBODY;
    }
    ui.txtTili.text = `${tili}/${tiliMax}`;
    // The cooldown is kept in a field, so it goes on where it stands when the page is left and
    // drawn again.
    this.showCoolTime();
  }

  /**
   * Also called alone when a search is answered; it does not switch the page, so the match page
   * has to be open already.
   */
  showRival(rival: UnionInfo, teams: readonly UnionWarTeamInfo[]): void {
    const { ui } = this;
    ui.boxNoRival.visible = false;
    ui.figure.body = null;
    ui.rivalCard.visible = true;
    ui.rivalCard.setData(rival, teams);
  }

  /** Who is going to meet in the final. */
  showPairs(pairs: readonly UnionWarFinalUnionMsg[], seconds: number): void {
    this.showPage('jueSaiBeforeBox');
    this.pairs = pairs;
    this.ui.listPairs.array = [...pairs];
    this.ui.listPairs.scrollTo(0);
    const begin = seconds > 0 ? Date.now() + seconds * 1000 : 0;
    countdown(this.ui.txtBegin, begin, { format: Utils.toClockHMS, over: Utils.toClockHMS(0), end: ask });
  }

  /** The round that is fought, from 1 on; with 0 none has begun, beyond 4 all are over. */
  showRounds(seconds: number, running: number): void {
    const { ui } = this;
    this.showPage('jueSaiBox');
    // With `running` at 2, round 1 is over and can be looked at, round 2 shows its battle and
    // countdown, and rounds 3 and 4 are grey and said to be 未开始.
    for (const round of ROUNDS) {
      const isNow = round === running;
      ui[`battle${round}`].visible = isNow;
      // The running round has its button, too; if it has no results yet, `GuildBattleResult` only
      // gives a notice.
      ui[`btnShow${round}`].visible = round <= running;
      ui[`icon_${round}`].gray = round > running;
      const state = ui[`txtState${round}`];
      state.visible = !isNow;
      state.text = round < running ? '已结束' : '未开始';
      state.color = round < running ? good : open;
      // Each label gets a countdown, those of other rounds with 0 as their moment, so that an
      // earlier one does not run on in them.
      countdown(ui[`textTime${round}`], isNow ? Date.now() + seconds * 1000 : 0, { format: Utils.toClockHMS, end: ask });
    }
  }

  private onSearchTeam(): void {
    // The time is checked first, so that during the cooldown `checkLeads` is not called at all.
    if (Date.now() < this.coolTime || !UnionData.checkLeads()) return;
    Msg.CG_UNION_WAR_RIVAL();
    // Counts from the question, not from its answer: a tap 9 seconds later does nothing, even if
    // no rival has come.
    this.coolTime = Date.now() + COOL_TIME;
    this.showCoolTime();
  }

  private showCoolTime(): void {
    countdown(this.ui.txtCool, this.coolTime, { format: Utils.toClockHMS });
  }

  private battle(): void {
    if (UnionData.checkLeads()) GuildBattleIng.instance.fight();
  }
}
