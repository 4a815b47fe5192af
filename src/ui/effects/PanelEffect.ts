import { DisplayUtils, Global } from '../../core';
import { Component, Ease, type EaseName, registerComponent, type Sprite, Tween } from '../../engine';
import type { Panel } from '../Panel';

export type EffectType = 'x' | 'y' | 'alpha' | 'xAlpha' | 'yAlpha';

const leaving = new WeakMap<Sprite, Tween>();

/** Slides and fades a node in, or out and away. */
export class PanelEffect extends Component {
  effectType: EffectType = 'yAlpha';
  offset = 150;
  tweenEase: EaseName = 'quintOut';
  duration = 250;
  showTweeOver: (() => void) | null = null;
  hideTweeOver: (() => void) | null = null;

  /** Nothing plays by itself. */
  start(): void {}

  show(node: Sprite): void {
    leaving.get(node)?.clear();
    leaving.delete(node);
    Object.assign(node, this.state(node, 1));
    Tween.to(node, this.state(node, 0), this.duration, Ease[this.tweenEase], () => this.showTweeOver?.());
  }

  /** Closes the screen whose view the node is; any other node leaves its parent. */
  hiddren(node: Sprite): void {
    if (leaving.has(node)) return;
    const gone = () => {
      leaving.delete(node);
      (Global.ui2panel.get(node) as Panel | undefined)?.directClose();
      node.removeSelf();
      Object.assign(node, this.state(node, 0));
      this.hideTweeOver?.();
    };
    leaving.set(node, Tween.to(node, this.state(node, 1), this.duration, Ease[this.tweenEase], gone, 0, true));
  }

  /** The properties that the effect moves, with the node at its place or, at 1, away. */
  private state(node: Sprite, away: 0 | 1): Record<string, number> {
    const { x, y } = DisplayUtils.getNodeDefaultPos(node);
    const { effectType, offset } = this;
    return {
      ...(effectType.startsWith('x') && { x: x - away * offset }),
      ...(effectType.startsWith('y') && { y: y - away * offset }),
      ...(/alpha$/i.test(effectType) && { alpha: 1 - away }),
    };
  }
}

registerComponent('PanelEffect', PanelEffect);

declare global {
  interface SceneComponents {
    PanelEffect: PanelEffect;
  }
}
