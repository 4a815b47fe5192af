/*
 * Lays out a grid of tiles, three by three, with a text for an empty list. Below come the details
 * of the chosen tactic, then its cost beside the button; these have names so that the panel can
 * hide them.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/tactics/TacticsGraspPanel',
  <dialog title="领悟战法">
    <list name="list" columns={3} rows={3} gap={12} width={576} empty="暂无可领悟的战法">
      <node type="heroSystem/tactics/GraspSkillItem" />
    </list>
    <row name="boxDetail" ground="inset" width={576} height={140} gap={18}>
      <skill name="skill" />
      <column align="start" gap={4} fill>
        <text name="txtName" kind="heading" sample="战法" />
        <text name="txtDesc" size={22} color="soft" lines={2} width={432} />
      </column>
    </row>
    <row gap={36}>
      <cell name="cellCost" />
      <button name="btnGrasp" kind="red" label="领悟" width={300} />
    </row>
  </dialog>,
);
