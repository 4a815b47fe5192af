import { scene } from '#scene';

export default scene(
  'heroSystem/WuHunAttrBar',
  <box width={281} height={38}>
    <picture name="imgIndex" src="wuhun/cm_frame_shuzidi.png" x={0} y={1}>
      <text
        name="txtIndex"
        size={22}
        bold
        centerX={0}
        centerY={0}
        width={44}
        align="center"
        stroke={0}
        color="#8d5932"
        sample="+1"
      />
    </picture>
    <text name="txtName" x={60} centerY={0} stroke={0} color="soft" />
    <text name="txtValue" x={180} centerY={0} bold stroke={0} color="text" />
  </box>,
);
