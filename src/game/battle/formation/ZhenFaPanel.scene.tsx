import { scene } from '#scene';
import { Camps, Total } from './formationBlock';

const rows = [1, 2, 3, 4, 5, 6];
const names = ['吴国', '蜀国', '魏国', '群雄', '魔族', '仙人'];

export default scene(
  'zhengzhan/ZhenFaPanel',
  <dialog title="阵法" gap={14}>
    <Camps />
    <Total />
    <heading text="同阵营加成" />
    <column gap={6}>
      {rows.map(i => (
        <row gap={10} width={600}>
          <picture name={`imgTier${i}`} src="zhengzhan/team/zd_dian_weijihuo.png" />
          <text name={`txtTierName${i}`} width={210} size={22} shrink sample="6个同阵营武将：" />
          <text name={`txtTier${i}`} size={22} fill shrink sample="+10%" />
        </row>
      ))}
    </column>
    <heading text="单个武将加成" />
    <column gap={6}>
      {rows.map(i => (
        <row gap={10} width={600}>
          <picture src={`grid/camp${i}.png`} width={30} height={30} />
          <text name={`txtEachName${i}`} width={204} size={22} text={names[i - 1]} />
          <text name={`txtEach${i}`} size={22} fill shrink sample="+10%" />
        </row>
      ))}
    </column>
  </dialog>,
);
