/*
 * Lays out the windows that the panels of this folder fill. A panel finds its scene by the path it
 * gives to `view`, and its parts by their names through `this.ui`, so a path or name changed here
 * must be changed in the panel too. The rows of a list are templates: their `layer` names match
 * the keys ItemHead, ItemText and ItemButton that the panels hand to rapidList, whose functions
 * receive the named parts. Texts and pictures written here are what stands there until the panel
 * sets its own.
 */
import { scene } from '#scene';

/**
 * The badge of a member's post, shared by the rows of FamilyDetailPanel and FamilyManageDialog.
 * Both panels take txtPost and imgPost out of their ItemText function and hand them to showBadge
 * together with the post, so both parts need these names and that layer. The picture and the text
 * have the same width of 92 as the box and share its place, so the badge takes up the same room in
 * a row whatever the post is.
 */
const Post = () => (
  <box width={92} height={40}>
    <picture name="imgPost" src="family/mp_mengzhu.png" width={92} height={36} layer="ItemText" />
    <text name="txtPost" size={20} bold width={92} align="center" sample="官员" layer="ItemText" />
  </box>
);

/**
 * A tool in boxManage; the four made with it leave `kind` out and so get 'wood'. btnApply is
 * written out beside them because it carries the dot redApply, and this takes no children. The
 * width is tight: five buttons of 110 and four gaps of 8 make 582, while the plate of 628 has 588
 * left after its padding of 20 on both sides. A sixth button would need 118 more, so the plate or
 * the buttons would have to change.
 */
const Way = ({ name, label, kind }: { name: string; label: string; kind?: 'jade' | 'red' }) => (
  <button name={name} small kind={kind ?? 'wood'} label={label} width={110} />
);

/**
 * Some values here are tied to the panels. The box of imgExp is 300 wide like FULL_BAR, and the
 * five banners must be those of FamilyLogoDialog, which looks up btnFlag1 to btnFlag5 and
 * imgChosen1 to imgChosen5 by number. Dots, btnImpeach and boxManage start hidden, so nothing
 * shows before the panel has decided. boxManage comes last in its dialog and is placed by `x` and
 * `bottom`, apart from the flow: 36 + 628 leaves 36 of the 700 on the right, which centres it.
 */
export default [
  scene(
    'family/FamilyDetailPanel',
    <dialog title="联盟成员" width={700} help="btnRule" gap={14}>
      <row gap={20}>
        <picture name="imgFlag" src="familyFlag/1.png" width={124} height={124} />
        <column fill align="start" gap={8}>
          <row gap={12}>
            <text name="txtUnion" kind="heading" width={216} shrink />
            <text name="txtLv" bold width={90} sample="LV.12" />
            <picture src="family/people.png" width={32} height={32} />
            <text name="txtCnt" width={90} sample="12/30" />
          </row>
          <row gap={10}>
            <text text="经验" kind="note" />
            <box width={300} height={28}>
              <bar name="imgExp" kind="gold" x={0} y={0} width={300} height={28} />
              <text name="txtExp" size={20} bold outlined stroke={3} width={300} align="center" shrink />
            </box>
          </row>
          <text name="txtNotice" kind="note" width={470} lines={2} shrink />
        </column>
      </row>
      <row ground="inset" gap={12} justify="between">
        <row gap={12}>
          <button name="btnSign" small kind="jade" label="签到" width={132}>
            <dot name="redSign" visible={false} />
          </button>
          <text name="txtSign" bold width={110} sample="23:59:59" />
        </row>
        <row gap={12}>
          <button name="btnImpeach" small kind="red" label="弹劾" width={120} visible={false} />
          <button name="btnLog" small kind="wood" label="日志" width={120} />
        </row>
      </row>
      <scroll name="panelMembers" height={560} empty="暂无成员" enter="below">
        <template name="itemMember">
          <row ground="row" height={116} gap={14} padding={[8, 18, 12, 14]} layer="ItemBg">
            <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />
            <column fill align="start" gap={6} layer="ItemText">
              <row gap={10}>
                <text name="txtName" bold width={180} shrink />
                <text name="txtServer" kind="note" width={90} shrink />
              </row>
              <row gap={4}>
                <picture src="roleInfo/prosperity.png" width={28} height={28} />
                <text name="txtPrestige" size={22} width={130} shrink />
              </row>
            </column>
            <column gap={6} align="end">
              <Post />
              <text name="txtOnline" kind="note" width={130} align="right" sample="12小时前" layer="ItemText" />
            </column>
          </row>
        </template>
      </scroll>
      <box width={616} height={72}>
        <button name="btnLeave" kind="wood" label="退出联盟" x={0} y={0} />
        <button name="btnManage" label="管理" right={0} y={0}>
          <dot name="redManage" visible={false} />
        </button>
      </box>
      <row
        name="boxManage"
        ground="plate"
        x={36}
        bottom={124}
        width={628}
        height={100}
        padding={[16, 20, 16, 20]}
        visible={false}
        mouseEnabled
      >
        <row gap={8}>
          <Way name="btnSetting" label="设置" />
          <Way name="btnMail" label="邮件" />
          <button name="btnApply" small kind="wood" label="审批" width={110}>
            <dot name="redApply" visible={false} />
          </button>
          <Way name="btnMembers" label="任免" />
          <Way name="btnRecruit" label="招募" />
        </row>
      </row>
    </dialog>,
  ),
  scene(
    'family/FamilyManageDialog',
    <dialog title="成员管理" width={690}>
      <scroll name="panelMembers" height={800} empty="暂无成员">
        <template name="itemMember">
          <row ground="row" height={176} gap={14} padding={[10, 18, 14, 14]} layer="ItemBg">
            <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />
            <column fill align="start" gap={10}>
              <row gap={10} width={470} justify="between">
                <text name="txtName" bold width={220} shrink layer="ItemText" />
                <text name="txtOnline" kind="note" width={120} align="right" sample="12小时前" layer="ItemText" />
                <Post />
              </row>
              <row gap={10} layer="ItemButton">
                <button name="btnAppoint" small kind="jade" label="任命官员" width={156} />
                <button name="btnHandOver" small kind="wood" label="转让会长" width={156} />
                <button name="btnExpel" small kind="wood" label="踢出" width={130} />
              </row>
            </column>
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'family/FamilyRecordDialog',
    <dialog title="联盟日志">
      <log name="panelLog" height={700} empty="暂无日志" />
    </dialog>,
  ),
  scene(
    'family/FamilyShenqingDialog',
    <dialog title="入盟申请" width={690}>
      <scroll name="panelApplications" height={640} empty="暂无申请">
        <template name="itemApplication">
          <row ground="row" height={116} gap={14} padding={[8, 18, 12, 14]} layer="ItemBg">
            <head name="head" scaleX={0.84} scaleY={0.84} layer="ItemHead" />
            <column fill align="start" gap={6} layer="ItemText">
              <text name="txtName" bold shrink />
              <row gap={4}>
                <picture src="roleInfo/prosperity.png" width={28} height={28} />
                <text name="txtPrestige" size={22} width={130} shrink />
              </row>
            </column>
            <row gap={10} layer="ItemButton">
              <button name="btnRefuse" small kind="wood" label="拒绝" width={110} />
              <button name="btnAccept" small kind="jade" label="同意" width={110} />
            </row>
          </row>
        </template>
      </scroll>
      <actions>
        <button name="btnRefuseAll" kind="wood" label="全部拒绝" />
      </actions>
    </dialog>,
  ),
  scene(
    'family/FamilyZhaomuDialog',
    <dialog title="招募成员">
      <input name="inputText" prompt="请输入你的招募信息" lines={4} maxChars={60} />
      <actions>
        <button name="btnSend" label="发布" />
      </actions>
    </dialog>,
  ),
  scene(
    'family/FamilyChangeDialog',
    <dialog title="联盟设置">
      <row gap={24}>
        <picture name="imgFlag" src="familyFlag/1.png" width={140} height={140} />
        <button name="btnFlag" small kind="wood" label="更换旗帜" width={170} />
      </row>
      <row gap={14} width={576}>
        <input name="inputName" prompt="    请输入联盟新名字" fill maxChars={7} />
        <button name="btnName" small kind="jade" label="改名" width={120} />
      </row>
      <input name="inputNotice" prompt="欢迎大家加入联盟，希望大家多多交流，踊跃完成联盟任务哦！" lines={4} maxChars={60} />
      <actions>
        <button name="btnDismiss" kind="wood" label="解散联盟" />
        <button name="btnNotice" label="保存公告" />
      </actions>
    </dialog>,
  ),
  scene(
    'family/FamilyLogoDialog',
    <dialog title="选择旗帜">
      <grid columns={3} gap={16}>
        {[1, 2, 3, 4, 5].map(banner => (
          <button name={`btnFlag${banner}`} src="family/frame.png" width={176} height={176}>
            <picture src={`familyFlag/${banner}.png`} centerX={0} centerY={-4} width={124} height={124} />
            <picture name={`imgChosen${banner}`} src="grid/image_gou.png" right={6} bottom={10} visible={false} />
          </button>
        ))}
      </grid>
    </dialog>,
  ),
];
