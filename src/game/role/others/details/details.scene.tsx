/*
 * Lays out seven dialogs: a screen with a player's figures and six buttons, and the six pages that
 * those buttons open. The panel classes pass the path of a scene to view and reach its named nodes
 * as fields of ui, so a path or a name can only be changed together with the class that uses it.
 * Many texts carry just a sample here, because the classes write the real ones when an answer
 * comes. What is fixed, such as titles, labels and the notices for empty lists, stands here.
 */
import { scene } from '#scene';
import { Value, Way } from '../../parts';

/**
 * One star of an advisor. Its width must stay equal to STAR in RoleMuLiaoPanel, which multiplies
 * it by the number of stars to centre their row; a gap in that row would put the sum out as well.
 * The x of 26 given to the row fits all five stars: (172 - 5 * 24) / 2 = 26. The index runs from 1
 * to 5, so the nodes are called star1 to star5.
 */
const Star = ({ index }: { index: number }) => (
  <picture name={`star${index}`} src="grid/image_xingxing.png" width={24} height={24} />
);

/**
 * Some parts have to agree with the classes. The Value items stand in the order in which
 * RoleInfoDetailPanel writes txtValue1 to txtValue6. The mount page makes eight lines, txtAttr0 to
 * txtAttr7, as many as RoleZuoQiPanel runs through, and that class sets the height of their box.
 * What stands inside a list describes one cell, and its named nodes are what draw receives as row.
 * For heroes and confidants the cell is a single node, so their handlers get the HeroGrid or
 * ConfidantItem itself.
 */
export default [
  scene(
    'roleInfo/RoleInfoDetailPanel',
    <dialog title="详情" gap={14}>
      <box name="boxRole" width={576} height={336}>
        <picture src="roleInfo/glow.png" centerX={0} y={0} />
        <picture src="roleInfo/stand.png" centerX={0} bottom={0} />
        <figure name="role" size={0.9} loop={false} centerX={0} bottom={46} anchorX={0.5} anchorY={1} />
        <node type="promotion/EpochItem" name="epoch" x={0} y={0} />
        <column right={0} y={0} width={130} gap={2}>
          <picture name="imgBanner" width={80} height={97} />
          <text name="txtUnion" size={20} width={130} align="center" shrink sample="听雨楼" />
        </column>
      </box>
      <column gap={4}>
        <text name="txtName" kind="heading" width={420} align="center" shrink sample="主公" />
        <row name="boxPlace" width={480} gap={20} justify="center">
          <text name="txtLv" color="soft" width={190} align="right" sample="Lv.80" />
          <text name="txtServer" color="soft" width={270} shrink sample="区服：本地" />
        </row>
      </column>
      <grid columns={2} gap={12} rowGap={10}>
        <Value index={1} src="roleInfo/technology.png" label="科技" />
        <Value index={2} src="roleInfo/output.png" label="经济" />
        <Value index={3} src="equipment/913.png" label="人口" />
        <Value index={4} src="equipment/918.png" label="领土" />
        <Value index={5} src="roleInfo/army.png" label="军事" />
        <Value index={6} src="roleInfo/prosperity.png" label="威望" />
      </grid>
      <line />
      <row name="boxWays" width={576} height={104} justify="between" align="start">
        <Way name="btnWuJiang" src="heroes" label="武将" />
        <Way name="btnHongYan" src="confidants" label="知己" />
        <Way name="btnShenXian" src="gods" label="神仙" />
        <Way name="btnZuoQi" src="mount" label="坐骑" />
        <Way name="btnFengDi" src="fief" label="封地" />
        <Way name="btnMuLiao" src="advisors" label="幕僚" />
      </row>
    </dialog>,
  ),

  scene(
    'roleInfo/RoleWuJiangPanel',
    <dialog title="武将">
      <column ground="inset">
        <list name="list" columns={3} gap={16} height={700} empty="暂无武将">
          <node type="grid/HeroGrid" />
        </list>
      </column>
    </dialog>,
  ),

  scene(
    'roleInfo/RoleHongYanPanel',
    <dialog title="知己">
      <column ground="inset">
        <list name="list" columns={2} gap={8} height={620} empty="暂无知己">
          <node type="confidant/ConfidantItem" />
        </list>
      </column>
    </dialog>,
  ),

  scene(
    'roleInfo/RoleShenXianPanel',
    <dialog title="神仙">
      <column ground="inset">
        <list name="list" columns={4} gap={16} height={540} empty="暂无神仙">
          <column width={124} gap={4}>
            <node type="god/GodItem" name="god" />
            <text name="txtName" size={22} bold width={124} align="center" shrink sample="麒麟" />
          </column>
        </list>
      </column>
    </dialog>,
  ),

  scene(
    'roleInfo/RoleZuoQiPanel',
    <dialog title="坐骑">
      <box name="boxAni" width={576} height={330}>
        <picture src="roleInfo/glow.png" centerX={0} y={0} />
        <picture src="roleInfo/stand.png" centerX={0} bottom={0} />
        <figure name="mount" size={0.9} centerX={0} bottom={40} anchorX={0.5} anchorY={1} />
        <nothing name="boxNone" text="暂无坐骑" centerX={0} centerY={0} />
      </box>
      <text name="txtName" kind="heading" width={560} align="center" shrink sample="赤焰驹 3阶 8级" />
      <grid name="boxAttr" ground="inset" columns={2} gap={12} width={576}>
        {[0, 1, 2, 3, 4, 5, 6, 7].map(i => (
          <rich name={`txtAttr${i}`} width={260} size={24} />
        ))}
      </grid>
    </dialog>,
  ),

  scene(
    'roleInfo/RoleFengDiPanel',
    <dialog title="封地">
      <text name="txtLv" kind="heading" width={560} align="center" sample="封地等级:Lv.3" />
      <column ground="inset">
        <list name="list" gap={8} height={560} empty="暂无内容">
          <row ground="row" width={544} height={84} gap={14} padding={[8, 20, 12, 16]}>
            <picture name="imgIcon" width={56} height={56} />
            <text name="txtDesc" fill shrink sample="资源建筑数量" />
            <text name="txtValue" bold width={130} align="right" sample="2.5%" />
          </row>
        </list>
      </column>
    </dialog>,
  ),

  scene(
    'roleInfo/RoleMuLiaoPanel',
    <dialog title="幕僚">
      <column ground="inset">
        <list name="list" columns={3} gap={12} height={620} empty="暂无幕僚">
          <box width={172} height={196}>
            <picture name="imgBg" src="consultant/gw_bg1.png" sizeGrid="24,24,28,24" x={0} y={0} width={172} height={196} />
            <picture name="imgHead" x={38} y={14} width={96} height={96} />
            <row name="boxStars" x={26} y={112} gap={0}>
              {[1, 2, 3, 4, 5].map(index => (
                <Star index={index} />
              ))}
            </row>
            <text name="txtName" x={8} y={138} width={156} align="center" bold color="#ffffff" stroke={4} shrink sample="石敢" />
            <text name="txtLv" x={8} y={6} width={60} size={20} bold outlined sample="12级" />
          </box>
        </list>
      </column>
    </dialog>,
  ),
];
