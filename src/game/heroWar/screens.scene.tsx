/*
 * Describes the layout of five panels: the match, the honoured heroes, the battle records, the
 * choice for the bench and the card of a pet. Each `scene` pairs a path with a tree of nodes and
 * holds no logic. The `name` of a node is what other code reaches for, as the tests do with
 * `bench.ui.listHeroes`, so a renamed node must be renamed there too. Pieces used in several
 * places come from the `parts` here and in the arena.
 */
import { scene } from '#scene';
import { Contender, Outcome, Worship } from '../arena/parts';
import { Offered } from './parts';

/**
 * `whose` ends the names of both texts, so Red gives `txtNameRed` and `txtServerRed`, and the two
 * sides can stand in one panel without a clash. `Contender` hands in the alignment, so the texts
 * follow the side they belong to.
 */
const Matched = ({ whose, x, y }: { whose: string; x: number; y: number }) => (
  <Contender whose={whose} x={x} y={y}>
    {align => [
      [<text name={`txtName${whose}`} size={30} bold color="cream" stroke={5} width={300} align={align} shrink />],
      [<text name={`txtServer${whose}`} size={24} bold color="#fff283" stroke={4} width={300} align={align} shrink />],
    ]}
  </Contender>
);

/**
 * In the match panel `boxAll` fills the page and takes the mouse, so a tap need not hit anything
 * smaller, as its text promises. The figures keep 10 from the edges of the 720 wide box: Red
 * starts at 530 and is 180 wide, which ends at 710. In the hall the places stand as 2, 1, 3, with
 * the best in the middle. The panel for the bench has `close={false}`, which leaves `btnGo` as its
 * button.
 */
export default [
  scene(
    'fog/FogMatchingPanel',
    <page>
      <picture src="fog/scdj_bg.jpg" x={0} y={-100} />
      <box name="boxAll" fill width={720} mouseEnabled>
        <box width={720} height={860} centerY={10}>
          <figure name="figureRed" x={530} y={0} width={180} height={300} size={0.95} mirrored />
          <figure name="figureBlue" x={10} y={560} width={180} height={300} size={0.95} />
          <Matched whose="Red" x={0} y={40} />
          <Matched whose="Blue" x={182} y={600} />
          <picture name="imgVS" src="jingji/kingWar/vs.png" x={260} y={375} anchorX={0.5} anchorY={0.5} />
        </box>
        <text
          text="点击屏幕立即布阵"
          size={26}
          bold
          outlined
          stroke={5}
          width={600}
          align="center"
          centerX={0}
          bottom={120}
          shrink
        />
      </box>
    </page>,
  ),
  scene(
    'fog/FogRankPanel',
    <fullscreen title="名将堂" src="fog/hall.jpg" padding={[24, 24, 20, 24]} gap={16}>
      <column fill justify="end" gap={20}>
        <podium name="podium" />
        <row width={650} height={60} justify="between">
          <Worship place={2} />
          <Worship place={1} />
          <Worship place={3} />
        </row>
        <column ground="paper" width={672} padding={[24, 30, 28, 30]}>
          <text
            text="本周胜场最多的三位武将在此受众人膜拜。每日可向每位膜拜一次，并得银两相赠。"
            size={24}
            width={600}
            lines={2}
            align="center"
          />
        </column>
      </column>
    </fullscreen>,
  ),
  scene(
    'fog/FogRecordPanel',
    <dialog title="战报" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="panelRecords" height={760} empty="暂无战报">
        <template name="itemParent">
          <row ground="row" width={652} height={124} gap={12} padding={[8, 16, 12, 14]} layer="ItemBg">
            <Outcome />
            <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />
            <column align="start" gap={4} fill layer="ItemText">
              <text name="txtName" bold width={240} shrink />
              <text name="txtServer" kind="note" color="soft" width={240} shrink />
              <text name="txtTime" kind="note" color="soft" width={240} shrink />
            </column>
            <button name="btnVideo" small kind="wood" label="回放" width={120} layer="ItemButton" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'fog/FogFailHeroPanel',
    <dialog title="挑选候补" close={false} width={700} padding={[72, 32, 36, 32]} gap={20}>
      <text text="胜败乃兵家常事，请选一名武将候补。" size={24} width={620} align="center" shrink />
      <Offered name="listHeroes" />
      <actions>
        <button name="btnGo" label="确认" />
      </actions>
    </dialog>,
  ),
  scene(
    'fog/FogInfoPanel',
    <dialog title="神仙" width={600} gap={18}>
      <row gap={18}>
        <cell name="cell" />
        <text name="txtName" kind="heading" width={280} shrink />
      </row>
      <row ground="inset" width={516} gap={16}>
        <skill name="skill" />
        <column align="start" gap={4} fill>
          <row gap={12}>
            <text name="txtSkillName" bold width={240} shrink />
            <text name="txtSkillLv" color="gold" width={90} />
          </row>
          <text name="txtSkillDesc" width={376} lines={3} height={84} size={22} shrink />
        </column>
      </row>
    </dialog>,
  ),
];
