/*
 * Lays out the guild realm's main screen, the treasure dialog and the list of rewards by stars.
 * Small parts shared between them, such as the signboarded places and the row of stars, are
 * functions that return nodes and take their names from the caller. Stamps, the cleared mark and
 * the coloured stars are placed here once, and whatever runs the screen only has to show or hide
 * them by name. No values are worked out here; the sample texts merely fill the fields.
 */
import { scene } from '#scene';

/**
 * Spread before a text's own settings, so that those win: txtEnergy takes everything from here
 * except the stroke, which it lowers from 5 to 3.
 */
const onPicture = { color: 'cream', bold: true, stroke: 5, strokeColor: 'ink', align: 'center', shrink: true } as const;
/**
 * Counted from 1, as the number ends the names imgStar1 to imgStar4.
 */
const STARS = [1, 2, 3, 4];

/** A place in the valley, with its signboard. */
const Place = ({
  name,
  src,
  label,
  y,
  children,
}: {
  /**
   * Names the button itself, so this is the node that takes the tap for the whole picture.
   */
  name: string;
  /**
   * File name alone; the folder and the ending are added below.
   */
  src: string;
  label: string;
  y: number;
  /**
   * Placed before the signboard and inside the button, so their positions count from the picture's
   * corner.
   */
  children?: unknown;
}) => (
  <button name={name} src={`familyMj/${src}.png`} centerX={0} y={y} width={640} height={400}>
    {children as never}
    <row ground="plate" centerX={0} bottom={14} width={260} height={60} justify="center" padding={0}>
      <text text={label} size={28} bold width={230} align="center" shrink />
    </row>
  </button>
);

/** Says across a place that nothing is to be had there any more. */
const Stamp = ({ name, text }: { name: string; text: string }) => (
  <row name={name} ground="plate" centerX={0} y={150} width={260} height={66} justify="center" padding={0} visible={false}>
    <text text={text} size={28} bold color="cream" width={236} align="center" shrink />
  </row>
);

/**
 * Each star is two pictures in the same spot: the plain one below has no name, the one above is
 * named so that it can be hidden to show a star not yet earned. The layer is passed on only when
 * given. Four stars at 60 with gaps of 8 take 264; at 44 they take 200.
 */
const Stars = ({ size, layer }: { size: number; layer?: string }) => (
  <row gap={8} {...(layer && { layer })}>
    {STARS.map(star => (
      <box width={size} height={size}>
        <picture src="familyMj/star0.png" x={0} y={0} width={size} height={size} />
        <picture name={`imgStar${star}`} src="familyMj/star1.png" x={0} y={0} width={size} height={size} />
      </box>
    ))}
  </row>
);

/**
 * On the main screen the stamina row lies beside the relic's button in a shared box and not within
 * it, and comes later so that it overlaps the picture's upper left corner. The stamps start hidden
 * at y 150 and end at 216, clear of the signboard, which begins at 326. In the reward list
 * itemStars is a template for one row: the stars take 200 of its 576, and the three groups of
 * rewards, 66 high with gaps of 8, need 214 of its 246. Larger icons there would need a higher
 * row.
 */
export default [
  scene(
    'familyMj/FamilyMjMain',
    <fullscreen title="联盟秘境" help="btnHelp" src="familyMj/ghmj_bg.jpg" padding={[14, 0, 0, 0]} gap={12}>
      <column ground="plate" width={680} gap={6} padding={[10, 20, 10, 20]}>
        <row name="boxTime" height={40} gap={14}>
          <text text="宝藏争夺" kind="heading" width={270} align="right" shrink />
          <text name="txtTime" kind="heading" width={340} shrink />
        </row>
        <text name="txtNote" kind="note" width={600} align="center" shrink />
      </column>
      <box width={720} fill>
        <box name="boxEffect" centerX={0} y={250} width={0} height={0} />
        <column x={0} y={0} right={0} bottom={0} justify="around">
          <box width={640} height={400}>
            <Place name="btnExplore" src="relic" label="遗迹探索" y={0}>
              <Stamp name="imgExplored" text="探索已结束" />
              <picture name="imgCleared" src="familyMj/cleared.png" right={24} y={24} width={130} height={130} visible={false} />
            </Place>
            <row name="boxStamina" ground="pill" x={16} y={16} height={50} gap={8} padding={[4, 20, 4, 12]}>
              <picture name="imgStamina" width={40} height={40} />
              <text name="txtStamina" bold width={90} sample="60/60" />
              <row name="boxStaminaTime">
                <text name="txtStaminaTime" kind="note" width={110} sample="00:00:59" />
              </row>
            </row>
          </box>
          <box width={640} height={400}>
            <Place name="btnContest" src="contest" label="宝藏争夺" y={0}>
              <Stamp name="imgOver" text="争夺已结束" />
            </Place>
          </box>
        </column>
      </box>
      <row ground="footbar" width={720} height={104} justify="center" gap={40} padding={[16, 24, 16, 24]}>
        <button name="btnTreasure" kind="jade" label="秘境宝藏" width={260} />
        <button name="btnRank" kind="wood" label="秘境排行" width={260} />
      </row>
    </fullscreen>,
  ),
  scene(
    'familyMj/FamilyMjTreasurtDialog',
    <dialog title="秘境宝藏" help="btnRule">
      <box width={576} height={300}>
        <picture src="familyMj/treasure.png" x={0} y={0} width={576} height={300} />
        <row centerX={0} bottom={14}>
          <Stars size={60} />
        </row>
      </box>
      <row gap={14}>
        <picture src="familyMj/icon_shandianqiu.png" width={44} height={44} />
        <box width={400} height={30}>
          <progress name="progress" x={0} y={0} width={400} height={30} />
          <text name="txtEnergy" {...onPicture} size={20} stroke={3} width={400} />
        </box>
      </row>
      <box name="boxItems" ground="inset" width={576} height={260} padding={0}>
        <box name="boxRewards" x={100} y={14} width={376} height={232} />
      </box>
      <text name="txtNote" kind="note" width={560} align="center" shrink sample="每天22点邮件发送奖励" />
      <actions>
        <button name="btnCheck" kind="jade" label="查看奖励" />
      </actions>
    </dialog>,
  ),
  scene(
    'familyMj/FamilyMjTreasureReward',
    <dialog title="宝藏奖励">
      <scroll name="panelStars" height={760} empty="暂无奖励">
        <template name="itemStars">
          <row ground="row" width={576} height={246} gap={16} layer="ItemBg">
            <Stars size={44} layer="ItemStars" />
            <column fill gap={8} layer="ItemRewards">
              {[1, 2, 3].map(group => (
                <rewards name={`rewards${group}`} width={290} size={66} align="left" />
              ))}
            </column>
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
