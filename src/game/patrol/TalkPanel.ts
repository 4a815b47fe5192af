/*
 * Speaks a text page by page, adding a letter to the box every 100 ms. `speak` splits the text and
 * begins page 0, and `begin` resets the count and starts the loop of `type`. A tap handled by
 * `goOn` first fills up a page that is still being typed; the next tap begins the following page,
 * and after the last page it closes the panel.
 */
import { LangManager } from '../../core';
import { Event, timer, view } from '../../engine';
import { Panel } from '../../ui';

const LETTER = 100;

/** Somebody speaks, letter by letter; his pages are parted by "@". */
export abstract class TalkPanel extends Panel {
  uiClass = view('inspection/TalkPanel');

  private pages: readonly string[] = [];
  private page = 0;
  private letters = 0;
  private isTyping = false;

  override onFirst(): void {
    // Nobody sees the mask, but the city below takes no taps.
    this.setDialog(false, 0, 0);
    this.ui.boxTalk.on(Event.CLICK, this, this.goOn);
    this.ui.btnSkip.on(Event.CLICK, this, () => this.close());
  }

  override onHide(_isClosed: boolean): void {
    // A hidden panel would otherwise go on typing.
    timer.clear(this, this.type);
  }

  protected speak({ name, content }: { name: string; content: string }): void {
    this.ui.txtName.text = name;
    this.pages = LangManager.getLang(content).split('@');
    this.begin(0);
  }

  private get text(): string {
    return LangManager.getLang(this.pages[this.page]);
  }

  private begin(page: number): void {
    this.page = page;
    this.letters = 0;
    this.isTyping = true;
    this.type();
    timer.loop(LETTER, this, this.type);
  }

  private type(): void {
    const { text } = this;
    this.letters++;
    this.ui.txtTalk.text = text.slice(0, this.letters);
    // Never true on an empty page, where the count starts at 1 against a length of 0, so such a
    // page waits for a tap.
    if (this.letters === text.length) this.complete();
  }

  private complete(): void {
    timer.clear(this, this.type);
    this.isTyping = false;
    this.ui.txtTalk.text = this.text;
  }

  private goOn(): void {
    if (this.isTyping) this.complete();
    else if (this.page + 1 < this.pages.length) this.begin(this.page + 1);
    else this.close();
  }
}
