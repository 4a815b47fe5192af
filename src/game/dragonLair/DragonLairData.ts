import type { Handlers, LongxueCityNet, LongxueCityOnceNet } from '../../net';
import { Tier } from './plan';

const SECOND = 1000;

type City = LongxueCityNet;
type Site = LongxueCityOnceNet;
/** All but the district. */
type Once = Parameters<Handlers['LongxueHandler']['GC_LONGXUE_ONCE']> extends [number, ...infer Rest] ? Rest : never;

/** What the server has told of the lair: its towns and mines, who is there in each district, and how the player is doing. */
export class DragonLairData {
  static readonly TYPE4 = Tier.HIGH;
  static readonly TYPE5 = Tier.SUPREME;
  /** Of the names of towns and mines, by tier. */
  static readonly colors: Readonly<Record<number, string>> = {
    1: '#fff4d8',
    2: '#9fe884',
    3: '#86d0ff',
    4: '#e0a8ff',
    5: '#ffd257',
  };

  /** By district, from 1 on, then by town or mine. */
  static readonly indexCity = new Map<number, Map<number, City>>();
  /** The same in every district. */
  static readonly baseListDatas = new Map<number, Site>();
  static uuid = '';
  /** Empty without a guild, like the banner's 0. */
  static unionUuid = '';
  static bannerID = 0;
  static head = 0;
  /** For so many seconds a seat gathers output. */
  static rewardMaxTime = 0;
  static tiliCnt = 0;
  static tiliCntMax = 0;
  /** Until then seats can be taken, on the local clock. */
  static leftTime = 0;
  /** Seconds until the season's results, as told. */
  static actLeftTime = 0;
  /** Where the player is. */
  static index = 0;
  static id = 0;

  static get isRunning(): boolean {
    return DragonLairData.leftTime > Date.now();
  }

  /** Whoever holds a seat stands in its mine, all others in a town. */
  static get hasSeat(): boolean {
    return (DragonLairData.baseListDatas.get(DragonLairData.id)?.type ?? Tier.TOWN) > Tier.TOWN;
  }

  static GC_LONGXUE_ONCE(...[list, , uuid, unionUuid, , bannerID, head, rewardMaxTime]: Once): void {
    for (const site of list) DragonLairData.baseListDatas.set(site.id, site);
    DragonLairData.uuid = uuid;
    DragonLairData.unionUuid = unionUuid;
    DragonLairData.bannerID = bannerID;
    DragonLairData.head = head;
    DragonLairData.rewardMaxTime = rewardMaxTime;
  }

  static GC_LONGXUE_CITY_LIST(index: number, list: readonly City[]): void {
    const cities = DragonLairData.district(index);
    for (const city of list) cities.set(city.id, city);
  }

  static GC_LONGXUE_CITY_CHANGE(maxIndex: number, index: number, city: City): void {
    DragonLairData.district(maxIndex);
    DragonLairData.district(index).set(city.id, city);
  }

  static GC_LONGXUE_INFO(tiliCnt: number, tiliCntMax: number, leftTime: number, actLeftTime: number): void {
    DragonLairData.tiliCnt = tiliCnt;
    DragonLairData.tiliCntMax = tiliCntMax;
    DragonLairData.leftTime = Date.now() + leftTime * SECOND;
    DragonLairData.actLeftTime = actLeftTime;
  }

  static getLongXueCityUuidList(index: number, id: number): City | undefined {
    return DragonLairData.indexCity.get(index)?.get(id);
  }

  private static district(index: number): Map<number, City> {
    const known = DragonLairData.indexCity.get(index) ?? new Map<number, City>();
    DragonLairData.indexCity.set(index, known);
    return known;
  }
}
