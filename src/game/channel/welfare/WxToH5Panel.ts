/*
 * Shows the daily gifts as the server last told them and leads to where they can be claimed.
 * Opening asks the server and meanwhile draws what is kept; the answer comes through tell, which
 * keeps it and draws again only on the stage.
 */
import { LangManager } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { askOnce, hear, Msg, type ServerFields } from '../../../net';
import { PlatformManager } from '../../../platform';
import { Panel, PanelDefine, PanelManager } from '../../../ui';

type Told = ServerFields['GC_ABS_TRANSFER_QUERY'];

const DAYS = 3;

/** Rewards for players who move from an app to the web page, and for buying there. They are claimed in the page. */
export class WxToH5Panel extends Panel {
  static readonly instance = new WxToH5Panel();
  uiClass = view('platform/WxToH5Panel');
  private told: Told | null = null;

  override onFirst(): void {
    const { list, btnTiShen, btnCopy } = this.ui;
    this.setDialog();
    list.renderHandler = new Handler(this, this.drawDay);
    btnTiShen.on(Event.CLICK, this, () => PlatformManager.miniGameToH5());
    btnCopy.on(Event.CLICK, this, () => this.told && PlatformManager.webCopyString(this.told.weixin));
  }

  override onShow(): void {
    Msg.CG_ABS_TRANSFER_QUERY();
    this.draw();
  }

  tell(told: Told): void {
    this.told = told;
    if (this.inStage()) this.draw();
  }

  private draw(): void {
    const { ui, told } = this;
    const isApp = PlatformManager.isWxgame();
    ui.txtDesc.text = isApp ? '前往网页版继续征战，每日登录皆有好礼' : '在网页版每日登录皆有好礼，充值更有丰厚奖励';
    // The server may list more days than there are rows. Before the first answer the list is
    // empty.
    ui.list.array = told?.list.slice(0, DAYS) ?? [];
    ui.charge.show(told?.charge ?? []);
    ui.btnTiShen.visible = isApp;
    ui.btnCopy.visible = !isApp && !!told?.weixin;
  }

  private drawDay(row: Row<'platform/WxToH5Panel', 'list'>, index: number): void {
    // Rows exist only once an answer has filled the list, so told is not null here.
    const { items, status } = this.told!.list[index];
    row.txtDay.text = LangManager.getLangArg('第{1}天', [index + 1]);
    row.rewards.show(items, status === 2);
    // Rows count from 0 and days from 1: row 1 claims day 2.
    row.claim.show(status, () => this.claim(index + 1));
  }

  private claim(day: number): void {
    // In the app a ready day only leads to the web page, and no claim is sent.
    if (PlatformManager.isWxgame()) PlatformManager.miniGameToH5();
    else askOnce('GC_ABS_TRANSFER_QUERY', () => Msg.CG_ABS_TRANSFER_GET(day));
  }
}

PanelManager.register([PanelDefine.PANEL_ID_8100], WxToH5Panel.instance, () => WxToH5Panel.instance.openAnew());
hear('GC_ABS_TRANSFER_QUERY', told => WxToH5Panel.instance.tell(told));
