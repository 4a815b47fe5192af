/*
 * Writes the texts of an item cell: count, level, name, progress and the words that screens add.
 * `draw` fills them from the datum and the type's flags and empties the rest, so a screen writes
 * its own texts after the datum. Most go through `write`, which makes a label at its first text
 * and hides it for an empty one; the count is a label of the scene, and the progress numbers have
 * a label of their own. A needed amount is kept in `_needNum`, and the cell stays in `autos` while
 * it is not 0.
 */
import { Global, Utils } from '../../core';
import { type Label, view } from '../../engine';
import { DataHero, type GridData } from '../items';
import { Widget } from '../widgets/Widget';
import { addBand } from './band';
import { makeNumbers, progressText } from './ExpBar';
import { GridBase } from './GridBase';
import { GRID_TYPE5, GRID_TYPE6, GRID_TYPE7, GRID_TYPE9, GRID_TYPE14, HEIGHT, WIDTH } from './GridType';
import { CREAM, INK } from './inks';
import { autos, needText, updateNeeds } from './needCounts';

const LabelView = view('grid/GridLabel', Widget);

type Align = Label['align'];

/** How far below the cell a name stands that makes room for the bar. */
const BELOW_BAR = 33;

/** The texts of the layer, each made when it is first written. */
const texts = {
  camp: { x: 82, y: 9, fontSize: 28, color: CREAM, stroke: 4 },
  top: { y: 7, width: 81, height: 28, fontSize: 24, bold: true },
  center: { y: 45, width: WIDTH, height: 22, fontSize: 22 },
  name: { x: -4, width: WIDTH + 8, height: 25, align: 'center' },
  team: { width: WIDTH, height: 25, fontSize: 20, align: 'center', zOrder: 1000 },
  below: { width: WIDTH, height: 22 },
  corner: { x: 1, y: -7, width: 50, fontSize: 20, color: CREAM, align: 'center' },
} satisfies Record<string, Partial<Label>>;

type Text = keyof typeof texts;

/** The layer with all texts. */
export class GridLabel extends GridBase<InstanceType<typeof LabelView>> {
  static override readonly sign = 'GridLabel';

  /** Whether the numbers over the bar are a percentage. */
  isPercentExp = false;
  /**
   * An entry is missing until its first text that is not empty, so readers have to allow for none.
   */
  private readonly labels: { [text in Text]?: Label } = {};
  private txtExp: Label | null = null;
  private _needNum = 0;

  static update = updateNeeds;

  constructor() {
    super(GridLabel.sign, new LabelView());
  }

  protected override draw(data: GridData | null): void {
    const shows = (flag: number) => data !== null && (this.type & flag) !== 0;
    // Goes first: it ends the old datum's need and takes the cell out of `autos`, and the plain
    // count written next replaces the old text or hides it.
    this.setNeedNum(0);
    // NaN fails both comparisons in `setCount`, so an empty cell shows no count even with type 14.
    // A 0 would be shown there.
    this.setCount(data ? data.cnt : Number.NaN);
    const isResonating = data instanceof DataHero && data.isGongMing !== 0;
    this.setTopText(shows(GRID_TYPE9) ? data!.getLevelText() : '', isResonating ? '#61e9f4' : CREAM);
    // Stays 0 unless one of the two flags is set. That hides the numbers and also leaves the name
    // at its usual height.
    const max = shows(GRID_TYPE5 | GRID_TYPE7) ? data!.getExpMax() : 0;
    this.setExp(data ? data.getExp() : 0, max);
    const color = data ? Global.color[data.getColor()] : undefined;
    // With a bar the name stands 33 below the cell, otherwise at the 11 that `setName` has by
    // default. An undefined colour takes the default there too.
    this.setName(shows(GRID_TYPE6) ? data!.name : '', color, 20, max > 0 ? BELOW_BAR : undefined);
    for (const text of ['camp', 'center', 'team', 'below', 'corner'] as const) this.write(text, '');
  }

  /** How a screen wants its texts written ends with the cell's use there. */
  override resetItemModule(): void {
    this.isPercentExp = false;
    this.setCountSize(22, 82);
    // `setName` writes size and colour but not the weight, so bold would last into the next use.
    if (this.labels.name) this.labels.name.bold = false;
    super.resetItemModule();
  }

  /** Hides an empty text. */
  private write(name: Text, text: string, look?: Partial<Label>): void {
    let label = this.labels[name];
    if (text === '') {
      if (label) label.visible = false;
      return;
    }
    // The entry of `texts` is applied once, when the label is made. Later calls change just what
    // their look names, and the rest stays as it was last written.
    label ??= this.labels[name] = this.ui.box.addChild(Object.assign(Utils.getNewLabel(), texts[name], { overflow: 'shrink' }));
    Object.assign(label, look, { text, visible: true });
  }

  /** One piece needs no count. */
  setCount(count: number): void {
    // A count of 1 or 0 is shown with type 14 alone, 2 and more with any type, and a negative one
    // not at all.
    if (count > 1 || (count >= 0 && this.type & GRID_TYPE14)) this.setBottomText(Utils.numberFix(count));
    else this.ui.txtCount.visible = false;
  }

  /**
   * Sets the full look each time, since `updateNeedNum` changes the same label and leaves it
   * centred.
   */
  setBottomText(text: string | number, color = CREAM, align: Align = 'right', stroke = 4, strokeColor = INK): void {
    this.ui.txtCount.text = text;
    this.ui.txtCount.color = color;
    this.ui.txtCount.align = align;
    this.ui.txtCount.stroke = stroke;
    this.ui.txtCount.strokeColor = strokeColor;
    this.ui.txtCount.visible = true;
  }

  /** -1 keeps the place. */
  setCountSize(fontSize: number, y = -1): void {
    this.ui.txtCount.fontSize = fontSize;
    if (y !== -1) this.ui.txtCount.y = y;
  }

  /** Shows how many there are of how many are needed, for as long as the cell has this datum. 0 ends it. */
  setNeedNum(need: number): void {
    // Stored before the update below, which reads it. With 0 that update writes nothing, so the
    // old text stays until another call replaces or hides it.
    this._needNum = need;
    if (need === 0) autos.delete(this);
    else autos.add(this);
    this.updateNeedNum();
  }

  updateNeedNum(): void {
    const data = this.getData();
    // Skipped without a datum, as the text is worked out from its id.
    if (data && this._needNum !== 0)
      Object.assign(this.ui.txtCount, needText(data.id, this._needNum), { align: 'center', visible: true });
  }

  /** At the upper right, or beside the mark that stands there. */
  setTopText(text: string | number, color = CREAM, align: Align = 'right', stroke = 4, strokeColor = INK, x = 0): void {
    // The label is 81 wide and its text is aligned right by default. Without a mark it runs from
    // 22 to 103; beside a mark it ends at 81, or at 61 for a hero.
    const left = this.hasCornerMark ? (this.isHero ? -20 : 0) : 22;
    // Made a string first, so that the number 0 is shown as "0" and only an empty text hides the
    // label.
    this.write('top', String(text), { x: left + x, color, align, stroke, strokeColor });
  }

  setCenterText(text: string, color = CREAM, align: Align = 'center', stroke = 4, strokeColor = INK): void {
    this.write('center', text, { color, align, stroke, strokeColor });
  }

  /**
   * The stroke follows the colour unless it is given: 4 for cream, none for any other.
   */
  setOverBottomText(
    text: string,
    color = CREAM,
    align: Align = 'right',
    fontSize = 22,
    stroke = color === CREAM ? 4 : 0,
    strokeColor = INK,
    y = 0,
  ): void {
    this.write('below', text, { y: 123 + y, color, align, fontSize, stroke, strokeColor });
  }

  /** By the camps of `getCampSign`; any other number shows none. */
  showCampText(camp = -1, scale = 0.75): void {
    if (this.isHero) scale = 0.75;
    this.write('camp', Utils.getCampSign(camp), {
      strokeColor: Utils.getCampTextOutlineColor(camp),
      scaleX: scale,
      scaleY: scale,
    });
  }

  /** Another text in place of the camp's letter, where there is one. */
  setTopRight(text: string): void {
    if (this.labels.camp?.visible) this.labels.camp.text = text;
  }

  setTopLeft(text: string): void {
    // The same label as `setTopRight` writes, and likewise only while it is visible.
    this.setTopRight(text);
  }

  setTeamName(text = '', color = '#00ff00', y = 0, [stroke, strokeColor]: [number, string] = [4, INK]): void {
    this.write('team', text, { y: 80 + y, color, stroke, strokeColor });
    // An empty text on a cell that never had a team name leaves no label to put a band behind.
    if (this.labels.team) addBand(this.labels.team);
  }

  /** Below the cell. */
  setName(text: string, color = '#8a4e26', fontSize = 20, y = 11): void {
    this.write('name', text, { y: HEIGHT + y, color, fontSize });
  }

  /**
   * Works on a name that has already been written and does nothing before that. A later `setName`
   * sets the font size again but keeps the weight and the stroke colour.
   */
  setNameFormat(bold: boolean, strokeColor: string): void {
    if (this.labels.name) {
      this.labels.name.fontSize = 20;
      this.labels.name.bold = bold;
      this.labels.name.strokeColor = strokeColor;
    }
  }

  setLeftCorner(text: string): void {
    this.write('corner', text);
  }

  /** The numbers alone: the bar under them is the info layer's. */
  setExp(now: number, max: number): void {
    this.writeExp(now, max, { y: 120, color: CREAM, stroke: 4, strokeColor: INK });
  }

  setExp1(
    now = 0,
    max = 0,
    _rebuild = false,
    _ground = '',
    _fill = '',
    groundHeight = 20,
    _fillHeight = 16,
    color = CREAM,
    stroke = 4,
    strokeColor = INK,
  ): void {
    // Moves down by half of what the ground is higher than 20, to stay at the middle of the bar: a
    // height of 30 gives 123 + 5 = 128.
    this.writeExp(now, max, { y: 123 + (groundHeight - 20) / 2, color, stroke, strokeColor });
  }

  /** Shows the numbers. Only kind 0 has any. */
  createTxtExp(kind = 0): void {
    if (kind !== 0) return;
    this.txtExp ??= this.ui.box.addChild(Object.assign(makeNumbers(), { x: 3, y: 120 }));
    this.txtExp.visible = true;
  }

  updateTxtExp(now = 0, max = 0): void {
    this.setExpText(progressText(now, max, this.isPercentExp));
  }

  setExpText(text: string): void {
    // Lasts until the next `setExp` or `setExp1` that shows numbers, as these write the text anew.
    if (this.txtExp) this.txtExp.text = text;
  }

  private writeExp(now: number, max: number, look: Partial<Label>): void {
    // Type 7 has the bar without numbers, so a maximum above 0 is not enough.
    if (max > 0 && !(this.type & GRID_TYPE7)) {
      this.createTxtExp();
      // `createTxtExp` has just made the label, as its default kind is 0.
      Object.assign(this.txtExp!, look);
      this.updateTxtExp(now, max);
    } else if (this.txtExp) this.txtExp.visible = false;
  }
}
