/*
 * Lays out a purchase: the item's cell, a row with the currency's picture and the price, a slider
 * for the count, a note on what is left, and the confirming button.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/CommonBuyPanel',
  <dialog name="box" title="购买" width={600} gap={18}>
    <box name="boxItem" width={110} height={160}>
      <cell name="grid" y={0} />
    </box>
    <row name="boxPrice" ground="inset" gap={10} justify="center" width={360}>
      <picture name="imgCurrency" width={44} height={44} />
      <text name="txtPrice" bold align="center" width={250} sample="0" />
    </row>
    <stepper kind="slider" name="numberStep1" />
    <text name="txtLeftCnt" kind="note" sample="剩余可兑换次数：99" align="center" width={500} />
    <button name="btnSure" label="确认" />
  </dialog>,
);
