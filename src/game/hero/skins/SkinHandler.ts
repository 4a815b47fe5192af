/*
 * Leads the messages about skins to the panels that show them: lists to the skin panel, the skin
 * of one hero to the page in the hero screen. The answer to a newly made skin opens the detail
 * dialog and has the skin panel ask again.
 */
import { handle, SkinBagNet } from '../../../net';
import { HeroSkinPanel } from './HeroSkinPanel';
import { SkinDetailDialog } from './SkinDetailDialog';
import { SkinPanel } from './SkinPanel';

/** These answers need no reaction: other messages bring the changes. */
const nothing = () => {};

handle('SkinHandler', {
  GC_SKIN_BAG: (...part) => SkinPanel.instance.GC_SKIN_BAG(...part),
  GC_SKIN_BOOK: (...part) => SkinPanel.instance.GC_SKIN_BOOK(...part),
  GC_SKIN_HERO: list => HeroSkinPanel.instance.GC_SKIN_HERO(list),
  GC_SKIN_SUIPIAN(ind, data): void {
    // The message has just a number and the data, whereas the dialog takes a whole SkinBagNet, so
    // the two are laid over a new one.
    SkinDetailDialog.instance.show(Object.assign(new SkinBagNet(), { ind, data }));
    SkinPanel.instance.GC_SKIN_SUIPIAN();
  },
  GC_SKIN_ON: nothing,
  GC_SKIN_UPDATE: nothing,
  GC_SKIN_RONGHE: nothing,
  GC_SKIN_RONGHE_PREVIEW: nothing,
  GC_SKIN_SUIPIAN_PREVIEW: nothing,
  GC_SKIN_UP_QUERY: nothing,
  GC_SKIN_UP: nothing,
  GC_SKIN_FENJIE: nothing,
});
