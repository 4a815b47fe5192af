/*
 * Shows one match of the final: two guilds with banner, name, server and outcome. setData() fills
 * both sides in one loop and keeps the match's id and round, which a click on the replay button
 * hands to GuildBattleDetailPanel.
 */
import { Event, registerNode, view } from '../../../engine';
import type { UnionWarFinalUnionMsg } from '../../../net';
import { Widget } from '../../../ui';
import { outcomePicture, writeOutcome } from '../../arena/rows';
import { flagOf } from '../flagOf';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';

const WON = 1;

/** Two guilds of the final, and how their match has ended. */
export class GuildBattleDescItem extends view('guildBattle/GuildBattleDescItem', Widget) {
  private vestId = '';
  /** The round of the final. */
  private flag = 0;

  constructor() {
    super();
    this.btnReplay.on(Event.CLICK, this, () => GuildBattleDetailPanel.instance.show(this.vestId, this.flag));
  }

  /** It looks the same in every place and in every list. */
  setData({ ourUnion, enemyUnion, vestId }: UnionWarFinalUnionMsg, _index = 0, _type = 1, flag = 0): void {
    this.vestId = vestId;
    this.flag = flag;
    // Without a winner the match is still to come. Outcomes stay hidden then, or both sides would
    // read as beaten.
    const isFought = ourUnion.result === WON || enemyUnion.result === WON;
    for (const [side, { bannerID, name, srvName, result }] of [
      [1, ourUnion],
      [2, enemyUnion],
    ] as const) {
      // A banner of 0 marks an empty place, which is cleared so that no earlier guild remains.
      const isThere = bannerID > 0;
      this[`imgFlag${side}`].skin = isThere ? flagOf(bannerID) : '';
      this[`txtName${side}`].text = isThere ? name : '';
      this[`txtServer${side}`].text = isThere ? srvName : '';
      this[`imgResult${side}`].visible = isThere && isFought;
      this[`imgResult${side}`].skin = outcomePicture(result === WON);
      writeOutcome(this[`txtResult${side}`], result === WON);
    }
    // A guild without a rival can win, but there are no duels to replay: its outcome is shown, and
    // the VS stays.
    this.btnReplay.visible = isFought && ourUnion.bannerID > 0 && enemyUnion.bannerID > 0;
    this.txtVs.visible = !this.btnReplay.visible;
  }
}

registerNode('guildBattle/GuildBattleDescItem', GuildBattleDescItem);

declare global {
  interface SceneClasses {
    'guildBattle/GuildBattleDescItem': GuildBattleDescItem;
  }
}
