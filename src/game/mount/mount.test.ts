/*
 * Checks mounts from both ends: the first two tests feed the panel made-up server messages and
 * watch what it shows and sends, the third talks to the local server without the panel. `tell`
 * plays the server's answer for the first two, and its `more` overrides single fields.
 */
import { expect, test, vi } from 'vitest';
import { give } from '../../../server/bag';
import { ownRole } from '../../../server/player';
import { open, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { CenterBroadcast, CommonGetPanel, MoneyItem } from '../../ui';
import { MountPanel } from './MountPanel';

const panel = MountPanel.instance;
const cost = (id: number) => [{ id, icon: id, cnt: 10, name: '缰绳' }];
const mount = (id: number, rare: number, status: number, item: object[] = [], needStar = 0) => {
  return { id, rare, status, item, needStar, name: `马${id}`, body: 'baima', icon: '1', attr: [{ key: 101, value: 5 }] };
};
/**
 * Starts at tier 2, level 9 of 10, one level short of the tier's end. Mounts 1 and 4 are owned,
 * mount 2 asks for 10 of item 229, and mount 3 asks for tier 3 and item 999.
 */
const tell = (attack: number, more = {}) =>
  receive('GC_BUSINESS_MOUNT_QUERY', {
    star: 2,
    lv: 9,
    upGradeLv: 10,
    activeId: 1,
    upNeed: cost(228),
    upGradeNeed: cost(227),
    curAttr: [{ key: 101, value: attack }],
    netxAttr: [{ key: 101, value: attack + 20 }],
    baseAttr: [{ key: 101, value: 100 }],
    list: [mount(1, 3, 1), mount(2, 5, 0, cost(229)), mount(3, 1, 0, cost(999), 3), mount(4, 2, 1)],
    ...more,
  });

test('those that can be tamed come first; a level that was gained is celebrated', async () => {
  // Only item 229 is in the bag, exactly the 10 that mount 2 costs, so it alone can be tamed.
  const held = vi.spyOn(MoneyItem, 'getValue').mockImplementation(id => (id === 229 ? 10 : 0));
  await open(panel, () => tell(100));
  expect(panel.list.map(({ id }) => id)).toEqual([2, 4, 1, 3]);
  const { ui } = panel;
  expect([ui.btnUpLv.visible, ui.btnUpGrade.visible, ui.boxUp.visible]).toEqual([true, false, false]);
  const rise = vi.spyOn(ui.updataBox, 'rise');
  tell(100);
  expect(rise).not.toHaveBeenCalled();
  // Attack goes from 100 to 120, whereas the same numbers sent twice had to stay quiet. Level 10
  // equals `upGradeLv`, so the button for the next tier appears.
  tell(120, { lv: 10 });
  expect(rise).toHaveBeenCalledOnce();
  expect([ui.btnUpGrade.visible, texts(ui.txtUpAttr1)[0]]).toEqual([true, expect.stringContaining('+110')]);

  const toast = vi.spyOn(CenterBroadcast, 'show');
  const lacking = vi.spyOn(CommonGetPanel.instance, 'show').mockImplementation(() => {});
  // Called for its effect alone: what opening has sent is dropped, so that the lists compared
  // below hold only what the taps cause.
  sent();
  // `select` takes a place in the sorted list. The last one is mount 3, which needs tier 3 while
  // the player has 2.
  panel.select(3);
  tap('btnCreate');
  expect(toast).toHaveBeenCalledWith('座驾阶级不足');
  // Now the tier suffices and only the item is lacking, so the tap leads to the ways of getting it
  // and still sends nothing.
  tell(120, { star: 3 });
  panel.select(3);
  tap('btnCreate');
  expect([lacking.mock.calls.length, sent()]).toEqual([1, []]);
  panel.select(0);
  tap('btnCreate');
  // The second tap comes before any answer and must not send the request again.
  tap('btnCreate');
  expect(sent()).toEqual([['CG_BUSINESS_MOUNT_SET', { id: 2 }]]);
  held.mockRestore();
  await settle();
});

test('what was bought for the next level counts at once', async () => {
  await open(panel, () => tell(100));
  const { ui } = panel;
  expect([ui.txtNeed.text, ui.redUpLv.visible]).toEqual(['0/10', false]);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 228, itemCnt: 12, itemData: [{ id: 228, cnt: 12, mainType: 1 }] });
  expect([ui.txtNeed.text, ui.redUpLv.visible]).toEqual(['12/10', true]);
});

test('in the local world a tamed mount can be ridden, and others see it', async () => {
  const { ask, session } = await enter('new rider');
  const owned = async () => {
    const { list } = (await ask('CG_BUSINESS_MOUNT_QUERY')).GC_BUSINESS_MOUNT_QUERY;
    return list.filter(({ status }) => status === 1).map(({ id }) => id);
  };
  // Mount 2 costs 5 * 2 = 10 of item 229, which a new rider does not have yet.
  await ask('CG_BUSINESS_MOUNT_SET', { id: 2 });
  expect(await owned()).toEqual([1]);
  // Told what it takes.
  expect((await ask('CG_BUSINESS_MOUNT_UP')).GC_ITEM_QUERY.item.id).toBe(228);
  give(session, [[229, 10]]);
  await ask('CG_BUSINESS_MOUNT_SET', { id: 2 });
  // Mount 3 is not owned, so this changes nothing and the body stays as it was.
  await ask('CG_BUSINESS_MOUNT_ACTIVE', { id: 3 });
  expect([await owned(), ownRole(session).mountBody]).toEqual([[1, 2], 'huangma']);
  await ask('CG_BUSINESS_MOUNT_ACTIVE', { id: 2 });
  expect(ownRole(session).mountBody).toBe('qingma');
});
