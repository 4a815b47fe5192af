/*
 * Lays out the help dialog and the row used in it three times over: for the hero who has been
 * sent, for the player's own heroes and for those of friends. The code finds the parts by their
 * names, so a name changed here has to change in the panel or the row as well.
 */
import { scene } from '#scene';

/**
 * Width shared by rows, lists and tabs; the dialog is 90 wider, which leaves room for its frame.
 */
const WIDE = 600;

/**
 * Some parts lie on top of each other on purpose, and code shows one at a time: box1 or box2 by
 * the chosen tab, the sent hero or the nobody picture, the button or the sent mark. Rows are 130
 * high for own heroes and 150 for friends' heroes, whose extra line names the friend; the row's
 * code sets its background to the same two heights, so change both together.
 */
export default [
  scene(
    'battlefield/BattlefieldHelpPanel',
    <dialog title="助战" width={690}>
      <tabs name="btnType" labels="派遣,雇佣" width={WIDE} />
      <box width={WIDE} height={800}>
        <column name="box1" x={0} y={0} width={WIDE} height={800} gap={12}>
          <text text="派出一名武将为好友助战，次日带回谢礼" kind="note" color="soft" width={WIDE} align="center" shrink />
          <box width={WIDE} height={134}>
            <node type="battlefield/BattlefieldHelpItem" name="myItem" x={0} y={0} width={WIDE} height={150} visible={false} />
            <picture name="imgNo" src="battlefield/nobody.png" x={0} y={0} width={WIDE} height={130} />
            <text name="txtNoHero" text="尚未派遣武将" bold color="soft" x={0} y={48} width={WIDE} align="center" shrink />
          </box>
          <list name="list1" width={WIDE} fill gap={8} empty="没有可派遣的武将">
            <node type="battlefield/BattlefieldHelpItem" name="item" width={WIDE} height={130} />
          </list>
        </column>
        <column name="box2" x={0} y={0} width={WIDE} height={800} gap={12}>
          <row width={WIDE} justify="center" gap={10}>
            <text text="已雇佣" size={24} bold width={110} align="right" shrink />
            <text name="txtCnt" size={26} bold width={100} sample="1/2" />
          </row>
          <list name="listPanel2" width={WIDE} fill gap={8} empty="好友尚未派出武将">
            <node type="battlefield/BattlefieldHelpItem" name="item" width={WIDE} height={150} />
          </list>
        </column>
      </box>
    </dialog>,
  ),

  scene(
    'battlefield/BattlefieldHelpItem',
    <box width={WIDE} height={150}>
      <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={WIDE} height={150} />
      <cell name="cell" x={21} y={14} scaleX={0.9} scaleY={0.9} />
      <picture name="imgJob" x={138} y={20} width={34} height={34} />
      <text name="txtName" bold color="text" stroke={0} x={180} y={22} width={210} sample="铁无衣" shrink />
      <text text="战力" size={22} color="soft" stroke={0} x={140} y={62} width={64} shrink />
      <text name="txtZL" size={24} bold color="text" stroke={0} x={208} y={60} width={180} sample="12.3万" shrink />
      <text name="txtFriend" size={20} color="soft" stroke={0} x={140} y={100} width={260} shrink />
      <button name="btnSend" small label="派遣" x={420} y={40} width={160} />
      <picture name="imgSent" src="battlefield/state-away.png" x={452} y={38} width={96} height={40} />
      <text name="txtSent" text="助战中" size={20} bold outlined x={456} y={45} width={88} align="center" shrink />
    </box>,
  ),
];
