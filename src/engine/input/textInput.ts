import { Event } from '../event';
import type { Sprite } from '../sprite';
import { stage } from '../stage';
import { Label } from '../text/label';
import type { TextLayout } from '../text/textLayout';
import { textProperties } from '../text/textNode';

/**
 * The page's field that is typed into; filled by the display. It lies over the input (`input.boundsIn(stage)`), looks
 * like it, and hands what is typed to `input.typed`.
 */
export const typing = {
  open(_input: TextInput): void {},
  /** Code changed the text of the open input. */
  refresh(_input: TextInput): void {},
  /** Takes the field away and gives its text, with what an input method has not finished yet. */
  close(input: TextInput): string {
    return input.text;
  },
};

/** Text that the player types. While it has the focus the page's field shows it. */
export class TextInput extends Label {
  /** Shown while there is no text. */
  declare prompt: string;
  declare promptColor: string;
  /** "text", "password", "number" and the like, which choose the keyboard of a phone. */
  declare type: string;
  /** The most characters that can be typed; 0 sets no limit. */
  maxChars = 0;
  /** The characters that can be typed, as in "0-9a-f". */
  restrict = '';
  multiline = false;
  editable = true;

  constructor(text: string | number = '') {
    super(text);
    this.overflow = 'hidden';
    this.hook(Event.CLICK, this, this.focus);
  }

  override get text(): string {
    return super.text;
  }

  override set text(value: string | number) {
    const before = super.text;
    super.text = value;
    if (super.text === before) return;
    if (this.focused) typing.refresh(this);
    this.emit(Event.CHANGE);
  }

  get focused(): boolean {
    return stage.focus === this;
  }

  focus(): void {
    if (this.focused || !this.editable || !this.onStage) return;
    if (stage.focus instanceof TextInput) stage.focus.blur();
    stage.focus = this;
    this.relayout();
    typing.open(this);
    this.emit(Event.FOCUS);
  }

  blur(): void {
    if (!this.focused) return;
    const text = typing.close(this);
    stage.focus = null;
    this.relayout();
    this.typed(text);
    this.emit(Event.BLUR);
  }

  /** Takes what the player typed, as far as it is allowed. */
  typed(value: string): void {
    // Control characters have a meaning in messages, and come in with what is pasted.
    let text = value.replace(this.multiline ? /(?!\n)\p{Cc}/gu : /\p{Cc}/gu, '');
    if (this.restrict !== '') text = text.replace(new RegExp(`[^${this.restrict}]`, 'gu'), '');
    // A limit must not cut a character in half.
    if (this.maxChars > 0) text = text.slice(0, this.maxChars).replace(/[\uD800-\uDBFF]$/, '');
    if (text === this.text) {
      if (text !== value && this.focused) typing.refresh(this);
      return;
    }
    this.text = text;
    this.emit(Event.INPUT);
  }

  protected override onUnstaged(): void {
    super.onUnstaged();
    this.blur();
  }

  protected override shownText(): string {
    if (this.text === '') return Label.translate(this.prompt);
    return this.type === 'password' ? '•'.repeat(this.text.length) : this.text;
  }

  protected override layOut(): TextLayout {
    const layout = super.layOut();
    if (this.focused) layout.runs = [];
    else if (this.text === '') for (const run of layout.runs) run.color = this.promptColor;
    return layout;
  }
}

textProperties(TextInput, { prompt: '', promptColor: '#a9a9a9', type: 'text' });

/** Ends the typing, unless the press is on the input that has the focus. */
export function endTyping(pressed: readonly Sprite[]): void {
  const input = stage.focus;
  if (input instanceof TextInput && !pressed.includes(input)) input.blur();
}
