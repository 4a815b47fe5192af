/*
 * Lays out the hub: three tabs, an ornament, and the empty `boxPanel` that takes the page of the
 * chosen tab.
 */
import { scene } from '#scene';

export default scene(
  'shenbing/ShenbingMainPanel',
  <fullscreen head padding={0}>
    <folder padding={0} back="btnReturn" tabs={<tabs name="btnTab" width={427} gap={8} labels="神兵,奇物,灵纹" />}>
      <box fill>
        <picture name="imgInfo" src="smithy/crest.png" centerX={0} centerY={0} />
        <box name="boxPanel" x={24} right={24} y={24} bottom={16} />
      </box>
    </folder>
  </fullscreen>,
);
