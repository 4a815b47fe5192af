/*
 * Splits the results of a battle into two sides by position and stacks them in one scroll. The
 * results come through setHurtData(), the outcome and the two players through fields, and all must
 * be set before open(), because onShow() reads them then.
 */
import { view } from '../../../engine';
import type { CombatResultNet, RoleBase } from '../../../net';
import { Panel } from '../../../ui';

const LAST_ATTACKER = 6;
const OWN_PET = 13;
const ENEMY_PET = 14;
const HEADER = 127;
const ROW = 71;
const GAP = 25;

/** What each fighter of a battle has done, and suffered. */
export class BattleDataDetailDialog extends Panel {
  static readonly instance = new BattleDataDetailDialog();
  uiClass = view('battle/BattleDataDetailDialog');
  override res = ['battle'];
  // The field stays in view.
  override showLoading = false;

  isWin = false;
  play1: RoleBase | null = null;
  play2: RoleBase | null = null;
  private results: readonly CombatResultNet[] = [];

  setHurtData(result: readonly CombatResultNet[]): void {
    this.results = result;
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { panel, boxSides, play1, play2 } = this.ui;
    panel.scrollTo(0, 0);
    const isOwn = ({ pos }: CombatResultNet) => pos <= LAST_ATTACKER || pos === OWN_PET;
    const own = this.results.filter(isOwn);
    // Leaves 7 to 12 and 14; a position above 14 appears on neither side.
    const others = this.results.filter(unit => !isOwn(unit) && unit.pos <= ENEMY_PET);
    play1.setPlayerData(own, this.isWin, this.play1);
    play2.setPlayerData(others, !this.isWin, this.play2);
    // Three rows give 127 + 3 * 71 = 340, so the other side begins at 340 + 25 = 365.
    play1.height = HEADER + ROW * own.length;
    play2.height = HEADER + ROW * others.length;
    play2.y = play1.y + play1.height + GAP;
    boxSides.height = play2.y + play2.height;
  }
}
