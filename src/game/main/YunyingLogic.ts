/*
 * Keeps the event icons in two lists, `dynamics` from the server's messages and `specials` from
 * the client, and merges them into `nows`, which the readers get. A change to either list reaches
 * `getDatas` through `update`, which also sends the event that tells the screens. Red dots have an
 * event of their own: `updateRed` looks the icon up in the merged list and marks it there. The
 * state is static, so there is one set of icons for the whole client, and `features` gives access
 * to it as well.
 */
import { GameEvent, GameEventManager, LangManager } from '../../core';
import type { YunYingIconNet } from '../../net';
import { PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { YunyingData } from './YunyingData';

const NOWHERE = 3;

/** The event icons of the main screen: the server's, then those that the client itself adds. */
export class YunyingLogic {
  static readonly POS_LEFT = 1;
  static readonly POS_RIGHT = 2;

  /** By `sortID`, the highest first. */
  static dynamics: YunyingData[] = [];
  static specials: YunyingData[] = [];
  private static nows: YunyingData[] = [];

  /** Of several icons that lead to one screen the first one counts. */
  static GC_YUNYING_LIST(list: readonly YunYingIconNet[]): void {
    // Emptied before the loop, because `getSpecialDataIndex` searches this list too: left full, it
    // would bar the icons that were there before.
    YunyingLogic.dynamics = [];
    for (const record of list) {
      const { panelID, icon, pos } = record;
      // The check runs in the server's order, before the sorting. Of two records for screen 45
      // with `sortID` 1 and 9 the earlier one stays, even with the lower number.
      if (pos === NOWHERE || panelID === PanelDefine.PANEL_ID_6010 || YunyingLogic.getSpecialDataIndex(panelID) >= 0) continue;
      YunyingLogic.dynamics.push(new YunyingData(panelID, icon).setData(record));
    }
    YunyingLogic.sort();
    YunyingLogic.update();
  }

  static GC_YUNYING_UPDATE(record: YunYingIconNet): void {
    const { id, panelID, icon, pos, red } = record;
    if (pos === NOWHERE) return;
    // An unknown id gives index -1, which reads as undefined from an array, so the record becomes
    // a new icon.
    const known = YunyingLogic.dynamics[YunyingLogic.getDynamicsIndex(id)];
    if (known) known.setData(record);
    else YunyingLogic.dynamics.push(new YunyingData(panelID, icon).setData(record));
    // `false` holds the red event back until the merged list has been rebuilt below.
    YunyingLogic.updateRed(panelID, red, false);
    YunyingLogic.sort();
    YunyingLogic.update();
    YunyingLogic.refreshRed();
  }

  static GC_YUNYING_DEL(id: number): void {
    const index = YunyingLogic.getDynamicsIndex(id);
    if (index < 0) return;
    YunyingLogic.dynamics.splice(index, 1);
    YunyingLogic.update();
  }

  static update(): void {
    // A new array each time, so a list handed out earlier does not change under its reader. The
    // server's icons come first.
    YunyingLogic.nows = [...YunyingLogic.dynamics, ...YunyingLogic.specials];
    GameEventManager.event(GameEvent.YUNYING_DATA_CHANGE);
  }

  static getDatas(): readonly YunyingData[] {
    return YunyingLogic.nows;
  }

  static getDynamicsIndex(id: number): number {
    return YunyingLogic.dynamics.findIndex(data => data.id === id);
  }

  /** -1 when no icon leads to the screen, whoever added it. */
  static getSpecialDataIndex(panel: number): number {
    // The index counts through both lists joined, so callers here look at its sign alone.
    return [...YunyingLogic.specials, ...YunyingLogic.dynamics].findIndex(data => data.panelID === panel);
  }

  static getSpecialData(panel: number): YunyingData | null {
    return YunyingLogic.specials.find(data => data.panelID === panel) ?? null;
  }

  static getDataByPanel(panel: number): YunyingData | null {
    return YunyingLogic.nows.find(data => data.panelID === panel) ?? null;
  }

  /** `act` is for an icon that leads out of the game, not to a screen. */
  static addSpecialData(panel: number, icon: number, name = '', act?: () => void): void {
    if (YunyingLogic.getSpecialDataIndex(panel) >= 0) return;
    const data = new YunyingData(panel, icon);
    data.name = LangManager.getLang(name);
    data.act = act;
    YunyingLogic.specials.push(data);
    YunyingLogic.update();
  }

  /** Also takes the server's own icon away. */
  static delSpecialData(panel: number): void {
    let isChanged = false;
    for (const list of [YunyingLogic.specials, YunyingLogic.dynamics]) {
      const index = list.findIndex(data => data.panelID === panel);
      if (index < 0) continue;
      list.splice(index, 1);
      isChanged = true;
    }
    if (isChanged) YunyingLogic.update();
  }

  static updateRed(panel: number, isRed: number | boolean, isRefresh = true): void {
    const data = YunyingLogic.getDataByPanel(panel);
    if (!data) return;
    // `true` becomes 1, the one value that `isRed` counts.
    data.red = Number(isRed);
    if (isRefresh) YunyingLogic.refreshRed();
  }

  static refreshRed(): void {
    GameEventManager.event(GameEvent.YUNYING_DATA_RED);
  }

  static isRed(): boolean {
    return YunyingLogic.nows.some(data => data.red === 1);
  }

  /** Most groups of events share one screen, so that their numbers are nobody's. */
  static open(data: YunyingData): void {
    const { panelID, act } = data;
    if (act) act();
    else if (PanelManager.getPanel(panelID)) PanelManager.open(panelID, [data]);
    else features.AbsActiviytPanel?.show(panelID);
  }

  private static sort(): void {
    // Sorts in place, so `update` must follow to carry the new order into `nows`.
    YunyingLogic.dynamics.sort((a, b) => b.sortID - a.sortID);
  }
}

declare global {
  interface Features {
    YunyingLogic: typeof YunyingLogic;
  }
}

features.YunyingLogic = YunyingLogic;
