/*
 * Asks whether to take a hero out of his seat and shows him twice, at his present level and
 * quality and at those he had before. The seat's data is stored first, then the dialog opens and
 * draws both sides from it. Confirming just sends the request; the panel of seats closes the
 * dialog when the answer arrives.
 */
import { Event, view } from '../../../engine';
import { askOnce, type GONGMING_GRID_INFO, type HeroSimple, Msg } from '../../../net';
import { GridType, Panel } from '../../../ui';

const grades = ['frame_jinjie', 'frame_jinjiedi'].map(name => `res/image/com/heroSystem/${name}.png`);

/** Takes a hero out of his seat. */
export class ValhallaGMHeroPutOff extends Panel {
  static readonly instance = new ValhallaGMHeroPutOff();
  uiClass = view('valhalla/ValhallaGMPutoff');
  override res = grades;

  data!: GONGMING_GRID_INFO;

  /**
   * The seat must hold a hero, since onShow reads his level without a check.
   */
  show(data: GONGMING_GRID_INFO): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnSure, gradeNow, gradeOld } = this.ui;
    btnSure.on(Event.CLICK, this, this.putOff);
    for (const grade of [gradeNow, gradeOld]) {
      grade.setMiddle(true);
      grade.setSpace(-7);
      grade.setSkins(grades[0], grades[1]);
    }
  }

  override onShow(): void {
    const { gridHero, gridHeroOldLv, gongMingQuality } = this.data;
    const [hero] = gridHero;
    this.draw('Now', hero, hero.lv, hero.quality);
    this.draw('Old', hero, gridHeroOldLv, gongMingQuality);
  }

  /**
   * Both sides use the same hero and differ in level and quality; the side completes the names of
   * the elements.
   */
  private draw(side: 'Now' | 'Old', hero: HeroSimple, lv: number, quality: number): void {
    const { ui } = this;
    const cell = ui[`hero${side}`];
    const grade = ui[`grade${side}`];
    cell.setType(GridType.HERO2);
    cell.setItemData(hero);
    cell.setTopText('');
    ui[`txtName${side}`].text = hero.name;
    ui[`txtLv${side}`].text = `Lv.${lv}`;
    grade.setMaxCount(hero.maxQuality);
    grade.setCount(quality);
  }

  private putOff(): void {
    const { index, gridHero } = this.data;
    const [hero] = gridHero;
    const bares = Number(this.ui.btnCheck.selected);
    // Two numbers go out: hero.index tells which owned hero it is, index which seat.
    askOnce('GC_VALHALLA_GONGMING_PUTOFF_HERO', () => Msg.CG_VALHALLA_GONGMING_PUTOFF_HERO(hero.id, hero.index, index, bares));
  }
}
