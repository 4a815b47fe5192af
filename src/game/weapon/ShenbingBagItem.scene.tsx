/*
 * Lays out one row of the bag dialog: the weapon's cell, its name, and a box where the wearer's
 * cell and the notes on waking share one place. Which of them is seen is decided by `setData`.
 */
import { scene } from '#scene';

export default scene(
  'shenbing/ShenbingBagItem',
  <row ground="row" width={576} height={144} gap={16} padding={[0, 16, 0, 16]}>
    <box width={110} height={110}>
      <cell name="shenbing" />
      <picture name="iconBad" src="grid/image_lock2.png" centerX={0} centerY={0} />
    </box>
    <text name="txtName" size={28} bold width={276} shrink sample="霜天剑" />
    <box width={110} height={110}>
      <cell name="hero" />
      <column width={110} height={110} justify="center" gap={8}>
        <text name="noAct" text="未激活" width={110} align="center" kind="note" shrink />
        <text name="canAct" text="可以激活" width={110} align="center" kind="note" color="jade" bold shrink />
      </column>
    </box>
  </row>,
);
