import { Action, type Magic, Utils } from '../../../core';
import { timer, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';

const bodies = ['405010', '305011', '204018', '504007', '605011', '104016'];
const FIGHTERS = [1, 2, 3, 4, 5, 6] as const;
const RUSH = 700;
/** When no result comes. */
const PATIENCE = 20_000;

/** Two guilds are fighting: stays until the server tells how it went, or is gone. */
export class GuildBattleIng extends Panel {
  static readonly instance = new GuildBattleIng();
  uiClass = view('guildBattle/GuildBattleIng');
  override showLoading = false;

  private isAsked = true;
  private ground: Magic | null = null;

  /** It stands there before the server is asked, or a quick answer would find nothing to end. */
  fight(): void {
    this.isAsked = false;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false, 0.6, 0);
  }

  override onShow(): void {
    const { ui } = this;
    if (!this.isAsked) Msg.CG_UNION_WAR_BATTLE();
    this.isAsked = true;
    FIGHTERS.forEach((fighter, i) => {
      ui[`figure${fighter}`].body = bodies[i];
      ui[`figure${fighter}`].play(Action.RUN);
    });
    timer.once(RUSH, this, this.strike);
    timer.once(PATIENCE, this, this.close);
    this.ground ??= Utils.playMagic(ui.box, ui.box.width / 2, ui.box.height / 2, 'gonghuiBG', undefined, true);
    this.whileShown(1000, () => {
      if (!Msg.isConnect) this.close();
    });
  }

  override onHide(): void {
    timer.clear(this, this.strike);
    timer.clear(this, this.close);
    this.ground?.dispose();
    this.ground = null;
  }

  private strike(): void {
    for (const fighter of FIGHTERS) this.ui[`figure${fighter}`].play(Action.ATTACT1);
  }
}
