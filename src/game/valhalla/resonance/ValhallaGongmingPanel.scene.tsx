/*
 * Lays out the tab of resonance: six strong heroes on plinths above, the player's seats in a
 * scroll below. The names are numbered from 1, and the panel builds the same names to fill them.
 * Places are listed by rank rather than from left to right.
 */
import { scene } from '#scene';

/** The strongest stand in the middle. */
const places = [
  [232, 150],
  [338, 150],
  [126, 138],
  [444, 138],
  [20, 126],
  [550, 126],
] as const;

/**
 * Each place is 104 wide, so the first two, at 232 and 338, leave a gap of 2. In the seat template
 * the layers ItemBg and ItemLabel are the names under which the panel registers its drawing, so
 * both must change together. The state text is 124 wide in a box of 116 and starts at -4, which
 * lets it reach 4 beyond each side.
 */
export default scene(
  'valhalla/ValhallaGongmingPanel',
  <page width={672} height={1070}>
    <box x={0} right={0} y={0} height={410}>
      <row ground="pill" centerX={0} y={16} height={52} gap={14} closes>
        <text text="共鸣等级" />
        <text name="txtGmLv" size={28} bold sample="Lv.100" />
      </row>
      {places.map(([x, y], i) => (
        <box x={x} y={y} width={104} height={250}>
          <picture src="valhalla/plinth.png" x={0} bottom={20} width={104} height={48} />
          <figure name={`role${i + 1}`} x={2} y={0} width={100} height={204} size={0.6} shadow={false} />
          <row name={`badge${i + 1}`} ground="pill" x={7} bottom={0} width={90} height={34} justify="center" padding={0}>
            <text name={`txtLv${i + 1}`} size={20} bold width={80} align="center" sample="Lv.100" />
          </row>
        </box>
      ))}
    </box>
    <column ground="paper" x={0} right={0} y={426} bottom={0} gap={14} padding={[22, 22, 24, 22]}>
      <row width={624} justify="between">
        <row gap={8}>
          <text text="共鸣槽位" kind="heading" />
          <text name="txtNow" kind="heading" color="jade" width={44} align="right" sample="12" />
          <text name="txtMax" kind="heading" width={60} sample="/15" />
        </row>
        <button name="btnAdd" kind="wood" small label="增加槽位" width={170} />
      </row>
      <scroll name="panelSeats" fill width={624}>
        <template name="itemParent">
          <box width={116} height={166} layer="ItemBg">
            <slot name="hero" x={3} y={12} />
            <text name="txtState" layer="ItemLabel" x={-4} y={126} width={124} height={40} size={20} align="center" shrink />
          </box>
        </template>
      </scroll>
    </column>
  </page>,
);
