import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import type { Attr, ItemData } from '../../net';
import { GridType } from '../grids';
import { Panel } from '../Panel';
import { attrLines } from '../widgets/Attributes';
import { heldOf } from '../widgets/costs';

/** There is room for so many. */
const ATTRS = 3;
const BROWN = '#7a4d0e';

/**
 * Uses up souls of one kind, each of which raises the same few attributes. Those of the features say what they are called,
 * and how the server is asked:
 *
 *     export class PetSoulPanel extends SoulDialog {
 *       static readonly instance = new PetSoulPanel();
 *       protected title = '仙灵之魂';
 *       protected ask = Msg.CG_PET_SOUL_QUERY;
 *       protected use = Msg.CG_PET_SOUL_USE;
 *     }
 *
 * Its answer goes to `tell`.
 */
export abstract class SoulDialog extends Panel {
  uiClass = view('commonpanel/SoulDialog');

  protected abstract readonly title: string;
  protected abstract readonly ask: () => void;
  protected abstract readonly use: () => void;
  /** What the server has told last. */
  private state: Parameters<SoulDialog['tell']> | null = null;

  /** How many have been used, and what they bring now and with the next one. */
  tell(...state: [cur: number, max: number, curAttrs: Attr[], nextAttrs: Attr[], costItem: ItemData]): void {
    this.state = state;
    if (this.inStage()) this.showHeld();
  }

  override onFirst(): void {
    const { txtTitle, txtPathHead, grid, btnUse } = this.ui;
    this.setDialog();
    txtTitle.text = this.title;
    const source = Utils.font(LangManager.getLang('活动获取'), BROWN, 22);
    txtPathHead.innerHTML = LangManager.getLangArg('（{1}）', [LangManager.getLang('来源：') + source]);
    grid.setType(GridType.ITEM1);
    btnUse.on(Event.CLICK, this, () => this.use());
  }

  override onShow(): void {
    this.ask();
  }

  override showHeld(): void {
    if (!this.state) return;
    const [cur, max, curAttrs, nextAttrs, soul] = this.state;
    const { grid, txtCount, attrs, btnUse } = this.ui;
    const held = heldOf(soul);
    grid.setItemData(soul);
    grid.setBottomText(Utils.formatNumber(held));
    grid.setGray(held === 0);
    txtCount.text = `${cur}/${max}`;
    btnUse.disabled = cur >= max;
    // What the next one would bring is seen by who has one.
    const next = held > 0 ? nextAttrs.slice(0, ATTRS) : [];
    attrs.setLines(attrLines(curAttrs.slice(0, ATTRS), next, 'next'));
  }
}
