/*
 * Lays out the recast tab, with the present rune beside the result, the count towards a lucky
 * cast, the costs and the buttons. Both halves come from one component, whose name suffix keeps
 * their nodes apart. FuWenResetPanel looks these names up and decides what is visible, so the two
 * must change together.
 */
import { scene } from '#scene';

/**
 * The suffix "New" gives attrsNew and skillNew0 to skillNew2. Only that half gets the randomNew
 * pictures, which stand in the skill places until there is a result. Their x of 0, 88 and 176 is
 * replaced when the panel shows them.
 */
const Side = ({ name, title }: { name: string; title: string }) => (
  <column ground="inset" width={280} height={304} gap={4} padding={[8, 6, 8, 6]}>
    <text text={title} bold />
    <attrs name={`attrs${name}`} count={3} size={22} width={258} />
    <box name={`boxSkills${name}`} width={264} height={116}>
      {name === 'New' &&
        [0, 1, 2].map(i => (
          <picture
            name={`random${name}${i}`}
            src="fuwen/random.png"
            x={88 * i}
            y={0}
            scaleX={0.92}
            scaleY={0.92}
            visible={false}
          />
        ))}
      {[0, 1, 2].map(i => (
        <skill name={`skill${name}${i}`} x={88 * i} y={0} scaleX={0.92} scaleY={0.92} />
      ))}
    </box>
  </column>
);

/**
 * The save button starts hidden, since there is nothing to save before an answer brings a result
 * with attributes.
 */
export default scene(
  'fuwen/FuWenResetPanel',
  <page on="dialog" width={576} height={520}>
    <column fill justify="between">
      <row gap={16}>
        <Side name="Now" title="当前" />
        <Side name="New" title="重铸结果" />
      </row>
      <row width={576} gap={10}>
        <column name="isNeed" gap={2} width={418} align="start">
          <text name="txtCount" size={20} width={418} shrink sample="再重铸10次触发幸运重铸" />
          <box width={418} height={26}>
            <progress name="barCount" kind="gold" width={418} />
            <text name="txtProgress" size={20} bold outlined width={200} align="center" sample="10/10" />
          </box>
        </column>
        <box fill />
        <text name="txtSkillPre" text="技能" size={22} underline color="blue" width={70} align="center" mouseEnabled shrink />
        <button name="btnRule" src="common/btn_wenhao.png" />
      </row>
      <costs name="cost" width={560} />
      <box width={576} height={80}>
        <row closes centerX={0} gap={24}>
          <button name="btnSave" kind="jade" label="保存" width={260} visible={false} />
          <button name="btnRefresh" kind="red" label="重铸" width={260} />
        </row>
      </box>
    </column>
  </page>,
);
