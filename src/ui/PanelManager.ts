import { ConfigManager, features, Global, Hero, LangManager, ProductId } from '../core';
import { Entries, type Sprite, timer } from '../engine';
import { Building, BuildingArmy } from '../net';
import { CenterBroadcast } from './notices/CenterBroadcast';
import type { Panel } from './Panel';
import { PanelDefine } from './PanelDefine';
import { UIManager } from './UIManager';

const { PANEL_ID_87, PANEL_ID_88, PANEL_ID_3760, PANEL_ID_8007 } = PanelDefine;

/** The feature that must be open for a screen, by the screen's id. */
const featureOf: Record<number, number> = {
  ...{ 1: 305, 2: 307, 4: 304, 6: 303, 10: 302, 11: 10001, 12: 303, 13: 10006, 15: 309, 24: 202, 33: 306, 37: 10007 },
  ...{ 38: 10031, 46: 10006, 47: 10008, 85: 10014, 119: 310, 191: 10015, 246: 309, 268: 312, 270: 10035, 313: 404 },
  ...{ 314: 10027, 316: 10029, 515: 10019, 5010: 10020, 5030: 10021, 5060: 315, 6010: 10024, 8002: 10034, 8039: 10031 },
};

const DAY = 24 * 3600 * 1000;

type Show = (...args: any[]) => void;

/** Opens screens by their ids. */
export class PanelManager {
  private static readonly screens = new Entries<number, { panel: Panel; show: Show }>();

  /**
   * Features enter their screens as they load. `show` is given what the caller of `open` hands over; left out, it is the
   * screen's own `show`, or `open` if it has none.
   */
  static register(ids: number[], panel: Panel & { show?: Show }, show?: Show): void {
    for (const id of ids)
      PanelManager.screens.enter(id, { panel, show: show ?? ((...args) => (panel.show ? panel.show(...args) : panel.open())) });
  }

  static getPanel(panelID: number): Panel | undefined {
    return PanelManager.screens.get(panelID)?.panel;
  }

  /** `mainPanelId` names a container that is to open with this screen selected. */
  static open(panelID: number, args: unknown[] | null = null, mainPanelId = 0): void {
    if (mainPanelId <= 0) PanelManager.show(panelID, args ?? []);
    else if (mainPanelId === PANEL_ID_3760) PanelManager.show(mainPanelId, [mainPanelId, panelID]);
  }

  /** Tells the player why, if not. */
  static isOpen(panelID: number): boolean {
    const feature = featureOf[panelID];
    return feature === undefined || features.RoleSystemData?.isOpen(feature, true, false) !== false;
  }

  /** The month cards are sold from the third day of a server on. */
  static checkOpenServerTime(panelID: number): boolean {
    if (panelID !== PANEL_ID_87 && panelID !== PANEL_ID_88) return true;
    const firstDay = new Date(Hero.serverOpenTime * 1000).setHours(0, 0, 0, 0);
    if (Global.now > firstDay + 2 * DAY) return true;
    CenterBroadcast.show(LangManager.getLang('该功能开服第3天开启'));
    return false;
  }

  private static show(panelID: number, args: unknown[]): void {
    if (!PanelManager.isOpen(panelID) || !PanelManager.checkOpenServerTime(panelID)) return;
    const screen = PanelManager.screens.get(panelID);
    if (screen) screen.show(...args);
    else CenterBroadcast.notYet();
  }

  static openLowerBuild(): void {
    pointAt(lowestBuilding(false));
  }

  static openLowerPeoPleBuild(): void {
    pointAt(lowestBuilding(true));
  }

  static openLowerArmyBuild(): void {
    pointAt(places().find(({ data }) => data instanceof BuildingArmy && data.lock === 0));
  }

  /** 1000 stands for any house. */
  static openBuildById(buildID: number): void {
    const houses = places().filter(({ data }) => data.lock === 0 && isHouse(data.id));
    const house = houses[Math.floor(Math.random() * houses.length)];
    pointAt(buildID === 1000 ? house : places().find(({ data }) => data.id === buildID));
  }
}

interface Place {
  node: Sprite;
  data: Building | BuildingArmy;
}

/** Those that are built on, in the order of the map. */
function places(): Place[] {
  const map = features.BuildMapPanel;
  return (map?.buildList ?? []).flatMap(node => {
    const data = map!.getBuilding(node);
    return data ? [{ node, data }] : [];
  });
}

function lowestBuilding(withPeople: boolean): Place | undefined {
  const levelOf = ({ data }: Place) => (data as Building).lv;
  return places()
    .filter(({ data }) => data instanceof Building && (data.product === ProductId.RENKOU) === withPeople)
    .sort((a, b) => levelOf(a) - levelOf(b))[0];
}

function isHouse(id: number): boolean {
  return ConfigManager.buildList.some(([{ id: own }, { type }]) => own === id && type === 2);
}

/** Enters the city, brings the building to the middle and has a hand point at it. */
function pointAt(place: Place | undefined): void {
  if (!place) return;
  UIManager.enterCity();
  features.BuildMapPanel?.moveMapToTarget(place.node);
  const step = { targetName: place.node.name, paneId: PANEL_ID_8007 };
  timer.once(300, null, () => features.ClickGuidePanel?.show([step]));
}

declare global {
  interface Features {
    PanelManager: typeof PanelManager;
  }
}

features.PanelManager = PanelManager;
