import { ProductId as p } from '../../src/core/ids/ProductId';

/** Rates count in hundredths of a percent; the others add so much a second, or so many. */
type Kind = 'rate' | 'perSecond' | 'count';
type Row = readonly [key: number, name: string, kind: Kind, product?: number];

/** Those that act on more than one product. */
export const CityAttribute = {
  ARRIVALS: 15,
  MORE_ARRIVALS: 21,
  OUTPUT: 22,
  BUILDING_COST: 23,
  RECRUITING_COST: 24,
  RESEARCH_TIME: 25,
  TROOPS: 26,
  HOUSING: 27,
  ATTACK: 28,
  LIFE: 29,
} as const;

/** What advisors, confidants, technologies and settlers improve in the city. Up to the gap they count from 1. */
export const cityAttributes: readonly Row[] = [
  [1, '粮食产速', 'rate', p.SHIWU],
  [2, '木材产速', 'rate', p.MUCAI],
  [3, '石料产速', 'rate', p.SHITOU],
  [4, '铁矿产速', 'rate', p.TIEKUANG],
  [5, '铜矿产速', 'rate', p.TONGKUANG],
  [6, '布匹产速', 'rate', 904],
  [7, '食盐产速', 'rate', 905],
  [8, '美酒产速', 'rate', 906],
  [9, '茶叶产速', 'rate', 907],
  [10, '战马产速', 'rate', 910],
  [11, '兵器产速', 'rate', 911],
  [12, '药材产速', 'rate', 914],
  [13, '学识产速', 'rate', 917],
  [14, '领地产速', 'rate', p.LINGTU],
  [15, '迁入速度', 'rate', p.RENKOU],
  [16, '粮食产量', 'perSecond', p.SHIWU],
  [17, '木材产量', 'perSecond', p.MUCAI],
  [18, '石料产量', 'perSecond', p.SHITOU],
  [19, '铁矿产量', 'perSecond', p.TIEKUANG],
  [20, '铜矿产量', 'perSecond', p.TONGKUANG],
  [21, '每秒迁入', 'perSecond', p.RENKOU],
  [22, '全城产速', 'rate'],
  [23, '建筑升级减耗', 'rate'],
  [24, '招募减耗', 'rate'],
  [25, '研发减时', 'rate'],
  [26, '屯兵上限', 'count'],
  [27, '居住容量', 'count'],
  [28, '军队攻击', 'rate'],
  [29, '军队生命', 'rate'],
  [30, '巡察收益', 'rate'],
  // These strengthen the heroes.
  [153, '武将攻击', 'rate'],
  [154, '武将生命', 'rate'],
  [155, '武将速度', 'rate'],
  [2002, '武将增伤', 'rate'],
  [2003, '武将减伤', 'rate'],
];
