import { MySoundManager, TTFComponent } from '../../core';
import { type Button, Event, Label, registerComponent, timer } from '../../engine';

const PLAIN = 0;
const HOVERED = 1;
const SELECTED = 2;

/** While a tab is selected or under the pointer, it has another picture, and its texts other colours and places. */
export class TabLabelButton2 extends TTFComponent {
  declare owner: Button;

  /** Without it the button keeps its own picture. */
  skin = '';
  /** Of the text `txt0`, parted by commas: plain, under the pointer, selected. The last one given holds for the rest. */
  innerTextColors = '';
  innerTextStrokeColors = '';
  /** How far the caption and `txt0` are moved. */
  textOffX = 0;
  textOffY = 0;
  selectTextOffX = 0;
  selectTextOffY = 0;

  private ownSkin: string | null = null;
  private isHovered = false;
  /** Where the texts stood at first. */
  private readonly places = new Map<Label, readonly [x: number, y: number]>();

  override onEnable(): void {
    this.ownSkin ??= this.owner.skin;
    this.isHovered = false;
    this.owner.hook(Event.CHANGE, this, this.ask);
    this.ask();
  }

  override onDisable(): void {
    this.owner.unhook(Event.CHANGE, this, this.ask);
    timer.clearAll(this);
  }

  override onMouseOver(): void {
    this.isHovered = true;
    this.ask();
  }

  override onMouseOut(): void {
    this.isHovered = false;
    this.ask();
  }

  override onClick(): void {
    MySoundManager.playUISound('page');
  }

  /** Several changes are drawn at once. */
  private ask(): void {
    timer.later(this, this.draw);
  }

  private draw(): void {
    const { owner, skin, isHovered } = this;
    const isLit = owner.selected || isHovered;
    if (skin && owner.stateNum === 1) owner.skin = isLit ? skin : this.ownSkin!;
    const inner = owner.find('txt0');
    if (inner instanceof Label) {
      const look = isHovered ? HOVERED : owner.selected ? SELECTED : PLAIN;
      if (this.innerTextColors) inner.color = pick(this.innerTextColors, look);
      if (this.innerTextStrokeColors) inner.strokeColor = pick(this.innerTextStrokeColors, look);
    }
    for (const text of [owner.text, inner]) if (text instanceof Label) this.place(text, isLit);
  }

  private place(text: Label, isLit: boolean): void {
    const { textOffX, textOffY, selectTextOffX, selectTextOffY } = this;
    if (!(textOffX || textOffY || selectTextOffX || selectTextOffY)) return;
    const [x, y] = this.places.get(text) ?? [text.x, text.y];
    this.places.set(text, [x, y]);
    text.x = x + (isLit ? selectTextOffX : textOffX);
    text.y = y + (isLit ? selectTextOffY : textOffY);
  }
}

function pick(colors: string, look: number): string {
  const list = colors.split(',');
  return list[Math.min(look, list.length - 1)].trim();
}

registerComponent('TabLabelButton2', TabLabelButton2);

declare global {
  interface SceneComponents {
    TabLabelButton2: TabLabelButton2;
  }
}
