/*
 * Shows a name and a picture and runs the caller's callback on a click. Registering the class
 * under the scene's name ties it to its layout.
 */
import { Event, registerNode, view } from '../../../engine';
import { Widget } from '../../../ui';

/** A way to grow stronger, after a defeat. */
export class FailGuideItem extends view('battle/FailGuideItem', Widget) {
  /**
   * Has to match the width of the box in the scene, because guidesFor spaces its row by it.
   */
  static readonly WIDTH = 96;

  setData(name: string, icon: string, clickCallback: () => void): void {
    this.txtName.text = name;
    this.button.skin = icon;
    this.button.on(Event.CLICK, this, clickCallback);
  }
}

registerNode('battle/FailGuideItem', FailGuideItem);

declare global {
  interface SceneClasses {
    'battle/FailGuideItem': FailGuideItem;
  }
}
