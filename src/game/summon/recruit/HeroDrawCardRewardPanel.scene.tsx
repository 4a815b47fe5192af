/*
 * Lays out the result of a recruitment, with the cost of the next draw and the buttons below the
 * cards. The large card 0 stands in boxOne and the cards 1 to 5 in boxFive, two boxes that cover
 * the same area, so just one of them should be visible at a time.
 */
import { scene } from '#scene';
import { Card, turn } from '../cards';

/**
 * One second at a rate of 60. The track of boxCards keeps alpha at 1 up to this frame and changes
 * nothing that can be seen.
 */
const LAST = 60;

/**
 * The order here is also the order of turning: the offset given to turn grows by 7 for each place,
 * from 0 to 28.
 */
const places = [
  [140, 130],
  [360, 130],
  [580, 130],
  [250, 370],
  [470, 370],
];

export default scene(
  'heroSystem/HeroDrawCardRewardPanel',
  <page>
    <box centerX={0} centerY={-20} width={720} height={800}>
      <picture src="commonpanel/rays.png" x={0} y={-60} />
      <text text="招募结果" size={52} bold color="#ffe27a" stroke={8} x={0} y={0} width={720} align="center" enter="grow" />
      <box name="boxCards" x={0} y={90} width={720} height={500} mouseEnabled>
        <box name="boxOne" x={0} y={0} width={720} height={500}>
          <Card index={0} x={360} y={240} scale={1.9} />
        </box>
        <box name="boxFive" x={0} y={0} width={720} height={500}>
          {places.map(([x, y], i) => (
            <Card index={i + 1} x={x} y={y} scale={1.12} />
          ))}
        </box>
      </box>
      <row x={0} width={720} y={612} gap={8} justify="center">
        <picture name="imgCost" width={44} height={44} />
        <text name="txtCost" size={26} bold sample="1000/5" />
        <button name="btnAdd" src="ui/add.png" />
      </row>
      <text name="txtFree" text="免费1次" x={476} y={618} width={200} size={26} bold color="#ffe27a" shrink visible={false} />
      <row x={60} width={600} y={690} gap={30}>
        <button name="btnClose" kind="wood" label="确定" fill />
        <button name="btnAgain" kind="red" label="招募5次" fill />
      </row>
    </box>
    <timeline name="aniShow" rate={60}>
      {turn(0, 6)}
      {places.map((_, i) => turn(i + 1, i * 7))}
      <track node="boxCards" alpha={{ 0: 1, [LAST]: 1 }} />
    </timeline>
  </page>,
);
