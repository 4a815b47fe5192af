/*
 * Shows two tabs: the prayers of the members with the player's own above them, and the requests to
 * hurry research. Choosing a tab throws away half-collected pages and asks the server. Answers can
 * come in parts, and a list is replaced only when its last part is there. What arrives is stored
 * even while the panel is closed, but drawn only on the stage. The handlers at the end pass each
 * message to the one instance, or to the panel where the wishes are chosen.
 */
import { LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, handle, Msg, Pages, type PrayInfo, type UnionHelp } from '../../../net';
import { CenterBroadcast, Panel, PanelDefine, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import { registerForMembers } from '../forMembers';
import { showCrest } from '../showCrest';
import { FamilyPraySelectPanel } from './FamilyPraySelectPanel';

const PRAYERS = 0;

/**
 * Before the first answer both numbers are 0, and 0/0 would give the bar NaN.
 */
const share = (now: number, whole: number) => (whole > 0 ? now / whole : 0);

/** What the members wish for, and whose research they can hurry. */
export class FamilyHelpPanel extends Panel {
  static readonly instance = new FamilyHelpPanel();
  uiClass = view('family/FamilyHelpPanel');

  private type = PRAYERS;
  private prayers: PrayInfo[] = [];
  private myPray: PrayInfo | null = null;
  private supportCnt = 0;
  private helps: UnionHelp[] = [];
  private readonly prayerPages = new Pages<PrayInfo>();
  private readonly helpPages = new Pages<UnionHelp>();
  private prayerList!: RapidScrollView<PrayInfo>;
  private helpList!: RapidScrollView<UnionHelp>;

  /**
   * The tab has to be stored before opening, because `onShow` reads it.
   */
  show(type = PRAYERS): void {
    this.type = type;
    this.openAnew();
  }

  /**
   * The own prayer comes as a list of one or none; an empty one becomes null. It and the count are
   * taken from the last part, while earlier parts only add to the pages.
   */
  GC_UNION_PRAY_QUERY(isEnd: number, part: readonly PrayInfo[], [own]: readonly PrayInfo[], supportCnt: number): void {
    const all = this.prayerPages.add(part, isEnd);
    if (!all) return;
    this.prayers = all;
    this.myPray = own ?? null;
    this.supportCnt = supportCnt;
    if (this.inStage()) this.showPrayers();
  }

  /**
   * Only the own row changes, so the list of the others is not touched.
   */
  GC_UNION_PRAY_DO(myPray: PrayInfo): void {
    this.myPray = myPray;
    if (this.inStage()) this.showOwn();
  }

  GC_UNION_BUILD_HELP_QUERY(isEnd: number, part: readonly UnionHelp[]): void {
    const all = this.helpPages.add(part, isEnd);
    if (!all) return;
    this.helps = all;
    if (this.inStage()) this.showHelps();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnType.selectHandler = new Handler(this, this.onTab);
    // The two slots lead to the same choice as the button, so an empty slot can be tapped to fill
    // it.
    for (const way of [ui.btnPray, ui.slot0, ui.slot1]) way.on(Event.CLICK, this, this.pray);
    ui.btnHelpAll.on(Event.CLICK, this, () => Msg.CG_UNION_BUILD_HELP_DO());
    this.prayerList = rapidList(
      ui.panelPrayers,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { role }: PrayInfo) => head.showPlayer(role),
        ItemText: ({ txtName, bar, txtCnt }, { role, supportCnt, maxSupportCnt }) => {
          txtName.text = role.name;
          bar.value = share(supportCnt, maxSupportCnt);
          txtCnt.text = `${supportCnt}/${maxSupportCnt}`;
        },
        ItemRewards: ({ items }, prayer) => items.show(prayer.items),
        ItemButton: ({ btnSupport }, { role }) => {
          // The count is read while the row is drawn, so the rows have to be updated again
          // whenever it changes. `showPrayers` does that after each full answer.
          btnSupport.gray = this.supportCnt === 0;
          btnSupport.on(Event.CLICK, this, this.support, [role.uuid]);
        },
      },
    );
    this.helpList = rapidList(
      ui.panelHelps,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { role }: UnionHelp) => head.showPlayer(role),
        ItemText: ({ txtName, txtWish, bar, txtCnt }, { role, name, cnt, maxCnt }) => {
          txtName.text = Utils.nickConvert(role.name, role.svrName);
          txtWish.innerHTML = LangManager.getLangArg("请帮我加速研究技术<span color='#4fbc7d'>{1}</span>", [
            LangManager.getLang(name),
          ]);
          // `cnt` is what is still missing, not what has been done: 3 of 8 missing shows 5/8.
          bar.value = share(maxCnt - cnt, maxCnt);
          txtCnt.text = `${maxCnt - cnt}/${maxCnt}`;
        },
      },
    );
  }

  override onShow(): void {
    const { btnType } = this.ui;
    // Setting the index it already has would not call the select handler, and the panel would open
    // without asking for anything.
    if (btnType.selectedIndex === this.type) this.onTab(this.type);
    else btnType.selectedIndex = this.type;
  }

  /** The player can support others again. */
  protected override onNewDay(): void {
    Msg.CG_UNION_PRAY_QUERY();
  }

  private onTab(index: number): void {
    const { ui } = this;
    const isPrayer = index === PRAYERS;
    ui.boxPray.visible = isPrayer;
    ui.boxHelp.visible = !isPrayer;
    ui.txtTitle.text = LangManager.getLang(isPrayer ? '联盟祈愿' : '联盟互助');
    if (isPrayer) {
      // Parts left from an earlier question must not be joined to the answer of the new one.
      this.prayerPages.clear();
      // Later the list stays where it is: each voice brings it anew.
      this.prayerList.updateView(this.prayers, 'top');
      this.showOwn();
      Msg.CG_UNION_PRAY_QUERY();
    } else {
      this.helpPages.clear();
      showCrest(ui);
      Msg.CG_UNION_BUILD_HELP_QUERY();
    }
  }

  private showPrayers(): void {
    this.ui.txtSupports.text = this.supportCnt;
    this.prayerList.updateView(this.prayers);
    this.showOwn();
  }

  private showOwn(): void {
    const { ui } = this;
    // Without a prayer these defaults show empty slots, 0/0 and a button that can still be used.
    const { items = [], supportCnt = 0, maxSupportCnt = 0, state = 0 } = this.myPray ?? {};
    ui.slot0.setSlot(items[0]);
    ui.slot1.setSlot(items[1]);
    ui.barOwn.value = share(supportCnt, maxSupportCnt);
    ui.txtOwn.text = `${supportCnt}/${maxSupportCnt}`;
    ui.btnPray.label = LangManager.getLang(state ? '已祈愿' : '祈愿');
    ui.btnPray.gray = state !== 0;
  }

  private showHelps(): void {
    // Unlike the prayers, this list goes back to the top with each full answer.
    this.helpList.updateView(this.helps, 'top');
    showCrest(this.ui);
  }

  private pray(): void {
    // After praying the button is gray, and this check also stops taps on the slots.
    if (!this.myPray?.state) FamilyPraySelectPanel.instance.show();
  }

  private support(uuid: string): void {
    // The server answers a voice with the whole prayer list, so that message is the one to wait
    // for before another voice can be given.
    if (this.supportCnt > 0) askOnce('GC_UNION_PRAY_QUERY', () => Msg.CG_UNION_SUPPORT_DO(uuid));
    else CenterBroadcast.show(LangManager.getLang('免费援助次数已用完'));
  }
}

const screen = FamilyHelpPanel.instance;

handle('UnionHandler', {
  GC_UNION_PRAY_QUERY: (...answer) => screen.GC_UNION_PRAY_QUERY(...answer),
  GC_UNION_PRAY_DO: myPray => screen.GC_UNION_PRAY_DO(myPray),
  GC_UNION_PRAY_ITEMS: groups => FamilyPraySelectPanel.instance.GC_UNION_PRAY_ITEMS(groups),
  GC_UNION_BUILD_HELP_QUERY: (isEnd, part) => screen.GC_UNION_BUILD_HELP_QUERY(isEnd, part),
});

declare global {
  interface Features {
    FamilyHelpPanel: FamilyHelpPanel;
  }
}

features.FamilyHelpPanel = screen;
// The deeds for praying and supporting in `server.ts` carry the same number, 321.
registerForMembers(PanelDefine.PANEL_ID_321, screen);
