/*
 * Shows the levels of the pass, lets the player claim their rewards and leads to its purchase.
 * Each query answer carries the whole pass: `GC_KINGBATTLE_WARORDER_QUERY` compares it with the
 * list it holds to announce what was gained, then replaces that list and brings the panel up to
 * date. Claiming a level, buying the pass and the end of the week all lead to such an answer, so
 * rewards are never marked as taken on the client alone.
 */
import { LangManager, MySoundManager, Utils } from '../../../../core';
import { Event, view } from '../../../../engine';
import { askOnce, type HeroGrowUpRewardNet, KingBattleWarOrderNet, Msg } from '../../../../net';
import { CenterBroadcast, countdown, GridType, Panel, type RapidScrollView, rapidList } from '../../../../ui';
import { features } from '../../../features';
import { KingWarOrderBuyPanel } from './KingWarOrderBuyPanel';

const order = 'res/image/com/jingji/kingWarling/';
/**
 * The height of a row in the scene; `draw` works out the scroll position from it and `GAP`, so
 * they must change together.
 */
const HEIGHT = 138;
const GAP = 10;
/** What of a level has been taken: nothing yet, the free reward, or all. */
const REACHED = 1;
const FREE = 2;
const ALL = 3;

/** The pass of the ladder: each level has a free reward, and two for those who have bought it. */
export class KingWarOrderPanel extends Panel {
  static readonly instance = new KingWarOrderPanel();
  uiClass = view('jingji/kingWar/warorder/KingWarOrderPanel');

  private data = new KingBattleWarOrderNet();
  private rewardList: readonly HeroGrowUpRewardNet[] = [];
  private endTime = 0;
  private list!: RapidScrollView<HeroGrowUpRewardNet>;

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => Msg.CG_KINGBATTLE_WARORDER_QUERY());
  }

  GC_KINGBATTLE_WARORDER_QUERY(data: KingBattleWarOrderNet, rewardList: readonly HeroGrowUpRewardNet[]): void {
    // Has to come before the list is replaced, since it needs the old states. An answer that opens
    // the panel announces nothing.
    if (this.inStage()) this.showGains(rewardList);
    this.rewardList = rewardList;
    this.keep(data);
    this.showAnswer();
  }

  GC_KINGBATTLE_WARORDER_BUY_OK(data: KingBattleWarOrderNet): void {
    // Kept even off stage, so that the panel knows of the purchase when it next opens.
    this.keep(data);
    if (!this.inStage()) return;
    this.draw();
    // Levels whose free reward has been taken have something to claim again.
    this.show();
  }

  /** What of each level has been taken since the last answer. */
  private showGains(rewardList: readonly HeroGrowUpRewardNet[]): void {
    // From 1 to 2 the free items are shown, from 2 to 3 the paid ones, and from 1 to 3 both. A
    // level without an earlier state counts as unchanged.
    rewardList.forEach(({ state, items, itemsKing }, i) => {
      const before = this.rewardList[i]?.state ?? state;
      if (before === REACHED && state >= FREE) CenterBroadcast.showItem(items);
      if (before >= REACHED && before < ALL && state === ALL) CenterBroadcast.showItem(itemsKing);
    });
  }

  private keep(data: KingBattleWarOrderNet): void {
    this.data = data;
    this.endTime = Date.now() + data.leftTime * 1000;
  }

  /**
   * The server offers the pass only as long as it has not been bought.
   */
  private get isLocked(): boolean {
    return this.data.buyItem.length > 0;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnUnlock.on(Event.CLICK, this, () => KingWarOrderBuyPanel.instance.open());
    this.list = rapidList(
      ui.panelLevels,
      { spacingY: GAP },
      {
        ItemText: ({ txtLv, imgBadge, imgReached }, { lv }: HeroGrowUpRewardNet) => {
          const isReached = lv <= this.data.lv;
          txtLv.text = LangManager.getLangArg('{1}级', [lv]);
          imgBadge.skin = `${order}${isReached ? 'dengjibg_normal' : 'frame_dengjidi2'}.png`;
          imgReached.visible = isReached;
        },
        ItemRewards: ({ cell1, cell2, cell3, red1, red2, red3 }, { items, itemsKing, state, isRed }) => {
          const { isLocked } = this;
          // In state 2 the free reward is gone, so a red mark can only mean the paid one. Both
          // paid cells share this value because they are claimed together.
          const isPaidReady = !isLocked && (state === 1 || (state === FREE && isRed === 1));
          for (const [cell, red, item, isPaid] of [
            [cell1, red1, items[0], false],
            [cell2, red2, itemsKing[0], true],
            [cell3, red3, itemsKing[1], true],
          ] as const) {
            cell.visible = item !== undefined;
            red.visible = cell.visible && (isPaid ? isPaidReady : state === 1);
            if (!item) continue;
            cell.setType(GridType.ITEM1);
            cell.setItemData(item);
            cell.setGray(isPaid && isLocked);
            cell.setLock(isPaid && isLocked, 'res/image/com/grid/image_lock2.png', 0, 87, 27);
            // A taken free reward is ticked from state 2 on, the paid ones only in state 3.
            cell.setGet(state === ALL || (state === FREE && !isPaid));
          }
        },
        ItemButton: ({ btnGet, btnBuy, imgTaken }, { lv, state, isRed }) => {
          // State 1 can be claimed even without the pass, for the free reward. It then becomes
          // state 2 without a red mark, and the unlock button takes its place. A level not yet
          // reached shows no button once the pass is bought.
          btnGet.visible = state === 1 || (state === FREE && isRed === 1);
          btnBuy.visible = this.isLocked && (state === 0 || (state === FREE && isRed !== 1));
          imgTaken.visible = state === ALL;
          btnGet.on(Event.CLICK, this, this.claim, [lv]);
          btnBuy.on(Event.CLICK, this, this.unlock);
        },
      },
    );
  }

  override onShow(): void {
    this.draw();
  }

  override onHide(): void {
    this.list.toTop();
  }

  private draw(): void {
    const { ui, data, rewardList, isLocked } = this;
    const { lv, jifen, maxJifen, buyItem } = data;
    countdown(ui.txtTime, this.endTime, { words: '剩余时间：{1}', end: () => this.show() });
    ui.txtProgress.text = maxJifen > 0 ? `${jifen}/${maxJifen}` : '已满级';
    // At the last level `maxJifen` is 0; the bar is set to full instead of dividing by it.
    ui.bar.value = maxJifen > 0 ? jifen / maxJifen : 1;
    ui.txtLevel.text = LangManager.getLangArg('{1}级', [lv]);
    ui.btnUnlock.visible = ui.imgUnLock.visible = isLocked;
    ui.imgLock.visible = !isLocked;
    if (isLocked) ui.btnUnlock.label = `${features.ShopDefine?.getPrice(buyItem[0])} ${LangManager.getLang('解锁')}`;
    Utils.loadImage(ui.imgIcon, `${order}${isLocked ? 'putongizhanling' : 'gaojizhanling'}.png`);
    ui.imgGao.gray = isLocked;
    this.list.updateView([...rewardList]);
    const first = rewardList.findIndex(({ isRed }) => isRed === 1);
    // Brings the first level with something to claim into view. Index 3 gives 3 * 138 + 2 * 10 =
    // 434. Index 0, or -1 for none, stays at the top.
    this.list.toScrollPos(0, first > 0 ? first * HEIGHT + (first - 1) * GAP : 0);
  }

  private claim(lv: number): void {
    MySoundManager.playOnClickSound();
    // The server answers a claim with the whole pass, so that message is the one to wait for.
    askOnce('GC_KINGBATTLE_WARORDER_QUERY', () => this.request(() => Msg.CG_KINGBATTLE_WARORDER_GET(lv)));
  }

  private unlock(): void {
    MySoundManager.playOnClickSound();
    KingWarOrderBuyPanel.instance.open();
  }
}
