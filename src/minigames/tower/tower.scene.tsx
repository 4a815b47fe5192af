/*
 * Lays out the screens of both towers. Map, battle, result and sign are each written once as a
 * component and used for two scenes, which differ in pictures, titles and signs. The names given
 * to the elements are what the classes behind the scenes reach them by, as `guanqia1` in signs.ts,
 * so renaming one here means renaming it there.
 */
import { scene } from '#scene';

/** Where the stages stand on the map, the first at its foot. */
const places = [
  [40, 800],
  [270, 820],
  [500, 740],
  [340, 610],
  [100, 600],
  [40, 420],
  [270, 400],
  [510, 410],
  [430, 220],
  [190, 110],
] as const;

/**
 * `maps` holds the labels of the tabs, parted by commas. There must be as many as `MAPS` in
 * stages.ts, in the order of the map numbers.
 */
interface TowerProps {
  title: string;
  maps: string;
  picture: string;
  road: string;
  sign: 'zhengzhan/shenmohuanjing/ShenmoSignItem' | 'zhengzhan/guoguanzhanjiang/GGItem';
}

/**
 * The signs follow the road and so lie on top of it. Their names count from 1, sign1 to sign10,
 * like the stages themselves.
 */
const Tower = ({ title, maps, picture, road, sign }: TowerProps) => (
  <fullscreen title={title} head close="btnBack" src={picture} background="bg" padding={[16, 0]} gap={0}>
    <tabs name="tab" width={640} labels={maps} />
    <box fill>
      <box centerX={0} centerY={0} width={720} height={1000}>
        <picture src={road} x={0} y={0} />
        {places.map(([x, y], i) => (
          <node type={sign} name={`sign${i + 1}`} x={x} y={y} />
        ))}
      </box>
    </box>
  </fullscreen>
);

/**
 * The box `bg` is empty here; the figures and treasures become its children during play. The bar
 * comes after it and stays in front. Its picture starts at -140 and is 232 high, so it ends at 92,
 * just above the hint at 98.
 */
const Battle = ({ picture }: { picture: string }) => (
  <page>
    <picture src={picture} centerX={0} centerY={0} />
    <box name="bg" fill />
    <box x={0} y={0} width={720} height={130} mouseThrough>
      <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={-140} width={720} height={232} />
      <text name="txtStage" kind="title" y={14} width={400} align="center" sample="第10关" />
      <text text="拖动武将：先取宝物，再挑打得过的对手" size={22} outlined y={98} width={680} align="center" shrink />
      <button name="btnBack" src="common/btn_fanhui.png" x={16} y={11} />
    </box>
  </page>
);

/**
 * The reward and the words of defeat share one box, so that the button stays in place whatever the
 * result. They overlap, the list from 64 to 174 and the text from 110 on, so only one of them may
 * be visible at a time.
 */
const End = () => (
  <page>
    <picture name="bg" centerX={0} centerY={0} />
    <column centerX={0} bottom={150} width={640} gap={40} align="center">
      <box height={260} width={428}>
        <box name="boxreward" x={0} y={0} width={428} height={200}>
          <text name="txtItemTitle" size={30} bold outlined y={0} width={428} align="center" sample="获得奖励" />
          <node type="LineGrids" name="rewards" x={0} y={64} width={428} height={110} />
        </box>
        <text
          name="txtFail"
          text="对手战力更高。先取宝物、先胜弱者，功力大增后再来！"
          size={26}
          outlined
          y={110}
          width={428}
          lines={3}
          align="center"
        />
      </box>
      <button name="btnSure" label="确定" />
      <text name="txtAutoClose" size={22} outlined width={300} align="center" visible={false} />
    </column>
  </page>
);

/**
 * `y` moves only the number: at 56 it stands on the disc of the first tower's sign, at 134 below
 * the building of the second. The arrow is 48 wide, so x 61 centres it over 170, and it rises 34
 * above the box.
 */
const Sign = ({ y, picture }: { y: number; picture: string }) => (
  <box width={170} height={174} mouseEnabled>
    <picture name="imgRound" src={picture} x={0} y={0} width={170} height={150} />
    <picture name="iconWin" src="shenmo/won.png" x={26} y={40} visible={false} />
    <picture name="imgNow" src="shenmo/now.png" x={61} y={-34} visible={false} />
    <text name="guanqia1" size={26} bold outlined y={y} width={170} align="center" sample="第10关" shrink />
  </box>
);

/**
 * The paths must match those in signs.ts, where the classes are registered. The building given to
 * `GGItem` is a start value, which `setData` replaces.
 */
export default [
  scene('zhengzhan/shenmohuanjing/ShenmoSignItem', <Sign y={56} picture="shenmo/sign.png" />),
  scene('zhengzhan/guoguanzhanjiang/GGItem', <Sign y={134} picture="shenmo/bg_jianzhu1.png" />),
  scene(
    'zhengzhan/shenmohuanjing/ShenmoPanel',
    <Tower
      title="神魔幻境"
      maps="人间,魔域,天宫"
      picture="shenmo/bg1.jpg"
      road="shenmo/road1.png"
      sign="zhengzhan/shenmohuanjing/ShenmoSignItem"
    />,
  ),
  scene(
    'zhengzhan/guoguanzhanjiang/GGPanel',
    <Tower
      title="过关斩将"
      maps="东岭,汜水,黄河"
      picture="shenmo/bg_map.jpg"
      road="shenmo/road2.png"
      sign="zhengzhan/guoguanzhanjiang/GGItem"
    />,
  ),
  scene('zhengzhan/shenmohuanjing/ShenmoBattlePanel', <Battle picture="shenmo/bg2.jpg" />),
  scene('zhengzhan/guoguanzhanjiang/GGBattlePanel', <Battle picture="shenmo/bagb.jpg" />),
  scene('zhengzhan/shenmohuanjing/ShenmoEnd', <End />),
  scene('zhengzhan/guoguanzhanjiang/GGEnd', <End />),
];
