/*
 * Plays the game through its real screens, with taps and drags for the player and `pass` for the
 * time. `begin` must come first in a test that plays, because it opens the panel at a level and
 * sets the shared `game` that the small getters read. `playOn` then runs a level second by second,
 * with a turn such as `lead` before each. The last tests take the movements, the music and the
 * kept data by themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { random } from '../../../art/kit/picture';
import { open, pass, settle, tap } from '../../../test/harness';
import { Global } from '../../core';
import { Event, type Label, Point, pointer, Sprite, sound, stage } from '../../engine';
import { GameOverUI } from './GameOverUI';
import { GameUI } from './GameUI';
import './game';
import { HeroControl } from './HeroControl';
import { SoundManager } from './SoundManager';
import { StorageData } from './StorageData';
import { TFMainPanel } from './TFMainPanel';
import { Tools_UI } from './Tools_UI';
import { HeroConfig, LevelConfig } from './tables';

const panel = TFMainPanel.instance;
let game: GameUI;
/**
 * A function, as are those below, since `game` has no value until `begin` has run.
 */
const level = () => game.levelControl!;
const places = () => level().pointsHero;
const waiting = () => game.poolHero.filter(hero => hero !== null);
const tip = () => (stage.childNamed('TIPLabel') as Label | null)?.text;

async function begin(number = 1): Promise<void> {
  // Set before the panel opens. `_InitLocaData` runs at the first opening and finds this level
  // either kept or as the field's present value, so it stands in both cases.
  StorageData.CurLevelVal = number;
  panel.dispose();
  await open(panel);
  await settle();
  game = panel.ui.GameUI.getComponent(GameUI)!;
}

/** Carries a hero by his chest to where his feet are to stand. */
function drag(node: Sprite, place: Sprite, aside = 0): void {
  // The middle of a hero's box of 100 × 130; the target below is the middle of its lower edge.
  const from = node.toStage(new Point(50, 65));
  const to = place.toStage(new Point(50 + aside, 130));
  // `toStage` knows nothing of where the stage itself lies, so its offset is added for the
  // pointer.
  pointer.down(from.x, from.y + stage.y);
  pointer.move(to.x, to.y + stage.y);
  pointer.up(to.x, to.y + stage.y);
}

/** Recruits whenever there is money, and sends everybody to a free place. */
function lead(): void {
  // Stops as well when a tap took no money, as with a full bench of fully raised heroes; otherwise
  // it would go on for ever.
  for (let before = 0; StorageData.MoneyVal >= 15 && StorageData.MoneyVal !== before; ) {
    before = StorageData.MoneyVal;
    tap('btn_recruit');
  }
  // `waiting` gives a new list, so heroes may leave the bench during the loop.
  for (const hero of waiting()) {
    const free = level().fieldHero.indexOf(null);
    if (free >= 0) drag(hero.owner, places()[free]);
  }
}

async function playOn(turn: () => void): Promise<void> {
  // Ends when the game screen is hidden. The limit of 300 turns lets a level that never ends fail
  // at the expectations instead of hanging.
  for (let i = 0; i < 300 && panel.ui.GameUI.visible; i++) {
    turn();
    pass(1000);
    await settle();
  }
}

beforeEach(() => {
  // Seeded anew for each test, so its recruits do not depend on which tests ran before.
  vi.spyOn(Math, 'random').mockImplementation(random('siege'));
});

test.each(LevelConfig.map((_, i) => i + 1))('level %i can be held, and leads on to the next', async number => {
  await begin(number);
  await playOn(lead);
  // The last level leads to itself.
  expect([GameOverUI.isWin, StorageData.CurLevelVal]).toEqual([true, Math.min(number + 1, LevelConfig.length)]);
  tap('btn_next_level');
  await settle();
  expect([panel.ui.GameUI.visible, panel.ui.GameOverUI.visible, waiting()]).toEqual([true, false, []]);
  // The next level has its starting money, but nothing moves until a hero is placed.
  expect([StorageData.MoneyVal, level().isRun, level().batchCount]).toEqual([30, false, 0]);
});

test('who lets everybody through has lost, once, and may try the same level again', async () => {
  await begin(3);
  const over = vi.spyOn(SoundManager, 'play');
  // A hero has to stand beside the road, or no soldier would come.
  tap('btn_recruit');
  drag(waiting()[0].owner, places()[5]);
  await playOn(() => {
    // Nobody strikes.
    for (const hero of level().fieldHero) if (hero) hero.attack_interval_timed = -10;
  });
  // Time for a second defeat to be heard, if there were one.
  pass(3000);
  const { err } = SoundManager.SoundConfig;
  expect(over.mock.calls.filter(([config]) => config === err)).toHaveLength(1);
  const { btn_next_level, PlayListUI } = panel.ui;
  expect([level().palyerHP, btn_next_level.visible, StorageData.CurLevelVal]).toEqual([0, false, 3]);
  tap('btn_home');
  expect(PlayListUI.visible).toBe(true);
  // Takes up the level that was lost, the third, with its full hit points.
  tap('game_1');
  await settle();
  expect([PlayListUI.visible, StorageData.CurLevelVal, level().palyerHP]).toEqual([false, 3, LevelConfig[2].hp]);
});

test('who places somebody after the last soldier has fallen does not call the soldiers again', async () => {
  await begin();
  const over = vi.spyOn(SoundManager, 'play');
  await playOn(() => {
    lead();
    // `isRun` is false in a fresh level too, so `batchCount` tells that the waves have begun.
    // Index 6 is the seventh place, which only the first map has.
    if (level().batchCount > 0 && !level().isRun) drag(level().fieldHero[0]!.owner, places()[6]);
  });
  pass(5000);
  const { win } = SoundManager.SoundConfig;
  expect(over.mock.calls.filter(([config]) => config === win)).toHaveLength(1);
  expect([level().isRun, level().fieldDogface.length, StorageData.CurLevelVal]).toEqual([false, 0, 2]);
});

test('soldiers come when the first hero stands beside the road; he strikes only there', async () => {
  await begin();
  pass(5000);
  // A recruit may raise the hero who already waits, so it takes as many as are needed for two.
  // Exactly 15 coins each time leave none over.
  while (waiting().length < 2) {
    StorageData.MoneyVal = 15;
    tap('btn_recruit');
  }
  pass(20);
  const [one, two] = waiting();
  expect([level().fieldDogface, StorageData.MoneyVal, panel.ui.hong_dian.visible]).toEqual([[], 0, false]);

  // Moving over a hero without pressing picks up nobody.
  const over = one.owner.toStage(new Point(50, 65));
  pointer.move(over.x, over.y + stage.y);
  expect(game.selectedNode).toBe(null);

  // Let go 40 px beside the middle, he is still set exactly on the place.
  drag(one.owner, places()[1], 40);
  expect([level().fieldHero[1], one.isRun, one.owner.x, game.poolHero[0]]).toEqual([one, true, places()[1].x, null]);
  expect(places()[1].childNamed('icon_points')!.visible).toBe(false);
  pass(1100);
  expect(level().fieldDogface).toHaveLength(1);

  // The place is taken: the second goes back.
  drag(two.owner, places()[1]);
  expect([two.owner.parent, two.owner.x, two.isRun]).toEqual([game.poolNode[1], 0, false]);

  drag(one.owner, game.poolNode[2]);
  expect([game.poolHero[2], one.isRun, level().fieldHero[1]]).toEqual([one, false, null]);
  expect(places()[1].childNamed('icon_points')!.visible).toBe(true);

  // Lifted off the screen, the finger holds nobody any more.
  const from = two.owner.toStage(new Point(50, 65));
  pointer.down(from.x, from.y + stage.y);
  pointer.move(700, 300);
  pointer.cancel();
  expect([game.selectedNode, two.owner.y]).toEqual([null, 0]);
});

test('a recruit is somebody who can come or be raised, or costs nothing', async () => {
  await begin();
  // One coin less than a recruit costs.
  StorageData.MoneyVal = 14;
  tap('btn_recruit');
  expect([tip(), StorageData.MoneyVal]).toEqual(['铜币不足', 14]);

  StorageData.MoneyVal = 15 * 100;
  for (let i = 0; i < 40; i++) tap('btn_recruit');
  // Four wait, and only they can still be raised.
  expect(waiting().map(({ curLevel }) => curLevel)).toEqual(Array(4).fill(HeroControl.MAX_LEVEL));
  // Four heroes with five levels each took 20 recruits, so 80 of the 100 are still paid for; the
  // other 20 taps cost nothing.
  expect([tip(), StorageData.MoneyVal]).toEqual(['备战席已满，先派武将上阵', 15 * 80]);

  drag(waiting()[0].owner, places()[0]);
  for (let i = 0; i < 10; i++) tap('btn_recruit');
  // This level has five heroes of the first two qualities.
  const ids = [...waiting(), ...level().fieldHero].flatMap(hero => hero?.configData.id ?? []);
  // `toSorted` compares as text, which is right only while the ids have one digit: 10 would come
  // before 2.
  expect(ids.toSorted()).toEqual(HeroConfig.filter(({ quality }) => quality < 2).map(({ id }) => id));
  // The fifth hero came and was raised four times, which makes five more recruits paid for.
  expect([tip(), StorageData.MoneyVal]).toEqual(['本关武将均已满级', 15 * 75]);
});

test('what flies out and in again stands where it stood', () => {
  const node = stage.addChild(new Sprite());
  // Anchored at its right edge. `NodeToXY` moves the pivot to the middle and changes x and y, so
  // bounds are compared instead.
  Object.assign(node, { x: 300, y: 200, width: 100, height: 60, anchorX: 1, anchorY: 0 });
  const { x, y, width } = node.boundsIn(stage);
  Tools_UI.AnimationUI_Hide(node, 4);
  // Shortly before the end of the 500 ms, as afterwards the node is put back in its place.
  pass(470);
  expect(node.boundsIn(stage).x).toBeLessThan(0);
  pass(50);
  Tools_UI.AnimationUI_Show(node, 6, 500, null, 200);
  expect(node.visible).toBe(false);
  // Covers the delay of 200 and the flight of 500.
  pass(750);
  expect({ ...node.boundsIn(stage), isShown: node.visible }).toMatchObject({ x, y, width, isShown: true });
  node.destroy();
});

test('the music begins anew before it ends, and when the player comes back; nothing of it goes on after the game', async () => {
  const play = vi.spyOn(sound, 'play');
  // `splice` empties the record, so each call tells only what began since the last one. Only music
  // has /bg in its address.
  const begun = () => play.mock.calls.splice(0).flatMap(([address]) => (address.includes('/bg') ? address : []));
  await begin();
  const track = 'res/sound/miniGame/bg2.mp3';
  expect(begun()).toEqual(['res/sound/miniGame/bg1.mp3', track]);
  // The track lasts 35000 ms and begins again 100 ms earlier, at 34900: not yet at 34850, but by
  // 34950.
  pass(34_850);
  expect(begun()).toEqual([]);
  pass(100);
  expect(begun()).toEqual([track]);
  // Switches each group off and on again, which starts only the track that is meant to be heard.
  stage.emit(Event.FOCUS);
  expect(begun()).toEqual([track]);

  pass(Global.XYX_DELAYTIME * 1000);
  begun();
  tap('btn_exit');
  stage.emit(Event.FOCUS);
  // Longer than a turn of either track, so a timer left running would show.
  pass(60_000);
  expect([panel.inStage(), begun()]).toEqual([false, []]);
});

test.each([
  ['a new player', {}, [1, 1, false]],
  ['what was kept', { VERSION: '1', CurLevelVal: '4', Guide_1: 'true' }, [1, 4, true]],
  ['another version', { VERSION: '2', CurLevelVal: '4', Guide_1: 'true' }, [1, 1, false]],
  ['a damaged one', { VERSION: '1', CurLevelVal: '99', Guide_1: '{' }, [1, LevelConfig.length, false]],
])('takes %s', async (_, kept, expected) => {
  // `InitState` lets the data be taken once per module, so each case needs a fresh one. The engine
  // is imported after the reset too, so that both use the same storage.
  vi.resetModules();
  const { storage } = await import('../../engine');
  for (const [field, value] of Object.entries(kept)) storage.set(`towerDefence_${field}`, value);
  const { _InitLocaData, LOCALDATA, StorageData } = await import('./StorageData');
  _InitLocaData();
  const fields = Object.keys(LOCALDATA);
  // Every field is written back, also for a new player, and a level out of range is kept as
  // corrected: 99 becomes 12.
  expect(fields.map(field => storage.get(`towerDefence_${field}`))).toEqual(
    Object.values(StorageData).map(value => JSON.stringify(value)),
  );
  expect([StorageData.VERSION, StorageData.CurLevelVal, StorageData.Guide_1]).toEqual(expected);
});
