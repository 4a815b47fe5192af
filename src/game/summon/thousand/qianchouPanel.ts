import { HelpDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { hear, Msg } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager } from '../../../ui';
import { prepareReveal, RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { QianChouRewardPanel } from './QianChouRewardPanel';
import { qianchouSuccessPanel } from './qianchouSuccessPanel';
import { QUEUES, ThousandDraws } from './thousandDraws';

const SECOND = 1000;

/** A thousand draws into three queues. Each keeps one group of heroes, and in the end the player takes one of them home. */
export class qianchouPanel extends Panel {
  static readonly instance = new qianchouPanel();
  uiClass = view('yuying/qianchou/qianchouPanel');

  get server_data(): typeof ThousandDraws.server_data {
    return ThousandDraws.server_data;
  }

  get abs_id(): number {
    return ThousandDraws.abs_id;
  }

  /** The queue of the last draw. */
  get chou_index(): number {
    return ThousandDraws.chou_index;
  }

  /** Opens when the server has told how the event stands. */
  show(): void {
    this.request(() => Msg.CG_YUNYING_GROUP_LIST(PanelDefine.PANEL_ID_276));
  }

  GC_YUNYING_GROUP_LIST(_panelID: number, [event]: readonly { id: number }[]): void {
    if (!event) {
      CenterBroadcast.notYet();
      return;
    }
    ThousandDraws.abs_id = event.id;
    ThousandDraws.ask();
  }

  /** The server has told it. */
  tell(): void {
    this.showAnswer();
  }

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_115));
    ui.btnClaim.on(Event.CLICK, this, this.btn_lingqu_handle, [0]);
    for (const number of QUEUES) {
      ui[`btnDraw${number}`].on(Event.CLICK, this, this.btn_handle, [number]);
      ui[`area${number}`].on(Event.CLICK, this, this.btn_lingqu_handle, [number]);
    }
  }

  override onShow(): void {
    const { ui } = this;
    const { idx, leftCnt, leftTime, endTime, status } = ThousandDraws.server_data;
    ui.txtRound.text = LangManager.getLangArg('第{1}轮', [idx]);
    for (const number of QUEUES) {
      const best = ThousandDraws.groupOf(number)[0];
      const isFree = !best && status === 0;
      const button = ui[`btnDraw${number}`];
      button.visible = true;
      button.gray = !isFree;
      ui[`imgEmpty${number}`].visible = isFree;
      ui[`figure${number}`].body = best?.body ?? null;
    }
    this.leftcnt_handle(leftCnt);
    const words = endTime === leftTime ? '结束倒计时：{1}' : '重置倒计时：{1}';
    const over = LangManager.getLangArg(words, [Utils.toDateTwo(0)]);
    // With a negative time no other cycle follows.
    const until = leftTime < 0 ? 0 : ThousandDraws.toldAt + leftTime * SECOND;
    countdown(ui.txtTime, until, { words, over, end: () => this.request(ThousandDraws.ask) });
  }

  /** How many draws are left, and what can be claimed. */
  leftcnt_handle(cnt: number): void {
    if (!this.inStage()) return;
    const { ui } = this;
    const { status } = ThousandDraws.server_data;
    ui.txtCnt.text = LangManager.getLangArg('{1}/1000 次', [cnt]);
    ui.btnClaim.visible = status === 0 && ThousandDraws.kept.length > 0;
    for (const number of QUEUES) {
      const button = ui[`btnDraw${number}`];
      if (cnt <= 0 || status > 0) button.gray = true;
      if (number === status) button.visible = false;
      ui[`imgClaimed${number}`].visible = number === status;
    }
  }

  /** Draws for a queue. A grey button asks as well: the server decides. */
  btn_handle(number: number): void {
    // Another group would take the place of one that is still to be shown.
    if (!QianChouRewardPanel.instance.loading) ThousandDraws.draw(number);
  }

  /** Lets the player choose a group. 0 stands for the first queue that holds one. */
  btn_lingqu_handle(number: number): void {
    const { kept, server_data } = ThousandDraws;
    const choice = number || kept[0];
    if (kept.includes(choice)) qianchouSuccessPanel.instance.show(server_data.heroList, choice);
  }
}

PanelManager.register([PanelDefine.PANEL_ID_276], qianchouPanel.instance, () => qianchouPanel.instance.show());

hear('GC_THOUSAND_QUERY', cycle => {
  ThousandDraws.keep(cycle);
  qianchouPanel.instance.tell();
});

hear('GC_THOUSAND_DRAWCARD_GET', ({ heroList, leftCnt }) => {
  ThousandDraws.server_data.leftCnt = leftCnt;
  QianChouRewardPanel.instance.show(heroList);
  qianchouPanel.instance.leftcnt_handle(leftCnt);
});

/** A group has come home. */
hear('GC_THOUSAND_DRAWCARD_REWARD', () => {
  const { server_data } = ThousandDraws;
  const { choice } = qianchouSuccessPanel.instance;
  server_data.status = choice;
  server_data.leftCnt = 0;
  qianchouPanel.instance.leftcnt_handle(0);
  RewardSuccessPanel.instance.show(PanelDefine.PANEL_ID_276, ThousandDraws.groupOf(choice), 0, 0, '');
});
