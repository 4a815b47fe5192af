/*
 * Uses the hooks shared with the video sites, without a publisher, and looks for rewards when the
 * city is entered and at later returns to the front.
 */
import { logics } from '../adapters';
import { appObjects } from '../ids';
import { appOf, fontsOf } from './apps';
import { checkIcon, likeVideoSite, lookForRewards } from './videoSite';

const app = () => appOf(appObjects.bilibiliGame);
const site = likeVideoSite(app);
/**
 * Stays true once set, so returns before the first entry look for nothing.
 */
let isCity = false;

logics.bilibiliGame = {
  ...site,
  loadFont: fontsOf(app),
  checkDesktop: () => checkIcon(app()),

  enterCity() {
    isCity = true;
    lookForRewards(app());
  },

  /** The player may have gone out to fetch a reward. */
  onShow(launch) {
    site.onShow(launch);
    if (isCity) lookForRewards(app());
  },
};
