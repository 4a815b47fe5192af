/*
 * Lays out the dialogs of the relic events as named scenes, without any behaviour. A panel class
 * picks its scene by the path given to view() and reaches the parts by name through its ui, so a
 * name here and its use in the class must change together. Texts and pictures given here are
 * starting values; the panels overwrite several of them when they open, such as the statue and its
 * verse. Parts that exclude each other are laid out together, and the panel hides what does not
 * apply. Prizes is shared by the dialogs that show what can be won.
 */
import { scene } from '#scene';
import { Guardian } from '../../guild/dungeon/guardian';
import { Ranking } from '../../ranking/parts';

/** What is to be won. */
const Prizes = () => (
  <row ground="inset" width={576} gap={14}>
    <text text="奖励" color="soft" width={90} shrink />
    <rewards name="rewards" fill align="left" />
  </row>
);

/**
 * In MonsterDialog the number i runs from 1, so the lookups use i - 1: figure1 stands at x 188, y
 * 80, between and a little below figure2 at 26 and figure3 at 350. The class fills exactly these
 * three names. In FamilyMjSelectEvent btnFight and btnCall lie in one box on the same spot, which
 * works because exactly one of them is made visible. In the help list imgFrame comes first in its
 * row and is pinned to all four sides, so it serves as the ground behind the other parts.
 */
export default [
  scene(
    'familyMj/MonsterDialog',
    <dialog title="遗迹之敌">
      <box width={576} height={300}>
        <picture src="familyMj/den.png" x={0} y={0} width={576} height={300} />
        {[1, 2, 3].map(i => (
          <figure name={`figure${i}`} x={[188, 26, 350][i - 1]} y={[80, 52, 52][i - 1]} width={200} height={200} size={0.62} />
        ))}
      </box>
      <column ground="inset" width={576} height={128} justify="start">
        <rewards name="monsters" width={544} size={80} align="center" />
      </column>
      <Prizes />
      <actions>
        <button name="btnHelp" kind="wood" label="请盟友出战" />
        <button name="btnFight" label="挑战" />
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjSelectEvent',
    <dialog title="守卫雕像">
      <box width={576} height={480}>
        <picture name="imgStatue" src="familyMj/statue1.png" x={0} y={0} width={576} height={480} />
        <amount name="tokens" x={410} y={14} />
        <row ground="pill" x={78} y={420} width={420} height={48} justify="center">
          <text name="txtVerse" bold color="cream" fill align="center" shrink />
        </row>
      </box>
      <row closes gap={8}>
        <text text="直接战胜需要" color="soft" />
        <picture name="imgToken" width={40} height={40} />
        <text name="txtNeed" bold sample="20" />
      </row>
      <actions>
        <button name="btnWin" kind="jade" label="直接战胜" />
        <box>
          <button name="btnFight" label="挑战雕像" />
          <button name="btnCall" label="召集武将" />
        </box>
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjMonsterInfo',
    <dialog title="守卫雕像">
      <Guardian src="familyMj/ruins.png" />
      <Prizes />
      <text name="txtNote" kind="note" text="援助盟友，不会伤及您的遗迹队伍" width={576} align="center" shrink />
      <text name="txtLeft" bold width={576} align="center" sample="剩余助战次数：3" />
      <box width={576}>
        <row centerX={0} gap={24} closes>
          <button name="btnHelp" kind="wood" label="求助盟友">
            <text name="txtTime" size={20} outlined stroke={3} y={62} width={180} align="center" />
          </button>
          <button name="btnFight" label="挑战" />
        </row>
      </box>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjAssistPanel',
    <dialog title="盟友求助" width={716} padding={[64, 33, 36, 33]}>
      <scroll name="panelHelps" height={860} width={640} empty="暂无盟友求助">
        <template name="itemHelp">
          <row height={142} gap={12} padding={[10, 18, 14, 16]} layer="ItemBg">
            <picture
              name="imgFrame"
              src="familyMj/gh_frame_kuang01.png"
              sizeGrid="24,24,28,24"
              x={0}
              y={0}
              right={0}
              bottom={0}
            />
            <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />
            <column fill align="start" gap={6} layer="ItemText">
              <text name="txtName" bold shrink />
              <text name="txtWish" size={22} shrink />
              <text name="txtTime" size={20} shrink />
            </column>
            <picture name="imgKind" src="familyMj/gh_icon_tiaozhan.png" width={60} height={60} layer="ItemText" />
            <cell name="wanted" scaleX={0.84} scaleY={0.84} layer="ItemCell" />
            <button name="btnHelp" small kind="jade" label="援助" width={120} layer="ItemButton" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjAssistMember',
    <dialog title="请盟友出战" width={690}>
      <text kind="note" text="每位盟友可为您出战一次" width={606} align="center" shrink />
      <scroll name="panelMembers" height={760} width={606} empty="暂无盟友在列">
        <template name="itemMember">
          <player lines="txtName,txtLv">
            <text name="txtCount" bold width={60} align="center" />
            <button name="btnFight" small label="出战" width={130} />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjHeroAssistDialog',
    <dialog title="支援武将" width={716} padding={[64, 33, 36, 33]}>
      <row ground="inset" width={640} gap={14}>
        <text text="支援奖励" color="soft" width={116} shrink />
        <rewards name="rewards" fill align="left" />
      </row>
      <scroll name="panelHeroes" height={640} width={640} empty="没有符合条件的武将" />
      <text kind="note" text="武将仅用于帮助完成收集，不会消耗" width={640} align="center" shrink />
      <actions>
        <button name="btnSure" kind="jade" label="支援" />
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjHeroCollect',
    <dialog title="召集武将" help="btnRule">
      <text kind="note" text="集齐雕像所求的武将，即可不战而胜" width={576} align="center" shrink />
      <box name="boxSlots" width={576} height={226} />
      <Prizes />
      <actions>
        <button name="btnSure" label="确认" />
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/SeekHelpHeroItem',
    <box width={140} height={226}>
      <cell name="cell" x={15} y={4} />
      <picture name="imgPlus" src="ui/add.png" x={94} y={0} mouseEnabled={false} />
      <row name="imgHelped" ground="pill" x={5} y={130} width={130} height={40} padding={[0, 10, 0, 10]} justify="center">
        <text text="盟友支援" size={20} color="cream" width={110} align="center" shrink />
      </row>
      <button name="btnHelp" small kind="wood" label="求助" x={5} y={130} width={130} />
      <text name="txtTime" size={20} y={200} width={140} align="center" />
    </box>,
  ),
  scene(
    'familyMj/FamilyMjShopPanel',
    <dialog title="遗迹商店" width={712} padding={[64, 36, 34, 36]}>
      <row width={640} justify="end">
        <amount name="money" />
      </row>
      <shelves name="list" height={774} />
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjRankListPanel',
    <dialog title="秘境排名" width={716} padding={[64, 33, 36, 33]} gap={12} help="btnRule">
      <tabs name="tabScope" labels="本盟,全服" />
      <tabs name="tabFigure" kind="subtab" labels="翻格,击杀,助战,斩将" />
      <Ranking height={425} />
    </dialog>,
  ),
];
