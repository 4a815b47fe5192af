/*
 * Lays out the reset dialog. HeroResetPanel finds the nodes by name and fills them for each kind
 * of reset; it hides the row imgNeed, icon and number together, when the reset is free.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/HeroResetPanel',
  <dialog title="重置" gap={12}>
    <text name="txtDesc" lines={2} width={560} align="center" sample="星级保留" />
    <column ground="inset" width={576} gap={10}>
      <text text="可返还" kind="note" />
      <scroll name="panelItems" width={472} height={236} />
    </column>
    <rich name="txtCnt1" width={560} align="center" />
    <rich name="txtCnt2" width={560} align="center" />
    <row name="imgNeed" ground="plate" width={260} gap={8} justify="center">
      <picture name="imgIcon" width={40} height={40} />
      <text name="txtNeed" bold sample="100000" />
    </row>
    <button name="btnReset" label="重置" width={300} />
  </dialog>,
);
