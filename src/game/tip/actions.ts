import { ItemDefine } from '../../core';
import { BagData, DataItem, DataSuiPian, DataYuPei, type GridData } from '../../ui';

const { ITEM_OP_USE, ITEM_OP_USE_BATCH, ITEM_OP_DETAIL, ITEM_OP_YULAN, ITEM_SUBTYPE_HANG_ITEM } = ItemDefine;

/** What can be done with an item. */
export const ItemAction = {
  SALE: 1,
  PRE: 2,
  DETAIL: 3,
  USE: 4,
  CALL: 5,
  XIANGQIAN: 6,
  PUT_OFF: 7,
  PUT_ON: 8,
  LAIYUAN: 9,
} as const;

export type Action = (typeof ItemAction)[keyof typeof ItemAction];

const { SALE, PRE, DETAIL, USE, CALL, XIANGQIAN, PUT_OFF, PUT_ON, LAIYUAN } = ItemAction;

export const actionLooks: Record<Action, readonly [label: string, kind: 'red' | 'jade' | 'wood']> = {
  [SALE]: ['出售', 'wood'],
  [PRE]: ['预览', 'wood'],
  [DETAIL]: ['详情', 'wood'],
  [USE]: ['使用', 'jade'],
  [CALL]: ['召唤', 'red'],
  [XIANGQIAN]: ['镶嵌', 'red'],
  [PUT_OFF]: ['卸下', 'wood'],
  [PUT_ON]: ['更换', 'red'],
  [LAIYUAN]: ['来源', 'wood'],
};

const ROOM = 2;
/** What goes first when there are more. */
const dispensable: readonly Action[] = [PRE, DETAIL, SALE];

export const allows = ({ opflag }: { opflag: number }, operation: number) => (opflag & (1 << operation)) !== 0;

/** Of heroes with three stars there is no more to tell. */
const hasDetails = (item: GridData) => allows(item, ITEM_OP_DETAIL) && !(item instanceof DataSuiPian && item.star === 3);

/** How often the fragments that the player has make the whole. */
export const summons = (item: GridData) =>
  item instanceof DataSuiPian ? Math.floor(BagData.getCountByID(item.id) / item.fullcnt) : 0;

export const isUsable = (item: GridData) => allows(item, ITEM_OP_USE) || item.panelID !== 0;

/** Whether the player is asked how many. */
export const isCounted = (item: GridData) =>
  allows(item, ITEM_OP_USE_BATCH) || (isUsable(item) && item.subType === ITEM_SUBTYPE_HANG_ITEM);

/** With a thing of the player's own. A hero's gear is changed on the hero. */
export function ownActions(item: GridData, isWorn: boolean): Action[] {
  if (isWorn) return [PUT_OFF, PUT_ON];
  const all: Action[] = [
    ...(item.price !== 0 ? [SALE] : []),
    ...(allows(item, ITEM_OP_YULAN) ? [PRE] : []),
    ...(hasDetails(item) ? [DETAIL] : []),
    ...(isUsable(item) ? [USE] : []),
    ...(summons(item) > 0 ? [CALL] : []),
    ...(item instanceof DataYuPei ? [XIANGQIAN] : []),
  ];
  return choose(all);
}

/** With one that is only looked at. */
export function tipActions(item: GridData): Action[] {
  if (item instanceof DataSuiPian) return choose(hasDetails(item) ? [DETAIL] : []);
  return choose(item instanceof DataItem && allows(item, ITEM_OP_YULAN) ? [PRE] : []);
}

/** There is room for two. Where one is free, the player learns where there is more. */
function choose(actions: readonly Action[]): Action[] {
  const dropped = dispensable.filter(action => actions.includes(action)).slice(0, Math.max(actions.length - ROOM, 0));
  const kept = actions.filter(action => !dropped.includes(action));
  return kept.length < ROOM ? [LAIYUAN, ...kept] : kept;
}
