/*
 * Lays out the chapter map and a single chapter's place on it. The map takes the positions of
 * routes and places from plan.ts and names their nodes by index, from imgLine0 and item0 on, with
 * the routes first so that the places lie over them. Each place is a BattleFieldMapItem of the
 * size PLACE. The march has its own box at the bottom, with two copies of the land end to end.
 */
import { scene } from '#scene';
import { PLACE, PLAN, places, routes } from './plan';

/**
 * Width of march.jpg. As its edges join, the pair looks the same after a shift by 1440 as before
 * it, and still fills the 720 of the box.
 */
const STRIP = 1440;
/** The soldiers stand far down in their box. */
const MARCH = -470;

/**
 * In the item, imgSelect and imgIcon share the centre 160, 200, which is where the routes end.
 */
export default [
  scene(
    'battlefield/BattleFieldMapPanel',
    <page>
      <picture name="imgMap" src="battlefield/plan.jpg" x={0} y={0} width={PLAN.width} height={PLAN.height} mouseEnabled>
        {routes.map(({ area }, i) => (
          <picture name={`imgLine${i}`} src={`battlefield/route${i}.png`} {...area} />
        ))}
        {places.map(({ x, y }, i) => (
          <node type="battlefield/BattleFieldMapItem" name={`item${i}`} x={x} y={y} {...PLACE} />
        ))}
      </picture>
      <box x={0} bottom={0} width={720} height={470}>
        <picture name="imgDi1" src="battlefield/march.jpg" x={0} y={0} width={STRIP} height={640} />
        <picture name="imgDi2" src="battlefield/march.jpg" x={STRIP} y={0} width={STRIP} height={640} />
        <box name="boxDi" x={90} y={MARCH} width={720} height={940} />
      </box>
      <column x={0} y={0} width={720} height={92} padding={[0, 16, 6, 16]} justify="center" mouseEnabled>
        <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
        <text kind="title" text="战场地图" />
        <button name="btnBack" src="common/btn_fanhui.png" x={16} y={11} />
      </column>
    </page>,
  ),

  scene(
    'battlefield/BattleFieldMapItem',
    <box {...PLACE}>
      <picture name="imgSelect" src="battlefield/chapter-here.png" x={32} y={112} width={256} height={176} />
      <picture name="imgIcon" x={40} y={120} width={240} height={160} />
      <box name="boxRole" x={110} y={136} width={100} height={120} mouseEnabled={false} />
      <picture name="imgOver" src="battlefield/taken.png" x={188} y={126} width={84} height={84}>
        <text text="攻占" size={24} bold color="#a82a20" stroke={0} x={6} y={24} width={72} align="center" rotation={0} shrink />
      </picture>
      <row ground="pill" centerX={0} y={270} width={290} height={56} gap={6} padding={[4, 18, 6, 18]} justify="center" closes>
        <text name="txtName" size={24} bold fill align="center" sample="焦土边关" shrink />
        <text name="txtProgress" size={22} color="#ffe283" width={60} align="right" sample="100%" shrink />
      </row>
    </box>,
  ),
];
