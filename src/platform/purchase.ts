import { Global, Hero } from '../core';
import { type BuyItem, toQuery } from '../net';

declare global {
  /** A page that sells by itself puts this there. It is given the order as pairs of a query. */
  var loadPayPage: ((order: string) => void) | undefined;
}

/** What a product costs now. */
export function priceOf({ isFirst, firstCost, cost }: BuyItem): number {
  return isFirst ? firstCost : cost;
}

export function orderFor(item: BuyItem, count: number): string {
  return toQuery({
    account: Global.getAccount(),
    payid: item.buyID,
    role: Hero.roleBase.name,
    money: priceOf(item),
    cnt: count,
    name: item.name,
    desc: item.desc,
    sid: Global.GLOBAL_SERVER_ID,
    uuid: Hero.uuid,
    openid: Global.GLOBAL_OPENID,
  });
}
