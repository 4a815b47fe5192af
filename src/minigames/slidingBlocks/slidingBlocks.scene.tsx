/*
 * Lays out the three screens of the sliding block game: the opening, the board and the dialog
 * after a win. Panels find their nodes by the names given here, as HRDResultPanel does with
 * effect, txtResult and btnGame, so a name has to change in both places.
 */
import { scene } from '#scene';

/**
 * Several numbers on the board screen depend on each other. boxContent lies 36 right of and below
 * board.png, the width of the frame drawn there, and its 600 by 750 are four by five cells of 150.
 * The exit's label starts at 210, one cell into the content, and is two cells wide.
 */
export default [
  scene(
    'hrdGame/HRDLoadPanel',
    <page>
      <box fill>
        <picture src="hrdGame/loadBg1.jpg" name="bg" centerX={0} centerY={0} />
        <box name="boxRole" width={720} height={1280} centerX={0} centerY={0} />
        <column ground="plate" centerX={0} y={150} width={600} gap={10} padding={[24, 30, 28, 30]}>
          <text text="突出重围" size={48} bold width={530} align="center" shrink />
          <text text={'敌军挡住了去路。\n移开他们，送段惊弦突围！'} size={26} width={530} align="center" lines={2} />
        </column>
        <button name="btnSkip" label="开始" kind="red" centerX={0} y={420} />
      </box>
    </page>,
  ),
  scene(
    'hrdGame/HRDGamePanel',
    <page>
      <box fill>
        <picture src="hrdGame/gameBg.jpg" centerX={0} centerY={0} />
        <box width={720} height={1280} centerX={0} centerY={0}>
          <column ground="plate" centerX={0} y={44} width={360} gap={0} padding={[10, 20, 14, 20]}>
            <text name="labName" size={36} bold width={310} align="center" sample="第10关" />
            <text name="labCountdown" size={24} width={310} align="center" sample="已用时间：00:00:00" />
          </column>
          <picture src="hrdGame/board.png" x={24} y={189} />
          <box name="boxContent" x={60} y={225} width={600} height={750} />
          <text text="出口" size={28} bold width={300} x={210} y={976} align="center" />
          <row centerX={0} y={1110} gap={26}>
            <button name="btnHelp" label="帮助" kind="wood" />
            <button name="btnReset" label="重来" kind="wood" />
          </row>
          <button name="btnSkip" label="跳过" kind="wood" small right={24} y={60} visible={false} />
        </box>
      </box>
    </page>,
  ),
  scene(
    'hrdGame/HRDResultPanel',
    <dialog title="突围成功" close={false} width={560} gap={16}>
      <box width={440} height={370}>
        <picture src="hrdGame/freed.png" x={0} y={40} />
        <box name="effect" x={220} y={66} width={1} height={1} />
      </box>
      <text name="txtResult" size={26} width={460} align="center" shrink />
      <button name="btnGame" label="下一关" kind="red" />
    </dialog>,
  ),
];
