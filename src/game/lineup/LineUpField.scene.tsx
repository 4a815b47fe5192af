/*
 * Lays out a field where two sides of six fighters and a pet face each other. Positions are
 * written once, for the own side on the left, and `isFoe` mirrors them across `WIDTH`. Apart from
 * the base of the own pet, bases and figures start hidden, and each has a name by which it can be
 * found.
 */
import { scene } from '#scene';

const WIDTH = 720;
/** Where the feet stand: two in front, four in an arc behind them, and the pet in their midst. */
const places = [
  [288, 330],
  [288, 472],
  [174, 246],
  [64, 330],
  [64, 472],
  [174, 560],
];
/**
 * Level with the middle between the rows at 330 and 472, and in line with the two outermost
 * places.
 */
const pet = [174, 402];
/** Of a base, in whose middle they stand. */
const ACROSS = 200;
const DOWN = 100;

/**
 * `at` is the place on the own side even for a foe, so pass it unmirrored.
 */
interface Standing {
  at: number[];
  isFoe: boolean;
  name: string;
}

/**
 * Turns the middle of the base into its upper left corner. The first place, at 288, puts the own
 * base at x 188 and the foe's at 720 - 288 - 100 = 332.
 */
const Base = ({ at: [x, y], isFoe, name, src, visible = false }: Standing & { src: string; visible?: boolean }) => (
  <picture name={name} src={`zhengzhan/${src}.png`} x={(isFoe ? WIDTH - x : x) - ACROSS / 2} y={y - DOWN / 2} visible={visible} />
);
/**
 * The 120 by 150 box has the feet at the middle of its lower edge. `zOrder` is the y of the feet,
 * so figures lower on the screen cover those behind them.
 */
const Fighter = ({ at: [x, y], isFoe, name }: Standing) => (
  <figure
    name={name}
    x={(isFoe ? WIDTH - x : x) - 60}
    y={y - 150}
    width={120}
    height={150}
    size={0.46}
    mirrored={isFoe}
    action="stand"
    zOrder={y}
    visible={false}
  />
);

/**
 * The boxes keep the same margin of 8 on both sides: the foe's ends at 476 + 236 = 712.
 */
const Power = ({ isFoe }: { isFoe: boolean }) => (
  <box name={isFoe ? 'spTopRight' : 'spTopLeft'} x={isFoe ? 476 : 8} y={8} width={236} height={72} mouseEnabled>
    <row ground="plate" x={isFoe ? 0 : 40} y={10} width={196} height={52} />
    <picture src="ui/attrs/4.png" x={isFoe ? 16 : 82} y={22} width={28} height={28} />
    {isFoe ? (
      <text name="numZDLTarget" x={48} y={20} width={112} size={24} bold outlined sample="1000.00万" shrink />
    ) : (
      <text name="numZDL" x={114} y={20} width={112} size={24} bold outlined rolls="power" shrink />
    )}
    <button
      name={isFoe ? 'btnZFTarget' : 'btnZF'}
      src="zhengzhan/team/icon_zhenfa0.png"
      x={isFoe ? 164 : 0}
      y={0}
      width={72}
      height={72}
    />
  </box>
);

/**
 * Names count from 1 in the order of `places`, so reordering that list moves the named figures and
 * bases.
 */
export default scene(
  'zhengzhan/LineUpField',
  <box width={WIDTH} height={600} mouseThrough>
    <Base at={pet} isFoe={false} name="selfMoshouDi" src="place_pet" visible />
    <Base at={pet} isFoe name="targetMoShouDi" src="place_pet" />
    {places.map((at, i) => (
      <fragment>
        <Base at={at} isFoe={false} name={`loc${i + 1}`} src="place_free" />
        <Base at={at} isFoe={false} name={`myDi${i + 1}`} src="place_own" />
        <Base at={at} isFoe name={`targetDi${i + 1}`} src="place_foe" />
      </fragment>
    ))}
    <box name="boxTop2" x={0} y={0} width={WIDTH} height={600} mouseThrough>
      <Fighter at={pet} isFoe={false} name="selfMoshou" />
      <Fighter at={pet} isFoe name="targetMoshou" />
      {places.map((at, i) => (
        <fragment>
          <Fighter at={at} isFoe={false} name={`grid${i + 1}`} />
          <Fighter at={at} isFoe name={`tgrid${i + 1}`} />
        </fragment>
      ))}
    </box>
    <Power isFoe={false} />
    <Power isFoe />
  </box>,
);
