/*
 * Runs a meeting from its opening scene to its consequences. `meet` plays the scene, then `deal`
 * either asks the client something or, if nothing is wanted, goes on to `settle`, which hands out
 * the goods and calls `finish`. The adventure's state changes in `finish` itself, while the
 * messages wait in the function it returns until the closing scene is over. From there `leadsTo`
 * can start the next meeting.
 */
import type { Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { heroSimple } from '../../../../server/others';
import { heroOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { adventureOf, caveOf, Finds, isThere, numberOf, recordOf } from '../adventure/server';
import { rewardFor } from '../boxes/server';
import { offer } from '../offers/server';
import { playScene } from '../scenes/server';
import { ALLY_STARS, allyLevel, tellFight } from '../squad/server';

// Whom the player meets, and what comes of it.

const DEW = 6;
const CHICKEN = 1;

export function meet(session: Session, who: string): void {
  const { meets = [] } = caveOf(session).encounters[who];
  playScene(session, meets, () => deal(session, who));
}

/** What he wants of the player, or has for him. */
function deal(session: Session, who: string): void {
  const cave = caveOf(session);
  const { fight, riddle, seeks, rest, helpers, trophies: worth, figure: body } = cave.encounters[who];
  const id = numberOf(cave, who);
  const adventure = adventureOf(session);
  // The first kind that is set wins, so somebody with both a fight and a riddle would just fight.
  if (fight) tellFight(session, who);
  else if (riddle)
    session.push('GC_CAVE_DATI_QUERY', {
      id,
      question: riddle.question,
      body,
      answers: riddle.answers.map((answer, aid) => ({ aid, answer })),
    });
  else if (seeks) {
    const need = [itemRecord(seeks.item, seeks.count)];
    // How many he carries now, 0 if the item is not in the map, sent along with the need.
    const nowCnt = [adventure.items.get(seeks.item) ?? 0];
    session.push('GC_CAVE_FIND_ITEM_QUERY', { id, body, content: seeks.text, need, nowCnt });
  } else if (rest) session.push('GC_CAVE_SURE_TIP', { id, content: rest.text, type: rest.revives ? DEW : CHICKEN });
  else if (helpers) {
    const heros = helpers.map((hero, i) => heroSimple(heroOf(hero), i + 1, allyLevel(cave), ALLY_STARS));
    session.push('GC_CAVE_HELP_HERO_QUERY', { id, heros, listID: [...helpers] });
  } else if (worth) offer(session, who, worth);
  else settle(session, who);
}

/** He is done with somebody: he gets what there is, and the story goes on. */
export function settle(session: Session, who: string): void {
  const { holds = [] } = caveOf(session).encounters[who];
  const { items } = adventureOf(session);
  // Reading the count anew lets an item listed twice add up: from 1, entries of 2 and 3 give 6.
  for (const [item, count] of holds) items.set(item, (items.get(item) ?? 0) + count);
  finish(session, who, [...holds, ...rewardFor(session, who)])();
}

/** Changes the cave at once, and returns what shows it to the player, with what he has found. */
export function finish(session: Session, who: string, found: Pieces = []): () => void {
  const cave = caveOf(session);
  const { ends = [], isGoal, stays, leadsTo } = cave.encounters[who];
  const adventure = adventureOf(session);
  const names = Object.keys(cave.encounters);
  // Taken before `done` and `isWon` change, so that `come` holds just the newcomers: [a, b] before
  // and [b, c] after give [c].
  const before = names.filter(name => isThere(session, name));
  adventure.done.push(who);
  if (isGoal) win(session);
  const come = names.filter(name => isThere(session, name) && !before.includes(name));
  // A scene that is stopped never calls its callback, so the changes above must not wait for it.
  return () =>
    playScene(session, ends, () => {
      if (!stays) session.push('GC_CAVE_OBJ_DEL', { id: numberOf(cave, who) });
      for (const name of come) session.push('GC_CAVE_OBJ_ADD', { data: recordOf(session, name) });
      if (found.length > 0) session.push('GC_CAVE_ITEM_GET_LIST', { list: records(found) });
      if (leadsTo) meet(session, leadsTo);
      celebrate(session);
    });
}

function win(session: Session): void {
  const adventure = adventureOf(session);
  const { passed } = session.state(Finds);
  adventure.isWon = true;
  // A cave won again stays listed once, though `did` is called each time.
  if (!passed.includes(adventure.cave)) passed.push(adventure.cave);
  did(session, 'cave');
}

export function celebrate(session: Session): void {
  const adventure = adventureOf(session);
  // Called after each ending, but once the flag is set, later calls send nothing.
  if (!adventure.isWon || adventure.isCelebrated) return;
  adventure.isCelebrated = true;
  session.push('GC_CAVE_FINISH', {});
}
