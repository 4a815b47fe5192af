/*
 * Lays out the tab with a rune's attributes, skills, power and buttons. The skills start at x 40,
 * 220 and 400. Both button rows share one box and lie in the same place, which works because
 * `FuWenDesPanel` shows either the pair for a worn rune or the pair for a loose one.
 */
import { scene } from '#scene';
import { RuneAttrs } from './parts';

export default scene(
  'fuwen/FuWenDesPanel',
  <page on="dialog" width={576} height={520}>
    <column fill justify="between">
      <RuneAttrs />
      <box name="boxSkills" width={540} height={120}>
        {[0, 1, 2].map(i => (
          <skill name={`skill${i}`} x={40 + 180 * i} y={0} />
        ))}
      </box>
      <power name="txtPower" size={28} width={160} />
      <box width={576} height={80}>
        <row width={576} gap={24}>
          <button name="btnOff" kind="wood" label="卸下" fill />
          <button name="btnChange" kind="red" label="更换" fill />
        </row>
        <row width={576} gap={24}>
          <button name="btnResolve" kind="wood" label="分解" fill />
          <button name="btnDress" kind="red" label="镶嵌" fill />
        </row>
      </box>
    </column>
  </page>,
);
