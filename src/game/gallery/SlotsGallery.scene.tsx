/*
 * Lays out gear slots, a strip of heroes with arrows and a name below it, and three line-ups. The
 * five slots are named slot0 to slot4 by their index, and the panel takes them by these names.
 */
import { scene } from '#scene';

export default scene(
  'gallery/SlotsGallery',
  <fullscreen title="格位" padding={[16, 0, 0, 0]}>
    <column ground="sheet" fill gap={24}>
      <heading text="装备位" />
      <row justify="between">
        {[0, 1, 2, 3, 4].map(i => (
          <slot name={`slot${i}`} />
        ))}
      </row>
      <heading text="选将" />
      <strip name="strip" />
      <row gap={20}>
        <button name="btnLeft" src="ui/left.png" />
        <text name="txtHero" kind="heading" width={240} align="center" sample="武将" />
        <button name="btnRight" src="ui/right.png" />
      </row>
      <heading text="阵容" />
      <lineup name="team" />
      <row gap={40}>
        <lineup name="own" formation />
        <lineup name="foe" formation mirrored />
      </row>
    </column>
  </fullscreen>,
);
