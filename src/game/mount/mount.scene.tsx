/*
 * Lays out the two mount dialogs: the main panel, with the figure on its backdrop above, the strip
 * of mounts in the middle and the shared level below, and a smaller one that lists attributes.
 * Nothing here decides what is visible or what a button does. The names are what the code holds on
 * to, as the test does with `ui.btnUpLv` and `ui.boxUp`, so a name can only change together with
 * its users. `Gain` and `Attribute` are the rows that repeat, and differ in the name they are
 * given.
 */
import { scene } from '#scene';

/**
 * The inner names are the same in each row, so a text is told apart only by the row it lies in,
 * `attr1` to `attr3`. The cells take 170 + 130 + 36 + 150 = 486, and three gaps of 10 make that
 * 516 of the 560, which leaves 44 before the row is full.
 */
const Gain = ({ i }: { i: number }) => (
  <row name={`attr${i}`} gap={10} width={560} height={38}>
    <text name="txt1" size={22} color="soft" width={170} sample="攻击" shrink />
    <text name="txt2" size={22} bold width={130} sample="+100" shrink />
    <picture src="ui/toward.png" width={36} height={26} />
    <text name="txt3" size={22} bold color="jade" width={150} sample="+120" shrink />
  </row>
);

/**
 * Spread into texts that lie on a picture or a bar, where the ink outline keeps them legible. `as
 * const` keeps the colour names as literal types instead of plain strings.
 */
const cream = { color: 'cream', stroke: 4, strokeColor: 'ink' } as const;

/**
 * The value is 104 wide and held to the right edge, so it starts at 240 - 104 = 136, just 6 after
 * the name ends at 130. Widening either by more makes them overlap.
 */
const Attribute = ({ name }: { name: string }) => (
  <box name={name} width={240} height={36}>
    <text name="txtName" size={22} color="soft" x={0} y={4} width={130} sample="攻击" shrink />
    <text name="txtValue" size={22} bold right={0} y={4} width={104} align="right" sample="+100" shrink />
  </box>
);

/**
 * The content is 628 wide, 700 less 36 of padding on both sides, which is also the width of the
 * backdrop; `x={314}` is its middle. Several parts share one place and count on the code to show
 * one at a time: `imgCur`, `btnUse` and `boxNotOwned` at the foot of the picture, `btnUpLv` and
 * `btnUpGrade` at the foot of the dialog, of which the test expects the second only at the top
 * level of a tier. In the second dialog two columns of 240 with a gap of 30 fill the 510 of each
 * grid.
 */
export default [
  scene(
    'mount/MountPanel',
    <dialog title="坐骑" width={700} gap={10} padding={[50, 36, 30, 36]}>
      <box width={628} height={400}>
        <picture src="mount/meadow.png" x={0} y={0} />
        <figure name="figure" size={1} centerX={0} bottom={66} width={260} height={300} />
        <box name="boxGuang" x={314} y={200} width={1} height={1} />
        <node type="RisingGains" name="updataBox" x={314} y={150} width={1} height={1} />
        <column ground="plate" x={14} y={14} gap={2} align="start" width={210}>
          <text name="txtAttr1" size={22} bold width={174} sample="攻击+100" shrink />
          <text name="txtAttr2" size={22} bold width={174} sample="攻击+100" shrink />
        </column>
        <button name="btnDetail" src="common/btn_wenhao.png" right={12} y={12} />
        <button name="btnGift" src="heroSystem/gift.png" right={12} y={84}>
          <text name="txtGift" size={20} bold {...cream} centerX={0} bottom={-14} sample="00:00:00" />
        </button>
        <row name="imgCur" ground="pill" centerX={0} bottom={10} height={46}>
          <text text="骑乘中" size={22} bold />
        </row>
        <button name="btnUse" small kind="jade" label="骑乘" centerX={0} bottom={8} />
        <column name="boxNotOwned" x={0} bottom={8} width={628} gap={4}>
          <text name="txtTier" size={22} bold {...cream} sample="需要座驾阶级 2/3" />
          <row gap={16}>
            <row name="boxCost" ground="pill" gap={8} height={52}>
              <picture name="imgCost" width={40} height={40} />
              <text name="txtCost" size={22} bold width={80} sample="0/10" shrink />
            </row>
            <button name="btnCreate" small kind="jade" label="驯服">
              <dot name="redCreate" />
            </button>
          </row>
        </column>
      </box>
      <row gap={8} width={628}>
        <button name="btnLeft" src="ui/left.png" />
        <list name="list" horizontal fill height={126} gap={8}>
          <box width={92} height={126}>
            <picture name="imgFrame" x={1} y={2} width={90} height={90} />
            <picture name="imgIcon" x={7} y={8} width={78} height={78} />
            <picture name="imgXz" src="ui/chosen.png" sizeGrid="20,20,20,20" x={0} y={0} width={92} height={94} />
            <text name="txtName" size={20} bold y={98} width={92} centerX={0} align="center" sample="黄骠马" shrink />
            <dot name="imgRed" right={-2} y={-2} />
          </box>
        </list>
        <button name="btnRight" src="ui/right.png" />
      </row>
      <column ground="inset" width={628} gap={4} closes>
        <row gap={16}>
          <text name="txtLevel" size={26} bold width={170} sample="1阶 10级" shrink />
          <box width={407} height={24}>
            <bar name="imgPro" width={407} height={22} />
            <text name="txtPro" size={20} bold {...cream} centerX={0} centerY={-1} sample="10/10" />
          </box>
        </row>
        {[1, 2, 3].map(i => (
          <Gain i={i} />
        ))}
        <row name="boxUp" gap={20} height={34}>
          <rich name="txtUpAttr1" width={270} size={22} />
          <rich name="txtUpAttr2" width={270} size={22} />
        </row>
      </column>
      <text name="txtTip" size={20} color="soft" sample="所有座驾等级共享，当前可升级." />
      <row gap={24}>
        <row gap={8} width={200}>
          <picture name="imgNeed" width={48} height={48} />
          <text name="txtNeed" size={24} bold width={140} sample="0/100" shrink />
        </row>
        <box width={240} height={74}>
          <button name="btnUpLv" label="升级" centerX={0}>
            <dot name="redUpLv" />
          </button>
          <button name="btnUpGrade" label="升阶" centerX={0}>
            <dot name="redUpGrade" />
          </button>
        </box>
      </row>
    </dialog>,
  ),
  scene(
    'mount/MountAttrTipPanel',
    <dialog title="座驾属性" width={600} close={false} gap={12}>
      <heading text="座驾加成" />
      <grid name="boxOwned" columns={2} gap={30} rowGap={0} width={510}>
        {[0, 1, 2, 3].map(i => (
          <Attribute name={`owned${i}`} />
        ))}
      </grid>
      <heading text="基础属性" />
      <grid name="boxBase" columns={2} gap={30} rowGap={0} width={510}>
        {[0, 1, 2, 3].map(i => (
          <Attribute name={`base${i}`} />
        ))}
      </grid>
    </dialog>,
  ),
];
