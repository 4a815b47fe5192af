/*
 * Lays out the flower page: the lady on her steps, the bar with four boxes, the records and the
 * two gift buttons. The panel's code finds the parts by name, among them box1 to box4 and state1
 * to state4, so renaming one breaks it there. The bouquet begins hidden and stands at y 262, the
 * height to which the panel flies it.
 */
import { scene } from '#scene';
import { Backdrop, Priced, TimeLeft } from '../stage';

/**
 * The panel sets the width of jindu from its own barWidth, which has to equal this, or a full bar
 * would miss the last box.
 */
const BAR = 470;
/** The middle of each box on the bar. */
const ends = [1, 2, 3, 4].map(part => (BAR / 4) * part);

/**
 * Later elements cover earlier ones, so the track comes first, then its filling, then the boxes.
 * The bar starts at x 96, hence the 96 in each box's place: the first end is 117.5, which puts
 * box1 at 96 + 117.5 - 62 = 151.5. The list leaves 180 free at the right, where the 150 wide
 * record button stands 14 from the edge.
 */
export default scene(
  'nationday/NDPresentflowersPanel',
  <page width={672} height={900}>
    <box fill>
      <Backdrop src="nationday_new/hlqd_bg_lhqf.jpg" />
      <row x={0} right={0} y={0} justify="between">
        <row gap={10}>
          <button name="btnRule" src="common/btn_wenhao.png" />
          <button name="btnReward" src="summon/wheel/rare.png" />
        </row>
        <TimeLeft />
        <row name="boxCnt" ground="pill" gap={8} mouseEnabled>
          <picture name="icon1" width={38} height={38} />
          <text name="txtCnt" size={24} bold width={80} align="center" shrink />
        </row>
      </row>
      <box centerX={0} centerY={-130} width={400} height={440}>
        <picture src="nationday_new/terrace.png" x={10} y={360} />
        <figure name="lady" x={50} y={0} width={300} height={404} size={1.15} shadow={false} />
        <picture name="bouquet" src="nationday_new/bouquet.png" x={250} y={262} visible={false} />
        <box name="lihua" x={200} y={250} width={0} height={0} />
      </box>
      <box centerX={0} bottom={288} width={600} height={104}>
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={600} height={104} />
        <text name="txtJinDu" x={6} y={60} width={92} align="center" size={20} bold shrink />
        <picture src="nationday_new/heart.png" x={22} y={6} />
        <picture src="ui/track-red.png" sizeGrid="0,12,0,12" x={96} y={68} width={BAR} height={22} />
        <picture name="jindu" src="ui/track-red$bar.png" sizeGrid="0,10,0,10" x={96} y={68} width={BAR} height={22} />
        {ends.map((end, i) => (
          <picture name={`box${i + 1}`} src="nationday_new/box01.png" x={96 + end - 62} y={4}>
            <dot name={`state${i + 1}`} />
          </picture>
        ))}
      </box>
      <box x={0} right={0} bottom={124} height={150}>
        <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} right={0} y={0} bottom={0} />
        <scroll name="list" x={24} right={180} y={14} bottom={18} empty="暂无记录" />
        <button name="btnRecord" small kind="wood" right={14} y={14} width={150}>
          <text name="recordText" text="全部记录" size={24} bold x={8} y={14} width={134} align="center" shrink />
        </button>
      </box>
      <row x={0} right={0} bottom={0} gap={30} justify="center">
        <Priced name="btnOnce" label="赠花一朵" icon="icon2" count="txtOnce" />
        <Priced name="btnTen" label="赠花十朵" icon="icon3" count="txtTen" />
      </row>
    </box>
  </page>,
);
