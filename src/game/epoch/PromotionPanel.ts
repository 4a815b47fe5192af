/*
 * Runs a panel of three tabs: the next promotion, the list of grades and the ranking.
 * onMainTypeChange shows the chosen page, sends the request for its data where one is needed and
 * swaps the tab's effects. The state of the promotion lives in EpochData and showState redraws
 * from it, while the ranking is kept here in rankList. Answers that come while the panel is off
 * stage are stored but not drawn.
 */
import { ConfigManager, Hero, type Row, Utils } from '../../core';
import { type Box, Event, Handler, type Picture, Sprite, view } from '../../engine';
import { askOnce, type EpochBillBoard, type EpochNeedNet, handle, listen, Msg } from '../../net';
import { Panel, PanelDefine, PanelManager, showClaimed } from '../../ui';
import { features } from '../features';
import './EpochItem';
import './PromotionButtonItem';
import './PromotionLevelItem';
import './PromotionRankItem';
import { EpochData } from './EpochData';
import { Need } from './needs';
import type { PromotionButtonItem } from './PromotionButtonItem';
import type { PromotionLevelItem } from './PromotionLevelItem';
import type { PromotionRankItem } from './PromotionRankItem';
import { PromotionRewordPanel } from './PromotionRewordPanel';
import { figureOf, neededFor, rankOf, showRank } from './rank';

/**
 * Serves as centre and radius of a gauge's sector; twice 74 is the gauge's width of 148.
 */
const RADIUS = 74;
/** Of what the next rank brings: the room for each, and how many are seen at once. */
const BUTTON = 144;
const IN_VIEW = 4;
/** Of the pictures behind the promotion itself: the last one serves all higher grades. */
const BACKGROUNDS = 5;

/**
 * Ties each box of the scene to its kind of need and its list in EpochData. The position here is
 * also the index into sectors, and the first unmet entry in this order becomes curCanNotUpBox.
 */
const gauges = [
  { box: 'boxKeJi', type: Need.KEJI, field: 'ech' },
  { box: 'boxJingJi', type: Need.JINGJI, field: 'eco' },
  { box: 'boxJunShi', type: Need.JUNSHI, field: 'mili' },
  { box: 'boxRenKou', type: Need.RENKOU, field: 'pop' },
  { box: 'boxLingTu', type: Need.LINGTU, field: 'terr' },
] as const;

/**
 * Indexed by the selected tab, so the order must match JINGSHENG, ZONGLAN and PAIHANG.
 */
const tabs = [
  { title: '晋升', effect: 'promotion/xiaotubiao-jinsheng' },
  { title: '总览', effect: 'promotion/xiaotubiao-zonglan' },
  { title: '巅峰', effect: 'promotion/xiaotubiao-dianfeng' },
];
const GLOW = 'promotion/jinshengjiemianliziguangxiao';

/** The ladder of ranks: what the next one asks for, all grades, and who was first in each. */
export class PromotionPanel extends Panel {
  static readonly instance = new PromotionPanel();
  uiClass = view('promotion/PromotionPanel');

  readonly JINGSHENG = 0;
  readonly ZONGLAN = 1;
  readonly PAIHANG = 2;

  /** The requirement that the tutorial points at when the player cannot be promoted yet. */
  curCanNotUpBox: Box | null = null;
  /**
   * Highest id first. It also serves as the earlier state when the next billboard arrives.
   */
  rankList: EpochBillBoard[] = [];
  private readonly sectors = gauges.map(() => new Sprite());
  private effects: { dispose(): void }[] = [];

  show(): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnPromotion.on(Event.CLICK, this, this.onPromotion);
    ui.btnMainType.selectHandler = new Handler(this, this.onMainTypeChange);
    gauges.forEach(({ box, type, field }, i) => {
      const progress = ui[box].childNamed('imgPro') as Picture;
      progress.mask = this.sectors[i];
      ui[box].on(Event.CLICK, this, () => {
        // Read at the time of the click, since each server answer replaces the lists in EpochData.
        // An empty list gives no record, and the click does nothing.
        const [record] = EpochData[field];
        if (record) PromotionRewordPanel.instance.show(type, record);
      });
    });
    ui.listPanel.renderHandler = new Handler(this, (row: PromotionLevelItem, i: number) => row.setData(ui.listPanel.array[i]));
    ui.listBtn.renderHandler = new Handler(this, (row: PromotionButtonItem, i: number) => row.setData(ui.listBtn.array[i]));
    ui.listRank.renderHandler = new Handler(this, this.drawRank);
  }

  override onShow(): void {
    const { btnMainType } = this.ui;
    // If the first tab is already selected, the handler is called directly so that the page is set
    // up and the query sent again; otherwise the change of index is left to reach it through
    // selectHandler.
    if (btnMainType.selectedIndex === this.JINGSHENG) this.onMainTypeChange(this.JINGSHENG);
    else btnMainType.selectedIndex = this.JINGSHENG;
    // Draws at once from what EpochData already holds; the answer to the query redraws it later.
    this.showState();
  }

  override onHide(): void {
    features.PromotionRankDetailPanel?.callOff();
    this.clearRole();
  }

  /** The server judges whether he may. */
  onPromotion(): void {
    askOnce('GC_BUSINESS_EPOCH_UP', () => Msg.CG_BUSINESS_EPOCH_UP());
  }

  onMainTypeChange(value: number): void {
    const { btnMainType, boxPromotion, boxAll, boxRank, txtTitle, imgBg } = this.ui;
    // A caller may pass a tab that is not selected yet. Then only the index changes here, and the
    // page is built by the call that comes through selectHandler.
    if (btnMainType.selectedIndex !== value) {
      btnMainType.selectedIndex = value;
      return;
    }
    [boxPromotion, boxAll, boxRank].forEach((page, i) => {
      page.visible = i === value;
    });
    // Must come before playTabAni, which overwrites effects: the running ones could no longer be
    // disposed, and the former tab's icon would stay hidden.
    this.clearTabAni();
    const tab = tabs[value];
    if (!tab) return;
    txtTitle.text = tab.title;
    let background = 'jinsheng_bg';
    if (value === this.JINGSHENG) {
      // Grade 3 gives jinsheng_bg3, grade 7 is capped to jinsheng_bg5, and an unknown rank falls
      // back to 1.
      background += Math.min(rankOf(Hero.roleBase.epoch)?.[0].group ?? 1, BACKGROUNDS);
      Msg.CG_BUSINESS_EPOCH_QUERY();
    } else if (value === this.ZONGLAN) this.showGrades();
    else {
      background = 'dianfeng_bg';
      Msg.CG_BUSINESS_EPOCH_BILLBOARD();
    }
    Utils.loadImage(imgBg, `res/image/com/promotion/${background}.jpg`);
    this.playTabAni(value, tab.effect);
  }

  /**
   * Hides the tab's still icon and plays the shared glow and the tab's own effect at its centre.
   * The handles are kept for clearTabAni, which also brings the icons back.
   */
  private playTabAni(index: number, effect: string): void {
    const item = this.ui.btnMainType.items[index];
    const icon = item.childNamed('imgIcon')!;
    icon.visible = false;
    const x = icon.x + icon.width / 2;
    const y = icon.y + icon.height / 2;
    this.effects = [GLOW, effect].map(body => Utils.playMagic(item, x, y, body, undefined, true));
  }

  clearTabAni(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    for (const item of this.ui.btnMainType.items) item.childNamed('imgIcon')!.visible = true;
  }

  clearRole(): void {
    const { lord, holder, listPanel } = this.ui;
    lord.body = holder.body = null;
    for (const row of listPanel.cells as PromotionLevelItem[]) row.role.body = null;
  }

  /** One row for each grade: its last rank, the highest first. */
  private showGrades(): void {
    const { epochList } = ConfigManager;
    const list: Row[] = [];
    // Walking down from the top, the first row met in a group is its last rank; the counter then
    // drops, so the group's other rows are skipped. This needs groups numbered without gaps, as a
    // missing number would match no later row and end the list early.
    let group = epochList.at(-1)![0].group;
    for (const row of [...epochList].reverse()) {
      if (row[0].group !== group) continue;
      list.push(row);
      group--;
    }
    const { listPanel } = this.ui;
    listPanel.array = list;
    const current = rankOf(EpochData.curEpoch)?.[0].group ?? 1;
    // With grades 9 down to 1 and the player in 3, 9 - 3 - 1 = 5 is the row of grade 4, one above
    // his own. In the top grade the result would be -1, hence the floor of 0.
    listPanel.scrollTo(Math.max(list.length - current - 1, 0));
  }

  /** The server has told how the lord stands. */
  showState(): void {
    if (!this.inStage()) return;
    const { ui } = this;
    const rank = rankOf(EpochData.curEpoch);
    if (!rank) return;
    // Undefined at the top of the ladder: the second badge gets 0 and hides, the arrow goes and
    // the list below stays empty.
    const next = rankOf(EpochData.curEpoch + 1);
    ui.epochNow.setData(EpochData.curEpoch);
    ui.epochNext.setData(next ? EpochData.curEpoch + 1 : 0);
    ui.toward.visible = next !== undefined;
    ui.lord.body = figureOf(rank, Hero.roleBase.sex);
    // showNeed fills this only while it is null, so without the reset a gauge met since the last
    // drawing would stay marked.
    this.curCanNotUpBox = null;
    gauges.forEach(({ box, type, field }, i) => this.showNeed(i, ui[box], EpochData[field][0], neededFor(rank, type)));
    ui.btnPromotion.gray = !EpochData.isCanUpEpoch;
    ui.redPromotion.visible = EpochData.isDot > 0;
    ui.redBoard.visible = EpochData.billboardDot > 0;
    // The bonuses grow with every rank; all else comes with a new grade.
    const opened =
      next && next[0].group !== rank[0].group ? ConfigManager.moduleList.filter(row => row[1].epoch === next[0].group) : [];
    const brought = next ? [[], ...opened] : [];
    // Two buttons take 288; six are held to 4 * 144 = 576.
    ui.listBtn.width = Math.min(brought.length, IN_VIEW) * BUTTON;
    ui.listBtn.centerX = 0;
    ui.listBtn.array = brought;
  }

  private showNeed(index: number, box: Box, record: EpochNeedNet | undefined, target: number): void {
    const { cur, status } = record ?? { cur: 0, status: 0 };
    // A status above 0 counts as full whatever cur says. Otherwise 30 of 120 gives 0.25, a sector
    // from 270 to 360 degrees. A missing record counts as nothing reached.
    const share = status > 0 ? 1 : Math.min(cur / target, 1);
    this.sectors[index].drawing.clear().pie(RADIUS, RADIUS, RADIUS, 270, 270 + share * 360, '#ffffff');
    box.childNamed('imgMet')!.visible = status > 0;
    // Only status 1, a reward not yet claimed, gets the red dot; status 2 keeps the met mark
    // without it.
    box.childNamed('imgRed')!.visible = status === 1;
    if (status === 0) this.curCanNotUpBox ??= box;
  }

  GC_BUSINESS_EPOCH_BILLBOARD(list: readonly EpochBillBoard[]): void {
    // Needs the former list beside the new one, so it must run before rankList is replaced.
    showClaimed(this.rankList, list, ({ status, reward, cpReward }) => [status, [...reward, ...cpReward]]);
    // Sorts a copy, because the list received is read-only.
    this.rankList = [...list].sort((a, b) => b.id - a.id);
    if (!this.inStage()) return;
    const { ui, rankList } = this;
    // The holder shown on top is from the highest entry that has one; entries with an empty
    // roleBase are passed over.
    const first = rankList.find(({ roleBase }) => roleBase.length > 0)?.roleBase[0];
    ui.boxCur.visible = first !== undefined;
    ui.holder.body = first?.body ?? null;
    if (first) {
      ui.txtCurName.text = first.name;
      const rank = rankOf(first.epoch);
      if (rank) showRank(rank, ui.imgEpoch, ui.txtName, ui.txtLv);
    }
    ui.listRank.array = rankList;
    // As the list runs from high to low, the last match is the lowest entry with status 1 or 2.
    // With none, the list scrolls to its end.
    const reached = rankList.findLastIndex(({ status }) => status === 1 || status === 2);
    ui.listRank.scrollTo(reached < 0 ? rankList.length - 1 : reached);
  }

  /**
   * Besides filling the row, this stores its boxGetItem in ui under a number: of 9 rows, index 8
   * gets key 0 and index 0 gets key 8.
   */
  private drawRank(row: PromotionRankItem, index: number): void {
    row.setData(this.rankList[index]);
    // The tutorial counts from the lowest grade.
    Object.assign(this.ui, { [this.rankList.length - index - 1]: row.boxGetItem });
  }
}

declare global {
  interface Features {
    PromotionPanel: PromotionPanel;
  }
}

const panel = PromotionPanel.instance;
features.PromotionPanel = panel;
PanelManager.register([PanelDefine.PANEL_ID_8012], panel);
// EpochData handles the same message and stores it; this listener just redraws from there.
listen('BusinessHandler', { GC_BUSINESS_EPOCH_QUERY: () => panel.showState() });
// Bound because the method works on this, unlike the static handler in EpochData, which names its
// class.
handle('BusinessHandler', { GC_BUSINESS_EPOCH_BILLBOARD: panel.GC_BUSINESS_EPOCH_BILLBOARD.bind(panel) });
