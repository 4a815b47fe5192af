/*
 * Lays out the top-up page as a timed banner above a scrolling list of reward rows.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

/**
 * The txtTip of a row belongs to the ItemButton layer, where the panel shows it in place of the
 * claim button.
 */
export default scene(
  'yuying/welfare/ChargeActPanel',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <Banner src="events/dailyTopups.jpg" timed />
      <scroll name="panelRows" width={672} fill enter="below" empty="暂无奖励">
        <template name="itemRow">
          <task width={672}>
            <text
              name="txtTip"
              text="已错过"
              size={24}
              color="soft"
              right={30}
              width={120}
              align="center"
              shrink
              layer="ItemButton"
            />
          </task>
        </template>
      </scroll>
    </column>
  </page>,
);
