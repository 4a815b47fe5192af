/*
 * Lays out the preview of a rune: head with badge, three attribute lines, two descriptions and a
 * button to the skills.
 */
import { scene } from '#scene';
import { RuneHead } from './parts';

/**
 * txtDesc2 is rich text, as the script fills it with HTML.
 */
export default scene(
  'fuwen/FuwenPrePanel',
  <dialog title="兵符预览">
    <RuneHead>
      <row name="boxBadge" ground="pill" width={120} height={34} padding={[0, 12, 0, 12]}>
        <text text="极品" size={20} bold color="#ffd75e" align="center" fill shrink />
      </row>
    </RuneHead>
    <attrs name="attrs" count={3} width={540} />
    <text name="txtDesc1" color="soft" lines={2} width={540} />
    <rich name="txtDesc2" grows width={540} />
    <button name="btnSkillPre" kind="wood" label="技能预览" />
  </dialog>,
);
