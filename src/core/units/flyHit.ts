/*
 * Lets the targets of an attack ride on `bone_fly`, a bone of the attacker's skeleton.
 * roleSetFlyHit keeps attacker, targets and speed in module variables, so one throw runs at a
 * time. Starting the skill hands out the way through the PLAYED listener, and the FLY_OVER label
 * brings the targets down. attackRoleStopped lets go of the attacker alone, while clareRoleFly
 * also lands and forgets the targets.
 */
import { Event, type Matrix } from '../../engine';
import { Action } from '../Action';
import type { GameUnit } from './GameUnit';

/** What a fighter offers to the attack that throws its targets into the air. */
export interface Flyer extends GameUnit {
  isDead: boolean;
  hp: number;
  /** The way through the air, while there is one. */
  flyDataList: readonly Matrix[] | null;
  play(action: string, loop?: boolean, speed?: number): void;
  dead(action?: string): void;
  setEndFunc(call: (() => void) | null): void;
  setFlyData(way: readonly Matrix[], attacker: Flyer): void;
  endFlyEffect(): void;
}

type Targets = readonly (Flyer | null | undefined)[];

/** The one whose attack runs. */
let attackRole: Flyer | null = null;
let targetRole: Targets = [];
let targetSpeed = 1;

/** The attacker's second skill throws its targets up: they follow one of its bones. */
export function roleSetFlyHit(attacker: Flyer, targets: Targets, speed = 1): void {
  const { skeleton } = attacker;
  if (skeleton === null) return;
  attackRoleStopped(true);
  attackRole = attacker;
  targetRole = targets;
  targetSpeed = speed;
  // Both listeners must be on before play below, since attackRolePlayed hands out the way as the
  // skill starts.
  skeleton.on(Event.LABEL, null, attackRoleEvent).on(Event.PLAYED, null, attackRolePlayed);
  attacker.setEndFunc(attackRoleStopped);
  attacker.play(Action.SKILL2, false, speed);
}

/** Ends whatever still flies. */
export function clareRoleFly(): void {
  attackRoleStopped(true);
  for (const target of targetRole) land(target);
  targetRole = [];
}

export function attackRolePlayed(): void {
  if (attackRole?.action !== Action.SKILL2) {
    for (const target of targetRole) land(target);
    return;
  }
  const way = attackRole.skeleton!.template!.boneTransforms(Action.SKILL2, 'bone_fly');
  for (const target of targetRole) target?.setFlyData(way, attackRole);
}

export function attackRoleEvent(name: string): void {
  if (name !== Action.FLY_OVER) return;
  for (const target of targetRole) {
    if (!target) continue;
    if (!target.isDead && target.hp > 0) target.play(Action.STAND, true, targetSpeed);
    else target.dead(Action.DEAD2);
    land(target);
  }
}

export function attackRoleStopped(force = false): void {
  // Called without force, as the end callback, this acts only while the skill is still the current
  // action. targetRole stays filled, because clareRoleFly lands the targets after this call.
  if (!attackRole || !(force || attackRole.action === Action.SKILL2)) return;
  const { skeleton } = attackRole;
  if (skeleton !== null) {
    skeleton.off(Event.LABEL, null, attackRoleEvent).off(Event.PLAYED, null, attackRolePlayed);
    attackRole.setEndFunc(null);
  }
  attackRole = null;
}

function land(target: Flyer | null | undefined): void {
  // A null or empty way counts as standing on the ground.
  if (target?.flyDataList?.length) target.endFlyEffect();
}
