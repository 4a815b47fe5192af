/*
 * Lists the summed attributes of all gods in a fixed order, whatever order the data comes in. show
 * keeps the data and opens the panel anew, then onShow turns the rows table into lines, with each
 * row bringing its own way to write a value.
 */
import { type Attr, RoleAttr } from '../../core';
import { view } from '../../engine';
import { Panel } from '../../ui';

const { ATK, HP, DEF_SHOW, SPEED, ATK_RATE, DEF_RATE, HP_RATE, SPEED_RATE, WS_ATK, WS_ATK_RATE } = RoleAttr;

const whole = String;
/**
 * Rates come in hundredths of a percent: 1250 with one digit gives 12.5%.
 */
const rate = (digits: number) => (value: number) => `${(value / 100).toFixed(digits)}%`;

const rows: readonly [key: number, write: (value: number) => string][] = [
  [ATK, whole],
  [HP, whole],
  [DEF_SHOW, whole],
  [SPEED, whole],
  [ATK_RATE, rate(1)],
  [DEF_RATE, rate(1)],
  [HP_RATE, rate(1)],
  [SPEED_RATE, rate(1)],
  [WS_ATK, whole],
  [WS_ATK_RATE, rate(2)],
];
/** Seen only when there are some. */
const rare = [WS_ATK, WS_ATK_RATE];

/** What all gods give together. */
export class GodAllAttrPanel extends Panel {
  static readonly instance = new GodAllAttrPanel();
  uiClass = view('god/GodAttrInfoDialog');

  private data: readonly Attr[] = [];

  show(data: readonly Attr[]): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.ui.attrs.setLines(
      rows.flatMap(([key, write]) => {
        const attr = this.data.find(each => each.key === key);
        // An absent attribute is written as 0, so the eight common lines stay in place; the rare
        // two are dropped instead.
        if (!attr && rare.includes(key)) return [];
        return {
          icon: `res/image/com/ui/attrs/${key}.png`,
          name: RoleAttr.getAttrNameByKey(key),
          value: write(attr?.value ?? 0),
        };
      }),
    );
  }
}
