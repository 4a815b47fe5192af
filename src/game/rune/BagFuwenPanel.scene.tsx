/*
 * Lays out the details of a rune: head, three attribute lines and three skill rows.
 * `BagFuwenPanel` finds the rows by the number in their names and hides those it does not need.
 */
import { scene } from '#scene';
import { RuneHead } from './parts';

export default scene(
  'bag/BagFuwenPanel',
  <dialog title="兵符详情">
    <RuneHead />
    <attrs name="attrs" count={3} width={540} />
    {[0, 1, 2].map(i => (
      <row name={`boxSkill${i}`} ground="inset" width={560} height={128} gap={16}>
        <skill name={`skill${i}`} />
        <column align="start" gap={4} fill>
          <text name={`txtSkill${i}`} bold sample="破阵" />
          <text name={`txtSkillDesc${i}`} size={22} lines={2} width={420} height={62} shrink />
        </column>
      </row>
    ))}
  </dialog>,
);
