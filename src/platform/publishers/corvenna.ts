import { Global, Hero, RoleAttr } from '../../core';
import { publishers } from '../adapters';
import { askEntry } from '../askEntry';
import { priceOf } from '../purchase';
import { fromPage, ignore, names } from './common';

type Report = (role: object, done: () => void) => void;

interface Sdk {
  payment(order: object, done: () => void): void;
  role: { enter: Report; create: Report; upgrade: Report };
}

const sdk = () => fromPage<Sdk>('cwsdk');

const events: Record<string, keyof Sdk['role'] | undefined> = { login: 'enter', create: 'create', lvup: 'upgrade' };

function report(kind: string): void {
  const event = events[kind];
  if (!event) return;
  const role = {
    ...names(),
    role_id: Hero.uuid,
    role_level: Hero.roleBase.lv,
    vip_level: Hero.vipLv,
    balance: Hero.getAttr(RoleAttr.ZUANSHI),
  };
  sdk()?.role[event](role, ignore);
}

publishers.CorvennaLogic = {
  report,
  reportLogin: () => report('login'),
  reportCreate: () => report('create'),
  reportLevelUp: () => report('lvup'),

  pay(item) {
    const body = {
      product_id: item.buyID,
      product_name: item.name,
      product_desc: item.desc,
      ...names(),
      role_level: Hero.roleBase.lv,
      role_vip_level: Hero.vipLv,
      amount: priceOf(item),
      user_id: Global.GLOBAL_ACCOUNT,
    };
    askEntry('corvenna/pay.php', { body, method: 'post' }, ({ code, data }) => {
      if (code === 0) sdk()?.payment(data, ignore);
    });
  },
};
