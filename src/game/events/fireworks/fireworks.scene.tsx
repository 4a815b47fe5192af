/*
 * Lays out the fireworks panel and the item that stands for a single tier. The panel places six of
 * these items, which `FireworksPanel` finds as `item0` to `item5`. Both classes reach their nodes
 * by name, so whoever renames a node here has to rename it there too.
 */
import { scene } from '#scene';
import { Backdrop, Priced, TimeLeft } from '../stage';

/**
 * The items stand in two rows of three, 220 apart: tier 4 gets x 10 + 1 * 220 = 230 and y 250.
 * `boxSky` has no size because it serves as an origin: it sits at x 336, the middle of the 672
 * wide page, and rockets are placed up to 260 to either side. The empty box at the end of the top
 * row balances the help button, which keeps the time near the middle.
 */
export default [
  scene(
    'nationday/FireworksItem',
    <box width={200} height={220}>
      <picture name="imgIcon" src="nationday_new/rocket.png" x={50} y={90} />
      <picture name="imgGet" src="cn/common/img_yilingqu.png" x={32} y={92} visible={false} />
      <dot name="imgRed" right={40} y={84} visible={false} />
      <row ground="pill" x={30} y={182} width={140}>
        <text name="txtScore" size={22} bold width={90} align="center" shrink />
      </row>
    </box>,
  ),
  scene(
    'nationday/FireworksPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="nationday_new/hlqd_img_bj.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <button name="btnHelp" src="common/btn_wenhao.png" />
          <TimeLeft />
          <box width={52} height={52} />
        </row>
        <box name="boxSky" x={336} y={240} width={0} height={0} />
        <box centerX={0} centerY={-70} width={660} height={480}>
          {[0, 1, 2, 3, 4, 5].map(tier => (
            <node type="nationday/FireworksItem" name={`item${tier}`} x={10 + (tier % 3) * 220} y={tier < 3 ? 0 : 250} />
          ))}
        </box>
        <row x={0} right={0} bottom={134} justify="between">
          <row ground="pill" gap={8}>
            <text text="已燃放" size={22} />
            <text name="txtMakeCnt" size={26} bold color="#ffe27a" width={90} align="center" shrink />
          </row>
          <row gap={4}>
            <text
              name="txtDesc"
              text="燃放说明"
              size={22}
              bold
              outlined
              underline
              color="#ffe27a"
              width={140}
              align="center"
              shrink
            />
          </row>
          <row name="itemBg" ground="pill" gap={8} mouseEnabled>
            <picture name="iconItem" width={38} height={38} />
            <text name="txtCnt" size={24} bold width={110} align="center" shrink />
          </row>
        </row>
        <row x={0} right={0} bottom={0} gap={30} justify="center">
          <Priced name="btnOne" label="燃放一次" icon="iconCallOne" count="txtCostOne" />
          <Priced name="btnTen" label="燃放十次" icon="iconCallTen" count="txtCostTen" />
        </row>
      </box>
    </page>,
  ),
];
