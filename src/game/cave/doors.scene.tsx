/*
 * Lays out three windows of the cave battles: the list of battles, the details of one of them, and
 * the contents of a reward box. Nothing here decides what is shown: the scenes name the parts that
 * have to be filled, and hide those that depend on a battle's state. The marks for a battle under
 * way, a passed one and a locked one start invisible, so a list row shows none of them until other
 * code switches one on.
 */
import { scene } from '#scene';

/** One of the two boxes: what it holds is shown at a tap. */
const Box = ({ index, text }: { index: number; text: string }) => (
  <button name={`reward${index}`} width={268} height={112}>
    <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={268} height={112} />
    <picture src={`cave/box${index}.png`} x={10} y={14} width={80} height={80} />
    <text text={text} size={22} bold x={100} y={18} width={156} shrink color="text" stroke={0} />
    <bar name={`imgBar${index}`} kind="gold" x={98} y={54} width={160} />
    <text name={`txtReward${index}`} size={20} bold outlined x={98} y={51} width={160} align="center" sample="3/10" />
  </button>
);

/**
 * Several parts lie over each other, so mind the states in which they are shown. The lock layer
 * has the row's full 660 by 220 and comes last, after the name and both marks. In the detail
 * window the enter button and the row with the end and continue buttons are both centred in one
 * box of 560: two buttons of 240 and a gap of 24 take 504, right across the place of the single
 * one. The reward boxes above take 268 + 16 + 268 = 552.
 */
export default [
  scene(
    'cave/CaveDoorPanel',
    <fullscreen title="经典战役" menu padding={[16, 30, 16, 30]}>
      <list name="list" width={660} fill gap={16} empty="暂无战役">
        <box width={660} height={220}>
          <picture name="bgPage" x={0} y={0} width={660} height={220} />
          <row ground="title" x={16} y={14} width={336} height={60} justify="center">
            <text name="txtName" size={28} bold fill align="center" shrink sample="温酒斩华雄" />
          </row>
          <picture name="imgBattle" src="cave/flag.png" x={28} bottom={30} visible={false}>
            <text text="征战中" size={20} bold outlined x={0} y={72} width={80} align="center" shrink />
          </picture>
          <picture name="fontPass" src="cave/passed.png" x={140} bottom={34} visible={false}>
            <text
              text="已通关"
              size={26}
              bold
              color="#a82a20"
              stroke={0}
              centerX={0}
              centerY={0}
              rotation={-9}
              width={100}
              align="center"
              shrink
            />
          </picture>
          <box name="boxLock" x={0} y={0} width={660} height={220} visible={false}>
            <picture name="imgBad" src="cave/shade.png" x={5} y={5} width={650} height={210} />
            <row ground="pill" centerX={0} bottom={20} width={440} height={50} justify="center" gap={10}>
              <picture src="ui/lock.png" width={34} height={34} />
              <text name="txtLv" size={22} fill align="center" shrink />
            </row>
          </box>
        </box>
      </list>
    </fullscreen>,
  ),

  scene(
    'cave/CaveDoorDetailDialog',
    <dialog title="经典战役" width={660}>
      <scroll name="panelDesc" width={560} height={260}>
        <text name="txtDes" width={550} lines={7} leading={8} />
      </scroll>
      <heading text="战役奖励" />
      <row gap={16}>
        <Box index={1} text="战功宝箱" />
        <Box index={2} text="奇遇宝箱" />
      </row>
      <box width={560} height={80}>
        <button name="btnEnter" label="进入" centerX={0} width={240} />
        <row name="boxCon" gap={24} centerX={0}>
          <button name="btnEnd" kind="wood" label="结束冒险" width={240} />
          <button name="btnContinud" label="继续冒险" width={240} />
        </row>
      </box>
    </dialog>,
  ),

  scene(
    'cave/CaveRewardReviewDialog',
    <dialog title="宝箱奖励" width={640}>
      <text text="打勾的奖励已经到手" kind="note" color="soft" width={540} align="center" shrink />
      <scroll name="listPanel" width={530} height={420} empty="暂无奖励" />
    </dialog>,
  ),
];
