import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { Msg, type Tongguan } from '../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../ui';

const READY = 1;
const OPEN = 2;
const SLIDES = 2;

/** Rewards for stages that the player has cleared. */
export class BattlePassRewardPanel extends Panel {
  static readonly instance = new BattlePassRewardPanel();
  uiClass = view('battle/battlereward/BattlePassRewardPanel');

  private tongguan: Tongguan[] = [];
  private list!: RapidScrollView<Tongguan>;

  override onFirst(): void {
    this.setDialog(true, 0.8, SLIDES);
    this.list = rapidList(
      this.ui.panelPasses,
      { spacingY: 10 },
      {
        ItemText: ({ txtPass }, { levelName }: Tongguan) =>
          void (txtPass.text = LangManager.getLangArg('通关{1}关', [levelName])),
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward),
        ItemButton: ({ btnGet, btnGo, txtOpen }, { status, index }, row) => {
          btnGet.visible = status === READY;
          btnGo.visible = status === OPEN && row === 0;
          txtOpen.visible = status === OPEN && row > 0;
          btnGet.on(Event.CLICK, this, this.take, [index]);
          btnGo.on(Event.CLICK, this, this.close);
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView(this.tongguan, 'top');
    Msg.CG_BATTLE_TONGGUAN_REWARD_QUERY();
  }

  /** The campaign's sign stands for what is left. */
  override onHide(): void {
    Msg.CG_BATTLE_QUERY();
  }

  GC_BATTLE_TONGGUAN_REWARD_QUERY(tongguan: Tongguan[], _nowBattle: number): void {
    if (!this.inStage()) return;
    // What has been claimed is listed no more.
    const left = new Set(tongguan.map(({ index }) => index));
    for (const { status, index, reward } of this.tongguan)
      if (status === READY && !left.has(index)) CenterBroadcast.showItem(reward);
    this.tongguan = tongguan;
    this.list.updateView(tongguan);
  }

  private take(index: number): void {
    Msg.CG_BATTLE_TONGGUAN_REWARD_GET(index);
  }
}
