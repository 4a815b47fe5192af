/*
 * Lays out the mailbox: two tabs, a scrolling list and the two buttons for all mails at once.
 * MailPanel.ts takes a tab's index plus 1 as the kind of mail, so the order of the labels matters.
 * The layer names in the template must match the keys of its drawing functions. Picture and head
 * share one square, since a row shows the one for system mails and the other for players' mails.
 */
import { scene } from '#scene';

export default scene(
  'mail/MailPanel',
  <dialog title="邮件">
    <tabs name="btnSelect" labels="系统邮件,玩家邮件" dots="redSystem,redPlayer" />
    <scroll name="panelMails" height={720} empty="暂无邮件">
      <template name="itemMail">
        <picture name="imgBg" src="mail/img_weidu.png" sizeGrid="24,24,28,24" width={576} height={112} layer="ItemBg">
          <row x={18} y={12} width={540} height={84} gap={16}>
            <box width={84} height={84}>
              <picture name="imgSystem" src="mail/img_xitong.png" width={80} height={80} layer="ItemIcon" />
              <head name="head" scaleX={0.8} scaleY={0.8} layer="ItemHead" />
            </box>
            <column align="start" gap={4} fill layer="ItemText">
              <text name="txtName" bold width={344} shrink sample="主公" />
              <row gap={16}>
                <text name="txtDate" kind="note" sample="2026-12-31" />
                <text name="txtLingqu" kind="note" text="已领取" />
              </row>
            </column>
            <picture name="imgBox" src="mail/gift.png" width={64} height={64} layer="ItemIcon" />
          </row>
          <dot name="imgRed" layer="ItemRed" />
        </picture>
      </template>
    </scroll>
    <actions>
      <button name="btnDelete" kind="wood" label="一键删除" />
      <button name="btnAutoGet" kind="jade" label="一键领取" />
    </actions>
  </dialog>,
);
