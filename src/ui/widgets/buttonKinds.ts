import type { Button } from '../../engine';

/** The kinds of buttons, with the outlines of their captions. */
export const buttonKinds = { red: '#5a120e', wood: '#24150e', jade: '#173d29', gold: '#5f3c0b' } as const;

export type ButtonKind = keyof typeof buttonKinds;

/** Makes a button of another kind. */
export function setKind(button: Button, kind: ButtonKind): void {
  button.skin = `res/image/com/ui/button-${kind}.png`;
  button.labelStrokeColor = buttonKinds[kind];
}
