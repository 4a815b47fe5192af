/*
 * Drives buttons, a slider and a progress bar through their properties and a simulated pointer,
 * and checks what they show and tell. Stage and pointer are shared, so both are reset after each
 * test.
 */
import { afterEach, expect, test } from 'vitest';
import { Button, Event, Handler, loader, ProgressBar, pointer, Slider, Sprite, stage } from '..';

afterEach(() => {
  pointer.cancel();
  stage.removeChildren();
});

test('a button has its caption as first child, or none', () => {
  const button = new Button();
  // Setting `labelSize` already makes the caption node, but without words it gets no parent, and
  // `text` stays null.
  Object.assign(button, { labelSize: 30, width: 200, height: 60 });
  const dot = button.addChild(new Sprite());
  expect([button.text, button.childCount]).toEqual([null, 1]);
  button.label = 'go';
  expect(button.children).toEqual([button.text, dot]);
  expect([button.text!.fontSize, button.text!.width, button.text!.height]).toEqual([30, 200, 60]);
  button.label = '';
  expect(button.children).toEqual([dot]);
});

test('which look of the picture and which colour a button shows', () => {
  loader.texture('three.png').fill({ width: 80, height: 90 });
  const looks: [stateNum: number, colors: string, plain: string, hovered: string, pressed: string, selected: string][] = [
    [1, '#1', '0 #1', '0 #1', '0 #1', '0 #1'],
    [2, '#1,#2', '0 #1', '0 #1', '1 #2', '1 #2'],
    [3, '#1,#2,#3', '0 #1', '1 #2', '2 #3', '2 #3'],
  ];
  for (const [stateNum, labelColors, ...expected] of looks) {
    const button = stage.addChild(Object.assign(new Button('three.png', 'go'), { stateNum, labelColors }));
    expect([button.width, button.height]).toEqual([80, 90 / stateNum]);
    const look = () => `${button.band[0]} ${button.text!.color}`;
    const seen = [look()];
    // Three looks leave a button 30 high, so y 11 lies inside it in every case.
    pointer.move(20, 11);
    seen.push(look());
    pointer.down(20, 11);
    seen.push(look());
    pointer.up(20, 11);
    // A release leaves the button hovered; only leaving makes it plain again.
    pointer.leave();
    expect(look()).toBe(seen[0]);
    button.selected = true;
    seen.push(look());
    expect(seen).toEqual(expected);
    button.destroy();
  }
});

test('a slider follows the finger in whole steps and tells its changes and its release', () => {
  const slider = stage.addChild(new Slider());
  Object.assign(slider, { width: 240, height: 40, min: 0, max: 10 });
  slider.bar.width = 40;
  const told: unknown[] = [];
  slider.changeHandler = new Handler(null, (value: number) => void told.push(value));
  slider.on(Event.DRAG_END, null, () => void told.push('end'));
  slider.value = 5;
  expect(slider.bar.x).toBe(100);
  // The bar can travel 200, so one unit is 20 px: a drag by 5 rounds to no change, one by 42 to
  // two units, from 5 to 7.
  pointer.down(130, 20);
  pointer.move(135, 20);
  pointer.move(172, 500);
  pointer.move(900, 500);
  pointer.up(900, 500);
  pointer.move(20, 20);
  expect(told).toEqual([5, 7, 10, 'end']);
  // A lower maximum pulls the value along, and 4 of 4 puts the bar at its far end, 240 - 40.
  slider.max = 4;
  expect([slider.value, slider.bar.x]).toEqual([4, 200]);
  slider.disabled = true;
  pointer.down(20, 20);
  pointer.up(20, 20);
  expect(slider.value).toBe(4);
});

test('a progress bar is as full as its value', () => {
  const bar = new ProgressBar('ui/track.png');
  Object.assign(bar, { width: 300, height: 20 });
  // A quarter of 300 is 75; 7 is held at full, and what is no number counts as empty.
  const full = [0.25, 0, 7, Number.NaN].map(value => {
    bar.value = value;
    return bar.children[0].width;
  });
  expect(full).toEqual([75, 0, 300, 0]);
});
