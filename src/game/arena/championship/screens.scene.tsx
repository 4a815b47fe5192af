/*
 * Lays out the championship's screens as a list of scenes, each registered under a path-like key.
 * The main screen holds the three tabs and an empty boxPage, and the two page scenes are built to
 * the width of that box. Panel code reaches nodes through their names, as in ui.selectTab or
 * ui.tabStage, so a renamed node breaks its panel. Numbered names such as head1 and head2, or
 * btnPlay1 to btnPlay3, come from one template, with the number telling the side or the bout.
 */
import { scene } from '#scene';
import { Bracket } from './bracket';
import { Duel } from './cards';

/**
 * Shared by boxPage and both page scenes, so they must change together. Inner widths follow from
 * it by hand: the progress page pads 12 at either side, and 672 - 24 gives the 648 of its bracket
 * boxes.
 */
const WIDE = 672;
/**
 * Used by the page scenes alone. boxPage has no fixed height and fills what the tabs and the stage
 * row leave, so a change here does not resize the main screen.
 */
const HIGH = 1020;

const Player = ({ side }: { side: number }) => (
  <column width={210} gap={8}>
    <box width={110} height={110}>
      <head name={`head${side}`} x={0} y={0} />
      <picture name={`imgWin${side}`} src="jingji/image_win.png" x={68} y={62} width={56} height={56}>
        <text text="胜" size={22} bold outlined centerX={0} centerY={-5} width={50} align="center" shrink />
      </picture>
    </box>
    <text name={`txtName${side}`} bold width={210} align="center" shrink />
  </column>
);

/**
 * Some boxes lie on the same spot and take turns. boxGroup and boxFinal share one centre and only
 * the first starts visible; boxNotice and boxCard share another and both start visible, so the
 * panel has to choose between them. The brackets hold 8 + 4 + 2 = 14 places for a group and 4 + 2
 * + 1 = 7 for the finals, where the seventh is the champion's. The reward list names its item by
 * the key of the last scene, so the two strings must stay equal.
 */
export default [
  scene(
    'jingji/kingWar/KWDFMainPanel',
    <fullscreen title="巅峰赛" src="jingji/kingWar/bg1.jpg" close="btnBack" help="btnHelp" padding={[12, 24, 16, 24]} gap={10}>
      <tabs name="selectTab" kind="subtab" labels="我的比赛,互动竞猜,赛程对阵" />
      <row name="boxStage" ground="pill" width={620} height={46} justify="between" visible={false}>
        <text name="txtStage" size={22} bold color="#fff283" width={230} shrink />
        <text name="txtTime" size={20} color="cream" width={320} align="right" shrink />
      </row>
      <box name="boxPage" width={WIDE} fill />
    </fullscreen>,
  ),
  scene(
    'jingji/kingWar/KWDFMyPanel',
    <page width={WIDE} height={HIGH}>
      <box fill width={WIDE}>
        <column name="boxNotice" ground="paper" width={WIDE} gap={18} padding={[50, 30, 60, 30]} centerX={0} centerY={-60}>
          <picture src="jingji/kingWar/cup.png" width={200} height={200} />
          <text name="txtNotice1" size={32} bold color="red" width={600} align="center" shrink sample="您未能晋级本轮比赛" />
          <text name="txtNotice2" size={24} width={600} align="center" shrink sample="非常遗憾!" />
        </column>
        <column name="boxCard" gap={24} centerX={0} centerY={-60}>
          <Duel />
          <row width={WIDE} justify="between">
            <button name="btnBet" kind="wood" label="竞猜" width={200} />
            <button name="btnVideo" label="录像" width={200} />
            <button name="btnCheer" kind="wood" label="助威" width={200} />
          </row>
        </column>
        <box name="boxTeam" width={632} height={84} centerX={0} bottom={20}>
          <button name="btnTeam" kind="red" label="调整阵容" width={220} x={0} y={0} />
        </box>
      </box>
    </page>,
  ),
  scene(
    'jingji/kingWar/KWDFProgressPanel',
    <page width={WIDE} height={HIGH}>
      <column ground="paper" fill width={WIDE} gap={10} padding={[18, 12, 20, 12]}>
        <tabs name="tabStage" kind="subtab" labels="小组赛,晋级赛,总决赛" />
        <row name="boxTurn" width={420} height={64} justify="between">
          <button name="btnLeft" src="ui/left.png" />
          <text name="txtGroup" size={32} bold color="red" width={220} align="center" />
          <button name="btnRight" src="ui/right.png" />
        </row>
        <box width={648} fill>
          <box name="boxGroup" width={648} height={704} centerX={0} centerY={0}>
            <Bracket
              sizes={[8, 4, 2]}
              toMark={0}
              names={{ box: 'box', name: 'txtName', server: 'txtServer', lineA: 'lineA', lineB: 'lineB' }}
            />
          </box>
          <box name="boxFinal" width={648} height={704} centerX={0} centerY={0} visible={false}>
            <Bracket
              sizes={[4, 2, 1]}
              toMark={40}
              names={{
                box: 'final',
                name: 'txtFinalName',
                server: 'txtFinalServer',
                lineA: 'lineFinalA',
                lineB: 'lineFinalB',
              }}
            />
            <picture src="jingji/kingWar/cup.png" x={506} y={200} width={110} height={110} />
          </box>
        </box>
      </column>
    </page>,
  ),
  scene(
    'jingji/kingWar/KWDFVideoDialog',
    <dialog title="比赛记录" width={660} gap={18}>
      <row width={560} justify="between">
        <Player side={1} />
        <text name="txtStage" kind="heading" color="red" width={110} align="center" shrink />
        <Player side={2} />
      </row>
      {[1, 2, 3].map(bout => (
        <row ground="row" width={560} height={96} justify="between" padding={[8, 24, 12, 24]}>
          <text text={`队伍${bout}`} bold width={200} shrink />
          <button name={`btnPlay${bout}`} small label="播放" width={150} />
        </row>
      ))}
    </dialog>,
  ),
  scene(
    'jingji/kingWar/KWDFSaichengDialog',
    <dialog title="赛程" width={680} padding={[64, 36, 40, 36]}>
      <list name="list" width={600} height={640} gap={8} empty="暂无赛程">
        <row ground="row" width={600} height={72} gap={12} padding={[6, 20, 10, 20]}>
          <text name="txtDate" size={22} bold width={130} shrink />
          <text name="txtTime" size={22} bold width={80} />
          <text name="txtDesc" size={22} width={320} align="right" shrink />
        </row>
      </list>
    </dialog>,
  ),
  scene(
    'jingji/kingWar/KWDianfRankRewardPanel',
    <dialog title="排名奖励" width={712} padding={[64, 36, 36, 36]}>
      <list name="list" width={640} height={760} gap={10} empty="暂无奖励">
        <node type="jingji/kingWar/GodsWarRankRewardItem" />
      </list>
    </dialog>,
  ),
  scene('jingji/kingWar/GodsWarRankRewardItem', <tier width={640} />),
];
