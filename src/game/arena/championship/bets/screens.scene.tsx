/*
 * Lays out the six screens of betting and cheering. Panels find their screen by the path given to
 * `scene` and reach its parts by `name`, so a renamed part breaks the panel that reads it. Two
 * small components, `Gift` and `Backed`, build numbered names from a prop, which lets panels
 * address the parts in a loop. In lists, `layer` has to match the row callback that fills the
 * part. Several texts and pictures here are only starting values, which the panels replace when
 * shown.
 */
import { scene } from '#scene';
import { Duel } from '../cards';

/**
 * Width of the guess page and of its plates and board. The rows of odds and buttons are 620 wide
 * and, with padding of 20 on both sides, take 660 of it.
 */
const WIDE = 672;
/**
 * Height of the guess page alone; the dialogs take theirs from their content. The betting view and
 * the cheering view both fill this height, and the panel makes one of them visible at a time.
 */
const HIGH = 1020;
/**
 * Has to equal the constant of the same name in KWDFGuessPanel, which sets the bars' widths and
 * the right bar's position from it. The bars below start with 220 each and a gap of 1, which makes
 * 441, until the first odds arrive and divide the whole width without a gap.
 */
const ODDS = 441;

/**
 * `kind` runs from 1 to 3 and ends up in each name, so `box2`, `txtCost2` and `imgTick2` belong to
 * one gift. The outer box takes the mouse, which makes the whole tile clickable, not just its
 * icon. Three tiles of 184 with two gaps of 20 need 592 of the row's 600. The tick comes after the
 * column so that it lies on top of it.
 */
const Gift = ({ kind }: { kind: number }) => (
  <box name={`box${kind}`} width={184} height={210} mouseEnabled>
    <column ground="row" x={0} y={0} width={184} height={210} gap={6} padding={[14, 10, 16, 10]}>
      <picture name={`icon${kind}`} width={84} height={84} />
      <text name={`txtCost${kind}`} size={24} bold width={150} align="center" />
      <text name={`txtAdd${kind}`} size={22} bold color="jade" width={160} align="center" shrink />
    </column>
    <picture name={`imgTick${kind}`} src="grid/image_gou.png" right={2} y={2} width={48} height={48} />
  </box>
);

/**
 * One contestant in a row of the bet list; `side` is 1 for left and 2 for right, the same numbers
 * that `win` uses. The head, the texts and the winner's mark sit on different layers because
 * separate callbacks fill them: `ItemHead`, `ItemText` and `ItemButton`. A part moved to another
 * layer would have to move to that callback as well. The mark starts at 58 across and 50 down,
 * over the lower right of the head.
 */
const Backed = ({ side }: { side: number }) => (
  <column width={176} gap={2}>
    <box width={92} height={92}>
      <head name={`head${side}`} x={0} y={0} scaleX={0.8} scaleY={0.8} layer="ItemHead" />
      <picture name={`imgWin${side}`} src="jingji/image_win.png" x={58} y={50} width={46} height={46} layer="ItemButton" />
    </box>
    <text name={`txtServer${side}`} size={20} color="soft" width={176} align="center" shrink layer="ItemText" />
    <text name={`txtName${side}`} size={22} bold width={176} align="center" shrink layer="ItemText" />
  </column>
);

/**
 * In the guess page, `boxBet` and `boxCheer` occupy the same place, and `txtGuess` lies over both
 * until an answer clears it. The row of the bet list is 652 wide, which is the dialog's 704 less
 * padding of 26 on both sides. Inside it, two contestants of 176, a middle of 250 and two gaps of
 * 8 take 618 of the 628 left by the row's own padding. The result page has no button: its `box`
 * takes the mouse, and a click anywhere on it closes the panel.
 */
export default [
  scene(
    'jingji/kingWar/KWDFGuessPanel',
    <page width={WIDE} height={HIGH}>
      <box fill width={WIDE}>
        <column name="boxBet" fill width={WIDE} gap={14} justify="center">
          <row ground="plate" width={WIDE} height={76} gap={12} padding={[8, 18, 10, 18]}>
            <picture src="equipment/501.png" width={44} height={44} />
            <text name="txtCoins" size={26} bold fill rolls />
            <button name="btnOwn" small kind="wood" label="我的竞猜" width={160} />
            <button name="btnHelp" src="common/btn_wenhao.png" />
          </row>
          <Duel />
          <column ground="paper" width={WIDE} gap={10} padding={[16, 20, 22, 20]}>
            <row width={620} justify="between">
              <text name="txtOdds1" size={24} bold color="#3a6c9b" width={260} shrink />
              <text name="txtOdds2" size={24} bold color="red" width={260} align="right" shrink />
            </row>
            <box name="boxOdds" width={ODDS} height={20}>
              <picture name="barOdds1" src="ui/track-blue$bar.png" sizeGrid="0,12,0,12" x={0} y={0} width={220} height={20} />
              <picture name="barOdds2" src="ui/track-red$bar.png" sizeGrid="0,12,0,12" x={221} y={0} width={220} height={20} />
            </box>
            <row width={620} justify="between">
              <button name="btnBet1" kind="jade" label="下注" width={190} />
              <button name="btnVideo" kind="wood" label="录像" width={190} />
              <button name="btnBet2" kind="jade" label="下注" width={190} />
            </row>
          </column>
        </column>
        <column name="boxCheer" fill width={WIDE} gap={12}>
          <row ground="plate" width={WIDE} height={104} gap={12} padding={[8, 18, 10, 18]}>
            <column align="start" gap={4} fill>
              <rich name="txtNews1" size={22} width={450} height={30} />
              <rich name="txtNews2" size={22} width={450} height={30} />
            </column>
            <button name="btnCheers" small kind="wood" label="助威记录" width={160} />
          </row>
          <scroll name="panelBoard" fill width={WIDE} empty="暂无助威">
            <template name="itemParent">
              <player ranked lines="txtName" width={WIDE}>
                <column align="end" gap={2}>
                  <power name="txtPower" width={130} />
                  <text name="txtCounted" size={22} bold width={130} />
                  <text name="txtTotal" size={20} color="soft" width={130} shrink />
                </column>
                <button name="btnCheer" small kind="jade" label="助威" width={120} />
              </player>
            </template>
          </scroll>
        </column>
        <text name="txtGuess" size={26} bold outlined stroke={5} width={600} lines={4} align="center" centerX={0} centerY={0} />
      </box>
    </page>,
  ),
  scene(
    'jingji/kingWar/GodsWarGuessBetPanel',
    <dialog title="下注" width={640} gap={16}>
      <row ground="inset" width={540} height={140} gap={18} padding={[10, 20, 10, 20]}>
        <head name="head" />
        <column align="start" gap={6} fill>
          <text name="txtServer" size={20} color="soft" width={220} shrink />
          <text name="txtName" size={26} bold width={220} shrink />
        </column>
        <row gap={4}>
          <text name="txtOdds" size={24} bold width={130} shrink />
          <picture name="imgArrow" width={26} height={30} />
        </row>
      </row>
      <stepper name="stepper" kind="slider" />
      <row gap={10}>
        <text text="赔率为2时可得" size={24} color="soft" width={180} shrink />
        <picture src="equipment/501.png" width={36} height={36} />
        <text name="txtCnt" size={28} bold width={140} />
      </row>
      <actions>
        <button name="btnSure" label="确认" width={240} />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/kingWar/KWDFZhuweiDialog',
    <dialog title="选择助威" width={680} gap={20} padding={[68, 36, 40, 36]}>
      <row width={600} gap={20}>
        <Gift kind={1} />
        <Gift kind={2} />
        <Gift kind={3} />
      </row>
      <actions>
        <button name="btnSure" label="助威" width={240} />
      </actions>
    </dialog>,
  ),
  scene(
    'jingji/kingWar/GodsWarMyGuessListPanel',
    <dialog title="我的竞猜" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="panelBets" height={760} empty="暂无竞猜">
        <template name="itemParent">
          <row ground="row" width={652} height={170} gap={8} padding={[10, 12, 16, 12]} justify="between" layer="ItemBg">
            <Backed side={1} />
            <column gap={6} width={250}>
              <text name="txtStage" size={24} bold color="red" width={230} align="center" shrink layer="ItemText" />
              <row gap={6}>
                <text text="押注：" size={22} color="soft" width={90} align="right" shrink layer="ItemText" />
                <text name="txtStake" size={22} bold width={90} layer="ItemText" />
              </row>
              <row gap={6}>
                <text name="txtResult" size={22} color="soft" width={140} align="right" shrink layer="ItemText" />
                <text name="txtCoins" size={22} bold width={80} layer="ItemText" />
              </row>
              <row gap={6}>
                <picture name="imgOpen" src="jingji/kingWarSaicheng/vs.png" width={26} height={26} layer="ItemButton" />
                <text name="txtOpen" text="等待结果" size={20} color="soft" width={110} shrink layer="ItemText" />
              </row>
            </column>
            <Backed side={2} />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'jingji/kingWar/KWDianfGuessRewardPanel',
    <page>
      <box name="box" width={720} height={420} centerX={0} centerY={0} mouseEnabled>
        <picture name="bg" src="common/bg_alert4.png" sizeGrid="40,0,40,0" x={0} y={0} width={720} height={420} />
        <picture name="imgFrame" src="common/cm_frame_maodi.png" sizeGrid="20,20,20,20" x={60} y={110} width={600} height={230} />
        <box y={-40} width={720} height={96}>
          <picture name="imgTitle" />
        </box>
        <text name="txtState" size={24} bold outlined width={640} lines={2} align="center" centerX={0} y={56} />
        <row closes centerX={0} y={170} gap={24}>
          <cell name="cell" />
          <text name="txtCoins" size={40} bold outlined stroke={5} sample="+240" />
        </row>
        <text text="点击任意位置关闭" size={22} outlined centerX={0} y={360} width={400} align="center" />
      </box>
    </page>,
  ),
  scene(
    'jingji/kingWar/KWDFZhuRecordDialog',
    <dialog title="助威记录" width={680} padding={[64, 36, 40, 36]}>
      <log name="panelLog" width={600} height={640} empty="暂无助威" />
    </dialog>,
  ),
];
