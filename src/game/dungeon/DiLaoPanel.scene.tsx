/*
 * Lays out the whole dungeon screen: the battlefield with both figures above, and the sheet with
 * heroes, potions and fight controls below. Two small helpers build the repeated slots and side
 * buttons. The names given here are the contract with the panel class, which reaches nodes by name
 * and puts some of these names together from a prefix and a number.
 */
import { scene } from '#scene';

/**
 * One framed icon with a line of text below it. Three names come from the arguments: kind
 * "hpItem", index 2 and text "txtHpItem" give hpItem2, icon_hpItem2 and txtHpItem2. The panel
 * builds the same names when it fills the slots, so a change of pattern has to be made in both
 * places. The text's prefix is passed separately because it doesn't follow from kind: the "item"
 * slots use "html".
 */
const Slot = ({ kind, index, text }: { kind: string; index: number; text: string }) => (
  <box name={`${kind}${index}`} width={84} height={96} mouseEnabled>
    <component type="ScaleButton" />
    <picture src="grid/image_gridBg1.png" x={4} y={0} width={76} height={76} />
    <picture name={`icon_${kind}${index}`} x={10} y={6} width={64} height={64} />
    <row ground="pill" x={0} y={64} width={84} height={30} padding={0} justify="center">
      <text name={`${text}${index}`} size={20} bold width={76} align="center" shrink />
    </row>
  </box>
);

/**
 * A picture button with its caption across the lower edge. The caption is 112 wide on a button of
 * 80, so x is -16 to centre it: (80 - 112) / 2.
 */
const Side = ({ name, src, text }: { name: string; src: string; text: string }) => (
  <button name={name} src={`dilao/${src}.png`} width={80} height={80}>
    <text text={text} size={20} bold outlined x={-16} y={62} width={112} align="center" shrink />
  </button>
);

/**
 * Order matters near the end: btnStopAuto comes after boxMask, so it lies above the mask and can
 * still be tapped while the mask catches everything else. The empty box, 300 wide, in the last row
 * of the sheet keeps that button's place free and btnFight to the right. Both bars in boxHp are
 * 150 wide, the full width the panel reckons with. The timeline turns imgRun once in 90 frames,
 * about the pivot in its middle.
 */
export default scene(
  'copy/dilao/DiLaoPanel',
  <fullscreen title="单骑破阵" help="btnHelp" padding={0} gap={0}>
    <box fill clip>
      <picture name="bg" src="dilao/yingxiongchuzhan_bg.jpg" centerX={0} bottom={0} />
      <box name="boxField" x={0} bottom={0} width={720} height={600} mouseThrough>
        <picture src="dilao/ground.png" x={70} y={486} />
        <picture src="dilao/ground.png" x={430} y={486} />
        <figure name="sp1" x={120} y={270} width={120} height={250} size={0.7} action="stand" />
        <figure name="sp2" x={480} y={270} width={120} height={250} size={0.7} mirrored action="stand" />
        <column name="boxHp" x={70} y={182} width={220} height={86} gap={4}>
          <row gap={6}>
            <picture name="imgCamp" width={32} height={32} />
            <text name="txtName" size={24} bold outlined width={160} shrink />
          </row>
          <bar name="hpBar" width={150} height={16} />
          <bar name="mBar" kind="blue" width={150} height={12} />
        </column>
        <text
          name="txtFallen"
          text="众将皆已力竭，明日再来破阵"
          x={20}
          y={430}
          size={22}
          bold
          outlined
          lines={2}
          width={320}
          align="center"
        />
        <button name="btnShoper" src="dilao/icon_baoxiang1.png" x={462} y={372} width={156} height={144} visible={false}>
          <component type="ScaleButton" />
        </button>
        <button name="btnPause" small kind="wood" label="离开" x={470} y={526} width={140} visible={false} />
        <box name="boxAllPass" x={0} y={60} width={720} height={440} mouseThrough>
          <box name="allPassEffect" x={360} y={70} width={1} height={1} mouseThrough />
        </box>
      </box>
      <row x={20} y={14} gap={12}>
        <row ground="pill" height={46}>
          <text name="txtZhen" size={24} bold width={100} align="center" shrink />
        </row>
        <row ground="pill" height={46}>
          <text name="txtDiff" size={24} bold width={100} align="center" shrink />
        </row>
        <row ground="pill" height={46}>
          <text name="txtTime" size={20} width={230} align="center" shrink />
        </row>
      </row>
      <row x={16} y={76} gap={8}>
        {[1, 2, 3].map(index => (
          <Slot kind="item" index={index} text="html" />
        ))}
      </row>
      <row x={520} y={76} gap={20}>
        <Side name="btnDetail" src="foes" text="敌军" />
        <Side name="btnRank" src="rank" text="排行" />
      </row>
    </box>
    <column ground="sheet" height={480} gap={16} padding={[24, 20, 20, 20]}>
      <row gap={10}>
        {[1, 2, 3, 4, 5].map(index => (
          <node type="copy/dilao/DiLaoHeroItem" name={`grid${index}`} />
        ))}
      </row>
      <row width={660} justify="between">
        <row gap={14}>
          {[1, 2, 3].map(index => (
            <Slot kind="hpItem" index={index} text="txtHpItem" />
          ))}
        </row>
        <check name="btnSkip" label="跳过战斗" />
        <box width={80} height={96}>
          <box name="spEffect" x={0} y={0} width={80} height={80} mouseThrough />
          <Side name="btnBox" src="boxes" text="宝箱" />
        </box>
      </row>
      <row width={660} justify="between">
        <box width={300} height={76} />
        <button name="btnFight" label="挑战" width={320} />
      </row>
    </column>
    <box name="boxMask" x={0} y={-92} width={720} height={1700} mouseEnabled visible={false} />
    <button name="btnStopAuto" kind="jade" x={30} bottom={87} width={300}>
      <picture name="imgRun" src="dilao/run.png" x={20} y={12} pivotX={24} pivotY={24} />
      <text name="txtAuto" text="自动破阵" size={28} bold x={78} y={18} width={200} align="center" shrink />
    </button>
    <timeline name="ani1" rate={60}>
      <track node="imgRun" rotation={{ 0: 0, 90: 360 }} />
    </timeline>
  </fullscreen>,
);
