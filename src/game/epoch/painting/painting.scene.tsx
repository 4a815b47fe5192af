/*
 * Lays out the wall, its dialogs and their rows as scenes that the classes open by path and fill
 * by node name. The node names are therefore shared with the code: renaming one here breaks the
 * panel that reads it. Bonuses and Framed are used by both the detail and the tips dialog. In
 * Bonuses the four layouts lie on top of each other at 0,0, and showBonuses() leaves at most one
 * visible; two columns of 260 and a gap of 20 fill the same 540 as a single text.
 */
import { scene } from '#scene';

/** So many bonuses, each in its place: one layout for each number of them. */
const Bonuses = () => (
  <box name="boxAttrs" width={540} height={84}>
    {[1, 2, 3, 4].map(count => (
      <grid name={`boxAttr${count}`} columns={count === 1 ? 1 : 2} gap={20} rowGap={4} x={0} y={0} width={540} height={84}>
        {Array.from({ length: count }, (_, i) => (
          <text
            name={`txtAttr${i + 1}`}
            size={24}
            bold
            color="jade"
            width={count === 1 ? 540 : 260}
            align="center"
            shrink
            sample="攻击+1%"
          />
        ))}
      </grid>
    ))}
  </box>
);

/**
 * The frame is 15 wide on each side: 15 + 220 + 15 = 250 and 15 + 290 + 15 = 320, so the picture
 * shows at the size it is drawn in. The name goes to the outer node, which is how the detail panel
 * can set the grey on imgIconBg while it loads the picture into imgIcon. The wall's rows use a
 * smaller frame of their own, with 13 around a picture of 190 by 250.
 */
const Framed = ({ name }: { name: string }) => (
  <picture name={name} src="painting/frame.png" width={250} height={320}>
    <picture name="imgIcon" x={15} y={15} width={220} height={290} />
  </picture>
);

/**
 * Some values here must agree with code elsewhere. The tabs and their four dots stand in the order
 * of the server's groups. The progress bar's width of 212 is the full length that
 * PaintingFengBeiItem scales from. boxAni sits at 125,160, the middle of the 250 by 320 frame,
 * because the brush effect is played at its origin. The hidden txtDesc in a wall row has to stay,
 * since the row's setData() writes to it.
 */
export default [
  scene(
    'painting/PaintingPanel',
    <fullscreen title="壁画" close="btnBack" help="btnHelp" padding={[0, 0, 0, 0]}>
      <folder
        name="boxButton"
        tabs={
          <tabs
            name="btnMainType"
            width={640}
            labels="山河,花鸟,英杰,典故"
            dots="imgRedPoint0,imgRedPoint1,imgRedPoint2,imgRedPoint3"
          />
        }
      >
        <list name="listContent" columns={2} fill width={672} gap={12} empty="暂无壁画">
          <node type="painting/PaintingItem" />
        </list>
        <button name="btnFengBei" kind="wood" label="丰碑">
          <dot name="imgRedFengBei" visible={false} />
        </button>
      </folder>
    </fullscreen>,
  ),

  scene(
    'painting/PaintingItem',
    <box width={330} height={316} mouseEnabled>
      <box name="boxContent" x={57} y={0} width={216} height={276}>
        <picture src="painting/frame.png" x={0} y={0} width={216} height={276} />
        <picture name="imgIcon" x={13} y={13} width={190} height={250} />
      </box>
      <text name="txtName" size={24} bold color="text" stroke={0} x={0} y={280} width={330} align="center" sample="江山" shrink />
      <text name="txtDesc" visible={false} />
      <dot name="imgRed" right={50} y={-4} />
    </box>,
  ),

  scene(
    'painting/PaintingDetailPanel',
    <dialog title="绘制壁画" gap={14}>
      <row gap={26} width={576}>
        <box width={250} height={320}>
          <Framed name="imgIconBg" />
          <box name="boxAni" x={125} y={160} width={1} height={1} />
        </box>
        <column gap={14} fill>
          <text name="txtName" size={32} bold width={290} align="center" sample="江山" shrink />
          <text text="绘制所得" size={22} color="soft" />
          <row name="boxReward" gap={6} width={290} height={90}>
            {[0, 1, 2].map(i => (
              <box width={88} height={88}>
                <cell name={`item${i}`} x={0} y={0} scaleX={0.8} scaleY={0.8} />
              </box>
            ))}
          </row>
          <row gap={8}>
            <picture name="imgNeedIcon" width={52} height={52} />
            <text name="txtNeedCnt" size={26} bold sample="0/10" width={120} />
          </row>
        </column>
      </row>
      <Bonuses />
      <row name="boxEffect" ground="inset" gap={10} width={576} height={84}>
        <picture name="imgGou" src="ui/met.png" />
        <text name="txtTypeName" size={22} fill sample="达到九品县令" shrink />
        <text name="txtCount" size={22} bold width={60} sample="0/1" />
        <button name="btnToPanel" small kind="wood" label="前往" width={130} />
      </row>
      <button name="btnStar" label="绘制" />
    </dialog>,
  ),

  scene(
    'painting/PaintingTipsPanel',
    <dialog title="壁画" gap={16}>
      <Framed name="imgFrame" />
      <text name="txtName" size={32} bold width={500} align="center" sample="江山" shrink />
      <text name="txtDesc" color="soft" width={520} lines={3} align="center" shrink />
      <Bonuses />
      <text name="txtName2" visible={false} />
    </dialog>,
  ),

  scene(
    'painting/PaintingFengBeiPanel',
    <dialog title="丰碑">
      <list name="listContent" rows={4} width={576} gap={10} empty="暂无任务">
        <node type="painting/PaintingFengBeiItem" />
      </list>
    </dialog>,
  ),

  scene(
    'painting/PaintingFengBeiItem',
    <box ground="row" width={576} height={190}>
      <text name="txtName" size={26} bold x={20} y={14} width={330} sample="开疆拓土" shrink />
      <text name="txtDesc" size={22} x={20} y={50} width={330} sample="人口达到100" shrink />
      <rewards name="listItem" x={16} y={84} width={330} height={84} />
      <column right={18} y={26} gap={12} width={212}>
        <box width={212} height={26}>
          <bar name="imgPro" width={212} height={24} />
          <text name="txtPro" size={20} bold outlined centerX={0} centerY={-1} width={200} align="center" sample="0/100" shrink />
        </box>
        <button name="btnGet" small kind="jade" label="领取" />
      </column>
    </box>,
  ),
];
