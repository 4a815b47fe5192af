/*
 * Lays out the level tab: army and level, four attributes, four skills, the cost and the buttons.
 * Attribute and skill nodes are generated in loops and named by number from 1, and HeroTrainPanel
 * picks them up by these names. btnLvUp and btnJinjie lie on the same spot, because the panel
 * shows just one of them at a time.
 */
import { scene } from '#scene';

/**
 * The order counts: the pair at position i names the node txtAttr with i + 1, and HeroTrainPanel
 * fills that node with the attribute RoleAttr.ATK + i. The third pair thus becomes txtAttr3 and
 * gets ATK + 2; moving a pair would put a value beside the wrong label.
 */
const attributes = [
  [101, '攻击'],
  [102, '防御'],
  [103, '生命'],
  [104, '速度'],
] as const;

export default scene(
  'heroSystem/HeroTrainPanel',
  <page on="sheet" width={672} height={474}>
    <column fill justify="between" gap={6}>
      <row gap={8}>
        <picture name="imgArmy" width={40} height={40} />
        <text name="txtArmy" bold width={110} shrink />
        <text name="txtPhy" kind="note" width={92} shrink />
        <text text="等级" color="soft" width={52} shrink />
        <text name="txtLv" bold width={90} shrink />
        <progress name="barLv" width={154} />
        <button name="btnAttr" src="heroSystem/attributes.png" />
      </row>
      <grid columns={2} gap={12} rowGap={8}>
        {attributes.map(([key, name], i) => (
          <row ground="inset" width={330} height={54} padding={[0, 16, 0, 12]} gap={10}>
            <picture name={`iconAttr${i + 1}`} src={`ui/attrs/${key}.png`} />
            <text text={name} color="soft" />
            <text name={`txtAttr${i + 1}`} bold fill align="right">
              <component type="NumberTextTweenCom" startWith0={false} duration={500} />
            </text>
          </row>
        ))}
      </grid>
      <row justify="between" gap={8}>
        {[1, 2, 3, 4].map(i => (
          <column gap={4}>
            <skill name={`skill${i}`} />
            <text name={`txtName${i}`} size={22} width={130} align="center" shrink />
          </column>
        ))}
        <button name="btnSwitch" kind="wood" small width={116} label="内政" />
      </row>
      <column gap={6}>
        <costs name="boxCost" width={400} />
        <box width={672} height={74}>
          <check name="btnTen" label="升十级" x={0} />
          <button name="btnLvUp" label="升级" width={300} centerX={0} />
          <button name="btnJinjie" label="进阶" width={300} centerX={0} />
        </box>
      </column>
    </column>
  </page>,
);
