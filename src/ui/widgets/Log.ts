import { Event, type ScrollPanel, view } from '../../engine';
import { Widget } from './Widget';

export interface LogEntry {
  /** With marks: names that players have chosen go through `escapeMarkup`. */
  text: string;
  /** When it was. */
  age?: string;
  button?: [label: string, tap: () => void];
}

const GAP = 10;
const BUTTON = 128;
/** Above the text. */
const TOP = 6;

class LogLine extends view('component/LogLine', Widget) {
  private tap = () => {};

  constructor() {
    super();
    this.btnLine.on(Event.CLICK, this, () => this.tap());
  }

  show({ text, age = '', button }: LogEntry, width: number): void {
    const { txtLine, txtAge, btnLine, imgLine } = this;
    this.width = imgLine.width = width;
    txtLine.width = width - 8 - (button ? BUTTON : 0);
    txtLine.innerHTML = text;
    txtAge.text = age;
    // One line alone stands beside the middle of its button.
    txtLine.y = button && !age ? Math.max(TOP, (btnLine.height - txtLine.contentHeight) / 2) : TOP;
    txtAge.y = txtLine.y + txtLine.contentHeight + 4;
    btnLine.x = width - btnLine.width;
    btnLine.visible = button !== undefined;
    if (button) [btnLine.label, this.tap] = button;
    const end = age ? txtAge.y + txtAge.height : txtAge.y;
    this.height = Math.max(end, button ? btnLine.height : 0) + GAP;
    imgLine.y = this.height - imgLine.height;
  }
}

/**
 * News one below the other, each as high as its text:
 *
 *     this.log = new Log(this.ui.panelLog);
 *     this.log.show(records.map(({ logMsg }) => ({ text: logMsg })));
 */
export class Log {
  private lines: LogLine[] = [];

  constructor(private readonly panel: ScrollPanel) {}

  /** With `toEnd` the last one is seen, else the first. */
  show(entries: readonly LogEntry[], toEnd = false): void {
    const { panel, lines } = this;
    while (lines.length > entries.length) lines.pop()!.destroy();
    let y = 0;
    entries.forEach((entry, i) => {
      const line = (lines[i] ??= panel.addChild(new LogLine()));
      line.show(entry, panel.width);
      line.y = y;
      y += line.height;
    });
    panel.isEmpty = entries.length === 0;
    panel.scrollTo(0, toEnd ? y : 0);
  }
}
