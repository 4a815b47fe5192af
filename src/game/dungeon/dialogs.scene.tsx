/*
 * Describes three dialogs of the dungeon: the box of goods, the monsters ahead and the card of a
 * potion or charm. The panel classes find them by their paths and reach the parts by their names.
 */
import { scene } from '#scene';

/**
 * The order of the labels in btnTab carries meaning: DilaoBoxPanel asks for the selected index
 * plus one, so the first label stands for tier 1 and the third for tier 3.
 */
export default [
  scene(
    'copy/dilao/DilaoBoxPanel',
    <dialog title="宝箱" close="btnReturn" width={710} padding={[60, 34, 34, 34]} gap={14}>
      <row gap={30}>
        <money name="itemBg1" type="JINBI" />
        <money name="itemBg2" type="ZUANSHI" />
      </row>
      <tabs name="btnTab" kind="subtab" width={560} labels="木箱,铁箱,金箱" />
      <shelves name="listPanel" height={500} />
      <text name="txtTip" text="副本结束后宝箱将会回收，请及时兑换哈~" size={22} color="soft" width={620} align="center" shrink />
    </dialog>,
  ),
  scene(
    'copy/dilao/DilaoMonsterPrePanel',
    <dialog title="敌军" width={690}>
      <scroll name="listPanel" width={600} height={620} empty="敌军已尽数击破" />
    </dialog>,
  ),
  scene(
    'copy/dilao/DilaoTipPanel',
    <dialog close={false} width={520} padding={[34, 34, 30, 34]}>
      <row name="box" gap={20} width={440} align="start">
        <cell name="cell" />
        <column gap={8} width={300} align="start">
          <row gap={10}>
            <text name="txtName" bold width={200} shrink />
            <text name="txtCnt" size={22} color="soft" width={90} align="right" />
          </row>
          <text name="txtDesc" size={22} lines={3} width={300} />
        </column>
      </row>
      <button name="btnUse" label="使用" width={200} />
    </dialog>,
  ),
];
