/*
 * Lays out ten numbered result boxes in a grid, with the ticket count and the buttons to close or
 * pray again below.
 */
import { scene } from '#scene';

/**
 * Five boxes of 124 with gaps of 6 take 644 of the 650. Two rows of 192 with a gap of 14 take 398,
 * and the code sets these heights and offsets by hand, so change both together. Each box holds an
 * icon and a figure, since a result may be an item or a god.
 */
export default scene(
  'god/GodGetItemSuccessPanel',
  <dialog title="祈愿所得" width={700} gap={18}>
    <box name="boxResults" width={650} mouseEnabled>
      <grid columns={5} gap={6} rowGap={14} name="gridResults">
        {Array.from({ length: 10 }, (_, i) => i + 1).map(i => (
          <box name={`box${i}`} width={124} height={192}>
            <picture src="god/niche2.png" x={0} y={0} width={124} height={136} />
            <box name={`boxGlow${i}`} x={0} y={0} width={124} height={130} />
            <picture name={`imgIcon${i}`} x={17} y={20} width={90} height={90} />
            <figure name={`figure${i}`} x={12} y={0} width={100} height={122} size={0.36} action="stand" />
            <text name={`txtCnt${i}`} size={20} bold outlined x={0} y={108} width={116} align="right" />
            <text name={`txtName${i}`} size={20} bold x={0} y={140} width={124} lines={2} align="center" shrink />
          </box>
        ))}
      </grid>
    </box>
    <row gap={10}>
      <picture name="imgTicket" width={44} height={44} />
      <text name="txtTickets" size={24} bold width={130} />
      <button name="btnAdd" src="ui/plus.png" />
    </row>
    <row gap={24}>
      <button name="btnOk" kind="wood" label="关闭" width={240} />
      <button name="btnAgain" kind="red" label="祈愿10次" width={260} />
    </row>
  </dialog>,
);
