/*
 * Sets up the server's side of the hero pack: what is in it, what it costs and on which screen it
 * appears.
 */
import type { Feature } from '../../../../server';
import { heroOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { packEvent, sendPacks } from '../eventPacks/server';
import { TIMED } from '../numbers';

const HERO = 405011;
/** So many fragments make him. */
const WHOLE = 50;

const kind = {
  group: TIMED,
  screen: PanelDefine.PANEL_ID_114,
  name: '名将来投',
  packs: [
    {
      name: '名将来投',
      cost: 98,
      times: 2,
      items: [
        [HERO, WHOLE],
        [ItemDefine.ITEM_ZUANSHI, 980],
        [ItemDefine.ITEM_YINGHUN, 1000],
      ],
    },
  ],
} as const;

/**
 * packEvent yields a key with its value, so the one pair is wrapped in a list for fromEntries.
 */
export const events: Feature['events'] = Object.fromEntries([packEvent(kind, sendPacks(kind, Number(heroOf(HERO).body)))]);
