/*
 * Lays out the page both shops share: a timed banner carrying the notice and the coins held, with
 * shelves filling what remains.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

export default scene(
  'yuying/ShopPage',
  <page on="sheet" width={672} height={900}>
    <column fill gap={14}>
      <box width={672} height={190}>
        <Banner src="events/exchange.jpg" timed>
          <text name="txtNote" size={20} outlined width={400} lines={2} />
        </Banner>
        <amount name="money" right={14} y={14} />
      </box>
      <shelves name="shelves" fill />
    </column>
  </page>,
);
