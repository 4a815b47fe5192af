/*
 * Lays out the event's three screens: the hall with a column for each queue, the dialog in which a
 * group is chosen, and the page that shows the ten cards of a draw. The panels find their scene by
 * its path and reach the parts by name, with a number at the end, so a name changed here must
 * change there too. Queues are numbered from 1 and cards from 0.
 */
import { scene } from '#scene';
import { Card, turn } from '../cards';

/**
 * The dialog's 702 less a padding of 34 on both sides. Three columns of 202 with two gaps of 14
 * fill it exactly: 606 + 28 = 634.
 */
const WIDE = 634;
/**
 * These numbers end up in names such as btnDraw1 and choice1, so they have to agree with the
 * queues that the panels go through. The titles are looked up with the number less one.
 */
const QUEUES = [1, 2, 3];
/**
 * The cards start to turn three frames apart, the tenth at frame 27. The track on boxCards holds
 * alpha at 1 from frame 0 to this one: it alters nothing to be seen, but makes the timeline reach
 * this far.
 */
const LAST = 60;
/** Of the cards, five in a row. */
const places = Array.from({ length: 10 }, (_, i) => ({ x: 76 + 142 * (i % 5), y: 100 + 206 * Math.floor(i / 5) }));

/** In place of a group that was not kept. */
const Vacant = ({ number }: { number: number }) => (
  <column name={`imgEmpty${number}`} centerX={0} centerY={0}>
    <picture src="summon/vacant.png" width={110} height={110} />
    <text text="虚位以待" size={22} color="soft" width={180} align="center" shrink />
  </column>
);

/**
 * The draw button and the claimed mark share one box, as the hall hides the button of the queue
 * that was taken home. The frame of a chosen queue is 210 by 272 at -4, so it stands out by 4 on
 * each side of its box of 202 by 264. On the result page boxGround covers everything and comes
 * first, behind the cards and buttons; a tap on it closes the page. Card 7 stands in the second
 * row at x = 76 + 142 × 2 = 360, y = 306.
 */
export default [
  scene(
    'yuying/qianchou/qianchouPanel',
    <dialog title="千招选将" help="btnHelp" width={702} padding={[64, 34, 38, 34]} gap={14}>
      <box width={WIDE} height={190}>
        <picture src="events/thousand.jpg" x={0} y={0} width={WIDE} height={190} />
        <column x={24} y={22} width={360} align="start" gap={8}>
          <text name="txtRound" size={38} bold outlined stroke={6} width={360} shrink />
          <text name="txtCnt" size={28} bold outlined color="#ffe27a" width={360} shrink />
        </column>
        <row ground="pill" x={16} bottom={14}>
          <text name="txtTime" size={22} width={330} align="center" shrink />
        </row>
      </box>
      <text text="每个队列可暂存一组武将，最后择其一组带走" size={22} width={WIDE} align="center" shrink />
      <row width={WIDE} height={400} gap={14}>
        {QUEUES.map(number => (
          <column ground="inset" width={202} height={400} gap={8} padding={[12, 8, 14, 8]}>
            <text text={['队列一', '队列二', '队列三'][number - 1]} size={24} bold width={180} align="center" shrink />
            <box name={`area${number}`} width={186} height={252} mouseEnabled>
              <figure name={`figure${number}`} centerX={0} bottom={12} width={180} height={240} />
              <Vacant number={number} />
            </box>
            <box width={170} height={72}>
              <button name={`btnDraw${number}`} kind="red" small label="招将" width={170} x={0} y={4} />
              <picture name={`imgClaimed${number}`} src="cn/common/img_yilingqu.png" centerX={0} centerY={0} />
            </box>
          </column>
        ))}
      </row>
      <button name="btnClaim" kind="jade" label="择将" width={300} />
    </dialog>,
  ),
  scene(
    'yuying/qianchou/qianchouSuccessPanel',
    <dialog title="择将" width={702} padding={[64, 34, 38, 34]} gap={16}>
      <row width={WIDE} height={264} gap={14}>
        {QUEUES.map(number => (
          <box ground="inset" name={`choice${number}`} width={202} height={264} padding={0} mouseEnabled>
            <picture
              name={`imgChosen${number}`}
              src="ui/chosen.png"
              sizeGrid="30,30,30,30"
              x={-4}
              y={-4}
              width={210}
              height={272}
            />
            <figure name={`figure${number}`} centerX={0} bottom={16} width={180} height={240} />
            <Vacant number={number} />
          </box>
        ))}
      </row>
      <scroll name="panelHeroes" width={620} height={310} />
      <button name="btnSave" kind="jade" label="领取" width={300} />
    </dialog>,
  ),
  scene(
    'yuying/qianchou/QianChouRewardPanel',
    <page>
      <box name="boxGround" x={0} right={0} y={0} bottom={0} mouseEnabled />
      <box centerX={0} centerY={-20} width={720} height={760}>
        <picture src="commonpanel/rays.png" x={0} y={-60} />
        <text text="招将结果" size={52} bold color="#ffe27a" stroke={8} x={0} y={0} width={720} align="center" enter="grow" />
        <box name="boxCards" x={0} y={110} width={720} height={420}>
          {places.map(({ x, y }, i) => (
            <Card index={i} x={x} y={y} scale={0.83} />
          ))}
        </box>
        <text name="txtLeft" size={26} bold outlined x={0} y={552} width={720} align="center" shrink />
        <row x={60} width={600} y={612} gap={30}>
          <button name="btnStore" kind="jade" label="暂存此组" fill />
          <button name="btnAgain" kind="red" label="放弃重招" fill />
        </row>
      </box>
      <timeline name="aniShow" rate={60}>
        {places.map((_, i) => turn(i, i * 3))}
        <track node="boxCards" alpha={{ 0: 1, [LAST]: 1 }} />
      </timeline>
    </page>,
  ),
];
