/*
 * Lays out the dialog of summed attributes; its code fills attrs with eight lines or more.
 */
import { scene } from '#scene';

export default scene(
  'god/GodAttrInfoDialog',
  <dialog title="神仙总属性" width={640}>
    <text kind="note" text="所有神仙共同为全体武将增加" />
    <column ground="inset" width={580}>
      <attrs name="attrs" width={540} columns={2} count={8} size={22} />
    </column>
  </dialog>,
);
