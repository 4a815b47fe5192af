/*
 * Asks the server what one painting costs, gives and requires, shows the answer, and plays the
 * drawing before reporting it. Control runs from show() through the detail answer to onShow(), and
 * after a click from draw() through colour() to finish(), which sends the request to hang the
 * painting. The grey of the picture doubles as state: grey means that it can still be drawn. The
 * dialog doesn't close itself on success; PaintingPanel does that when the new wall arrives.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { handle, type ItemData, Msg, type WallPaintNet } from '../../../net';
import { CenterBroadcast, CommonGetPanel, Grid, MoneyItem, Panel, showCost, signals } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { rankOf } from '../rank';
import { pictureOf, showBonuses } from './bonuses';

/** The brush moves for a second, and the colours dry for another. */
const STROKE = 1000;
/** How long the server may take to hang the painting up. */
const PATIENCE = 3000;

/** Draws a painting for what it costs, if the player's rank allows it. */
export class PaintingDetailPanel extends Panel {
  static readonly instance = new PaintingDetailPanel();
  uiClass = view('painting/PaintingDetailPanel');

  private painting!: WallPaintNet;
  private needItem: ItemData[] = [];
  reward: ItemData[] = [];
  private needEpoch = 0;
  /**
   * True from the click until finish(). It blocks a second click and keeps close() from working in
   * the meantime.
   */
  private isPlaying = false;
  private isEarly = false;

  /** Opens on the answer. `isEarly`: another one comes before it. */
  show(painting: WallPaintNet, isEarly = false): void {
    this.painting = painting;
    this.isEarly = isEarly;
    this.request(() => Msg.CG_BUSINESS_WALLPAINT_DETAIL(painting.id));
  }

  GC_BUSINESS_WALLPAINT_DETAIL(needItem: ItemData[], reward: ItemData[], needEpoch: number): void {
    // All three fields are set before showAnswer(), because onShow() and the getters read them.
    this.needItem = needItem;
    this.reward = reward;
    this.needEpoch = needEpoch;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnStar, btnToPanel } = this.ui;
    btnStar.on(Event.CLICK, this, this.draw);
    btnToPanel.on(Event.CLICK, this, () => openScreen(features.PromotionPanel));
    for (const cell of this.cells) cell.setType(Grid.GRID_TYPE1);
  }

  private get cells(): Grid[] {
    return [this.ui.item0, this.ui.item1, this.ui.item2];
  }

  private get held(): number {
    // Reads the first cost without a check, so it needs an answer that names at least one item.
    return MoneyItem.getValue(this.needItem[0].id);
  }

  private get hasRank(): boolean {
    return Hero.roleBase.epoch >= this.needEpoch;
  }

  override onShow(): void {
    const { ui, painting, hasRank } = this;
    const [need] = this.needItem;
    Utils.loadImage(ui.imgIcon, pictureOf(painting));
    ui.txtName.text = LangManager.getLang(painting.name);
    this.showDrawn(false);
    this.cells.forEach((cell, i) => {
      // Three cells are there: with two rewards the third is hidden, and a fourth reward would not
      // be shown.
      cell.visible = i < this.reward.length;
      if (cell.visible) cell.setItemData(this.reward[i]);
    });
    Utils.setItemIcon(ui.imgNeedIcon, need.icon);
    showCost(ui.txtNeedCnt, need, { format: String });
    const rank = rankOf(this.needEpoch);
    // Grade and position fill {1} and {2}. When no rank is found for the number, both stay blank.
    const names = rank ? [rank[3].grade, rank[2].position].map(name => LangManager.getLang(name)) : ['', ''];
    ui.txtTypeName.text = LangManager.getLangArg('达到{1}{2}', names);
    ui.txtCount.text = `${Number(hasRank)}/1`;
    ui.txtCount.color = signals()[hasRank ? 'good' : 'bad'];
    ui.imgGou.visible = hasRank;
    ui.btnToPanel.visible = !hasRank;
    showBonuses([ui.boxAttr1, ui.boxAttr2, ui.boxAttr3, ui.boxAttr4], painting);
  }

  private showDrawn(isDrawn: boolean): void {
    // draw() reads the grey of imgIconBg again to tell whether the painting is still to be drawn.
    this.ui.imgIconBg.gray = this.ui.txtName.gray = !isDrawn;
  }

  private draw(): void {
    // In colour it waits for the server.
    if (this.isPlaying || !this.ui.imgIconBg.gray) return;
    const [need] = this.needItem;
    // Cost is checked first, then rank, then turn, so the player hears only of the first thing
    // that is lacking.
    if (need.cnt > this.held) CommonGetPanel.instance.show(need);
    else if (!this.hasRank) CenterBroadcast.show(LangManager.getLang('未满足绘制条件'));
    else if (this.isEarly) CenterBroadcast.show(LangManager.getLang('请先完成前一幅壁画'));
    else {
      this.isPlaying = true;
      Utils.playMagicOnce(this.ui.boxAni, 0, 0, 'painting/bohua');
      timer.once(STROKE, this, this.colour);
    }
  }

  private colour(): void {
    this.showDrawn(true);
    timer.once(STROKE, this, this.finish);
  }

  private finish(): void {
    // Must be cleared before the answer comes, or close() would refuse and the dialog would stay
    // open over the new wall.
    this.isPlaying = false;
    Msg.CG_BUSINESS_WALLPAINT_UP(this.painting.id);
    // The answer closes the dialog. Without one nothing was drawn.
    timer.once(PATIENCE, this, this.showDrawn, [false]);
  }

  /** A drawing is not left half done. */
  override close(): void {
    if (!this.isPlaying) super.close();
  }

  override onHide(): void {
    // Without this the pending reset could turn the next painting grey while it is being drawn.
    timer.clear(this, this.showDrawn);
  }
}

const dialog = PaintingDetailPanel.instance;
handle('BusinessHandler', { GC_BUSINESS_WALLPAINT_DETAIL: dialog.GC_BUSINESS_WALLPAINT_DETAIL.bind(dialog) });
