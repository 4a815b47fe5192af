/*
 * Lists the rewards for cleared stages and lets the player claim them. The panel asks for the list
 * when it is shown and keeps the answer, from which its list draws the rows; a row sends the claim
 * itself. What has been claimed is recognised by comparing the next answer with the list kept.
 */
import { LangManager } from '../../core';
import { Event, Handler, registerNode, view } from '../../engine';
import { Msg, type Tongguan } from '../../net';
import { CenterBroadcast, Panel, Widget } from '../../ui';

const READY = 1;
const OPEN = 2;
const SLIDES = 2;

/** The reward for one stage. */
export class BattlePassRewardItem extends view('battle/battlereward/BattlePassRewardItem', Widget) {
  private index = 0;

  constructor() {
    super();
    // Reads the index at the time of the click, so a row that has been given other data claims the
    // right reward.
    this.btnGet.on(Event.CLICK, this, () => Msg.CG_BATTLE_TONGGUAN_REWARD_GET(this.index));
    this.btnGo.on(Event.CLICK, this, () => BattlePassRewardPanel.instance.close());
  }

  /** Only the first row leads to its stage: the others come after it. */
  setData({ levelName, reward, status, index }: Tongguan, _nowBattle: number, row: number): void {
    this.index = index;
    this.txtPass.text = LangManager.getLangArg('通关{1}关', [levelName]);
    this.rewards.show(reward);
    // At most one of the three is visible: the claim button when ready, otherwise the way to the
    // stage in the first row and a text in later ones.
    this.btnGet.visible = status === READY;
    this.btnGo.visible = status === OPEN && row === 0;
    this.txtOpen.visible = status === OPEN && row > 0;
  }
}

registerNode('battle/battlereward/BattlePassRewardItem', BattlePassRewardItem);

declare global {
  interface SceneClasses {
    'battle/battlereward/BattlePassRewardItem': BattlePassRewardItem;
  }
}

/** Rewards for stages that the player has cleared. */
export class BattlePassRewardPanel extends Panel {
  static readonly instance = new BattlePassRewardPanel();
  uiClass = view('battle/battlereward/BattlePassRewardPanel');

  private tongguan: Tongguan[] = [];
  private nowBattle = 0;

  override onFirst(): void {
    this.setDialog(true, 0.8, SLIDES);
    // The handler reads the fields whenever a row is drawn, so it is set once and still shows the
    // latest answer.
    this.ui.list.renderHandler = new Handler(null, (item: BattlePassRewardItem, row: number) =>
      item.setData(this.tongguan[row], this.nowBattle, row),
    );
  }

  override onShow(): void {
    this.ui.list.scrollTo(0);
    Msg.CG_BATTLE_TONGGUAN_REWARD_QUERY();
  }

  /** The campaign's sign stands for what is left. */
  override onHide(): void {
    Msg.CG_BATTLE_QUERY();
  }

  GC_BATTLE_TONGGUAN_REWARD_QUERY(tongguan: Tongguan[], nowBattle: number): void {
    if (!this.inStage()) return;
    // What has been claimed is listed no more.
    const left = new Set(tongguan.map(({ index }) => index));
    // If stage 3 was ready and the new list begins with 4, the reward of 3 is shown as received.
    // The old list must still be in place here.
    for (const { status, index, reward } of this.tongguan)
      if (status === READY && !left.has(index)) CenterBroadcast.showItem(reward);
    this.tongguan = tongguan;
    this.nowBattle = nowBattle;
    // Comes after the fields, because drawing the rows reads them.
    this.ui.list.array = tongguan;
  }
}
