/*
 * Lets the player fill up to three places of a gift, each from its own list of offers, and sends
 * the result to the server. Opening derives the places and what is already chosen from the gift;
 * after that each click changes either the current place or its choice, and setInfo redraws
 * everything from these two.
 */
import { Handler, view } from '../../../engine';
import { askOnce, type ItemData, Msg, NdCustomNet } from '../../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../../ui';
import { type Choice, choicesOf, EMPTY } from './slots';

const SLOTS = 3;
const FRAME = 'res/image/com/grid/frame_zuanzhong.png';

/** The player chooses what is to be in his gift. */
export class GiftSelectPanel extends Panel {
  static readonly instance = new GiftSelectPanel();
  uiClass = view('commonpanel/GiftSelectPanel');

  private data = new NdCustomNet();
  private actID = 0;
  private choices: Choice[] = [];
  /** The place that is being filled. */
  private current = 0;
  /** The chosen offer of each place, from 1 on; 0 for none. */
  private selected: number[] = [];
  private offers!: RapidScrollView<ItemData>;

  show(data: NdCustomNet, actID: number): void {
    // Both have to be set before the panel opens, since onShow reads the gift and onSubmit the
    // event.
    this.data = data;
    this.actID = actID;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.offers = cellList(
      ui.gridList,
      { type: GridType.ITEM2, spacingX: 7, spacingY: 10 },
      {
        GridBg: cell => cell.setClickCallFun((_, index) => this.onClickItem(index)),
        // Choices count from 1 and cells from 0. With 0 for none the comparison is with -1, so no
        // cell is marked.
        GridInfo: (cell, _, index) => cell.setChoose(index === this.selected[this.current] - 1),
      },
    );
    for (let i = 0; i < SLOTS; i++) {
      const cell = ui[`grid${i}`];
      cell.setType(GridType.ITEM2);
      cell.setClick(new Handler(this, this.onSelectItem, [i]));
    }
    ui.btnCancel.clickHandler = new Handler(this, this.close);
    ui.btnSubmit.clickHandler = new Handler(this, this.onSubmit);
  }

  override onShow(): void {
    this.choices = choicesOf(this.data);
    this.current = 0;
    // An offer found at index 2 becomes 3. Where nothing is stored, or the stored item is not
    // among the offers, findIndex gives -1 and the place starts at 0.
    this.selected = this.choices.map(({ offers, stored }) => offers.findIndex(({ id }) => id === stored?.id) + 1);
    this.setInfo();
  }

  /** At 0 the choice was not taken: the player can change it. */
  GC_ABS_ND_CUSTOM_SELECT(ret: number): void {
    if (ret !== 0) this.close();
  }

  private itemOf(slot: number): ItemData | undefined {
    // With 0 chosen this reads offers[-1], which is undefined, so the stored item is shown
    // instead. A place that the gift doesn't have gives undefined as well.
    const { offers, stored } = this.choices[slot] ?? { offers: [] };
    return offers[this.selected[slot] - 1] ?? stored;
  }

  setInfo(): void {
    const { ui, choices, current } = this;
    for (let i = 0; i < SLOTS; i++) {
      const cell = ui[`grid${i}`];
      const item = this.itemOf(i);
      ui[`box${i}`].visible = choices[i] !== undefined;
      cell.setItemData(item);
      if (!item) cell.setIcon(EMPTY);
      cell.setChoose(i === current, FRAME, 0);
    }
    const item = this.itemOf(current);
    ui.txtItemName.text = item ? `${item.name} x${item.cnt}` : '';
    ui.txtItemDesc.text = item?.desc2 || item?.desc1 || '';
    // A stored item that is not among the offers is shown but still counts as 0, so the button
    // stays disabled until an offer is chosen.
    ui.btnSubmit.disabled = this.selected.includes(0);
    this.offers.updateView([...(choices[current]?.offers ?? [])]);
  }

  onSelectItem(index: number): void {
    this.current = index;
    this.setInfo();
  }

  /** Goes on to a place that is still empty. */
  onClickItem(index: number): void {
    this.selected[this.current] = index + 1;
    // Looks for a place with neither a stored item nor a choice. With three empty places, a choice
    // in the first moves on to the second; once none is empty, -1 leaves the current place as it
    // is.
    const next = this.choices.findIndex(({ stored }, i) => !stored && !this.selected[i]);
    if (next >= 0) this.current = next;
    this.setInfo();
  }

  onSubmit(): void {
    // The message has three fixed fields. A gift with two places and the choices 2 and 5 sends 2,
    // 5, 0.
    const [first = 0, second = 0, third = 0] = this.selected;
    askOnce('GC_ABS_ND_CUSTOM_SELECT', () => Msg.CG_ABS_ND_CUSTOM_CHOSE_ITEM(this.actID, this.data.id, first, second, third));
  }
}
