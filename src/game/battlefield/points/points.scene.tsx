/*
 * Lays out two views: one for a single point with its enemies, army and rewards, and one for
 * choosing several points for quick battles. Each scene carries the path that its panel passes to
 * view. The names of the nodes are what the panel reads from its ui, so a name has to change on
 * both sides at once. In the list of the second view, the layers bear the names of the panel's
 * drawing functions.
 */
import { scene } from '#scene';

/**
 * The sheet is 720 wide and has a padding of 24 on the left and on the right, which leaves 720 -
 * 48 = 672 for the rows.
 */
const WIDE = 672;

/**
 * The buttons to fight and for a quick battle lie in the same place, which works because the panel
 * shows at most one of them. The rewards grid, 600 wide at scale 0.8, covers 480 of the 644 in its
 * scroll area until the panel places it by its content. In the second view four cells fit side by
 * side: 4 * 146 and three gaps of 6 make 602 of 606. The icon has no layer of its own and is drawn
 * with ItemBg1, the layer of the box around it.
 */
export default [
  scene(
    'battlefield/BattlefieldMonsterPanel',
    <page mouseThrough>
      <box x={0} y={0} width={720} height={1} mouseThrough />
      <box name="boxTop" x={0} y={0} width={720} height={1} mouseThrough />
      <box name="boxBottom" x={0} bottom={0} width={720} height={660} mouseThrough>
        <column ground="sheet" x={0} y={0} width={720} height={660} padding={[20, 24, 24, 24]} gap={12} mouseEnabled>
          <row width={WIDE} height={66} gap={12}>
            <button name="btnClose" src="common/btn_fanhui.png" />
            <text name="txtMonsterName" kind="title" width={230} sample="西凉校尉" shrink />
            <picture name="imgLeader" src="battlefield/leader.png" width={56} height={56} />
            <row fill />
            <power name="txtZDL" size={30} width={230} />
          </row>
          <row width={WIDE} height={250} gap={14}>
            <box ground="inset" width={180} height={250}>
              <figure name="boxRole" x={10} y={20} width={160} height={214} size={0.66} />
            </box>
            <column gap={10} align="start">
              <scroll horizontal name="enemyPanel" width={478} height={122}>
                <node type="LineGrids" name="enemy" x={0} y={2} width={470} height={138} scaleX={0.84} scaleY={0.84} />
              </scroll>
              <row ground="row" width={478} height={118} gap={16} padding={[8, 16, 12, 14]}>
                <box width={92} height={92}>
                  <picture name="imgHead" width={92} height={92} />
                  <figure name="boxArmy" x={6} y={8} width={80} height={78} size={0.24} />
                </box>
                <column align="start" gap={6} fill>
                  <text name="txtArmyName" bold width={310} sample="县兵枪手" shrink />
                  <row gap={8}>
                    <text text="兵力" size={22} color="soft" width={80} shrink />
                    <text name="txtArmyCnt" size={24} bold width={160} sample="120" />
                  </row>
                </column>
              </row>
            </column>
          </row>
          <box ground="inset" width={WIDE} height={134}>
            <scroll horizontal name="rewardPanel" x={14} y={8} width={644} height={118}>
              <node type="LineGrids" name="rewards" x={2} y={4} width={600} height={138} scaleX={0.8} scaleY={0.8} />
            </scroll>
          </box>
          <box width={WIDE} height={96}>
            <row x={0} y={8} width={230} height={60} gap={8}>
              <text name="txtDesc" text="剩余次数" size={22} color="soft" width={110} shrink />
              <text name="txtCount" size={26} bold width={104} sample="无限制" shrink />
            </row>
            <button name="btnBattle" label="挑战" centerX={0} width={240} />
            <button name="btnQuick" kind="jade" label="速战" centerX={0} width={240} />
          </box>
        </column>
      </box>
    </page>,
  ),

  scene(
    'battlefield/BattlefieldQuickBattlePanel',
    <dialog title="速战" width={690}>
      <text text="选择要速战的据点，每次消耗一份战备粮草" kind="note" color="soft" width={600} align="center" shrink />
      <scroll name="listPanel" width={606} height={560} empty="还没有可以速战的据点">
        <template name="itemParent">
          <box ground="row" width={146} height={176} padding={0} layer="ItemBg1">
            <picture name="icon" x={18} y={14} width={110} height={110} />
            <picture name="imgMask" src="battlefield/chosen.png" x={14} y={10} width={118} height={118} layer="ItemBg2" />
            <picture name="imgSelect" src="battlefield/tick.png" x={92} y={82} width={44} height={44} layer="ItemBg2" />
            <rich name="desc" x={4} y={130} width={138} height={30} size={20} align="center" layer="ItemLabel" />
          </box>
        </template>
      </scroll>
      <row gap={24}>
        <button name="btnAll" kind="wood" label="全选" width={220} />
        <button name="btnQuick" label="速战" width={220} />
      </row>
    </dialog>,
  ),
];
