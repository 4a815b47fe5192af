/*
 * The dots follow the labels by position: two blanks put redTasks on the third tab.
 */
import { scene } from '#scene';

export default scene(
  'gallery/HubGallery',
  <fullscreen head menu padding={0}>
    <folder tabs={<tabs name="tabs" width={640} labels="排行,玩家,任务,商品,战报" dots=",,redTasks" />}>
      <box name="boxPage" fill />
    </folder>
  </fullscreen>,
);
