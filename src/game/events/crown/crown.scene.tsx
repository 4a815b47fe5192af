/*
 * Lays out four views of the crown: the page that leads to the fight, the countdown before it, a
 * ranking board and the dialog with the full list. The first two share Entry, so both offer the
 * same named texts and the same button, and a name changed there changes in both. The texts for
 * times, descriptions and values are left empty here, to be filled by the panels at run time.
 */
import { scene } from '#scene';
import { CrossTiers } from './parts';

/** What the crown is about, how long until then, and the way there. */
const Entry = () => (
  <column gap={24}>
    <text text="跨服大奖赛" size={64} bold color="#ffe27a" stroke={9} width={640} align="center" shrink />
    <column ground="plate" width={560} height={190} gap={12} justify="center">
      <text name="txtTimeDesc" size={26} width={520} align="center" shrink />
      <text name="txtTime" size={46} bold color="#ffe27a" width={520} align="center" shrink />
      <text name="txt_openTime" size={22} width={520} align="center" shrink />
    </column>
    <button name="btnGoFight" kind="red" label="前往参赛" width={300} />
  </column>
);

/**
 * The path of a scene and the names inside it are what other code holds on to: crossTiers takes
 * its row type from itemParent in KFCrownBoardPanel, and the tests tap btnBox and read txtTime by
 * name. Renaming one here means changing those as well. CrossTiers brings the itemParent row of
 * the board; the dialog has a different one of its own, with a player and a value.
 */
export default [
  scene(
    'yuying/kfcrown/KFCrownADFightPanel',
    <page on="sheet" width={672} height={900}>
      <box fill clip>
        <picture src="kfcrown/arena.jpg" centerX={0} bottom={0} />
        <column x={0} right={0} bottom={40}>
          <Entry />
        </column>
      </box>
    </page>,
  ),
  scene(
    'yuying/kfcrown/KFCrownADPrePanel',
    <fullscreen head menu title="跨服大奖赛" close="btnClose" src="kfcrown/eve.jpg">
      <row fill />
      <Entry />
      <row height={60} />
    </fullscreen>,
  ),
  scene(
    'yuying/kfcrown/KFCrownBoardPanel',
    <page on="sheet" width={672} height={900}>
      <column fill gap={10}>
        <box width={672} height={340}>
          <picture src="kfcrown/board.jpg" x={0} y={0} width={672} height={340} />
          <podium name="podium" x={11} bottom={0} />
          <row ground="pill" x={16} y={16} gap={8} closes>
            <text text="剩余时间:" size={22} />
            <text name="txtTime" size={22} bold color="#ffe27a" width={130} shrink />
          </row>
          <button name="btnBox" small kind="wood" label="排行榜" right={16} y={12} />
        </box>
        <CrossTiers name="panelTiers" />
        <player own ranked lines="txtName" width={640}>
          <text name="txtValue" size={22} width={230} align="right" shrink />
        </player>
        <text name="txtDes" kind="note" color="soft" width={640} align="center" shrink />
      </column>
    </page>,
  ),
  scene(
    'yuying/fuli/OpenActRankRewardPanel',
    <dialog title="排行榜" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="listPanel" height={720} empty="暂无排名">
        <template name="itemParent">
          <player ranked width={652}>
            <text name="txtValue" bold width={170} align="right" shrink />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
];
