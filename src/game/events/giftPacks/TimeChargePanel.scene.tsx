/*
 * Lays out the dialog for packs on sale for a limited time, with a template for the packs.
 */
import { scene } from '#scene';

/**
 * The dialog's 704 less its side paddings of 34 each.
 */
const WIDE = 636;

export default scene(
  'yuying/fuli/TimeChargePanel',
  <dialog title="限时特惠" width={704} padding={[70, 34, 40, 34]} gap={12}>
    <picture src="events/timeCharge.jpg" width={WIDE} height={180} />
    <scroll name="panelPacks" width={WIDE} height={620} enter="below" empty="暂无礼包">
      <template name="itemPack">
        <pack width={WIDE} />
      </template>
    </scroll>
  </dialog>,
);
