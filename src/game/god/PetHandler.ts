/*
 * Hands the server's pet messages to the panels that draw them, passing the arguments on
 * unchanged; messages that need no drawing have empty handlers. PetActivePanel is imported for its
 * effect on loading alone, which is to register itself in features.
 */
import { handle } from '../../net';
import { GodAttrTipPanel } from './GodAttrTipPanel';
import { GodMaxDailog } from './GodMaxDailog';
import { GodPanel } from './GodPanel';
import { GodUpPanel } from './GodUpPanel';
import './PetActivePanel';
import { PetSoulPanel } from './PetSoulPanel';

const panel = GodPanel.instance;
const growth = GodUpPanel.instance;

// Which pet fights beside a line-up is told to the editor.
handle('PetHandler', {
  GC_PET_QUERY: (...state) => panel.GC_PET_QUERY(...state),
  GC_PET_DROP_QUERY: (...state) => panel.GC_PET_DROP_QUERY(...state),
  GC_PET_DROP: (...won) => panel.GC_PET_DROP(...won),
  GC_PET_TUJIAN_QUERY: list => panel.GC_PET_TUJIAN_QUERY(list),
  GC_PET_TUJIAN_INFO: gods => GodAttrTipPanel.instance.GC_PET_TUJIAN_INFO(gods),
  GC_PET_LV_UP_QUERY: (...preview) => growth.GC_PET_LV_UP_QUERY(...preview),
  GC_PET_STAR_UP_QUERY: (...preview) => growth.GC_PET_STAR_UP_QUERY(...preview),
  GC_PET_MAX_PREVIEW: pet => GodMaxDailog.instance.GC_PET_MAX_PREVIEW(pet),
  GC_PET_SOUL_QUERY: (...state) => PetSoulPanel.instance.GC_PET_SOUL_QUERY(...state),
  // What follows from these comes by itself.
  GC_PET_ACTIVE() {},
  // The server sends GC_PET_SOUL_QUERY and GC_PET_QUERY right after this one, and those do the
  // redrawing.
  GC_PET_SOUL_USE() {},
  // These have no screen.
  GC_PET_HUANHUA_QUERY() {},
  GC_PET_HUANHUA_ACTIVE() {},
  GC_PET_HUANHUA_SET() {},
  GC_PET_SWALLOW_QUERY() {},
  GC_PET_SWALLOW_ITEM_SELECT() {},
});
