/*
 * Lays out the cell of a treasure board and the two screens that use it. Both screens share one
 * board component, which places sixteen named cells in a ring and leaves the middle to its
 * children. The code of the boards finds cells, buttons and labels by the names given here, so a
 * renamed node has to be renamed there too.
 */
import { scene } from '#scene';
import type { GroupProps } from '../../../../tools/scene/elements';
import { Backdrop, Held, Priced, TimeLeft } from '../stage';

/**
 * From one cell to the next, in px: a cell of 110 and a gap of 6.
 */
const STEP = 116;
/**
 * With five steps of 116 and this rim on both sides the board measures 600, the size of its
 * picture.
 */
const RIM = 10;
/**
 * The middle is three steps wide less 4 px on either side: 340.
 */
const INNER = 3 * STEP - 8;

/** Sixteen cells run round the board, clockwise from its upper left corner. */
function placeOf(cell: number): readonly [column: number, row: number] {
  // Top row from the left, both corners included: cell 0 lies at [0, 0], cell 4 at [4, 0].
  if (cell < 5) return [cell, 0];
  // Down the right side between the corners: cell 5 lies at [4, 1], cell 7 at [4, 3].
  if (cell < 8) return [4, cell - 4];
  // Bottom row from right to left, both corners included: cell 8 lies at [4, 4], cell 12 at [0,
  // 4].
  if (cell < 13) return [12 - cell, 4];
  // Up the left side: cell 13 lies at [0, 3] and cell 15 at [0, 1], right below cell 0, which
  // closes the ring for the light.
  return [0, 16 - cell];
}

/** The board, with room for something in its middle. */
const Board = ({ children, ...place }: GroupProps) => (
  <box width={5 * STEP + 2 * RIM} height={5 * STEP + 2 * RIM} {...place}>
    <picture src="dragonTreasure/board.png" x={0} y={0} />
    {Array.from({ length: 16 }, (_, cell) => {
      // The 3 px added to the rim below are half the gap, so that each cell sits in the middle of
      // its step. Cell 0 covers 13 to 123.
      const [column, row] = placeOf(cell);
      return (
        <node
          type="dragonTreasure/Control_LotteryGrid"
          name={`item_${cell}`}
          x={RIM + 3 + column * STEP}
          y={RIM + 3 + row * STEP}
        />
      );
    })}
    <box x={RIM + STEP + 4} y={RIM + STEP + 4} width={INNER} height={INNER}>
      {children}
    </box>
  </box>
);

/**
 * In the cell the light comes last and so covers the icon; it is 140 wide at an offset of -15 and
 * reaches 15 px past every edge. The first screen has a button for five draws and puts the records
 * below a pearl, while the second has two draw buttons and gives the middle to the records.
 */
export default [
  scene(
    'dragonTreasure/Control_LotteryGrid',
    <box width={110} height={110}>
      <picture name="imgBg" src="grid/image_gridBg1.png" x={0} y={0} width={110} height={110} />
      <picture name="imgIcon" x={10} y={10} width={90} height={90} />
      <picture name="imgRare" src="dragonTreasure/rare.png" x={-8} y={-8} />
      <picture name="bgCount" src="grid/frame_shuliang.png" x={1} y={84} />
      <text name="txtCount" x={10} y={83} width={90} align="right" size={20} bold sample="0" shrink />
      <picture name="imgSelect" src="dragonTreasure/light.png" x={-15} y={-15} visible={false} />
    </box>,
  ),

  scene(
    'dragonTreasure/DragonTreasurePanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="dragonTreasure/cave.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <row gap={10}>
            <button name="btnWenhao" src="common/btn_wenhao.png" />
            <button name="btnTanhao" src="summon/odds.png" />
          </row>
          <TimeLeft />
          <button name="btnRecord" small kind="wood" label="全部记录" width={150} />
        </row>
        <Board centerX={0} centerY={-78}>
          <box name="boxShine" centerX={0} centerY={-66} width={0} height={0} />
          <picture src="dragonTreasure/pearl.png" centerX={0} centerY={-66} />
          <scroll name="panelRecords" x={14} right={14} bottom={8} height={76} empty="暂无记录" />
        </Board>
        <row x={0} right={0} bottom={146} gap={16} justify="center">
          <row gap={6}>
            <Held icon="imgItem1" count="txtNum1" />
            <button name="btnAdd" src="ui/add.png" />
          </row>
          <Held name="boxPoints" icon="imgItem2" count="txtNum2" />
        </row>
        <row x={0} right={0} bottom={0} gap={14} justify="center" closes>
          <Priced name="btnOnce" label="寻宝一次" icon="icon1" count="count1" width={214} />
          <column name="boxFive">
            <Priced name="btnFive" label="寻宝五次" icon="icon2" count="count2" width={214} />
          </column>
          <Priced name="btnTen" label="寻宝十次" icon="icon3" count="count3" width={214} />
        </row>
      </box>
    </page>,
  ),

  scene(
    'dragonTreasure/DragonTreasurePanel2',
    <page width={672} height={900}>
      <box fill>
        <Backdrop name="imgBg" src="dragonTreasure/307.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <button name="btnTanhao" src="summon/odds.png" />
          <TimeLeft />
          <button name="btnRecord" small kind="wood" label="全部记录" width={150} />
        </row>
        <Board centerX={0} centerY={-78}>
          <scroll name="panelRecords" x={14} right={14} y={24} height={290} empty="暂无记录" />
        </Board>
        <amount name="money1" centerX={0} bottom={146} />
        <row x={0} right={0} bottom={0} gap={30} justify="center">
          <Priced name="btnOnce" label="寻宝一次" icon="icon1" count="count1" />
          <Priced name="btnTen" label="寻宝十次" icon="icon3" count="count3" />
        </row>
      </box>
    </page>,
  ),
];
