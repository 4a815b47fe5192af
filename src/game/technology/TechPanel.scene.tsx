/*
 * Lays out the technology screen: a scrolled tree with a section and a header for each grade, a
 * strip for the running research, and a second page for the other tab. The tree is computed from
 * `treeOf`, whose columns and rows become positions and whose `after` lists become lines from a
 * node down to what must be known first. Grades 9 and 10 are scenes of their own, which the main
 * scene takes in by type. Names such as boxTech1 and pos1 carry the numbers of grade and place, so
 * they must keep step with the tree.
 */
import { scene } from '#scene';
import { treeOf } from './tree';

/**
 * Pixels from one column to the next; `ROW` is the same for rows.
 */
const STEP = 224;
const ROW = 212;
/**
 * Lines keep this far from the centre of a node, so a straight one runs from 64 to 212 - 64 = 148.
 */
const RING = 64;
/** Of the way from one row to the next, where a line turns. */
const TURN = ROW / 2;
const LINE = 14;

/**
 * Rows count from 0, hence the one added: a highest row of 3 gives 4 * 212 + 10 = 858. The grade
 * needs at least one place, as `Math.max` of nothing is -Infinity.
 */
const heightOf = (group: number) => (Math.max(...treeOf(group).map(({ row }) => row)) + 1) * ROW + 10;

/**
 * `x` is the middle of the line, so the picture starts half a width to the left: from -7 to 7 for
 * an `x` of 0.
 */
const Upright = ({ x, from, to }: { x: number; from: number; to: number }) => (
  <picture src="tech/line2.png" sizeGrid="8,0,8,0" x={x - LINE / 2} y={from} width={LINE} height={to - from} />
);

/** What leads here from a place so many columns away, one row below. */
const Way = ({ columns }: { columns: number }) => {
  // Counted from the upper node, and negative when the lower one stands further left.
  const x = columns * STEP;
  if (x === 0) return <Upright x={0} from={RING} to={ROW - RING} />;
  // An elbow: down to the turn, across, and down again. One column to the right, the level piece
  // starts at -7 and is 224 + 14 = 238 wide, so it covers both uprights and closes the corners; to
  // the left it starts at -231.
  return (
    <>
      <Upright x={0} from={RING} to={TURN} />
      <picture
        src="tech/line2_an.png"
        sizeGrid="0,8,0,8"
        x={Math.min(x, 0) - LINE / 2}
        y={TURN - LINE / 2}
        width={Math.abs(x) + LINE}
        height={LINE}
      />
      <Upright x={x} from={TURN} to={ROW - RING} />
    </>
  );
};

/** The technologies of a grade grow upwards. Their nodes are added by code. */
const Section = ({ group, name }: { group: number; name?: string }) => {
  const tree = treeOf(group);
  // Needed to turn the rows over, as y grows downwards. In a section 858 high, row 0 lies at 858 -
  // 126 = 732 and row 3 at 732 - 636 = 96. Columns count from the middle: -1 lies at 360 - 224 =
  // 136.
  const height = heightOf(group);
  // Places count from one, both in the pos names and in `after`, so place 1 is `tree[0]`; that is
  // why one is taken off when a line looks up its lower end.
  return (
    <box name={name} width={720} height={height}>
      {tree.map(({ column, row, after }, i) => (
        <box name={`pos${i + 1}`} x={360 + column * STEP} y={height - 126 - row * ROW} width={1} height={1}>
          <box name="boxLine0" x={0} y={0} width={1} height={1}>
            {after.map(place => (
              <Way columns={tree[place - 1].column - column} />
            ))}
          </box>
          <picture name="imgStatu" src="tech/jineng_unlock.png" centerX={0} centerY={0} anchorX={0.5} anchorY={0.5} />
        </box>
      ))}
    </box>
  );
};

/**
 * Gets no x or y here, and neither do the sections; only the size is settled.
 */
const Header = ({ group }: { group: number }) => (
  <box name={`boxEpoch${group}`} width={720} height={76}>
    <picture src="ui/heading.png" sizeGrid="0,90,0,90" x={120} y={14} width={480} height={48} />
    <row name="boxTitle" centerX={0} centerY={0} gap={10} closes>
      <text name="txtEpochName" size={26} bold sample="九品" />
      <text name="txtEpochCount" size={24} bold sample="(6/6)" />
      <picture name="suo" src="ui/lock.png" width={32} height={32} />
    </row>
  </box>
);

/**
 * The grades whose sections are built inside the main scene. 9 and 10 join them only for the
 * headers, which come after all sections and so lie over them.
 */
const groups = [1, 2, 3, 4, 5, 6, 7, 8];

/**
 * Later children lie over earlier ones: the background, the tree with its strip, the page of the
 * second tab, the veil, and the tabs on top, where they can be tapped on either page. The
 * full-size boxes around the tree have `mouseThrough`, so that their empty area does not hold back
 * taps meant for what lies below.
 */
export default [
  scene(
    'tech/TechPanel',
    <fullscreen title="科技" close={false} help="btnShowHelp" menu padding={0} gap={0}>
      <box fill>
        <scroll name="scrollviewBg" x={0} y={0} right={0} bottom={0}>
          <picture src="tech/bg.jpg" />
        </scroll>
        <box name="boxKeji" x={0} y={0} right={0} bottom={0} mouseThrough>
          <box x={0} y={0} right={0} bottom={0} mouseThrough>
            <scroll name="techScrollview" x={0} y={0} right={0} bottom={0}>
              <box name="boxTechList" width={720} height={4000}>
                {groups.map(group => (
                  <Section name={`boxTech${group}`} group={group} />
                ))}
                <node type="tech/techBox/boxTech9" name="boxTech9" />
                <node type="tech/techBox/boxTech10" name="boxTech10" />
                {[...groups, 9, 10].map(group => (
                  <Header group={group} />
                ))}
              </box>
            </scroll>
            <box name="boxGetSpeedItem" right={6} y={76} width={130} height={190} mouseEnabled>
              <figure name="boxXueZheAni" body="tech/xuezhe" size={0.4} x={15} y={6} width={100} height={132} />
              <row ground="pill" x={5} bottom={4} width={120} height={44}>
                <picture src="equipment/136.png" width={32} height={32} />
                <text name="txtSpeedItemCount" size={22} bold sample="12" />
              </row>
              <dot name="imgGetSpeedRed" right={4} y={8} />
            </box>
            <button name="btnGift" src="heroSystem/gift.png" x={14} y={80}>
              <text name="txtTime" size={20} bold outlined strokeColor="ink" centerX={0} bottom={-14} sample="00:00:00" />
            </button>
          </box>
          <column name="boxDetail" ground="paper" x={0} bottom={0} width={720} gap={12} padding={[16, 24, 20, 24]}>
            <row gap={16} width={672}>
              <picture name="imgCurIcon" width={84} height={84} />
              <column gap={6} align="start" fill>
                <row width={570}>
                  <text name="txtName" size={24} bold fill sample="垦荒 研究中..." shrink />
                  <text name="txtLeftTime" size={22} color="soft" sample="剩余时间 00:00:00" />
                </row>
                <row gap={14}>
                  <bar name="imgTimeBar" width={444} height={22} />
                  <picture name="imgItemIcon" width={34} height={34} />
                  <text name="txtNeedCount" size={22} bold width={64} sample="0/3" shrink />
                </row>
              </column>
            </row>
            <row gap={16}>
              <button name="btnSpeed" small kind="jade" label="加速" width={200} />
              <button name="btnSubTime" small kind="jade" width={200}>
                <text name="txtSubTime" text="缩短" size={24} bold centerX={0} centerY={-3} />
                <text name="txtFreeTime" size={20} bold centerX={0} bottom={-20} color="soft" sample="00:00:00" />
              </button>
              <button name="btnHelp" small kind="wood" width={200} anchorX={0.5} anchorY={0.5}>
                <text name="txtHelp" text="联盟求助" size={24} bold centerX={0} centerY={-3} width={180} align="center" shrink />
              </button>
            </row>
          </column>
        </box>
        <column name="boxJingYan" x={0} y={66} right={0} bottom={0} justify="center">
          <column ground="paper" width={480} gap={10}>
            <picture src="ui/nothing.png" />
            <text color="soft" text="精研之道，尚待来日" />
          </column>
        </column>
        <picture src="tech/veil.png" x={0} y={0} width={720} height={90} />
        <tabs name="btnMainType" kind="subtab" x={140} y={12} width={440} labels="科技,精研" />
      </box>
    </fullscreen>,
  ),
  scene('tech/techBox/boxTech9', <Section group={9} />),
  scene('tech/techBox/boxTech10', <Section group={10} />),
];
