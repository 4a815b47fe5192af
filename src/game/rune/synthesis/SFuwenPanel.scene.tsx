/*
 * Lays out the page on which runes are melted. Five slots surround the cell for the result, with
 * the chance of success beneath. Below follow the tools that fill the slots, the furnace bar with
 * its exchange button, and the melt button with its price. `SFuwenPanel` reaches all of these by
 * name, so a name changed here must change there too.
 */
import { scene } from '#scene';

/** The runes lie on an arc around what becomes of them. */
const places = [
  [34, 196],
  [120, 64],
  [282, 4],
  [444, 64],
  [530, 196],
] as const;

/**
 * The order of `places` gives slot0 to slot4, from left to right. They lie evenly about x 282: 34
 * and 530 at the ends, 120 and 444 between. `txtWenHao` stands over `cellNew` at the same x and is
 * hidden once the result is known. `fuwenEff` is little more than a point, 55 right of and below
 * the corner of `cellNew`, and the flash plays from there.
 */
export default scene(
  'smithy/SFuwenPanel',
  <page on="sheet" width={672} height={1012}>
    <button name="btnRule" src="common/btn_wenhao.png" right={0} y={-62} />
    <box name="boxEquipNode" x={0} right={0} y={0} height={360}>
      {places.map(([x, y], i) => (
        <slot name={`slot${i}`} x={x} y={y} />
      ))}
      <slot name="cellNew" x={281} y={176} />
      <text name="txtWenHao" text="?" size={56} bold outlined width={110} align="center" x={281} y={198} />
      <box name="fuwenEff" x={336} y={231} width={2} height={2} />
      <row ground="pill" centerX={0} y={302} width={280} height={44} justify="center">
        <text name="txtFuwenSucc" bold size={26} width={230} align="center" sample="成功率：100%" shrink />
      </row>
    </box>
    <column x={0} right={0} y={384} bottom={0} gap={20}>
      <column ground="inset" width={640} gap={14} padding={[18, 20, 18, 20]}>
        <heading text="放入兵符" />
        <text kind="note" text="2至5枚同阶兵符可合成一枚更高阶的，放得越多越易成功" width={590} align="center" shrink />
        <row gap={12}>
          <stepper name="fuwenStepper" />
          <button name="btnAutoAdd" kind="jade" small label="一键添加" width={160} />
        </row>
      </column>
      <row ground="inset" width={640} gap={16} padding={[14, 20, 14, 20]}>
        <column align="start" gap={6} fill>
          <text text="熔炼值" bold />
          <text kind="note" text="合成失败时积累，满1000可换兵符" width={390} shrink />
          <box width={390} height={26}>
            <progress name="barSmelt" kind="gold" width={390} />
          </box>
        </column>
        <column gap={6}>
          <text name="txtSmelt" bold width={160} align="center" sample="1000/1000" shrink />
          <button name="btnReward" kind="wood" small label="兑换" width={160}>
            <dot name="redReward" visible={false} />
          </button>
        </column>
      </row>
      <box fill />
      <row gap={24}>
        <button name="btnSkillPre" kind="wood" label="稀有技能" width={240} />
        <button name="btnFuwenHecheng" kind="red" width={320} label="合成">
          <row gap={4} x={206}>
            <picture name="imgYinliang" src="equipment/101.png" width={30} height={30} />
            <text name="txtFuwenPrice" size={22} sample="10.00万" />
          </row>
        </button>
      </row>
    </column>
  </page>,
);
