/*
 * Opens with the controls already in use: a choice made, a box ticked, a name typed in and the
 * bars filled to different degrees.
 */
import { view } from '../../engine';
import { Panel } from '../../ui';

/** All controls, in each of their states. */
export class ControlsGallery extends Panel {
  static readonly instance = new ControlsGallery();
  uiClass = view('gallery/ControlsGallery');

  override onFirst(): void {
    this.setFull();
    const { tabs, tabKinds, radios, checkOn, inputName, slider, bar0, bar1, bar2, bar3 } = this.ui;
    tabs.selectedIndex = tabKinds.selectedIndex = radios.selectedIndex = 0;
    checkOn.selected = true;
    inputName.text = '云中君';
    slider.value = 40;
    [bar0, bar1, bar2, bar3].forEach((bar, i) => {
      // Gives 0, 1/3, 2/3 and 1, so both an empty and a full bar are seen.
      bar.value = i / 3;
    });
  }
}
