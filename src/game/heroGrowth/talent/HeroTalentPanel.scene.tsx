import { scene } from '#scene';

export default scene(
  'heroSystem/talent/HeroTalentPanel',
  <dialog title="天赋" close="btnReturn" help="btnTips" height={1120} width={684} gap={14}>
    <row width={600} justify="between">
      <row ground="plate" width={230} height={60} gap={10} justify="center">
        <box name="equipCost" width={44} height={44} mouseEnabled>
          <picture name="imgCost" x={0} y={0} width={44} height={44} />
        </box>
        <text name="txtCost" bold width={130} sample="123456" shrink />
      </row>
      <button name="btnReset" kind="wood" small label="重置天赋" width={170} />
    </row>
    <list name="list" fill gap={12} width={600} empty="暂无天赋">
      <node type="heroSystem/talent/HeroTalentItem" />
    </list>
    <box name="boxReset" x={0} right={0} y={0} bottom={0} visible={false}>
      <box name="resetBg" x={14} right={14} y={14} bottom={20} mouseEnabled alpha={0.7}>
        <picture src="talent/shade.png" x={0} right={0} y={0} bottom={0} />
      </box>
      <column ground="paper" centerX={0} centerY={0} width={520} gap={18} mouseEnabled>
        <text text="重置后天赋全部清空，返还全部材料" kind="body" width={470} lines={2} align="center" />
        <cell name="cellReset" />
        <row gap={10} closes>
          <text name="txtReset" kind="heading" sample="100" />
          <picture name="imgReset" width={40} height={40} />
        </row>
        <row gap={24}>
          <button name="btnClose" kind="wood" label="取消" width={200} />
          <button name="btnReset1" kind="red" label="重置" width={200} />
        </row>
      </column>
    </box>
  </dialog>,
);
