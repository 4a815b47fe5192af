import { GameEvent, GameEventManager } from '../../core';
import { Building, type BuildingArmy, Collect, type Wonder } from '../../net';
import { features } from '../features';

/** What stands on a place of the map. The kinds differ by their class alone. */
export type Place = Building | BuildingArmy | Collect | Wonder;

/** The places of the city as the server tells them; the number of a record is that of its place. */
export class MapRoleManager {
  /** The place where people move in. */
  static readonly PEOPLE = 13;

  static buildingDataList: Place[] = [];
  /** The same as it was when the map was last drawn. */
  static lastBuildingDataList: Place[] = [];

  /** Goods are being gathered while it is above 0. */
  static isStart = 0;
  /** From 1 on, one gathering by hand shows at every place to gather. */
  static oneKey = 0;
  /** Gathered goods that wait with the gatherer. */
  static collectCnt = 0;

  static updateBuild(): void {
    if (MapRoleManager.buildingDataList.length === 0) return;
    features.BuildMapPanel?.updateBuild();
    MapRoleManager.lastBuildingDataList = [...MapRoleManager.buildingDataList];
  }

  /** Whether a building has been built since the map was last drawn. */
  static isUnlocking(id: number): boolean {
    return lockOf(MapRoleManager.buildingDataList, id) === 0 && (lockOf(MapRoleManager.lastBuildingDataList, id) ?? 0) !== 0;
  }

  /** Nobody more moves in: there is no house for him. */
  static get isFull(): boolean {
    const place = MapRoleManager.buildingDataList.find(({ id }) => id === MapRoleManager.PEOPLE);
    return place instanceof Building && place.lock === 0 && place.speed === 0;
  }

  static updateCollector(): void {
    features.BuildMapPanel?.updateCollector();
    GameEventManager.event(GameEvent.COLLECT_AUTO);
  }
}

function lockOf(places: readonly Place[], id: number): number | undefined {
  const place = places.find(each => each.id === id && !(each instanceof Collect));
  return place && 'lock' in place ? place.lock : undefined;
}
