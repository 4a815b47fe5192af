/*
 * Fills the barracks part of the building screen and sends the order to recruit. It keeps no state
 * of its own: the building is read through info() whenever it is needed, because the screen
 * replaces it with each answer. show() draws everything after such an answer, while update()
 * redraws just the offer and its costs when stocks change.
 */
import { LangManager, RoleAttr, Utils } from '../../../core';
import { Event, type Sprite } from '../../../engine';
import { type ArmyPop, askOnce, type BuildingInfo, ItemData, Msg } from '../../../net';
import { CenterBroadcast, CommonGetPanel } from '../../../ui';
import { BuildArmyUpPanel } from '../army/BuildArmyUpPanel';
import { BuildRepairArmyPanel } from '../army/BuildRepairArmyPanel';
import { showSoldier, showTroops } from '../army/soldiers';
import { BarracksOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { BuildArmyTipsPanel } from '../tips/BuildArmyTipsPanel';
import { BuildUpNeedTipsPanel, RECRUITING } from '../tips/BuildUpNeedTipsPanel';
import type { Details } from './details';

/** The costs that there is room for. */
const COSTS = 2;
/**
 * Full width of the bar of troops, also used to place the label over its wounded part.
 */
const BAR = 660;

/** Where soldiers are recruited, healed and trained. */
export class BarracksBox {
  constructor(
    private readonly ui: Details,
    private readonly info: () => BuildingInfo,
  ) {
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    tap(ui.btnAdd, this.addArmy);
    tap(ui.btnArmyUp, () => BuildArmyUpPanel.instance.show());
    tap(ui.btnHeal, () => BuildRepairArmyPanel.instance.show());
    tap(ui.btnHelpProduct, () => BuildUpNeedTipsPanel.instance.show(RECRUITING));
    // info() is called at the tap, not here, so the tips get the building of that moment.
    tap(ui.btnHelpArmy, () => BuildArmyTipsPanel.instance.show(info()));
  }

  private get soldiers(): ArmyPop {
    return this.info().armyPop[0];
  }

  private get free(): number {
    const { pop, popMax } = this.info();
    return popMax - pop;
  }

  show(): void {
    const { ui, soldiers } = this;
    const { pop, popMax, progress } = this.info();
    const { name, desc, canUp, atk, hp } = soldiers;
    // The wounded keep their places: full barracks heal them as well.
    ui.btnHeal.visible = progress > 0;
    ui.txtArmyName.text = name;
    ui.txtArmyDesc.text = desc;
    ui.redArmyUp.visible = canUp > 0;
    ui.imgAttr1.skin = `res/image/com/ui/attrs/${RoleAttr.ATK}.png`;
    ui.imgAttr2.skin = `res/image/com/ui/attrs/${RoleAttr.HP}.png`;
    ui.txtAttr1.text = atk;
    ui.txtAttr2.text = hp;
    showTroops(ui.imgArmy, ui.imgWounded, BAR, this.info());
    ui.txtArmyTag.visible = progress > 0;
    // The middle of the wounded part: 20 wounded of 100 places give 660 * 20 / 100 / 2 = 66.
    // Barracks without places would divide by zero.
    ui.txtArmyTag.x = popMax > 0 ? (BAR * progress) / popMax / 2 : 0;
    // The first number is those able to fight, without the wounded.
    const counts = [pop - progress, popMax].map(Utils.formatNumber);
    ui.txtHaveCnt.text = LangManager.getLangArg('拥有:{1}/{2}', counts);
    showSoldier(ui.imgHead, ui.soldier, ui.imgJob, soldiers);
    this.update();
  }

  update(): void {
    const { ui } = this;
    const count = this.getAddArmyCnt();
    // With no room left, the price and number of one recruit are still shown, while the button
    // turns gray.
    ui.costsArmy.setCosts(this.soldiers.callProduct.slice(0, COSTS), { times: Math.max(count, 1) });
    ui.txtAddCount.text = `+${Math.max(count, 1)}`;
    ui.btnAdd.gray = this.free <= 0;
  }

  /** Who comes at a tap: a twentieth of what the barracks hold, as far as there is room. */
  private getAddArmyCnt(): number {
    const { level, popMax } = this.info();
    // With 110 places a twentieth is 5.5, so 5 come, or 3 if just 3 places are free.
    return level <= 1 ? 10 : Math.min(Math.max(Math.floor(popMax * 0.05), 1), this.free);
  }

  private addArmy(): void {
    if (this.free <= 0) {
      CenterBroadcast.show(LangManager.getLang('屯兵已满，请提升兵营等级'));
      return;
    }
    const count = this.getAddArmyCnt();
    // Works on copies, since callProduct must keep the price of one recruit for the next tap.
    const cost = this.soldiers.callProduct.map(item => Object.assign(new ItemData(), item, { cnt: item.cnt * count }));
    const missing = ProductManager.getNeedAddItemList(cost);
    // The 0 after the bar asks for the details of the building as the answer, not for the list of
    // armies.
    if (missing.length > 0) CommonGetPanel.instance.show(missing);
    else askOnce('GC_BUSINESS_INFO', () => Msg.CG_BUSINESS_OP(this.info().id, BarracksOp.RECRUIT, `${count}|0`));
  }
}
