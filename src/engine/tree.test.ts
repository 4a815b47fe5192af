/*
 * Checks the node tree: when components hear of entering and leaving the stage, how children are
 * ordered and found, and what the display is told of changes. Most tests build small trees with
 * `node` and `reporting`, move them on and off the one shared stage, and compare the lines that
 * `Reporter` wrote. Entering and leaving happen inside the call that changes the tree, so the log
 * can be read right after it, without a step.
 */
import { afterEach, expect, test } from 'vitest';
import { Component } from './component';
import { Event } from './event';
import { step } from './frameLoop';
import { pool } from './pool';
import { Sprite } from './sprite';
import { stage } from './stage';

const log: string[] = [];

class Reporter extends Component {
  override onAwake(): void {
    log.push(`awake ${this.owner.name}`);
  }
  override onEnable(): void {
    log.push(`enable ${this.owner.name}`);
  }
  override onDisable(): void {
    log.push(`disable ${this.owner.name}`);
  }
  override onDestroy(): void {
    log.push(`destroy ${this.owner.name}`);
  }
}

function node(name: string, ...children: Sprite[]): Sprite {
  const made = new Sprite();
  made.name = name;
  for (const child of children) made.addChild(child);
  return made;
}

function reporting(name: string, ...children: Sprite[]): Sprite {
  const made = node(name, ...children);
  made.addComponent(Reporter);
  return made;
}

function names(parent: Sprite): string {
  return parent.children.map(child => child.name).join(' ');
}

function take(): string[] {
  // Empties the log as it hands it over, so that each expectation sees only what came since the
  // last one.
  return log.splice(0);
}

afterEach(() => {
  stage.removeChildren();
  log.length = 0;
});

test('components wake inside the adding call, upper nodes first, and only once', () => {
  const screen = reporting('screen', reporting('a', reporting('a1')), reporting('b'));
  // Off the stage nothing wakes, though the components are already attached.
  expect(take()).toEqual([]);
  stage.addChild(screen);
  // Each node gets both calls before the walk goes on to the next.
  expect(take()).toEqual(['screen', 'a', 'a1', 'b'].flatMap(name => [`awake ${name}`, `enable ${name}`]));

  screen.removeSelf();
  expect(take()).toEqual(['disable screen', 'disable a', 'disable a1', 'disable b']);
  stage.addChild(screen);
  expect(take()).toEqual(['enable screen', 'enable a', 'enable a1', 'enable b']);

  const late = screen.addComponent(Reporter);
  expect(take()).toEqual(['awake screen', 'enable screen']);
  late.enabled = false;
  screen.active = false;
  // The first line comes from `late` alone, the second from the screen's other component.
  expect(take()).toEqual(['disable screen', 'disable screen', 'disable a', 'disable a1', 'disable b']);
  // This is `b`: out of the inactive screen it is enabled at once, and so is missing when the
  // screen becomes active again.
  stage.addChild(screen.childAt(1)!);
  expect(take()).toEqual(['enable b']);
  screen.active = true;
  // Only one line for the screen, as `late` stays disabled by its own switch.
  expect(take()).toEqual(['enable screen', 'enable a', 'enable a1']);
});

test('a move between parents on the stage is neither entering nor leaving', () => {
  const child = reporting('child');
  const from = node('from', child);
  const to = node('to');
  stage.addChild(from);
  stage.addChild(to);
  take();
  to.addChild(child);
  expect(take()).toEqual([]);
  expect([from.childCount, child.parent, child.onStage]).toEqual([0, to, true]);
  // A parent that is not on the stage itself makes the same move a leaving.
  node('off the stage').addChild(child);
  expect([take(), child.onStage]).toEqual([['disable child'], false]);
});

test('children: order, indexes and drawing order', () => {
  const a = node('a');
  const b = node('b');
  const c = node('c');
  const parent = node('parent', a, b, c);
  // Each change starts from the order that the one before it left. A child added again moves, an
  // index beyond the end means the end, and `removeChildren(1, 3)` takes the indexes 1 and 2.
  const steps: [() => void, string][] = [
    [() => parent.addChild(a), 'b c a'],
    [() => parent.addChildAt(c, 0), 'c b a'],
    [() => parent.setChildIndex(c, 1), 'b c a'],
    [() => parent.addChildAt(node('d'), 99), 'b c a d'],
    [() => parent.removeChildren(1, 3), 'b d'],
  ];
  for (const [change, order] of steps) {
    change();
    expect(names(parent)).toBe(order);
  }
  // `b` is a child of `parent`, so this would close a circle.
  expect(() => b.addChild(parent)).toThrow();

  const drawn = () => parent.inDrawOrder.map(child => child.name).join(' ');
  const below = node('below');
  below.zOrder = -1;
  parent.addChild(below);
  // `zOrder` changes what is drawn first, but not the order of the children.
  expect([drawn(), names(parent)]).toEqual(['below b d', 'b d below']);
  b.zOrder = 0.5;
  expect(drawn()).toBe('below d b');
  b.zOrder = 0;
  // With equal `zOrder` the order of the children decides again.
  expect(drawn()).toBe('below b d');
});

test('a node is found by its name: a child directly, any below depth first', () => {
  const deep = node('x');
  const top = node('top', node('a', deep), node('x'));
  // `find` goes down into `a` before it comes to the second child, and begins with the node
  // itself.
  expect([top.find('x'), top.childNamed('x'), top.find('top')]).toEqual([deep, top.childAt(1), top]);
});

// Each handler runs at the enter or leave of `a`, while the walk still has `a1` and `b` before it.
const disturbances: [string, (a: Sprite, screen: Sprite) => void][] = [
  ['removes itself', a => a.removeSelf()],
  ['destroys itself', a => a.destroy()],
  ['destroys the screen', (_, screen) => screen.destroy()],
  ['removes the next', (_, screen) => screen.removeChild(screen.childAt(1)!)],
  ['empties the screen', (_, screen) => screen.removeChildren()],
  ['adds another', (_, screen) => screen.addChildAt(reporting('new'), 0)],
  ['moves to the stage', a => stage.addChild(a)],
  ['moves its child, which has not been told yet', a => stage.addChild(a.childAt(0)!)],
  ['puts the screen elsewhere', (_, screen) => stage.addChildAt(screen, 0)],
];

test.each(disturbances)('the walk survives a handler that %s', (_, disturb) => {
  for (const event of [Event.DISPLAY, Event.UNDISPLAY]) {
    const a1 = reporting('a1');
    const b = reporting('b');
    const a = reporting('a', a1);
    const screen = reporting('screen', a, b);
    // To be heard leaving, the tree must stand on the stage before the handler is set.
    if (event === Event.UNDISPLAY) stage.addChild(screen);
    // Only once, as the disturbance may itself make `a` enter or leave again.
    a.once(event, null, () => disturb(a, screen));
    if (event === Event.UNDISPLAY) screen.removeSelf();
    else stage.addChild(screen);

    // Whatever happened, each node was enabled and disabled by turns, and ended as it now stands.
    for (const node of [screen, a, a1, b]) {
      const turns = log.filter(line => line === `enable ${node.name}` || line === `disable ${node.name}`);
      turns.forEach((line, i) => {
        expect(line).toBe(`${i % 2 === 0 ? 'enable' : 'disable'} ${node.name}`);
      });
      // Turns begin with an enable, so an odd number of lines means that the last was an enable
      // and the node must be on the stage; none or an even number means that it is off.
      expect([node.name, turns.length % 2 === 1]).toEqual([node.name, node.onStage]);
    }
    stage.removeChildren();
    // The second round uses the same names, and lines left over would count as its turns.
    take();
  }
});

test('destroying first leaves the stage with the tree whole, so that cells go back to their pool', () => {
  const cell = reporting('cell');
  const screen = reporting('screen', reporting('panel', cell));
  cell.on(Event.UNDISPLAY, null, () => {
    expect(screen.contains(cell)).toBe(true);
    // Given twice on purpose: the pool must keep it only once, which the second `take` below shows
    // by falling back on its maker.
    pool.give('cell', cell);
    pool.give('cell', cell);
  });
  stage.addChild(screen);
  take();
  screen.destroy();
  screen.destroy();
  // The second `destroy` adds nothing, and the cell has no destroy line because the pool has it by
  // then.
  expect(take()).toEqual(['disable screen', 'disable panel', 'disable cell', 'destroy screen', 'destroy panel']);
  expect([screen.destroyed, cell.destroyed]).toEqual([true, false]);

  expect(pool.take('cell', () => node('none'))).toBe(cell);
  const made = node('made');
  expect(pool.take('cell', () => made)).toBe(made);
  pool.give('cell', made);
  made.destroy();
  // `made` was destroyed while it lay in the pool, so it is not handed out and the maker is asked.
  expect(pool.take('cell', () => cell)).toBe(cell);

  stage.addChild(screen);
  // A destroyed node is not taken in again, and the attempt throws nothing.
  expect([screen.onStage, stage.childCount]).toEqual([false, 0]);
});

test('an error of one handler keeps no node on the stage, and no other from hearing', () => {
  const broken = reporting('broken');
  const other = reporting('other');
  const screen = node('screen', broken, other);
  stage.addChild(screen);
  broken.on(Event.UNDISPLAY, null, () => {
    throw new Error('broken');
  });
  take();
  // The error does not come out here; it is kept until the next step, which throws it.
  screen.destroy();
  expect(take()).toEqual(['disable broken', 'disable other', 'destroy broken', 'destroy other']);
  expect([stage.childCount, other.destroyed]).toEqual([0, true]);
  expect(step).toThrow('broken');
});

test('the display is told of each changed node once, and of new ones by their parent', () => {
  const child = node('child');
  const screen = node('screen');
  stage.addChild(screen);
  expect(stage.takeChanges()).toContain(stage);
  stage.takeChanges();
  child.x = 1;
  screen.addChild(child);
  // The child changed before it was added, and is covered by its new parent.
  expect(stage.takeChanges()).toEqual([screen]);
  child.x = 2;
  child.alpha = 0.5;
  screen.alpha = 0.5;
  // Two changes of the child make one entry, in the order of the first change.
  expect(stage.takeChanges()).toEqual([child, screen]);
  child.x = 3;
  child.removeSelf();
  // A node that has left drops out of the list, although it changed while it was still there.
  expect(stage.takeChanges()).toEqual([screen]);

  const mask = node('mask');
  screen.mask = mask;
  stage.takeChanges();
  mask.drawing.rect(0, 0, 10, 10, '#fff');
  // What is drawn in a mask shows in the node that wears it, so that node is named.
  expect(stage.takeChanges()).toEqual([screen]);
});
