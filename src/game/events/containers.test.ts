/*
 * Checks the containers that show event pages: that they ask for the right group, open the wanted
 * page, and neither open nor come back when they shouldn't. Three stand-alone pages are entered
 * once and shared by all tests, and the server is played by `receive`, which hands over the list
 * of a group. A test usually asks first, then answers, then lets things settle before it looks at
 * the stage.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, settle, texts } from '../../../test/harness';
import { view } from '../../engine';
import { PanelManager } from '../../ui';
import { ChargeMainPanel, FuliPanel, FundMainPanel, MonthlyPanel, TequanMainPanel, WonderfulWelfarePanel } from './containers';
import './EventHandler';
import { EventPage, enterPage } from './EventPage';

/** Any scene will do. */
class Page extends EventPage {
  uiClass = view('gallery/TasksGallery');
}
const pages = [new Page(), new Page(), new Page()];
const numbers = [9_001, 9_002, 9_003];
// A page number without a group leads to the dialog of the cards. That is why the row `cards`
// opens 9_003 alone, while the festival passes 3760 along.
pages.forEach((page, i) => {
  enterPage(page, [numbers[i]], {}, panelID => TequanMainPanel.instance.show(panelID));
});
/**
 * The ids 11 to 13 follow the index, so the page at index 2 has to query the event 13.
 */
const list = numbers.map((panelID, i) => ({ id: i + 11, panelID, name: `活动${i}`, leftTime: 100, endTime: 100 }));

/**
 * Flattens each message to its name and the values of its fields, such as
 * `['CG_YUNYING_GROUP_LIST', 43]`.
 */
const asked = () => sent().map(([name, fields]) => [name, ...Object.values(fields)]);

// Each row ends with the expected group and the index of the page. The month takes the index of a
// tab, and the record passed for the funds names no page, so the first one opens.
test.each([
  ['welfare', WonderfulWelfarePanel.instance, () => WonderfulWelfarePanel.instance.show(9_002), 43, 1],
  ['more welfare', WonderfulWelfarePanel.instance, () => PanelManager.open(3742), 3742, 0],
  ['a festival', FuliPanel.instance, () => PanelManager.open(9_003, null, 3760), 3760, 2],
  ['the month', MonthlyPanel.instance, () => MonthlyPanel.instance.show(2), 42, 2],
  ['charging', ChargeMainPanel.instance, () => ChargeMainPanel.instance.show(9_002), 293, 1],
  ['cards', TequanMainPanel.instance, () => PanelManager.open(9_003), 45, 2],
  ['funds', FundMainPanel.instance, () => PanelManager.open(44, [{ id: 44 }]), 44, 0],
])('the screen of %s asks for its group and begins with the wanted page', async (_, container, way, group, index) => {
  await open(container, () => {
    way();
    // Those that wait for the answer have no other way to open.
    if (!container.inStage()) receive('GC_YUNYING_GROUP_LIST', { panelID: group, list });
  });
  // A container that has got the list above gets it again here, and must stay on its page.
  receive('GC_YUNYING_GROUP_LIST', { panelID: group, list });
  await settle();
  expect(asked()).toEqual(
    expect.arrayContaining([
      ['CG_YUNYING_GROUP_LIST', group],
      ['CG_ABS_ACT_DETAIL_QUERY', index + 11],
    ]),
  );
  expect(pages.map(page => page.inStage())).toEqual(pages.map((_, i) => i === index));
  expect([pages[index].mainPanelID, pages[index].panelID]).toEqual([group, numbers[index]]);
  container.close();
  // The next row uses the same pages, so they have to leave the stage together with their
  // container.
  expect(pages[index].inStage()).toBe(false);
});

test('a festival without events opens nothing, and says so', async () => {
  FuliPanel.instance.show(3760);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list: [] });
  await settle();
  expect([FuliPanel.instance.inStage(), texts().length]).toEqual([false, 1]);
});

// 43 is the group this screen has from the start, so a matching number alone must not open it.
test('a list that nobody has asked for does not open the welfare screen', async () => {
  receive('GC_YUNYING_GROUP_LIST', { panelID: 43, list });
  await settle();
  expect(WonderfulWelfarePanel.instance.inStage()).toBe(false);
});

test('a link leads back to a container that another one covers', async () => {
  const festival = FuliPanel.instance;
  const welfare = WonderfulWelfarePanel.instance;
  const lead = (page: number) => {
    festival.show(3760, page);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list });
  };
  await open(welfare, () => welfare.show());
  await open(festival, () => lead(9_001));
  // Back to the first one, which leaves the other where it is.
  await open(welfare, () => welfare.show());
  lead(9_003);
  await settle();
  // The last child is drawn on top, so the festival has to be in front again, not merely on stage.
  const { children } = festival.ui.parent!;
  expect([children.at(-1), festival.curIndex]).toEqual([festival.ui, 2]);
});

test('the answer to a link does not bring back what the player has closed meanwhile', async () => {
  const festival = FuliPanel.instance;
  const answer = () => receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list });
  await open(festival, () => {
    festival.show(3760);
    answer();
  });
  festival.show(3760, 9_003);
  festival.close();
  answer();
  await settle();
  expect(festival.inStage()).toBe(false);
  // Asking anew must still work after the answer that was dropped.
  await open(festival, () => {
    festival.show(3760, 9_003);
    answer();
  });
  expect(festival.curIndex).toBe(2);
});

test('a tab that is cut off comes into view when it is chosen', async () => {
  const festival = FuliPanel.instance;
  // Nine tabs share three pages, but the ids 21 to 29 are all different.
  const many = Array.from({ length: 9 }, (_, i) => ({ ...list[i % 3], id: i + 21 }));
  await open(festival, () => {
    festival.show(3760);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list: many });
  });
  const tabs = festival.ui.list;
  // The last tab that has a cell: with a start of 0 and 5 cells, index 4.
  const cut = tabs.startIndex + tabs.cells.length - 1;
  tabs.selectedIndex = cut;
  pass(500);
  const { x, width } = tabs.getCell(cut)!;
  // The right edge, less the scrolled distance, has to lie inside the list, with a cell for the
  // next tab beyond it.
  expect(x + width - tabs.scrollBar!.value).toBeLessThan(tabs.width);
  expect(tabs.getCell(cut + 1)).not.toBeNull();
});
