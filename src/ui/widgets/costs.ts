import { features, GameEvent, GameEventManager, Utils } from '../../core';
import { Box, Component, type Label, Picture, type ProgressBar, registerNode } from '../../engine';
import { signals } from '../grids/inks';
import { addLabel, textLook } from './labels';
import { MoneyItem } from './MoneyItem';

/** Of an item of the bag, of gold or diamonds, or of what the city makes. */
export interface Cost {
  id: number;
  cnt: number;
  /** Where it differs from the id. */
  icon?: number;
}

export interface CostLook {
  /** How often it is to be paid. */
  times?: number;
  /** Without the amount that the player has. */
  alone?: boolean;
  format?: (count: number) => string;
  /** Fills until there is enough. */
  bar?: ProgressBar;
}

/** How much of it the player has. */
export function heldOf({ id, icon = id }: Omit<Cost, 'cnt'>): number {
  if (id >= 900 && id <= 950) return features.ProductManager?.getValueByIcon(icon) ?? 0;
  return MoneyItem.getValue(id) || 0;
}

/** Those of the costs that the player cannot pay; none when all is there. */
export function lacking<T extends Cost>(costs: readonly T[], times = 1): T[] {
  return costs.filter(cost => heldOf(cost) < cost.cnt * times);
}

/** Writes a cost, held against needed, and keeps it true while the label shows. Tells whether it can be paid. */
export function showCost(label: Label, cost: Cost, look: CostLook = {}): boolean {
  const text = label.getComponent(CostText) ?? label.addComponent(CostText);
  text.cost = cost;
  text.look = look;
  return text.update();
}

/** Colours a count by whether it reaches what is needed, and tells that. It takes the place of a cost. */
export function showNeed(label: Label, held: number, need: number, format?: CostLook['format']): boolean {
  const text = label.getComponent(CostText);
  if (text) text.cost = null;
  return write(label, held, need, format);
}

function write(label: Label, held: number, need: number, format: CostLook['format'] = Utils.formatNumber): boolean {
  label.text = `${format(held)}/${format(need)}`;
  label.color = held >= need ? signals(label).good : signals(label).bad;
  return held >= need;
}

const shown = new Set<{ update(): void }>();

function updateCosts(): void {
  for (const each of shown) each.update();
}

class CostText extends Component {
  declare owner: Label;

  cost: Cost | null = null;
  look: CostLook = {};
  /** The label's own colour, for a price that can be paid. */
  private plain = '';

  override onEnable(): void {
    shown.add(this);
    this.update();
  }

  override onDisable(): void {
    shown.delete(this);
  }

  update(): boolean {
    const { owner, cost, look } = this;
    if (!cost) return false;
    this.plain ||= owner.color;
    const { times = 1, alone = false, format = Utils.formatNumber } = look;
    const need = cost.cnt * times;
    const held = heldOf(cost);
    if (look.bar) look.bar.value = Math.min(held / need, 1);
    if (!alone) return write(owner, held, need, format);
    owner.text = format(need);
    owner.color = held >= need ? this.plain : signals(owner).bad;
    return held >= need;
  }
}

const ICON = 44;
const GAP = 24;

/** What something costs, side by side: a picture and its count for each. */
export class Costs extends Box {
  /** On wood, pictures and buttons, where texts need an outline. */
  outlined = false;
  fontSize = 24;

  private costs: readonly Cost[] | null = null;
  private look: CostLook = {};
  private entries: { icon: Picture; label: Label }[] = [];

  /** None where there is nothing to pay; `null`, as in the beginning, while an answer is to tell. */
  setCosts(costs: readonly Cost[] | null, look: CostLook = {}): void {
    this.costs = costs;
    this.look = look;
    this.removeChildren();
    this.entries = (costs ?? []).map(({ id, icon = id }) => {
      const picture = this.addChild(new Picture());
      picture.width = ICON;
      picture.height = ICON;
      picture.centerY = 0;
      Utils.setItemIcon(picture, icon);
      const look = { ...textLook(this.outlined), fontSize: this.fontSize, bold: true, centerY: 0 };
      return { icon: picture, label: addLabel(this, look) };
    });
    this.update();
  }

  /** Whether all can be paid. Nothing can before the costs are told. */
  get enough(): boolean {
    return this.costs !== null && lacking(this.costs, this.look.times).length === 0;
  }

  update(): void {
    const { entries, costs, look } = this;
    entries.forEach(({ label }, i) => {
      showCost(label, costs![i], look);
    });
    const widths = entries.map(({ label }) => ICON + 6 + label.width);
    const all = widths.reduce((sum, width) => sum + width + GAP, -GAP);
    // Large numbers side by side may be too wide.
    const scale = Math.min(1, this.width / all);
    let x = (this.width - all * scale) / 2;
    entries.forEach(({ icon, label }, i) => {
      icon.scaleX = icon.scaleY = label.scaleX = label.scaleY = scale;
      icon.x = x;
      label.x = x + (ICON + 6) * scale;
      x += (widths[i] + GAP) * scale;
    });
  }

  protected override onStaged(): void {
    shown.add(this);
    this.update();
  }

  protected override onUnstaged(): void {
    shown.delete(this);
  }
}

GameEventManager.on(GameEvent.UPDATE_MONEY, shown, updateCosts);
GameEventManager.on(GameEvent.UPDATE_PRODUCT, shown, updateCosts);
registerNode('Costs', Costs);

declare global {
  interface SceneClasses {
    Costs: Costs;
  }
}
