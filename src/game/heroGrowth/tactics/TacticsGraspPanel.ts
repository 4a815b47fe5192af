/*
 * Lets the player pick a tactic for one slot of one hero. The answer to the query stores the hero,
 * the slot and the tactics, and onShow sorts these, hands them to the list and chooses the first.
 * Rows, selection and details all go by the index in that one sorted array, so its order must not
 * change without filling the list again.
 */
import { Event, Handler, view } from '../../../engine';
import { askOnce, Msg, type ZhanfaJihuoNet } from '../../../net';
import { BagData, Grid, Panel } from '../../../ui';
import './GraspSkillItem';
import type { GraspSkillItem } from './GraspSkillItem';

/** Chooses the tactic that a slot is to hold. */
export class TacticsGraspPanel extends Panel {
  static readonly instance = new TacticsGraspPanel();
  uiClass = view('heroSystem/tactics/TacticsGraspPanel');

  private ind = 0;
  private pos = 0;
  private list: ZhanfaJihuoNet[] = [];

  GC_ZHANFA_JIHUO_QUERY(ind: number, pos: number, list: ZhanfaJihuoNet[]): void {
    this.ind = ind;
    this.pos = pos;
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { list, cellCost, btnGrasp, skill } = this.ui;
    list.selectEnable = true;
    list.renderHandler = new Handler(this, (row: GraspSkillItem, i: number) =>
      row.setData(this.list[i], i === list.selectedIndex),
    );
    list.selectHandler = new Handler(this, this.select);
    skill.isTip = false;
    cellCost.setType(Grid.GRID_TYPE1);
    btnGrasp.on(Event.CLICK, this, this.learn);
  }

  override onShow(): void {
    const { list } = this.ui;
    this.list.sort(this.sortList);
    list.array = this.list;
    list.scrollTo(0);
    // Also when the first one was chosen before.
    list.selectedIndex = -1;
    list.selectedIndex = this.list.length > 0 ? 0 : -1;
    // Called outright, so that an empty list, with index -1, hides the details, cost and button
    // too.
    this.select(list.selectedIndex);
  }

  /**
   * The tiles count the bag again and may turn grey or lose it; order and choice stay as they are.
   */
  override showHeld(): void {
    this.ui.list.refresh();
  }

  /** What can be learnt now goes first, and of that what is advised. */
  private sortList = (a: ZhanfaJihuoNet, b: ZhanfaJihuoNet): number => {
    const isAffordable = ({ cost }: ZhanfaJihuoNet) => Number(BagData.getCountByID(cost.id) >= cost.cnt);
    // Being affordable outweighs advice: one that can be paid and is not advised goes before an
    // advised one that cannot. The id settles ties, so the order is the same each time.
    return isAffordable(b) - isAffordable(a) || b.tuijian - a.tuijian || a.id - b.id;
  };

  private select(index: number): void {
    const { boxDetail, cellCost, btnGrasp, skill, txtName, txtDesc, list } = this.ui;
    const chosen = this.list[index];
    boxDetail.visible = cellCost.visible = btnGrasp.visible = chosen !== undefined;
    if (!chosen) return;
    skill.setSource(chosen.skill);
    txtName.text = chosen.skill.name;
    txtDesc.text = chosen.skill.desc;
    cellCost.setItemData(chosen.cost);
    cellCost.setNeedNum(chosen.cost.cnt);
    // The tiles compare their row with selectedIndex only when drawn, so the frame moves with this
    // refresh.
    list.refresh();
  }

  private learn(): void {
    if (this.isEcho) return;
    const chosen = this.list[this.ui.list.selectedIndex];
    // Sends the tactic's id and not its row, because the rows were sorted here.
    if (chosen) askOnce('GC_ZHANFA_JIHUO_DO', () => Msg.CG_ZHANFA_JIHUO_DO(this.ind, this.pos, chosen.id));
  }
}
