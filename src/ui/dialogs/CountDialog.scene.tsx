/*
 * Lays out the choice of a count for `CountDialog` and the dialogs derived from it: item and name,
 * attributes, description, price, slider, note and button. The class hides the attributes,
 * description, price and note when a choice has none, and replaces the title and the button's text
 * at each opening.
 */
import { scene } from '#scene';

export default scene(
  'commonpanel/CountDialog',
  <dialog title="购买" width={600} gap={18}>
    <column name="boxItem" gap={10}>
      <cell name="grid" />
      <text name="txtName" align="center" width={500} shrink />
    </column>
    <attrs name="attrs" width={460} count={1} />
    <rich name="txtDesc" grows align="center" leading={4} color="soft" size={22} />
    <row name="boxPrice" ground="inset" gap={10} justify="center" width={360}>
      <picture name="imgCurrency" width={44} height={44} />
      <text name="txtPrice" bold align="center" width={250} sample="0" />
    </row>
    <stepper kind="slider" name="numberStep1" />
    <text name="txtLeftCnt" kind="note" lines={1} align="center" width={500} />
    <button name="btnSure">
      <text name="txtSure" text="确认" width={190} align="center" shrink />
    </button>
  </dialog>,
);
