import { scene } from '#scene';

// What is worked on lies on the anvil above, in a picture that all tabs share; what can be chosen lies on the paper below.
export default scene(
  'smithy/SmithyPanel',
  <fullscreen head padding={0}>
    <folder padding={0} back="btnReturn" tabs={<tabs name="btnTab" width={584} labels="合成,强化,炼宝,佩饰" />}>
      <box fill>
        <box x={10} right={10} y={12} height={440} clip>
          <picture name="imgBg" x={0} y={0} width={700} height={440} />
        </box>
        <picture src="ui/line.png" sizeGrid="0,40,0,40" x={10} y={449} width={700} height={6} />
        <box name="boxPanel" x={24} right={24} y={24} bottom={16} />
      </box>
    </folder>
  </fullscreen>,
);
