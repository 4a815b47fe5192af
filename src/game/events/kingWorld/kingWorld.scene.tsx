/*
 * Lays out the dialog of the general: his figure and the time left above, the tasks in a row, and
 * the claim button below. The panel fills the parts by their names and draws each task through the
 * one cell described in the list.
 */
import { scene } from '#scene';

/**
 * What the dialog leaves inside: 704 less 32 of padding on either side.
 */
const WIDE = 640;

/**
 * Three task cells of 206 with two gaps of 10 take 638 of the 640. The empty box in the last row
 * is as wide as the count on the left, which keeps the button in the middle.
 */
export default scene(
  'yuying/kingroad/world/KingWorldPanel',
  <dialog title="名将降世" width={704} padding={[58, 32, 40, 32]} gap={14}>
    <box width={WIDE} height={360}>
      <picture src="kingWorld/bg.jpg" x={0} y={0} width={WIDE} height={360} />
      <figure name="role" right={50} bottom={20} width={250} height={320} size={0.9} mirrored />
      <column x={28} y={30} width={330} gap={12} align="start">
        <text name="txtHero" size={48} bold outlined stroke={6} width={330} shrink />
        <rich name="txtTip" size={24} outlined width={330} height={96} />
        <text name="txtTime" size={22} outlined width={330} shrink />
      </column>
      <button name="btnLook" kind="wood" small label="查看" x={28} bottom={24} width={136} />
    </box>
    <list name="list" horizontal gap={10} width={WIDE} height={330} empty="暂无任务">
      <column ground="row" width={206} height={326} padding={[18, 12, 20, 12]} gap={10}>
        <text name="txtDes" size={22} bold width={182} lines={2} align="center" valign="middle" height={64} shrink />
        <text name="txtCnt" size={22} color="soft" width={182} align="center" shrink />
        <rewards name="rewards" width={182} size={92} align="center" />
        <claim name="claim" />
      </column>
    </list>
    <row gap={16}>
      <text name="txtCount" size={28} bold width={100} align="right" shrink />
      <button name="btnGet" kind="red" label="领取名将" width={300}>
        <dot name="redGet" />
      </button>
      <box width={100} />
    </row>
  </dialog>,
);
