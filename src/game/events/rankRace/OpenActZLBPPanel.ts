import { LangManager, MySoundManager } from '../../../core';
import { Event, view } from '../../../engine';
import { hear, type OpenActChongBangReward, type ServerFields } from '../../../net';
import { PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../../ui';
import { BannerPage } from '../BannerPage';
import { FuliPanel } from '../containers';
import { enterPage } from '../EventPage';
import { OpenActRankRewardPanel } from './OpenActRankRewardPanel';

type Race = ServerFields['GC_OPENACT_CHONGBANG_QUERY'];

const { PANEL_ID_3760, PANEL_ID_3763, PANEL_ID_3773, PANEL_ID_3783 } = PanelDefine;

/** Players do one thing as often as they can, and are paid by their places. */
export class OpenActZLBPPanel extends BannerPage<Race> {
  static readonly instance = new OpenActZLBPPanel();
  uiClass = view('yuying/fuli/OpenActZLBPPanel');
  protected readonly banner = 'race1';
  protected override readonly banners = { [PANEL_ID_3773]: 'race2', [PANEL_ID_3783]: 'race3' };
  protected override readonly atEnd = 'goes';
  private tiers!: RapidScrollView<OpenActChongBangReward>;

  override onFirst(): void {
    const { ui } = this;
    ui.btnBox.on(Event.CLICK, this, this.onBox);
    ui.btnGo.on(Event.CLICK, this, this.onBtnGo);
    this.tiers = rapidList(
      ui.panelTiers,
      { spacingY: 10 },
      {
        ItemText: ({ ranks, txtDesc }, { minRank, maxRank, desc }: OpenActChongBangReward) => {
          ranks.setRange(minRank, maxRank);
          txtDesc.innerHTML = desc;
        },
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
        ItemButton: ({ btnGo }) => void btnGo.on(Event.CLICK, this, this.onBtnGo),
      },
    );
  }

  protected override render(race: Race): void {
    super.render(race);
    const { ui } = this;
    const { rank, value, roleBase } = race.myData;
    const [role] = roleBase;
    ui.medal.setRank(rank);
    if (role) {
      ui.head.showPlayer(role);
      ui.txtName.text = role.name;
    }
    ui.txtCount.text = LangManager.getLangArg('次数:{1}', [value]);
    this.tiers.updateView(race.listDc, 'top');
  }

  /** Shows how the race stands. */
  onBox(): void {
    if (!this.told) return;
    const { mainPanelID, desc, list } = this.told;
    OpenActRankRewardPanel.instance.show(mainPanelID || this.mainPanelID, desc, list);
  }

  /** Leads to where the race is run. */
  onBtnGo(): void {
    MySoundManager.playOnClickSound();
    if (this.told) PanelManager.open(this.told.panelID, null, this.told.mainPanelID);
  }
}

const page = OpenActZLBPPanel.instance;
enterPage(page, [PANEL_ID_3763, PANEL_ID_3773, PANEL_ID_3783], {}, panelID => FuliPanel.instance.show(PANEL_ID_3760, panelID));
// The screens that it names are those where the player goes on, not the page itself.
hear('GC_OPENACT_CHONGBANG_QUERY', race => page.tell(race));
