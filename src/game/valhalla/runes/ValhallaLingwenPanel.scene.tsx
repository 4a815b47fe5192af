/*
 * Lays out the tab of the six runes: a ring of clickable seals around the master's picture, and a
 * sheet at the bottom for the master's level, attributes and next requirement.
 * ValhallaLingwenPanel finds the seals by number, as boxCamp1 to boxCamp6 and txtCampLv1 to
 * txtCampLv6. Those numbers come from the order of places, so its rows must stay in the order of
 * the camp ids.
 */
import { scene } from '#scene';

/** Around the master, by camp. */
const places = [
  [276, 20, 'wu'],
  [494, 140, 'shu'],
  [494, 370, 'wei'],
  [276, 490, 'qun'],
  [58, 370, 'mo'],
  [58, 140, 'xian'],
] as const;

/**
 * The ring is centred on x 336, half of 672: the top seal lies at 276 + 60 = 336, and the side
 * seals at 554 and 118, each 218 away. The upper box ends 330 above the bottom and the sheet is
 * 310 high, which leaves a gap of 20.
 */
export default scene(
  'valhalla/ValhallaLingwenPanel',
  <page width={672} height={1070}>
    <box x={0} right={0} y={0} bottom={330}>
      <box centerX={0} centerY={0} width={672} height={680}>
        <picture src="valhalla/circle.png" x={16} y={20} width={640} height={640} />
        {places.map(([x, y, house], i) => (
          <box name={`boxCamp${i + 1}`} x={x} y={y} width={120} height={170} mouseEnabled>
            <picture src="valhalla/seal.png" x={0} y={0} width={120} height={120} />
            <picture src={`valhalla/img_${house}.png`} x={24} y={22} width={72} height={72} />
            <row ground="pill" x={8} y={124} width={104} height={38} padding={0} justify="center">
              <text name={`txtCampLv${i + 1}`} size={22} bold width={96} align="center" sample="100级" />
            </row>
          </box>
        ))}
        <column centerX={0} centerY={0} width={240} gap={8}>
          <picture src="valhalla/master.png" width={110} height={110} />
          <row ground="plate" width={200} height={48} padding={0} justify="center">
            <text text="灵纹大师" bold width={184} align="center" shrink />
          </row>
        </column>
      </box>
    </box>
    <column name="boxMaster" ground="paper" x={0} right={0} bottom={0} height={310} justify="between" padding={[24, 24, 28, 24]}>
      <box width={620} height={44}>
        <row gap={22} closes centerX={0} y={0}>
          <text name="txtLv" kind="heading" sample="100级" />
          <picture name="imgArrow" src="ui/toward.png" width={44} height={32} />
          <text name="txtNextLv" kind="heading" color="jade" sample="100级" />
        </row>
      </box>
      <column ground="inset" width={620} height={120} justify="center">
        <attrs name="attrs" count={2} width={560} />
      </column>
      <rich name="txtNeed" width={620} align="center" />
    </column>
  </page>,
);
