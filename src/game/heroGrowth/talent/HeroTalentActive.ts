/*
 * Asks the player to confirm a talent option and shows its price. The server's answer to a query
 * fills the fields and shows the dialog; onShow then draws from them, and a tap on either button
 * sends the choice with the same ids. The dialog closes when the server reports that it is done.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type TianfuSubNet } from '../../../net';
import { Panel } from '../../../ui';
import { HeroTalentPanel } from './HeroTalentPanel';

/**
 * The row has no working option yet; with another flag the dialog offers a replacement.
 */
const FIRST = 1;

/** Lets an option of a row of talents work, alone or in place of another. */
export class HeroTalentActive extends Panel {
  static readonly instance = new HeroTalentActive();
  uiClass = view('heroSystem/talent/HeroTalentActive');

  private heroIndex = 0;
  private id = 0;
  private subId = 0;
  private flag = 0;
  private tianfuSub: readonly TianfuSubNet[] = [];
  private item: readonly ItemData[] = [];

  GC_TIANFU_ON_QUERY(
    heroIndex: number,
    flag: number,
    id: number,
    subId: number,
    tianfuSub: readonly TianfuSubNet[],
    item: readonly ItemData[],
  ): void {
    this.heroIndex = heroIndex;
    this.flag = flag;
    this.id = id;
    this.subId = subId;
    this.tianfuSub = tianfuSub;
    this.item = item;
    this.showAnswer();
  }

  GC_TIANFU_ON_DO(): void {
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.img0.on(Event.CLICK, this, () => Msg.CG_TIANFU_PREVIEW(this.heroIndex, this.id, this.subId));
    for (const button of [ui.btnAct, ui.btnReset]) button.on(Event.CLICK, this, this.choose);
  }

  private choose(): void {
    if (this.isEcho) return;
    const send = () => Msg.CG_TIANFU_ON_DO(this.heroIndex, this.id, this.subId);
    // The request goes through the talent panel, not this dialog, and askOnce is keyed by the name
    // of the answer.
    askOnce('GC_TIANFU_ON_DO', () => HeroTalentPanel.instance.request(send));
  }

  override onShow(): void {
    const { ui } = this;
    // The last entry is the one shown. An empty list leaves the picture and texts as they were.
    const option = this.tianfuSub.at(-1);
    if (option) {
      Utils.loadImage(ui.imgSkill, `res/image/com/ui/talent/${option.icon}.png`);
      ui.txtName.text = option.name;
      ui.txtDesc.text = option.desc;
      ui.txtLv.text = `Lv.${option.lv}`;
    }
    const isFirst = this.flag === FIRST;
    ui.txtTitle.text = isFirst ? '天赋激活' : '天赋替换';
    ui.txtAsk.text = isFirst ? '是否激活该技能？' : '是否更改为该技能？';
    ui.btnAct.visible = isFirst;
    ui.btnReset.visible = !isFirst;
    ui.costs.setCosts(this.item);
  }

  override showHeld(): void {
    // The dot appears only when the costs can be paid.
    this.ui.redCost.visible = this.ui.costs.enough;
  }
}
