import { scene } from '#scene';

// The front of a shop: below the roof hang the signs, and beside them lies what each one promises.
export default scene(
  'shop/ZahuopuPanel',
  <page padding={[64, 0, 70, 0]}>
    <box fill width={720} mouseEnabled>
      <picture src="shop/sd_bg_kuangjia.jpg" sizeGrid="60,20,40,86" x={0} y={90} right={0} bottom={0} />
      <picture src="shop/sd_bg_wuding.png" x={0} y={0} />
      <box name="boxTabs" x={2} y={140} width={72} height={700}>
        <signs
          name="btnTab"
          x={0}
          y={0}
          width={72}
          labels="杂货,战法,钱庄,牌坊"
          icons="shop/store.png,shop/tactics.png,shop/bank.png,shop/gate.png"
          dots=",iconRed1,iconRed2,iconRed3"
        />
        <picture name="imgZs" src="shop/knot.png" x={8} y={566} />
      </box>
      <column x={77} y={128} right={3} bottom={14}>
        <box name="boxPanel" width={640} fill />
      </column>
      <button name="btnClose" src="common/btn_close.png" right={6} y={20} />
    </box>
  </page>,
);
