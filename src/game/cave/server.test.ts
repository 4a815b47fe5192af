/*
 * Plays the caves as a client would, over the same messages, and checks that they can be finished
 * and won. The first test enters a cave, plays its opening and then goes from one encounter to the
 * next: `explore` picks somebody within reach, `watch` acknowledges the steps of the scene that
 * follows, and `answer` does what he asks. The map `seen` is shared by these helpers, so it has to
 * be filled from the cave's object list before the first scene runs. The other two tests look at
 * the order of scenes and at the strength of the enemies.
 */
import { expect, test, vi } from 'vitest';
import { fight, type Side } from '../../../server/battle';
import { Roster } from '../../../server/roster';
import { heroFighter } from '../../../server/sides';
import { heroOf } from '../../../server/world';
import { enter, type Guest, type Told } from '../../../test/world';
import { Campaign, fights as march } from '../campaign/server';
import type { Cell } from '../isometric/Grid';
import { parseMap } from '../isometric/mapSource';
import { PathFinder } from '../isometric/PathFinder';
import { adventureOf, begin, caveOf, isThere, nameOf, placeOf } from './adventure/server';
import { playScene } from './scenes/server';
import { fights } from './server';
import { stories } from './stories';

// A cave is played from its opening to its last reward within one test, and the test of strength
// repeats its battles with 20 seeds at rising levels.
vi.setConfig({ testTimeout: 60_000 });

const BATTLE = 64;

/** Where everybody stands in the eyes of the client, by his number. */
let seen = new Map<number, Cell>();

/**
 * Built anew at each call, because finished encounters may leave and others may turn up.
 * Encounters with a figure or a thing block their cell; those with neither can be stepped on.
 */
function pathsOf(session: Guest['session']): PathFinder {
  const { map, encounters } = caveOf(session);
  const { cols, rows, cells } = parseMap(map);
  const paths = new PathFinder(
    cols,
    rows,
    cells.map(({ isWalkable }) => isWalkable),
  );
  for (const who of Object.keys(encounters)) {
    const { figure, thing } = encounters[who];
    if ((figure || thing) && isThere(session, who)) paths.setBlocked(placeOf(session, who), true);
  }
  return paths;
}

/** A client never answers a walk for which there is no way. */
function follow({ session }: Guest, { GC_CAVE_OBJ_ADD: added, GC_CAVE_OBJ_MOVE: move }: Told): void {
  // New people are noted before the walk is looked at, so somebody who appears and walks within
  // the same answer already has a cell to start from.
  if (added) seen.set(added.data.id, added.data);
  if (!move) return;
  const to = { col: move.col, row: move.row };
  const paths = pathsOf(session);
  // `pathsOf` blocks the cell of whoever stands at the goal, perhaps the walker himself, so the
  // goal is opened again before the search.
  paths.setBlocked(to, false);
  // Only moves of type 1 need a way. Without one `end` is undefined and the check fails; other
  // moves count as having arrived.
  const end = move.moveType === 1 ? paths.find(seen.get(move.objID)!, to)?.at(-1) : to;
  expect(end, `${nameOf(caveOf(session), move.objID)} walks to ${to.col}, ${to.row}`).toEqual(to);
  seen.set(move.objID, to);
}

/** Says that a step has ended, as a client would, until the scene is over. */
async function watch(guest: Guest, told: Told): Promise<Told> {
  const { ask } = guest;
  // Gathers the messages of all rounds, so that a question asked in the middle of a scene still
  // reaches the caller. If a message comes twice, the later one replaces the earlier.
  const all = { ...told };
  for (let last = told; ; Object.assign(all, last)) {
    const { GC_CAVE_TALK_LIST: talk, GC_CAVE_OBJ_MOVE: move, GC_CVAE_ACTICON_PLAY: action, GC_CAVE_EFFECT_PLAY: effect } = last;
    const camera = last.GC_CAVE_CAMERA_SET;
    follow(guest, last);
    if (talk) last = await ask('CG_CAVE_TALK_FINISH', { id: talk.id });
    else if (move) last = await ask(move.moveType === 1 ? 'CG_CAVE_OBJ_MOVE_OK' : 'CG_CAVE_CAMERA_SET_OK', { id: move.id });
    else if (action) last = await ask('CG_CVAE_ACTICON_PLAY_OK', { id: action.id });
    else if (effect) last = await ask('CG_CAVE_EFFECT_PLAY_OK', { id: effect.id });
    else if (camera && camera.type !== 1) last = await ask('CG_CAVE_CAMERA_SET_OK', { id: camera.id });
    else return all;
  }
}

/** Nobody stands in a wall, or where somebody else does. */
function checkPlaces({ session }: Guest, number: number): void {
  // Caves are numbered from 1, while `stories` counts from 0.
  const cave = stories[number - 1];
  const { cells } = parseMap(cave.map);
  const there = Object.keys(cave.encounters).filter(who => isThere(session, who));
  // Holds the cells met so far, with the player first, so an encounter on his cell fails just like
  // two encounters on one.
  const taken = new Map<string, string>();
  for (const who of ['player', ...there]) {
    const { col, row } = placeOf(session, who);
    const cell = cells.find(cell => cell.col === col && cell.row === row);
    expect(cell?.isWalkable, `${cave.name}: ${who} at ${col}, ${row}`).toBe(true);
    expect(taken.get(`${col}, ${row}`), `${cave.name}: stands with ${who} at ${col}, ${row}`).toBeUndefined();
    taken.set(`${col}, ${row}`, who);
  }
}

/** Walks up to everybody who is there, and does what he asks, until nobody is left. */
async function explore(guest: Guest, number: number): Promise<void> {
  const { ask, session } = guest;
  const cave = stories[number - 1];
  // Asked again before each round, as one finished encounter can bring in another that wasn't
  // there before.
  const open = () => {
    const { done } = adventureOf(session);
    return Object.keys(cave.encounters).filter(who => isThere(session, who) && !done.includes(who));
  };
  // The limit of 100 rounds ends the walk if somebody can't be finished; the check after the loop
  // then names him.
  for (let i = 0; i < 100 && open().length > 0; i++) {
    const paths = pathsOf(session);
    const here = placeOf(session, 'player');
    const ways = open().flatMap(who => {
      const to = placeOf(session, who);
      const path = paths.find(here, to);
      // An empty path has no last cell, so the player stays where he is.
      const end = path?.at(-1) ?? here;
      const { figure, thing } = cave.encounters[who];
      // A figure or thing blocks its own cell, so ending next to it is enough. Diagonals don't
      // count: from 3, 4 to 4, 5 the distance is 2.
      const reach = figure || thing ? 1 : 0;
      const isNear = path !== null && Math.abs(end.col - to.col) + Math.abs(end.row - to.row) <= reach;
      return isNear ? [{ who, end }] : [];
    });
    if (ways.length === 0) break;
    // Takes turns among those in reach, so that somebody who still waits for an item doesn't hold
    // up the rest. With three ways, round 4 takes index 1 and round 5 index 2.
    const { who, end } = ways[i % ways.length];
    // The number of an encounter is its position in the story, counted from 1.
    const id = Object.keys(cave.encounters).indexOf(who) + 1;
    const told = await watch(guest, await ask('CG_CAVE_OBJ_TOUCH', { id, ...end, way: 1 }));
    await answer(guest, told, number);
    checkPlaces(guest, number);
  }
  expect(open(), `${cave.name}: nobody can reach them`).toEqual([]);
}

/**
 * Handles at most one request per call. A won fight calls it again, because the request that
 * follows, such as a choice of trophies, only comes after the return to the cave.
 */
async function answer(guest: Guest, told: Told, number: number): Promise<void> {
  const { ask, session } = guest;
  const { GC_CAVE_MONSTER_LIST: fight, GC_CAVE_DATI_QUERY: riddle, GC_CAVE_FIND_ITEM_QUERY: wish } = told;
  const { GC_CAVE_SURE_TIP: rest, GC_CAVE_HELP_HERO_QUERY: help, GC_CAVE_BUFFER_SELECT_LIST: trophies } = told;
  if (fight) {
    // Without an entry a hero has full life, so wounds from earlier fights can't decide this one.
    adventureOf(session).life.clear();
    const fought = await ask('CG_COMBAT_BEGIN', { combatType: BATTLE, param: String(fight.id) });
    expect(fought.GC_COMBAT_FINISH.data.ret, nameOf(stories[number - 1], fight.id)).toBe(1);
    const back = await watch(guest, await ask('CG_CAVE_REENTER', { mapID: 1000 + number }));
    await answer(guest, back, number);
  } else if (riddle) {
    const { right } = stories[number - 1].encounters[nameOf(stories[number - 1], riddle.id)!].riddle!;
    await watch(guest, await ask('CG_CAVE_DATI', { id: riddle.id, aid: right }));
  } else if (wish) {
    // With too few items nothing is sent. He stays open, and a later round asks him again when
    // more has been found.
    if (wish.nowCnt[0] >= wish.need[0].cnt) await watch(guest, await ask('CG_CAVE_FIND_ITEM_GET', { id: wish.id }));
  } else if (rest) await watch(guest, await ask('CG_CAVE_SURE_SET', { id: rest.id, isSure: 1 }));
  else if (help) await watch(guest, await ask('CG_CAVE_HELP_HERO_DO', { id: help.id, index: 1 }));
  else if (trophies)
    await watch(guest, await ask('CG_CAVE_BUFFER_SELECT', { id: trophies.id, bufferID: trophies.list[0].bufferID }));
}

test.each(stories.map(({ name }, i) => [name, i + 1] as const))(
  '%s: everybody can be reached, and all rewards taken',
  async (_, copyID) => {
    const guest = await enter(`explorer ${copyID}`);
    const { ask, session } = guest;
    // The stage is far beyond what the caves ask for, and level 400 keeps the fights from being
    // the obstacle: this test is about ways and rewards.
    session.state(Campaign).stage = 999;
    for (const hero of session.state(Roster).heroes.values()) hero.lv = 400;
    const entered = await ask('CG_CAVE_COPY_ENTER', { copyID });
    const { mapID } = entered.GC_CAVE_ENTER;
    const { objList, ...born } = (await ask('CG_CAVE_DATAS', { mapID })).GC_CAVE_DATAS;
    // Has to happen before `CG_CAVE_ENTER_OK`, whose opening scene may already make people walk.
    seen = new Map(objList.map(object => [object.id, object]));
    expect(seen.size).toBeGreaterThan(3);
    expect({ col: born.bornCol, row: born.bornRow }).toEqual(placeOf(session, 'player'));
    await watch(guest, await ask('CG_CAVE_ENTER_OK', { mapID }));
    checkPlaces(guest, copyID);
    await explore(guest, copyID);
    const { list } = (await ask('CG_CAVE_COPY_DETAIL', { copyID })).GC_CAVE_COPY_DETAIL;
    for (const { nowCnt, maxCnt } of list) expect(nowCnt).toBe(maxCnt);
    expect(guest.names).toContain('GC_CAVE_FINISH');
  },
);

test('two scenes at once follow one another, and each is finished', async () => {
  const { ask, session } = await enter('hasty explorer');
  begin(session, 1);
  const finished: string[] = [];
  for (const tell of ['first', 'second']) playScene(session, [{ tell }], () => finished.push(tell));
  // Both scenes were started before any answer. Ending the first talk calls neither callback;
  // ending the second calls both, in the order in which the scenes were started.
  await ask('CG_CAVE_TALK_FINISH', { id: 1 });
  expect(finished).toEqual([]);
  await ask('CG_CAVE_TALK_FINISH', { id: 2 });
  expect(finished).toEqual(['first', 'second']);
});

/** Six heroes whom everybody has soon, shieldmen in front. */
const plain = [402022, 202021, 302021, 302022, 303023, 102022].map(heroOf);
const teamOf = (lv: number): Side => ({ role: {}, fighters: plain.map((hero, i) => heroFighter(hero, i + 1, lv, 1)) });

/** How often they beat all of them in a row, as wounds stay. */
function winsOf(lv: number, foes: readonly Side[]): number {
  const isWon = (seed: number) => {
    let own = teamOf(lv);
    // Stops at the first defeat. The survivors go into the next battle as they are left, so the
    // fallen are missing there.
    return foes.every(foe => {
      const { won, left } = fight(own, foe, seed * 31, foe.fighters.length > 1 ? 15 : 5);
      own = { ...own, fighters: left };
      return won;
    });
  };
  return SEEDS.filter(isWon).length;
}
const SEEDS = Array.from({ length: 20 }, (_, i) => i + 1);

test('whoever has just come to a cave can win it', async () => {
  const { session } = await enter('new explorer');
  const campaign = session.state(Campaign);
  campaign.step = 6;
  for (const [i, { name, stage, encounters }] of stories.entries()) {
    // The enemies of the five campaign stages up to the cave's own: for stage 45 these are 41 to
    // 45. `foes` reads the stage from the session, so it is set before each call.
    const before = [1, 2, 3, 4, 5].map(step => {
      campaign.stage = stage - 5 + step;
      return march![1].foes(session, '')[0];
    });
    let lv = 1;
    // Finds the level at which each of these stages is won with at least 10 of the 20 seeds.
    // Rounding up makes sure that the level grows: 1 becomes 2, and 20 becomes 21.
    while (before.some(foe => winsOf(lv, [foe]) < SEEDS.length / 2)) lv = Math.ceil(lv * 1.05);

    const names = Object.keys(encounters);
    const rankOf = (who: string) => encounters[who].fight?.rank ?? 0;
    // An encounter without a fight has rank 0 and drops out; the others come in rising rank, the
    // leader last.
    const foes = names
      .filter(rankOf)
      .sort((a, b) => rankOf(a) - rankOf(b))
      .flatMap(who => {
        // Everybody else counts as done, so enemies who appear only after others are there too;
        // otherwise `foes` would give an empty list.
        const done = names.filter(other => other !== who);
        Object.assign(adventureOf(session), { cave: i + 1, shown: names, done });
        return fights![BATTLE].foes(session, String(names.indexOf(who) + 1));
      });
    expect(winsOf(lv, foes), `${name}, at level ${lv}`).toBeGreaterThan(SEEDS.length / 2);
  }
});
