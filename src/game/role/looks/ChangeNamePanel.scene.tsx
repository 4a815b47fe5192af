/*
 * Lays out the renaming dialog: a name field with a dice button, a cost row and a confirm button.
 * ChangeNamePanel works the parts by their names and shows the hidden cost row when the price is
 * not 0.
 */
import { scene } from '#scene';

export default scene(
  'roleInfo/ChangeNamePanel',
  <dialog title="改名" gap={24}>
    <text text="天下谁人不识君？" color="soft" />
    <row gap={14}>
      <input name="txtInput" prompt="请输入新的名号" maxChars={14} fill />
      <button name="btnRadom" src="roleInfo/dice.png" width={64} height={64} />
    </row>
    <row name="boxCost" visible={false} height={48} gap={8} justify="center">
      <text name="affirmImg" text="花费" color="soft" />
      <picture name="zuanshi" width={48} height={48} />
      <text name="txtCost" bold width={90} sample="200" />
    </row>
    <actions>
      <button name="btnSure" label="确认" />
    </actions>
  </dialog>,
);
