/*
 * Compares the player's stock of two products with 80 of each and shows what is lacking. The flag
 * isCanBegin is set from outside before opening: it fills the third row, names the button, and
 * decides whether a press leads on to DefetPanel or only closes.
 */
import { LangManager } from '../../core';
import { Event, type Label, view } from '../../engine';
import { Panel, signals } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { features } from '../features';
import { DefetPanel } from './DefetPanel';

const SUPPLIES = 80;

/** What the player's army lacks, before it goes down. */
export class DefetInfoPanel extends Panel {
  static readonly instance = new DefetInfoPanel();
  uiClass = view('guide/DefetInfoPanel');

  isCanBegin = true;

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnBegin.on(Event.CLICK, this, this.begin);
  }

  override onShow(): void {
    const { btnBegin, txt1, txt2, txt3 } = this.ui;
    const { SHIWU, MUCAI } = ProductManager;
    btnBegin.label = LangManager.getLang(this.isCanBegin ? '列阵' : '知道了');
    const held = (product: number) => ProductManager.getValueById(product) ?? 0;
    write(txt1, held(SHIWU), SUPPLIES);
    write(txt2, held(MUCAI), SUPPLIES);
    // The flag is written like a stock of one: true gives (1/1) in the good colour, false gives
    // (0/1) in the bad one.
    write(txt3, Number(this.isCanBegin), 1);
  }

  protected override onMaskPress(): void {
    super.onMaskPress();
    features.SystemGuideManager?.goBack();
  }

  private begin(): void {
    this.close();
    if (this.isCanBegin) DefetPanel.instance.show();
  }
}

function write(label: Label, held: number, needed: number): void {
  // Rounded down, so that 79.9 reads (79/80) and agrees with the bad colour chosen from the exact
  // value.
  label.text = `(${Math.floor(held)}/${needed})`;
  label.color = signals()[held >= needed ? 'good' : 'bad'];
}

declare global {
  interface Features {
    DefetInfoPanel: DefetInfoPanel;
  }
}

features.DefetInfoPanel = DefetInfoPanel.instance;
