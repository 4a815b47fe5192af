import { type AdvisorBondNet, AdvisorDetailNet, type AdvisorListNet, type AdvisorNet, Pages } from '../../net';

/** The advisors in their seats, and those who wait to be received. */
export class Hall {
  static list: readonly AdvisorNet[] = [];
  /** The first one is received next. */
  static tempList: readonly AdvisorNet[] = [];
  static detail = new AdvisorDetailNet();
  /** Bonds to which somebody who waits belongs. */
  static bondList: readonly AdvisorBondNet[] = [];
  private static readonly bondPages = new Pages<AdvisorBondNet>();

  /** Whether this was the last part. */
  static GC_BUSINESS_ADVISOR_QUERY(list: readonly AdvisorNet[], waiting: AdvisorListNet, detail: AdvisorDetailNet): boolean {
    if (waiting.isFirst === 1) {
      Hall.list = list;
      Hall.detail = detail;
      Hall.tempList = [];
    }
    Hall.tempList = [...Hall.tempList, ...waiting.list];
    return waiting.isEnd !== 0;
  }

  static GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST(list: readonly AdvisorNet[], isStart: number, isEnd: number): boolean {
    Hall.tempList = isStart === 1 ? list : [...Hall.tempList, ...list];
    return isEnd !== 0;
  }

  static GC_BUSINESS_ADVISOR_BONDS_ACTIVE(isEnd: number, part: readonly AdvisorBondNet[]): void {
    // One that names nobody is no news.
    Hall.bondList = Hall.bondPages.add(part, isEnd)?.filter(({ idList }) => idList.length > 0) ?? Hall.bondList;
  }

  static seatedAt(place: number): AdvisorNet | undefined {
    return Hall.list.find(advisor => advisor.place === place);
  }
}
