/*
 * Plays the line-up editor from outside: server messages are fed in, nodes are tapped or dragged,
 * and the messages sent and the notices shown are compared. The tests share one editor and one
 * list of heroes, sorted by strength, so that a hero is named by rank, counted from 1, with 0 for
 * an empty place. Logging in must come first, since the heroes are read from the player's data.
 * Time moves only when a test passes it, so steps that take time need a wait before the next
 * check.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { find, logIn, mute, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { features, Global } from '../../core';
import { Handler, pointer, stage, timer } from '../../engine';
import { HeroSimple } from '../../net';
import { CenterBroadcast, type DataHero, LoadingPanel, RapidScrollView } from '../../ui';
import { QunYingJJPanel } from '../arena/local/QunYingJJPanel';
import { BattleData } from '../battle/formation/BattleData';
import '../battle/CombatHandler';
import { HeroData } from '../hero/HeroData';
import { PetSelectPanel } from './PetSelectPanel';
import { describeStars, readConditions } from './starConditions';
import { ZZTeamShapePanel } from './ZZTeamShapePanel';

// The first time all figures are drawn.
vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

const editor = ZZTeamShapePanel.instance;
const toast = vi.spyOn(CenterBroadcast, 'show');
/**
 * Splicing empties the record, so a call gives only the notices since the last one.
 */
const told = () => toast.mock.calls.splice(0).map(([text]) => text);
const combats = () => sent().filter(([name]) => name.startsWith('CG_COMBAT'));
/**
 * The names are dropped but nothing is filtered by them: an empty result means that no combat
 * message at all went out, not merely no update.
 */
const updates = () => combats().map(([, { bagIndex, helpIndex }]) => [bagIndex, helpIndex]);

/** The strongest first, as the list has them. */
let heroes: DataHero[] = [];
/**
 * Looked up by identity, so the hero must be the very object that the list holds; a copy would not
 * be found.
 */
const cell = (hero: DataHero) => {
  const list = editor.ui.scroll.getComponent(RapidScrollView)!;
  return list.getItemListByIndex(list.getListData().indexOf(hero))![0];
};
const indexes = (...places: number[]) => places.map(place => (place ? heroes[place - 1].index : 0)).join('|');
/**
 * A 0 gives no entry but still counts as a place: team(1, 2, 0, 3) fills the positions 1, 2 and 4.
 */
const team = (...places: number[]) => ({
  netList: places.flatMap((place, i) => (place ? { pos: i + 1, bagIndex: heroes[place - 1].index } : [])),
});

beforeAll(async () => {
  await logIn();
  heroes = HeroData.getTeamHeros().sort((a, b) => b.zhandouli - a.zhandouli);
});

// Reading takes the entries out, so what an earlier test left behind cannot be counted in the next
// one.
beforeEach(() => {
  told();
  sent();
});

/** Until all who have been put into the line-up stand there. */
async function leap(): Promise<void> {
  // Two passes, because work that settles in between can start timers of its own.
  pass(2000);
  await settle();
  pass(2000);
}

/** The editor as the server opens it, all heroes in their places. */
async function edit(combatType: number, data: object): Promise<void> {
  // Must be set before the answer arrives: the editor does not open for a type other than its
  // current one.
  editor.curCombatType = combatType;
  await open(editor, () => receive('GC_COMBAT_POS_QUERY', { data: { op: 1, combatType, ...data } }));
  await leap();
  expect(LoadingPanel.instance.inStage()).toBe(false);
}

function drag(from: string, dx: number, dy: number): void {
  // The bounds are relative to the stage while the pointer counts from the screen, hence stage.y
  // is added to the top.
  const { x, y, width, height } = find(from).boundsIn(stage);
  const left = x + width / 2;
  const top = y + height / 2 + stage.y;
  pointer.down(left, top);
  pointer.move(left + dx / 2, top + dy / 2);
  pointer.move(left + dx, top + dy);
  pointer.up(left + dx, top + dy);
  pointer.leave();
}

test('heroes come and go by taps, change places by dragging, and are sent as they stand', async () => {
  await edit(7, { list: [team(1, 2, 0, 3)], isAttack: 1 });
  // An empty place is held as -1, so that the camps keep their positions.
  expect(BattleData.camparr).toEqual([heroes[0].camp, heroes[1].camp, -1, heroes[2].camp, -1, -1]);
  tap('grid2');
  // Tapping the cell of a hero who already stands takes him out, just as tapping his place does.
  tap(cell(heroes[0]));
  expect(BattleData.camparr).toEqual([-1, -1, -1, heroes[2].camp, -1, -1]);
  tap(cell(heroes[4]));
  await leap();

  const { grid1, grid4, grid6 } = editor.ui.field;
  const dx = grid6.x - grid1.x;
  const dy = grid6.y - grid1.y;
  // Beside the place by just too much, then by just not.
  drag('grid1', dx + 50, dy);
  // The sum comes to grid6.x - grid4.x + 49, so this drag aims at the sixth place too. At 50
  // beside it the hero went back; at 49 he is taken in.
  drag('grid4', dx + grid1.x - grid4.x + 49, dy + grid1.y - grid4.y);
  // Let go where there is no place, the hero stays: the fifth strongest is still sent at position
  // 1.
  drag('grid1', 0, -150);
  tap('btnChallange');
  expect(combats()).toMatchObject([
    ['CG_COMBAT_POS_UPDATE', { combatType: 7, bagIndex: indexes(5, 0, 0, 0, 0, 3), helpIndex: '0|0|0|0|0|0' }],
    ['CG_COMBAT_BEGIN', { combatType: 7, param: '' }],
  ]);
  expect(editor.inStage()).toBe(false);

  // With isNext the line-up is not sent again; only the beginning of the fight is.
  editor.onStartBattle(true, true);
  expect(combats().map(([name]) => name)).toEqual(['CG_COMBAT_BEGIN']);
});

test('nothing is left of the last enemy where there is none', async () => {
  const heros = [1, 2, 3, 4, 5, 6].map(pos => ({ pos, body: '405010', camp: 4 }));
  editor.curCombatType = 5;
  // Six enemies arrive for type 5. The editor then opens for type 7 without any message about a
  // defence, so whatever still shows would be theirs.
  receive('GC_COMBAT_POS_DEFEND_QUERY', { targetInfo: [{ heros, zhandouli: 1000 }] });
  await edit(7, { list: [team(1)] });
  const { btnZFTarget, numZDLTarget, tgrid1 } = editor.ui.field;
  expect([btnZFTarget.skin, numZDLTarget.text, tgrid1.visible]).toEqual([expect.stringContaining('zhenfa0'), '0', false]);
  editor.close();
});

test('the best are found without copies, and within the limits', async () => {
  await edit(7, { combatDesc: '只许骑兵上阵', teamLimit: [ZZTeamShapePanel.LIMITTYPE_TARGET_JOB, 3] });
  tap('btnSave');
  // A hero of another job is turned away with the server's own text from combatDesc, not a general
  // one.
  tap(cell(heroes.find(({ job }) => job !== 3)!));
  expect(told()).toEqual(['每个队伍至少需要1个武将', '只许骑兵上阵']);
  tap('btnYijianShangzhen');
  tap('btnSave');
  const [[text]] = updates() as string[][];
  const chosen = text.split('|').map(index => HeroData.getGridDataByIndex(Number(index))!);
  expect(chosen.map(({ job }) => job)).toEqual([3, 3, 3, 3, 3, 3]);
  // Six different values of fatherID mean that no hero stands beside another version of himself.
  expect(new Set(chosen.map(({ fatherID }) => fatherID)).size).toBe(6);
});

test('the arena warns of a defence that is weaker than the army, until a better one is saved', async () => {
  const arena = QunYingJJPanel.instance;
  const warns = () => {
    pass(1100);
    return arena.ui.redDefence.visible;
  };
  // Without op this message only tells the army's line-up; it is the measure for the defence
  // below.
  receive('GC_COMBAT_POS_QUERY', { data: { teamType: 1, list: [team(1, 2)] } });
  await open(arena);
  expect(warns()).toBe(false);
  // One hero against the army's two makes the defence weaker. Adding the second makes both equal,
  // and that is enough to end the warning.
  await edit(3, { teamType: 3, list: [team(1)] });
  tap('btnSave');
  expect(warns()).toBe(true);
  await edit(3, { teamType: 3, list: [team(1)] });
  tap(cell(heroes[1]));
  tap('btnSave');
  expect(warns()).toBe(false);
});

test('teams are edited one by one and sent together; nobody stands in two of them', async () => {
  await edit(11, { list: [team(1), team(2)] });
  expect(texts(editor.ui.spTeam3)).toEqual(['第1队', '第2队']);
  tap(cell(heroes[1]));
  expect(told()).toEqual(['该武将或同名武将已在其他队伍上阵']);
  tap('btnNextTeam');
  pass(3000);
  tap(cell(heroes[2]));
  tap('btnSave');
  // Both teams go out in one string although only the second was open at the end. For this type a
  // comma follows the second team as well, leaving the third part empty.
  expect(updates()).toEqual([[`${indexes(1, 0, 0, 0, 0, 0)},${indexes(2, 3, 0, 0, 0, 0)},`, '']]);

  await edit(10, { list: [team(1), team(2), team(3)] });
  tap('item2');
  pass(3000);
  tap('btnSave');
  expect(updates()).toEqual([[[1, 2, 3].map(place => indexes(place, 0, 0, 0, 0, 0)).join(), '']]);

  // Teams 2 and 3 are empty here, so saving shows the notice and sends nothing.
  await edit(10, { list: [team(1)] });
  tap('item2');
  tap('btnSave');
  expect([updates(), told()]).toEqual([[], ['每个队伍至少需要1个武将']]);
});

test('heroes may be lent, and stand apart in what is sent', async () => {
  const lent = Object.assign(new HeroSimple(), {
    index: heroes[0].index,
    id: 1,
    fatherID: heroes[0].fatherID,
    body: heroes[0].body,
  });
  // The list of lent heroes comes before the line-up, which names them by helpIndex alone. The
  // lent one has the fatherID of the player's strongest, so that one is refused later on.
  receive('GC_COMBAT_POS_HELP_LIST', { combatType: 66, isFirst: 1, heros: [{ ...lent }] });
  await edit(66, { isAttack: 1, isQuick: 1, list: [{ netList: [{ pos: 2, helpIndex: lent.index }] }] });
  expect(Global.IsQuickBattle).toBe(true);
  tap(cell(heroes[0]));
  expect(told()).toEqual(['该武将或同名武将已上阵']);
  // The line-up came with isQuick 1; this tap turns it off, and the update carries 0.
  tap('rbtnSkip');
  tap('btnSave');
  expect(combats()).toMatchObject([
    ['CG_COMBAT_POS_UPDATE', { bagIndex: '0|0|0|0|0|0', helpIndex: `0|${lent.index}|0|0|0|0`, isQuick: 0 }],
  ]);
});

test('the loading screen does not stay when the line-up cannot be shown, or is put away at once', async () => {
  editor.close();
  // Only the next call of open does nothing; after that the real method is back for the other
  // tests.
  vi.spyOn(editor, 'open').mockImplementationOnce(() => {});
  editor.curCombatType = 7;
  receive('GC_COMBAT_POS_QUERY', { data: { op: 1, combatType: 7, list: [team(1)] } });
  await settle();
  pass(200);
  expect([editor.inStage(), LoadingPanel.instance.inStage()]).toEqual([false, false]);

  // The handler may name itself, as its body runs only after the constant is set. Closing waits
  // one frame, so it falls after the editor has reported itself shown.
  const shown = new Handler(null, () => timer.frameOnce(1, shown, () => editor.directClose()));
  editor.pushShowedCallback(shown);
  editor.show(7, '');
  await settle();
  pass(1000);
  // The editor is shared, so a handler left in place would close it in the later tests too.
  editor.popShowedCallback(shown);
  expect([editor.inStage(), LoadingPanel.instance.inStage()]).toEqual([false, false]);
});

test('what was asked for another fight opens nothing, and over a map the line-up stays and fights once', async () => {
  editor.curCombatType = 31;
  receive('GC_COMBAT_POS_QUERY', { data: { op: 1, combatType: 5 } });
  await settle();
  expect(editor.inStage()).toBe(false);
  await edit(31, { list: [team(1)], isAttack: 1 });
  // This type stays open after the start, so the button can be hit again; the second tap must not
  // begin another fight.
  for (let taps = 0; taps < 2; taps++) tap('btnChallange');
  expect(combats().filter(([name]) => name === 'CG_COMBAT_BEGIN')).toHaveLength(1);
  expect(editor.inStage()).toBe(true);
  editor.close();
  // The answer is lost. Much later others only want to know who stands there.
  mute(true);
  // Muted only for the request, so no answer comes. Ten seconds later the request no longer
  // counts, and a message of the same type must not open the editor.
  editor.show(31, '');
  mute(false);
  pass(10_000);
  receive('GC_COMBAT_POS_QUERY', { data: { op: 1, combatType: 31, list: [team(1)] } });
  await settle();
  expect([editor.inStage(), LoadingPanel.instance.inStage()]).toEqual([false, false]);
});

test.each([
  [undefined, [false, false, false], [false, false, false]],
  [1, [true, true, false], [false, false, true]],
  [3, [true, true, true], [false, false, false]],
])('stars of the trial tower, state %s', (starState, lit, isOpen) => {
  // The second text splits at "-" into the pattern and the values 3 and 弓兵, which fill {1} and
  // {2}. Kind 3 is not the one that puts in a hero's name.
  const note = { desc1: '胜利', desc2: '上阵{1}名{2}-3-弓兵', desc3: '{1}回合内-5', param2: [3, 1, 3], starState };
  // An undefined starState is left out by JSON.stringify, so the first row tests a note without
  // that field: no star is lit and none is open.
  const stars = describeStars(readConditions(JSON.stringify(note))!);
  expect(stars.map(({ text }) => text)).toEqual(['胜利', '上阵3名弓兵', '5回合内']);
  expect([stars.map(star => star.isLit), stars.map(star => star.isOpen)]).toEqual([lit, isOpen]);
  expect(readConditions('no conditions')).toBe(null);
});

test('the pet that is chosen comes to the line-up, unless it has been turned into another', async () => {
  await edit(7, { list: [team(1)], moshouBody: 90021 });
  const { selfMoshou } = editor.ui.field;
  await open(PetSelectPanel.instance, () => tap('btnChangePet'));
  expect(texts(find('panelPets'))).toContain('已上阵');
  await settle();
  const [, , , buttons] = PetSelectPanel.instance.ui.panelPets.getComponent(RapidScrollView)!.getItemListByIndex(1)!;
  tap(buttons.childNamed('btnFight')!);
  await settle();
  expect(sent().at(-1)?.[0]).toBe('CG_PET_COMBAT_SET');
  // A second tap would choose the one who lies there now.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  const chosen = selfMoshou.body;
  expect(chosen).not.toBe('90021');
  // An answer for type 5 leaves the pet alone, since the editor shows type 7.
  receive('GC_PET_COMBAT_SET', { combatType: 5, index: 1, petID: 90021 });
  expect(selfMoshou.body).toBe(chosen);
  PetSelectPanel.instance.close();
  // Chosen right before the dialog was closed.
  receive('GC_PET_COMBAT_SET', { combatType: 7, index: 1, petID: 90021 });
  expect(selfMoshou.body).toBe('90021');
  // A huanhuaID marks the pet as turned into another, so the update that follows must not put its
  // plain body back.
  receive('GC_COMBAT_POS_QUERY', { data: { combatType: 7, moshouBody: 90022, huanhuaID: 3 } });
  features.ZZTeamShapePanel!.updateFightPet('90021', 90021);
  expect(selfMoshou.body).toBe('90022');
});
