/*
 * Lays out the two views of the fund event. The first is a page with a banner, a grid of day cells
 * and a payment row, and its btnFuli leads to the second, a dialog that lists the gifts everybody
 * gets. Panels find the nodes by the names given here, so a renamed node must be renamed in the
 * code that reads it too.
 */
import { scene } from '#scene';

/**
 * The grid fills this width exactly: five cells of 116 and four gaps of 6 make 604, and a margin
 * of 12 on both sides makes 628.
 */
const WIDE = 628;

/**
 * In the bottom row the empty box is as wide as txtExp, which keeps the pay button in the middle.
 */
export default [
  scene(
    'yuying/superfund/SuperfundPanel',
    <page on="dialog" width={WIDE} height={760}>
      <box width={WIDE} height={760}>
        <picture name="imgBanner" x={0} y={0} width={WIDE} height={160} />
        <box name="boxGlow" x={562} y={80} width={0} height={0} />
        <button name="btnFuli" src="superfund/welfare.png" x={508} y={24} width={108} height={120} anchorX={0.5} anchorY={0.5}>
          <text text="全民福利" size={22} bold outlined y={92} width={120} align="center" shrink />
          <dot name="redFuli" />
        </button>
        <rich name="txtDesc" x={8} y={168} width={612} align="center" />
        <list name="list" columns={5} gap={6} x={12} y={236} width={604} height={436}>
          <box width={116} height={140}>
            <node type="yuying/DayCell" name="day" />
          </box>
        </list>
        <row y={676} width={WIDE} gap={20} justify="center">
          <text name="txtExp" color="jade" bold width={220} align="right" shrink />
          <pay name="pay" />
          <box width={220} />
        </row>
      </box>
    </page>,
  ),
  scene(
    'yuying/superfund/SuperfundRewardPanel',
    <dialog title="全民福利" width={700}>
      <row width={616} justify="between">
        <row gap={8} closes>
          <text text="累计激活次数：" color="soft" />
          <text name="txtCount" bold width={90} sample="128" />
        </row>
        <text name="txtTime" kind="note" width={300} align="right" shrink />
      </row>
      <scroll name="panelGifts" width={616} height={600} empty="暂无奖励">
        <template name="itemGift">
          <task />
        </template>
      </scroll>
    </dialog>,
  ),
];
