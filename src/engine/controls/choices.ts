import { Event } from '../event';
import { Button } from './button';

/** A click turns it round before anybody hears of the click. Its picture is that of an empty and of a ticked box. */
export class CheckBox extends Button {
  override toggle = true;

  constructor(skin = '', label = '') {
    super(skin, label);
    this.stateNum = 2;
  }
}

/** One of several choices. It becomes selected after the listeners of the click, and stays so. */
export class Radio extends Button {
  value: unknown;

  constructor(skin = '', label = '') {
    super(skin, label);
    this.stateNum = 2;
    this.hook(Event.CLICK, this, this.select, true);
  }

  private select(): void {
    this.selected = true;
  }
}
