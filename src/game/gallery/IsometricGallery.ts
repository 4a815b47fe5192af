import { view } from '../../engine';
import { Panel } from '../../ui';
import { yellowTurbans } from '../cave/maps/yellowTurbans';
import { IsometricMap } from '../isometric/IsometricMap';
import { MapUnit } from '../isometric/MapUnit';
import { cellMarked } from '../isometric/mapSource';
import { caveMap } from '../isometric/settings';

class GalleryMap extends IsometricMap {
  override touched(_unit: MapUnit, target: MapUnit): void {
    IsometricGallery.instance.ui.txtTouched.text = `${target.col}, ${target.row}`;
  }
}

/** The map of the first cave, with one guard. Tap to walk. */
export class IsometricGallery extends Panel {
  static readonly instance = new IsometricGallery();
  uiClass = view('gallery/IsometricGallery');
  readonly map = new GalleryMap(caveMap);

  override onFirst(): void {
    this.setFull();
    this.ui.addChildAt(this.map, 0);
  }

  override onShow(): void {
    this.ui.txtTouched.text = '';
    this.map.load(1001, 'res/cave/bg/1.jpg', () => this.addUnits());
  }

  private addUnits(): void {
    this.map.addHero('800001', cellMarked(yellowTurbans, '1'), 1);
    const guard = new MapUnit(this.map).showFigure('900012');
    guard.id = 1;
    guard.isBlocking = true;
    guard.way = -1;
    this.map.add(guard, cellMarked(yellowTurbans, '2'));
  }

  override onHide(): void {
    this.map.clear();
  }
}
