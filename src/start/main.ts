import { Global } from '../core';
import { setPorts } from '../engine';
import { browserPorts } from '../engine/display/browserPorts';
import { startDisplay } from '../engine/display/display';
import { build } from '../platform';
import { readGame } from './address';
import { enterGame, first as start } from './entries';
import { GameWorld } from './GameWorld';
import { loadAdapters, loadFeatures } from './loadParts';

// The way to the login, and what that calls. All else is loaded while the player is there: see vite.config.ts.
import.meta.glob(['../game/{login,servers}/*.ts', '../minigames/hub/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], {
  eager: true,
});

export { readAddress } from './address';
export { build, Global };

Object.assign(Global, build.global);
if (Global.SHOW_DEBUG_LOGIN) readGame(location);
setPorts(browserPorts);
GameWorld.instance.loadFeatures = async () => {
  await loadFeatures();
  // The browser would blend the page's picture in with each frame, though the stage has covered it by now.
  document.body.classList.add('covered');
};

/** The page has set what it knows. The first files are on their way while the browser prepares its graphics. */
export function first(): void {
  loadAdapters().then(start);
  startDisplay(document.body.appendChild(document.createElement('canvas'))).catch(error => {
    document.body.appendChild(document.createElement('p')).textContent = '无法显示游戏画面，请更新浏览器或打开硬件加速';
    throw error;
  });
}

// The boot script, the native shell and the pages of publishers call these by name.
Object.assign(globalThis, { first, enterGame, 'GameWorld.instance.load': GameWorld.instance.load });
