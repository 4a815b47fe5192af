/*
 * Draws the button of a server group, lit while it is selected or hovered over.
 */
import { Event, registerNode, view } from '../../engine';

/** A group of servers, in the column of groups. */
export class ServerButton extends view('server/ServerButton') {
  isSelect = false;

  constructor() {
    super();
    this.on(Event.MOUSE_OVER, this, this.light, [true]);
    this.on(Event.MOUSE_OUT, this, this.light, [false]);
  }

  setData(text: string, isSelect: boolean, isLastLogin = false): void {
    this.isSelect = isSelect;
    for (const label of [this.txtOn, this.txtOff]) {
      label.text = text;
      label.fontSize = isLastLogin ? 26 : 22;
    }
    // Applies the new isSelect; without it the old look would stay until the mouse comes or goes.
    this.light(false);
  }

  private light(isHovered: boolean): void {
    // A selected button stays lit when the mouse leaves.
    this.boxOn.visible = this.isSelect || isHovered;
    this.boxOff.visible = !this.boxOn.visible;
  }
}

registerNode('server/ServerButton', ServerButton);

declare global {
  interface SceneClasses {
    'server/ServerButton': ServerButton;
  }
}
