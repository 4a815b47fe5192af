import { Global, Hero, RoleAttr } from '../../core';
import { publishers } from '../adapters';
import { priceOf } from '../purchase';
import { forget, fromPage, judge, names, orderNumber, sharing } from './common';

interface Sdk {
  fpPay(order: object): Promise<unknown>;
  fpReportRoleInfo(role: object): Promise<unknown>;
  fpMsgSecCheck(question: object): Promise<{ status?: number }>;
  fpBindMobile(): void;
}

const sdk = () => fromPage<Sdk>('Fpgame');
const scenes: Record<string, number> = { chat: 4, mail: 4, createrole: 1, union: 1 };
const verdicts: Record<number, boolean> = { 1001: true, 4001: false };

function role() {
  return { ...names(), role_id: Hero.uuid, role_level: Hero.roleBase.lv, role_vip: Hero.vipLv };
}

function gameReport(type: string): void {
  if (!Hero.roleBase.name) return;
  forget(sdk()?.fpReportRoleInfo({ ...role(), role_power: String(Hero.getAttr(RoleAttr.ZHANDOULI)), report_type: type }));
}

publishers.FpLogic = {
  ...sharing(),
  gameReport,
  reportLogin: () => gameReport('entergame'),
  reportCreate: () => gameReport('createrole'),
  reportLevelUp: () => gameReport('roleupgrade'),

  pay(item) {
    const order = {
      product_name: item.name,
      product_id: item.buyID,
      order_id: orderNumber(Global.GLOBAL_APPID),
      product_price: priceOf(item),
      extends_param1: Global.getAccount(),
      extends_param2: item.buyID,
      ...role(),
    };
    forget(sdk()?.fpPay(order));
  },

  checkWords(text, answer, kind) {
    const question = { content: text, scene: scenes[kind] ?? 2 };
    const asked = sdk()?.fpMsgSecCheck(question) ?? Promise.resolve({ status: 0 });
    asked.then(
      ({ status = 0 }) => judge(answer, text, verdicts[status]),
      () => judge(answer, text, undefined),
    );
  },

  /** The publisher serves its customers where they bind their phones. */
  platCustomerService: () => sdk()?.fpBindMobile(),
};
