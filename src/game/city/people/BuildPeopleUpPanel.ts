import { Handler, view } from '../../../engine';
import { type BuildingInfo, handle, Msg, Pages } from '../../../net';
import { Panel } from '../../../ui';
import { BuildingOp, ResidenceOp } from '../operations';
import './BuildPeopleItem';
import type { BuildPeopleItem, Settlers } from './BuildPeopleItem';

const IN_A_ROW = 4;

/** The book of all kinds of people who may settle in the city. */
export class BuildPeopleUpPanel extends Panel {
  static readonly instance = new BuildPeopleUpPanel();
  uiClass = view('build/BuildPeopleUpPanel');

  private buildInfo: BuildingInfo | null = null;
  private readonly pages = new Pages<Settlers>();
  private rows: Settlers[][] = [];
  /** The player has closed it since: the answer to what he did there does not bring it back. */
  private isLeft = false;

  /** Opens when the book is complete. */
  show(buildInfo: BuildingInfo): void {
    this.buildInfo = buildInfo;
    this.isLeft = false;
    this.pages.clear();
    this.request(() => Msg.CG_BUSINESS_OP(buildInfo.id, ResidenceOp.ASK_BOOK, ''));
  }

  GC_BUSINESS_POP_BOOK(pop: Settlers[], isEnd: number): void {
    const book = this.pages.add(pop, isEnd !== 0);
    if (!book || !this.buildInfo) return;
    this.rows = Array.from({ length: Math.ceil(book.length / IN_A_ROW) }, (_, i) => book.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW));
    if (!this.isLeft || this.inStage()) this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.drawRow);
  }

  override onShow(): void {
    this.ui.list.array = this.rows;
  }

  override onHide(): void {
    this.isLeft = true;
    if (this.buildInfo) Msg.CG_BUSINESS_OP(this.buildInfo.id, BuildingOp.ASK, '');
  }

  private drawRow(row: BuildPeopleItem, index: number): void {
    row.setData(this.rows[index]);
    // Tutorials point at the first of each row.
    Object.assign(this.ui, { [index]: row.boxBody1 });
  }
}

const book = BuildPeopleUpPanel.instance;
handle('BusinessHandler', { GC_BUSINESS_POP_BOOK: book.GC_BUSINESS_POP_BOOK.bind(book) });
