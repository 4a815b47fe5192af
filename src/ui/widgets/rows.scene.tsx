/*
 * Lays out the small rows and marks that lists and cards use, each exported under the path by
 * which a widget class asks for it with view. The name of a node is how that class reaches it, as
 * with timeText or txt0. The boxes of RatingItem and RareItem hold nothing but a size, since their
 * classes play an animation there.
 */
import { scene } from '#scene';

export default [
  scene(
    'chat/ChatListTimeItem',
    <box width={600} height={30}>
      <text name="timeText" kind="note" align="center" centerX={0} color="soft" stroke={0} sample="12:00" />
    </box>,
  ),
  scene(
    'billboard/BillboardTypeItem',
    <box width={150} height={48}>
      <button name="btnItem" src="ui/subtab.png" sizeGrid="0,24,0,24" states={2} x={0} y={0} width={150} height={48} />
      <text name="txt0" width={130} align="center" bold shrink />
    </box>,
  ),
  scene(
    'yuying/welfare/WonderfulWelfareItem',
    <box width={168} height={54}>
      <button name="btn" src="ui/tab.png" sizeGrid="20,22,8,22" states={2} x={0} y={0} width={168} height={54} />
      <box name="boxAni" x={0} y={0} width={16} height={64} />
      <text name="itemName" x={32} width={130} align="center" bold shrink stroke={0} />
      <dot right={0} />
    </box>,
  ),
  scene('component/RatingItem', <box width={120} height={200} />),
  scene('component/RareItem', <box width={60} height={40} />),
  scene('expedition/ExpeditionGiftItem', <picture src="seventarget/img_chest10.png" />),
];
