/*
 * Lays out the five windows of the trial tower, each as one scene. The path of a scene is what the
 * panel passes to view, and the name of an element is how the panel reaches it through its ui, so
 * neither can be changed on one side alone. The layouts hold no behaviour: texts such as the floor
 * on the quick battle button are samples that the panels replace, and visibility that depends on
 * progress is set by the panels when an answer arrives.
 */
import { scene } from '#scene';
import { Milestones, Service, Storeys } from '../parts';

/**
 * The order of tab labels carries meaning. In the star selection the first tab is index 0 and asks
 * for one star; in the reward window index 0 is the star rewards and index 1 the record, with
 * redReward and redMilu named in the same order. There boxReward and boxMilu share one box and are
 * shown in turn, so the panel has to hide one whenever it shows the other. The note about the top
 * starts hidden, because the panel knows of it only from an answer. The three rows of star
 * conditions come from one loop, which names them imgStar1 to imgStar3 and txtStar1 to txtStar3.
 */
export default [
  scene(
    'shilian/ShilianTowerPanel',
    <fullscreen title="试炼塔" help="btnRule" src="huanjing/bg_towertrial.jpg" padding={0} gap={0}>
      <Storeys />
      <column width={720} height={136} gap={6}>
        <box width={640} height={84}>
          <row centerX={0} gap={24} closes>
            <button name="btnSd" kind="jade" width={290}>
              <text name="txtSD" size={26} bold width={256} align="center" shrink sample="速战第100层" />
            </button>
            <button name="btnSkip" label="挑战" width={290} />
          </row>
        </box>
        <text name="txtBuyCnt" size={22} outlined width={600} align="center" shrink sample="" />
      </column>
      <row name="txtTop" ground="pill" centerX={0} bottom={420} width={420} height={60} justify="center" visible={false}>
        <text text="您已登上塔顶" size={28} bold width={360} align="center" shrink />
      </row>
      <column right={16} y={16} gap={34}>
        <Service name="btnReward" src="reward" text="奖励" red="imgRewardRed" />
        <Service name="btnStar" src="stars" text="星级" />
        <Service name="btnShop" src="shop" text="商店" />
        <Service name="btnPaihang" src="rank" text="排行" />
      </column>
    </fullscreen>,
  ),
  scene(
    'shilian/ShilianSelectStarPanel',
    <dialog title="选择星级" width={690}>
      <tabs name="btnTab" labels="一星,二星,三星" kind="subtab" width={600} />
      <list name="list" columns={3} gap={14} width={600} height={560} empty="没有这样的楼层">
        <box width={190} height={76}>
          <button name="btnFloor" kind="wood" small label="第1层" x={4} y={4} width={182} />
        </box>
      </list>
    </dialog>,
  ),
  scene(
    'shilian/ShilianInfoPanel',
    <dialog title="关卡信息" width={700} padding={[64, 32, 36, 32]} gap={12}>
      <row name="boxTeam" width={620} height={56} justify="center">
        <tabs name="btnTeam" labels="守军一,守军二,守军三" kind="subtab" width={600} />
      </row>
      <row width={620} justify="between">
        <text text="守塔之敌" size={24} bold width={260} shrink />
        <power name="txtZhandouli" size={24} width={190} />
      </row>
      <row ground="row" width={636} height={116} padding={[6, 14, 10, 14]}>
        <box width={606} height={94}>
          <node type="LineGrids" name="lineMonster" x={0} y={2} width={600} height={138} scaleX={0.78} scaleY={0.78} />
        </box>
      </row>
      <heading text="星级条件" />
      {[1, 2, 3].map(star => (
        <row width={600} gap={12}>
          <picture name={`imgStar${star}`} src="shilian/icon_xingxing.png" width={40} height={40} />
          <text name={`txtStar${star}`} size={22} width={540} shrink />
        </row>
      ))}
      <heading text="通关奖励" />
      <rewards name="rewards" count={5} size={96} align="center" />
      <text name="txtCount" kind="note" width={620} align="center" shrink />
      <box width={620} height={84}>
        <row centerX={0} gap={20} closes>
          <button name="btnSd" kind="jade" label="速战" width={240} />
          <button name="btnFight" label="开始挑战" width={240} />
        </row>
      </box>
    </dialog>,
  ),
  scene(
    'shilian/ShilianBoxPanel',
    <dialog title="试炼商店" close="btnReturn" width={712} padding={[64, 36, 34, 36]} gap={12}>
      <row width={640} justify="between">
        <row gap={6} closes>
          <text text="我的层数：" size={22} color="soft" />
          <text name="txtCnt" size={24} bold width={80} />
        </row>
        <row name="itemBg1" ground="pill" width={210} height={46} padding={[0, 16, 0, 12]} gap={8} mouseEnabled>
          <picture name="imgIcon1" src="equipment/101.png" width={36} height={36} />
          <text name="txtMoney1" bold fill shrink />
        </row>
      </row>
      <shelves name="list" height={790} />
      <text name="txtTip" text="层数越高，解锁的可兑换奖励更多" kind="note" color="soft" width={640} align="center" shrink />
    </dialog>,
  ),
  scene(
    'shilian/ShilianRewardPanel',
    <dialog title="试炼奖励" close="btnBack" width={690}>
      <tabs name="btnTab" labels="试炼奖励,试炼秘录" dots="redReward,redMilu" kind="subtab" width={600} />
      <box width={616} height={84}>
        <text name="boxReward" text="星星攒得越多，奖励越丰厚" size={22} color="soft" width={600} align="center" shrink />
        <row name="boxMilu" x={0} y={0} width={616} height={84} justify="between">
          <text text="购得秘录，每一份奖励都多得一份" size={22} color="soft" lines={2} width={380} />
          <pay name="btnBuy" />
        </row>
      </box>
      <Milestones height={640} />
    </dialog>,
  ),
];
