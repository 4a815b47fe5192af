/*
 * Lays out the settings: account and server with a button to copy, boxes for sound and chat,
 * buttons for notice, support and change of account, and the privacy policy. The labels of the
 * boxes are worded as turning off, blocking or hiding, so a tick on "关闭音乐" means that there is no
 * music. The code that fills the boxes has to turn the two sound switches round for this.
 */
import { scene } from '#scene';

export default scene(
  'roleInfo/GameSetPanel',
  <dialog title="设置" gap={18}>
    <row ground="inset" gap={12}>
      <column fill align="start" gap={4}>
        <text name="txtAccount" bold shrink sample="ID:1-100001" />
        <text name="txtServer" kind="note" shrink sample="区服:" />
      </column>
      <button name="btnCopy" small kind="jade" label="复制" width={120} />
    </row>
    <heading text="声音" />
    <row justify="around">
      <check name="ckbMusic" label="关闭音乐" width={240} />
      <check name="ckbSound" label="关闭音效" width={240} />
    </row>
    <heading text="聊天" />
    <grid columns={2} rowGap={20} gap={60}>
      <check name="ckbWorldChat" label="屏蔽世界聊天" width={240} />
      <check name="ckbGuildChat" label="屏蔽联盟聊天" width={240} />
      <check name="ckbKuafuChat" label="屏蔽跨服聊天" width={240} />
      <check name="ckbTeamInfo" label="屏蔽招募信息" width={240} />
      <check name="ckbVip" label="隐藏VIP" width={240} />
    </grid>
    <line />
    <row name="boxButtons" width={576} justify="between">
      <button name="btnNotice" kind="wood" label="公告" width={180} />
      <button name="btnKefu" kind="wood" label="客服" width={180} />
      <button name="btnExit" kind="wood" label="切换账号" width={180} />
    </row>
    <text name="txtPrivate" text="《隐私协议》" color="red" underline />
  </dialog>,
);
