/*
 * Lays out the strengthening tab: a strip of heroes, two places at each side, the level in the
 * middle and below it the effect, the cost and the buttons. The panel finds the parts by name and
 * switches them on and off with the state of the chosen place.
 */
import { scene } from '#scene';

/**
 * slot runs from 1 to 4 and ends up in the part names, as in txtHeroLv2; x and y position the
 * place on the page.
 */
interface PlaceProps {
  slot: number;
  label: string;
  x: number;
  y: number;
}

/** A place with the levels of its piece and of itself. */
const Place = ({ slot, label, x, y }: PlaceProps) => (
  <box x={x} y={y} width={130} height={146}>
    <slot name={`slot${slot}`} x={10} y={0} />
    <text name={`txtEquipLv${slot}`} size={20} bold outlined right={16} y={82} sample="+200" align="right" />
    <row ground="pill" x={-8} y={112} width={146} height={32} padding={[0, 8, 0, 8]} gap={4}>
      <text text={label} size={20} width={78} shrink />
      <text name={`txtHeroLv${slot}`} size={20} bold width={46} align="right" shrink />
    </row>
  </box>
);

/**
 * The sides mirror each other: the left places begin at 34, and the right ones end at 508 + 130 =
 * 638, which leaves 34 of 672. The lower column starts at 464, clear of the places, which end at
 * 276 + 146 = 422. txtCapped shares a box with the two strengthening buttons; the panel shows it
 * only without a cost, which is also when it hides those buttons.
 */
export default scene(
  'smithy/SQianghuaPanel',
  <page on="sheet" width={672} height={1076}>
    <strip name="strip" x={6} y={-6} />
    <Place slot={1} label="武器" x={34} y={118} />
    <Place slot={2} label="护甲" x={508} y={118} />
    <Place slot={3} label="战靴" x={34} y={276} />
    <Place slot={4} label="佩物" x={508} y={276} />
    <box name="boxEffect" x={186} y={300} width={300} height={120}>
      <column ground="pill" centerX={0} y={10} width={220} height={60} padding={[0, 16, 0, 16]} justify="center">
        <text name="txtLv" size={34} bold width={190} align="center" sample="100/100" />
      </column>
      <text name="txtMaxLvDesc" text="已达最高等级" bold outlined color="#ffe27a" centerX={0} y={84} visible={false} />
    </box>
    <row centerX={0} y={126} width={250} height={70}>
      <button name="btnQianghua" kind="wood" width={250} label="强化大师" />
    </row>
    <column x={16} right={16} y={464} bottom={4} gap={16}>
      <box ground="inset" width={640} fill>
        <column closes centerX={0} centerY={0} width={600} gap={14}>
          <heading text="强化效果" />
          <attrs name="attrs" count={2} width={560} size={26} />
          <column name="boxCost" width={600} gap={10}>
            <heading text="消耗" />
            <cell name="cellCost" />
            <text name="txtCost" bold width={300} align="center" sample="1000.00万/200" shrink />
          </column>
        </column>
      </box>
      <box width={640} height={80}>
        <row width={640} gap={24}>
          <button name="btnAutoStrength" kind="wood" label="一键强化" fill />
          <button name="btnStrength" kind="red" label="强化" fill>
            <dot name="redStrength" visible={false} />
          </button>
        </row>
        <text name="txtCapped" text="武将升级后可继续强化" color="soft" visible={false} />
      </box>
      <box width={640} height={70}>
        <row closes centerX={0} gap={24}>
          <button name="btnPutOff" kind="wood" small label="一键卸下" width={200} />
          <button name="btnPutOn" kind="jade" small label="一键穿戴" width={200} />
        </row>
        <button name="btnRule" src="common/btn_wenhao.png" right={0} />
      </box>
    </column>
  </page>,
);
