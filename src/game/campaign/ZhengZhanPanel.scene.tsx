/*
 * Lays out the campaign screen and gives its parts the names by which ZhengZhanPanel.ts finds
 * them. The land lies at the bottom, then a field of 720 by 1280 with one layer each for foes, own
 * army and effects, then the plates and buttons. Small components build the parts that occur more
 * than once and derive child names from their props, so a renamed prop also renames what the panel
 * looks up. Widths, texts, dots and visibility are set at runtime from the server's state.
 */
import { scene } from '#scene';
import { Wish } from '../confidant/parts';

/**
 * The name must start with a prefix of three letters, because Way cuts it off to name the dot:
 * btnPass gets redPass.
 */
interface WayProps {
  name: string;
  /**
   * Bare file name without folder or ending: way_pass becomes zhengzhan/way_pass.png.
   */
  src: string;
  text?: string;
  /**
   * Left out for the buttons in the bottom row, which the row itself places.
   */
  x?: number;
  y?: number;
}

/** Leads to what lies beside the road. */
const Way = ({ name, src, text, ...place }: WayProps) => (
  <button name={name} src={`zhengzhan/${src}.png`} {...place} width={80} height={80}>
    {text && <text text={text} size={20} bold outlined centerX={0} y={64} width={92} align="center" shrink />}
    <dot name={`red${name.slice(3)}`} right={-4} y={-4} visible={false} />
  </button>
);

// Two rows at each edge, above those who march.
const OUTER = 14;
/**
 * A button is 80 wide, so the outer one ends at 94 and 18 remain between the two.
 */
const INNER = 112;
const UPPER = 322;
const LOWER = 432;
/**
 * Mirrors a distance from the left edge to the right one, for a button 80 wide on a field of 720:
 * 14 gives 626, and 626 + 80 leaves 14 again.
 */
const right = (x: number) => 640 - x;

const Side = ({ isFoe }: { isFoe: boolean }) => {
  // Plate and text follow different patterns, imgZdlMy beside txtSelfZL, so one word cannot serve
  // for both.
  const [whose, name] = isFoe ? ['Enemy', 'imgZdlEnemy'] : ['Self', 'imgZdlMy'];
  return (
    <row name={name} ground="plate" x={isFoe ? 412 : 24} y={191} width={284} height={48} gap={6} justify="center">
      <picture src="ui/attrs/4.png" width={28} height={28} />
      <text name={`txt${whose}ZL`} size={24} bold width={180} shrink />
    </row>
  );
};

/**
 * The bar's width of 272 must equal BAR in ZhengZhanPanel.ts, which computes the filled part from
 * it. The two numbers meet in the middle, the first aligned right and the second left, so that
 * they read as one, such as 120/300.
 */
const Soldiers = ({ isFoe }: { isFoe: boolean }) => {
  const whose = isFoe ? 'Enemy' : 'Self';
  return (
    <box x={isFoe ? 418 : 30} y={0} width={272} height={58}>
      <bar name={`img${whose}Hp`} kind={isFoe ? 'red' : 'jade'} x={0} y={0} width={272} height={24} />
      <row x={0} y={26} width={272} height={30} gap={0} justify="center">
        <text name={`txt${whose}ArmyPower`} size={22} bold width={130} align="right" shrink />
        <text name={`txt${whose}ArmyTotalPower`} size={22} bold width={130} shrink />
      </row>
    </box>
  );
};

/**
 * Index 1 takes the last item of a reward and index 2 the one before it; the panel hides the
 * second pill when there is just one item.
 */
const Gain = ({ index }: { index: number }) => (
  <row name={`bg${index}`} ground="pill" height={44} width={190} gap={6}>
    <picture name={`icon${index}`} width={36} height={36} />
    <text name={`txtNum${index}`} size={22} bold width={90} shrink />
  </row>
);

/**
 * The name is the one that the panel passes to view(). imgMapInfo and boxMapName2 overlap on
 * purpose: refresh() shows one or the other, by stage.
 */
export default scene(
  'zhengzhan/ZhengZhanPanel',
  <page>
    {/* Seen until the landscape has loaded. */}
    <picture name="imgLand" src="tfcombat/land/1.png" x={-4} y={-4} right={-4} bottom={-4} />
    <box name="boxMap" x={0} y={0} right={0} bottom={0} />
    <box name="boxField" centerX={0} centerY={0} width={720} height={1280} mouseThrough>
      <box name="boxRole" x={0} y={0} width={720} height={1280} mouseThrough />
      <box name="boxHero" x={0} y={0} width={720} height={1280} mouseThrough />
      <box name="boxAni" x={0} y={0} width={720} height={1280} mouseThrough />
    </box>
    <row x={12} y={12} width={696} height={48} justify="between">
      <money name="money" type="JINBI" />
      <stock name="product" type="LINGTU" />
    </row>
    <column name="imgMapInfo" ground="plate" centerX={0} y={72} width={440} height={100} gap={4} padding={[8, 18, 8, 18]}>
      <row gap={16}>
        <text name="txtMapName" size={26} bold width={180} align="right" shrink />
        <text name="txtWave" size={26} bold color="#ffe27a" width={190} shrink />
      </row>
      <box name="imgProBg" width={396} height={36}>
        <bar name="imgPro" kind="gold" x={0} y={6} width={396} height={24} />
        {[1, 2, 3, 4, 5].map(step => (
          <picture src="zhengzhan/flag.png" x={step * 73.6 - 10} y={0} />
        ))}
        <picture src="zhengzhan/boss.png" right={-14} y={-8} />
      </box>
    </column>
    <row name="boxMapName2" ground="plate" centerX={0} y={92} width={440} height={56} gap={16} justify="center">
      <text name="txtMapName2" size={26} bold width={180} align="right" shrink />
      <text name="txtWave2" size={26} bold color="#ffe27a" width={190} shrink />
    </row>
    <Side isFoe={false} />
    <Side isFoe />
    <box name="boxHp" x={0} y={248} width={720} height={60}>
      <Soldiers isFoe={false} />
      <Soldiers isFoe />
    </box>
    <Way name="btnPass" src="way_pass" text="通关奖励" x={OUTER} y={UPPER} />
    <Way name="btnDrop" src="way_drop" text="关卡掉落" x={INNER} y={UPPER} />
    <Way name="btnCave" src="way_cave" text="经典战役" x={OUTER} y={LOWER} />
    <text name="txtCave" x={OUTER - 10} y={LOWER + 90} width={140} size={20} bold stroke={4} shrink />
    <Way name="btnBaye" src="way_war" text="战场" x={INNER} y={LOWER} />
    <Way name="btnBox" src="way_box" text="宝箱" x={right(OUTER)} y={UPPER} />
    <text name="txtCount" x={right(OUTER) + 4} y={UPPER + 36} width={72} align="center" size={22} bold stroke={4} />
    <Way name="btnArms" src="way_arms" text="征兵" x={right(INNER)} y={UPPER} />
    <box name="boxFixArmy" x={right(OUTER)} y={LOWER} width={80} height={80} anchorX={0.5} anchorY={0.5}>
      <Way name="btnFixArmy" src="way_heal" text="治疗" x={0} y={0} />
    </box>
    <Wish src="zhengzhan/way_plain.png" size={80} x={right(INNER)} y={LOWER} />
    <row name="boxItemValue" centerX={0} y={420} width={400} height={52} gap={12} justify="center" mouseThrough>
      <Gain index={1} />
      <Gain index={2} />
    </row>
    <column centerX={0} bottom={124} width={696} gap={14}>
      <check name="btnAuto" label="自动连战" />
      <row justify="between">
        <Way name="btnHang" src="way_idle" text="挂机收益" />
        <button name="btnFormation" kind="wood" label="布阵" width={150}>
          <dot name="redFormation" visible={false} />
        </button>
        <button name="btnBattle" label="征战" width={190} height={92} />
        <button name="btnAutoFight" kind="gold" label="自动" width={130} />
        <Way name="btnSd" src="way_sweep" text="快速扫荡" />
      </row>
    </column>
  </page>,
);
