/*
 * Lays out the two prayer dialogs as scenes. The panels find a scene by its path, which must be
 * the same as the one they pass to `view`, and they reach the parts through the `name` given here.
 * Inside a scroll the template describes one row, and its `layer` names tie parts of the row to
 * the drawing functions of the same name in `FamilyHelpPanel`. A name changed here has to be
 * changed there too.
 */
import { scene } from '#scene';
import { Crest } from '../crest';

/** Whoever asks. */
const Asker = () => <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />;

/**
 * `bar` and `text` are the names under which a panel finds the two parts, not values to show. Rows
 * may repeat `bar` and `txtCnt`, while the player's own progress needs `barOwn` and `txtOwn`,
 * because it lies outside the templates.
 */
const Progress = ({ bar, text, width }: { bar: string; text: string; width: number }) => (
  <box width={width} height={28}>
    <progress name={bar} width={width} />
    <text name={text} size={20} bold outlined stroke={3} width={width} align="center" />
  </box>
);

/**
 * In the first dialog both tabs share one frame, and `onTab` shows either `boxPray` or `boxHelp`.
 * The order of the tab labels matters: the first has index 0, which the panel takes for the
 * prayers. The lists for choosing a wish have no template, since their panel fills them with a
 * grid of item cells.
 */
export default [
  scene(
    'family/FamilyHelpPanel',
    <dialog title="联盟祈愿" width={716} padding={[64, 33, 36, 33]}>
      <tabs name="btnType" labels="祈愿,互助" />
      <column name="boxPray" gap={14}>
        <row ground="plate" width={640} height={132} gap={12} padding={[10, 20, 10, 20]}>
          <slot name="slot0" scaleX={0.9} scaleY={0.9} />
          <slot name="slot1" scaleX={0.9} scaleY={0.9} />
          <column fill gap={8}>
            <text text="我的祈愿" bold />
            <Progress bar="barOwn" text="txtOwn" width={180} />
          </column>
          <button name="btnPray" small label="祈愿" width={140} />
        </row>
        <scroll name="panelPrayers" height={700} width={640} empty="暂无盟友祈愿">
          <template name="itemPrayer">
            <row ground="row" height={126} gap={12} padding={[10, 16, 14, 16]} layer="ItemBg">
              <Asker />
              <column fill align="start" gap={8} layer="ItemText">
                <text name="txtName" bold shrink />
                <Progress bar="bar" text="txtCnt" width={150} />
              </column>
              <rewards name="items" count={2} size={84} layer="ItemRewards" />
              <button name="btnSupport" small kind="jade" label="援助" width={120} layer="ItemButton" />
            </row>
          </template>
        </scroll>
        <row closes gap={8}>
          <text text="今日可援助次数" color="soft" />
          <text name="txtSupports" bold width={50} sample="5" />
        </row>
      </column>
      <column name="boxHelp" gap={14}>
        <Crest width={640} />
        <scroll name="panelHelps" height={668} width={640} empty="暂无盟友求助">
          <template name="itemHelp">
            <row ground="plate" height={126} gap={14} padding={[10, 18, 14, 16]} layer="ItemBg">
              <Asker />
              <column fill align="start" gap={6} layer="ItemText">
                <text name="txtName" bold shrink />
                <rich name="txtWish" size={22} width={470} height={30} />
                <Progress bar="bar" text="txtCnt" width={240} />
              </column>
            </row>
          </template>
        </scroll>
        <button name="btnHelpAll" kind="jade" label="一键互助" />
      </column>
    </dialog>,
  ),
  scene(
    'family/FamilyPraySelectPanel',
    <dialog title="选择祈愿" width={666} gap={14}>
      <heading text="顶级资源" />
      <scroll name="panelTop" width={582} height={248} />
      <heading text="基础资源" />
      <scroll name="panelBase" width={582} height={248} />
      <actions>
        <button name="btnSubmit" label="祈愿" />
      </actions>
    </dialog>,
  ),
];
