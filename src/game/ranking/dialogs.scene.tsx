/*
 * Lays out the dialog for a feature's ranking, whose title the panel replaces, and the list of
 * those who reached a rank. There the three texts share the layer ItemText, so one renderer fills
 * them together.
 */
import { scene } from '#scene';
import { Ranking } from './parts';

export default [
  scene(
    'billboard/FeatureRankPanel',
    <dialog title="试炼塔排名" width={716} padding={[64, 33, 36, 33]} gap={12}>
      <Ranking height={425} />
    </dialog>,
  ),
  scene(
    'promotion/PromotionRankDetailPanel',
    <dialog title="晋升名录" close={false}>
      <scroll name="panelRanks" height={640} empty="虚位以待">
        <template name="itemRank">
          <row ground="row" layer="ItemBg">
            <text name="txtRank" bold width={50} align="center" layer="ItemText" />
            <text name="txtName" bold fill shrink layer="ItemText" />
            <text name="txtTime" kind="note" width={290} align="right" shrink layer="ItemText" />
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
];
