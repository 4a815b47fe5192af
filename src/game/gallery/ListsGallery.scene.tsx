/*
 * Sets two long lists on one sheet. The news rows come from the template, whose parts name the
 * layer they belong to; those layer names are the keys under which the ListsGallery panel gives
 * its drawers. The bag has no template, since its rows are plain cells.
 */
import { scene } from '#scene';

export default scene(
  'gallery/ListsGallery',
  <fullscreen title="列表" padding={[16, 0, 0, 0]}>
    <column ground="sheet" fill gap={16}>
      <heading text="捷报" />
      <scroll name="panelNews" fill empty="暂无捷报">
        <template name="itemNews">
          <row ground="row" height={132} gap={14} layer="ItemBg">
            <column align="start" gap={4} fill layer="ItemText">
              <text name="txtTitle" bold sample="捷报" />
              <text name="txtTime" kind="note" sample="捷报" />
            </column>
            <node type="LineGrids" name="rewards" layer="ItemRewards" width={238} height={110} scaleX={0.9} scaleY={0.9} />
            <button name="btnGet" layer="ItemButton" small label="领取" width={124} />
          </row>
        </template>
      </scroll>
      <heading text="背包" />
      <scroll name="panelBag" height={380} empty="空空如也" />
    </column>
  </fullscreen>,
);
