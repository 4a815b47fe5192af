/*
 * Shows the crew and spoils of one ship in a dialog, from which the player fights or sweeps it.
 * `show` keeps the ship's record in `data` and opens the dialog; `onShow` then empties the view
 * and asks the server, whose answer fills it through `GC_GARDEN_COPY_INFO`. While the dialog is
 * open, the expedition panel hands each new list of ships to `update`, which closes or redraws it.
 */
import { CombatDefine, ItemDefine, type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type gardenCopyInfo, type HeroSimple, type ItemData, Msg } from '../../../net';
import { CXSweepCntDailog, countdown, Panel } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { FiefData } from '../FiefData';
import { initFoes, showFoes, showSpoils } from './foes';
import { hasOrders } from './orders';

const { COMBAT_TYPE19 } = CombatDefine;
const SHIP = 2;
const BEATEN = 1;
const FIRE = 2004;
const SIZE = 0.4;

/** The robbers of one ship, and what they have with them. */
export class FiefEnemyPanel extends Panel {
  static readonly instance = new FiefEnemyPanel();
  uiClass = view('fief/FiefEnemyPanel');

  private data: gardenCopyInfo | null = null;
  private fire: Magic | null = null;

  show(data: gardenCopyInfo): void {
    this.data = data;
    this.openAnew();
  }

  /** Others may have come in the place of those whom the player looks at. */
  update(ships: readonly gardenCopyInfo[]): void {
    const { data } = this;
    // Ships are matched by number. One that is missing from the list leaves the dialog as it is;
    // another type under the same number closes it, and a changed state alone draws it again.
    const ship = ships.find(({ index }) => index === data?.index);
    if (!this.inStage() || !data || !ship) return;
    if (ship.type !== data.type) this.close();
    else if (ship.state !== data.state) this.show(ship);
  }

  GC_GARDEN_COPY_INFO(
    heroes: readonly HeroSimple[],
    reward: readonly ItemData[],
    rewardRate: readonly ItemData[],
    time: number,
    index: number,
  ): void {
    // The player may have looked at another ship since.
    if (!this.inStage() || index !== this.data?.index) return;
    showFoes(this.ui.foes, heroes);
    showSpoils(this.ui.rewards, reward, rewardRate);
    // `time` is in seconds, so 90 sets the end 90,000 ms from now. When it runs out, the dialog
    // asks for the ship again.
    countdown(this.ui.txtTime, Date.now() + time * 1000, { words: '{1}后刷新', end: () => this.ask() });
  }

  updateCnt(): void {
    if (this.inStage()) this.ui.money.update();
  }

  override onFirst(): void {
    this.setDialog();
    initFoes(this.ui.foes);
    this.ui.btnFight.on(Event.CLICK, this, this.fight);
    this.ui.btnSweep.on(Event.CLICK, this, this.sweep);
  }

  override onShow(): void {
    const { ui } = this;
    const isBeaten = this.data!.state === BEATEN;
    ui.btnFight.disabled = isBeaten;
    ui.btnSweep.disabled = isBeaten;
    ui.boxBeaten.visible = isBeaten;
    ui.foes.setDatas([]);
    ui.rewards.show([]);
    countdown(ui.txtTime, 0);
    // An earlier fire has to go before the field is written again, or nothing would be left to
    // dispose it by.
    this.endFire();
    if (isBeaten) this.fire = Utils.playMagic(ui.boxFire, 0, 0, FIRE, undefined, true, SIZE);
    this.ask();
  }

  private ask(): void {
    Msg.CG_GARDEN_COPY_INFO(SHIP, this.data!.index);
  }

  override onHide(): void {
    this.endFire();
  }

  private endFire(): void {
    this.fire?.dispose();
    this.fire = null;
  }

  private fight(): void {
    if (!hasOrders('fight')) return;
    const { index } = this.data!;
    this.close();
    // In the server's `read`, a parameter without a bar, such as '4', means one fight against ship
    // 4.
    reach(features.ZZTeamShapePanel, editor => editor.show(COMBAT_TYPE19, String(index)));
  }

  private sweep(): void {
    if (!hasOrders('sweep')) return;
    const { index } = this.data!;
    this.close();
    CXSweepCntDailog.instance.show(ItemDefine.ITEM_ZILUOLAN, FiefData.violet, COMBAT_TYPE19, index);
  }
}

declare global {
  interface Features {
    FiefEnemyPanel: FiefEnemyPanel;
  }
}

features.FiefEnemyPanel = FiefEnemyPanel.instance;
