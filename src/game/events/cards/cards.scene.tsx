import { scene } from '#scene';

const WIDE = 628;

export default scene(
  'yuying/tequan/CardPage',
  <page on="dialog" width={WIDE} height={760}>
    <column width={WIDE} gap={8} closes>
      <picture name="imgBanner" width={WIDE} height={250} />
      <rich name="txtText" width={600} height={64} align="center" />
      <column name="boxFirst" gap={6}>
        <heading text="特权礼包" />
        <rewards name="rewardsFirst" count={5} size={96} align="center" />
      </column>
      <column name="boxDaily" gap={6}>
        <heading text="今日奖励" />
        <rewards name="rewardsDaily" count={5} size={96} align="center" />
      </column>
      <text name="txtExp" color="jade" bold width={300} align="center" />
    </column>
    <pay name="pay" scaleX={1.2} scaleY={1.2} centerX={0} bottom={0} />
    <claim name="claim" scaleX={1.2} scaleY={1.2} centerX={0} bottom={0} />
    <button name="btnVip" kind="wood" small label="充值" width={136} x={0} bottom={6} visible={false} />
  </page>,
);
