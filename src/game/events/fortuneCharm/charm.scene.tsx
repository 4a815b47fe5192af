/*
 * Lays out the two charm pages as trees of controls. The names are the link to the code: the page
 * classes reach the controls through `ui`, and the reels' strips are found as box1 to box5, with
 * box1 for the lowest place. Both scenes share the windows and the cat's stand and pass in their
 * own sizes and heights. The path of a scene must equal the one that its class gives to `view`,
 * and a control that is renamed here must be renamed there too.
 */
import { scene } from '#scene';
import { Backdrop } from '../stage';

/** Five digits, the highest at the left. Behind each window a strip moves up. */
const Digits = ({ width, height, centerY }: { width: number; height: number; centerY: number }) => (
  <row centerX={0} centerY={centerY} gap={10}>
    {[5, 4, 3, 2, 1].map(place => (
      <box width={width} height={height}>
        <picture src="merge/window.png" sizeGrid="20,20,20,20" x={0} y={0} width={width} height={height} />
        <box x={5} y={5} width={width - 10} height={height - 10} clip>
          <box name={`box${place}`} x={(width - 70) / 2} y={-5} width={60} height={height} />
        </box>
        <picture src="merge/gloss.png" x={5} y={5} width={width - 10} height={height - 10} />
      </box>
    ))}
  </row>
);

/**
 * Both boxes have no size, so centring them gives a single point and not the corner of an area.
 * The cat is drawn with its feet at 0, 0, which makes `centerY` the height at which it stands. In
 * both scenes it comes before the digits, so that the windows lie in front of it.
 */
const Cat = ({ centerY }: { centerY: number }) => (
  <box centerX={0} centerY={centerY} width={0} height={0}>
    <box name="boxCat" x={0} y={0} width={0} height={0} />
  </box>
);

/**
 * The height given to Digits must equal ITEM_HEIGHT of the page's look, 120 and 160, or a digit
 * stops off the middle. The strip's y of -5 makes up for the 5 by which the clipped box is set in:
 * a digit 100 high in a row of 120 stands at (120 - 100) / 2 = 10, with 10 free above and below.
 * In the first scene `txtMax` shares its place with `boxGet`, so one of them has to be hidden. In
 * the second, `boxCharge` holds text and button and hides them together, and `htmlCharge` is rich
 * text because its class writes markup into it.
 */
export default [
  scene(
    'yuying/merge/ZSCatPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="merge/bg_zcjb.jpg" />
        <row x={0} right={0} y={0} justify="between" align="start">
          <button name="btnTip" src="common/btn_wenhao.png" />
          <column gap={4} width={300}>
            <text name="htmlGet" text="本次最高奖励" size={26} bold outlined width={300} align="center" shrink />
            <row name="boxGet" gap={8} width={300} justify="center">
              <picture src="equipment/102.png" width={50} height={50} />
              <text name="txtGet" size={44} bold color="#ffe27a" stroke={7} sample="100000" />
            </row>
          </column>
          <box width={52} height={52} />
        </row>
        <text
          name="txtMax"
          text="招财次数已用尽"
          size={32}
          bold
          outlined
          color="#ffe27a"
          y={44}
          width={400}
          align="center"
          shrink
        />
        <Cat centerY={-40} />
        <Digits centerY={34} width={110} height={120} />
        <row centerX={0} centerY={132} gap={10} width={640} justify="center">
          <text name="txtCharge" size={22} bold outlined width={430} align="center" shrink />
          <button name="btnCharge" kind="gold" small label="充值" width={130} />
        </row>
        <box x={0} right={0} bottom={124} height={148}>
          <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} right={0} y={0} bottom={0} />
          <scroll name="panelRecords" x={24} right={24} y={14} bottom={18} empty="暂无记录" />
        </box>
        <row x={0} right={0} bottom={0} gap={24} justify="center" align="end">
          <column gap={6}>
            <row gap={8}>
              <text text="剩余次数" size={24} bold outlined />
              <text name="txtCnt" size={28} bold outlined color="#ffe27a" sample="10" />
              <box width={20} />
              <picture src="equipment/102.png" width={38} height={38} />
              <text name="txtCost" size={28} bold outlined sample="10000" />
            </row>
            <button name="btnPlay" kind="red" label="招财" width={360} />
          </column>
        </row>
      </box>
    </page>,
  ),

  scene(
    'yuying/merge/ChristmasZSCatPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="merge/festival.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <button name="btnTip" src="common/btn_wenhao.png" />
          <row ground="pill">
            <text name="txtTime" size={22} width={280} align="center" color="#ffe27a" shrink />
          </row>
          <box width={52} height={52} />
        </row>
        <text name="htmlGet" size={26} bold outlined y={74} width={420} align="center" shrink />
        <row name="boxGet" gap={8} width={300} justify="center" y={108}>
          <picture src="equipment/102.png" width={50} height={50} />
          <text name="txtGet" size={44} bold color="#ffe27a" stroke={7} sample="100000" />
        </row>
        <Cat centerY={-66} />
        <Digits centerY={26} width={110} height={160} />
        <row name="boxCharge" centerX={0} centerY={146} gap={10} width={640} justify="center">
          <row ground="pill">
            <rich name="htmlCharge" size={22} width={380} height={30} align="center" />
          </row>
          <button name="btnCharge" kind="gold" small width={150}>
            <text name="txtCharge" text="去充值" size={24} bold underline x={10} y={14} width={130} align="center" shrink />
          </button>
        </row>
        <box x={0} right={0} bottom={124} height={136}>
          <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} right={0} y={0} bottom={0} />
          <scroll name="panelRecords" x={24} right={24} y={14} bottom={18} empty="暂无记录" />
        </box>
        <row x={0} right={0} bottom={0} gap={24} justify="center">
          <column gap={6}>
            <row gap={30}>
              <text name="txtCnt" size={24} bold outlined width={200} align="right" shrink />
              <text name="txtCost" size={24} bold outlined width={220} shrink />
            </row>
            <button name="btnPlay" kind="red" label="招财" width={360} />
          </column>
        </row>
      </box>
    </page>,
  ),
];
