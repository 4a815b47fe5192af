/*
 * Tests the dungeon's screens from the player's side. Most tests feed made-up server messages
 * through receive, move the time on with pass, and compare what was sent and what is visible; the
 * last one logs in and plays against answers from a server. The panels are shared single
 * instances, so a test has to leave them in a state from which the next one can open them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, goOnTo, logIn, open, pass, receive, sent, settle, tap, wait } from '../../../test/harness';
import { pointer } from '../../engine';
import { HeroSimple, ItemData } from '../../net';
import { Alert, CenterBroadcast, CommonBuyPanel, PanelDefine, PanelManager, RapidScrollView, RewardCommonPanel } from '../../ui';
import { HeroData } from '../hero/HeroData';
import '../battle/CombatHandler';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { potionFor } from './AutoRun';
import { DiLaoPanel } from './DiLaoPanel';
import { DiLaoTeamPanel } from './DiLaoTeamPanel';
import { DilaoBoxPanel } from './DilaoBoxPanel';
import { DilaoTipPanel } from './DilaoTipPanel';
import '../roleSystem/RoleSystemHandler';
import './DilaoHandler';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

const panel = DiLaoPanel.instance;
const loot = RewardCommonPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Takes the messages out while reading them, so a second look tells only what came since.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
const asked = () => sent().map(([name]) => name);

/**
 * Full life is 100, so hp can be read as percent.
 */
const hero = (index: number, hp = 100, isFight = 0) => ({
  heroSimple: { index, id: 405010, body: '405010', hp, hpMax: 100 },
  isFight,
  mp: 50,
  maxMp: 100,
});
/**
 * The usual state, with a hurt hero in front, one of each potion, two of each charm and quick
 * fighting on. Tests name only what differs.
 */
const state = {
  coolTime: 3600,
  id: 4,
  diff: 1,
  hpItem: [330, 331, 332].map(id => ({ id, cnt: 1 })),
  bufferItem: [333, 334, 335].map(id => ({ item: { id, cnt: 2 }, maxCnt: 10 })),
  heroList: [hero(1, 90, 1), hero(2)],
  monsterList: [{ heroSimple: { body: '900001' } }],
  isQuickFight: 1,
};
type Changes = Parameters<typeof receive<'GC_DILAO_QUERY'>>[1];
/**
 * Changes replace whole fields: a new heroList drops both of the usual heroes.
 */
const tell = (changes: Changes = {}) => receive('GC_DILAO_QUERY', { ...state, ...changes });

/** As the server tells of a fight. */
function fought(ret: number, changes: Changes = {}, result: Parameters<typeof receive<'GC_DILAO_FIGHT_RESULT'>>[1] = {}): void {
  // A lost fight and one that was merely held both come as result 2; the difference between them,
  // 0 or 2, is told by ret in the last message.
  receive('GC_DILAO_FIGHT_RESULT', { result: ret === 1 ? 1 : 2, ...result });
  tell(changes);
  receive('GC_COMBAT_FINISH', { data: { type: 6, ret, panelIDs: [7] } });
}

/** Has seen what he got, if anything. */
function seen(): number {
  const count = loot.inStage() ? loot.ui.panel.children.length : 0;
  if (loot.inStage()) loot.close();
  return count;
}

async function enter(changes: Changes = {}): Promise<void> {
  await open(panel, () => tell(changes));
  pass(100);
  // Throws away what opening has asked for, so that the tests count their own requests alone.
  sent();
}

async function run(): Promise<void> {
  await enter();
  tap('btnStopAuto');
  // Stands for the server's answer to the team that the first tap has sent.
  tell();
  tap('btnStopAuto');
  pass(1100);
  // Exactly two requests: the team saved, then a fight begun. Reading them also clears them for
  // the test that follows.
  expect(asked()).toEqual(['CG_COMBAT_POS_UPDATE', 'CG_COMBAT_BEGIN']);
}

beforeEach(() => {
  toast.mockClear();
});

// Each row gives the share of life, the counts of the three potions, and the index of the one to
// drink. With one of each, 15 percent calls for the third potion, 20 percent for the second and 80
// percent for none. The last row has just two potions and gets none, even at 10 percent.
test.each([
  [0.15, [0, 2, 0], 1],
  [0.15, [1, 1, 1], 2],
  [0.2, [1, 1, 1], 1],
  [0.6, [0, 5, 5], undefined],
  [0.6, [1, 0, 0], 0],
  [0.8, [1, 1, 1], undefined],
  [0.1, [1, 1], undefined],
])('with %f of his life, and %j potions', (life, counts, drunk) => {
  const potions = counts.map(cnt => Object.assign(new ItemData(), { cnt }));
  // For undefined the index becomes -1, which no array holds, so the expected value is undefined
  // too.
  expect(potionFor(Object.assign(new HeroSimple(), { hp: 100 * life, hpMax: 100 }), potions)).toBe(potions[drunk ?? -1]);
});

test('a fight is asked for once, and the cover falls also when no answer comes', async () => {
  await enter();
  tap('btnFight');
  // The second tap meets the cover over the screen, and the error names it.
  expect(() => tap('btnFight')).toThrow('boxMask');
  await wait(() => panel.ui.sp1.role?.action === 'stand', 100);
  expect(asked()).toEqual(['CG_COMBAT_BEGIN']);
  // No answer has been given to the request, so time alone must lift the cover.
  pass(7000);
  expect([panel.ui.boxMask.visible, panel.ui.btnFight.disabled]).toEqual([false, false]);
});

test('loot is shown when the fight was skipped; a battle that is played tells it at its end', async () => {
  await enter();
  const items = [{ id: 101, cnt: 5 }];
  fought(1, {}, { items });
  await settle();
  expect(seen()).toBe(1);
  // With quick fighting off, the same items must wait in BattleEndPanel and not pop up at once.
  tell({ isQuickFight: 0 });
  receive('GC_DILAO_FIGHT_RESULT', { result: 1, items });
  await settle();
  expect([seen(), BattleEndPanel.instance.items.length]).toEqual([0, 1]);
});

test('a run goes from fight to fight, passes merchants by, and tells all loot at its end', async () => {
  await run();
  // Three wins but two kinds of item: 101 comes twice and must be added up, hence the 2 that is
  // seen at the end.
  for (const id of [101, 112, 101]) fought(1, {}, { items: [{ id, cnt: 5 }] });
  // Brackets the pause between fights: nothing may be asked after 900, and the next fight must be
  // asked for by 1100.
  pass(900);
  expect(asked()).toEqual([]);
  pass(200);
  expect(asked()).toEqual(['CG_COMBAT_BEGIN']);

  fought(1, { id: 5 }, { type: 2, shopItem: [{ index: 4, item: { id: 112 }, zuanshi: 9 }] });
  expect([panel.ui.btnShoper.visible, panel.ui.sp2.body]).toEqual([true, '']);
  // The pause at a merchant is about twice as long. By 1900 he has gone, and by 2100 the next
  // fight is asked for.
  pass(1900);
  expect([asked().includes('CG_COMBAT_BEGIN'), panel.ui.btnShoper.visible]).toEqual([false, false]);
  pass(200);
  expect(asked()).toEqual(['CG_COMBAT_BEGIN']);
  // While the run goes on, no loot may interrupt it.
  expect(seen()).toBe(0);

  fought(0);
  await settle();
  expect([seen(), panel.ui.boxMask.visible, panel.ui.btnFight.disabled]).toEqual([2, false, false]);
  pass(3000);
  expect(asked()).toEqual([]);
});

test('a run stops at a monster that holds out ten times', async () => {
  await run();
  for (let i = 1; i <= 10; i++) {
    fought(2);
    pass(1100);
    // Nine fights without a winner are each followed by another; after the tenth the run gives up
    // and the cover falls.
    expect(asked()).toEqual(i < 10 ? ['CG_COMBAT_BEGIN'] : []);
  }
  expect(panel.ui.boxMask.visible).toBe(false);
});

test('where the hero in front has fallen, the run sends another one; with the last it ends with the result', async () => {
  await run();
  // The first hero has no life left while the second is whole, so the run has to send number 2
  // forward by itself.
  fought(2, { heroList: [hero(1, 0), hero(2)] });
  pass(1100);
  expect(sent().filter(([name]) => name.startsWith('CG_DILAO'))).toEqual([['CG_DILAO_UPDATE_FIGHT', { pos: 2 }]]);
  // Now both are down and ret is 0: the result opens, and a run can no longer be started.
  fought(0, { heroList: [hero(1, 0), hero(2, 0)] });
  await settle();
  expect([BattleEndPanel.instance.inStage(), panel.ui.btnStopAuto.disabled, panel.ui.txtFallen.visible]).toEqual([
    true,
    true,
    true,
  ]);
  pass(3000);
  expect(asked()).toEqual([]);
});

test('a run ends with the day: it does not go on with the next team', async () => {
  await run();
  // One second is left of the day, so the dungeon closes during the pause before the next fight.
  fought(1, { coolTime: 1 }, { items: [{ id: 101, cnt: 5 }] });
  pass(2100);
  await settle();
  // The panel has closed, yet the loot gathered by then is still shown.
  expect([panel.inStage(), seen()]).toEqual([false, 1]);
  // A fresh entry must not wake the old run.
  await enter();
  pass(3000);
  expect(asked()).toEqual([]);
});

test('when the day ends, the potion that is being explained goes with the dungeon', async () => {
  await enter({ coolTime: 2 });
  const { instance: tip } = DilaoTipPanel;
  await open(tip, () => tap(panel.ui.hpItem1));
  pass(3000);
  expect([panel.inStage(), tip.inStage()]).toEqual([false, false]);
});

test('the chain is cleared', async () => {
  // The server sends -1 as diff once the last formation is beaten, and then no monsters.
  await enter({ diff: -1, monsterList: [] });
  const { ui } = panel;
  expect([ui.txtDiff.text, ui.boxAllPass.visible, ui.btnFight.disabled, ui.btnStopAuto.disabled]).toEqual([
    '定军山',
    true,
    true,
    true,
  ]);
});

test('a merchant sells once; the goods that he leaves are listed by tiers', async () => {
  await enter();
  const shopItem = [{ index: 4, item: { id: 112 }, zuanshi: 9, zhekou: 85 }];
  fought(1, {}, { type: 1, shopItem });
  pass(600);
  tap('btnShoper');
  await settle();
  pass(500);
  sent();
  tap(CommonBuyPanel.instance.ui.btnSure);
  // The tier and the index of the offer are what is sent, not the id of the item.
  expect(sent()).toEqual([['CG_DILAO_SHOP_BUY', { type: 1, index: 4 }]]);
  receive('GC_DILAO_SHOP_CNTS', { cnts: [1, 0, 0] });
  receive('GC_DILAO_SHOP_BUY', {});
  expect(sent()).toEqual([['CG_DILAO_SHOP_CNTS', {}]]);
  // Once he has sold, the merchant leaves and the monster of the last state takes his place again.
  expect([panel.ui.btnShoper.visible, panel.ui.sp2.body]).toEqual([false, '900001']);

  const shop = DilaoBoxPanel.instance;
  // Goes through it twice, because the second opening on the same tab must ask again, which rests
  // on the reset when the box closes.
  for (const _ of 'ab') {
    await open(shop, () => shop.show());
    expect(sent()).toContainEqual(['CG_DILAO_SHOP_QUERY', { type: 1 }]);
    // An answer for another tier than the open one must leave the shelves empty.
    receive('GC_DILAO_SHOP_QUERY', { type: 2, list: shopItem });
    expect(shop.ui.listPanel.array).toHaveLength(0);
    receive('GC_DILAO_SHOP_QUERY', { type: 1, list: shopItem });
    expect(shop.ui.listPanel.array).toHaveLength(1);
    receive('GC_DILAO_SHOP_QUERY', { type: 1 });
    shop.close();
  }
});

const team = DiLaoTeamPanel.instance;
/**
 * Presses in the middle of the figure and moves in two halves before letting go.
 */
const drag = (from: string, dx: number) => {
  const { x, y, width, height } = find(from).boundsIn(team.ui);
  pointer.down(x + width / 2, y + height / 2);
  for (const share of [0.5, 1]) pointer.move(x + width / 2 + dx * share, y + height / 2);
  pointer.up(x + width / 2 + dx, y + height / 2);
};

test('five heroes are chosen, and lead themselves as far as they can', async () => {
  await logIn('rider');
  const enterWithoutTeam = () => PanelManager.open(PanelDefine.PANEL_ID_7);
  enterWithoutTeam();
  // He leaves for another screen while the request is under way; the late answer must not pull him
  // into the choice of a team.
  await goOnTo(DilaoBoxPanel.instance);
  expect(team.inStage(), 'he has gone on before the answer has come').toBe(false);
  DilaoBoxPanel.instance.close();
  enterWithoutTeam();
  await settle();
  pass(500);
  // The same order as in the panel's list, so first and second are cells 0 and 1.
  const [first, second] = HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);
  const cell = (index: number) => team.ui.heroPanel.getComponent(RapidScrollView)!.getItemListByIndex(index)![0];
  tap('btnSave');
  expect(told()).toEqual(['至少上阵一个英雄']);
  tap(cell(0));
  tap(cell(1));
  pass(1000);
  // The first and third places are 250 apart, so the strongest hero lands on the third.
  drag('role1', 250);
  tap('btnSave');
  await settle();
  pass(500);
  sent();
  // With two of five chosen the panel asks first, and declining must send nothing.
  tap(Alert.instance.ui.btnCancel);
  expect(sent()).toEqual([]);
  pass(1000);
  // Takes out the strongest, who was dragged there. The second strongest alone stays, in place 2.
  tap('role3');
  // Cell 0 fills place 1, and cells 2, 3 and 4 fill places 3 to 5. The strongest two thus stand
  // first in the saved text, and cell 5 finds no room.
  for (const index of [0, 2, 3, 4]) tap(cell(index));
  tap(cell(5));
  expect(told()).toEqual(['出战队伍已满']);
  tap('btnSave');
  const [[, saved]] = sent();
  expect(String(saved.bagIndex).split('|').slice(0, 2).map(Number)).toEqual([first.index, second.index]);

  await settle();
  await settle();
  expect([panel.inStage(), team.inStage()]).toEqual([true, false]);
  // They know half the way.
  expect(seen()).toBeGreaterThan(0);
  pass(500);
  tap('btnStopAuto');
  await wait(() => BattleEndPanel.instance.inStage());
  expect(panel.ui.txtFallen.visible).toBe(true);
});
