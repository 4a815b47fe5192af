/*
 * Draws one table of examples twice: as whole cells in a list, and as separate layers that
 * GridsManager puts into a plain box. Each row of the table holds a type, a record and the calls
 * to make on the cell afterwards, and both ways read the same rows. The handler is set once, the
 * rows are filled in whenever the panel is shown, and the layers are given back when it is hidden.
 * The subclasses change only the title and the table.
 */
import { Handler, view } from '../../engine';
import { Grid, GridsManager, GridType, Panel } from '../../ui';
import { equip, hero, item, monster, part, pendant, pet, rune, weapon } from './records';

/**
 * Kept in a constant because both the Row type below and the panel's uiClass are taken from it.
 */
const CellsView = view('gallery/CellsGallery');
type Row = InstanceType<typeof CellsView>['listCells']['cells'][number];

/** What a screen puts on a cell itself: a method of the cell, or of the layer that can do it. */
type Mark = [method: string, ...args: unknown[]];
/**
 * The record is null for an empty cell. Marks come last and may be left out; they are applied in
 * their order, after the data.
 */
type Example = [type: number, record: object | null, ...marks: Mark[]];

/**
 * Parts of a type number, joined to a base by adding. ITEM and HERO below already contain NAME, so
 * a row that added it again would get a different sum.
 */
const { GRID_TYPE4: CAMP, GRID_TYPE5: BAR, GRID_TYPE6: NAME, GRID_TYPE9: LEVEL, GRID_TYPE10: DEAD, GRID_TYPE11: CLASS } = Grid;
const ITEM = GridType.ITEM1 + NAME;
const HERO = GridType.HERO1 + NAME;
/**
 * Must equal the columns of listCells in the scene, or the two halves would no longer show an
 * example at the same place.
 */
const COLUMNS = 5;

/**
 * Calls a method by its name: ['setNeedNum', 2] becomes cell.setNeedNum(2). An object without that
 * method is passed over silently, which onShow relies on when it offers each mark to every layer.
 * A misspelt name therefore shows no error, only a missing mark.
 */
const mark = (cell: object, [method, ...args]: Mark) =>
  (cell as Record<string, ((...args: unknown[]) => void) | undefined>)[method]?.(...args);

/** Items of all kinds and grades, in both kinds of cells. */
export class CellsGallery extends Panel {
  static readonly instance: CellsGallery = new CellsGallery();
  uiClass = CellsView;

  protected title = '道具';
  /**
   * Fifteen rows fill three lines of five, which is what the height of 512 holds: 3 * 168 plus two
   * gaps of 4. The records are built together with the instance and shared by both halves.
   */
  protected examples: Example[] = [
    [ITEM, item({ rare: 1, icon: 201, name: '石料' })],
    [ITEM, item({ rare: 2, icon: 101, cnt: 99, name: '银两' })],
    [ITEM, item({ rare: 3, icon: 300, cnt: 12345, name: '大还丹' })],
    [ITEM, item({ rare: 4, icon: 123, cnt: 1234567, name: '招募令' })],
    [ITEM, item({ rare: 5, icon: 102, cnt: 1234567890, name: '元宝' })],
    [ITEM, item({ rare: 6, icon: 122, name: '神将令' })],
    [ITEM, item({ rare: 7, icon: 1016, iconEffect: 10440, name: '传世宝箱' })],
    [ITEM, item({ rare: 5, icon: 21501, mainType: 2, name: '精钢枪', equip: [equip({ level: 4, job: 2 })] })],
    [ITEM + LEVEL, item({ rare: 6, icon: 22601, mainType: 2, name: '明光铠', equip: [equip({ level: 5, job: 1 })] })],
    [ITEM + BAR, item({ subType: 3, icon: 1104, cnt: 34, rare: 5, name: '枪之碎片', suipian: [part()] })],
    [ITEM + BAR, item({ subType: 4, icon: 801004, cnt: 134, name: '武将碎片', suipian: [part({ star: 5, job: 2 })] })],
    [ITEM, item({ rare: 5, icon: 1074, name: '疾风符文', fuwen: [rune({ lv: 2 })] })],
    [ITEM + LEVEL, item({ rare: 4, icon: 146, name: '佩玉', yupei: [pendant({ lv: 13 })] })],
    [ITEM, item({ rare: 6, icon: 405, name: '上古神兵图谱残卷' })],
    [ITEM, null],
  ];

  /**
   * The title is read here and not in a constructor, because a subclass sets its own title only
   * after the base fields are done. The handler has to be in place before onShow gives the list
   * its array.
   */
  override onFirst(): void {
    this.setFull();
    this.ui.txtTitle.text = this.title;
    this.ui.listCells.renderHandler = new Handler(this, this.drawCell);
  }

  override onShow(): void {
    const { listCells, boxCells } = this.ui;
    listCells.array = this.examples;
    this.examples.forEach(([type, record, ...marks], index) => {
      const x = 15 + (index % COLUMNS) * 130;
      const y = 12 + Math.floor(index / COLUMNS) * 172;
      const layers = GridsManager.addCell(boxCells, record, type, { index, x, y });
      // A layered cell is several objects, and a mark belongs to whichever of them has the method,
      // so all are tried.
      for (const each of marks) for (const layer of layers) mark(layer, each);
    });
  }

  /**
   * onShow adds a new set of layers each time, so the old ones must leave the box first, or they
   * would pile up on reopening.
   */
  override onHide(): void {
    GridsManager.recycleAllItemModule(this.ui.boxCells);
  }

  /**
   * Runs for each cell of the list. The row is looked up by index in the same table that onShow
   * uses, and the marks come after the type and the data that they are laid over.
   */
  private drawCell({ cell }: Row, index: number): void {
    const [type, record, ...marks] = this.examples[index];
    cell.setType(type);
    cell.setItemData(record);
    for (const each of marks) mark(cell, each);
  }
}

/** What screens put on cells: chosen, locked, taken and the like. */
export class MarkedCellsGallery extends CellsGallery {
  /**
   * Statics are inherited, so without its own instance this class would hand out the one of
   * CellsGallery.
   */
  static override readonly instance = new MarkedCellsGallery();

  protected override title = '标记';
  /**
   * Each row shows one mark, except the grey one, which also takes a red point. Marks work on rows
   * with a null record too, as the two empty cells near the end show.
   */
  protected override examples: Example[] = [
    [ITEM, item({ name: '选中', cnt: 3 }), ['setChoose', true]],
    [ITEM, item({ name: '锁定', cnt: 3 }), ['setLock', true]],
    [ITEM, item({ name: '已领取', cnt: 3 }), ['setGet', true]],
    [ITEM, item({ name: '不可用', cnt: 3 }), ['setGray', true], ['showRedPoint', true]],
    [ITEM, item({ name: '红点', cnt: 3 }), ['showRedPoint', true]],
    [ITEM, item({ name: '足够', id: 101 }), ['setNeedNum', 2]],
    [ITEM, item({ name: '不足', id: 7 }), ['setNeedNum', 20]],
    [ITEM, item({ name: '角标', cnt: 3 }), ['setLeftCorner', '超值']],
    [ITEM, item({ name: '光圈', cnt: 3 }), ['setSelect', true]],
    [ITEM, item({ name: '遮罩', cnt: 3 }), ['setMask', 1]],
    [ITEM, item({ name: '等级', cnt: 3 }), ['setTopText', '+12']],
    [ITEM, item({ name: '特效', cnt: 3 }), ['playMagic', 10441]],
    [ITEM, null, ['setGridBg', 'res/image/com/grid/image_gridAdd.png']],
    [ITEM, null, ['setCenter', true, 'res/image/com/grid/image_lock2.png']],
    [GridType.ITEM1, item({ cnt: 3 }), ['setOverBottomText', '限购1次', '#4a2c1a', 'center']],
  ];
}

/** Heroes, and all others who have a head. */
export class HeroCellsGallery extends CellsGallery {
  /**
   * Its own instance, for the same reason as in MarkedCellsGallery.
   */
  static override readonly instance = new HeroCellsGallery();

  protected override title = '武将';
  /**
   * The first five rows vary rating, stars and level; the next ones add one part of the type at a
   * time, and BAR with DEAD shows two together. Monster, pet and weapon records go through the
   * same HERO base as heroes.
   */
  protected override examples: Example[] = [
    [HERO, hero({ rating: 0, star: 0, lv: 1, icon: 100001, job: 1, name: '无星' })],
    [HERO, hero({ rating: 1, star: 3, lv: 20, icon: 200012, job: 2, name: '三星' })],
    [HERO, hero({ rating: 2, star: 7, lv: 99, icon: 300017, job: 3, name: '七星' })],
    [HERO, hero({ rating: 3, star: 12, lv: 120, icon: 400021, job: 4, name: '十二星' })],
    [HERO, hero({ rating: 4, star: 33, lv: 240, icon: 500008, name: '三十三星' })],
    [HERO + CAMP, hero({ rating: 5, star: 50, name: '阵营' })],
    [HERO + BAR, hero({ hp: 60, hpMax: 100, name: '体力' })],
    [HERO + BAR + DEAD, hero({ hp: 0, hpMax: 100, name: '阵亡' })],
    [HERO + CLASS, hero({ weightLv: 3, name: '定位' })],
    [HERO, hero({ isGongMing: 1, name: '共鸣' }), ['setTeamName', '第1队', '#fffded', 12]],
    [HERO, hero({ name: '选中' }), ['setChoose', true]],
    [HERO, hero({ name: '锁定' }), ['setLock', true]],
    [HERO + CAMP, monster()],
    [HERO, pet({ name: '青龙' })],
    [HERO, weapon({ name: '破军枪' })],
  ];
}
