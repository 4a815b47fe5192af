/*
 * Drives the three steppers as a player would, with pointer, keyboard and clock, and checks count,
 * look and what change is told. Each test places a fresh stepper on the stage and destroys it at
 * the end, because they share that stage and its pointer. Time moves by pass alone, so the length
 * of a hold is exact. Limits are set before the count, as setMaxCount moves the count too.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { loadScenes, pass, settle } from '../../../test/harness';
import { Event, pointer, type Sprite, stage, type TextInput } from '../../engine';
import { NumberStepper, NumberStepper1, NumberStepperDrag } from '.';
import type { Stepper } from './Stepper';

beforeAll(() => loadScenes('component/NumberStepper', 'component/NumberStepper1', 'component/NumberStepperDrag'));

/**
 * The layout must have settled before bounds are measured or the pointer is used.
 */
async function place<T extends Stepper>(type: new () => T): Promise<T> {
  const stepper = stage.addChild(new type());
  stepper.y = 100;
  await settle();
  return stepper;
}

/**
 * Presses the middle of a node, lets the time go by while it is held, and takes the pointer away
 * so that no hover is left for the next step.
 */
function press(node: Sprite, ms: number): void {
  const { x, y, width, height } = node.boundsIn(stage);
  pointer.down(x + width / 2, y + height / 2);
  pass(ms);
  pointer.up(x + width / 2, y + height / 2);
  pointer.leave();
}

/**
 * The text is entered between focus and blur, so the stepper has seen the end of the input when
 * this returns.
 */
function type(input: TextInput, text: string): void {
  input.focus();
  input.typed(text);
  input.blur();
}

test.each([NumberStepper, NumberStepper1, NumberStepperDrag])(
  '%o steps once at a tap, and on while a button is held',
  async Type => {
    const stepper = await place<Stepper>(Type);
    stepper.setMinCount(1);
    stepper.setMaxCount(20);
    stepper.setCount(10);
    press(stepper.btnAdd, 400);
    expect(stepper.getCount()).toBe(11);
    // One at once; the others follow when the patience and a step are over.
    press(stepper.btnAdd, 500 + 350);
    expect(stepper.getCount()).toBe(15);
    // 600 ms give one step at once and two more: 15 - 3 = 12.
    press(stepper.btnReduce, 350 + 250);
    expect(stepper.getCount()).toBe(12);

    const change = vi.fn();
    stepper.change = change;
    stepper.setCount(19);
    // The hold is longer than the single step from 19 to 20 needs, so it runs into the maximum.
    press(stepper.btnAdd, 900);
    pass(500);
    expect([stepper.getCount(), stepper.btnAdd.disabled, change.mock.calls.at(-1)]).toEqual([20, true, [20]]);
    const told = change.mock.calls.length;
    // At the limit nothing goes on repeating: another second brings no further call.
    pass(1000);
    expect(change.mock.calls.length).toBe(told);
    stepper.destroy();
  },
);

// A 0 is raised to the least count of 1, 999 is cut to the maximum of 20, and of a mixed text the
// leading number counts.
test.each([
  ['0', 1],
  ['999', 20],
  ['7 pieces', 7],
  ['', 5],
])('%o typed', async (text, count) => {
  // The stepper with a knob is missing here because its txtCnt is no input.
  for (const Type of [NumberStepper, NumberStepper1]) {
    const stepper = await place<NumberStepper | NumberStepper1>(Type);
    stepper.setMaxCount(20);
    stepper.setCount(5);
    // The layout admits digits only; this lets the letters through to the stepper's own reading of
    // the text.
    stepper.txtCnt.restrict = '';
    type(stepper.txtCnt, text);
    expect(stepper.getCount()).toBe(count);
    stepper.destroy();
  }
});

test('the least count is silent, the greatest one is shown and told', async () => {
  const stepper = await place(NumberStepper);
  stepper.change = vi.fn();
  stepper.setMinCount(2);
  expect(stepper.change).not.toHaveBeenCalled();
  // A new maximum also becomes the count, which is why other tests call setCount after it.
  stepper.setMaxCount(5);
  expect(stepper.change).toHaveBeenCalledExactlyOnceWith(5);
  expect([stepper.txtCnt.text, stepper.btnReduce.disabled, stepper.btnAutoAdd.disabled]).toEqual(['5', false, true]);
  stepper.btnAutoReduce.click();
  expect([stepper.getCount(), stepper.btnAutoReduce.disabled]).toEqual([2, true]);
  type(stepper.txtCnt, '1');
  expect(stepper.getCount()).toBe(2);
  stepper.destroy();
});

test('a slider and its count follow one another; at its beginning it counts as 1', async () => {
  const stepper = await place(NumberStepper1);
  stepper.setMinCount(3);
  stepper.setMaxCount(20);
  expect([stepper.getCount(), stepper.hslider.value]).toEqual([20, 20]);
  stepper.setCount(5);
  expect(stepper.hslider.value).toBe(5);
  stepper.hslider.value = 8;
  expect([stepper.getCount(), stepper.txtCnt.text]).toEqual([8, '数量：8/20']);
  // At 0 the slider counts as 1, even though the least count is 3; the end of the drag then brings
  // both up to 3.
  stepper.hslider.value = 0;
  stepper.openUpdateUI();
  pass(50);
  expect(stepper.getCount()).toBe(1);
  stepper.hslider.emit(Event.DRAG_END);
  expect([stepper.getCount(), stepper.hslider.value]).toEqual([3, 3]);
  // Once disabled, the stepper ignores typing as well: the 9 is dropped and 3 stays.
  stepper.setBtnDisable(true);
  type(stepper.txtCnt, '9');
  expect(stepper.getCount()).toBe(3);
  stepper.destroy();
});

test('a knob stands where its count is, and the count is read from where it is dropped', async () => {
  const stepper = await place(NumberStepperDrag);
  const { dragPoint, bar } = stepper;
  // Grips the knob 5 inside its corner and keeps that offset, so the knob itself moves by the
  // given distance.
  const drag = (by: number) => {
    const { x, y } = dragPoint.boundsIn(stage);
    pointer.down(x + 5, y + 5);
    pointer.move(x + 5 + by, y + 5);
    pointer.up(x + 5 + by, y + 5);
  };
  stepper.setMaxCount(10);
  stepper.setCount(5);
  // The knob travels from 59 to 323 and the bar grows to 277. Half of the maximum gives 59 + 264 /
  // 2 = 191 and 277 / 2 = 138.5.
  expect([dragPoint.x, bar.width]).toEqual([191, 138.5]);
  drag(120 - 191);
  // (120 - 59) / 264 * 10 is about 2.3 and counts as 2, yet the knob stays where it was dropped.
  expect([dragPoint.x, stepper.getCount()]).toEqual([120, 2]);
  // Pulled beyond either end, the knob stops there; the lower end counts as 1 and not as 0.
  drag(-300);
  expect(stepper.getCount()).toBe(1);
  drag(500);
  expect([dragPoint.x, bar.width, stepper.getCount()]).toEqual([323, 277, 10]);

  // The limit caps later maxima, so asking for 10 gives 4.
  stepper.setLimit(4);
  stepper.setMaxCount(10);
  expect(stepper.getMaxCount()).toBe(4);
  stepper.change = vi.fn();
  // With a maximum of 0 the listener is told 0 while getCount stays at 1, and the drag neither
  // moves the knob nor tells anything more.
  stepper.setMaxCount(0);
  drag(-100);
  expect([stepper.getCount(), stepper.txtCnt.text, dragPoint.x, stepper.btnAdd.disabled]).toEqual([1, '数量：1/0', 323, true]);
  expect(stepper.change).toHaveBeenCalledExactlyOnceWith(0);
  stepper.destroy();
});
