/*
 * Lays out four windows around the fights of a cave: the enemy before a fight, the choice of a
 * team, helpers who can be invited, and the victory. They hold no logic; texts, pictures and lists
 * are named and left to be filled. `Helper` draws one card and puts its index into the names, so
 * the second card holds `box2`, `hero2`, `txtZL2` and `btnCheck2`, and the cards can be told
 * apart.
 */
import { scene } from '#scene';

/** Somebody who offers his help. */
const Helper = ({ index }: { index: number }) => (
  <box name={`box${index}`} width={270} height={168}>
    <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={270} height={168} />
    <cell name={`hero${index}`} x={18} y={22} />
    <text text="战力" size={20} color="soft" x={146} y={24} width={110} shrink />
    <text name={`txtZL${index}`} size={24} bold x={146} y={50} width={112} shrink sample="12.3万" />
    <button name={`btnCheck${index}`} small kind="wood" label="查看" x={142} y={92} width={112} />
  </box>
);

/**
 * Some sizes depend on each other here. The enemy's rank is 112 wide under a picture of 92, so it
 * starts at -10 to stay centred, reaching 10 beyond both sides. The grid of enemies is scaled by
 * 0.86, which brings its width of 600 down to 516. Two helper cards and the gap take 270 + 16 +
 * 270 = 556 in a window of 680. The victory window turns its close button off, which leaves the
 * choice between staying and leaving to its two buttons.
 */
export default [
  scene(
    'cave/CaveMonsterDialog',
    <dialog title="敌军小兵" width={690}>
      <row gap={20} height={116}>
        <box width={92} height={116}>
          <picture name="fontType" x={0} y={0} width={92} height={92} />
          <text name="txtType" size={24} bold outlined x={-10} y={82} width={112} align="center" shrink sample="首领" />
        </box>
        <column align="start" gap={8}>
          <text text="敌军战力" kind="note" color="soft" width={220} shrink />
          <power name="txtZdl" size={30} width={300} />
        </column>
      </row>
      <text name="txtDes" lines={3} width={590} align="center" leading={6} />
      <box name="box" width={606} height={140}>
        <node type="LineGrids" name="gridsEnemy" x={0} y={4} width={600} height={138} scaleX={0.86} scaleY={0.86} />
      </box>
      <row name="boxPass" justify="center" height={56}>
        <check name="btnPass" label="快速战斗" width={200} />
      </row>
      <button name="btnFight" label="挑战" width={260} />
    </dialog>,
  ),

  scene(
    'cave/CaveTeamDialog',
    <dialog title="队伍" width={690}>
      <tabs name="tabJob" kind="subtab" labels="全部,弓,枪,骑,盾" width={606} />
      <scroll name="scroll" width={606} height={640} empty="没有可战的武将" />
    </dialog>,
  ),

  scene(
    'cave/CaveHelpHeroDialog',
    <dialog title="侠义之士" width={680}>
      <rich name="txtDes" width={580} height={112} size={20} leading={8} />
      <grid columns={2} gap={16}>
        {[1, 2, 3, 4].map(index => (
          <Helper index={index} />
        ))}
      </grid>
      <button name="btnFight" label="邀请" width={260} />
    </dialog>,
  ),

  scene(
    'cave/CaveEndDialog',
    <dialog title="战役告捷" close={false} width={600}>
      <picture src="cave/victory.png" width={500} height={180} />
      <text name="txtDes1" kind="heading" width={500} align="center" shrink />
      <text name="txtDes2" size={34} bold color="red" width={500} align="center" shrink sample="温酒斩华雄" />
      <text text="可以离开，也可以留下寻找遗漏的奇遇" kind="note" color="soft" width={500} align="center" shrink />
      <row gap={24}>
        <button name="btnState" kind="wood" label="留下" width={220} />
        <button name="btnOut" label="离开" width={220} />
      </row>
    </dialog>,
  ),
];
