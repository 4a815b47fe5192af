import type { Sprite } from '../engine';
import type { Building, BuildingArmy } from '../net';
import type { Panel } from './Panel';

/** What screens and their history call in the rooms above. Each enters itself as it loads; an empty place does nothing. */
export interface Upper {
  MainPanel: Panel;
  BuildInfoPanel: Panel;
  ChatPanel: Panel;
  RoleInfoPanel: Panel;
  GameHelpPanel: { showVideoRecord(): void };
  CavePanel: Panel;
  /** The tutorial's overlay. */
  GuidePanel: Panel;
  /** The floating button that records the screen. */
  GameMaskPanel: Panel;
  PanelManager: { open(panelID: number): void };
  RoleSystemData: { isOpen(id: number, showErr: boolean, showPlayRecommend: boolean): boolean };
  /** The city's map, with its places in order. */
  BuildMapPanel: {
    readonly buildList: readonly Sprite[];
    getBuilding(place: Sprite): Building | BuildingArmy | null;
    moveMapToTarget(place: Sprite): void;
  };
  /** A hand that points at one control after another. */
  ClickGuidePanel: { show(steps: { targetName: string; paneId: number }[]): void };
  MySoundManager: { playUISound(name: string): void };
  BattlePanel: { checkGuide(): void; show(): void };
  BattleManager: { readonly state: number; readonly STATE_STOP: number };
  ChatData: { clear(): void };
  SystemGuideManager: { readonly list: readonly { id: number }[]; readonly curIndex: number; stopGuide(): void };
  GuideManager: { readonly stepList: readonly unknown[]; readonly taskData: { skip: number } | null; stopGuide(): void };
  Magic: { dispose(): void };
  /** A short notice in the middle of the stage. */
  toast(text: string): void;
}

export const upper: Partial<Upper> = {};
