/*
 * Lays out the screens of the race and the rows and plates used in them. The panels reach their
 * parts through the names given here, so a name can change only together with the code that reads
 * it. A node's type is the path under which a widget class is registered, which is how the floors,
 * leaders and places come to have behaviour of their own. The ranking dialog serves both the climb
 * and the top-ups.
 */
import { scene } from '#scene';
import { CrossTiers } from '../../events/crown/parts';
import { Milestones, Service } from '../parts';

/** One of the first three, or his place that waits for somebody. */
const Leader = ({ place }: { place: 1 | 2 | 3 }) => (
  <column width={196} gap={4}>
    <box width={110} height={110}>
      <picture name={`headNull${place}`} src="jingji/seat.png" x={9} y={9} width={92} height={92} />
      <head name={`head${place}`} x={0} y={0} />
      <picture src={`billboard/frame_dengji${place}.png`} x={70} y={62} width={48} height={48} />
    </box>
    <text name={`txtName${place}`} size={22} bold width={190} align="center" shrink />
  </column>
);

/**
 * Some numbers and names here are tied to code. The rows of the tower are 248 high, as FLOOR says,
 * and the children floor and place are what the render handlers take from each row. On a floor,
 * the box for taps and animations and the padlock share the centre line: 260 + 100 and 324 + 36
 * are both 360, half of 720. Parts that lie over each other are shown in turn: spReward and
 * spRank, txtMoney and myItemGrid, boxPlayer and txtNeed. The leaders stand in the order 2, 1, 3
 * to put the first in the middle.
 */
export default [
  scene(
    'huanjing/taiping/FLClimbtowerPanel',
    <fullscreen title="太平幻境" help="btnWenhao" src="huanjing/bg_towertimed.jpg" padding={[14, 0, 0, 0]} gap={10}>
      <row width={680} justify="between">
        <row ground="pill" width={330} height={46} justify="center">
          <text name="txtTime" size={22} width={280} align="center" shrink />
        </row>
        <row ground="pill" width={330} height={46} justify="center">
          <text name="txtRank" size={22} width={280} align="center" shrink />
        </row>
      </row>
      <row name="btnRank1" width={680} height={72} gap={8} mouseEnabled>
        {[1, 2, 3].map(place => (
          <node type="huanjing/taiping/FLCtRankItem" name={`rank${place}`} width={221} height={72} />
        ))}
      </row>
      <box width={720} fill>
        <list name="list" x={0} y={0} width={720} fill gap={0}>
          <box width={720} height={248}>
            <node type="huanjing/taiping/FLCtFloorItem" name="floor" x={0} y={0} width={720} height={248} />
          </box>
        </list>
        <column name="txtTg" ground="dialog" width={460} height={150} centerX={0} centerY={0} justify="center">
          <text text="您已登上幻境之巅" size={30} bold width={380} align="center" shrink />
        </column>
        <column right={16} y={10} gap={34}>
          <Service name="btnReward" src="reward" text="层数奖励" red="redReward" />
          <Service name="btnRank" src="rank" text="爬塔排行" />
          <Service name="btnCharge" src="charge" text="充值排行" />
        </column>
        <column name="boxGrid" x={8} y={10} width={120} gap={4}>
          <cell name="_gridReward" />
          <text name="drawInfo" size={20} bold outlined width={120} align="center" shrink />
        </column>
      </box>
      <row ground="plate" width={700} height={126} gap={12} padding={[8, 20, 12, 20]}>
        <text text="每日排名奖励" size={22} bold width={150} lines={2} />
        {[1, 2, 3, 4].map(i => (
          <box width={96} height={96}>
            <cell name={`grid${i}`} x={0} y={0} scaleX={0.87} scaleY={0.87} />
          </box>
        ))}
      </row>
      <box width={720} height={8} />
    </fullscreen>,
  ),
  scene(
    'huanjing/taiping/FLCtRankItem',
    <row ground="row" width={221} height={72} gap={6} padding={[6, 10, 8, 8]}>
      <picture name="imgRank" src="billboard/frame_dengji1.png" width={52} height={52} />
      <column align="start" gap={2} fill>
        <text name="txtName" size={22} bold width={130} shrink />
        <text name="txtFloor" size={20} color="soft" width={130} shrink />
      </column>
    </row>,
  ),
  scene(
    'huanjing/taiping/FLCtFloorItem',
    <box width={720} height={248}>
      <picture src="huanjing/img_towertimed.png" x={127} y={0} width={466} height={248} />
      <box name="magicPA" x={260} y={70} width={200} height={130} mouseEnabled />
      <picture name="imgLock" src="huanjing/taiping/lock.png" x={324} y={98} />
      <row ground="pill" x={285} y={196} width={150} height={42} justify="center">
        <text name="txtFloor" size={22} bold width={98} align="center" shrink />
      </row>
    </box>,
  ),
  scene(
    'huanjing/taiping/FLCtRewardPanel',
    <dialog title="层数奖励" close="btnBack" width={690}>
      <Milestones height={780} />
    </dialog>,
  ),
  scene(
    'huanjing/taiping/FLChargePanel',
    <dialog title="跨服排行" width={712} padding={[64, 36, 34, 36]} gap={12}>
      <row gap={14}>
        <Leader place={2} />
        <Leader place={1} />
        <Leader place={3} />
      </row>
      <row name="boxLeft" gap={6} height={32} closes>
        <text name="txtLeft" text="剩余时间:" size={22} color="soft" />
        <text name="txtTime2" size={22} bold color="jade" width={170} shrink sample="" />
      </row>
      <tabs name="btnSelect" labels="爬塔奖励,爬塔排行" kind="subtab" width={640} />
      <box width={640} height={470}>
        <column name="spReward" x={0} y={0} width={640} height={470}>
          <CrossTiers name="rewardList" height={470} />
        </column>
        <column name="spRank" x={0} y={0} width={640} height={470} visible={false}>
          <list name="listRank" width={640} height={470} gap={8}>
            <box width={640} height={104}>
              <node type="huanjing/taiping/FLChargeItem" name="place" x={0} y={0} width={640} height={104} />
            </box>
          </list>
          <nothing name="boxNoRank" text="暂无排名" centerX={0} centerY={0} />
        </column>
      </box>
      <row ground="plate" width={640} height={112} gap={10} padding={[8, 16, 12, 14]}>
        <medal name="lvBg" />
        <head name="head" scaleX={0.84} scaleY={0.84} />
        <text name="txtName" bold fill shrink />
        <box width={230} height={84}>
          <text name="txtMoney" size={22} width={230} align="right" centerY={0} shrink />
          <rewards name="myItemGrid" x={0} y={0} width={230} height={84} align="right" />
        </box>
      </row>
    </dialog>,
  ),
  scene(
    'huanjing/taiping/FLChargeItem',
    <box width={640} height={104}>
      <picture name="rankbg" src="billboard/bg_level4.png" sizeGrid="20,20,20,20" x={0} y={0} width={640} height={104} />
      <medal name="medal" x={16} y={14} />
      <box name="boxPlayer" x={100} y={0} width={524} height={104}>
        <head name="head" x={0} y={5} scaleX={0.84} scaleY={0.84} />
        <text name="txtName" size={24} bold color="text" stroke={0} x={106} y={36} width={240} shrink />
        <text name="txtValue" size={24} bold stroke={0} right={0} y={36} width={160} align="right" shrink />
      </box>
      <text name="txtNeed" size={22} stroke={0} x={106} y={38} width={510} shrink />
    </box>,
  ),
];
