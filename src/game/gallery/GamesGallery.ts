import { view } from '../../engine';
import { Panel } from '../../ui';
import './SubGame_LoadingUI';

/** The short games of the city's visitors. */
export class GamesGallery extends Panel {
  static readonly instance = new GamesGallery();
  uiClass = view('gallery/GamesGallery');

  override onFirst(): void {
    this.setFull();
  }
}
