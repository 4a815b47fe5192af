/*
 * Lays the controls over a map: back, next and a text for the touched cell. The panel puts the map
 * beneath them.
 */
import { scene } from '#scene';

export default scene(
  'gallery/IsometricGallery',
  <page>
    <button name="btnBack" src="battle/round.png" x={20} y={46} width={84} height={84}>
      <picture src="battle/back.png" centerX={0} centerY={-3} />
    </button>
    <text name="txtTouched" size={26} bold outlined centerX={0} y={70} width={400} align="center" />
    <button name="btnNext" label="下一个" right={20} y={56} />
  </page>,
);
