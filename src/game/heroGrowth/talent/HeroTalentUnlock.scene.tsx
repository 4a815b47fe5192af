import { scene } from '#scene';

export default scene(
  'heroSystem/talent/HerotalentUnlock',
  <dialog title="解锁天赋" gap={14}>
    <text text="解锁后三选其一" kind="note" />
    {[1, 2, 3].map(i => (
      <row ground="inset" width={576} height={120} gap={18}>
        <box name={`img${i}`} width={92} height={92} mouseEnabled>
          <picture name={`imgSkill${i}`} x={2} y={2} width={88} height={88} />
        </box>
        <column align="start" gap={4} fill>
          <text name={`txtName${i}`} bold width={430} shrink sample="天赋" />
          <text name={`txtDesc${i}`} size={22} color="soft" lines={2} width={430} />
        </column>
      </row>
    ))}
    <costs name="costs" width={576} />
    <button name="btnUnlock" kind="red" label="解锁" width={300} />
  </dialog>,
);
