/*
 * Lays out the row that GetItem fills for one way to get an item. The boxes on the right hold
 * alternatives in the same place, so GetItem has to show just those that fit the way. The empty
 * box under the price keeps room for the button that lies over it. The widths add up: 576 less 24
 * of padding, 36 of gaps, 80 for the icon and twice 112 for the buttons leaves 212 for the texts,
 * and 336 when one button box and its gap are free.
 */
import { scene } from '#scene';

/**
 * Takes the node names from outside because the scene uses it twice, and GetItem reaches each
 * picture and text by its own name.
 */
const Price = ({ icon, text }: { icon: string; text: string }) => (
  <row gap={2}>
    <picture name={icon} width={28} height={28} />
    <text name={text} size={20} bold color="text" stroke={0} sample="0" />
  </row>
);

// Right of the texts stands one way or two: the plain one, and before it one that gets all that is missing.
export default scene(
  'tip/GetItem',
  <row ground="row" width={576} height={116} gap={12} padding={[10, 12, 14, 12]}>
    <box width={80} height={84}>
      <picture name="imgIcon" centerX={0} centerY={0} width={72} height={72} />
      <cell name="grid" scaleX={0.72} scaleY={0.72} centerX={0} centerY={0} />
    </box>
    <column align="start" gap={2} fill>
      <text name="txtName" width={212} size={24} bold sample="主公" shrink />
      <text name="txtDesc" kind="note" size={20} lines={2} leading={-2} height={50} shrink />
    </column>
    <box width={112} height={90}>
      <column name="boxQuickBuy" gap={4}>
        <Price icon="imgQuickPrice" text="txtQuickPrice" />
        <button name="btnQuickBuy" small kind="gold" width={112} height={58}>
          <text name="txtQuickCnt" text="一键购买" width={92} align="center" size={20} shrink />
        </button>
      </column>
      <button name="btnQuickUse" small kind="jade" width={112} height={58} bottom={0}>
        <text name="txtQuickUse" text="使用" width={92} align="center" size={20} shrink />
      </button>
    </box>
    <box width={112} height={90}>
      <column name="boxPrice" gap={4}>
        <Price icon="imgPrice" text="txtPrice" />
        <box width={112} height={58} />
      </column>
      <button name="btnBuyUse" small label="购买" width={112} height={58} bottom={0} />
      <button name="btnBuy" small label="购买" width={112} height={58} bottom={0} />
      <text name="txtHave" y={0} size={20} color="jade" sample="0" />
      <button name="btnUse" small kind="jade" label="使用" width={112} height={58} bottom={0} />
      <button name="btnGo" small kind="wood" label="前往" width={112} height={58} />
    </box>
  </row>,
);
