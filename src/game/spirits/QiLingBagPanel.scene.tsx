/*
 * Lays out a dialog with grade filters above a scrolling list of spirits.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/qiling/QiLingBagPanel',
  <dialog title="器灵图鉴" height={760} close="btnBack">
    <filters name="tabSub" by="grade" />
    <scroll name="panelSpirits" fill empty="暂无器灵" />
  </dialog>,
);
