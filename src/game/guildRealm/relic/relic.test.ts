/*
 * Plays the relic through its real panels, with hand-made server answers in place of a server.
 * `layer` delivers an answer, `tapCell` taps, `pass` lets time go by, and the requests sent since
 * the last look are compared. Time matters throughout: cells are drawn late, refuse hasty taps,
 * and things need a while to fly. RelicData is shared by all tests and is therefore partly reset
 * before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { goOnTo, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import '../UnionTerrHandler';
import type { Partly } from '../../../../server/session';
import type { ServerFields } from '../../../generated/net/fields';
import { Alert, PanelManager, RewardCommonPanel } from '../../../ui';
import { features } from '../../features';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { CellState } from './cells';
import { FamilyMjAutoManage } from './FamilyMjAutoManage';
import { FamilyMjTreasure } from './FamilyMjTreasure';
import { MjFightAutoPanel } from './MjFightAutoPanel';
import { RelicData } from './RelicData';

const grid = FamilyMjTreasure.instance;
const { DARK, LIT, EMPTY, GATE, STAIRS, STAMINA, STRONGBOX, UNLOCKED, SHOP, ITEM, INTRUDER } = CellState;

type Layer = Partly<ServerFields['GC_UNION_TERR_RELIC_QUERY']>;
/**
 * The maximum is 100, so each number is a percentage of life.
 */
const heroes = (...life: number[]) => life.map((hp, i) => ({ id: 405010 + i, index: i + 1, hp, hpMax: 100, lv: 1 }));
/**
 * By default a whole first layer with one healthy hero; `told` replaces single fields, the cells
 * too. Ids count from 1.
 */
const layer = (states: number[], told: Layer = {}) =>
  receive('GC_UNION_TERR_RELIC_QUERY', {
    flag: 0,
    layer: 1,
    relicTiLi: 9,
    heroList: heroes(100),
    gridList: states.map((status, i) => ({ id: i + 1, status })),
    ...told,
  });
const names = () => sent().map(([name]) => name);

/**
 * Waits until the cells are drawn, then throws away the requests made so far, so that a test sees
 * only its own.
 */
async function explore(...states: number[]): Promise<void> {
  await open(grid, () => layer(states));
  pass(1000);
  sent();
}

/**
 * Map items count from 0: place 1 is the cell with the id 2.
 */
async function tapCell(place: number): Promise<void> {
  tap(grid.ui[`mapItem${place}` as 'mapItem0']);
  await settle();
}

// Without this the cell tapped last in one test could start a flight in the next.
beforeEach(
  () => void Object.assign(RelicData, { curLayer: 0, ruinsLevelMsg: [], levelChangeAry: [], curLevelID: 0, curLevelStatus: 0 }),
);

test('what a tap on a cell tells and asks', async () => {
  const cases: [state: number, toast: string, turns: boolean][] = [
    [DARK, '你只能翻开亮色格子', false],
    [EMPTY, '', false],
    [LIT, '', true],
    [GATE, '需要战胜守关雕像获得钥匙后方可进入下一层', true],
    [STRONGBOX, '需要战胜守关雕像获得钥匙后方能开启宝箱', true],
  ];
  // The leading 0 is a status of no known kind; it shifts the cases so that case i lies at map
  // item i + 1.
  await explore(0, ...cases.map(([state]) => state));
  for (const [i, [, toast, turns]] of cases.entries()) {
    await tapCell(i + 1);
    // Idle cells ask nothing, while the gate and the strongbox give their note and ask all the
    // same.
    expect([names(), toast === '' || texts().includes(toast)]).toEqual([turns ? ['CG_UNION_TERR_RELIC_TURN'] : [], true]);
  }
  // A second tap in haste on the same cell is none.
  pass(3000);
  // Taps at 0, 500 and 700 ms. The gate at place 4 refuses for 600 ms, so two count; the lit cell
  // at place 3 refuses for 3000 ms, so one does.
  const tapThrice = async (place: number) => {
    await tapCell(place);
    pass(500);
    await tapCell(place);
    pass(200);
    await tapCell(place);
    return names().length;
  };
  // What a lit cell hides comes to light first.
  expect([await tapThrice(4), await tapThrice(3)]).toEqual([2, 1]);
  // The battle with an intruder begins at once.
  layer([0, INTRUDER]);
  pass(1000);
  expect(await tapThrice(1)).toBe(1);
});

test('the stairs ask about what is left behind: things first, then what is unexplored', async () => {
  // An item and a lit cell are both left, yet only the question about the item may come.
  await explore(0, 0, STAIRS, ITEM, LIT);
  await open(Alert.instance, () => tapCell(2));
  expect(texts()).toContain('您还有道具未拾取，确定进入下一层？');
  tap('btnCancel');
  expect(names()).toEqual([]);
  layer([0, 0, STAIRS, EMPTY, LIT]);
  // Also outlasts the 600 ms in which the stairs take no second tap.
  pass(1000);
  await open(Alert.instance, () => tapCell(2));
  expect(texts()).toContain('当前还有未探索的区域，此时离开可能会造成损失？');
  tap('btnConfirm');
  expect(names()).toEqual(['CG_UNION_TERR_RELIC_TURN']);
  // Nothing is left behind now, so the tap goes down without a question.
  layer([0, 0, STAIRS, EMPTY, EMPTY]);
  pass(1000);
  await tapCell(2);
  expect(names()).toEqual(['CG_UNION_TERR_RELIC_TURN']);
});

test('without a team the line-up comes first; an update changes single cells, and the team only with its own flag', async () => {
  layer([LIT], { heroList: [] });
  expect([sent().map(([name, fields]) => [name, fields.combatType]), grid.inStage()]).toEqual([
    [['CG_COMBAT_POS_QUERY', 24]],
    false,
  ]);
  expect(ZZTeamShapePanel.instance.curCombatType).toBe(24);

  await explore(LIT, LIT);
  // Flag 1 leaves the team alone: the hero with 1 life in the answer must not replace the one with
  // 100. The id 99 has no cell in the layer and is dropped.
  layer([], {
    flag: 1,
    gridList: [
      { id: 2, status: ITEM },
      { id: 99, status: ITEM },
    ],
    heroList: heroes(1),
  });
  expect([RelicData.ruinsLevelMsg.map(({ status }) => status), RelicData.heroDataAry[0].hp]).toEqual([[LIT, ITEM], 100]);
  // Flag 2 brings news of the team without replacing the cells.
  layer([], { flag: 2, heroList: heroes(50, 0) });
  expect(RelicData.heroDataAry.map(({ hp }) => hp)).toEqual([50, 0]);
  expect(grid.ui.imgLife1.width).toBe(46);
});

test('monsters are met only while the player is still at their cell', async () => {
  const show = vi.fn();
  Object.assign(features, { MonsterDialog: { show, inStage: () => false } });
  await explore(0, CellState.MONSTERS, LIT);
  const meet = () => receive('GC_UNION_TERR_RELIC_MONSTER', { heroList: heroes(1) });
  await tapCell(1);
  await tapCell(2);
  // The monsters were tapped at id 2, but the last tap was at id 3, so they are not met.
  meet();
  expect(show).not.toHaveBeenCalled();
  // Longer than the 600 ms guard, so the second tap on the monsters counts.
  pass(700);
  await tapCell(1);
  meet();
  expect(show).toHaveBeenCalledOnce();
  // They may have waited in the dark.
  await tapCell(2);
  // The last meeting has cleared the noted place, so the cell tapped last is taken for theirs.
  meet();
  expect(show).toHaveBeenCalledTimes(2);
  // Nor do they come up over what the player has gone on to.
  await tapCell(1);
  await goOnTo(MjFightAutoPanel.instance);
  meet();
  expect(show).toHaveBeenCalledTimes(2);
});

test('healing flies to the hurt before they recover, and brings the newest news of them', async () => {
  await explore(CellState.HEALING, CellState.HEALING);
  const life = () => grid.ui.imgLife1.width;
  // No cell was tapped, so nothing flies and the bar changes at once: 92 * 0.25 = 23.
  layer([], { flag: 2, heroList: heroes(25) });
  expect(life()).toBe(23);
  await tapCell(1);
  layer([], { flag: 2, heroList: heroes(50) });
  // The picture is still on its way and the old life is seen; after 900 ms it has arrived.
  pass(700);
  expect(life()).toBe(23);
  pass(200);
  expect(life()).toBe(46);

  await tapCell(1);
  layer([], { flag: 2, heroList: heroes(75) });
  // The flight for 75 has used up the start, so this answer is shown immediately.
  layer([], { flag: 2, heroList: heroes(100) });
  expect(life()).toBe(92);
  // When that flight arrives it reads the newest heroes, and the bar does not fall back to 69.
  pass(900);
  expect(life()).toBe(92);
});

test('when the exploration ends, the relic closes with its dialogs, and the guild comes back', async () => {
  await explore(LIT);
  await open(MjFightAutoPanel.instance);
  const realm = (isEnd: number) => receive('GC_UNION_TERR_QUERY', { isEnd, leftTime: 60 });
  // Not every value of `isEnd` closes the relic: 4 leaves it open, 2 ends it.
  realm(4);
  expect(grid.inStage()).toBe(true);
  realm(2);
  expect([grid.inStage(), MjFightAutoPanel.instance.inStage(), names()]).toEqual([false, false, ['CG_UNION_QUERY']]);
});

test('who leaves the relic at once is not brought back by the answer to his last turn', async () => {
  await explore(0, LIT);
  await tapCell(1);
  tap('btnClose');
  // An update with flag 2 is what a turn brings. Only the whole layer further down may open the
  // panel again.
  layer([], { flag: 2, gridList: [{ id: 2, status: EMPTY }] });
  await settle();
  expect(grid.inStage()).toBe(false);
  await open(grid, () => layer([EMPTY]));
});

test('who comes back from a battle finds the relic, or the guild when nobody explores any more', () => {
  const comeBack = (isEnd: number) => {
    receive('GC_UNION_TERR_QUERY', { isEnd, leftTime: 90 });
    PanelManager.open(134);
    return names();
  };
  // Only the first of the three states leads back into the relic.
  expect([1, 2, 3].map(comeBack)).toEqual([['CG_UNION_TERR_RELIC_QUERY'], ['CG_UNION_QUERY'], ['CG_UNION_QUERY']]);
});

test('the explorer turns one cell after the other, a line at a time, and sums up what he finds', async () => {
  await explore(SHOP, STAMINA, LIT, STAIRS);
  const explorer = FamilyMjAutoManage.instance;
  await open(MjFightAutoPanel.instance);
  tap('btnStart');
  const turned = () => sent().map(([, { gridId }]) => gridId);
  const found = (cnt: number, desc: string, status = 0) =>
    receive('GC_UNION_TERR_RELIC_TURN_AUTO', { items: cnt ? [{ id: 111, name: '丹', cnt }] : [], desc, status });
  pass(500);
  // The shop at id 1 is passed over, as its kind is not one that the explorer turns.
  expect(turned()).toEqual([2]);
  layer([SHOP, EMPTY, LIT, STAIRS]);
  // The bar in the text divides it into two lines of the log.
  found(5, '一|二');
  // The next turn is not yet due after 1500 ms, but has gone out by 1700.
  pass(1500);
  expect(turned()).toEqual([]);
  pass(200);
  expect(turned()).toEqual([3]);
  // Status 1 ends the run, which brings up the button to complete it.
  found(3, '三', 1);
  pass(1500);
  expect(texts(MjFightAutoPanel.instance.ui.panelLog).map(text => text.trim())).toEqual([
    '进入遗迹1层',
    '一',
    '二',
    '获得丹x5',
    '三',
    '获得丹x3',
  ]);
  const { panelRewards, btnComplete } = MjFightAutoPanel.instance.ui;
  // Both finds have the same id and are added up: 5 + 3 = 8.
  expect([texts(panelRewards), btnComplete.visible]).toEqual([['8'], true]);
  await open(RewardCommonPanel.instance, () => tap('btnComplete'));

  // On the third layer nothing is left when only what others may open is there; a closed dialog ends the run.
  layer([EMPTY, UNLOCKED], { layer: 3 });
  explorer.start();
  pass(1000);
  expect([sent(), explorer.canShopBuy]).toEqual([[], false]);
  layer([LIT], { layer: 3 });
  explorer.start();
  // Closed before the first turn is due, so none may go out although a lit cell is there.
  MjFightAutoPanel.instance.close();
  pass(1000);
  expect(sent()).toEqual([]);
});
