/*
 * Lays out the dialog of the recruiting orders; its path and the name `panelTasks` must match what
 * `HaoQiPanel` looks up, and the list takes the height left below the banner.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

const WIDE = 640;

export default scene(
  'yuying/haoqi/HaoQiPanel',
  <dialog title="豪气招贤" width={704} height={940} padding={[58, 32, 40, 32]} gap={14}>
    <Banner src="events/haoqi.jpg" width={WIDE} title="霸王降临">
      <text text="升级登录，皆赠招募令" outlined width={390} shrink />
    </Banner>
    <box width={WIDE} fill>
      <scroll name="panelTasks" width={WIDE} fill enter="below" empty="暂无任务">
        <template name="itemTask">
          <task width={WIDE} />
        </template>
      </scroll>
    </box>
  </dialog>,
);
