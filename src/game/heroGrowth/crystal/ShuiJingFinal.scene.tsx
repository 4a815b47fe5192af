/*
 * Lays out the preview of a single crystal with up to four attributes, and a button that asks for
 * another example.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/ShuiJingFinal',
  <dialog title="极品预览" gap={16}>
    <cell name="cell" />
    <text name="txtName" kind="heading" width={500} align="center" shrink sample="神话护心晶" />
    <column ground="inset" width={480}>
      <attrs name="attrs" width={440} count={4} />
    </column>
    <button name="btnChange2" kind="wood" label="换一换" width={260} />
  </dialog>,
);
