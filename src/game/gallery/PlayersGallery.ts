/*
 * Fills the rows of players and the list of rewards by rank with made-up records. The list is
 * built once in onFirst and gets its data in onShow, which therefore relies on onFirst having run.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { Panel, type RapidScrollView, rapidList, writeOnline } from '../../ui';
import { rewards, role } from './records';

const tiers = [
  { minRank: 1, maxRank: 1, items: rewards(5) },
  { minRank: 2, maxRank: 2, items: rewards(7) },
  { minRank: 4, maxRank: 10, items: rewards(3) },
  { minRank: 1001, maxRank: 9999, items: rewards(1) },
];

/** Players in rows: opponent, member, applicant, record of a fight, a vacant place; and rewards by rank. */
export class PlayersGallery extends Panel {
  static readonly instance = new PlayersGallery();
  uiClass = view('gallery/PlayersGallery');

  /**
   * The view of the list; the rows it is fed are the `tiers` of the module.
   */
  private tiers!: RapidScrollView<(typeof tiers)[number]>;

  override onFirst(): void {
    this.tiers = rapidList(
      this.ui.panelTiers,
      { spacingY: 8 },
      {
        ItemText: ({ ranks }, { minRank, maxRank }: (typeof tiers)[number]) => ranks.setRange(minRank, maxRank),
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
      },
    );
  }

  override onShow(): void {
    const { ui } = this;
    for (const row of [0, 1, 2, 3]) {
      // Row 0 gets head 1 and level 30, row 3 gets head 4 and level 120.
      ui[`head${row}`].showPlayer(role({ head: row + 1, lv: 30 * (row + 1) }));
      ui[`txtName${row}`].text = ['白鹿', '长庚', '折柳', '听雨'][row];
    }
    // With null there is no role to show, and the name beside it is a plain text.
    ui.head4.showPlayer(null);
    ui.txtName4.text = '虚位以待';
    ui.txtPoints0.text = '积分：1280';
    ui.txtPower0.text = Utils.getZdlNum(345678);
    ui.txtPost1.text = '盟主';
    writeOnline(ui.txtTime1, true, 0);
    writeOnline(ui.txtTime2, false, 7200);
    writeOnline(ui.txtTime3, false, 90);
    ui.txtResult3.text = '败';
    this.tiers.updateView(tiers, 'top');
  }
}
