/*
 * Connects the server's messages about divine weapons with the panel or dialog that shows them;
 * nothing is checked or kept here.
 */
import { handle } from '../../net';
import { ShenbingBagDialog } from './ShenbingBagDialog';
import { ShenbingPanel } from './ShenbingPanel';
import { ShenbingSoulDialog } from './ShenbingSoulDialog';
import { ShenbingStarPanel } from './ShenbingStarPanel';

const panel = ShenbingPanel.instance;

// What a single hero wears is for the hero screen, which listens by itself.
handle('ShenBingHandler', {
  // Two of the five arguments are dropped, so `soulRed`, last in the message, becomes the panel's
  // third.
  GC_SHENBING_QUERY: (list, totalAttrs, _wsAttrs, _totalZDL, soulRed) => panel.GC_SHENBING_QUERY(list, totalAttrs, soulRed),
  GC_SHENBING_ACTIVE: id => panel.GC_SHENBING_ACTIVE(id),
  // Passed on in the order of the message, which the panel's parameters must follow: id, level,
  // status, attributes now and next, cost.
  GC_SHENBING_LV_UP_QUERY: (...step) => panel.GC_SHENBING_LV_UP_QUERY(...step),
  GC_SHENBING_HERO_PUTOFF: id => panel.GC_SHENBING_HERO_PUTOFF(id),
  GC_SHENBING_STAR_UP_QUERY: (...step) => ShenbingStarPanel.instance.GC_SHENBING_STAR_UP_QUERY(...step),
  GC_SHENBING_SOUL_QUERY: (...souls) => ShenbingSoulDialog.instance.GC_SHENBING_SOUL_QUERY(...souls),
  GC_SHENBING_SOUL_USE: () => ShenbingSoulDialog.instance.GC_SHENBING_SOUL_USE(),
  GC_SHENBING_HERO_SELECT_QUERY: list => ShenbingBagDialog.instance.GC_SHENBING_HERO_SELECT_QUERY(list),
  // These have no screen.
  GC_SHENBING_MAX_PREVIEW() {},
  GC_SHENBING_ZHUHUN_QUERY() {},
  GC_SHENBING_ZHUHUN_ITEM_SELECT() {},
});
