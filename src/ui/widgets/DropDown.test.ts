/*
 * Opens a DropDown on the stage and closes it in three ways: by taking an option, by pressing
 * elsewhere and by removing the widget.
 */
import { expect, test } from 'vitest';
import { find, loadScenes, press, tap, texts } from '../../../test/harness';
import { Event, stage } from '../../engine';
import { DropDown } from './DropDown';

test('offers its choices over everything, and tells of the one taken', async () => {
  await loadScenes('component/DropDown');
  const order = stage.addChild(Object.assign(new DropDown(), { labels: '实力,星级,等级', x: 300, y: 1200 }));
  const chosen: number[] = [];
  order.on(Event.CHANGE, null, (index: number) => chosen.push(index));
  tap(order.btn);
  tap(order.list.getCell(2)!);
  expect([chosen, texts(order)]).toEqual([[2], ['等级']]);

  tap(order.btn);
  // The point lies outside the options, but `boxOptions` covers the whole stage and takes the
  // press.
  press(20, 20);
  expect(() => find('boxOptions')).toThrow();
  tap(order.btn);
  order.removeSelf();
  expect(() => find('boxOptions')).toThrow();
  order.destroy();
});
