/*
 * Lays out a dialog with a list of events above the box for the page.
 */
import { scene } from '#scene';

export default scene(
  'yuying/tequan/TequanMainPanel',
  <dialog title="特权" width={700} padding={[60, 36, 36, 36]} gap={14}>
    <events name="list" width={620} />
    <box name="boxPage" width={628} height={760} />
  </dialog>,
);
