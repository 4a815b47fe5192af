/*
 * Lays out the page for a single pack: title, clock and hero above, limit, rewards and pay button
 * in a row below. GeneralsGift asks for it by its path and fills the parts by name, so both must
 * stay in step.
 */
import { scene } from '#scene';

/**
 * The background has negative margins and so reaches past its box at the left, right and top.
 */
export default scene(
  'yuying/GeneralsGift',
  <page on="sheet" width={672} height={900}>
    <column fill gap={16}>
      <box fill width={672}>
        <picture name="imgBg" src="limitHero/xssjl_bg.jpg" x={-24} right={-24} y={-18} bottom={0} />
        <text name="txtTitle" size={42} bold outlined stroke={6} y={16} width={600} align="center" shrink />
        <row ground="pill" y={76}>
          <text name="txtTime" size={22} width={240} align="center" shrink />
        </row>
        <picture src="heroSystem/platform.png" centerX={0} bottom={10} />
        <figure name="figure" centerX={0} bottom={70} width={360} height={440} size={1.3} shadow={false} />
      </box>
      <row ground="row" width={640} height={150} gap={14} padding={[10, 16, 14, 18]}>
        <column fill align="start" gap={6}>
          <text name="txtLimit" bold width={440} shrink />
          <rewards name="rewards" width={440} height={84} />
        </column>
        <pay name="pay" />
      </row>
    </column>
  </page>,
);
