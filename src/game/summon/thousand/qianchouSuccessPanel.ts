/*
 * Lets the player compare the kept groups and claim one. The groups and the first choice are
 * stored before the panel opens, since filling it reads both; after that each tap on a queue moves
 * the mark and changes the list below. The chosen number stays in the panel after it has closed,
 * because the hall reads it there when the reward arrives.
 */
import { Event, view } from '../../../engine';
import { askOnce, type HeroNiceNet, Msg, type ServerFields } from '../../../net';
import { Alert, cellList, GridType, Panel, type RapidScrollView } from '../../../ui';
import { QUEUES, ThousandDraws } from './thousandDraws';

type Queues = ServerFields['GC_THOUSAND_QUERY']['heroList'];

/** The groups that were kept, side by side. One of them can be taken home. */
export class qianchouSuccessPanel extends Panel {
  static readonly instance = new qianchouSuccessPanel();
  uiClass = view('yuying/qianchou/qianchouSuccessPanel');

  /** The number of the chosen queue. */
  choice = 1;
  private groups: Queues = [];
  private heroes!: RapidScrollView<HeroNiceNet>;

  show(groups: Queues, choice: number): void {
    this.groups = groups;
    this.choice = choice;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.heroes = cellList(
      ui.panelHeroes,
      {
        type: GridType.ITEM1,
        itemHeight: 140,
        spacingX: 15,
        spacingY: 10,
        // A hero who came in fragments is shown as the heap, which has a count; a whole one has no
        // item and is shown himself.
        shows: ({ itemData, heroSimple }: HeroNiceNet) => itemData[0] ?? heroSimple[0],
      },
      { GridLabel: (cell, { heroSimple: [{ name }] }) => cell.setName(name) },
    );
    for (const number of QUEUES) ui[`choice${number}`].on(Event.CLICK, this, this.choice_handle, [number]);
    ui.btnSave.on(Event.CLICK, this, this.save_handle);
  }

  override onShow(): void {
    const { ui } = this;
    for (const number of QUEUES) {
      const [first] = this.groupOf(number);
      ui[`figure${number}`].body = first?.body ?? null;
      ui[`imgEmpty${number}`].visible = !first;
    }
    // Any other status is the number of a queue already taken home, so the groups can still be
    // looked at but not claimed.
    ui.btnSave.visible = ThousandDraws.server_data.status === 0;
    this.choice_handle(this.choice);
  }

  private groupOf(number: number): readonly HeroNiceNet[] {
    return this.groups[number - 1]?.heros ?? [];
  }

  /**
   * An empty queue is ignored and the former choice stays, so with groups in 2 and 3 a tap on 1
   * changes nothing.
   */
  choice_handle(choice: number): void {
    const group = this.groupOf(choice);
    if (group.length === 0) return;
    this.choice = choice;
    for (const number of QUEUES) this.ui[`imgChosen${number}`].visible = number === choice;
    this.heroes.updateView([...group], 'top');
  }

  save_handle(): void {
    const { choice } = this;
    Alert.show('您确定领取该组武将吗？', answer => {
      if (answer !== Alert.CONFIRM) return;
      askOnce('GC_THOUSAND_DRAWCARD_REWARD', () => Msg.CG_ABS_ACT_GET(ThousandDraws.abs_id, choice, 0, 0));
      this.close();
    });
  }
}
