/*
 * Lays out a hero's card, a cell with a rank plate across its foot, a row of counters for five
 * camps and a small tag. The repeated parts, the marks on the card and the counters, are built
 * from a function and a list. Code reaches the nodes by their names, so these have to stay as they
 * are.
 */
import { scene } from '#scene';

/**
 * Only the picture gets a name, since its words are fixed here. It begins hidden and code shows it
 * when it applies; the two uses differ by 28 in `y`, so both have a place when shown together.
 */
const Mark = ({ name, text, src, y }: { name: string; text: string; src: string; y: number }) => (
  <picture name={name} src={src} sizeGrid="0,16,0,16" right={4} y={y} width={52} visible={false}>
    <text text={text} size={20} bold y={1} width={50} align="center" shrink />
  </picture>
);

/**
 * Each number goes into the names `spCamp1` and `labCampNum1` and into the path of an icon, so
 * another camp needs its picture too. Five boxes of 84 with four gaps of 4 make the row 436 wide.
 */
const camps = [1, 2, 3, 4, 5];

export default [
  scene(
    'grid/HeroGrid',
    <box width={160} height={200}>
      <picture name="imgBg" x={0} y={0} width={160} height={200} clip />
      <picture name="imgIcon" x={0} y={0} width={160} height={200} />
      <picture src="ui/cardfoot.png" x={6} y={126} />
      <picture name="imgJob" x={5} y={5} />
      <text name="txtLevel" right={10} y={7} size={20} bold sample="1级" />
      <Mark name="imgZheng" text="上阵" src="ui/tag-red.png" y={112} />
      <Mark name="imgWei" text="任职" src="ui/tag-jade.png" y={84} />
      <picture name="imgRare" src="ui/rare.png" x={-5} y={170} visible={false} />
      <text name="txtName" x={4} y={144} width={152} align="center" size={22} bold sample="主公" shrink />
      <box name="boxStar" x={31} y={176} width={103} height={20} />
      <dot name="imgRed" right={-14} y={-14} />
    </box>,
  ),
  scene(
    'grid/HeroRankItem',
    <box width={110} height={154}>
      <cell name="grid" x={0} y={0} />
      <box name="box" x={-5} y={110} width={120} height={44}>
        <picture name="rankBg" src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={120} height={44} />
        <picture name="infoRank" src="ui/pill.png" sizeGrid="0,30,0,30" x={0} y={0} width={120} />
        <text name="rankTxt" centerX={0} centerY={0} width={104} align="center" size={20} color="#ffe27a" shrink />
      </box>
    </box>,
  ),
  scene(
    'component/CampStat',
    <row gap={4}>
      {camps.map(camp => (
        <box name={`spCamp${camp}`} width={84} height={40}>
          <picture src="ui/pill.png" sizeGrid="0,30,0,30" x={12} y={4} width={72} height={34} />
          <picture src={`cn/common/icon_camp_${camp}.png`} x={0} y={0} width={40} height={40} />
          <text name={`labCampNum${camp}`} x={40} y={6} width={36} align="center" size={20} bold sample="0" />
        </box>
      ))}
    </row>,
  ),
  scene(
    'component/JoinTipsItem',
    <box width={130} height={36}>
      <picture src="ui/tag-jade.png" sizeGrid="0,16,0,16" x={0} y={0} width={130} height={36} />
      <text text="可参与" size={20} bold x={8} width={114} align="center" shrink />
    </box>,
  ),
];
