/*
 * Connects the game to the page object `QelInterRuntime` for role reports, orders, text checks,
 * ads and logout. The object is looked up anew on each call, and where there is none the call is
 * dropped, except that a text check still goes to `judge`. Player data is read from `Hero` and
 * `Global` at the moment of the call, so nothing is kept here in between. The rest of the platform
 * reaches it through `publishers.RBLogic`.
 */
import { Global, Hero, RoleAttr } from '../../core';
import { publishers } from '../adapters';
import { build } from '../build';
import { fromPage, ignore, inCents, judge, names, nameToo, orderNumber } from './common';

interface Sdk {
  h5_pay(order: object, done: () => void): void;
  notify_rb(event: object, done: () => void): void;
  h5_content_check(question: object, answer: (result?: { data?: { risky?: unknown } }) => void): void;
  h5_show_ad(ad: object, answer: (result?: { status?: number }) => void): void;
  h5_logout(): void;
}

const sdk = () => fromPage<Sdk>('QelInterRuntime');
const NOT_SEEN = 1;

function report(action: string): void {
  const base_data = {
    action,
    specific_server_id: 0,
    ...names(),
    server_at: Hero.serverOpenTime,
    area: '',
    is_new: Global.GLOBAL_ISNEW,
    party_name: Hero.unionName,
  };
  const extend_data = {
    role_level: Hero.getAttr(RoleAttr.LEVEL),
    vip_level: Hero.vipLv,
    balance: Hero.getAttr(RoleAttr.ZUANSHI),
    score: Hero.getAttr(RoleAttr.JINBI),
    career_level: 0,
    fight: Hero.roleBase.zhandouli,
    role_create_time: Hero.createTimeTS,
    role_update_time: 0,
  };
  sdk()?.notify_rb({ base_data, extend_data }, ignore);
}

publishers.RBLogic = {
  report,
  reportLogin: () => report('loginEvent'),
  reportCreate: () => report('loginEvent'),
  reportLevelUp: () => report('levelEvent'),

  pay(item) {
    const order = {
      out_number: orderNumber(),
      total: inCents(item),
      ...names(),
      level: Hero.roleBase.lv,
      vip_level: Hero.vipLv,
      product_id: item.buyID,
      product_name: item.name,
      product_count: 1,
      product_desc: item.desc,
      notify: Global.GLOBAL_PAY_NOTIFY,
      extend: '',
    };
    sdk()?.h5_pay(order, ignore);
  },

  checkWords(text, answer) {
    const page = sdk();
    // The verdict has three values: a falsy or absent `risky` gives true, a truthy one false, and
    // a reply without data gives no verdict, like a page without the object.
    if (page) page.h5_content_check({ content: text }, result => judge(answer, text, result?.data && !result.data.risky));
    else judge(answer, text, undefined);
  },

  /** Without a word of how it went, nothing was seen that could be rewarded. */
  playAd(callback) {
    sdk()?.h5_show_ad({ type: 1, reward_no: build.rewardedAd }, result => {
      // Status 0 counts as seen, so compare with undefined and don't test for truth.
      if (result?.status !== undefined && result.status !== NOT_SEEN) callback();
    });
  },

  onExitGame: () => sdk()?.h5_logout(),
};

nameToo(publishers.RBLogic, { checkContent: 'checkWords', exitGame: 'onExitGame' });
