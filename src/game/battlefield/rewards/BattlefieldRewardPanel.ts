/*
 * Shows the rewards for taken points in two tabs, one free and one for buyers of the treasury. The
 * tab's index chooses the title, the banner, the request and the store for the pages. Selecting a
 * tab empties the list and asks the server, and an answer is drawn just when its tab is still
 * selected. Claiming waits for the same message as asking, so the new state arrives by the same
 * path.
 */
import { features, LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type BuyItem, type GBRewardNet, Msg, Pages } from '../../../net';
import { priceOf } from '../../../platform';
import { byClaim, Panel, type RapidScrollView, rapidList } from '../../../ui';

const REWARDS = 0;
const BOUGHT = 1;
const tabs = [
  { title: '战场奖励', banner: 'res/image/com/battlefield/dzc_banner_zcjl01.png' },
  { title: '战场宝库', banner: 'res/image/com/battlefield/dzc_banner_zcbk02.png' },
];

/** What so many points bring: to everybody, and to those who have bought the treasury. */
export class BattlefieldRewardPanel extends Panel {
  static readonly instance = new BattlefieldRewardPanel();
  uiClass = view('battlefield/BattlefieldRewardPanel');
  override res = ['battlefield'];

  /**
   * One store for each tab, so that the pages of two answers under way at once do not mix.
   */
  private readonly pages = [new Pages<GBRewardNet>(), new Pages<GBRewardNet>()];
  private buyData: BuyItem | null = null;
  private redFlag = 0;
  private rewards!: RapidScrollView<GBRewardNet>;

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.onTab);
    // Without an answer from the treasury there is no product yet, and a click does nothing.
    ui.btnBuy.on(Event.CLICK, this, () => this.buyData && features.ShopDefine?.payItem(this.buyData));
    this.rewards = rapidList(
      ui.listPanel,
      { spacingY: 8 },
      {
        ItemLabel: ({ txtPass }, { desc }: GBRewardNet) => void (txtPass.text = desc),
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward),
        ItemBtn: ({ claim }, { status }) => claim.show(status, () => this.onGet()),
      },
    );
  }

  override onShow(): void {
    this.updateRed();
    // Hiding has set the index to -1, so this is a change and the rewards are asked for again.
    this.ui.tab.selectedIndex = REWARDS;
  }

  override onHide(): void {
    this.ui.tab.selectedIndex = -1;
  }

  private onTab(index: number): void {
    if (index < 0) return;
    const { ui } = this;
    const isFree = index === REWARDS;
    ui.boxReward.visible = isFree;
    ui.boxBuy.visible = !isFree;
    ui.txtTitle.text = LangManager.getLang(tabs[index].title);
    Utils.loadImage(ui.imgBanner, tabs[index].banner);
    // Keeps the rewards of the other tab from standing under the new title until the answer comes.
    this.rewards.updateView([], 'top');
    // Before the answer nothing is for sale.
    ui.btnBuy.visible = false;
    if (isFree) Msg.CG_GARDEN_BATTLE_REWARD_QUERY();
    else Msg.CG_GARDEN_BATTLE_CHARGE_QUERY();
  }

  GC_GARDEN_BATTLE_REWARD_QUERY(_usedCnt: number, isEnd: number, list: readonly GBRewardNet[]): void {
    this.showRewards(0, list, isEnd);
  }

  GC_GARDEN_BATTLE_CHARGE_QUERY(
    _usedCnt: number,
    isBuy: number,
    _vipExp: number,
    buyData: BuyItem,
    isEnd: number,
    list: readonly GBRewardNet[],
  ): void {
    // If the list is incomplete or another tab is open, the button stays as onTab left it.
    if (!this.showRewards(1, list, isEnd)) return;
    const { btnBuy, imgYigoumai } = this.ui;
    this.buyData = buyData;
    btnBuy.label = `${LangManager.PriceChar}${priceOf(buyData)}`;
    // The button and the mark for bought share one place, so exactly one of them is shown.
    btnBuy.visible = isBuy !== BOUGHT;
    imgYigoumai.visible = isBuy === BOUGHT;
  }

  /** Whether this tab is seen, and its whole list has come. */
  private showRewards(tab: number, list: readonly GBRewardNet[], isEnd: number): boolean {
    const all = this.pages[tab].add(list, isEnd);
    if (!all || !this.inStage() || this.ui.tab.selectedIndex !== tab) return false;
    const sorted = all.sort(
      byClaim(
        ({ status }) => status,
        () => 0,
      ),
    );
    this.rewards.updateView(sorted, 'top');
    return true;
  }

  GC_GARDEN_BATTLE_REWARD_RED(redFlag: number): void {
    // Kept while the panel is closed too, because onShow paints the dots from it.
    this.redFlag = redFlag;
    if (this.inStage()) this.updateRed();
  }

  private updateRed(): void {
    // Bit 1 stands for the free rewards and bit 2 for the treasury: a flag of 3 lights both dots,
    // 2 just the second.
    this.ui.red0.visible = (this.redFlag & 1) !== 0;
    this.ui.red1.visible = (this.redFlag & 2) !== 0;
  }

  /** The server gives all that is ready. */
  private onGet(): void {
    if (this.ui.tab.selectedIndex === REWARDS) askOnce('GC_GARDEN_BATTLE_REWARD_QUERY', () => Msg.CG_GARDEN_BATTLE_REWARD_GET());
    else askOnce('GC_GARDEN_BATTLE_CHARGE_QUERY', () => Msg.CG_GARDEN_BATTLE_CHARGE_GET());
  }
}
