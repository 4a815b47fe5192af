/*
 * Lays out the two pages that guide the player over the other screens. Both begin with the same
 * pair of full-size layers: `bg` leaves the mouse alone, and `boxContent` above it takes taps and
 * holds lifted controls. On the tutorial page the talk, tips and speech boxes follow with the
 * mouse turned off, and `boxNo` comes last so that, once visible, it lies over the rest and takes
 * the taps.
 */
import { scene } from '#scene';

const Cover = () => <box name="bg" x={0} y={0} right={0} bottom={0} mouseEnabled={false} />;
const Stage = () => <box name="boxContent" x={0} y={0} right={0} bottom={0} mouseEnabled />;

/**
 * Later siblings lie over earlier ones and code finds nodes by `name`, so neither can change
 * freely. The speech box is 340 wide: its left tail stands at 40, and the right one at 340 - 40 =
 * 300, where a scaleX of -1 draws it leftwards.
 */
export default [
  scene(
    'guide/GuidePanel',
    <page>
      <Cover />
      <Stage />
      <box name="boxTalk" x={0} y={0} right={0} bottom={0} mouseEnabled={false}>
        <box name="boxHero" x={0} bottom={250} width={320} height={360}>
          <figure name="npc" x={0} y={0} width={320} height={360} size={1.125} shadow={false} />
        </box>
        <box x={16} bottom={40} width={688} height={230}>
          <column ground="paper" x={0} y={0} width={688} height={230} padding={[52, 30, 20, 30]} align="start">
            <rich name="txtContent" width={628} height={150} size={26} leading={10} />
          </column>
          <row ground="title" x={20} y={-24} width={340} height={62} justify="center">
            <text name="txtName" size={26} bold width={180} align="center" sample="主公" shrink />
          </row>
          <text text="点击继续" size={20} color="soft" stroke={0} right={28} bottom={20} />
        </box>
      </box>
      <box name="boxTips" x={0} y={0} width={333} height={95} mouseEnabled={false} visible={false}>
        <picture name="imgBoxTips" src="ui/paper.png" sizeGrid="26,26,30,26" x={0} y={0} width={333} height={95} />
        <rich name="txtTips" x={104} y={15} width={212} size={22} leading={6} color="text" stroke={0} />
        <box name="boxTipHero" x={6} bottom={12} width={96} height={110}>
          <figure x={0} y={0} width={96} height={110} size={0.4} body="405010" shadow={false} />
        </box>
      </box>
      <box name="boxSpeak" x={0} centerY={0} width={340} height={150} mouseEnabled={false} visible={false}>
        <column ground="paper" x={0} y={0} width={340} height={150} padding={[24, 26, 20, 26]} align="start">
          <rich name="txtSpeak" width={288} size={24} leading={8} />
        </column>
        <picture name="imgLeft" src="guide/tail.png" x={40} y={142} />
        <picture name="imgRight" src="guide/tail.png" x={300} y={142} scaleX={-1} />
      </box>
      <box name="boxNo" x={0} y={0} right={0} bottom={0} mouseEnabled visible={false} />
    </page>,
  ),

  scene(
    'guide/ClickGuidePanel',
    <page>
      <Cover />
      <Stage />
    </page>,
  ),
];
