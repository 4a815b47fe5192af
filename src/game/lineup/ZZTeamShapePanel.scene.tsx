import { scene } from '#scene';

/** A troop type; the last one is all of them. */
const Filter = ({ index }: { index: number }) => <button name={`type${index}`} src={`common/icon_type${index}_nornal.png`} />;

const Hint = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <row name={name} gap={2} width={134}>
    <picture src={`zhengzhan/${icon}.png`} />
    <text text={text} size={20} width={104} shrink />
  </row>
);

const Star = ({ index }: { index: number }) => (
  <row gap={10} width={620}>
    <picture name={`star${index}`} src="common/icon_xingxingweixuan.png" width={28} height={28} />
    <text name={`starDesc${index}`} size={22} width={580} shrink />
  </row>
);

export default scene(
  'zhengzhan/ZZTeamShapePanel',
  <fullscreen title="布阵" padding={0} gap={0}>
    <box width={720} height={600}>
      <picture src="zhengzhan/field.jpg" x={0} y={0} />
      <node type="zhengzhan/LineUpField" name="field" x={0} y={0} />
      <row name="spSceneName" ground="plate" x={250} y={18} width={220} height={52}>
        <text name="txtSceneName" size={24} bold width={180} align="center" shrink />
      </row>
      <row ground="pill" centerX={0} y={556} width={300} height={38} gap={8} padding={[0, 10, 0, 10]}>
        <Hint name="imgNote1" icon="hint_tap" text="点击下阵" />
        <Hint name="imgNote2" icon="hint_drag" text="拖动换位" />
      </row>
    </box>
    <column ground="sheet" fill gap={12} padding={[20, 22, 18, 22]}>
      <row justify="between">
        <row name="btnSubTab" gap={10}>
          {[0, 1, 2, 3, 4].map(index => (
            <Filter index={index} />
          ))}
        </row>
        <check name="rbtnSkip" label="跳过战斗" />
      </row>
      <box name="boxList" fill>
        <column name="spStar" ground="plate" x={0} y={0} width={676} height={108} gap={2} align="start">
          {[1, 2, 3].map(index => (
            <Star index={index} />
          ))}
        </column>
        <text name="spOpNote" x={0} y={0} width={676} height={30} align="center" color="soft" size={22} shrink />
        <scroll name="scroll" fill empty="暂无武将" />
      </box>
      <row gap={14}>
        <button name="btnChangePet" kind="wood" label="仙灵" fill />
        <button name="btnYijianShangzhen" kind="jade" label="一键布阵" fill />
        <box fill height={76}>
          <button name="btnNextTeam" label="下一队" fill />
          <button name="btnSave" label="保存" fill />
          <button name="btnChallange" label="挑战" fill />
        </box>
      </row>
    </column>
    <box name="spTeam3" x={150} y={-74} width={420} height={54}>
      <tabs name="btnTeam" kind="subtab" labels="第1队,第2队,第3队" width={420} />
    </box>
    <button name="btnChangeTeam" small kind="wood" label="顺序" right={12} y={-80} width={110} />
  </fullscreen>,
);
