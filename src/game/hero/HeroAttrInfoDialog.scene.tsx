/*
 * Lays out the hero attribute dialog: a plate with the combat power above a list of two columns
 * and six rows. The named parts are filled at run time, and the samples only stand in for real
 * text.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/HeroAttrInfoDialog',
  <dialog title="武将属性">
    <row ground="plate" gap={10} width={300} justify="center">
      <text text="战力" size={22} width={66} align="right" shrink />
      <text name="txtZhanLi" size={28} bold color="#ffd75e" sample="1000.00万" />
    </row>
    <list name="listAttrs" columns={2} rows={6} gap={8}>
      <row ground="inset" height={52} padding={[0, 14, 0, 10]} gap={8}>
        <picture name="imgAttr" width={36} height={36} />
        <text name="txtName" color="soft" size={22} width={130} shrink />
        <text name="txtValue" bold size={22} fill align="right" shrink />
      </row>
    </list>
  </dialog>,
);
