/*
 * Checks how scene data turns into nodes, components and timelines, from plain objects instead of
 * files on disk. Several tests build from one shared scene, given straight to a view or put into
 * the loader under its path. Registered types, loaded scenes and the list of woken components
 * outlive a single test, so names and the order of steps matter. Time moves only where a test
 * steps it.
 */
import { expect, test, vi } from 'vitest';
import { Component, clock, Event, loader, Sprite, stage, step } from '..';
import { buildNode, type Prefab, registerComponent, registerNode, type SceneFile, type Timeline, View, view } from '.';

const woken: [string, unknown][] = [];

class Follower extends Component {
  delay = 50;
  target: Sprite | null = null;
  others: Sprite[] = [];
  override onAwake(): void {
    // Copies the values at the moment of waking, so a property or reference filled in later would
    // show up here as its default.
    woken.push([this.owner.name, [this.delay, this.target?.name, this.others.map(node => node.name)]]);
  }
}
registerComponent('Follower', Follower);

class Cell extends Sprite {
  level = 0;
}
registerNode('Cell', Cell);

/**
 * Both `cell` and the component on `box` refer to `last`, which comes after them, so references
 * can only be resolved once the later nodes exist. Tests share this object, so building must not
 * write to it.
 */
const file: SceneFile = {
  loadList: [],
  type: 'View',
  props: { width: 200, height: 100 },
  child: [
    {
      type: 'Box',
      props: { name: 'box', x: 10 },
      comps: [{ type: 'Follower', props: { delay: 7 }, refs: { target: 'last', others: ['cell', 'last'] } }],
      child: [{ type: 'Cell', props: { name: 'cell', level: 3 }, refs: { mask: 'last' } }],
    },
    { type: 'Template', props: { name: 'rows' }, child: [{ type: 'Box', props: { name: 'row' }, child: [] }] },
    { type: 'Sprite', props: { name: 'last', alpha: 0.5 } },
  ],
  timelines: [
    {
      name: 'ani1',
      rate: 60,
      frames: 4,
      labels: { half: 2 },
      tracks: [
        {
          node: 'box',
          prop: 'x',
          keys: [
            [0, 0],
            [4, 40],
          ],
        },
      ],
    },
  ],
};

function built(): View & Record<string, any> {
  const made = new (view('test/Test' as never) as new () => View)();
  made.createView(file);
  return made;
}

test('builds the nodes once, as members, and leaves the data as it was', () => {
  const before = structuredClone(file);
  const ui = built();
  // A second call must add nothing: the count stays at 2, `box` and `last`, as the template is not
  // built.
  ui.createView(file);
  expect(file).toEqual(before);
  expect(ui.__path).toBe('res/image/com/config/test/Test');
  expect([ui.width, ui.childCount, ui.box.x, ui.cell.level]).toEqual([200, 2, 10, 3]);
  expect(ui.cell).toBeInstanceOf(Cell);
  expect(ui.cell.mask).toBe(ui.last);
  expect(ui.row).toBeUndefined();
});

test('wakes components with all their properties, also when the view is built on the stage', () => {
  woken.length = 0;
  // The view is on the stage before it has any content, so a component woken as soon as it is
  // attached would report the default delay of 50 and no target.
  const ui = stage.addChild(new View());
  ui.createView(file);
  expect(woken).toEqual([['box', [7, 'last', ['cell', 'last']]]]);
  ui.destroy();
});

test('builds a fresh row from a template each time', () => {
  const template = { type: 'Box', props: { width: 50 }, child: [{ type: 'Cell', props: { name: 'cell' } }] };
  const [one, two] = [buildNode(template), buildNode(template)] as any[];
  expect(one.cell).not.toBe(two.cell);
  expect(one.cell.parent).toBe(one);
});

test('builds a nested scene with the one around it when its file is there, and else leaves it to the loading', () => {
  const outer: SceneFile = { loadList: [], type: 'View', props: {}, child: [{ type: 'test/Inner', props: { name: 'inner' } }] };
  const make = () => {
    const ui = new View() as any;
    ui.createView(outer);
    return ui.inner;
  };
  // This has to run before the `put` below: without the file the nested view already knows its
  // path but has no children.
  expect([make().__path, make().childCount]).toEqual(['res/image/com/config/test/Inner', 0]);
  loader.put('res/image/com/config/test/Inner.json', file);
  expect(make().box.name).toBe('box');
});

test('components may name one another, and scenes to make nodes from', () => {
  class Leader extends Component {
    follower: Follower | null = null;
    made: Prefab | null = null;
  }
  registerComponent('Leader', Leader);
  loader.put('res/image/com/config/test/Made.json', file);
  const ui = new View();
  ui.createView({
    loadList: [],
    type: 'View',
    props: {},
    child: [
      { type: 'Box', props: {}, comps: [{ type: 'Leader', refs: { follower: 'last.Follower', made: 'test/Made' } }] },
      { type: 'Box', props: { name: 'last' }, comps: [{ type: 'Follower' }] },
    ],
  });
  const leader = ui.childAt(0)!.getComponent(Leader)!;
  expect(leader.follower).toBe(ui.childAt(1)!.getComponent(Follower));
  const one = leader.made!.create();
  const two = leader.made!.create();
  expect([one.childCount, one === two]).toEqual([2, false]);
});

test('skips components that nobody has registered, and refuses such nodes', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const odd = { type: 'Sprite', props: {}, comps: [{ type: 'Nobody' }] };
  expect(buildNode(odd).components).toHaveLength(0);
  // The first build stores null for the unknown type, so this one stays silent and the warning
  // count remains 1.
  buildNode(odd);
  expect(warn).toHaveBeenCalledOnce();
  expect(() => buildNode({ type: 'Nobody', props: {} })).toThrow('Nobody');
});

test('plays a timeline to its end, or in a loop until it is stopped at a frame', () => {
  const ui = built();
  const ani: Timeline = ui.ani1;
  const heard: unknown[] = [];
  ani.on(Event.LABEL, null, label => heard.push(label)).on(Event.ENDED, null, () => heard.push('ended'));
  ani.play(0, false);
  step();
  expect(ui.box.x).toBeCloseTo(10);
  // Ten px a frame over four frames: these steps run past the end, where x must rest at 40 and the
  // end be told once.
  for (let i = 0; i < 5; i++) step();
  expect([ui.box.x, ani.playing, heard]).toEqual([40, false, ['half', 'ended']]);

  // Loops by default. From frame 2, three steps reach 5, which is frame 1 of the next turn, so x
  // is 10.
  ani.play('half');
  for (let i = 0; i < 3; i++) step();
  expect(ui.box.x).toBeCloseTo(10);
  heard.length = 0;
  clock.advance(150); // into the middle of a later turn
  step();
  expect(heard).toEqual(['half', 'half']);
  // Frame 4 must show the last key, 40, and not wrap round to frame 0.
  ani.stop(4);
  step();
  expect(ui.box.x).toBe(40);
});
