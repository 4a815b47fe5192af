/*
 * One fighter's row: his head, three figures with a bar and a share each, and a count at the
 * right.
 */
import { scene } from '#scene';

interface FigureProps {
  name: string;
  bar: string;
  colour: string;
  x: number;
}

/**
 * The name yields two labels: txtDamage for the amount and txtDamage1 for the share. The coloured
 * bar covers bar.png exactly at 106 wide, the value of FULL in BattleDataItemItem, which then sets
 * its width.
 */
const Amount = ({ name, bar, colour, x }: FigureProps) => (
  <box x={x} y={4} width={130} height={62}>
    <text name={name} y={0} width={130} align="center" size={22} color="text" stroke={0} bold shrink sample="9" />
    <picture src="battle/bar.png" sizeGrid="0,8,0,8" x={12} y={29} width={106} height={12} />
    <picture name={bar} src={`battle/bar_${colour}.png`} sizeGrid="0,8,0,8" x={12} y={29} width={106} height={12} />
    <text name={`${name}1`} y={42} width={130} align="center" size={20} color="soft" stroke={0} sample="99.99%" />
  </box>
);

export default scene(
  'battle/BattleDataItemItem',
  <box width={652} height={71}>
    <cell name="head" x={26} y={2} scaleX={0.56} scaleY={0.56} />
    <Amount name="txtDamage" bar="jinduRed" colour="red" x={112} />
    <Amount name="txtLift" bar="jinduGreen" colour="green" x={264} />
    <Amount name="txtDefend" bar="jinduBlue" colour="blue" x={416} />
    <text name="txtCnt" x={566} y={18} width={80} align="center" color="text" stroke={0} sample="9" />
  </box>,
);
