/*
 * Lays out a cell for goods and a button for paying. Both hold the nodes for all their states at
 * once, such as locked, sold and discounted, or to pay, free and bought. None is hidden here, so
 * code has to set the visibility of each whenever it shows an offer.
 */
import { scene } from '#scene';

/**
 * The discount's text is a child of its ribbon and goes when the ribbon is hidden. Currency and
 * price share a centred row, so they stay together whatever the price.
 */
export default [
  scene(
    'component/GoodsCell',
    <box width={208} height={236}>
      <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={208} height={236} />
      <text name="txtName" size={20} bold color="text" stroke={0} y={10} width={184} align="center" shrink />
      <cell name="cell" x={49} y={42} />
      <picture name="imgLock" src="ui/lock.png" y={73} />
      <picture name="imgSold" src="cn/common/img_yishouqing.png" y={66} />
      <picture name="imgDiscount" src="ui/ribbon.png" x={0} y={36}>
        <text name="txtDiscount" size={20} bold x={2} y={0} width={74} align="center" shrink />
      </picture>
      <picture name="imgMark1" right={6} y={42} width={40} height={40} />
      <picture name="imgMark2" right={6} y={90} width={40} height={40} />
      <text name="txtLimit" size={20} color="soft" stroke={0} y={156} width={184} align="center" shrink />
      <row ground="pill" y={186} width={176} height={42} padding={0} justify="center" gap={6}>
        <picture name="imgCurrency" width={32} height={32} />
        <text name="txtPrice" size={22} bold width={100} shrink />
      </row>
    </box>,
  ),
  scene(
    'component/PayButton',
    <box width={136} height={76}>
      <button name="btnPay" kind="gold" small width={136} />
      <button name="btnFree" kind="jade" small width={136} label="免费" />
      <picture name="imgBought" src="cn/common/img_yigoumai.png" />
    </box>,
  ),
];
