/*
 * Lays out a dialog of camps, totals, six tier rows and six camp rows. Panel code finds the nodes
 * by their numbered names, so a renamed node breaks that lookup.
 */
import { scene } from '#scene';
import { Camps, Each, Total } from './formationBlock';

/**
 * Serves both as row numbers and as camp numbers in picture paths.
 */
const rows = [1, 2, 3, 4, 5, 6];

export default scene(
  'zhengzhan/ZhenFaPanel',
  <dialog title="阵法" gap={14}>
    <Camps />
    <Total />
    <heading text="同阵营加成" />
    <column ground="inset" width={600} gap={6}>
      {rows.map(i => (
        <row gap={10} width={568}>
          <picture name={`imgTier${i}`} src="zhengzhan/team/zd_dian_weijihuo.png" />
          <text name={`txtTierName${i}`} width={186} size={22} shrink sample="6个同阵营武将：" />
          <text name={`txtTier${i}`} size={22} fill shrink sample="+10%" />
        </row>
      ))}
    </column>
    <heading text="单个武将加成" />
    <Each pictures={rows.map(camp => `grid/camp${camp}.png`)} />
  </dialog>,
);
