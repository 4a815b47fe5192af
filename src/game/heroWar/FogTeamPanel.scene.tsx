/*
 * Lays out the line-up editor: the field, and below it a sheet with filters, hero list and
 * buttons. `FogTeamPanel` reaches the parts by their names here, so both must change together.
 */
import { scene } from '#scene';
import { Field } from '../lineup/parts';

export default scene(
  'fog/FogTeamPanel',
  <fullscreen title="布阵" padding={0} gap={0}>
    <Field />
    <column ground="sheet" fill gap={12} padding={[20, 22, 18, 22]}>
      <row justify="between">
        <filters name="camps" by="camp" all />
        <check name="rbtnSkip" label="跳过战斗" />
      </row>
      <scroll name="scroll" fill empty="暂无武将" />
      <row gap={14}>
        <button name="btnKeZhi" kind="wood" label="克制" width={200} />
        <button name="btnChallange" label="挑战" fill />
      </row>
    </column>
  </fullscreen>,
);
