/*
 * Shows a dialog for a newly gained curio and keeps later ones in a queue. Messages enter through
 * show(), which opens the dialog or queues; a tap then calls next(), which redraws the open dialog
 * with the oldest one waiting. When the queue is empty, a tap closes the dialog and the button
 * leads to the pavilion.
 */
import { Global, Hero, LangManager, type Magic, Utils } from '../../../core';
import { Event, type Press, view } from '../../../engine';
import type { QiwuSimple } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';

/** From this level on the pavilion can be visited. */
const LEVEL = 50;
const SHINE = 7000027;

/** Announces new curios, one after the other. */
export class QWZActive extends Panel {
  static readonly instance = new QWZActive();
  uiClass = view('valhalla/QwzActivePanelUI');

  /** Those that wait, the oldest first. */
  private readonly list: QiwuSimple[] = [];
  /**
   * Must be set before open(), since onShow draws from it.
   */
  private qiwu!: QiwuSimple;
  private eff: Magic | null = null;

  show(qiwu: QiwuSimple): void {
    // Loading counts as busy too; otherwise a second curio arriving before the first is drawn
    // would replace it.
    if (this.inStage() || this.loading) {
      this.list.push(qiwu);
      return;
    }
    this.qiwu = qiwu;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnUp.on(Event.CLICK, this, this.visit);
    this.ui.box.on(Event.CLICK, this, this.onTap);
  }

  override onShow(): void {
    this.draw();
  }

  override onHide(): void {
    this.eff?.dispose();
    this.eff = null;
  }

  /** Beside the button a tap leads on as well. */
  protected override onMaskPress(): void {
    if (!this.next()) this.close();
  }

  private onTap({ target }: Press): void {
    // The button has its own handler, so a press on it must not also count as a tap on the box.
    if (!this.ui.btnUp.contains(target)) this.onMaskPress();
  }

  private next(): boolean {
    const qiwu = this.list.shift();
    if (!qiwu) return false;
    this.qiwu = qiwu;
    this.draw();
    return true;
  }

  private draw(): void {
    const { box_spine, txtName1, icon, txtDesc, head } = this.ui;
    const { name, rare, icon: picture, forHero } = this.qiwu;
    // An empty forHero means a bonus for all heroes: hero is then undefined and the head stays
    // hidden.
    const [hero] = forHero;
    // Moving through the queue redraws without onHide, so the effect of the previous curio has to
    // be disposed here.
    this.eff?.dispose();
    this.eff = Utils.playMagic(box_spine, 0, 0, SHINE, undefined, true);
    txtName1.text = name;
    txtName1.color = Global.color[rare];
    Utils.setItemIcon(icon, picture);
    txtDesc.text = hero ? LangManager.getLangArg('{1}   专属', [LangManager.getLang(hero.name)]) : '全体武将加成';
    head.visible = hero !== undefined;
    if (hero) head.setHead(hero.icon);
  }

  private visit(): void {
    if (Hero.roleBase.lv < LEVEL) {
      CenterBroadcast.show(LangManager.getLangArg('等级达到{1}级解锁', [LEVEL]));
      return;
    }
    // The queue is shown to its end before the visit. With two waiting, two presses bring those up
    // and the third goes to the pavilion.
    if (this.next()) return;
    this.close();
    // qiwu still holds the last one shown, and its kind picks the pavilion's tab: 1 for a hero's
    // own curio, 0 for a common one.
    features.ValhallaQWZPanel!.extPara = this.qiwu.forHero.length > 0 ? 1 : 0;
    openScreen(features.ShenbingMainPanel, features.ShenbingMainPanel?.QIWU);
  }
}
