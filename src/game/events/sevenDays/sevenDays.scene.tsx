/*
 * Two layouts are registered by path: a day card of 112 by 164, and a dialog that shows such cards
 * in a row between a banner and the rewards. The dialog's list refers to the card by its path, as
 * does the list of days in the seven day targets, so that string cannot change in one place alone.
 * Code reaches the named nodes through `ui`, so a `name` is part of the contract with the panels.
 * `pay` and `btnGet` share one centre and overlap unless one is hidden.
 */
import { scene } from '#scene';

/**
 * Width shared by the rows of the dialog, 72 less than the dialog itself. Five cards fit whole, as
 * 5 × 112 + 4 × 8 = 592, while six would need 712.
 */
const WIDE = 628;

export default [
  scene(
    'yuying/sevenpresent/SevenPresentItem',
    <box width={112} height={164}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={112} height={164} />
      <picture name="imgSelect" src="ui/chosen.png" sizeGrid="20,20,20,20" x={0} y={0} width={112} height={161} visible={false} />
      <text name="txtDay" size={20} bold color="text" stroke={0} y={5} width={100} align="center" shrink />
      <cell name="cell" x={7} y={31} scaleX={0.89} scaleY={0.89} />
      <text name="txtTitle" size={20} color="soft" stroke={0} y={127} width={100} align="center" shrink />
      <dot name="imgRed" />
    </box>,
  ),
  scene(
    'yuying/sevenpresent/SevenPresentPanel',
    <dialog title="七日好礼" width={700} gap={14}>
      <box width={WIDE} height={300}>
        <picture name="imgBg" x={0} y={0} width={WIDE} height={300} />
        <figure name="role" right={60} bottom={8} width={220} height={270} size={0.72} mirrored />
        <column x={28} y={32} width={330} gap={12} align="start">
          <text name="txtHead" size={40} bold outlined stroke={6} width={330} shrink />
          <text name="txtNote" size={24} outlined width={330} lines={2} />
        </column>
      </box>
      <tabs name="tab" kind="subtab" labels="每日特惠,超值特惠" width={WIDE} visible={false} />
      <list name="list" horizontal gap={8} width={WIDE} height={166}>
        <node type="yuying/sevenpresent/SevenPresentItem" />
      </list>
      <text name="sp1" bold width={WIDE} align="center" shrink />
      <rewards name="rewards" width={WIDE} size={104} align="center" />
      <box width={WIDE} height={76}>
        <text name="txtExp" color="jade" bold x={0} width={220} align="center" shrink />
        <pay name="pay" centerX={0} />
        <button name="btnGet" label="领取" centerX={0} width={220}>
          <dot name="redGet" />
        </button>
      </box>
    </dialog>,
  ),
];
