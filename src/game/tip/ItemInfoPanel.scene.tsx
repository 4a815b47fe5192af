/*
 * Lays out the item's page as one column: a frame with header, description, attributes, suit,
 * spirits, skills and buttons, and below it the paper with the ways to get the item. It holds
 * every section that some kind of item needs, and the panel's code sets which of them are visible.
 * Nodes are found by their names, so these are a contract with that code.
 */
import { scene } from '#scene';

/**
 * Derives the label's name from the button's, so `btnLianbao` holds `txtLianbao`. The panel writes
 * the level into that one, which is why the prefix `btn` must stay.
 */
const Side = ({ name, label }: { name: string; label: string }) => (
  <button name={name} kind="wood" small width={135}>
    <text name={`${name.replace('btn', 'txt')}`} text={label} width={116} align="center" size={22} shrink />
  </button>
);

/**
 * The panel puts some names together from a prefix and a number: `btn0` and `btn1`, `qiling0` to
 * `qiling2`, `skill0` to `skill2`. Renumbering or removing one breaks its loops. A few measures
 * are repeated there as well and have to change together: the name's `y` of 18 above the power,
 * and the pill's width of 151. The button for taking gems apart has a row of its own, so it is
 * centred by itself.
 */
export default scene(
  'bag/ItemInfoPanel',
  <page>
    <column name="boxAll" closes gap={15} centerX={0} centerY={0}>
      <frame name="box" centerX={undefined} centerY={undefined} width={640} gap={16} padding={[50, 32, 36, 32]}>
        <box width={576} height={134}>
          <picture name="imgBg" src="common/Tips_bg_4.png" sizeGrid="30,30,30,30" x={0} y={0} width={576} height={134} />
          <cell name="grid" x={14} y={12} />
          <text name="txtName" x={142} y={18} width={350} size={30} bold outlined shrink />
          <box name="boxPower" x={142} y={72} width={151} height={44}>
            <picture name="imgPower" src="ui/pill.png" sizeGrid="0,30,0,30" x={0} y={0} width={151} height={44} />
            <picture src="ui/attrs/4.png" x={10} y={6} width={32} height={32} />
            <text name="txtPower" x={44} y={9} size={22} bold color="#ffe27a" sample="12345" />
          </box>
          <button name="btnHelp" src="common/btn_wenhao.png" right={12} y={12} />
        </box>
        <rich name="txtDesc" grows width={560} leading={6} />
        <column name="boxEquip" closes gap={6} width={576}>
          <heading text="装备属性" />
          <attrs name="attrs" width={560} columns={2} count={1} />
        </column>
        <column name="boxSuit" closes gap={6} width={576}>
          <text name="txtSuit" width={560} align="center" color="gold" bold size={22} shrink />
          <attrs name="attrsSuit" width={560} columns={2} count={1} />
        </column>
        <column name="boxQiling" gap={10}>
          <heading text="器灵" />
          <row gap={26}>
            <slot name="qiling0" />
            <slot name="qiling1" />
            <slot name="qiling2" />
          </row>
        </column>
        <column name="boxSkill" gap={10} height={174} width={576}>
          <heading text="技能" />
          <row gap={44} height={124} align="start">
            <skill name="skill0" />
            <skill name="skill1" />
            <skill name="skill2" />
          </row>
        </column>
        <text name="txtReward" width={560} align="center" color="jade" bold size={22} shrink lines={1} />
        <box name="boxSide" width={576} height={64}>
          <row closes centerX={0} gap={12}>
            <Side name="btnBaowu" label="升级" />
            <Side name="btnQianghua" label="强化" />
            <Side name="btnQiling" label="器灵" />
            <Side name="btnLianbao" label="炼宝" />
          </row>
          <row centerX={0}>
            <Side name="btnFenjie" label="分解" />
          </row>
        </box>
        <stepper kind="slider" name="numberStep" />
        <box name="boxBtns" width={576} height={74}>
          <row closes centerX={0} gap={60}>
            <button name="btn0" kind="wood" label="出售" />
            <button name="btn1" label="使用" />
          </row>
        </box>
      </frame>
      <column name="boxSource" ground="paper" closes width={560} gap={8}>
        <text text="获取途径" bold color="soft" size={22} />
        <list name="listSource" width={520} rows={4} gap={8}>
          <node type="bag/ItemInfoTuJinItem" />
        </list>
      </column>
    </column>
  </page>,
);
