/*
 * Stacks one BattleDataItem for each side in a scroll; the heights and the lower one's y are set
 * anew on each showing.
 */
import { scene } from '#scene';

export default scene(
  'battle/BattleDataDetailDialog',
  <dialog title="战斗数据" close="btnClose" width={700} padding={[64, 24, 32, 24]}>
    <scroll name="panel" width={652} height={1000}>
      <box name="boxSides" width={652} height={1300}>
        <node name="play1" type="battle/BattleDataItem" x={0} y={0} />
        <node name="play2" type="battle/BattleDataItem" x={0} y={650} />
      </box>
    </scroll>
  </dialog>,
);
