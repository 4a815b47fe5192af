/*
 * Adapts the page object bmrsdk to the publisher hooks for sharing, payment and text checks.
 * Without that object an order goes nowhere and a text is refused.
 */
import { Global, Hero } from '../../core';
import { publishers } from '../adapters';
import { buyerAndItem, fromPage, ignore, inCents, judge, orderNumber, sharing } from './common';

interface Sdk {
  charge(order: object, done: () => void): void;
  msgSecCheck(text: string, answer: (result?: { code?: number }) => void): void;
}

const sdk = () => fromPage<Sdk>('bmrsdk');

publishers.BmrLogic = {
  ...sharing(),

  pay(item) {
    // The amount is a whole number of cents. Rounding matters: 0.29 * 100 gives
    // 28.999999999999996, which becomes 29.
    const order = {
      orderId: orderNumber(),
      goodsName: item.name,
      roleId: Global.getAccount(),
      roleName: Hero.roleBase.name,
      serverId: Global.GLOBAL_SERVER_ID,
      amount: inCents(item),
      ratio: 10,
      mark: buyerAndItem(item),
    };
    sdk()?.charge(order, ignore);
  },

  checkWords(text, answer) {
    const page = sdk();
    // Only code 0 passes. An empty result is a plain refusal, whereas a missing page counts as no
    // reply.
    if (page) page.msgSecCheck(text, result => judge(answer, text, result?.code === 0));
    else judge(answer, text, undefined);
  },
};
