/*
 * Describes the comparison panel and its three kinds of row as markup. The panel holds the two
 * players on top and, below them, a clipped box with the summary page and the detail page side by
 * side. The rows are scenes of their own, which the list or the panel's code creates. The names
 * given here are the ones by which the classes reach the nodes, so a name has to change in both
 * places. Several sizes are also repeated as constants in the classes and have to stay equal.
 */
import { scene } from '#scene';

/**
 * Width of one side of the detail page: 322 at x 0 and 322 at x 330 fill the 652 px with 8 between
 * them.
 */
const HALF = 322;

/**
 * `whose` is appended to the names, which gives head0 or txtFlower1, the very names that
 * showPlayer puts together.
 */
const Player = ({ whose }: { whose: string }) => (
  <column width={280} gap={6}>
    <row gap={10}>
      <head name={`head${whose}`} />
      <node type="promotion/EpochItem" name={`epoch${whose}`} scaleX={0.86} scaleY={0.86} />
    </row>
    <text name={`txtName${whose}`} bold width={280} align="center" shrink sample="主公" />
    <row gap={14}>
      <text name={`txtLv${whose}`} color="soft" size={22} width={108} align="right" sample="Lv.80" />
      <picture src="roleInfo/prosperity.png" width={30} height={30} />
      <text name={`txtFlower${whose}`} color="soft" size={22} width={112} shrink sample="98000" />
    </row>
  </column>
);

/**
 * The plain name goes to the picture that is resized, while the track behind it keeps its full
 * length. The width of 213 has to match FULL in ComparisonItem. At x 24 and 383 the two bars leave
 * the same 24 px to either edge of the row of 620.
 */
const Bar = ({ name, x }: { name: string; x: number }) => (
  <box name={`${name}Box`} x={x} y={24} width={213} height={21}>
    <picture src="ui/track.png" sizeGrid="0,12,0,12" x={0} y={0} width={213} height={21} />
    <picture name={name} src="comparison/bar.png" sizeGrid="0,6,0,6" x={0} y={0} width={213} height={21} />
  </box>
);

/**
 * boxDetail starts at 740, outside the clipped 652 px, and is brought in by moving both pages.
 * boxLeft and boxRight have height 0 here because fill sets it from their rows, and their y
 * changes when the master boxes are shown. In ComparisonZlItem the positions of the texts are mere
 * starting values, since setData places them anew.
 */
export default [
  scene(
    'comparison/ComparisonPanel',
    <dialog title="实力对比" width={704} gap={14} padding={[58, 26, 36, 26]}>
      <row name="boxPlayers" width={652} justify="between">
        <Player whose="0" />
        <picture src="comparison/versus.png" />
        <Player whose="1" />
      </row>
      <box name="boxPages" width={652} height={700} clip>
        <column name="boxSummary" ground="inset" x={0} y={0} width={652} height={700}>
          <list name="list" gap={8} fill>
            <node type="comparison/ComparisonItem" />
          </list>
        </column>
        <column name="boxDetail" x={740} y={0} width={652} height={700}>
          <row ground="plate" width={652} height={72} gap={12}>
            <button name="btnBack" src="roleInfo/back.png" width={48} height={48} />
            <text name="txtCategory" bold fill />
            <button name="btnGo" small label="前往提升" />
          </row>
          <scroll name="panelRows" width={652} fill>
            <box name="boxRows" width={652}>
              <box name="boxMaster0" x={0} y={15} width={HALF} height={110} ground="inset">
                <text name="txtMaster0" bold width={HALF - 32} align="center" sample="8" />
              </box>
              <box name="boxMaster1" x={330} y={15} width={HALF} height={110} ground="inset">
                <text name="txtMaster1" bold width={HALF - 32} align="center" sample="8" />
              </box>
              <box name="boxLeft" x={0} y={17} width={HALF} height={0} />
              <box name="boxRight" x={330} y={17} width={HALF} height={0} />
            </box>
          </scroll>
        </column>
      </box>
    </dialog>,
  ),

  scene(
    'comparison/ComparisonItem',
    <box width={620} height={104}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={620} height={104} />
      <text name="txtName" bold color="text" stroke={0} centerX={0} y={36} width={130} align="center" shrink sample="武将" />
      <Bar name="barLeft" x={24} />
      <Bar name="barRight" x={383} />
      <text name="txtLeft" size={22} color="soft" stroke={0} x={24} y={52} width={195} align="right" sample="1.234万" />
      <text name="txtRight" size={22} color="soft" stroke={0} x={401} y={52} width={195} sample="1.234万" />
    </box>,
  ),

  scene(
    'comparison/ComparisonZlItem',
    <box width={HALF} height={104}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={HALF} height={104} />
      <box name="boxCells" x={0} y={0} width={HALF} height={104} />
      <text name="txtName" size={22} bold color="text" stroke={0} x={104} y={22} width={206} shrink sample="武将" />
      <text name="txtLevel" size={20} color="soft" stroke={0} x={104} y={54} width={206} shrink sample="等级：80" />
      <text name="txtHero" size={20} color="text" stroke={0} x={4} y={70} width={76} align="center" shrink sample="武将" />
      <row name="boxPower" x={84} y={70} gap={4}>
        <picture name="imgPower" src="ui/attrs/4.png" width={22} height={22} />
        <text name="txtPower" size={20} color="text" stroke={0} width={120} sample="1.234万" />
      </row>
    </box>,
  ),

  scene(
    'comparison/ComparisonLwItem',
    <box width={110} height={116}>
      <picture name="imgIcon" x={21} y={0} width={68} height={68} />
      <text name="txtName" size={18} bold color="text" stroke={0} x={0} y={68} width={110} align="center" shrink sample="魏国" />
      <text name="txtLevel" size={16} color="soft" stroke={0} x={0} y={92} width={110} align="center" sample="80级" />
    </box>,
  ),
];
