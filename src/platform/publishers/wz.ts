/*
 * Connects the game to the page object `mini_sdk` for role reports, orders, text checks and the
 * question whether the player may buy. A login reports the role and then asks that question,
 * without waiting for either reply; the answer ends up in `Global.noCharge`. Text checks are the
 * one case where a failed request still gives the caller an answer.
 */
import { Global, Hero } from '../../core';
import { publishers } from '../adapters';
import { priceOf } from '../purchase';
import { camelNames, forget, fromPage, judge, names, nameToo, orderNumber, sharing } from './common';

interface Sdk {
  submitRinfo(role: object): Promise<unknown>;
  pay(order: object): Promise<unknown>;
  isShowPay(role: object): Promise<{ data?: { show?: unknown } }>;
  contentCheck(question: object): Promise<{ data?: { pass?: unknown } }>;
}

const sdk = () => fromPage<Sdk>('mini_sdk');

function report(action: string): void {
  // Seconds with a fraction, as text: 1500 milliseconds become `1.5`.
  const time = String(Date.now() * 0.001);
  const role = {
    action,
    ...camelNames(),
    roleLevel: Hero.roleBase.lv,
    partyName: '无',
    timeLevelUp: action === 'up_level' ? time : '-1',
    vip: Hero.vipLv,
    extra: action === 'update' ? Hero.roleBase.name : 'extra',
    timeCreate: action === 'create' ? time : '-1',
    balance: 0,
  };
  forget(sdk()?.submitRinfo(role));
}

/** The publisher says from which level on a player may buy. */
function isShowPay(): void {
  // The flag is the reverse of the answer: a truthy `show` gives 0, while a false one or a reply
  // without data gives 1. A failed request leaves the flag as it was.
  const show = ({ data }: { data?: { show?: unknown } }) => void (Global.noCharge = data?.show ? 0 : 1);
  forget(sdk()?.isShowPay({ role_level: Hero.roleBase.lv }).then(show));
}

publishers.WZLogic = {
  ...sharing(),
  report,
  isShowPay,

  reportLogin() {
    report('enter');
    isShowPay();
  },

  reportCreate: () => report('create'),
  reportLevelUp: () => report('up_level'),
  reportChangeName: () => report('update'),

  pay(item) {
    const order = {
      order_amt: priceOf(item),
      cp_order_no: orderNumber(),
      ...names(),
      role_level: Hero.roleBase.lv,
      product_id: item.buyID,
      product_name: item.name,
      product_amount: 1,
      product_desc: item.desc || item.name,
      cp_ext: item.buyID,
    };
    forget(sdk()?.pay(order));
  },

  /** A check that fails by itself holds nobody back. */
  checkWords(text, answer, scene) {
    const page = sdk();
    if (!page) return judge(answer, text, undefined);
    // The failure handler is the second argument of `then`, so an error thrown inside `judge`
    // doesn't reach it and can't cause a second answer. An empty or zero scene is sent as 2.
    page.contentCheck({ content: text, scene: scene || 2 }).then(
      ({ data }) => judge(answer, text, !!data?.pass),
      () => answer({ text }),
    );
  },
};

nameToo(publishers.WZLogic, { checkContent: 'checkWords' });
