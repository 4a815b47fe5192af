/*
 * Runs the one shared `loader` against ports that answer from `files` and note each request in
 * `asked`. Nothing waits in real time: `settle` lets promises finish, and `pass` moves the clock
 * and runs a frame so that retries come due. What the loader keeps survives from test to test, so
 * the tests use addresses in folders of their own.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from './clock';
import { Event } from './event';
import { step } from './frameLoop';
import { Handler } from './handler';
import { loader } from './loader';
import { Picture } from './picture';
import { ports, setPorts } from './ports';
import { stage } from './stage';

const before = { ...ports };
let files: Record<string, unknown>;
let asked: string[];

async function settle(): Promise<void> {
  // An answer goes through several awaits and a queued microtask before a handler hears of it;
  // each turn lets one more link of that chain run. The clock stands still, so no retry happens
  // here.
  for (let i = 0; i < 20; i++) await null;
}

async function pass(ms: number): Promise<void> {
  clock.advance(ms);
  step();
  await settle();
}

/** Everything a call hands to its handlers, in order. */
function record(): { log: unknown[]; complete: Handler; progress: Handler } {
  const log: unknown[] = [];
  // A lone value is logged bare and several as an array: a failed single load gives 'done', a list
  // gives ['done', true] or ['done', false].
  const add = (...data: unknown[]) => log.push(data.length === 1 ? data[0] : data);
  return { log, complete: new Handler(null, add, ['done']), progress: new Handler(null, add) };
}

beforeEach(() => {
  files = {};
  asked = [];
  // Being async, it turns the throw into a rejected promise, which the loader counts as a failed
  // try.
  const find = async (address: string): Promise<any> => {
    asked.push(address);
    if (files[address] === undefined) throw new Error('missing');
    return files[address];
  };
  setPorts({ fetch: find, picture: find });
});

afterEach(() => {
  setPorts(before);
  loader.basePath = '';
});

test('completes a list once, never inside the call, cached or not', async () => {
  files['list/a.json'] = '{"a":1}';
  files['list/data.bytes'] = '[2]';
  for (let i = 0; i < 2; i++) {
    const { log, complete, progress } = record();
    // The doubled slash is folded in the key, and the given type overrides the ending, so the
    // bytes file is parsed as JSON.
    loader.load(['list/a.json', { url: 'list//data.bytes', type: 'json' }], complete, progress);
    expect(log).toEqual([]);
    await settle();
    expect(log).toEqual([0.5, 1, ['done', true]]);
  }
  expect(asked).toEqual(['list/a.json', 'list/data.bytes']);
  expect(loader.get('list/data.bytes')).toEqual([2]);
});

test('asks for a missing file four times, then reports it and completes without it', async () => {
  const { log, complete } = record();
  loader.on(Event.LOAD_ERROR, log, address => log.push(address));
  loader.load('missing/a.json', complete);
  // Joins the job of the line above, so both calls share the four tries and each still gets its
  // own completion.
  loader.load(['missing/a.json'], complete);
  await settle();
  // Just short of the retry delay of 2000, so still only the first request.
  await pass(1900);
  expect(asked).toHaveLength(1);
  for (let i = 0; i < 3; i++) await pass(2000);
  expect(asked).toHaveLength(4);
  expect(log).toEqual(['missing/a.json', 'done', ['done', false]]);
  loader.offOwner(log);
});

test('loads what is needed now ahead of what waits in the background', async () => {
  const names = Array.from({ length: 12 }, (_, i) => `queue/${i}.json`);
  for (const name of names) files[name] = '1';
  loader.load(names.slice(0, 11), null, null, null, 4);
  loader.load(names[11], null, null, null, 0);
  await settle();
  // Eight of the eleven background files start at once and fill places 0 to 7. The urgent one
  // takes the first free slot, ahead of the three still queued.
  expect(asked.indexOf(names[11])).toBe(8);
  expect(asked).toHaveLength(12);
});

test('keeps addresses relative to the base path', async () => {
  loader.basePath = 'https://host/v2';
  files['https://host/v2/base/a.txt'] = 'text';
  loader.load('base/a.txt');
  await settle();
  expect(loader.get('base/a.txt')).toBe('text');
});

test('cancels a load: what arrives afterwards is dropped', async () => {
  let arrive = (_: unknown) => {};
  setPorts({ picture: () => new Promise<any>(done => (arrive = done)) });
  const { log, complete } = record();
  loader.load('cancel/tile.jpg', complete);
  loader.cancel('cancel/tile.jpg');
  // The request itself goes on after the cancel, but its job is gone, so the answer is neither
  // kept nor told. The one 'done' comes from the cancel.
  arrive({ width: 10, height: 10 });
  await settle();
  expect(log).toEqual(['done']);
  expect(loader.get('cancel/tile.jpg')).toBeNull();
});

const frame = { page: 0, x: 4, y: 6, w: 10, h: 12, ox: 1, oy: 2, sw: 20, sh: 30 };

test('finds the frames of an atlas under their own addresses, also when asked for earlier', async () => {
  // Fails at first, as there is no such file, and its job waits for a retry. The atlas then
  // settles that job with the frame it cut, without the clock moving.
  const early = new Picture('res/image/icons/gold.png');
  await settle();
  expect([early.width, early.skin]).toEqual([0, 'res/image/icons/gold.png']);
  files['res/image/icons.atlas'] = JSON.stringify({ pages: ['icons0.png'], frames: { 'gold.png': frame } });
  files['res/image/icons0.png'] = { width: 96, height: 48 };
  const { log, complete } = record();
  loader.load('res/image/icons.atlas', complete);
  await settle();
  expect(log).toHaveLength(1);
  const late = new Picture('res/image/icons/gold.png');
  for (const picture of [early, late]) expect([picture.width, picture.height]).toEqual([20, 30]);
  expect(late.picture).toBe(early.picture);
  // Drawn at 1.5 pixels for each design unit.
  expect(late.picture!.page).toMatchObject({ width: 64, height: 32 });
  expect(late.picture).toMatchObject({ offsetX: 1, offsetY: 2, frame: { x: 4, y: 6, width: 10, height: 12 } });
});

test('shows the picture asked for last, whichever arrives last', async () => {
  const arrive: Record<string, (size: unknown) => void> = {};
  setPorts({ picture: address => new Promise<any>(done => (arrive[address] = done)) });
  const picture = new Picture('last/slow.png');
  picture.skin = 'last/quick.png';
  arrive['last/quick.png']({ width: 1, height: 1 });
  await settle();
  // The slow picture is loaded too, but the skin has moved on, so the width stays 1.
  arrive['last/slow.png']({ width: 9, height: 9 });
  await settle();
  expect([picture.width, picture.skin]).toEqual([1, 'last/quick.png']);
  picture.skin = '';
  expect([picture.width, picture.skin, picture.picture]).toEqual([0, '', null]);
});

test('frees a picture that nobody shows, and loads it again when somebody does', async () => {
  files['free/a.png'] = { width: 5, height: 5 };
  const picture = stage.addChild(new Picture('free/a.png'));
  await settle();
  const texture = loader.texture('free/a.png');
  expect([texture.loaded, texture.users]).toEqual([true, 1]);
  // Has no effect while a picture on the stage uses the texture.
  loader.releaseTexture('free/a.png');
  expect(texture.loaded).toBe(true);

  step();
  const { step: left } = clock;
  picture.removeSelf();
  step();
  expect([texture.users, texture.lastShown]).toEqual([0, left]);
  loader.releaseTexture('free/a.png');
  // The picture keeps its size of 5 after the memory is freed, so a layout around it would not
  // shift.
  expect([texture.loaded, loader.get('free/a.png'), picture.width]).toEqual([false, null, 5]);

  // Empties the list of changes, so that the check below sees only what happens from here on.
  stage.takeChanges();
  stage.addChild(picture);
  await settle();
  expect(texture.loaded).toBe(true);
  expect(stage.takeChanges()).toContain(picture);
  picture.destroy();
  expect(texture.users).toBe(0);
});

test('brings what was given up without a network once it is asked for anew, if the stage still shows it', async () => {
  const shown = stage.addChild(new Picture('offline/shown.png'));
  const gone = stage.addChild(new Picture('offline/gone.png'));
  await settle();
  // Uses up the three retries of both files, after which they are given up.
  for (let i = 0; i < 4; i++) await pass(2000);
  gone.removeSelf();
  files['offline/shown.png'] = files['offline/gone.png'] = { width: 5, height: 5 };
  asked = [];
  // Time alone brings nothing back, even though the files now exist.
  await pass(10_000);
  expect(asked).toEqual([]);
  // Asks only for textures with users that are not loaded; `gone` has left the stage and is passed
  // over.
  loader.loadMissing();
  await settle();
  expect([asked, shown.width]).toEqual([['offline/shown.png'], 5]);
  shown.destroy();
  gone.destroy();
});
