/*
 * Lists the heroes a draw can bring, the highest rating first, and the odds of each grade. Opening
 * asks for the preview, whose heroes can arrive in several parts. They are gathered until a part
 * has isEnd set, and nothing is drawn before that.
 */
import { Utils } from '../../../core';
import { view } from '../../../engine';
import { type DrawCardPreNet, type HeroSimple, Msg } from '../../../net';
import { cellList, Grid, Panel, type RapidScrollView } from '../../../ui';

const RARE = 4;

/** Who can come, and how likely. */
export class HeroGetTipsPanel extends Panel {
  static readonly instance = new HeroGetTipsPanel();
  uiClass = view('heroSystem/HeroGetTipsPanel');

  /** From the parts of the answer that are there. */
  private tempDatas1: HeroSimple[] = [];
  private heroes!: RapidScrollView<HeroSimple>;

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    // Serves both kinds of cells. The empty text also overwrites a mark that an earlier hero left
    // in the cell.
    const mark = (cell: { setLeftCorner(text: string): void }, { rating }: HeroSimple) =>
      cell.setLeftCorner(rating >= RARE ? '稀有' : '');
    const layout = { type: Grid.GRID_TYPE1 + Grid.GRID_TYPE2, spacingX: 12, spacingY: 24 };
    this.heroes = cellList(this.ui.panelHeroes, layout, { GridInfo: mark, GridLabel: mark });
  }

  override onShow(): void {
    // Drops the parts of an earlier answer that did not reach its end.
    this.tempDatas1 = [];
    Msg.CG_DRAWCARD_OP_PREVIEW();
  }

  GC_DRAWCARD_OP_PREVIEW(isEnd: number, list: readonly DrawCardPreNet[], heroList: readonly HeroSimple[]): void {
    this.tempDatas1.push(...heroList);
    if (!isEnd) return;
    const heroes = this.tempDatas1.sort((a, b) => b.rating - a.rating);
    // Emptied before the check of the stage, so that a closed panel does not carry these heroes
    // into the next answer.
    this.tempDatas1 = [];
    if (!this.inStage()) return;
    this.heroes.updateView(heroes, 'top');
    // The odds are taken from the last part alone, and the names in the ui count from 1.
    list.forEach(({ name, weight, weightSuiPian }, i) => {
      this.ui[`boxGrade${i + 1}`].visible = true;
      this.ui[`txtGrade${i + 1}`].text = name;
      this.ui[`txtHero${i + 1}`].text = Utils.toPercent(weight);
      this.ui[`txtFragments${i + 1}`].text = Utils.toPercent(weightSuiPian);
    });
  }
}
