/*
 * Translates the short effect props of an element into engine components, up to three for one
 * node.
 */
import type { SceneComponent } from '../../src/engine/scene/format';

/** Where something comes from when its screen opens. `grow` begins small at its place. */
export type Entrance = keyof typeof entrances;

/**
 * `left` and `above` have positive offsets, `right` and `below` negative ones.
 */
const entrances = {
  fade: {},
  left: { xoff: 80 },
  right: { xoff: -80 },
  above: { yoff: 60 },
  below: { yoff: -60 },
  grow: { scaleXOff: 0.4, scaleYOff: 0.4 },
};

export interface Effects {
  enter?: Entrance;
  enterEach?: Entrance;
  rolls?: boolean | 'power';
}

export function effectsOf({ enter, enterEach, rolls }: Effects): SceneComponent[] {
  const effects: SceneComponent[] = [];
  if (enter) effects.push(entrance(enter));
  if (enterEach) effects.push(entrance(enterEach, { activeChiren: true, chirenDelay: 30, duration: 160, delay: 10 }));
  if (rolls) effects.push({ type: 'NumberTextTweenCom', ...(rolls === 'power' && { props: { zdlUnit: true } }) });
  return effects;
}

/**
 * Later spreads win: `enterEach` replaces the duration of 200 with 160, and `left` with it yields
 * xoff 80, delay 10 and chirenDelay 30.
 */
function entrance(from: Entrance, more: object = {}): SceneComponent {
  return {
    type: 'NodeEffectConfig',
    props: { alphaOff: 1, duration: 200, ease: 'quadOut', layOut: true, ...entrances[from], ...more },
  };
}
