/*
 * Lays out the expedition map, its ships and islands, and the dialogs that open from it. The first
 * argument of each `scene` is the name that a class passes to `view`, and the `name` of a node is
 * the property by which that class reaches it. A renamed node therefore needs the same change in
 * the class. The map places the ships and islands as nodes of their own types, numbered from 1,
 * and the panel fills them when the server has answered.
 */
import { scene } from '#scene';
import { FLEETS, opening } from '../estate';
import { Foes, Players } from '../parts';

/**
 * Width kept for each ship. The ship node is 160 wide, so 8 stay free between neighbours. Four
 * ships take 672 of the 720 across the page; a fifth would need 840.
 */
const SHIP = 168;
/** Ships lie beside one another in rows of four and three. */
const rows = [4, 3, 3];
/**
 * Each row is centred. Four ships start at (720 - 672) / 2 = 24 and stand at 24, 192, 360 and 528;
 * three start at 108 and stand at 108, 276 and 444. The rows lie at 0, 150 and 300, and with a
 * ship 134 high the last one ends at 434, the height of the box around them. There are ten
 * positions, of which the page uses the first `FLEETS`; the place in this list gives a ship its
 * number, so a new order would move the ships on the map.
 */
const ships = rows.flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => [(720 - count * SHIP) / 2 + i * SHIP, row * 150] as const),
);

/**
 * A caption over a row of islands. The nodes are called `own1`, `own2` and so on, without a gap,
 * because the panel looks for them by number and stops at the first that is missing. An island is
 * 150 wide, so four take 600 of the page before any gap, and five would no longer fit.
 */
const Places = ({ name, count, text }: { name: string; count: number; text: string }) => (
  <column gap={2}>
    <row ground="pill" width={210} height={34} justify="center" padding={[4, 12, 4, 12]}>
      <text text={text} size={20} bold width={180} align="center" shrink />
    </row>
    <row>
      {Array.from({ length: count }, (_, i) => (
        <node type="fief/FiefPlayerCity" name={`${name}${i + 1}`} />
      ))}
    </row>
  </column>
);

/**
 * Some sizes here are tied to code. The bars `imgHp` on the map are 220 wide for the chief and 96
 * for a ship, the same as `FULL_BAR` in their classes, which scale the width by the life left.
 * Boxes of 2 by 2, such as `boxWater` and `boxFire`, only mark the point at which an animation is
 * played. `imgCity` is anchored in its middle, so that an own island is mirrored on the spot when
 * its `scaleX` becomes -1. Parts with `visible={false}` stay hidden until their class has data to
 * show.
 */
export default [
  scene(
    'fief/FiefExpeditionPanel',
    <page>
      <picture src="fief/sea.jpg" x={0} y={0} />
      <column fill width={720}>
        <column width={720} height={92} padding={[0, 16, 6, 16]} justify="center">
          <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
          <text name="txtTitle" kind="title" text="远征" />
          <button name="btnBack" src="common/btn_fanhui.png" x={16} y={11} />
          <button name="btnHelp" src="common/btn_wenhao.png" right={16} y={17} />
        </column>
        <row width={720} height={62} justify="around">
          <money type="ZUANSHI" />
          <money type="JINBI" />
          <money type="ZILUOLAN" />
          <money type="HONGNI" />
        </row>
        <column fill width={720} gap={0} justify="around">
          <box width={400} height={170}>
            <box name="boxWater" centerX={0} y={420} width={2} height={2} mouseEnabled={false} />
            <box name="boxGlory" centerX={0} y={110} width={2} height={2} mouseEnabled={false} />
            <button name="btnBoss" src="fief/chief.png" centerX={0} y={0} width={190} height={130}>
              <dot name="imgRed" visible={false} />
            </button>
            <box name="boxHp" centerX={0} y={136} width={220} height={26} visible={false}>
              <bar name="imgHp" kind="red" x={0} y={0} width={220} height={26} />
            </box>
            <text name="txtHp" size={20} bold outlined centerX={0} y={137} width={100} align="center" />
            <row
              name="boxTime"
              ground="pill"
              x={296}
              y={40}
              width={190}
              height={38}
              gap={6}
              padding={[4, 12, 4, 12]}
              visible={false}
            >
              <picture src="fief/clock.png" width={28} height={28} />
              <text name="txtTime" size={20} bold width={120} sample="23时59分" shrink />
            </row>
          </box>
          <box width={720} height={434}>
            {ships.slice(0, FLEETS).map(([x, y], i) => (
              <node type="fief/FiefNpcCity" name={`CI_${i + 1}`} x={x} y={y} visible={false} />
            ))}
          </box>
          <Places name="own" count={opening.treasures.length} text="我的宝地" />
          <Places name="manor" count={opening.manors.length} text="征地战舫" />
        </column>
        <row ground="footbar" width={720} height={104} justify="around" padding={[16, 20, 16, 20]}>
          <button name="btnSweep" small kind="wood" label="扫荡流寇" width={230} />
          <button name="btnGet" small kind="jade" label="一键收取" width={230} />
        </row>
      </column>
    </page>,
  ),

  scene(
    'fief/FiefNpcCity',
    <box width={160} height={134} mouseEnabled>
      <box name="boxBoat" x={80} y={68} width={2} height={2} />
      <picture name="imgContent" src="fief/wreck.png" x={56} y={30} width={48} height={48} />
      <picture name="imgBox" src="fief/treasure.png" x={52} y={28} width={56} height={56} />
      <box name="boxHp" x={32} y={88} width={96} height={20}>
        <bar name="imgHp" kind="red" x={0} y={0} width={96} height={20} />
        <text name="txtHp" size={20} bold outlined stroke={3} centerX={0} y={-4} width={90} align="center" />
      </box>
      <box name="boxTime" x={0} y={108} width={160} height={24}>
        <text name="txtTime" size={20} bold outlined centerX={0} y={0} width={150} align="center" shrink />
      </box>
    </box>,
  ),

  scene(
    'fief/FiefPlayerCity',
    <box width={150} height={150} mouseEnabled>
      <picture name="imgCity" src="fief/island.png" x={2} y={12} anchorX={0.5} anchorY={0.5} />
      <picture name="imgLock" src="ui/lock.png" centerX={0} y={44} width={44} height={44} visible={false} />
      <box name="boxIcon" x={42} y={24} width={66} height={66} visible={false}>
        <box name="boxShine" x={33} y={36} width={2} height={2} mouseEnabled={false} />
        <picture name="imgChest" src="fief/treasure.png" x={3} y={3} width={60} height={60} />
        <picture name="imgSearch" src="fief/search.png" x={3} y={3} width={60} height={60} />
        <picture name="imgFight" src="fief/fight.png" x={3} y={3} width={60} height={60} />
        <dot name="imgRed" visible={false} />
      </box>
      <row ground="pill" x={2} y={112} width={146} height={34} justify="center" padding={[4, 8, 4, 8]}>
        <text name="txtState" size={20} bold width={130} align="center" sample="59分59秒" shrink />
      </row>
    </box>,
  ),

  scene(
    'fief/FiefEnemyPanel',
    <dialog title="水上流寇" gap={16}>
      <row width={600} justify="between">
        <text name="txtTime" kind="note" color="soft" width={260} sample="29分59秒后刷新" />
        <box name="boxBeaten" width={60} height={60}>
          <box name="boxFire" centerX={0} y={30} width={2} height={2} />
          <picture src="fief/wreck.png" width={56} height={56} />
        </box>
        <money name="money" type="ZILUOLAN" />
      </row>
      <Foes />
      <actions>
        <button name="btnSweep" kind="jade" label="扫荡" />
        <button name="btnFight" kind="red" label="战斗" />
      </actions>
    </dialog>,
  ),

  scene(
    'fief/FiefBossPanel',
    <dialog title="流寇首领" gap={16}>
      <row width={600} justify="between">
        <text name="txtTime" kind="note" color="soft" width={260} sample="23时59分后刷新" />
        <money name="money" type="ZILUOLAN" />
      </row>
      <row width={600} ground="inset" gap={20}>
        <cell name="boss" />
        <column align="start" gap={10}>
          <text name="txtName" kind="heading" width={370} shrink />
          <box width={370} height={30}>
            <bar name="imgHp" kind="red" x={0} y={0} width={370} height={30} />
            <text name="txtHp" size={20} bold outlined centerX={0} y={2} width={200} align="center" />
          </box>
          <text name="txtCnt" kind="note" width={370} shrink />
        </column>
      </row>
      <heading text="可获奖励" />
      <rewards name="rewards" width={600} height={96} align="center" />
      <row gap={14}>
        <button name="btnHelp" small kind="wood" label="好友助战" width={260} />
        <text name="txtHelp" size={22} bold width={70} sample="(3/3)" />
      </row>
      <actions>
        <button name="btnSweep" kind="jade" label="扫荡" />
        <button name="btnFight" kind="red" label="战斗" />
      </actions>
    </dialog>,
  ),

  scene(
    'fief/FiefHelpPanel',
    <dialog title="好友助战" width={704} padding={[64, 26, 36, 26]}>
      <Players label="助战" empty="暂无好友" height={660} />
    </dialog>,
  ),
];
