/*
 * Lists the armies of the city with their strength, their wounded and the price of recruits, and
 * recruits for the row that is tapped. Opening the panel asks for the armies; the answer is kept
 * and drawn by position, so army i fills the widgets numbered i + 1, and the tap handlers look it
 * up by the same index. recruitsOf supplies the number both for the drawing and for the order
 * itself.
 */
import { LangManager, MySoundManager } from '../../../core';
import { Event, pointer, timer, view } from '../../../engine';
import { type ArmyPopInjured, askOnce, Msg } from '../../../net';
import { Alert, CommonGetPanel, Panel, PanelDefine, UIManager } from '../../../ui';
import { features } from '../../features';
import { BarracksOp } from '../operations';
import { ProductManager } from '../ProductManager';
import '../widgets/ProductItem';
import { BuildRepairArmyPanel } from './BuildRepairArmyPanel';
import { kindsOf, showSoldier, showTroops } from './soldiers';

/**
 * The scene gives the Troops bar the same width of 284; the two numbers belong together.
 */
const BAR = 284;
/** The costs that there is room for. */
const COSTS = 2;
const { PANEL_ID_8004 } = PanelDefine;

/** All armies of the city: one tap recruits as many soldiers as find room and can be paid. */
export class BuildConscriptionPanel extends Panel {
  static readonly instance = new BuildConscriptionPanel();
  uiClass = view('build/BuildConscriptionPanel');

  private armies: ArmyPopInjured[] = [];

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnHeal.on(Event.CLICK, this, () => BuildRepairArmyPanel.instance.show());
    for (const i of kindsOf()) {
      ui[`btnAdd${i + 1}`].on(Event.CLICK, this, this.addArmy, [i]);
      ui[`txtArmyBuild${i + 1}`].on(Event.CLICK, this, this.openBuildInfo, [i]);
    }
  }

  override onShow(): void {
    Msg.CG_BUSINESS_ARMY_QUERY();
  }

  GC_BUSINESS_ARMY_QUERY(injured: ArmyPopInjured[]): void {
    this.armies = injured;
    // Goes through the kinds, not just the armies received, so that rows without an army are
    // hidden again.
    for (const i of kindsOf()) this.drawArmy(i);
    const wounded = injured.reduce((sum, { progress }) => sum + progress, 0);
    this.ui.txtWounded.text = wounded;
    this.ui.btnHeal.visible = wounded > 0;
    this.ui.boxNobody.visible = injured.length === 0;
  }

  private drawArmy(i: number): void {
    const { ui } = this;
    const army = this.armies[i];
    const slot = i + 1;
    ui[`boxArmy${slot}`].visible = army !== undefined;
    if (!army) return;
    const { armyList, pop, popMax, progress } = army;
    showSoldier(ui[`imgFrame${slot}`], ui[`figure${slot}`], ui[`imgJob${slot}`], armyList);
    ui[`txtName${slot}`].text = armyList.name;
    ui[`txtWounded${slot}`].text = LangManager.getLangArg('当前伤兵:{1}', [progress]);
    ui[`txtCount${slot}`].text = `${pop}/${popMax}`;
    showTroops(ui[`imgArmy${slot}`], ui[`imgWounded${slot}`], BAR, army);
    const count = recruitsOf(army);
    // A full army or an empty purse still shows the price of one soldier: at 50/50 the count is 0,
    // the label says +1 and the button is grey.
    const atLeast = Math.max(count, 1);
    ui[`costs${slot}`].setCosts(armyList.callProduct.slice(0, COSTS), { times: atLeast });
    ui[`txtAdd${slot}`].text = `+${atLeast}`;
    // Grey, it still tells why.
    ui[`btnAdd${slot}`].gray = count <= 0;
  }

  addArmy(i: number): void {
    const army = this.armies[i];
    const { armyList, pop, popMax } = army;
    // The price of a single soldier is checked before the room, so a full army that also lacks
    // goods gets the panel for those first.
    const missing = ProductManager.getNeedAddItemList(armyList.callProduct);
    if (missing.length > 0) {
      CommonGetPanel.instance.callBack = () => Msg.CG_BUSINESS_ARMY_QUERY();
      CommonGetPanel.instance.show(missing);
    } else if (popMax <= pop) this.offerBarracks(i);
    else {
      // All come at once: the second of two taps would ask for larger barracks.
      pointer.spendDoubleTap();
      // Counted anew at the tap, since the goods held may have changed after the row was drawn.
      const recruits = `${Math.max(recruitsOf(army), 1)}|1`;
      askOnce('GC_BUSINESS_ARMY_QUERY', () => Msg.CG_BUSINESS_OP(armyList.buildID, BarracksOp.RECRUIT, recruits));
    }
  }

  private offerBarracks(i: number): void {
    const question =
      "当前<span style='color:#ff4040'>{1}</span>已达上限，<span style='color:#ff4040'>升级兵营</span>可提高上限，是否前往兵营进行升级？";
    // Taken out now, because a later answer may replace the armies while the question is open.
    const { name, buildID } = this.armies[i].armyList;
    Alert.show(LangManager.getLangArg(question, [LangManager.getLang(name)]), answer => {
      if (answer === Alert.CONFIRM) goToBarracks(buildID);
    });
  }

  openBuildInfo(i: number): void {
    MySoundManager.playOnClickSound();
    goToBarracks(this.armies[i].armyList.buildID);
    const steps = ['btnChangeBox', 'btnUpLevel'].map(targetName => ({ targetName, paneId: PANEL_ID_8004 }));
    timer.once(500, this, () => features.ClickGuidePanel?.show(steps));
  }
}

/** As many as there is room for, and as each cost allows. */
function recruitsOf({ pop, popMax, armyList }: ArmyPopInjured): number {
  // Starts from the free room and lowers it where a cost demands. With 40 of 100 soldiers the room
  // is 60; at 5 apiece, 200 goods pay for 40, and 100 of another at 2 apiece leave the 40 as it
  // is. A cost whose held amount is undefined sets no limit. An overfull army gives a negative
  // number, which the callers raise to 1.
  let count = popMax - pop;
  for (const { icon, cnt } of armyList.callProduct) {
    const held = ProductManager.getValueByIcon(icon);
    if (held !== undefined && held < cnt * count) count = Math.floor(held / cnt);
  }
  return count;
}

function goToBarracks(id: number): void {
  UIManager.enterCity();
  const map = features.BuildMapPanel;
  const place = map?.getBuildById(id);
  if (place) map!.moveMapToTarget(place);
  features.PanelManager?.open(PANEL_ID_8004, [id]);
}

declare global {
  interface Features {
    BuildConscriptionPanel: BuildConscriptionPanel;
  }
}

features.BuildConscriptionPanel = BuildConscriptionPanel.instance;
