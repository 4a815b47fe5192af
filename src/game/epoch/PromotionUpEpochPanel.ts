/*
 * Compares the new rank with the one before it, and lists the buildings and rewards that came with
 * it. A call to show checks both ranks and stores the promotion, and onShow then fills the rows
 * from the grants of the two ranks, side by side. The buildings are worked out separately from the
 * configuration, since they depend on the grade and not on the single rank.
 */
import { ConfigManager, LangManager, Utils } from '../../core';
import { Handler, type Label, type Picture, type Sprite, view } from '../../engine';
import type { ItemData } from '../../net';
import { Panel } from '../../ui';
import './EpochItem';
import { grantsOf, rankOf } from './rank';

/** What the new rank has raised, and what it has brought. */
export class PromotionUpEpochPanel extends Panel {
  static readonly instance = new PromotionUpEpochPanel();
  uiClass = view('promotion/PromotionUpEpochPanel');
  override res = ['cn/commonpanel'];

  private epoch = 0;
  private reward: ItemData[] = [];

  /** Without arguments the last promotion once more. */
  show(epoch = this.epoch, reward = this.reward): void {
    // The server may know ranks that this client doesn't.
    if (!rankOf(epoch) || !rankOf(epoch - 1)) return;
    // Stored only after the check, so a refused epoch doesn't replace the promotion that a call
    // without arguments repeats.
    this.epoch = epoch;
    this.reward = reward;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { list } = this.ui;
    list.renderHandler = new Handler(this, (cell: Sprite, i: number) => {
      // Building numbers begin at 1 and the table at 0, so '7' reads index 6.
      const { body } = ConfigManager.buildList[Number(list.array[i]) - 1][6];
      Utils.loadImage(cell.childNamed('imgIcon') as Picture, `res/image/com/build/buildIcon/${body}.png`);
    });
  }

  override onShow(): void {
    const { ui, epoch, reward } = this;
    const after = grantsOf(rankOf(epoch)!);
    // The two lists of grants are matched by position, so both ranks must name them in the same
    // order.
    grantsOf(rankOf(epoch - 1)!).forEach(([name, value], i) => {
      const row = ui[`attr${(i + 1) as 1}`];
      [LangManager.getLang(name), value, after[i][1]].forEach((text, j) => {
        (row.childNamed(`txt${j + 1}`) as Label).text = text;
      });
    });
    ui.epochOld.setData(epoch - 1);
    ui.epochNew.setData(epoch);
    const buildings = newBuildings(epoch);
    ui.boxBuilds.visible = buildings.length > 0;
    ui.list.array = buildings;
    ui.items.show(reward);
  }
}

/** They come with a grade, whose first rank brings them all. */
function newBuildings(epoch: number): string[] {
  const [{ group }, before] = [rankOf(epoch)![0], rankOf(epoch - 1)![0].group];
  // Only a step into a higher grade brings buildings. The last matching row with a newBuild entry
  // wins; its text is split at the commas.
  const row = group > before ? ConfigManager.moduleList.findLast(row => row[1].epoch === group && row[9].newBuild) : undefined;
  return row ? row[9].newBuild.split(',') : [];
}
