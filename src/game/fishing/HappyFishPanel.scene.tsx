/*
 * Lays out the river screen, from the leaders and side buttons at the top, over the angler and the
 * clocks, down to the basket, the log and the two main buttons. The names given here are the
 * fields that HappyFishPanel reads from its ui, so a name must change in both places.
 */
import { scene } from '#scene';
import { Basket } from './parts';

/**
 * A side button with its caption across the lower edge. The caption is 110 wide on a button of 84,
 * so it stands out 13 on either side; two neighbours need 26 of the 28 between them.
 */
const Way = ({ name, src, text }: { name: string; src: string; text: string }) => (
  <button name={name} src={`happyFish/btn_${src}.png`} width={84} height={84}>
    <text text={text} size={20} bold outlined stroke={5} centerX={0} y={68} width={110} align="center" shrink />
  </button>
);

/**
 * The three leader rows come from one pattern, which yields txtName1 to txtName3 and txtPoints1 to
 * txtPoints3. boxRod has no size: it is just the point at which the panel plays the rod's
 * animation, so it must move together with the angler. redGrab starts hidden until a status tells
 * of grabs that are left.
 */
export default scene(
  'happyFish/HappyFishPanel',
  <fullscreen title="渔乐大赛" src="happyFish/river.jpg" close="btnClose" help="btnHelp" padding={[16, 24, 20, 24]} gap={14}>
    <row width={672} justify="between" align="start">
      <column name="boxRank" ground="plate" width={400} gap={4} padding={[10, 16, 12, 14]} mouseEnabled>
        {[1, 2, 3].map(place => (
          <row gap={10}>
            <picture src={`billboard/frame_dengji${place}.png`} width={44} height={44} />
            <text name={`txtName${place}`} size={22} bold width={200} shrink />
            <text name={`txtPoints${place}`} size={22} color="#fff283" width={90} align="right" shrink />
          </row>
        ))}
      </column>
      <row gap={28}>
        <Way name="btnPrivilege" src="privilege" text="渔乐特权" />
        <Way name="btnRecord" src="record" text="战报" />
      </row>
    </row>
    <box width={672} fill mouseThrough>
      <figure name="angler" armed={false} size={0.62} x={90} bottom={78} width={170} height={200} />
      <box name="boxRod" x={203} bottom={139} width={0} height={0} />
      <column centerX={0} bottom={0} gap={8}>
        <row ground="pill" width={380} height={44} justify="center">
          <rich name="txtReel" size={22} width={330} height={30} align="center" />
        </row>
      </column>
      <row ground="pill" width={300} height={44} centerX={0} y={6} justify="center">
        <text name="txtTime" size={22} bold color="#fff283" width={250} align="center" shrink />
      </row>
    </box>
    <column ground="paper" width={672} gap={10} padding={[16, 20, 20, 20]}>
      <Basket />
      <line width={620} />
      <log name="panelLog" width={620} height={190} empty="暂无动态" />
    </column>
    <row width={672} justify="between">
      <button name="btnDefense" kind="wood" label="守鱼阵容" width={320} />
      <button name="btnGrab" label="抢鱼" width={320}>
        <dot name="redGrab" visible={false} />
      </button>
    </row>
  </fullscreen>,
);
