/*
 * Hands the player's standing and orders to the page object `mini_sdk`, and does nothing where
 * there is none. Login, creation and level-up share one `report`, so they send the same fields.
 */
import { Hero } from '../../core';
import { publishers } from '../adapters';
import { fromPage, inCents, names, orderNumber } from './common';

interface Sdk {
  role(role: object): void;
  pay(order: object): void;
}

const sdk = () => fromPage<Sdk>('mini_sdk');

/** It isn't told what has happened, only how the player stands. */
const report = () => sdk()?.role({ ...names(), role_level: Hero.roleBase.lv, update_time: Date.now() * 0.001 });

publishers.RQLogic = {
  report,
  reportLogin: report,
  reportCreate: report,
  reportLevelUp: report,

  pay(item) {
    // Without the object the arguments are not evaluated either, so no order number is made.
    sdk()?.pay({
      cp_order_num: orderNumber(),
      total_fee: inCents(item),
      ...names(),
      role_level: Hero.roleBase.lv,
      product_id: item.buyID,
      ext: item.buyID,
      vip_level: Hero.vipLv,
    });
  },
};
