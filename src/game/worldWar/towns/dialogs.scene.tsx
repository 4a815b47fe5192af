/*
 * Lays out the three town dialogs from a few shared parts. The panels reach the elements by `name`
 * and load a scene by its title, so these strings, and the widths the panels calculate with, must
 * agree on both sides. Texts written here stand until showTown() replaces them, and the visibility
 * of buttons is decided there.
 */
import { scene } from '#scene';
import type { Content } from '#scene/jsx-runtime';

/**
 * The reward box has this width, and the panels centre rows on half of it, 288. CommonTownPanel
 * uses that same middle for the monsters, so their box must stay equally wide.
 */
const WIDE = 576;

/**
 * The width must equal BAR in the panel, 421 or 416, because showProgress() sets the filling to a
 * share of BAR: with another width a full bar would end short of its frame or run past it.
 */
const Progress = ({ width, caption }: { width: number; caption: Content }) => (
  <row gap={14}>
    {caption}
    <box name="boxBar" width={width} height={34}>
      <bar name="imgBar" kind="gold" x={0} y={4} width={width} height={28} />
      <text name="txtBar" size={20} bold outlined stroke={4} width={width} align="center" sample="1/3" />
    </box>
  </row>
);

/**
 * Used where the panel writes 无 when there is no limit. The boss dialog has a bare note instead,
 * which its panel hides when empty.
 */
const Limits = () => (
  <row ground="inset" width={WIDE} gap={14}>
    <text text="特殊限制" color="soft" width={110} shrink />
    <text name="txtLimit" size={22} fill shrink />
  </row>
);

/** What the town brings, and the buff behind it. */
const Rewards = ({ buff }: { buff?: boolean }) => (
  <box name="boxReward" width={WIDE} height={104}>
    <node type="LineGrids" name="lineReward" x={0} y={4} width={110} height={110} scaleX={0.86} scaleY={0.86} />
    {buff && <node type="worldwar/BuffItem" name="buff" x={380} y={22} />}
  </box>
);

/**
 * The states that show the buttons exclude one another, so a redraw leaves one of them visible at
 * most.
 */
const Acts = ({ children }: { children: Content }) => (
  <box name="boxActs" width={WIDE} height={76}>
    {children}
  </box>
);

/**
 * The common dialog builds its bar by hand instead of using Progress, since its caption changes
 * with the kind of town and txtEndless has to lie in the same place as boxBar.
 */
export default [
  scene(
    'worldwar/CommonTownPanel',
    <dialog title="城池" gap={14}>
      <Limits />
      <heading text="守军" />
      <box width={WIDE} height={108}>
        <node type="LineGrids" name="lineMonster" x={0} y={4} width={110} height={110} scaleX={0.8} scaleY={0.8} />
      </box>
      <column ground="heading" height={40} justify="center">
        <text name="txtReward" text="占领奖励" size={24} bold color="text" width={150} align="center" shrink />
      </column>
      <Rewards buff />
      <row width={WIDE} gap={10} height={40}>
        <text name="txtProgress" text="目前进度" color="soft" width={142} shrink />
        <box fill height={36}>
          <box name="boxBar" x={0} y={0} width={416} height={36}>
            <bar name="imgBar" kind="gold" x={0} y={4} width={416} height={28} />
            <text name="txtBar" size={20} bold outlined stroke={4} y={4} width={416} align="center" sample="1/3" />
          </box>
          <text name="txtEndless" bold x={0} y={2} width={200} />
        </box>
      </row>
      <Acts>
        <button name="btnFight" label="进攻" width={260} />
        <button name="btnSweep" kind="jade" label="扫荡" width={260} />
        <button name="btnGet" kind="jade" label="领取" width={260} />
      </Acts>
    </dialog>,
  ),
  scene(
    'worldwar/BossTownPanel',
    <dialog title="城池" gap={16}>
      <picture src="cn/worldwar/image_guankacatu4.png" width={WIDE} height={260} />
      <Progress width={421} caption={<text text="boss血量" color="soft" width={130} shrink />} />
      <heading text="占领奖励" />
      <Rewards />
      <text name="txtLimit" kind="note" color="soft" width={WIDE} align="center" shrink />
      <Acts>
        <button name="btnFight" label="进攻" width={260} />
        <button name="btnGet" kind="jade" label="领取" width={260} />
      </Acts>
    </dialog>,
  ),
  scene(
    'worldwar/ProblemTownPanel',
    <dialog title="城池" gap={16}>
      <picture src="worldwar/image_guankacatu3.jpg" width={WIDE} height={260} />
      <Limits />
      <heading text="占领奖励" />
      <Rewards buff />
      <Progress width={416} caption={<text text="目前进度" color="soft" width={130} shrink />} />
      <Acts>
        <button name="btnAnswer" label="答题" width={260} />
        <button name="btnGet" kind="jade" label="领取" width={260} />
      </Acts>
    </dialog>,
  ),
];
