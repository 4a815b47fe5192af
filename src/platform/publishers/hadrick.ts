import { Global } from '../../core';
import { publishers } from '../adapters';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { fromPage, openServiceApp, plainCard, regionalOrderNumber, sharing } from './common';

/** What the publisher adds to the messaging app. */
interface Extension {
  bqPay(order: object, hostOrder: object): void;
  dot: { shareCount(): void; auth(): void; deepAuth(): void };
}

const host = () => fromPage<Partial<Extension>>('wx');
const IOS = 1;

publishers.HadrickLogic = {
  ...sharing(() => {
    host()?.dot?.shareCount();
    return { ...plainCard, query: Global.getShareQuery() };
  }),

  pay(item) {
    if (Number(Global.BUY_CODE) === 0 && Global.getPlatform() === IOS) return toast('充值尚未开放');
    const success = () => toast('支付成功');
    const order = {
      userId: Global.GLOBAL_ACCOUNT,
      orderId: regionalOrderNumber(item),
      payMoney: priceOf(item),
      value: 1,
      exvalue: '',
      payDesc: item.name,
      success,
    };
    host()?.bqPay?.(order, { ...order, buyRate: 10, offerId: String(Global.GLOBAL_MI_OFFER_ID) });
  },

  reportCreate: () => host()?.dot?.auth(),
  reportLevelUp: () => host()?.dot?.deepAuth(),
  platCustomerService: openServiceApp,
};
