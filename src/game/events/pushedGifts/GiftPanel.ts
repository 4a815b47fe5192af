import { LangManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { Msg, type ServerFields, type TuiSongLiBao } from '../../../net';
import { countdown, Pager, Panel, type WonderfulWelfareItem } from '../../../ui';
import { features } from '../../features';
import { afterResult } from '../../main/NewsPanel';
import { dialogs, moments } from './moments';

type Offers = ServerFields['GC_PRESENT_TUISONGLIBAO_LIST'];
type Offer = Offers['idList'][number];

const SECOND = 1000;
const DOTS = 9;
const kinds = Object.keys(moments);
/** How much more the pack is worth than it costs, by its grade. */
const rebates = ['', '1100%', '1000%', '900%', '800%'];

/** Packs that the server offers at the right moment, like an upgrade that lacked something: a page for each moment. */
export class GiftPanel extends Panel {
  static readonly instance = new GiftPanel();
  uiClass = view('yuying/gift/GiftPanel');

  /** The event to which the packs belong. */
  absActID = 0;
  private idList: Offer[] = [];
  private heardAt = 0;
  /** The moment that is shown; empty while the dialog is closed. */
  private eventType = '';
  /** The moment whose packs wait until the player has seen what he has got. */
  private next = '';
  private libao: TuiSongLiBao[] = [];
  private toldAt = 0;
  private pager!: Pager;

  isOpen(type: string): boolean {
    return this.idList.some(({ eventType }) => eventType === type);
  }

  /** The seconds that are left. */
  getTime(type: string): number {
    const offer = this.idList.find(({ eventType }) => eventType === type);
    return offer ? Math.max(offer.time - Math.floor((Date.now() - this.heardAt) / SECOND), 0) : 0;
  }

  openByType(type: string): void {
    this.next = '';
    this.eventType = type;
    this.openAnew();
  }

  /** An empty type only tells what is on offer: it closes the dialog, or opens it at the first moment. */
  GC_PRESENT_TUISONGLIBAO_LIST(idList: Offer[], absActID: number, eventType: string): void {
    this.idList = idList;
    this.heardAt = Date.now();
    const isOver = idList.length === 0;
    if (!isOver) this.absActID = absActID;
    if (isOver || (eventType === '' && this.eventType !== '')) {
      if (this.inStage()) this.close();
      return;
    }
    const type = eventType || idList[0].eventType;
    if (this.inStage() || this.loading) {
      this.openByType(type);
      return;
    }
    // Of several that wait the last one opens.
    this.next = type;
    afterResult(() => {
      if (this.isOpen(this.next)) this.openByType(this.next);
    }, dialogs);
  }

  GC_PRESENT_TUISONGLIBAO_QUERY(absActID: number, _isEnd: number, libao: TuiSongLiBao[]): void {
    if (absActID !== this.absActID) return;
    // After a purchase the packs of its moment come again. By then the player may have turned the page.
    const isOther = libao.some(({ event }) => event !== this.eventType && this.isOpen(event));
    if (!this.inStage() || isOther) return;
    if (libao.length === 0 && this.idList.length === 0) {
      this.close();
      return;
    }
    this.libao = libao;
    this.toldAt = Date.now();
    this.showPacks();
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnLeft, btnRight } = this.ui;
    this.pager = new Pager(btnLeft, btnRight, index => this.turn(index));
    list.renderHandler = new Handler(this, this.drawTab);
    list.selectHandler = new Handler(this, this.select);
  }

  override onShow(): void {
    // It may come back after another screen.
    this.eventType ||= this.idList[0]?.eventType ?? '';
    const page = this.idList.findIndex(({ eventType }) => eventType === this.eventType);
    const { length } = this.idList;
    this.pager.set(Math.max(page, 0), length > 1 ? length : 0);
    this.ui.list.selectedIndex = 0;
    this.ask();
  }

  override onHide(): void {
    const refresh = moments[this.eventType];
    this.eventType = '';
    refresh?.();
  }

  private turn(index: number): void {
    this.eventType = this.idList[index].eventType;
    this.ask();
  }

  /** Until the answer comes nothing is for sale: what was shown belongs to another moment. */
  private ask(): void {
    const { ui, idList } = this;
    const { index } = this.pager;
    ui.imgBg.skin = `res/image/com/gift/bg${Math.max(kinds.indexOf(this.eventType), 0)}.jpg`;
    for (let i = 0; i < DOTS; i++) {
      const dot = ui[`dot${i}`];
      dot.visible = idList.length > 1 && i < idList.length;
      dot.gray = i !== index;
    }
    ui.boxPack.visible = ui.boxSold.visible = ui.imgValue.visible = false;
    ui.list.array = this.libao = [];
    // The end of the last ones must not close it.
    countdown(ui.txtTime, 0);
    if (idList[index]) Msg.CG_PRESENT_TUISONGLIBAO_QUERY(this.absActID, idList[index].id);
  }

  private showPacks(): void {
    const { ui, libao } = this;
    const isSold = libao.length === 0;
    ui.boxSold.visible = isSold;
    ui.boxPack.visible = !isSold;
    ui.list.array = libao;
    const last = Math.max(libao.length - 1, 0);
    if (ui.list.selectedIndex > last) ui.list.selectedIndex = last;
    else this.select(ui.list.selectedIndex);
  }

  private drawTab(tab: WonderfulWelfareItem, index: number): void {
    tab.setData('', LangManager.getLang(this.libao[index].desc), index === this.ui.list.selectedIndex);
  }

  private select(index: number): void {
    const { ui } = this;
    const pack = this.libao[index];
    const rebate = rebates[pack?.fanli ?? 0] ?? '';
    ui.imgValue.visible = rebate !== '';
    ui.txtValue.text = rebate;
    if (!pack) return;
    ui.rewards.show(pack.reward);
    ui.pay.show(pack.buyItem, false);
    countdown(ui.txtTime, this.toldAt + pack.leftTime * SECOND, { words: '{1}后消失', end: () => this.close() });
  }
}

declare global {
  interface Features {
    GiftPanel: GiftPanel;
  }
}

features.GiftPanel = GiftPanel.instance;
