/*
 * Lays out three scenes: a single card, the floor with its target and its cards, and the dialog
 * for choosing a reward. The floor places the card scene once per card, so a change to the card's
 * layout shows on all of them. The names given here are the ones by which the panels' code reaches
 * the nodes.
 */
import { scene } from '#scene';
import { Backdrop, TimeLeft } from '../stage';

/**
 * Seven to a row makes five rows of the 35 cards. A step of 95 leaves 5 between cards 90 wide, and
 * one of 116 leaves 12 between cards 104 high; the box around them takes off the last gap, hence
 * 660 by 568.
 */
const COLUMNS = 7;
/**
 * Counts from 0 for the position, while the names count from 1 as the card numbers in the messages
 * do. Entry 9 becomes card10, at x = 2 * 95 = 190 and y = 116.
 */
const CARDS = Array.from({ length: 35 }, (_, i) => i);

/**
 * In the card, the back and the face are anchored at half their width because turning it scales
 * them sideways. The effect box has no size and sits at the middle, 45 by 52, so effects played at
 * 0, 0 are centred.
 */
export default [
  scene(
    'yuying/shengong/SGMapItem',
    <box width={90} height={104}>
      <picture name="imgLight" src="shengong/back.png" x={0} y={0} anchorX={0.5} />
      <box name="imageGrid" x={0} y={0} width={90} height={104} anchorX={0.5}>
        <picture src="shengong/front.png" x={0} y={0} />
        <cell name="grid" x={7} y={14} scaleX={0.69} scaleY={0.69} />
      </box>
      <picture name="imgDoor" src="shengong/door.png" x={0} y={0} />
      <picture name="imgDark" src="shengong/dark.png" x={0} y={0} />
      <box name="boxEffect" x={45} y={52} width={0} height={0} />
    </box>,
  ),

  scene(
    'yuying/shengong/ShenGongPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="shengong/bg.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <row gap={10}>
            <button name="btnWenhao" src="common/btn_wenhao.png" />
            <button name="btnTanhao" src="summon/odds.png" />
          </row>
          <TimeLeft width={180} />
          <row gap={10}>
            <amount name="moneyAll" />
            <button name="btnPrivew" src="summon/wheel/rare.png" />
          </row>
        </row>
        <row ground="plate" x={0} right={0} y={74} height={142} gap={18} padding={[10, 20, 10, 20]}>
          <box width={110} height={110}>
            <picture src="grid/image_gridBg0.png" x={0} y={0} />
            <cell name="gridTarget" x={0} y={0} />
            <picture name="imgYLQ" src="cn/common/img_yilingqu.png" x={-10} y={20} />
            <box name="boxHint" x={55} y={55} width={0} height={0} />
          </box>
          <column fill align="start" gap={8}>
            <rich name="txtMapName" size={26} width={300} height={36} />
            <text name="txtNote" text="本层普通大奖" size={26} bold width={300} stroke={4} shrink />
          </column>
          <box width={160} height={80}>
            <button name="btnSelect" kind="jade" small label="选择大奖" x={0} y={8} width={160} />
            <button name="btnReSelect" kind="wood" small label="重新选择" x={0} y={8} width={160} />
          </box>
        </row>
        <box centerX={0} centerY={108} width={COLUMNS * 95 - 5} height={5 * 116 - 12}>
          {CARDS.map(card => (
            <node
              type="yuying/shengong/SGMapItem"
              name={`card${card + 1}`}
              x={(card % COLUMNS) * 95}
              y={Math.floor(card / COLUMNS) * 116}
            />
          ))}
        </box>
      </box>
    </page>,
  ),

  scene(
    'yuying/shengong/SGSelectReward',
    <dialog title="选择大奖">
      <scroll name="panelGroups" width={574} height={560} empty="暂无奖励" />
      <text name="txtName" size={26} bold width={574} align="center" shrink />
      <button name="btnSel" kind="red" label="确认选择" width={260} />
    </dialog>,
  ),
];
