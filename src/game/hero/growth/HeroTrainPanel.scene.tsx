/*
 * Lays out the training tab: troop type and level on top, four attributes, four skills, and the
 * cost with its buttons below. The controls that change carry names, by which the code of the
 * panel fills them.
 */
import { scene } from '#scene';

/**
 * The number picks the icon file, while the position in the list gives the name: the first entry
 * becomes iconAttr1 and txtAttr1. A new order here would put values beside the wrong labels.
 */
const attributes = [
  [101, '攻击'],
  [102, '防御'],
  [103, '生命'],
  [104, '速度'],
] as const;

/**
 * btnLvUp and btnJinjie lie on the same spot, so one of them has to be hidden: below the level cap
 * the first is shown, at the cap the second.
 */
export default scene(
  'heroSystem/HeroTrainPanel',
  <page on="sheet" width={672} height={474}>
    <column fill justify="between" gap={6}>
      <row gap={8}>
        <picture name="imgArmy" width={40} height={40} />
        <text name="txtArmy" bold sample="盾兵" />
        <text name="txtPhy" kind="note" sample="（物理）" />
        <text text="等级" color="soft" />
        <text name="txtLv" bold width={84} />
        <progress name="barLv" width={220} />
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
      <row justify="between" padding={[0, 6, 26, 6]}>
        {[1, 2, 3, 4].map(i => (
          <skill name={`skill${i}`} />
        ))}
        <button name="btnSwitch" kind="wood" small width={116} label="内政" />
      </row>
      <column gap={6}>
        <costs name="boxCost" width={400} />
        <box width={672} height={74}>
          <check name="btnTen" label="升十级" x={0} />
          <button name="btnLvUp" label="升级" width={300} centerX={0} />
          <button name="btnJinjie" label="进阶" width={300} centerX={0}>
            <dot name="redJinjie" visible={false} />
          </button>
        </box>
      </column>
    </column>
  </page>,
);
