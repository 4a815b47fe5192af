import { HelpDefine, LangManager, Utils } from '../../../core';
import { Event, Handler, pointer, registerNode, view } from '../../../engine';
import { askOnce, Msg, type ServerFields } from '../../../net';
import { PlatformManager } from '../../../platform';
import { Alert, ClaimState, CommonHelpPanel, countdown, PanelDefine, signals, Widget } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { WonderfulWelfarePanel } from '../containers';
import '../DayCell';
import { EventPage, enterPage } from '../EventPage';

type Signs = ServerFields['GC_LOGIN_SIGN_QUERY'];
type Day = Signs['list'][number];

// What the button does, as the server tells it.
const SIGNED = 0;
const SIGN = 1;
const TOP_UP = 2;
const AGAIN = 3;

/** What a day is good for, by turns. */
const advice = ['召唤武将', '开启宝箱', '领地巡视', '漕运争锋', '群英竞技', '联盟激战'];
/** So many days are seen above the one to be signed. */
const ABOVE = 5;

/** The reward of one day. */
export class DailySignItem extends view('yuying/dailySign/DaliSignItem', Widget) {
  /** The `next` day opens at `time`, in ms; 0 says nothing about it. `agin` marks a reward that can be had a second time. */
  setData({ item, state }: Day, next: boolean, time: number, agin = false): void {
    const waits = next && time > 0;
    this.day.show(item, state, '');
    this.imgNext.visible = agin;
    this.txtTime.visible = waits;
    countdown(this.txtTime, waits ? time : 0, { format: Utils.toClockHMS, end: () => DailySignPanel.instance.ask() });
  }
}

/** A reward for each day of the month on which the player signs in. */
export class DailySignPanel extends EventPage<Signs> {
  static readonly instance = new DailySignPanel();
  uiClass = view('yuying/dailySign/DailySignPanel');

  private bShowRule = true;
  /** The days that can be signed, the oldest first. */
  private noSign: number[] = [];
  /** The day whose reward can be had a second time, or -1. */
  private aginDay = -1;
  /** A claim is on its way. */
  private isReward = false;

  override show(tPanelID: number = PanelDefine.PANEL_ID_36): void {
    WonderfulWelfarePanel.instance.show(tPanelID);
  }

  /** For the next showing. */
  showRule(bShow: boolean): void {
    this.bShowRule = bShow;
  }

  GC_LOGIN_SIGN_QUERY(
    list: Day[],
    nextTime: number,
    curCnt: number,
    maxCnt: number,
    actID: number,
    bg: number,
    btnState: number,
  ): void {
    this.tell({ list, nextTime, curCnt, maxCnt, actID, bg, btnState });
  }

  override onFirst(): void {
    const { list, btnSign, btnRule } = this.ui;
    list.renderHandler = new Handler(this, this.showDay);
    btnSign.on(Event.CLICK, this, this.sign);
    btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_30));
  }

  override onShow(): void {
    this.isReward = false;
    this.ui.btnRule.visible = this.bShowRule;
    super.onShow();
  }

  override onHide(): void {
    this.bShowRule = true;
  }

  override tell(signs: Signs): void {
    if (this.isReward && PlatformManager.isVJ()) PlatformManager.getEventMethod();
    this.isReward = false;
    super.tell(signs);
  }

  protected override claims({ list }: Signs) {
    return list.map(({ item, state }, i) => ({ id: i, state, items: [item] }));
  }

  protected override render({ list, curCnt, btnState }: Signs): void {
    const { ui } = this;
    const next = list.findIndex(({ state }) => state === ClaimState.OPEN);
    const first = list.findIndex(({ state }) => state === ClaimState.READY);
    this.aginDay = Math.max(next, 0) - 1;
    this.noSign = list.flatMap(({ state }, i) => (state === ClaimState.READY ? i : []));
    ui.list.array = list;
    const start = first < 0 ? curCnt : first;
    ui.list.scrollTo(start >= ABOVE ? start - ABOVE : start);

    ui.btnSign.label = btnState === SIGNED ? '已签到' : btnState === SIGN ? '签到' : '再领一次';
    ui.btnSign.disabled = btnState === SIGNED;
    ui.btnSign.visible = btnState < TOP_UP || !PlatformManager.checkChargeIos();
    // Whoever taps twice to sign the day isn't asked for money.
    if (btnState === TOP_UP) pointer.spendDoubleTap(ui.btnSign);

    const now = new Date();
    const day = now.getDate();
    ui.txtMonth.text = LangManager.getLangArg('{1}月签到', [Utils.getUpperNum(now.getMonth() + 1)]);
    ui.txtDay.text = String(day).padStart(2, '0');
    ui.txtSould.text = advice[day % advice.length];
  }

  private showDay(cell: DailySignItem, index: number): void {
    const { list, curCnt, nextTime, btnState } = this.told!;
    const time = nextTime > 0 ? this.deadline(nextTime) : 0;
    cell.setData(list[index], index === curCnt, time, index === this.aginDay && btnState >= TOP_UP);
    if (!cell.txtTime.visible) cell.day.txtDay.text = LangManager.getLangArg('第{1}天', [index + 1]);
  }

  private sign(): void {
    const btnState = this.told?.btnState;
    if (btnState === SIGN) {
      // Each tap signs another day, so that several can follow one another quickly.
      const day = this.noSign.shift();
      if (day === undefined) return;
      this.isReward = true;
      Msg.CG_ABS_ACT_GET(this.actID, day, 0, 0);
    } else if (btnState === AGAIN) {
      if (askOnce('GC_LOGIN_SIGN_QUERY', () => Msg.CG_ABS_ACT_GET(this.actID, this.aginDay, 0, 0))) this.isReward = true;
    } else if (btnState === TOP_UP) this.offerTopUp();
  }

  private offerTopUp(): void {
    const words = ['充值任意金额', '额外领取'].map(word => Utils.font(LangManager.getLang(word), signals().good, 24));
    Alert.show(LangManager.getLangArg('当日{1}可{2}一次签到奖励，是否前往充值？', words), answer => {
      if (answer === Alert.CONFIRM) openScreen(features.VipPanel);
    });
  }
}

registerNode('yuying/dailySign/DaliSignItem', DailySignItem);

declare global {
  interface SceneClasses {
    'yuying/dailySign/DaliSignItem': DailySignItem;
  }
}

const page = DailySignPanel.instance;
enterPage(page, [PanelDefine.PANEL_ID_36], { GC_LOGIN_SIGN_QUERY: signs => page.tell(signs) }, panelID => page.show(panelID));
