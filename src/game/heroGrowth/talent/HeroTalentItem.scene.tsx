/*
 * Lays out one row of talents: three options side by side, and below them a strip with either the
 * description or the lock. The strip's two rows fill the same box, so the code has to show one and
 * hide the other.
 */
import { scene } from '#scene';

/**
 * The number becomes part of each name, so option 2 has frame2, btn2 and txtName2, which the class
 * looks up the same way. The button covers the place of the name, so only one of them may be
 * visible.
 */
const Option = ({ at }: { at: number }) => (
  <box width={180} height={164}>
    <box name={`frame${at}`} x={40} y={0} width={100} height={100} mouseEnabled>
      <picture name={`imgSkill${at}`} x={6} y={6} width={88} height={88} />
      <picture name={`imgFrame${at}`} src="talent/frame_kuang02.png" x={0} y={0} />
      <picture name={`imgLv${at}`} src="ui/pill.png" sizeGrid="0,14,0,14" x={60} y={-8} width={48} height={32}>
        <text name={`txtLv${at}`} size={22} bold color="cream" centerX={0} centerY={0} width={44} align="center" />
      </picture>
    </box>
    <text name={`txtName${at}`} size={22} bold stroke={0} x={0} y={112} width={180} align="center" shrink color="text" />
    <button name={`btn${at}`} kind="jade" small label="激活" x={25} y={102} width={130}>
      <dot name={`red${at}`} visible={false} />
    </button>
  </box>
);

export default scene(
  'heroSystem/talent/HeroTalentItem',
  <column ground="row" width={600} height={272} gap={8} padding={[18, 16, 14, 16]}>
    <row>
      <Option at={1} />
      <Option at={2} />
      <Option at={3} />
    </row>
    <box ground="inset" width={568} height={66} padding={0}>
      <row name="boxText" fill gap={12} padding={[0, 14, 0, 14]}>
        <text name="txtName" bold width={130} shrink />
        <text name="txtDesc" size={22} color="soft" fill shrink />
      </row>
      <row name="boxLock" fill gap={12} justify="center" mouseEnabled>
        <picture src="talent/lock.png" />
        <text name="txtLock" bold width={180} shrink sample="武将12星解锁" />
      </row>
    </box>
  </column>,
);
