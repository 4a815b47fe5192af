/*
 * Offers thirty made heroes to a HeroPicker, which handles the filter, the locks and the limit of
 * three.
 */
import { view } from '../../engine';
import { HeroPicker, Panel } from '../../ui';
import { hero } from './records';

/**
 * Camps run from 1 to 6, jobs from 1 to 4 and ratings from 0 to 4. Only the third hero is locked.
 */
const heroes = Array.from({ length: 30 }, (_, i) =>
  hero({
    index: i,
    name: `武将${i + 1}`,
    camp: (i % 6) + 1,
    job: (i % 4) + 1,
    rating: i % 5,
    icon: 200012 + i,
    isLock: Number(i === 2),
  }),
);

/** Choosing among heroes, with filters. */
export class HeroesGallery extends Panel {
  static readonly instance = new HeroesGallery();
  uiClass = view('gallery/HeroesGallery');

  private picker!: HeroPicker<(typeof heroes)[number]>;

  override onFirst(): void {
    this.setFull();
    const { panelHeroes, byArmy, txtChosen } = this.ui;
    this.picker = new HeroPicker(panelHeroes, {
      most: 3,
      filters: byArmy,
      // Gives false for a free hero and the reason as text for a locked one.
      lock: ({ isLock }) => isLock === 1 && '该武将已被锁定',
      changed: ({ length }) => void (txtChosen.text = `已选${length}/3`),
    });
    this.ui.byGrade.choose(5);
  }

  override onShow(): void {
    this.picker.show(heroes);
    // Indexes 4 and 5, so one of the three places stays open.
    this.picker.choose(heroes.slice(4, 6));
  }
}
