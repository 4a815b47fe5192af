import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { BagData, cellList, type GridBg, type GridData, type GridIcon, GridType, Panel, type RapidScrollView } from '../../ui';
import { features } from '../features';
import { gemTypeOf } from './gemTypes';

const gemOf = (id: number): ItemData | undefined => BagData.getGridDataByID(id)?.source;

/** Better ones are not for fusing. */
const grades = [5, 4, 3];

function fade(cell: GridBg | GridIcon, isForeign: boolean): void {
  cell.setGray(isForeign);
  cell.alpha = isForeign ? 0.5 : 1;
}

/** Chooses the gem of one place of the fusion. */
export class GemSelectPanel extends Panel {
  static readonly instance = new GemSelectPanel();
  uiClass = view('smithy/GemSelectPanel');

  private gemArr: readonly GridData[] = [];
  private allList: readonly GridData[] = [];
  private gridIndex = 0;
  private selectGemArr: number[] = [];
  /** The one that was tapped in this showing. */
  private marked = 0;
  private gems!: RapidScrollView<GridData>;

  /** `offer` leaves out what lies in the other places; `allList` is all that the player has. */
  gemShow(offer: readonly GridData[], selectGemArr: readonly number[], allList: readonly GridData[], place: number): void {
    this.gemArr = offer;
    this.allList = allList;
    this.selectGemArr = [...selectGemArr];
    this.gridIndex = place;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSubTab.offer(grades);
    this.ui.btnSubTab.on(Event.CHANGE, this, () => this.draw('top'));
    this.ui.btnConfirm.on(Event.CLICK, this, this.confirm);
    this.gems = cellList(
      this.ui.list,
      { type: GridType.ITEM2, spacingX: 6, spacingY: 21 },
      {
        GridBg: (cell, gem: GridData) => {
          cell.setClickCallFun(({ id }: GridData) => this.pick(id));
          fade(cell, this.isForeign(gem));
        },
        GridIcon: (cell, gem) => fade(cell, this.isForeign(gem)),
        GridInfo: (cell, { id }) => cell.setChoose(id === this.marked),
      },
    );
  }

  override onShow(): void {
    this.marked = 0;
    this.draw('top');
  }

  override onHide(): void {
    this.ui.btnSubTab.choose(0);
  }

  /** One grade shows all that the player has of it. What goes with the others comes first. */
  private draw(scroll?: 'top'): void {
    const grade = this.ui.btnSubTab.chosen;
    const gems =
      grade > 0 ? this.allList.filter(({ rare }) => rare === grade) : this.gemArr.filter(({ rare }) => rare <= grades[0]);
    this.gems.updateView(
      [...gems].sort((a, b) => Number(this.isForeign(a)) - Number(this.isForeign(b)) || a.rare - b.rare || a.id - b.id),
      scroll,
    );
  }

  /** Of another shape or grade than those that lie there. */
  private isForeign({ id, rare, source }: GridData): boolean {
    const same = this.selectGemArr.indexOf(id);
    const before = same < 0 ? this.selectGemArr : this.selectGemArr.slice(0, same);
    const last = BagData.getGridDataByID(before.filter(Boolean).at(-1) ?? 0);
    return last !== null && (last.rare !== rare || gemTypeOf(last.source) !== gemTypeOf(source));
  }

  private pick(id: number): void {
    this.marked = id === this.marked ? 0 : id;
    this.selectGemArr[this.gridIndex] = this.marked;
    this.draw();
  }

  private confirm(): void {
    if (this.selectGemArr.every(Boolean)) Msg.CG_LIANBAO_GEM_HECHENG_QUERY_ITEM(this.selectGemArr);
    else features.SGemPanel?.updateSelect(this.selectGemArr.map(gemOf));
    this.close();
  }
}
