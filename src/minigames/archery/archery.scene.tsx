/*
 * Lays out the archery range, the two dialogs that follow a shot and a series, and the ranking
 * with its row. The panels ask for a scene by its path through `view` and reach its nodes by
 * `name` as `this.ui`, so a path or name changed here has to change there too. Texts such as
 * `countText` start empty and are filled when a panel is shown. The row is a scene of its own
 * because the ranking uses it twice: for each entry of the list, and below the list for the
 * player's own place.
 */
import { scene } from '#scene';

/**
 * The prefix of the scene paths, which the panels spell out in full in
 * `view('zhengzhan/shejiangame/…')`. `registerNode` binds the class of the ranking row to the same
 * path, and the range loads the result scene ahead by a JSON path with this folder in it. Pictures
 * don't follow it: theirs begin with `shejian/` or `billboard/`.
 */
const folder = 'zhengzhan/shejiangame';

/** What the player has reached, with a caption. */
const Count = ({ name, caption }: { name: string; caption: string }) => (
  <column width={200} gap={0}>
    <text text={caption} size={22} color="#e0c796" />
    <text name={name} size={30} bold width={190} align="center" shrink />
  </column>
);

/**
 * Target, aim and archer share the fixed 720 by 1280 `field`, so a taller stage shifts them
 * together. `move` takes the touches of the range and comes before the buttons, which therefore
 * lie above it. The hidden texts are settings read at each press: `doudong_rang` 3 shifts the aim
 * by up to 1.5 px either way per step, and `doudong_freq` 50 is the step in ms. In the result, the
 * pivot (10, 10) of the arrow is the tip in its picture, so the tip stays on the hit while the
 * arrow shrinks to size. The ranking's captions repeat the x of the row's columns: 300, 384, 468,
 * 544.
 */
export default [
  scene(
    `${folder}/shejianPanel`,
    <page>
      <box fill>
        <picture src="shejian/bachang_.jpg" centerX={0} centerY={0} />
        <box name="field" width={720} height={1280} centerX={0} centerY={0}>
          <picture name="bazi" src="shejian/target.png" x={277} y={430} />
          <picture name="arrow" src="shejian/aim.png" x={322} y={522} anchorX={0.5} anchorY={0.5} />
          <box name="player" x={216} y={34} width={504} height={1560}>
            <box name="bowstring" x={0} y={0} width={10} height={10} />
            <picture src="shejian/bow.png" x={-220} y={0} />
            <picture name="playerArrow" src="shejian/arrow.png" x={210} y={650} />
          </box>
        </box>
        <box name="move" fill mouseEnabled />
        <text name="doudong_rang" text="3" visible={false} x={0} y={0} />
        <text name="doudong_freq" text="50" visible={false} x={0} y={0} />
        <row ground="plate" centerX={0} y={30} width={660} height={92} justify="around" padding={[6, 14, 10, 14]}>
          <Count name="countText" caption="箭矢" />
          <Count name="totalScoreText" caption="总成绩" />
          <Count name="totalTimeText" caption="总用时" />
        </row>
        <row ground="pill" centerX={0} y={136} height={84} gap={12} padding={[4, 28, 6, 20]}>
          <picture name="fengIcon" src="shejian/wufeng.png" width={100} height={72} />
          <text name="fengText" size={30} bold width={190} shrink />
        </row>
        <row name="txtTip" ground="plate" centerX={0} bottom={150} padding={[12, 28, 14, 28]}>
          <text text="按住拖动来瞄准，松手放箭" size={26} width={480} align="center" shrink />
        </row>
        <button name="btnRank" label="排行榜" kind="wood" small x={40} bottom={50} />
        <button name="btnSkip" label="跳过" kind="wood" small right={40} bottom={50} visible={false} />
      </box>
    </page>,
  ),
  scene(
    `${folder}/shejianresultPanel`,
    <dialog title="中靶" close={false} width={660} gap={14}>
      <box width={538} height={512}>
        <picture name="bazi" src="shejian/targetNear.png" x={0} y={0} anchorX={0.5} anchorY={0.5} />
        <picture name="arrow" src="shejian/arrowStuck.png" x={269} y={256} pivotX={10} pivotY={10} />
      </box>
      <text name="scoleText" size={56} bold color="red" width={400} align="center" sample="10环" />
      <text name="timeText" size={24} width={400} align="center" sample="耗时:2.3秒" />
      <button name="btnBack" label="下一箭" kind="red" />
    </dialog>,
  ),
  scene(
    `${folder}/shejianrestartPanel`,
    <dialog title="十箭射罢" close={false} width={560} gap={16}>
      <text name="txtScore" size={72} bold color="red" width={440} align="center" sample="100环" />
      <text name="txtBest" size={26} width={440} align="center" sample="最好成绩：100环" />
      <row gap={24}>
        <button name="btnRank" label="排行榜" kind="wood" />
        <button name="btnBack" label="再来一局" kind="red" />
      </row>
    </dialog>,
  ),
  scene(
    `${folder}/shejianRankDialog`,
    <dialog title="神射榜" close="btnClose" width={690} height={1080} gap={10} padding={[70, 26, 36, 26]}>
      <row width={620} height={34} gap={0}>
        <text text="成绩" size={22} x={300} width={80} align="center" />
        <text text="用时" size={22} x={384} width={80} align="center" />
        <text text="金翎" size={22} x={468} width={72} align="center" />
        <text text="银翎" size={22} x={544} width={72} align="center" />
      </row>
      <list name="list" width={620} fill gap={8}>
        <box width={620} height={92}>
          <node type={`${folder}/shejianRankItem`} name="item" x={0} y={0} width={620} height={92} />
        </box>
      </list>
      <line width={600} />
      <node type={`${folder}/shejianRankItem`} name="own" width={620} height={92} />
    </dialog>,
  ),
  scene(
    `${folder}/shejianRankItem`,
    <box width={620} height={92}>
      <picture name="imgBg" src="billboard/bg_level4.png" sizeGrid="24,24,28,24" x={0} y={0} width={620} height={92} />
      <picture name="iconRank" src="billboard/frame_dengji4.png" x={12} y={14} />
      <text name="rankText" color="text" stroke={0} size={26} bold x={12} width={64} y={30} align="center" />
      <head name="head1" x={86} y={11} scaleX={0.76} scaleY={0.76} />
      <text name="nameText" color="text" stroke={0} size={24} bold x={166} width={134} centerY={0} shrink />
      <text name="scoreText" stroke={0} size={26} bold x={300} width={80} centerY={0} align="center" color="red" />
      <text name="timeText" color="text" stroke={0} size={24} x={384} width={80} centerY={0} align="center" />
      <text name="jinText" color="text" stroke={0} size={24} x={468} width={72} centerY={0} align="center" />
      <text name="yingText" color="text" stroke={0} size={24} x={544} width={72} centerY={0} align="center" />
    </box>,
  ),
];
