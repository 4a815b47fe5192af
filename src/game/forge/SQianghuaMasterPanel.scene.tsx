/*
 * Lays out the dialog of the master level: the present and the next level with an arrow between
 * them, two attribute lines, the four places in two columns and a button.
 */
import { scene } from '#scene';

/**
 * The slot number goes into the part names, so place 3 yields slot3, txtName3 and txtLv3, which
 * the panel looks up by the same pattern.
 */
const Place = ({ slot }: { slot: number }) => (
  <row ground="inset" width={278} height={138} gap={12}>
    <slot name={`slot${slot}`} />
    <column gap={10} fill>
      <text name={`txtName${slot}`} size={20} width={140} align="center" shrink />
      <text name={`txtLv${slot}`} bold sample="100/100" align="center" />
    </column>
  </row>
);

export default scene(
  'smithy/SQianghuaMasterPanel',
  <dialog title="强化大师">
    <row gap={16}>
      <text name="txtNow" kind="heading" width={200} align="right" shrink />
      <picture name="toward" src="ui/toward.png" width={44} height={32} />
      <text name="txtNext" kind="heading" color="jade" width={200} shrink />
    </row>
    <attrs name="attrs" count={2} width={540} />
    <text name="txtMaxLvDesc" text="已达最高等级" color="jade" bold visible={false} />
    <heading text="装备强化" />
    <grid columns={2} gap={16} rowGap={14}>
      {[1, 2, 3, 4].map(slot => (
        <Place slot={slot} />
      ))}
    </grid>
    <button name="btnUp" label="前往强化" kind="red" />
  </dialog>,
);
