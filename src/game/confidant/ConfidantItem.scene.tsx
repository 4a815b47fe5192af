/*
 * Lays out a card of 268 by 148 with the portrait on the left and the name, description and level
 * on the right. `imgLock` starts hidden and overlaps the place of `boxLv`, so the card's code must
 * show at most one of them.
 */
import { scene } from '#scene';

export default scene(
  'confidant/ConfidantItem',
  <box width={268} height={148}>
    <picture name="imgBg" src="confidant/bg1.png" sizeGrid="24,24,28,24" x={0} y={0} width={268} height={148} />
    <picture name="imgHero" x={12} y={14} width={92} height={115} />
    <box name="boxInfo" x={112} y={16} width={146} height={116}>
      <text name="txtName" bold color="text" stroke={0} x={0} y={0} width={146} shrink sample="沈青荷" />
      <text name="txtDesc" color="soft" stroke={0} size={20} lines={2} x={0} y={32} width={146} height={52} shrink />
      <row name="boxLv" x={0} y={86} gap={4}>
        <picture src="confidant/heart.png" width={26} height={26} />
        <text name="txtLv" size={22} bold color="text" stroke={0} width={100} sample="10" />
      </row>
    </box>
    <picture name="imgLock" src="ui/lock.png" x={114} y={94} visible={false} />
  </box>,
);
