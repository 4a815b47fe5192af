/*
 * Describes the five dialogs around the map: a pass and its defenders, the statue, the care of
 * heroes, the blessings, and the list of rewards. Small parts are shared between them, so the
 * token counter and the priced button have the same control names in each dialog that uses them.
 * Panels reach the controls by these names, and find their dialog by the path given to scene.
 */
import { scene } from '#scene';

/** How many tokens the player has, and a way to more. */
const Tokens = () => (
  <row ground="pill" height={48} width={232} gap={8}>
    <picture name="imgItem" src="equipment/140.png" width={38} height={38} />
    <text name="txtItemCnt" size={24} bold width={80} align="center" shrink />
    <button name="btnAdd" src="grid/cm_icon_jia2.png" width={36} height={36} />
  </row>
);

/** The button of a service with its price. */
const Help = ({ label }: { label?: string }) => (
  <button name="btnLife" width={260} height={92}>
    <text
      {...(label ? { text: label } : { name: 'txtBtn' })}
      size={28}
      bold
      centerX={0}
      y={8}
      width={220}
      align="center"
      shrink
    />
    <row centerX={0} y={48} height={30} gap={6}>
      <picture name="imgCost" src="equipment/140.png" width={30} height={30} />
      <text name="txtPrice" size={22} bold width={50} />
    </row>
  </button>
);

/**
 * One service of the statue. The index ends up in the names of both the picture and the button, so
 * the choices are told apart by number: 1 revives, 2 heals and 3 blesses, the same numbers that
 * GuoguanData and the server use for the types. The src has to match a goddess drawn in art.ts.
 */
const Choice = ({ index, src, title, note }: { index: number; src: string; title: string; note: string }) => (
  <column ground="row" width={188} height={330} gap={10} padding={[14, 10, 14, 10]}>
    <button name={`img${index}`} src={`guoguan/${src}.png`} />
    <text text={title} bold width={164} align="center" shrink />
    <text text={note} size={20} color="soft" lines={2} width={164} align="center" />
    <button name={`btnSelect${index}`} small kind="jade" label="选择" width={130} />
  </column>
);

/**
 * In the first dialog the row of defenders is 138 high and scaled by 0.78, which makes 107.64 and
 * just fits the box of 108. The priced button has a fixed caption in the blessing dialog; in the
 * dialog for heroes it has none, and offers txtBtn instead, since reviving and healing share that
 * dialog. The blessings are numbered 1 to 4 like their pictures. In the list of rewards only one
 * row is described, as a template, and the layer attributes sort its parts by kind.
 */
export default [
  scene(
    'guoguan/GuanqiaInfoPanel',
    <dialog title="关卡信息" width={690}>
      <heading text="守关武将" />
      <box name="boxMonster" width={620} height={108}>
        <node type="LineGrids" name="lineMonster" x={0} y={0} width={600} height={138} scaleX={0.78} scaleY={0.78} />
      </box>
      <heading text="通关奖励" />
      <rewards name="lineReward" count={4} align="center" />
      <button name="btnFight" label="挑战" width={260} />
    </dialog>,
  ),
  scene(
    'guoguan/GgSsPanel',
    <dialog title="神像" help="btnWenhao" width={680} padding={[64, 32, 38, 32]}>
      <row gap={12}>
        <Choice index={1} src="revive" title="复活女神" note="复活一名阵亡武将" />
        <Choice index={2} src="heal" title="治愈女神" note="治愈一名受伤武将" />
        <Choice index={3} src="bless" title="祝福女神" note="下一场战斗更强" />
      </row>
      <Tokens />
    </dialog>,
  ),
  scene(
    'guoguan/GgLifePanel',
    <dialog title="复活女神" width={680}>
      <scroll name="heroPanel" width={590} height={460} empty="没有需要照料的武将" />
      <Tokens />
      <Help />
    </dialog>,
  ),
  scene(
    'guoguan/GgWishPanel',
    <dialog title="祝福女神" width={640}>
      {[1, 2, 3, 4].map(index => (
        <row ground="row" width={556} height={98} gap={16} padding={[0, 18, 0, 18]}>
          <box width={72} height={72}>
            <picture name={`imgBuff${index}`} src={`guoguan/${index}.png`} x={0} y={0} width={72} height={72} />
            <text name={`txtBuffCnt${index}`} x={0} y={44} width={68} align="right" size={22} bold outlined />
          </box>
          <column align="start" gap={4} fill>
            <text name={`txtName${index}`} bold width={400} shrink />
            <text name={`txtDesc${index}`} size={20} color="soft" width={400} shrink />
          </column>
        </row>
      ))}
      <rich name="txtDesc" width={556} align="center" size={22} lines={2} />
      <Tokens />
      <Help label="祈福" />
    </dialog>,
  ),
  scene(
    'guoguan/GgRewardPanel',
    <dialog title="关卡奖励" width={660}>
      <scroll name="panelRewards" height={720}>
        <template name="itemReward">
          <row ground="row" width={576} height={110} gap={16} padding={[0, 16, 0, 20]} layer="ItemBg">
            <column ground="pill" width={84} height={48} justify="center" layer="ItemBg">
              <text name="txtRank" size={24} bold width={34} align="center" layer="ItemText" />
            </column>
            <rewards name="rewards" width={410} size={84} align="left" layer="ItemRewards" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
