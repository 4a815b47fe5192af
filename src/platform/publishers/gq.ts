import { Global, Hero } from '../../core';
import { publishers } from '../adapters';
import { askEntry } from '../askEntry';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { fromPage, ignore, inCents, judge, sharing } from './common';

interface Sdk {
  payOrder(order: object): void;
  setCreateRoleEvent(server: number, serverName: string, role: string, name: string): void;
  setRoleLoginEvent(server: number, serverName: string, role: string, name: string, level: number): void;
  setLoadingCmp(): void;
  wxCheckWord(question: { content: string; callback(result: { code?: number; data?: { label?: number } }): void }): void;
  shareAppMessage(card: object): void;
  toBindAccount(): void;
  openGS(role: object): void;
}

const sdk = () => fromPage<Sdk>('sdk');

publishers.GQLogic = {
  ...sharing(),
  share: () => sdk()?.shareAppMessage({ type: 0, query: Global.getShareQuery(), success: ignore, fail: ignore }),

  reportLogin() {
    const { name, lv } = Hero.roleBase;
    if (name) sdk()?.setRoleLoginEvent(Global.GLOBAL_SERVER_ID, Global.GLOBAL_SERVER_NAME, Global.getAccount(), name, lv);
  },

  reportCreate() {
    sdk()?.setCreateRoleEvent(Global.GLOBAL_SERVER_ID, Global.GLOBAL_SERVER_NAME, Global.getAccount(), Hero.roleBase.name);
  },

  reportLoading: () => sdk()?.setLoadingCmp(),

  pay(item) {
    const values = { amount: priceOf(item), roleId: Global.getAccount(), buyId: item.buyID };
    askEntry('tiblo/getOrderInfo.php', { values }, ({ code, cpOrderSn, attach }) => {
      if (code !== 200) return toast('获取订单失败');
      sdk()?.payOrder({
        cpOrderSn,
        amount: inCents(item),
        propName: item.name,
        serverId: Global.GLOBAL_SERVER_ID,
        roleId: Global.getAccount(),
        roleLevel: Hero.roleBase.lv,
        attach,
        callback: ignore,
      });
    });
  },

  checkWords(text, answer) {
    const page = sdk();
    const callback = (result: { code?: number; data?: { label?: number } }) =>
      judge(answer, text, result.code === 1 && result.data?.label === 100);
    if (page) page.wxCheckWord({ content: text, callback });
    else judge(answer, text, undefined);
  },

  miniGameToH5: () => sdk()?.toBindAccount(),

  platCustomerService() {
    sdk()?.openGS({
      cp_server_id: Global.GLOBAL_SERVER_ID,
      cp_server_name: Global.GLOBAL_SERVER_NAME,
      role_id: Hero.uuid,
      role_name: Hero.roleBase.name,
    });
  },
};
