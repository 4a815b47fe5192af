/*
 * Takes the server's messages about buildings and passes them on, to the shared records of
 * MapRoleManager and ProductManager or to the panels. A full query replaces the list of places, a
 * refresh merges into it through `put`, and both end in `showBuildings`, which redraws the map and
 * reckons the worth anew. Panels reached through `features` may be absent, and are then passed
 * over.
 */
import { GameEvent, GameEventManager } from '../../core';
import type { Handlers } from '../../net';
import { type Building, type BuildingArmy, type Collect, handle } from '../../net';
import { features } from '../features';
import { BuildCreatePanel } from './create/BuildCreatePanel';
import { MapRoleManager, type Place } from './MapRoleManager';
import { BuildMapPanel } from './map/BuildMapPanel';
import { BuildCollectPanel } from './output/BuildCollectPanel';
import { ProductManager } from './ProductManager';
import { BuildPeopleFullPanel } from './people/BuildPeopleFullPanel';

/** The messages about the city's buildings and what they make. */
export const BusinessHandler = {
  GC_BUSINESS_QUERY(buildingList, collect, wonder, army): void {
    MapRoleManager.buildingDataList = [...buildingList, ...collect, ...army, ...wonder];
    BuildCollectPanel.instance.collect = collect;
    showBuildings();
  },

  GC_BUSINESS_BUILDING_REFRESH(buildingList: Building[], collect: Collect[], army: BuildingArmy[]): void {
    // All records go in before anything is shown, so gains in worth of 10 and 20 are told as one
    // step of 30. Wonders are not part of this message and keep their records.
    for (const record of [...buildingList, ...collect, ...army]) put(record);
    showBuildings();
  },

  /** The details of a building. One that still has a cost waits to be built. */
  GC_BUSINESS_INFO(buildingInfo): void {
    const [house] = buildingInfo.houseInfo;
    if (house) BuildPeopleFullPanel.instance.updateFullPeolple(house.popFlow);
    const dialog = BuildCreatePanel.instance;
    // A building with costs left goes to the dialog even when that is not on the stage. With none
    // left, an open dialog only closes, and the info panel does not get this message.
    if (buildingInfo.unlockNeed.length > 0) dialog.GC_BUSINESS_INFO(buildingInfo);
    // It has just been built.
    else if (dialog.inStage()) dialog.close();
    else features.BuildInfoPanel?.GC_BUSINESS_INFO(buildingInfo);
  },

  GC_BUSINESS_PRODUCT(list): void {
    ProductManager.updateProductData(list);
  },

  GC_BUSINESS_ARMY_QUERY(injured): void {
    for (const dialog of [features.BuildRepairArmyPanel, features.BuildConscriptionPanel])
      if (dialog?.inStage()) dialog.GC_BUSINESS_ARMY_QUERY(injured);
  },

  GC_BUSINESS_LV_UP_RESULT(...result): void {
    features.buildUpLevelSuccessPanel?.GC_BUSINESS_LV_UP_RESULT(...result);
    const [id, lv] = result;
    features.BuildInfoPanel?.GC_BUSINESS_LV_UP_RESULT(id, lv);
    GameEventManager.event(GameEvent.BUILD_UPLEVEL, id);
  },

  GC_BUSINESS_ATTR_PREVIEW(preView): void {
    for (const tips of [features.BuildSpeedTipsPanel, features.BuildPeopleMoveSpeedTipsPanel, features.BuildArmyTipsPanel])
      if (tips?.inStage()) tips.GC_BUSINESS_ATTR_PREVIEW(preView);
  },

  /** The conveniences that technologies have brought. */
  GC_BUSINESS_ONEKEY_REFRESH(
    _techSl,
    oneKey,
    isStart,
    techXZ,
    techAutoZm,
    techHeroOneKeyUp,
    _techPatrolTs,
    _techPatrolLove,
    _techJjcreward,
    techAutoBattle,
    collectCnt,
    lefTime,
  ): void {
    MapRoleManager.isStart = isStart;
    MapRoleManager.oneKey = oneKey;
    MapRoleManager.collectCnt = collectCnt;
    const { TechPanel, ZhengZhanPanel, HeroTrainPanel } = features;
    if (TechPanel) TechPanel.techXZ = techXZ;
    BuildMapPanel.instance.techAutoZm = techAutoZm;
    BuildMapPanel.instance.leftAutoCollectTime = lefTime;
    if (ZhengZhanPanel) ZhengZhanPanel.techAutoBattle = techAutoBattle;
    // Raises COLLECT_AUTO, so `isStart`, `oneKey` and `collectCnt` must be set by now, or
    // listeners would read the old values.
    MapRoleManager.updateCollector();
    TechPanel?.showPNC();
    if (HeroTrainPanel) HeroTrainPanel.techHeroOneKeyUp = techHeroOneKeyUp;
  },

  GC_BUSINESS_BUILDING_CANUP(list): void {
    BuildMapPanel.instance.GC_BUSINESS_BUILDING_CANUP(list);
  },

  GC_BUSINESS_PATROL_REFRESH(isEnd, list): void {
    BuildMapPanel.instance.GC_BUSINESS_PATROL_REFRESH(isEnd, list);
  },
} satisfies Partial<Handlers['BusinessHandler']>;

/**
 * Replaces the record with the same id where it stands, or adds it at the end: with ids 1, 2, 3, a
 * new 2 stays second and a 9 becomes fourth.
 */
function put(record: Place): void {
  const places = MapRoleManager.buildingDataList;
  const isKnown = places.some(({ id }) => id === record.id);
  MapRoleManager.buildingDataList = isKnown
    ? places.map(place => (place.id === record.id ? record : place))
    : [...places, record];
}

function showBuildings(): void {
  // Copies the list to `lastBuildingDataList` after drawing, so `isUnlocking` can tell a new
  // building only while the map is being drawn.
  MapRoleManager.updateBuild();
  ProductManager.updateBuildInfo();
}

// Advisors, technologies and promotions add theirs.
handle('BusinessHandler', BusinessHandler);
