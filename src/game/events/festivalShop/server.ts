/*
 * Offers two festival events, each with four packs and a daily gift. `packEvent` builds an event
 * from its kind and is given the function that pushes the state. The field names in that push are
 * the ones `FestivalShopPanel` reads back.
 */
import type { Feature } from '../../../../server';
import { records } from '../../../../server/bag';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { type PackEvent, packEvent, wares } from '../eventPacks/server';

const { PANEL_ID_3760, PANEL_ID_3764, PANEL_ID_3767 } = PanelDefine;
const { ingots, silver, training, hurry, recruits, guests } = wares;
/**
 * Goes into both kinds and into the answer, so the gift shown and the gift configured stay the
 * same.
 */
const daily = [[ItemDefine.ITEM_ZUANSHI, 20]] as const;

const kinds: readonly PackEvent[] = [
  { group: PANEL_ID_3760, screen: PANEL_ID_3764, name: '特惠礼包', packs: [ingots, silver, hurry, recruits], daily },
  { group: PANEL_ID_3760, screen: PANEL_ID_3767, name: '庆典礼包', packs: [silver, training, recruits, guests], daily },
];

/**
 * `isBoxGet` is the reverse of `isReady`: a ready gift is sent as 0, any other as 1.
 */
export const events: Feature['events'] = Object.fromEntries(
  kinds.map(kind =>
    packEvent(kind, (session, { left, isReady, packs }) =>
      session.push('GC_ABS_SHOP_QUERY', {
        panelID: kind.screen,
        leftTime: left,
        isBoxGet: Number(!isReady),
        itemData: records(daily),
        list: packs.map(pack => ({
          id: pack.id,
          name: pack.name,
          items: records(pack.items),
          buyItem: pack.product,
          leftCnt: pack.left,
        })),
      }),
    ),
  ),
);
