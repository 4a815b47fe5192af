import { type Attr, LangManager, RoleAttr } from '../../core';
import { view } from '../../engine';
import { Panel } from '../../ui';

const { ATK, HP, DEF_SHOW, SPEED, ATK_RATE, DEF_RATE, HP_RATE, SPEED_RATE, WS_ATK, WS_ATK_RATE } = RoleAttr;

const whole = String;
const rate = (digits: number) => (value: number) => `${(value / 100).toFixed(digits)}%`;

/** In their order; those without a name of their own are seen only when there are some. */
const rows: readonly [key: number, write: (value: number) => string, name?: string][] = [
  [ATK, whole, '攻击'],
  [HP, whole, '生命'],
  [DEF_SHOW, whole, '防御'],
  [SPEED, whole, '速度'],
  [ATK_RATE, rate(1), '攻击'],
  [DEF_RATE, rate(1), '护甲'],
  [HP_RATE, rate(1), '血量'],
  [SPEED_RATE, rate(1), '速度'],
  [WS_ATK, whole],
  [WS_ATK_RATE, rate(2)],
];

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
      rows.flatMap(([key, write, name]) => {
        const attr = this.data.find(each => each.key === key);
        if (!attr && !name) return [];
        return {
          icon: `res/image/com/ui/attrs/${key}.png`,
          name: attr ? RoleAttr.getAttrNameByKey(key) : LangManager.getLang(name!),
          value: write(attr?.value ?? 0),
        };
      }),
    );
  }
}
