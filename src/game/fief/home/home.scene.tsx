/*
 * Lays out the screens of the fief: the map with its plots, a single plot, the list for building,
 * a row of that list, the panel for raising and the table of attributes. The default export is a
 * list of scenes, each under a name such as the one in view('fief/FiefPanel'). The plots of the
 * map are not written out but made from the points in ./plots, the same ones from which the
 * landscape is drawn, so picture and nodes shift together. The panels reach nodes by their names,
 * so renaming one means changing the code that uses it.
 */
import { scene } from '#scene';
import { builds, hall, mines, ROWS } from './plots';

/** From the corner of an empty plot to the middle of its ground. */
const GROUND = [40, 125] as const;

/**
 * Turns a point on the ground into the corner of the plot that stands there: a point at 720, 760
 * puts the corner at 680, 635. The picture of the empty plot, 180 px wide and set at x -50, has
 * its middle at the same 40 px. The points below are named before they are sorted, so a number
 * follows the order in ./plots and not the depth: the first of mines stays CG_Mineral_1 wherever
 * it is painted, and FiefPanel finds it by the index in its data. Points with the same y keep the
 * order hall, builds, mines, as the sort is stable.
 */
const Place = ({ name, at: [x, y] }: { name: string; at: readonly [number, number] }) => (
  <node type="fief/FiefItem" name={name} x={x - GROUND[0]} y={y - GROUND[1]} />
);

// What lies further back is drawn first, so that bubbles are never behind the house above.
const places = [
  { name: 'CG_MainShrine', at: hall },
  ...builds.map((at, i) => ({ name: `CG_Halidom_${i + 1}`, at })),
  ...mines.map((at, i) => ({ name: `CG_Mineral_${i + 1}`, at })),
].sort((a, b) => a.at[1] - b.at[1]);

/**
 * Later nodes are painted over earlier ones, so the bars follow the map in the panel and the
 * bubble follows the building in a plot. Several sizes are repeated in code and must change
 * together with it: boxMap is 1575 high like LANDSCAPE; the plot's 80 by 150, its building at 40,
 * 80 and its bubble at y 23 are the values FiefItem starts from when it resets a plot; the store's
 * bar is 376 wide like FULL_BAR. The boxes for effects take no mouse events, so that an effect
 * leaves the tap to what lies beneath.
 */
export default [
  scene(
    'fief/FiefPanel',
    <page>
      <box fill width={720}>
        <scroll name="panelMap" x={0} y={0} right={0} bottom={0}>
          <box name="boxMap" x={0} y={0} width={1440} height={1575}>
            <picture name="imgMap" src="fief/bg_fengdichangjing.jpg" x={0} y={0} />
            <box name="boxWater" x={104} y={930} width={2} height={2} mouseEnabled={false} />
            {places.map(Place)}
          </box>
        </scroll>
        <column x={0} y={0} width={720} height={92} padding={[0, 16, 6, 16]} justify="center" mouseEnabled>
          <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
          <text name="txtTitle" kind="title" sample="封地等级：10" />
          <button name="btnClose" src="common/btn_fanhui.png" x={16} y={11} />
          <button name="btnHelp" src="common/btn_wenhao.png" right={16} y={17} />
        </column>
        <row x={0} y={100} width={720} justify="around">
          <money type="ZUANSHI" />
          <money type="JINBI" />
          <money type="ZILUOLAN" />
          <money type="HONGNI" />
        </row>
        <row ground="footbar" x={0} bottom={0} width={720} height={104} justify="around" padding={[16, 20, 16, 20]} mouseEnabled>
          <button name="btnAttrs" small kind="wood" label="封地属性" width={200} />
          <button name="btnExpedition" small kind="wood" label="远征" width={200}>
            <dot name="ImgDot" visible={false} />
          </button>
          <button name="btnGet" small kind="jade" label="一键收取" width={200} />
        </row>
      </box>
    </page>,
  ),

  scene(
    'fief/FiefItem',
    <box width={80} height={150} mouseThrough>
      <picture name="imgEmpty" src="fief/fd_kongdi_zyjz.png" x={-50} y={70} mouseEnabled />
      <picture name="imgIcon" x={40} y={80} anchorX={0.5} anchorY={0.5} mouseEnabled />
      <box name="boxEffect" x={0} y={0} width={2} height={2} mouseEnabled={false} />
      <picture name="imgHere" src="fief/build.png" x={8} y={62} mouseEnabled />
      <box name="boxBubble" x={-6} y={23} width={92} height={84} mouseEnabled>
        <box name="boxGlow" x={46} y={28} width={2} height={2} mouseEnabled={false} />
        <picture name="imgBubble" src="fief/bubble.png" x={0} y={-7} />
        <picture name="imgFull" src="fief/full.png" x={0} y={-7} />
        <picture name="imgOutput" x={24} y={-3} width={44} height={44} />
        <picture name="imgLock" src="ui/lock.png" x={26} y={0} width={40} height={40} />
        <box name="boxCount" x={0} y={39} width={92} height={24}>
          <text name="txtCount" size={20} bold outlined centerX={0} y={0} width={88} align="center" shrink />
        </box>
        <text name="txtName" size={20} bold outlined x={-24} y={38} width={140} align="center" shrink />
        <text name="txtUnlock" size={20} bold outlined x={-24} y={62} width={140} align="center" shrink />
        <dot name="imgRed" visible={false} />
      </box>
    </box>,
  ),

  scene(
    'fief/FiefCreatePanel',
    <dialog title="建造">
      <list name="list" rows={ROWS} gap={8} width={576}>
        <node type="fief/FiefBuildingItem" />
      </list>
      <costs name="costs" width={576} />
      <actions>
        <button name="btnCreate" label="建造" />
      </actions>
    </dialog>,
  ),

  scene(
    'fief/FiefBuildingItem',
    <row ground="row" width={576} height={150} gap={14} mouseEnabled>
      <box name="boxIcon" width={126} height={116}>
        <picture name="imgIcon" />
      </box>
      <column fill align="start" gap={8}>
        <text name="txtName" kind="heading" width={300} shrink />
        <row gap={8} closes>
          <text name="txtAbout" size={22} color="soft" sample="粮食产速" />
          <text name="txtValue" size={22} bold color="jade" sample="8.64万/天" />
        </row>
      </column>
      <text name="txtCount" size={24} bold width={56} align="right" />
      <picture name="imgChosen" src="ui/chosen.png" sizeGrid="24,24,24,24" x={0} y={0} width={576} height={146} visible={false} />
    </row>,
  ),

  scene(
    'fief/FiefUpgradePanel',
    <dialog title="府衙">
      <box width={576} height={210} ground="inset">
        <row centerX={0} y={8} gap={20} closes>
          <column gap={0}>
            <box name="boxNow" width={200} height={150}>
              <picture name="imgNow" />
            </box>
            <text name="txtLv" bold width={200} align="center" sample="Lv.1" />
          </column>
          <row name="boxNext" gap={20}>
            <picture src="ui/toward.png" />
            <column gap={0}>
              <box name="boxAfter" width={200} height={150}>
                <picture name="imgNext" />
              </box>
              <text name="txtNextLv" bold color="jade" width={200} align="center" sample="Lv.2" />
            </column>
          </row>
        </row>
        <box name="spEff" centerX={0} y={120} width={2} height={2} mouseEnabled={false} />
      </box>
      <row name="boxMine" width={576} gap={12}>
        <picture name="imgItem" width={48} height={48} />
        <box width={376} height={30}>
          <bar name="imgBar" kind="gold" x={0} y={0} width={376} height={30} />
          <text name="txtStore" size={20} bold outlined centerX={0} y={2} width={360} align="center" />
        </box>
        <button name="btnGet" kind="jade" small label="收取" width={128} />
      </row>
      <attrs name="attrs" count={7} apart width={540} />
      <text name="boxMax" bold color="gold" text="已达最高等级" />
      <column name="boxUp" closes gap={10}>
        <condition name="condition" width={540} />
        <costs name="costs" width={540} />
      </column>
      <actions>
        <box>
          <button name="btnDismantle" kind="wood" label="拆除" />
          <button name="btnAttrs" kind="wood" label="封地属性" />
        </box>
        <button name="btnUp" kind="jade" label="升级" />
      </actions>
    </dialog>,
  ),

  scene(
    'fief/FiefAttributeTips',
    <dialog title="封地属性">
      <list name="listAttr" rows={9} gap={4} width={540} empty="暂无属性">
        <row width={540} height={48} justify="between">
          <text name="txtName" width={320} shrink />
          <text name="txtValue" bold color="jade" width={200} align="right" shrink />
        </row>
      </list>
    </dialog>,
  ),
];
