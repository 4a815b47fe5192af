/*
 * Lays out the dialogs that open around the river: choosing a ship to send, the luck of the day,
 * friends as guards, ships to intercept, the details of one ship, the log, the rankings and the
 * privileges. Rows of the two longer lists are scenes of their own, which the lists take by their
 * type string, so the two spellings must agree. Values such as counts, names and rewards are left
 * blank or hold a placeholder until they are filled in by name. The arena lends the mark of a
 * chosen row and the ranking table.
 */
import { scene } from '#scene';
import { Chosen, Standings } from '../arena/parts';

/**
 * The inner width of the wide dialogs: 704 less a padding of 26 on both sides. Rows place their
 * parts by fixed x against it, so a change has to be carried through by hand: in the kinds the
 * send button ends at 478 + 140 = 618, and in the ships to intercept the picture ends at 492 + 150
 * = 642, just 10 short of the edge. The log has a padding of 36 and its own width of 624, and does
 * not use this.
 */
const WIDE = 652;

/**
 * Later parts of a row lie above earlier ones, which decides who gets a press. In the friend's row
 * the rewards take no mouse, so a press there reaches imgRow. In the row of a ship to intercept,
 * spot comes last and covers the name and power, from x 130 to 320, as a press area of its own.
 * Chosen has to be given the height of its row, 140 or 134, or the mark would not fit it. The six
 * places of the line-up take 6 * 91 + 5 * 6 = 576 of the 600 above them, and are named hero1 to
 * hero6.
 */
export default [
  scene(
    'ship/TransportListPanel',
    <dialog title="运输" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <row width={WIDE} justify="between">
        <row ground="pill" width={430} height={44} gap={6}>
          <text text="今日可运输：" size={20} width={130} shrink />
          <text name="txtCount" size={20} bold width={244} shrink />
        </row>
        <money type="ZUANSHI" />
      </row>
      <scroll name="panelKinds" height={740}>
        <template name="itemKind">
          <box width={WIDE} height={140} layer="ItemImage">
            <picture
              name="imgBg"
              src="ship/bg_ship1.png"
              sizeGrid="24,24,28,24"
              x={0}
              y={0}
              width={WIDE}
              height={140}
              layer="ItemImage"
            />
            <picture name="imgShip" src="ship/frame_ship1.png" x={14} y={4} width={160} height={110} layer="ItemImage" />
            <picture name="imgMark" src="ship/cy_jiaobiao_1.png" x={4} y={2} width={52} height={52} layer="ItemImage" />
            <text
              name="txtName"
              size={24}
              bold
              outlined
              stroke={5}
              x={14}
              y={102}
              width={160}
              align="center"
              shrink
              layer="ItemLabel"
            />
            <text name="txtTime" size={20} color="soft" x={462} y={20} width={172} align="center" shrink layer="ItemLabel" />
            <rewards name="rewards" x={190} y={33} width={264} height={77} mouseThrough layer="ItemRewards" />
            <button name="btnSend" small kind="red" label="0" x={478} y={52} width={140} layer="ItemBtn">
              <picture name="imgCost" src="equipment/102.png" x={10} y={12} width={36} height={36} />
            </button>
          </box>
        </template>
      </scroll>
    </dialog>,
  ),

  scene(
    'ship/ShipLuckyPanel',
    <dialog title="今日运势" width={560} gap={14}>
      <text text="完好抵达的船只，货物额外增加" kind="note" width={470} align="center" shrink />
      <row ground="inset" width={300} height={100} justify="center">
        <text name="txtLucky" size={52} bold color="jade" width={260} align="center" sample="20%" />
      </row>
    </dialog>,
  ),

  scene(
    'ship/TransportSupportPanel',
    <dialog title="好友助阵" width={704} padding={[64, 26, 36, 26]} gap={16}>
      <list name="panelFriends" width={WIDE} height={720} gap={8} empty="暂无好友">
        <node type="ship/TransportSupportItem" />
      </list>
      <actions>
        <button name="btnOk" label="确认" />
      </actions>
    </dialog>,
  ),

  scene(
    'ship/TransportSupportItem',
    <box width={WIDE} height={140}>
      <box ground="row" name="imgRow" x={0} y={0} width={WIDE} height={140} padding={0} mouseEnabled>
        <text name="txtName" size={24} bold x={138} y={12} width={290} shrink />
        <power name="txtPower" x={440} y={14} width={190} />
        <text name="txtBusy" text="好友运输中" size={20} color="red" x={520} y={76} width={116} align="right" shrink />
        <rewards name="rewards" x={138} y={52} width={390} height={70} mouseEnabled={false} />
      </box>
      <head name="head" x={16} y={16} />
      <Chosen height={140} />
    </box>,
  ),

  scene(
    'ship/ShipPlayerListPanel',
    <dialog title="拦截" width={704} padding={[64, 26, 36, 26]} gap={16}>
      <row width={640} gap={8} justify="center">
        <text text="今日可拦截：" size={22} color="soft" width={200} align="right" shrink />
        <text name="txtCount" size={26} bold width={100} />
      </row>
      <list name="panelShips" width={WIDE} height={720} gap={8} empty="暂无可拦截的船只">
        <node type="ship/ShipPlayerListItem" />
      </list>
      <actions>
        <button name="btnRefresh" kind="wood" label="刷新" />
        <button name="btnLanjie" label="拦截" />
      </actions>
    </dialog>,
  ),

  scene(
    'ship/ShipPlayerListItem',
    <box width={WIDE} height={134}>
      <box ground="row" name="imgRow" x={0} y={0} width={WIDE} height={134} padding={0} mouseEnabled>
        <picture name="imgShip" src="ship/frame_ship1.png" x={492} y={12} width={150} height={103} />
        <text name="txtName" size={24} bold x={136} y={16} width={178} shrink />
        <power name="txtPower" x={136} y={56} width={170} />
      </box>
      <head name="head" x={16} y={14} />
      <Chosen height={134} />
      <rewards name="rewards" x={322} y={28} width={168} height={72} mouseThrough />
      <box name="spot" x={130} y={20} width={190} height={90} mouseEnabled />
    </box>,
  ),

  scene(
    'ship/ShipInfoPanel',
    <dialog title="船只详情" gap={14}>
      <box width={600} height={220}>
        <picture src="ship/cy_wanjiachuan.jpg" x={0} y={0} width={600} height={220} />
        <picture name="imgShip" src="ship/frame_ship1.png" centerX={0} y={36} width={240} height={165} />
        <row ground="pill" x={12} y={10} width={340} height={40} />
        <text name="txtOwner" size={22} bold outlined x={32} y={16} />
        <text name="txtKind" size={22} bold outlined color="#fff283" x={140} y={16} />
      </box>
      <row width={600} gap={16}>
        <head name="head" />
        <column align="start" gap={6} fill>
          <text name="txtName" size={24} bold width={230} shrink />
          <power name="txtPower" width={200} />
        </column>
        <column gap={4}>
          <text text="拦截可得" size={20} color="soft" />
          <rewards name="rewards" width={230} height={76} align="right" />
        </column>
      </row>
      <heading text="护航阵容" />
      <row gap={6}>
        {[1, 2, 3, 4, 5, 6].map(place => (
          <box width={91} height={116}>
            <picture src="grid/image_gridBgKong.png" x={0} y={0} width={91} height={91} />
            <node type="grid/HeroRankItem" name={`hero${place}`} x={0} y={0} scaleX={0.82} scaleY={0.82} />
          </box>
        ))}
      </row>
      <text name="txtCount" kind="note" color="soft" width={400} align="center" shrink />
      <actions>
        <button name="btnLanjie" kind="red" label="拦截" />
      </actions>
    </dialog>,
  ),

  scene(
    'ship/ShipLogPanel',
    <dialog title="日志" width={704} padding={[68, 36, 40, 36]}>
      <log name="panelLog" width={624} height={720} empty="暂无动态" />
    </dialog>,
  ),

  scene(
    'ship/ShipRankRewardPanel',
    <dialog title="运输排行" width={704} padding={[64, 26, 36, 26]} gap={14}>
      <tabs name="tab" kind="subtab" labels="运输排行,拦截排行,运输奖励,拦截奖励" />
      <Standings />
    </dialog>,
  ),

  scene(
    'ship/ShipTeQuanPanel',
    <dialog title="漕运特权" width={640} gap={20}>
      <picture src="ship/privilege.png" width={540} height={180} />
      <list name="list" width={540} rows={3} gap={10}>
        <row ground="row" width={540} height={84} gap={16}>
          <text name="txtName" size={24} bold color="gold" width={110} shrink />
          <text name="txtDesc" size={22} width={370} shrink />
        </row>
      </list>
      <actions>
        <button name="btnGo" kind="gold" label="去激活" />
      </actions>
    </dialog>,
  ),
];
