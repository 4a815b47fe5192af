import { Event, EventSource } from '../../engine';
import type { EpochNeedNet, ItemData } from '../../net';

/** The player's official rank, and how far he is on the way to the next one. The server tells it at the login. */
export class EpochData {
  /** Raises `Event.CHANGE` when the server has told the state anew. */
  static readonly changes = new EventSource();

  /** From 1 on; its row of `epochList` stands one lower. */
  static curEpoch = 0;
  static curGroup = 0;
  /** In hundredths of a percent. */
  static curProgress = 0;
  /** How much of the city's map is open, in thousandths of a screen's width. */
  static zone = 0;

  // What the next rank asks for: technologies, output, people, land and the stage of the campaign.
  static ech: readonly EpochNeedNet[] = [];
  static eco: readonly EpochNeedNet[] = [];
  static pop: readonly EpochNeedNet[] = [];
  static terr: readonly EpochNeedNet[] = [];
  static mili: readonly EpochNeedNet[] = [];
  static isCanUpEpoch = 0;

  /** 1 while the reward of the day waits. */
  static status = 0;
  static dayReward: readonly ItemData[] = [];
  static isDot = 0;
  static billboardDot = 0;

  static GC_BUSINESS_EPOCH_QUERY(
    curEpoch: number,
    curProgress: number,
    ech: EpochNeedNet[],
    eco: EpochNeedNet[],
    pop: EpochNeedNet[],
    terr: EpochNeedNet[],
    mili: EpochNeedNet[],
    zone: number,
    status: number,
    dayReward: ItemData[],
    isDot: number,
    billboardDot: number,
    curGroup: number,
    isCanUpEpoch: number,
  ): void {
    Object.assign(EpochData, { curEpoch, curProgress, ech, eco, pop, terr, mili, zone, status, dayReward });
    Object.assign(EpochData, { isDot, billboardDot, curGroup, isCanUpEpoch });
    EpochData.changes.emit(Event.CHANGE);
  }
}
