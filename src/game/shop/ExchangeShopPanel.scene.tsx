import { scene } from '#scene';

export default scene(
  'commonpanel/ExchangeShopPanel',
  <dialog title="元宝商店" width={712} height={1100} padding={[60, 36, 34, 36]} gap={12} help="btnWenhao">
    <list name="tabList" horizontal width={640} height={54} gap={6}>
      <box width={140} height={54}>
        <button name="btnTab" src="ui/tab.png" sizeGrid="20,22,8,22" states={2} x={0} y={0} width={140} height={54} />
        <text name="txtTab" width={124} align="center" bold shrink stroke={0} />
      </box>
    </list>
    <row width={640} height={50} justify="end">
      <row name="moneyBox" ground="pill" width={210} height={46} padding={[0, 16, 0, 12]} gap={8}>
        <picture name="icon" width={36} height={36} />
        <text name="txtCnt" bold fill shrink />
      </row>
    </row>
    <shelves name="list" fill />
  </dialog>,
);
