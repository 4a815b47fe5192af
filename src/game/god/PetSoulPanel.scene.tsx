/*
 * Lays out the soul dialog from top to bottom: souls used so far, the attributes they bring, the
 * item that one use costs, its source and the button.
 */
import { scene } from '#scene';

export default scene(
  'pet/PetSoulPanel',
  <dialog title="神魂" width={620} gap={18}>
    <row gap={12}>
      <text text="已使用" />
      <text name="txtCount" size={28} bold color="gold" width={120} sample="50/50" />
    </row>
    <column ground="inset" width={560}>
      <attrs name="attrs" width={520} count={3} />
    </column>
    <cell name="cellCost" />
    <rich name="txtSource" width={420} height={36} align="center" />
    <button name="btnUse" kind="jade" label="使用" width={280} />
  </dialog>,
);
