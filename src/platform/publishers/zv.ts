/*
 * Builds two publisher adapters with one function, `services`, which takes the name of the page
 * object and the names of its report and order methods. It returns the lookup, the report function
 * and the methods both adapters share. `ZvLogic` adds only its report to these, while `VJLogic`
 * also gets migration and phone binding. Binding takes two calls: `getPhoneCode` asks for a code,
 * and `bindPhoneWithYzm` sends the code together with the number.
 */
import { Global, Hero, RoleAttr } from '../../core';
import { type BuyItem, Msg, whenLoggedIn } from '../../net';
import { type Publisher, publishers } from '../adapters';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { fromPage, ignore, nameToo, orderNumber, sharing } from './common';

type Answer = (result: { code: number; msg?: string }) => void;

/**
 * Methods whose names are fixed. The two that differ by publisher come in through `Named`.
 */
interface Sdk {
  openGS(role: object): void;
  getWXmpQR(ids: object): void;
  getMigration(): void;
  getPhoneCode(question: object, answer: Answer): void;
  bindPhone(question: object, answer: Answer): void;
}

function server() {
  return { cp_server_id: Global.GLOBAL_SERVER_ID, cp_server_name: Global.GLOBAL_SERVER_NAME };
}

function role() {
  return { role_id: Global.getAccount(), role_name: Hero.roleBase.name, level: Hero.roleBase.lv, vip_lv: Hero.vipLv, gender: 0 };
}

function orderFor(item: BuyItem): object {
  return {
    product_id: item.buyID,
    product_name: item.name,
    product_desc: item.desc,
    pay_money: priceOf(item),
    cp_order_id: orderNumber(),
    ...server(),
    ...role(),
    gold: Hero.getAttr(RoleAttr.ZUANSHI),
    coin: Hero.getAttr(RoleAttr.JINBI),
  };
}

/** Two publishers have the same services, under other names. */
function services<Report extends string, Order extends string>(name: string, reportEvent: Report, genOrder: Order) {
  // The literal type parameters turn the two method names into keys, so the calls below are
  // checked for their arguments. Whether the page's object really has such methods is not checked.
  type Named = Record<Report, (kind: string, role: object) => void> & Record<Order, (order: object, done: () => void) => void>;
  const sdk = () => fromPage<Sdk & Named>(name);
  const report = (kind: string) =>
    sdk()?.[reportEvent](kind, { ...server(), ...role(), part_id: Hero.unionIdentity, part_name: Hero.unionName });
  const adapter: Partial<Publisher> = {
    ...sharing(),
    reportLogin: () => report('login'),
    reportCreate: () => report('create'),
    reportLevelUp: () => report('lvup'),
    pay: item => sdk()?.[genOrder](orderFor(item), ignore),
    // `role_id` is the hero's uuid here, but the account in `role()`, so the two can't be swapped.
    platCustomerService: () => sdk()?.openGS({ ...server(), role_id: Hero.uuid, role_name: Hero.roleBase.name }),
    platORCode: () => sdk()?.getWXmpQR({ uid: Global.VJ_UID, gid: Global.SDK_CONF?.gid, sub_gid: Global.SDK_CONF?.sub_gid }),
  };
  return { sdk, report, adapter };
}

const zv = services('zv_mini_sdk', 'reportEvent', 'genOrder');

publishers.ZvLogic = { ...zv.adapter, zvReport: zv.report };

const codeAnswers: Record<number, string> = {
  200: '获取验证码成功',
  400: '请求手机号格式错误',
  403: '今日获取手机验证码次数已达上限',
};

/**
 * Taken apart because the methods below need the lookup itself, not only the finished adapter.
 */
const { sdk, report, adapter } = services('vj_mini_sdk', 'sdkReportEvent', 'sdkGenOrder');

publishers.VJLogic = {
  ...adapter,
  vjReport: report,
  miniGameToH5: () => sdk()?.getMigration(),

  getPhoneCode(phone) {
    // A code outside the table shows nothing, because `in` is tested before `toast` is called.
    sdk()?.getPhoneCode({ phone }, ({ code }) => code in codeAnswers && toast(codeAnswers[code]));
  },

  bindPhoneWithYzm(phone, code) {
    sdk()?.bindPhone({ phone, code }, result => {
      // Only 400 tells the player of a failure, in the sender's words if there are some. Other
      // codes except 200 end silently on the next line.
      if (result.code === 400) toast(result.msg ?? '绑定手机号失败');
      if (result.code !== 200) return;
      toast('绑定手机号成功');
      whenLoggedIn(() => Msg.CG_BIND_PHONE_GET());
    });
  },
};

nameToo(publishers.VJLogic, { bindPhone: 'bindPhoneWithYzm' });
