/*
 * Lays out the panel of the daily copies: four tabs with a dot each, a banner with the name, the
 * challenges left and the time, and below it a scrolling list of difficulties. The names given
 * here are the ones CopyDailyPanel.ts fills and listens to. Rows are built from the template,
 * whose layer names match the keys of the drawing functions there, so a part moved to another
 * layer has to move in both places.
 */
import { scene } from '#scene';

/**
 * The row height of 152 is repeated as ROW in CopyDailyPanel.ts, which works out the scroll
 * position from it. btnCombat and btnSd lie on the same spot, as a row shows only one of them at a
 * time.
 */
export default scene(
  'copy/CopyDailyPanel',
  <fullscreen title="日常副本" close="btnBack" help="btnHelp" padding={0} gap={0}>
    <folder padding={0} gap={0} tabs={<tabs name="boxTab" width={640} labels="银两,进阶,武将,兵符" dots="red0,red1,red2,red3" />}>
      <box width={700} height={202} clip>
        <picture name="imgBanner" x={0} y={12} width={700} height={190} />
        <row ground="pill" x={20} y={30} height={48}>
          <text name="txtName" size={26} bold width={170} align="center" shrink />
        </row>
        <row ground="pill" x={20} y={130} height={48} gap={10}>
          <text text="剩余次数" size={22} width={100} shrink />
          <text name="txtLeftCnt" size={24} bold width={70} align="center" />
          <button name="boxAdd" src="grid/cm_icon_jia2.png" width={38} height={38} />
        </row>
        <row name="boxTime" ground="pill" x={390} y={130} width={290} height={48} justify="center">
          <text name="txtTime" size={22} width={240} align="center" shrink />
        </row>
      </box>
      <picture src="ui/line.png" sizeGrid="0,40,0,40" width={700} height={6} />
      <scroll name="listPanel" width={680} fill enter="below">
        <template name="itemParent">
          <row ground="row" width={680} height={152} padding={0} layer="ItemBg">
            <picture name="imgDiff" x={16} y={20} width={96} height={108} layer="ItemBg2">
              <text name="txtIndex" y={32} size={36} bold stroke={4} width={70} align="center" layer="ItemLabel" />
            </picture>
            <text name="txtZdl" x={128} y={16} size={22} color="soft" width={240} layer="ItemLabel" shrink />
            <picture name="imgRecom" src="copy/suggested.png" x={376} y={10} layer="ItemBg2">
              <text
                name="txtRecom"
                text="推荐"
                x={15}
                y={5}
                size={20}
                bold
                color="cream"
                width={102}
                align="center"
                layer="ItemLabel"
                shrink
              />
            </picture>
            <rewards name="gridPanel" x={128} y={52} width={364} size={84} align="left" layer="ItemGrid" />
            <button name="btnCombat" small label="挑战" right={20} y={42} width={146} layer="ItemBtn" />
            <button name="btnSd" small kind="jade" label="扫荡" right={20} y={42} width={146} layer="ItemBtn" />
          </row>
        </template>
      </scroll>
    </folder>
  </fullscreen>,
);
