/*
 * Lays out one dialog in which three tabs sit above a box holding two columns in the same space.
 * taskBox serves both the daily and the weekly tab, with a banner, activity points and chests over
 * the task list. achieveBox holds the achievements. Nothing here chooses between the two:
 * DailyTaskPanel.ts sets their visibility, fills the texts by the names given here, and binds its
 * row renderers to the layer names.
 */
import { scene } from '#scene';

/**
 * imgMaoxian and imgMaoxian2 lie at the same spot, so the panel has to show one at a time. The
 * order of the tab labels is the tab index by which the panel looks up its titles, gates and
 * themes.
 */
export default scene(
  'dailyTask/DailyTaskPanel',
  <dialog title="每日任务" close="btnBack" width={700} height={1090} gap={12} padding={[64, 32, 36, 32]}>
    <tabs name="btnSelect" labels="每日,每周,成就" dots="imgDailyRed,imgWeekRed,imgAchieveRed" />
    <box fill>
      <column name="taskBox" fill gap={12}>
        <box width={636} height={218}>
          <picture name="imgBg" src="dailyTask/Banner_richang.png" x={0} y={0} width={636} height={218} />
          <picture name="imgMaoxian" src="dailyTask/day.png" right={176} y={2} />
          <picture name="imgMaoxian2" src="dailyTask/week.png" right={176} y={2} />
          <button name="btnBounty" kind="red" small label="悬赏榜" width={150} right={16} y={12} />
          <row x={22} y={14} height={36} gap={10}>
            <text name="txtHuoyuezhi" text="活跃度" size={26} bold stroke={4} width={104} shrink />
            <text name="totalJnDu" size={32} bold stroke={4} width={110} sample="100" />
          </row>
          <text name="txtTime" size={22} stroke={4} x={22} y={54} width={440} shrink sample="刷新时间: 23:59:59" />
          <chests name="boxes" x={50} y={92} width={526} />
        </box>
        <scroll name="panelTasks" fill enter="below" empty="暂无任务">
          <template name="itemParent">
            <task />
          </template>
        </scroll>
      </column>
      <column name="achieveBox" fill>
        <scroll name="panelAchieves" fill enter="below" empty="暂无成就">
          <template name="itemParent1">
            <row ground="row" height={156} gap={14} padding={[10, 16, 14, 18]} layer="ItemBg">
              <column fill align="start" gap={6} layer="ItemText">
                <row gap={8}>
                  <text name="txtDesc" bold fill shrink />
                  <text name="txtProgress" kind="note" align="right" width={130} shrink />
                </row>
                <progress name="imgLine" width={440} height={14} />
                <rewards name="rewards" layer="ItemRewards" />
              </column>
              <claim name="claim" layer="ItemButton" />
            </row>
          </template>
        </scroll>
      </column>
    </box>
  </dialog>,
);
