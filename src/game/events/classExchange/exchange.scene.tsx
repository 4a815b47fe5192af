/*
 * Lays out the three scenes with which a player swaps a piece of class equipment for one of
 * another class: the exchange itself, a scrolling choice of equipment, and a choice among four
 * classes. It is pure layout; texts, icons and cells that depend on data stand here empty, with a
 * name for the code that fills them. Whoever renames an element has to rename it there as well.
 * The first scene is a full page, and the other two are dialogs.
 */
import { scene } from '#scene';
import { Backdrop, Held, TimeLeft } from '../stage';

/**
 * Each number serves three times: in the element names, in the picture path and as the index of
 * the label. Number 2 gives `job2`, `longyu/job2.png` and the third label, 骑. A further class
 * therefore needs a label and a picture too. Four cards take 4 × 132 + 3 × 16 = 576 of the 600 in
 * their row.
 */
const CLASSES = [0, 1, 2, 3];

/**
 * One part of the cost: an icon with its amount. Place 1 gives `item1Box`, `icon1` and `txtNum1`;
 * any other place gets `txtNum2`, so a third one would share that name with the second.
 */
const Price = ({ place }: { place: number }) => (
  <row name={`item${place}Box`} ground="pill" gap={8}>
    <picture name={`icon${place}`} width={38} height={38} />
    <text name={place === 1 ? 'txtNum1' : 'txtNum2'} size={26} bold width={90} align="center" shrink />
  </row>
);

/**
 * On the stage, the cells ignore the mouse so that a click anywhere in a slot reaches its
 * `gridBox`. `boxFlash` has no size and marks the middle between the slots, at 330 of 660. In the
 * dialog of equipment, `btnPutOn` and `btnPutOff` lie on the same spot, so the code that fills a
 * row has to show one and hide the other.
 */
export default [
  scene(
    'dragonTreasure/LongYuExchange',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="longyu/forge.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <button name="btnWenhao" src="common/btn_wenhao.png" />
          <TimeLeft width={180} />
          <Held icon="imgPoints" count="txtNum" width={80} />
        </row>
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} right={0} y={76} height={84} />
        <rich name="txtDesc" size={24} y={82} width={640} height={68} align="center" valign="middle" color="cream" />

        <box name="boxStage" centerX={0} centerY={24} width={660} height={420}>
          <picture src="longyu/altar.png" x={10} y={230} />
          <picture src="longyu/altar.png" x={370} y={230} />
          <picture src="longyu/arrow.png" x={286} y={168} />
          <box name="gridBox1" x={50} y={70} width={200} height={200} mouseEnabled>
            <picture name="imgCircle1" src="longyu/ring.png" x={0} y={0} anchorX={0.5} anchorY={0.5} />
            <cell name="gridItem1" x={45} y={45} mouseEnabled={false} />
            <picture name="imgJia" src="longyu/plus.png" x={70} y={70} />
          </box>
          <box name="gridBox2" x={410} y={70} width={200} height={200} mouseEnabled>
            <picture name="imgCircle2" src="longyu/ring.png" x={0} y={0} anchorX={0.5} anchorY={0.5} />
            <cell name="gridItem2" x={45} y={45} mouseEnabled={false} />
            <picture name="imgWenhao" src="longyu/question.png" x={70} y={70} />
          </box>
          <text name="txtName1" size={24} bold outlined x={0} y={342} width={300} align="center" shrink />
          <text name="txtName2" size={24} bold outlined x={360} y={342} width={300} align="center" shrink />
          <box name="boxFlash" x={330} y={190} width={0} height={0} />
        </box>

        <row x={0} right={0} bottom={100} gap={20} justify="center">
          <Price place={1} />
          <Price place={2} />
        </row>
        <button name="btnChange" kind="red" label="置换" width={360} centerX={0} bottom={0} />
      </box>
    </page>,
  ),

  scene(
    'dragonTreasure/LongYuSelectPanel',
    <dialog title="选择装备">
      <scroll name="panelEquips" width={600} height={640} empty="暂无职业装备">
        <template name="itemParent1">
          <row ground="row" width={600} height={136} gap={16} padding={[10, 16, 14, 16]} layer="ItemBg">
            <cell name="grid" scaleX={0.9} scaleY={0.9} layer="ItemGrid" />
            <column fill align="start" gap={4} layer="ItemText">
              <text name="txtName" bold width={300} shrink />
              <text name="txtJob" kind="note" color="soft" width={300} shrink />
              <rich name="txtAttrs" size={24} width={300} height={32} />
            </column>
            <box width={130} height={64} layer="ItemButton">
              <button name="btnPutOn" small kind="jade" label="放入" x={0} y={0} width={130} />
              <button name="btnPutOff" small kind="wood" label="取下" x={0} y={0} width={130} />
            </box>
          </row>
        </template>
      </scroll>
    </dialog>,
  ),

  scene(
    'longyu/LongYuChooseJob',
    <dialog title="选择职业">
      <row gap={16} width={600} justify="center">
        {CLASSES.map(job => (
          <box name={`job${job}`} width={132} height={176} mouseEnabled>
            <picture name={`card${job}`} src={`longyu/job${job}.png`} x={0} y={0} />
            <picture name={`chosen${job}`} src="longyu/chosen.png" x={-5} y={-5} visible={false} />
            <text text={['弓', '枪', '骑', '盾'][job]} size={30} bold outlined x={0} y={126} width={132} align="center" shrink />
          </box>
        ))}
      </row>
      <button name="btnSure" kind="red" label="确认" width={260} />
    </dialog>,
  ),
];
