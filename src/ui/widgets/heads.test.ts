/*
 * Drives heads, skill cells and titles with data and reads back their skins, texts, greyness and
 * taps. Most tests give one widget several inputs in a row, so that anything left over from an
 * earlier input fails a later check. Panels that a tap would open are replaced by mocks in
 * `features`, which stay there after the test that set them.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { loadScenes, settle, tap, texts } from '../../../test/harness';
import { features } from '../../core';
import { stage } from '../../engine';
import { FuwenSkillInfo, RoleBase, SkillNet } from '../../net';
import { Chenghao, Head, HeadNew, SkillGrid, SkillGrid1 } from '.';

beforeAll(() => loadScenes('grid/Head', 'grid/SkillGrid', 'grid/SkillGrid1', 'component/Chenghao'));

/**
 * Level 35, head 7 and frame 2 are the numbers behind the expected text and picture paths;
 * `fields` come last and override them.
 */
const role = (fields: Partial<RoleBase> = {}) => Object.assign(new RoleBase(), { lv: 35, head: 7, headFrame: 2, ...fields });

test('a head shows a player, and the next one whole after whatever was shown before', async () => {
  const head = stage.addChild(new Head());
  head.setRoleBase(role());
  await settle();
  expect([head.head.skin, head.border.skin, texts(head)]).toEqual([
    'res/image/com/head/7.png',
    'res/image/com/headBg/2.png',
    ['35'],
  ]);
  head.clearData();
  expect([head.head.skin, texts(head)]).toEqual(['', []]);

  // A picture by URL hides `head.head`, so the next `setRoleBase` has to show it again and not
  // merely set its skin.
  head.setHead1byUrl('res/image/com/familyFlag/3.png');
  expect(head.head.visible).toBe(false);
  // Whatever this frame does to the border, its alpha must be 1 again once the next player is
  // shown.
  head.setHeadBg(888001);
  head.setRoleBase(role());
  await settle();
  expect([head.head.visible, head.head.skin, head.border.alpha]).toEqual([true, 'res/image/com/head/7.png', 1]);
  head.setHeadBg(-1);
  expect(head.border.visible).toBe(false);
  head.destroy();
});

test('the level stands on one badge at a time, or on the plate below', () => {
  const head = stage.addChild(new Head());
  head.setLv(35);
  head.setLvBox(true);
  expect(texts(head)).toEqual(['35', 'Lv.35']);
  head.setLvBox();
  // One text is expected here: the new badge has to take 35 off the plate, after `setLvBox()` took
  // "Lv.35" away.
  head.setTopLeftLv1(36);
  expect(texts(head)).toEqual(['36']);
  head.setTopLeftLv2(37, 0.8);
  expect(texts(head)).toEqual(['37']);
  head.setTopLeftLv1(38);
  // This level does not replace the badge, so 38 and 39 are read together. Each then needs its own
  // way out: `false` for this one, level 0 for the badge.
  head.setTopLeftLv(39);
  expect(texts(head)).toEqual(['38', '39']);
  head.setTopLeftLv(39, false);
  head.setTopLeftLv1(0);
  expect(texts(head)).toEqual([]);
  head.destroy();
});

test('a player who lost is grey until another one is shown', () => {
  const head = new HeadNew();
  head.setHeadGray(true);
  expect(head.head.gray).toBe(true);
  // Greyness is read right after this call, without `settle`, so it has to go at once and not when
  // a picture arrives.
  head.setRoleBase(role());
  expect(head.head.gray).toBe(false);
});

test('a skill opens its tip where it stands, locked below the quality that it needs', async () => {
  const show = vi.fn();
  features.TipLogic = { show } as never;
  const cell = stage.addChild(Object.assign(new SkillGrid(), { x: 100, y: 200 }));
  cell.setSource(Object.assign(new SkillNet(), { icon: '1001', lv: 3, need: 4 }));
  await settle();
  expect([cell.icon.skin, texts(cell)]).toEqual(['res/image/com/skill/1001.png', ['3']]);
  // The skill needs 4: 3 locks the cell and turns it grey, while 4, the exact value, opens it. A
  // locked cell still shows its tip when tapped.
  cell.unLock = 3;
  expect([cell.isLock, cell.gray]).toEqual([true, true]);
  tap(cell);
  // The last two numbers are the place of the cell on the stage, as set when it was made.
  expect(show).toHaveBeenLastCalledWith(cell.getData(), null, true, false, 100, 200);
  cell.unLock = 4;
  expect([cell.isLock, cell.gray]).toEqual([false, false]);

  // A rare skill puts one child into `box`; the same skill without `isRare` must take it out
  // again, or the mark would stay on a reused cell.
  cell.setSource(Object.assign(new FuwenSkillInfo(), { skillIcon: 1, isRare: 1 }));
  expect(cell.box.childCount).toBe(1);
  cell.setSource(Object.assign(new FuwenSkillInfo(), { skillIcon: 1 }));
  expect(cell.box.childCount).toBe(0);
  // An empty cell must not open a tip, so the count of calls stays at the 1 of the earlier tap.
  cell.setData(null);
  tap(cell);
  expect([show.mock.calls.length, cell.icon.skin, texts(cell)]).toEqual([1, '', []]);
  cell.destroy();
});

test('the second kind of skill cell has a tip of its own, and no plate without a level', () => {
  const tip = { show: vi.fn(), setTip: vi.fn(), open: vi.fn() };
  features.Skill1TipPanel = tip as never;
  const cell = stage.addChild(new SkillGrid1());
  cell.setSource(Object.assign(new SkillNet(), { icon: '1001', lv: 3 }));
  tap(cell);
  expect([tip.show.mock.calls, tip.open.mock.calls.length]).toEqual([[[cell.getData(), false]], 1]);
  cell.setLv(0);
  expect(cell.lvDi.visible).toBe(false);
  // With `isTip` off the tap adds no call; the 1 counted below is from the tap before.
  cell.isTip = false;
  tap(cell);
  expect(tip.show).toHaveBeenCalledTimes(1);
  cell.destroy();
});

test('a title shows its name in its own colours, grey while it is not active, and one effect at a time', async () => {
  const title = stage.addChild(new Chenghao());
  title.setData(91001);
  expect([texts(title), title.txtTitle.color, title.txtTitle.y]).toEqual([['盖世霸主'], '#fff3a0', 78]);
  // The 0 makes the title inactive, hence the grey picture and text colour; 0.5 is the scale.
  title.setData(8102, 0, 0.5);
  expect([title.txtTitle.color, title.imgTitle.gray, title.scaleX]).toEqual(['#dee2e6', true, 0.5]);
  // This title has neither a name nor a picture, only an effect. The grey and the name of the
  // title before must not carry over.
  title.setData(12345);
  expect([texts(title), title.imgTitle.visible, title.boxMagic.childCount, title.boxMagic.gray]).toEqual([[], false, 1, false]);
  await settle();
  title.destroy();
});
