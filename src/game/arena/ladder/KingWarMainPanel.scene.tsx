/*
 * Lays out the ladder's main screen, with the season ladder and the championship as two bodies in
 * the same box. Ladder is visible at first and Finals is not; KingWarMainPanel turns them on and
 * off when a tab is chosen. The tabs and the countdown line stand above both bodies and are shared
 * by them. The names given here are the fields through which the panel reaches the controls, so a
 * name changed here has to change there too.
 */
import { scene } from '#scene';
import { Wish } from '../../confidant/parts';

/**
 * Together with the screen's padding of 24 at either side this comes to 720.
 */
const WIDE = 672;
/**
 * The full width of both points bars. KingWarMainPanel.ts has its own constant of the same value,
 * by which it scales them, so the two have to change together: with only one changed, a full score
 * would no longer fill the track exactly.
 */
const POINTS = 456;

/** A way to something else, with its name below. */
const Way = ({ name, src, text, red }: { name: string; src: string; text: string; red?: string }) => (
  <button name={name} src={`jingji/kingWar/btn_${src}.png`} width={88} height={88}>
    <text text={text} size={22} bold outlined stroke={5} centerX={0} y={72} width={116} align="center" shrink />
    {red && <dot name={red} right={-2} y={-2} visible={false} />}
  </button>
);

/**
 * Holds the season ladder. boxPT and boxJJ lie on the same spot, and the panel shows one of them:
 * the points bar below the tier's maximum, the three game marks once it is reached. expBar2 comes
 * before expBar, so the received score is painted over the cached one, which shows where it
 * reaches further. splevel has no size and stands at 190, 190, the middle of the 380 square, so an
 * effect played at 0, 0 in it is centred behind the tier's icon. The red dots start hidden and
 * wait for the panel's data.
 */
const Ladder = () => (
  <column name="spCGS" fill justify="between">
    <row width={WIDE} fill justify="between">
      <column gap={44}>
        <Way name="btnJL" src="reward" text="奖励" red="JLred" />
        <Way name="btnZL" src="pass" text="战令" red="redZL" />
        <Way name="btnShop" src="shop" text="商店" />
      </column>
      <column gap={10}>
        <box width={380} height={380}>
          <box name="splevel" x={190} y={190} width={0} height={0} />
          <picture name="imgLv" src="jingji/kingWar/duanwei1.png" x={10} y={10} width={360} height={360} />
        </box>
        <text name="txtHCQ" size={36} bold color="cream" stroke={6} width={340} align="center" shrink />
        <text name="txtRank" size={24} bold color="#fff283" stroke={5} width={340} align="center" shrink />
      </column>
      <column gap={44}>
        <Way name="btnPHB" src="rank" text="排行" />
        <Way name="btnZB" src="log" text="战报" />
        <Wish src="jingji/confidant.png" size={88} />
      </column>
    </row>
    <column gap={14}>
      <column ground="paper" width={WIDE} height={124} justify="center">
        <box width={600} height={80}>
          <column name="boxPT" x={0} y={0} width={600} height={80} gap={10} justify="center">
            <row width={POINTS} justify="between">
              <text text="段位积分" size={24} bold width={220} shrink />
              <text name="txtExp" size={24} bold width={200} align="right" />
            </row>
            <box ground="track" width={POINTS} height={24}>
              <picture name="expBar2" src="ui/track-gold$bar.png" sizeGrid="0,12,0,12" x={0} y={0} width={POINTS} height={24} />
              <picture name="expBar" src="ui/track$bar.png" sizeGrid="0,12,0,12" x={0} y={0} width={POINTS} height={24} />
            </box>
          </column>
          <row name="boxJJ" x={0} y={0} width={600} height={80} justify="between" visible={false}>
            <text name="txtNextLevel" size={28} bold color="red" width={300} sample="晋级: 3局2胜" shrink />
            <row gap={14}>
              {[1, 2, 3].map(game => (
                <picture src="jingji/kingWar/game.png" width={76} height={76}>
                  <picture name={`imgGame${game}`} src="jingji/image_win.png" width={70} height={70} centerX={0} centerY={0} />
                </picture>
              ))}
            </row>
          </row>
        </box>
      </column>
      <row ground="plate" width={WIDE} height={112} gap={16} padding={[10, 20, 14, 20]}>
        <picture name="ItemIcon1" src="equipment/500.png" width={76} height={76} />
        <column align="start" gap={8}>
          <text name="ItemText1" size={22} bold width={190} shrink />
          <box ground="track" width={170} height={20}>
            <picture name="barImg" src="ui/track-gold$bar.png" sizeGrid="0,12,0,12" x={0} y={0} width={170} height={20} />
          </box>
        </column>
        <column align="start" gap={6} fill>
          <text text="已挂机" size={20} width={160} shrink />
          <text name="txtGet" size={24} bold width={160} shrink />
        </column>
        <button name="btnGet" small kind="jade" label="领取" width={140}>
          <dot name="redGet" visible={false} />
        </button>
      </row>
      <row ground="plate" width={WIDE} height={124} gap={14} padding={[10, 20, 14, 20]}>
        <column gap={8} align="start" fill>
          <row gap={10}>
            <text text="体力" size={24} bold width={96} shrink />
            <text name="txtCount" size={28} bold color="#fff283" width={48} align="center" />
            <button name="btnAdd" src="jingji/add.png" width={44} height={44} />
          </row>
          <row gap={8}>
            <picture name="moshi2" src="jingji/kingWar/teams2.png" width={72} height={40} />
            <picture name="moshi3" src="jingji/kingWar/teams3.png" width={72} height={40} />
          </row>
        </column>
        <button name="btnZR" kind="wood" label="阵容" width={150} />
        <button name="btnStart" label="开始匹配" width={220} />
      </row>
    </column>
  </column>
);

/**
 * Holds the championship's schedule and its buttons. It starts hidden, and the stage's name,
 * description, dates and remaining time are written when the answer to the championship query
 * arrives. That answer also decides whether btn_mingren is shown. htmlDesc is different: the panel
 * fills it once, in onFirst, as its text does not depend on the stage. btn_duihuan opens the same
 * shop as btnShop on the ladder, so both tabs lead there.
 */
const Finals = () => (
  <column name="spDFS" fill justify="between" visible={false}>
    <row height={40} />
    <column ground="paper" width={WIDE} gap={18} padding={[36, 36, 40, 36]}>
      <picture src="jingji/kingWar/cup.png" width={200} height={200} />
      <text name="titleText" size={40} bold color="red" width={560} align="center" sample="备战期" shrink />
      <text name="firstText" size={24} width={580} align="center" lines={2} sample="各路豪杰厉兵秣马" />
      <line width={560} />
      <row width={560} justify="between">
        <text text="赛程日期" size={24} color="soft" width={200} shrink />
        <text name="secondText" size={24} bold width={340} align="right" shrink sample="01月01日-01月02日" />
      </row>
      <row width={560} justify="between">
        <text text="阶段剩余" size={24} color="soft" width={200} shrink />
        <text name="thirdText" size={24} bold width={340} align="right" shrink sample="小于1小时" />
      </row>
      <rich name="htmlDesc" size={24} width={560} height={34} align="center" />
    </column>
    <column gap={56}>
      <box width={WIDE}>
        <row name="btn_box" centerX={0} gap={48} closes>
          <Way name="btn_mingren" src="fame" text="名人堂" />
          <Way name="btn_rank" src="reward" text="奖励" />
          <Way name="btn_saicheng" src="calendar" text="赛程" />
          <Way name="btn_duihuan" src="shop" text="商店" />
        </row>
      </box>
      <button name="btnDFEnter" label="进入巅峰赛" width={380} />
    </column>
  </column>
);

/**
 * The path is the one KingWarMainPanel passes to view(), so the two must agree. The order of the
 * tab labels matters: the panel takes index 0 for the ladder and index 1 for the championship.
 * txtDesc and txtTime serve both tabs, which is why the panel writes them just for the tab that is
 * chosen. The names given as background, close and help are used by the panel as well: it loads a
 * picture into bg and attaches taps to btnReturn and btnTips.
 */
export default scene(
  'jingji/kingWar/KingWarMainPanel',
  <fullscreen
    title="常规赛"
    src="jingji/kingWar/cgs_bg1.jpg"
    background="bg"
    close="btnReturn"
    help="btnTips"
    padding={[12, 24, 20, 24]}
    gap={10}
  >
    <tabs name="selectTab" kind="subtab" labels="常规赛,巅峰赛" />
    <row ground="pill" width={380} height={44} justify="center">
      <box width={316} height={30}>
        <row centerX={0} gap={4} closes>
          <text name="txtDesc" text="赛季倒计时：" size={20} color="cream" />
          <text name="txtTime" size={20} bold color="#fff283" />
        </row>
      </box>
    </row>
    <box width={WIDE} fill>
      <Ladder />
      <Finals />
    </box>
  </fullscreen>,
);
