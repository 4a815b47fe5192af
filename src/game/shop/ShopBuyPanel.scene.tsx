/*
 * Lays out the purchase dialog. `boxItem` and `boxEquip` share one place in the column, as the
 * panel shows one or the other. The three buttons have no positions here: the panel works them out
 * from the number it shows.
 */
import { scene } from '#scene';

export default scene(
  'shop/ShopBuyPanel',
  <dialog title="购买" gap={16}>
    <row gap={18} align="center">
      <cell name="grid" />
      <text name="txtName" kind="heading" width={430} lines={2} shrink />
    </row>
    <column name="boxItem" ground="inset" width={576}>
      <rich name="txtDesc" width={540} grows />
    </column>
    <column name="boxEquip" ground="inset" width={576} closes gap={10}>
      <attrs name="attrs" count={4} columns={2} />
      <text name="txtSuit" color="gold" bold width={540} shrink />
      <attrs name="suitAttrs" count={3} columns={2} />
    </column>
    <box name="boxButtons" width={576} height={74}>
      <button name="btnFirst" width={166} kind="wood" />
      <button name="btnSecond" width={166} kind="wood" />
      <button name="btnThird" width={166} />
    </box>
  </dialog>,
);
