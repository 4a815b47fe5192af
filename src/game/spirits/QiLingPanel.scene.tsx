/*
 * Lays out the full screen for the spirits in a hero's gear: the hero on top, the piece over an
 * altar with arrows at both sides, three slots beneath it, and a sheet with attributes and two
 * buttons.
 */
import { scene } from '#scene';

/**
 * The slots are named gridBox1 to gridBox3, and the panel builds the same names from its own
 * places, so both must change together. The text txtNone lies over the attributes in one box; the
 * panel shows it only when there are none. The piece has a stand around it, so it can be moved
 * without shifting the altar or the arrows.
 */
export default scene(
  'heroSystem/qiling/QiLingPanel',
  <fullscreen title="器灵" help="btnHelp" menu src="qiling/shrine.jpg" gap={0} padding={[20, 24, 24, 24]}>
    <column fill gap={16}>
      <row width={672} gap={14}>
        <cell name="cellHero" scaleX={0.8} scaleY={0.8} />
        <text name="txtHero" kind="heading" outlined width={300} shrink sample="武将" />
      </row>
      <box name="boxShrine" fill>
        <picture src="qiling/halo.png" centerX={0} centerY={-60} />
        <picture src="qiling/altar.png" centerX={0} centerY={96} />
        <box name="boxStand" centerX={0} centerY={-70} width={220} height={240}>
          <box name="boxEquip" x={0} y={0} width={220} height={220}>
            <picture name="imgEquip" x={30} y={10} width={160} height={160} />
            <text name="txtEquip" kind="heading" outlined x={-60} y={176} width={340} align="center" shrink />
          </box>
        </box>
        <button name="btnLeft" src="ui/left.png" x={24} centerY={-70} />
        <button name="btnRight" src="ui/right.png" right={24} centerY={-70} />
        <row centerX={0} bottom={0} width={672} height={176} justify="around" gap={0}>
          {[1, 2, 3].map(i => (
            <node type="heroSystem/qiling/QiLingBoxItem" name={`gridBox${i}`} />
          ))}
        </row>
      </box>
      <column ground="paper" width={672} gap={14}>
        <box width={620} height={44}>
          <attrs name="attrs" width={620} columns={3} count={3} x={0} y={0} />
          <text name="txtNone" text="尚未镶嵌器灵" color="soft" centerX={0} centerY={0} />
        </box>
        <row gap={24}>
          <button name="btnChange" kind="jade" label="更换器灵" width={260} />
          <button name="btnLing" label="器灵升级" width={260} />
        </row>
      </column>
    </column>
  </fullscreen>,
);
