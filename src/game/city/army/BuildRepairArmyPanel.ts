/*
 * Lets the player choose with sliders how many wounded of each army to heal, and sends the order.
 * The armies are asked for on opening; their answer sets each slider to its full number and works
 * out the total cost, which a later slider move works out again. fixArmy checks the goods against
 * that stored total, so needProduct must be current when it runs.
 */
import { LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type ArmyPopInjured, ItemData, Msg } from '../../../net';
import { CommonGetPanel, Panel } from '../../../ui';
import { features } from '../../features';
import { BuildingOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { kindsOf, showSoldier } from './soldiers';

/** The costs stand in two rows. */
const IN_A_ROW = 3;

/** Heals the wounded of all armies, as many of each as the player wishes. */
export class BuildRepairArmyPanel extends Panel {
  static readonly instance = new BuildRepairArmyPanel();
  uiClass = view('build/BuildRepairArmyPanel');

  private armies: ArmyPopInjured[] = [];
  /** For all that are to be healed. */
  private needProduct: ItemData[] = [];

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnFix.on(Event.CLICK, this, this.fixArmy);
    for (const i of kindsOf()) this.ui[`slider${i + 1}`].changeHandler = new Handler(this, this.updateCost);
  }

  override onShow(): void {
    // Until it is known who is wounded.
    this.ui.btnFix.disabled = true;
    Msg.CG_BUSINESS_ARMY_QUERY();
  }

  override onHide(): void {
    const building = features.BuildInfoPanel;
    // An open building panel has its data asked for again, as the numbers it shows may be out of
    // date.
    if (building?.inStage()) Msg.CG_BUSINESS_OP(building.buildingInfo.id, BuildingOp.ASK, '');
  }

  GC_BUSINESS_ARMY_QUERY(injured: ArmyPopInjured[]): void {
    this.armies = injured;
    for (const i of kindsOf()) this.drawArmy(i);
    this.ui.txtWounded.text = injured.reduce((sum, { progress }) => sum + progress, 0);
    this.ui.btnFix.disabled = this.ui.boxNobody.visible = injured.length === 0;
    this.updateCost();
  }

  private drawArmy(i: number): void {
    const { ui } = this;
    const army = this.armies[i];
    const slot = i + 1;
    ui[`boxArmy${slot}`].visible = army !== undefined;
    if (!army) return;
    const { armyList, progress } = army;
    showSoldier(ui[`imgFrame${slot}`], ui[`figure${slot}`], ui[`imgJob${slot}`], armyList);
    ui[`txtName${slot}`].text = LangManager.getLangArg('{1}({2}伤兵)', [LangManager.getLang(armyList.name), progress]);
    const slider = ui[`slider${slot}`];
    // The limit goes first, so that the value lies within it: after a showing with 10 wounded, 25
    // would be beyond the old end.
    slider.max = progress;
    slider.value = progress;
  }

  private countOf(i: number): number {
    return this.ui[`slider${i + 1}`].value;
  }

  private updateCost(): void {
    const { ui, armies } = this;
    armies.forEach((_, i) => {
      ui[`txtCount${i + 1}`].text = this.countOf(i);
    });
    const sums = new Map<number, ItemData>();
    armies.forEach(({ needProduct }, i) => {
      for (const item of needProduct) {
        // The server's records stay as they are.
        const sum = sums.get(item.id) ?? Object.assign(new ItemData(), item, { cnt: 0 });
        // needProduct of an army is the price of one soldier. Two armies that heal 10 at 3 apiece
        // and 4 at 5 apiece of the same item add up to 50 in one record.
        sum.cnt += item.cnt * this.countOf(i);
        sums.set(item.id, sum);
      }
    });
    this.needProduct = [...sums.values()];
    const look = { format: (count: number) => Utils.numberFix(count) };
    ui.costs1.setCosts(this.needProduct.slice(0, IN_A_ROW), look);
    // Six kinds of goods find room in the two rows, yet fixArmy checks the whole of needProduct.
    ui.costs2.setCosts(this.needProduct.slice(IN_A_ROW, 2 * IN_A_ROW), look);
    ui.costs2.visible = this.needProduct.length > IN_A_ROW;
  }

  fixArmy(): void {
    const missing = ProductManager.getNeedAddItemList(this.needProduct);
    if (missing.length > 0) {
      CommonGetPanel.instance.show(missing);
      return;
    }
    // Types and counts are parallel lists, so an army whose slider stands at 0 is sent as well and
    // the places still match.
    Msg.CG_BUSINESS_ARMY_HUIFU(
      this.armies.map(({ armyList }) => armyList.type),
      this.armies.map((_, i) => this.countOf(i)),
      0,
    );
    this.close();
  }
}

declare global {
  interface Features {
    BuildRepairArmyPanel: BuildRepairArmyPanel;
  }
}

features.BuildRepairArmyPanel = BuildRepairArmyPanel.instance;
