/*
 * Lays out one entry of the picture book: name and level, a hint with an info button, five god
 * places and the attributes of the set.
 */
import { scene } from '#scene';

/**
 * Parts of a god carry the number of their place, 1 to 5, by which the code finds them. The figure
 * has a box of its own so that it can be greyed without its niche. Five places of 124 with gaps of
 * 8 take 652 of 680.
 */
export default scene(
  'god/GodBookItem',
  <box ground="row" padding={0} width={680} height={318}>
    <row x={20} y={12} height={50} gap={14} closes>
      <text name="txtName" kind="heading" sample="万灵来朝" />
      <text name="txtLv" bold color="jade" sample="10级" />
    </row>
    <row x={300} y={12} width={360} gap={14} justify="end">
      <rich name="txtHint" size={20} width={286} height={28} align="right" />
      <button name="btnInfo" src="common/btn_wenhao.png" scaleX={0.8} scaleY={0.8} />
    </row>
    <row name="boxGods" centerX={0} y={70} gap={8} closes>
      {[1, 2, 3, 4, 5].map(i => (
        <box name={`boxGod${i}`} width={124} height={196}>
          <picture name={`imgRare${i}`} x={0} y={0} width={124} height={150} />
          <box name={`boxFigure${i}`} x={0} y={0} width={124} height={144}>
            <figure name={`figure${i}`} x={0} y={0} width={124} height={138} size={0.4} action="stand" />
          </box>
          <text name={`txtGod${i}`} size={20} bold x={0} y={150} width={124} align="center" shrink />
          <stars name={`stars${i}`} x={16} y={178} />
        </box>
      ))}
    </row>
    <text name="txtAttrs" size={22} bold x={20} y={276} width={640} align="center" shrink />
  </box>,
);
