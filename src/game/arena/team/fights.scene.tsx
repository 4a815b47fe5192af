/*
 * Lays out the report of a team fight as a list of duels, in which each row sets the two sides
 * left and right of a column with a caption and a replay button.
 */
import { scene } from '#scene';
import { DuelSide } from '../duel';

/**
 * The dialog's 724 less 32 of padding on either side, so a row fills the inner width exactly;
 * change them together.
 */
const WIDE = 660;

export default scene(
  'jingji/team/JJTeamFightDetailPanel',
  <dialog title="对战详情" width={724} padding={[64, 32, 36, 32]}>
    <list name="list" rows={3} gap={10} empty="暂无战报">
      <row ground="row" width={WIDE} height={286} gap={6} padding={[10, 10, 14, 10]}>
        <DuelSide side={1} />
        <column gap={14} width={104}>
          <text name="txtChang" size={24} bold width={104} align="center" sample="队伍1" shrink />
          <text text="VS" kind="title" color="red" />
          <button name="btnVideo" small kind="wood" label="回放" width={100} />
        </column>
        <DuelSide side={2} />
      </row>
    </list>
  </dialog>,
);
