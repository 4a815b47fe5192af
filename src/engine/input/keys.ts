/*
 * Turns key strokes of the display into presses that the stage emits. Enter goes on from there to
 * the focused input, if it has a single line, and errors collected on the way down are thrown at
 * the end.
 */
import { Event, Press } from '../event';
import { throwFailures } from '../failures';
import { stage } from '../stage';
import { TextInput } from './textInput';

export interface Modifiers {
  shift?: boolean;
  ctrl?: boolean;
  alt?: boolean;
}

/** Called by the display for every key, also while an input has the focus. */
export const keys = {
  down(code: string, key: string, held: Modifiers = {}): void {
    stage.emit(Event.KEY_DOWN, press(Event.KEY_DOWN, code, key, held));
    // Read after the stage's listeners have run: one that moves the focus decides which input
    // hears of Enter.
    const input = stage.focus;
    if (key === 'Enter' && input instanceof TextInput && !input.multiline) input.emit(Event.ENTER);
    throwFailures();
  },

  up(code: string, key: string, held: Modifiers = {}): void {
    stage.emit(Event.KEY_UP, press(Event.KEY_UP, code, key, held));
  },
};

/**
 * Keys have no place of their own, so the press carries the pointer's last one.
 */
function press(type: string, code: string, key: string, { shift = false, ctrl = false, alt = false }: Modifiers): Press {
  return Object.assign(new Press(type, stage, stage.pointerX, stage.pointerY), { code, key, shift, ctrl, alt });
}
