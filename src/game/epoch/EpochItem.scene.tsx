/*
 * Lays out a plate with a picture above two centred texts, under the names that EpochItem fills.
 */
import { scene } from '#scene';

export default scene(
  'promotion/EpochItem',
  <column ground="plate" width={124} height={132} gap={2} padding={[8, 8, 8, 8]}>
    <picture name="imgEpoch" width={62} height={62} />
    <text name="txtLv" size={20} width={108} align="center" shrink sample="九品" />
    <text name="txtName" size={22} bold width={108} align="center" shrink sample="县令" />
  </column>,
);
