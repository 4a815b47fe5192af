/*
 * Lays out a monthly page: a timed banner above a scrolling list of targets, with a text for when
 * the list is empty. In a row the progress text and the stamp of sent rewards share one box, so
 * they would overlap if both were shown.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/monthly/MonthlyTemplate',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <Banner src="events/summons.jpg" timed />
      <scroll name="panelTargets" width={672} fill enter="below" empty="暂无目标">
        <template name="itemTarget">
          <row ground="row" width={672} height={142} gap={14} padding={[10, 16, 14, 18]} layer="ItemBg">
            <column fill align="start" gap={8} layer="ItemText">
              <text name="txtDesc" bold width={470} shrink />
              <rewards name="rewards" height={76} layer="ItemRewards" />
            </column>
            <box width={150} height={76} layer="ItemButton">
              <text name="txtProgress" bold width={150} align="center" shrink />
              <picture name="imgSend" src="cn/common/img_yifafang.png" />
            </box>
          </row>
        </template>
      </scroll>
    </column>
  </page>,
);
