/*
 * Turns the server's list of features into cards that are open or locked, and opens the screen
 * behind a tapped card. Each showing asks for the list; the answer is stored, and locks, red dots
 * and taps all read from it, matching records to cards by `panelID`. When the red dots are
 * refreshed and a feature has opened since the list came, the list is asked for again.
 */
import { GameEvent, GameEventManager, Hero, LangManager, RoleSystemId } from '../../core';
import { Event, type Label, type Sprite, view } from '../../engine';
import { Msg, type sysOderList } from '../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { MenuPanel } from './MenuPanel';

const GrowthView = view('GamePlayList/UpPlayListPanel');

/** What leads where, in order, and what is said of it before the campaign has come so far. */
const entries: readonly [name: keyof InstanceType<typeof GrowthView> & `img${string}`, panelID: number, closed?: string][] = [
  ['imgGongJi', PanelDefine.PANEL_ID_318],
  ['imgShiJi', PanelDefine.PANEL_ID_317],
  ['imgZuoQi', PanelDefine.PANEL_ID_316, '通关主线141关后解锁'],
  ['imgRongLu', PanelDefine.PANEL_ID_9],
  ['imgHongYan', PanelDefine.PANEL_ID_314, '通关主线115关后解锁'],
  ['imgCangKu', PanelDefine.PANEL_ID_30],
  ['imgShenBing', PanelDefine.PANEL_ID_313],
  ['imgShenXian', PanelDefine.PANEL_ID_38, '通关主线166关后解锁'],
];

/** Closed, though the player's level would do. */
const awaitsCampaign = ({ isOpen, lv }: sysOderList) => !isOpen && lv <= Hero.roleBase.lv;

/** All that grows besides the heroes. */
export class UpPlayListPanel extends Panel {
  static readonly instance = new UpPlayListPanel();
  uiClass = GrowthView;

  private list: readonly sysOderList[] = [];

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setFull();
    entries.forEach(([name], index) => {
      this.ui[name].on(Event.CLICK, this, this.openPanel, [index]);
    });
    // Registered once and not removed on hiding, which is why the handlers check whether the panel
    // is in view.
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.onFeatures);
  }

  override onShow(): void {
    this.query();
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.UP]);
  }

  GC_SYSORDER_LIST_QUERY(list: readonly sysOderList[]): void {
    this.list = list;
    const menu = MenuPanel.instance;
    // Comes before the check of `initFlag`, so the menu gets its dot even if the cards cannot be
    // drawn yet. It is only switched on here, not off.
    if (menu.inStage() && list.slice(0, entries.length).some(({ isRed }) => isRed)) menu.ui.redUp.visible = true;
    if (!this.initFlag) return;
    this.refreshRed();
    for (const [name, panelID, closed] of entries) {
      const record = this.getItemData(panelID);
      // A card without a record counts as locked and gives no reason.
      const isOpen = record !== undefined && RoleSystemData.isOpen(record.roleSystemID, false);
      const lock = this.child(name, 'imgLock');
      this.child(name, 'imgIcon').visible = isOpen;
      lock.visible = !isOpen;
      const level = record?.lv ? LangManager.getLangArg('{1}级解锁', [record.lv]) : '';
      // The campaign is named only when the level is no longer the obstacle. With `lv` 30, a
      // player of level 20 reads that level 30 unlocks it; at level 35 he reads the campaign text,
      // if the entry has one.
      const isBarred = closed !== undefined && record !== undefined && awaitsCampaign(record);
      (lock.childNamed('txtWhy') as Label).text = isBarred ? LangManager.getLang(closed) : level;
    }
  }

  /** What has opened meanwhile loses its lock. */
  private onFeatures(): void {
    this.refreshRed();
    // Compares the stored flag with the present state. Once a new list says `isOpen` too, the
    // difference is gone and no further query follows.
    const hasOpened = this.list.some(({ isOpen, roleSystemID }) => !isOpen && RoleSystemData.isOpen(roleSystemID, false));
    if (this.inStage() && hasOpened) this.query();
  }

  private query(): void {
    Msg.CG_SYSORDER_LIST_QUERY(RoleSystemId.ROLE_SYSTEM_ID10033);
  }

  refreshRed(): void {
    if (!this.inStage()) return;
    // A missing record is looked up as system 0.
    for (const [name, panelID] of entries)
      this.child(name, 'imgRed').visible = RoleSystemData.isRed(this.getItemData(panelID)?.roleSystemID ?? 0);
  }

  private child(entry: (typeof entries)[number][0], name: string): Sprite {
    return this.ui[entry].childNamed(name)!;
  }

  getPanelId(index: number): number {
    return entries[index][1];
  }

  getItemData(panelID: number): sysOderList | undefined {
    return this.list.find(record => record.panelID === panelID);
  }

  /**
   * Does nothing until the card's record is there. A card barred by the campaign says so and goes
   * no further; otherwise `isOpen` decides whether the screen opens.
   */
  openPanel(index: number): void {
    const [, panelID, closed] = entries[index];
    const record = this.getItemData(panelID);
    if (!record) return;
    if (closed && awaitsCampaign(record)) CenterBroadcast.show(LangManager.getLang(closed));
    else if (RoleSystemData.isOpen(record.roleSystemID)) PanelManager.open(panelID);
  }
}

declare global {
  interface Features {
    UpPlayListPanel: UpPlayListPanel;
  }
}

features.UpPlayListPanel = UpPlayListPanel.instance;
