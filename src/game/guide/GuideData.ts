import type { TaskGuide } from '../../net';
import { Behavior } from './Behavior';
import { type Condition, Conditions } from './Conditions';

export type Action = keyof typeof Behavior;

/** The step of a tutorial that is being run. */
export interface GuideData {
  id: number;
  conditions: readonly Condition[];
  /** The action, its arguments, and what else the tutorial wants to know of it. */
  behavior: readonly [action: Action, args?: readonly any[] | null, more?: any, moreArgs?: readonly any[] | null];
  sound: number;
  dialog: number;
  content: string;
  role: number;
  /** Above 0 the player has no choice. */
  isConstrain: number;
  /** Of the main task, not of a feature. */
  isTask: boolean;
  /** 1 once the conditions hold. */
  state: number;
}

export const isAction = (name: unknown): name is Action => typeof name === 'string' && Object.hasOwn(Behavior, name);

/** Null for a step that makes no sense: the tutorial goes on without it. */
export function readStep(step: TaskGuide, isTask: boolean, isConstrain: number): GuideData | null {
  const { id, sound, dialog, content, role } = step;
  try {
    const conditions = JSON.parse(step.conditions || '[]').map(([name, ids]: [string, unknown]) => {
      if (!Object.hasOwn(Conditions, name)) throw new Error(`nobody knows the condition ${name}`);
      return [name, [ids ?? []].flat()];
    });
    const behavior = JSON.parse(step.behavior);
    if (!isAction(behavior[0])) throw new Error(`nobody knows the action ${behavior[0]}`);
    return { id, sound, dialog, content, role, conditions, behavior, isTask, isConstrain, state: 0 };
  } catch (error) {
    console.warn(`Step ${id} of a tutorial is left out:`, error);
    return null;
  }
}
