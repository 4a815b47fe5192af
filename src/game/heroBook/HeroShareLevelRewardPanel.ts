/*
 * Lists the rewards of the resonance levels, or announces the gift of one level just reached. Both
 * ways send the same query, whose answer comes in pages; the field gained decides what happens
 * once the last page is in. Above zero, the gift is broadcast and the panel stays as it was; at
 * zero, the levels are sorted and the panel opens.
 */
import { Utils } from '../../core';
import { Handler, view } from '../../engine';
import { type Attr, handle, type ItemData, Msg, Pages } from '../../net';
import { CenterBroadcast, Panel } from '../../ui';
import { features } from '../features';
import { bonusLine } from './bonusLine';

interface Level {
  lv: number;
  attr: Attr[];
  itemList: ItemData[];
}

const PanelView = view('heroSystem/HeroShareLevelRewardPanel');
type Row = InstanceType<typeof PanelView>['listPanel']['cells'][number];

/** What each level of the resonance gives. */
export class HeroShareLevelRewardPanel extends Panel {
  static readonly instance = new HeroShareLevelRewardPanel();
  uiClass = PanelView;
  private readonly pages = new Pages<Level>();
  /** Those ahead come first. */
  private levels: Level[] = [];
  /** Just reached: the next answer tells what it has brought, and opens nothing. */
  private gained = 0;

  /** Opens with the answer. */
  show(): void {
    this.gained = 0;
    this.pages.clear();
    this.request(() => Msg.CG_HERO_BOOK_GET_QUERY());
  }

  tellGain(lv: number): void {
    this.show();
    // Must follow show, which sets gained back to 0. The answer reads it later.
    this.gained = lv;
  }

  override onFirst(): void {
    this.setDialog();
    Utils.initList(this.ui.listPanel);
    this.ui.listPanel.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    this.ui.listPanel.array = this.levels;
  }

  GC_HERO_BOOK_GET_QUERY(isEnd: number, list: Level[]): void {
    // Gives nothing until the page marked as the end has come, so a partial list is never shown.
    const all = this.pages.add(list, isEnd);
    if (!all) return;
    if (this.gained > 0) {
      CenterBroadcast.showItem(all.find(({ lv }) => lv === this.gained)?.itemList ?? []);
      this.gained = 0;
      return;
    }
    // False counts as 0 and true as 1, so unreached levels lead, each group rising. At level 4,
    // the levels 5, 4, 3, 6 become 5, 6, 3, 4.
    this.levels = all.sort((a, b) => Number(this.isReached(a)) - Number(this.isReached(b)) || a.lv - b.lv);
    this.showAnswer();
  }

  private isReached({ lv }: Level): boolean {
    // Without the book's list panel the level counts as 0.
    return lv <= (features.HeroBookListPanel?.curLv ?? 0);
  }

  private draw({ txtLv, attrs, rewards, imgGet, imgNotGet }: Row, index: number): void {
    const level = this.levels[index];
    txtLv.text = level.lv;
    attrs.setLines(level.attr.slice(0, 2).map(bonusLine));
    rewards.show(level.itemList.slice(0, 2));
    imgGet.visible = this.isReached(level);
    imgNotGet.visible = !this.isReached(level);
  }
}

handle('HeroHandler', {
  GC_HERO_BOOK_GET_QUERY: (isEnd, _lv, list) => HeroShareLevelRewardPanel.instance.GC_HERO_BOOK_GET_QUERY(isEnd, list),
});
