/*
 * Lays out the sheet for fusing gems: four slots around a result slot, the price below them, and
 * the buttons at the bottom. The question mark lies over the result slot until SGemPanel.ts has a
 * result to show there.
 */
import { scene } from '#scene';
import { CostCell } from './parts';

/**
 * Left and top of each slot. The index becomes the name, slot0 to slot3, and is also the place
 * that SGemPanel counts by.
 */
const places = [
  [96, 30],
  [466, 30],
  [96, 196],
  [466, 196],
] as const;

export default scene(
  'smithy/SGemPanel',
  <page on="sheet" width={672} height={1012}>
    <button name="btnRule" src="common/btn_wenhao.png" right={0} y={-62} />
    <box name="boxBottom" x={0} right={0} y={0} height={360}>
      {places.map(([x, y], i) => (
        <slot name={`slot${i}`} x={x} y={y} />
      ))}
      <slot name="cellNew" x={281} y={113} />
      <text name="txtWenHao" text="?" size={56} bold outlined width={110} align="center" x={281} y={135} />
    </box>
    <column x={0} right={0} y={384} bottom={0} gap={20}>
      <column ground="inset" width={640} gap={16} padding={[18, 20, 20, 20]}>
        <heading text="合成消耗" />
        <text kind="note" text="四颗同形同阶的宝石，可合成一颗更高阶的" width={590} align="center" shrink />
        <row gap={40}>
          <CostCell cell="item1" text="cnt1" />
          <CostCell cell="item2" text="cnt2" />
        </row>
      </column>
      <box fill />
      <row gap={24}>
        <button name="btnAdd" kind="wood" label="一键添加" width={240} />
        <button name="btnHechen" kind="red" label="合成" width={320} />
      </row>
    </column>
  </page>,
);
