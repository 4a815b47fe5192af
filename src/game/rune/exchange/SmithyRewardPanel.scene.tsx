/*
 * Lays out the exchange dialog: a cell and a name for the offered rune, a note on the price, and
 * the button to take it.
 */
import { scene } from '#scene';

export default scene(
  'smithy/SmithyRewardPanel',
  <dialog title="熔炼值兑换" gap={20}>
    <column ground="inset" width={460} gap={14} padding={[24, 16, 20, 16]}>
      <cell name="grid" />
      <text name="txtName" bold width={400} align="center" sample="天龙符" shrink />
    </column>
    <text text="熔炼值满1000可兑换一枚兵符" kind="note" width={460} align="center" shrink />
    <button name="btnGet" label="领取" width={260} />
  </dialog>,
);
