import { scene } from '#scene';

interface Props {
  icon?: string;
  src: string;
}

/** Code makes it wider; the button stays at its end. */
const Bar = ({ icon = 'icon', src }: Props) => (
  <box width={149} height={44}>
    <picture name="bg" src={src} sizeGrid="0,30,0,30" x={0} y={0} width={149} height={44} />
    <picture name={icon} x={-6} y={-3} width={48} height={48} />
    <text name="txtMoney" x={30} y={7} width={88} size={20} align="center" sample="0" />
    <button name="btnAdd" src="ui/add.png" x={115} y={5} />
  </box>
);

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
    <box width={720} height={92} mouseThrough>
      <picture src="ui/topbar.png" sizeGrid="0,20,0,20" x={0} y={0} width={720} height={92} />
      <head name="head" x={6} y={-2} scaleX={0.8} scaleY={0.8} />
      <dot name="redHead" x={68} y={0} />
      <picture src="common/image_dengjidi.png" x={92} y={5} />
      <text name="txtLv" x={92} y={13} width={42} align="center" size={20} sample="99" />
      <text name="txtName" x={138} y={9} width={126} size={22} sample="主公" />
      <picture src="ui/attrs/4.png" x={96} y={44} width={24} height={24} />
      <text name="txtZhanli" x={124} y={42} width={140} size={20} color="#ffe27a" sample="1" />
      <progress name="exp" kind="gold" x={96} y={70} width={160} height={10} />
      <box name="box" x={266} y={0} width={454} height={92} mouseThrough>
        <money name="money1" x={8} y={-1} />
        <money name="money2" x={176} y={-1} />
        <money name="money3" x={8} y={39} />
        <money name="money4" x={176} y={39} />
      </box>
      <dot name="redJinbi" x={402} y={-4} />
    </box>,
  ),
];
