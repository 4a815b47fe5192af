/*
 * Lays out the preview dialog: a title and a scrolling list.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/equip/EquipSoulPreviewPanel',
  <dialog title="铸魂预览">
    <scroll name="panelLevels" width={576} height={760} />
  </dialog>,
);
