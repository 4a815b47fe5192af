/*
 * Shows how far the draws have come towards two nodes, and lets the player choose heroes for them
 * or claim them. Opening the panel and the start of a new day ask the server, and its answer
 * redraws the bar, the nodes and the groups of heroes together. A tap moves the mark at once, but
 * everything else waits for an answer.
 */
import { HelpDefine, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type BlessDataNet, type HeroSimple, Msg, type WishPoolNet } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, countdown, Panel } from '../../../ui';
import { HeroBlessItem, WishGroups } from './WishGroups';
import { drawWishPlace, wishPlace } from './wishPlaces';

const OPEN = 0;
const READY = 1;
const TAKEN = 2;
const NODES = 2;
const SECOND = 1000;
/** From the middle of a place to its left edge. */
const HALF = 52;
/** The last one does not stand out over the bar. */
const INWARDS = 35;

/** Heroes who come to whoever has drawn often enough. */
export class HeroBlessPanel extends Panel {
  static readonly instance = new HeroBlessPanel();
  uiClass = view('heroSystem/HeroBlessPanel');
  override res = ['res/image/com/config/heroSystem/HeroWishItem.json'];

  private groups!: WishGroups;

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_226));
    this.groups = new WishGroups(this.ui.panelBless, HeroBlessItem, (...choice) => this.onSelectHero(...choice));
  }

  override onShow(): void {
    this.groups.clear();
    this.select(0);
    Msg.CG_DRAWCARD_WISH_BLESS();
  }

  override onHide(): void {
    this.groups.clear();
  }

  protected override onNewDay(): void {
    Msg.CG_DRAWCARD_WISH_BLESS();
  }

  /** `index` is the number of the group, `field` that of the node. */
  onSelectHero(index: number, field: number, data: HeroSimple, isChoose: number): void {
    this.select(field);
    Msg.CG_DRAWCARD_WISH_BLESS_OP(index, field, data.id, isChoose);
  }

  GC_DRAWCARD_WISH_BLESS(
    point: number,
    _maxPoint: number,
    leftTime: number,
    bless: readonly BlessDataNet[],
    wishPool: readonly WishPoolNet[],
    drawCnt: number,
  ): void {
    // An answer can come after the panel was closed, and there is nothing to draw then.
    if (!this.inStage()) return;
    const { ui } = this;
    ui.txtPoint.text = LangManager.getLangArg('{1}次', [point]);
    // The time left is in seconds and the countdown takes a moment in milliseconds. A 0 stays 0
    // and does not become the present moment.
    countdown(ui.txtTime, leftTime && Date.now() + leftTime * SECOND, { over: '0' });
    // The last node marks the full bar, so the nodes have to come in rising order. With nodes at
    // 50 and 100, 30 points fill 0.3 of it. Without nodes max is 0, and the bar stays empty
    // instead of dividing by zero.
    const max = bless.at(-1)?.point ?? 0;
    ui.barBless.value = max ? Math.min(point / max, 1) : 0;
    for (let i = 0; i < NODES; i++) this.drawNode(i + 1, bless[i], max, i === bless.length - 1);
    this.select(1);
    this.groups.show(wishPool, drawCnt);
  }

  private drawNode(index: number, node: BlessDataNet | undefined, max: number, isLast: boolean): void {
    const { ui } = this;
    const box = ui[`boxNode${index}`];
    box.visible = node !== undefined;
    if (!node) return;
    // The node is handed over in the shape of a wish: its heros become hero, and isLock is fixed
    // at 1. The node's own isLock only decides the last argument.
    drawWishPlace(wishPlace(ui, index), { ...node, isLock: 1, hero: node.heros }, node.isLock === 0);
    ui[`imgClaim${index}`].visible = node.isReward === READY;
    ui[`imgClaimed${index}`].visible = node.isReward === TAKEN;
    ui[`txtNode${index}`].text = LangManager.getLangArg('{1}次', [node.point]);
    // On a bar 400 wide with max 100, a node at 50 gets 200 - 52 = 148, and the last one at 100
    // gets 400 - 52 - 35 = 313.
    box.x = Math.min(node.point / max, 1) * ui.barBless.width - HALF - (isLast ? INWARDS : 0);
    ui[`btnWish${index}`].on(Event.CLICK, this, this.onNode, [node.field, node.isReward]);
  }

  private onNode(field: number, isReward: number): void {
    if (isReward === TAKEN) {
      CenterBroadcast.show(LangManager.getLang('当前祝福英雄已领取'));
      return;
    }
    this.select(field);
    // TAKEN has already returned, so a node that is not OPEN is claimed here.
    if (isReward === OPEN) this.groups.goTo(field);
    else askOnce('GC_DRAWCARD_WISH_BLESS', () => Msg.CG_DRAWCARD_WISH_BLESS_REWARD(field));
  }

  /**
   * Nodes count from 1, so 0 matches none and removes the mark.
   */
  private select(field: number): void {
    for (let i = 1; i <= NODES; i++) wishPlace(this.ui, i).chosen.visible = i === field;
  }
}
