/*
 * Lays out a dialog with a six-row list of attributes and a confirm button, and the row which that
 * list repeats: icon, name, value and a check box pushed to the far end.
 */
import { scene } from '#scene';

export default [
  scene(
    'bag/FuwenAttrSelect',
    <dialog title="选择属性" gap={18}>
      <list name="list" rows={6} gap={8}>
        <node type="bag/AttrSelectItem" />
      </list>
      <button name="btnSure" label="确认" width={280} />
    </dialog>,
  ),
  scene(
    'bag/AttrSelectItem',
    <row ground="row" width={576} height={82} gap={16} padding={[0, 24, 0, 24]}>
      <picture name="imgIcon" width={36} height={36} />
      <text name="txtName" width={190} shrink />
      <text name="txtValue" bold width={150} shrink />
      <box fill />
      <check name="btnSelect" />
    </row>,
  ),
];
