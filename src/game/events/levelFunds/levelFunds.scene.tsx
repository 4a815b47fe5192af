/*
 * Lays out the pages of the level funds: one with a free and a paid share in each row, one with a
 * single reward. The names given here are the ones the panel classes reach for, such as txtLevel,
 * rewardsFree or claimPaid, and the layers ItemText, ItemRewards and ItemButton match the
 * functions that fill a row. Renaming either side alone breaks the link between them.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

/**
 * The columns of the first page are measured to fill this width: 20 at the edge, 72 for the level,
 * 16, 202 for the free share, 16, 282 for the paid share and 20 at the far edge make 628. Within a
 * share, the rewards and the gap of 8 leave the button 114, as 202 - 88 and 282 - 168 both show.
 */
const WIDE = 628;

/** What one kind of players gets at a level, and the button that claims it. */
const Share = ({ name, width }: { name: string; width: number }) => (
  <row gap={8}>
    <rewards name={`rewards${name}`} width={width} size={80} align="center" layer="ItemRewards" />
    <claim name={`claim${name}`} scaleX={0.84} scaleY={0.84} layer="ItemButton" />
  </row>
);

/**
 * In both footers the empty box of 230 on the right balances the 230 on the left, which keeps the
 * purchase button in the middle. The lists end at 666 and 664, just above the footer at 676, so a
 * taller list would run into it.
 */
export default [
  scene(
    'yuying/tequan/fund/FundPanel',
    <page on="dialog" width={WIDE} height={760}>
      <box width={WIDE} height={760}>
        <Banner src="events/fund8066.jpg" x={0} y={0} width={WIDE}>
          <text name="txtValue" size={24} bold outlined width={400} lines={2} shrink />
        </Banner>
        <row x={20} y={196} gap={16}>
          <text text="等级" kind="note" color="soft" width={72} align="center" />
          <text text="人人可领" kind="note" color="soft" width={202} align="center" shrink />
          <text text="购买后可领" kind="note" color="soft" width={282} align="center" shrink />
        </row>
        <scroll name="panelLevels" x={0} y={232} width={WIDE} height={434}>
          <template name="itemLevel">
            <row ground="row" width={WIDE} height={108} gap={16} padding={[8, 20, 12, 20]} layer="ItemBg">
              <text name="txtLevel" size={36} bold width={72} align="center" sample="100" layer="ItemText" />
              <Share name="Free" width={80} />
              <Share name="Paid" width={160} />
            </row>
          </template>
        </scroll>
        <row y={676} width={WIDE} gap={16} justify="center">
          <row name="boxBonus" width={230} gap={8} justify="end">
            <text text="购买立得" color="soft" />
            <picture name="imgBonus" width={44} height={44} />
            <text name="txtBonus" bold width={70} shrink />
          </row>
          <pay name="pay" />
          <box width={230} />
        </row>
      </box>
    </page>,
  ),
  scene(
    'yuying/tequan/godfund/GodFundPanel',
    <page on="dialog" width={WIDE} height={760}>
      <box width={WIDE} height={760}>
        <Banner src="events/fund171.jpg" title="大神相助" x={0} y={0} width={WIDE} />
        <scroll name="panelLevels" x={0} y={200} width={WIDE} height={464}>
          <template name="itemLevel">
            <row ground="row" width={WIDE} height={112} gap={16} padding={[8, 20, 12, 20]} layer="ItemBg">
              <rewards name="rewards" width={84} size={84} layer="ItemRewards" />
              <column fill align="start" gap={6} layer="ItemText">
                <text name="txtDesc" bold width={330} shrink />
                <text name="txtProgress" kind="note" width={330} />
              </column>
              <box width={136} height={76}>
                <text
                  name="txtHint"
                  size={22}
                  color="soft"
                  width={136}
                  align="center"
                  text="购买后可领"
                  shrink
                  layer="ItemText"
                />
                <claim name="claim" layer="ItemButton" />
              </box>
            </row>
          </template>
        </scroll>
        <row y={676} width={WIDE} gap={16} justify="center">
          <text name="txtNote" color="soft" width={230} align="right" text="一次购买，逐级领取" shrink />
          <pay name="pay" />
          <box width={230} />
        </row>
      </box>
    </page>,
  ),
];
