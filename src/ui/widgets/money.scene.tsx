/*
 * Lays out the bars that show an amount, and the player's top bar, which holds four of them beside
 * his head, name, level and experience. Three of the bars are made by `Bar` and differ only in
 * their ground and in the name of the icon's node.
 */
import { scene } from '#scene';

interface Props {
  /**
   * The name of the node, not a picture: code that uses `MoneyItem2` finds `imgIcon`, the others
   * `icon`.
   */
  icon?: string;
  /**
   * The picture of the ground, not of the icon, which has no skin until code gives it one.
   */
  src: string;
}

/** Code makes it wider; the button stays at its end. */
const Bar = ({ icon = 'icon', src }: Props) => (
  <box width={149} height={44}>
    <picture name="bg" src={src} sizeGrid="0,30,0,30" x={0} y={0} width={149} height={44} />
    <picture name={icon} x={-9} y={0} width={42} height={42} />
    <text name="txtMoney" x={29} centerY={-1} width={88} size={20} align="center" sample="0" shrink />
    <button name="btnAdd" src="ui/add.png" x={115} y={5} />
  </box>
);

/**
 * Scaled by 0.94, a bar of 149 is about 140 wide, which leaves some 10 between columns that are
 * 150 apart. A bar made wider by code uses up that gap.
 */
const Money = (props: { name: string; x: number; y: number }) => <money scaleX={0.94} scaleY={0.94} {...props} />;

/**
 * In the top bar the ground starts at -140 and is 240 high, so it ends at 100, level with the
 * panel. The fourth currency stands under the third because the row has room for three.
 */
export default [
  scene('component/MoneyItem', <Bar src="common/yuanbao_bg.png" />),
  scene('component/MoneyItem2', <Bar icon="imgIcon" src="common/yuanbao_bg.png" />),
  scene('component/MoneyItem4', <Bar src="common/cm_wenzidi.png" />),
  scene(
    'component/MoneyItem3',
    <box width={130} height={40}>
      <picture name="iconItem" x={0} y={0} width={40} height={40} />
      <text name="txtNeedItemCnt" x={46} y={5} stroke={0} sample="0" />
    </box>,
  ),
  scene(
    'commonpanel/MoneyBarPanel',
    <box width={720} height={100} mouseThrough>
      <picture src="ui/topbar.png" sizeGrid="10,20,24,20" x={0} y={-140} width={720} height={240} />
      <head name="head" x={4} y={2} scaleX={0.84} scaleY={0.84} />
      <picture name="redHead" src="common/frame_tishi.png" x={0} y={0} />
      <picture src="common/image_dengjidi.png" x={84} y={5} />
      <text name="txtLv" x={84} y={13} width={42} align="center" size={20} sample="99" />
      <text name="txtName" x={132} y={13} width={124} size={20} sample="主公" shrink />
      <picture src="ui/attrs/4.png" x={98} y={49} width={24} height={24} />
      <text name="txtZhanli" x={126} y={46} width={140} size={20} color="#ffe27a" sample="1" />
      <progress name="exp" kind="gold" x={98} y={75} width={160} height={12} />
      <box name="box" x={266} y={0} width={454} height={100} mouseThrough>
        <Money name="money1" x={6} y={4} />
        <Money name="money2" x={156} y={4} />
        <Money name="money3" x={306} y={4} />
        <Money name="money4" x={306} y={49} />
      </box>
      <picture name="redJinbi" src="common/frame_tishi.png" x={402} y={-2} />
    </box>,
  ),
];
