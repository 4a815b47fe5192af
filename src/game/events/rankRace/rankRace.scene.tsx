import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/fuli/OpenActZLBPPanel',
  <page on="sheet" width={672} height={900}>
    <column fill gap={12}>
      <Banner src="events/race1.jpg" timed>
        <text text="名次越高，奖励越厚" outlined width={390} shrink />
      </Banner>
      <row gap={16}>
        <button name="btnBox" kind="wood" small label="当前排行" width={180} />
        <button name="btnGo" small label="前往" width={180} />
      </row>
      <scroll name="panelTiers" width={672} fill enter="below" empty="暂无奖励">
        <template name="itemParent">
          <row ground="row" width={672} height={142} gap={14} padding={[10, 16, 14, 18]} layer="ItemBg">
            <ranks name="ranks" layer="ItemText" />
            <column fill align="start" gap={6} layer="ItemText">
              <rich name="txtDesc" size={22} width={340} height={30} />
              <rewards name="rewards" width={340} height={80} layer="ItemRewards" />
            </column>
            <button name="btnGo" kind="wood" small label="前往" width={130} layer="ItemButton" />
          </row>
        </template>
      </scroll>
      <player own ranked lines="txtName" width={672}>
        <text name="txtCount" bold width={220} align="right" shrink />
      </player>
    </column>
  </page>,
);
