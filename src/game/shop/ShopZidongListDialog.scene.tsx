/*
 * Lays out the dialog for choosing automatic purchases and the row that its list repeats. The list
 * refers to the row by the name 'shop/ShopZidongItem', under which the row's class is registered,
 * so the name has to be changed in both places together.
 */
import { scene } from '#scene';

export default [
  scene(
    'shop/ShopZidongListDialog',
    <dialog title="自动购买" height={960}>
      <text kind="note" text="货架刷新时，自动买下勾选的货物" />
      <list name="list" fill gap={8} empty="暂无商品">
        <node type="shop/ShopZidongItem" />
      </list>
      <actions>
        <button name="btnRecord" kind="wood" label="购买记录" />
        <button name="btnSure" label="确认" />
      </actions>
    </dialog>,
  ),

  scene(
    'shop/ShopZidongItem',
    <row ground="row" width={576} height={112} gap={16} padding={[8, 20, 12, 16]}>
      <cell name="grid" scaleX={0.8} scaleY={0.8} />
      <column align="start" gap={6} fill>
        <text name="txtName" bold fill shrink />
        <row gap={6}>
          <picture name="imgPrice" width={32} height={32} />
          <text name="txtPrice" sample="20000" />
        </row>
      </column>
      <check name="btnCheck" />
    </row>,
  ),
];
