import { RoleAttr } from '../../core';
import { type Label, registerNode, Sprite, Tween } from '../../engine';
import type { Attr } from '../../net';
import { addLabel } from './labels';

const GAIN = '#39ae5f';
const LOSS = '#eb6453';
const RISE = 40;

/** What has changed of some attributes, line by line: it rises from its place and fades. */
export class RisingGains extends Sprite {
  private readonly label: Label = addLabel(this, {
    anchorX: 0.5,
    anchorY: 0.5,
    fontSize: 26,
    bold: true,
    align: 'center',
    leading: 8,
    stroke: 4,
    strokeColor: '#ffffff',
  });

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  rise(before: readonly Attr[], after: readonly Attr[]): void {
    const old = new Map(before.map(({ key, value }) => [key, value]));
    const changes = after
      .map(({ key, value }) => ({ key, value: value - (old.get(key) ?? 0) }))
      .filter(({ value }) => value !== 0);
    const { label } = this;
    Tween.clearAll(label);
    // Some count twice, as what they are and as what is shown of them.
    label.text = [...new Set(changes.map(change => RoleAttr.toString(change)))].join('\n');
    if (changes.length > 0) label.color = changes.at(-1)!.value > 0 ? GAIN : LOSS;
    label.y = 0;
    label.alpha = 1;
    Tween.to(label, { y: -RISE }, 600, null, () => Tween.to(label, { alpha: 0 }, 300));
  }
}

registerNode('RisingGains', RisingGains);

declare global {
  interface SceneClasses {
    RisingGains: RisingGains;
  }
}
