/*
 * Lays out the record dialog, a scroll panel with a notice for when it is empty, and the block for
 * one day, whose lines code adds below its heading.
 */
import { scene } from '#scene';

export default [
  scene(
    'shop/ShopBuyRecordDialog',
    <dialog title="购买记录" height={820}>
      <scroll name="panel" fill empty="暂无购买记录" />
      <text name="txt1" kind="note" text="购买记录仅保留三天" />
    </dialog>,
  ),
  scene(
    'shop/ShopBuyRecordItem',
    <box width={576} height={100}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} right={0} bottom={0} />
      <text name="txt1" bold color="text" stroke={0} x={29} y={16} />
    </box>,
  ),
];
