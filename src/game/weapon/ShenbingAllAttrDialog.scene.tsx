/*
 * Lays out the total attributes: the power, eleven lines in two columns, and a section for war
 * souls that can be hidden as a whole.
 */
import { scene } from '#scene';

export default scene(
  'shenbing/ShenBingInfoDialog',
  <dialog title="神兵总属性" width={660} gap={14}>
    <power name="txtZdl" />
    <column ground="inset" width={576}>
      <attrs name="attrList" columns={2} count={11} width={540} />
    </column>
    <column name="boxSouls" gap={14}>
      <heading text="战魂属性" />
      <column ground="inset" width={576}>
        <attrs name="wsAttrList" count={1} width={540} />
      </column>
    </column>
  </dialog>,
);
