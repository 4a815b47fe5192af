/*
 * Lays out the player's own page: his figure between two columns of buttons, then his name and
 * rank, then his values. RoleInfoPanel finds the nodes by name, so a name changed here has to
 * change there too. Texts given as samples are replaced when the panel is shown.
 */
import { scene } from '#scene';
import { Value, Way } from './parts';

/**
 * The Value index matches the numbers in txtValue1 to txtValue6 in RoleInfoPanel. Values 5 and 6
 * sit in a row of their own, boxProgress, because the panel hides that row when it has neither to
 * show. The dots redHead and redReward belong to the looks and the daily pay.
 */
export default scene(
  'roleInfo/RoleInfoPanel',
  <dialog title="主公" gap={16} help="btnHelp">
    <box name="boxRole" width={576} height={372}>
      <picture src="roleInfo/glow.png" centerX={0} y={0} />
      <picture name="imgTai" src="roleInfo/stand.png" centerX={0} bottom={0} />
      <figure name="role" size={0.84} centerX={0} bottom={46} anchorX={0.5} anchorY={1} />
      <column x={12} y={30} gap={44}>
        <Way name="btnChangeHead" src="look" label="装扮" dot="redHead" />
        <Way name="btnModiName" src="name" label="改名" />
      </column>
      <column right={12} y={30} gap={44}>
        <Way name="btnReward" src="pay" label="俸禄" dot="redReward" />
        <Way name="btnGameSet" src="settings" label="设置" />
      </column>
    </box>
    <column gap={4}>
      <text name="txtName" kind="heading" underline width={420} align="center" shrink sample="主公" />
      <text name="txtLv" color="soft" width={420} align="center" shrink sample="80级 七品 督邮" />
    </column>
    <grid columns={2} gap={12}>
      <Value index={1} src="roleInfo/output.png" label="产出" />
      <Value index={2} src="equipment/913.png" label="人口" />
      <Value index={3} src="equipment/918.png" label="领土" />
      <Value index={4} src="roleInfo/prosperity.png" label="威望" />
    </grid>
    <row name="boxProgress" width={576} gap={12}>
      <Value index={5} src="roleInfo/technology.png" label="科技" />
      <Value index={6} src="roleInfo/army.png" label="军事" />
    </row>
  </dialog>,
);
