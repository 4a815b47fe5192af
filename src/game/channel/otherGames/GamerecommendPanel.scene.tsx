/*
 * Lays out the cell for one game and the drawer that lists such cells. The drawer starts at x
 * -576, its own width, so it lies just past the left edge until it is moved to 0. Its paper takes
 * 520 of that width and btnHide the other 56, at the same height as btnShow, so the tab seems to
 * travel with the drawer.
 */
import { scene } from '#scene';

export default [
  scene(
    'platform/durnhollow/GamerecommendItem',
    <box ground="row" width={106} height={106} mouseEnabled>
      <picture name="imgIcon" centerX={0} centerY={0} width={88} height={88} />
    </box>,
  ),
  scene(
    'platform/durnhollow/GamerecommendPanel',
    <page width={720} height={1280} mouseThrough>
      <box name="boxShade" x={0} y={0} width={720} height={1280} visible={false} />
      <button name="btnShow" src="channel/gamesTab.png" x={0} centerY={-60} width={56} height={120}>
        <dot name="imgRed" />
      </button>
      <box name="box" x={-576} centerY={-60} width={576} height={620}>
        <column ground="paper" x={0} y={0} width={520} height={620} padding={24} gap={14}>
          <heading text="更多好玩" width={470} />
          <list name="list" columns={4} gap={12} width={470} fill empty="暂无推荐">
            <node type="platform/durnhollow/GamerecommendItem" />
          </list>
        </column>
        <button name="btnHide" src="channel/gamesTab.png" x={520} centerY={0} width={56} height={120} />
      </box>
    </page>,
  ),
];
