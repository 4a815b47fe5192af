/*
 * Describes the layout of the promotion dialogs and pages as a list of scenes, each under the path
 * that a panel passes to view. The panels reach into a layout by the name of a node, so these
 * names are a contract: renaming one here breaks the code that reads it. Pieces that recur are
 * small components which take the differing sizes and names as properties. The tip helper goes one
 * step further and wraps a whole dialog around the list it is given. What is written here is the
 * starting state, and panels change text, visibility and position when they open.
 */
import { scene } from '#scene';
import type { Content } from '#scene/jsx-runtime';

/**
 * Used by the detail dialog, with the picture above the two texts. The success page declares the
 * same three names itself, because it sets the picture beside the texts and makes it 96 instead of
 * 110. PromotionUpLevelSuccessPanel hands its three nodes to showRank together, so a change of
 * names has to be made there as well. Both texts have the full width of 220 and are centred in it,
 * which keeps them under the picture whatever their length.
 */
const Rank = () => (
  <column gap={4} width={220}>
    <picture name="imgCurLv" width={110} height={110} />
    <text name="txtCurLv" size={26} bold width={220} align="center" sample="九品" shrink />
    <text name="txtCurName" size={32} bold outlined width={220} align="center" sample="县令" shrink />
  </column>
);

/** A small dialog that lists what opens. */
const tip = (name: string, children: Content) =>
  scene(
    `promotion/${name}`,
    <dialog title="" width={560} close={false} gap={14}>
      <text name="txtDesc" color="soft" width={476} lines={2} height={64} align="center" valign="middle" shrink />
      {children}
    </dialog>,
  );

/** One line of what changes with the rank. */
const Change = ({ name, parts }: { name: string; parts: readonly [string, string, string] }) => (
  <row name={name} gap={10} width={500} height={44}>
    <text name={parts[0]} size={24} color="soft" fill shrink />
    <text name={parts[1]} size={24} bold width={110} align="right" shrink sample="0" />
    <picture src="ui/toward.png" width={36} height={26} />
    <text name={parts[2]} size={24} bold color="jade" width={110} shrink sample="0" />
  </row>
);

/**
 * Gives attr1 to attr5 in the comparison and item1 to item5 in the attribute tip.
 * PromotionUpEpochPanel fills one row for each grant of a rank, so a sixth grant would need a
 * sixth row here. Change takes the names of its texts as parts because the two dialogs call them
 * differently. The lists below fit a width of 476: three columns of 150 with two gaps of 10 make
 * 470, and two of 233 with one gap make exactly 476. A figure takes the row height less 62, so 210
 * leaves it 148, with the name beneath.
 */
const rows = [1, 2, 3, 4, 5];

/** What a rank opens, each with its name. */
const Icons = ({ height, size, sample }: { height: number; size: number; sample: string }) => (
  <list name="list" columns={3} width={476} rows={2} gap={10}>
    <column width={150} height={height} gap={6}>
      <picture name="imgIcon" width={size} height={size} />
      <text name="txtName" size={22} bold width={146} align="center" shrink sample={sample} />
    </column>
  </list>
);

/** Who comes with a rank. */
const Figures = ({ height, size, sample }: { height: number; size: number; sample: string }) => (
  <list name="list" columns={2} width={476} rows={2} gap={10}>
    <box ground="row" width={233} height={height}>
      <figure name="boxAni" size={size} centerX={0} y={12} width={140} height={height - 62} />
      <text name="txtName" size={22} bold bottom={18} width={200} centerX={0} align="center" shrink sample={sample} />
    </box>
  </list>
);

/**
 * Nodes that share a place are alternatives or layers. In the reward dialog btnGet, boxToUp and
 * imgYiLingQu are all centred in one box, since each belongs to a different status, and imgPro
 * lies on the greyed imgGround, which shows wherever its mask cuts it away. The boxAni of the two
 * pages measures 1 by 1: it is just the point where effects are played, and its zOrder lifts them
 * above the pictures. The position of btnBack is its place when alone, and the panel sets it again
 * at the first opening.
 */
export default [
  scene(
    'promotion/PromotionRewordPanel',
    <dialog title="科技" close={false}>
      <row gap={30}>
        <box width={148} height={148}>
          <picture name="imgGround" src="promotion/need-tech.png" x={0} y={0} gray alpha={0.75} />
          <picture name="imgPro" src="promotion/need-tech.png" x={0} y={0} />
        </box>
        <column gap={8} align="start" width={360}>
          <text text="晋升条件" color="soft" />
          <rich name="desc" width={360} height={70} size={26} bold />
        </column>
      </row>
      <column ground="inset" name="boxReword" gap={8} width={576}>
        <text text="达成奖励" color="soft" />
        <cell name="grid" />
      </column>
      <box width={576} height={76}>
        <button name="btnGet" kind="jade" label="领取" centerX={0} />
        <button name="boxToUp" kind="wood" label="前往" centerX={0} />
        <picture name="imgYiLingQu" src="cn/common/img_yilingqu.png" centerX={0} centerY={0} />
      </box>
    </dialog>,
  ),

  scene(
    'promotion/PromotionShengZhiPanel',
    <page>
      <box name="box" centerX={0} centerY={0} width={720} height={560} mouseEnabled>
        <box name="boxAni" x={360} y={40} width={1} height={1} zOrder={1} />
        <picture src="promotion/edict.png" centerX={0} centerY={0} />
        <column name="boxName" y={150} centerX={0} width={460} gap={6}>
          <text text="奉天承运，诏曰" size={24} color="#6b3a1a" stroke={0} />
          <text name="txtName" size={34} bold color="#6b1a12" stroke={0} width={440} align="center" sample="云中君" shrink />
        </column>
        <column name="boxInfo" y={256} centerX={0} width={460} gap={4}>
          <text text="政绩卓著，特擢为" size={24} color="#6b3a1a" stroke={0} />
          <text name="txtGrade" size={30} bold color="#6b1a12" stroke={0} sample="九品" />
          <text name="txtEpoch" size={44} bold outlined width={440} align="center" sample="县令" shrink />
        </column>
      </box>
    </page>,
  ),

  scene(
    'promotion/PromotionUpLevelSuccessPanel',
    <page>
      <box centerX={0} centerY={0} width={720} height={1120} mouseEnabled>
        <picture src="roleInfo/glow.png" centerX={0} y={230} />
        <picture src="roleInfo/stand.png" centerX={0} y={420} />
        <box name="boxAni" x={360} y={90} width={1} height={1} zOrder={2} />
        <figure name="role" size={0.9} x={260} y={0} width={200} height={470} />
        <column ground="paper" name="boxCurrent" centerX={0} y={540} width={600} gap={12}>
          <row gap={20}>
            <picture name="imgCurLv" width={96} height={96} />
            <column gap={4} align="start">
              <text name="txtCurLv" size={26} bold width={280} sample="九品" shrink />
              <text name="txtCurName" size={34} bold outlined width={280} sample="县令" shrink />
            </column>
          </row>
          <text name="txtDesc" width={540} lines={2} align="center" shrink />
          <heading text="同贺之礼" />
          <rewards name="items" width={540} height={110} align="center" />
        </column>
        <box centerX={0} y={990} width={720} height={80}>
          <button name="btnBack" kind="wood" label="返回" x={263} width={194} />
          <button name="btnShare" kind="jade" label="分享" x={402} width={194} />
        </box>
      </box>
    </page>,
  ),

  scene(
    'promotion/PromotionUpEpochPanel',
    <dialog title="荣升" close={false} gap={14}>
      <row gap={24}>
        <node type="promotion/EpochItem" name="epochOld" />
        <picture src="ui/toward.png" />
        <node type="promotion/EpochItem" name="epochNew" />
      </row>
      <column ground="inset" width={576} gap={0}>
        {rows.map(i => (
          <Change name={`attr${i}`} parts={['txt1', 'txt2', 'txt3']} />
        ))}
      </column>
      <column name="boxBuilds" gap={8}>
        <heading text="新建筑" />
        <list name="list" horizontal width={576} height={120} gap={10}>
          <box width={120} height={120}>
            <picture name="imgIcon" centerX={0} centerY={0} width={112} height={112} />
          </box>
        </list>
      </column>
      <heading text="晋升奖励" />
      <rewards name="items" width={576} height={110} align="center" />
    </dialog>,
  ),

  scene(
    'promotion/PromotionDetailPanel',
    <dialog title="官品">
      <row gap={20}>
        <Rank />
        <box width={260} height={300}>
          <picture src="roleInfo/stand.png" centerX={0} bottom={0} width={250} height={75} />
          <figure name="boxRole" size={0.8} centerX={0} bottom={34} width={180} height={250} />
        </box>
      </row>
      <heading text="此品可得" />
      <list name="listBtn" horizontal width={576} height={158} gap={8} empty="暂无">
        <node type="promotion/PromotionButtonItem" />
      </list>
    </dialog>,
  ),

  scene(
    'promotion/PromotionAttrTipPanel',
    <dialog title="加成提升" width={600} close={false} gap={6}>
      {rows.map(i => (
        <Change name={`item${i}`} parts={['txtAttrName', 'txtAttrOld', 'txtAttrNew']} />
      ))}
      <text name="txtTop" color="soft" text="已是最高官职" />
    </dialog>,
  ),

  scene(
    'promotion/PromotionPlayTipPanel',
    <dialog title="新玩法" width={560} close={false} gap={14}>
      <text name="txtNeed" size={26} bold width={476} align="center" shrink />
      <text name="txtDesc" color="soft" width={476} lines={3} align="center" shrink />
    </dialog>,
  ),

  tip('PromotionTechTipPanel', <Icons height={130} size={80} sample="垦荒" />),
  tip('PromotionPeopleTipPanel', <Figures height={210} size={0.44} sample="流民" />),
  tip('PromotionBuildTipPanel', <Icons height={150} size={110} sample="草堂" />),
  tip('PromotionArmyTipPanel', <Figures height={230} size={0.46} sample="乡勇" />),
];
