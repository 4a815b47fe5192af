import { logics } from '../adapters';
import { appObjects } from '../ids';
import { appOf } from './apps';
import { likeVideoSite, lookForRewards } from './videoSite';

const app = () => appOf(appObjects.taobaoGame);

logics.taobaoGame = {
  ...likeVideoSite(app),
  enterCity: () => lookForRewards(app()),
};
