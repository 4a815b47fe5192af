import { LangManager, MySoundManager, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { type HeroSimple, ItemData } from '../../net';
import { GridType } from '../grids';
import { Panel } from '../Panel';
import { PanelLogic } from '../PanelLogic';
import { Grid } from '../widgets/Grid';
import { stack } from './stack';

const COLUMNS = 5;
const STEP = 130;
/** So many rows are seen at once. */
const ROWS = 4;

/** Celebrates what the player has just received. */
export class RewardCommonPanel extends Panel {
  static readonly instance = new RewardCommonPanel();
  uiClass = view('commonpanel/RewardCommonPanel');

  /** Runs once, when the player has seen the rewards. Others may set it while `showFlag` is on. */
  callback: (() => void) | null = null;
  /** Rewards are shown, or about to be. */
  showFlag = false;
  private datas: readonly (ItemData | HeroSimple)[] = [];
  private imgTitlePath = '';
  private desc = '';
  private readonly cells: Grid[] = [];

  show(
    datas: readonly (ItemData | HeroSimple)[],
    imgTitlePath = LangManager.getPath('commonpanel/font_gongxihuode.png'),
    desc = '',
    callback: (() => void) | null = null,
  ): void {
    // Rewards that are still shown are closed first, so that their callbacks run.
    while (this.showFlag) this.close();
    this.datas = [...datas];
    this.imgTitlePath = imgTitlePath;
    this.desc = desc;
    this.callback = callback;
    this.showFlag = true;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0.9);
    Utils.initScrolPanel(this.ui.panel);
    this.ui.btnGuide.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const { box, bg, boxTitle, imgTitle, txtDesc, panel, btnGuide } = this.ui;
    MySoundManager.playUISound('get');
    Utils.loadImage(imgTitle, this.imgTitlePath);
    txtDesc.text = this.desc;
    txtDesc.visible = this.desc !== '';
    this.fill();
    panel.height = Math.min(Math.ceil(this.datas.length / COLUMNS), ROWS) * STEP;
    panel.scrollTo(0, 0);
    stack(box, [boxTitle, txtDesc, panel, btnGuide], 16);
    bg.height = box.height;
    Utils.playMagicOnce(box, box.width / 2, 0, 10210);
  }

  override close(): void {
    super.close();
    this.finish();
  }

  override onHide(manualClose: boolean): void {
    timer.clearAll(this);
    for (const cell of this.cells) cell.clear();
    if (manualClose) return;
    // Put away with other screens, they have been seen.
    PanelLogic.remove(this);
    this.finish();
  }

  private finish(): void {
    if (!this.showFlag) return;
    this.showFlag = false;
    this.callback?.();
  }

  /** The cells come up one after another. */
  private fill(): void {
    const { panel } = this.ui;
    const across = Math.min(this.datas.length, COLUMNS) * STEP - (STEP - Grid.WIDTH);
    for (const [i, data] of this.datas.entries()) {
      const cell = (this.cells[i] ??= new Grid());
      cell.x = (panel.width - across) / 2 + (i % COLUMNS) * STEP;
      cell.y = 10 + Math.floor(i / COLUMNS) * STEP;
      cell.setType(data instanceof ItemData ? GridType.ITEM1 : GridType.HERO1);
      cell.setItemData(data);
      const spirit = data instanceof ItemData && data.qilingItem[0];
      if (spirit) cell.setTopText(`+${spirit.lv}`, '#ffffff', 'right', -5);
      cell.visible = false;
      panel.addChild(cell);
      timer.after(80 * i, this, this.reveal, [cell]);
    }
  }

  private reveal(cell: Grid): void {
    cell.visible = true;
    cell.playAni();
    Utils.playMagicOnce(cell, Grid.WIDTH / 2, Grid.HEIGHT / 2, 10211);
  }
}
