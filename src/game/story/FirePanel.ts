import { Global, type Magic, MySoundManager, Utils } from '../../core';
import { ColourFilter, timer, view } from '../../engine';
import { Panel, UIManager } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';

const WORDS = 3000;
/** The city by the light of the flames. */
const night = new ColourFilter([0.6, 0, 0, 0, 8, 0, 0.52, 0, 0, 0, 0, 0, 0.7, 0, 10, 0, 0, 0, 1, 0]);

/** The city burns, until the story puts the fire out. */
export class FirePanel extends Panel {
  static readonly instance = new FirePanel();
  uiClass = view('guide/FirePanel');

  /** The words that begin the story have still to come. */
  private hasWords = false;
  private ani: Magic | null = null;
  private ani2: Magic | null = null;

  /** `isTips` is the fire alone. A tutorial waits for the words: they also come when the city burns already. */
  show(isTips = false): void {
    if (!isTips && !this.ani2) this.hasWords = true;
    if (this.inStage()) this.speak();
    else this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.setBlackMask(0);
    this.setParent(Global.broadcastLayer);
    this.ui.zOrder = 1000;
  }

  override onShow(): void {
    const { ui } = this;
    // The player goes on playing below the flames.
    ui.childAt(0)!.visible = false;
    this.ani = Utils.playMagic(ui.box, 0, 0, 'guide/shanguang', undefined, true);
    this.ani.scaleY = Global.SIGHT_HEIGHT / Global.STAGE_HEIGHT;
    MySoundManager.playUISound('boss');
    UIManager.enterCity();
    this.shade([night]);
    this.speak();
  }

  private speak(): void {
    if (!this.hasWords) return;
    this.hasWords = false;
    this.ani2 = Utils.playMagic(this.ui.box, 0, 0, 'cn/qdlx-wenzhi', undefined, true);
    timer.once(WORDS, this, this.goOn);
  }

  private goOn(): void {
    this.endWords();
    features.GuidePanel?.next();
  }

  private shade(filters: ColourFilter[]): void {
    const { ui, initFlag } = BuildMapPanel.instance;
    if (initFlag) ui.filters = filters;
  }

  private endWords(): void {
    this.ani2?.dispose();
    this.ani2 = null;
  }

  override onHide(): void {
    this.shade([]);
    this.ani?.dispose();
    this.ani = null;
    this.endWords();
  }
}

declare global {
  interface Features {
    FirePanel: FirePanel;
  }
}

features.FirePanel = FirePanel.instance;
