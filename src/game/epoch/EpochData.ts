import { type EpochNeedNet, type Handlers, handle, type ItemData } from '../../net';
import { CenterBroadcast } from '../../ui';
import { features } from '../features';

/** The last epoch in which the city is still a fenced village. */
const VILLAGE = 2;

/** How far the lord has risen, and what the next promotion asks for. */
export class EpochData {
  /** Counts from 1; 0 until the server has told. */
  static curEpoch = 0;
  static curGroup = 0;
  /** In hundredths of a percent. */
  static curProgress = 0;
  /** Each requirement is a list whose first entry tells how it stands: technology, economy, people, land, army. */
  static ech: EpochNeedNet[] = [];
  static eco: EpochNeedNet[] = [];
  static pop: EpochNeedNet[] = [];
  static terr: EpochNeedNet[] = [];
  static mili: EpochNeedNet[] = [];
  /** How much of the city's map is open, in thousandths of a screen's width. */
  static zone = 0;
  /** 1 while there is a daily reward to claim. */
  static status = 0;
  static dayReward: ItemData[] = [];
  static isDot = 0;
  static billboardDot = 0;
  static isCanUpEpoch = 0;

  static get isVillage(): boolean {
    return EpochData.curEpoch <= VILLAGE;
  }

  static GC_BUSINESS_EPOCH_QUERY(...state: Parameters<Handlers['BusinessHandler']['GC_BUSINESS_EPOCH_QUERY']>): void {
    const [curEpoch, curProgress, ech, eco, pop, terr, mili, zone, status, dayReward, isDot, billboardDot] = state;
    const [curGroup, isCanUpEpoch] = state.slice(12) as [number, number];
    const before = [EpochData.ech, EpochData.eco, EpochData.pop, EpochData.terr, EpochData.mili];
    [ech, eco, pop, terr, mili].forEach(([need], i) => {
      if (before[i][0]?.status === 1 && need?.status === 2) CenterBroadcast.showItem(need.item);
    });
    if (EpochData.status === 1 && status === 0) CenterBroadcast.showItem(dayReward);
    EpochData.curEpoch = curEpoch;
    EpochData.curGroup = curGroup;
    EpochData.curProgress = curProgress;
    EpochData.ech = ech;
    EpochData.eco = eco;
    EpochData.pop = pop;
    EpochData.terr = terr;
    EpochData.mili = mili;
    EpochData.zone = zone;
    EpochData.status = status;
    EpochData.dayReward = dayReward;
    EpochData.isDot = isDot;
    EpochData.billboardDot = billboardDot;
    EpochData.isCanUpEpoch = isCanUpEpoch;
    features.BuildMapPanel?.onEpoch();
    features.MainPanel?.updateEpochInfo();
  }
}

handle('BusinessHandler', { GC_BUSINESS_EPOCH_QUERY: EpochData.GC_BUSINESS_EPOCH_QUERY });
