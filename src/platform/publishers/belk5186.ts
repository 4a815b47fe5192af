/*
 * Adapts the page object C5186SDK to the hooks of a publisher: reports, payment, text checks,
 * sharing and customer service. The object is looked up for each call, and without it most hooks
 * do nothing, while a text check is refused. Answers that only the publisher needs are dropped
 * through forget. A share card fetched in onShow is kept in shared and used by later shares.
 */
import { features, Hero } from '../../core';
import { publishers, type ShareMessage } from '../adapters';
import { priceOf } from '../purchase';
import { buyerAndItem, camelNames, drawCard, forget, fromPage, judge, nameToo, orderNumber, sharing } from './common';

interface Sdk {
  SDKReport: { reportRole(role: object): Promise<unknown> };
  SDKPay: { toPay(order: object): Promise<unknown> };
  SDKGameShare: { getShareContent(): Promise<{ data?: ShareMessage }> };
  CustomerService: { contact(role: object): Promise<unknown>; check(role: object): Promise<{ status?: unknown }> };
  SDKSensitiveWord: { check(text: string, type: number | string): Promise<{ data?: { data?: { status?: unknown } } }> };
  Util: { Tools: { getTimestamp(): number } };
}

const sdk = () => fromPage<Sdk>('C5186SDK');
/**
 * The last card that the publisher sent; until one arrives, shares use the drawn card alone.
 */
let shared: ShareMessage | undefined;

function report(reportType: string): void {
  const page = sdk();
  // The record needs the page's own clock, so it can't even be put together without the page.
  if (!page) return;
  const record = {
    reportType,
    ...camelNames(),
    roleLevel: Hero.roleBase.lv,
    roleVip: Hero.vipLv,
    rolePower: String(Hero.roleBase.zhandouli),
    createRoleTime: String(Date.now()),
    roleFirstMoney: 0,
    roleTotalMoney: 0,
    roleOnlineTime: 0,
    roleTotalOnlineTime: 0,
    timestamp: page.Util.Tools.getTimestamp() / 1000,
  };
  forget(page.SDKReport.reportRole(record));
}

/** The client doesn't count what is -1. */
function customer(): object {
  // roleId has to follow the spread: camelNames puts the account there, and Hero.uuid replaces it.
  // Both contact and check send this record.
  return {
    ...camelNames(),
    roleId: Hero.uuid,
    roleLevel: Hero.roleBase.lv,
    roleVip: Hero.vipLv,
    rolePower: Number(Hero.roleBase.zhandouli),
    all_login_days: -1,
    role_online_time: -1,
    all_pay_money: -1,
    all_pay_nums: -1,
    open_service_day: -1,
  };
}

const serve = () => forget(sdk()?.CustomerService.contact(customer()));

// The fetched title and picture lie over the drawn card, whose query stays in place.
publishers.belk_5186Logic = {
  ...sharing(() => ({ ...drawCard(), ...shared })),

  report,

  onShow() {
    const keep = ({ data }: { data?: ShareMessage }) => {
      // A reply without data leaves the earlier card as it was.
      if (data) shared = { title: data.title, imageUrl: data.imageUrl };
    };
    forget(sdk()?.SDKGameShare.getShareContent().then(keep));
  },

  reportLogin: () => report('entergame'),
  reportCreate: () => report('createrole'),
  reportLevelUp: () => report('roleupgrade'),

  pay(item) {
    // roleId is taken out because the order carries two ids: the account as role_id and Hero.uuid
    // as roleId. Left in names, it would overwrite the uuid in the later spread.
    const { roleId, ...names } = camelNames();
    const order = {
      productMoney: priceOf(item),
      role_id: roleId,
      productName: item.name,
      productID: item.buyID,
      roleId: Hero.uuid,
      ...names,
      role_level: Hero.roleBase.lv,
      game_order_no: orderNumber(),
      extraData: buyerAndItem(item),
    };
    forget(sdk()?.SDKPay.toPay(order));
  },

  checkWords(text, answer, kind) {
    const page = sdk();
    if (!page) return judge(answer, text, undefined);
    // There are three outcomes: no outer data counts as no reply, outer data without inner data is
    // refused with an error text, and otherwise status decides. A failed request counts as no
    // reply too. A kind of 0 or none is sent as 2.
    page.SDKSensitiveWord.check(text, kind || 2).then(
      ({ data }) => judge(answer, text, data && !!data.data?.status, data && !data.data ? '接口错误' : undefined),
      () => judge(answer, text, undefined),
    );
  },

  platCustomerService: serve,

  isshowService() {
    // The icon appears only after a truthy status, and tapping it opens the same service as the
    // hook.
    const offer = ({ status }: { status?: unknown }) => {
      if (status) features.YunyingLogic?.addSpecialData(145, 1000000, '客服', serve);
    };
    forget(sdk()?.CustomerService.check(customer()).then(offer));
  },
};

// Runs after the object is complete, since nameToo copies the functions as they are at that
// moment.
nameToo(publishers.belk_5186Logic, { getShareContent: 'onShow', checkContent: 'checkWords' });
