import { Global } from '../../core';
import { Msg, type YunYingFuncNet } from '../../net';

type Take = (list: readonly YunYingFuncNet[]) => void;

/** An answer that is so late, in ms, is that to another question. */
const PATIENCE = 5000;

const waiting = new Map<number, { take: Take; since: number }>();

/** Asks for the events of a group without opening its screen. */
export function peekGroup(group: number, take: Take): void {
  waiting.set(group, { take, since: Global.now });
  Msg.CG_YUNYING_GROUP_LIST(group);
}

/** Whether the list was asked for here. Then its screen doesn't hear of it. */
export function isPeek(group: number, list: readonly YunYingFuncNet[]): boolean {
  const asked = waiting.get(group);
  waiting.delete(group);
  if (!asked || Global.now - asked.since > PATIENCE) return false;
  asked.take(list);
  return true;
}
