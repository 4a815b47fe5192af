/*
 * Announces the item and the gain in affection that a tour left in `features.InspectionPanel`. It
 * opens no window of its own, and without `eventdata` it does nothing.
 */
import { LangManager } from '../../../core';
import { escapeMarkup } from '../../../engine';
import { CenterBroadcast } from '../../../ui';
import { features } from '../../features';

/** Tells what a tour of inspection has brought. */
export const InspectionRewardPanel = {
  show(): void {
    const tour = features.InspectionPanel;
    if (!tour?.eventdata) return;
    CenterBroadcast.showItem(tour.eventdata.item);
    // Only the first entry is announced; with an empty `loveEvent`, `friend` is undefined and the
    // second message is left out.
    const [friend] = tour.loveEvent;
    if (friend)
      CenterBroadcast.show(
        LangManager.getLangArg('{1}亲密度+{2}', [escapeMarkup(LangManager.getLang(friend.name)), friend.favor]),
      );
  },
};

declare global {
  interface Features {
    InspectionRewardPanel: typeof InspectionRewardPanel;
  }
}

features.InspectionRewardPanel = InspectionRewardPanel;
