import { scene } from '#scene';

const WIDE = 628;

export default scene(
  'yuying/tequan/CardPage',
  <page on="dialog" width={WIDE} height={760}>
    <column width={WIDE} gap={14} closes>
      <picture name="imgBanner" width={WIDE} height={250} />
      <text name="txtText" width={600} lines={2} align="center" />
      <column name="boxFirst" gap={10}>
        <heading text="购买立得" />
        <rewards name="rewardsFirst" count={5} size={96} align="center" />
      </column>
      <column name="boxDaily" gap={10}>
        <heading text="每日可领" />
        <rewards name="rewardsDaily" count={5} size={96} align="center" />
      </column>
      <text name="txtExp" color="jade" bold width={300} align="center" />
    </column>
    <pay name="pay" centerX={0} bottom={0} />
    <claim name="claim" centerX={0} bottom={0} />
  </page>,
);
