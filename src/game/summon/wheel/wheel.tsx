import type { NodeProps } from '../../../../tools/scene/elements';

/** The pointer's picture measures 176. */
const POINTER = 1.35;
const BESIDE = 330 - 88 * POINTER;

/** A wheel of eight prizes in a square of 660, with a pointer that turns about its middle. `y` is that of the middle. */
export const WheelDisc = ({ src, pointer, ...place }: { src: string; pointer: string } & NodeProps) => (
  <box name="boxWheel" width={660} height={660} {...place}>
    <picture name="imgWheel" src={src} x={0} y={0} />
    <box name="boxSlots" x={0} y={0} width={660} height={660} />
    <box name="boxFrame" x={330} y={330} width={0} height={0} visible={false}>
      <picture src="summon/wheel/frame.png" x={-64} y={-292} />
      <box name="boxLanded" x={0} y={-228} width={0} height={0} />
    </box>
    <picture
      name="imgPointer"
      src={pointer}
      x={BESIDE}
      y={BESIDE}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={POINTER}
      scaleY={POINTER}
    />
  </box>
);

/** Who has won what lately, two lines at a time. */
export const Records = ({ line, ...place }: { line: number } & NodeProps) => (
  <box height={2 * line + 34} {...place}>
    <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} right={0} y={0} bottom={0} />
    <scroll name="panelRecords" x={24} right={24} y={16} height={2 * line} empty="暂无记录" />
  </box>
);

/** Takes every tap while the pointer runs, and says so between the prices. */
export const SkipCover = (place: NodeProps) => (
  <box name="boxSkip" y={-200} bottom={-200} visible={false} mouseEnabled {...place}>
    <row ground="pill" centerX={0} bottom={286}>
      <text text="点击跳过" size={24} />
    </row>
  </box>
);
