import { Global } from '../core';
import { loader, stage, step } from '../engine';
import { type Display, startDisplay } from '../engine/display/display';
import { runFrame } from '../engine/frameLoop';
import { features } from '../game/features';
import { NewsPanel } from '../game/main/NewsPanel';
import { LoadingPanel, LoadPanel, Panel, UIManager } from '../ui';
import { NodeEffectConfig } from '../ui/effects/NodeEffectConfig';
import { first } from './entries';

// The game without a clock of its own, for pictures of its screens: time passes when we say so, as fast as the steps go,
// and nothing is drawn unasked.

type Way = () => void | Promise<void>;

/** How screens are opened that must be told what to show, and their further states, as `Screen:state`. */
const ways: Record<string, Way> = Object.assign(
  {},
  ...Object.values(import.meta.glob('../{ui,game,minigames}/**/ways.ts', { eager: true, import: 'default' })),
);

/** In ms. After that the picture is taken even if something is still loading. */
const LONGEST_WAIT = 15_000;
/** Of game time, for what comes in, pops up or counts. */
const ENTRANCE = 1500;

/** Of game time, between two looks at what is to be loaded. */
const FILM_STEP = 50;
/** In ms between two steps of the game while it loads: what moves hardly goes on. */
const FILM_PAUSE = 100;

const canvas = document.createElement('canvas');
let display: Display;

/** Messages that the server is still at. */
let asked = 0;
export const answered = () => void asked--;

function countQuestions(): void {
  const { send } = WebSocket.prototype;
  WebSocket.prototype.send = function (data) {
    asked++;
    send.call(this, data);
  };
}

function pass(ms: number): void {
  for (let left = ms; left > 0; left -= 1000 / 60)
    try {
      step();
    } catch (error) {
      console.error((error as Error).stack ?? error);
    }
}

const isBusy = () =>
  asked > 0 || loader.busy || LoadPanel.instance.onStage || LoadingPanel.instance.inStage() || NodeEffectConfig.entering.size > 0;

/** Runs the game until something is so; slow files take no game time worth the name. */
async function until(ready: () => boolean, pause = 4): Promise<void> {
  for (const end = performance.now() + LONGEST_WAIT; performance.now() < end; ) {
    pass(1);
    if (ready()) return;
    await new Promise(done => setTimeout(done, pause));
  }
}

/** Waits until everything is loaded and has moved into place. */
async function settle(): Promise<void> {
  await until(() => !isBusy());
  pass(ENTRANCE);
  await until(() => !isBusy());
}

export async function logIn(account: string, lang: string): Promise<void> {
  display = await startDisplay(document.body.appendChild(canvas), false);
  countQuestions();
  const here = { GLOBAL_LANG: lang, SHOW_DEBUG_LOGIN: false, GLOBAL_ACCOUNT: account, GLOBAL_IP: `ws://${location.hostname}:1/` };
  Object.assign(Global, here);
  first();
  await until(() => Global.isFirst);
  await settle();
}

/** All screens with their further states. */
export const names = () =>
  Panel.all.flatMap(({ constructor: { name } }) => [name, ...Object.keys(ways).filter(way => way.startsWith(`${name}:`))]);

/** What lies there stays when a full screen opens. */
const overAll = new Set<unknown>([Global.dialogLayer, Global.broadcastLayer]);

/** Opens a screen over the main one, on a stage of this height. */
export async function show(name: string, height: number): Promise<Panel> {
  const panel = Panel.all.find(panel => panel.constructor.name === name.split(':')[0])!;
  // News that is put away unread comes again.
  for (const other of Panel.all)
    if (other.inStage() && (other.getDialog() || overAll.has(other.getParent()))) other.directClose(other instanceof NewsPanel);
  stage.layout(720, height, 1);
  UIManager.enterCity();
  // As a full screen it puts away what is opened before it.
  await until(() => Boolean(features.MainPanel?.inStage()));
  let there = false;
  Promise.resolve((ways[name] ?? (() => panel.open()))()).then(() => {
    there = true;
  });
  await until(() => there && panel.inStage());
  return panel;
}

/** The stage as it is when all is in its place, as PNG in base 64. */
export async function draw(): Promise<string> {
  await settle();
  stage.takeChanges();
  display.draw();
  return canvas.toDataURL('image/png').split(',')[1];
}

/** Lets the game run for so many ms, waiting for files that it asks for, and takes a picture. */
export async function film(ms: number): Promise<string> {
  for (let left = ms; left > 0; left -= FILM_STEP) {
    await until(() => asked === 0 && !loader.busy, FILM_PAUSE);
    pass(Math.min(left, FILM_STEP));
  }
  stage.takeChanges();
  display.draw();
  return canvas.toDataURL('image/jpeg', 0.9).split(',')[1];
}

/** The game runs by its own clock for a while. How many pictures a second it shows. */
export async function run(ms: number): Promise<number> {
  const start = performance.now();
  let pictures = 0;
  for (; performance.now() < start + ms; pictures++) {
    runFrame(await new Promise(requestAnimationFrame));
    stage.takeChanges();
    display.draw();
  }
  return Math.round((pictures * 1000) / (performance.now() - start));
}
