/*
 * Lays out a track of chests, a single chest beside a second, proportional track, and a scrolling
 * list of tasks below them.
 */
import { scene } from '#scene';

export default scene(
  'gallery/TasksGallery',
  <page width={672} height={960} gap={12}>
    <row ground="inset" padding={[10, 12]}>
      <chests name="track" fill />
    </row>
    <row gap={12} height={118}>
      <chest name="box" />
      <chests name="trackFar" proportional fill />
    </row>
    <scroll name="panelTasks" fill empty="暂无任务">
      <template name="itemTask">
        <task />
      </template>
    </scroll>
  </page>,
);
