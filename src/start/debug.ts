import * as core from '../core';
import * as engine from '../engine';
import { features } from '../game/features';
import * as net from '../net';
import * as ui from '../ui';

const { LoadingPanel, Panel, UIManager } = ui;

export * from './main';

// Screens that show each part of the kit, to look at and to copy from.
import.meta.glob('../game/gallery/*Gallery.ts', { eager: true });

const wait = (ms: number) => new Promise(done => setTimeout(done, ms));

async function until(ready: () => unknown): Promise<void> {
  for (let i = 0; i < 300 && !ready(); i++) await wait(50);
}

/** Passes the debug login and waits for the city. */
async function logIn(account: string, address: string): Promise<void> {
  await until(() => Panel.all.some(panel => panel === features.LoginPanel && panel.inStage()));
  (features.LoginPanel as ui.Panel).close();
  Object.assign(core.Global, { GLOBAL_ACCOUNT: account, GLOBAL_IP: address });
  features.GameWorld?.connect();
  await until(() => core.Global.isFirst);
}

/** How screens are opened that must be told what to show. */
const ways: Record<string, () => void> = Object.assign(
  {},
  ...Object.values(import.meta.glob('../{ui,game,minigames}/**/ways.ts', { eager: true, import: 'default' })),
);

const screenNames = () => Panel.all.map(panel => panel.constructor.name);

/** Shows one screen by the name of its class, over the main screen. */
async function showScreen(name: string): Promise<ui.Panel | undefined> {
  const panel = Panel.all.find(panel => panel.constructor.name === name);
  if (!panel) return undefined;
  for (const other of Panel.all) if (other.inStage() && other.getDialog()) other.directClose();
  UIManager.enterCity();
  // As a full screen it puts away what is opened before it.
  await until(() => features.MainPanel?.inStage());
  if (ways[name]) ways[name]();
  else panel.open();
  await until(() => panel.inStage() && !LoadingPanel.instance.inStage());
  return panel;
}

// At hand in the browser's console.
Object.assign(globalThis, { game: { ...core, ...engine, ...net, ...ui, features }, logIn, screenNames, showScreen });
