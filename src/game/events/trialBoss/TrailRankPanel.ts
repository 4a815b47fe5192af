import { LangManager, Utils } from '../../../core';
import { Handler, view } from '../../../engine';
import { type HeroShiLianBoardNet, Msg, type ServerFields } from '../../../net';
import { countdown, Panel, type RapidScrollView, rapidList } from '../../../ui';

type Band = ServerFields['GC_HEROSHILIAN_REWARD']['rewards'][number];

const RANKS = 0;
const hurtText = (hurt: number) => LangManager.getLangArg('伤害：{1}', [Utils.numberFix(hurt)]);

/** Who has done how much damage to the boss of the trial, and what the places are worth. */
export class TrailRankPanel extends Panel {
  static readonly instance = new TrailRankPanel();
  uiClass = view('yuying/trail/TrailRankPanel');

  private ranks!: RapidScrollView<HeroShiLianBoardNet>;
  private bands!: RapidScrollView<Band>;

  GC_HEROSHILIAN_BOARD(list: HeroShiLianBoardNet[], own: HeroShiLianBoardNet, leftTime: number): void {
    if (!this.inStage()) return;
    const { ui } = this;
    countdown(ui.txtTime, leftTime, { over: '0' });
    this.ranks.updateView(list, 'top');
    ui.boxOwn.visible = true;
    ui.medalOwn.setRank(own.rank);
    ui.headOwn.showPlayer(own.roleBase);
    ui.txtNameOwn.text = own.roleBase.name;
    ui.txtServerOwn.text = own.svrName;
    ui.txtHurtOwn.text = hurtText(own.hurt);
  }

  GC_HEROSHILIAN_REWARD(bands: Band[], rank: number): void {
    if (!this.inStage()) return;
    this.bands.updateView(bands, 'top');
    this.ui.txtRank.text = rank;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.choose);
    this.ranks = rapidList(
      ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase }: HeroShiLianBoardNet) => {
          medal.setRank(rank);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName, txtServer, txtHurt }, { roleBase, svrName, hurt }) => {
          txtName.text = roleBase.name;
          txtServer.text = svrName;
          txtHurt.text = hurtText(hurt);
        },
      },
    );
    this.bands = rapidList(
      ui.panelRewards,
      { spacingY: 8 },
      {
        ItemText: ({ ranks }, { minRank, maxRank }: Band) =>
          ranks.setRange(minRank, maxRank, minRank === maxRank ? '' : `${minRank}~${maxRank}`),
        ItemRewards: ({ rewards }, band) => rewards.show(band.rewards),
      },
    );
  }

  override onShow(): void {
    this.ui.boxOwn.visible = false;
    if (this.ui.tab.selectedIndex === RANKS) this.choose(RANKS);
    else this.ui.tab.selectedIndex = RANKS;
  }

  private choose(tab: number): void {
    const { ui } = this;
    const isRanks = tab === RANKS;
    ui.txtTitle.text = isRanks ? '伤害排行' : '排行奖励';
    ui.boxRanks.visible = isRanks;
    ui.boxRewards.visible = !isRanks;
    if (isRanks) Msg.CG_HEROSHILIAN_BOARD();
    else Msg.CG_HEROSHILIAN_REWARD();
  }
}
