/*
 * Lays out the bar above a battle: a formation button at each side, the round in the middle, and a
 * hidden strip of team boxes for a series. The code behind it fills in texts and pictures by name
 * and uncovers the strip, so the names here must match what it looks up.
 */
import { scene } from '#scene';

/**
 * One box of the strip. Both inner pictures start hidden and are found by name within their own
 * box, so each box can repeat the names.
 */
const Team = ({ x }: { x: number }) => (
  <picture src="battle/team.png" x={x + 4} y={0}>
    <picture name="fight" src="battle/fighting.png" x={8} y={8} visible={false} />
    <picture name="result" x={0} y={6} width={64} height={48} visible={false} />
  </picture>
);

export default scene(
  'battle/BattleTop',
  <page mouseThrough>
    <box x={0} y={0} width={720} height={150}>
      <button name="btnMy" src="zhengzhan/team/icon_zhenfa0.png" x={16} y={14} width={72} height={72} />
      <button name="btnEnemy" src="zhengzhan/team/icon_zhenfa0.png" right={16} y={14} width={72} height={72} />
      <picture name="petMy" x={96} y={18} width={56} height={56} visible={false} />
      <picture name="petEm" right={96} y={18} width={56} height={56} visible={false} />
      <row ground="plate" centerX={0} y={18} width={260} height={62} justify="center">
        <text name="fontHuihe" kind="heading" size={30} sample="第 12 回合" />
      </row>
      <box name="Duoduiwu" x={324} y={88} width={72} height={64} visible={false}>
        <Team x={-80} />
        <Team x={0} />
        <Team x={80} />
      </box>
      <box name="NumFight" x={0} y={150} width={720} height={10} visible={false} />
    </box>
  </page>,
);
