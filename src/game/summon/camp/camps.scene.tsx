/*
 * Lays out the camp summon: the hall with its doors, the card of one camp, the exchange dialog and
 * the dialog with the odds. The code reaches the nodes by their names, so a renamed node must be
 * renamed there too. Names with a number come from loops or from Side, which draws both halves of
 * an exchange and mirrors the second figure so that the two face each other. Nodes with
 * visible={false} wait for the code to show them.
 */
import { scene } from '#scene';

/** How high the doors are. */
const DOOR = 560;

/** The camps as they stand side by side. */
const strip = [3, 2, 1, 4, 5];

/** One side of an exchange: who stands there. */
const Side = ({ side, x }: { side: 1 | 2; x: number }) => (
  <box name={`boxHero${side}`} x={x} y={0} width={290} height={380} mouseEnabled>
    <picture src="heroSystem/platform.png" x={25} y={208} width={240} height={72} />
    <figure name={`role${side}`} x={45} y={30} width={200} height={222} size={0.62} shadow={false} mirrored={side === 2} />
    <column name={`boxInfo${side}`} x={0} y={284} width={290} gap={2}>
      <row gap={8} closes>
        <picture name={`imgCamp${side}`} width={34} height={34} />
        <text name={`txtHeroName${side}`} size={24} bold sample="天下第一" />
        <text name={`txtHeroLv${side}`} size={20} sample="Lv.100" />
      </row>
      <stars name={`stars${side}`} width={130} height={26} />
    </column>
  </box>
);

/**
 * In the strip, item names follow the place and spDetail names the camp: the first box holds item1
 * and spDetail3. Five boxes at steps of 155 fill the tab's 775, more than the 616 of the scroll,
 * so it can turn. The leaves come after the figure and cover it until they are moved; the frame is
 * 44 higher than the door and overlaps it by 22 above and below. In the exchange dialog btnChange
 * and the pair btnCancel and btnSave share one place, so just one of the two rows may be visible
 * at a time.
 */
export default [
  scene(
    'origin/OriginCallPanel',
    <fullscreen close={false} padding={0}>
      <box fill>
        <picture src="origin/hall.jpg" centerX={0} centerY={0} width={720} height={1680} />
        <button name="btnClose" src="common/btn_fanhui.png" x={16} y={12} />
        <amount name="money1" x={120} y={20} />
        <amount name="money2" x={300} y={20} />
        <row right={16} y={14} gap={10}>
          <button name="btnNote" src="summon/odds.png" />
          <button name="btnRule" src="common/btn_wenhao.png" />
        </row>

        <box name="boxStage" x={0} right={0} y={86} bottom={452}>
          <box name="boxDoor" x={0} centerY={0} width={720} height={DOOR} clip>
            <picture src="origin/behind.png" x={0} y={0} width={720} height={DOOR} />
            <picture name="imgShadow" src="heroSystem/platform.png" x={160} y={410} visible={false} />
            <figure name="role" x={210} y={60} width={300} height={412} size={1.15} shadow={false} />
            <picture name="imgItem" x={300} y={200} width={120} height={120} visible={false} />
            <row name="boxName" centerX={0} y={484} gap={10} closes>
              <picture name="imgCamp" width={48} height={48} />
              <text name="txtCamp" size={26} bold sample="弓" />
              <text name="txtHeroName" size={44} bold color="#ffe27a" stroke={8} sample="天下第一" />
            </row>
            <picture name="sprite2" src="origin/leaf1.png" x={0} y={0} />
            <picture name="sprite1" src="origin/leaf2.png" x={358} y={0} />
          </box>
          <picture src="origin/frame.png" x={0} centerY={0} width={720} height={DOOR + 44} />
        </box>

        <text text="选择阵营" size={26} bold x={0} right={0} bottom={420} align="center" />
        <scroll name="panel" horizontal x={52} bottom={140} width={616} height={272}>
          <box name="tab" width={775} height={272}>
            {strip.map((camp, i) => (
              <box name={`box${i + 1}`} x={i * 155} y={12} width={150} height={260}>
                <node type="origin/OriginCallItem" name={`item${i + 1}`} x={0} y={0} />
                <button name={`spDetail${camp}`} small kind="wood" width={116} label="概率" x={17} y={198} />
              </box>
            ))}
          </box>
        </scroll>
        <picture src="origin/post.png" x={0} bottom={132} />
        <picture src="origin/post.png" right={0} bottom={132} />
        <row x={24} right={24} bottom={20} gap={16} align="end">
          <button name="btnChange" kind="wood" label="置换" width={160} />
          {['', 'Ten'].map(count => (
            <column fill gap={6}>
              <row gap={6}>
                <picture name={`imgCall${count}`} width={40} height={40} />
                <text text={count ? '10' : '1'} size={26} bold />
              </row>
              <button name={`btnCall${count}`} kind="red" label={count ? '召唤十次' : '召唤一次'} width={240} />
            </column>
          ))}
        </row>
      </box>
    </fullscreen>,
  ),

  scene(
    'origin/OriginCallItem',
    <box width={150} height={194} mouseEnabled>
      <picture name="imgCamp" src="origin/dtbj_zhengying1.png" x={0} y={0} />
      <text name="txtCamp" x={14} y={132} width={122} align="center" size={40} bold stroke={8} shrink />
      <text name="txtMixed" text="异族隐士" x={0} y={124} width={150} align="center" size={26} bold />
      <text name="txtMixedNote" text="混合阵营" x={0} y={158} width={150} align="center" size={20} />
      <picture name="imgSelect" src="origin/select.png" x={-6} y={-6} visible={false} />
    </box>,
  ),

  scene(
    'origin/OriginZhihuanPanel',
    <dialog title="武将置换" help="btnRule" width={700} height={1110} padding={[72, 34, 34, 34]} gap={14}>
      <box width={632} height={380}>
        <Side side={1} x={0} />
        <picture src="ui/toward.png" x={286} y={130} width={60} height={44} />
        <Side side={2} x={342} />
        <text name="img_wenhao" text="?" x={442} y={80} width={90} height={120} align="center" size={100} bold color="gold" />
        <button name="btnAttr" src="heroSystem/attributes.png" x={566} y={0} />
      </box>
      <box width={632} height={72}>
        <row name="imgChange" x={0} y={0} width={632} justify="center" gap={20}>
          <row gap={6}>
            <picture name="costID" width={44} height={44} />
            <text name="txtCost" size={26} bold sample="100/100" />
          </row>
          <button name="btnChange" kind="red" label="置换" width={240} />
        </row>
        <row x={0} y={0} width={632} justify="center" gap={40}>
          <button name="btnCancel" kind="wood" label="取消" width={240} />
          <button name="btnSave" kind="red" label="保存" width={240} />
        </row>
      </box>
      <tabs name="heroTab" kind="subtab" width={632} labels="全部,弓,枪,骑,盾" />
      <scroll name="panelHeroes" fill empty="没有可置换的武将" />
    </dialog>,
  ),

  scene(
    'origin/OriginRewardPanel',
    <dialog title="召唤概率">
      <heading text="5星" />
      <text name="txtOdds1" size={22} width={580} align="center" shrink />
      <scroll name="heroPanel1" width={586} height={250} />
      <heading text="4星" />
      <text name="txtOdds2" size={22} width={580} align="center" shrink />
      <scroll name="heroPanel2" width={586} height={250} />
    </dialog>,
  ),
];
