/*
 * Shows the marks of an item cell that are not texts, and keeps its pictures for reuse once they
 * are made. `draw` turns the datum and the type's flags into calls of the same setters that
 * screens use, so what a screen wants on top has to be set after the datum. Corner marks, grounds
 * and the centre picture go through `put`; mask, choice and lock go through the overlay; stars and
 * bar are widgets made on demand.
 */
import { Global, LangManager, Utils } from '../../core';
import { Picture, view } from '../../engine';
import { DataHero, DataSuiPian, type GridData } from '../items';
import { HeroStars } from '../widgets/HeroStars';
import { Widget } from '../widgets/Widget';
import { CellOverlay } from './CellOverlay';
import { type BarStyle, ExpBar } from './ExpBar';
import { GridBase } from './GridBase';
import * as flags from './GridType';
import { StarColumn } from './StarColumn';
import { weightPicture } from './weight';

const { WIDTH, HEIGHT } = flags;
const InfoView = view('grid/GridInfo', Widget);
const grid = 'res/image/com/grid/';

/** The pictures of the layer, each made when it is first wanted. What is not said here is given with the picture. */
const marks = {
  count: { skin: `${grid}frame_shuliang.png`, x: 1, y: 84 },
  level: { skin: `${grid}cm_dengjibg.png`, x: WIDTH, scaleX: -1 },
  topLeft: {},
  topRight: {},
  weight: { y: 56, scaleX: 0.85, scaleY: 0.85 },
  corner: { skin: 'res/image/com/common/cm_frame_cz.png', x: -7, y: -10 },
  center: { x: WIDTH / 2, y: HEIGHT / 2, anchorX: 0.5, anchorY: 0.5 },
  got: {},
  name: { skin: `${grid}bg_bannerzi.png`, x: -10, y: HEIGHT + 8, width: WIDTH + 20, alpha: 0.5 },
} satisfies Record<string, Partial<Picture>>;

type Mark = keyof typeof marks;

/** The layer with all small things but texts: corner marks, stars, the bar, and what says that a cell is chosen or locked. */
export class GridInfo extends GridBase<InstanceType<typeof InfoView>> {
  static override readonly sign = 'GridInfo';

  /**
   * A mark is missing here until it is first shown. Hiding only turns `visible` off, so the same
   * picture is used again.
   */
  private readonly pictures: { [mark in Mark]?: Picture } = {};
  private starsH: HeroStars | null = null;
  private starsV: StarColumn | null = null;
  private bar: ExpBar | null = null;
  /**
   * Field initializers run after `super` has returned, so the view is there to be read. For the
   * same reason nothing in the base constructor could use this field.
   */
  private readonly overlay = new CellOverlay(this.ui.box);
  private redPoint: Picture | null = null;

  constructor() {
    super(GridInfo.sign, new InfoView());
  }

  protected override draw(data: GridData | null): void {
    // Joined flags pass when either bit is set, as with the two for the bar below. Without a datum
    // the answer is false, which is what makes the `data!` after it hold.
    const shows = (flag: number) => data !== null && (this.type & flag) !== 0;
    this.showCountBg(!!data && data.cnt > 1);
    this.setStarsH(shows(flags.GRID_TYPE2) ? data!.getStars() : 0);
    this.setStarsV(shows(flags.GRID_TYPE8) ? data!.getVStars() : 0);
    this.setTopRightImage(shows(flags.GRID_TYPE4) ? data!.getImage2() : '');
    // The level's ground gives way to a corner mark, and an empty level text gets no ground
    // either.
    this.setLevelDi(shows(flags.GRID_TYPE9) && data!.getLevelText() !== '' && !this.hasCornerMark);
    if (shows(flags.GRID_TYPE5 | flags.GRID_TYPE7)) this.setExp(data!.getExp(), data!.getExpMax());
    else this.bar?.show(0, 0);
    this.setWeightImg(shows(flags.GRID_TYPE11) && data instanceof DataHero ? data.weightLv : 0);
    // The first flag wins: with types 13 and 3 both set, the second image stands at the left and
    // the first is not shown.
    const mark = shows(flags.GRID_TYPE13) ? data!.getImage2() : shows(flags.GRID_TYPE3) ? data!.getImage1() : '';
    // `setTopLeftImage` takes 8 off each offset, so 9 puts the mark at 1, 1. The scale of 0.8
    // becomes 0.75 for a hero.
    this.setTopLeftImage(mark, 0.8, 9, 9);
    // From here on nothing is read from the datum: these marks belong to the screen and must not
    // pass over to the next item.
    this.overlay.clear();
    this.setCenter(false);
    this.setGet(false);
    this.setLeftCorner('');
    this.showRedPoint(false);
  }

  /** The name band is not the datum's: it goes with the cell's next use. */
  override resetItemModule(): void {
    super.resetItemModule();
    this.put('name', false);
  }

  /** Shows a picture above those that are there, or hides it. */
  private put(mark: Mark, on: boolean, look?: Partial<Picture>): void {
    let picture = this.pictures[mark];
    if (!on) {
      if (picture) picture.visible = false;
      return;
    }
    // Made hidden, so that the next line finds it so and adds it to the box. A new picture left
    // visible would never get a parent.
    picture ??= this.pictures[mark] = Object.assign(new Picture(), marks[mark], { visible: false });
    if (!picture.visible) this.ui.box.addChild(picture);
    // The look goes over the defaults, and what it leaves out keeps its last value. Setters that
    // share a mark therefore have to give the same set of properties, as the two for the upper
    // right do.
    Object.assign(picture, look).visible = true;
  }

  showCountBg(on = true): void {
    this.put('count', on);
  }

  setLevelDi(on: boolean): void {
    this.put('level', on);
  }

  /** Empty for none, as the marks below. */
  setTopLeftImage(skin: string, scale = 0.8, x = 0, y = 0): void {
    // A hero's scale is fixed, whatever the caller gives. The other rule touches a scale of
    // exactly 0.6 and no other.
    if (this.isHero) scale = 0.75;
    else if (scale === 0.6 && Global.isTessaly()) scale = 0.8;
    this.put('topLeft', skin !== '', { skin, x: x - 8, y: y - 8, scaleX: scale, scaleY: scale });
  }

  setTopRightImage(skin: string, scale = 0.7, x = 0, y = 0): void {
    const isShown = skin !== '' && !(this.getItemModuleInfo() instanceof DataSuiPian);
    // With `gridType` 2 the place is fixed and the caller's x and y do not count.
    const place = this.gridType === 2 ? { x: WIDTH - 25, y: 5 } : { x: WIDTH - 45 + x, y };
    this.put('topRight', isShown, { skin, ...place, scaleX: scale, scaleY: scale });
  }

  /** That the hero is lent by somebody. */
  setHelpImage(on: boolean): void {
    const skin = LangManager.getPath('common/icon_zhu.png');
    // It is the same picture that `setTopRightImage` uses, so the later call decides what is seen,
    // and turning this off hides either.
    this.put('topRight', on, { skin, x: WIDTH - 30, y: HEIGHT - 80, scaleX: 1, scaleY: 1 });
  }

  setWeightImg(weight: number): void {
    this.put('weight', weight !== 0, { skin: weightPicture(weight, 1) });
  }

  setStarsH(count: number): void {
    if (this.getItemModuleInfo() instanceof DataSuiPian) count = 0;
    if (count > 0) {
      // Index 0 puts the stars beneath what the box already holds, so the marks cover them.
      this.starsH ??= this.ui.box.addChildAt(Object.assign(new HeroStars(), flags.STARS), 0);
      this.starsH.setCount(count, 0.6);
    } else this.starsH?.clear();
  }

  setStarsV(count: number): void {
    // A count of 0 makes no column, but one that is there is still told, or it would keep the old
    // stars.
    if (count > 0) this.starsV ??= this.ui.box.addChildAt(new StarColumn(), 0);
    this.starsV?.setCount(count);
  }

  /** A maximum of 0 hides it. */
  setExp(now: number, max: number): void {
    this.fillBar(now, max, 120);
  }

  setExp1(
    now = 0,
    max = 0,
    _rebuild = false,
    ground = '',
    fill = '',
    groundHeight = 20,
    fillHeight = 16,
    _color = '',
    fillGrid = '',
    groundGrid = '',
  ): void {
    this.fillBar(now, max, 123, { ground, fill, groundHeight, fillHeight, fillGrid, groundGrid });
  }

  /** Until the next `setExp`. */
  setExpStyle(fill: string, fillGrid?: string, ground?: string, groundGrid?: string): void {
    this.makeBar().restyle(fill, fillGrid, ground, groundGrid);
  }

  private fillBar(now: number, max: number, y: number, style?: BarStyle): void {
    // A maximum of 0 neither makes nor dresses a bar; one that exists is still passed the 0. Each
    // call with a maximum dresses the bar anew before it shows the progress, which is why a style
    // from `setExpStyle` ends there.
    if (max > 0) {
      const bar = this.makeBar();
      bar.dress(style);
      bar.y = y;
    }
    this.bar?.show(now, max);
  }

  private makeBar(): ExpBar {
    this.bar ??= this.ui.box.addChild(new ExpBar());
    return this.bar;
  }

  setCenter(on: boolean, skin = ''): void {
    // The shake is stopped while the picture is still known, before it is hidden.
    if (!on) this.setLockShake(false);
    this.put('center', on, { skin });
  }

  /** Lets the centre picture wiggle now and then. */
  setLockShake(on: boolean): void {
    // Before the first `setCenter(true)` there is no picture, and the call does nothing.
    if (this.pictures.center) Utils.setShake(this.pictures.center, on);
  }

  setMask(style = 1): void {
    this.mark('mask', true, '', style);
  }

  setChoose(on: boolean): void {
    this.mark('choose', on, `${grid}frame_select.png`);
  }

  getChoose(): boolean {
    return this.overlay.holds('choose');
  }

  setLock(on: boolean, skin = `${grid}image_lock${this.isHero ? 3 : 2}.png`, style = 1): void {
    this.mark('lock', on, skin, style);
  }

  getLock(): boolean {
    return this.overlay.holds('lock');
  }

  private mark(name: string, on: boolean, skin: string, style = 1): void {
    const { topLeft } = this.pictures;
    // With a visible camp mark at the upper left the mask is 2, whatever style was asked for. It
    // is worked out at the time of the call, so the corner mark has to be set first.
    const mask = topLeft?.visible && topLeft.skin.includes(`${grid}camp`) ? 2 : style;
    this.overlay.set(name, on, { skin, mask });
  }

  /** That the reward has been taken. */
  setGet(on: boolean, skin = LangManager.getPath('common/img_yilingqu.png'), x = 0, y = 32, scale = 0.9): void {
    this.put('got', on, { skin, x, y, scaleX: scale, scaleY: scale });
  }

  /** Above all else, and never grey with it. */
  showRedPoint(on: boolean): void {
    if (on) {
      this.redPoint ??= Object.assign(new Picture(`${grid}frame_tishi.png`), {
        x: 90,
        y: -12,
        scaleX: 0.8,
        scaleY: 0.8,
        zOrder: 999,
      });
      // It hangs on `ui` and not on `box`, and `box` is the part that `setGray` greys.
      this.ui.addChild(this.redPoint);
    } else this.redPoint?.removeSelf();
  }

  setNameBg(): void {
    this.put('name', true);
  }

  setLeftCorner(text: string): void {
    // The text only decides whether the ground is shown; the words are written by the label layer.
    this.put('corner', text !== '');
  }

  override setGray(on: boolean): void {
    this.grey(on, [this.ui.box]);
  }

  override setGray3(on: boolean): void {
    // Only the upper left mark is greyed here, and the list is empty as long as that mark has not
    // been made.
    if (on !== this._gray) this.grey(on, this.pictures.topLeft ? [this.pictures.topLeft] : []);
  }
}
