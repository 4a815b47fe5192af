/*
 * Plays the caves through, partly by clicks and partly by server messages put in by hand, and
 * checks what is shown and what is sent. The tests share one login and one CavePanel, and the
 * first leads the player into a cave, which the later calls of cave.open rely on, so their order
 * matters. Reading sent or told also empties the record, which is why some calls drop the result:
 * the next check then sees new entries only.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { logIn, mute, open, pass, press, receive, sent, settle, tap, texts, wait } from '../../../test/harness';
import { Global } from '../../core';
import { Alert, CenterBroadcast, RewardCommonPanel } from '../../ui';
import { isComingIn } from '../../ui/openEffect';
import { BattleManager } from '../battle/BattleManager';
import '../battle/CombatHandler';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import '../campaign/BattleHandler';
import { ZhengZhanPanel } from '../campaign/ZhengZhanPanel';
import '../city/BusinessHandler';
import { CaveDoorDetailDialog } from './CaveDoorDetailDialog';
import { CaveDoorPanel } from './CaveDoorPanel';
import { CaveEndDialog } from './CaveEndDialog';
import './CaveHandler';
import { CaveMonsterDialog } from './CaveMonsterDialog';
import { CaveNpcDialog } from './CaveNpcDialog';
import { CavePanel } from './CavePanel';
import { CaveQADialog } from './CaveQADialog';
import { CaveTrophyDialog } from './CaveTrophyDialog';

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });

const cave = CavePanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
const told = () => toast.mock.calls.splice(0).map(([text]) => text);

beforeAll(async () => {
  await logIn();
});

test('from the campaign into a cave, through its first scene, to a fight, and back on the same cell', async () => {
  await open(ZhengZhanPanel.instance, () => ZhengZhanPanel.instance.show());
  await open(CaveDoorPanel.instance, () => tap('btnCave'));
  await settle();
  await open(CaveDoorDetailDialog.instance, () => tap(CaveDoorPanel.instance.ui.list.getCell(0)!));
  await open(cave, () => tap('btnEnter'));
  await wait(() => CaveNpcDialog.instance.inStage(), 100);
  expect(cave.map.isLocked).toBe(true);
  // The length of the scene is not known here. Talk is tapped away once its opening effect is
  // over, and after 100 rounds of half a second the loop gives up, so that the check below fails
  // instead of hanging.
  for (let i = 0; i < 100 && cave.map.isLocked; i++) {
    const talk = CaveNpcDialog.instance;
    if (talk.inStage() && !isComingIn(talk.ui)) tap(talk.ui);
    pass(500);
    await settle();
  }
  expect(cave.map.isLocked).toBe(false);

  const scout = cave.map.numberedUnits[0];
  cave.map.camera.lookAt(scout);
  const { x, y } = cave.map.camera.sight;
  // press takes a point on the screen, so the corner of the camera's view is taken off: a scout at
  // x 900 in a view from 600 on is pressed at 300.
  press(scout.x - x, scout.y - y);
  await wait(() => CaveMonsterDialog.instance.inStage(), 100);
  const { col, row } = cave.map.hero!;
  // The sum is 1 for a direct neighbour and 2 for a diagonal one, so the hero has to stop right
  // beside the scout, not on him.
  expect(Math.abs(col - scout.col) + Math.abs(row - scout.row)).toBe(1);
  await settle();
  pass(500);
  await open(BattleEndPanel.instance, () => tap('btnFight'));
  expect([cave.ui.visible, CaveMonsterDialog.instance.inStage()]).toEqual([true, false]);
  sent();
  pass(500);
  tap('btnOK');
  await settle();
  expect(sent().map(([name]) => name)).toContain('CG_CAVE_REENTER');
  await wait(() => !cave.map.isLocked && cave.map.unitOf(scout.id) === null, 100);
  expect([cave.ui.visible, cave.map.hero!.col, cave.map.hero!.row]).toEqual([true, col, row]);
  expect(cave.ui.txtReward1.text).toMatch(/^1\//);
});

test('each step of a scene is answered once, when it has ended', async () => {
  cave.open();
  const [somebody] = cave.map.numberedUnits;
  const { id: objID, col, row } = somebody;
  const beside = cave.map.paths.find(somebody, { col: col + 2, row: row + 2 })!.at(-1)!;
  const here = { startCol: col, startRow: row, endCol: col, endRow: row };
  // Lets the time pass and lists the answers as name and id; messages without an id are left out.
  const answers = (ms: number) => {
    pass(ms);
    return sent().flatMap(([name, { id }]) => (id === undefined ? [] : `${name} ${id}`));
  };
  sent();

  receive('GC_CAVE_OBJ_MOVE', { id: 901, objID, moveType: 1, ...beside, speed: 200 });
  expect([answers(0), cave.map.isLocked]).toEqual([[], true]);
  // The order counts too: camera, touch, then the end of the move.
  expect(answers(5000)).toEqual(['CG_CAVE_CAMERA_SET_OK 901', `CG_CAVE_OBJ_TOUCH ${objID}`, 'CG_CAVE_OBJ_MOVE_OK 901']);
  receive('GC_CAVE_OBJ_MOVE', { id: 902, objID, moveType: 2, col, row });
  // With moveType 2 the camera alone answers, and the map ends up free.
  expect([answers(2000), somebody.col, cave.map.isLocked]).toEqual([['CG_CAVE_CAMERA_SET_OK 902'], col, false]);

  receive('GC_CAVE_OBJ_MOVE', { id: 903, objID: 999, moveType: 1, col, row });
  // No unit has the number 999, yet both answers come at once, so a missing unit does not hold up
  // the scene.
  expect(answers(0)).toEqual(['CG_CAVE_CAMERA_SET_OK 903', 'CG_CAVE_OBJ_MOVE_OK 903']);

  for (const [type, isLocked] of [
    [2, true],
    [4, false],
    [1, false],
  ] as const) {
    receive('GC_CAVE_CAMERA_SET', { id: 910 + type, type, ...here });
    expect([answers(0), cave.map.isLocked]).toEqual([[`CG_CAVE_CAMERA_SET_OK ${910 + type}`], isLocked]);
  }
  receive('GC_CAVE_CAMERA_SET', { id: 913, type: 3, ...here, endCol: col + 3, speed: 300 });
  // Type 3 takes time: no answer after 300 ms, one within the next two seconds.
  expect([answers(300), answers(2000)]).toEqual([[], ['CG_CAVE_CAMERA_SET_OK 913']]);
  receive('GC_CAVE_ROLE_LOCK', { isLock: 2 });
  expect(cave.map.isLocked).toBe(false);

  receive('GC_CVAE_ACTICON_PLAY', { id: 920, objID: 999, action: 'show' });
  receive('GC_CVAE_ACTICON_PLAY', { id: 921, objID, action: 'show' });
  expect([answers(0), answers(4000)]).toEqual([['CG_CVAE_ACTICON_PLAY_OK 920'], ['CG_CVAE_ACTICON_PLAY_OK 921']]);
  receive('GC_CAVE_EFFECT_PLAY', { id: 930, effectID: 10484, effectType: 1, ...here });
  receive('GC_CAVE_EFFECT_PLAY', { id: 931, effectID: 10484, effectType: 2, ...here });
  await settle();
  // Of the two effects just the one of type 1 reports its end.
  expect(answers(6000)).toEqual(['CG_CAVE_EFFECT_PLAY_OK 930']);
  receive('GC_CAVE_TALK_LIST', { id: 940, talkType: 1, displayTime: 900, list: [{ content: '鼓声忽止' }] });
  // A talk of talkType 1 is answered at once, without waiting for its displayTime.
  expect(answers(0)).toEqual(['CG_CAVE_TALK_FINISH 940']);
});

test('actions wait for the end of a battle', () => {
  cave.open();
  const [{ id: objID }] = cave.map.numberedUnits;
  BattleManager.state = BattleManager.STATE_PLAYING;
  Global.IsQuickBattle = false;
  receive('GC_COMBAT_FINISH', { data: { panelIDs: [5020] } });
  sent();
  receive('GC_CVAE_ACTICON_PLAY', { id: 950, objID, action: 'show' });
  receive('GC_CAVE_TALK_LIST', { id: 951, list: [{ content: '快走' }] });
  pass(3000);
  expect([sent(), cave.ui.visible]).toEqual([[], false]);
  BattleManager.state = BattleManager.STATE_STOP;
  cave.resume();
  pass(4000);
  // The panel reports back before the held-up action is played. The talk that came second gets no
  // answer within these four seconds.
  expect(sent()).toEqual([
    ['CG_CAVE_REENTER', { mapID: 1001 }],
    ['CG_CVAE_ACTICON_PLAY_OK', { id: 950 }],
  ]);
});

test('whoever flees from a battle is back in the cave, which goes on', () => {
  cave.open();
  Global.IsQuickBattle = false;
  receive('GC_COMBAT_FINISH', { data: { panelIDs: [5020] } });
  sent();
  BattleManager.endBattle(false);
  expect([cave.ui.visible, sent()[0]]).toEqual([true, ['CG_CAVE_REENTER', { mapID: 1001 }]]);
});

test('the end of the cave waits until the rewards have been seen', async () => {
  cave.open();
  await open(RewardCommonPanel.instance, () => receive('GC_CAVE_ITEM_GET_LIST', { list: [{ id: 101, cnt: 5 }] }));
  // The end arrives while the rewards are still open, so it has to be kept and shown when they are
  // closed.
  receive('GC_CAVE_FINISH', {});
  await settle();
  expect(CaveEndDialog.instance.inStage()).toBe(false);
  await open(CaveEndDialog.instance, () => RewardCommonPanel.instance.close());
  expect(texts(CaveEndDialog.instance.ui)).toContain('大破黄巾');
});

test('a question takes one answer, a search only what suffices', async () => {
  const panel = CaveQADialog.instance;
  // It would go on with its own story.
  mute(true);
  await open(panel, () =>
    receive('GC_CAVE_DATI_QUERY', { id: 5, question: '?', answers: ['甲', '乙'].map((answer, i) => ({ aid: 70 + i, answer })) }),
  );
  sent();
  told();
  expect(texts(panel.ui)).toContain('B：乙');
  expect(panel.ui.btnSelect3.visible).toBe(false);
  // A second click on the same answer takes the choice back, so the button finds nothing chosen
  // and sends nothing.
  for (const name of ['btnSelect2', 'btnSelect2', 'btnAnswer']) tap(name);
  expect([told(), sent()]).toEqual([['您还未选择回复'], []]);
  // Another answer replaces the first one: 甲 has aid 70 + 0, while 乙 would be 71.
  for (const name of ['btnSelect2', 'btnSelect1', 'btnAnswer']) tap(name);
  expect(sent()).toEqual([['CG_CAVE_DATI', { id: 5, aid: 70 }]]);
  const wanted = { id: 6, need: [{ id: 222, name: '仙草', cnt: 3 }] };
  await open(panel, () => receive('GC_CAVE_FIND_ITEM_QUERY', { ...wanted, nowCnt: [2] }));
  tap('btnAnswer');
  expect([told(), sent()]).toEqual([['仙草不足'], []]);
  receive('GC_CAVE_FIND_ITEM_QUERY', { ...wanted, nowCnt: [3] });
  tap('btnAnswer');
  expect(sent()).toEqual([['CG_CAVE_FIND_ITEM_GET', { id: 6 }]]);
  mute(false);
});

// The columns are the title, the fields of the message, the buttons to press after the fight
// button, and the messages expected in order. posTip leads to a question first, unless toPos is
// set too, which leads to the positions query straight away.
test.each([
  ['a quick fight', { canQuick: 1 }, [], ['CG_CAVE_BATTLE_QUICK', 'CG_COMBAT_BEGIN']],
  ['a free place asks first', { canQuick: 1, posTip: 1 }, ['btnConfirm'], ['CG_CAVE_BATTLE_QUICK', 'CG_COMBAT_BEGIN']],
  ['somebody has fallen', { canQuick: 1, posTip: 1, toPos: 1 }, [], ['CG_COMBAT_POS_QUERY']],
  ['no quick fight', {}, [], ['CG_COMBAT_POS_QUERY']],
])('%s', async (_, fields, further, asked) => {
  cave.open();
  await open(CaveMonsterDialog.instance, () => receive('GC_CAVE_MONSTER_LIST', { id: 3, monsterType: 2, ...fields }));
  await settle();
  sent();
  tap('btnFight');
  await settle();
  for (const name of further) {
    expect(sent()).toEqual([]);
    pass(500);
    tap(name);
  }
  expect(sent().map(([name]) => name)).toEqual(asked);
  await settle();
  // The flag is global and would carry over into the next row and the tests after it.
  Global.IsQuickBattle = false;
});

test('whoever is to fight walks no further', () => {
  cave.open();
  const { hero, paths } = cave.map;
  // Three rows down is tried first, then three up, and the first path that is not empty is taken,
  // since one side may be blocked where the hero stands.
  const way = [1, -1].map(step => paths.find(hero!, { col: hero!.col, row: hero!.row + 3 * step })).find(path => path?.length);
  hero!.walk(way!);
  receive('GC_CAVE_MONSTER_LIST', { id: 3, monsterType: 1 });
  expect(hero!.isWalking).toBe(false);
});

test('a trophy shows whom it helps, and one has to be taken', async () => {
  cave.open();
  const panel = CaveTrophyDialog.instance;
  const list = [
    { bufferID: 7, condition: 2, buffTypeIcon: 3, color: 3 },
    { bufferID: 2, condition: 4, color: 6 },
  ];
  await open(panel, () => receive('GC_CAVE_BUFFER_SELECT_LIST', { id: 9, list }));
  await settle();
  // Condition 2 names a job and 4 stands for everybody; the third card has no trophy and is
  // hidden.
  expect([panel.ui.trophy1.txtType.text, panel.ui.trophy2.txtType.text, panel.ui.trophy3.visible]).toEqual(['骑', '全体', false]);
  sent();
  told();
  tap('btnChoose');
  expect([told(), sent()]).toEqual([['您还未选择'], []]);
  tap(panel.ui.trophy2);
  tap(panel.ui.trophy1);
  tap('btnChoose');
  // The last click counts, so bufferID 7 is sent and not 2.
  expect(sent()).toEqual([['CG_CAVE_BUFFER_SELECT', { id: 9, bufferID: 7 }]]);
  // Longer than the flight of 300 ms, after which the dialog closes itself.
  pass(400);
  expect(panel.inStage()).toBe(false);
});

test('a scene that begins before the map is there waits for it', async () => {
  cave.open();
  const { col: bornCol, row: bornRow } = cave.map.hero!;
  // This sets the map up anew, so the camera step that follows finds no map yet and must be kept
  // rather than dropped.
  receive('GC_CAVE_DATAS', { mapID: 1001, mapBinID: 1001, bornCol, bornRow, bornWay: 1, isFirst: 1, isLast: 1 });
  receive('GC_CAVE_CAMERA_SET', { id: 945, type: 3, startCol: 5, startRow: 5, endCol: 8, endRow: 8, speed: 300 });
  sent();
  await wait(() => cave.map.hero !== null, 100);
  pass(2000);
  expect(sent()).toContainEqual(['CG_CAVE_CAMERA_SET_OK', { id: 945 }]);
});

test('the list of caves comes when the server sends it, but not when the player has gone back', async () => {
  const doors = CaveDoorPanel.instance;
  await open(doors, () => receive('GC_CAVE_COPY_LIST', {}));
  doors.close();
  // The panel is closed again before an answer to this opening can arrive; a late list must not
  // bring it back.
  doors.open();
  doors.close();
  await settle();
  expect(doors.inStage()).toBe(false);
});

test('a cave that never comes leads back to the list of all', async () => {
  receive('GC_CAVE_ENTER', { mapID: 9999 });
  await settle();
  expect(cave.inStage()).toBe(true);
  // Sixteen seconds are enough for the panel to give up waiting for the map.
  pass(16_000);
  await settle();
  expect([cave.inStage(), CaveDoorPanel.instance.inStage()]).toEqual([false, true]);
});

test('whoever ends his last adventure and leaves is not called back to the caves', async () => {
  const caves = CaveDoorPanel.instance;
  await open(caves);
  await open(Alert.instance, () => receive('GC_CAVE_COPY_RESET_TIP', { tip: '' }));
  tap('btnConfirm');
  caves.close();
  await settle();
  expect(caves.inStage()).toBe(false);
});
