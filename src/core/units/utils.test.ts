/*
 * Checks the helpers for vectors, directions, numbers and nodes with fixed inputs, and the throw
 * of flyHit with real skeletons. For the throw, Fighter supplies the least that Flyer demands and
 * merely records its way, so the test can read from flyDataList who is in the air. That last test
 * is one sequence: the second attack builds on the state the first one left.
 */
import { expect, test } from 'vitest';
import { type Matrix, Skeleton, SkeletonTemplate, Sprite, setPorts, stage, step } from '../../engine';
import { writeSkeleton } from '../../engine/skeleton/file';
import { Action, DataUtils, DisplayUtils, type Flyer, GameUnit, TFRoleMagicPos, TFUtils, Vector2D } from '..';

/**
 * Rounds to three decimals, so that the tiny errors of sines and roots do not fail the comparison.
 */
const xy = ({ x, y }: { x: number; y: number }) => [x, y].map(value => Math.round(value * 1000) / 1000);

// The last two rows follow from the height of 100: above the head is -100 - 5 = -105, and an empty
// word takes the middle, 100 - 100 * 0.45 = 55. In the quarter turn the point lies (1, 0) from its
// centre, which becomes (0, 1) and so ends at (1, 2).
test.each([
  ['a zero vector made one long', new Vector2D().normalize(), [1, 0]],
  ['made one long', new Vector2D(3, 4).normalize(), [0.6, 0.8]],
  ['a quarter turn about a point', new Vector2D(2, 1).rotateBy(new Vector2D(1, 1), Math.PI / 2), [1, 2]],
  ['cut to a length', new Vector2D(30, 40).truncate(5), [3, 4]],
  ['along an axis it points against', new Vector2D(-2, 0).projectionVector(new Vector2D(1, 0)), [2, 0]],
  ['part of the way', new Vector2D(0, 10).lerp(new Vector2D(10, 0), 0.5), [5, 5]],
  ['above the head', TFUtils.getEffectOffset(TFRoleMagicPos.top, 100), [0, -105]],
  ['from feet to chest', TFUtils.getEffectPos('', new Vector2D(5, 100), 100), [5, 55]],
])('vector: %s', (_, vector, expected) => {
  expect(xy(vector)).toEqual(expected);
});

test('points of a sector lie within it', () => {
  for (let i = 0; i < 50; i++) {
    const way = new Vector2D(5, 5).random_sectorp(10).subtract(new Vector2D(5, 5));
    expect(way.length).toBeLessThan(10);
    expect(way.x >= 0 && way.y >= 0).toBe(true);
  }
});

test('directions, shares and gaps', () => {
  const to = (x: number, y: number, ways?: number) => TFUtils.getToward(new Vector2D(), new Vector2D(x, y), ways);
  // Eight directions count from positive x towards positive y, rounded to the nearest: (1, -0.1)
  // gives 0, not 7. With 1 as the last argument only 0 and 4 come out, for right and left.
  expect([to(1, 1), to(-1, 0), to(-1, -0.01), to(1, -0.1), to(0, -1), to(0, 5, 1), to(-1, 5, 1)]).toEqual([1, 4, 4, 0, 6, 0, 4]);
  expect([-1, 0, 2, 3, 6, 7].map(TFUtils.getScaleX)).toEqual([1, 1, 1, -1, -1, 1]);
  // The last share takes the remainder: 10 in 3 parts gives 3, 3 and 10 - 6 = 4.
  expect([TFUtils.avgSplitNum(10, 3), TFUtils.avgSplitNum(2, 3)]).toEqual([
    [3, 3, 4],
    [0, 0, 2],
  ]);
  // Gaps are sought from the smallest number given, not from 1, so [2, 3] has none; the order of
  // the input does not matter.
  expect([[1, 2, 4], [0], [2, 3], [3, 1], []].map(TFUtils.findMissNums)).toEqual([[3], [1], [], [2], []]);
  expect([TFUtils.toNumberFixed('1.239'), TFUtils.toNumberFixed('none')]).toEqual([1.24, 0]);
  expect([TFUtils.getEffectPosCfg('fire,top', 0), TFUtils.getEffectPosCfg('fire', 0)]).toEqual([
    ['fire', TFRoleMagicPos.top],
    ['fire', TFRoleMagicPos.middle],
  ]);
  // The bounds may come in either order and both can be drawn. With five whole numbers, the chance
  // that 200 draws miss a given end is 0.8 to the power of 200, practically nothing.
  const drawn = Array.from({ length: 200 }, () => TFUtils.getRandom(5, 1));
  expect([Math.min(...drawn), Math.max(...drawn)]).toEqual([1, 5]);
});

test('nodes are copied down to a depth, and found by name, the first of each', () => {
  const root = new Sprite();
  // Both nodes are called "a" and differ in x, which tells the copies apart and shows which of the
  // two the map keeps.
  const [a, b] = [0, 1].map(x => root.addChild(Object.assign(new Sprite(), { name: 'a', x })));
  const deep = a.addChild(Object.assign(new Skeleton(), { name: 'deep', width: 30, rotation: 20 }));
  const copy = DisplayUtils.clone(root, 1);
  expect([copy.childCount, copy.childAt(1)!.x, copy.childAt(0)!.childCount]).toEqual([2, 1, 0]);
  expect(DisplayUtils.clone(a, 1).childAt(0)).toMatchObject({ constructor: Skeleton, width: 30, rotation: 20 });
  expect(DataUtils.GetAllChildrenArray(root)).toEqual([a, deep, b]);
  expect(DataUtils.GetNodeByMap('a', DataUtils.GetAllChildrenMap(root))).toBe(a);
  // This first call fixes the position at x = 1; the move to 9 afterwards no longer changes the
  // answer.
  DisplayUtils.getNodeDefaultPos(b);
  b.x = 9;
  expect(DisplayUtils.getNodeDefaultPos(b)).toEqual({ x: 1, y: 0 });
});

const file = writeSkeleton({
  blend: 0,
  bones: [{ name: 'bone_fly', parent: -1, rest: [0, 0, 0, 1, 1] }],
  slots: [],
  animations: [
    { names: [Action.STAND], duration: 60, events: [], tracks: [] },
    {
      names: [Action.SKILL2],
      duration: 60,
      events: [
        ['Hit', 6],
        ['Hit', 9],
        [Action.FLY_OVER, 30],
      ],
      tracks: [{ of: 0, channel: 'y', times: [0, 60], values: [0, -300] }],
    },
  ],
});

/** A fighter as far as flying through the air goes. */
class Fighter extends GameUnit implements Flyer {
  isDead = false;
  hp = 1;
  flyDataList: readonly Matrix[] | null = null;
  private end: (() => void) | null = null;

  constructor(template: SkeletonTemplate) {
    super();
    this.mode = template;
    this.initSkeleton();
    stage.addChild(this);
  }
  play(action: string, loop = true): void {
    // The action has to be set before the skeleton plays, because attackRolePlayed reads it as
    // soon as the movement starts.
    this.action = action;
    this.skeleton!.play(action, loop);
  }
  dead(action = ''): void {
    this.isDead = true;
    this.play(action, false);
  }
  setEndFunc(call: (() => void) | null): void {
    this.end = call;
  }
  protected override onEndEvent(): void {
    // The callback comes first: attackRoleStopped lets go only while the action is still the
    // skill, and play changes it.
    this.end?.();
    this.play(Action.STAND);
  }
  setFlyData(way: readonly Matrix[]): void {
    this.flyDataList = way;
  }
  endFlyEffect(): void {
    this.flyDataList = null;
  }
}

test('the second skill throws its targets up; they land on their feet, or dead', async () => {
  setPorts({ fetch: async () => file.slice().buffer as ArrayBuffer, picture: async () => ({ width: 8, height: 8 }) });
  const template = new SkeletonTemplate().load('fighter.sk');
  await new Promise(setImmediate);
  const [attacker, second, alive, dying] = Array.from({ length: 4 }, () => new Fighter(template));
  dying.hp = 0;

  expect(DisplayUtils.getSkeAniDuration(attacker, Action.SKILL2)).toBe(1000);
  expect([DisplayUtils.getSkeAniDuration(attacker, 'none'), DisplayUtils.getSkeAniDuration(new GameUnit(), 'x')]).toEqual([
    100, 100,
  ]);
  expect([Action.STAND, Action.SKILL2].map(name => DisplayUtils.hasSkeletonAni(attacker, name))).toEqual([false, true]);
  // The first "Hit" counts, at frame 6 of 60 per second, which is 100 ms; the one at frame 9 is
  // passed over.
  expect(DisplayUtils.getSkeletonEventTime(attacker, Action.SKILL2, 'Hit')).toBe(100);

  DisplayUtils.roleSetFlyHit(attacker, [alive, null, dying]);
  // The bone's track falls evenly to -300 over 60 frames. -290 is its value at frame 58, so the
  // way ends just short of the full height.
  expect(alive.flyDataList!.at(-1)!.ty).toBeCloseTo(-290);
  // Enough steps to get past the label at frame 30, where the target with no hp left dies and the
  // other one stands again.
  for (let i = 0; i < 32; i++) step();
  expect([alive, dying].map(({ isDead, flyDataList }) => [isDead, flyDataList])).toEqual([
    [false, null],
    [true, null],
  ]);

  // Another attack takes over: the first attacker's movements move nobody any more.
  DisplayUtils.roleSetFlyHit(second, [alive]);
  const way = alive.flyDataList;
  // Cleared by hand to make a leftover listener visible: were the first attacker still connected,
  // its next movement would give the target a way again, since the second one is in its skill.
  alive.flyDataList = null;
  attacker.play(Action.STAND);
  expect(alive.flyDataList).toBeNull();
  // Put back because only a target with a way is landed.
  alive.flyDataList = way;
  DisplayUtils.clareRoleFly();
  expect(alive.flyDataList).toBeNull();
  second.play(Action.SKILL2);
  expect(alive.flyDataList).toBeNull();
});
