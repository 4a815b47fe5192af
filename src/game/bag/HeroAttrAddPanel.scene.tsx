/*
 * Lays out a list of two columns and four rows, each row pairing a cell with the text of a gain.
 */
import { scene } from '#scene';

export default scene(
  'bag/HeroAttrAddPanel',
  <dialog title="武将属性提升">
    <list name="list" columns={2} rows={4} gap={12}>
      <row ground="row" width={282} height={134} gap={14}>
        <cell name="grid" scaleX={0.9} scaleY={0.9} />
        <text name="txtValue" color="jade" bold fill lines={2} valign="middle" shrink height={70} />
      </row>
    </list>
  </dialog>,
);
