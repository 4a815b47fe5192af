/*
 * Shows the way into the tower of all camps, four entrances to those of the camps, and a button to
 * a further panel. `show` asks for the list, whose answer opens or redraws the panel. The floor in
 * the tower of all camps is read from that list and handed to the entrances, which lock themselves
 * by it.
 */
import { HelpDefine, LangManager, MySoundManager } from '../../core';
import { Event, view } from '../../engine';
import { type CampTowerCopyNet, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../ui';
import { isLow } from './HuanjingMainItem';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';

const { PANEL_ID_246, PANEL_ID_5030 } = PanelDefine;

/** The ways to all towers. */
export class HuanjingMainPanel extends Panel {
  static readonly instance = new HuanjingMainPanel();
  uiClass = view('huanjing/HuanjingMainPanel');
  override res = ['huanjing'];

  /**
   * The last entry is not drawn as a tower; it only brings the red dot of `btnShilian`.
   */
  private list: readonly CampTowerCopyNet[] = [];
  /** The floor on which the player stands in the tower of all camps. */
  private curTowerLv = 0;
  /** It was put away for a tower, where the player may have climbed on. */
  private isOld = false;

  show(): void {
    // Cleared before asking, or the `onShow` that follows the answer would ask again, and so on
    // without end.
    this.isOld = false;
    this.request(() => Msg.CG_CAMPTOWER_LIST());
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_106));
    ui.btnShilian.on(Event.CLICK, this, () => PanelManager.open(PANEL_ID_5030));
    for (const way of [ui.imgTower, ui.txtTowerCnt]) way.on(Event.CLICK, this, this.climb);
  }

  override onShow(): void {
    // The old list is still drawn below, and the answer replaces it.
    if (this.isOld) this.show();
    const { ui } = this;
    ui.btnShilian.visible = !PlatformManager.isInCloseList(PANEL_ID_5030);
    // An empty list gives no towers, which hides all four entrances and the red dots.
    const towers = this.list.slice(0, -1);
    const climbing = towers.find(({ camp }) => camp === 0);
    ui.imgRed.visible = climbing?.isRed === 1;
    // If the list lacks the tower of all camps, the floor known before stays in use.
    if (climbing) {
      this.curTowerLv = climbing.nowLv;
      ui.txtTowerCnt.text = LangManager.getLangArg('第{1}层', [climbing.nowLv]);
    }
    ui.txtDesc1.visible = ui.txtDesc2.visible = isLow(this.curTowerLv);
    const entrances = [ui.zhenying1, ui.zhenying2, ui.zhenying3, ui.zhenying4];
    entrances.forEach((entrance, i) => {
      const tower = towers[i];
      // Entrances go by position in the list, so the place of the tower with camp 0 stays hidden,
      // as do places past the end.
      entrance.visible = tower !== undefined && tower.camp !== 0;
      if (entrance.visible) entrance.setData(tower, this.curTowerLv);
    });
    ui.redShilian.visible = this.list.at(-1)?.isRed === 1;
  }

  /** Other towers are open. */
  protected override onNewDay(): void {
    this.show();
  }

  override onHide(manualClose: boolean): void {
    // Closed by the player, it is opened next through `show`, which asks anyway. Put away
    // otherwise, it has to ask by itself on return.
    this.isOld = !manualClose;
  }

  GC_CAMPTOWER_LIST(list: readonly CampTowerCopyNet[], isQuery: number): void {
    this.list = list;
    // An answer to a question may bring the panel up; a list sent unasked only redraws it while it
    // is on the screen.
    if (isQuery === 1) this.showAnswer(() => this.onShow());
    else if (this.inStage()) this.onShow();
  }

  /** A tap on the text reaches the picture behind it as well. */
  private climb(press: { stop(): void }): void {
    press.stop();
    MySoundManager.playOnClickSound();
    HuanjingTowerPanel.instance.show();
  }
}

PanelManager.register([PANEL_ID_246], HuanjingMainPanel.instance, () => HuanjingMainPanel.instance.show());
