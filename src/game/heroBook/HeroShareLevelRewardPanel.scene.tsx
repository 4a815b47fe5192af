/*
 * Lays out six visible rows, each with a level, two attribute lines, two rewards and a mark; the
 * two texts of the mark lie on the same spot, so the panel's draw must show just one of them.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/HeroShareLevelRewardPanel',
  <dialog title="共鸣奖励">
    <list name="listPanel" width={600} rows={6} gap={10} empty="暂无奖励">
      <row ground="row" height={124} gap={14}>
        <column gap={2} width={70}>
          <text name="txtLv" size={34} bold width={70} align="center" shrink sample="100" />
          <text text="级" kind="note" />
        </column>
        <attrs name="attrs" count={2} size={22} fill />
        <rewards name="rewards" count={2} size={80} align="right" />
        <box width={84} height={40}>
          <text name="imgNotGet" text="未达成" kind="note" width={84} align="center" centerY={0} shrink />
          <text name="imgGet" text="已达成" color="jade" size={22} bold width={84} align="center" centerY={0} shrink />
        </box>
      </row>
    </list>
  </dialog>,
);
