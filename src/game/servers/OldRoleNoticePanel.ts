/*
 * Joins the lines of the notice, each passed through LangManager, into one text and waits for the
 * player to confirm.
 */
import { Global, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { Panel } from '../../ui';
import { write } from './texts';

const notice = [
  '亲爱的主公，您的账号参加过首次测试。进入新服后，首测角色将被封存。为感谢您的支持，我们准备了参与奖励和充值返利：',
  '1. 所有参加首测的玩家，进入新服后都会收到奖励邮件；',
  "2. 在首测中充值过的玩家，将获得<span style='color:#b35c0c'>账号下所有角色充值总额1.5倍的代金券，分三次发放：创建角色后、角色第8天、角色第15天</span>；",
  '3. 所有奖励均通过邮件发放。',
];

/** Tells those who took part in the first test what becomes of it. */
export class OldRoleNoticePanel extends Panel {
  static readonly instance = new OldRoleNoticePanel();
  uiClass = view('server/OldRoleNoticePanel');

  override onFirst(): void {
    this.setDialog(true, 0.8, 0);
    write(this.ui, notice.map(LangManager.getLang).join('<br/>'));
    this.ui.btnConfirm.on(Event.CLICK, this, this.confirm);
  }

  private confirm(): void {
    // While this flag is set, ServerMainPanel opens the notice instead of entering; once it is
    // cleared, the next tap on enter goes on.
    Global.GLOBAL_USER_OLDER = false;
    this.close();
  }
}
