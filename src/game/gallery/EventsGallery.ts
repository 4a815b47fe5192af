/*
 * Shows a strip of events as tabs, with another gallery screen as the page below. The panel draws
 * the tabs itself, while TabHub links the list, the box and the pages.
 */
import { GameEvent, GameEventManager } from '../../core';
import { Handler, view } from '../../engine';
import { YunYingFuncNet } from '../../net';
import { Panel, TabHub, type WonderfulWelfareItem } from '../../ui';
import { GoodsGallery } from './GoodsGallery';
import { LogGallery } from './LogGallery';
import { TasksGallery } from './TasksGallery';

const pages = [TasksGallery, GoodsGallery, LogGallery];
/**
 * Odd ids get red = 1, so every second tab carries a red mark.
 */
const events = ['每日礼包', '特惠商店', '达标有礼', '限时神将招募', '累计充值', '七日登录'].map((name, id) =>
  Object.assign(new YunYingFuncNet(), { id, name, red: id % 2 }),
);

/** Tabs that the server has named, more than fit. */
export class EventsGallery extends Panel {
  static readonly instance = new EventsGallery();
  uiClass = view('gallery/EventsGallery');

  private hub!: TabHub;

  override onFirst(): void {
    this.setFull();
    const { list, boxPage } = this.ui;
    list.renderHandler = new Handler(this, this.drawTab);
    // Six events share three pages: event 4 opens pages[1], the goods. The 3 must stay equal to
    // the length of pages, or a lookup could miss.
    this.hub = new TabHub(this, { bar: list, box: boxPage, page: index => pages[index % 3].instance });
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    // The tabs need their data before one of them is selected.
    this.ui.list.array = events;
    this.hub.select(1);
  }

  private drawTab(tab: WonderfulWelfareItem, index: number): void {
    const { name, red } = events[index];
    tab.setData('', name, index === this.ui.list.selectedIndex, red === 1);
  }
}
