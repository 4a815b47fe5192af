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

  /**
   * A full screen puts away all others. One that the player comes back to by a link leads on to where the link was, and what
   * lay above it before is forgotten.
   */
  static onPanelOpen(panel: Panel): void {
    const isAway = !PanelLogic.getLastPanels().includes(panel);
    if (isAway && panel.getFull()) {
      const place = PanelLogic.panels.indexOf(panel);
      PanelLogic.remove(panel);
      PanelLogic.clear(false);
      if (place >= 0) {
        const next = PanelLogic.panels.findIndex((other, i) => i >= place && other.getFull());
        PanelLogic.panels.splice(place, next - place);
      }
      const before = PanelLogic.past.indexOf(panel);
      if (before >= 0) PanelLogic.panels = PanelLogic.past.slice(0, before);
      PanelLogic.past = [];
    } else if (isAway && panel.getDialog()) PanelLogic.remove(panel);
    PanelLogic.push(panel);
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
