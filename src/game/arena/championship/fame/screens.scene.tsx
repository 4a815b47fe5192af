/*
 * Lays out the hall of fame and the dialog for its fireworks, each under the path that its panel
 * hands to view. The names given here are the fields that the panels use on ui, so a renamed
 * element has to be renamed there too. In the hall, both tabs share one box, and their contents
 * start out invisible until an answer decides which of them shows.
 */
import { scene } from '#scene';
import { Worship } from '../../parts';

/**
 * The paper takes 24 off each side and leaves 624, enough for the log of 620. On the plate, 636
 * remain for five rewards of 92, the gap of 14 and the button of 88, together 562.
 */
const WIDE = 672;

/**
 * The order of the tab labels counts, since the panel takes index 0 for the own server. Worship
 * stands as 2, 1, 3, with the champion in the middle. In the dialog the gifts for everybody,
 * rewards2, stand left of those for the one who lights them, rewards1.
 */
export default [
  scene(
    'jingji/kingWar/KWDFMingrenDialog',
    <fullscreen title="名人堂" src="jingji/kingWar/bg1.jpg" padding={[12, 24, 20, 24]} gap={12}>
      <tabs name="tabType" kind="subtab" labels="本服名人,全服名人" />
      <podium name="podium" />
      <box width={WIDE} fill>
        <column fill width={WIDE} gap={12}>
          <row name="box1" width={650} height={60} justify="between" visible={false}>
            <Worship place={2} />
            <Worship place={1} />
            <Worship place={3} />
          </row>
          <column name="boxBottom" fill width={WIDE} gap={12} visible={false}>
            <row ground="plate" width={WIDE} height={120} gap={14} padding={[8, 18, 10, 18]}>
              <rewards name="rewards" count={5} size={92} />
              <button name="btnFireworks" src="jingji/kingWar/btn_fireworks.png" width={88} height={88}>
                <text text="放烟花" size={20} bold outlined centerX={0} y={68} width={110} align="center" shrink />
                <dot name="redFireworks" right={-2} y={-2} />
              </button>
            </row>
            <column ground="paper" fill width={WIDE} padding={[20, 24, 24, 24]}>
              <log name="panelLog" width={620} fill empty="暂无动态" />
            </column>
          </column>
        </column>
        <scroll name="panelRanks" fill width={WIDE} empty="暂无排名" visible={false}>
          <template name="itemParent">
            <player ranked lines="txtName" width={WIDE}>
              <power name="txtPower" width={160} />
            </player>
          </template>
        </scroll>
        <text
          name="txtEmpty"
          text="本服暂无玩家进入八强"
          size={26}
          bold
          outlined
          stroke={5}
          centerX={0}
          y={90}
          width={500}
          align="center"
          shrink
          visible={false}
        />
      </box>
    </fullscreen>,
  ),
  scene(
    'jingji/kingWar/KWDFYanhuaDialog',
    <dialog title="放烟花" width={680} gap={18} padding={[68, 36, 40, 36]}>
      <row width={600} justify="between">
        <column ground="inset" width={290} gap={10} padding={[14, 12, 16, 12]}>
          <text text="全服同贺" size={24} bold width={250} align="center" shrink />
          <rewards name="rewards2" width={256} height={100} align="center" />
        </column>
        <column ground="inset" width={290} gap={10} padding={[14, 12, 16, 12]}>
          <text text="燃放者可得" size={24} bold width={250} align="center" shrink />
          <rewards name="rewards1" width={256} height={100} align="center" />
        </column>
      </row>
      <row gap={4}>
        <text text="剩余次数" size={24} width={130} align="right" shrink />
        <text name="txtCnt" size={24} bold width={110} />
      </row>
      <box width={260} height={80}>
        <button name="btnSure" label="燃放" width={260} x={0} y={0} />
      </box>
    </dialog>,
  ),
];
