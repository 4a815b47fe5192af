/*
 * Ties the server's answers about a comparison to the one ComparisonPanel. Each entry passes its
 * message on under the same name, and where the panel expects another shape, it wraps or reorders
 * the arguments first. Whether an answer still fits what is open is decided in the panel, not
 * here.
 */
import { type Handlers, handle } from '../../../../net';
import { ComparisonPanel } from './ComparisonPanel';

const panel = ComparisonPanel.instance;

export const CompareHandler = {
  GC_ROLE_COMPARE_QUERY: (self, other, list) => panel.GC_ROLE_COMPARE_QUERY(self, other, list),
  GC_ROLE_COMPARE_HERO: (self, other) => panel.GC_ROLE_COMPARE_HERO(self, other),
  // A player brings a single mount, but the panel draws lists, so either side becomes a list of
  // one.
  GC_ROLE_COMPARE_MOUNT: (self, other) => panel.GC_ROLE_COMPARE_MOUNT([self], [other]),
  GC_ROLE_COMPARE_PET: (self, other) => panel.GC_ROLE_COMPARE_PET(self, other),
  GC_ROLE_COMPARE_LOVELY: (self, other) => panel.GC_ROLE_COMPARE_LOVELY(self, other),
  GC_ROLE_COMPARE_LIANBAO: (self, other) => panel.GC_ROLE_COMPARE_LIANBAO(self, other),
  GC_ROLE_COMPARE_SHUIJING: (self, other) => panel.GC_ROLE_COMPARE_SHUIJING(self, other),
  GC_ROLE_COMPARE_EQUIP_LEVEL: (self, other) => panel.GC_ROLE_COMPARE_EQUIP_LEVEL(self, other),
  GC_ROLE_COMPARE_EQUIP: (self, other) => panel.GC_ROLE_COMPARE_EQUIP(self, other),
  GC_ROLE_COMPARE_FUWEN: (self, other) => panel.GC_ROLE_COMPARE_FUWEN(self, other),
  GC_ROLE_COMPARE_SHENBING: (self, other) => panel.GC_ROLE_COMPARE_SHENBING(self, other),
  // The message has isEnd first, the panel takes it second.
  GC_ROLE_COMPARE_QIWU_SELF: (isEnd, list) => panel.GC_ROLE_COMPARE_QIWU_SELF(list, isEnd),
  GC_ROLE_COMPARE_QIWU_OTHER: (isEnd, list) => panel.GC_ROLE_COMPARE_QIWU_OTHER(list, isEnd),
  GC_ROLE_COMPARE_LINGWEN: (self, other) => panel.GC_ROLE_COMPARE_LINGWEN([self], [other]),
} satisfies Handlers['CompareHandler'];

handle('CompareHandler', CompareHandler);
