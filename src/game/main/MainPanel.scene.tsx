import { scene } from '#scene';

const Amount = ({ name, icon, x, y }: { name: string; icon: string; x: number; y: number }) => (
  <box name={`box_${name}`} x={x} y={y} width={138} height={44} mouseThrough>
    <bar name={name} kind={name === 'people' ? 'blue' : 'jade'} x={5} y={16} width={133} height={24} />
    <picture src={icon} x={-8} y={0} width={42} height={42} />
    <text name={`${name}Count`} x={26} y={16} width={108} align="center" size={18} bold sample="0" />
    <picture name={`${name}Full`} src="main/full.png" sizeGrid="0,12,0,12" x={96} y={0} width={46} visible={false}>
      <text text="已满" size={18} y={-2} width={46} align="center" />
    </picture>
  </box>
);

/** A compartment of the shelf over the menu. */
const Feature = ({ name, src, label }: { name: string; src: string; label: string }) => (
  <button name={`btn${name}`} src="main/shelf.png" width={72} height={84}>
    <picture src={`main/${src}.png`} x={9} y={10} />
    <text text={label} size={18} bold y={58} width={72} align="center" />
    <dot name={`red${name}`} right={2} y={4} />
  </button>
);

export default scene(
  'main/MainPanel',
  <page mouseThrough>
    <picture src="main/shade.png" x={0} y={0} width={720} mouseEnabled={false} />

    <box name="topLeft" x={0} y={176} width={600} height={230} mouseThrough>
      <box name="boxYyIcons" x={57} y={0} width={532} height={104} mouseThrough />
    </box>
    <box name="topRight" x={608} y={176} width={112} height={600} mouseThrough>
      <box name="boxSubyy1" x={0} y={0} width={112} height={600} mouseThrough />
    </box>

    <box name="boxTop" x={0} y={126} width={720} height={0} mouseThrough>
      <box name="btnPromotion" x={280} y={-122} width={160} height={160} mouseThrough>
        <picture src="main/crest.png" x={0} y={0} />
        <picture name="imgPromotionBar" src="main/progress.png" x={80} y={80} anchorX={0.5} anchorY={0.5} rotation={125} />
        <picture name="imgSex" x={29} y={26} width={102} height={102} />
        <picture src="main/rim.png" x={0} y={0} />
        <picture src="main/ribbon.png" x={-8} y={121}>
          <text name="txtName" y={6} width={176} align="center" size={20} bold sample="主公" />
        </picture>
        <dot name="imgPromotionRed" right={8} y={8} />
      </box>
      <box name="boxHead" x={0} y={-126} width={720} height={120} mouseThrough>
        <picture src="main/wing.png" sizeGrid="30,30,38,30" x={44} y={6} width={240} height={104} />
        <head name="head" x={4} y={4} />
        <text name="txtHeroName" x={112} y={14} width={168} size={24} bold sample="主公" />
        <picture src="commonpanel/icon_fangrong.png" x={110} y={48} width={26} height={26} />
        <text name="txtFlower" x={140} y={48} width={140} size={22} bold color="#ffe27a" sample="1" />
        <money name="jinbi" type="ZUANSHI" x={444} y={8} />
        <Amount name="people" icon="equipment/913.png" x={444} y={56} />
        <Amount name="land" icon="equipment/918.png" x={582} y={56} />
      </box>
    </box>

    <box name="boxLeft" x={0} bottom={116} width={330} height={84} mouseThrough>
      <row gap={0} x={0} y={0}>
        <Feature name="Shop" src="shop" label="商城" />
        <Feature name="ChengJiu" src="tasks" label="任务" />
        <Feature name="FengDi" src="fief" label="封地" />
        <Feature name="XunShi" src="tour" label="巡察" />
      </row>
    </box>
    <box name="boxRight" x={330} bottom={116} width={390} height={84} mouseThrough>
      <row gap={0} x={0} y={0}>
        <Feature name="GuWen" src="advisors" label="幕僚" />
        <Feature name="QianZhuang" src="bank" label="钱庄" />
        <Feature name="Rank" src="rank" label="排行" />
        <Feature name="Friend" src="friends" label="好友" />
        <Feature name="Mail" src="mail" label="邮件" />
      </row>
    </box>
  </page>,
);
