import { view } from '../../engine';
import { Panel } from '../../ui';

/** The frames and cards of the house style, with texts on each of them. */
export class BlocksGallery extends Panel {
  static readonly instance = new BlocksGallery();
  uiClass = view('gallery/BlocksGallery');

  override onFirst(): void {
    this.setFull();
    this.ui.listNews.array = [];
  }
}
