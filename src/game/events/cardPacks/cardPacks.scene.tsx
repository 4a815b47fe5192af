/*
 * Lays out the page that both card packs share: banner, title and time, then what comes at once,
 * what comes daily, the old price and the button to pay. `CardPackPage` fills the parts by their
 * names, and hides `boxDaily` or `boxOld` for a pack without them.
 */
import { scene } from '#scene';

/**
 * `imgStrike` has no width here because `render` sets it to the text's width plus 20: a price 120
 * wide gets a line of 140.
 */
export default scene(
  'yuying/CardPackPage',
  <page on="sheet" width={672} height={900}>
    <column width={672} gap={18} closes>
      <box width={672} height={300}>
        <picture name="imgBanner" x={0} y={0} width={672} height={300} />
        <text name="txtTitle" size={42} bold outlined stroke={6} x={24} y={20} width={400} shrink />
        <row name="boxTime" ground="pill" x={20} bottom={16}>
          <text name="txtTime" size={22} width={210} align="center" shrink />
        </row>
      </box>
      <column ground="row" width={640} gap={10} padding={[16, 20, 20, 20]}>
        <heading text="购买立得" />
        <rewards name="rewards" width={590} size={100} align="center" />
      </column>
      <column name="boxDaily" ground="row" width={640} gap={10} padding={[16, 20, 20, 20]}>
        <text name="txtDays" bold width={590} align="center" shrink />
        <rewards name="rewardsDaily" width={590} size={100} align="center" />
      </column>
      <box name="boxOld" width={400} height={36}>
        <text name="txtOld" size={26} color="soft" width={400} align="center" />
        <picture name="imgStrike" src="family/strike.png" centerX={0} y={14} height={8} />
      </box>
      <box width={164} height={92}>
        <pay name="pay" scaleX={1.2} scaleY={1.2} x={0} y={0} />
      </box>
    </column>
  </page>,
);
