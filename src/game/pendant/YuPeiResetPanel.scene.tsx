/*
 * Lays out the reset page as two boxes over the same area: one for the time before a choice, one
 * for the terms of a reset. The second starts hidden, and YuPeiResetPanel shows one and hides the
 * other, since both together would overlap. Icon, name, levels and returned materials are blank
 * here; the panel fills them in from the chosen pendant and the server's answer.
 */
import { scene } from '#scene';

export default scene(
  'smithy/peishi/YuPeiResetPanel',
  <page on="sheet" width={660} height={1000}>
    <box fill>
      <column name="boxNull" fill justify="center" gap={24}>
        <picture src="smithy/stand.png" width={360} height={300}>
          <button name="addBackHero" src="grid/cm_icon_jia.png" centerX={0} y={84} width={96} height={96} />
        </picture>
        <text text="选择一枚已强化的佩玉" kind="note" />
      </column>
      <column name="boxReset" fill gap={18} visible={false}>
        <picture src="smithy/stand.png" width={360} height={300}>
          <picture name="imgIcon" centerX={0} y={60} width={140} height={140} />
        </picture>
        <text name="txtName" kind="heading" width={500} align="center" shrink />
        <row gap={20} height={44}>
          <text name="nowLV" bold width={120} align="right" />
          <picture src="ui/toward.png" width={44} height={32} />
          <text name="backLV" bold width={120} />
        </row>
        <heading text="返还材料" />
        <rewards name="rewards" width={640} size={110} align="center" />
        <box fill />
        <row gap={10}>
          <picture name="costIcon" width={44} height={44} />
          <text name="txtMoney" bold sample="1000" />
        </row>
        <row gap={24}>
          <button name="btnCancelBack" label="取消" kind="wood" width={240} />
          <button name="btnReset" kind="red" label="重置" width={320} />
        </row>
      </column>
    </box>
  </page>,
);
