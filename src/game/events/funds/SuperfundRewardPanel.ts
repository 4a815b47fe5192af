/*
 * Shows the gifts that open as the number of purchases grows. The server's answer fills the fields
 * and opens the dialog, which then writes them into its controls. A claim goes out through
 * `askOnce`; its answer marks the gift as taken and sorts the list anew. On closing, the fund's
 * page asks for its state again if a claim was sent.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { askOnce, handle, Msg, type SuperFundFuliNet } from '../../../net';
import {
  byClaim,
  CenterBroadcast,
  ClaimState,
  countdown,
  Panel,
  type RapidScrollView,
  rapidList,
  writeProgress,
} from '../../../ui';
import { fundOf } from './SuperfundPanel';

const SECOND = 1000;

/** Gifts for everybody. They open one after another, as more and more players buy the fund. */
export class SuperfundRewardPanel extends Panel {
  static readonly instance = new SuperfundRewardPanel();
  uiClass = view('yuying/superfund/SuperfundRewardPanel');

  /** The number of the fund's page. */
  private panelID = 0;
  private buyCnt = 0;
  private endTime = 0;
  private datas: SuperFundFuliNet[] = [];
  /** The player has claimed something: the page of the fund must learn of it. */
  private isGet = false;
  private list!: RapidScrollView<SuperFundFuliNet>;

  GC_SUPER_FUND_FULI_QUERY(panelID: number, buyCnt: number, leftTime: number, list: SuperFundFuliNet[]): void {
    // The player may have left the fund.
    if (!fundOf(panelID)?.inStage()) return;
    this.panelID = panelID;
    this.buyCnt = buyCnt;
    // Kept as a point in time, so the countdown stays right however long the dialog takes to
    // appear.
    this.endTime = Date.now() + leftTime * SECOND;
    this.datas = list;
    this.isGet = false;
    this.openAnew();
  }

  GC_SUPER_FUND_FULI_GET(panelID: number, id: number): void {
    const gift = this.datas.find(gift => gift.id === id);
    // An answer may come late: it is dropped if the dialog is closed, shows another fund or does
    // not know the gift.
    if (!this.inStage() || panelID !== this.panelID || !gift) return;
    // Changes the entry in `datas` itself, from which `showGifts` builds the list again.
    gift.state = ClaimState.TAKEN;
    CenterBroadcast.showItem(gift.items);
    this.showGifts();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelGifts,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { needCnt }: SuperFundFuliNet) => {
          txtDesc.text = LangManager.getLangArg('累计激活次数达到{1}次', [needCnt]);
          // Progress stops at the goal: with 120 purchases and 100 needed it shows 100 of 100.
          writeProgress(txtProgress, Math.min(this.buyCnt, needCnt), needCnt, '({1})');
        },
        ItemRewards: ({ rewards }, { items, state }) => rewards.show(items, state === ClaimState.TAKEN),
        ItemButton: ({ claim }, { id, state }) => claim.show(state, () => this.claim(id)),
      },
    );
  }

  override onShow(): void {
    this.ui.txtCount.text = this.buyCnt;
    countdown(this.ui.txtTime, this.endTime, { words: `${LangManager.getLang('奖励时间：')}{1}` });
    this.showGifts();
  }

  override onHide(): void {
    // Must come before the mark is cleared in the next line.
    if (this.isGet) fundOf(this.panelID)?.refresh();
    this.isGet = false;
  }

  private showGifts(): void {
    const order = byClaim<SuperFundFuliNet>(
      ({ state }) => state,
      ({ id }) => id,
    );
    // Sorts a copy, so `datas` keeps the order in which it came.
    this.list.updateView([...this.datas].sort(order), 'top');
  }

  private claim(id: number): void {
    const actID = fundOf(this.panelID)?.actID ?? 0;
    // Marked when the request goes out and not when the answer comes, so closing the dialog in
    // between still refreshes the fund.
    if (askOnce('GC_SUPER_FUND_FULI_GET', () => Msg.CG_SUPER_FUND_FULI_GET(actID, id))) this.isGet = true;
  }
}

const { instance: panel } = SuperfundRewardPanel;
handle('AbsActHandler', {
  GC_SUPER_FUND_FULI_QUERY: (...answer) => panel.GC_SUPER_FUND_FULI_QUERY(...answer),
  GC_SUPER_FUND_FULI_GET: (...answer) => panel.GC_SUPER_FUND_FULI_GET(...answer),
});
