import { Event, type List, type ScrollPanel, type TextInput } from '../../engine';
import { Global } from '../Global';

type Direction = 'vertical' | 'horizontal';

export function initList(list: List, direction: Direction = 'vertical'): void {
  scrollUnseen(list, direction);
  list.array = [];
}

export function initScrolPanel(panel: ScrollPanel, direction: Direction = 'vertical'): void {
  scrollUnseen(panel, direction);
}

/** For a panel that is to hold a virtual list. */
export function initRapidScrollPanel(panel: ScrollPanel): void {
  scrollUnseen(panel, 'vertical');
}

function scrollUnseen(area: List | ScrollPanel, direction: Direction): void {
  if (direction === 'vertical') area.vScrollBarSkin = '';
  else area.hScrollBarSkin = '';
  area.elasticEnabled = true;
  const bar = direction === 'vertical' ? area.vScrollBar! : area.hScrollBar!;
  bar.elasticBackTime = 100;
  bar.elasticDistance = 200;
}

/** Where inputs stood before the typing began: hosts move them out of the way of their keyboards. */
export const inputOldY = new WeakMap<TextInput, number>();

export function initTextInput(input: TextInput): void {
  input.on(Event.FOCUS, input, onFocus, [input]);
  input.on(Event.BLUR, input, onBlur, [input]);
}

function onFocus(input: TextInput): void {
  Global.inputing = true;
  inputOldY.set(input, input.y);
}

function onBlur(input: TextInput): void {
  Global.inputing = false;
  input.y = inputOldY.get(input)!;
}
