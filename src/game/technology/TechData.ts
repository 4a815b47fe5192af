import { EventSource, timer } from '../../engine';
import { type BusinessTech, type Handlers, handle, ItemData, Pages } from '../../net';

/** What a speed card saves, in seconds. */
export const A_CARD = 60;

/** Some tenths of a second later or earlier, without the noise that adding up fractions leaves. */
const shift = (seconds: number, tenths: number) => Math.max(Math.round(seconds * 10 + tenths), 0) / 10;

/**
 * What is researched, and how long it still takes. The clock runs on while no screen shows it, and counts a tenth of a
 * second at each step. What it has slept through, as a page out of sight does, counts as well.
 */
class Research extends EventSource {
  /** A whole answer has arrived. */
  readonly CHANGE = 'change';
  /** A step of the clock. */
  readonly TICK = 'tick';
  /** The research should be done by now. */
  readonly END = 'end';

  techList: BusinessTech[] = [];
  epoch = 0;
  /** The grade whose technologies can be researched. */
  group = 0;
  /** The speed cards that wait with the scholar. */
  lowerNum = new ItemData();
  lowerTime = 0;
  /** Until the time can be cut again. */
  leftTime = 0;
  curTeach: BusinessTech | null = null;
  leftTimeValue = 0;
  private readonly pages = new Pages<BusinessTech>();

  constructor() {
    super();
    timer.loop(100, this, this.step);
  }

  GC_BUSINESS_TECH_QUERY(...answer: Parameters<Handlers['BusinessHandler']['GC_BUSINESS_TECH_QUERY']>): void {
    const [part, epoch, group, lowerNum, lowerTime, isEnd, leftTime] = answer;
    this.lowerTime = lowerTime;
    this.leftTime = leftTime;
    const techList = this.pages.add(part, isEnd);
    if (!techList) return;
    this.techList = techList;
    this.epoch = epoch;
    this.group = group;
    this.lowerNum = lowerNum;
    this.curTeach = techList.findLast(tech => tech.leftTime > 0) ?? null;
    this.leftTimeValue = this.curTeach ? this.curTeach.leftTime + 1 : 0;
    this.emit(this.CHANGE);
  }

  private step(): void {
    const tenths = Math.max(Math.round(timer.elapsed / 100), 1);
    if (!this.curTeach) this.lowerTime = shift(this.lowerTime, tenths);
    else if (this.leftTimeValue > 0) {
      this.leftTime = shift(this.leftTime, -tenths);
      this.leftTimeValue = shift(this.leftTimeValue, -tenths);
      this.emit(this.TICK);
      if (this.leftTimeValue <= 0) this.emit(this.END);
    }
  }
}

export const TechData = new Research();

handle('BusinessHandler', { GC_BUSINESS_TECH_QUERY: TechData.GC_BUSINESS_TECH_QUERY.bind(TechData) });
