import { Global, type Magic, TTF_TYPE, Utils } from '../../core';
import { Event, type Handler, type Label, Picture, registerNode, timer, view } from '../../engine';
import { askTip } from '../grids/askTip';
import { addBand } from '../grids/band';
import { playQuality } from '../grids/effects';
import { GridMarks } from '../grids/GridMarks';
import * as types from '../grids/GridType';
import { gridTypeOf } from '../grids/gridTypeOf';
import { CREAM, INK } from '../grids/inks';
import { autos, needText, updateNeeds } from '../grids/needCounts';
import { StarColumn } from '../grids/StarColumn';
import { weightPicture } from '../grids/weight';
import { DataHero, DataSuiPian, type GridData, GridLogic } from '../items';
import { HeroStars } from './HeroStars';
import { addLabel, type LabelLook } from './labels';

type Align = Label['align'];

/** Texts that a cell has only when it needs them. */
const texts = {
  top: { y: 7, width: 81, height: 21, fontSize: 24, bold: true, stroke: 4, strokeColor: INK },
  name: { x: -10, width: 130, height: 25, align: 'center', overflow: 'shrink' },
  team: { width: 110, height: 25, fontSize: 20, align: 'center', zOrder: 1000, stroke: 4, strokeColor: INK },
  below: { x: 16, y: 123, width: 81, height: 22, fontSize: 22, stroke: 4, strokeColor: INK },
} satisfies Record<string, LabelLook>;

/**
 * Shows one item, hero or whatever display data there are for. A screen chooses with flags what is to be seen, then gives
 * the data, and puts its own marks on last: new data take them away.
 */
export class Grid extends view('grid/Grid', GridMarks) {
  static readonly WIDTH = types.WIDTH;
  static readonly HEIGHT = types.HEIGHT;
  static readonly GRID_TYPE0 = types.GRID_TYPE0;
  static readonly GRID_TYPE1 = types.GRID_TYPE1;
  static readonly GRID_TYPE2 = types.GRID_TYPE2;
  static readonly GRID_TYPE3 = types.GRID_TYPE3;
  static readonly GRID_TYPE4 = types.GRID_TYPE4;
  static readonly GRID_TYPE5 = types.GRID_TYPE5;
  static readonly GRID_TYPE6 = types.GRID_TYPE6;
  static readonly GRID_TYPE7 = types.GRID_TYPE7;
  static readonly GRID_TYPE8 = types.GRID_TYPE8;
  static readonly GRID_TYPE9 = types.GRID_TYPE9;
  static readonly GRID_TYPE10 = types.GRID_TYPE10;
  static readonly GRID_TYPE11 = types.GRID_TYPE11;
  static readonly GRID_TYPE12 = types.GRID_TYPE12;
  static readonly GRID_TYPE13 = types.GRID_TYPE13;
  static readonly GRID_TYPE14 = types.GRID_TYPE14;
  static readonly autos = autos;
  static readonly update = updateNeeds;

  private _data: GridData | null = null;
  /** The record, where the cell was given one: its display data belong to all cells. */
  private _itemData: object | null = null;
  private _click: Handler | null = null;
  private _needNum = 0;
  private colorEffect: Magic | null = null;
  private readonly labels: { [text in keyof typeof texts]?: Label } = {};
  private _imgTopRight: Picture | null = null;
  private txtCamp: Label | null = null;
  private _imgCorner: Picture | null = null;
  private txtCorner: Label | null = null;
  private imgWeightLv: Picture | null = null;
  private starsH: HeroStars | null = null;
  private starsV: StarColumn | null = null;

  /** Lists leave room for what stands below the cell. */
  override get height(): number {
    return super.height + (this._fixheight ?? 0);
  }

  override set height(value: number | undefined) {
    super.height = value;
  }

  addFixHeight(pixels: number): void {
    this._fixheight = pixels;
  }

  /** `Grid.GRID_TYPE1` and others, added up, or a set of `GridType`. */
  setType(type: number): void {
    this._type = type;
    if (type & types.GRID_TYPE1) this.on(Event.CLICK, this, askTip);
    else this.off(Event.CLICK, this, askTip);
  }

  getType(): number {
    return this._type;
  }

  setClick(handler: Handler | null): void {
    this._click = handler;
    if (handler) this.on(Event.CLICK, this, this.onClick);
    else this.off(Event.CLICK, this, this.onClick);
  }

  private onClick(): void {
    this._click?.run();
  }

  /** The record or the display data, whichever the cell was given. */
  getData(): any {
    return this._itemData ?? this._data;
  }

  /** Shows a record as the server sends it. */
  setItemData(record: object | null | undefined): void {
    this.setData(GridLogic.getStaticGridData(record));
    this._itemData = record ?? null;
  }

  setData(data: GridData | null): void {
    this.gridType = gridTypeOf(data);
    this._data = data;
    this._itemData = null;
    this.width = types.WIDTH;
    this.height = types.HEIGHT + (this._fixheight ?? 0);
    const shift = this.isHero ? 10 : 0;
    this.txtCount.x = 10 + shift;
    this.txtCount.y = 83 + shift;
    this.bgUpper.visible = this.isHero;
    this.wipe();
    if (data) this.draw(data);
    else {
      this.setBroder(1);
      this.setIcon('');
      this.setCount(0);
    }
  }

  /** Takes away what belonged to the last data. */
  private wipe(): void {
    this.setTopLeftImage('');
    this.setTopRightImage('');
    this.setLeftCorner('');
    this.setStarsH(0);
    this.setStarsV(0);
    this.setWeightImg(0);
    this.setExp(0, 0);
    this.setTopText('');
    this.setName('');
    this.setTeamName('');
    this.setChoose(false);
    this.setLock(false);
    this.setCenter(false);
    this.clearMagicList();
    this.colorEffect?.dispose();
    this.colorEffect = null;
  }

  private draw(data: GridData): void {
    const shows = (flag: number) => (this._type & flag) !== 0;
    const grade = data.getColor();
    if (data.iconEffect && !shows(types.GRID_TYPE12)) this.colorEffect = playQuality(this.box, data.iconEffect, this.isHero);
    this.setBroder(grade || 3);
    this.setIcon(data.icon === 0 ? '' : data.getIconUrl());
    this.setCount(data.cnt);
    if (shows(types.GRID_TYPE2)) this.setStarsH(data.getStars());
    if (shows(types.GRID_TYPE8)) this.setStarsV(data.getVStars());
    if (shows(types.GRID_TYPE9)) {
      const isResonating = data instanceof DataHero && data.isGongMing !== 0;
      this.setTopText(data.getLevelText(), isResonating ? '#61e9f4' : CREAM);
    }
    if (shows(types.GRID_TYPE4)) this.setTopRightImage(data.getImage2());
    // The level ends where the mark begins.
    if (this.labels.top && this._imgTopRight?.parent) this.labels.top.x = this.isHero ? -8 : 0;
    const max = shows(types.GRID_TYPE5 | types.GRID_TYPE7) ? data.getExpMax() : 0;
    if (max > 0) this.setExp(data.getExp(), max);
    const below = max === 0 ? 11 : this.isHero ? 33 : 25;
    if (shows(types.GRID_TYPE6)) this.setName(data.name, Global.color[grade] ?? '#8a4e26', 20, below);
    if (shows(types.GRID_TYPE10)) this.setGray(data.getExp() === 0 && data.getExpMax() > 0);
    if (shows(types.GRID_TYPE11) && data instanceof DataHero) this.setWeightImg(data.weightLv);
    if (shows(types.GRID_TYPE3)) this.setTopLeftImage(data.getImage1(), 0.75);
    if (shows(types.GRID_TYPE13)) this.setTopLeftImage(data.getImage2(), 0.75);
  }

  /** The frame of a quality grade. */
  setBroder(grade: number): void {
    this.setGridBg(`res/image/com/grid/image_gridBg${Math.max(grade, 1)}.png`);
  }

  /** At 0, 0 the frame stays where it is. */
  setGridBg(picture: string, x = 0, y = 0, scale = 1): void {
    const { bg } = this;
    bg.skin = picture;
    bg.scaleX = bg.scaleY = scale;
    if (x !== 0 || y !== 0) {
      bg.x = x;
      bg.y = y;
    }
  }

  setIcon(picture: string, scale = 1): void {
    const { imgIcon } = this;
    imgIcon.scaleX = imgIcon.scaleY = scale;
    Utils.loadImage(imgIcon, picture);
    if (picture === '' && imgIcon.hasDrawing) imgIcon.drawing.clear();
  }

  /** A single one needs no number. */
  setCount(count: number): void {
    this.countBg.visible = count > 1;
    this.setBottomText(count > 1 ? Utils.numberFix(count) : '');
  }

  setBottomText(text: string, color = CREAM, align: Align = 'right', stroke = 4, strokeColor = INK): void {
    this.txtCount.text = text;
    this.txtCount.color = color;
    this.txtCount.align = align;
    this.txtCount.stroke = stroke;
    this.txtCount.strokeColor = strokeColor;
  }

  setCountSize(fontSize: number, y = -1, x = -1): void {
    this.txtCount.fontSize = fontSize;
    if (y !== -1) this.txtCount.y = y;
    if (x !== -1) this.txtCount.x = x;
  }

  /** What the bag holds beside what is needed, for as long as a need is set. */
  setNeedNum(need = 0): void {
    this._needNum = need;
    if (need) autos.add(this);
    else autos.delete(this);
    this.updateNeedNum();
  }

  updateNeedNum(): void {
    const data = this.getData();
    if (!data || !this._needNum) return;
    Object.assign(this.txtCount, needText(data.id, this._needNum));
    this.countBg.visible = true;
  }

  // Marks in the corners: an empty text or picture takes one away.

  setTopLeftImage(picture: string, scale = 0.8): void {
    if (!picture) {
      this._imgTopLeft?.removeSelf();
      return;
    }
    this._imgTopLeft ??= new Picture();
    const place = this.isHero ? { x: 0, y: 0, scaleX: 0.75, scaleY: 0.75 } : { x: -3, y: -3, scaleX: scale, scaleY: scale };
    Utils.loadImage(this.box.addChild(Object.assign(this._imgTopLeft, place)), picture);
  }

  /** A hero's has the name of its camp. */
  setTopRightImage(picture: string, scale = 0.6): void {
    if (!picture || this._data instanceof DataSuiPian) {
      this._imgTopRight?.removeSelf();
      return;
    }
    this._imgTopRight ??= new Picture();
    const isEquip = this.gridType === 2;
    const place = isEquip ? { x: 85, y: 5, scaleX: scale, scaleY: scale } : { x: 78, y: 0, scaleX: 0.7, scaleY: 0.7 };
    Utils.loadImage(this.box.addChild(Object.assign(this._imgTopRight, place)), picture);
    // Its wide outline covers the emblem of the camp.
    const camp = isEquip ? -1 : (this._data?.getCamp() ?? -1);
    if (camp > 0)
      this.txtCamp ??= addLabel(this._imgTopRight, {
        x: -15,
        y: 9,
        width: 80,
        fontSize: 28,
        color: '#fffdef',
        stroke: 12,
        align: 'center',
        overflow: 'shrink',
      });
    if (!this.txtCamp) return;
    this.txtCamp.text = Utils.getCampSign(camp);
    this.txtCamp.strokeColor = Utils.getCampTextOutlineColor(camp) ?? '';
  }

  /** A ribbon with a word or two. */
  setLeftCorner(text: string): void {
    if (!text) {
      this._imgCorner?.removeSelf();
      return;
    }
    this._imgCorner ??= Object.assign(new Picture('res/image/com/common/cm_frame_cz.png'), { x: -7, y: -10 });
    this.txtCorner ??= addLabel(this._imgCorner, {
      x: 8,
      y: 3,
      width: 50,
      fontSize: 20,
      color: '#fefeff',
      align: 'center',
      overflow: 'shrink',
    });
    this.txtCorner.text = text;
    this.box.addChild(this._imgCorner);
  }

  setWeightImg(weight: number): void {
    if (!weight) {
      this.imgWeightLv?.removeSelf();
      return;
    }
    this.imgWeightLv ??= Object.assign(new Picture(), { y: 60, scaleX: 0.85, scaleY: 0.85 });
    Utils.loadImage(this.box.addChild(this.imgWeightLv), weightPicture(weight, 1));
  }

  /** They lie outside the content: grey leaves them their colours. Fragments have none. */
  setStarsH(stars: number): void {
    if (!stars || this._data instanceof DataSuiPian) {
      this.starsH?.clear();
      return;
    }
    this.starsH ??= Object.assign(new HeroStars(), types.STARS);
    this.addChild(this.starsH).setCount(stars, 0.6);
  }

  setStarsV(stars: number): void {
    if (stars) this.starsV ??= this.box.addChildAt(new StarColumn(), this.box.indexOf(this.txtCount));
    this.starsV?.setCount(stars);
  }

  setTopText(text: string, color = CREAM, align: Align = 'right', dx = 0): void {
    this.write('top', text, { x: this.isHero ? 22 : 21 + dx, color, align });
  }

  /** Below the cell. A long one is written smaller. */
  setName(text: string, color = '#8a4e26', fontSize = 20, dy = 25): void {
    const isLong = text.length >= 8;
    const look = { fontSize: isLong ? fontSize - 4 : fontSize, y: types.HEIGHT + dy + (isLong ? 2 : 0) };
    this.write('name', text, color ? { ...look, color } : look);
  }

  setTeamName(text: string, color = '#00ff00'): void {
    this.write('team', text, { y: this.isHero ? 92 : 82, color });
    // Above the stars, which lie outside the content.
    if (this.labels.team) addBand(this.addChild(this.labels.team));
  }

  setOverBottomText(text: string, color = '#ffffff', align: Align = 'right'): void {
    this.write('below', text, { color, align, stroke: color === '#ffffff' ? 4 : 0 });
  }

  private write(name: keyof typeof texts, text: string, look: LabelLook): void {
    if (text) this.labels[name] ??= addLabel(this.box, texts[name], name === 'name' ? TTF_TYPE.TEXT1 : undefined);
    const label = this.labels[name];
    if (label) Object.assign(label, look, { text, visible: text !== '' });
  }

  /** The stars lie outside the content, and come with it. */
  override PlayGetAni(done?: () => void): void {
    const { starsH } = this;
    if (starsH) starsH.visible = false;
    super.PlayGetAni(() => {
      if (starsH) starsH.visible = true;
      done?.();
    });
  }

  /** Before a screen puts the cell into its pool. Flags and grey stay; `setType` brings the tip back. */
  clear(): void {
    this.removeSelf();
    this.offAll();
    timer.clearAll(this);
    this.box.visible = true;
    if (this.starsH) this.starsH.visible = true;
    this.ani1.stop(7);
    this.clearMagicList();
  }
}

registerNode('grid/Grid', Grid);

declare global {
  interface SceneClasses {
    'grid/Grid': Grid;
  }
}
