import { Global } from '../../core';
import { Ease, easeNamed } from '../../engine';
import type { Role } from '../../ui';
import { MapManager } from '../city/MapManager';
import type { Attack } from './Attack';
import { BattleManager } from './BattleManager';
import { LASTS } from './HeroFrightShow';
import { wait } from './pace';

const SPEED = 300;
const MIDDLE = 360;

interface Shot {
  kind: number;
  zoom: number;
  speed: number;
  offsetY: number;
}

type Goal = [x: number, y: number] | null;

/** The camera of a skill: entries joined by ";", each "kind, zoom, time until the next, speed, offset, ease". */
export function initCam(attack: Attack): void {
  // A faster battle does not shorten the showing of its hero, for which the camera waits.
  const held = attack.isAnnounced ? Global.playSpeed - 1 : 0;
  const due = (time: number) => time + held * Math.min(time, LASTS);
  let start = 0;
  let last = 0;
  for (const entry of attack.conf.screenCam.split(';')) {
    if (!entry) break;
    const fields = entry.split(',');
    const [kind, zoom = '1', hold = '10000', speed, offset, ease = ''] = fields;
    last = fields.length === 4 ? Number(speed) : SPEED;
    const shot = { kind: Number(kind), zoom: Number(zoom), speed: last, offsetY: Number(offset || 0) };
    const goal = goalOf(attack, shot);
    // Like the zoom it is dropped with the rest when the skill ends before.
    if (goal) MapManager.moveCamera(goal[0], true, shot.speed, due(start), goal[1], easeNamed(ease) ?? Ease.quadOut);
    MapManager.scaleCamera(shot.zoom, shot.speed, due(start), true);
    start += Math.max(Number(hold), last);
  }
  if (start === 0) return;
  BattleManager.cameraEndTime = Global.now + start + last;
  MapManager.changeCameraState(true, start + last);
}

/**
 * Where a kind looks: 0 stays, 1 the whole field, 2 the target, 3 whoever strikes, 4 towards the enemies, 5 and 6 towards his own
 * side, 7 and 8 the target without and with what is in front of it. Any other number is a distance towards his own side.
 */
function goalOf(attack: Attack, shot: Shot): Goal {
  const { side } = attack.unit;
  const centred = checkCameraOffY(shot.offsetY, shot.zoom, 1);
  const target = attack.target(0);
  switch (shot.kind) {
    case 0:
      return null;
    case 1:
      return [0, centred];
    case 2:
      return target ? onto(target, shot, 0.5) : null;
    case 3:
      return onto(attack.unit, shot, 0.5);
    case 4:
      return [side * 90, centred];
    case 5:
      return [-side * 150, centred];
    case 6:
      return [-side * 90, centred];
    case 7:
      return target ? onto(target, shot, 0) : null;
    case 8:
      return target ? onto(target, shot, 1) : null;
    default:
      return [-side * shot.kind, shot.offsetY];
  }
}

/** `ahead`: by how much of his width it looks in front of him. */
function onto({ x, y, width, height, side }: Role, { zoom, offsetY }: Shot, ahead: number): Goal {
  const half = Global.SIGHT_HEIGHT / 2;
  const down = half - (y + Global.unitLayer.y) - (zoom - 1) * half + height / 2 + offsetY;
  return [x - MIDDLE + width * ahead * side + (side > 0 ? 80 : 0), checkCameraOffY(down, zoom)];
}

/** Keeps the field in view. Mode 1: in the middle, unless an offset is given. */
export function checkCameraOffY(offset = 0, zoom = 1, mode = 0): number {
  const height = Global.SIGHT_HEIGHT;
  if (mode === 1) return offset || (-(zoom - 1) * height) / 2;
  const initY = MapManager.mapView?.getInitY() ?? 0;
  return zoom >= 1 && height - offset - initY / 2 > height * zoom ? height - height * zoom - initY / 2 + 42 : offset;
}

export function showSlowMotion(start = 0, duration = 300, ratio = 1): void {
  wait(start, () => {
    BattleManager.setSpeedRatio(ratio);
    wait(duration, () => BattleManager.setSpeedRatio(1));
  });
}
