/*
 * Lays out the screen `build/BuildInfoPanel` as one tree of named nodes, without any logic of its
 * own. The boxes for three kinds of buildings and the box for raising the level lie on one another
 * in the same area of the sheet, so the code that drives the screen has to choose what shows. That
 * code reaches the nodes by name, through the view made in details.ts, and the tests tap them by
 * name as well. A renamed node therefore breaks its users without any change in the layout. Texts
 * given as `sample` hold the place of values that come at run time.
 */
import { scene } from '#scene';
import type { Content } from '#scene/jsx-runtime';
import { Troops } from '../army/troops';

/**
 * The sheet is 720 wide and its content starts at x 30, so 660 leaves the same 30 at the right.
 * The row of things needs nearly the whole of it: eight icons of 76 and seven gaps of 7 make 657.
 */
const WIDE = 660;

/**
 * The picture is shared, but the name has to come from the caller: several of these buttons stand
 * on the one screen, and equal names could not be told apart.
 */
const Help = ({ name }: { name: string }) => <button name={name} src="common/btn_wenhao.png" />;

/** The box of a kind of building: what it shows, and what lies in its place at times. */
const Kind = ({ type, children }: { type: number; children: Content }) => (
  <box name={`boxType${type}`} width={WIDE} height={530} mouseThrough>
    {children}
  </box>
);

/**
 * The index goes into three names, so `imgIcon2`, `imgAsset2` and `txtAssetLv2` belong together.
 * Counting starts at 0 here, whereas the seats in `boxHero` start at 1. The inner picture of 60
 * sits in the middle of 76, which leaves a rim of 8 for the frame.
 */
const Asset = ({ i }: { i: number }) => (
  <picture name={`imgIcon${i}`} width={76} height={76}>
    <picture name={`imgAsset${i}`} centerX={0} centerY={0} width={60} height={60} />
    <text name={`txtAssetLv${i}`} size={20} bold right={6} bottom={2} outlined sample="1" />
  </picture>
);

/**
 * Several nodes share a place and must take turns: `btnUp` with `btnToCur`, and
 * `toggleQuickAssert` with `boxQuick`. The empty row of height 124 keeps room in the column for
 * `boxHero`, which is 112 high and stands outside the column at a fixed y of 338; whoever changes
 * the heights above it has to move both. `boxHeroBag` reaches from y 122 to 530, the bottom of the
 * box, and so covers the seats and the details of the chosen thing while it is open.
 */
const Production = () => (
  <Kind type={1}>
    <column name="boxInfo1" x={0} y={0} width={WIDE} height={530} gap={10} justify="start">
      <row gap={14} width={WIDE}>
        <column align="start" gap={4} fill>
          <row gap={14}>
            <text name="txtPeopleCnt" size={22} bold width={190} sample="工人:0/0" shrink />
            <text name="txtSpeed" size={22} bold width={190} sample="产速:0/秒" shrink />
            <Help name="btnPeopleHelp" />
          </row>
          <bar name="imgPeople" kind="blue" width={470} height={20} />
        </column>
        <button name="btnAddPeople" kind="jade" width={170} height={76}>
          <text text="增派工人" size={24} bold y={8} width={150} centerX={0} align="center" shrink />
          <text name="txtAddPeopleCnt" size={22} bold y={38} width={150} align="center" sample="+1" shrink />
        </button>
      </row>
      <row gap={7} width={WIDE} height={84} justify="start">
        {[0, 1, 2, 3, 4, 5, 6, 7].map(i => (
          <Asset i={i} />
        ))}
        <picture name="imgSelect" src="ui/chosen.png" sizeGrid="20,20,20,20" x={-5} y={-1} width={86} height={86} />
      </row>
      <row ground="row" gap={16} width={WIDE} padding={[10, 16, 14, 16]}>
        <picture name="imgProductBg" width={110} height={110}>
          <picture name="imgProduct" centerX={0} centerY={0} width={96} height={96} />
        </picture>
        <column align="start" gap={2} fill>
          <row gap={12}>
            <text name="txtAssetName" bold width={170} sample="镰刀" shrink />
            <text name="txtAssetLevel" size={22} color="soft" width={90} sample="0/0" />
          </row>
          <text name="txtAssetDesc" size={20} width={300} sample="磨得锋快" shrink color="soft" />
          <row gap={8}>
            <text text="岗位" size={22} color="soft" width={60} shrink />
            <text name="txtBuildAddPeopleCount" size={22} bold width={90} color="jade" sample="+1" />
          </row>
        </column>
        <column gap={6} width={190}>
          <costs name="costsAsset" width={200} size={20} />
          <box width={170} height={64}>
            <button name="btnUp" small x={0} y={0} width={170}>
              <row closes centerX={0} centerY={-2} gap={8}>
                <text text="升级" size={24} bold />
                <text name="txtUpLv" size={22} bold sample="+1" />
              </row>
            </button>
            <button name="btnToCur" small kind="wood" label="换一件" x={0} y={0} width={170} />
          </box>
        </column>
      </row>
      <row height={124} />
      <box width={WIDE} height={64}>
        <check name="toggleQuickAssert" label="一键升级全部工具" centerX={0} />
        <button name="boxQuick" kind="gold" small label="月卡：一键升级全部工具" width={330} centerX={0} y={0} />
      </box>
    </column>
    <row name="boxHero" x={0} y={338} gap={14} width={WIDE} height={112}>
      <text text="委任" bold width={88} align="center" shrink />
      {[1, 2, 3, 4].map(i => (
        <slot name={`box${i}`} />
      ))}
    </row>
    <column name="boxHeroBag" x={0} y={122} width={WIDE} height={408}>
      <list name="listHero" columns={4} gap={6} width={WIDE} fill empty="暂无武将">
        <node type="build/BuildHeroItem" />
      </list>
    </column>
  </Kind>
);

/**
 * Both buttons lie at the same point, so the state is told by which of them is visible. The names
 * are passed in because the residence has two such switches that work independently.
 */
const Switch = ({ on, off }: { on: string; off: string }) => (
  <box width={100} height={56}>
    <button name={on} src="build/switch-on.png" x={0} y={4} />
    <button name={off} src="build/switch-off.png" x={0} y={4} />
  </box>
);

/**
 * Three places here have more than one tenant. `btnAddOnePeople` shares its box with `boxAuto`;
 * the last box holds `boxNarmal`, `boxAutoUseInfo` and `boxLock` at the same spot; and on
 * `btnQuickMove` the name gives way to the countdown while a push runs. `boxQuickTag` covers that
 * whole button, so it takes no mouse input, or it would swallow the taps. The 60 people named in
 * the text of `boxLock` are plain words: if the condition changes elsewhere, the text has to be
 * changed here too.
 */
const Residence = () => (
  <Kind type={2}>
    <column name="boxInfo2" x={0} y={0} width={WIDE} gap={12} closes>
      <row gap={14} width={WIDE}>
        <column align="start" gap={4} fill>
          <row gap={12}>
            <text name="txtResidents" size={22} bold width={250} sample="居民:0/0" shrink />
            <text name="txtLoseCnt" size={20} color="red" width={200} sample="(0人无家可归）" shrink />
          </row>
          <bar name="imgResidents" kind="blue" width={470} height={20} />
        </column>
        <button name="btnPeopleInfo" kind="wood" small label="百姓" width={150}>
          <dot name="redPeoplePoint" />
        </button>
      </row>
      <row name="boxMove" ground="row" gap={14} width={WIDE} padding={[12, 18, 16, 18]}>
        <column align="start" gap={6} fill>
          <row gap={10} height={44}>
            <text text="迁入速度" size={22} color="soft" width={110} shrink />
            <text name="txtMoveCnt" size={22} bold width={130} sample="1人每秒" shrink />
            <button name="btnAddMoveSpeed" src="ui/add.png" />
          </row>
          <row gap={10} height={36}>
            <text text="正在途中" size={22} color="soft" width={110} shrink />
            <picture src="ui/pill.png" sizeGrid="0,30,0,30" width={130} height={36}>
              <text
                name="txtItemCnt"
                size={22}
                bold
                outlined
                stroke={3}
                centerX={0}
                centerY={0}
                width={110}
                align="center"
                sample="0"
                shrink
              />
            </picture>
          </row>
        </column>
        <button name="btnQuickMove" kind="jade" width={180} height={84}>
          <text name="txtQuickMoveName" text="推行迁徙" size={26} bold centerX={0} centerY={-3} />
          <text name="txtQuickMoveTime" size={26} bold centerX={0} centerY={-3} sample="00:00" />
          <box name="boxQuickTag" x={0} y={0} width={180} height={84} mouseEnabled={false} />
          <dot name="redMovePoint" />
        </button>
      </row>
      <row ground="row" gap={14} width={WIDE} padding={[12, 18, 16, 18]}>
        <column align="start" gap={4} fill>
          <text text="招募流民" bold />
          <text name="txtAddCnt" size={22} color="jade" bold sample="1人/秒" />
        </column>
        <box width={300} height={64}>
          <button name="btnAddOnePeople" small kind="jade" label="招募" right={0} y={0} width={150} />
          <row name="boxAuto" gap={10} width={300} height={64}>
            <picture name="imgProductIcon" width={44} height={44} />
            <text name="txtProductCnt" size={22} bold width={126} sample="0/0" shrink />
            <Switch on="btnSwitchOn" off="btnSwitchOff" />
          </row>
        </box>
      </row>
      <box width={WIDE} height={104}>
        <row name="boxNarmal" ground="row" gap={14} x={0} y={0} width={WIDE} height={104} padding={[12, 18, 16, 18]}>
          <picture name="imgItemIcon" width={60} height={60} />
          <text name="txtItemLeftCnt" size={24} bold fill sample="0/1" />
          <button name="btnAuto" small kind="gold" label="自动使用" width={150} />
          <button name="btnUseItem" small kind="jade" label="使用" width={130} />
        </row>
        <row name="boxAutoUseInfo" ground="row" gap={14} x={0} y={0} width={WIDE} height={104} padding={[12, 18, 16, 18]}>
          <picture name="imgAutoItemIcon" width={60} height={60} />
          <text name="txtAutoItemLeftCnt" size={24} bold width={110} sample="0" shrink />
          <button name="btnAddAutoUseItem" src="ui/add.png" />
          <text text="自动使用" size={22} color="soft" fill align="right" />
          <Switch on="btnSwitchAutoOn" off="btnSwitchAutoOff" />
        </row>
        <row name="boxLock" ground="inset" gap={16} x={0} y={0} width={WIDE} height={104}>
          <picture src="ui/lock.png" />
          <text text="人口达到60，并研发“里甲”后开启自动招募与落户文书" width={520} lines={2} size={22} />
        </row>
      </box>
    </column>
  </Kind>
);

/**
 * Since the kinds of buildings share one view, the names here must differ from those of the other
 * boxes: `costsArmy` stands beside `costsAsset` and `costs`, and `btnAdd` beside `btnAddPeople`.
 * The rows for the troops themselves come from the army's own component and are merely given the
 * width.
 */
const Barracks = () => (
  <Kind type={3}>
    <column name="boxInfo3" width={WIDE} height={470} gap={14} justify="start">
      <row gap={18} width={WIDE}>
        <picture name="imgHead" width={140} height={140}>
          <figure name="soldier" size={0.42} x={10} y={4} width={120} height={130} />
          <picture name="imgJob" x={-6} y={-6} width={40} height={40} />
        </picture>
        <column align="start" gap={6} fill>
          <row gap={12}>
            <text name="txtArmyName" size={28} bold width={180} sample="长枪兵" shrink />
            <Help name="btnHelpArmy" />
          </row>
          <text name="txtArmyDesc" size={22} color="soft" width={320} sample="令行禁止" shrink />
          <row gap={10}>
            <picture name="imgAttr1" width={32} height={32} />
            <text name="txtAttr1" size={22} bold width={90} sample="0" />
            <picture name="imgAttr2" width={32} height={32} />
            <text name="txtAttr2" size={22} bold width={90} sample="0" />
          </row>
        </column>
        <button name="btnArmyUp" kind="wood" small label="进阶" width={140}>
          <dot name="redArmyUp" />
        </button>
      </row>
      <column gap={6} width={WIDE} align="start">
        <row gap={12} width={WIDE} height={64}>
          <text name="txtHaveCnt" bold fill sample="拥有:0/0" />
          <button name="btnHeal" kind="jade" small label="治疗伤兵" width={160} />
        </row>
        <Troops slot="" width={WIDE} />
        <text name="txtArmyTag" size={20} bold color="red" text="伤兵" />
      </column>
      <row gap={10}>
        <text text="招募消耗" size={22} color="soft" width={120} align="right" shrink />
        <costs name="costsArmy" width={400} size={24} />
        <Help name="btnHelpProduct" />
      </row>
      <button name="btnAdd" width={280} height={84}>
        <text text="招募" size={28} bold y={8} centerX={0} />
        <text name="txtAddCount" size={24} bold y={42} width={250} align="center" sample="+1" shrink />
      </button>
    </column>
  </Kind>
);

/**
 * It stands outside the boxes of the kinds because buildings of different kinds use it; while it
 * is in front, the info box of the kind is hidden. The row with the check and the gold button are
 * alternatives: the button, 250 wide and centred in 660, starts at 205, where the check still
 * reaches to 216.
 */
const LevelUp = () => (
  <column name="boxUpLevel" width={WIDE} height={470} gap={12} justify="start" x={0} y={0}>
    <heading text="升级效果" />
    <attrs name="effects" width={500} count={2} />
    <row gap={16}>
      <condition name="boxNeed1" />
      <Help name="btnHelp" />
    </row>
    <costs name="costs" width={WIDE} size={24} />
    <box width={WIDE} height={64}>
      <row gap={16} x={0} y={0} width={WIDE} height={64}>
        <check name="toggleQuickUp" label="一键升级" width={216} />
        <Help name="btnQuickUpHelp" />
      </row>
      <button name="BoxQuikeUpLevel" kind="gold" small label="终身卡：一键升级" width={250} centerX={0} y={0} />
    </box>
    <button name="btnUpLevel" label="升级" />
  </column>
);

/**
 * Order matters on the page: `boxClose` fills it and comes first, so it lies behind the rest. The
 * top and bottom boxes let the mouse through where they are bare, while the sheet takes it, so
 * that a tap on the sheet does not reach `boxClose`. A `bottom` of 0 is where `boxBottom` rests
 * once it has come in. `btnGift` hangs 100 above the sheet but belongs to the same box, and thus
 * moves along with it. The content ends at 96 + 530 = 626 of the sheet's 650.
 */
export default [
  scene(
    'build/BuildInfoPanel',
    <page>
      <box name="boxClose" x={0} y={0} width={720} height={1280} />
      <box name="boxTop" x={0} y={0} width={720} height={72} mouseThrough>
        <picture src="ui/topbar.png" sizeGrid="10,20,24,20" x={0} y={-140} width={720} height={220} />
        <row x={8} y={14} width={704} height={44} gap={13} justify="start">
          {[1, 2, 3, 4, 5].map(i => (
            <stock name={`product${i}`} width={141} height={44} scaleX={0.9} scaleY={0.9} />
          ))}
        </row>
      </box>
      <box name="boxBottom" x={0} bottom={0} width={720} height={650} mouseThrough>
        <box ground="sheet" x={0} y={0} width={720} height={650} padding={0} mouseEnabled>
          <row x={24} y={18} width={672} height={64} gap={12}>
            <button name="btnBack" src="common/btn_fanhui.png" />
            <text name="txtBuildName" kind="title" width={220} sample="王府" shrink />
            <text name="txtBuildLv" size={26} bold width={90} color="gold" sample="1级" />
            <Help name="btnBuildHelp" />
            <row fill />
            <button name="btnChangeBox" kind="wood" label="升级" small width={150} />
          </row>
          <box x={30} y={96} width={WIDE} height={530} mouseThrough>
            <Production />
            <Residence />
            <Barracks />
            <LevelUp />
          </box>
        </box>
        <button name="btnGift" src="common/img_libao.png" right={10} y={-100}>
          <text name="txtTime" size={20} bold centerX={0} y={64} sample="00:00:00" />
        </button>
      </box>
    </page>,
  ),
];
