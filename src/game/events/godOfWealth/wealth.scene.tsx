/*
 * Lays out the god-of-wealth screens as a list of scenes, each under the path by which it is
 * looked up. They build on one another: Exchange is registered small as CsTaskGrid and big as
 * CsTaskBigGrid, CsTaskItem sets one big and six small ones on a page, and CaishenTaskPanel puts
 * two such pages side by side. The name of a part is its handle in code, as btnTab is reached
 * through ui.btnTab, so a name cannot be changed here alone.
 */
import { scene } from '#scene';
import { Backdrop } from '../stage';

/**
 * Width of one exchange page and of the window that clips the pages, and also the x of page1, so
 * the second page starts just outside the view. Three small rewards fit across: they start at 8,
 * 210 and 412, and the last ends at 412 + 180 = 592, which leaves 8 on the right as on the left.
 */
const WIDE = 600;
/**
 * Height of a page and of its window. The lower row starts at 436 and is 180 high, so it ends
 * exactly at 616; a taller plate or a lower row would be cut off by the clip.
 */
const HIGH = 616;

/** What one of the lesser rewards costs stands on its button, or where the button will be. */
const Exchange = ({ big = false }: { big?: boolean }) => (
  <box width={big ? 230 : 180} height={big ? 250 : 180}>
    <picture src={big ? 'caishen/grand.png' : 'caishen/plate.png'} x={0} y={0} />
    <picture name="imgFlag" src="caishen/flag.png" x={-12} y={-10} visible={big} />
    <cell name="grid" x={big ? 45 : 40} y={big ? 28 : 8} scaleX={big ? 1.28 : 0.92} scaleY={big ? 1.28 : 0.92} />
    <row name="box" ground="pill" x={big ? 45 : 20} y={big ? 186 : 122} width={140} height={44} gap={4} padding={[4, 10, 4, 10]}>
      <picture name="icon1" width={30} height={30} />
      <text name="txtNeed1" size={22} bold width={70} align="center" shrink />
    </row>
    <button name="btnGet" kind="jade" small x={big ? 40 : 15} y={big ? 178 : 114} width={150}>
      <picture name="icon2" x={18} y={13} width={34} height={34} />
      <text name="txtNeed2" size={24} bold x={big ? 10 : 54} y={15} width={big ? 130 : 80} align="center" shrink />
    </button>
  </box>
);

/**
 * A nested node finds its scene by type, so those strings must match the paths given to scene
 * here. Places 1 to 6 fill two rows of three: place 5 gets x = 8 + (4 % 3) * 202 = 210 and y =
 * 436. The big one, 230 wide at 185, sits in the middle of the 600. boxExchange and boxTasks cover
 * the same area under the tabs, so with both visible one would be drawn over the other.
 */
export default [
  scene(
    'yuying/caishen/CaishenMainPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="caishen/temple.jpg" />
        <box name="boxAnim" centerX={0} centerY={-70} width={0} height={0} />
        <picture src="caishen/table.png" centerX={0} centerY={176} />
        <box centerX={0} centerY={190} width={110} height={110}>
          <picture src="grid/image_gridBg0.png" x={0} y={0} />
          <cell name="grid" x={0} y={0} />
          <picture name="imgAdd" src="longyu/plus.png" x={25} y={25} />
          <box name="boxGlow" x={55} y={53} width={0} height={0} />
        </box>
        <row ground="pill" centerX={0} bottom={116}>
          <text name="txtTime" size={26} bold width={380} align="center" color="#ffe27a" shrink />
        </row>
        <button name="btnRewardPre" kind="wood" label="奖励预览" width={300} centerX={0} bottom={0} />
      </box>
    </page>,
  ),

  scene(
    'yuying/caishen/CaishenSelectPanel',
    <dialog title="选择祈愿道具">
      <list name="list" width={574} columns={4} rows={3} gap={6}>
        <box width={138} height={146}>
          <cell name="grid" x={14} y={4} />
          <text name="txtNeed" x={0} y={116} width={138} size={20} align="center" stroke={0} shrink />
        </box>
      </list>
      <text name="txtCnt" size={26} bold width={574} align="center" shrink />
      <button name="btnChoose" kind="red" label="供奉" width={260} />
    </dialog>,
  ),

  scene(
    'yuying/caishen/CaishenRewardPanel',
    <dialog title="奖励预览">
      <list name="list" width={600} rows={4} gap={8}>
        <column ground="row" width={600} height={176} align="start" gap={6} padding={[10, 16, 14, 18]}>
          <text name="txtDay" bold width={560} shrink />
          <list name="items" horizontal width={560} height={114} gap={8}>
            <box width={110} height={114}>
              <cell name="grid" x={0} y={4} />
            </box>
          </list>
        </column>
      </list>
    </dialog>,
  ),

  scene('yuying/caishen/CsTaskGrid', <Exchange />),
  scene('yuying/caishen/CsTaskBigGrid', <Exchange big />),
  scene(
    'yuying/caishen/CsTaskItem',
    <box width={WIDE} height={HIGH}>
      <node type="yuying/caishen/CsTaskBigGrid" name="grid7" x={185} y={0} />
      {[1, 2, 3, 4, 5, 6].map(place => (
        <node type="yuying/caishen/CsTaskGrid" name={`grid${place}`} x={8 + ((place - 1) % 3) * 202} y={place > 3 ? 436 : 252} />
      ))}
    </box>,
  ),

  scene(
    'yuying/caishen/CaishenTaskPanel',
    <page width={672} height={900}>
      <box fill>
        <Backdrop src="caishen/court.jpg" />
        <row x={0} right={0} y={0} justify="between">
          <button name="btnWenhao" src="common/btn_wenhao.png" />
          <row ground="pill">
            <text name="txtTime" size={22} width={260} align="center" color="#ffe27a" shrink />
          </row>
          <row ground="pill" gap={8}>
            <picture name="icon" width={38} height={38} />
            <text name="txtNum" size={24} bold width={80} align="center" shrink />
          </row>
        </row>
        <tabs name="btnTab" kind="subtab" labels="任务,兑换" centerX={0} y={74} width={400} />
        <box name="boxExchange" x={0} right={0} y={140} bottom={0}>
          <box centerX={0} centerY={-24} width={WIDE} height={HIGH} clip>
            <node type="yuying/caishen/CsTaskItem" name="page0" x={0} y={0} />
            <node type="yuying/caishen/CsTaskItem" name="page1" x={WIDE} y={0} />
          </box>
          <button name="btnPer" src="ui/left.png" x={-14} centerY={-208} />
          <button name="btnNext" src="ui/right.png" right={-14} centerY={-208} />
          <box name="boxDots" centerX={0} centerY={324} width={0} height={30} />
        </box>
        <box name="boxTasks" x={0} right={0} y={140} bottom={0}>
          <scroll name="panelTasks" x={0} right={0} y={0} bottom={0} empty="暂无任务">
            <template name="itemTask">
              <row ground="row" width={672} height={126} gap={14} padding={[10, 18, 14, 20]} layer="ItemBg">
                <column fill align="start" gap={6} layer="ItemText">
                  <text name="txtDesc" bold width={340} shrink />
                  <text name="txtProgress" width={340} shrink />
                </column>
                <rewards name="rewards" width={96} height={90} layer="ItemRewards" />
                <box width={136} height={76} layer="ItemButton">
                  <button name="btnGo" kind="wood" small label="前往" x={0} y={6} width={136} />
                  <picture name="imgGeted" src="cn/common/img_yilingqu.png" x={0} y={0} />
                </box>
              </row>
            </template>
          </scroll>
        </box>
      </box>
    </page>,
  ),
];
