/*
 * Lays out the chat with its tabs, the list and the input row. Labels and dots stand in the order
 * of index2type in ChatPanel, so a new tab needs a change in both. The prayer row lies over the
 * foot of the list, which the panel shortens to make room, and txtNoInput shares its place with
 * the input row.
 */
import { scene } from '#scene';

export default scene(
  'chat/ChatPanel',
  <dialog title="聊天" width={716} padding={[58, 26, 34, 26]} gap={14}>
    <tabs name="btnType" labels="系统,世界,联盟,招募,跨服" dots="redSystem,redWorld,redFamily,redZhaomu,redKuafu" />
    <box width={664} height={829}>
      <row name="boxPray" ground="inset" x={0} bottom={0} width={664} height={87} gap={14} justify="between">
        <text text="我的祈愿" bold width={110} shrink />
        <slot name="prayGrid0" scaleX={0.6} scaleY={0.6} />
        <slot name="prayGrid1" scaleX={0.6} scaleY={0.6} />
        <column width={150} gap={4}>
          <progress name="barPray" kind="gold" width={140} />
          <text name="txtPray" kind="note" sample="3/10" />
        </column>
        <button name="btnPray" small label="祈愿" width={130} />
      </row>
      <scroll name="panelChat" x={0} y={0} width={664} height={829} empty="还没有人说话" />
    </box>
    <box width={664} height={70}>
      <row name="boxInput" x={0} y={0} width={664} height={70} gap={12}>
        <input name="txtInput" fill prompt="我也来说两句..." maxChars={60} />
        <button name="btnSend" small label="发送" width={140} />
      </row>
      <text name="txtNoInput" color="soft" />
    </box>
  </dialog>,
);
