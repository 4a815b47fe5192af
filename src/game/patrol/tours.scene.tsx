/*
 * Lays out the bar of the tours over the city, the panel in which visitors talk, and the list of
 * prizes for the ranking. The names are those the panels use: `boxTalk` takes the taps that turn
 * the pages, and `btnSkip` ends the talk.
 */
import { scene } from '#scene';

/**
 * In the first scene the page lets taps through, while the bar at the foot takes its own; the
 * empty row with `fill` pushes that bar down to the edge. `btnGift` starts hidden and has to be
 * shown by code. In the talk the whole box is enabled for the mouse, since a tap anywhere on it
 * counts, not just on the text. `imgHero` and `figure` lie over the same corner, so a speaker can
 * be given as a picture or as a figure. In the prize list the row inside `list` is the pattern for
 * each range, with the places on the left and the rewards on the right, and the `empty` text
 * stands in when there are none.
 */
export default [
  // Lies over the city, whose visitors can be tapped beside it.
  scene(
    'inspection/InspectionPanel',
    <page mouseThrough>
      <row width={720} height={110} padding={[20, 16, 0, 16]} justify="between">
        <button name="btnBack" src="common/btn_fanhui.png" />
        <row gap={12}>
          <button name="btnJiangLi" small kind="wood" label="排行奖励" width={150} />
          <button name="btnPaiHang" small kind="wood" label="排行" width={110} />
          <button name="btnHelp" src="common/btn_wenhao.png" />
        </row>
      </row>
      <row width={720} padding={[8, 20, 0, 20]} justify="end">
        <button name="btnGift" src="heroSystem/gift.png" visible={false}>
          <text name="txtGift" size={20} bold x={-6} y={46} width={76} align="center" shrink />
        </button>
      </row>
      <row fill />
      <column ground="footbar" width={720} gap={10} mouseEnabled>
        <row gap={14} height={48} closes>
          <picture src="equipment/184.png" width={46} height={46} />
          <text text="行动力" size={22} color="#e0c796" width={90} align="right" shrink />
          <text name="txtTiLi" size={28} bold width={84} sample="20/20" />
          <button name="btnAdd" src="ui/add.png" />
          <text name="txtTime" size={22} color="#e0c796" width={190} shrink sample="59分59秒后+1" />
        </row>
        <row gap={20}>
          <button name="btnStart" label="巡视" width={260}>
            <dot name="redStart" />
          </button>
          <row gap={8}>
            <check name="btnTen" label="巡视十次" width={166} />
            <button name="btnTenTips" src="common/btn_wenhao.png" />
          </row>
        </row>
      </column>
    </page>,
  ),

  scene(
    'inspection/TalkPanel',
    <page>
      <row fill />
      <box width={720} height={760} name="boxTalk" mouseEnabled>
        <picture name="imgHero" x={20} y={0} width={400} height={600} />
        <figure name="figure" size={1.6} mirrored width={400} height={560} x={20} y={0} />
        <picture src="ui/dialog.png" sizeGrid="62,62,68,62" x={10} y={500} width={700} height={240} />
        <picture src="ui/title.png" sizeGrid="0,110,0,110" x={40} y={470} width={330} height={64}>
          <text name="txtName" kind="heading" outlined stroke={5} width={330} align="center" centerY={-3} shrink sample="郎中" />
        </picture>
        <text name="txtTalk" size={26} color="text" stroke={0} leading={10} lines={3} x={56} y={556} width={608} height={130} />
        <button name="btnSkip" small kind="wood" label="跳过" x={560} y={462} width={120} />
      </box>
    </page>,
  ),

  scene(
    'inspection/InspectionScoreRewardPanel',
    <dialog title="排行奖励" width={690}>
      <list name="list" width={606} rows={6} gap={8} empty="暂无奖励">
        <row ground="row" width={606} height={112} gap={14}>
          <text name="txtRanks" bold width={170} shrink sample="第51-100名" />
          <rewards name="rewards" width={380} align="right" />
        </row>
      </list>
    </dialog>,
  ),
];
