/*
 * Lays out the row of one condition, with a mark, a name, a count and a button; the count ends 12
 * short of the button, which is 112 wide.
 */
import { scene } from '#scene';

export default scene(
  'component/Condition',
  <box width={560} height={52}>
    <picture name="imgMark" src="ui/unmet.png" x={0} y={8} width={36} height={36} />
    <text name="txtName" x={48} y={10} color="text" stroke={0} width={270} sample="主公" shrink />
    <text name="txtCount" right={124} y={10} width={130} align="right" bold color="text" stroke={0} sample="0" shrink />
    <button name="btnToGet" small kind="wood" label="前往" right={0} y={0} width={112} height={52} />
  </box>,
);
