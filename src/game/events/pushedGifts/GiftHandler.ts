import { handle } from '../../../net';
import { GiftPanel } from './GiftPanel';
import { TuisongGiftPanel } from './TuisongGiftPanel';

const gifts = GiftPanel.instance;
const offers = TuisongGiftPanel.instance;

handle('AbsActHandler', {
  GC_PRESENT_TUISONGLIBAO_LIST: (...answer) => gifts.GC_PRESENT_TUISONGLIBAO_LIST(...answer),
  GC_PRESENT_TUISONGLIBAO_BUY: id => offers.GC_PRESENT_TUISONGLIBAO_BUY(id),

  /** Both dialogs sell packs. Only the packs of certain moments belong to the event that their list has named. */
  GC_PRESENT_TUISONGLIBAO_QUERY(absActID, isEnd, libao) {
    if (absActID === gifts.absActID) gifts.GC_PRESENT_TUISONGLIBAO_QUERY(absActID, isEnd, libao);
    else offers.GC_PRESENT_TUISONGLIBAO_QUERY(libao);
  },
});
