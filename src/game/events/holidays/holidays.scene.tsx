/*
 * Lays out the holiday page and its reward preview as two scenes. The page stacks a picture box, a
 * list of tasks, a strip of gift chests and two making buttons. Page code reaches the named parts
 * through its ui, so a name changed here must change there too. Most texts are left blank to be
 * filled when the server's answer is drawn.
 */
import { scene } from '#scene';

/**
 * The full width of the page. The task list fits it exactly: three cells of 218 and two gaps of 9
 * make 672. The gift list is narrower, six cells of 96 and five gaps of 10, which is 626.
 */
const WIDE = 672;

/**
 * One making button with its cost above it. The number goes into the names of all three parts, so
 * "One" yields imgCostOne, txtCostOne and btnOne, which the page looks up by those names. The
 * label is a first text that the page may replace with the holiday's own words.
 */
const Make = ({ number, label }: { number: 'One' | 'Ten'; label: string }) => (
  <column gap={6}>
    <row width={250} height={44} gap={8} justify="center" closes>
      <picture name={`imgCost${number}`} width={42} height={42} />
      <text name={`txtCost${number}`} size={26} bold sample="10" />
    </row>
    <button name={`btn${number}`} kind="red" label={label} width={250} />
  </column>
);

/**
 * On the page, the lower three rows take 196, 140 and 128, and the three gaps 12 each, so of 900
 * the picture box is left 400 to fill.
 */
export default [
  scene(
    'yuying/christmasNew/ChristmasNewPanel',
    <page on="sheet" width={WIDE} height={900}>
      <column fill gap={12}>
        <box width={WIDE} fill clip>
          <picture name="imgBg" src="christmasNew/bg_1.jpg" centerX={0} bottom={0} />
          <row name="boxFigures" x={90} bottom={64} width={492} justify="between" align="end">
            <figure name="figure1" width={200} height={250} body="604007" size={0.72} />
            <figure name="figure2" width={200} height={250} body="505011" size={0.72} mirrored />
          </row>
          <column x={20} y={16} width={420} align="start" gap={8}>
            <text name="txtName" size={42} bold outlined stroke={6} width={420} shrink />
            <row name="boxTime" ground="pill">
              <text name="txtTime" size={22} width={230} align="center" shrink />
            </row>
          </column>
          <row right={12} y={12} gap={12}>
            <button name="btnYL" src="summon/odds.png" />
            <button name="btnHelp" src="common/btn_wenhao.png" />
          </row>
          <row ground="pill" right={16} bottom={16} gap={8}>
            <text text="已制作" size={22} />
            <text name="txtCnt" size={28} bold color="#ffe27a" width={90} align="center" shrink />
          </row>
          <row name="itemBg" ground="pill" x={16} bottom={16} gap={8} mouseEnabled>
            <picture name="imgOwned" width={40} height={40} />
            <text name="txtOwned" size={26} bold width={96} align="center" shrink />
          </row>
        </box>
        <list name="listTasks" columns={3} gap={9} width={WIDE} height={196}>
          <box width={218} height={196}>
            <column ground="row" x={0} y={0} width={218} height={192} padding={[12, 8, 14, 8]} gap={4}>
              <text name="txtDesc" size={22} bold width={196} lines={2} height={62} align="center" shrink />
              <picture name="imgIcon" width={70} height={70} />
              <text name="txtProgress" size={22} bold width={190} align="center" shrink />
            </column>
            <picture name="imgLight" src="christmasNew/task1_2.png" x={6} y={64} width={52} height={52} />
            <picture name="imgTaken" src="cn/common/img_yilingqu.png" x={40} y={66} />
            <dot name="red" right={0} y={-2} />
          </box>
        </list>
        <row ground="inset" width={WIDE} height={140}>
          <list name="listGifts" columns={6} gap={10} width={626} height={118}>
            <box width={96} height={118}>
              <chest name="chest" x={0} y={0} />
            </box>
          </list>
        </row>
        <row width={WIDE} height={128} gap={60} justify="center">
          <Make number="One" label="制作1次" />
          <Make number="Ten" label="制作10次" />
        </row>
      </column>
    </page>,
  ),
  scene(
    'yuying/christmasNew/ChristmasNewRewardPanel',
    <dialog title="奖励预览" width={704} padding={[70, 38, 40, 38]}>
      <scroll name="panelRewards" width={620} height={640} />
    </dialog>,
  ),
];
