/*
 * Lays out the shop for ingots and one row of its list, which repeats the row's node for the
 * packs. The names given here are those by which the code of the row and of the panel finds the
 * parts, so they must change together.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

/**
 * The words on the ribbon are a child of imgDouble, so hiding that picture hides both.
 */
export default [
  scene(
    'vip/VipChargeItem',
    <row ground="row" width={672} height={128} gap={16} padding={[6, 20, 10, 14]}>
      <picture name="imgLine" src="vip/line.png" x={6} y={5} />
      <picture name="imgZuanshi" width={200} height={112} />
      <column fill align="start" gap={4}>
        <row gap={8} closes>
          <text name="txtYuanbao" size={34} bold sample="64800" />
          <text text="元宝" />
        </row>
        <picture name="imgDouble" src="ui/ribbon.png" width={124}>
          <text size={20} bold outlined x={8} width={94} align="center" text="首充双倍" shrink />
        </picture>
      </column>
      <button name="btnPrice" kind="gold" width={170} />
    </row>,
  ),
  scene(
    'vip/VipPanel',
    <fullscreen title="充值" gap={14}>
      <Banner src="events/charge.jpg" title="元宝铺">
        <money name="money" type="ZUANSHI" />
      </Banner>
      <list name="listCharge" fill gap={10} enter="below">
        <node type="vip/VipChargeItem" />
      </list>
    </fullscreen>,
  ),
];
