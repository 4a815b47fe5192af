/*
 * Lays out the page that TargetPage fills: a banner with time and note above a scroll whose
 * template is repeated for each target, or a text if there are none.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/TargetPage',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <Banner src="events/targets.jpg" timed>
        <rich name="txtNote" size={20} outlined width={400} height={56} />
      </Banner>
      <scroll name="panelTargets" width={672} fill enter="below" empty="暂无目标">
        <template name="itemTarget">
          <task width={672} />
        </template>
      </scroll>
    </column>
    <button name="btnHelp" src="common/btn_wenhao.png" right={12} y={12} />
  </page>,
);
