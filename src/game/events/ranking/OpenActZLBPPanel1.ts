import { Hero, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import type { AbsSingleBillboard, AbsSingleBillboardDc, RoleBase, ServerFields } from '../../../net';
import { countdown, Panel, PanelDefine, type RapidScrollView, rapidList } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { ownPages } from '../numbers';

type Told = ServerFields['GC_ABS_ACT_SINGLE_BILLBOARD_QUERY'];

/** What a place takes, in the words of the server. */
const needText = ({ desc, needPoint, descArg }: Pick<AbsSingleBillboard, 'desc' | 'needPoint' | 'descArg'>) =>
  LangManager.getLangArg(desc, descArg ? [needPoint, descArg] : [needPoint]);

/** Who has which place. */
export class OpenActRankRewardPanel1 extends Panel {
  static readonly instance = new OpenActRankRewardPanel1();
  uiClass = view('yuying/rank/OpenActRankRewardPanel1');
  private desc = '';
  private places: readonly AbsSingleBillboard[] = [];
  private list!: RapidScrollView<AbsSingleBillboard>;

  show(desc: string, places: readonly AbsSingleBillboard[]): void {
    this.desc = desc;
    this.places = places;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.listPanel,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase: [role] }: AbsSingleBillboard) => {
          medal.setRank(rank);
          head.visible = role !== undefined;
          if (role) head.showPlayer(role);
        },
        ItemText: ({ txtName, txtPoint }, place) => {
          const [role] = place.roleBase;
          txtName.text = role?.name ?? '虚位以待';
          txtPoint.text = role ? LangManager.getLangArg(this.desc, [place.point]) : needText(place);
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.places], 'top');
  }
}

/** What the places of a ranking bring, and the way to packs that help to rise in it. */
export class OpenActZLBPPanel1 extends EventPage<Told> {
  static readonly instance = new OpenActZLBPPanel1();
  uiClass = view('yuying/rank/OpenActZLBPPanel1');
  private tiers!: RapidScrollView<AbsSingleBillboardDc>;

  override onFirst(): void {
    const { ui } = this;
    this.tiers = rapidList(
      ui.panelTiers,
      { spacingY: 8 },
      {
        ItemLabel: ({ ranks, txtDesc }, tier: AbsSingleBillboardDc) => {
          const { rank1, rank2 } = tier;
          ranks.setRange(rank1, rank2, rank1 < 4 && rank1 === rank2 ? '' : `${rank1}~${rank2}`);
          txtDesc.innerHTML = needText(tier);
        },
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward),
        ItemBtn: ({ btnGo }) => void btnGo.on(Event.CLICK, this, this.goToPacks),
      },
    );
    ui.btnBox.on(Event.CLICK, this, () => this.told && OpenActRankRewardPanel1.instance.show(this.told.desc1, this.told.list));
  }

  override onShow(): void {
    this.ui.imgIcon.skin = `res/image/com/fuli/icon_jfph_${this.actID}.png`;
    super.onShow();
  }

  protected override render({ dclist, ownPoint: [own], desc1, leftTime }: Told): void {
    const { ui } = this;
    this.tiers.updateView([...dclist], 'top');
    countdown(ui.txtLeftTime, this.deadline(leftTime), { box: ui.txtTime });
    ui.medalOwn.setRank(own?.rank ?? 0);
    ui.headOwn.showPlayer(Hero.roleBase as RoleBase);
    ui.txtNameOwn.text = Hero.roleBase.name;
    ui.txtPointOwn.text = LangManager.getLangArg(desc1, [own?.point ?? 0]);
  }

  private goToPacks(): void {
    this.container?.goToShop(PanelDefine.PANEL_ID_115);
  }
}

const page = OpenActZLBPPanel1.instance;
enterPage(page, [ownPages.packRanking], { GC_ABS_ACT_SINGLE_BILLBOARD_QUERY: told => page.tell(told) });
