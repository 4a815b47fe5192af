/*
 * Shows a strip of days, three tabs of targets, a fourth tab of packs and a row of boxes that
 * points open. The last full answer is held in `told`, and drawing starts from it: a day's message
 * replaces its `data`, and an opened box changes one entry, before the affected parts are drawn
 * again. Claims, purchases and boxes merely send a request on a tap. The result appears when the
 * server's message comes back through the handlers registered at the end.
 */
import { GameEventManager, LangManager, MySoundManager } from '../../../core';
import { type Button, Ease, Event, Handler, type Press, Tween, view } from '../../../engine';
import { askOnce, Msg, type ServerFields, type SevenDayTargetAim, type SevenDayTargetLibao } from '../../../net';
import {
  byClaim,
  CenterBroadcast,
  countdown,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
  writeProgress,
} from '../../../ui';
import { enterPage } from '../EventPage';
import { SingleEvent } from '../SingleEvent';
import '../sevenDays/SevenPresentItem';
import type { SevenPresentItem } from '../sevenDays/SevenPresentItem';
import { StrategyPanel } from './StrategyPanel';

type Told = ServerFields['GC_SEVENDAYTARGET_QUERY'];
type Entry = SevenDayTargetAim | SevenDayTargetLibao;

/**
 * Index of the tab with packs, which follows the three tabs of targets. It must agree with the
 * place where the server puts that tab.
 */
const PACKS = 3;
/**
 * State 2 also stands for a target whose reward was taken and for a box that was opened.
 */
const BOUGHT = 2;
const LARGE_BOX = 4;
// Of a tab.
const HAS_REWARD = 1;
const IS_DONE = 2;

const FLOAT = { by: 10, ms: 1000 };

/**
 * A pack is known by having `newPrice`, so a target must never carry that field, or its row would
 * show a price instead of progress.
 */
const isPack = (entry: Entry): entry is SevenDayTargetLibao => 'newPrice' in entry;
/**
 * Ready targets come first and taken ones last, with the id deciding between equals: ids 1 to 4
 * with states 2, 0, 1, 1 are listed as 3, 4, 2, 1.
 */
const aimOrder = byClaim<SevenDayTargetAim>(
  ({ state }) => state,
  ({ id }) => id,
);

/** What a player is to reach in his first seven days. What he claims brings points, which open five boxes. */
export class SeventargetPanel extends SingleEvent<Told> {
  static readonly instance = new SeventargetPanel();
  uiClass = view('yuying/seventarget/SeventargetPanel');
  protected readonly group = PanelDefine.PANEL_ID_100;
  /** The tab that is shown. */
  private nowType = 0;
  private targets!: RapidScrollView<Entry>;
  /** Where the button of the guide stands when it does not float. */
  private restY = 0;

  /**
   * The tab is noted before the screen opens, because `render` chooses the tab from it. Without an
   * argument the first tab is shown.
   */
  override show(type = 0): void {
    this.nowType = type;
    super.show();
  }

  /** Another day than the one before, or the same one after a change. */
  tellDay(data: Told['data']): void {
    // A day's message has no points, boxes or time, which `render` takes from `told`. Without a
    // full answer, or off the stage, the message is dropped.
    if (!this.told || !this.inStage()) return;
    this.told.data = data;
    this.render(this.told);
  }

  /** The reward of a target was taken. Its new state follows with the day. */
  claimed(id: number): void {
    // The items are looked up in the day that is held now, so this must run before the day is
    // replaced. An unknown id gives an empty list.
    const aims = this.told?.data.tags.flatMap(({ aims }) => aims) ?? [];
    CenterBroadcast.showItem(aims.find(aim => aim.id === id)?.items ?? []);
  }

  /** A box was opened. */
  opened(id: number): void {
    if (!this.told || !this.inStage()) return;
    const box = this.told.jifenList.find(box => box.id === id);
    if (!box) return;
    // The server sends no new full answer after a box, so the entry is changed here. Otherwise the
    // box would still look ready.
    box.state = BOUGHT;
    CenterBroadcast.showItem(box.items);
    this.showBoxes(this.told);
  }

  override onFirst(): void {
    const { ui } = this;
    this.setDialog();
    // Taken before the first floating starts, as later on `y` may lie up to 10 above or below it.
    this.restY = ui.btnStrategy.y;
    // The list marks nothing by itself. `drawDay` marks the day in `told`, so the mark moves with
    // the server's answer and not with the tap.
    ui.days.selectEnable = false;
    ui.days.renderHandler = new Handler(this, this.drawDay);
    ui.days.mouseHandler = new Handler(this, ({ type }: Press, index: number) => type === Event.CLICK && this.onDay(index));
    ui.tab.selectHandler = new Handler(this, this.onTab);
    ui.tab.on(Event.CLICK, this, () => MySoundManager.playUISound('page'));
    ui.btnStrategy.on(Event.CLICK, this, () => StrategyPanel.instance.open());
    GameEventManager.on('sevenTargetClose', this, this.close);
    this.targets = rapidList(
      ui.panelTargets,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress, imgBar }, entry: Entry) => {
          txtDesc.text = entry.desc;
          imgBar.visible = !isPack(entry);
          if (isPack(entry)) txtProgress.text = LangManager.getLangArg('原价{1}元宝', [entry.oldPrice]);
          else {
            writeProgress(txtProgress, entry.nowValue, entry.maxValue);
            // Capped, so that 15 of 10 fills the bar once and not one and a half times.
            imgBar.value = Math.min(entry.nowValue / entry.maxValue, 1);
          }
        },
        ItemRewards: ({ rewards }, { items, state }) => rewards.show(items, state === BOUGHT),
        ItemButton: ({ claim, pay }, entry) => {
          // Both controls stand in the same spot of the row, so one must be hidden whenever the
          // other is shown.
          claim.visible = !isPack(entry);
          pay.visible = isPack(entry);
          if (isPack(entry)) pay.show(entry.newPrice, entry.state === BOUGHT, () => this.buy(entry));
          else
            claim.show(
              entry.state,
              () => this.claim(entry),
              () => this.go(entry),
            );
        },
      },
    );
  }

  override onShow(): void {
    // The button first goes up to `restY` - 10, then down to `restY` + 10, and so on, as each
    // finished tween starts the next with the sign turned.
    this.float(-FLOAT.by);
    super.onShow();
  }

  override onHide(): void {
    const { btnStrategy } = this.ui;
    // Without this the chain would go on for a hidden screen, and the next showing would start a
    // second one on the same button.
    Tween.clearAll(btnStrategy);
    btnStrategy.y = this.restY;
  }

  protected override render(told: Told): void {
    const { ui } = this;
    const { data, leftTime, showItems } = told;
    ui.days.array = showItems;
    this.showBoxes(told);
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}' });
    data.tags.forEach(({ tagName, state }, i) => {
      const item = ui.tab.items[i] as Button;
      item.label = LangManager.getLang(tagName);
      // The tab of packs gets no tick, whatever its state.
      item.find('imgFinish')!.visible = i !== PACKS && state === IS_DONE;
      [ui.red0, ui.red1, ui.red2, ui.red3][i].visible = state === HAS_REWARD;
    });
    // A changed index calls `onTab`, which fills the list. An unchanged one calls nothing, so the
    // list is filled directly.
    if (ui.tab.selectedIndex === this.nowType) this.updateList();
    else ui.tab.selectedIndex = this.nowType;
  }

  private showBoxes({ nowJifen, jifenList }: Told): void {
    const { ui, actID } = this;
    ui.txtJF.text = nowJifen;
    const steps = jifenList.map(({ state, items, needJifen }, i) => ({
      state,
      items,
      need: needJifen,
      picture: i === LARGE_BOX ? `res/image/com/seventarget/img_chest1${state}.png` : undefined,
    }));
    // A tap gives the position of the box, while the server wants its `id`.
    ui.boxes.show(nowJifen, steps, index =>
      askOnce('GC_SEVENDAYTARGET_JIFEN_GET', () => Msg.CG_SEVENDAYTARGET_JIFEN_GET(actID, jifenList[index].id)),
    );
  }

  private updateList(): void {
    const tag = this.told?.data.tags[this.nowType];
    if (!tag) return;
    // Both sorts reorder the arrays inside `told` themselves. Packs go by number, so 9, 2, 5
    // becomes 2, 5, 9.
    const entries = this.nowType === PACKS ? tag.libaos.sort((a, b) => a.id - b.id) : tag.aims.sort(aimOrder);
    this.targets.updateView(entries, 'top');
  }

  private drawDay(item: SevenPresentItem, index: number): void {
    const { data, dayReds, nowDay, showItems } = this.told!;
    const day = index + 1;
    item.show({
      day,
      icon: showItems[index],
      title: day > nowDay ? '未开放' : '已开放',
      isRed: dayReds[index] === HAS_REWARD,
      isChosen: day === data.day,
    });
  }

  private onTab(index: number): void {
    this.nowType = index;
    this.updateList();
  }

  private onDay(index: number): void {
    const { data, nowDay } = this.told!;
    const day = index + 1;
    // With `nowDay` 3, a tap on index 4 means day 5: the player gets a notice and nothing is sent.
    if (day > nowDay) {
      CenterBroadcast.show(LangManager.getLangArg('第{1}天开放', [day]));
      return;
    }
    MySoundManager.playUISound('page');
    // The day already shown is not asked for again.
    if (day !== data.day) Msg.CG_SEVENDAYTARGET_DAY_QUERY(this.actID, day);
  }

  private claim({ id }: SevenDayTargetAim): void {
    askOnce('GC_SEVENDAYTARGET_AIM_GET', () => Msg.CG_SEVENDAYTARGET_AIM_GET(this.actID, id));
  }

  private buy({ id }: SevenDayTargetLibao): void {
    askOnce('GC_SEVENDAYTARGET_LIBAO_BUY', () => Msg.CG_SEVENDAYTARGET_LIBAO_BUY(this.actID, id));
  }

  private go({ panelID }: SevenDayTargetAim): void {
    // The event reaches `close` through the listener set in `onFirst`. When `goTo` leads nowhere
    // the screen stays open.
    if (PanelManager.goTo(panelID)) GameEventManager.event('sevenTargetClose');
  }

  /** Up and down for ever, to be seen. */
  private float(to: number): void {
    Tween.to(this.ui.btnStrategy, { y: this.restY + to }, FLOAT.ms, Ease.linear, () => this.float(-to));
  }
}

const panel = SeventargetPanel.instance;
enterPage(
  panel,
  [PanelDefine.PANEL_ID_100],
  {
    GC_SEVENDAYTARGET_QUERY: told => panel.tell(told),
    GC_SEVENDAYTARGET_DAY_QUERY: ({ data }) => panel.tellDay(data),
    GC_SEVENDAYTARGET_AIM_GET: ({ id }) => panel.claimed(id),
    GC_SEVENDAYTARGET_JIFEN_GET: ({ id }) => panel.opened(id),
  },
  () => panel.show(),
);
