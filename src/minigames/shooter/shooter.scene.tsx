/*
 * Lays out the shooter's screens and the things in its field as a list of named scenes. The small
 * items come first and the screens after them, and one scene can hold another: the battle page
 * places the hero by the type name that the first entry gives him. An element's name is its handle
 * for code, as the tests reach hero, enemyNode and boxEnd through ui, so a name has to change in
 * both places. Boxes without a size, such as enemyNode, buffNode and boxLevels, start empty and
 * get their children at run time.
 */
import { scene } from '#scene';

/**
 * Widths matter to the lanes. An enemy and a buff are both 216 wide, so one at x 112 has its
 * middle on 220 and one at x 392 on 500, the two lanes by which the tests find them. The hero is
 * 80 wide: at x 460 his middle is on 500, at x 320 on 360, half of a page 720 wide. He and the
 * finish both start at y -900, out of sight above the page.
 */
export default [
  scene(
    'planeWar/PlaneHeroItem',
    <box width={80} height={110}>
      <figure name="figure" action="run" size={0.4} x={40} y={100} width={0} height={0} />
    </box>,
  ),
  scene(
    'planeWar/PlaneEnemyItem',
    <box width={216} height={60}>
      <figure name="figure" action="stand" size={0.4} mirrored x={108} y={55} width={0} height={0} />
      <text name="numHp" size={40} bold outlined x={48} y={58} width={120} height={50} align="center" pivotX={60} pivotY={25} />
    </box>,
  ),
  scene(
    'planeWar/PlaneBuffItem',
    <box width={216} height={110}>
      <picture name="bg" x={0} y={0} />
      <picture name="bg1" x={0} y={0} />
      <picture name="bg2" x={0} y={0} />
      <picture name="icon" x={18} y={20} />
    </box>,
  ),
  scene(
    'planeWar/PlaneBulletItem',
    <box width={22} height={46}>
      <picture src="planeWar/bullet.png" x={0} y={0} />
    </box>,
  ),
  scene(
    'planeWar/PlaneMapItem',
    <box width={310} height={190} mouseEnabled>
      <picture name="bg" x={0} y={0} width={310} height={190} />
      <figure name="figure" action="stand" size={0.42} x={155} y={112} width={0} height={0} />
      <picture name="imgSelect" src="planeWar/won.png" x={216} y={26} visible={false} />
      <text name="labName" size={26} bold outlined y={140} width={310} align="center" />
    </box>,
  ),
  scene(
    'planeWar/PlaneWarPanel',
    <page>
      <picture name="bg1" src="planeWar/bg.jpg" x={0} y={0} />
      <picture name="bg2" src="planeWar/bg.jpg" x={0} y={0} />
      <picture name="bg3" src="planeWar/bg.jpg" x={0} y={0} />
      <picture name="boxEnd" src="planeWar/finish.png" x={211} y={-900} />
      <box name="enemyNode" x={0} y={0} width={0} height={0} />
      <box name="buffNode" x={0} y={0} width={0} height={0} />
      <box name="bulletNode" x={0} y={0} width={0} height={0} />
      <node type="planeWar/PlaneHeroItem" name="hero" x={0} y={-900} />
    </page>,
  ),
  scene(
    'planeWar/PlaneWarMapPanel',
    <page>
      <picture src="planeWar/imageMapBg.jpg" centerX={0} centerY={0} />
      <box centerX={0} centerY={0} width={720} height={1280}>
        <picture src="planeWar/imageMapBg2.png" x={0} y={0} />
        <text text="单骑闯关" kind="title" size={52} y={64} width={720} align="center" />
        <grid columns={3} gap={14} x={30} y={170}>
          {[0, 1, 2, 3, 4, 5].map(i => (
            <button name={`item${i}`} src="planeWar/btn_normal.png">
              <text name="labName" size={26} bold outlined y={20} width={210} align="center" sample="长坂坡" shrink />
            </button>
          ))}
        </grid>
        <box name="boxLevels" x={0} y={0} width={0} height={0} />
      </box>
      <button name="btnSkip" kind="wood" small label="跳过" right={24} y={24} />
      <button name="btnClose" src="common/btn_fanhui.png" x={16} y={11} visible={false} />
    </page>,
  ),
  scene(
    'planeWar/PlaneWarResultPanel',
    <page>
      <box centerX={0} centerY={0} width={720} height={1000} mouseThrough>
        <picture name="bgResult2" x={30} y={250} />
        <box name="effect" x={0} y={0} width={0} height={0} />
        <row x={0} y={560} width={720} justify="center" gap={6}>
          <text name="labCountdown" size={28} bold color="#ffe27a" outlined sample="10秒" />
          <text name="labTips" size={26} outlined sample="后重新开始本关" />
        </row>
        <button name="btnGame" label="选择关卡" kind="jade" x={72} y={650} width={226} />
        <button name="btnAgain" label="再来一次" x={422} y={650} width={226} />
      </box>
    </page>,
  ),
];
