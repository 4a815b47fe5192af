/*
 * Lays out the dialog of advice: a text line on top and three rows, each with a picture, two texts
 * and a button. The line stays empty here, as PlayRecommendDialog fills txtDesc when the server
 * answers.
 */
import { scene } from '#scene';

/**
 * The number i ends the button's name, and PlayRecommendDialog finds btnSkip1 to btnSkip3 by it,
 * in the order of its own list of ways. Rows and ways must therefore be reordered together.
 */
const Advice = ({ i, src, title, note }: { i: number; src: string; title: string; note: string }) => (
  <row name={`box${i}`} ground="row" width={576} height={138} gap={16}>
    <picture src={`recommend/${src}.png`} />
    <column align="start" gap={6} fill>
      <text text={title} kind="heading" size={26} />
      <text text={note} kind="note" size={20} />
    </column>
    <button name={`btnSkip${i}`} small label="前往" width={118} />
  </row>
);

export default scene(
  'zhengzhan/PlayRecommendDialog',
  <dialog title="变强之路" gap={16}>
    <rich name="txtDesc" align="center" size={24} lines={2} />
    <Advice i={1} src="people" title="广聚人口" note="人丁兴旺，主公等级更进一步" />
    <Advice i={2} src="rank" title="晋升官职" note="官居高位，等级上限随之提升" />
    <Advice i={3} src="land" title="开疆拓土" note="领土越广，所能开启的玩法越多" />
  </dialog>,
);
