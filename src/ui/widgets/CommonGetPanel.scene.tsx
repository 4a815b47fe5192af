/*
 * Lays out the dialog that tells how much of a thing is held and where to get more: tabs or a
 * single heading on top, the thing with its progress bar below, then the list of ways. Tabs and
 * heading share one box, as only one of them is visible at a time.
 */
import { scene } from '#scene';

/**
 * Both counts meet at 208, the middle of the 416 wide bar. The panel redraws the mask `imgPro` as
 * the share held changes.
 */
export default scene(
  'tip/CommonGetPanel',
  <dialog title="获取途径" height={980} gap={14}>
    <box height={54}>
      <heading name="boxSingle" text="尚缺" />
      <tabs name="btnType" labels=",,,,">
        <picture name="imgIcon" width={46} height={46} />
      </tabs>
    </box>
    <row gap={18} align="start">
      <cell name="grid" />
      <column align="start" gap={6} fill>
        <row fill justify="between">
          <text name="txtItemName" size={26} bold fill sample="主公" shrink />
          <money name="monney" type="ZUANSHI" />
        </row>
        <box width={416} height={32}>
          <picture src="ui/track.png" sizeGrid="0,12,0,12" x={0} y={1} width={416} height={30} />
          <picture src="ui/track-gold$bar.png" sizeGrid="0,12,0,12" x={0} y={1} width={416} height={30} mask="imgPro">
            <box name="imgPro" x={0} y={0} width={417} height={30} />
          </picture>
          <text name="txtHaveCnt" right={208} size={22} bold stroke={4} strokeColor="#24150e" sample="0" />
          <text name="txtNeedCnt" x={208} size={22} bold color="#ffffff" stroke={4} strokeColor="#24150e" sample="0" />
        </box>
      </column>
    </row>
    <line />
    <list name="list" fill gap={10} empty="暂无获取途径">
      <node type="tip/GetItem" />
    </list>
  </dialog>,
);
