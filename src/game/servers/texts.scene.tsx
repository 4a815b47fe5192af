/*
 * Lays out five dialogs for long texts on one shared frame. `Reading` gives them a scroll area
 * named `panel` around the rich text `txtContent`, the names by which `write` fills them. What a
 * scene puts inside the tag, such as links or buttons, goes below the text.
 */
import { scene } from '#scene';
import type { Elements } from '../../../tools/scene/elements';

/**
 * `height` and `empty` go to the scroll area; the other properties pass to the dialog and, spread
 * last, override its defaults.
 */
type Props = Elements['dialog'] & { height?: number; empty?: string };

/** A dialog with a long text. */
const Reading = ({ height = 640, empty = '暂无内容', children, ...props }: Props) => (
  <dialog name="box" padding={[60, 36, 40, 36]} {...props}>
    <column ground="inset">
      <scroll name="panel" height={height} empty={empty}>
        <rich name="txtContent" leading={10} />
      </scroll>
    </column>
    {children}
  </dialog>
);

export default [
  scene('server/ServerNoticePanel', <Reading title="公告" empty="暂无公告" />),
  scene('server/ServerAgePanel', <Reading title="适龄提示" />),
  scene('server/ServerYinsiPanel', <Reading title="用户协议" />),

  scene(
    'server/ReadMePanel',
    <Reading title="温馨提示" close={false} height={420}>
      <row gap={40}>
        <text name="txtUser" text="《用户协议》" color="blue" underline />
        <text name="txtPrivate" text="《隐私协议》" color="blue" underline />
      </row>
      <actions>
        <button name="btnRefuse" kind="wood" label="拒绝" />
        <button name="btnAgree" label="同意" />
      </actions>
    </Reading>,
  ),

  scene(
    'server/OldRoleNoticePanel',
    <Reading title="首测玩家须知" height={360}>
      <button name="btnConfirm" label="确认" />
    </Reading>,
  ),
];
