/*
 * Lays out the screen of the three older pools: backdrop and gate, a tab for each pool, the ring
 * of points, and the two draw buttons with their prices. The panel finds the parts by `name`, and
 * some of the names are put together from a count or an index, so a plain search for `btnPool2` or
 * `txtCostTen` does not lead here.
 */
import { scene } from '#scene';

/**
 * Builds one draw button with its price above. `count` ends the names of the price parts: 'One'
 * gives `imgCostBgOne`, `imgCostOne` and `txtCostOne`, which the panel reads. `txtFree` exists for
 * 'One' alone and covers the same place as the price, so the panel shows one and hides the other.
 */
const Draw = ({ name, count, label }: { name: string; count: string; label: string }) => (
  <column gap={6} fill>
    <box width={310} height={46}>
      <picture name={`imgCostBg${count}`} src="ui/pill.png" sizeGrid="0,30,0,30" x={70} y={0} width={170} height={46} />
      <picture name={`imgCost${count}`} x={86} y={2} width={42} height={42} />
      <text name={`txtCost${count}`} x={136} y={9} width={96} size={24} bold />
      {count === 'One' && (
        <text name="txtFree" text="免费" x={0} y={8} width={310} align="center" size={26} bold color="#8fe0ae" />
      )}
    </box>
    <button name={name} kind="red" label={label} width={310} />
  </column>
);

/**
 * The tabs are numbered from 1 in the order of their labels, and the panel uses these numbers as
 * pool ids, so the order must stay. Backdrop and bottom picture start with those of pool 2, the
 * panel's first choice, and are exchanged with each pool. `boxRing` is empty: the panel draws a
 * pie into it around (60, 50), the middle of its 120 by 100, and `imgRing` masks it.
 */
export default scene(
  'drawcard/DrawcardPanel',
  <fullscreen close={false} padding={0}>
    <box fill>
      <picture name="imgBg" src="cn/drawcard/zj_yqzjbg2.jpg" centerX={0} centerY={0} width={720} height={1680} />
      <picture src="summon/rays.png" centerX={0} centerY={-20} alpha={0.8} />
      <box name="boxGate" centerX={0} centerY={-20} width={324} height={464}>
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={324} height={464} />
        <picture src="summon/gateLeft.png" x={12} y={12} />
        <picture src="summon/gateRight.png" x={162} y={12} />
      </box>
      <box name="boxEffect" centerX={0} centerY={-40} width={0} height={0} />
      <picture name="imgBottom" src="drawcard/zj_yqzjbootom2.png" x={0} right={0} bottom={-200} height={520} />
      <button name="btnClose" src="common/btn_fanhui.png" x={16} y={12} />
      <amount name="money1" x={120} y={20} />
      <amount name="money2" x={310} y={20} />
      <row right={16} y={14} gap={10}>
        <button name="btnNote" src="summon/odds.png" />
        <button name="btnRule" src="common/btn_wenhao.png" />
      </row>
      <row x={20} right={20} y={100} gap={10}>
        {['良将', '名将', '友情'].map((label, i) => (
          <button name={`btnPool${i + 1}`} kind="wood" label={label} fill>
            <dot name={`redPool${i + 1}`} visible={false} />
          </button>
        ))}
      </row>
      <column x={0} right={0} y={200} gap={8}>
        <box width={720} height={50}>
          <row ground="row" centerX={0} height={54} gap={10} padding={[0, 26, 0, 26]} closes>
            <text name="txtDes1" strokeColor="#fff4d8" text="可招募" size={28} bold />
            <text name="txtStar" strokeColor="#fff4d8" size={40} bold sample="1-5" />
            <text name="txtDes2" strokeColor="#fff4d8" text="星武将" size={28} bold />
          </row>
        </box>
        <text name="txtSure" size={24} bold stroke={6} width={500} align="center" />
      </column>
      <button name="btnRecommend" kind="wood" small label="推荐阵容" x={20} bottom={250} width={150} />
      <box name="btnPoints" right={20} bottom={240} width={120} height={120} mouseEnabled>
        <picture src="summon/points.png" x={0} y={0} />
        <box name="boxRing" x={0} y={0} width={120} height={100} mask="imgRing" />
        <picture name="imgRing" src="summon/ring.png" x={0} y={0} />
        <text name="txtPoints" x={4} y={88} width={112} align="center" size={20} bold />
      </box>
      <text name="txtTime" x={30} bottom={176} width={310} align="center" size={22} bold />
      <row x={30} right={30} bottom={30} gap={40}>
        <Draw name="btnOne" count="One" label="招募一次" />
        <Draw name="btnTen" count="Ten" label="招募十次" />
      </row>
      <dot name="redScreen" right={10} y={4} visible={false} />
    </box>
  </fullscreen>,
);
