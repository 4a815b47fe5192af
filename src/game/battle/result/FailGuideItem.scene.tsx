/*
 * Lays out one entry: a square picture button with a centred name below it, which is wider than
 * the box and reaches 22 past it on either side.
 */
import { scene } from '#scene';

export default scene(
  'battle/FailGuideItem',
  <box width={96} height={140}>
    <button name="button" src="battleEnd/sb_icon_qhzb.png" x={0} y={0} width={96} height={96} />
    <text
      name="txtName"
      x={-22}
      y={102}
      width={140}
      align="center"
      size={22}
      color="#fff4d8"
      stroke={4}
      shrink
      sample="等级提升"
    />
  </box>,
);
