/*
 * Lays out one line of a soul: its title and state, three gem pictures with their counts, and a
 * box below. In that box the attribute texts and the skill lie over the same space, so the class
 * behind the node has to keep one of the two hidden.
 */
import { scene } from '#scene';

/**
 * The map builds the part names from the type: 2 gives imgBaoshi2 with picture 1202, and txtCnt2.
 * The class reaches the parts by these names, so a change here must be made there too.
 */
export default scene(
  'smithy/SoulLine',
  <column ground="inset" width={280} height={232} gap={8} padding={[12, 12, 12, 12]}>
    <row width={252} gap={8} justify="between">
      <text name="txtDesc" bold size={22} width={146} shrink sample="属性之魂" />
      <text name="txtState" size={20} width={92} align="right" shrink sample="未生效" />
    </row>
    <row gap={14}>
      {[1, 2, 3].map(type => (
        <row gap={4}>
          <picture name={`imgBaoshi${type}`} src={`equipment/${1200 + type}.png`} width={36} height={36} />
          <text name={`txtCnt${type}`} bold width={26} sample="2" />
        </row>
      ))}
    </row>
    <box width={256} height={116}>
      <column name="boxAttr" x={0} right={0} y={14} gap={6}>
        <text name="txtKey" width={250} align="center" shrink sample="暴击伤害" />
        <text name="txtValue" bold size={30} width={250} align="center" shrink sample="+12.5%" />
      </column>
      <skill name="skill" x={0} y={12} />
      <text name="txtSkillName" bold size={22} x={98} y={2} width={158} shrink />
      <text name="txtSkillDesc" size={20} x={98} y={32} width={158} height={84} lines={3} valign="top" shrink />
    </box>
  </column>,
);
