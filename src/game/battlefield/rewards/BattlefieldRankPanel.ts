/*
 * Shows a ranking in two tabs: the players with their progress, and the rewards for ranges of
 * places. Choosing a tab sends the requests, and the handlers paint when the answers arrive. The
 * player's own entry comes with the ranking and is kept, because the rewards tab needs its place
 * to pick out the player's own reward.
 */
import { LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type BillBoardGroup, type CaoyunRewardNet, Msg, Pages } from '../../../net';
import { Panel, type RapidScrollView, RewardPanel, rapidList } from '../../../ui';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { showBoards } from '../../ranking/boards';

const IN_CHAPTER = 15;

/** Chapter and point, from the number of points that somebody has taken. */
export function stageText(value: number): string {
  // Names the point that comes next, not the last one taken. With 0 taken the text is 1-1; with 15
  // the next is 16, which lies in chapter 2 and gives 16 - 15 = 1, so 2-1.
  const next = Math.floor(value) + 1;
  const chapter = Math.ceil(next / IN_CHAPTER);
  return `${chapter}-${next - IN_CHAPTER * (chapter - 1)}`;
}

/** Who has come how far on the battlefield, and what the places bring. */
export class BattlefieldRankPanel extends Panel {
  static readonly instance = new BattlefieldRankPanel();
  uiClass = view('battlefield/BattleFieldRankPanel');
  override res = ['battlefield'];

  private readonly pages = new Pages<BillBoardGroup>();
  private list: BillBoardGroup[] = [];
  private myData: BillBoardGroup | null = null;
  private board!: RapidScrollView<BillBoardGroup>;
  private tiers!: RapidScrollView<CaoyunRewardNet>;

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.onTab);
    ui.btnGood.on(Event.CLICK, this, this.onMoBai);
    this.board = rapidList(
      ui.listPanel,
      { spacingY: 8 },
      {
        // Takes the first entry of the group without a check, which relies on empty groups having
        // been filtered out of the list.
        ItemHead: ({ medal, head }, { group: [{ rank, roleBase }] }: BillBoardGroup) => {
          medal.setRank(rank);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName }, { group: [{ roleBase }] }) => void (txtName.text = roleBase.name),
        ItemButton: ({ txtZJ }, { group: [{ arg }] }) => void (txtZJ.text = stageText(arg)),
      },
    );
    this.tiers = rapidList(
      ui.listPanel1,
      { spacingY: 8 },
      {
        ItemText: ({ ranks }, { range: [first, last] }: CaoyunRewardNet) =>
          ranks.setRange(first, last, first === last ? String(first) : `${first}-${last}`),
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
      },
    );
  }

  override onShow(): void {
    // Until the server has told whether the player may.
    this.ui.btnGood.disabled = true;
    // Going through -1 makes the 0 a change, so that the handler runs even if the first tab was
    // still selected. The handler itself ignores -1.
    this.ui.tab.selectedIndex = -1;
    this.ui.tab.selectedIndex = 0;
  }

  /** Whoever is first can be worshipped again. */
  protected override onNewDay(): void {
    this.onTab(this.ui.tab.selectedIndex);
  }

  private onTab(index: number): void {
    if (index < 0) return;
    const { boxRank, boxReward } = this.ui;
    boxRank.visible = index === 0;
    boxReward.visible = index === 1;
    if (index === 0) {
      // Paints what is known from the last answer, so that the board need not wait for the new
      // one.
      this.showBoard();
      Msg.CG_GARDEN_BATTLE_BOARD_LIST();
      Msg.CG_BILLBOARD_QUERY(BillboardDefine.BAYE);
    } else Msg.CG_GARDEN_BATTLE_BOARD_REWARD_QUERY(0);
  }

  private onMoBai(): void {
    // The answer to wait for is the message that also sets the button, so it is locked once the
    // worship is recorded.
    askOnce('GC_GARDEN_BATTLE_BOARD_LIST', () => Msg.CG_GARDEN_BATTLE_MOBAI());
  }

  GC_GARDEN_BATTLE_BOARD_LIST(isMobai: number): void {
    if (this.inStage()) this.ui.btnGood.disabled = isMobai === 1;
  }

  GC_BILLBOARD_QUERY(_type: number, lists: readonly BillBoardGroup[], ownParam: BillBoardGroup, isEnd: number): void {
    const all = this.pages.add(lists, isEnd);
    if (!all) return;
    // The rest of the panel reads the first entry of each group, which an empty one lacks.
    this.list = all.filter(({ group }) => group.length > 0);
    this.myData = ownParam;
    if (this.inStage()) this.showBoard();
  }

  private get ownRank(): number {
    // Without an entry the place is 0, which is shown as unranked and lies below ranges that start
    // at 1.
    return this.myData?.group[0]?.rank ?? 0;
  }

  private showBoard(): void {
    const { ui, list, ownRank } = this;
    const own = this.myData?.group[0];
    ui.txtMyRank.text = ownRank || LangManager.getLang('未上榜');
    // The word for unranked is longer than a number and gets a smaller size.
    ui.txtMyRank.fontSize = ownRank ? 36 : 32;
    ui.headOwn.showPlayer(own?.roleBase ?? null);
    ui.txtNameOwn.text = own?.roleBase.name ?? '';
    ui.txtZJOwn.text = own ? stageText(own.arg) : '';
    this.board.updateView(list, 'top');
    const first = list[0]?.group[0].roleBase;
    ui.head.visible = ui.txtName.visible = first !== undefined;
    ui.txtNo.visible = !first;
    ui.txtName.text = first?.name ?? '';
    if (first) ui.head.showPlayer(first);
  }

  GC_GARDEN_BATTLE_BOARD_REWARD_QUERY(rank: number, list: CaoyunRewardNet[]): void {
    if (!this.inStage()) return;
    // One message has two uses: a rank above 0 brings rewards to show in a panel of their own,
    // while 0 brings the whole table that the tab asked for.
    if (rank > 0) {
      const items = list.flatMap(({ items }) => items);
      if (items.length > 0) RewardPanel.instance.show(items);
      return;
    }
    const { ownRank } = this;
    this.tiers.updateView(list, 'top');
    // Both ends belong to the range, so place 10 still gets the reward of 4 to 10.
    this.ui.rewardsOwn.show(list.find(({ range: [first, last] }) => first <= ownRank && ownRank <= last)?.items ?? []);
  }
}

showBoards([BillboardDefine.BAYE], BattlefieldRankPanel.instance);
