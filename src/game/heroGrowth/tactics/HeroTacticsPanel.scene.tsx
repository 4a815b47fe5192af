/*
 * Lays out three banners, 210 apart, above two buttons, with a help button in the corner. The
 * number of a place goes into the names of its parts, such as box1 or skill1, and the panel finds
 * them by these names. Icon, lock and free mark lie on the same spot, because the panel shows just
 * one of them at a time.
 */
import { scene } from '#scene';

/** A banner on which a tactic is written. */
const Place = ({ pos, x }: { pos: number; x: number }) => (
  <box name={`box${pos}`} x={x} y={8} width={180} height={300} mouseEnabled>
    <picture src="tactics/banner.png" x={0} y={0} />
    <skill name={`skill${pos}`} x={46} y={78} />
    <picture name={`suo${pos}`} src="tactics/lock.png" x={46} y={78} />
    <picture name={`jiahao${pos}`} src="tactics/free.png" x={46} y={78} />
    <text name={`txtName${pos}`} bold x={27} y={188} width={126} align="center" shrink color="text" stroke={0} />
    <text name={`txtSuo${pos}`} size={22} x={27} y={188} width={126} align="center" shrink stroke={0} />
  </box>
);

/**
 * The banners have a box of their own, so that the panel can shift them together while the buttons
 * stay.
 */
export default scene(
  'heroSystem/tactics/HeroTacticsPanel',
  <page on="sheet" width={672} height={474}>
    <box fill>
      <box name="boxPlaces" centerX={0} centerY={-44} width={672} height={316}>
        <Place pos={1} x={36} />
        <Place pos={2} x={246} />
        <Place pos={3} x={456} />
      </box>
      <button name="btnHelp" src="common/btn_wenhao.png" right={0} y={0} />
      <row x={0} right={0} bottom={0} height={74} justify="center" gap={30}>
        <button name="btnCheck" kind="wood" label="战法预览" width={250} />
        <button name="btnShop" kind="jade" label="战法铺" width={250} />
      </row>
    </box>
  </page>,
);
