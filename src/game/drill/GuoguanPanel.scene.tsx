/*
 * Lays out the map screen: fifteen passes on a painted road, the blessings in a corner, and a bar
 * of services at the bottom. The controls get numbered names here, and GuoguanPanel finds them
 * again by building the same names, so both must change together. The order of the coordinates
 * decides which pass is which.
 */
import { scene } from '#scene';
import { Wish } from '../confidant/parts';

/** The passes along the road, from the foot of the map to its top. */
const stages = [
  [120, 960],
  [290, 1000],
  [460, 960],
  [610, 890],
  [500, 790],
  [330, 800],
  [160, 750],
  [90, 630],
  [240, 580],
  [410, 620],
  [580, 570],
  [610, 440],
  [440, 410],
  [270, 430],
  [130, 330],
];

/**
 * The coordinates are the centre of the box, which is 120 on each side: pass 1 at 120, 960 gets
 * its corner at 60, 900. Both marks start hidden until the panel knows how far the player has
 * come. Pass 15 has the palace, which is larger and therefore set 30 higher.
 */
const Stage = ({ at: [x, y], number }: { at: number[]; number: number }) => (
  <box name={`btnBox${number}`} x={x - 60} y={y - 60} width={120} height={120} mouseEnabled>
    <component type="ScaleButton" />
    <picture name={`imgHere${number}`} src="guoguan/here.png" centerX={0} y={66} visible={false} />
    <picture
      name={`icon${number}`}
      src={number === 15 ? 'guoguan/palace.png' : 'guoguan/icon_jianzhu0.png'}
      centerX={0}
      y={number === 15 ? -30 : 0}
    />
    <picture name={`imgDone${number}`} src="guoguan/done.png" x={74} y={58} visible={false} />
    <box name={`boxMark${number}`} centerX={0} y={26} width={40} height={40} mouseThrough />
    <picture src="ui/pill.png" sizeGrid="0,30,0,30" centerX={0} y={96} width={64} height={32}>
      <text text={String(number)} size={20} bold color="cream" centerX={0} y={2} />
    </picture>
  </box>
);

/**
 * The index is a place in the row and not a kind of blessing: the panel replaces the picture by
 * that of the blessing in this place.
 */
const Blessing = ({ index }: { index: number }) => (
  <box width={72} height={72}>
    <button name={`imgBuff${index}`} src={`guoguan/${index}.png`} x={0} y={0} width={72} height={72} />
    <text name={`txtBuffCnt${index}`} x={0} y={44} width={68} align="right" size={22} bold outlined />
  </box>
);

/**
 * The caption is wider than the button, 112 against 84, and begins at 68, so it hangs over the
 * lower edge.
 */
const Service = ({ name, src, text }: { name: string; src: string; text: string }) => (
  <button name={name} src={`guoguan/${src}.png`} width={84} height={84}>
    <text text={text} size={20} bold outlined centerX={0} y={68} width={112} align="center" shrink />
  </button>
);

/**
 * The help attribute names the button on which the panel listens for a click.
 */
export default scene(
  'guoguan/GuoguanPanel',
  <fullscreen title="过关斩将" help="btnWenhao" padding={0} gap={0}>
    <box name="boxCenter" width={720} height={1180}>
      <picture src="guoguan/ditu.jpg" x={0} y={0} />
      {stages.map((at, i) => (
        <Stage at={at} number={i + 1} />
      ))}
      <row ground="pill" x={360} y={16} width={344} height={44} justify="center">
        <text name="txtTime" size={22} width={294} align="center" shrink />
      </row>
      <row x={360} y={70} width={344} gap={12} justify="end">
        {[1, 2, 3, 4].map(index => (
          <Blessing index={index} />
        ))}
      </row>
    </box>
    <row x={20} bottom={24} width={680} justify="between">
      <Service name="btnShenxiang" src="statue" text="神像" />
      <Service name="btnReward" src="reward" text="奖励" />
      <Service name="btnShop" src="shop" text="商店" />
      <Wish src="guoguan/plain.png" size={84} />
      <button name="btnOnekey" label="扫荡" width={200} />
    </row>
  </fullscreen>,
);
