/*
 * Shows news entries in a Log, some with an age or a button. The entries are built once, and their
 * buttons act only when pressed.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { CenterBroadcast, Log, type LogEntry, Panel } from '../../ui';

/**
 * Sets a person's name apart from the sentence by colour, at size 22.
 */
const name = (text: string) => Utils.font(text, '#a82a20', 22);
const entries: LogEntry[] = [
  { text: `${name('白鹿')}加入了联盟`, age: '1分钟前' },
  {
    text: `${name('长庚')}在江湖大营之中击败了${name('听雨')}，夺得粮草三千石，银两五百，并将其逐出营地，联盟上下无不欢欣`,
    age: '2小时前',
    button: ['回放', () => CenterBroadcast.notYet()],
  },
  { text: `${name('折柳')}捐献了100元宝` },
  { text: '联盟升到了5级', age: '3天前', button: ['前往', () => CenterBroadcast.notYet()] },
];

/** News, each as high as its text. */
export class LogGallery extends Panel {
  static readonly instance = new LogGallery();
  uiClass = view('gallery/LogGallery');

  private log!: Log;

  override onFirst(): void {
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    // Three rounds of the four entries make twelve, for a longer log.
    this.log.show([...entries, ...entries, ...entries]);
  }
}
