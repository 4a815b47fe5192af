/*
 * Lays out the full-screen workshop: two sub-tabs above an empty box that receives the chosen
 * page.
 */
import { scene } from '#scene';

export default scene(
  'smithy/peishi/YuPeiPanel',
  <fullscreen title="熔炼" help="btnHelp" padding={[16, 0, 0, 0]}>
    <column ground="sheet" fill gap={16}>
      <tabs name="tab" kind="subtab" width={440} labels="熔炼,重置" />
      <box name="boxPanel" fill />
    </column>
  </fullscreen>,
);
