/*
 * Connects the game to the app found under `appObjects.AlipayGame`. It starts from the hooks
 * shared with the video sites, lays those of `till` over them, and the hooks written out last
 * replace either.
 */
import { Global } from '../../core';
import { logics } from '../adapters';
import { appObjects } from '../ids';
import { PlatformManager } from '../PlatformManager';
import { type App, appOf, publisherBy } from './apps';
import { till } from './till';
import { likeVideoSite } from './videoSite';

const { isPAVAlipay, isPAVSDK } = PlatformManager;

const app = () => appOf<App & { exitProgram?(): void }>(appObjects.AlipayGame);
const publisher = publisherBy([isPAVAlipay, 'KWLogic'], [isPAVSDK, 'PAVLogic']);
const site = likeVideoSite(app, publisher);

logics.AlipayGame = {
  ...site,
  ...till({ app, publisher, isAnywhere: true }),
  // Who invites whom is counted by the channel that the login names.
  sendShare2Php() {},
  soundHost: () => appOf(appObjects.AlipayGame),
  exitMiniProgram: () => app()?.exitProgram?.(),

  onShow(launch) {
    // This hook replaces the one spread in from `site`, so the shared work has to be called here.
    site.onShow(launch);
    const query = app()?.getLaunchOptionsSync?.()?.query;
    // Set anew at each return to the front: a query without a channel gives "other", while no
    // query leaves the earlier value.
    if (query) Global.ownerOpenID = query.channel || 'other';
  },

  checkCassovUic(text, source, answer) {
    if (isPAVAlipay()) publisher()?.checkWords?.(text, answer, source);
  },
};
