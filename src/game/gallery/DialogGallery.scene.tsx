/*
 * Stacks tabs, a list, advice, an input and two closing buttons in a dialog. The row inside
 * listMatters is the pattern for its entries; its sample texts are replaced when the panel draws a
 * matter.
 */
import { scene } from '#scene';

export default scene(
  'gallery/DialogGallery',
  <dialog title="议事厅" help="btnHelp">
    <tabs name="tabTopics" labels="军务,内政,人才" />
    <list name="listMatters" rows={4} gap={8} empty="今日无事">
      <row ground="row" gap={14}>
        <picture name="imgIcon" width={64} height={64} />
        <column align="start" gap={2} fill>
          <text name="txtName" bold sample="主公" />
          <text name="txtNote" kind="note" sample="主公" />
        </column>
        <button name="btnGo" small kind="wood" label="前往" />
      </row>
    </list>
    <column ground="inset">
      <rich name="txtAdvice" lines={3} />
    </column>
    <input name="inputName" prompt="请输入主公的名号" maxChars={7} />
    <actions>
      <button name="btnLater" kind="wood" label="稍后再议" />
      <button name="btnSure" label="升帐" />
    </actions>
  </dialog>,
);
