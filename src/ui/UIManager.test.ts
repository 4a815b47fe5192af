/*
 * Checks the way back to the city, the covers of a tutorial, the end of a stuck one and the queue
 * of pop-ups. Fake screens in `features` write their names into `opened` when they are opened, so
 * one list shows both what was opened and in which order.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { press, sent } from '../../test/harness';
import { features } from '../core';
import { Event, stage } from '../engine';
import { OrderOpenLogic, type Panel, UIManager } from '.';

let opened: string[] = [];
/**
 * `opened` is looked up at the time of the call, so a screen writes to the present list even after
 * the variable has been given a new one.
 */
const screen = (name: string) => ({ open: () => opened.push(name), inStage: () => false }) as unknown as Panel;

beforeEach(() => {
  opened = [];
  for (const name of ['MainPanel', 'ChatPanel', 'RoleInfoPanel'] as const) features[name] = screen(name) as never;
  // `getPanel` finds nothing, so `enterCity` skips `recallBelow` and opens the ids directly.
  features.PanelManager = { getPanel: () => undefined, open: (id: number) => opened.push(String(id)) } as never;
  features.GameHelpPanel = { showVideoRecord: () => opened.push('records') } as never;
});

// The columns are the name, the `lookType`, what opens and which ids remain. Only a `lookType` of
// 0, or none, uses up `lastPanels`.
test.each([
  ['with no battle behind', undefined, ['MainPanel', '7', '9'], []],
  ['after a battle', 0, ['MainPanel', '7', '9'], []],
  ['after one watched from the chat', 1, ['MainPanel', 'ChatPanel'], [7, 9]],
  ['after one watched from the records', 2, ['MainPanel', 'RoleInfoPanel', 'records'], [7, 9]],
])('the city %s opens what the player came from, once', (_, lookType, first, left) => {
  UIManager.lastPanels = [7, 9];
  UIManager.combateEndData = lookType === undefined ? null : ({ lookType } as typeof UIManager.combateEndData);
  UIManager.enterCity();
  expect([opened, UIManager.lastPanels]).toEqual([first, left]);
  // Ids left over from the chat and records rows would open now, as the battle's end has been
  // forgotten by this second entry.
  UIManager.lastPanels = [];
  opened = [];
  UIManager.enterCity();
  expect(opened).toEqual(['MainPanel']);
});

test('covers of a tutorial take every tap, and one call removes them all', () => {
  const pressed = vi.fn();
  // The stage is its own target only when nothing covers it: `false` means that a cover took the
  // press.
  stage.on(Event.MOUSE_DOWN, null, ({ target }) => pressed(target === stage));
  UIManager.showMaskClick(true);
  UIManager.showMaskClick(true);
  press(5, 5);
  UIManager.showMaskClick(false);
  press(5, 5);
  expect(pressed.mock.calls).toEqual([[false], [true]]);
  stage.offAll(Event.MOUSE_DOWN);
});

test('a stuck tutorial is ended and reported; none is not', () => {
  const stopGuide = vi.fn();
  const guides = [3, 4].map(id => ({ id, guideList: [] }));
  // `curIndex` 1 picks the second guide, hence the id 4 below.
  features.SystemGuideManager = { list: guides, curIndex: 1, stopGuide } as never;
  features.GuideManager = { stepList: [{}], taskData: { skip: 1 }, stopGuide } as never;
  UIManager.stopGuide();
  expect([sent(), stopGuide.mock.calls.length]).toEqual([
    [
      ['CG_GUIDETASK_FINISH', { id: 4 }],
      ['CG_MAINTASK_FINISH', {}],
    ],
    2,
  ]);
  features.SystemGuideManager = { list: [], stopGuide } as never;
  features.GuideManager = { stepList: [], taskData: { skip: 1 }, stopGuide } as never;
  UIManager.stopGuide();
  // Both managers share one mock, so the count is still the 2 from before: empty lists stop
  // nothing, even with `skip` set.
  expect([sent(), stopGuide.mock.calls.length]).toEqual([[], 2]);
});

test('pop-ups wait for the end of a battle and come one by one, those of a lower order first', () => {
  const [late, first, second] = ['late', 'first', 'second'].map(screen);
  features.BattleManager = { state: 1, STATE_STOP: 0 } as never;
  OrderOpenLogic.push(late, 3);
  OrderOpenLogic.push(second, 1);
  OrderOpenLogic.push(first, 1);
  // Pushed twice, `late` opens once, and after the two of order 1. Of those two, the one pushed
  // last comes first.
  OrderOpenLogic.push(late, 0);
  OrderOpenLogic.handup(true);
  OrderOpenLogic.open();
  expect(opened).toEqual([]);

  features.BattleManager = { state: 0, STATE_STOP: 0 } as never;
  OrderOpenLogic.push(screen('held'), 9);
  expect(opened).toEqual([]);
  // Five calls for four waiting screens: the extra one opens nothing.
  for (let i = 0; i < 5; i++) OrderOpenLogic.open();
  expect(opened).toEqual(['first', 'second', 'late', 'held']);
  // Nothing waits any more, so this push opens the screen without a call of `open`.
  OrderOpenLogic.push(late, 3);
  expect(opened).toHaveLength(5);
});
