import { ConfigManager, features, Global, Hero, LangManager, ProductId } from '../core';
import { Entries, type Sprite, timer } from '../engine';
import { Building, BuildingArmy } from '../net';
import { featureOf } from './featureOf';
import { CenterBroadcast } from './notices/CenterBroadcast';
import type { Panel } from './Panel';
import { PanelDefine } from './PanelDefine';
import { UIManager } from './UIManager';

const { PANEL_ID_87, PANEL_ID_88, PANEL_ID_3760, PANEL_ID_8007 } = PanelDefine;

const DAY = 24 * 3600 * 1000;

type Show = (...args: any[]) => void;

/** Opens screens by their ids. */
export class PanelManager {
  private static readonly screens = new Entries<number, { panel: Panel; show: Show }>();

  /**
   * Features enter their screens as they load. `show` is given what the caller of `open` hands over; left out, it is the
   * screen's own `show`, or `openAnew` if it has none.
   */
  static register(ids: number[], panel: Panel & { show?: Show }, show?: Show): void {
    for (const id of ids)
      PanelManager.screens.enter(id, {
        panel,
        show: show ?? ((...args) => (panel.show ? panel.show(...args) : panel.openAnew())),
      });
  }

  static getPanel(panelID: number): Panel | undefined {
    return PanelManager.screens.get(panelID)?.panel;
  }

  /** `mainPanelId` names a container that is to open with this screen selected. */
  static open(panelID: number, args: unknown[] | null = null, mainPanelId = 0): void {
    if (mainPanelId <= 0) PanelManager.show(panelID, args ?? []);
    else if (mainPanelId === PANEL_ID_3760) PanelManager.show(mainPanelId, [mainPanelId, panelID]);
  }

  /** For a screen that closes behind the player: what is still closed says when it opens, and leads nowhere. */
  static goTo(panelID: number): boolean {
    if (!PanelManager.mayOpen(panelID)) return false;
    PanelManager.open(panelID);
    return true;
  }

  private static mayOpen(panelID: number): boolean {
    return PanelManager.isOpen(panelID) && PanelManager.checkOpenServerTime(panelID);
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
    if (!PanelManager.mayOpen(panelID)) return;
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
