import type { Feature, Session } from '../../../../server';
import { summed } from '../../../../server/bag';
import { PanelDefine } from '../../../ui/PanelDefine';
import { type PackEvent, type PackState, packEvent, sendPacks, wares } from '../eventPacks/server';
import { TIMED } from '../numbers';

const { PANEL_ID_233, PANEL_ID_402, PANEL_ID_407 } = PanelDefine;
const { ingots, silver, training, hurry, recruits, guests } = wares;
/** Money to be saved by buying all at once. */
const DISCOUNT = 0.8;

/** Three packs, each to be had once, and a fourth that holds them all. */
function tiersOf(screen: number, name: string, ...three: PackEvent['packs']): PackEvent {
  const together = {
    name: '全部礼包',
    cost: Math.round(three.reduce((sum, { cost }) => sum + cost, 0) * DISCOUNT),
    items: summed(three.flatMap(({ items }) => items)),
  };
  return { group: TIMED, screen, name, packs: [...three, together].map(pack => ({ ...pack, times: 1 })) };
}

/** All together are sold only while none has been bought alone, and nobody buys them twice. */
const sendTiers = (kind: PackEvent) => (session: Session, state: PackState) => {
  const together = state.packs.at(-1)!;
  const three = state.packs.slice(0, -1).map(pack => (together.left > 0 ? pack : { ...pack, left: 0 }));
  const isOffered = three.every(({ left }) => left > 0);
  const packs = isOffered ? [...three, together] : three;
  sendPacks(kind, 0, isOffered ? together.id : 0)(session, { ...state, packs });
};

const kinds = [
  tiersOf(PANEL_ID_233, '财神礼包', silver, training, recruits),
  tiersOf(PANEL_ID_407, '开服礼包', ingots, training, guests),
  tiersOf(PANEL_ID_402, '良辰礼包', silver, hurry, guests),
];

export const events: Feature['events'] = Object.fromEntries(kinds.map(kind => packEvent(kind, sendTiers(kind))));
