/*
 * Lets the player pick one entry of a box and exchange one or several boxes for it. Nothing here
 * assigns boxID, choices or most, so a subclass has to set them before onShow copies them into
 * list and stepper. A tap sets the choice, and exchange sends it with the count.
 */
import { LangManager, MySoundManager } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { CenterBroadcast, cellList, GridType, Panel, type RapidScrollView } from '../../ui';
import { TipLogic } from '../tip/TipLogic';

export interface Choice {
  data: ItemData;
  /** 0 when it cannot be chosen. */
  status: number;
}

/** What a player takes out of a box, where the box leaves it to him. */
export abstract class BoxChoice extends Panel {
  uiClass = view('bag/BoxChoice');

  protected abstract readonly refusal: string;
  protected boxID = 0;
  protected choices: readonly Choice[] = [];
  /** How many boxes may be opened at once. */
  protected most = 1;
  private chosen: Choice | null = null;
  private list!: RapidScrollView<Choice>;

  override onFirst(): void {
    this.setDialog();
    const { panelChoices, btnExchange } = this.ui;
    btnExchange.on(Event.CLICK, this, this.exchange);
    this.list = cellList(
      panelChoices,
      { type: GridType.ITEM2, spacingX: 14, spacingY: 44, paddingLeft: 4, paddingBottom: 40, shows: ({ data }: Choice) => data },
      {
        GridBg: (cell, choice) => cell.setClickCallFun(() => this.tap(choice)),
        // Compares objects, not ids. The mark works because onShow copies the array but keeps its
        // entries.
        GridInfo: (cell, choice) => cell.setChoose(choice === this.chosen),
        GridLabel: (cell, { data }) => cell.setName(this.nameOf(data)),
        GridIcon: (cell, { status }) => cell.setGray(status === 0),
      },
    );
  }

  override onShow(): void {
    const { numStep } = this.ui;
    // A choice left from the last showing could belong to another box.
    this.chosen = null;
    this.list.updateView([...this.choices], 'top');
    numStep.visible = this.most > 1;
    numStep.setMinCount(1);
    numStep.setMaxCount(this.most);
    numStep.setCount(1);
  }

  protected nameOf(item: ItemData): string {
    return LangManager.getLang(item.abbreviation || item.name);
  }

  /** The first tap chooses, a further one tells more. */
  private tap(choice: Choice): void {
    // An entry with status 0 shows its details at the first tap and cannot become the chosen one.
    if (choice === this.chosen || choice.status === 0) TipLogic.show(choice.data);
    else {
      MySoundManager.playUISound('click');
      this.chosen = choice;
      this.ui.btnExchange.disabled = false;
      this.list.updateItem();
    }
  }

  private exchange(): void {
    if (!this.chosen) {
      CenterBroadcast.show(LangManager.getLang(this.refusal));
      return;
    }
    // The count is of boxes, not goods: 2 boxes offering 10 each bring 20.
    Msg.CG_BOX_GET_ITEM(this.boxID, this.chosen.data.id, this.ui.numStep.getCount());
    this.close();
  }
}
