/*
 * Lays out one row of a source list, a name beside an arrow.
 */
import { scene } from '#scene';

export default scene(
  'bag/ItemInfoTuJinItem',
  <row ground="inset" width={520} height={58} padding={[0, 18, 0, 18]}>
    <text name="txtName" bold fill shrink sample="资源副本" />
    <picture src="ui/toward.png" width={30} height={22} />
  </row>,
);
