/*
 * Shows a board of twelve cards to be matched in pairs, with chests for the number of pairs found.
 * Showing the panel requests the state; the answer fills the fields and draws the board. Later
 * answers about cards or rewards change those same stored objects, then redraw only what they
 * affect, and do so only on stage. The client decides no match itself: it sends requests and
 * displays the states it is told.
 */
import { HelpDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type Handlers, type ItemData, Msg, type PAIFANG_CARDS, type PAIFANG_REWARD } from '../../../net';
import {
  Alert,
  CenterBroadcast,
  CommonHelpPanel,
  countdown,
  Panel,
  PanelDefine,
  PanelManager,
  RewardPanel,
  setKind,
} from '../../../ui';
import { features } from '../../features';
import { CardState, type StockMemorialItem } from './StockMemorialItem';

/**
 * Taken from the handler's own signature, so a change to the message shows up here as a type
 * error.
 */
type State = Parameters<Handlers['StockMarketHandler']['GC_PAIFANG_QUERY']>;

/**
 * Gives `itemOf` the literal numbers from which the names item1 to item12 are typed.
 */
const cards = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
const PAIRS = 6;
const READY = 1;
const TAKEN = 2;
const VALUE = '#8fe0ae';

/** The memorial gate: twelve cards, and six pairs to be found. */
export class StockMemorialGate extends Panel {
  static readonly instance = new StockMemorialGate();
  uiClass = view('shop/StockMemorialGate');

  private nowCnt = 0;
  /**
   * Empty until the first answer, which `onOneKeyCard` uses as its sign that there is no state
   * yet.
   */
  private cardsList: readonly PAIFANG_CARDS[] = [];
  private rewardArray: readonly PAIFANG_REWARD[] = [];
  private matchCnt = 0;
  private yjCost!: ItemData;
  /** 1 for who has the honour card. */
  private rongyaoyk = 0;
  /**
   * A moment on the local clock in milliseconds, not a duration; 0 when no time is left.
   */
  private leftTime = 0;
  private nowUse = 0;
  private costAdd: readonly number[] = [];

  override onFirst(): void {
    this.ui.btnOneKey.on(Event.CLICK, this, this.onOneKeyCard);
    this.ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_203));
  }

  override onShow(): void {
    // Asks afresh on each showing, and the board is drawn when the answer arrives.
    Msg.CG_PAIFANG_QUERY();
  }

  GC_PAIFANG_QUERY(...state: State): void {
    // The order is that of the message, so it must change together with it.
    const [seconds, nowUse, nowCnt, cardsList, rewardArray, matchCnt, yjCost, rongyaoyk, costAdd] = state;
    // Seconds to go become an end time: 90 seconds give the present moment plus 90000.
    const leftTime = seconds > 0 ? Date.now() + seconds * 1000 : 0;
    this.leftTime = leftTime;
    this.nowUse = nowUse;
    this.nowCnt = nowCnt;
    this.cardsList = cardsList;
    this.rewardArray = rewardArray;
    this.matchCnt = matchCnt;
    this.yjCost = yjCost;
    this.rongyaoyk = rongyaoyk;
    this.costAdd = costAdd;
    if (this.inStage()) this.showBoard();
  }

  /** One card waits for its partner, or several are decided. */
  GC_PAIFANG_SELECT(ids: readonly number[], state: number, nowCnt: number, matchCnt: number): void {
    this.nowCnt = nowCnt;
    this.matchCnt = matchCnt;
    // Updates the stored cards even off stage, so that the data stays in step with the server.
    for (const card of this.cardsList) if (ids.includes(card.id)) card.state = state;
    // A chest becomes ready once enough pairs are found, unless it has been taken. With 4 pairs, a
    // need of 3 turns READY and a need of 5 stays as it was.
    for (const reward of this.rewardArray) if (reward.need <= matchCnt && reward.state !== TAKEN) reward.state = READY;
    if (!this.inStage()) return;
    // Looks the card up by position, so cardsList must be ordered by id from 1 without gaps.
    for (const id of ids) this.itemOf(id).setUpItemData(this.cardsList[id - 1], ids, 1, nowCnt);
    // Cards sent back face down mean that the pair did not match.
    if (state === CardState.DOWN && ids.length > 0) CenterBroadcast.show(LangManager.getLang('配对失败'));
    this.showCounts();
  }

  GC_PAIFANG_GET(id: number): void {
    const reward = this.rewardArray.find(reward => reward.id === id);
    // An answer for a reward not in the list is ignored.
    if (!reward) return;
    reward.state = TAKEN;
    CenterBroadcast.showItem([reward.item]);
    // Redraws the chests from the changed state; the match count is the same.
    if (this.inStage()) this.barProgress(this.matchCnt);
  }

  private itemOf(id: number): StockMemorialItem {
    return this.ui[`item${id as (typeof cards)[number]}`];
  }

  private showBoard(): void {
    const { ui, costAdd } = this;
    for (const card of this.cardsList) this.itemOf(card.id).setInitData(card, this.nowCnt);
    ui.txtRate.text = LangManager.getLangArg('每消耗{1}元宝,获得{2}个红丝帕', [costAdd[0], costAdd[1]]);
    ui.txtUsed.innerHTML = LangManager.getLangArg('今日元宝消耗：{1}', [Utils.font(this.nowUse, VALUE)]);
    // The server lays out other cards then.
    const end = () => Msg.CG_PAIFANG_QUERY();
    // When the time runs out, the query brings a new state through GC_PAIFANG_QUERY, which draws
    // the board again and starts the next countdown.
    countdown(ui.txtTime, this.leftTime, { words: '刷新时间：{1}', format: Utils.toClockHMS, over: null, end });
    Utils.setItemIcon(ui.imgCost, this.yjCost.icon);
    ui.txtCost.text = this.yjCost.cnt;
    this.showCounts();
  }

  private showCounts(): void {
    const { ui, nowCnt, matchCnt, yjCost, rongyaoyk } = this;
    ui.txtHeld.innerHTML = LangManager.getLangArg('当前红丝帕：{1}', [Utils.font(nowCnt, VALUE)]);
    // Others are offered the card first.
    setKind(ui.btnOneKey, rongyaoyk === 1 ? 'red' : 'gold');
    // The dot lights only when a click would really send the request: honour card held, enough in
    // hand, and fewer than six pairs found. These conditions mirror those in `onOneKeyCard` and
    // should change with them.
    ui.redOneKey.visible = rongyaoyk === 1 && nowCnt >= yjCost.cnt && matchCnt < PAIRS;
    this.barProgress(matchCnt);
  }

  barProgress(matchCnt: number): void {
    const { ui, rewardArray } = this;
    // Takes the last reward's need as the goal, so the rewards must be in rising order. An empty
    // list gives 0.
    const total = rewardArray.at(-1)?.need ?? 0;
    ui.txtProgress.text = `${matchCnt}/${total}`;
    ui.chests.show(
      matchCnt,
      rewardArray.map(({ need, state, item }) => ({ need, state, items: [item] })),
      index => this.onRewardItem(index),
    );
  }

  /** Takes a reward, or tells what it is. Places count from 0. */
  onRewardItem(place: number): void {
    const reward = this.rewardArray[place];
    // Sends the place counted from 1, so the first chest asks for 1. The answer is matched by
    // reward id, which therefore has to follow the same numbering.
    if (reward?.state === READY) Msg.CG_PAIFANG_GET(place + 1);
    else if (reward) RewardPanel.instance.show([reward.item]);
  }

  onOneKeyCard(): void {
    const { rongyaoyk, matchCnt, nowCnt, yjCost, cardsList } = this;
    // Before the first answer yjCost is undefined, and reading its price below would throw.
    if (cardsList.length === 0) return;
    // The checks run in order and the first that applies decides: without the honour card the
    // player gets the offer, even if the pairs are already found.
    if (rongyaoyk !== 1) this.offerCard();
    else if (matchCnt >= PAIRS) CenterBroadcast.show(LangManager.getLang('已翻开所有卡牌'));
    else if (nowCnt < yjCost.cnt) CenterBroadcast.show(LangManager.getLang('红丝帕不足'));
    else askOnce('GC_PAIFANG_SELECT', () => Msg.CG_PAIFANG_SELECT_YJ());
  }

  private offerCard(): void {
    const words = '激活荣耀终身卡即可使用一键翻牌<br/>（使用最少的红丝帕一次翻开所有卡牌）';
    const answer = (result: number) => {
      // Any other result just leaves the player at the gate.
      if (result === Alert.CONFIRM) PanelManager.open(PanelDefine.PANEL_ID_88);
    };
    Alert.show(LangManager.getLang(words), answer, Alert.TWO, false, '', '取消', '前往激活');
  }
}

declare global {
  interface Features {
    StockMemorialGate: StockMemorialGate;
  }
}

features.StockMemorialGate = StockMemorialGate.instance;
