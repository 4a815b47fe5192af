/*
 * Plays the campaign screens from the outside: taps buttons, feeds in server answers, moves the
 * clock and checks which messages go out and what is displayed. Most tests begin with march, which
 * opens the campaign and puts a known state in place of the local server's. The tests share one
 * login, the panel instances and the Hero, so the hooks drop old messages and let timers run out
 * between them.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Global, Hero, RoleAttr } from '../../core';
import { timer } from '../../engine';
import { CenterBroadcast, OrderOpenLogic } from '../../ui';
import './BattleHandler';
import '../battle/CombatHandler';
import '../city/BusinessHandler';
import { BoxPanel } from './BoxPanel';
import { ZhengZhanPanel } from './ZhengZhanPanel';
import { ZzArmyTipsPanel } from './ZzArmyTipsPanel';
import { ZzHangPanel } from './ZzHangPanel';
import { ZzSdRewardPanel } from './ZzSdRewardPanel';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

const campaign = ZhengZhanPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Takes the messages sent since the last look and keeps those that fight or heal. Reading empties
 * the record, so each call tells only what is new. A param is appended even when it is empty:
 * 'CG_COMBAT_BEGIN ' with its trailing space is a boss fight that is watched, 'CG_COMBAT_BEGIN 1'
 * one that runs unseen.
 */
const fights = () =>
  sent().flatMap(([name, { param }]) =>
    /HANG_FIGHT|COMBAT_BEGIN|HUIFU/.test(name) ? [param === undefined ? name : `${name} ${param}`] : [],
  );

/**
 * By default the player stands at 12-3 with 100 fit soldiers and 25 injured against 80. The given
 * fields replace whole entries: a monster of { army: 101 } has neither body nor power.
 */
const state = (fields: object = {}) =>
  receive('GC_BATTLE_QUERY', {
    nowBattleID: 12,
    nowStateID: 3,
    mapName: '黄沙渡',
    bg: 1,
    body: '910001|920001|930001|940001',
    attack: [{ body: '405010' }],
    monster: { body: '900001', army: 80, power: 5000 },
    atkArmy: [{ id: 1, product: 14, num: 100, injured: 25, body: '920001' }],
    ...fields,
  });

beforeAll(async () => {
  await logIn();
  await open(campaign, () => campaign.show());
  campaign.close();
});

beforeEach(() => {
  toast.mockClear();
  sent();
});

afterEach(() => {
  // The automatic fight goes off first, so that the timers which run out in the next ten seconds
  // do not start another round.
  campaign.setAutoFightBtnStatu(false);
  Hero.monthCard = false;
  pass(10_000);
  timer.clearAll(campaign);
});

async function march(fields?: object): Promise<void> {
  await open(campaign, () => campaign.show());
  // The local server answers the opening too. Its state has to be in before the test's own one, or
  // it would overwrite it.
  await settle();
  state(fields);
  // Drops what the opening itself has sent, so that a test sees only its own messages.
  sent();
}

test('a boss is challenged once, and again when no battle has come of it', async () => {
  await march({ nowStateID: 6, atkArmy: [] });
  tap('btnBattle');
  // The second start, right after the tap, must send nothing, and the button is hidden meanwhile.
  campaign.startFight();
  expect([fights(), campaign.ui.btnBattle.visible]).toEqual([['CG_COMBAT_BEGIN '], false]);
  // No battle has come within nine seconds, so the wait is given up and the same boss can be
  // challenged again.
  pass(9000);
  tap('btnBattle');
  expect(fights()).toEqual(['CG_COMBAT_BEGIN ']);
});

// The local server answers as well: its own boss is not reached by these.
test.each<[string, object, string[], string | undefined]>([
  ['the boss', { nowStateID: 6 }, ['CG_COMBAT_BEGIN '], undefined],
  ['the boss without soldiers', { nowStateID: 6, atkArmy: [] }, ['CG_COMBAT_BEGIN '], undefined],
  ['enough room for boxes', { lootBoxCnt: 99 }, ['CG_BATTLE_HANG_FIGHT'], undefined],
  ['no room for boxes', { lootBoxCnt: 100 }, [], '宝箱已满,快去开启宝箱吧！'],
  ['no soldiers', { atkArmy: [] }, ['CG_BATTLE_HANG_FIGHT'], undefined],
])('%s', async (_, fields, expected, notice) => {
  await march(fields);
  tap('btnBattle');
  // Only the first notice counts, and undefined means that there was none. The limit lies between
  // the rows with 99 and 100 boxes.
  expect([fights(), toast.mock.calls[0]?.[0]]).toEqual([expected, notice]);
});

test('one fight at a time, and what it takes is told', async () => {
  await march();
  expect(texts(campaign.ui.imgMapInfo)).toEqual(['黄沙渡', '第12-3关']);
  tap('btnBattle');
  tap('btnBattle');
  expect([fights(), toast.mock.calls]).toEqual([['CG_BATTLE_HANG_FIGHT'], [['正在战斗中。。。']]]);
  receive('GC_BATTLE_HANG_FIGHT', { total: 10, reward: [{ id: 101, icon: 101, cnt: 500 }] });
  // The loss of 10 leaves 90 of the 100 soldiers, and the enemy is down to 0. Just over five
  // seconds after the answer the next state is asked for.
  pass(4550);
  expect([campaign.ui.txtSelfArmyPower.text, campaign.ui.txtEnemyArmyPower.text]).toEqual(['90', '0']);
  pass(550);
  expect(sent().some(([name]) => name === 'CG_BATTLE_QUERY')).toBe(true);
});

test('too few soldiers lead to the barracks, until there are enough', async () => {
  // One more than the 100 soldiers at hand, so the tap opens the hint instead of a fight.
  await march({ monster: { army: 101 } });
  await open(ZzArmyTipsPanel.instance, () => tap('btnBattle'));
  expect(fights()).toEqual([]);
  // News of the army makes the campaign ask for its state once. Only that state, with 80 foes
  // again, closes the hint.
  receive('GC_BUSINESS_ARMY_QUERY', {});
  expect(sent().map(([name]) => name)).toEqual(['CG_BATTLE_QUERY']);
  state();
  expect(ZzArmyTipsPanel.instance.inStage()).toBe(false);
});

test('the automatic fight counts those whom it has healed', async () => {
  Hero.monthCard = true;
  const monster = { army: 110 };
  await march({ monster });
  tap('btnAutoFight');
  // The 100 fit soldiers fall short of 110, so only the healing is sent. With the 25 healed the
  // next state reports 125, and the fight follows.
  expect([fights(), campaign.getAutoFightBtnStatu()]).toEqual([['CG_BUSINESS_ARMY_HUIFU'], true]);
  state({ monster, atkArmy: [{ num: 125 }] });
  expect(fights()).toEqual(['CG_BUSINESS_ARMY_HUIFU', 'CG_BATTLE_HANG_FIGHT']);
});

test('with a month card the army fights on by itself, also unseen, until a boss withstands it', async () => {
  Hero.monthCard = true;
  await march();
  tap('btnAutoFight');
  expect(fights()).toEqual(['CG_BUSINESS_ARMY_HUIFU', 'CG_BATTLE_HANG_FIGHT']);
  receive('GC_BATTLE_HANG_FIGHT', {});
  // From here on the panel is closed, yet the next state still starts a fight, now with the param
  // 1 for unseen.
  campaign.close();
  pass(5100);
  state({ nowStateID: 6 });
  expect(fights()).toEqual(['CG_COMBAT_BEGIN 1']);
  // The same boss after a fight means that it was lost. Nothing more is sent and the automatic
  // fight ends, or it would run against him forever.
  state({ nowStateID: 6 });
  expect([fights(), campaign.getAutoFightBtnStatu()]).toEqual([[], false]);
});

test('an answer that does not come keeps neither the next fight nor other pop-ups waiting', async () => {
  await march();
  campaign.startFight();
  sent();
  pass(9000);
  campaign.startFight();
  expect(fights()).toEqual(['CG_BATTLE_HANG_FIGHT']);
  // This announces an answer that never comes. The pop-up behind it has to wait, but for nine
  // seconds at most.
  ZzHangPanel.instance.show();
  const next = { open: vi.fn() };
  OrderOpenLogic.push(next, OrderOpenLogic.ZZ);
  expect(next.open).not.toHaveBeenCalled();
  pass(9000);
  expect(next.open).toHaveBeenCalledOnce();
});

test('a raise of the idle income is told in plain words', async () => {
  const itemJinbi = { id: 101 };
  const itemGreenExp = { id: 124 };
  const itemExp = { id: 103 };
  receive('GC_BATTLE_REWARD_UP', { itemJinbi, itemGreenExp, itemExp, jinbiOld: 96, jinbiNew: 108 });
  await settle();
  // ZzRewardUpPanel waits 300 ms before it looks whether anything is in the way, so 400 is just
  // enough.
  pass(400);
  expect(texts(Global.broadcastLayer).join('')).toContain('96/分钟->108/分钟');
});

test('idle income is collected once: the second answer would be empty', async () => {
  await march();
  await open(ZzHangPanel.instance, () => {
    tap('btnHang');
    tap('btnHang');
  });
  expect(sent().filter(([name]) => name === 'CG_BATTLE_HANG_GET')).toHaveLength(1);
});

test('a sweep is paid for once a tap; one that was refused can be asked for again', () => {
  const { instance: gains } = ZzSdRewardPanel;
  gains.sweep();
  gains.sweep();
  // No gains have come, only this message, and it ends the wait. Of the three sweeps the second
  // alone is swallowed.
  receive('GC_BAG_NORMB', {});
  gains.sweep();
  expect(sent().map(([name]) => name)).toEqual(['CG_BATTLE_MOPUP_FIGHT', 'CG_BATTLE_MOPUP_FIGHT']);
});

test('at most ten boxes are opened at once; the first kind that is there is chosen', async () => {
  // The gains of the tests before may still be on their way.
  await settle();
  ZzSdRewardPanel.instance.close();
  await open(BoxPanel.instance, () => BoxPanel.instance.show());
  // Each argument is the count of one kind, starting with kind 1, whose item id is 954. The bonus
  // box 956 is therefore of kind 3, which the picture at the end of the test confirms.
  const boxes = (...counts: number[]) =>
    receive('GC_BUSINESS_ARMY_LOOTBOX_QUERY', {
      pro: 30,
      tolpro: 200,
      getBox: [{ box: { id: 956 } }],
      lootBox: counts.map((cnt, i) => ({ id: i + 1, box: { id: 954 + i, cnt } })),
    });
  boxes(0, 0, 25, 0, 7);
  sent();
  // Kind 3 is the first that is not empty, and of its 25 boxes ten go. The second tap sends
  // nothing until the new counts arrive; after that all 7 of kind 5 are opened, being fewer than
  // ten.
  tap('btnOpenBox');
  tap('btnOpenBox');
  boxes(0, 0, 25, 0, 7);
  tap('box5');
  tap('btnOpenBox');
  expect(sent()).toEqual([
    ['CG_BUSINESS_ARMY_LOOTBOX_USE', { id: 3, cnt: 10 }],
    ['CG_BUSINESS_ARMY_LOOTBOX_USE', { id: 5, cnt: 7 }],
  ]);
  expect(BoxPanel.instance.ui.imgNextBox.skin).toContain('baoxiang3.png');
});

test('the bar fills through a new level to what the player has now', async () => {
  const exp = (level: number, now: number, max: number) => {
    Hero.setAttrValue(RoleAttr.LEVEL, level);
    Hero.setAttrValue(RoleAttr.EXP, now);
    Hero.setAttrValue(RoleAttr.EXP_MAX, max);
  };
  const panel = ZzHangPanel.instance;
  exp(12, 60, 100);
  // Notes level 12 with 60/100. The attributes change before the answer here, so the panel has to
  // begin with the noted values and not with the present ones.
  panel.show('3小时');
  exp(13, 80, 200);
  // A rate of 100 a minute gives 9/5s, and a next VIP rate of -1 leaves that line empty.
  await open(panel, () => receive('GC_BATTLE_HANG_GET', { jinbi: 100, nextVipAddRate: -1 }));
  expect([panel.ui.txtLv.text, panel.ui.txtIcon1.text, panel.ui.txtNextVip.text]).toEqual(['等级: 12', '9/5s', '']);
  pass(1600);
  expect([panel.ui.txtLv.text, panel.ui.txtBar.text]).toEqual(['Lv13', '80/200']);
  // A maximum of 0 stands for the highest level: the bar then names that instead of a number.
  exp(13, 80, 0);
  panel.close();
  panel.show();
  await open(panel, () => receive('GC_BATTLE_HANG_GET', {}));
  expect(panel.ui.txtBar.text).toBe('80/已满级');
});
