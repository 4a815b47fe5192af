import { features, LangManager } from '../../core';
import { escapeMarkup, view } from '../../engine';
import { Msg } from '../../net';
import { Panel } from '../Panel';

/** The text under this number belongs on a screen of its own. */
const GUESS = 182;
/** Under this number the server answers what may be in a box, whatever box it was asked for. */
const CONTENTS = 150;

const isBox = (id: number) => (id >= 142 && id <= 144) || (id >= 149 && id <= 181);

/** Help texts, and what may be in a random box. Both come from the server. */
export class CommonHelpPanel extends Panel {
  static readonly instance = new CommonHelpPanel();
  uiClass = view('tip/CommonHelpPanel');

  /** What was asked for last. Screens that ask with a request of their own set it. */
  type = 0;
  private title = '';
  private content = '';

  show(type: number, itemID = 0): void {
    this.type = type;
    this.request(() => (isBox(type) ? Msg.CG_ITEM_RANDOM_CONTENT_HELP(itemID) : Msg.CG_HELP_MISC_QUERY(type)));
  }

  /** A text that the game itself has. */
  explain(content: string): void {
    this.title = '帮助';
    this.content = translatedHelp(content);
    this.openAnew();
  }

  GC_HELP_MISC_QUERY(id: number, title: string, content: string): void {
    // An answer may come when the player has asked for something else.
    if (isBox(id) ? id !== CONTENTS || !isBox(this.type) : id !== this.type) return;
    if (id === GUESS) {
      const guess = features.KWDFGuessPanel;
      if (guess?.initFlag) guess.ui.txtGuess.text = content;
      return;
    }
    this.title = title;
    this.content = content.includes('|') ? oddsOf(content) : translatedHelp(content);
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true);
  }

  override onShow(): void {
    const { txtTitle, txtHtml, panel } = this.ui;
    txtTitle.text = this.title;
    txtHtml.innerHTML = this.content;
    txtHtml.height = txtHtml.contentHeight + 10;
    panel.height = Math.min(Math.max(txtHtml.height, 284), 658);
    panel.scrollTo(0, 0);
  }
}

/** Shards are called after their hero, whose name is translated by itself. */
function translated(text: string): string {
  const known = LangManager.getLang(text);
  const [, hero] = /^(.+)碎片$/.exec(text) ?? [];
  return known === text && hero ? LangManager.getLangArg('{1}碎片', [hero]) : known;
}

/** A text that is not known as a whole is translated line by line. */
export function translatedHelp(content: string): string {
  const whole = LangManager.getLang(content);
  return whole === content ? content.split('<br/>').map(translatedLine).join('<br/>') : whole;
}

/** Some lines are known as they are, some with other numbers in them, and some apart from their number, count and odds. */
function translatedLine(line: string): string {
  const known = LangManager.getLang(line);
  if (known !== line) return known;
  const numbers: string[] = [];
  const pattern = line.replace(/\d+/g, number => `{${numbers.push(number)}}`);
  if (LangManager.getLang(pattern) !== pattern) return LangManager.getLangArg(pattern, numbers);
  return line.replace(/^(?:(\d+)、)?(.*?)(×\d+)?(?:：([\d.]+%))?$/, (_, number, text, count = '', odds) => {
    const name = translated(text) + (count && LangManager.gap + count);
    const entry = odds ? LangManager.getLangArg('{1}：{2}', [name, odds]) : name;
    return number ? LangManager.getLangArg('{1}、{2}', [number, entry]) : entry;
  });
}

/** Lines of name, count and odds, from a text like "元宝;100;25|". */
function oddsOf(content: string): string {
  const lines = content.split('|').slice(0, -1);
  return lines
    .map(line => line.split(';'))
    .map(([name, count, odds], i) =>
      LangManager.getLangArg('{1}、{2}x{3}概率---{4}%<br/>', [i + 1, escapeMarkup(LangManager.getLang(name)), count, odds]),
    )
    .join('');
}
