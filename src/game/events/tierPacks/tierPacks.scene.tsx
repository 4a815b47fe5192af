/*
 * Lays out the page that the three pack panels share; its banner is replaced on showing.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';
import { Tiers } from '../Tiers';

export default scene(
  'yuying/TierPage',
  <page on="sheet" width={672} height={900} gap={14}>
    <Banner src="events/wealthPacks.jpg" />
    <Tiers />
  </page>,
);
