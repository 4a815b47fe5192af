/*
 * Runs units, effects and the resource sweep on the real engine with only the outside replaced:
 * fetch answers with one small skeleton file or fails for the names in `missing`, pictures are
 * plain 8 by 8 objects, and Date follows the engine's clock. Tests let time run through pass, or
 * move Global.now and clock.step by hand where an exact limit matters, then look at ready, asked
 * or the stage. Pools, caches and shared templates are global, so afterEach empties them and puts
 * the ports back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  ColourFilter,
  clock,
  loader,
  Picture,
  ports,
  Skeleton,
  Sprite,
  setPorts,
  sharedTemplates,
  stage,
  step,
  type Texture,
  timer,
} from '../../engine';
import { type AnimationSetup, writeSkeleton } from '../../engine/skeleton/file';
import { Action, GameUnit, Global, Magic, type ParkedRole, ResManager, StageManager, TFGameUnit, Utils } from '..';

/**
 * Durations are in frames, 60 to the second: the 12, 60 and 30 used below make 200, 1000 and 500
 * ms.
 */
const animation = (name: string, duration: number): AnimationSetup => ({ names: [name], duration, events: [], tracks: [] });
const file = writeSkeleton({
  blend: 0,
  bones: [{ name: 'root', parent: -1, rest: [0, 0, 0, 1, 1] }],
  slots: [],
  animations: [animation(Action.DEFAULT, 12), animation(Action.STAND, 60), animation('other', 30)],
});

const before = { ...ports };
const startTime = Date.UTC(2026, 0, 5);
let asked: string[];
let missing: string[];

/** Lets time pass; what is loaded arrives between the steps. */
async function pass(ms: number): Promise<void> {
  // The 0.01 absorbs rounding in the clock, which could otherwise cost one step too many.
  for (const end = clock.now + ms; clock.now < end - 0.01; ) {
    vi.setSystemTime(startTime + clock.now);
    step();
    if (clock.step % 10 === 0) await arrive();
  }
  await arrive();
}
/**
 * Waits for a real turn of the event loop, so that the promises of answered requests have run
 * their callbacks.
 */
const arrive = () => new Promise(setImmediate);

beforeEach(() => {
  // Only Date is faked. With a fake setImmediate that nobody advances, arrive would never resolve.
  vi.useFakeTimers({ toFake: ['Date'], now: startTime + clock.now });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  asked = [];
  missing = [];
  setPorts({
    fetch: async address => {
      asked.push(address.replace('res/spine/', ''));
      if (missing.some(name => address.includes(name))) throw new Error('missing');
      return file.slice().buffer as ArrayBuffer;
    },
    picture: async () => ({ width: 8, height: 8 }),
  });
  timer.frame(StageManager, StageManager.update);
});

afterEach(() => {
  Magic.dispose();
  // Loops over a copy, because destroying a child changes the list of the stage.
  for (const child of [...stage.children]) child.destroy();
  for (const template of sharedTemplates.values()) template.destroy();
  ResManager.map.clear();
  ResManager.cache.clear();
  ResManager.cacheRolePool.clear();
  setPorts(before);
  vi.useRealTimers();
});

function unit(body: string, Type = GameUnit): GameUnit {
  const made = stage.addChild(new Type());
  made.action = Action.STAND;
  made.body = body;
  made.show();
  return made;
}

/**
 * The names come in the order in which the files entered the map, so the expected lists below
 * depend on the order of the calls: res/spine/effect.sk is listed as "effect", last if asked for
 * last.
 */
const ready = () =>
  [...ResManager.map].filter(([, res]) => res.isReady).map(([path]) => path.replace(/^res\/spine\/|\.sk$/g, ''));

test('the sweep releases what nobody uses: not what is shown, rests in the pool or is parked', async () => {
  class Role extends GameUnit {
    /**
     * Called without an argument it merely hides the role, which leaves it whole for the pool it
     * is put into by hand below.
     */
    override dispose(isCheckCache = true): void {
      if (isCheckCache) this.hide();
      else super.dispose();
    }
  }
  const shown = unit('shown');
  const hidden = unit('hidden');
  const parked = unit('parked', Role) as ParkedRole;
  unit('10001').hide();
  // The default movement lasts 200 ms, so after the first second this effect has ended and rests
  // in the pool.
  Utils.playMagicOnce(stage, 0, 0, 'effect');
  await pass(1000);
  hidden.hide();
  parked.dispose();
  ResManager.cacheRolePool.set('parked', [parked]);
  ResManager.cache.add(parked.res!.path);
  const { skeleton } = hidden;
  expect(ready()).toEqual(['shown', 'hidden', 'parked', '10001', 'effect']);

  await pass(25_000);
  expect(ready()).toEqual(['shown', 'parked', '10001', 'effect']);
  expect(shown.skeleton!.template!.rig).not.toBeNull();

  // The file is gone by now, so showing the unit again has to load it anew and build another
  // skeleton, which takes up the old action.
  hidden.show();
  await pass(500);
  expect(hidden.skeleton).not.toBe(skeleton);
  expect(hidden.skeleton).toMatchObject({ template: { rig: {} }, shown: { animation: { name: Action.STAND } } });

  // Taken back and never parked again, a role does not keep its file for ever.
  expect(ResManager.getCacheRole('parked')).toBe(parked);
  // 30 s after it was taken back the file is still there, and after 150 s it is not; the release
  // may come anywhere between the two.
  await pass(30_000);
  expect(ready()).toContain('parked');
  await pass(120_000);
  expect(ready()).not.toContain('parked');
});

test('a skeleton that names its file itself keeps it while it is on the stage, and shares it with the units', async () => {
  const walker = stage.addChild(new Skeleton('res/spine/walker.sk'));
  walker.play(Action.STAND);
  // The unit uses the same path and ends at once. A single request for walker.sk shows that both
  // shared one template, and the walker on the stage keeps it through the sweep.
  unit('walker').destroy();
  await pass(25_000);
  expect([asked.filter(path => path === 'walker.sk').length, walker.template!.loaded]).toEqual([1, true]);
  expect(walker.template!.page).not.toBeNull();
  walker.removeSelf();
  await pass(25_000);
  expect(ready()).toEqual([]);
  stage.addChild(walker);
  await pass(100);
  expect(walker.shown).toMatchObject({ animation: { name: Action.STAND } });
});

test('what a sweep spares: files just used, the keep-list while there is memory, pictures shown of late, a hidden page', async () => {
  const paths = ['idle', 'used', 'kept', '10001'].map(name => `res/spine/${name}.sk`);
  for (const path of paths) ResManager.getRes(path);
  // Naming a file in the keep-list does not load it: unused.sk is never asked for.
  ResManager.setOutCaches([paths[2], 'res/spine/unused.sk']);
  Utils.loadImage(stage.addChild(new Picture()), 'seen.png');
  await arrive();
  expect(asked).not.toContain('unused.sk');
  stage.removeChildren();
  const seen: Texture = loader.get('seen.png');

  // Moves the time by hand and touches the second file right before the sweep, so that "used"
  // counts as just used in each round.
  const sweepAfter = (ms: number) => {
    Global.now += ms;
    ResManager.getRes(paths[1]).touch();
    ResManager.update();
    return ready();
  };
  ResManager.stamp = Global.now;
  // A sweep is due only when more than 10,000 ms have gone by since the stamp. The next round adds
  // the missing millisecond, but the page is hidden, so everything stays until it is visible
  // again.
  expect(sweepAfter(10_000)).toHaveLength(4);
  stage.pageVisible = false;
  expect(sweepAfter(1)).toHaveLength(4);
  stage.pageVisible = true;
  // 500 steps after it was last shown the picture is still spared; the step added further down
  // makes it 501, and it may go.
  clock.step = seen.lastShown + 500;
  expect(sweepAfter(0)).toEqual(['used', 'kept', '10001']);
  expect(seen.loaded).toBe(true);
  clock.step++;
  // A bitmap of this width makes memory count as short, which costs the keep-list its protection:
  // "kept" goes this time, while "10001" stays even now.
  seen.bitmap!.width = ResManager.MAX_MEM;
  expect(sweepAfter(10_001)).toEqual(['used', '10001']);
  expect(seen.loaded).toBe(false);
});

test('pictures of closed screens go when memory runs short, the one first that was seen longest ago', () => {
  const pictures = ['old.png', 'late.png', 'shown.png'].map(address =>
    loader.texture(address).fill({ width: ResManager.MAX_MEM / 20, height: 1 }),
  );
  // All three pictures are put on the stage, though only two get a name; the third stays there and
  // is therefore still shown during the sweep.
  const [old, late] = pictures.map(({ address }) => stage.addChild(new Picture(address)));
  old.removeSelf();
  clock.step++;
  late.removeSelf();
  // Both removed pictures are now out of sight for more than 500 steps, "old.png" one step longer.
  // Letting that one go frees enough, so "late.png" stays.
  clock.step += 501;
  Global.now += 10_001;
  ResManager.update();
  expect(pictures.map(({ loaded }) => loaded)).toEqual([false, true, true]);
  stage.removeChildren();
  for (const picture of pictures) picture.release();
});

test('a file that cannot be loaded: who waits for the end goes on, and it is asked for again later', async () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  missing = ['late'];
  const ended: Magic[] = [];
  // The last argument makes this one loop, so it has no end to report. The other two play once and
  // must report theirs although no file ever came.
  const glow = Utils.playMagic(stage, 0, 0, 'late', undefined, true);
  const flash = Utils.playMagic(stage, 0, 0, 'late');
  const held = Utils.playMagic(stage, 0, 0, 'late');
  held.autoDispose = false;
  for (const effect of [glow, flash, held]) effect.setEnd(ended, (effect: Magic) => ended.push(effect));
  await pass(8000);
  expect(warned.mock.calls).toEqual([['Template parse error res/spine/late.sk']]);
  expect(ended).toEqual([flash, held]);
  expect(stage.children).toEqual([glow, held]);

  missing = [];
  asked = [];
  // A movement asked for while the file is missing ends as well, so `held` reports a second time.
  // 13 s after the start there is still no new request; it comes within the following 5 s.
  held.play('other', false);
  await pass(5000);
  expect([ended, asked]).toEqual([[flash, held, held], []]);
  await pass(5000);
  expect([asked, glow.skeleton!.shown!.animation!.name]).toEqual([['late.sk'], Action.DEFAULT]);
  expect(ended).toHaveLength(3);
});

test('an effect rests in the pool of its body, once, and comes out of it as new', async () => {
  const first = Magic.getMagic('a|1,0,0,0,0,0,1,0,0,0,0,0,1,0,0,0,0,0,1,0');
  Object.assign(first, { body: 'a', action: 'other', actionLoop: false, alpha: 0.3, scaleX: -1 });
  first.setZLNum(5);
  stage.addChild(first).show();
  const heard: unknown[] = [];
  // When the listener runs, the effect has already left its parent, and asking for another body
  // does not hand it out.
  first.setEnd(heard, effect => heard.push(effect, effect.parent, Magic.getMagic('b') === effect));
  await pass(700);
  expect(heard).toEqual([first, null, false]);
  // The effect went back by itself when it ended. This second call must not enter it twice, or two
  // later callers would share one object.
  first.dispose();

  // The colours after the bar do not matter for the choice of pool, only the body "a" before it.
  const again = Magic.getMagic('a|1,0,0,0,0,0,1,0,0,0,0,0,1,0,0,0,0,0,1,0', GameUnit.TYPE_SKILL);
  expect(again).toBe(first);
  expect(again).toMatchObject({ action: Action.DEFAULT, actionLoop: true, alpha: 1, scaleX: 1, childCount: 1 });
  expect(Magic.getMagic('a')).not.toBe(first);
  again.body = 'a';
  expect(again.res!.path).toBe('res/spine/skill/a.sk');
  again.dispose();
  Magic.dispose();
  expect(Magic.getMagic('a')).not.toBe(first);
});

test('effects go back to the pool when what they hang on is destroyed, but no destroyed one ever does', () => {
  const screen = stage.addChild(new Sprite());
  Utils.playMagicOnce(screen, 0, 0, 'a', undefined, true);
  const effect = screen.childAt(0) as Magic;
  screen.destroy();
  expect([effect.destroyed, Magic.getMagic('a')]).toEqual([false, effect]);
  // Now the effect itself is destroyed while in use, and the dispose after that must not bring it
  // back into the pool.
  effect.body = 'a';
  stage.addChild(effect).destroy();
  effect.dispose();
  expect(Magic.getMagic('a')).not.toBe(effect);
});

test.each([
  [GameUnit.TYPE_ROLE, 101, 'spine/hero/101'],
  [GameUnit.TYPE_LANG, '10100', 'spine/tw/10100'],
  [GameUnit.TYPE_MAGIC, 'hero/101', 'spine/hero/101'],
  [GameUnit.TYPE_ZJ, 7, 'cg/confidant/7'],
])('a unit of kind %i and body %s shows %s', (type, body, path) => {
  // With "hk" the language files come from the folder "tw", as the second row expects.
  Global.GLOBAL_LANG = 'hk';
  const made = new GameUnit();
  Object.assign(made, { type, isCg: path.startsWith('cg'), body });
  expect(made.res!.path).toBe(`res/${path}.sk`);
  // Empty values and both forms of zero are ignored, so the body set before remains, kept as a
  // string even if given as a number.
  for (const nothing of ['', 0, '0', null]) made.body = nothing;
  expect(made.body).toBe(String(body));
  Global.GLOBAL_LANG = 'cn';
});

test('colours and shadow are those of the unit alone', async () => {
  const grey = ColourFilter.grey.matrix.join();
  const one = unit('1');
  const other = unit('1');
  for (const each of [one, other]) each.type = GameUnit.TYPE_ROLE;
  one.body = `1|${grey}`;
  // Called before the skeleton has loaded, and still in force once it is there.
  other.showShadow();
  await pass(200);
  const left = one.skeleton!;
  const right = other.skeleton!;
  expect(left.template).toBe(right.template);
  expect([left.filters?.[0].matrix.join(), right.filters]).toEqual([grey, null]);
  expect([left, right].map(({ hiddenBones }) => [...hiddenBones])).toEqual([['bone_Shadow'], []]);
  one.showShadow();
  one.filter = null;
  expect([left.hiddenBones.size, left.filters]).toEqual([0, null]);
});

test('a unit follows another one, and is paused', async () => {
  const [leader, follower] = [unit('1', TFGameUnit), unit('1', TFGameUnit)] as TFGameUnit[];
  leader.x = 100;
  follower.followTarget = leader;
  await pass(300);
  expect(follower.x).toBeCloseTo(100, 0);
  // A leader off the stage is moved to 500 while the follower is paused: the follower stays at
  // 100, and its animation time stands still.
  leader.removeSelf();
  leader.x = 500;
  follower.pause();
  const { time } = follower.skeleton!.shown!;
  await pass(100);
  expect([Math.round(follower.x), follower.skeleton!.shown!.time]).toEqual([100, time]);
  follower.resume();
  await pass(100);
  expect(follower.skeleton!.shown!.time).toBeGreaterThan(time);
  expect(follower.getAniDuration('other')).toBe(500);
  // The result is the place in the file's list of animations, counted from 0, or -1 for an unknown
  // name.
  expect(['other', 'none'].map(name => follower.findAnimation(name))).toEqual([2, -1]);
});
