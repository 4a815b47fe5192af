/*
 * Lays out one recommended line-up and the dialog whose scroll list holds such entries. An entry
 * has its heroes in a sideways scroll, its reward and buttons below them, and a detail box at the
 * bottom edge. The dialog starts with an empty list, so the entries come from code at run time.
 */
import { scene } from '#scene';

/**
 * Places inside an entry are fixed numbers. The detail box begins at 280 and is 146 high, and 280
 * + 146 = 426 is the height the test expects of an entry unfolded with an empty description;
 * folded it is 290. btnShow and btnHide lie on the same spot, so one of them has to be hidden.
 */
export default [
  scene(
    'heroSystem/HeroRecommendItem',
    <box width={600} height={290}>
      <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={600} height={290} />
      <text name="txtName" x={20} y={14} width={260} size={28} bold color="text" stroke={0} shrink sample="主公" />
      <text text="收集进度：" x={300} y={18} width={120} size={22} color="soft" stroke={0} align="right" shrink />
      <text name="txtProgress" x={424} y={17} width={70} size={24} bold color="jade" stroke={0} sample="10/10" />
      <scroll name="panelHeroes" horizontal x={16} y={52} width={568} height={146}>
        <node type="LineGrids" name="heroes" width={110} height={140} />
      </scroll>
      <button name="btnShow" kind="wood" small label="详情" width={150} x={18} y={212} />
      <button name="btnHide" kind="wood" small label="收起" width={150} x={18} y={212} />
      <picture name="iconZuanshi" src="equipment/102.png" x={300} y={218} width={48} height={48} />
      <text name="txtCnt" x={352} y={226} width={90} size={26} bold color="text" stroke={0} shrink sample="+200" />
      <button name="btnReward" kind="jade" small label="领取" width={136} x={446} y={212}>
        <dot name="imgRed" />
      </button>
      <picture name="txtReward" src="cn/common/img_yilingqu.png" right={24} y={206} />
      <box name="boxDetail" x={20} y={280} width={560} height={146}>
        <rich name="txtDesc" x={0} y={12} width={560} color="text" stroke={0} size={22} leading={6} />
        <row name="boxItem" x={0} y={146} width={560} height={80} gap={20}>
          <box width={80} height={80}>
            <cell name="gridItem" x={0} y={0} scaleX={0.72} scaleY={0.72} />
          </box>
          <text name="txtPrice" size={24} bold color="text" stroke={0} width={300} shrink sample="购买" />
        </row>
      </box>
    </box>,
  ),
  scene(
    'heroSystem/HeroRecommendPanel',
    <dialog title="推荐阵容">
      <scroll name="panelItems" width={600} height={900} empty="暂无推荐阵容" />
    </dialog>,
  ),
];
