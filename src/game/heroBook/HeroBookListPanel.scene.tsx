/*
 * Lays out the handbook's hero card and the panel that lists such cards. Each scene is registered
 * under a path, and the names of its nodes are the fields by which the view classes reach them, so
 * renaming a node means changing the code as well. Tags, dots and the box of waiting experience
 * start hidden and are shown by that code once the data is there.
 */
import { scene } from '#scene';

/** A state, beside the hero's face. */
const Tag = ({ name, text, src }: { name: string; text: string; src: string }) => (
  <picture name={name} src={src} sizeGrid="0,16,0,16" right={-4} y={132} width={84} visible={false}>
    <text text={text} size={20} bold y={1} width={76} align="center" shrink />
  </picture>
);

/**
 * Several sizes depend on each other. The inner card of 160 by 200 is scaled by 1.15 to 184 by
 * 230, which leaves the fragment bar to start at 234. Three columns of 184 with two gaps of 24
 * fill the list's 600. The box of waiting experience reaches 14 above the card, so a list cell is
 * 292 high and sets the card 14 down. Inside it, boxGain is a separate box because its y is
 * animated, while the outer one keeps its place and carries the visibility.
 */
export default [
  scene(
    'heroSystem/HeroBookGrid',
    <box width={184} height={278}>
      <box name="box" x={0} y={0} width={160} height={200} scaleX={1.15} scaleY={1.15}>
        <picture name="imgBg" x={0} y={0} width={160} height={200} clip />
        <picture name="imgIcon" x={0} y={0} width={160} height={200} />
        <picture src="ui/cardfoot.png" x={6} y={126} />
        <picture name="imgRare" src="ui/rare.png" x={-5} y={170} visible={false} />
        <text name="txtName" x={10} y={144} width={140} align="center" size={22} bold sample="主公" shrink />
        <box name="boxStar" x={31} y={176} width={103} height={20} />
      </box>
      <Tag name="imgCanUpStar" text="可升星" src="ui/tag-jade.png" />
      <Tag name="imgCanActive" text="可激活" src="ui/tag-red.png" />
      <box name="boxCnt" x={0} y={234} width={184} height={44}>
        <progress name="barCnt" kind="blue" width={180} centerX={0} y={0} />
        <text name="txtCnt" size={20} bold stroke={0} y={20} width={184} align="center" sample="50/50" />
      </box>
      <box name="imgCanGet" x={8} y={-14} width={168} height={34} visible={false}>
        <box name="boxGain" x={0} y={0} width={168} height={34}>
          <picture src="ui/pill.png" sizeGrid="0,30,0,30" x={0} y={0} width={168} height={34} />
          {[0, 1, 2, 3, 4].map(i => (
            <picture name={`orb${i}`} src="grid/xinghun.png" x={10 + i * 17} y={3} width={28} height={28} />
          ))}
          <text name="txtCanGetNum" size={20} bold x={104} y={4} width={56} align="center" shrink sample="+10" />
        </box>
      </box>
    </box>,
  ),
  scene(
    'heroSystem/HeroBookListPanel',
    <dialog title="武将图鉴">
      <row gap={14} width={600} height={172}>
        <box name="boxAni" width={116} height={172}>
          <figure name="mascot" body="drawCard/wawa" size={0.5} x={0} y={0} width={116} height={168} />
        </box>
        <column fill gap={8}>
          <row gap={12}>
            <text name="txtLevel" size={28} bold width={150} shrink sample="共鸣100级" />
            <box width={186} height={30}>
              <progress name="imgPro" kind="gold" width={98} x={0} centerY={0} />
              <text name="txtProgress" size={20} bold x={104} width={82} centerY={0} sample="100/100" shrink />
            </box>
          </row>
          <attrs name="attrs" columns={2} count={4} size={20} />
        </column>
        <box name="boxGetLv" width={108} height={108} mouseEnabled>
          <picture src="heroBook/resonance.png" x={0} y={0} />
          <dot name="redExp" visible={false} />
        </box>
      </row>
      <filters name="byArmy" all strict />
      <list name="listPanel" width={600} columns={3} height={720} gap={24} empty="暂无武将" enter="below">
        <box width={184} height={292}>
          <node type="heroSystem/HeroBookGrid" name="grid" x={0} y={14} />
        </box>
      </list>
      <row gap={54} closes>
        <button name="btnLineUps" kind="wood" label="推荐阵容">
          <dot name="redLineUps" visible={false} />
        </button>
        <button name="btnUpStar" kind="jade" label="一键升星" />
      </row>
    </dialog>,
  ),
];
