/*
 * Shows a worn crystal, either with the ways to transform and raise it or only to be looked at and
 * confirmed. `show` stores the type, the crystal and its hero before it opens the dialog, and
 * `onShow` chooses the buttons from them. The buttons that lead to another screen pass the same
 * crystal and hero on. Loading the module puts the instance into `features`.
 */
import { features, Global } from '../../../core';
import { Event, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { Panel } from '../../../ui';
import { isFull, showCrystal } from './crystals';
import { ShuiJingChange } from './ShuiJingChange';
import { ShuiJingUpPanel } from './ShuiJingUpPanel';

/** The crystal that a hero wears, and what can be done with it. */
export class ShuiJingTip extends Panel {
  static readonly instance = new ShuiJingTip();
  readonly TYPE_CHANGE = 1;
  /** It is only looked at. */
  readonly TYPE_SURE = 2;
  uiClass = view('heroSystem/ShuiJingTip');

  private type: number = this.TYPE_CHANGE;
  private data!: ItemData;
  private heroId = 0;
  private heroIndex = 0;

  show(type: number, data: ItemData, heroId = 0, heroIndex = 0): void {
    this.type = type;
    this.data = data;
    this.heroId = heroId;
    this.heroIndex = heroIndex;
    this.openAnew();
  }

  /** Shows what the new level has made of it. */
  GC_SHUIJING_UPLV_DO(heroId: number, heroIndex: number, crystal: ItemData): void {
    this.show(this.TYPE_SURE, crystal, heroId, heroIndex);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // One handler serves both, as they differ only in width and place; the screen to open comes as
    // its argument.
    for (const button of [ui.btnChange, ui.btnChange2]) button.on(Event.CLICK, this, this.goTo, [ShuiJingChange.instance]);
    ui.btnUp.on(Event.CLICK, this, this.goTo, [ShuiJingUpPanel.instance]);
    ui.btnOk.on(Event.CLICK, this, this.close);
    ui.btnReset.on(Event.CLICK, this, this.reset);
  }

  override onShow(): void {
    const { ui, data } = this;
    const isOwn = this.type === this.TYPE_CHANGE;
    // Below the last level two buttons share the row; at the last level raising falls away and the
    // wide `btnChange2` takes the whole place.
    ui.btnChange.visible = ui.btnUp.visible = isOwn && !isFull(data);
    ui.btnChange2.visible = isOwn && isFull(data);
    ui.btnOk.visible = !isOwn;
    const [details] = data.equip;
    // An item without equipment details has no power to tell, so the row goes and the text is
    // emptied.
    ui.boxPower.visible = details !== undefined;
    ui.txtPower.text = details?.zhanli ?? '';
    showCrystal(ui.cell, ui.txtName, ui.attrs, data);
    ui.txtName.color = Global.color[data.rare] ?? '#4a2c1a';
  }

  private goTo(screen: ShuiJingChange | ShuiJingUpPanel): void {
    // Closing leaves the fields as they are, so the next screen can still be given them.
    this.close();
    screen.show(this.data, this.heroId, this.heroIndex);
  }

  private reset(): void {
    features.HeroResetPanel?.shuijingResetQuery(this.heroId, this.heroIndex);
    this.close();
  }
}

declare global {
  interface Features {
    ShuiJingTip: ShuiJingTip;
  }
}

features.ShuiJingTip = ShuiJingTip.instance;
