import { join } from 'node:path';
import { chromium, type Page } from 'playwright';
import { type Session, startServer } from '../server';
import { reached } from '../server/deeds';
import { Player } from '../server/player';
import { MainTask } from '../src/game/task/server';
import { chromiumArgs, findChromium } from './chromium';
import { root } from './files';
import { serveWeb } from './web';

/** How much faster than ours time goes, in the world and in the page. */
const SPEED = 20;
const LONGEST = 240_000;
/** With his first guild a player knows his way about. */
const LAST_TASK = 'guild 1';
/** A hand comes within so many pictures and ms, or not at all. */
const PATIENCE = { frames: 24, ms: 400 };
const size = { width: 360, height: 640 };

/** What he taps in screens that wait for him, by their scenes. */
const answers = {
  'server/ReadMePanel': ['btnAgree'],
  'server/ServerMainPanel': ['btnEnter'],
  'guide/ChangeName1st': ['btnSure'],
  'battle/BattleEnd': ['btnOK'],
  'guide/QuestionPanel': ['btn1'],
  'guide/ArguePanel': ['boxBegin', 'boxAttack'],
  'commonpanel/RewardCommonPanel': ['btnGuide'],
};

interface Sight {
  /** Which screens are open, and the main task. */
  state: string;
  frames: number;
  /** Where to tap, in parts of the page, and whether a hand points there. */
  tap?: { x: number; y: number; name: string; isShown: boolean };
}

/** Plays the guided beginning of a new account in the built client, each tap one on the page. Tells what went wrong. */
export async function playBeginning(folder = 'dist'): Promise<string> {
  hurry(SPEED);
  const server = await startServer({ port: 0 });
  const [web, browser] = await Promise.all([
    serveWeb(join(root, folder), 0, server.port),
    chromium.launch({ executablePath: findChromium(), args: chromiumArgs }),
  ]);
  const context = await browser.newContext({ viewport: size, hasTouch: true, locale: 'zh-CN' });
  const page = await context.newPage();
  const trouble: string[] = [];
  page.on('console', message => /error|warning/.test(message.type()) && trouble.push(message.text()));
  page.on('pageerror', error => trouble.push(String(error.stack)));
  // Functions that are sent to the page call it.
  await page.addInitScript('globalThis.__name = value => value');
  await page.addInitScript(hurry, SPEED);
  await page.addInitScript(hurryPictures, SPEED);
  await page.goto(`${web.url}_app.html?host=${new URL(web.url).origin}&account=new%20lord`);

  const taps: string[] = [];
  let isOver = false;
  for (const end = performance.now() + LONGEST; !isOver && performance.now() < end; ) {
    taps.push(...(await tapNext(page)));
    const [player] = [...server.sessions].filter(session => session.isNew);
    if (player) spareWaiting(player, taps);
    isOver = player?.state(MainTask).passed.includes(LAST_TASK);
  }
  if (!isOver) trouble.push(`The last task was not reached. The last taps:\n${taps.slice(-30).join('\n')}`);
  await browser.close();
  web.server.close();
  await server.close();
  return trouble.join('\n');
}

/** He does once what the hand shows. When he comes back to the same task, its repetitions are done by themselves. */
function spareWaiting(session: Session, taps: string[]): void {
  const task = session.state(MainTask);
  const { deed, times, text } = task.current(session);
  const [beginning] = text.split('{');
  const asked = taps.filter(tap => tap.startsWith(beginning) && tap.endsWith(': boxTaskGuide')).length;
  if (task.isDone(session) || asked < 2) return;
  if (deed === 'level') session.state(Player).set(session, { LEVEL: times });
  else reached(session, deed, times);
}

let last = { state: '', frames: 0, time: 0 };

/** Follows the hand at once; without one he looks around for a moment first. */
async function tapNext(page: Page): Promise<string[]> {
  await page.waitForTimeout(30);
  const { state, frames, tap }: Sight = await page.evaluate(look, answers);
  if (state !== last.state) last = { state, frames, time: performance.now() };
  const isPatient = frames - last.frames < PATIENCE.frames || performance.now() - last.time < PATIENCE.ms;
  if (!tap || (isPatient && !tap.isShown)) return [];
  await page.touchscreen.tap(tap.x * size.width, tap.y * size.height);
  last.state = '';
  return [`${state}: ${tap.name}`];
}

/** Lets the clock run faster, in this process or in the page. */
function hurry(speed: number): void {
  const { now } = Date;
  const begin = now();
  Date.now = () => begin + (now() - begin) * speed;
}

/** The game goes on with the pictures that the browser asks for. */
function hurryPictures(speed: number): void {
  const { setTimeout, requestAnimationFrame } = globalThis;
  const counted = Object.assign(globalThis, { frames: 0 });
  globalThis.setTimeout = ((act: () => void, ms = 0) => setTimeout(act, ms / speed)) as typeof setTimeout;
  globalThis.requestAnimationFrame = draw =>
    requestAnimationFrame(ms => {
      counted.frames++;
      draw(ms * speed);
    });
}

/** Runs in the page, and sees what a player sees. */
async function look(answers: Record<string, string[]>): Promise<Sight> {
  const { frames } = globalThis as unknown as Sight;
  const script = performance.getEntriesByType('resource').find(({ name }) => name.includes('/js/game.js'));
  if (!script) return { state: 'loading', frames };
  const { Global } = await import(script.name);
  const stage = Global.uiLayer.parent;
  const all = new Map<string, any>();
  for (const panel of Global.ui2panel.values()) all.set(panel.ui.__path.replace('res/image/com/config/', ''), panel);
  const scenes = new Map([...all].filter(([, panel]) => panel.inStage()));

  const at = (node: any, isShown = false) => {
    const { x, y, width, height } = node.boundsIn(stage);
    return { x: (x + width / 2) / stage.width, y: (y + height / 2 + stage.y) / stage.height, name: node.name, isShown };
  };
  const beside = { x: 0.5, y: 0.02, name: 'beside', isShown: false };
  const find = (node: any, name: string): any => {
    if (!node.visible || node.alpha === 0) return null;
    for (const child of [...node.children].reverse()) {
      const found = find(child, name);
      if (found) return found;
    }
    return node.name === name ? node : null;
  };

  const placeOf = (node: any): number[] => (node.parent ? [...placeOf(node.parent), node.parent.children.indexOf(node)] : []);
  const isAbove = (node: any, other: any) => {
    const place = placeOf(node);
    const below = placeOf(other);
    const i = place.findIndex((index, i) => index !== below[i]);
    return place[i] > below[i];
  };

  const task = all.get('main/MainPanel')?.ui;
  const isDone = task?.imgTaskGet.visible;
  const next = () => {
    if (Global.maskLayer.childCount > 0) return;
    const guide = scenes.get('guide/GuidePanel') ?? scenes.get('guide/ClickGuidePanel');
    if (guide) {
      if (guide.ui.boxNo?.visible || guide.isWaitStep) return;
      return guide.light.node ? at(guide.light.node, true) : { ...beside, y: 0.5, name: 'talk', isShown: true };
    }
    const battle = scenes.get('battle/BattleRt')?.ui;
    const leave = (panel: any) => {
      const back = ['btnBack', 'btnClose', 'btnReturn'].map(name => find(panel.ui, name)).find(Boolean);
      return back ? at(back) : beside;
    };
    const front = [...scenes].sort(([, a], [, b]) => (isAbove(a.ui, b.ui) ? -1 : 1));
    for (const [scene, panel] of front) {
      const node = answers[scene]?.map(name => find(panel.ui, name)).find(Boolean);
      if (node) return at(node);
      if (panel.getDialog() && !battle) return leave(panel);
    }
    if (battle) return battle.txtSpeed.text === 'x1' ? at(battle.btnSpeed) : undefined;
    if (scenes.has('main/MainPanel')) return at(task.boxTaskGuide, isDone);
    // The army marches on until it meets the leader.
    const campaign = scenes.get('zhengzhan/ZhengZhanPanel');
    if (campaign && !isDone && campaign.nowStateID < 6) return campaign.isFighting ? undefined : at(campaign.ui.btnBattle);
    const menu = scenes.get('menu/MenuPanel')?.ui;
    if (menu) return at(menu.btnCity);
    return task && front.map(([, panel]) => leave(panel)).find(({ name }) => name !== beside.name);
  };
  const state = `${task ? `${task.txtTaskInfo.text} ${task.txtTaskCnt.text}` : ''} [${[...scenes.keys()].join(' ')}]`;
  return { state, frames, tap: next() };
}

if (import.meta.filename === process.argv[1]) {
  console.log(await playBeginning(process.argv[2]));
  process.exit();
}
