/*
 * Draws a skill as a cell with icon, level and optional marks, and opens a tip at a tap. The
 * shared base class keeps the record, the lock and the grey look, and makes labels and pictures
 * when first needed. Data from the server is first turned into a `DataSkill` and then takes the
 * same path as a ready record. The base handles the tap and leaves the tip itself to the two
 * subclasses, which also bring their own view.
 */
import { features, LangManager, TTF_TYPE, Utils } from '../../core';
import { type Box, Event, type Label, Picture, registerNode, stage, view } from '../../engine';
import { type FuwenSkillInfo, SkillNet } from '../../net';
import { CREAM, INK } from '../grids/inks';
import { DataSkill } from '../items';
import { addLabel } from './labels';
import { Widget } from './Widget';

const BROWN = '#4a2c1a';
const nameLook = { height: 22, fontSize: 22, align: 'center', overflow: 'shrink' } as const;

/** What the two kinds of skill cells have in common. */
class SkillCell extends Widget {
  /**
   * `declare` creates no field at run time; an ordinary field could overwrite the node that the
   * view supplies.
   */
  declare icon: Picture;
  declare box: Box;
  declare txtLv: Label;

  /** Whether a tap opens the tip. */
  isTip = true;
  protected _data: DataSkill | null = null;
  protected txtName: Label | null = null;
  private txtOpenStar: Label | null = null;
  /**
   * One record is reused for all server data, so what `getData` returned after an earlier
   * `setSource` changes with the next one.
   */
  private _tmpData: DataSkill | null = null;
  /**
   * Kept for `need`, which `unLock` compares; until a `SkillNet` has come, setting `unLock` does
   * nothing.
   */
  private skill: SkillNet | null = null;
  private _gray = false;
  private _gray1 = false;
  private imgRare: Picture | null = null;
  private _imgTopLeft: Picture | null = null;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onTap);
  }

  /** A skill as the server sends it, of a hero or of a rune. */
  setSource(skill: SkillNet | FuwenSkillInfo): void {
    this._tmpData ??= new DataSkill();
    this._tmpData.setData(skill);
    this.setData(this._tmpData);
    if (skill instanceof SkillNet) this.skill = skill;
    this.showIsRare(this._tmpData.isRare !== 0);
  }

  setData(data: DataSkill | null): void {
    // With `null` the level is blanked and a tap opens no tip.
    this._data = data;
    Utils.loadImage(this.icon, data?.getIconUrl() ?? '');
    this.setLv(data?.lv ?? 0);
  }

  getData(): DataSkill | null {
    return this._data;
  }

  setLv(level: number): void {
    // Level 0 is shown as no text.
    this.txtLv.text = level || '';
  }

  showIsRare(rare: boolean): void {
    if (!rare) {
      this.imgRare?.removeSelf();
      return;
    }
    this.imgRare ??= Object.assign(new Picture(LangManager.getPath('common/image_xiyou.png')), { x: 5, y: 5 });
    this.box.addChild(this.imgRare);
  }

  /** An empty path takes it away. */
  setTopLeftImage(path: string, scale = 1): void {
    if (!path) {
      this._imgTopLeft?.removeSelf();
      return;
    }
    // `scale` counts only when the picture is first made; later calls just change the image.
    this._imgTopLeft ??= Object.assign(new Picture(), { scaleX: scale, scaleY: scale });
    Utils.loadImage(this.addChild(this._imgTopLeft), path);
  }

  setGray(grey: boolean): void {
    // `_gray` is separate from `_gray1`: this one dims icon and level text, while the lock greys
    // the whole cell.
    if (grey === this._gray) return;
    this._gray = grey;
    this.icon.gray = grey;
    Object.assign(this.txtLv, grey ? { color: '#676464', strokeColor: '#bbb4c5' } : { color: CREAM, strokeColor: INK });
  }

  /** A notice across the cell. */
  setOpenStar(text = ''): void {
    // The place is worked out from the cell's size, but used only when the label is made: at a
    // height of 88, y is (88 - 20) / 2 = 34. Later calls change just the text.
    const { width, height } = this;
    const look = { y: (height - 20) / 2, width, fontSize: 20, color: '#ffa294', stroke: 4, strokeColor: INK } as const;
    this.txtOpenStar ??= addLabel(this, { ...look, align: 'center', overflow: 'shrink' });
    this.txtOpenStar.text = text;
  }

  /** The quality of the hero: the skill may need a higher one. */
  set unLock(quality: number) {
    if (!this.skill) return;
    // An equal quality is enough: a need of 4 is locked at 3 and open at 4.
    const locked = this.skill.need > quality;
    // Whatever else has made the cell grey stays.
    if (locked !== this._gray1) this._gray1 = this.gray = locked;
  }

  get isLock(): boolean {
    return this._gray1;
  }

  protected openTip(_skill: DataSkill): void {}

  protected onTap(): void {
    if (this.isTip && this._data) this.openTip(this._data);
  }
}

/** A skill with its level. */
export class SkillGrid extends view('grid/SkillGrid', SkillCell) {
  static readonly WIDTH = 88;
  static readonly HEIGHT = 88;

  isWuHun = false;

  /** For good. */
  setUnClick(): void {
    // Caller and method must be the same as in the constructor's `on`, or the listener would stay.
    // Setting `isTip` can't bring taps back afterwards.
    this.off(Event.CLICK, this, this.onTap);
  }

  /** The tip is the same for tactics. */
  setZhanfaVis(_isZhanfa = false): void {}

  setName(text: string, color = BROWN): void {
    this.txtName ??= addLabel(this, { ...nameLook, y: 96, width: 88 }, TTF_TYPE.TEXT1);
    this.txtName.text = text;
    this.txtName.color = color;
  }

  protected override openTip(skill: DataSkill): void {
    // The tip is placed on the stage, so the cell's position is converted from its parent's
    // coordinates.
    const { x, y } = Utils.getChildPos(this, stage);
    features.TipLogic?.show(skill, null, this.isLock, this.isWuHun, x, y);
  }
}

/** A skill with its level on a plate, and a tip of its own. */
export class SkillGrid1 extends view('grid/SkillGrid1', SkillCell) {
  static readonly WIDTH = 90;
  static readonly HEIGHT = 90;

  override setLv(level: number): void {
    super.setLv(level);
    // The base blanks the text at level 0, and the plate would otherwise remain empty behind it.
    this.lvDi.visible = level !== 0;
  }

  override setGray(grey: boolean): void {
    super.setGray(grey);
    this.lvDi.gray = grey;
  }

  /** The first colour stays. */
  setName(text: string, color = BROWN): void {
    this.txtName ??= addLabel(this, { ...nameLook, y: 98, width: 90, color });
    this.txtName.text = text;
  }

  protected override openTip(skill: DataSkill): void {
    // If the feature isn't there, the three calls are skipped and the tap has no effect.
    const tip = features.Skill1TipPanel;
    tip?.show(skill, this.isLock);
    tip?.setTip(skill);
    tip?.open();
  }
}

registerNode('grid/SkillGrid', SkillGrid);
registerNode('grid/SkillGrid1', SkillGrid1);

declare global {
  interface SceneClasses {
    'grid/SkillGrid': SkillGrid;
    'grid/SkillGrid1': SkillGrid1;
  }
}
