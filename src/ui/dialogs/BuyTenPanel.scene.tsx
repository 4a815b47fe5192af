/*
 * Describes the purchase dialog: the tabs, the thing on sale, both prices, the stepper and the
 * total. `BuyTenPanel` reaches the nodes by their names.
 */
import { scene } from '#scene';

/**
 * Index 2 gives `imgCurrency2` but `txtPrice10`, named after the size of the pack. `imgCurrency3`
 * is beside the total, and the panel sets all three icons in one loop.
 */
const Price = ({ index, label }: { index: 1 | 2; label: string }) => (
  <row ground="inset" gap={8} fill>
    <text text={label} color="soft" size={22} />
    <picture name={`imgCurrency${index}`} width={38} height={38} />
    <text name={index === 1 ? 'txtPrice1' : 'txtPrice10'} bold fill sample="0" />
  </row>
);

export default scene(
  'commonpanel/BuyTenPanel',
  <dialog title="购买" close="btnclose" gap={18}>
    <tabs name="btnTab" labels="单次购买,十连购买" />
    <row gap={20}>
      <cell name="grid" />
      <column align="start" gap={6} fill>
        <text name="txtName" size={28} bold fill sample="招贤令" />
        <text name="txtLimit" kind="note" fill sample="剩余购买数量：0/0" />
      </column>
    </row>
    <row gap={12}>
      <Price index={1} label="单价" />
      <Price index={2} label="十连" />
    </row>
    <stepper name="numstep" />
    <row gap={10}>
      <picture name="imgCurrency3" width={44} height={44} />
      <text name="txtCost" bold width={220} sample="0" />
    </row>
    <button name="btnBuy" label="购买" />
  </dialog>,
);
