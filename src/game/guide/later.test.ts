import { expect, test, vi } from 'vitest';
import type { Session } from '../../../server';
import { give } from '../../../server/bag';
import { done, reached } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { Roster } from '../../../server/roster';
import { heroes } from '../../../server/world';
import { find, logIn, pass, press, settle, tap } from '../../../test/harness';
import { ItemDefine } from '../../core';
import { Point, Rect, type Sprite, stage } from '../../engine';
import { DOUBLE_TAP } from '../../net';
import { Panel, UIManager } from '../../ui';
import { LocalContest, localRank } from '../arena/local/server';
import { BattleManager } from '../battle/BattleManager';
import { BattlefieldMainPanel } from '../battlefield/BattlefieldMainPanel';
import { Campaign } from '../campaign/server';
import { CavePanel } from '../cave/CavePanel';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { City } from '../city/server';
import { Guild } from '../guild/members/server';
import type { IsometricMap } from '../isometric/IsometricMap';
import { MainPanel } from '../main/MainPanel';
import { MenuPanel } from '../main/MenuPanel';
import { SystemOpenPanel } from '../roleSystem/SystemOpenPanel';
import { tellRole } from '../roleSystem/server';
import { long, MainTask } from '../task/server';
import { GuideManager } from './GuideManager';
import { GuidePanel } from './GuidePanel';
import type { Spotlight } from './Spotlight';
import { Lessons } from './server';

import.meta.glob(['../**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });

/** What comes before has its own test. */
const FROM = 16;
const BARRACKS = 14;
/** Through thirty features, on a busy machine. */
const TIMEOUT = 300_000;

const main = MainPanel.instance;
const overlay = GuidePanel.instance;
const city: readonly Panel[] = [main, MenuPanel.instance, BuildMapPanel.instance];
const shown = () => Panel.all.filter(panel => panel.inStage());

/** A player who comes back at this level, with what the earlier tasks have brought him. */
async function enterAt(level: number): Promise<Session> {
  vi.spyOn(Lessons.prototype, 'teach').mockImplementation(() => {});
  vi.spyOn(MainTask.prototype, 'begin').mockImplementation(function (this: MainTask, { features }) {
    const earlier = features.flatMap(({ path = [] }) => path).filter(([from]) => from < level);
    this.passed = earlier.map(([, deed, times]) => `${deed} ${times}`);
  });
  // It calls the player home whenever something has opened.
  vi.spyOn(SystemOpenPanel.instance, 'show').mockImplementation(() => {});
  const session = await logIn('new wanderer');
  const roster = session.state(Roster);
  for (const { id } of heroes.filter(({ grade }) => grade === 4)) roster.recruit(session, id);
  for (const { index } of roster.heroes.values())
    roster.change(session, index, { lv: 60, quality: 3, star: 10, gear: { 1: 21_601 } });
  give(session, [[ItemDefine.ITEM_GOLD, 10_000_000]]);
  session.state(Campaign).stage = 16;
  session.state(City).levels.set(BARRACKS, 20);
  session.state(City).staff.set(BARRACKS, 300);
  session.state(Guild).join(2);
  rise(session, level);
  // Good enough for a throne.
  localRank(session);
  session.state(LocalContest).points = 2500;
  return session;
}

function rise(session: Session, level: number): void {
  session.state(Player).set(session, { LEVEL: level });
  tellRole(session);
  session.compare();
}

/** On a map the player taps his first enemy, or the ground towards him. */
function walk(map: IsometricMap): void {
  const enemy = map.unitOf(1);
  if (!enemy || map.isLocked || map.hero?.isWalking) return;
  const { x, y } = enemy.toNode(new Point(0, -30), stage);
  press(Math.min(Math.max(x, 60), 660), Math.min(Math.max(y, 250), 900));
}

/** What the player does where no hand shows him, by the screen that he sees. */
const byHimself: Record<string, () => void> = {
  BattleEndPanel: () => tap('btnOK'),
  BattleRt: () => tap('btnExit'),
  CaveNpcDialog: () => press(360, 600),
  ValhallaShengxiangGetItemDialog: () => press(360, 20),
  ShipLuckyPanel: () => press(360, 20),
  ArgueInfoPanel: () => tap('btnBegin'),
  ArguePanel: () => (find('boxBegin').visible ? tap('boxBegin') : pass(1000)),
  ArgueWinPanel: () => pass(1000),
  // The hand comes to these by itself.
  CaveMonsterDialog: () => {},
  BattlefieldMonsterPanel: () => {},
  BattlefieldArmyPanel: () => {},
  CavePanel: () => walk(CavePanel.instance.map),
  BattlefieldMainPanel: () =>
    (BattlefieldMainPanel.instance as any).curArmyId.some(Boolean) ? pass(3000) : walk(BattlefieldMainPanel.instance.map),
  HappyFishPanel: () => pass(3000),
};

function isInView(node: Sprite): boolean {
  const { x, y, width, height } = node.boundsIn(stage);
  return new Rect(0, 0, stage.width, stage.height).contains(x + width / 2, y + height / 2);
}

/** One tap, where the hand points if there is one. False when there is nothing to do. */
function play(): boolean {
  const names = shown().map(panel => panel.constructor.name);
  const known = Object.keys(byHimself).find(name => names.includes(name));
  if (!overlay.inStage()) {
    if (known) byHimself[known]();
    return known !== undefined;
  }
  const { node } = (overlay as any).light as Spotlight;
  if (overlay.ui.boxNo.visible || overlay.isWaitStep) return true;
  if (node && !isInView(node)) throw new Error(`${node.name} is out of view`);
  if (node) {
    // A quicker tap would count as the second of two.
    pass(DOUBLE_TAP);
    tap(node);
  } else press(360, 600);
  return true;
}

async function look(): Promise<boolean> {
  pass(100);
  await settle();
  try {
    return play();
  } catch {
    // Something is still on its way in or out.
    return true;
  }
}

/** Out of battles, and of whatever else is open. */
async function goHome(): Promise<void> {
  GuideManager.stopGuide();
  do await look();
  while (BattleManager.state !== BattleManager.STATE_STOP);
  for (const panel of shown()) if (!city.includes(panel)) panel.directClose(true);
  UIManager.enterCity();
  await settle();
}

/** Taps the task, and then what the hand shows, until the deed counts. Offers may come between: then he taps the task again. */
async function follow(session: Session, deed: string): Promise<boolean> {
  const before = done(session, deed);
  const isDone = () => done(session, deed) > before;
  for (let attempt = 0; attempt < 4 && !isDone(); attempt++) {
    await goHome();
    if (!overlay.inStage() && shown().every(panel => city.includes(panel))) tap(main.ui.boxTaskGuide);
    for (let idle = 0; idle < 15 && !isDone(); idle++) if (await look()) idle = 0;
  }
  return isDone();
}

test('every later main task is done where the hand points', { timeout: TIMEOUT }, async () => {
  const session = await enterAt(FROM);
  const task = session.state(MainTask);
  const all = session.features.flatMap(({ path = [] }) => path.map(([, deed, times]) => `${deed} ${times}`));
  const lost: string[] = [];
  while (task.passed.length < all.length) {
    const { deed, times, text } = task.current(session);
    if (deed === 'level') {
      rise(session, times);
      task.tasks = [];
      continue;
    }
    // What may take hours is only counted.
    if (!long.includes(deed) && !(await follow(session, deed))) lost.push(text);
    // Once is enough to show the way.
    reached(session, deed, times);
    if (deed === 'stage') session.state(Campaign).stage = times + 1;
    task.finish(session);
    session.compare();
  }
  expect([lost, all.filter(name => !task.passed.includes(name))]).toEqual([[], []]);
});
