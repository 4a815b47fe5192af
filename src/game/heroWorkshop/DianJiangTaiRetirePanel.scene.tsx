/*
 * Lays out the page for letting heroes go: ten slots in two rows of five for the chosen, the list
 * to choose from, and the buttons. The slots are called slot1 to slot10, names the panel's code
 * puts together from numbers. btnOnekey and btnCancel lie on the same spot, so one has to be
 * hidden whenever the other is visible.
 */
import { scene } from '#scene';

export default scene(
  'dianjiangtai/DianJiangTaiRetirePanel',
  <page on="paper" width={652} height={930}>
    <column fill gap={14}>
      <column ground="inset" width={652} padding={[12, 12, 12, 12]}>
        <grid columns={5} gap={16} rowGap={12}>
          {Array.from({ length: 10 }, (_, i) => i + 1).map(i => (
            <slot name={`slot${i}`} />
          ))}
        </grid>
      </column>
      <row width={640} justify="between">
        <text text="可遣散的武将" bold />
        <text name="txtCount" kind="note" width={120} align="right" />
      </row>
      <column ground="inset" width={652} fill padding={[8, 8, 8, 8]}>
        <scroll name="panelHeroes" width={632} fill empty="暂无可遣散的武将" />
      </column>
      <row gap={24}>
        <box width={240} height={74}>
          <button name="btnOnekey" kind="jade" label="一键选择" width={240} x={0} y={0} />
          <button name="btnCancel" kind="wood" label="取消" width={240} x={0} y={0} visible={false} />
        </box>
        <button name="btnRetire" kind="red" label="遣散" width={260} />
      </row>
    </column>
  </page>,
);
