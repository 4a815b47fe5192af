/*
 * Lays out the dialog that announces a hero: his figure on a platform under the clock, then his
 * name and the button. LimitHeroPreView fills role, txtTime and txtName and listens to btnGo by
 * these names.
 */
import { scene } from '#scene';

export default scene(
  'yuying/limitHero/LimitHeroPreView',
  <dialog title="限时神将" gap={16}>
    <box width={560} height={520}>
      <picture src="limitHero/xssjl_bg.jpg" x={0} y={0} width={560} height={520} />
      <picture src="heroSystem/platform.png" centerX={0} bottom={-10} />
      <figure name="role" centerX={0} bottom={50} width={360} height={420} size={1.1} shadow={false} />
      <row ground="pill" y={14}>
        <text name="txtTime" size={24} width={330} align="center" shrink />
      </row>
    </box>
    <text name="txtName" size={34} bold width={560} align="center" shrink />
    <actions>
      <button name="btnGo" kind="red" label="前往招募" />
    </actions>
  </dialog>,
);
