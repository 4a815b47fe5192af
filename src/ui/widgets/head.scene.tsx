import { scene } from '#scene';

// Code puts more between these and above them: their order counts.
export default scene(
  'grid/Head',
  <box width={104} height={104}>
    <picture name="imgBg" src="ui/headground.png" x={6} y={6} width={92} height={92} />
    <picture name="head" x={6} y={6} width={91} height={91} />
    <picture name="border" x={-4} y={-4} width={112} height={112} />
    <text name="txtLv" y={76} width={104} align="center" size={20} bold sample="0" />
    <picture name="imgLight" src="ui/headlight.png" centerX={0} centerY={0} visible={false} />
  </box>,
);
