/*
 * Lays out the bag. The two buttons share one spot, so only one may be visible; filter height 64
 * and gap 14 make the 78 in BagPanel.
 */
import { scene } from '#scene';

export default scene(
  'bag/BagPanel',
  <dialog title="背包" width={690} gap={14} padding={[64, 34, 34, 34]}>
    <tabs name="btnMainType" labels="装备,道具,碎片,神器,兵符" dots=",,imgRedPoint" />
    <box name="boxFilters" width={620} height={64}>
      <filters name="btnSubTab" by="grade" x={4} y={4} width={464} height={56} />
      <button name="btnTujian" kind="wood" small label="图鉴" right={0} y={0} />
      <button name="btnSpirits" kind="wood" small label="器灵" right={0} y={0} />
    </box>
    <scroll name="panelBag" width={622} height={770} />
  </dialog>,
);
