/*
 * Lays out the two dialogs of the pass. The panels find the parts by the names given here, so a
 * renamed part has to be renamed in the panel too. In the list of levels the layer of a part must
 * also match a key of the renderers in ThemeTokenPanel, such as ItemRail or ItemButton. The rail
 * between two levels is made of two halves, one in each row.
 */
import { scene } from '#scene';

/**
 * What the first dialog leaves between its side paddings: 712 - 2 * 34 = 644.
 */
const WIDE = 644;
/**
 * Rows begin 124 + 10 = 134 apart. The lower rail of a row runs from 62 to 129, and the upper one
 * of the next row begins at 134 - 5 = 129, so the halves meet.
 */
const HIGH = 124;
/**
 * Has to equal the spacingY of panelLevels in ThemeTokenPanel. Together with HIGH it makes HALF
 * 67, the number by which that panel fills the rails.
 */
const GAP = 10;
/** From the middle of a row to the middle of the gap. */
const HALF = (HIGH + GAP) / 2;

/** Half of the way to the next level. */
const Rail = ({ name, y }: { name: string; y: number }) => (
  <box name={`box${name}`} x={46} y={y} width={14} height={HALF} layer="ItemRail">
    <picture src="theme/rail.png" x={0} y={0} width={14} height={HALF} />
    <picture name={`img${name}`} src="theme/railFull.png" x={0} y={0} width={14} height={HALF} />
  </box>
);

/**
 * The heads above the levels repeat the widths (80, 166, 190, 136), gap and side paddings of the
 * rows, so change both together. boxReward and boxTask lie in the same place, and the panel shows
 * one at a time.
 */
export default [
  scene(
    'yuying/themeToken/ThemeTokenPanel',
    <dialog title="战令" help="btnRule" width={712} padding={[64, 34, 36, 34]} gap={12}>
      <row ground="inset" width={WIDE} height={152} gap={16} padding={[10, 18, 10, 18]}>
        <picture name="imgIcon" width={92} height={92} />
        <column align="start" gap={6} fill>
          <row gap={10} closes>
            <text name="txtCount" size={34} bold sample="1000" />
            <text name="txtName" size={24} width={150} shrink />
          </row>
          <text name="txtDate" kind="note" color="soft" width={310} shrink />
          <text name="txtTime" kind="note" color="soft" width={310} shrink />
        </column>
        <button name="btnQOB" kind="gold" small label="进阶战令" width={174} />
      </row>
      <rich name="txtDesc" size={22} width={620} height={30} align="center" />
      <tabs name="tab" labels="战令奖励,每日任务,每周任务" dots="red0,red1,red2" width={WIDE} />
      <box width={WIDE} height={660}>
        <column name="boxReward" x={0} y={0} width={WIDE} height={660} gap={8}>
          <row width={WIDE} height={36} gap={12} padding={[0, 16, 0, 14]}>
            <text text="战功" size={22} bold width={80} align="center" shrink />
            <text text="免费奖励" size={22} bold width={166} align="center" shrink />
            <row width={190} gap={6} justify="center">
              <picture name="imgLock" src="grid/image_lock2.png" width={30} height={34} />
              <text text="进阶奖励" size={22} bold width={120} align="center" shrink />
            </row>
            <row width={136} />
          </row>
          <scroll name="panelLevels" width={WIDE} fill>
            <template name="itemLevel">
              <row ground="row" width={WIDE} height={HIGH} gap={12} padding={[10, 16, 14, 14]} layer="ItemBg">
                <Rail name="Up" y={-GAP / 2} />
                <Rail name="Down" y={HIGH / 2} />
                <box width={80} height={80} layer="ItemNeed">
                  <picture name="imgLevel" src="theme/level0.png" x={0} y={0} width={80} height={80} />
                  <text name="txtNeed" size={24} bold outlined x={6} y={25} width={68} align="center" shrink />
                </box>
                <rewards name="free" width={166} height={84} align="center" layer="ItemRewards" />
                <rewards name="paid" width={190} height={84} align="center" layer="ItemRewards" />
                <claim name="claim" layer="ItemButton" />
              </row>
            </template>
          </scroll>
        </column>
        <box name="boxTask" x={0} y={0} width={WIDE} height={660}>
          <scroll name="panelTasks" x={0} y={0} width={WIDE} height={660} empty="暂无任务">
            <template name="itemTask">
              <task width={WIDE} />
            </template>
          </scroll>
        </box>
      </box>
    </dialog>,
  ),
  scene(
    'yuying/themeToken/ThemeQOBPanel',
    <dialog title="进阶战令" width={680} padding={[68, 40, 40, 40]} gap={18}>
      <picture src="theme/premium.jpg" width={600} height={220} />
      <text text="解锁后，每级战令皆可多领一份进阶奖励" size={24} width={590} align="center" shrink />
      <heading text="解锁立即获得" />
      <rewards name="rewards" count={5} size={100} align="center" />
      <box width={164} height={92}>
        <pay name="pay" scaleX={1.2} scaleY={1.2} x={0} y={0} />
      </box>
    </dialog>,
  ),
];
