import { features, Global, Hero, RoleAttr } from '../../core';
import { Msg, whenLoggedIn } from '../../net';
import { publishers } from '../adapters';
import type { Checked } from '../answer';
import { askEntry } from '../askEntry';
import { KW_GAME_TYPE } from '../ids';
import { predicates } from '../predicates';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { drawCard, fromPage, ignore, judge, sharing } from './common';

type Done = () => void;

interface Sdk {
  gameReport(type: string, base: object, extend: object, done: Done): void;
  pay(order: object, extra: string, done: Done): void;
  checkUic(question: object, answer: (result: { data?: Checked }) => void): void;
  queryExtraStatus(question: object, done: Done, fail: Done): void;
  getAward(): void;
  startRecordVideo(options: object, done: Done): void;
  stopRecordVideo(options: object, done: Done): void;
  shareVideo(video: object, done: Done): void;
}

const sdk = () => fromPage<Sdk>('nuvexSdk');
const gameKey = () => Global.SDK_CONF?.game_key;

/** Of the family's hosts, one can record the screen. */
const recorder = () => (Global.CHANNEL_ID === KW_GAME_TYPE.dy ? sdk() : undefined);

function report(type: string, extend: object): void {
  const base = {
    game_key: gameKey(),
    open_id: Global.GLOBAL_OPENID,
    role: Global.getAccount(),
    nickname: Hero.roleBase.name,
    area: '',
    group: Global.GLOBAL_SERVER_ID,
  };
  sdk()?.gameReport(type, base, extend, ignore);
}

function reportEntry(isCreate: boolean): void {
  report('enterGame', {
    level: Hero.roleBase.lv,
    vipLevel: Hero.vipLv,
    score: Number(Hero.roleBase.zhandouli),
    isNew: Number(isCreate),
    shareRole: 0,
    isnewRole: Number(isCreate && !Global.serverData?.isNewAccount),
  });
}

function reportProgress(type: string): void {
  report(type, { level: Hero.roleBase.lv, vipLevel: Hero.vipLv, score: String(Hero.getAttr(RoleAttr.ZHANDOULI)) });
}

publishers.KWLogic = {
  ...sharing(),
  reportLogin: () => reportEntry(false),
  reportCreate: () => reportEntry(true),
  reportLevelUp: () => reportProgress('levelUpgrade'),
  reportPowerChange: () => reportProgress('scoreUpgrade'),

  pay(item) {
    const values = {
      open_id: Global.GLOBAL_OPENID,
      account: Global.getAccount(),
      pay_id: item.buyID,
      money: priceOf(item),
      name: item.name,
      sid: Global.GLOBAL_SERVER_ID,
      ...(Global.CHANNEL_ID === KW_GAME_TYPE.mt ? {} : { game_key: gameKey() }),
    };
    askEntry(`${predicates.isApp('PA_APPID_QZ') ? 'kwpa' : 'vre'}/pay.php`, { values }, ({ result, data }) => {
      if (result === 0) sdk()?.pay(data, '', ignore);
      else toast('获取订单失败');
    });
  },

  /** Words that may not be read come back masked, and counted. */
  checkWords(text, answer, kind) {
    const page = sdk();
    if (!page) return answer({ text, count: 0 });
    const question = { openId: Global.GLOBAL_APPID, group: String(Global.GLOBAL_SERVER_ID), content: text, source: kind };
    page.checkUic(question, ({ data }) => (data ? answer(data) : judge(answer, text, undefined)));
  },

  getPhoneCode(phone) {
    const values = { open_id: Global.GLOBAL_OPENID, mobile: phone, game_key: gameKey() };
    askEntry('vre/getcode.php', { values }, ({ code }) => toast(code === 0 ? '获取验证码成功' : '获取验证码失败'));
  },

  bindPhoneWithYzm(phone, code) {
    const values = { open_id: Global.GLOBAL_OPENID, code, mobile: phone, game_key: gameKey() };
    askEntry('vre/verifycode.php', { values }, reply => {
      if (reply.code !== 0) return toast('绑定手机号失败');
      whenLoggedIn(() => Msg.CG_BIND_PHONE_GET());
      toast('绑定手机号成功');
      features.ZvBindPhonePanel?.showGameLink();
    });
  },

  platCustomerService() {
    if (predicates.isKWRE()) sdk()?.queryExtraStatus({}, ignore, ignore);
  },

  miniGameToH5: () => sdk()?.getAward(),
  startVideo: done => recorder()?.startRecordVideo({}, done),
  stopVideo: done => recorder()?.stopRecordVideo({}, done),
  shareVideo: done => recorder()?.shareVideo({ imageUrl: '', templateId: '', title: drawCard().title }, done),
};
