/*
 * Passes the dungeon's messages from the server to the panels that show them. The state message
 * also decides which screen is due: the choice of a team or the dungeon itself. Messages about
 * combat are heard here as well, through listen.
 */
import { type Handlers, handle, listen } from '../../net';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { DiLaoPanel } from './DiLaoPanel';
import { DiLaoTeamPanel } from './DiLaoTeamPanel';
import { DilaoBoxPanel } from './DilaoBoxPanel';

const dungeon = DiLaoPanel.instance;

export const DilaoHandler = {
  GC_DILAO_QUERY(...state) {
    const [, , , , , , heroList] = state;
    // An empty list means that no team has been chosen today, so the player is led to the choice.
    if (heroList.length === 0) {
      // Whom the player has chosen there already, stays.
      DiLaoTeamPanel.instance.showAnswer(() => {});
      return;
    }
    // The team has been taken, so its screen makes way before the dungeon receives the state.
    if (DiLaoTeamPanel.instance.inStage()) DiLaoTeamPanel.instance.close();
    dungeon.GC_DILAO_QUERY(...state);
  },
  GC_DILAO_UPDATE_FIGHT: pos => dungeon.GC_DILAO_UPDATE_FIGHT(pos),
  GC_DILAO_ITEM_CHANGE: (...change) => dungeon.GC_DILAO_ITEM_CHANGE(...change),
  GC_DILAO_FIGHT_RESULT(...outcome) {
    const [result, type, items] = outcome;
    // Both need the outcome: one panel takes the items for the end of the battle, the other the
    // whole message.
    BattleEndPanel.instance.GC_DILAO_FIGHT_RESULT(result, type, items);
    dungeon.GC_DILAO_FIGHT_RESULT(...outcome);
  },
  GC_DILAO_SHOP_BUY() {
    dungeon.GC_DILAO_SHOP_BUY();
    // The box asks for its goods again, so that what was bought leaves the shelves.
    DilaoBoxPanel.instance.GC_DILAO_SHOP_BUY();
  },
  GC_DILAO_SAODANG: items => dungeon.GC_DILAO_SAODANG(items),
  GC_DILAO_SHOP_CNTS: cnts => dungeon.GC_DILAO_SHOP_CNTS(cnts),
  GC_DILAO_SHOP_QUERY: (type, list) => DilaoBoxPanel.instance.GC_DILAO_SHOP_QUERY(type, list),
} satisfies Handlers['DilaoHandler'];

handle('DilaoHandler', DilaoHandler);

listen('CombatHandler', {
  GC_COMBAT_FINISH: data => dungeon.GC_COMBAT_FINISH(data),
  GC_COMBAT_POS_QUERY: ({ combatType, isQuick }) => dungeon.GC_COMBAT_POS_QUERY(combatType, isQuick),
});
