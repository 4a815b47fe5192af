/*
 * Lays out the screens around the armies: the box of a single army, the panel that chooses one,
 * and the dialogs that tell of results. It holds no behaviour. The panel classes name a scene by
 * its path and reach its nodes by their names, so a renamed node or path has to change on both
 * sides. Numbered nodes such as boxArmy1 or heroGrid1 are made in loops that count from 1, while
 * the code that uses them counts its entries from 0.
 */
import { scene } from '#scene';

/**
 * Width inside the sheet: 720 less the padding of 24 on the left and on the right. Four army boxes
 * of 158 take 632 of it, and the remaining 40 are spread between them, a little over 13 for each
 * of the three gaps.
 */
const WIDE = 672;
/**
 * Numbers the places of the heroes, and with them the names heroGrid1 to heroGrid6 and btnAdd1 to
 * btnAdd6. Six places of 98 take 588 of the 644 that the padding leaves in their row, so a seventh
 * would not fit at this size.
 */
const places = [1, 2, 3, 4, 5, 6];

/**
 * State of an army in the upper left corner of its box. The marks share one spot and start hidden,
 * so whoever fills the box has to show one and hide the others, or they cover each other. The src
 * is just the middle of the file name: idle leads to battlefield/state-idle.png.
 */
const Mark = ({ name, text, src }: { name: string; text: string; src: string }) => (
  <picture name={name} src={`battlefield/state-${src}.png`} x={8} y={8} width={82} height={32} visible={false}>
    <text text={text} size={20} bold outlined x={4} y={3} width={74} align="center" shrink />
  </picture>
);

/**
 * Several nodes lie on top of each other on purpose, and code decides which one is seen. In the
 * army box these are txtKeZhi and txtBeiKe, both at 141 from the top. In the panel they are
 * boxNormal and boxHurt, which selectArmy swaps, and in each place the grid of a hero and the
 * button that adds one. Whoever adds a state there has to hide the rest. The paths must stay equal
 * to those passed to view().
 */
export default [
  scene(
    'battlefield/ArmyBox',
    <box width={158} height={208}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={158} height={208} />
      <picture name="imgSelect" src="battlefield/army-chosen.png" sizeGrid="24,24,24,24" x={0} y={0} width={158} height={204} />
      <figure name="boxRole" x={24} y={38} width={110} height={100} size={0.32} />
      <Mark name="imgXian" text="空闲" src="idle" />
      <Mark name="imgMang" text="行军中" src="away" />
      <Mark name="imgShang" text="受伤" src="hurt" />
      <text name="txtKeZhi" text="克制" size={20} bold color="jade" stroke={0} x={9} y={141} width={140} align="center" shrink />
      <text name="txtBeiKe" text="被克" size={20} bold color="red" stroke={0} x={9} y={141} width={140} align="center" shrink />
      <text name="txtCnt" size={24} bold x={9} y={168} width={140} align="center" sample="435" shrink />
    </box>,
  ),

  scene(
    'battlefield/BattlefieldArmyPanel',
    <page mouseThrough>
      <box x={0} y={0} width={720} height={1} mouseThrough />
      <box name="boxTop" x={0} y={0} width={720} height={1} mouseThrough />
      <box name="boxBottom" x={0} bottom={0} width={720} height={700} mouseThrough>
        <column ground="sheet" x={0} y={0} width={720} height={700} padding={[20, 24, 24, 24]} gap={12} mouseEnabled>
          <row width={WIDE} height={66} gap={12}>
            <button name="btnClose" src="common/btn_fanhui.png" />
            <text kind="title" text="选择部队" width={240} shrink />
            <row fill />
            <picture src="battlefield/time.png" width={34} height={34} />
            <text name="txtTime" bold width={150} sample="16秒" shrink />
          </row>
          <row width={WIDE} height={208} justify="between">
            {[1, 2, 3, 4].map(i => (
              <node type="battlefield/ArmyBox" name={`boxArmy${i}`} width={158} height={208} />
            ))}
          </row>
          <row width={WIDE} height={40} gap={12}>
            <text name="txtArmyInfo" bold fill sample="12级虎牙枪兵:300" shrink />
            <row name="boxTips" ground="pill" width={200} height={40} padding={[2, 16, 4, 16]}>
              <text name="txtTips" size={22} bold fill align="center" shrink />
            </row>
            <button name="btnHelp" src="common/btn_wenhao.png" width={44} height={44} />
          </row>
          <row ground="inset" width={WIDE} height={128} gap={8} justify="between" padding={[12, 14, 12, 14]}>
            {places.map(i => (
              <box width={98} height={104}>
                <cell name={`heroGrid${i}`} x={0} y={2} scaleX={0.86} scaleY={0.86} />
                <button name={`btnAdd${i}`} src="battlefield/place.png" x={0} y={2} width={98} height={98} />
              </box>
            ))}
          </row>
          <box width={WIDE} height={110}>
            <box name="boxNormal" x={0} y={0} width={WIDE} height={110}>
              <row x={76} y={10} gap={40}>
                <button name="btnBuZhen" kind="wood" label="布阵" width={240} />
                <button name="btnBattle" width={240}>
                  <text
                    name="txtBattle"
                    text="出兵"
                    kind="heading"
                    size={28}
                    outlined
                    centerX={0}
                    centerY={-3}
                    width={200}
                    align="center"
                    shrink
                  />
                </button>
              </row>
            </box>
            <row name="boxHurt" x={0} y={0} width={WIDE} height={100} gap={16} justify="center">
              <column gap={4} align="start">
                <text text="伤兵休整中" size={22} color="red" width={200} shrink />
                <text name="txtHurtTime" bold width={200} sample="2分59秒" shrink />
              </column>
              <picture src="equipment/102.png" width={44} height={44} />
              <text name="txtMoney" bold width={150} sample="12680/30" shrink />
              <button name="btnHurt" kind="jade" label="治疗" width={180} />
            </row>
          </box>
        </column>
      </box>
    </page>,
  ),

  scene(
    'battlefield/BattleFieldArmyOutLinePanel',
    <dialog title="战果" width={680}>
      <list name="list" width={590} rows={4} gap={10} empty="暂无战果">
        <row ground="row" width={590} height={132} gap={14}>
          <figure name="boxAni" width={100} height={96} size={0.3} />
          <column align="start" gap={4} fill>
            <text name="txtName" bold width={420} sample="西凉兵" shrink />
            <rewards name="rewards" width={420} align="left" size={76} />
          </column>
        </row>
      </list>
      <button name="btnGetAll" kind="jade" label="全部领取" width={260} />
    </dialog>,
  ),

  scene(
    'battlefield/BattleFieldArmySuccessPanel',
    <dialog title="大获全胜" width={660}>
      <picture src="battlefield/won.png" width={560} height={200} />
      <rich name="desc" width={560} height={40} align="center" size={24} />
      <box name="box" width={560} height={130}>
        <rewards name="rewards" width={560} align="center" />
      </box>
    </dialog>,
  ),

  scene(
    'battlefield/BattleFieldArmyFailPanel',
    <dialog title="兵败而归" width={660}>
      <picture src="battlefield/lost.png" width={560} height={200} />
      <text text="守军已受重创，整军再战！" kind="note" color="soft" width={560} align="center" shrink />
      <row name="boxArmyUp" ground="row" width={560} height={104} gap={16}>
        <picture src="battlefield/recruits.png" width={76} height={76} />
        <text text="补充兵力，提升兵种" bold fill lines={2} />
        <button name="btnArmyAdd" small label="前往" width={130} />
      </row>
      <row name="boxHeroUp" ground="row" width={560} height={104} gap={16}>
        <picture src="battlefield/heroes.png" width={76} height={76} />
        <text text="培养武将，提升战力" bold fill lines={2} />
        <picture src="battlefield/next.png" width={34} height={34} />
      </row>
    </dialog>,
  ),
];
