/*
 * Lays out three widgets of the city: the counter of one product, the row of a product with its
 * speed and worth, and the card of a hero. The classes that fill them find the nodes by name.
 * Parts that depend on the data, such as the tags of a hero, start hidden until setData decides on
 * them.
 */
import { scene } from '#scene';

/**
 * A small title above a number, in a fixed width so that the columns of all rows line up.
 */
const Value = ({ name, title }: { name: string; title: string }) => (
  <column width={120} gap={0}>
    <text kind="note" text={title} />
    <text name={name} size={22} bold align="center" width={120} sample="0" />
  </column>
);

/**
 * One name serves for two nodes: imgUsed holds a text called txtUsed. A name without "img" would
 * give both the same name. BuildHeroItem widens the picture to fit its word, which stays in the
 * middle through centerX.
 */
const Mark = ({ name, text, src, y }: { name: string; text: string; src: string; y: number }) => (
  <picture name={name} src={src} sizeGrid="0,16,0,16" x={4} y={y} width={52} visible={false}>
    <text name={name.replace('img', 'txt')} text={text} size={20} bold centerX={0} y={1} />
  </picture>
);

/**
 * The hero's box covers the whole card, so a tap anywhere on it appoints him. His two tags sit at
 * heights 8 and 36, since both may show at once. The add button of the counter is hidden again by
 * ProductItem.setType.
 */
export default [
  scene(
    'component/ProductItem',
    <box width={149} height={44}>
      <picture name="bg" src="ui/pill.png" sizeGrid="0,30,0,30" x={8} y={2} width={141} height={40} />
      <picture name="icon" x={0} y={0} width={44} height={44} />
      <text name="txtMoney" x={48} y={9} width={92} size={20} bold align="center" sample="0" />
      <button name="btnAdd" src="ui/add.png" x={115} y={5} />
    </box>,
  ),

  scene(
    'build/BuildProductItem',
    <row ground="row" width={576} height={96} gap={14}>
      <picture name="imgIcon" width={64} height={64} />
      <column align="start" gap={2} fill>
        <text name="txtName" size={24} bold sample="粮食" />
        <text name="txtNum" size={22} color="soft" sample="0" />
      </column>
      <Value name="txtSpeed" title="产速" />
      <Value name="txtWorth" title="产值" />
    </row>,
  ),

  scene(
    'build/BuildHeroItem',
    <box width={160} height={252}>
      <box name="boxAppoint" x={0} y={0} width={160} height={252}>
        <picture name="imgFrame" x={0} y={0} width={160} height={200} />
        <picture name="imgIcon" x={0} y={0} width={160} height={200} />
        <picture src="ui/cardfoot.png" x={6} y={126} />
        <Mark name="imgRecommend" text="推荐" src="ui/tag-jade.png" y={8} />
        <Mark name="imgUsed" text="任职" src="ui/tag-red.png" y={36} />
        <picture name="imgRare" src="ui/rare.png" x={-5} y={170} visible={false} />
        <picture name="imgSelected" src="common/image_gou.png" centerX={0} y={66} visible={false} />
        <text name="txtBuild" x={6} y={136} width={148} shrink align="center" size={20} sample="粮仓" />
        <text
          name="txtInfo"
          x={6}
          y={164}
          width={148}
          align="center"
          size={20}
          bold
          outlined
          stroke={3}
          sample="粮食产速"
          shrink
        />
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={14} y={206} width={132} height={42} />
        <text name="txtValue" y={213} width={160} align="center" size={22} bold color="#ffe27a" sample="+10%" />
      </box>
    </box>,
  ),
];
