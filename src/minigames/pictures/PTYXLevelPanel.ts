/*
 * Lets the player switch between three tabs and choose an unlocked level. Each showing returns to
 * the first tab and selects the newest open level; the choice stays here until the start button
 * hands it on to the game panel.
 */
import { Event, Handler, view } from '../../engine';
import { levels } from './levels';
import { PTYXGamePanel } from './PTYXGamePanel';
import { PTYXMainPanel } from './PTYXMainPanel';
import { PTYXPanel } from './PTYXPanel';
import { begin, chosen, coins, unlocked } from './progress';

/** The town, the levels and the ranking. */
export class PTYXLevelPanel extends PTYXPanel {
  static readonly instance = new PTYXLevelPanel();

  uiClass = view('MiniGame/ptyx/ChoLvScene');
  protected readonly secondLook = view('MiniGame/ptyx2/ChoLvScene');
  /** From 1. */
  private choLvsN = 1;

  override onFirst(): void {
    super.onFirst();
    const { tabs, boxTown, btnStart } = this.ui;
    tabs.selectHandler = new Handler(this, this.openTab);
    // The title panel is passed as the caller, since show works on its own this.
    boxTown.on(Event.CLICK, PTYXMainPanel.instance, PTYXMainPanel.instance.show);
    btnStart.on(Event.CLICK, this, this.TurnGame);
    for (const level of levels.keys()) this.ui[`btnLevel${level + 1}`].on(Event.CLICK, this, this.ChaLvTip, [level + 1]);
  }

  override onShow(): void {
    super.onShow();
    begin();
    this.ui.txtCoins.text = `${coins.value}`;
    // Setting the index is enough: the tabs' handler shows the matching box.
    this.OpenMain();
    this.ChaLvTip(unlocked.value);
  }

  OpenMain(): void {
    this.ui.tabs.selectedIndex = 0;
  }

  OpenLvs(): void {
    this.ui.tabs.selectedIndex = 1;
  }

  OpenRank(): void {
    this.ui.tabs.selectedIndex = 2;
  }

  private openTab(index: number): void {
    const { boxTown, boxLevels, boxRanking } = this.ui;
    for (const [i, box] of [boxTown, boxLevels, boxRanking].entries()) box.visible = i === index;
  }

  /** Chooses a level, if it is open. */
  ChaLvTip(level: number): void {
    // With two levels unlocked, a tap on the third changes nothing and the earlier choice stays.
    if (level > unlocked.value) return;
    this.choLvsN = level;
    for (let i = 1; i <= levels.length; i++) {
      this.ui[`imgChosen${i}`].visible = i === level;
      this.ui[`imgLock${i}`].visible = i > unlocked.value;
    }
  }

  /** Plays the chosen level. */
  TurnGame(): void {
    // Must be set before show, because the game panel reads it as it appears.
    chosen.value = this.choLvsN;
    PTYXGamePanel.instance.show();
  }
}
