/*
 * Lays out the share market, the ranking dialog and the two kinds of row in its lists. Small
 * components repeat a block for the three countries and put the country's number at the end of the
 * node names, which is how code finds the parts of one country. Nodes that depend on the state of
 * the market start hidden and wait for code to show them.
 */
import { scene } from '#scene';

/**
 * The order follows the country ids 1 to 3, so a component reads the entry at index - 1.
 */
const names = ['吴国', '蜀国', '魏国'];

/**
 * The index starts at 1: it names the nodes, as in boxCountry1, and picks the icons 530 to 532.
 * The frame for the chosen country begins at -4 and is 8 larger in both directions, so it stands
 * out by 4 on each side of the plate.
 */
const Country = ({ index }: { index: number }) => (
  <box name={`boxCountry${index}`} width={204} height={84} mouseEnabled>
    <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={204} height={84} />
    <picture
      name={`imgChosen${index}`}
      src="ui/chosen.png"
      sizeGrid="24,24,24,24"
      x={-4}
      y={-4}
      width={212}
      height={92}
      visible={false}
    />
    <picture src={`equipment/${529 + index}.png`} x={16} y={10} width={64} height={64} />
    <text name={`txtCountry${index}`} text={names[index - 1]} size={26} bold x={88} y={24} width={108} shrink />
    <text name={`txtTab${index}`} size={22} color="#ffe27a" x={88} y={46} width={108} shrink sample="123.4万" />
  </box>
);

/**
 * The head and the quotes share these widths, which keeps the numbers under their titles. Together
 * they take 574, and four gaps of 6 make 598, which fits the row of 620.
 */
const columns = [110, 132, 90, 132, 110];
/**
 * The first title is empty because the names of the countries stand below it. Another title needs
 * another width in columns and another node in Quote.
 */
const Head = () => (
  <row width={620} gap={6}>
    {['', '现价', '持有', '均价', '盈亏'].map((text, i) => (
      <text text={text} size={22} color="#e0c796" width={columns[i]} align="center" shrink />
    ))}
  </row>
);
/**
 * The name takes the first column, so the four values start at columns[i + 1]. Their nodes are
 * called txtPrice1, txtHeld1 and so on, and the order of the names must match the titles in Head.
 */
const Quote = ({ index }: { index: number }) => (
  <row width={620} height={44} gap={6}>
    <text text={names[index - 1]} bold width={columns[0]} align="center" shrink />
    {['txtPrice', 'txtHeld', 'txtAverage', 'txtProfit'].map((name, i) => (
      <text name={name + index} width={columns[i + 1]} align="center" shrink sample="123.4万" />
    ))}
  </row>
);

/**
 * The sizes depend on one another: three plates of 204 with two gaps of 14 fill the width of 640,
 * and two buttons of 169 with a gap of 12 fill their box of 350. The marquee starts at x 600, the
 * right edge of its clipped box, and so out of sight. In the ranking, the player's own row has the
 * same part names as StockRankItem, which lets one function fill both; boxRanking and boxRewards
 * share one place, of which the second starts hidden.
 */
export default [
  scene(
    'shop/StockPanel',
    <page on="plate" width={640} height={1000} gap={12}>
      <box name="boxAni" x={320} y={0} width={0} height={1000} />
      <box width={640} height={44} clip>
        <picture src="ui/pill.png" sizeGrid="0,30,0,30" x={0} y={0} width={640} height={44} />
        <box width={600} height={44} x={20} clip>
          <box name="boxMarquee" x={600} y={8} width={10} height={30}>
            <text name="txtMarquee" size={22} />
          </box>
        </box>
      </box>
      <row gap={14}>
        {[1, 2, 3].map(index => (
          <Country index={index} />
        ))}
      </row>
      <box width={640} height={330}>
        <picture src="streetmarket/chart.png" x={0} y={0} />
        <box name="boxChart" x={20} y={14} width={600} height={300} />
        <text name="txtPriceNow" bold color="#ffe27a" right={36} y={20} width={160} align="right" sample="123.4万" />
      </box>
      <column ground="plate" width={640} gap={2}>
        <Head />
        {[1, 2, 3].map(index => (
          <Quote index={index} />
        ))}
      </column>
      <row width={640} justify="between">
        <row gap={8} closes>
          <text text="仓储" size={22} color="#e0c796" />
          <text name="txtSum" bold width={110} sample="10/100" />
        </row>
        <row gap={8} closes>
          <text text="下次变价" size={22} color="#e0c796" />
          <text name="txtHour" bold width={74} align="center" shrink sample="24点" />
          <text name="txtLeft" size={22} width={110} sample="00:59:59" />
        </row>
      </row>
      <column fill justify="center">
        <text name="txtTips" size={22} color="#e0c796" width={620} align="center" lines={2} />
      </column>
      <row width={640} height={72} gap={14} justify="center">
        <button name="btnRank" small kind="wood" label="排行" width={110} />
        <box width={350} height={72}>
          <row gap={12} centerX={0} centerY={0}>
            <button name="btnOut" kind="jade" label="兑出" width={169} visible={false} />
            <button name="btnIn" label="兑入" width={169} visible={false} />
          </row>
          <text name="txtClosed" text="已经关市" bold centerX={0} centerY={0} visible={false} />
        </box>
        <box width={146} height={64}>
          <button name="btnCard" small kind="gold" label="办卡" width={146} x={0} y={4} />
          <text name="txtCard" text="已激活" bold color="#8fe0ae" width={146} align="center" centerY={0} visible={false} />
        </box>
      </row>
      <button name="btnHelp" src="common/btn_wenhao.png" x={12} y={160} />
    </page>,
  ),

  scene(
    'shop/StockRankPanel',
    <dialog title="钱庄排行" width={716} padding={[64, 33, 36, 33]} gap={12}>
      <tabs name="tab" labels="收益排行,排行奖励" />
      <box width={650} height={872}>
        <column name="boxRanking" fill gap={12}>
          <podium name="podium" />
          <list name="listRanks" width={650} height={425} gap={8} empty="暂无排名">
            <node type="shop/StockRankItem" />
          </list>
          <player own ranked lines="txtName,txtNote" width={650}>
            <text name="txtProfit" bold width={190} align="right" shrink />
          </player>
        </column>
        <column name="boxRewards" fill visible={false}>
          <list name="listRewards" width={650} fill gap={8}>
            <node type="shop/StockRewardItem" />
          </list>
        </column>
      </box>
    </dialog>,
  ),
  scene(
    'shop/StockRankItem',
    <player ranked lines="txtName,txtNote" width={650}>
      <text name="txtProfit" bold width={190} align="right" shrink />
    </player>,
  ),
  scene('shop/StockRewardItem', <tier width={650} />),
];
