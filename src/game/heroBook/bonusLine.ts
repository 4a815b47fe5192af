import { RoleAttr } from '../../core';
import type { Attr } from '../../net';
import type { AttrLine } from '../../ui';

/** What a level adds to all heroes. */
export const bonusLine = (attr: Attr): AttrLine => ({
  icon: `res/image/com/ui/attrs/${attr.key}.png`,
  name: RoleAttr.getAttrName(attr),
  value: `+${RoleAttr.formatAttrValue(attr.key, attr.value)}`,
});
