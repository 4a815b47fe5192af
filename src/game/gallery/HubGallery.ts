/*
 * Holds five other gallery screens as pages under one row of tabs. On each showing it announces
 * itself for the head and the menu, then selects the first tab.
 */
import { GameEvent, GameEventManager } from '../../core';
import { view } from '../../engine';
import { Panel, TabHub } from '../../ui';
import { GoodsGallery } from './GoodsGallery';
import { LogGallery } from './LogGallery';
import { PlayersGallery } from './PlayersGallery';
import { RankingGallery } from './RankingGallery';
import { TasksGallery } from './TasksGallery';

/** Below the player's bar and above the menu: tabs that hold other screens. */
export class HubGallery extends Panel {
  static readonly instance = new HubGallery();
  uiClass = view('gallery/HubGallery');

  private hub!: TabHub;

  override onFirst(): void {
    this.setFull();
    const { tabs: bar, boxPage: box, redTasks } = this.ui;
    // Must keep the order of the labels in the scene, since a tab is matched to its page by index
    // alone.
    const pages = [
      RankingGallery.instance,
      PlayersGallery.instance,
      TasksGallery.instance,
      GoodsGallery.instance,
      LogGallery.instance,
    ];
    this.hub = new TabHub(this, { bar, box, page: index => pages[index] });
    redTasks.visible = true;
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    this.show(0);
  }

  show(tab: number): void {
    // Selecting needs the panel on the stage; otherwise it is opened first, and onShow calls this
    // method again.
    if (this.inStage()) this.hub.select(tab);
    else this.open();
  }
}
