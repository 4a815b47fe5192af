import { Global, LangManager } from '../core';

const maintenance = '系统维护中,请重启游戏稍后重试';
const trouble = '网络出现问题，请稍后重试';

/** By the code with which the server or the network ended the connection. */
const texts: Record<number, string> = {
  1: trouble,
  2: maintenance,
  3: maintenance,
  4: '账号在别处登录,请重启游戏',
  5: '登录认证失败',
  6: '服务器人数已满,请稍后重试',
  7: trouble,
  8: '您已被系统封号,可联系GM解决',
  10: '您的账号已到达每日游戏时间上限，未实名认证或未成年每日游戏时间为1.5小时(节假日3小时)',
  11: '由于您的账号未实名认证或未成年，22点以后不能登陆，请明日8点以后再次登陆',
};

export class DisconnectDefine {
  static getTip(): string {
    return LangManager.getLang(texts[Global.disconnectCode] ?? trouble);
  }
}
