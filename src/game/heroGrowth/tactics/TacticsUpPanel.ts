import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type SkillNet } from '../../../net';
import { Panel } from '../../../ui';
import { TacticsResetPanel } from './TacticsResetPanel';

/** Raises the level of a tactic, or forgets it. */
export class TacticsUpPanel extends Panel {
  static readonly instance = new TacticsUpPanel();
  uiClass = view('heroSystem/tactics/TacticsUpPanel');

  private ind = 0;
  private pos = 0;
  /** As it is, and as it will be; at its highest level there is only the first. */
  private skillList: readonly SkillNet[] = [];
  private upCost: readonly ItemData[] = [];

  GC_ZHANFA_UP_QUERY(ind: number, pos: number, skillList: readonly SkillNet[], upCost: readonly ItemData[]): void {
    this.ind = ind;
    this.pos = pos;
    this.skillList = skillList;
    this.upCost = upCost;
    this.showAnswer();
  }

  /** The next level comes with an answer of its own. */
  GC_ZHANFA_UP_DO(): void {}

  override onFirst(): void {
    this.setDialog();
    const { btnUp, btnForget, btnForget1 } = this.ui;
    btnUp.on(Event.CLICK, this, this.raise);
    for (const button of [btnForget, btnForget1]) button.on(Event.CLICK, this, this.forget);
  }

  override onShow(): void {
    const { ui } = this;
    const [now, next] = this.skillList;
    ui.boxNext.visible = next !== undefined;
    ui.boxMax.visible = !next;
    if (now) {
      ui.skillNow.setSource(now);
      ui.txtNameNow.text = now.name;
      ui.txtDescNow.text = now.desc;
    }
    if (!next) return;
    ui.skillNext.setSource(next);
    ui.txtNameNext.text = next.name;
    ui.txtDescNext.text = next.desc;
    ui.costs.setCosts(this.upCost);
  }

  /** Not again before the next level's price is there. */
  private raise(): void {
    if (this.isEcho) return;
    askOnce('GC_ZHANFA_UP_QUERY', () => this.request(() => Msg.CG_ZHANFA_UP_DO(this.ind, this.pos)));
  }

  private forget(): void {
    this.close();
    TacticsResetPanel.instance.request(() => Msg.CG_ZHANFA_RESET_QUERY(this.ind, this.pos));
  }
}
