import { Global } from '../core';
import { View } from '../engine';
import type { Panel } from './Panel';

/** The history of the screens that the player can go back to. Those that a full screen has put away stay in it. */
export class PanelLogic {
  /** Oldest first. */
  static panels: Panel[] = [];
  private static restorePanels: Panel[] = [];
  /** The history before a battle, for the screen that comes back after it. */
  private static past: Panel[] = [];

  static onPanelOpen(panel: Panel): void {
    if (!PanelLogic.panels.includes(panel)) {
      if (panel.getFull()) {
        PanelLogic.clear(false);
        const place = PanelLogic.past.indexOf(panel);
        if (place >= 0) PanelLogic.panels = PanelLogic.past.slice(0, place);
        PanelLogic.past = [];
      }
      PanelLogic.panels.push(panel);
    }
    Global.ui2time.set(panel.ui, Global.now);
  }

  /** Brings back what the closed screen had put away. */
  static onPanelClose(panel: Panel): void {
    PanelLogic.remove(panel);
    for (const below of PanelLogic.getLastPanels()) below.open();
  }

  /** Forgets a screen that is not to come back. */
  static remove(panel: Panel): void {
    PanelLogic.panels = PanelLogic.panels.filter(other => other !== panel);
  }

  /** The topmost full screen, and all that were opened above it. */
  static getLastPanels(panels = PanelLogic.panels): Panel[] {
    return panels.slice(
      Math.max(
        panels.findLastIndex(panel => panel.getFull()),
        0,
      ),
    );
  }

  static getLastPanel(): Panel | null {
    const places = [null, Global.topuiLayer, Global.dialogLayer];
    return PanelLogic.panels.findLast(panel => places.includes(panel.getParent())) ?? null;
  }

  /** Puts every screen away; without `remove` they come back when what covers them closes. */
  static clear(remove = true): void {
    for (const panel of [...PanelLogic.panels]) panel.directClose();
    if (!remove) return;
    PanelLogic.panels = [];
    PanelLogic.past = [];
  }

  /** The history; after a battle that of before it, until a screen of it is back. */
  static getPast(): Panel[] {
    return PanelLogic.past.length > 0 ? PanelLogic.past : PanelLogic.panels;
  }

  /** If the next full screen was open then, it leads back to the same screens as then. */
  static recall(past: Panel[]): void {
    PanelLogic.past = past;
  }

  /** Before a dialog comes back after a battle: brings back what lay below it then. */
  static recallBelow(dialog: Panel): void {
    const { past } = PanelLogic;
    const place = past.indexOf(dialog);
    if (place < 0 || dialog.getFull()) return;
    for (const below of PanelLogic.getLastPanels(past.slice(0, place))) below.open();
  }

  static push(panel: Panel): void {
    if (!PanelLogic.panels.includes(panel)) PanelLogic.panels.push(panel);
  }

  static recordRestorePanels(): void {
    const shown = [...Global.uiLayer.children, ...Global.dialogLayer.children];
    PanelLogic.restorePanels = shown.filter(node => node instanceof View).map(view => Global.ui2panel.get(view) as Panel);
  }

  static restoreRecordPanels(): void {
    for (const panel of PanelLogic.restorePanels) {
      panel.isRestore = true;
      panel.restore();
    }
    PanelLogic.restorePanels = [];
  }
}
