/*
 * Offers the player his fireworks, with the gifts for himself and for everybody and the number he
 * has left. The answer fills the fields before showAnswer, because onShow draws from them alone.
 */
import { LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { type ItemData, Msg } from '../../../../net';
import { Panel } from '../../../../ui';

/** Fireworks of one of the first eight, and what they bring him and the others. */
export class KWDFYanhuaDialog extends Panel {
  static readonly instance = new KWDFYanhuaDialog();
  uiClass = view('jingji/kingWar/KWDFYanhuaDialog');

  private items1: readonly ItemData[] = [];
  private items2: readonly ItemData[] = [];
  private leftCnt = 0;

  GC_KINGWAR_MINGREN_LIHUA_QUERY(items1: readonly ItemData[], items2: readonly ItemData[], leftCnt: number): void {
    this.items1 = items1;
    this.items2 = items2;
    this.leftCnt = leftCnt;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSure.on(Event.CLICK, this, () => {
      Msg.CG_KINGWAR_MINGREN_LIHUA_DO();
      // Stays hidden until onShow runs again, so one showing sends one launch at most.
      this.ui.btnSure.visible = false;
    });
  }

  override onShow(): void {
    const { ui, leftCnt } = this;
    ui.rewards1.show(this.items1);
    ui.rewards2.show(this.items2);
    ui.txtCnt.text = LangManager.getLangArg('（{1}）', [leftCnt]);
    ui.btnSure.visible = leftCnt > 0;
  }
}

// Ties the dialog to the question whose answer fills it.
KWDFYanhuaDialog.instance.answersTo('CG_KINGWAR_MINGREN_LIHUA_QUERY');
