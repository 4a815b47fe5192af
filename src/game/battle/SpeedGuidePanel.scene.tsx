/*
 * Lays out the call for quick tapping: a mask over the whole screen, a figure with a line of text
 * beside it, and an empty box that only marks where the drum effect plays.
 */
import { scene } from '#scene';

export default scene(
  'battle/BattleSpeedGuide',
  <page>
    <picture name="imgMask" src="battle/guide_mask.png" x={0} y={-140} width={720} height={1820} />
    <box name="boxContent" fill>
      <box name="boxHero" x={40} bottom={300} width={260} height={320}>
        <figure name="npcAnim" body="405010" x={0} y={0} width={260} height={320} size={0.9} />
      </box>
      <column name="boxSpeak" ground="paper" x={290} bottom={470} width={380}>
        <text name="txtSpeak" kind="heading" width={330} align="center" sample="快" />
      </column>
      <box name="boxGu" x={480} bottom={360} width={10} height={10} />
    </box>
  </page>,
);
