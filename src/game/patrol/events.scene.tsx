import { scene } from '#scene';

const Story = ({ picture }: { picture: string }) => (
  <column gap={12}>
    <picture src={picture} />
    <text name="txtName" kind="heading" width={560} align="center" shrink sample="拦路的山贼" />
    <text name="txtDesc" color="soft" width={560} lines={3} align="center" leading={6} />
  </column>
);

const Slot = ({ index }: { index: number }) => (
  <column name={`boxSlot${index}`} width={124} gap={6}>
    <slot name={`slot${index}`} />
    <picture name={`imgCamp${index}`} width={48} height={48} />
  </column>
);

export default [
  scene(
    'inspection/InspectionEventPanel',
    <dialog title="巡视" gap={14}>
      <Story picture="inspection/fight.png" />
      <row gap={12}>
        <text text="敌军" bold />
        <box width={380} height={34}>
          <progress name="barHp" kind="red" x={0} y={6} width={380} />
          <text name="txtHp" size={20} bold color="cream" stroke={4} width={380} align="center" centerY={0} sample="100%" />
        </box>
      </row>
      <list name="list" horizontal width={570} height={116} gap={8}>
        <box width={110} height={112}>
          <cell name="cell" />
        </box>
      </list>
      <row ground="inset" width={576} gap={14}>
        <text text="奖励" bold />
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

  scene(
    'inspection/InspectionTaskDetailPanel',
    <dialog title="差事" width={716} padding={[64, 30, 34, 30]} gap={12}>
      <row width={640} justify="between">
        <text name="txtName" kind="heading" width={420} shrink sample="护送商队" />
        <row gap={8} closes>
          <text text="需时" kind="note" />
          <text name="txtTime" bold color="jade" width={130} shrink sample="59分59秒" />
        </row>
      </row>
      <row gap={16}>
        <box width={514} height={166}>
          <row closes gap={6} centerX={0} y={0}>
            {[1, 2, 3, 4].map(index => (
              <Slot index={index} />
            ))}
          </row>
        </box>
        <column gap={6} width={112}>
          <text text="奖励" kind="note" />
          <rewards name="rewards" width={112} align="center" />
        </column>
      </row>
      <filters name="camps" by="camp" all strict />
      <column ground="inset" width={656}>
        <scroll name="panelHeroes" width={620} height={430} />
      </column>
      <row width={640} height={76} justify="around">
        <button name="btnOnce" kind="wood" label="快速选择" />
        <button name="btnBegin" label="出发" />
      </row>
    </dialog>,
  ),
];
