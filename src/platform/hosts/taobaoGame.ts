/*
 * Lets the game run like the video sites in this app, and adds the icon check and the look for
 * rewards.
 */
import { logics } from '../adapters';
import { appObjects } from '../ids';
import { appOf } from './apps';
import { checkIcon, likeVideoSite, lookForRewards } from './videoSite';

const app = () => appOf(appObjects.taobaoGame);

logics.taobaoGame = {
  ...likeVideoSite(app),
  checkDesktop: () => checkIcon(app()),
  enterCity: () => lookForRewards(app()),
};
