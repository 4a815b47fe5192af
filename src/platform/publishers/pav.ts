import { features, Global, Hero } from '../../core';
import { Msg, whenLoggedIn } from '../../net';
import { publishers } from '../adapters';
import { askEntry } from '../askEntry';
import { build } from '../build';
import { predicates } from '../predicates';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { forget, fromPage, ignore, judge, names, nameToo, orderNumber, sharing } from './common';

interface Sdk {
  submitRoleInfo(role: object): Promise<unknown>;
  pay(order: object): Promise<unknown>;
  isShowPay(role: object): Promise<unknown>;
  checkContent(question: object): Promise<{ data?: { pass?: boolean }; msg?: string }>;
  newsSubscription(templates: string[]): Promise<unknown>;
  toDesk(): Promise<{ data?: { status?: boolean } }>;
  checkDesk(): Promise<unknown>;
  isFromSidebar(): Promise<{ data?: { flag?: boolean } }>;
  showSidebar(): void;
  gotoService(card: object): void;
  exportFn():
    | {
        getVerifyCode(phone: string, done: () => void): void;
        bindPhone(phone: string, code: string, done: (result?: { state?: boolean }) => void): void;
        isBindPhone(done: (isBound?: boolean) => void): void;
      }
    | undefined;
}

const sdk = () => fromPage<Sdk>('mini_sdk');

function report(action: string): void {
  const role = {
    action,
    ...names(),
    role_level: Hero.roleBase.lv,
    role_createtime: Hero.createTimeTS,
    role_leveltime: String(Date.now() / 1000),
    role_gender: '无',
    role_vip: Hero.vipLv,
    role_balance: 0,
    role_fightvalue: String(Hero.roleBase.zhandouli),
    role_profession: '无',
    role_partyname: Hero.unionName,
    role_oldname: '',
  };
  forget(sdk()?.submitRoleInfo(role));
}

const isShowPay = () => forget(sdk()?.isShowPay({ role_level: Hero.roleBase.lv }));

publishers.PAVLogic = {
  ...sharing(),
  report,
  isShowPay,

  reportLogin() {
    report('enterGame');
    if (!predicates.isQQgame() && !predicates.isAlipayGame()) isShowPay();
  },

  reportCreate: () => report('roleCreate'),
  reportLevelUp: () => report('roleLevelUp'),
  reportChangeName: () => report('changeName'),

  pay(item) {
    const order = {
      ...names(),
      role_level: Hero.roleBase.lv,
      amt: priceOf(item),
      goods_name: item.name,
      game_order_no: orderNumber(),
      game_ext: item.buyID,
    };
    forget(sdk()?.pay(order));
  },

  /** A check that fails by itself holds nobody back. */
  checkWords(text, answer, scene) {
    const page = sdk();
    if (!page) return judge(answer, text, undefined);
    page.checkContent({ content: text, scene: scene || 2 }).then(
      ({ data, msg }) => judge(answer, text, !!data?.pass, msg),
      () => answer({ text }),
    );
  },

  pavChatContent(text) {
    if (!Global.PF_CHANNELID) return;
    const { server_id, server_name, role_id, role_name } = names();
    const values = {
      server_id,
      gid: Global.PF_CHANNELID,
      server_name,
      content: text,
      role_id,
      role_name,
      os: Global.getPlatform(),
    };
    askEntry('pav/chatLog.php', { values });
  },

  getPhoneCode: phone => sdk()?.exportFn()?.getVerifyCode(phone, ignore),

  bindPhoneWithYzm(phone, code) {
    sdk()
      ?.exportFn()
      ?.bindPhone(phone, code, result => {
        if (!result?.state) return toast('绑定手机号失败');
        whenLoggedIn(() => Msg.CG_BIND_PHONE_GET());
        features.ZvBindPhonePanel?.close();
        features.ZvBindPhonePanel?.checkOpen();
      });
  },

  isBindPhone: callback =>
    sdk()
      ?.exportFn()
      ?.isBindPhone(isBound => callback(!!isBound)),
  platCustomerService: () => sdk()?.gotoService({ title: '', path: '', img: '' }),
  showGameRecommend: () => sdk()?.showSidebar(),
  getSideBarReward: () =>
    forget(
      sdk()
        ?.isFromSidebar()
        .then(({ data }) => data?.flag && whenLoggedIn(() => Msg.CG_DOUYIN_SDK_OK())),
    ),
  requestSubscribeMessage: () => forget(sdk()?.newsSubscription(build.messageTemplates)),
  addDesk: added =>
    forget(
      sdk()
        ?.toDesk()
        .then(({ data }) => (data?.status ? added() : toast('添加桌面失败'))),
    ),
  checkDesk: () => forget(sdk()?.checkDesk()),
};

nameToo(publishers.PAVLogic, {
  checkContent: 'checkWords',
  reportChatContent: 'pavChatContent',
  bindPhone: 'bindPhoneWithYzm',
  showSideBar: 'showGameRecommend',
});
