/*
 * Lays out the shop's dialog: a banner with the gift button over it, and the shelves in the height
 * that is left. OwnShopPanel reaches list, btnDay and boxEffect by these names.
 */
import { scene } from '#scene';

/**
 * The dialog's width less its padding at both sides: 704 - 2 * 32.
 */
const WIDE = 640;

export default scene(
  'shop/OwnShopPanel',
  <dialog title="私藏商铺" width={704} height={1000} padding={[58, 32, 40, 32]} gap={14}>
    <box width={WIDE} height={190}>
      <picture src="events/ownShop.jpg" x={0} y={0} width={WIDE} height={190} />
      <column x={24} y={28} width={360} gap={10} align="start">
        <text text="奇货可居" size={42} bold outlined stroke={6} width={360} shrink />
        <text text="每日上新，先到先得" outlined width={360} shrink />
      </column>
      <box name="boxEffect" right={84} y={90} width={0} height={0} />
      <button name="btnDay" src="center/free.png" right={24} y={30} width={120} height={130} anchorX={0.5} anchorY={0.5}>
        <text text="每日礼物" size={22} bold outlined y={96} width={120} align="center" shrink />
        <dot name="redDay" />
      </button>
    </box>
    <box width={WIDE} fill>
      <shelves name="list" fill />
    </box>
  </dialog>,
);
