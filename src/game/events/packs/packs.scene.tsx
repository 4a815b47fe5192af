import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/limitGift/LimitMonthPanel',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <Banner src="events/packs1.jpg" timed />
      <scroll name="panelPacks" width={672} fill enter="below" empty="暂无礼包">
        <template name="itemPack">
          <row ground="row" width={672} height={132} gap={14} padding={[10, 16, 14, 18]} layer="ItemBg">
            <rewards name="rewards" fill height={96} layer="ItemRewards" />
            <box width={150} height={108} layer="ItemButton">
              <text name="txtLimit" kind="note" color="soft" y={0} width={150} align="center" shrink />
              <pay name="pay" y={32} />
              <picture name="imgSold" src="cn/common/img_yishouqing.png" />
            </box>
            <picture name="imgDouble" src="ui/ribbon.png" x={0} y={6} layer="ItemMark">
              <text size={20} bold outlined x={2} y={0} width={74} align="center" text="双倍" shrink />
            </picture>
          </row>
        </template>
      </scroll>
    </column>
  </page>,
);
