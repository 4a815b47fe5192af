/*
 * Opens the game and charges stamina for each start. When first opened it stays invisible until
 * the tables are loaded and the player manager has restored the saved values; a failed load offers
 * another try. Its buttons then close it and open the other screens.
 */
import { MassLoader } from '../../core';
import { Event, Handler, view } from '../../engine';
import { offerRetry } from '../../ui';
import { ThreeEliminateBagPanel } from './ThreeEliminateBagPanel';
import { ThreeEliminateGamePanel } from './ThreeEliminateGamePanel';
import { folder, picturesAt, ThreeEliminatePage } from './ThreeEliminatePage';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';
import { ThreeEliminateShopPanel } from './ThreeEliminateShopPanel';

const GAME_COST = 12;

/**
 * The player manager reads these by the same paths through getAssetJson, so a table added there
 * must be listed here as well.
 */
export const tables = ['Shop', 'Text', 'Item'].map(name => `${picturesAt}/json/${name}.json`);

/** The start screen. It brings the tables and most pictures of the game. */
export class ThreeEliminateLoginPanel extends ThreeEliminatePage {
  static readonly instance = new ThreeEliminateLoginPanel();
  uiClass = view(`${folder}/ThreeEliminateLoginPanel`);
  override res = ['Game', 'Public', 'Shop'].map(name => `${folder}/${name}`);

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    super.onFirst();
    ThreeEliminatePlayerMgr.initGameTime = Date.now();
    const { btn_login, btn_shop, btn_add, btn_bag } = this.ui;
    btn_login.on(Event.CLICK, this, this.onStart);
    btn_shop.on(Event.CLICK, this, this.onShop);
    btn_add.on(Event.CLICK, this, this.onShop);
    btn_bag.on(Event.CLICK, this, () => ThreeEliminateBagPanel.instance.takeOver(this));
    this.ui.visible = false;
    this.loadTables();
  }

  protected override showState(): void {
    this.updateGold();
    this.updateSP();
  }

  private loadTables(): void {
    MassLoader.load(tables, Handler.create(this, this.onTables));
  }

  private onTables(isComplete: boolean): void {
    if (!isComplete) {
      offerRetry('资源加载失败，请重试', () => this.loadTables());
      return;
    }
    // Before the screen is shown, so that it never appears with the starting values in place of
    // the saved ones.
    ThreeEliminatePlayerMgr.Instance.loadData();
    this.ui.visible = true;
  }

  updateGold(): void {
    this.ui.dp_num.text = String(ThreeEliminatePlayerMgr.Instance.gold);
  }

  updateSP(): void {
    this.ui.sp_num.text = String(ThreeEliminatePlayerMgr.Instance.SP);
  }

  private onStart(): void {
    const player = ThreeEliminatePlayerMgr.Instance;
    // Exactly 12 is enough and leaves 0. The price is also written out in the label under the
    // start button, which doesn't follow this constant.
    if (player.SP < GAME_COST) {
      player.toast('not_enough_sp');
      return;
    }
    player.SP -= GAME_COST;
    ThreeEliminateGamePanel.instance.takeOver(this);
  }

  private onShop(): void {
    ThreeEliminateShopPanel.instance.takeOver(this);
  }
}

// Runs on import. The back buttons of the other screens open this home, so it must be set before
// one is tapped.
ThreeEliminatePage.home = ThreeEliminateLoginPanel.instance;
