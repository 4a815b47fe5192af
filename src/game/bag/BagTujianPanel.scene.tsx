/*
 * Lays out a dialog with a row of grade filters above a scrolling list of equipment.
 */
import { scene } from '#scene';

export default scene(
  'bag/BagTujianPanel',
  <dialog title="装备图鉴" close="btnBack" width={690} gap={14} padding={[64, 34, 34, 34]}>
    <filters name="btnSubTab" by="grade" strict height={56} width={464} />
    <scroll name="bagPanel" width={622} height={760} empty="暂无装备" />
  </dialog>,
);
