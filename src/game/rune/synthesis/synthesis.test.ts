/*
 * Plays the melting screen against replies made up here, then the server's handlers against a
 * session. The screen tests fill FuwenData through holds, open the panel through lead, tap, and
 * compare what sent returns with the requests expected. The last test goes through ask and pins
 * Math.random, so that each melt has a known end. Panel, toast spy and FuwenData are shared, which
 * is why every screen test begins with holds and lead.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import type { Sprite } from '../../../engine';
import { CenterBroadcast, type DataFuwen, FuwenData, GridBg, RewardCommonPanel } from '../../../ui';
import { SHeChenPanel } from '../../forge/SHeChenPanel';
import { SmithyPanel } from '../../forge/SmithyPanel';
import { Runes } from '../server';
import '../FuwenHandler';
import { FuwenSelectPanel } from './FuwenSelectPanel';
import { SFuwenPanel } from './SFuwenPanel';
import { Furnace } from './server';

const panel = SFuwenPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');

const rune = (index: number, rare: number, id = 80_000 + rare) => ({
  id,
  cnt: 1,
  name: `符${rare}`,
  rare,
  mainType: 1,
  subType: 1,
  fuwen: [{ id, index }],
});
/**
 * Indexes count from 1 in the order given, so in holds(4, 4, 4, 4, 3, 3, 3) the runes of tier 3
 * are 5, 6 and 7.
 */
const holds = (...tiers: number[]) => {
  FuwenData.clear();
  receive('GC_FUWEN_BAG_LIST', { list: tiers.map((rare, i) => rune(i + 1, rare)) });
};
const lead = async () => {
  await open(SmithyPanel.instance, () => SmithyPanel.instance.show(0, SHeChenPanel.instance.FUWEN));
  await settle();
  // Drops the requests that opening made, so the next sent() shows only what the test caused.
  sent();
};

/**
 * Looks depth first for the cell that holds this very object; an equal copy would not match.
 */
const cellOf = (node: Sprite, rune: DataFuwen): Sprite | undefined =>
  node instanceof GridBg && node.getData() === rune
    ? node
    : node.children.map(child => cellOf(child, rune)).find(cell => cell !== undefined);

// Without this, lastCall could still be the toast of an earlier test.
beforeEach(() => void toast.mockClear());

test('of itself the screen takes the plainest tier that has enough, and says so when none has', async () => {
  holds(4, 4, 4, 4, 3, 3, 3);
  await lead();
  tap('btnAutoAdd');
  expect([sent(), toast.mock.lastCall]).toEqual([[], ['材料不足']]);
  panel.ui.fuwenStepper.setCount(3);
  tap('btnAutoAdd');
  // No terms have come yet, so this tap sends nothing: the query below comes from the choice
  // alone.
  tap('btnFuwenHecheng');
  expect(sent()).toEqual([['CG_FUWEN_HECHENG_QUERY', { fuwenID: 80003, fuwenCnt: 3 }]]);
  receive('GC_FUWEN_HECHENG_QUERY', { successRate: 60, costJinbi: 500, newFuwen: rune(0, 4) });
  expect([panel.ui.txtFuwenSucc.text, panel.ui.txtFuwenPrice.text]).toEqual(['成功率：60%', '500']);
  tap('btnFuwenHecheng');
  // The second tap must not send the same indexes again.
  tap('btnFuwenHecheng');
  expect(sent()).toEqual([['CG_FUWEN_HECHENG', { fuwenIndexList: [5, 6, 7] }]]);
});

test('the player picks up to five runes of one tier', async () => {
  holds(3, 4, 4, 4, 4, 4, 4);
  await lead();
  const choice = FuwenSelectPanel.instance;
  await open(choice, () => tap(panel.ui.slot0));
  const runes = FuwenData.getDatasByType();
  const [plain] = runes.filter(({ rare }) => rare === 3);
  const pick = (rune: DataFuwen) => tap(cellOf(choice.ui.list, rune)!);
  const others = runes.filter(({ rare }) => rare === 4);
  pick(others[0]);
  pick(plain);
  expect(toast.mock.lastCall).toEqual(['请选择同阶兵符']);
  // Five more after the first: four fill the places, and the last is turned away.
  for (const other of others.slice(1)) pick(other);
  expect([toast.mock.lastCall, choice.ui.txtCnt.text]).toEqual([['选择数量已达上限'], '已选：5/5']);
  tap('btnConfirm');
  expect(sent()).toEqual([['CG_FUWEN_HECHENG_QUERY', { fuwenID: 80004, fuwenCnt: 5 }]]);
  // With the places filled this button empties them, so the next tap has nothing to melt.
  tap('btnAutoAdd');
  tap('btnFuwenHecheng');
  expect(sent()).toEqual([]);
});

test('after a result the places are empty at once, and what is chosen meanwhile stays', async () => {
  holds(3, 3, 3, 3, 3);
  await lead();
  tap('btnAutoAdd');
  const terms = () => receive('GC_FUWEN_HECHENG_QUERY', { successRate: 60, costJinbi: 500, newFuwen: rune(0, 4) });
  terms();
  receive('GC_FUWEN_HECHENG_FAIL', { accountSmeltVal: 990, smeltVal: 90 });
  expect([panel.ui.txtWenHao.visible, panel.ui.txtSmelt.text]).toEqual([false, '990/1000']);
  tap('btnFuwenHecheng');
  tap('btnAutoAdd');
  terms();
  // Gives the failed melt time to run out; the new choice must outlast it.
  pass(300);
  expect([panel.ui.txtWenHao.visible, panel.ui.btnAutoAdd.label]).toEqual([false, '一键卸下']);

  await open(RewardCommonPanel.instance, () => {
    receive('GC_FUWEN_HECHENG_SUCCESS', { fuwen: rune(9, 4) });
    pass(600);
  });
  expect(panel.ui.txtWenHao.visible).toBe(true);
});

test('the server melts runes of one kind for silver; a failure takes them too, and fills the furnace', async () => {
  const { ask, session } = await enter('new rune smith');
  const runes = session.state(Runes);
  session.state(Bag).change(session, 101, 1_000_000);
  const put = (id: number) => {
    const rune = runes.make(id);
    runes.put(session, rune);
    return rune.index;
  };
  const chance = vi.spyOn(Math, 'random');
  const melt = async (fuwenIndexList: number[], luck: number) => {
    chance.mockReturnValue(luck);
    return ask('CG_FUWEN_HECHENG', { fuwenIndexList });
  };
  const [a, b, c, better] = [80001, 80001, 80001, 80002].map(put);
  // Too few, one twice, mixed kinds, an index not held. Luck 0 would win any roll, so an empty
  // answer means a refusal before it.
  for (const wrong of [[a], [a, a], [a, better], [a, 99]]) expect(await melt(wrong, 0)).toEqual({});
  expect((await melt([a, b], 0.39)).GC_FUWEN_HECHENG_SUCCESS.fuwen.id).toBe(80002);
  // 0.4 * 100 is not below 40, so this pair just fails.
  expect((await melt([c, put(80001)], 0.4)).GC_FUWEN_HECHENG_FAIL.accountSmeltVal).toBe(session.state(Furnace).value);
  chance.mockRestore();
  // The first one he has had from the start.
  expect([...runes.bag.values()].map(({ id }) => id)).toEqual([80001, 80002, 80002]);
  expect(session.state(Furnace).value).toBeGreaterThan(0);
});
