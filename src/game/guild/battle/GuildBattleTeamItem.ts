/*
 * Draws a card for one guild with its flag, name, rank and teams. `setData` first notes whether
 * the guild is the own one, then sets colours and texts, and last fills the list, whose rows read
 * that note.
 */
import { LangManager, Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { UnionInfo, UnionWarTeamInfo } from '../../../net';
import { type RapidScrollView, rapidList, Widget } from '../../../ui';
import { flagOf } from '../flagOf';

/**
 * In `name` and `rank` the first colour is that of the letters, the second that of their outline.
 */
const OWN = { skin: 'wofang_hong', name: ['#8a1f14', '#fdeae2'], rank: ['#ffffff', '#8a2a1c'] };
const RIVAL = { skin: 'duishou_lan', name: ['#234a92', '#e2effa'], rank: ['#ffffff', '#2c3f7a'] };

/** A guild with its teams. A rival hides the heroes of some. */
export class GuildBattleTeamItem extends view('guildBattle/GuildBattleTeamItem', Widget) {
  private isSelf = false;
  private readonly list: RapidScrollView<UnionWarTeamInfo>;

  constructor() {
    super();
    this.list = rapidList(
      this.panelTeams,
      { spacingY: 6 },
      {
        ItemText: ({ txtNo, txtPower }, { zhandouli }: UnionWarTeamInfo, index) => {
          txtNo.text = index + 1;
          txtPower.text = Utils.getZdlNum(zhandouli);
        },
        ItemHeroes: ({ lineup, imgHidden, txtHidden }, { heroInfo, hide }) => {
          // Marks hide heroes on a rival's card only; the own guild sees its full lineups even
          // where `hide` is 1.
          imgHidden.visible = txtHidden.visible = hide === 1 && !this.isSelf;
          lineup.visible = !txtHidden.visible;
          // A hidden lineup is not filled, so its heroes do not get into the node either.
          if (lineup.visible) lineup.show(heroInfo);
        },
      },
    );
  }

  setData({ name, server, bannerId, rank, rankArea }: UnionInfo, teams: readonly UnionWarTeamInfo[], isSelf = false): void {
    // Has to come before `updateView`, or the rows would be drawn by the side of the previous
    // guild.
    this.isSelf = isSelf;
    const look = isSelf ? OWN : RIVAL;
    this.imgBg.skin = `res/image/com/guildBattle/${look.skin}.png`;
    this.imgFlag.skin = flagOf(bannerId);
    this.txtServer.text = server;
    // The own card shows `rank`, the rival's `rankArea`; apart from that, both labels are treated
    // alike.
    for (const [label, text, [color, strokeColor]] of [
      [this.txtName, name, look.name],
      [this.txtRank, LangManager.getLangArg('排名：{1}', [isSelf ? rank : rankArea]), look.rank],
    ] as const) {
      label.text = text;
      label.color = color;
      label.strokeColor = strokeColor;
    }
    this.list.updateView([...teams], 'top');
  }
}

registerNode('guildBattle/GuildBattleTeamItem', GuildBattleTeamItem);

declare global {
  interface SceneClasses {
    'guildBattle/GuildBattleTeamItem': GuildBattleTeamItem;
  }
}
