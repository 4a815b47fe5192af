/*
 * Shows four blessings with their levels and asks the server for one, leaving the pick to the
 * server. The rows are drawn from GuoguanData.buffs, so new values must be stored there before
 * GC_DRILL_ATTR_INFO is called. The answer to a request is then announced with the name and level
 * found in GuoguanData.
 */
import { ItemDefine, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, Msg } from '../../net';
import { BagData, CenterBroadcast, CommonTipPanel, Panel, signals } from '../../ui';
import { GuoguanData } from './GuoguanData';

const rows = [1, 2, 3, 4] as const;

/** Asks for a blessing, which may be any of four. */
export class GgWishPanel extends Panel {
  static readonly instance = new GgWishPanel();
  uiClass = view('guoguan/GgWishPanel');
  override res = ['guoguan'];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const limits = Utils.font(LangManager.getLang('仅下一场战斗生效，可叠加'), signals().good, 22);
    // Set as HTML because the part in brackets carries its own colour and size.
    ui.txtDesc.innerHTML = LangManager.getLang('随机获得以上祝福中的一个（') + limits + LangManager.getLang('）');
    // The row is handed to explain as its argument at the click.
    for (const row of rows) ui[`imgBuff${row}`].on(Event.CLICK, this, this.explain, [row]);
    ui.btnLife.on(Event.CLICK, this, this.onLife);
    ui.btnAdd.on(Event.CLICK, GuoguanData, GuoguanData.buy);
  }

  override onShow(): void {
    this.ui.txtPrice.text = GuoguanData.getPrice(GuoguanData.TYPE3);
    this.updateItems();
  }

  /** The blessings and their levels. */
  updateItems(): void {
    if (!this.inStage()) return;
    const { ui } = this;
    for (const row of rows) {
      // Rows count from 1 and the list from 0, so row 4 reads buffs[3]. A row without a blessing
      // is skipped and keeps what it showed.
      const buff = GuoguanData.buffs[row - 1];
      if (!buff) continue;
      ui[`imgBuff${row}`].skin = `res/image/com/guoguan/${buff.type}.png`;
      ui[`txtBuffCnt${row}`].text = buff.lv;
      ui[`txtName${row}`].text = buff.name;
      ui[`txtDesc${row}`].text = buff.desc2;
    }
  }

  GC_DRILL_ATTR_INFO(): void {
    // Runs onShow again instead of only the rows, because the price is read anew there too.
    if (this.inStage()) this.onShow();
  }

  GC_DRILL_OPER_BUFF(type: number): void {
    const buff = GuoguanData.getBuff(type);
    if (buff) CenterBroadcast.show(LangManager.getLangArg('{1}等级提升至{2}', [buff.name, buff.lv]));
    // Refreshes the item count even when no blessing of this type was found.
    this.showHeld();
  }

  onLife(): void {
    // No blessing is named in the request; its type is learned from the answer.
    askOnce('GC_DRILL_OPER_BUFF', Msg.CG_DRILL_OPER_BUFF);
  }

  override showHeld(): void {
    if (this.inStage()) this.ui.txtItemCnt.text = BagData.getCountByID(ItemDefine.ITEM_GUOGUAN_ID);
  }

  private explain(row: number): void {
    const buff = GuoguanData.buffs[row - 1];
    if (buff) CommonTipPanel.instance.show(buff.name, buff.desc2);
  }
}
