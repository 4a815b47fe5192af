/*
 * Drives one `TextInput` on the shared stage with pointer and key events and compares the order in
 * which its events come out, each logged with the text the input had then. `typing` stands where
 * the page's field would be, so a test can replace `close` to decide what the field hands back
 * when the typing ends. Both the stage and `typing` outlive a test, hence the clean-up after each.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Event, keys, Label, pointer, Sprite, stage, TextInput } from '..';
import { typing } from './textInput';

const { open, close } = typing;
let log: string[];
let input: TextInput;

beforeEach(() => {
  log = [];
  input = Object.assign(stage.addChild(new TextInput()), { width: 200, height: 40 });
  for (const type of [Event.FOCUS, Event.BLUR, Event.CHANGE, Event.INPUT, Event.ENTER])
    input.on(type, null, () => void log.push(`${type} "${input.text}"`));
});

afterEach(() => {
  Object.assign(typing, { open, close });
  stage.removeChildren();
});

function tap(x: number, y: number): void {
  pointer.down(x, y);
  pointer.up(x, y);
}

test('a tap begins the typing; a press elsewhere ends it, with the text complete, before anybody hears of the press', () => {
  const button = Object.assign(stage.addChild(new Sprite()), { y: 100, width: 100, height: 100 });
  button.on(Event.MOUSE_DOWN, null, () => void log.push('press'));
  // `blur` hands this text to `typed` before it raises `BLUR`, so the last letter is still told as
  // change and input.
  typing.close = () => 'hello';
  tap(20, 20);
  input.typed('hell');
  tap(20, 20);
  expect(input.focused).toBe(true);
  tap(20, 120);
  expect(input.focused).toBe(false);
  expect(log).toEqual(['focus ""', 'change "hell"', 'input "hell"', 'change "hello"', 'input "hello"', 'blur "hello"', 'press']);
});

test('what can be typed', () => {
  const cases: [Partial<TextInput>, typed: string, text: string][] = [
    [{ maxChars: 3 }, 'abcd', 'abc'],
    [{ maxChars: 3 }, 'ab😀', 'ab'],
    [{ restrict: '0-9' }, '1a-2', '12'],
    [{}, 'one\ntwo', 'onetwo'],
    [{ multiline: true }, 'one\r\ntwo', 'one\ntwo'],
    [{}, 'a\u0001b\u0002c', 'abc'],
  ];
  for (const [props, typed, text] of cases) {
    const field = Object.assign(new TextInput(), props);
    field.typed(typed);
    expect(field.text).toBe(text);
  }
  // The limit binds `typed` only: code may set all 11 characters, and that raises `CHANGE` without
  // `INPUT`.
  input.maxChars = 3;
  input.text = 'set by code';
  expect(log).toEqual(['change "set by code"']);
});

test('shows its prompt translated, its text as it is, and nothing under the field of the page', () => {
  const { translate } = Label;
  Label.translate = text => text.toUpperCase();
  const shown = () => input.layout.runs.map(run => `${run.text} ${run.color}`).join();
  Object.assign(input, { prompt: 'name', promptColor: '#aaa', color: '#111' });
  expect(shown()).toBe('NAME #aaa');
  input.text = 'liu';
  expect(shown()).toBe('liu #111');
  input.type = 'password';
  expect(shown()).toBe('••• #111');
  input.focus();
  expect(shown()).toBe('');
  Label.translate = translate;
});

test('ends the typing when its screen closes; Enter is told while it has the focus', () => {
  input.focus();
  keys.down('Enter', 'Enter');
  // Leaving the stage blurs the input, so the second Enter finds no focus and logs nothing.
  input.removeSelf();
  keys.down('Enter', 'Enter');
  expect(log).toEqual(['focus ""', 'enter ""', 'blur ""']);
  expect(stage.focus).toBeNull();
});
