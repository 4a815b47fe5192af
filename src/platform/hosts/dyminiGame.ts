/*
 * Connects the game to the app found under `appObjects.dyminiGame`: life cycle, desktop icon,
 * payment through the publisher, and a button that records the screen where the app can do so.
 * Entering the city looks for entrance rewards, and connecting sets up the button.
 */
import { logics } from '../adapters';
import { appObjects } from '../ids';
import { PlatformManager } from '../PlatformManager';
import {
  type App,
  addDesktop,
  appOf,
  basics,
  checkDesktop,
  checkEntrance,
  fontsOf,
  handOn,
  onChannel,
  publisherBy,
} from './apps';
import { RecordButton, type RecordingApp } from './RecordButton';

const { PAV, RUD8, isPAVSDK } = PlatformManager;

const app = () => appOf<App & RecordingApp>(appObjects.dyminiGame);
const publisher = publisherBy([onChannel(PAV, RUD8), 'PAVLogic']);
const { init, onShow, exitMiniProgram } = basics(app, publisher);
/**
 * Kept as strings because of the leading zero; `checkDesktop` turns the app's scene into a string
 * before comparing.
 */
const checkIcon = () => checkDesktop(app(), ['021020', '101020']);
let button: RecordButton | undefined;

logics.dyminiGame = {
  init,
  onShow,
  exitMiniProgram,
  loadFont: fontsOf(app),
  ...handOn(publisher, ['reportLogin', 'reportCreate', 'reportLevelUp', 'showGameRecommend']),
  ...handOn(publisherBy([isPAVSDK, 'PAVLogic']), ['pavChatContent']),
  addDesktop: callback => addDesktop(app(), callback),
  checkDesktop: checkIcon,

  pay(item) {
    // Without the app's object nothing is sold, even if a publisher is found.
    if (app()) publisher()?.pay?.(item);
  },

  enterCity() {
    if (publisher()) checkEntrance(publisher(), checkIcon);
  },

  onConnect() {
    const host = app();
    // One button outlives all connections: a later connect resets it, since a second one would lie
    // on top and listen to the recorder too.
    if (button) button.reset();
    else if (host?.getGameRecorderManager) button = new RecordButton(host);
  },
};
