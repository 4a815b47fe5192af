/*
 * Places a bar of three sub-tabs above an empty box that takes the chosen page.
 */
import { scene } from '#scene';

export default scene(
  'smithy/SHeChenPanel',
  <page width={672} height={1076}>
    <column ground="row" x={-4} y={-6} padding={[6, 10, 10, 10]}>
      <tabs name="btnType" kind="subtab" width={480} labels="装备,兵符,宝石" />
    </column>
    <box name="boxPanel" x={0} right={0} y={64} bottom={0} />
  </page>,
);
