/*
 * Lays out the dialog for seven camps. Each tier row stacks a lit mark over an unlit one, so code
 * only has to hide or show the upper picture. Seven pictures give Each seven rows, and the last
 * needs filling apart from showFormation, which handles six.
 */
import { scene } from '#scene';
import { Camps, Each, Total } from './formationBlock';

export default scene(
  'zhengzhan/ZhenFaSevenPanel',
  <dialog title="阵法" gap={14}>
    <Camps />
    <Total />
    <heading text="同阵营加成" />
    <column ground="inset" width={600} gap={6}>
      {[1, 2, 3, 4, 5, 6].map(i => (
        <row gap={10} width={568}>
          <box width={24} height={24}>
            <picture src="zhengzhan/team/zd_dian_weijihuo.png" />
            <picture name={`dian${i}`} src="zhengzhan/team/zd_dian_jihuo.png" />
          </box>
          <text name={`txtTierName${i}`} width={186} size={22} shrink text={`${i}个同阵营武将：`} />
          <text name={`txtTier${i}`} size={22} fill shrink sample="+10%" />
        </row>
      ))}
    </column>
    <heading text="单个武将加成" />
    <Each pictures={[1, 2, 3, 4, 5, 6, 7].map(camp => `grid/camp${camp}.png`)} />
  </dialog>,
);
