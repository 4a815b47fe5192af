/*
 * Shows the price of a building site and sends the order to build it. show asks the server,
 * GC_BUSINESS_INFO stores the answer and opens the dialog, and onShow draws from that record.
 * While it is open, a change of stock redraws the product costs. The button either lists what is
 * missing or sends the order.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type BuildingInfo, type ItemData, Msg } from '../../../net';
import { CommonGetPanel, MoneyItem, Panel, signals } from '../../../ui';
import { BuildingOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { buildIcon, looksOf } from './looks';

const SLOTS = [1, 2, 3, 4];
const GAP = 12;

/** Tells what it takes to put up a building, and has it built. */
export class BuildCreatePanel extends Panel {
  static readonly instance = new BuildCreatePanel();
  uiClass = view('build/BuildCreatePanel');

  /**
   * Unset until the first answer, so whatever reads it must run after GC_BUSINESS_INFO.
   */
  private buildingInfo!: BuildingInfo;

  /** Opens on the server's answer. */
  show(buildingId: number): void {
    this.request(() => Msg.CG_BUSINESS_OP(buildingId, BuildingOp.ASK, ''));
  }

  GC_BUSINESS_INFO(buildingInfo: BuildingInfo): void {
    this.buildingInfo = buildingInfo;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnCreate.on(Event.CLICK, this, this.createBuilder);
    GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.onProducts);
  }

  override onShow(): void {
    const { txtTitle, txtDesc, imgIcon, txtLimit } = this.ui;
    const { id, name, desc, limit } = this.buildingInfo;
    txtTitle.text = name;
    txtDesc.text = desc;
    imgIcon.skin = buildIcon(looksOf(id)[0].body);
    // With several technologies among the limits the last one counts; without any, the line is
    // hidden.
    const tech = limit.findLast(({ cmd }) => cmd === 'tech');
    txtLimit.visible = tech !== undefined;
    if (tech) txtLimit.text = LangManager.getLangArg('开发技术“{1}”', [tech.name]);
    txtLimit.color = signals()[tech?.unlock ? 'good' : 'bad'];
    for (const slot of SLOTS) this.drawNeed(slot);
    this.centreNeeds();
  }

  private centreNeeds(): void {
    const { ui } = this;
    const shown = SLOTS.map(slot => ui[`boxNeed${slot}`]).filter(box => box.visible);
    const step = ui.boxNeed2.width + GAP;
    shown.forEach((box, i) => {
      // Offsets lie evenly around the middle: with a width of 132 and the gap of 12 a step is 144,
      // so two boxes stand at -72 and 72, and three at -144, 0 and 144.
      box.centerX = (i - (shown.length - 1) / 2) * step;
    });
  }

  private onProducts(): void {
    if (!this.inStage()) return;
    // An empty slot is looked up as id 0. Needs that are no products keep what they showed at
    // opening.
    for (const slot of SLOTS) if (ProductManager.isProduct(this.needAt(slot)?.id ?? 0)) this.drawNeed(slot);
  }

  private needAt(slot: number): ItemData | undefined {
    return this.buildingInfo.unlockNeed[slot - 1];
  }

  private drawNeed(slot: number): void {
    const need = this.needAt(slot);
    this.ui[`boxNeed${slot}`].visible = need !== undefined;
    if (!need) return;
    const isProduct = ProductManager.isProduct(need.id);
    // Products are counted in the city's stock, other things by MoneyItem; an unknown amount
    // counts as 0.
    const held = (isProduct ? ProductManager.getValueByIcon(need.id) : MoneyItem.getValueByItemId(need.id)) ?? 0;
    const write = isProduct ? Utils.formatNumber : (count: number) => Utils.numberFix(count);
    Utils.setItemIcon(this.ui[`imgNeed${slot}`], need.icon);
    const text = this.ui[`txtNeed${slot}`];
    text.text = `${write(held)}/${write(need.cnt)}`;
    text.color = signals()[held < need.cnt ? 'bad' : 'good'];
  }

  createBuilder(): void {
    const { id, unlockNeed } = this.buildingInfo;
    const missing = ProductManager.getNeedAddItemList(unlockNeed);
    if (missing.length > 0) CommonGetPanel.instance.show(missing);
    else askOnce('GC_BUSINESS_INFO', () => Msg.CG_BUSINESS_OP(id, BuildingOp.BUILD, ''));
  }
}
