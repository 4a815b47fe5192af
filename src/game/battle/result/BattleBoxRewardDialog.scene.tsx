/*
 * Three closed boxes stand 230 apart under a title, each with a hidden cell over it.
 * BattleBoxRewardDialog takes them by the names box1 to box3 and grid1 to grid3 and shows a cell
 * when its box opens.
 */
import { scene } from '#scene';

export default scene(
  'battle/battlereward/BattleBoxRewardDialog',
  <page>
    <box name="boxReward" centerX={0} centerY={0} width={720} height={360} anchorX={0.5} anchorY={0.5}>
      <text x={0} y={0} width={720} align="center" kind="title" color="#ffe27a" stroke={5} text="选一个宝箱" />
      {[1, 2, 3].map(i => (
        <picture
          name={`box${i}`}
          src="battle/icon_boxClose2.png"
          x={40 + (i - 1) * 230}
          y={110}
          width={180}
          height={180}
          anchorX={0.5}
          anchorY={0.5}
        />
      ))}
      {[1, 2, 3].map(i => (
        <cell name={`grid${i}`} x={72 + (i - 1) * 230} y={140} visible={false} />
      ))}
    </box>
  </page>,
);
