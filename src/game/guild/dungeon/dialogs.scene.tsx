/*
 * Lays out four dialogs for the dungeon and the gate, each under the path that a panel passes to
 * `view`. The element names are what ties the two sides together: panel code reaches them as
 * `ui.btnFight` or `ui.rewardsKill`, so a name changed here must change there as well. Rows that
 * differ only in a label or a number are made by mapping over a short array, and the guardian's
 * picture, figure and life bar come from the `Guardian` component. No clicks are handled here;
 * that is left to the panels.
 */
import { scene } from '#scene';
import { Guardian } from './guardian';

/** Words on a picture. */
const outlined = { bold: true, color: 'cream', stroke: 4, strokeColor: 'ink', align: 'center', shrink: true } as const;

/**
 * Some names are built, so a search for them finds nothing: place 2 gives `txtRank2` beside
 * `frame_dengji2.png`, and the reward strips take `rewardsFight` and `rewardsKill` from the array
 * of pairs. `imgDead` starts hidden and shows only when code turns it on. The life bar and its
 * text share a box and a width of 372, which keeps the words centred on the full bar however short
 * the red part is. `FamilyFubenRewardDialog` hands `panelTiers` to `rapidList`. `Guardian`
 * supplies the four parts that `showGuardian` fills, so the gate dialog must keep it.
 */
export default [
  scene(
    'familyFuben/FamilyFubenPanel',
    <dialog title="联盟副本" width={690} help="btnHelp" gap={16}>
      <box width={606} height={560}>
        <picture src="familyFuben/BG_fuben.png" x={0} y={0} width={606} height={560} />
        <figure name="figure" x={153} y={190} width={300} height={290} size={0.95} />
        <row name="imgDead" ground="plate" x={178} y={250} width={250} height={64} justify="center" visible={false}>
          <text text="首领已被击败" size={28} bold color="cream" width={200} align="center" shrink />
        </row>
        <cell name="head" x={16} y={16} scaleX={0.9} scaleY={0.9} />
        <text name="txtBoss" {...outlined} size={26} x={130} y={18} width={346} />
        <box x={117} y={62} width={372} height={28}>
          <bar name="imgHp" kind="red" x={0} y={0} width={372} height={28} />
          <text name="txtHp" {...outlined} size={20} stroke={3} width={372} />
        </box>
        <row ground="pill" x={213} y={98} width={180} height={44} justify="center" padding={0}>
          <power name="txtPower" width={130} />
        </row>
        <column x={398} y={392} width={196} gap={2} ground="plate" padding={[8, 14, 8, 14]} align="start">
          {[1, 2, 3].map(place => (
            <row gap={8}>
              <picture src={`billboard/frame_dengji${place}.png`} width={36} height={36} />
              <text name={`txtRank${place}`} size={20} width={120} shrink />
            </row>
          ))}
        </column>
        <button name="btnRank" small kind="wood" label="伤害排行" x={16} y={420} width={150} />
        <button name="btnReward" small kind="jade" label="奖励" x={16} y={488} width={150} />
      </box>
      <row ground="inset" width={606} gap={14}>
        <text text="击杀奖励" color="soft" width={116} shrink />
        <rewards name="rewards" fill align="left" />
      </row>
      <column name="boxFight" gap={12}>
        <row gap={10}>
          <text text="剩余次数：" color="soft" width={124} align="right" shrink />
          <text name="txtLeft" bold width={70} sample="12/12" />
          <button name="btnAdd" src="ui/add.png" />
        </row>
        <button name="btnFight" label="免费挑战" />
      </column>
    </dialog>,
  ),
  scene(
    'familyFuben/FamilyFubenRewardDialog',
    <dialog title="副本奖励" width={690}>
      <scroll name="panelTiers" height={560} empty="暂无奖励">
        <template name="itemTier">
          <tier />
        </template>
      </scroll>
      {[
        ['参与奖励', 'rewardsFight'],
        ['最后一击', 'rewardsKill'],
      ].map(([label, name]) => (
        <row ground="inset" width={606} gap={14}>
          <text text={label} color="soft" width={116} shrink />
          <rewards name={name} fill align="left" />
        </row>
      ))}
    </dialog>,
  ),
  scene(
    'familyFuben/FamilyDamageRankDialog',
    <dialog title="伤害排行" width={716} padding={[64, 33, 36, 33]}>
      <scroll name="panelRanks" height={680} empty="暂无排名">
        <template name="itemRank">
          <player ranked lines="txtName,txtDamage">
            <rewards name="rewards" width={200} align="right" />
          </player>
        </template>
      </scroll>
      <row gap={10}>
        <text text="我的排名" color="soft" width={110} align="right" shrink />
        <text name="txtOwnRank" bold width={110} sample="未上榜" />
      </row>
      <player whose="Own" own lines="txtName,txtDamage">
        <rewards name="rewardsOwn" width={200} align="right" />
      </player>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjMenshenDialog',
    <dialog title="守门将">
      <Guardian src="familyMj/gate.png" />
      <row ground="inset" width={576} gap={14}>
        <text text="挑战奖励" color="soft" width={116} shrink />
        <rewards name="rewards" fill align="left" />
      </row>
      <actions>
        <button name="btnFight" label="挑战" />
      </actions>
    </dialog>,
  ),
];
