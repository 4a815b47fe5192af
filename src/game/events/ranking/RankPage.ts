import { Hero, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type AbsBillboard, type AbsBillboardDc, Pages, type RoleBase, type ServerFields } from '../../../net';
import { countdown, Panel, PanelDefine, type RapidScrollView, rapidList } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { toFestival } from '../homes';
import { ownPages } from '../numbers';

/** What both rankings are told. */
type Told = Pick<ServerFields['GC_ABS_ACT_CHONGBANG_QUERY'], 'ownPoint' | 'desc1' | 'desc2' | 'list' | 'dclist' | 'leftTime'>;

interface Place {
  rank: number;
  tier: AbsBillboardDc;
  /** Who has it. */
  holder: AbsBillboard | undefined;
}

/** Who has collected the most while the event runs: a row for each place that brings something. */
abstract class RankPage extends EventPage<Told> {
  abstract override uiClass: ReturnType<typeof view<'yuying/rank/YDRankPanel'>>;
  private places!: RapidScrollView<Place>;

  /** The points of a player, and those that a place takes. */
  protected abstract pointText(desc: string, point: number): string;
  protected abstract needText(desc: string, need: number): string;
  /** A player, with his server. */
  protected abstract nameOf(holder: AbsBillboard): string;
  protected abstract readonly rewards: YDRankRewardPanel;

  override onFirst(): void {
    const { ui } = this;
    this.places = rapidList(
      ui.panelPlaces,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, holder }: Place) => {
          medal.setRank(rank);
          head.visible = holder !== undefined;
          if (holder) head.showPlayer(holder.roleBase);
        },
        ItemText: ({ txtName, txtPoint }, { holder }) => {
          txtName.text = holder ? this.nameOf(holder) : '虚位以待';
          txtPoint.text = holder ? this.pointText(this.told!.desc1, holder.point) : '';
        },
        ItemButton: ({ txtNeed }, { tier }) => void (txtNeed.text = this.needText(this.told!.desc2, tier.needPoint)),
      },
    );
    ui.btnReward.on(Event.CLICK, this, () => this.told && this.rewards.show(this.told.dclist));
  }

  override onShow(): void {
    super.onShow();
    this.ui.panelPlaces.scrollTo(0, 0);
  }

  protected override render({ list, dclist, ownPoint, desc1, leftTime }: Told): void {
    const { ui } = this;
    this.places.updateView(placesOf(list, dclist));
    const { roleBase } = Hero;
    ui.medalOwn.setRank(list.find(({ roleBase: { uuid } }) => uuid === roleBase.uuid)?.rank ?? 0);
    ui.headOwn.showPlayer(roleBase as RoleBase);
    ui.txtNameOwn.text = roleBase.name;
    ui.txtPointOwn.text = this.pointText(desc1, ownPoint);
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', end: () => this.over() });
  }
}

/** Each tier stands for several places. Of two players on one place the first counts. */
export function placesOf(list: readonly AbsBillboard[], tiers: readonly AbsBillboardDc[]): Place[] {
  return tiers
    .flatMap(tier => Array.from({ length: tier.rank2 - tier.rank1 + 1 }, () => tier))
    .map((tier, i) => ({ rank: i + 1, tier, holder: list.find(({ rank }) => rank === i + 1) }));
}

/** What the places bring. */
export class YDRankRewardPanel extends Panel {
  static readonly instance = new YDRankRewardPanel();
  uiClass = view('yuying/rank/YDRankRewardPanel');
  private tiers: readonly AbsBillboardDc[] = [];
  private list!: RapidScrollView<AbsBillboardDc>;

  show(tiers: readonly AbsBillboardDc[]): void {
    this.tiers = tiers;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelTiers,
      { spacingY: 8 },
      {
        ItemText: ({ ranks }, { rank1, rank2 }: AbsBillboardDc) =>
          ranks.setRange(rank1, rank2, rank1 === rank2 ? '' : `${rank1}~${rank2}`),
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward),
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.tiers], 'top');
  }
}

/** The same for the ranking of heroes. */
export class QXRankRewardPanel extends YDRankRewardPanel {
  static override readonly instance = new QXRankRewardPanel();
}

/** For presents given during a festival. */
export class YDRankPanel extends RankPage {
  static readonly instance = new YDRankPanel();
  uiClass = view('yuying/rank/YDRankPanel');
  protected readonly rewards = YDRankRewardPanel.instance;

  protected pointText(desc: string, point: number): string {
    return LangManager.getLang(desc).replace('{1}', String(point));
  }

  protected needText(desc: string, need: number): string {
    return this.pointText(desc, need);
  }

  protected nameOf({ svrName, roleBase }: AbsBillboard): string {
    return `[${svrName}] ${roleBase.name}`;
  }
}

/** The list may come in several messages. */
export class QunXiongRank extends RankPage {
  static readonly instance = new QunXiongRank();
  uiClass = view('yuying/rank/QunXiongRank');
  protected readonly rewards = QXRankRewardPanel.instance;
  private readonly pages = new Pages<AbsBillboard>();

  override ask(): void {
    this.pages.clear();
    super.ask();
  }

  GC_ABS_ACT_CHONGBANG_QUERY(told: ServerFields['GC_ABS_ACT_CHONGBANG_QUERY']): void {
    const list = this.pages.add(told.list, told.isEnd);
    if (list) this.tell({ ...told, list });
  }

  protected pointText(_desc: string, point: number): string {
    return Utils.numberFix(point);
  }

  protected needText(desc: string, need: number): string {
    return LangManager.getLang(desc).replace('%d', '') + Utils.numberFix(need);
  }

  protected nameOf({ svrName, roleBase }: AbsBillboard): string {
    return `${roleBase.name} · ${svrName}`;
  }
}

enterPage(
  YDRankPanel.instance,
  [PanelDefine.PANEL_ID_403],
  {
    GC_ABS_ACT_BILLBOARD_ITEM_GIVE: told => YDRankPanel.instance.tell(told),
  },
  toFestival,
);
enterPage(QunXiongRank.instance, [ownPages.heroRanking], {
  GC_ABS_ACT_CHONGBANG_QUERY: told => QunXiongRank.instance.GC_ABS_ACT_CHONGBANG_QUERY(told),
});
