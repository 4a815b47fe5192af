/*
 * Lays out the dialog of a single rune: its seal, level and camp, the attributes, and below them
 * the prices with the button. ValHallaLingwenDetailDialog fills the named parts and overwrites the
 * title and the button label given here, which are just starting values.
 */
import { scene } from '#scene';

/**
 * The text imgMax starts hidden and boxUp visible; setData always switches them the opposite way.
 * The prices sit inside boxUp, so they vanish with the button at the last level.
 */
export default scene(
  'valhalla/ValhallaLingwenDetailDialogUI',
  <dialog gap={16} title="吴国灵纹">
    <box width={160} height={160}>
      <picture src="valhalla/seal.png" x={0} y={0} width={160} height={160} />
      <picture name="imgCamp" x={32} y={30} width={96} height={96} />
    </box>
    <text name="txtLv" kind="heading" sample="100级" />
    <box width={560} height={44}>
      <row gap={10} closes centerX={0} y={0}>
        <picture name="imgHeroes" width={40} height={40} />
        <text name="txtCamp" sample="吴国阵营武将加成" />
      </row>
    </box>
    <column ground="inset" width={560} height={206} justify="center">
      <attrs name="attrs" count={4} width={520} />
    </column>
    <column name="boxUp" gap={14}>
      <box width={560} height={148}>
        <row gap={50} closes centerX={0} y={0}>
          <column name="boxItem" width={200} gap={8}>
            <cell name="needItem" />
            <text name="txtCnt" bold width={200} align="center" shrink sample="100/200" />
          </column>
          <column name="boxMoney" width={200} gap={8}>
            <cell name="costItem" />
            <text name="txtNeedCnt" bold width={200} align="center" shrink sample="100.00万/200.00万" />
          </column>
        </row>
      </box>
      <button name="btnUp" kind="red" label="强化" width={300} />
    </column>
    <text name="imgMax" kind="heading" text="已满级" color="gold" visible={false} />
  </dialog>,
);
