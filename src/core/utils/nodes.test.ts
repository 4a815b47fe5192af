/*
 * Drives display helpers through a hand-stepped clock and checks where the nodes end up. Pictures
 * come from a fake port whose promises the test resolves itself, so it decides which download
 * finishes first. `run` moves tweens and timers on, while `settle` lets promise callbacks through;
 * a test of loading needs both. The stage and the ports are put back after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Box, Handler, List, Picture, Point, ports, Sprite, setPorts, stage, step, Tween } from '../../engine';
import { Utils } from '..';

/**
 * Counts one frame of 1000/60 ms per step and rounds up: `run(20)` makes two steps, about 33 ms.
 */
const run = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 1000 / 60) step();
};
/**
 * Loading passes through a chain of promises, so one await might not reach its end.
 */
const settle = async () => {
  for (let i = 0; i < 10; i++) await null;
};

const before = { ...ports };
/**
 * Holds the resolver of a request under its address; calling it is the moment the picture arrives.
 */
let arrive: Record<string, () => void>;
let asked: string[];

beforeEach(() => {
  arrive = {};
  asked = [];
  setPorts({
    picture: address => {
      asked.push(address);
      return new Promise(done => {
        arrive[address] = () => done({ width: 10, height: 10 });
      });
    },
  });
});
afterEach(() => {
  stage.removeChildren();
  setPorts(before);
});

test('the picture asked for last stays, whatever arrives when', async () => {
  const node = stage.addChild(new Picture());
  const shown: string[] = [];
  const show = (path: string) =>
    Utils.loadImage(
      node,
      path,
      Handler.create(null, () => shown.push(path)),
    );
  show('a.png');
  show('b.png');
  arrive['b.png']();
  await settle();
  // The older request arrives last. `wanted` names b.png by now, so neither the skin nor the
  // handler may react.
  arrive['a.png']();
  await settle();
  expect([node.skin, shown]).toEqual(['b.png', ['b.png']]);

  // Back to what is shown or cached already, or to nothing, while another one is still on its way.
  for (const last of ['b.png', '']) {
    show('c.png');
    show(last);
    arrive['c.png']?.();
    await settle();
    expect(node.skin).toBe(last);
    // Gives the delayed `clearTextureRes` for the unwanted picture its turn.
    run(20);
  }
  // The return to b.png runs its handler a second time. An empty path returns before the handler,
  // and c.png was overtaken in both rounds.
  expect(shown).toEqual(['b.png', 'b.png']);

  // Heads stay until the next one is there.
  const one = 'image/com/head/1.png';
  const other = 'image/com/head/2.png';
  show(one);
  arrive[one]();
  await settle();
  show(other);
  expect(node.skin).toBe(one);
  show(one);
  arrive[other]();
  await settle();
  run(20);
  expect(node.skin).toBe(one);
  show(other);
  // The second head arrived unwanted but stayed in memory. So it shows at once, without settling,
  // and was requested a single time.
  expect([node.skin, asked.filter(path => path === other)]).toEqual([other, [other]]);
});

test.each([
  ['effect1List', Utils.effect1List],
  ['effect2List', Utils.effect2List],
  ['effectList', Utils.effectList],
])('%s leaves the cells at rest, also when it runs again or is cut short', (_, effect) => {
  const list = stage.addChild(new List());
  list.itemRender = () => Object.assign(new Box(), { width: 100, height: 50 });
  Object.assign(list, { vScrollBarSkin: '', width: 100, height: 150, array: [1, 2, 3, 4, 5, 6] });
  const look = () => list.cells.map(({ x, y, scaleX, scaleY, alpha }) => [x, y, scaleX, scaleY, alpha]);
  const rest = look();
  effect(list);
  run(70);
  expect(look()).not.toEqual(rest);
  // Starts again with cells in mid-flight. They must be put at rest before their positions are
  // read, or the crooked ones would become the targets.
  effect(list);
  run(80);
  list.scrollTo(2);
  run(1000);
  // The list scrolled by two rows of 50 while cells were moving, so they must come to rest 100
  // further on in y, not where the effect first found them.
  expect(look()).toEqual(rest.map(([x, y, ...others]) => [x, y + 100, ...others]));
  effect(list);
  run(60);
  // Leaving the stage raises `UNDISPLAY`, which puts the cells at rest without waiting for the
  // tweens.
  list.removeSelf();
  expect(look()).toEqual(rest.map(([x, y, ...others]) => [x, y + 100, ...others]));
});

test('a node shakes once however often it is told to, and stands upright when it stops', () => {
  const node = stage.addChild(new Sprite());
  for (let i = 0; i < 5; i++) {
    Utils.setShake(node, true);
    run(30);
    expect(node.rotation).not.toBe(0);
  }
  run(200);
  // Six swings of 50 ms take 300 ms, and about 370 have passed. Had the last call, at about 130
  // ms, started over, the tween would still be running.
  expect(Tween.has(node)).toBe(false);
  // Outlasts the pause of 1200 ms, so the next round has begun.
  run(1250);
  expect(Tween.has(node)).toBe(true);
  Utils.setShake(node, false);
  run(3000);
  expect([node.rotation, Tween.has(node)]).toEqual([0, false]);
});

test('a swing that is begun again goes on at its own pace', () => {
  const node = stage.addChild(new Sprite());
  Utils.playRotatoAni(node);
  run(100);
  Utils.playRotatoAni(node);
  run(190);
  // One swing to 15 degrees takes 200 ms, about the time since the restart. If the first tween had
  // gone on, it would have ended half way through and turned the node back.
  expect(node.rotation).toBeGreaterThan(13);
  node.destroy();
});

test('things fly from the middle of one node to the middle of another, one after the other', () => {
  const [from, to] = [0, 300].map(x => stage.addChild(Object.assign(new Sprite(), { x, y: 100, width: 80, height: 40 })));
  const landed: number[] = [];
  let passed = 0;
  // Rounded to hundreds because landings fall on frames. Pictures leave at 0, 100 and 200 ms and
  // fly for 600.
  Utils.playGetItemAnimation(from, to, 101, 3, () => landed.push(Math.round(passed / 100) * 100));
  const flying = stage.children.slice(2);
  // The middle of the first node: 0 + 80 / 2 and 100 + 40 / 2.
  expect(flying.map(({ x, y }) => [x, y])).toEqual(Array(3).fill([40, 120]));
  for (; passed < 900; passed += 1000 / 60) step();
  expect([landed, stage.childCount]).toEqual([[600, 700, 800], 2]);
  expect(Utils.getChildPos(to, from)).toEqual(new Point(300, 0));
});

test('an effect fits its button, and goes when the button leaves', () => {
  const button = stage.addChild(Object.assign(new Sprite(), { width: 260, height: 108 }));
  // 260 / 2 - 6 is 124 and 108 / 2 - 4 is 50; 260 / 130 and 108 / 54 both give a scale of 2.
  expect(Utils.playBtnMagic(button)).toMatchObject({ x: 124, y: 50, scaleX: 2, scaleY: 2, isPool: false, actionLoop: true });
  Utils.playMagicOnce(button, 0, 0, 'once');
  const kept = Utils.playMagic(button, 0, 0, 'kept', undefined, true);
  button.removeSelf();
  // A looping effect from `playMagic` stays with its caller. The glow and the single one dispose
  // of themselves once off the stage.
  expect(button.children).toEqual([kept]);
  button.destroy();
});

test('a list scrolls without a bar in sight', () => {
  const list = new List();
  Utils.initList(list, 'horizontal');
  expect(list.scrollBar).toMatchObject({ skin: '', elasticBackTime: 100, elasticDistance: 200 });
  expect(list.vScrollBar).toBeNull();
});
