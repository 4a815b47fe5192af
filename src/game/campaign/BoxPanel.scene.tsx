/*
 * Describes the layout of two dialogs: the one where boxes are chosen and opened, and the table of
 * points for the bonus boxes. The names given here are how the panel classes reach the parts, so a
 * renamed part must be renamed there too. Texts, pictures and counts left open here are filled in
 * by those classes.
 */
import { scene } from '#scene';

/**
 * One of the five boxes to choose from, with its picture, its count below and a red dot that stays
 * hidden until the panel knows the count. The index becomes part of each name, as in box1 and
 * imgBox1. It counts from 1, whereas the panel's own kinds count from 0.
 */
const Kind = ({ index }: { index: number }) => (
  <box name={`box${index}`} width={112} height={132} mouseEnabled>
    <component type="ScaleButton" />
    <picture name={`imgBox${index}`} x={0} y={0} width={112} height={100} />
    <text name={`txtCnt${index}`} x={0} y={100} width={112} align="center" size={22} bold />
    <dot name={`imgRed${index}`} right={2} y={0} visible={false} />
  </box>
);

/**
 * The progress bar is 440 wide, and BoxPanel works out its filled part from the same number, so
 * both must change together. In the second dialog the layer names ItemText and ItemIcon have to
 * match the keys with which BoxHelpTipsPanel fills its rows.
 */
export default [
  scene(
    'zhengzhan/BoxPanel',
    <dialog title="战利宝箱" help="btnBoxHelp" width={680} padding={[64, 34, 38, 34]}>
      <box width={612} height={330}>
        <picture name="imgBg" x={0} y={0} />
        <picture name="imgCurBox" centerX={0} y={50} width={224} height={200} />
        <row ground="pill" centerX={0} y={8} height={46} width={240} justify="center">
          <text name="txtName" size={26} bold width={188} align="center" shrink />
        </row>
        <rich name="txtTips" x={20} y={274} width={572} align="center" color="cream" />
      </box>
      <row name="boxSelect" gap={10}>
        {[1, 2, 3, 4, 5].map(index => (
          <Kind index={index} />
        ))}
      </row>
      <text name="txtCurBoxCnt" color="soft" size={22} width={500} align="center" />
      <row ground="plate" width={612} gap={12}>
        <column gap={6} align="start">
          <rich name="txtLeftDesc" width={440} color="cream" size={22} />
          <box width={440} height={30}>
            <bar name="imgPro" kind="gold" x={0} y={0} width={440} height={28} />
            <text name="txtProgress" x={0} y={2} width={440} align="center" size={20} bold outlined />
          </box>
        </column>
        <box width={110} height={100}>
          <button name="imgNextBox" src="zhengzhan/baoxiang1.png" x={0} y={0} width={110} height={98}>
            <dot name="imgRedNextBox" right={0} y={0} visible={false} />
          </button>
          <text name="txtNextBoxCnt" x={0} y={72} width={106} align="right" size={22} bold outlined />
        </box>
      </row>
      <button name="btnOpenBox" width={320}>
        <text name="txtOpenCnt" size={28} bold centerX={0} centerY={-2} width={290} align="center" shrink />
        <dot name="imgBtnRed" visible={false} />
      </button>
    </dialog>,
  ),
  scene(
    'zhengzhan/BoxHelpTipsPanel',
    <dialog title="积分宝箱" width={560}>
      <row width={460} justify="between">
        <text text="次数" bold width={110} align="center" />
        <text text="所需积分" bold width={170} align="center" />
        <text text="宝箱" bold width={120} align="center" />
      </row>
      <scroll name="panelBoxes" height={520} width={476}>
        <template name="itemBox">
          <row ground="row" width={470} height={96} padding={[0, 10, 0, 10]} justify="between" layer="ItemBg">
            <text name="txtId" width={110} align="center" bold layer="ItemText" />
            <text name="txtScore" width={170} align="center" layer="ItemText" />
            <box width={120} height={80}>
              <picture name="imgIcon" centerX={0} centerY={0} width={78} height={70} layer="ItemIcon" />
            </box>
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
