import { logics } from '../adapters';
import { appOf } from './apps';
import { likeVideoSite, lookForRewards } from './videoSite';

/** The shopping app brings the object of the video site. */
const app = () => appOf('bl');

logics.taobaoGame = {
  ...likeVideoSite(app),
  enterCity: () => lookForRewards(app()),
};
