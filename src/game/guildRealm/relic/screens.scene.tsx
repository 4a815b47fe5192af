/*
 * Lays out the relic's map cell, its main screen, the reward dialog and the dialog for exploring
 * automatically, as scenes registered by path. The main screen builds its grid by placing one map
 * cell scene per place, so the constants here settle cell size, floor size and scroll height
 * together. Names such as mapItem0 or cellHero1 are made from an index, and that numbering has to
 * stay in step with whatever looks the nodes up. Nothing here holds state or handles a tap.
 */
import { scene } from '#scene';

/**
 * With 6 rows this gives 42 cells, named mapItem0 to mapItem41. The server counts its cell ids
 * from 1, so mapItem0 stands at the place of id 1.
 */
const COLUMNS = 7;
/**
 * MAP.height follows from this: 6 * 132 + 40 = 832, which leaves 20 above and 20 below the cells,
 * as boxCells begins at y 20.
 */
const ROWS = 6;
/**
 * Side of a cell in the grid. The slab is 128 wide and set in by 2, so two neighbours show a gap
 * of 4. The 7 columns take 924 of the map's 1160, and the floor, at 964, stands out by 20 on
 * either side of them.
 */
const CELL = 132;
/**
 * Counted from 1, since the number becomes the ending of the node names in Hero.
 */
const PLACES = [1, 2, 3, 4, 5, 6];
/** The map is wider than the stage: it begins in its middle. */
const MAP = { width: 1160, height: ROWS * CELL + 40 };

/**
 * One of the six places at the foot of the screen. The frame for an empty place and the hero's
 * cell share the same corner, so they overlap rather than stand side by side, and the life bar has
 * a box of its own below them. Six of these at 104 with gaps of 10 take 674, which fits the 696
 * that the foot bar leaves inside its padding; a wider hero would not.
 */
const Hero = ({ place }: { place: number }) => (
  <box width={104} height={130}>
    <box name={`boxNobody${place}`} x={0} y={0} width={104} height={104}>
      <picture src="grid/image_gridBgKong.png" x={0} y={0} width={104} height={104} />
    </box>
    <cell name={`cellHero${place}`} x={0} y={0} scaleX={0.94} scaleY={0.94} />
    <box name={`boxLife${place}`} x={6} y={110} width={92} height={18}>
      <bar name={`imgLife${place}`} kind="red" x={0} y={0} width={92} height={18} />
    </box>
  </box>
);

/** A picture over its word. */
const Way = ({ name, src, label }: { name: string; src: string; label: string }) => (
  <button name={name} src={`familyMj/${src}.png`} width={72} height={72}>
    <text text={label} size={20} bold outlined strokeColor="ink" centerX={0} y={56} width={100} align="center" shrink />
  </button>
);

/**
 * In the grid the column is the rest of i divided by COLUMNS and the row is the whole part: i = 8
 * gives column 1, row 1, so x = 132 and y = 132. The automatic dialog holds its settings and its
 * running view as two columns, boxSettings and boxRun, in one dialog.
 */
export default [
  scene(
    'familyMj/AreaMapItem',
    <box width={CELL} height={CELL}>
      <picture name="imgSlab" src="familyMj/map_modules_1.png" x={2} y={2} width={128} height={128} />
      <box name="boxEffect" x={66} y={66} width={0} height={0} />
      <figure name="figure" x={6} y={14} width={120} height={108} size={0.55} mirrored />
      <picture
        name="imgThing"
        src="familyMj/map_modules_2.png"
        x={13}
        y={13}
        width={106}
        height={106}
        anchorX={0.5}
        anchorY={0.5}
      />
      <picture name="imgLock" src="familyMj/lock.png" right={10} bottom={10} width={44} height={44} />
    </box>,
  ),
  scene(
    'familyMj/FamilyMjTreasure',
    <fullscreen title="遗迹" help="btnHelp" src="familyMj/relic_bg.jpg" padding={[10, 0, 0, 0]} gap={8}>
      <row width={680} height={96} justify="between">
        <row ground="pill" height={56} gap={8} padding={[4, 8, 4, 14]}>
          <picture name="imgStamina" width={44} height={44} />
          <text name="txtStamina" bold size={26} width={56} sample="60" />
          <text name="txtTime" kind="note" width={104} sample="00:00:59" />
          <button name="btnAdd" src="ui/add.png" />
        </row>
        <row gap={26}>
          <Way name="btnBoxes" src="way_boxes" label="宝箱" />
          <Way name="btnAssist" src="way_help" label="互助" />
          <Way name="btnShop" src="way_shop" label="商店" />
        </row>
      </row>
      <column fill justify="center">
        <scroll name="panelMap" horizontal width={720} height={MAP.height}>
          <box name="boxMap" width={MAP.width} height={MAP.height}>
            <picture src="familyMj/floor.png" centerX={0} y={0} width={COLUMNS * CELL + 40} height={MAP.height} />
            <box name="boxCells" centerX={0} y={20} width={COLUMNS * CELL} height={ROWS * CELL}>
              {Array.from({ length: COLUMNS * ROWS }, (_, i) => (
                <node
                  type="familyMj/AreaMapItem"
                  name={`mapItem${i}`}
                  x={(i % COLUMNS) * CELL}
                  y={Math.floor(i / COLUMNS) * CELL}
                />
              ))}
            </box>
          </box>
        </scroll>
      </column>
      <row ground="footbar" width={720} height={232} padding={[12, 12, 12, 12]}>
        <column gap={10}>
          <row gap={10}>
            {PLACES.map(place => (
              <Hero place={place} />
            ))}
          </row>
          <button name="btnAuto" kind="jade" label="自动探索" width={260} />
        </column>
      </row>
      <box name="boxFlying" x={0} y={0} width={0} height={0} />
    </fullscreen>,
  ),
  scene(
    'familyMj/FamilyMjStageReward',
    <dialog title="探索奖励" close={false}>
      <column name="boxMain" width={576} gap={24} padding={[16, 0, 0, 0]}>
        <box name="boxEffect" width={0} height={0} />
        <row name="imgCleared" gap={14}>
          <picture src="familyMj/cleared.png" width={96} height={96} />
          <text text="遗迹已全部探明" kind="heading" width={300} shrink />
        </row>
        <rewards name="rewards" width={560} size={100} align="center" />
        <row gap={12}>
          <picture name="imgEnergy" src="familyMj/icon_shandianqiu.png" width={64} height={64} />
          <amount name="amount" />
        </row>
        <text text="点击任意处继续" kind="note" />
      </column>
    </dialog>,
  ),
  scene(
    'familyMj/MjFightAutoPanel',
    <dialog title="自动探索">
      <column name="boxSettings" width={576} gap={24}>
        <text text="探子将逐格探索遗迹，直到探完或行动力用尽" width={540} lines={2} align="center" />
        <column align="start" gap={24}>
          <check name="checkStamina" label="行动力不足时自动购买" />
          <check name="checkShop" label="自动购买遗迹商店的商品" />
        </column>
        <button name="btnStart" label="开始探索" />
      </column>
      <column name="boxRun" width={576} gap={14}>
        <text text="一路见闻" kind="heading" />
        <log name="panelLog" width={576} height={420} empty="正在出发" />
        <text text="探索所得" kind="heading" />
        <scroll name="panelRewards" width={576} height={250} empty="暂无所得" />
        <box width={576} height={76}>
          <button name="btnStop" kind="wood" label="停止" />
          <button name="btnComplete" kind="jade" label="完成" />
        </box>
      </column>
    </dialog>,
  ),
];
