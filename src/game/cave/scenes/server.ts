import type { Answers, Session } from '../../../../server';
import { now } from '../../../../server/clock';
import { Player } from '../../../../server/player';
import { AT_CELL, Camera, Move } from '../../isometric/sceneSteps';
import { adventureOf, calledOf, caveOf, moveTo, numberOf, PLAYER, placeOf, recordOf } from '../adventure/server';
import { cellOf, type Line, type Spot, type Step, voices } from '../stories/story';

const SPEED = 160;
const PAN_SPEED = 480;
/** How long words stay that lie across the screen, in ms. */
const READ = 2200;
/** Talks take as long as the player likes. Nothing else should, even if a client never says that it has ended. */
const PATIENCE = 15;

/** Where words are shown. */
const IN_DIALOG = 0;
const ACROSS = 1;

type Ended =
  'CG_CAVE_CAMERA_SET_OK' | 'CG_CAVE_OBJ_MOVE_OK' | 'CG_CVAE_ACTICON_PLAY_OK' | 'CG_CAVE_EFFECT_PLAY_OK' | 'CG_CAVE_TALK_FINISH';

/** A scene that the player is watching. */
class Stage {
  steps: Step[] = [];
  done: (() => void) | null = null;
  /** The number of the last step, and the message that ends it. */
  number = 0;
  waitsFor: Ended | null = null;
  since = 0;

  begin(session: Session): void {
    session.every(1000, () => {
      const isLate = this.waitsFor !== null && this.waitsFor !== 'CG_CAVE_TALK_FINISH' && now() - this.since > PATIENCE;
      if (isLate) next(session);
    });
  }
}

export const isPlaying = (session: Session): boolean => session.state(Stage).done !== null;

/** Ends a scene when the player leaves or comes back. `done` is not called, as the cave has already changed. */
export function stopScene(session: Session): void {
  const stage = session.state(Stage);
  stage.steps = [];
  stage.done = null;
  stage.waitsFor = null;
}

/** Shows a scene, then goes on with `done`. Whatever it changes has changed at once, as the player may not see the end. */
export function playScene(session: Session, steps: readonly Step[], done: () => void): void {
  if (steps.length === 0) {
    done();
    return;
  }
  const stage = session.state(Stage);
  for (const step of steps) change(session, step);
  const { done: before } = stage;
  if (before) {
    // He has met two at once: the second scene follows, and what the first one was to bring is not lost.
    stage.steps.push(...steps);
    stage.done = () => {
      before();
      done();
    };
    return;
  }
  stage.steps = [...steps];
  stage.done = done;
  session.push('GC_CAVE_ROLE_LOCK', { isLock: 1 });
  next(session);
}

function change(session: Session, step: Step): void {
  const adventure = adventureOf(session);
  const to = (who: string, spot: Spot) => moveTo(session, who, cellOf(caveOf(session), spot));
  if ('walk' in step) to(...step.walk);
  else if ('jump' in step) to(...step.jump);
  else if ('comes' in step) adventure.shown.push(step.comes);
  else if ('leaves' in step) adventure.gone.push(step.leaves);
}

function next(session: Session): void {
  const stage = session.state(Stage);
  const step = stage.steps.shift();
  stage.waitsFor = null;
  if (step) {
    stage.number++;
    stage.since = now();
    stage.waitsFor = show(session, step, stage.number);
    if (!stage.waitsFor) next(session);
    return;
  }
  const { done } = stage;
  stage.done = null;
  session.push('GC_CAVE_CAMERA_SET', { id: ++stage.number, type: Camera.FOLLOW });
  session.push('GC_CAVE_ROLE_LOCK', { isLock: 0 });
  done?.();
}

/** Returns the message that ends the step, or null if the next one follows at once. */
function show(session: Session, step: Step, id: number): Ended | null {
  const cave = caveOf(session);
  const objOf = (who: string) => numberOf(cave, who);
  if ('talk' in step) {
    const list = step.talk.map(line => lineRecord(session, line));
    session.push('GC_CAVE_TALK_LIST', { id, talkType: IN_DIALOG, list });
    return 'CG_CAVE_TALK_FINISH';
  }
  if ('tell' in step) {
    session.push('GC_CAVE_TALK_LIST', { id, talkType: ACROSS, displayTime: READ, list: [{ content: step.tell }] });
    return 'CG_CAVE_TALK_FINISH';
  }
  if ('pan' in step) {
    const [from, to] = step.pan.map(spot => cellOf(cave, spot));
    const cells = { startCol: from.col, startRow: from.row, endCol: to.col, endRow: to.row };
    session.push('GC_CAVE_CAMERA_SET', { id, type: Camera.PAN, speed: PAN_SPEED, ...cells });
    return 'CG_CAVE_CAMERA_SET_OK';
  }
  if ('look' in step) {
    const { col, row } = step.look === PLAYER ? placeOf(session, PLAYER) : cellOf(cave, step.look);
    const type = step.look === PLAYER ? Camera.SHOW_UNIT : Camera.SHOW_CELL;
    session.push('GC_CAVE_CAMERA_SET', { id, type, startCol: col, startRow: row, endCol: col, endRow: row });
    // Looking at the player has unlocked the map.
    session.push('GC_CAVE_ROLE_LOCK', { isLock: 1 });
    return 'CG_CAVE_CAMERA_SET_OK';
  }
  if ('walk' in step || 'jump' in step) {
    const [who, spot] = 'walk' in step ? step.walk : step.jump;
    const moveType = 'walk' in step ? Move.WALK : Move.JUMP;
    session.push('GC_CAVE_OBJ_MOVE', { id, objID: objOf(who), moveType, ...cellOf(cave, spot), speed: SPEED });
    if (moveType === Move.WALK) return 'CG_CAVE_OBJ_MOVE_OK';
    session.push('GC_CAVE_ROLE_LOCK', { isLock: 1 });
    return 'CG_CAVE_CAMERA_SET_OK';
  }
  if ('act' in step) {
    const [who, action] = step.act;
    session.push('GC_CVAE_ACTICON_PLAY', { id, objID: objOf(who), action });
    return 'CG_CVAE_ACTICON_PLAY_OK';
  }
  if ('effect' in step) {
    const [effectID, spot] = step.effect;
    const { col, row } = cellOf(cave, spot);
    session.push('GC_CAVE_EFFECT_PLAY', {
      id,
      effectID,
      effectType: AT_CELL,
      startCol: col,
      startRow: row,
      endCol: col,
      endRow: row,
    });
    return 'CG_CAVE_EFFECT_PLAY_OK';
  }
  if ('comes' in step) {
    // By the end of the scene he may stand elsewhere.
    const { at } = cave.encounters[step.comes];
    session.push('GC_CAVE_OBJ_ADD', { data: recordOf(session, step.comes, at) });
  } else session.push('GC_CAVE_OBJ_DEL', { id: objOf(step.leaves) });
  return null;
}

const FIGURE = 0;
const VOICE = 1;
const LEFT = 1;
const RIGHT = 2;

function lineRecord(session: Session, [who, content]: Line) {
  if (who === PLAYER) {
    const { name, body } = session.state(Player);
    return { name, bodyType: FIGURE, body: Number(body), position: RIGHT, content };
  }
  const voice = Object.keys(voices).indexOf(who);
  if (voice > 0) return { name: voices[who as 'tale'], bodyType: VOICE, body: voice, position: LEFT, content };
  const speaker = caveOf(session).encounters[who];
  return { name: calledOf(speaker), bodyType: FIGURE, body: speaker.figure, position: LEFT, content };
}

const ended =
  (name: Ended) =>
  (session: Session, { id }: { id: number }): void => {
    const { number, waitsFor } = session.state(Stage);
    if (id === number && name === waitsFor) next(session);
  };

export const answers: Answers = {
  CG_CAVE_CAMERA_SET_OK: ended('CG_CAVE_CAMERA_SET_OK'),
  CG_CAVE_OBJ_MOVE_OK: ended('CG_CAVE_OBJ_MOVE_OK'),
  CG_CVAE_ACTICON_PLAY_OK: ended('CG_CVAE_ACTICON_PLAY_OK'),
  CG_CAVE_EFFECT_PLAY_OK: ended('CG_CAVE_EFFECT_PLAY_OK'),
  CG_CAVE_TALK_FINISH: ended('CG_CAVE_TALK_FINISH'),
};
