/*
 * Lays out the page of the duels with generals: a picture with two figures facing each other and
 * the time left, then the stage with its power and rewards, then the button.
 */
import { scene } from '#scene';

/**
 * The button and the picture for a beaten stage share the last box, and the panel shows one of
 * them at a time. The rows of 590 fit the column of 640 less 24 on either side.
 */
export default scene(
  'yuying/kaifu/MJFightPanel',
  <page on="sheet" width={672} height={900} gap={18}>
    <box width={672} height={470}>
      <picture src="kaifu/bg_11609.jpg" x={0} y={0} width={672} height={470} />
      <figure x={70} bottom={40} width={240} height={300} size={0.9} body="405035" />
      <figure x={370} bottom={20} width={260} height={330} size={1} body="405011" mirrored />
      <row ground="pill" y={18}>
        <text name="txtTime" size={24} width={330} align="center" shrink />
      </row>
    </box>
    <column ground="row" width={640} gap={12} padding={[20, 24, 24, 24]}>
      <row width={590} justify="between">
        <text name="txtStage" size={30} bold width={300} shrink />
        <power name="txtPower" size={26} width={220} />
      </row>
      <rewards name="rewards" width={590} size={104} align="center" />
    </column>
    <box width={640} height={90}>
      <button name="btnFight" kind="red" label="挑战" width={280} />
      <picture name="imgDone" src="cn/kaifu/done.png" />
    </box>
  </page>,
);
