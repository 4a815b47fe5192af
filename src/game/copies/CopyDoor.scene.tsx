/*
 * Lays out the list of copies as cards of picture, words, rewards and time. CopyDoor.ts fills each
 * layer by its name.
 */
import { scene } from '#scene';

/**
 * The closed cover is as large as the whole card, 696 by 212, and carries the reason in its
 * corner. The box named spot has no look of its own: it lies over the title, takes taps like the
 * card, and gives tutorials something small to point at.
 */
export default scene(
  'copy/CopyDoor',
  <fullscreen title="副本" padding={[16, 0, 0, 0]}>
    <scroll name="listPanel" width={696} fill enter="below">
      <template name="itemCopy">
        <picture name="imgBg" width={696} height={212} layer="ItemBg">
          <text name="txtTitle" x={30} y={18} size={32} bold stroke={0} width={280} layer="ItemText" shrink />
          <text name="txtDes" x={30} y={64} size={22} stroke={0} width={430} layer="ItemText" shrink />
          <rewards name="lineGrid" x={30} y={102} width={400} size={84} align="left" layer="ItemRewards" />
          <box name="boxTime" right={24} bottom={18} width={250} height={40} layer="ItemTime">
            <picture src="ui/pill.png" sizeGrid="0,30,0,30" x={0} y={0} width={250} height={40} />
            <text name="txtTime" y={6} size={20} color="cream" width={226} align="center" shrink />
          </box>
          <dot name="red" right={2} y={-4} layer="ItemTime" />
          <box name="spot" x={40} y={16} width={280} height={80} layer="ItemTime" />
          <picture name="boxLv" src="copy/closed.png" x={0} y={0} width={696} height={212} layer="ItemClosed">
            <text name="txtLv" right={24} bottom={22} size={24} bold outlined width={250} align="center" shrink />
          </picture>
        </picture>
      </template>
    </scroll>
  </fullscreen>,
);
