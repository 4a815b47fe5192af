/*
 * Lays out a medal, a plate for a range of places and a podium of three steps. `Place` puts its
 * number into pictures and node names, so that code can build a name such as `txtName2` from a
 * place. Heights come from arrays indexed by place, with a 0 in front because places begin at 1:
 * the figure on step 2 stands 98 up.
 */
import { scene } from '#scene';

/** One of the first three: somebody on a step. */
const Place = ({ place, x }: { place: number; x: number }) => (
  <box name={`place${place}`} x={x} y={0} width={206} height={310}>
    <picture src={`ui/step${place}.png`} x={0} bottom={0} />
    <figure name={`figure${place}`} centerX={0} bottom={[0, 118, 98, 82][place]} width={160} height={200} size={0.44} />
    <picture name={`banner${place}`} centerX={0} bottom={[0, 128, 108, 92][place]} visible={false} />
    <head name={`head${place}`} centerX={0} bottom={[0, 128, 108, 92][place]} visible={false} />
    <text name={`txtName${place}`} size={22} bold bottom={34} width={180} align="center" shrink />
    <text name={`txtNote${place}`} size={20} bottom={8} width={180} align="center" shrink />
  </box>
);

/**
 * Steps of 206 at 0, 222 and 444 leave 16 between them and end at 650, the podium's width. The
 * first place stands in the middle although it is listed last.
 */
export default [
  scene(
    'component/Medal',
    <box width={72} height={72}>
      <picture name="imgMedal" />
      <text name="txtRank" size={26} bold lines={2} valign="middle" width={72} align="center" shrink />
    </box>,
  ),
  scene(
    'component/RankRange',
    <box width={126} height={72}>
      <picture name="imgMedal" />
      <picture name="imgRange" src="ui/range.png" width={126} height={46} />
      <text name="txtRank" size={24} bold width={106} align="center" color="text" stroke={0} shrink />
    </box>,
  ),
  scene(
    'component/Podium',
    <box width={650} height={310}>
      <Place place={2} x={0} />
      <Place place={3} x={444} />
      <Place place={1} x={222} />
    </box>,
  ),
];
