/*
 * Lays out the suits dialog: the joint attributes on top, then three groups of a heading over two
 * suit boxes. The numbers in the names run from 1 to 6 for the boxes and from 1 to 3 for the
 * headings, and the panel fills them by these names.
 */
import { scene } from '#scene';

/**
 * Pair 2, for one, is made of suits 3 and 4.
 */
const Suit = ({ suit }: { suit: number }) => (
  <column name={`box${suit}`} ground="inset" width={280} height={112} gap={6} padding={[8, 12, 8, 12]} justify="center">
    <text name={`txtAttr${suit}`} bold width={256} align="center" shrink />
    <text name={`txtDes${suit}`} size={20} lines={2} width={256} height={56} align="center" valign="middle" shrink />
  </column>
);

export default scene(
  'smithy/peishi/PeiShiSuitPanel',
  <dialog title="佩玉套装" gap={14}>
    <scroll name="boxList" width={560} height={132}>
      <attrs name="list" columns={2} count={6} width={560} />
    </scroll>
    {[1, 2, 3].map(pair => (
      <column gap={8}>
        <text name={`txtRare${pair}`} bold width={560} align="center" sample="紫色佩玉(3/5)" />
        <row gap={16}>
          <Suit suit={2 * pair - 1} />
          <Suit suit={2 * pair} />
        </row>
      </column>
    ))}
    <text name="txtDesc" text="同时满足多个套装时，仅最高一档生效" kind="note" width={560} align="center" shrink />
  </dialog>,
);
