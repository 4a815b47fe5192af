import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type HeroNiceNet, isAsked, Msg } from '../../../net';
import { Alert } from '../../../ui';
import { DrawnCards } from '../DrawnCards';
import { showCard } from '../showCard';
import { QUEUES, ThousandDraws } from './thousandDraws';

const CARDS = 10;
/** With so many draws left the player is told once that he can keep a group. */
const HALF = 500;

/** What one draw has brought: the player keeps the group, or draws again for the same queue. */
export class QianChouRewardPanel extends DrawnCards {
  static readonly instance = new QianChouRewardPanel();
  uiClass = view('yuying/qianchou/QianChouRewardPanel');

  heroList: readonly HeroNiceNet[] = [];
  private qianchou_save_cnt = 0;
  private tishi500 = false;

  show(heroList: readonly HeroNiceNet[]): void {
    this.heroList = heroList;
    this.qianchou_save_cnt = ThousandDraws.kept.length;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { boxGround, btnStore, btnAgain } = this.ui;
    boxGround.on(Event.CLICK, this, this.close);
    btnStore.on(Event.CLICK, this, this.store);
    btnAgain.on(Event.CLICK, this, this.again);
  }

  override onShow(): void {
    this.clear();
    const { ui, heroList } = this;
    for (let i = 0; i < CARDS; i++) {
      const result = heroList[i];
      ui[`card${i}`].visible = result !== undefined;
      if (result) this.aniList.push(...showCard(ui, i, result));
    }
    ui.txtLeft.text = LangManager.getLangArg('{1}/1000 次', [ThousandDraws.server_data.leftCnt]);
    this.reveal();
  }

  /** Not before all cards have been seen. */
  override close(): void {
    if (!this.isPlayAni) super.close();
  }

  private store(): void {
    // This group is given up, and the next one would come while the player reads the question: he would keep that one.
    if (this.isPlayAni || isAsked('GC_THOUSAND_DRAWCARD_GET')) return;
    const isLast = this.qianchou_save_cnt === QUEUES.length - 1 && ThousandDraws.server_data.leftCnt > 0;
    const question = isLast
      ? '选定三组武将后，剩余招将次数将不可用，您确定要选定该组武将吗？'
      : '每个队列只能暂存一组武将且不能更改，您确定要选定该组武将吗？';
    Alert.show(question, answer => {
      if (answer === Alert.CONFIRM) this.keep();
    });
  }

  /** Not while another group is on its way: the server would keep that one. */
  private keep(): void {
    const isSent = askOnce('GC_THOUSAND_QUERY', () =>
      Msg.CG_THOUSAND_DRAWCARD_SELECTED(ThousandDraws.abs_id, ThousandDraws.chou_index),
    );
    if (isSent) this.close();
  }

  private again(): void {
    if (this.isPlayAni) return;
    const { leftCnt } = ThousandDraws.server_data;
    const hasNone = this.qianchou_save_cnt === 0;
    if (hasNone && leftCnt <= 0) this.keep();
    else if (hasNone && leftCnt <= HALF && !this.tishi500) {
      this.tishi500 = true;
      Alert.show('您如有中意的武将，可以先存储在队列中备选，最后在三个备选武将组中选取最中意的武将组。', null, Alert.ONE);
    } else ThousandDraws.draw();
  }
}
