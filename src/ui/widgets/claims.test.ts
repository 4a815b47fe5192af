/*
 * Checks how rewards are claimed: the button with its three looks, the sorting of entries, the
 * track of boxes along a bar, and the message about a gain. The widgets are put on the real stage
 * and tapped through the harness, while mocks record which callbacks run.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { isSeen, loadScenes, settle, tap, texts } from '../../../test/harness';
import { pointer, stage } from '../../engine';
import { ItemData } from '../../net';
import { RewardPanel } from '../dialogs';
import { CenterBroadcast } from '../notices';
import { byClaim, ClaimButton, ClaimState, RewardTrack, showClaimed } from '.';

const { OPEN, READY, TAKEN } = ClaimState;

// A widget builds its view in its constructor, so both scenes must be there before the first one
// is made.
beforeAll(() => loadScenes('component/ClaimButton', 'component/RewardBox'));

test('a reward is sought, taken and stamped; without a way to it the button waits', () => {
  const button = stage.addChild(new ClaimButton());
  const take = vi.fn();
  const go = vi.fn();
  const parts = () => [button.btnGo, button.btnGet, button.imgTaken].map(isSeen);
  button.show(OPEN, take, go);
  expect(parts()).toEqual([true, false, false]);
  tap(button.btnGo);
  button.show(READY, take, go);
  expect(parts()).toEqual([false, true, false]);
  tap(button.btnGet);
  // Open with no way to go: btnGet stands in, disabled, so the tap below must leave take at one
  // call.
  button.show(OPEN, take);
  expect([...parts(), button.btnGet.disabled]).toEqual([false, true, false, true]);
  tap(button.btnGet);
  button.show(TAKEN, take, go);
  expect(parts()).toEqual([false, false, true]);
  expect([take.mock.calls.length, go.mock.calls.length]).toEqual([1, 1]);
  button.destroy();
});

// Only an open state with a way to go shows btnGo and so spends the double tap. When the next
// reward is ready as well, a quick second tap may still count.
test.each([
  ['a task that leads elsewhere', OPEN, true],
  ['another reward', READY, false],
])('the second half of a double tap on a reward: %s has come in its place', (_, state, isSpent) => {
  const button = stage.addChild(new ClaimButton());
  const show = (state: number) => button.show(state, vi.fn(), vi.fn());
  show(READY);
  tap(button.btnGet);
  show(state);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(isSpent);
  button.destroy();
});

test('what is ready stands first, what is taken last', () => {
  const list = [
    [1, TAKEN],
    [3, OPEN],
    [4, READY],
    [2, READY],
  ];
  // Ready ranks 0, open 1 and taken 2, so 4 and 2 tie and their ids put 2 first.
  const sorted = list.sort(
    byClaim(
      entry => entry[1],
      entry => entry[0],
    ),
  );
  expect(sorted.map(([id]) => id)).toEqual([2, 4, 3, 1]);
});

test('the bar fills up to the boxes by what is still missing, and only a ready box is taken', async () => {
  const track = stage.addChild(Object.assign(new RewardTrack(), { width: 448, height: 118, y: 200 }));
  const items = [new ItemData()];
  const steps = [
    { need: 10, state: TAKEN, items },
    { need: 20, state: READY, items },
    { need: 60, state: OPEN, items },
    { need: 100, state: OPEN, items },
  ];
  const take = vi.fn();
  const [bar] = track.children;
  // Each stretch between boxes fills on its own scale: 5 is half of the first 10 and gives 50, 40
  // is halfway from 20 to 60 and gives 250.
  const filled = [0, 5, 40, 100].map(value => {
    track.show(value, steps, take);
    return Math.round((bar as any).value * 448);
  });
  expect(filled).toEqual([0, 50, 250, 448]);
  const boxes = track.children.slice(1);
  expect(boxes.map(box => texts(box)[0])).toEqual(['10', '20', '60', '100']);
  // The taken box ignores its tap, the ready one hands its index 1 to take. The open box tapped
  // afterwards brings up RewardPanel instead.
  for (const box of [boxes[0], boxes[1]]) tap(box);
  expect(take.mock.calls).toEqual([[1]]);
  tap(boxes[2]);
  await settle();
  expect(RewardPanel.instance.inStage()).toBe(true);
  track.proportional = true;
  track.show(40, steps, take);
  // In proportion the same 40 gives 160 instead of 250, since the uneven needs no longer get even
  // stretches.
  expect(Math.round((bar as any).value * 448)).toBe(160);
  track.show(0, steps.slice(0, 1), take);
  // The bar and one box: a shorter list leaves none of the earlier boxes behind.
  expect(track.childCount).toBe(2);
  track.destroy();
});

test('only what was ready and is taken now is told as a gain', () => {
  const show = vi.spyOn(CenterBroadcast, 'showItem').mockImplementation(() => {});
  // An entry and its single item both bear the index as id, so the item ids read from the mock
  // name the entries.
  const list = (...states: number[]) => states.map((state, id) => ({ id, state, items: [new ItemData(id, 1)] }));
  // Claimed; a new day has begun; taken long ago.
  showClaimed(list(1, 1, 2), list(2, 0, 2), ({ state, items }) => [state, items]);
  expect(show.mock.calls.map(([[{ id }]]) => id)).toEqual([0]);
});
