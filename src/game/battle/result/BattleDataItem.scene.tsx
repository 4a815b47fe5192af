/*
 * One side's block of the battle data: a header with player and outcome, the column titles, and
 * seven rows below.
 */
import { scene } from '#scene';

/**
 * Their places, 112, 264 and 416, are also those of the figures in BattleDataItemItem, so both
 * must move together.
 */
const columns = ['伤害', '生命', '承伤'];

/**
 * The seventh row ends at 127 + 7 * 71 = 624, the height of the box. BattleDataDetailDialog
 * repeats 127 and 71 as HEADER and ROW.
 */
export default scene(
  'battle/BattleDataItem',
  <box width={652} height={624}>
    <box x={0} y={0} width={652} height={92}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={652} height={92} />
      <head name="head" x={12} y={4} scaleX={0.8} scaleY={0.8} />
      <text name="txtName" x={108} y={30} width={300} bold color="text" stroke={0} shrink sample="主公" />
      <picture name="imgTitle" x={470} y={4} width={160} height={84} />
      <text
        name="txtResult"
        x={470}
        y={18}
        width={160}
        align="center"
        kind="title"
        size={40}
        color="#ffffff"
        stroke={5}
        sample="胜"
      />
    </box>
    {columns.map((label, i) => (
      <text x={112 + i * 152} y={96} width={130} align="center" size={20} color="soft" stroke={0} text={label} />
    ))}
    <text x={566} y={96} width={80} align="center" size={20} color="soft" stroke={0} text="回合" />
    {[1, 2, 3, 4, 5, 6, 7].map(i => (
      <node name={`data${i}`} type="battle/BattleDataItemItem" x={0} y={127 + (i - 1) * 71} />
    ))}
  </box>,
);
