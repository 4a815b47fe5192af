import type { NodeProps } from '../../../../tools/scene/elements';

/** A wheel of eight prizes in a square of 660, with a pointer that turns about its middle. `y` is that of the middle. */
export const WheelDisc = ({ src, pointer, ...place }: { src: string; pointer: string } & NodeProps) => (
  <box name="boxWheel" width={660} height={660} {...place}>
    <picture name="imgWheel" src={src} x={0} y={0} />
    <box name="boxSlots" x={0} y={0} width={660} height={660} />
    <box name="boxFrame" x={330} y={330} width={0} height={0} visible={false}>
      <picture src="summon/wheel/frame.png" x={-64} y={-292} />
      <box name="boxLanded" x={0} y={-228} width={0} height={0} />
    </box>
    <picture name="imgPointer" src={pointer} x={242} y={242} anchorX={0.5} anchorY={0.5} scaleX={1.35} scaleY={1.35} />
  </box>
);
