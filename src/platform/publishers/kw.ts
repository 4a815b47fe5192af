import { features, Global, Hero, RoleAttr } from '../../core';
import { Msg, whenLoggedIn } from '../../net';
import { publishers } from '../adapters';
import type { Answer, Checked } from '../answer';
import { askEntry } from '../askEntry';
import { KW_GAME_TYPE } from '../ids';
import { predicates } from '../predicates';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { drawCard, fromPage, ignore, judge, nameToo, sharing } from './common';

type Done = () => void;

interface Sdk {
  gameReport(type: string, base: object, extend: object | null, done: Done): void;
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

/** How far the player has come. Some events tell it as a number, others as text. */
function progress(type: string, isCreate: boolean): object | null {
  const who = { level: Hero.roleBase.lv, vipLevel: Hero.vipLv };
  if (type === 'levelUpgrade' || type === 'scoreUpgrade') return { ...who, score: String(Hero.getAttr(RoleAttr.ZHANDOULI)) };
  if (type !== 'enterGame') return null;
  return {
    ...who,
    score: Number(Hero.roleBase.zhandouli),
    isNew: Number(isCreate),
    shareRole: 0,
    isnewRole: Number(isCreate && !Global.serverData?.isNewAccount),
  };
}

function gameReport(type: string, isCreate = false): void {
  const base = {
    game_key: gameKey(),
    open_id: Global.GLOBAL_OPENID,
    role: Global.getAccount(),
    nickname: Hero.roleBase.name,
    area: '',
    group: Global.GLOBAL_SERVER_ID,
  };
  sdk()?.gameReport(type, base, progress(type, isCreate), ignore);
}

/** Words that may not be read come back masked, and counted. */
function checkUic(text: string, kind: number | string, answer: Answer): void {
  const page = sdk();
  const question = { openId: Global.GLOBAL_APPID, group: String(Global.GLOBAL_SERVER_ID), content: text, source: kind };
  if (page) page.checkUic(question, ({ data }) => (data ? answer(data) : judge(answer, text, undefined)));
  else answer({ text, count: 0 });
}

publishers.KWLogic = {
  ...sharing(),
  gameReport,
  checkUic,
  reportLogin: () => gameReport('enterGame'),
  reportCreate: () => gameReport('enterGame', true),
  reportLevelUp: () => gameReport('levelUpgrade'),
  reportPowerChange: () => gameReport('scoreUpgrade'),
  checkWords: (text, answer, kind) => checkUic(text, kind, answer),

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

nameToo(publishers.KWLogic, { bindPhone: 'bindPhoneWithYzm' });
