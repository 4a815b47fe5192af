/*
 * Lays out the dialog that builds on a site and the list of a building's looks. The panels reach
 * the parts by name, so a renamed node must be renamed in their code too. Texts given as samples
 * are replaced when the panels draw.
 */
import { scene } from '#scene';

/**
 * The slot number ends up in three names, such as boxNeed2, imgNeed2 and txtNeed2, which the panel
 * puts together again from its own slots 1 to 4.
 */
const Need = ({ slot }: { slot: number }) => (
  <column name={`boxNeed${slot}`} ground="inset" width={132} height={132} gap={4} padding={[10, 6]}>
    <picture name={`imgNeed${slot}`} width={72} height={72} />
    <text name={`txtNeed${slot}`} size={20} bold align="center" width={120} sample="0" />
  </column>
);

export default [
  scene(
    'build/BuildCreatePanel',
    <dialog title="建造" gap={18}>
      <row gap={20}>
        <picture name="imgIcon" width={220} height={206} />
        <column align="start" gap={10} fill>
          <text name="txtDesc" width={336} lines={4} />
          <text name="txtLimit" size={22} bold width={336} sample="开发技术" shrink />
        </column>
      </row>
      <heading text="所需资源" />
      <row name="boxNeed" gap={12} justify="center">
        {[1, 2, 3, 4].map(slot => (
          <Need slot={slot} />
        ))}
      </row>
      <actions>
        <button name="btnCreate" label="建造" />
      </actions>
    </dialog>,
  ),

  scene(
    'build/BuildBodyListPanel',
    <dialog title="建筑外观">
      <list name="list" rows={4} gap={12}>
        <row ground="row" height={172} gap={24}>
          <picture name="imgIcon" width={160} height={150} />
          <column align="start" gap={8} fill>
            <text name="txtName" size={28} bold sample="主城" />
            <text name="txtLevel" color="soft" sample="1级-19级" />
          </column>
        </row>
      </list>
    </dialog>,
  ),
];
