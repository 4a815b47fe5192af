/*
 * Plays the game through its panel, with taps and passing time, and reads the outcome from the
 * nodes on the screen. Chance is replaced wherever a test depends on what comes down the road.
 * Items are often moved by hand to the height of the hero, at y 1000, or into the path of his
 * bolts, which saves waiting for them. The first look serves for the rules of the game, and the
 * last test checks the pictures of the second.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { random } from '../../../art/kit/picture';
import { open, pass, press, settle, tap } from '../../../test/harness';
import { clock, type Label, pointer, type Sprite, stage, step } from '../../engine';
import { FightBuffItem } from './FightBuffItem';
import { kindOf } from './items';
import { ParkourMainPanel } from './ParkourMainPanel';
import { CHAPTER_TIME, ITEM_INTERVAL, LEFT_LANE, RESULT_TIME, RIGHT_LANE, START_WAIT } from './values';

const panel = ParkourMainPanel.instance;

beforeEach(async () => {
  await open(panel);
  // Vitest runs the returned function after each test. Without it a fixed Math.random would carry
  // over into the next one.
  return () => vi.restoreAllMocks();
});

const items = (kind: string) => panel.ui.boxItems.children.filter(item => kindOf(item) === kind);
/** In his lane. */
const ahead = (kind: string) => items(kind).find(item => item.x === panel.ui.hero.x)!;
const hitPoints = (monster: Sprite) => Number((monster.find('txtHp') as Label).text);
/** What the lots bring, always: 1 a monster in each lane, 2 a buff. */
const draw = (lot: number) => vi.spyOn(Math, 'random').mockReturnValue(lot / 5);

/** Keeps to the lane whose next monster has fewer hit points left, and never changes into one that is near. */
function play(): void {
  const { hero, boxResult } = panel.ui;
  // A lane without a monster in sight counts as 0 and so wins over any that has one.
  const next = (lane: number) => {
    const monster = items('monster').findLast(item => item.x === lane && item.y < 1000 && item.y > 300);
    return monster ? hitPoints(monster) : 0;
  };
  // The limit of a minute on the game's clock ends a run that never reaches a result, so that the
  // test fails and does not hang.
  for (const end = clock.now + 60_000; clock.now < end && !boxResult.visible; step()) {
    const [own, other] = hero.x < 360 ? [LEFT_LANE, RIGHT_LANE] : [RIGHT_LANE, LEFT_LANE];
    // The hero stands at 1000. A monster between 800 and 1150 in the other lane could touch him as
    // he crosses.
    const isFree = !items('monster').some(item => item.x === other && item.y > 800 && item.y < 1150);
    if (isFree && next(other) < next(own)) press(other, 600);
  }
}

test('who chooses his lane well reaches the gate, which opens the next chapter only', () => {
  // A repeatable sequence in place of chance, so the same monsters come in every run of the test.
  vi.spyOn(Math, 'random').mockImplementation(random('road'));
  const { boxStart, boxFight, boxResult, boxVictory } = panel.ui;
  tap('btnChapter1');
  expect(boxStart.visible).toBe(true);
  tap('btnChapter0');
  play();
  expect([boxResult.visible, boxVictory.visible]).toEqual([true, true]);
  tap('btnEnd');
  expect([boxStart.visible, boxFight.visible]).toEqual([true, false]);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap is spent').toBe(true);
  // Winning chapter 0 opens index 1 and no more, so this tap must do nothing and the next one must
  // start a run.
  tap('btnChapter2');
  expect(boxFight.visible).toBe(false);
  tap('btnChapter1');
  expect(boxFight.visible).toBe(true);
});

test('who runs into a monster has lost, and meets nothing of that run in the next', () => {
  tap('btnChapter0');
  pass(500);
  draw(1);
  pass(ITEM_INTERVAL);
  ahead('monster').y = 1000;
  pass(50);
  const { boxResult, boxDefeat, hero, txtTime } = panel.ui;
  expect([boxResult.visible, boxDefeat.visible]).toEqual([true, true]);
  // The time left must stand still once the run is lost, even though a second passes.
  const time = txtTime.text;
  pass(1000);
  expect(txtTime.text).toBe(time);
  tap('btnRetry');
  expect([boxResult.visible, panel.ui.boxItems.childCount, panel.ui.boxBullets.childCount]).toEqual([false, 0, 0]);
  press(600, 600);
  pass(100);
  // He glides across and does not jump: after 100 ms he is on his way, and the second press turns
  // him back.
  expect(hero.x).toBeGreaterThan(LEFT_LANE);
  press(100, 600);
  pass(500);
  expect(hero.x).toBe(LEFT_LANE);
});

test('who leaves as a monster falls meets it upright in the next run', async () => {
  tap('btnChapter0');
  draw(1);
  pass(ITEM_INTERVAL + 50);
  await settle();
  const monster = ahead('monster');
  // Holds the monster in the line of fire until it is shot down, which shows in its kind no longer
  // being monster. At most 200 steps of 17 ms are given for it.
  for (let i = 0; i < 200 && kindOf(monster) === 'monster'; i++) {
    monster.y = 700;
    pass(17);
  }
  tap('btnLeave');
  tap('btnChapter0');
  // Items are used again, so this waits for the very same sprite to return, not just for any
  // monster.
  while (!items('monster').includes(monster)) pass(50);
  // Long enough for something left over from the earlier fall to take effect, which would remove
  // the monster or change its kind.
  pass(500);
  expect(items('monster')).toContain(monster);
});

test('what the hero runs into makes him stronger', () => {
  tap('btnChapter0');
  draw(2);
  const bolts: number[] = [];
  // Attack, rate, range, and two more bolts.
  for (const kind of [0, 1, 2, 3, 3]) {
    while (items('buff').length === 0) pass(50);
    const buff = ahead('buff');
    // The draw decides only that a buff comes, so its kind is set by hand before the hero touches
    // it.
    buff.getComponent(FightBuffItem)!.kind = kind;
    buff.y = 1000;
    pass(50);
    // Bolts of one column share their x, so the number of different values is the number of
    // columns.
    bolts.push(new Set(panel.ui.boxBullets.children.map(bolt => bolt.x)).size);
    // Sends the remaining buffs far below the road, so that the next round waits for a fresh one.
    for (const item of items('buff')) item.y = 3000;
    pass(50);
  }
  pass(700);
  let farthest = 600;
  // Looks at ten moments in a row, since a single one could miss a bolt at the end of its flight.
  // A smaller y is farther up the road.
  for (let i = 0; i < 10; i++) {
    pass(17);
    farthest = Math.min(farthest, ...panel.ui.boxBullets.children.map(bolt => bolt.y));
  }
  const { children } = panel.ui.boxBullets;
  expect(bolts[0]).toBe(1);
  // Two buffs of kind 3 have turned one column into three, 16 apart.
  expect(new Set(children.map(bolt => bolt.x - panel.ui.hero.x))).toEqual(new Set([-24, -8, 8]));
  expect(farthest).toBeLessThan(590);
  draw(1);
  pass(ITEM_INTERVAL);
  const monster = ahead('monster');
  const before = hitPoints(monster);
  monster.y = 700;
  pass(17 * 4);
  expect(before - hitPoints(monster)).toBeGreaterThanOrEqual(6);
});

test('a player who does nothing is led on', () => {
  const { boxFight, boxResult, boxStart, txtTime } = panel.ui;
  // Moves the clock without playing the time in between, as when a phone sleeps, while pass plays
  // it.
  clock.advance(60_000);
  pass(100);
  expect(boxFight.visible, 'not while his phone sleeps').toBe(false);
  pass(START_WAIT);
  expect(boxFight.visible).toBe(true);
  // Nobody comes: the gate is all that he meets.
  draw(0);
  // A phone that sleeps brings him no nearer.
  clock.advance(60_000);
  pass(CHAPTER_TIME);
  expect([txtTime.text, boxResult.visible]).toEqual(['0:20', false]);
  pass(7000);
  expect(boxResult.visible).toBe(true);
  // RESULT_TIME is in seconds, whereas START_WAIT above goes into pass as it is.
  pass(RESULT_TIME * 1000 + 100);
  expect([boxResult.visible, boxStart.visible]).toEqual([false, true]);
});

test('the second look has pictures of its own', async () => {
  const { default: game } = await import('./game');
  // Has to be the id of the second look. With any other, game.ts offers the first panel and the
  // check for /Parkour/ fails.
  game.begin!(11);
  const [second] = game.screens;
  await open(second, () => second.show());
  const skins: string[] = [];
  const collect = (node: Sprite) => {
    if ('skin' in node) skins.push(String(node.skin));
    node.children.forEach(collect);
  };
  collect(second.ui);
  // The slashes on both sides matter: without the last one, paths of Parkour2 would match too.
  expect(skins.filter(skin => skin.includes('/Parkour/'))).toEqual([]);
  expect(skins.filter(skin => skin.includes('/Parkour2/')).length).toBeGreaterThan(5);
});
