/*
 * Shows the pass of the wall that the guild is building, with its progress, bonuses and prices,
 * and lets the player pay for it with money or items. Opening asks the server; its answer is
 * stored, handed on to the panel of passes and drawn if this one is on stage. A payment waits for
 * the same message, so the new state takes the same path. The handlers below also serve the panels
 * for levels and ranking, and a finished ranking comes back here for the podium.
 */
import { ItemDefine, LangManager } from '../../../core';
import { Event, Tween, view } from '../../../engine';
import { askOnce, type Handlers, handle, ItemData, Msg, type UnionBuiling } from '../../../net';
import { type AttrLine, CommonGetPanel, heldOf, Panel } from '../../../ui';
import { features } from '../../features';
import { epochOf } from '../../ranking/Board';
import { bonusLines } from './bonusLines';
import { FamilyXccAttrPanel } from './FamilyXccAttrPanel';
import { FamilyXccPassPanel } from './FamilyXccPassPanel';
import { FamilyXccRankPanel } from './FamilyXccRankPanel';

type Told = Parameters<Handlers['UnionHandler']['GC_UNION_BUILING_QUERY']>;

const WITH_MONEY = 0;
const WITH_ITEMS = 1;
const PLACES = [1, 2, 3] as const;
const BOB = 10;
const BOB_TIME = 200;
const REST = 2000;

/** The wall that the guild builds, pass by pass. */
export class FamilyXccPanel extends Panel {
  static readonly instance = new FamilyXccPanel();
  uiClass = view('family/FamilyXccPanel');

  private needPrice = 0;
  private reward: readonly ItemData[] = [];
  private needItem = new ItemData();
  private hammerY = 0;

  show(): void {
    this.open();
  }

  GC_UNION_BUILING_QUERY(...[index, needPrice, reward, needItem, passes]: Told): void {
    // Handed on even while this panel is closed.
    FamilyXccPassPanel.instance.setPasses(passes, index);
    this.needPrice = needPrice;
    this.reward = reward;
    // The count is set to 1, the price of building once, whatever the message brought.
    this.needItem = Object.assign(needItem, { cnt: 1 });
    // The index counts from 1: pass 1 lies at place 0.
    if (this.inStage()) this.setInfo(passes[index - 1]);
  }

  /** The best builders stand before the wall. */
  updateRank(): void {
    if (!this.inStage()) return;
    const { podium } = this.ui;
    const { ranking } = FamilyXccRankPanel.instance;
    // Takes the first three of the ranking as it stands.
    podium.show(ranking.slice(0, PLACES.length).map(({ role }) => ({ name: role.name, note: epochOf(role), body: role.body })));
    // With two builders the places 1 and 2 are shown and 3 is hidden.
    for (const place of PLACES) podium[`place${place}`].visible = ranking.length >= place;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // The resting height is remembered here, as the animation changes y.
    this.hammerY = ui.btnHammer.y;
    ui.btnMoney.on(Event.CLICK, this, () => {
      // The price is 0 until the first answer, so an early click sends nothing.
      if (this.needPrice > 0) this.pay(WITH_MONEY, 1);
    });
    for (const button of [ui.btnItem, ui.btnHammer]) button.on(Event.CLICK, this, this.build);
    ui.btnPasses.on(Event.CLICK, this, () => FamilyXccPassPanel.instance.show());
    ui.btnRank.on(Event.CLICK, this, () => FamilyXccRankPanel.instance.show());
  }

  override onShow(): void {
    this.updateRank();
    this.bob(0);
    Msg.CG_UNION_BUILING_QUERY();
  }

  override onHide(): void {
    const { btnHammer } = this.ui;
    // The running movement is stopped first; otherwise it would go on changing y after the reset
    // and start itself again.
    Tween.clearAll(btnHammer);
    btnHammer.y = this.hammerY;
  }

  /**
   * Moves the hammer by 10 and back, 200 ms each way, then calls itself with a wait of 2000. The
   * first call has no wait, so it starts as soon as the panel opens.
   */
  private bob(wait: number): void {
    const { btnHammer } = this.ui;
    const rise = () => Tween.to(btnHammer, { y: this.hammerY }, BOB_TIME, null, () => this.bob(REST));
    Tween.to(btnHammer, { y: this.hammerY + BOB }, BOB_TIME, null, rise, wait);
  }

  private setInfo(pass: UnionBuiling): void {
    const { ui } = this;
    ui.txtPass.text = LangManager.getLangArg('下一关隘【{1}】', [LangManager.getLang(pass.name)]);
    ui.imgPass.skin = `res/image/com/family/buildIcon/${pass.icon}.png`;
    ui.txtLv.text = `Lv.${pass.lv}`;
    // A pass without a maximum gets an empty bar instead of a division by zero.
    ui.bar.value = pass.max > 0 ? pass.cur / pass.max : 0;
    ui.txtBar.text = `${pass.cur}/${pass.max}`;
    ui.bonus.setLines(stepOf(pass));
    ui.rewards.show(this.reward);
    ui.costMoney.setCosts([{ id: ItemDefine.ITEM_ZUANSHI, cnt: this.needPrice }]);
    ui.costItem.setCosts([this.needItem]);
  }

  /**
   * With at least one item held it pays, five times if the box is ticked. With none it opens the
   * panel for getting the item, but only once the server has named one: before that the id is not
   * set.
   */
  private build(): void {
    if (heldOf(this.needItem) > 0) this.pay(WITH_ITEMS, this.ui.checkFive.selected ? 5 : 1);
    else if (this.needItem.id) CommonGetPanel.instance.show(this.needItem);
  }

  private pay(type: number, times: number): void {
    // The awaited answer is the one that the query gets too, so GC_UNION_BUILING_QUERY redraws the
    // pass after a payment.
    askOnce('GC_UNION_BUILING_QUERY', () => Msg.CG_UNION_BUILING_LV_UP(type, times));
  }
}

/** What the pass gives now, and at its next level if there is one. */
function stepOf(pass: UnionBuiling): AttrLine[] {
  // The fields of the next level are renamed so that bonusLines can read them like those of a
  // pass.
  const { nattrs: attrs, nbuildAttr: buildAttr, nhelpCnt: helpCnt, nleftTime: leftTime } = pass;
  const current = bonusLines(pass);
  const higher = bonusLines({ attrs, buildAttr, helpCnt, leftTime });
  // Without a next level just the present values are shown.
  if (higher.length === 0) return current;
  const now = new Map(current.map(({ name, value }) => [name, value]));
  // Lines are matched by name. If A gives 5 now and the next level gives A 8 and B 2, the result
  // is A from 5 to 8 and B from 无 to 2. A bonus that the next level lacks would not appear.
  return higher.map(({ value: next, ...line }) => ({
    ...line,
    value: now.get(line.name) ?? LangManager.getLang('无'),
    next,
  }));
}

const screen = FamilyXccPanel.instance;

handle('UnionHandler', {
  GC_UNION_BUILING_QUERY: (...told) => screen.GC_UNION_BUILING_QUERY(...told),
  GC_UNION_BUILING_ATTR: (isEnd, part) => FamilyXccAttrPanel.instance.GC_UNION_BUILING_ATTR(isEnd, part),

  GC_UNION_BUILING_BILLBOARD(isEnd, part): void {
    // The podium is redrawn only when the ranking panel reports by its return value that the list
    // can be used.
    if (FamilyXccRankPanel.instance.GC_UNION_BUILING_BILLBOARD(isEnd, part)) screen.updateRank();
  },
});

declare global {
  interface Features {
    FamilyXccPanel: FamilyXccPanel;
  }
}

features.FamilyXccPanel = screen;
