import type { Sprite } from '../engine';
import type { Building, BuildingArmy, ItemData } from '../net';
import { type Upper as Lower, upper as table } from '../platform/upper';
import type { DataSkill } from './items';
import type { Panel } from './Panel';

/** What screens and their history call in the rooms above, and in parts of this one that are loaded after them. */
export type Upper = Lower & {
  MainPanel: Panel;
  /** What the next level of the player asks for, and where to get it. */
  MainLevelInfoPanel: { inStage(): boolean; openGetWayPanel(item: ItemData | null): void };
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
  RoleSystemData: { isOpen(id: number, showErr: boolean, showPlayRecommend: boolean): boolean; isRed(id: number): boolean };
  /** The city's map, with its places in order. */
  BuildMapPanel: {
    readonly buildList: readonly Sprite[];
    getBuilding(place: Sprite): Building | BuildingArmy | null;
    moveMapToTarget(place: Sprite): void;
  };
  /** A hand that points at one control after another. */
  ClickGuidePanel: { show(steps: { targetName: string; paneId: number }[]): void };
  /** The bets on the peak championship. */
  KWDFGuessPanel: { readonly initFlag: boolean; readonly ui: { txtGuess: { text: string } } };
  /** The line-up editor, which begins the fight. */
  ZZTeamShapePanel: { show(type: number, para: string): void };
  BattlePanel: { checkGuide(): void; show(): void };
  BattleManager: { readonly state: number; readonly STATE_STOP: number };
  ChatData: { clear(): void };
  SystemGuideManager: {
    readonly list: readonly { id: number; guideList: readonly { id: number }[] }[];
    readonly curIndex: number;
    readonly curStep: number;
    skipStep(): void;
    stopGuide(): void;
  };
  GuideManager: { readonly stepList: readonly unknown[]; readonly taskData: { skip: number } | null; stopGuide(): void };
  /** By the number in the hero bag: those of the main line-up, and those with something to do. */
  HeroBagPanel: {
    readonly fightList: Readonly<Record<number, boolean>>;
    readonly redList: Readonly<Record<number, { isDot: number } | undefined>> | null;
  };
  TipLogic: {
    show(data: DataSkill, panel: null, locked: boolean, isWuHun: boolean, x: number, y: number): void;
  };
  Skill1TipPanel: { show(skill: DataSkill, locked: boolean): void; setTip(skill: DataSkill): void; open(): void };
  /** What the city makes. */
  ProductManager: { getValueByIcon(icon: number): number | undefined; getSpeedByIcon(icon: number): number | undefined };
  FiefPanel: { readonly violet: number };
  /** Packs of resources on sale; the tabs count from 1. */
  ResourceLBPanel: { show(tab: number): void };
};

export const upper = table as Partial<Upper>;
