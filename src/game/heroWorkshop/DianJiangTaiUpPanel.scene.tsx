/*
 * Lays out the promotion page: three places for the heroes a recipe takes, two buttons beside
 * them, the camp tabs and the list of recipes. The top 326 are left empty, as the workshop shows
 * the hero there. boxEffect covers the whole page for the effects and lets the mouse through.
 */
import { scene } from '#scene';

/**
 * Keeps a scaled cell centred, with its foot at y 110, for a cell 110 in size. Scale 0.78 gives x
 * 32.1 and y 24.2.
 */
const Place = ({ index, scale }: { index: number; scale: number }) => (
  <box name={`box${index}`} width={150} height={160}>
    <cell name={`cell${index}`} x={(150 - 110 * scale) / 2} y={110 * (1 - scale)} scaleX={scale} scaleY={scale} />
    <text name={`txtCount${index}`} size={22} bold outlined stroke={5} right={8} y={2} width={60} align="right" />
    <text name={`txtName${index}`} size={20} bold x={0} y={128} width={150} align="center" shrink />
  </box>
);

/**
 * The dots follow the tabs, so red3 comes first; the seventh tab has none. Labels, dots and the
 * panel's subCamps share one order.
 */
export default scene(
  'dianjiangtai/DianJiangTaiUpPanel',
  <page on="paper" width={652} height={930}>
    <column fill padding={[326, 0, 0, 0]} gap={12}>
      <row width={652} height={164} gap={10}>
        <row name="boxPlaces" gap={4} closes width={460} height={164}>
          <Place index={1} scale={0.94} />
          <Place index={2} scale={0.85} />
          <Place index={3} scale={0.78} />
        </row>
        <column gap={10}>
          <button name="btnHecheng" kind="red" small label="晋升" width={172} />
          <button name="btnOnekey" kind="jade" small label="一键晋升" width={172}>
            <dot name="redOnekey" visible={false} />
          </button>
        </column>
      </row>
      <tabs name="btnCamp" kind="subtab" width={652} labels="骑,枪,弓,盾,魏,蜀,吴" dots="red3,red2,red1,red4,red5,red6," />
      <column ground="inset" width={652} fill padding={[8, 8, 8, 8]}>
        <scroll name="panelRecipes" width={632} fill empty="暂无可晋升的武将" />
      </column>
    </column>
    <box name="boxEffect" x={0} y={0} width={652} height={930} mouseEnabled={false} />
  </page>,
);
