import { scene } from '#scene';

// Hangs in the street market, beside its signs.
export default scene(
  'shop/ShopPanel',
  <page on="plate" width={640} height={1000} gap={10}>
    <row width={640} height={150} gap={4} align="end">
      <picture src="shop/keeper.png" />
      <picture name="imgTalk" src="shop/talk.png" sizeGrid="24,24,24,40" width={476} height={96}>
        <rich name="txtTAlk" width={404} x={48} color="text" stroke={0} size={22} grows />
      </picture>
    </row>
    <box width={640} height={64}>
      <row name="boxStore" gap={10}>
        <button name="btnExchange" small kind="wood" label="兑换商店" width={206} />
        <button name="btnRunes" small kind="wood" label="符文商店" width={206} />
        <button name="btnMoney" small kind="wood" label="摇钱树" width={206}>
          <dot name="redMoney" right={-6} y={-8} visible={false} />
        </button>
      </row>
      <row name="boxTactics" gap={24}>
        <check name="btnAuto" label="自动购买" />
        <button name="btnList" small kind="wood" label="购买清单" width={206} />
      </row>
    </box>
    <shelves name="scroll" fill />
    <row ground="plate" width={640} height={92} gap={16}>
      <column name="boxTime" align="start" gap={2} width={180}>
        <text text="自动刷新" size={20} color="#e0c796" />
        <text name="txtTime" bold sample="00:00:00" />
      </column>
      <box fill height={50}>
        <row name="free" gap={8} right={0}>
          <text text="免费" color="#8fe0ae" bold />
          <text name="txtCnt" sample="(3/3)" />
        </row>
        <row name="noFree" gap={8} right={0}>
          <picture name="spZuanshi" width={36} height={36} />
          <text name="txtCost" bold sample="200" />
          <text name="txtRefreshCnt" sample="(10/10)" />
        </row>
      </box>
      <button name="btnRefresh" small label="刷新" />
    </row>
  </page>,
);
