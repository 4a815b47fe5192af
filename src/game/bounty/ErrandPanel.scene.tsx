/*
 * Lays out the errand dialog and the small cell that shows what one place asks for. The dialog
 * puts four places beside the reward, with the star condition, the camp filter, the hero list and
 * two buttons below. `ErrandPanel` finds the nodes by their names and fills them.
 */
import { scene } from '#scene';

/**
 * The index runs from 1 to 4 while `ErrandPanel` counts its places from 0, so its place 0 is
 * `boxSlot1`, `slot1` and `need1`. These names are put together from strings there, so a renaming
 * has to be made on both sides.
 */
const Slot = ({ index }: { index: number }) => (
  <column name={`boxSlot${index}`} width={124} gap={6}>
    <slot name={`slot${index}`} />
    <node type="errand/RewardNoticeCondition" name={`need${index}`} width={64} height={48} />
  </column>
);

export default [
  scene(
    'errand/RewardNoticeCondition',
    <box width={64} height={48}>
      <picture name="imgNeed" x={8} y={0} width={48} height={48} />
      <text name="txtStar" size={20} bold outlined x={8} y={12} width={48} align="center" />
      <picture name="imgGou" src="grid/image_gou.png" x={34} y={18} width={30} height={30} visible={false} />
    </box>,
  ),

  scene(
    'errand/ErrandPanel',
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
      <condition name="stars" width={640} />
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
