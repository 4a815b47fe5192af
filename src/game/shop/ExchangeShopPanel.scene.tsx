/*
 * Lays out the exchange shop and the two cells that its lists repeat: a tab for a shop and a place
 * for an article. The names are the handles by which the panel code reaches the nodes.
 */
import { scene } from '#scene';

/**
 * Three cells of 208 with two gaps of 8 fill the width of 640. The panel code counts in threes as
 * well, to show the board picture once a row, so a change of `columns` has to be made there too.
 */
export default [
  scene(
    'commonpanel/ExchangeShopPanel',
    <dialog title="元宝商店" width={712} height={1100} padding={[60, 36, 34, 36]} gap={12} help="btnWenhao">
      <list name="tabList" horizontal width={640} height={54} gap={6}>
        <node type="shop/ExchangeShopItem" />
      </list>
      <row width={640} height={50} justify="end">
        <row name="moneyBox" ground="pill" width={210} height={46} padding={[0, 16, 0, 12]} gap={8}>
          <picture name="icon" width={36} height={36} />
          <text name="txtCnt" bold fill shrink />
        </row>
      </row>
      <list name="list" columns={3} gap={8} width={640} empty="暂无商品" fill>
        <node type="shop/ShopGrid1" />
      </list>
    </dialog>,
  ),

  scene(
    'shop/ExchangeShopItem',
    <box width={140} height={54}>
      <button name="btnTab" src="ui/tab.png" sizeGrid="20,22,8,22" states={2} x={0} y={0} width={140} height={54} />
      <text name="txtTab" width={124} align="center" bold shrink stroke={0} />
    </box>,
  ),

  scene(
    'shop/ShopGrid1',
    <box width={208} height={250}>
      <picture name="bgImage" src="shop/image_huawen.png" x={0} y={226} />
      <goods name="goods" x={0} y={0} />
    </box>,
  ),
];
