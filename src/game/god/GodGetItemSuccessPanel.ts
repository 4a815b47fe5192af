/*
 * Shows what a prayer brought, items first and then gods, and lets the player pray again with the
 * same count. The number of results steers the layout, the button label, the ticket cost and the
 * next request. The ticket itself belongs to GodPanel and is reached through features. Praying
 * again closes this panel, and the answer opens it once more through GodPanel.
 */
import { LangManager, type Magic, Utils } from '../../core';
import { ColourFilter, Event, view } from '../../engine';
import { askOnce, ItemData, Msg, type PET_BASE_INFO } from '../../net';
import { heldOf, Panel, showCost } from '../../ui';
import { features } from '../features';

/**
 * These two are what CG_PET_DROP takes, not a number of prayers.
 */
const ONCE = 1;
const TEN_TIMES = 2;
const MOST = 10;
const IN_ROW = 5;
/**
 * Width of a box plus the gap beside it, 124 + 6 in the scene.
 */
const STEP = 130;
type Result = ItemData | PET_BASE_INFO;

/** Light behind what came, by how rare it is: shares of red, green and blue. */
const glows: Record<number, readonly [number, number, number]> = {
  1: [0x4d, 0xff, 0x5e],
  2: [0x65, 0xc0, 0xff],
  3: [0xf9, 0x84, 0xfb],
  4: [0xff, 0xda, 0x57],
  5: [0xff, 0x65, 0x65],
};

/**
 * A rarity without a colour gets no filter, so the light keeps its own colour.
 */
function tint(rare: number): ColourFilter[] {
  if (!glows[rare]) return [];
  const [red, green, blue] = glows[rare].map(share => share / 255);
  // Four rows of five, for red, green, blue and alpha. The colour shares sit on the diagonal and
  // alpha stays at 1, so each channel is just scaled.
  return [new ColourFilter([red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, 1, 0])];
}

/** What one prayer or ten have brought. */
export class GodGetItemSuccessPanel extends Panel {
  static readonly instance = new GodGetItemSuccessPanel();
  uiClass = view('god/GodGetItemSuccessPanel');
  override res = ['god'];

  private results: readonly Result[] = [];
  private effects: Magic[] = [];

  show(list: readonly ItemData[], petList: readonly PET_BASE_INFO[]): void {
    this.results = [...list, ...petList];
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { boxResults, btnOk, btnAgain, btnAdd } = this.ui;
    for (const way of [boxResults, btnOk]) way.on(Event.CLICK, this, () => this.close());
    btnAgain.on(Event.CLICK, this, this.again);
    btnAdd.on(Event.CLICK, this, () => features.GodPanel?.getTickets(this.results.length));
  }

  override onShow(): void {
    // Showing again must not pile new lights on those of the last results.
    this.endEffects();
    const { results, ui } = this;
    // Runs over all ten boxes, so those beyond the results are hidden.
    for (let i = 0; i < MOST; i++) this.drawResult(i + 1, results[i]);
    ui.boxResults.height = results.length > IN_ROW ? 398 : 192;
    // Centres a row that is not full: one result moves by 4 * 130 / 2 = 260, five or more by 0.
    ui.gridResults.x = (Math.max(IN_ROW - results.length, 0) * STEP) / 2;
    ui.btnAgain.label = LangManager.getLang(results.length === 1 ? '祈愿1次' : '祈愿10次');
    const ticket = features.GodPanel?.needItem;
    if (!ticket) return;
    Utils.setItemIcon(ui.imgTicket, ticket.icon);
    showCost(ui.txtTickets, { id: ticket.id, cnt: results.length });
  }

  override onHide(): void {
    this.endEffects();
  }

  private drawResult(place: number, result: Result | undefined): void {
    const { ui } = this;
    const icon = ui[`imgIcon${place}`];
    ui[`box${place}`].visible = result !== undefined;
    if (!result) return;
    // Items and gods share one list, and the class alone tells them apart.
    const isItem = result instanceof ItemData;
    ui[`txtName${place}`].text = LangManager.getLang(result.name);
    ui[`txtCnt${place}`].text = `x${isItem ? result.cnt : 1}`;
    icon.visible = isItem;
    if (isItem) Utils.setItemIcon(icon, result.icon);
    ui[`figure${place}`].body = isItem ? '' : result.body;
    const glow = ui[`boxGlow${place}`];
    glow.filters = tint(result.rare);
    this.effects.push(Utils.playMagic(glow, 62, 80, 'god/gonghuijueseguang', 'cheng', true, 0.7));
  }

  private endEffects(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  private again(): void {
    // Any count other than one is repeated as ten.
    const [op, need] = this.results.length === 1 ? [ONCE, 1] : [TEN_TIMES, MOST];
    const ticket = features.GodPanel?.needItem;
    if (!ticket) return;
    if (heldOf(ticket) < need) {
      features.GodPanel?.getTickets(need);
      return;
    }
    this.close();
    askOnce('GC_PET_DROP', () => Msg.CG_PET_DROP(op));
  }
}
