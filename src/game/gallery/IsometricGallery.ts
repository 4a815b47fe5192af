/*
 * Shows one map at a time from a joined list of caves and battlefields. The index picks the map,
 * onShow loads it, and addUnits fills it once it is loaded. A touch writes the cell's column and
 * row into the text at the top.
 */
import { Event, Label, view } from '../../engine';
import { opened, Panel } from '../../ui';
import { battlefields, FIRST_MAP } from '../battlefield/maps';
import { caveMaps } from '../cave/maps';
import { IsometricMap } from '../isometric/IsometricMap';
import { MapUnit } from '../isometric/MapUnit';
import { marksOf } from '../isometric/mapSource';
import { caveMap } from '../isometric/settings';

/** With their numbers. */
const maps = [
  ...caveMaps.map((map, i) => [1001 + i, map] as const),
  ...battlefields.map((map, i) => [FIRST_MAP + i, map] as const),
];

/**
 * Stands before the panel because the static instance below creates a GalleryMap as soon as its
 * class is defined. The reverse reference to IsometricGallery is read only on a touch, when both
 * exist.
 */
class GalleryMap extends IsometricMap {
  override touchObj(_unit: MapUnit, target: MapUnit): void {
    IsometricGallery.instance.ui.txtTouched.text = `${target.col}, ${target.row}`;
  }
}

/** All maps of caves and battlefields. Letters show the cells that are marked in the source. Tap to walk. */
export class IsometricGallery extends Panel {
  static readonly instance = new IsometricGallery();
  uiClass = view('gallery/IsometricGallery');
  readonly map = new GalleryMap(caveMap);
  private index = 0;

  override onFirst(): void {
    this.setFull();
    // At index 0 the map lies behind the buttons and the text.
    this.ui.addChildAt(this.map, 0);
    // The remainder leads from the last map back to the first.
    this.ui.btnNext.on(Event.CLICK, this, () => this.show((this.index + 1) % maps.length));
  }

  async show(index: number): Promise<void> {
    // Set before the wait, so that whatever the opening shows is already the new map. The call
    // after it loads the map even if the panel was open before.
    this.index = index;
    await opened(this);
    this.onShow();
  }

  override onShow(): void {
    this.ui.txtTouched.text = '';
    const [id, { mood }] = maps[this.index];
    this.map.isNight = mood === 'night';
    // The map numbered 1006, the sixth cave, takes background 2 and all others take 1. Units are
    // added in the callback because they need the loaded map.
    this.map.load(id, `res/cave/bg/${id === 1006 ? 2 : 1}.jpg`, () => this.addUnits());
  }

  private addUnits(): void {
    const marks = marksOf(maps[this.index][1]);
    // The hero starts at '0' where the map has one, otherwise at '1'. With a '0' present, '1' is
    // labelled like any other mark.
    const start = marks.has('0') ? '0' : '1';
    for (const [mark, cell] of marks) {
      if (mark === start) this.map.addHero('800001', cell, 1);
      else {
        // A bare unit carries the label, so the letter is placed by cell just as the hero is.
        const sign = new MapUnit(this.map);
        const label = sign.addChild(new Label(mark));
        label.fontSize = 30;
        label.color = '#ffffff';
        label.stroke = 4;
        label.strokeColor = '#24150e';
        label.x = -8;
        label.y = -20;
        this.map.add(sign, cell);
      }
    }
  }

  /**
   * onShow loads the map again, so nothing of it has to be kept.
   */
  override onHide(): void {
    this.map.clear();
  }
}
