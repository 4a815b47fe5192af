/*
 * Runs the screen with three tabs: the gods, the prayers for more, and the book of sets. Choosing
 * a tab shows its box and asks the server for its data; the answer is stored at once but drawn
 * just while the screen is on stage. A prayer's result comes back through GC_PET_DROP, which opens
 * the results panel. Other panels read the god list and the ticket through features. The bare
 * imports of GodItem and GodBookItem register the nodes that the two lists are built from.
 */
import { HelpDefine, LangManager, type Magic, Utils } from '../../core';
import { Event, Handler, type Sprite, view } from '../../engine';
import { type Attr, askOnce, type Handlers, ItemData, Msg, type PET_BASE_INFO, type PetTujian } from '../../net';
import { AdPanel, CommonGetPanel, CommonHelpPanel, MoneyItem, Panel, PanelDefine, PanelManager } from '../../ui';
import { offerGift } from '../events/offerGift';
import { features } from '../features';
import './GodBookItem';
import { GodGetItemSuccessPanel } from './GodGetItemSuccessPanel';
import { GodGetTipsPanel } from './GodGetTipsPanel';
import './GodItem';
import { GodUpPanel } from './GodUpPanel';
import { PetSoulPanel } from './PetSoulPanel';
import { canStar } from './redPoints';

/** The moment of the packs for those who raise gods. */
const GIFT = 'onPetLvUp';
/**
 * What CG_PET_DROP takes as the kind of prayer; the first two also go with CG_PET_DROP_QUERY.
 */
const ONCE = 1;
const TEN_TIMES = 2;
const FREE = 3;
/** So many that can gain a star are worth a button. */
const SEVERAL = 3;

/** Who may answer a prayer, and how likely one so rare is. */
export type Prize = Parameters<Handlers['PetHandler']['GC_PET_DROP_QUERY']>[1][number];

const GodView = view('god/GodPanel');
type GodCell = InstanceType<typeof GodView>['listGod']['cells'][number];
type BookCell = InstanceType<typeof GodView>['listBook']['cells'][number];

/** The gods that the player has, the prayers that bring more, and the sets that they make up. */
export class GodPanel extends Panel {
  static readonly instance = new GodPanel();
  /**
   * Tab numbers, which also pick the box, the title and the help text, so all of these keep one
   * order.
   */
  readonly SHENGXIAN = 0;
  readonly QIYUAN = 1;
  readonly TUJIAN = 2;
  uiClass = GodView;
  override res = ['god'];

  list: PET_BASE_INFO[] = [];
  /** What all gods give together. */
  totalAttrs: readonly Attr[] = [];
  /** What prayers cost. */
  needItem: ItemData | null = null;
  petDropList: readonly Prize[] = [];

  /**
   * Fields are set from top to bottom, so SHENGXIAN has to stand above this one.
   */
  private mainIndex: number = this.SHENGXIAN;
  private m_isTenCount = false;
  private toalCnt = 0;
  private soulRed = 0;
  private freeCnt: readonly [left: number, most: number] = [0, 0];
  private book: readonly PetTujian[] = [];
  private effects: Magic[] = [];

  show(mainIndex: number = this.SHENGXIAN): void {
    this.mainIndex = mainIndex;
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnTab.selectHandler = new Handler(this, this.onMainTypeChange);
    for (const list of [ui.listGod, ui.listBook]) Utils.initList(list);
    ui.listGod.renderHandler = new Handler(this, this.drawGod);
    ui.listBook.renderHandler = new Handler(this, this.drawSet);
    ui.btnHelp.on(Event.CLICK, this, this.help);
    offerGift(ui.btnGift, ui.txtGift, () => GIFT);
    ui.btnSoul.on(Event.CLICK, this, () => PetSoulPanel.instance.open());
    ui.btnOneKey.on(Event.CLICK, this, () => askOnce('GC_PET_QUERY', () => Msg.CG_PET_STAR_UP(0)));
    ui.btnTen.on(Event.CLICK, this, this.changeCount);
    ui.btnPray.on(Event.CLICK, this, this.pray);
    ui.btnAd.on(Event.CLICK, this, this.prayFree);
    ui.btnRates.on(Event.CLICK, this, () => GodGetTipsPanel.instance.show(this.petDropList));
    // Asked on the first opening whatever the tab, so that the ticket and the rates become known
    // early.
    this.getData();
  }

  override onShow(): void {
    this.onMainTypeChange(this.mainIndex);
  }

  override onHide(): void {
    this.endEffects();
  }

  private onMainTypeChange(value: number): void {
    const { btnTab, txtTitle, boxGod, boxPray, boxBook, boxLotus, boxMist } = this.ui;
    // Setting the index makes the tabs call this method again with the same value, and that second
    // call does the work. Opened on tab 1 while tab 0 is selected, the first call sets 1 and
    // returns.
    if (btnTab.selectedIndex !== value) {
      btnTab.selectedIndex = value;
      return;
    }
    this.mainIndex = value;
    // Effects belong to the tab being left and would go on playing out of sight.
    this.endEffects();
    [boxGod, boxPray, boxBook].forEach((box, i) => {
      box.visible = i === value;
    });
    txtTitle.text = LangManager.getLang(['神仙', '祈愿', '图鉴'][value]);
    if (value === this.SHENGXIAN) {
      Msg.CG_PET_QUERY();
      this.playEffect(boxLotus, 200, 'god/lianhua');
    } else if (value === this.QIYUAN) {
      this.getData();
      this.playEffect(boxMist, 0, 'god/shenxianqiyuanchangjing');
      this.playEffect(boxMist, 0, 'god/cangwuqiu');
    } else Msg.CG_PET_TUJIAN_QUERY();
  }

  private playEffect(box: Sprite, y: number, name: string): void {
    this.effects.push(Utils.playMagic(box, 360, y, name, undefined, true));
  }

  private endEffects(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  private help(): void {
    const { HELP_MISC_218, HELP_MISC_216, HELP_MISC_215 } = HelpDefine;
    CommonHelpPanel.instance.show([HELP_MISC_218, HELP_MISC_216, HELP_MISC_215][this.mainIndex]);
  }

  // The gods.

  GC_PET_QUERY(
    list: PET_BASE_INFO[],
    totalAttrs: readonly Attr[],
    _huanhuaID: number,
    _huanhuaRed: number,
    soulRed: number,
    toalCnt: number,
  ): void {
    // Higher status first, then by order. Sorting changes the array in place, and GodItem relies
    // on owned gods standing at the front.
    this.list = list.sort((a, b) => b.status - a.status || a.order - b.order);
    this.totalAttrs = totalAttrs;
    this.soulRed = soulRed;
    this.toalCnt = toalCnt;
    // Outside the stage check, so that panel is told even when this screen is closed; the new list
    // is already stored by then.
    GodUpPanel.instance.updateRedPoint();
    if (this.inStage()) this.drawGods();
  }

  private drawGods(): void {
    const { list, toalCnt, soulRed, ui } = this;
    ui.txtCount.text = LangManager.getLangArg('神仙 （{1}/{2}）', [list.length, toalCnt]);
    ui.listGod.array = list;
    ui.redSoul.visible = soulRed > 0;
    // With two gods ready for a star the button stays hidden, with three it shows.
    ui.btnOneKey.visible = list.filter(canStar).length >= SEVERAL;
  }

  private drawGod({ item }: GodCell, index: number): void {
    item.setData(this.list[index], index);
    // Tutorials point at the gods by their numbers.
    Object.assign(this.ui, { [index]: item });
  }

  // Prayers.

  getData(): void {
    Msg.CG_PET_DROP_QUERY(this.m_isTenCount ? TEN_TIMES : ONCE);
  }

  /** There are free ones again. */
  protected override onNewDay(): void {
    this.getData();
  }

  GC_PET_DROP_QUERY(item: ItemData, list: readonly Prize[], adCnt: number, adMaxCnt: number): void {
    this.needItem = item;
    this.petDropList = list;
    // The server tells how many are used: 1 of 3 leaves [2, 3], written as 2/3.
    this.freeCnt = [adMaxCnt - adCnt, adMaxCnt];
    if (this.inStage()) this.drawPrayers(item);
  }

  /** What a prayer has brought is shown wherever the player is. */
  GC_PET_DROP(list: readonly ItemData[], petList: readonly PET_BASE_INFO[]): void {
    GodGetItemSuccessPanel.instance.show(list, petList);
  }

  private drawPrayers({ id, icon }: ItemData): void {
    const { txtFree, btnAd, money, costs } = this.ui;
    costs.setCosts([{ id, icon, cnt: this.need }]);
    txtFree.text = LangManager.getLangArg('免费{1}/{2}次', this.freeCnt);
    btnAd.visible = this.freeCnt[0] > 0;
    if (money.getType() !== id) money.setType(id);
    money.hideAdd(false);
    // Has to follow setType, since showHeld does nothing while the money shows another item.
    this.showHeld();
  }

  /** How many tickets the next prayer takes. */
  private get need(): number {
    return this.m_isTenCount ? 10 : 1;
  }

  private get isShort(): boolean {
    // Before the first answer the ticket is unknown and nothing counts as short; pray stops by
    // itself in that case.
    return this.needItem !== null && MoneyItem.getValue(this.needItem.id) < this.need;
  }

  override showHeld(): void {
    // The answer may have come while the screen was closed: it has drawn nothing then.
    if (!this.inStage() || this.ui.money.getType() !== this.needItem?.id) return;
    if (this.isShort) this.ui.money.setFontStyle(24, '#ff4040', '#262423', 0);
    else this.ui.money.setFontStyle(24, '#e6e6e6', '#262423', 1);
  }

  private changeCount(): void {
    this.m_isTenCount = this.ui.btnTen.selected;
    // Shows the new cost at once from the known ticket, without waiting for the answer to the
    // request below.
    if (this.needItem) this.drawPrayers(this.needItem);
    this.getData();
  }

  private pray(): void {
    if (!this.needItem) return;
    // With 7 tickets and ten prayers chosen, this leads to more tickets and sends no prayer.
    if (this.isShort) this.getTickets(this.need);
    else askOnce('GC_PET_DROP', () => Msg.CG_PET_DROP(this.m_isTenCount ? TEN_TIMES : ONCE));
  }

  /** Leads to where there are more of them. */
  getTickets(cnt: number): void {
    // Works on a copy, because writing cnt into needItem would change the ticket that other panels
    // read.
    if (this.needItem) CommonGetPanel.instance.show(Object.assign(new ItemData(), this.needItem, { cnt }));
  }

  private prayFree(): void {
    const offer = LangManager.getLang('观看广告后，将获取免费的捕捉次数，是否确定观看？');
    AdPanel.instance.show(offer, () => askOnce('GC_PET_DROP', () => Msg.CG_PET_DROP(FREE)));
  }

  // The picture book.

  GC_PET_TUJIAN_QUERY(list: PetTujian[]): void {
    // Sorted in place, so book and list are one array. It is stored before the list is filled,
    // because drawSet reads the book by index.
    this.book = list.sort((a, b) => a.id - b.id);
    if (this.inStage()) this.ui.listBook.array = list;
  }

  private drawSet({ item }: BookCell, index: number): void {
    item.setData(this.book[index]);
  }
}

declare global {
  interface Features {
    GodPanel: GodPanel;
  }
}

/**
 * GodItem and the results panel are imported here and need this panel in turn; going through
 * features spares them an import in a circle.
 */
const panel = GodPanel.instance;
features.GodPanel = panel;
// From the list of what grows, and from a god that lacks something.
PanelManager.register([PanelDefine.PANEL_ID_38], panel, () => panel.show());
// This entry opens straight on the prayers.
PanelManager.register([PanelDefine.PANEL_ID_8039], panel, () => panel.show(panel.QIYUAN));
