/*
 * Lays out what the slot gives, up to four attributes in two columns, above the cell and the text
 * that tell which heroes are wanted.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/tactics/TacticsUnlockPanel',
  <dialog title="解锁战法位">
    <heading text="解锁后获得" />
    <column ground="inset" width={576}>
      <attrs name="attrs" width={540} columns={2} count={4} />
    </column>
    <heading text="所需武将" />
    <column gap={10}>
      <cell name="cellHero" />
      <text name="txtHero" width={400} align="center" shrink color="#574742" sample="同系5星" />
    </column>
    <button name="btnLock" kind="red" label="解锁" width={300} />
  </dialog>,
);
