import { existsSync, readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { afterAll, afterEach, expect, vi } from 'vitest';
import { loadGame } from '../server/game';
import type { Partly, Session } from '../server/session';
import { decode, encode, split, type Values } from '../server/wire';
import { ConfigManager, MassLoader, StageManager } from '../src/core';
import { clock, Event, Label, loader, pointer, RichText, type Sprite, setPorts, stage, step } from '../src/engine';
import { nodeAt } from '../src/engine/input/hit';
import type { ServerFields } from '../src/generated/net/fields';
import { Msg, MsgHandler } from '../src/net';
import { forgetAsked } from '../src/net/askOnce';
import { startScenes } from '../src/start/scenes';
import { LoadingPanel, Panel, PanelLogic, RapidScrollView, UIManager } from '../src/ui';
import { NodeEffectConfig } from '../src/ui/effects/NodeEffectConfig';
import { isComingIn } from '../src/ui/openEffect';
import { loadFiles } from '../src/ui/screenFiles';
import { loadSchema } from '../tools/net/schema';
import { artFor } from '../tools/resources/packedArt';

// Runs the client in Node: real scenes and messages, a pointer, and a clock that the test moves.
//
//     await open(MailPanel.instance);
//     receive('GC_MAIL_QUERY', { mails: [{ id: 7, title: '捷报' }] });
//     tap(MailPanel.instance.ui.btnGetAll);
//     expect(sent()).toEqual([['CG_MAIL_GET', { id: 7 }]]);

const root = join(import.meta.dirname, '..');
const pathOf = (address: string) => join(root, address.startsWith('res/') ? '' : 'res/root', address);
const schema = await loadSchema();
const clientNames = new Map([...schema.client].map(([name, [id]]) => [id, name]));

/** Requests so far, and those that are not answered yet. */
let requests = 0;
let waiting = 0;
const counted =
  <A extends unknown[], R>(work: (...args: A) => Promise<R>) =>
  async (...args: A): Promise<R> => {
    requests++;
    waiting++;
    try {
      return await work(...args);
    } finally {
      waiting--;
    }
  };

setPorts({
  fetch: counted(async (address, kind) => {
    const path = pathOf(address);
    if (/\.sk$/.test(address) && !existsSync(path)) await (await import('../tools/figures/build')).drawSkeleton(address);
    const file = await readFile(path);
    return kind === 'text' ? file.toString() : new Uint8Array(file).buffer;
  }),
  picture: counted(async address => {
    const { width, height } = artFor(address);
    return { width: width * 1.5, height: height * 1.5 };
  }),
});

const startTime = Date.UTC(2026, 0, 5, 4);
vi.useFakeTimers({ toFake: ['Date'], now: startTime });

type Message = [name: string, fields: Values];
let outbox: Message[] = [];
let answer: ((frame: Buffer) => Promise<void>) | null = null;
const sessions: Session[] = [];

function send(bytes: Uint8Array): void {
  const frame = Buffer.from(bytes);
  for (const [id, body] of split(frame)) {
    const name = clientNames.get(id)!;
    outbox.push([name, decode(schema, schema.client.get(name)![1], body)]);
  }
  answer?.(frame);
}

// As the start has read them, long before any screen.
loader.put('data.bytes', JSON.parse(readFileSync(pathOf('data.bytes'), 'utf8')));
ConfigManager.init();

Msg.websocket = { readyState: 1, send, close() {} } as unknown as WebSocket;
Msg.isConnect = true;
StageManager.init();
UIManager.init();
resize(720, 1280);
// Cells and other widgets are made at once, so theirs are there before any screen opens.
MassLoader.load(startScenes.map(path => `res/image/com/config/${path}.json`));
await settle();

const faults = vi.spyOn(console, 'error');
afterEach(() => {
  for (const panel of Panel.all) panel.directClose();
  PanelLogic.clear();
  // What is still being loaded would come up in the next test.
  for (const panel of Panel.all) if (panel.loading) panel.close();
  forgetAsked();
  if (LoadingPanel.instance.inStage()) LoadingPanel.instance.close();
  outbox = [];
  const reported = faults.mock.calls.splice(0);
  expect(reported, 'what the console reported').toEqual([]);
});

/** What is written to the console after the last test counts as an error of the run. */
afterAll(async () => {
  while (waiting > 0) await new Promise(setImmediate);
  for (const session of sessions) session.end();
});

/** Lets time pass, in steps like those of the game. */
export function pass(ms: number): void {
  for (const end = clock.now + ms; clock.now < end - 0.01; ) {
    vi.setSystemTime(startTime + clock.now);
    step();
  }
}

/**
 * Until everything that was asked for is loaded, and has been shown for a step, with the rows of all lists. Slow files take
 * no game time.
 */
export async function settle(): Promise<void> {
  let before: number;
  do {
    do await new Promise(setImmediate);
    while (waiting > 0);
    before = requests;
    pass(1);
    while (isListWaiting(stage)) pass(1);
    await new Promise(setImmediate);
    // The answer may have come already, but nothing has been shown since.
  } while (requests > before);
  while (NodeEffectConfig.entering.size > 0) pass(1);
}

/** Lists draw their rows a moment after the screen has its data. */
function isListWaiting(node: Sprite): boolean {
  return node.getComponent(RapidScrollView)?.isWaiting || node.children.some(isListWaiting);
}

/** Lets time pass until something has come about, such as the end of a battle. */
export async function wait(until: () => boolean, step = 500): Promise<void> {
  for (let i = 0; i < 400 && !until(); i++) {
    pass(step);
    await settle();
  }
  expect(until(), String(until)).toBe(true);
}

/** Loads scenes, with all that they name, as the screen in which they lie would. */
export async function loadScenes(...paths: string[]): Promise<void> {
  loadFiles(
    paths.map(path => `res/image/com/config/${path}.json`),
    () => {},
  );
  await settle();
}

/** Opens a screen, by itself or by what leads a player there, and waits until it can be tapped. */
export async function open(panel: Panel, way: () => void | Promise<void> = () => panel.open()): Promise<void> {
  // Whatever was tapped before has nothing to do with it.
  stage.pointerX = stage.pointerY = -100;
  let there = false;
  const led = Promise.resolve(way()).finally(() => {
    there = true;
  });
  do await settle();
  while (!there);
  await led;
  // Its last step may have asked for more.
  if (!panel.inStage()) await settle();
  if (!panel.inStage()) throw new Error(`${panel.constructor.name} did not open`);
  // It may still be coming in.
  while (isComingIn(panel.ui)) pass(1);
}

/** The player taps what leads to this screen while he still waits for another one. */
export async function goOnTo(panel: Panel): Promise<void> {
  stage.once(Event.CLICK, null, () => panel.open());
  await open(panel, () => press(1, 1));
}

export function resize(width: number, height: number): void {
  stage.layout(width, height, 1);
}

/** Gives the client a message of the server. What is left out is 0, an empty text or an empty list. */
export function receive<Name extends keyof ServerFields>(name: Name, fields: Partly<ServerFields[Name]>): void {
  const [id, , types] = schema.server.get(name)!;
  deliver(encode(schema, id, types, fields));
}

function deliver(frame: Buffer): void {
  MsgHandler.onMessage({ data: new Uint8Array(frame).buffer });
}

/** What the client has sent since the last call, but for the heartbeat, which comes when it comes. */
export function sent(): Message[] {
  const messages = outbox.filter(([name]) => name !== 'CG_HEART_BEAT');
  outbox = [];
  return messages;
}

let isMute = false;

/** The local game server hears nothing for a while, and so answers nothing. */
export function mute(value: boolean): void {
  isMute = value;
}

/** From now on the local game server answers, with sample data where it has nothing better. */
export async function play(): Promise<Session> {
  const game = await loadGame();
  const session = game.join({ send: deliver, close() {} });
  sessions.push(session);
  answer = counted(async frame => {
    if (isMute) return;
    // As over a real connection, never in the middle of an answer.
    await new Promise(setImmediate);
    await game.receive(session, frame);
  });
  return session;
}

/** The same, and the player has just come into his city. A name that begins with `new` starts from nothing. */
export async function logIn(account = 'someone'): Promise<Session> {
  const session = await play();
  Msg.CG_ASK_LOGIN(account, '', '', 'cn', 'CN', '', '{}');
  await settle();
  return session;
}

/** The foremost node of this name that can be seen. */
export function find(name: string): Sprite {
  const search = (node: Sprite): Sprite | null => {
    if (!node.visible || node.alpha === 0) return null;
    for (const child of [...node.inDrawOrder].reverse()) {
      const found = search(child);
      if (found) return found;
    }
    return node.name === name ? node : null;
  };
  const found = search(stage);
  if (!found) throw new Error(`No "${name}" can be seen`);
  return found;
}

/** All nodes of a name in another, from back to front. */
export const within = (node: Sprite, name: string): Sprite[] =>
  node.inDrawOrder.flatMap(child => [...(child.name === name ? [child] : []), ...within(child, name)]);

export function isSeen(node: Sprite): boolean {
  for (let at: Sprite | null = node; at !== stage; at = at.parent) if (!at?.visible || at.alpha === 0) return false;
  return true;
}

/** Taps the middle of a node, or of the foremost one of a name. Refuses when something else is in the way. */
export function tap(target: Sprite | string): void {
  const node = typeof target === 'string' ? find(target) : target;
  if (!isSeen(node)) throw new Error(`"${node.name}" cannot be seen`);
  const { x, y, width, height } = node.boundsIn(stage);
  const hit = nodeAt(stage, x + width / 2, y + height / 2);
  if (hit?.parent && isComingIn(hit.parent)) {
    // Nobody is that quick.
    pass(10);
    tap(target);
    return;
  }
  if (!hit || !(node.contains(hit) || hit.contains(node))) throw new Error(`"${node.name}" lies under "${hit?.name}"`);
  press(x + width / 2, y + height / 2);
}

/** Taps a place of the stage. */
export function press(x: number, y: number): void {
  pointer.down(x, y + stage.y);
  pointer.up(x, y + stage.y);
  pointer.leave();
}

/** The texts that can be seen in a node, from back to front. */
export function texts(node: Sprite = stage): string[] {
  if (!node.visible || node.alpha === 0) return [];
  const own = node instanceof Label ? node.text : node instanceof RichText ? node.layout.runs.map(run => run.text).join('') : '';
  return [...(own ? [own] : []), ...node.inDrawOrder.flatMap(texts)];
}
