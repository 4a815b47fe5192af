import { logics } from '../adapters';
import { appObjects } from '../ids';
import { PlatformManager } from '../PlatformManager';
import { type App, addDesktop, appOf, basics, checkEntrance, fontsOf, handOn, onChannel, publisherBy } from './apps';
import { RecordButton, type RecordingApp } from './RecordButton';

const { PAV, RUD8, isPAVSDK } = PlatformManager;

const app = () => appOf<App & RecordingApp>(appObjects.dyminiGame);
const publisher = publisherBy([onChannel(PAV, RUD8), 'PAVLogic']);
const { init, onShow, exitMiniProgram } = basics(app, publisher);
let button: RecordButton | undefined;

logics.dyminiGame = {
  init,
  onShow,
  exitMiniProgram,
  loadFont: fontsOf(app),
  ...handOn(publisher, ['reportLogin', 'reportCreate', 'reportLevelUp', 'showGameRecommend']),
  ...handOn(publisherBy([isPAVSDK, 'PAVLogic']), ['pavChatContent']),
  addDesktop: callback => addDesktop(app(), callback),

  pay(item) {
    if (app()) publisher()?.pay?.(item);
  },

  enterCity() {
    if (publisher()) checkEntrance(app(), publisher(), ['021020', '101020']);
  },

  onConnect() {
    const host = app();
    if (button) button.reset();
    else if (host?.getGameRecorderManager) button = new RecordButton(host);
  },
};
