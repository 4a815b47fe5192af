/*
 * Keeps the server's report on the time away and shows it in a dialog above the rest. The message
 * only stores its numbers; show() opens the dialog later, and onShow turns them into texts, a bar
 * and at most one card offer. Mind the units: the time away stays in seconds, while the limits are
 * in hours.
 */
import { Global, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, type Label, type Sprite, view } from '../../../engine';
import { type Handlers, handle, type ItemData } from '../../../net';
import { cellList, GridType, Panel, PanelDefine, PanelManager, type RapidScrollView } from '../../../ui';
import { features } from '../../features';

const HOUR = 3600;
/**
 * Width of the full bar; the scene gives imgTime the same 416.
 */
const BAR = 416;
/**
 * The id under which the list counts the people who came.
 */
const PEOPLE = 913;
/** Hours that the cards add. */
const BY_MONTH_CARD = 4;
/**
 * The hours of both cards are also written out in the texts of onShow and in the offers of the
 * scene, so they must change together.
 */
const BY_LIFETIME_CARD = 12;
/** Over whatever opens after it. */
const ON_TOP = 1000;
const GAINS = ['People', 'Silver', 'Goods'] as const;

/** What the city has made while its lord was away. */
export class OffLinePanel extends Panel {
  static readonly instance = new OffLinePanel();
  uiClass = view('build/OffLinePanel');

  list: ItemData[] = [];
  private ts = 0;
  private tsTech = 0;
  private isMonth = 0;
  private isFinal = 0;
  private getJb = 0;
  private getGod = 0;
  private items!: RapidScrollView<ItemData>;

  /** Kept until the main screen shows it. */
  GC_BUSINESS_BUILDING_OFFLINE(
    ...[list, ts, tsTech, isMonth, isFinal, getJb, getGod]: Parameters<
      Handlers['BusinessHandler']['GC_BUSINESS_BUILDING_OFFLINE']
    >
  ): void {
    this.list = list;
    this.ts = ts;
    // Seconds become hours, to be added to those of the cards: 28800 gives 8.
    this.tsTech = tsTech / HOUR;
    this.isMonth = isMonth;
    this.isFinal = isFinal;
    this.getJb = getJb;
    this.getGod = getGod;
  }

  /** So many hours count at most. */
  private get timeMax(): number {
    // The cards count as 0 or 1. With 8 hours from technology and both cards the limit is 8 + 4 +
    // 12 = 24.
    return this.tsTech + this.isMonth * BY_MONTH_CARD + this.isFinal * BY_LIFETIME_CARD;
  }

  private get getPeople(): number {
    return this.list.find(({ id }) => id === PEOPLE)?.cnt ?? 0;
  }

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.setParent(Global.broadcastLayer);
    const { ui } = this;
    ui.zOrder = ON_TOP;
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    const toggle = (button: Sprite, box: Sprite, visible: boolean) => tap(button, () => void (box.visible = visible));
    tap(ui.btnSure, () => this.close());
    toggle(ui.btnHelp, ui.boxTime, true);
    toggle(ui.btnCloseTime, ui.boxTime, false);
    for (const gain of GAINS) {
      toggle(ui[`btnTip${gain}`], ui[`boxTip${gain}`], true);
      toggle(ui[`boxTip${gain}`], ui[`boxTip${gain}`], false);
    }
    tap(ui.btnMonth, () => this.buy(PanelDefine.PANEL_ID_3073));
    tap(ui.btnFinal, () => this.buy(PanelDefine.PANEL_ID_3074));
    this.items = cellList(ui.panelItems, { type: GridType.ITEM1, spacingX: 10 });
  }

  override onShow(): void {
    const { ui, timeMax, ts, isMonth, isFinal } = this;
    MySoundManager.playUISound('lixian');
    const write = (label: Label, text: string, hours: number) => void (label.text = LangManager.getLangArg(text, [hours]));
    write(ui.txtMax, '最大离线时长：{1}小时', timeMax);
    write(ui.txtTech, '技术加成：{1}小时', this.tsTech);
    showCard(ui.txtMonth, '月卡加成：4小时', isMonth);
    showCard(ui.txtFinal, '终身卡加成：12小时', isFinal);
    write(ui.txtMost, '最多获得{1}小时离线收益', timeMax);
    ui.txtTime.text = Utils.toDateTwo(ts);
    // Twelve hours away under a limit of 24 fill 416 * 43200 / 86400 = 208. A longer absence stops
    // at the full width, and a limit of 0 leaves the bar empty instead of dividing by it.
    ui.imgTime.width = timeMax > 0 ? Math.min((BAR * ts) / (timeMax * HOUR), BAR) : 0;
    ui.boxMonth.visible = isMonth === 0;
    // The lifetime card is offered only to those who have the month card, so the two offers never
    // show together.
    ui.boxFinal.visible = isMonth !== 0 && isFinal === 0;
    ui.txtPeople.text = Utils.formatNumber(this.getPeople);
    ui.txtSilver.text = Utils.formatNumber(this.getJb);
    ui.txtGoods.text = Utils.formatNumber(this.getGod);
    this.items.updateView(this.list, 'top');
  }

  private buy(card: number): void {
    // Closes first, or this dialog with its high zOrder could cover the card's panel.
    this.close();
    PanelManager.open(card);
  }
}

/**
 * A card not owned keeps its line, but faded and with a note that it is locked.
 */
function showCard(label: Label, text: string, owned: number): void {
  label.text = LangManager.getLang(text) + (owned ? '' : LangManager.getLang('未解锁'));
  label.alpha = owned ? 1 : 0.6;
}

declare global {
  interface Features {
    OffLinePanel: OffLinePanel;
  }
}

const report = OffLinePanel.instance;
features.OffLinePanel = report;
// Bound, because the method writes to the fields of the dialog and would lose `this` as a bare
// function.
handle('BusinessHandler', { GC_BUSINESS_BUILDING_OFFLINE: report.GC_BUSINESS_BUILDING_OFFLINE.bind(report) });
