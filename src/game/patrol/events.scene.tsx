/*
 * Lays out the three dialogs in which a visitor's wish is met: a fight, a gift for the needy, or a
 * choice of games. They share one head and differ in what stands below it. The names given here
 * are those by which the panels reach their parts, as in `ui.barHp` or `ui.btnGift1`, so a renamed
 * part must be renamed there too.
 */
import { scene } from '#scene';

/**
 * Since each dialog uses this head once, `txtName` and `txtDesc` are found under the same names in
 * all three.
 */
const Story = ({ picture }: { picture: string }) => (
  <column gap={12}>
    <picture src={picture} />
    <text name="txtName" kind="heading" width={560} align="center" shrink sample="拦路的山贼" />
    <text name="txtDesc" color="soft" width={560} lines={3} align="center" leading={6} />
  </column>
);

/**
 * The numbers in `btnGift1` and `btnGift2` matter: the answer to the server carries the gift's
 * place in the list, counted from 1.
 */
export default [
  scene(
    'inspection/InspectionEventPanel',
    <dialog title="巡视" gap={14}>
      <Story picture="inspection/fight.png" />
      <row gap={12}>
        <text text="敌军" bold width={90} align="right" shrink />
        <box width={380} height={34}>
          <progress name="barHp" kind="red" x={0} y={6} width={380} />
          <text name="txtHp" size={20} bold outlined width={380} align="center" centerY={0} sample="100%" />
        </box>
      </row>
      <rewards name="foes" width={576} size={100} align="center" />
      <row ground="inset" width={576} gap={14}>
        <text text="奖励" bold width={90} shrink />
        <rewards name="rewards" width={440} />
      </row>
      <button name="btnStar" label="出战" />
    </dialog>,
  ),

  scene(
    'inspection/InspectionZhenZaiPanel',
    <dialog title="巡视" gap={18}>
      <Story picture="inspection/relief.png" />
      <column name="boxGifts" gap={14}>
        <button name="btnGift1" kind="jade" label="赠与" width={420} />
        <button name="btnGift2" kind="jade" label="赠与" width={420} />
      </column>
    </dialog>,
  ),

  scene(
    'inspection/InspectionHuntingPanel',
    <dialog title="巡视" gap={18}>
      <Story picture="inspection/game.png" />
      <grid columns={2} gap={16}>
        <button name="btnStar1" kind="jade" label="泡泡" />
        <button name="btnStar2" kind="jade" label="射箭" />
        <button name="btnStar3" kind="jade" label="猜拳" />
        <button name="btnStar4" kind="jade" label="跳跃" />
      </grid>
    </dialog>,
  ),
];
