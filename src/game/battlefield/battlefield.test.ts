/*
 * Plays the battlefield through its real panels: taps and presses go in, and the tests check what
 * is shown, which toasts appear and which messages are sent. Server answers are partly fed in by
 * hand with receive, to reach states and timings that are hard to play to. The panels are single
 * instances and the login is shared, so the tests run in order on one account, and each has to
 * leave behind a state from which the next can start. Most begin with enter, which opens the
 * battlefield and throws away what was said and sent on the way.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { isSeen, logIn, open, pass, press, receive, sent, settle, tap, texts, wait } from '../../../test/harness';
import { CenterBroadcast, CommonBuyPanel } from '../../ui';
import '../campaign/BattleHandler';
import { BattleDataDetailDialog } from '../battle/result/BattleDataDetailDialog';
import '../battle/CombatHandler';
import '../battle/result/BattleDataItem';
import '../battle/result/BattleDataItemItem';
import { ZhengZhanPanel } from '../campaign/ZhengZhanPanel';
import '../city/BusinessHandler';
import '../city/widgets/ProductItem';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import '../roleSystem/RoleSystemHandler';
import { BattleFieldHpItem } from './armies/BattleFieldHpItem';
import { BattlefieldArmyPanel } from './armies/BattlefieldArmyPanel';
import { BattleFieldArmySuccessPanel } from './armies/results';
import { BattlefieldMainPanel } from './BattlefieldMainPanel';
import { BattleFieldMapPanel } from './chapters/BattleFieldMapPanel';
import { PointType } from './pointTypes';
import './GardenBattleHandler';
import { BattlefieldLogPanel } from './log/BattlefieldLogPanel';
import { BattlefieldMonsterPanel } from './points/BattlefieldMonsterPanel';
import { BattlefieldQuickBattlePanel } from './points/BattlefieldQuickBattlePanel';
import { stageText } from './rewards/BattlefieldRankPanel';
import { BattlefieldHelpPanel } from './support/BattlefieldHelpPanel';

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });

const main = BattlefieldMainPanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Taking the calls out of the spy's list means that each call of told returns only the toasts
 * since the last one.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
/**
 * Waits for the units as well as for the map, because the tests look up enemies and the hero right
 * afterwards. The two calls at the end empty the records, so that a test counts only what it
 * causes itself.
 */
const enter = async () => {
  await open(main, () => main.show());
  await wait(() => !main.map.isLoading && main.map.numberedUnits.length > 0, 100);
  told();
  sent();
};
/** The connection's heartbeat may come at any time. */
const names = () => sent().map(([name]) => name);

beforeAll(async () => {
  await logIn();
});

test('from the campaign to the next enemy, whom an army beats before the eyes of the player', async () => {
  await open(ZhengZhanPanel.instance, () => ZhengZhanPanel.instance.show());
  await settle();
  pass(500);
  await open(main, () => tap('btnBaye'));
  await wait(() => main.map.numberedUnits.length > 0, 100);
  const { map, nextFightID } = main;
  const enemy = map.unitOf(nextFightID)!;
  // A press takes a place on the screen, but the enemy's is on the map. The camera is moved first,
  // then the corner of its sight is subtracted: an enemy at 2000 with the sight beginning at 1500
  // is pressed at 500.
  map.camera.lookAt(enemy);
  const { x, y } = map.camera.sight;
  press(enemy.x - x, enemy.y - y);
  await wait(() => BattlefieldMonsterPanel.instance.inStage(), 200);
  pass(500);
  await open(BattlefieldArmyPanel.instance, () => tap('btnBattle'));
  await settle();
  pass(500);
  tap('btnBattle');
  await settle();
  expect([main.ui.boxArmy0.visible, main.ui.boxArmy1.visible]).toEqual([true, false]);
  await wait(() => BattleFieldArmySuccessPanel.instance.inStage(), 500);
  // Victory moves the next enemy on by exactly one, and nothing may be left on the map under the
  // negative number of the one just fought.
  expect([main.nextFightID, map.unitOf(-nextFightID)]).toEqual([nextFightID + 1, null]);
  expect(main.ui.boxArmy0.visible).toBe(false);
  BattleFieldArmySuccessPanel.instance.close();
  main.close();
  await settle();
  expect(ZhengZhanPanel.instance.inStage()).toBe(true);
});

/**
 * An army halfway (5 of 10) from the hero's cell to a point with a troop. It reads the loaded map
 * and its point list, so it can be called only while both are there. The given fields are spread
 * last and replace the defaults.
 */
const line = (id: number, fields = {}) => {
  const { col, row } = main.map.hero!;
  const { posX, posY } = main.pointList.find(({ monsterType }) => monsterType === PointType.TROOP)!;
  const way = { initPosX: col, initPosY: row, posX, posY };
  return { id, ts: 5, totalTs: 10, body: '920001', defBody: '910001', aMaxHp: 100, dMaxHp: 100, ...way, ...fields };
};
const army = (id: number, fields?: object) => receive('GC_GARDEN_BATTLE_FIGHT_LINE', { fightLine: [line(id, fields)] });
/**
 * One digit for each army box, so '1100' means that the first two are visible.
 */
const shown = () => [0, 1, 2, 3].map(i => Number(main.ui[`boxArmy${i}`].visible)).join('');

/**
 * Counts the health bars anywhere below a node, not the node itself. It goes down into every
 * child, so each needs a list of children, even an empty one.
 */
const barsIn = (node: { children: readonly object[] }): number =>
  node.children.reduce<number>(
    (sum, child) => sum + Number(child instanceof BattleFieldHpItem) + barsIn(child as typeof node),
    0,
  );

test('armies that are told of before the map is there are drawn with it, and leave nothing behind', async () => {
  await enter();
  // Built while the map is still open, because line reads the hero and the points from it.
  const fightLine = [line(14), line(15)];
  const crowd = main.map.numberedUnits.length;
  main.close();
  main.open();
  // Sent without waiting after open, so the armies are known before the map is. No box may show
  // until the map is there, then both have to.
  receive('GC_GARDEN_BATTLE_FIGHT_LINE', { fightLine });
  expect(shown()).toBe('0000');
  await wait(() => shown() === '1100', 100);
  // A message without any lines must change nothing: both armies stay.
  receive('GC_GARDEN_BATTLE_FIGHT_LINE', {});
  expect([shown(), main.map.numberedUnits.length]).toEqual(['1100', crowd]);

  sent();
  // The second box belongs to the second line, so recalling it has to name 15.
  tap('boxArmy1');
  await settle();
  pass(500);
  tap('btnConfirm');
  expect(sent()).toEqual([['CG_GARDEN_BATTLE_FIGHT_LINE_DEL', { product: 15 }]]);
  await settle();

  // It has arrived before the client's army has.
  army(16);
  // The server reports the fight as over while the client's army is still on its way. Its box and
  // the two bars have to stay until the march has been shown to its end, and be gone 3 seconds
  // later.
  army(16, { ts: 0, result: 2, aDelHp: 100 });
  expect([shown(), barsIn(main.map)]).toEqual(['1000', 2]);
  pass(3000);
  expect([shown(), barsIn(main.map)]).toEqual(['0000', 0]);
});

test('another chapter is drawn without the armies of the last one', async () => {
  await enter();
  army(14);
  expect(shown()).toBe('1000');
  tap('imgBefore');
  await settle();
  await wait(() => main.map.mapID === 10001 && !main.map.isLoading, 100);
  // The earlier chapter is finished, so it has no next enemy and its number is 0.
  expect([shown(), main.nextFightID, main.ui.txtBefore.text, main.ui.txtNowPlan.text]).toEqual(['0000', 0, '初始章节', '100%']);
  expect(main.map.numberedUnits.every(({ id }) => id > 0)).toBe(true);
  pass(600);
  // Goes back to chapter 10002, which later tests count on: the one about the great map expects
  // the second chapter to be the current one.
  tap('imgAfter');
  await wait(() => main.map.mapID === 10002 && !main.map.isLoading, 100);
});

test('the enemies ahead wait, and the first chapter has no quick battles until it is finished', async () => {
  await enter();
  const { hero } = main.map;
  // Relative to the next enemy: the one behind it is refused with a toast and nothing is asked,
  // while the next one and one already beaten are asked about. Three rounds therefore leave a
  // single toast.
  for (const [id, asked] of [
    [main.nextFightID + 1, []],
    [main.nextFightID, ['CG_GARDEN_BATTLE_MONSTER_DEATIL']],
    [main.nextFightID - 1, ['CG_GARDEN_BATTLE_MONSTER_DEATIL']],
  ] as const) {
    // Setting the target and calling touchObj stands for the hero's arrival, without walking him
    // there.
    hero!.target = main.map.unitOf(id);
    main.touchObj(hero!);
    expect(names()).toEqual(asked);
  }
  expect(told()).toEqual(['请先打败眼前的敌人']);
  await settle();
  BattlefieldMonsterPanel.instance.close();
  // The finish is needed in the first chapter only: 99 percent of 10001 is refused and 100 is
  // enough, while 10002 may ask even at 0.
  for (const [mapID, progress, asked] of [
    [10001, 99, []],
    [10001, 100, ['CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY']],
    [10002, 0, ['CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY']],
  ] as const) {
    Object.assign(main.nowMap!, { mapID, progress });
    tap('btnQuick');
    expect(names()).toEqual(asked);
    // The answer has to arrive before the panel is closed; otherwise it could open during the next
    // round.
    await settle();
    BattlefieldQuickBattlePanel.instance.close();
    sent();
  }
});

test('what was asked about an enemy opens nothing once the player has left the battlefield', async () => {
  await enter();
  main.close();
  // Both answers come after the panel was closed, as they would on a slow connection.
  receive('GC_GARDEN_BATTLE_MONSTER_DEATIL', { id: 3 });
  receive('GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY', { isEnd: 1 });
  await settle();
  expect(BattlefieldMonsterPanel.instance.inStage() || BattlefieldQuickBattlePanel.instance.inStage()).toBe(false);
});

test('supplies are asked for once when they are due, and none can be bought beyond the limit', async () => {
  await enter();
  receive('GC_GARDEN_BATTLE_ZCL_QUERY', { ZCL: { id: 380, icon: 380, cnt: 3 }, ZCLMaxCnt: 20, ZCLFreshTime: 3 });
  expect([main.ui.txtCount.text, main.ui.txtCountDown.text]).toEqual(['3/20', '00:00:03']);
  // The countdown stands at 3 seconds. After 2.1 nothing may have been asked; after 4 the question
  // must have gone out once, not once per tick, and the countdown is hidden.
  pass(2100);
  expect(names()).toEqual([]);
  pass(1900);
  expect([names(), main.ui.imgCountDown.visible]).toEqual([['CG_GARDEN_BATTLE_ZCL_QUERY'], false]);
  await settle();
  await open(CommonBuyPanel.instance, () =>
    receive('GC_GARDEN_BATTLE_BUY_ZCL_QUERY', { price: 20, curBuyCnt: 20, maxBuyCnt: 20 }),
  );
  pass(500);
  sent();
  // 20 of 20 are bought already, so the tap is refused by the client and no message goes out.
  tap('btnSure');
  expect([names(), toast.mock.lastCall]).toEqual([[], ['今日购买次数已用完']]);
});

/**
 * An army as the server describes it: num is its soldiers, status 1 means that it is away, and a
 * cdTime above 0 that it is still recovering.
 */
const entry = (product: number, num: number, status = 0, cdTime = 0) => ({
  army: { product, num, name: '', lv: 1 },
  status,
  cdTime,
});
/**
 * They differ in job and camp, so that a limit can let one come and refuse the other.
 */
const heroes = [
  { id: 1, job: 1, camp: 3, zhandouli: 50 },
  { id: 2, job: 2, camp: 4, zhandouli: 50 },
];

// The columns are the armies, the limit, the index of the marked box (-1 for none), the toast and
// whether a fight begins. In a limit the first number is the kind and the others are its values: 1
// names the allowed jobs, 2 a refused camp, 3 the sole allowed camp. With [1, 2] the hero of job 1
// is refused, with [1, 1, 2] both may come. In the first case 14 is away, 15 is empty and 16
// recovers, which leaves 17 at index 3.
test.each([
  ['the first that is free', [entry(14, 9, 1), entry(15, 0), entry(16, 9, 0, 60), entry(17, 9)], [], 3, '', true],
  [
    'else the first with soldiers',
    [entry(14, 9, 1), entry(15, 0), entry(16, 9, 0, 60), entry(17, 0)],
    [],
    0,
    '部队已被派遣',
    false,
  ],
  ['two jobs in a limit', [entry(14, 9)], [1, 1, 2], 0, '', true],
  ['one job in a limit', [entry(14, 9)], [1, 2], 0, '只能上阵枪', false],
  ['a camp that may not come', [entry(14, 9)], [2, 4], 0, '不能上阵群雄', false],
  ['a camp that alone may come', [entry(14, 9)], [3, 4], 0, '只能上阵群雄', false],
  ['nobody at all, but a way to the barracks', [entry(14, 0)], [], -1, '', false],
] as const)('an army to send: %s', async (_, atkArmy, teamLimit, chosen, refusal, isSent) => {
  await enter();
  const panel = BattlefieldArmyPanel.instance;
  await open(panel);
  await settle();
  receive('GC_GARDEN_BATTLE_POS_DEATIL', { atkArmy: [...atkArmy], defenceList: heroes, teamLimit: [...teamLimit] });
  const { boxArmy1, boxArmy2, boxArmy3, boxArmy4 } = panel.ui;
  expect([boxArmy1, boxArmy2, boxArmy3, boxArmy4].findIndex(box => isSeen(box.imgSelect))).toBe(chosen);
  sent();
  told();
  tap('btnBattle');
  // An empty refusal stands for no toast at all. The last case has neither a toast nor a fight.
  expect([told(), names().includes('CG_COMBAT_BEGIN')]).toEqual([refusal ? [refusal] : [], isSent]);
  await settle();
});

test('whoever taps twice to heal an army does not send it off', async () => {
  await enter();
  await open(BattlefieldArmyPanel.instance);
  await settle();
  const tell = (cdTime: number) =>
    receive('GC_GARDEN_BATTLE_POS_DEATIL', { atkArmy: [entry(14, 9, 0, cdTime)], defenceList: heroes, teamLimit: [] });
  tell(50);
  tap('btnHurt');
  // The army recovers between the two taps, so the second one meets a battle button. It must do
  // nothing at first and work again after 600 ms.
  tell(0);
  sent();
  tap('btnBattle');
  expect(names()).toEqual([]);
  pass(600);
  tap('btnBattle');
  expect(names()).toContain('CG_COMBAT_BEGIN');
  await settle();
});

test('the army that the player has chosen stays chosen when another recovers, and while he changes his line-up', async () => {
  await enter();
  const panel = BattlefieldArmyPanel.instance;
  await open(panel);
  await settle();
  const tell = () =>
    receive('GC_GARDEN_BATTLE_POS_DEATIL', { atkArmy: [entry(14, 9), entry(15, 9), entry(16, 9, 0, 60), entry(17, 9)] });
  const { boxArmy1, boxArmy2, boxArmy3, boxArmy4 } = panel.ui;
  const chosen = () => [boxArmy1, boxArmy2, boxArmy3, boxArmy4].findIndex(box => isSeen(box.imgSelect));
  tell();
  tap('boxArmy4');
  // The same list once more: army 14 would be the first free one, yet the player's choice at index
  // 3 has to survive the update.
  tell();
  expect(chosen()).toBe(3);
  await open(ZZTeamShapePanel.instance, () => tap('btnBuZhen'));
  ZZTeamShapePanel.instance.close();
  await settle();
  tell();
  expect(chosen()).toBe(3);
  panel.close();
  // Opening the panel afresh forgets the choice, and the first free army is marked again.
  await open(panel, () => panel.show());
  tell();
  expect(chosen()).toBe(0);
  panel.close();
});

test('two friends lend their heroes one right after the other; two taps on one let him stay', async () => {
  const panel = BattlefieldHelpPanel.instance;
  await open(panel);
  panel.ui.btnType.selectedIndex = 1;
  await settle();
  const tell = () => receive('GC_GARDEN_BATTLE_HELP_USE_QUERY', { heroList: [{ friendUuid: 'a' }, { friendUuid: 'b' }] });
  tell();
  await settle();
  const [first, second] = [0, 1].map(i => panel.ui.listPanel2.getCell(i)!.find('btnSend')!);
  sent();
  // After each tap the server's list still names both friends, so the list alone cannot tell that
  // the first has been asked. The second tap on him must send nothing, while the other friend goes
  // through at once.
  for (const button of [first, first, second]) {
    tap(button);
    tell();
  }
  expect(sent()).toEqual(['a', 'b'].map(selectUuid => ['CG_GARDEN_BATTLE_HELP_USE_DO', { selectUuid }]));
  await settle();
  panel.close();
});

test('quick battles: as many as a hundred, the highest numbers first', async () => {
  await enter();
  const panel = BattlefieldQuickBattlePanel.instance;
  const point = (battleID: number, canSaodangCnt: number, isCanSaodang = 1) => ({ battleID, canSaodangCnt, isCanSaodang });
  // The list comes in parts, and without isEnd the panel has to stay closed and keep what it has
  // got.
  receive('GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY', { list: [point(3, 5), point(9, 60), point(2, 9, 0)] });
  await settle();
  expect(panel.inStage()).toBe(false);
  await open(panel, () => receive('GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY', { isEnd: 1, list: [point(5, 30), point(4, 20)] }));
  await settle();
  sent();
  told();
  tap('btnQuick');
  expect(told()).toEqual(['尚未选择速战对象']);
  // From the top: 9 brings 60 and 5 brings 30, together 90. Point 4 would make 110, over the
  // hundred, and the choice ends there, although the 5 of point 3 would still fit. Point 2 may not
  // be fought this way.
  tap('btnAll');
  tap('btnQuick');
  expect(sent()).toEqual([['CG_GARDEN_BATTLE_SAODANG_DO_BATCH', { battleIDList: [9, 5] }]]);
  await settle();
});

test('the great map leads to open chapters only', async () => {
  await enter();
  const panel = BattleFieldMapPanel.instance;
  await open(panel, () => tap('btnShowMap'));
  await settle();
  const { item0, item1, item2, item3 } = panel.ui;
  expect([item0, item1, item2, item3].map(item => item.txtProgress.text)).toEqual(['100%', `${main.nowMap!.progress}%`, '', '']);
  sent();
  told();
  tap(item2.imgIcon);
  expect([told(), panel.inStage()]).toEqual([['地图未解锁'], true]);
  // The map had been moved towards the current chapter; this brings the first one back into sight
  // for the tap.
  panel.ui.imgMap.x = 0;
  tap(item0.imgIcon);
  // Closing the panel sends the general query, and it does so before the change of chapter is
  // asked for.
  const changes = sent().filter(([name]) => /MAP_CHANGE|_QUERY$/.test(name));
  expect(changes).toEqual([
    ['CG_GARDEN_BATTLE_QUERY', {}],
    ['CG_GARDEN_BATTLE_MAP_CHANGE', { mapID: 10001 }],
  ]);
  await wait(() => main.map.mapID === 10001, 100);
});

test('own battles are told from the last one on, with their details where both sides are known', async () => {
  await enter();
  const panel = BattlefieldLogPanel.instance;
  await open(panel, () => tap('btnLog'));
  expect(main.ui.btnLog.visible).toBe(false);
  pass(200);
  panel.ui.btnMainType.selectedIndex = 1;
  await settle();
  const side = [{ name: '云中君' }];
  // Only the second record has both sides, so it alone can offer details, and it is the later one,
  // so it must be listed first.
  const recordList = [
    { ts: 100, desc: '先' },
    { ts: 300, desc: '后', isWin: 1, self: side, target: side, result: [{ pos: 1, hurt: 5 }] },
  ];
  receive('GC_GARDEN_BATTLE_RECORD_PERSON', { recordList });
  // The two descriptions are single characters, which picks them out from the other texts of the
  // list.
  expect(texts(panel.ui.listPanel2).filter(text => /^.$/.test(text))).toEqual(['后', '先']);
  await open(BattleDataDetailDialog.instance, () => tap('btnLine'));
  expect(BattleDataDetailDialog.instance.isWin).toBe(true);
  BattleDataDetailDialog.instance.close();
  tap('btnShouqi');
  pass(200);
  expect([panel.inStage(), main.ui.btnLog.visible]).toEqual([false, true]);
});

// Fifteen points make a stage and both numbers count from 1, so 14 is still 1-15 and 15 is 2-1.
test.each([
  [0, '1-1'],
  [14, '1-15'],
  [15, '2-1'],
  [29, '2-15'],
])('whoever has taken %i points is at %s', (value, text) => expect(stageText(value)).toBe(text));
