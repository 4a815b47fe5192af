/*
 * Shows the privacy note and takes the player's answer. Agreeing ticks the box on ServerMainPanel,
 * which enters only with it ticked when a policy applies; refusing asks the platform to exit. The
 * links and the two texts go through getText, which fetches an agreement and hands it to
 * ServerYinsiPanel. ServerMainPanel calls getText too.
 */
import { Global, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { PlatformManager } from '../../platform';
import { Panel } from '../../ui';
import { features } from '../features';
import { type Agreement, ServerYinsiPanel } from './ServerYinsiPanel';
import { askText, write } from './texts';

const note = [
  '亲爱的主公，欢迎来到王城！为了向您提供服务，请您了解：',
  '1. 我们会收集设备标识和网络标识，用于保障您的账号数据安全；',
  '2. 我们会读取已安装应用列表，用于查找渠道的快捷登录服务；',
  '3. 我们需要存储权限，用于在设备上保存游戏数据、节省流量；',
  '4. 敏感权限仅在您授权后使用，其他权限仅在您同意隐私政策后使用。',
  "请您仔细阅读<a href='1' color='#c23a2e'>《用户协议》</a>和<a href='2' color='#c23a2e'>《隐私协议》</a>。",
];

/** Asks for the player's consent. */
export class ReadMePanel extends Panel {
  static readonly instance = new ReadMePanel();
  uiClass = view('server/ReadMePanel');

  /** Shows what the player is to agree to. */
  getText(type: Agreement): void {
    const { GLOBAL_USRE_AGGREMENT, GLOBAL_APPID: appid } = Global;
    askText(GLOBAL_USRE_AGGREMENT, { type, appid }, text => ServerYinsiPanel.instance.showText(text, type));
  }

  override onFirst(): void {
    this.setDialog(false);
    const { txtContent, txtUser, txtPrivate, btnAgree, btnRefuse } = this.ui;
    write(this.ui, note.map(LangManager.getLang).join('<br/>'));
    // The targets are the href values in note: 1 is the user agreement, and anything else shows
    // the privacy one.
    txtContent.on(Event.LINK, this, (target: string) => this.getText(target === '1' ? 'user' : 'private'));
    txtUser.on(Event.CLICK, this, this.getText, ['user']);
    txtPrivate.on(Event.CLICK, this, this.getText, ['private']);
    btnAgree.on(Event.CLICK, this, this.agree);
    btnRefuse.on(Event.CLICK, this, this.refuse);
  }

  private agree(): void {
    // Under policy 4 the box is left alone, and the player has to tick it by hand.
    if (Global.GLOBAL_PRIVATE_POLICY !== 4) features.ServerMainPanel!.ui.btnAgree.selected = true;
    this.close();
  }

  private refuse(): void {
    PlatformManager.onExitGame();
    this.close();
  }
}
