/*
 * Puts the components that dress up tabs and captions on a real button and checks what a player
 * would see. Each test makes its button at the same place, works it by pointer or by selected, and
 * destroys it so that the next one isn't covered. Language, translation and sound are shared by
 * the whole program; the tests that change language or translation set them back before they end.
 */
import { expect, test, vi } from 'vitest';
import { pass, tap } from '../../../test/harness';
import { Global, MySoundManager } from '../../core';
import { Button, Event, Label, Picture, pointer, Sprite, stage } from '../../engine';
import { BButtonLabel, LetterSpace } from './captions';
import { ChecklButton, TabLabelButton1 } from './selectedPictures';
import { TabLabelButton2 } from './TabLabelButton2';
import { TabScaleButton } from './TabScaleButton';

/**
 * Covers 100 to 200 across and 100 to 150 down: the points 110, 110 and 120, 120 hit it, and 500,
 * 500 misses it.
 */
const button = () => stage.addChild(Object.assign(new Button(), { x: 100, y: 100, width: 100, height: 50 }));

test('a picture in the player’s language lights up while the button is pressed or selected', () => {
  const playUISound = vi.spyOn(MySoundManager, 'playUISound').mockImplementation(() => {});
  Global.GLOBAL_LANG = 'tw';
  const owner = button();
  // The path holds cn twice, and only the first is replaced: the folder becomes tw while the file
  // keeps its name.
  owner.addComponent(ChecklButton, { skin: 'res/image/cn/cn.png' });
  // A hidden picture stays a child of the button, so visibility has to be asked for.
  const lit = () => owner.children.filter(child => child.visible).map(child => (child as Picture).skin);
  expect(lit()).toEqual([]);
  pointer.down(110, 110);
  expect(lit()).toEqual(['res/image/tw/cn.png']);
  pointer.up(110, 110);
  expect([lit(), playUISound.mock.calls]).toEqual([[], [['click']]]);
  owner.selected = true;
  expect(lit()).toHaveLength(1);
  Global.GLOBAL_LANG = 'cn';
  owner.destroy();
});

test('the light of a selected tab lies behind what the tab holds', () => {
  const owner = button();
  const content = owner.addChild(new Sprite());
  // Selected before the component is there, so no change follows; the light must come from the
  // component's own start.
  owner.selected = true;
  owner.addComponent(TabLabelButton1, { skin: 'res/image/com/ui/chosen.png' });
  // The light has a zOrder of -1 and is drawn first, although it was added after the content.
  expect(owner.inDrawOrder.indexOf(content)).toBe(1);
  owner.selected = false;
  expect(owner.inDrawOrder[0].visible).toBe(false);
  owner.destroy();
});

test('a tab that is selected or under the pointer has another picture, and its texts other colours and places', () => {
  const owner = Object.assign(button(), { skin: 'plain.png', label: '一' });
  const inner = owner.addChild(Object.assign(new Label('二'), { name: 'txt0', x: 10 }));
  // The first colour is for the plain state and the second for the lit one. The offset of 5 is
  // added to each text's own place: 10 becomes 15 and 0 becomes 5.
  owner.addComponent(TabLabelButton2, { skin: 'lit.png', innerTextColors: '#111111,#222222', selectTextOffX: 5 });
  const seen = () => {
    // The new look may come a frame later, so a little time passes before it is read.
    pass(20);
    return [owner.skin, inner.color, inner.x, owner.text!.x];
  };
  const plain = ['plain.png', '#111111', 10, 0];
  const lit = ['lit.png', '#222222', 15, 5];
  expect(seen()).toEqual(plain);
  pointer.move(120, 120);
  expect(seen()).toEqual(lit);
  pointer.move(500, 500);
  expect(seen()).toEqual(plain);
  owner.selected = true;
  expect(seen()).toEqual(lit);
  owner.destroy();
});

test('what a tab holds is lifted while the tab is touched or selected', () => {
  const owner = button();
  const img = owner.addChild(Object.assign(new Picture(), { name: 'img' }));
  // The tab selects itself on a click, as a tab bar would do it.
  owner.on(Event.CLICK, null, () => (owner.selected = true));
  owner.addComponent(TabScaleButton);
  expect(img.y).toBe(23);
  pointer.down(110, 110);
  // Leaving with the button held ends the lift, and letting go outside is no click, so the tab
  // isn't selected.
  pointer.move(500, 500);
  expect(img.y).toBe(23);
  pointer.up(500, 500);
  tap(owner);
  expect(img.y).toBe(17);
  pass(200);
  // Off the stage and back, it is as it was.
  stage.addChild(owner.removeSelf());
  // The lift of 6 from 23 to 17 isn't applied a second time on the return, which would give 11.
  expect([img.y, owner.scaleX]).toEqual([17, 1]);
  owner.destroy();
});

// Only a caption of two Chinese characters is parted. The emoji is one character made of two
// UTF-16 units, so counting by length would tear it apart.
test.each([
  ['确定', '确 定'],
  ['不确定', '不确定'],
  ['OK', 'OK'],
  ['😀', '😀'],
])('the caption %o becomes %o', (caption, spaced) => {
  const owner = button();
  owner.label = '旧';
  owner.addComponent(LetterSpace, { isButtonType: true });
  // Set after the component was added, so a later change of the caption must be noticed too.
  owner.label = caption;
  pass(20);
  expect(owner.label).toBe(spaced);
  owner.destroy();
});

// Translation has to come before the space, since a parted caption would no longer match the text
// that is looked up.
test('a caption is parted in the player’s language', () => {
  Label.translate = text => (text === '确认' ? '確認' : text);
  const owner = button();
  owner.label = '确认';
  owner.addComponent(LetterSpace, { isButtonType: true });
  expect(owner.label).toBe('確 認');
  Label.translate = text => text;
  owner.destroy();
});

test('captions take the look of their component, and keep a text that they have', () => {
  const text = stage.addChild(new Label('原文'));
  // A size of -1 leaves the default size, and a stroke of 2 arrives as 4 on the text.
  text.addComponent(BButtonLabel, { label: '新文', labelSize: -1, labelStroke: 2, labelStrokeColor: '#123456' });
  expect([text.text, text.fontSize, text.stroke, text.strokeColor]).toEqual(['原文', new Label().fontSize, 4, '#123456']);
  const owner = button();
  // This button has no caption yet, so it takes the one of the component.
  owner.addComponent(BButtonLabel, { label: '新文', labelColor: '#abcdef', labelSize: 30 });
  expect([owner.label, owner.labelColors, owner.labelSize]).toEqual(['新文', '#abcdef', 30]);
  text.destroy();
  owner.destroy();
});
