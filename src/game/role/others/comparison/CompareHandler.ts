import { type Handlers, handle } from '../../../../net';
import { ComparisonPanel } from './ComparisonPanel';
import { IDTYPE } from './categories';

const panel = ComparisonPanel.instance;
const entries = (idType: number) => (self: readonly object[], other: readonly object[]) => panel.showEntries(idType, self, other);

export const CompareHandler = {
  GC_ROLE_COMPARE_QUERY: (self, other, list) => panel.GC_ROLE_COMPARE_QUERY(self, other, list),
  GC_ROLE_COMPARE_HERO: entries(IDTYPE.WUJIANG),
  GC_ROLE_COMPARE_MOUNT: (self, other) => panel.showEntries(IDTYPE.ZUOJI, [self], [other]),
  GC_ROLE_COMPARE_PET: entries(IDTYPE.SHENXIAN),
  GC_ROLE_COMPARE_LOVELY: entries(IDTYPE.HONGYAN),
  GC_ROLE_COMPARE_LIANBAO: entries(IDTYPE.LIANBAO),
  GC_ROLE_COMPARE_SHUIJING: entries(IDTYPE.XIYING),
  GC_ROLE_COMPARE_EQUIP_LEVEL: entries(IDTYPE.QIANGHUA),
  GC_ROLE_COMPARE_EQUIP: entries(IDTYPE.ZHUANGBEI),
  GC_ROLE_COMPARE_FUWEN: entries(IDTYPE.BINGFU),
  GC_ROLE_COMPARE_SHENBING: entries(IDTYPE.SHENBING),
  GC_ROLE_COMPARE_QIWU_SELF: (isEnd, list) => panel.GC_ROLE_COMPARE_QIWU_SELF(list, isEnd),
  GC_ROLE_COMPARE_QIWU_OTHER: (isEnd, list) => panel.GC_ROLE_COMPARE_QIWU_OTHER(list, isEnd),
  GC_ROLE_COMPARE_LINGWEN: (self, other) => panel.GC_ROLE_COMPARE_LINGWEN(self, other),
} satisfies Handlers['CompareHandler'];

handle('CompareHandler', CompareHandler);
