/*
 * Shows the share prices of three countries, a chart of prices and what the player holds. Opening
 * the panel or choosing a country sends a request; the answer, GC_STOCK_QUERY, fills the fields,
 * and setData draws from them. When the countdown to the next price ends, the panel asks again.
 * Trades go through StockBuyPanel, which gets its price and limits from here and is refreshed or
 * closed as answers arrive.
 */
import { HelpDefine, LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Handlers, Msg, type StockNet } from '../../../net';
import { CommonHelpPanel, countdown, Panel, PanelManager, signals } from '../../../ui';
import { features } from '../../features';
import { StockBuyPanel } from './StockBuyPanel';
import { StockRankPanel } from './StockRankPanel';

type State = Parameters<Handlers['StockMarketHandler']['GC_STOCK_QUERY']>;

const countries = [1, 2, 3] as const;
/** The chart: its left end, the distance between two prices, and the height of a price of nothing. */
const CHART = { x: 35, step: 106, ground: 290 };
/**
 * y grows downwards, so a higher price gives a smaller number: 500,000 lies 100 above the ground,
 * at 190.
 */
const heightOf = (price: number) => CHART.ground - (20 * price) / 100_000;
const MARQUEE = 640;
const MINUTE = 60_000;
const LINE = '#e8b64c';
const POINT = '#fff4d8';
/** The ground is dark. */
const onWood = signals({ stroke: 4 });

/** The exchange: shares of three countries, at a price that changes every hour. */
export class StockPanel extends Panel {
  static readonly instance = new StockPanel();
  uiClass = view('shop/StockPanel');

  /**
   * Counts from 1; 0 until the first answer.
   */
  private countryID = 0;
  /**
   * Above 0 there is trading. The panel also sets it to 0 itself, to hold back further requests.
   */
  private isCanExchange = 0;
  /** In seconds. */
  private refreshTime = 0;
  private txtMsg = '';
  private buyLimit = 0;
  private isBigYueKa = 0;
  private stockList: StockNet[] = [];
  private priceList: readonly number[] = [];
  private tips = '每天9点开始，24点关市';
  private goId = 0;
  /** What the dialog was opened for last. */
  private exchange = StockBuyPanel.IN;
  private effects: Magic[] = [];

  show(): void {
    this.open();
  }

  GC_STOCK_QUERY(...state: State): void {
    const [countryID, isCanExchange, refreshTime, txtMsg, buyLimit, , isBigYueKa, stockList, trend, tips] = state;
    this.countryID = countryID;
    this.isCanExchange = isCanExchange;
    this.refreshTime = refreshTime;
    this.txtMsg = txtMsg;
    this.buyLimit = buyLimit;
    this.isBigYueKa = isBigYueKa;
    this.tips = tips;
    this.stockList = [...stockList];
    this.priceList = trend.priceList;
    // The fields are filled even while the panel is closed; just the drawing needs it on the
    // stage.
    if (!this.inStage()) return;
    this.setData();
    // The price that the dialog tells is old.
    if (!StockBuyPanel.instance.inStage()) return;
    // Opened again for the same side, so that price and limits are the new ones.
    if (isCanExchange > 0) this.onExchange(this.exchange);
    else StockBuyPanel.instance.close();
  }

  GC_STOCK_EXCHANGE(countryID: number, stock: StockNet, _buyCnt: number): void {
    // Replaces the entry of that country and leaves the others. A country that isn't in the list
    // is not added.
    this.stockList = this.stockList.map(known => (known.countryID === countryID ? stock : known));
    if (!this.inStage()) return;
    if (StockBuyPanel.instance.inStage()) StockBuyPanel.instance.close();
    this.setData();
  }

  GC_STOCK_BIGYUEKA_TIP_QUERY(_state: number, _txtBigYueKa: string, panelID: number): void {
    this.goId = panelID;
  }

  override onFirst(): void {
    this.setFull();
    const { btnIn, btnOut, btnCard, btnRank, btnHelp } = this.ui;
    btnIn.on(Event.CLICK, this, this.onExchange, [StockBuyPanel.IN]);
    btnOut.on(Event.CLICK, this, this.onExchange, [StockBuyPanel.OUT]);
    btnCard.on(Event.CLICK, this, this.onCard);
    btnRank.on(Event.CLICK, this, this.showRank);
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_189));
    // The boxes count from 1 and onTab from 0, hence the minus here and the plus there.
    for (const country of countries) this.ui[`boxCountry${country}`].on(Event.CLICK, this, this.onTab, [country - 1]);
  }

  override onShow(): void {
    const { boxAni, txtTips, btnIn, btnOut } = this.ui;
    txtTips.text = this.tips;
    // The prices of the last visit are old.
    btnIn.visible = btnOut.visible = false;
    Msg.CG_STOCK_BIGYUEKA_TIP_QUERY();
    // Asks for the first country, whichever was chosen last time, and without the page sound.
    this.onTab(0, false);
    this.whileShown(10, this.moveNotice);
    this.effects = ['createRole/luoye', 'createRole/shanguang'].map(body =>
      Utils.playMagic(boxAni, 0, body.endsWith('luoye') ? -boxAni.height / 2 : 0, body, undefined, true),
    );
  }

  override onHide(): void {
    // askAnew does nothing while this is 0, so a closed panel doesn't go on asking for prices.
    this.isCanExchange = 0;
    countdown(this.ui.txtLeft, 0);
    // onShow makes new effects each time, so the old ones would pile up if they stayed.
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  /** Countries count from 0 here. */
  onTab(index: number, hasSound = true): void {
    if (index < 0) return;
    if (hasSound) MySoundManager.playUISound('page');
    Msg.CG_STOCK_QUERY(index + 1);
  }

  showRank(): void {
    StockRankPanel.instance.show();
  }

  onCard(): void {
    PanelManager.open(this.goId);
  }

  setData(): void {
    const { ui, isCanExchange } = this;
    ui.txtMarquee.text = this.txtMsg;
    this.drawChart();
    for (const country of countries) this.showCountry(country);
    // The server counts in seconds and Date in ms. The hour is that of the device's time zone.
    ui.txtHour.text = LangManager.getLangArg('{1}点', [new Date(this.refreshTime * 1000).getHours()]);
    countdown(ui.txtLeft, this.nextPrice, { format: Utils.toClockHMS, end: () => this.askAnew() });
    ui.btnIn.visible = ui.btnOut.visible = isCanExchange > 0;
    ui.txtClosed.visible = isCanExchange === 0;
    // 0 shows the button, 1 the text, and any other value neither.
    ui.btnCard.visible = this.isBigYueKa === 0;
    ui.txtCard.visible = this.isBigYueKa === 1;
    ui.txtTips.text = this.tips;
    ui.txtSum.text = `${this.sum}/${this.buyLimit}`;
  }

  /** A device whose clock is ahead asks now and then for what the server has yet to set, not each second. */
  private get nextPrice(): number {
    const due = this.refreshTime * 1000;
    // If the time has passed while there is trading, the next request waits a minute. Without
    // trading the past time can stand, since askAnew then sends nothing.
    return this.isCanExchange > 0 && due <= Date.now() ? Date.now() + MINUTE : due;
  }

  private get sum(): number {
    // Over all countries, as they share one limit.
    return this.stockList.reduce((sum, { myGet }) => sum + myGet, 0);
  }

  private stockOf(country: number): StockNet | undefined {
    return this.stockList.find(({ countryID }) => countryID === country);
  }

  /** Once for each price: until the answer there is nothing to exchange. */
  private askAnew(): void {
    if (this.isCanExchange === 0) return;
    // Cleared before the request, so that a countdown that ends again sends nothing until
    // GC_STOCK_QUERY has set it anew.
    this.isCanExchange = 0;
    Msg.CG_STOCK_QUERY(this.countryID);
  }

  private showCountry(country: (typeof countries)[number]): void {
    const { ui } = this;
    const isChosen = country === this.countryID;
    ui[`imgChosen${country}`].visible = ui[`txtTab${country}`].visible = isChosen;
    ui[`txtCountry${country}`].y = isChosen ? 12 : 24;
    const stock = this.stockOf(country);
    // Without an entry the texts stay as they were, though the tab is already marked as chosen or
    // not.
    if (!stock) return;
    const { nowPrice, avgPrice, myGet } = stock;
    ui[`txtPrice${country}`].text = Utils.formatNumber(nowPrice);
    if (isChosen) ui[`txtTab${country}`].text = ui.txtPriceNow.text = Utils.formatNumber(nowPrice);
    ui[`txtHeld${country}`].text = Utils.formatNumber(myGet);
    ui[`txtAverage${country}`].text = myGet > 0 ? Utils.formatNumber(avgPrice) : '/';
    const profit = ui[`txtProfit${country}`];
    // Bought at 2000 on average and now at 2300, this is 15.0%. With no shares held there is no
    // average to divide by, so a slash is shown instead.
    profit.text = myGet > 0 ? `${(((nowPrice - avgPrice) / avgPrice) * 100).toFixed(1)}%` : '/';
    const gain = myGet > 0 ? nowPrice - avgPrice : 0;
    profit.color = gain > 0 ? onWood.good : gain < 0 ? onWood.bad : onWood.open;
  }

  private drawChart(): void {
    const { drawing } = this.ui.boxChart;
    // The third price, for example, has x at 35 + 2 * 106 = 247.
    const points = this.priceList.map((price, i) => [CHART.x + i * CHART.step, heightOf(price)]);
    drawing.clear();
    // As the first point is left out, i is the place of the point before: the first line runs from
    // points[0] to points[1]. A single price draws no line, just its dot.
    points.slice(1).forEach(([x, y], i) => {
      drawing.line(points[i][0], points[i][1], x, y, LINE, 4);
    });
    // After the lines, so that the dots cover their ends.
    for (const [x, y] of points) drawing.circle(x, y, 7, POINT, LINE, 3);
  }

  private moveNotice(): void {
    const { boxMarquee, txtMarquee } = this.ui;
    boxMarquee.x--;
    // The text must be wholly past the left end before it starts again: at a width of 300 it jumps
    // from -301 to 640.
    if (boxMarquee.x < -txtMarquee.textWidth) boxMarquee.x = MARQUEE;
  }

  /** `StockBuyPanel.IN` or `OUT`. */
  onExchange(type: number): void {
    // Kept for GC_STOCK_QUERY, which may have to open the dialog again.
    this.exchange = type;
    // Without an entry for the country the price is 0, and StockBuyPanel then offers 0 as the most
    // to buy.
    const { nowPrice = 0, myGet = 0 } = this.stockOf(this.countryID) ?? {};
    StockBuyPanel.instance.show(type, this.countryID, this.buyLimit, this.sum, myGet, nowPrice);
  }
}

declare global {
  interface Features {
    StockPanel: StockPanel;
  }
}

features.StockPanel = StockPanel.instance;
