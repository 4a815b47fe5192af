/*
 * Lays out one 600 wide line of news: rich text, its age, a button hidden at first and a rule
 * along the bottom edge.
 */
import { scene } from '#scene';

export default scene(
  'component/LogLine',
  <box width={600} height={60} mouseThrough>
    <rich name="txtLine" x={4} y={6} width={592} size={22} color="text" leading={6} />
    <text name="txtAge" size={20} color="soft" stroke={0} x={4} y={36} />
    <button name="btnLine" kind="wood" small width={116} x={484} y={0} visible={false} />
    <picture name="imgLine" src="ui/line.png" sizeGrid="0,40,0,40" x={0} y={54} width={600} height={6} />
  </box>,
);
