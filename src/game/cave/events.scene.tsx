/*
 * Lays out two windows for events in a cave, one for a question or a wanted item and one with a
 * list of generals. Both end in a single confirm button.
 */
import { scene } from '#scene';

const Choice = ({ index }: { index: number }) => (
  <row height={64} gap={12} width={580}>
    <check name={`btnSelect${index}`} width={48} />
    <text name={`txtDes${index}`} width={510} height={64} lines={2} shrink valign="middle" mouseEnabled />
  </row>
);

/**
 * The answers and the item cell lie on the same 590 by 290 area, so showing both would overlap
 * them. Four choices of 64 with gaps of 8 take 280 of the height.
 */
export default [
  scene(
    'cave/CaveQADialog',
    <dialog title="问答事件" width={680}>
      <scroll name="descPanel" width={590} height={190}>
        <box name="descBox" width={580} height={180}>
          <rich name="txtDesc" x={0} y={0} width={576} leading={8} />
        </box>
      </scroll>
      <box width={590} height={290}>
        <column name="boxQA" x={0} y={0} width={590} gap={8}>
          {[1, 2, 3, 4].map(index => (
            <Choice index={index} />
          ))}
        </column>
        <column name="boxItem" x={0} y={0} width={590} height={290} justify="center">
          <cell name="item" />
        </column>
      </box>
      <button name="btnAnswer" label="确定" width={240} />
    </dialog>,
  ),

  scene(
    'cave/CaveReatDialog',
    <dialog title="大盘烤鸡" width={690}>
      <rich name="txtDes" width={600} height={100} align="center" leading={8} />
      <scroll name="scroll" width={606} height={480} empty="没有可战的武将" />
      <button name="btnFight" label="确定" width={240} />
    </dialog>,
  ),
];
