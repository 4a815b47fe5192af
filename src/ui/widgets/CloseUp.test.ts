/*
 * Builds small columns and rows by hand, lets frames pass so that CloseUp can notice changed
 * sizes, and compares the positions and lengths that result. The numbers follow from adding up the
 * visible parts with their gaps and margins.
 */
import { expect, test } from 'vitest';
import { pass } from '../../../test/harness';
import { Box, Label, ScrollPanel, stage, TabBar } from '../../engine';
import { RapidScrollView } from '../list';
import { CloseUp } from './CloseUp';

test('parts close up when one hides or grows, and the column is as high as they need', () => {
  const column = new Box();
  const parts = [0, 1, 2].map(i => column.addChild(Object.assign(new Box(), { y: 10 + i * 60, height: 50 })));
  // This child is not among the parts, so it must stay at -20 throughout.
  const title = column.addChild(Object.assign(new Box(), { y: -20, height: 40 }));
  column.addComponent(CloseUp, { parts: [0, 1, 2], before: 10, gap: 10, after: 30 });
  stage.addChild(column);
  parts[1].visible = false;
  pass(20);
  // Without the middle part the last one stands at 10 + 50 + 10 = 70, and the column ends at 70 +
  // 50 + 30 = 150.
  expect([parts[2].y, column.height]).toEqual([70, 150]);
  Object.assign(parts[1], { visible: true, height: 80 });
  pass(20);
  expect([parts[1].y, parts[2].y, column.height, title.y]).toEqual([70, 160, 240, -20]);
  column.destroy();
});

test('a list takes no more room than its rows, and does not scroll beyond them', () => {
  const column = new Box();
  const panel = column.addChild(Object.assign(new ScrollPanel(), { width: 100, height: 300 }));
  const list: RapidScrollView<number> = panel.addComponent(RapidScrollView<number>);
  list.init({}, [{ type: 'Box', props: { width: 100, height: 50 } }]);
  column.addComponent(CloseUp, { parts: [0] });
  stage.addChild(column);
  list.updateView([1, 2]);
  pass(40);
  // Two rows of 50 need 100, less than the 300 that the panel was given as its most.
  expect([panel.height, panel.contentHeight]).toEqual([100, 100]);
  column.destroy();
});

test('with tabs a column keeps its height: its list takes what the other parts of a tab leave', () => {
  const column = new Box();
  const tabs = column.addChild(Object.assign(new TabBar(), { width: 100, height: 50 }));
  const panel = column.addChild(Object.assign(new ScrollPanel(), { y: 60, width: 100, height: 300 }));
  const button = column.addChild(Object.assign(new Box(), { y: 370, width: 100, height: 60 }));
  const list: RapidScrollView<number> = panel.addComponent(RapidScrollView<number>);
  list.init({}, [{ type: 'Box', props: { width: 100, height: 50 } }]);
  column.addComponent(CloseUp, { parts: [0, 1, 2], gap: 10 });
  stage.addChild(column);
  // A tab must have been seen before the change, since only leaving a known tab makes the column
  // keep its height.
  tabs.selectedIndex = 0;
  list.updateView([1]);
  pass(40);
  const seen = [column.height, panel.height];
  tabs.selectedIndex = 1;
  button.visible = false;
  pass(40);
  seen.push(column.height, panel.height);
  tabs.selectedIndex = 0;
  button.visible = true;
  pass(40);
  // Without the button, 50 + 10 + 300 makes 360, so the list grows by 70 to fill 430. With the
  // button back the sum is 500, and the list gives the 70 up again.
  expect([...seen, column.height, panel.height]).toEqual([430, 300, 430, 370, 430, 300]);
  column.destroy();
});

test('the words of a row stand side by side in every language', () => {
  const row = new Box();
  const [first, second] = ['Terms of Use', 'and'].map((text, i) => row.addChild(Object.assign(new Label(), { text, x: i * 50 })));
  row.addComponent(CloseUp, { parts: [0, 1], isRow: true, before: 20, gap: 4, after: 20 });
  stage.addChild(row);
  // A row is arranged when the component awakes, so no frame has to pass. The 44 is 20 + 4 + 20.
  expect([first.x, second.x, row.width]).toEqual([20, 24 + first.width, first.width + second.width + 44]);
  row.destroy();
});
