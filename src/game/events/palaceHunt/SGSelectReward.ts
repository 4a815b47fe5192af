/*
 * Lets the player pick one reward for a floor and sends the pick to the server. Opening it
 * requests the list; the answer replaces the old cells with one titled block per group, stacked
 * downwards. A tap on an open cell makes it the chosen one, and confirming reads the reward's id
 * back out of that cell, so the chosen cell itself is the state.
 */
import { GameEvent, GameEventManager, Global, LangManager } from '../../../core';
import { Event, Label, Sprite, view } from '../../../engine';
import { type ItemData, Msg, type ServerFields } from '../../../net';
import { CenterBroadcast, Grid, GridType, Panel } from '../../../ui';

type Group = ServerFields['GC_ABS_ACT_SHENGONG_QUERY_REWARD_BIG']['list'][number];

const ACROSS = 4;
const STEP_X = 140;
const STEP_Y = 110;
const TOP = 44;
const SCALE = 0.8;

/** Rewards to choose from, under a title. Those for which the player has not come far enough are grey. */
class SGSelectRewardItem extends Sprite {
  readonly cells: Grid[];

  constructor({ desc, items }: Group, nowLv: number, tap: (cell: Grid, isOpen: boolean) => void) {
    super();
    const title = this.addChild(new Label(desc));
    title.fontSize = 24;
    title.bold = true;
    title.color = '#4a2c1a';
    title.y = 4;
    this.cells = items.map(({ item, needLv }, i) => {
      const cell = this.addChild(new Grid());
      cell.setType(GridType.ITEM2);
      cell.setItemData(item);
      cell.scaleX = cell.scaleY = SCALE;
      cell.x = (i % ACROSS) * STEP_X + 24;
      // Cell 5 sits in column 1 of row 1: x = 140 + 24 = 164, y = 44 + 110 = 154.
      cell.y = TOP + Math.floor(i / ACROSS) * STEP_Y;
      const isOpen = needLv <= nowLv;
      cell.setGray(!isOpen);
      // Grey cells keep their listener too, so that a tap on them can still show what they hold.
      cell.on(Event.CLICK, this, () => tap(cell, isOpen));
      return cell;
    });
    // The panel stacks the groups by this height. Four items give 110 + 44 + 15 = 169, a fifth
    // adds a row of 110.
    this.height = Math.ceil(items.length / ACROSS) * STEP_Y + TOP + 15;
  }
}

/** The player chooses what is to be hidden among the cards of a floor. */
export class SGSelectReward extends Panel {
  static readonly instance = new SGSelectReward();
  uiClass = view('yuying/shengong/SGSelectReward');
  private actID = 0;
  private chosen: Grid | null = null;

  show(actID: number): void {
    // Stored before opening, because onShow sends it with its request.
    this.actID = actID;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSel.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    this.choose(null);
    Msg.CG_ABS_ACT_SHENGONG_QUERY_REWARD_BIG(this.actID);
  }

  GC_ABS_ACT_SHENGONG_QUERY_REWARD_BIG(list: readonly Group[], nowLv: number): void {
    if (!this.inStage()) return;
    const { panelGroups } = this.ui;
    // The choice is dropped while its cell still exists; after the loop below, choose would touch
    // a destroyed one.
    this.choose(null);
    for (const child of [...panelGroups.content.children]) child.destroy();
    let y = 0;
    for (const group of list) {
      const item = panelGroups.addChild(new SGSelectRewardItem(group, nowLv, (cell, isOpen) => this.onCell(cell, isOpen)));
      item.y = y;
      y += item.height;
    }
    panelGroups.isEmpty = list.length === 0;
    panelGroups.scrollTo();
  }

  private onCell(cell: Grid, isOpen: boolean): void {
    // A second tap on the chosen cell shows its tip and leaves it chosen.
    if (!isOpen || cell === this.chosen) GameEventManager.event(GameEvent.OPEN_TIP, cell.getData());
    else this.choose(cell);
  }

  private choose(cell: Grid | null): void {
    this.chosen?.setChoose(false);
    this.chosen = cell;
    cell?.setChoose(true);
    const item: ItemData | undefined = cell?.getData();
    this.ui.txtName.text = item?.name ?? '';
    this.ui.txtName.color = Global.color[item?.rare ?? 0];
  }

  private confirm(): void {
    if (!this.chosen) {
      CenterBroadcast.show(LangManager.getLang('请选择最终奖励'));
      return;
    }
    Msg.CG_ABS_ACT_SHENGONG_SET_REWARD_BIG(this.actID, this.chosen.getData().id);
    this.close();
  }
}
