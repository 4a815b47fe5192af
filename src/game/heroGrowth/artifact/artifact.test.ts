/*
 * Tests feeding an artifact, first through the panel with messages made by hand and then against
 * the server's rules in a local world. Before each test the bag is filled, the panel opened and
 * its terms delivered, so each starts with no food chosen and 200 experience needed. The helper
 * put goes the player's way, through the list and the count dialog.
 */
import { beforeEach, expect, test } from 'vitest';
import { Roster, strongest } from '../../../../server/roster';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import type { Sprite } from '../../../engine';
import { BagData, RewardCommonPanel } from '../../../ui';
import { BaoWuChoosePanel } from './BaoWuChoosePanel';
import { BaoWuPanel } from './BaoWuPanel';
import './ShenqiHandler';

const panel = BaoWuPanel.instance;
/**
 * Matches the hero passed to show below; the panel ignores answers with other numbers.
 */
const key = { heroID: 7, heroIndex: 3 };
/**
 * isFull becomes the first argument, by which the panel knows the last level.
 */
const artifact = (id: number, exp: number, isFull = 0) => ({
  id,
  mainType: 2,
  subType: 6,
  cnt: 2,
  rare: 3,
  name: `宝物${id}`,
  equip: [{ exp, args: [isFull, 0, 0, 0] }],
});

beforeEach(async () => {
  // They come after the three artifacts, so item 154 is at place 3 of the list and 155 at place 4.
  const food = [
    { id: 154, cnt: 9, mainType: 1 },
    { id: 155, cnt: 9, mainType: 1 },
  ];
  receive('GC_BAG_LIST', { list: [artifact(501, 30), artifact(502, 30), artifact(503, 30), ...food], isFirst: 1 });
  await open(panel, () => panel.show(BagData.getGridDataByID(501)!, 7, 3));
  receive('GC_SHENQI_UPLV_QUERY', { ...key, needExp: 200, equip: artifact(601, 90) });
  pass(1000);
  // Empties the record of messages, so that tests see only their own.
  sent();
});

/** The cells of a list, in their order. */
const cellsIn = (node: Sprite): Sprite[] => (node.name === 'GridBg' ? [node] : node.children.flatMap(cellsIn));

/** Puts so many pieces of an item of the bag in, by its place there. */
async function put(place: number, count = 1): Promise<void> {
  tap(cellsIn(panel.ui.panelItems)[place]);
  await settle();
  // The count dialog stays away when the tap took an item out or all four places were full.
  if (!BaoWuChoosePanel.instance.inStage()) return;
  pass(500);
  BaoWuChoosePanel.instance.ui.numberStep1.setCount(count);
  tap('btnSure');
  pass(300);
}

test('four kinds of food go in, each adds what it is worth, and they are sent by their numbers', async () => {
  await put(4, 3);
  await put(3, 2);
  // Three of item 155 at 10 and two of item 154 at 100 make 230.
  expect(texts(panel.ui.txtExp)).toEqual(['230/200']);
  await put(0);
  await put(1);
  // Two artifacts have filled the last places, so the third is refused.
  await put(2);
  expect(texts()).toContain('最多只能放入4种材料');
  // Out again, from the list and from its place.
  await put(0);
  // The last place holds artifact 502. With 501 already out, the sum is back at 230.
  tap(panel.ui.slot3);
  expect(texts(panel.ui.txtExp)).toEqual(['230/200']);
  // Item 155 went in first, yet 154 leads, as ids are sorted.
  const fed = ['CG_SHENQI_UPLV_DO', { ...key, equipIDList: [154, 155], equipCntList: [2, 3] }];
  // A second tap feeds nothing, unless no answer comes.
  for (const time of [0, 0, 5100]) {
    pass(time);
    tap(panel.ui.btnUp);
  }
  expect(sent()).toEqual([fed, fed]);
});

test('an artifact rises when it is enough, what was too much comes back, and the last level is the end', async () => {
  const feed = async (count: number) => {
    await put(3, count);
    tap(panel.ui.btnUp);
  };
  // One piece brings 100 of the 200 needed, so the name stays the same.
  await feed(1);
  receive('GC_SHENQI_UPLV_DO', key);
  expect(texts(panel.ui.txtOld)).toEqual(['宝物501']);
  receive('GC_SHENQI_UPLV_QUERY', { ...key, needExp: 100, equip: artifact(601, 90) });
  // Now 200 meets a need of 100, and the artifact takes the name of the announced piece.
  await feed(2);
  receive('GC_SHENQI_UPLV_DO', { ...key, equip: [{ id: 115, cnt: 3 }] });
  await settle();
  expect([RewardCommonPanel.instance.inStage(), texts(panel.ui.txtOld), panel.inStage()]).toEqual([true, ['宝物601'], true]);
  RewardCommonPanel.instance.close();
  // The next piece is marked full, so reaching it closes the panel.
  receive('GC_SHENQI_UPLV_QUERY', { ...key, needExp: 200, equip: artifact(701, 90, 1) });
  await feed(2);
  receive('GC_SHENQI_UPLV_DO', key);
  expect(panel.inStage()).toBe(false);
});

test('in the local world an artifact keeps what it was fed, and rises when it is enough', async () => {
  const { session, ask } = await enter('feeder');
  const [{ hero }] = strongest(session);
  // Puts a piece of the first grade in the artifact's place, 6.
  session.state(Roster).change(session, hero.index, { gear: { 6: 26101 } });
  const own = { heroID: hero.id, heroIndex: hero.index };
  const need = async () => (await ask('CG_SHENQI_UPLV_QUERY', own)).GC_SHENQI_UPLV_QUERY.needExp;
  expect(await need()).toBe(200);
  await ask('CG_SHENQI_UPLV_DO', { ...own, equipIDList: [154], equipCntList: [1] });
  // 100 of 200 is fed: the need halves and the piece stays.
  expect([await need(), hero.gear[6]]).toEqual([100, 26101]);
  const { GC_SHENQI_UPLV_DO: fed } = await ask('CG_SHENQI_UPLV_DO', { ...own, equipIDList: [154], equipCntList: [2] });
  // 200 more leaves 100 too much, which returns as 10 jade, and the piece moves on by 100.
  expect([hero.gear[6], fed.equip.map(({ id, cnt }) => [id, cnt])]).toEqual([26201, [[115, 10]]]);
});
