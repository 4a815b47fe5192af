/*
 * Describes the screens of the towers as trees of layout elements: the hub with its camp entries,
 * the tower itself, the details of a floor, the replays and the rewards. Each scene pairs a path
 * with its tree, and the path is also how one scene places another, as the hub does with
 * HuanjingMainItem. The names in the trees are what panel code reaches through ui, so renaming one
 * here means renaming it there. Monsters serves the front and the back row alike; its grid of
 * width 600 is scaled by 0.82 to 492, to fit the box of 500.
 */
import { scene } from '#scene';
import { Wish } from '../confidant/parts';
import { Milestones, Service, Storeys } from './parts';

/** Those who stand side by side on a floor. */
const Monsters = ({ name, text }: { name: string; text: string }) => (
  <row ground="row" width={620} height={116} gap={12} padding={[6, 16, 10, 18]}>
    <text text={text} size={22} bold width={64} />
    <box width={500} height={94}>
      <node type="LineGrids" name={name} x={0} y={2} width={600} height={138} scaleX={0.82} scaleY={0.82} />
    </box>
  </row>
);

/**
 * The names zhenying1 to zhenying4 are put together from a number, so a search for the full name
 * does not find them here. In the tower panel boxYaoshi and boxCombatCnt start at the same point,
 * x 20 and y 16, so only one of them may be visible at a time. Red dots start hidden and stay so
 * until code shows them, and so does the lock of a camp. The name after close must match the
 * button which that dialog's code expects, and it differs from dialog to dialog.
 */
export default [
  scene(
    'huanjing/HuanjingMainPanel',
    <dialog title="群塔" help="btnRule" close="btnReturn" width={704} padding={[64, 32, 36, 32]} gap={14}>
      <box width={640} height={300}>
        <picture name="imgTower" src="huanjing/ttt_tower.png" x={0} y={0} width={640} height={300} mouseEnabled>
          <text text="通天塔" size={34} bold outlined stroke={5} x={84} y={20} width={300} shrink />
          <dot name="imgRed" right={4} y={4} visible={false} />
        </picture>
        <row ground="pill" x={20} y={96} width={190} height={50} justify="center">
          <text name="txtTowerCnt" size={26} bold width={136} align="center" shrink mouseEnabled />
        </row>
        <text name="txtDesc1" text="登上300层之后，" size={22} outlined x={24} y={226} width={460} shrink />
        <text name="txtDesc2" text="各阵营之塔便向您开放" size={22} outlined x={24} y={256} width={460} shrink />
      </box>
      <grid columns={2} gap={12}>
        {[1, 2, 3, 4].map(i => (
          <node type="huanjing/HuanjingMainItem" name={`zhenying${i}`} width={314} height={176} />
        ))}
      </grid>
      <button name="btnShilian" src="huanjing/ttt_trial.png" width={640} height={150}>
        <text text="试炼塔" size={30} bold outlined stroke={5} x={84} y={18} width={300} shrink />
        <text text="层层有星，星多有赏" size={22} outlined x={24} y={102} width={400} shrink />
        <dot name="redShilian" right={4} y={4} visible={false} />
      </button>
    </dialog>,
  ),
  scene(
    'huanjing/HuanjingMainItem',
    <box width={314} height={176} mouseEnabled>
      <picture name="imgType" src="huanjing/ttt_rukou_1.png" x={0} y={0} width={314} height={176} />
      <picture name="imgZhezhao" src="huanjing/ttt_closed.png" x={0} y={0} width={314} height={176} />
      <picture name="imgLock" src="ui/lock.png" centerX={0} centerY={0} width={56} height={56} visible={false} />
      <picture name="imgCamp" src="cn/common/icon_camp_1.png" x={18} y={16} />
      <picture name="imgOpen" src="ui/pill.png" sizeGrid="0,30,0,30" x={82} y={20} width={96} height={38}>
        <text text="开放中" size={20} bold color="cream" centerX={0} y={5} width={84} align="center" shrink />
      </picture>
      <picture name="imgDescDi" src="ui/pill.png" sizeGrid="0,30,0,30" x={12} y={86} width={290} height={38} />
      <text name="txtDesc" size={20} color="cream" x={26} y={92} width={262} align="center" shrink />
      <text name="txtCnt" size={24} bold outlined x={20} y={132} width={180} shrink />
      <dot name="imgRed" right={4} y={4} visible={false} />
    </box>,
  ),
  scene(
    'huanjing/HuanjingTowerPanel',
    <fullscreen title="通天塔" help="btnRule" background="imgBg" src="huanjing/bg_tower0.jpg" padding={0} gap={0}>
      <Storeys />
      <column width={720} height={108}>
        <button name="btnSkip" label="快速战斗" width={260} centerX={0} y={4} />
      </column>
      <row name="boxYaoshi" x={20} y={16} gap={12}>
        <row ground="pill" height={48} width={206} gap={8}>
          <picture name="iconKey" src="equipment/134.png" width={38} height={38} />
          <text name="txtKeyCnt" size={24} bold width={64} align="center" shrink />
          <button name="btnAdd" src="grid/cm_icon_jia2.png" width={36} height={36} />
        </row>
        <row name="imgTimeDi" ground="pill" height={48} width={150} justify="center">
          <text name="txtTime" size={22} width={100} align="center" shrink sample="00:00:00" />
        </row>
      </row>
      <row name="boxCombatCnt" ground="pill" x={20} y={16} height={48} width={330} justify="center">
        <text name="txtCombatCnt" size={22} width={270} align="center" shrink />
      </row>
      <column right={24} y={16} gap={34} closes>
        <Service name="btnReward" src="reward" text="通关奖励" red="imgRewardRed" />
        <Service name="btnPaihang" src="rank" text="排行" />
        <Service name="btnShilian" src="trial" text="试炼塔" />
        <Service name="btnZhenYing" src="camps" text="阵营塔" />
        <Wish src="huanjing/btn_plain.png" size={84} />
      </column>
    </fullscreen>,
  ),
  scene(
    'huanjing/HuanjingInfoPanel',
    <dialog title="关卡信息" width={690}>
      <row width={620} justify="between">
        <text name="txtLv" kind="heading" width={280} shrink />
        <row gap={8} closes>
          <text text="推荐战力" size={22} color="soft" />
          <power name="txtZhandouli" size={24} width={180} />
        </row>
      </row>
      <Monsters name="frontGrid" text="前排" />
      <Monsters name="behideGrid" text="后排" />
      <heading text="通关奖励" />
      <rewards name="rewardGrid" count={5} size={96} align="center" />
      <row gap={20}>
        <button name="btnVideo" kind="wood" label="通关录像" width={240} />
        <button name="btnFight" label="挑战" width={240} />
      </row>
    </dialog>,
  ),
  scene(
    'huanjing/HuanjingVideoPanel',
    <dialog title="通关录像" close="btnClost" width={704} padding={[64, 26, 36, 26]}>
      <scroll name="listPanel" height={620} empty="暂无录像">
        <template name="itemParent">
          <player lines="txtName,txtLevel" width={652}>
            <button name="btnVideo" small kind="wood" label="回放" width={120} />
          </player>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'huanjing/HuangjingRewardPanel',
    <dialog title="通关奖励" close="btnBack" width={690}>
      <Milestones height={780} />
    </dialog>,
  ),
];
