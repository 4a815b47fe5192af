/*
 * Lays out the hero screen: the stage with the hero, his gear and the side buttons above, the
 * sheet with the tabs below. `boxStage` and `boxHead` end where the sheet begins, so the three
 * share one edge, which the panel moves when the page is taller. The panel finds the nodes by
 * their `name`, fills in texts and pictures and switches the red dots, which begin hidden on the
 * side buttons. Later children lie over earlier ones, so the sheet and the floating gains come
 * above the stage.
 */
import { scene } from '#scene';

/**
 * The place in this list is the tab number: 0 to 4 are TRAIN, STAR, FUWEN, WUHUN and ZHANFA in the
 * panel. A label that moves without its constant, page and dot would open the wrong page.
 */
const tabs = '培养,升星,兵符,武魂,战法';
/**
 * Matched to the labels by place: the third name, `redFuWen`, is the dot of the third tab. The
 * panel sets `visible` on these nodes by name, so a renamed dot has to change there too.
 */
const tabDots = 'redUp,redStar,redFuWen,redHun,redZhanFa';

/** Where the sheet with the tabs begins; the screen shifts it. */
const SHEET = 556;

interface SideProps {
  /**
   * The panel attaches its click handler by this name, such as `btnTalent`.
   */
  name: string;
  /**
   * Bare file name without folder or ending: `talent` becomes `heroSystem/talent.png`.
   */
  src: string;
  /** Or the name of the text, for what code writes. */
  label?: string;
  /**
   * `btnGift` passes `txtTime` here and no label, because its text is written while the game runs.
   */
  text?: string;
  /**
   * Left out, no dot node is made at all, so code has nothing to switch; `btnSkin` is such a
   * button.
   */
  dot?: string;
}

/** A way to another screen, beside the hero. */
const Side = ({ name, src, label, text, dot }: SideProps) => (
  <button name={name} src={`heroSystem/${src}.png`}>
    <text name={text} text={label} size={20} bold x={-14} y={50} width={92} align="center" shrink />
    {dot && <dot name={dot} right={-4} y={-4} visible={false} />}
  </button>
);

/**
 * `btnLock` and `btnUnLock` lie on the same spot, as do `btnPut` and `btnOff`, so one of a pair
 * has to be hidden. `boxEquip` spreads over the figure; `mouseThrough` lets taps between the slots
 * reach the hero beneath.
 */
export default scene(
  'heroSystem/HeroMainPanel',
  <fullscreen head menu padding={0}>
    <box name="boxAll" fill>
      <box name="boxStage" x={0} right={0} y={0} bottom={1080 - SHEET}>
        <picture src="heroSystem/glow.png" centerX={0} bottom={-40} />
        <box name="boxFigure" x={200} width={320} y={100} bottom={118} mouseEnabled>
          <picture name="imgTai" src="heroSystem/platform.png" centerX={0} bottom={-56} />
          <figure name="role" centerX={0} bottom={0} anchorX={0.5} anchorY={1} />
        </box>
        <column x={134} y={96} gap={16}>
          <Side name="btnTalent" src="talent" label="天赋" dot="redTalent" />
          <Side name="btnSoul" src="soul" label="铸魂" dot="redSoul" />
          <Side name="btnCK" src="look" label="查看" />
        </column>
        <column x={522} y={96} gap={16}>
          <button name="btnShenBin" src="heroSystem/weapon.png">
            <cell name="cellWeapon" x={-2} y={-4} scaleX={0.62} scaleY={0.62} />
            <text name="txtWeaponLv" size={20} bold x={-6} y={44} width={76} align="center" shrink />
            <dot name="redShenBing" right={-4} y={-4} visible={false} />
          </button>
          <Side name="btnSkin" src="skin" label="皮肤" />
          <Side name="btnShare" src="share" label="分享" />
          <Side name="btnGift" src="gift" text="txtTime" />
        </column>
        <box name="boxEquip" mouseThrough x={20} y={82} width={680} height={344}>
          <box name="boxEquips" mouseThrough x={0} y={0} width={680} height={344} />
          <text name="txtLv" text="达到6星解锁" size={20} x={-14} y={318} width={128} align="center" shrink />
        </box>
        <row x={20} bottom={56} width={160} height={64}>
          <button name="btnPut" kind="jade" small label="一键穿戴" width={160} />
        </row>
        <row x={20} bottom={56} width={160} height={64}>
          <button name="btnOff" kind="wood" small label="一键卸下" width={160} />
        </row>
        <row right={20} bottom={56} width={160} height={64}>
          <button name="btnReset" kind="wood" small label="重置" width={160} />
        </row>
      </box>
      <box name="boxHead" x={0} right={0} y={0} bottom={1080 - SHEET}>
        <picture name="imgRating" x={212} y={74} width={76} height={38} />
        <stars name="boxStars" x={296} y={78} />
        <text name="txtRank" size={20} bold color="gold" x={430} y={80} width={110} shrink />
        <row ground="pill" centerX={0} bottom={62} gap={10} padding={[4, 26, 4, 26]}>
          <text text="战力" size={22} width={66} align="right" shrink />
          <text name="txtZhanLi" size={28} bold color="#ffd75e" width={150} align="center">
            <component type="NumberTextTweenCom" zdlUnit startWith0={false} />
          </text>
        </row>
      </box>
      <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={212} y={14} width={296} height={56}>
        <picture name="imgCamp" x={8} y={6} width={44} height={44} />
        <text name="txtName" size={28} bold x={56} width={224} centerY={0} align="center" shrink />
      </picture>
      <button name="btnBack" src="common/btn_fanhui.png" x={16} y={12} />
      <button name="btnLeft" src="ui/left.png" x={146} y={12} />
      <button name="btnRight" src="ui/right.png" x={514} y={12} />
      <button name="btnCommen" src="heroSystem/comment.png" x={582} y={10} />
      <button name="btnLock" src="heroSystem/locked.png" x={650} y={10} />
      <button name="btnUnLock" src="heroSystem/unlocked.png" x={650} y={10} />
      <box name="boxSheet" x={0} right={0} y={SHEET} bottom={0} mouseEnabled>
        <picture src="ui/sheet.png" sizeGrid="40,40,20,40" x={0} right={0} y={0} bottom={-160} />
        <tabs name="btnTab" x={10} y={-48} width={700} gap={4} labels={tabs} dots={tabDots} />
        <box name="boxPanel" x={24} right={24} y={20} bottom={16} />
      </box>
      <node type="RisingGains" name="boxFloat" x={360} y={430} width={1} height={1} />
    </box>
  </fullscreen>,
);
