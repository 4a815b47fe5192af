/*
 * Plays the hero war against the server, request by request and without panels. `ask` sends one
 * request and returns the answers by name, so a missing name means that the server has refused or
 * had nothing to say. `drawUp` comes before the battles, since a match is answered only with six
 * heroes and a pet. Tests that depend on the day replace `Date` and move it on by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { enter, type Guest } from '../../../test/world';
import { HeroWar } from './server';

const DAY = 86_400_000;
const INGOT = 102;

// Gives back the real clock, also when a test fails half way.
afterEach(() => void vi.useRealTimers());

/** Takes whoever is offered first, until nobody is. */
async function drawUp({ ask }: Guest): Promise<number> {
  // The loop ends with a missing answer, as the server keeps silent when there is nobody to
  // choose. For pets `heros` must come as an empty list, so that `hero` is undefined.
  for (let chosen = 0; ; chosen++) {
    const offer = (await ask('CG_HEROWAR_CHOOSE_HERO_QUERY')).GC_HEROWAR_CHOOSE_HERO_QUERY;
    if (!offer) return chosen;
    const [hero] = offer.heros;
    await ask('CG_HEROWAR_CHOOSE_HERO_DO', hero ? { heroID: hero.id } : { petID: offer.pets[0].petID });
  }
}

const runOf = async ({ ask }: Guest) => (await ask('CG_HEROWAR_WINS_QUERY')).GC_HEROWAR_WINS_QUERY;

test('a run: six heroes and a pet, battles until the eighth win or the third loss, boxes, and a new run for ingots', async () => {
  // Only `Date` is replaced, so timers still run; the day can't change in the middle of the run.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) });
  const guest = await enter('general');
  const { ask, session } = guest;
  expect(await drawUp(guest)).toBe(7);
  let run = await runOf(guest);
  while (run.state === 0) {
    const { GC_HEROWAR_MATCH_ROLE } = await ask('CG_HEROWAR_MATCH_ROLE');
    // Asking again must not bring another opponent: he stays until they have fought.
    expect((await ask('CG_HEROWAR_MATCH_ROLE')).GC_HEROWAR_MATCH_ROLE).toEqual(GC_HEROWAR_MATCH_ROLE);
    const { vestID } = (await ask('CG_HEROWAR_MATCH_DO')).GC_HEROWAR_MATCH_DO;
    const { losCnt } = run;
    run = await runOf(guest);
    const isLost = run.losCnt > losCnt;
    const { data } = (await ask('CG_HEROWAR_COMBAT_REPEAT', { vestID })).GC_COMBAT_FINISH;
    // `param` is the count and its limit: a second loss reads `2|3`, a fifth win `5|8`.
    expect([data.type, data.ret, data.param]).toEqual([52, Number(!isLost), isLost ? `${run.losCnt}|3` : `${run.winCnt}|8`]);
    // Two defeats bring somebody for the bench; the third one ends the run.
    expect(await drawUp(guest)).toBe(Number(isLost && run.state === 0));
  }
  expect(run.winCnt === 8 || run.losCnt === 3).toBe(true);

  const [price] = run.reviveCost;
  const ingots = countOf(session, INGOT);
  // Unopened boxes block a new run. Without a win there are none, so the request would go through
  // and spoil the checks below.
  if (run.winCnt > 0) expect((await ask('CG_HEROWAR_WINS_REVIVE_DO')).GC_HEROWAR_WINS_QUERY).toBeUndefined();
  for (let id = 1; id <= 8; id++) {
    const told = await ask('CG_HEROWAR_BOX_GET', { id });
    expect(told.GC_HEROWAR_BOX_GET?.id).toBe(id <= run.winCnt ? id : undefined);
    expect((await ask('CG_HEROWAR_BOX_GET', { id })).GC_HEROWAR_BOX_GET).toBeUndefined();
  }
  const held = countOf(session, INGOT);
  // Not simply equal, because the eighth box holds ingots too.
  expect(held).toBeGreaterThanOrEqual(ingots);
  const anew = await ask('CG_HEROWAR_WINS_REVIVE_DO');
  expect([anew.GC_HEROWAR_WINS_QUERY.winCnt, anew.GC_HEROWAR_BUZHEN.heros, held - countOf(session, INGOT)]).toEqual([
    0,
    [],
    price.cnt,
  ]);
});

test('the line-up takes heroes of the squad and the bench only, and each of them once', async () => {
  const guest = await enter('new planner');
  const { ask } = guest;
  await drawUp(guest);
  const ids = (await ask('CG_HEROWAR_WINS_QUERY')).GC_HEROWAR_BUZHEN.heros.map(({ id }) => id);
  const order = async (heroIDList: number[]) =>
    (await ask('CG_HEROWAR_CHANGE_BUZHEN', { heroIDList })).GC_HEROWAR_BUZHEN?.heros.map(({ id }) => id);
  expect(await order([...ids].reverse())).toEqual([...ids].reverse());
  // Six entries but only five heroes, as the first is named twice.
  expect(await order([ids[0], ...ids.slice(0, 5)])).toBeUndefined();
  expect(await order([405010, 305001, 105002, 605004, 505011, 204018].map(id => id + 1))).toBeUndefined();
});

test('whoever names a pet beside the hero gets the hero alone', async () => {
  const { ask } = await enter('new recruiter');
  const [{ id }] = (await ask('CG_HEROWAR_CHOOSE_HERO_QUERY')).GC_HEROWAR_CHOOSE_HERO_QUERY.heros;
  const { heros, pets } = (await ask('CG_HEROWAR_CHOOSE_HERO_DO', { heroID: id, petID: 77 })).GC_HEROWAR_BUZHEN;
  expect([heros.map(hero => hero.id), pets]).toEqual([[id], []]);
});

test('each of the three best is honoured once a day', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) });
  const { ask } = await enter('admirer');
  const honour = async (rank: number) => (await ask('CG_HEROWAR_MOBAI', { rank })).GC_HEROWAR_MOBAI?.rank;
  // The second 1 and the 4 stay without an answer: the one is done for today, the other is no
  // place.
  expect([await honour(1), await honour(1), await honour(4), await honour(2), await honour(3)]).toEqual([
    1,
    undefined,
    undefined,
    2,
    3,
  ]);
  const { heros } = (await ask('CG_HEROWAR_HEROS_TOP3')).GC_HEROWAR_HEROS_TOP3;
  expect(heros.map(({ isMoBai }) => isMoBai)).toEqual([1, 1, 1]);
  vi.setSystemTime(Date.now() + DAY);
  expect(await honour(1)).toBe(1);
});

test('at midnight a run that is over gives way to a new one', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) });
  const { ask, session } = await enter('sleepless');
  // Three losses are written straight into the stored state, which spares the battles.
  session.state(HeroWar).losses = 3;
  expect((await ask('CG_HEROWAR_WINS_QUERY')).GC_HEROWAR_WINS_QUERY.state).toBe(1);
  vi.setSystemTime(Date.now() + DAY);
  // Nothing asks for the run here; the heartbeat alone brings it, because the server watches the
  // day.
  expect((await ask('CG_HEART_BEAT')).GC_HEROWAR_WINS_QUERY.state).toBe(0);
});
