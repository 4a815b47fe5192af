/*
 * Shows the log of cheers, one line each with its time. The answer is stored before `showAnswer`,
 * since `onShow` builds the lines from it.
 */
import { LangManager } from '../../../../core';
import { view } from '../../../../engine';
import type { Handlers } from '../../../../net';
import { Log, Panel } from '../../../../ui';
import { clockOf } from '../KWDFSaichengDialog';

type Cheers = Parameters<Handlers['KingWarHandler']['GC_KINGWAR_ZHUWEI_RECORD']>[0];

/** Who has cheered whom. */
export class KWDFZhuRecordDialog extends Panel {
  static readonly instance = new KWDFZhuRecordDialog();
  uiClass = view('jingji/kingWar/KWDFZhuRecordDialog');

  private cheers: Cheers = [];
  private log!: Log;

  GC_KINGWAR_ZHUWEI_RECORD(cheers: Cheers): void {
    this.cheers = cheers;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    // `desc` holds a template and its names joined by a separator, which `getLang` turns into a
    // sentence. The lines are markup, hence the `&nbsp;`.
    this.log.show(this.cheers.map(({ time, desc }) => ({ text: `${clockOf(time)}&nbsp;&nbsp;${LangManager.getLang(desc)}` })));
  }
}

KWDFZhuRecordDialog.instance.answersTo('CG_KINGWAR_ZHUWEI_RECORD');
