import { Action, type Magic, Utils } from '../../core';
import { Event, view } from '../../engine';
import { Panel, UIManager } from '../../ui';
import { features } from '../features';

/** Somebody asks the player something. Both answers lead on. */
export class QuestionPanel extends Panel {
  static readonly instance = new QuestionPanel();
  uiClass = view('guide/QuestionPanel');

  private question = '';
  private crowd: Magic | null = null;

  /** The question and its two answers, parted by "|". */
  show(question: string): void {
    this.question = question;
    this.openAnew();
  }

  override onFirst(): void {
    // Without an answer the tutorial could not go on.
    this.setDialog(false);
    for (const button of [this.ui.btn1, this.ui.btn2]) button.on(Event.CLICK, this, this.answer);
  }

  override onShow(): void {
    UIManager.showMaskClick(false);
    const { txtDesc, txt1, txt2, boxRole } = this.ui;
    [txtDesc.text, txt1.text = '', txt2.text = ''] = this.question.split('|');
    this.crowd?.dispose();
    this.crowd = Utils.playMagic(boxRole, 80, 50, 'guide/renqun', Action.IDLE, true);
  }

  private answer(): void {
    this.close();
    features.GuidePanel?.next();
  }

  override onHide(): void {
    this.crowd?.dispose();
    this.crowd = null;
  }
}
