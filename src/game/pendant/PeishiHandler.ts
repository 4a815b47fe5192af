/*
 * Passes the server's messages about ornaments and pendants on to the panels and to the store of
 * pendants in the bag. The panels' methods are wrapped in arrows, so they are called on their
 * instance; the two bag handlers go in bare, which works because they name YuPeiData and never use
 * `this`.
 */
import { handle } from '../../net';
import { RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { PeiShiPanel } from './PeiShiPanel';
import { PeiShiSuitActive } from './PeiShiSuitActive';
import { PeiShiSuitPanel } from './PeiShiSuitPanel';
import { YuPeiData } from './YuPeiData';
import { YuPeiMixPanel } from './YuPeiMixPanel';
import { YuPeiResetPanel } from './YuPeiResetPanel';

// The question before a reset is that of all resets, which hears the terms by itself.
handle('PeishiHandler', {
  GC_PEISHI_MAIN_QUERY: (...state) => PeiShiPanel.instance.GC_PEISHI_MAIN_QUERY(...state),
  GC_YUPEI_UP_QUERY: (...state) => PeiShiPanel.instance.GC_YUPEI_UP_QUERY(...state),
  GC_YUPEI_UP_DO: (...result) => PeiShiPanel.instance.GC_YUPEI_UP_DO(...result),
  // The ornament itself arrives in another message.
  GC_PEISHI_HOLE_WEAR_DO() {},
  GC_PEISHI_HOLE_WEAR_OFF() {},
  // By now the reset is done: the question is closed first, then what was paid back is shown.
  GC_PEISHI_REMAKE_DO(_heroIdx, _heroID, payBackList): void {
    features.HeroResetPanel?.close();
    RewardCommonPanel.instance.show(payBackList);
  },
  GC_YUPEI_BAG_LIST: YuPeiData.GC_YUPEI_BAG_LIST,
  GC_YUPEI_BAG_CHANGE: YuPeiData.GC_YUPEI_BAG_CHANGE,
  GC_YUPEI_FENJIE: (...result) => YuPeiMixPanel.instance.GC_YUPEI_FENJIE(...result),
  GC_YUPEI_REMAKE: (...result) => YuPeiResetPanel.instance.GC_YUPEI_REMAKE(...result),
  GC_YUPEI_SUIT_QUERY: (...suits) => PeiShiSuitPanel.instance.GC_YUPEI_SUIT_QUERY(...suits),
  GC_YUPEI_SUIT_ACTIVE: (...suit) => PeiShiSuitActive.instance.GC_YUPEI_SUIT_ACTIVE(...suit),
});
