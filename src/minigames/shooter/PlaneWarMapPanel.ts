/*
 * Lets the player pick a map by its tab and then one of its levels. The level table is grouped by
 * map once; `onTab` fills the same few items with the levels of the chosen map, and `onLevel`
 * reads from the clicked item whether to start PlaneWarPanel or to say that it is locked. What is
 * open follows from `progress.level`, read anew at each change of tab.
 */
import { Global, LangManager, MySoundManager } from '../../core';
import { Event, type Label, view } from '../../engine';
import { features } from '../../game/features';
import { CenterBroadcast, LoadingPanel, Panel } from '../../ui';
import { offerExit } from '../hub/exit';
import { PlaneConfig, type PlaneLevel } from './PlaneConfig';
import { LOCKED, PlaneMapItem } from './PlaneMapItem';
import { PlaneWarPanel } from './PlaneWarPanel';
import { progress } from './progress';

const pictures = 'res/image/com/planeWar';

/** Where the levels of a map stand, the first at its foot. */
const places = [
  [337, 1000],
  [32, 864],
  [373, 609],
  [35, 489],
];

/**
 * The set keeps the names in the order of the table, so map 0 holds levels 1 to 4, map 1 levels 5
 * to 8. Two maps of the same name would become one.
 */
const mapsOf = (levels: readonly PlaneLevel[]): PlaneLevel[][] =>
  [...new Set(levels.map(({ mapName }) => mapName))].map(name => levels.filter(({ mapName }) => mapName === name));

/** The maps, each with four levels that are won one after another. */
export class PlaneWarMapPanel extends Panel {
  static readonly instance = new PlaneWarMapPanel();
  uiClass = view('planeWar/PlaneWarMapPanel');
  override res = ['planeWar', 'res/image/com/config/planeWar/PlaneMapItem.json'];

  private readonly _mapList: readonly PlaneLevel[][] = mapsOf(PlaneConfig.CONFIG_LIST);
  private _itemList: PlaneMapItem[] = [];

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    MySoundManager.stopSound(false);
    const { btnSkip } = this.ui;
    btnSkip.visible = Global.isTest !== 1;
    this.tabs.forEach((tab, i) => {
      tab.on(Event.CLICK, this, this.onTab, [i]);
    });
    // Made once and filled again for each map, so a map needs as many levels as there are places.
    this._itemList = places.map(([x, y]) => {
      const item = this.ui.boxLevels.addChild(new PlaneMapItem());
      item.x = x;
      item.y = y;
      // The item itself is handed over, not its level, since its level changes with the tab.
      item.on(Event.CLICK, this, this.onLevel, [item]);
      return item;
    });
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    // Opens at the map of the next level: with progress 5 that is level 6, on map 1. After the
    // last level nothing is found, and -1 leads to the last map.
    const next = this._mapList.findIndex(levels => levels.some(({ id }) => id === progress.level + 1));
    this.onTab(next < 0 ? this._mapList.length - 1 : next);
    offerExit(this, this.ui.btnSkip);
  }

  override onHide(): void {
    for (const item of this._itemList) item.clear();
  }

  private get tabs() {
    const { item0, item1, item2, item3, item4, item5 } = this.ui;
    return [item0, item1, item2, item3, item4, item5];
  }

  private onTab(index: number): void {
    const levels = this._mapList[index];
    for (const [i, tab] of this.tabs.entries()) {
      tab.skin = `${pictures}/btn_${i === index ? 'down' : 'normal'}.png`;
      (tab.find('labName') as Label).text = this._mapList[i][0].mapName;
    }
    for (const [i, item] of this._itemList.entries()) item.setData(progress.level, levels[i]);
  }

  private onLevel({ type, level }: PlaneMapItem): void {
    if (type === LOCKED) {
      CenterBroadcast.show(LangManager.getLang('通关前一关解锁'));
      return;
    }
    this.close();
    PlaneWarPanel.instance.show(level.id);
  }
}

declare global {
  interface Features {
    PlaneWarMapPanel: PlaneWarMapPanel;
  }
}

features.PlaneWarMapPanel = PlaneWarMapPanel.instance;
