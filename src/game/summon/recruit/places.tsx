import type { Place } from '../../../../tools/scene/elements';

/** A place for a hero who is wished for, with the marks of its grade. */
export const WishPlace = ({ index, ...place }: { index: number } & Place) => (
  <box name={`btnWish${index}`} width={104} height={140} mouseEnabled {...place}>
    <picture name={`imgWishBg${index}`} src="heroSystem/xiyou_bg.png" x={0} y={0} />
    <box name={`boxWishHero${index}`} x={12} y={22} width={80} height={80} />
    <picture name={`imgWishChosen${index}`} src="summon/chosen.png" x={-6} y={-6} visible={false} />
    <picture name={`imgWishLock${index}`} src="summon/lock.png" x={28} y={38} />
    <picture name={`imgWishRare${index}`} src="cn/common/image_xiyou.png" x={-6} y={-6} />
    <picture name={`imgWishGrade${index}`} src="heroSystem/chuanqis.png" x={16} y={108} />
    <text
      name={`txtWishGrade${index}`}
      x={18}
      y={111}
      width={68}
      align="center"
      size={20}
      bold
      color="#fff4d8"
      stroke={4}
      shrink
    />
  </box>
);
