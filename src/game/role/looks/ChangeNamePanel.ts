import { Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { CenterBroadcast, Panel, showCost } from '../../../ui';

const SHORTEST = 4;
const LONGEST = 14;
/** How word filters know a name. */
const NAME = 1;

/** Gives the player another name. */
export class ChangeNamePanel extends Panel {
  static readonly instance = new ChangeNamePanel();
  uiClass = view('roleInfo/ChangeNamePanel');

  private changeCost = 0;
  /**
   * The one that the server was asked for last: the filter may have changed what was typed, and the player may have opened the
   * dialog again before the answer.
   */
  private wished = '';

  get heroName(): string {
    return this.wished || (this.initFlag ? this.ui.txtInput.text : '');
  }

  override onFirst(): void {
    this.setDialog();
    const { txtInput, btnRadom, btnSure } = this.ui;
    Utils.initTextInput(txtInput);
    btnRadom.on(Event.CLICK, this, () => Msg.CG_ROLE_RANDOM_NAME());
    btnSure.on(Event.CLICK, this, this.rename);
  }

  override onShow(): void {
    Msg.CG_ROLE_CHANGE_NAME_QUERY();
    Msg.CG_ROLE_RANDOM_NAME();
  }

  GC_ROLE_RANDOM_NAME(surname: string, name: string): void {
    if (this.inStage()) this.ui.txtInput.text = LangManager.getLang(surname) + LangManager.gap + LangManager.getLang(name);
  }

  setChangeNamePrice(price: number): void {
    if (!this.inStage()) return;
    this.changeCost = price;
    const { boxCost, zuanshi, txtCost } = this.ui;
    boxCost.visible = price !== 0;
    Utils.setItemIcon(zuanshi, ItemDefine.ITEM_ZUANSHI);
    showCost(txtCost, { id: ItemDefine.ITEM_ZUANSHI, cnt: price }, { alone: true, format: String });
  }

  private rename(): void {
    const { text } = this.ui.txtInput;
    const fault = this.faultOf(text);
    if (fault) CenterBroadcast.show(LangManager.getLang(fault));
    else PlatformManager.checkWords(text, checked => this.ask(checked.text), NAME);
  }

  private faultOf(name: string): string | null {
    return faultOfName(name) ?? (Hero.getAttr(RoleAttr.ZUANSHI) < this.changeCost ? '元宝不足' : null);
  }

  private ask(name: string): void {
    if (name && askOnce('GC_ROLE_CHANGE_NAME', () => Msg.CG_ROLE_CHANGE_NAME(name, 0))) this.wished = name;
  }
}

/** What keeps a text from being a player's name. */
export function faultOfName(name: string): string | null {
  const length = strlength(name);
  if (name === '') return '命名不能为空';
  if (length < SHORTEST) return '角色名字过短';
  return length > LONGEST ? '角色名字过长' : null;
}

/** Chinese characters count twice. */
function strlength(text: string): number {
  let length = 0;
  for (let i = 0; i < text.length; i++) length += text.charCodeAt(i) <= 128 ? 1 : 2;
  return length;
}
