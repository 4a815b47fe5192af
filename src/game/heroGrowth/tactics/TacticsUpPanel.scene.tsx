/*
 * Lays out a tactic as it is now and at its next level. Both use the same row, whose suffix Now or
 * Next goes into the names of its parts.
 */
import { scene } from '#scene';

/** A tactic at one of its levels. */
const Tactic = ({ suffix }: { suffix: string }) => (
  <row ground="inset" width={576} height={136} gap={18}>
    <skill name={`skill${suffix}`} />
    <column align="start" gap={4} fill>
      <text name={`txtName${suffix}`} kind="heading" width={430} shrink sample="战法" />
      <text name={`txtDesc${suffix}`} size={22} color="soft" lines={2} width={432} />
    </column>
  </row>
);

/**
 * The panel shows either boxNext, with price and raise button, or boxMax at the highest level.
 * Each holds a forget button under its own name, and both do the same.
 */
export default scene(
  'heroSystem/tactics/TacticsUpPanel',
  <dialog title="战法升级" gap={14}>
    <heading text="当前效果" />
    <Tactic suffix="Now" />
    <column name="boxNext" gap={14} width={576}>
      <heading text="下一级" />
      <Tactic suffix="Next" />
      <costs name="costs" width={576} />
      <row gap={24}>
        <button name="btnForget" kind="wood" label="遗忘" width={220} />
        <button name="btnUp" label="升级" width={260} />
      </row>
    </column>
    <column name="boxMax" gap={20} width={576}>
      <text text="已达最高等级" kind="heading" />
      <button name="btnForget1" kind="wood" label="遗忘" width={260} />
    </column>
  </dialog>,
);
