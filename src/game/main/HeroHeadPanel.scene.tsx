import { scene } from '#scene';

// The wood goes on above the bar: tall phones have room there.
export default scene(
  'main/HeroHeadPanel',
  <page mouseThrough>
    <box name="box" x={0} y={0} width={720} height={92}>
      <picture src="ui/topbar.png" sizeGrid="10,20,24,20" x={0} y={-140} width={720} height={232} />
      <head name="head" x={6} y={-2} scaleX={0.82} scaleY={0.82} />
      <text name="txtName" x={100} y={10} width={262} size={22} bold sample="主公" shrink />
      <picture src="ui/attrs/4.png" x={98} y={44} width={28} height={28} />
      <text name="txtZdl" x={130} y={44} width={200} size={22} bold color="#ffe27a" sample="1" />
      <money name="money1" type="JINBI" x={372} y={20} />
      <stock name="land" type="LINGTU" x={546} y={20} />
      <money name="ingots" type="ZUANSHI" x={546} y={48} visible={false} />
    </box>
  </page>,
);
