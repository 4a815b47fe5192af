/*
 * Answers what the client asks about caves: the list of entrances, entering and leaving, touching
 * an encounter, and the reply to what that encounter wants. The adventure kept in the session is
 * the shared state; its `cave` is 0 when none is under way. A visit runs from `CG_CAVE_COPY_ENTER`
 * over `CG_CAVE_DATAS` to `CG_CAVE_ENTER_OK`, and then from one touch to the next. A touch leads
 * to `meet`, and the handler for the reply checks it and calls `settle`. Battles go through
 * `fight`, whose outcome waits in `Fighting` until `CG_CAVE_REENTER`.
 */
import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { records } from '../../../server/bag';
import type { Fight } from '../../../server/battle';
import { did } from '../../../server/deeds';
import { heroSimple } from '../../../server/others';
import { heroOf } from '../../../server/world';
import { SEPARATOR } from '../../net/separators';
import { caveNews } from '../campaign/server';
import { cardOf } from '../hero/share/server';
import { sidesOf } from '../lineup/server';
import {
  adventureOf,
  begin,
  caveOf,
  FIRST_MAP,
  Finds,
  isOpen,
  isThere,
  moveTo,
  nameOf,
  PLAYER,
  placeOf,
  recordOf,
  storyOf,
} from './adventure/server';
import { boxOf, boxRecords, hasAll, rewardFor, rewardOf, tellBoxes } from './boxes/server';
import { celebrate, finish, meet, settle } from './encounters/server';
import { tellOffer, trophyRecord } from './offers/server';
import { isPlaying, playScene, stopScene } from './scenes/server';
import { ALLY_STARS, allyLevel, BATTLE, canFight, fighters, foesOf, heal, lifeOf, tellSquad, withTrophies } from './squad/server';
import { stories } from './stories';
import type { Cave, Encounter } from './stories/story';
import { trophies } from './trophies';

const DOORS = 8055;
const CAMPAIGN = 54;
const CAVE = 5020;

// The states of a cave.
const LOCKED = 0;
const OPEN = 1;
const PASSED = 2;

// The entrances.

const stateOf = (session: Session, number: number) =>
  isOpen(session, number) ? (session.state(Finds).passed.includes(number) ? PASSED : OPEN) : LOCKED;

/**
 * The stage follows the text after a separator, as the value for its placeholder.
 */
const condition = ({ stage }: Cave) => ['征战通过第{1}关后开启', stage].join(SEPARATOR);

/** The cave that he has left on the way. One that is won keeps him from nothing. */
function underWay(session: Session): number {
  const { cave, isWon } = adventureOf(session);
  return isWon ? 0 : cave;
}

function tellDoors(session: Session): void {
  const list = stories.map((cave, i) => {
    const state = stateOf(session, i + 1);
    // A locked cave shows what opens it in place of its description.
    return { copyID: i + 1, name: cave.name, bg: i + 1, state, desc: state === LOCKED ? condition(cave) : cave.desc };
  });
  session.push('GC_CAVE_COPY_LIST', { list, playCopy: underWay(session) });
}

// Until the first cave is open, the news is a text with the stage it needs. After that it is a
// flag: 1 as long as some open cave has not been entered, otherwise 0.
caveNews.of = session => {
  if (!isOpen(session, 1)) return { caveOpenTip: ['第{1}关后开启', stories[0].stage].join(SEPARATOR) };
  const { visited } = session.state(Finds);
  return { caveHasNew: Number(stories.some((_, i) => isOpen(session, i + 1) && !visited.includes(i + 1))) };
};

/**
 * The cave is marked as visited once, which takes it out of the news. The client then asks for the
 * data with the same map number, and `CG_CAVE_DATAS` refuses any other.
 */
function enter(session: Session, number: number): void {
  const { visited } = session.state(Finds);
  if (!visited.includes(number)) visited.push(number);
  stopScene(session);
  session.push('GC_CAVE_ENTER', { mapID: FIRST_MAP + number - 1 });
  tellBoxes(session);
}

/** The enemy whose result alone the player wants to see, and what follows when he is back in the cave. */
class Fighting {
  /**
   * The number of an encounter, or 0 for none. Encounters count from 1, so 0 matches none of them.
   */
  quick = 0;
  /**
   * Set when a battle ends and used up on the return to the cave. It stays null after a defeat.
   */
  next: (() => void) | null = null;
}

const fight: Fight = {
  refuses(session) {
    // Outside a cave nothing is refused here; there `foes` gives an empty list.
    const isTired = adventureOf(session).cave > 0 && !canFight(session);
    if (isTired) announce(session, '武将皆已倒下，待明日伤愈，或结束冒险从头再来');
    return isTired;
  },
  // The number comes from the client, so it has to belong to an encounter that is there and has a
  // fight. Otherwise there are no enemies.
  foes(session, param) {
    if (adventureOf(session).cave === 0) return [];
    const cave = caveOf(session);
    const who = nameOf(cave, Number(param));
    return who && cave.encounters[who].fight && isThere(session, who) ? [foesOf(cave, who)] : [];
  },
  own(session) {
    const [{ role, pet }] = sidesOf(session, BATTLE);
    const own = fighters(session).map(({ key, fighter }) => {
      // Trophies come first, as life is a share of the raised maximum: 1000 hp with 10 percent
      // more and half its life gives 550. Rounding up leaves at least 1 hp to whoever still has
      // life.
      const stronger = withTrophies(session, fighter);
      return { ...stronger, hpNow: Math.ceil(stronger.hp * lifeOf(session, key)) };
    });
    return [{ role, pet, fighters: own }];
  },
  isSkipped(session, param) {
    const state = session.state(Fighting);
    const isQuick = state.quick === Number(param);
    // The wish holds for one battle. It is cleared even if the number doesn't match, so it can't
    // skip a later one.
    state.quick = 0;
    return isQuick;
  },

  ended(session, [{ won, left }], param) {
    const adventure = adventureOf(session);
    const who = nameOf(caveOf(session), Number(param))!;
    // The list is made before any life changes, so it names the same fighters in the same places
    // as `own` did. Life is kept as a share: 300 of 1200 hp is stored as 0.25, and whoever isn't
    // among the survivors gets 0.
    for (const { key, fighter } of fighters(session)) {
      const survivor = left.find(({ pos }) => pos === fighter.pos);
      adventure.life.set(key, survivor ? (survivor.hpNow ?? 0) / survivor.hp : 0);
    }
    if (won) did(session, 'caveFight');
    const reward = won ? rewardFor(session, who) : [];
    // The player sees what becomes of the enemy when he is back.
    session.state(Fighting).next = won ? finish(session, who) : null;
    return { items: records(reward), panelIDs: [CAVE], param };
  },
};
export const fights: Feature['fights'] = { [BATTLE]: fight };

// What the client asks.

/** The name of the encounter with this number; null if it isn't there, or has nothing of this kind. */
function partner(session: Session, id: number, kind: keyof Encounter): string | null {
  // While a scene plays, replies to encounters are ignored. Whether the encounter is done already
  // isn't looked at here; handlers that depend on it ask `done` themselves.
  if (adventureOf(session).cave === 0 || isPlaying(session)) return null;
  const cave = caveOf(session);
  const who = nameOf(cave, id);
  return who && cave.encounters[who][kind] && isThere(session, who) ? who : null;
}

export const deeds: Feature['deeds'] = { cave: ['通关经典战役{1}次', DOORS], caveFight: ['在经典战役中获胜{1}次', DOORS] };
export const path: Feature['path'] = [[27, 'caveFight', 1, '重走经典战役，胜他一阵']];

export const helps: Feature['helps'] = {
  198: () => [
    '战利品可使部分或全体武将变强，直到本次冒险结束。',
    '沿途拾得的物品只在本次冒险中有用，或许有人正在寻找。',
    '武将的伤势会带入下一场战斗，次日零点痊愈。',
  ],
};

export const answers: Answers = {
  CG_CAVE_COPY_LIST: tellDoors,

  CG_CAVE_COPY_DETAIL(session, { copyID }) {
    const cave = storyOf(copyID);
    if (!cave || !isOpen(session, copyID)) return;
    session.push('GC_CAVE_COPY_DETAIL', {
      copyID,
      name: cave.name,
      bg: copyID,
      desc: cave.desc,
      list: boxRecords(session, copyID),
    });
  },

  CG_CAVE_COPY_BOX_SHOW(session, { copyID, boxType }) {
    const cave = storyOf(copyID);
    if (!cave) return;
    // The rewards of one encounter are taken together, so all its items carry the same mark.
    const taken = session.state(Finds).of(copyID);
    const list = boxOf(cave, boxType).flatMap(who =>
      records(rewardOf(cave, who)).map(item => ({ item, isGet: Number(taken.includes(who)) })),
    );
    session.push('GC_CAVE_COPY_BOX_SHOW', { list });
  },

  CG_CAVE_COPY_ENTER(session, { copyID }) {
    if (!storyOf(copyID) || !isOpen(session, copyID)) return;
    const other = underWay(session);
    // Another cave under way is not given up without asking. The client gets the question, and
    // only `CG_CAVE_COPY_RESET` clears the adventure.
    if (other && other !== copyID) {
      const tip = ['“{1}”的冒险尚未结束。先结束它吗？关卡内敌人和进度都将会重置，奖励不会重置。', storyOf(other).name];
      session.push('GC_CAVE_COPY_RESET_TIP', { tip: tip.join(SEPARATOR) });
      return;
    }
    const { cave, isWon } = adventureOf(session);
    // Going back into the same cave continues it, even after the victory, as long as rewards are
    // left. It starts anew for another cave, or when this one is won and has nothing left to give.
    if (cave !== copyID || (isWon && hasAll(session, copyID))) begin(session, copyID);
    enter(session, copyID);
  },

  CG_CAVE_COPY_RESET(session) {
    stopScene(session);
    // Number 0 stands for no cave, which is what the handlers test for.
    begin(session, 0);
    tellDoors(session);
  },

  CG_CAVE_DATAS(session, { mapID }) {
    const { cave: number, way: bornWay } = adventureOf(session);
    if (number === 0 || mapID !== FIRST_MAP + number - 1) return;
    // The client builds the map from scratch, so a scene still running and the outcome of a battle
    // still waiting are dropped. `CG_CAVE_ENTER_OK` then calls `tellOffer` and `celebrate` on its
    // own.
    stopScene(session);
    session.state(Fighting).next = null;
    const { col: bornCol, row: bornRow } = placeOf(session, PLAYER);
    const there = Object.keys(caveOf(session).encounters).filter(who => isThere(session, who));
    session.push('GC_CAVE_DATAS', {
      mapID,
      mapBinID: mapID,
      bornCol,
      bornRow,
      bornWay,
      objList: there.map(who => recordOf(session, who)),
      isFirst: 1,
      isLast: 1,
    });
  },

  CG_CAVE_ENTER_OK(session) {
    const adventure = adventureOf(session);
    if (adventure.cave === 0) return;
    // The player has no stored place until this point, so the opening plays once per adventure. On
    // a return the scene is empty, and the same callback follows.
    const isNew = !adventure.places.has(PLAYER);
    if (isNew) moveTo(session, PLAYER, placeOf(session, PLAYER));
    playScene(session, isNew ? caveOf(session).opening : [], () => {
      tellOffer(session);
      celebrate(session);
    });
  },

  /** After a battle. */
  CG_CAVE_REENTER(session) {
    const state = session.state(Fighting);
    const { next } = state;
    // Cleared before the call, so a repeated message can't carry out the same outcome twice.
    state.next = null;
    next?.();
  },

  CG_CAVE_LEAVE(session, { mapID }) {
    // Only the scene ends. The adventure stays, so entering again goes on from here.
    stopScene(session);
    session.push('GC_CAVE_LEAVE', { mapID, panelID: CAMPAIGN });
  },

  CG_CAVE_OBJ_TOUCH(session, { id, col, row, way }) {
    const adventure = adventureOf(session);
    // In a scene people walk by themselves.
    if (adventure.cave === 0 || isPlaying(session)) return;
    const who = nameOf(caveOf(session), id);
    if (!who || !isThere(session, who)) return;
    // The new place is stored before `meet`, so what follows starts from where he has walked to.
    moveTo(session, PLAYER, { col, row });
    adventure.way = way < 0 ? -1 : 1;
    if (!adventure.done.includes(who)) meet(session, who);
    // Whoever stays says the same again.
    else playScene(session, caveOf(session).encounters[who].meets ?? [], () => {});
  },

  CG_CAVE_HERO_LIST: tellSquad,

  CG_CAVE_BATTLE_QUICK(session, { id, isQuick }) {
    // Sent ahead of the battle; `isSkipped` compares this number with that of the battle.
    session.state(Fighting).quick = isQuick ? id : 0;
  },

  CG_CAVE_DATI(session, { id, aid }) {
    const who = partner(session, id, 'riddle');
    if (!who || adventureOf(session).done.includes(who)) return;
    const { right, wrong } = caveOf(session).encounters[who].riddle!;
    // A wrong answer costs nothing: the encounter gives its hint and stays open for another try.
    if (aid === right) settle(session, who);
    else playScene(session, [{ talk: [[who, wrong]] }], () => {});
  },

  CG_CAVE_FIND_ITEM_GET(session, { id }) {
    const who = partner(session, id, 'seeks');
    if (!who) return;
    const { item, count } = caveOf(session).encounters[who].seeks!;
    const { items, done } = adventureOf(session);
    const held = items.get(item) ?? 0;
    if (held < count || done.includes(who)) return;
    // An item that is used up is removed rather than kept with a count of 0. If 2 are wanted, 3
    // leave 1, and 2 leave no entry.
    if (held > count) items.set(item, held - count);
    else items.delete(item);
    settle(session, who);
  },

  CG_CAVE_SURE_SET(session, { id }) {
    const who = partner(session, id, 'rest');
    if (!who) return;
    // Healing comes before `settle`. Without `revives` in the story, the fallen stay down.
    heal(session, caveOf(session).encounters[who].rest!.revives ?? false);
    settle(session, who);
  },

  CG_CAVE_HELP_HERO_CHECK(session, { id }) {
    const { cave } = adventureOf(session);
    if (cave === 0 || !heroOf(id)) return;
    // Shows the helper with the level and stars he would have on joining, as
    // `CG_CAVE_HELP_HERO_DO` uses the same two values.
    const { heroDynamic, heroStatic } = cardOf(heroSimple(heroOf(id), 1, allyLevel(storyOf(cave)), ALLY_STARS));
    session.push('GC_CAVE_HELP_HERO_CHECK', { data: heroDynamic, staticData: heroStatic });
  },

  CG_CAVE_HELP_HERO_DO(session, { id, index }) {
    const who = partner(session, id, 'helpers');
    const cave = caveOf(session);
    // The index counts from 1. One outside the list finds no hero, and nothing happens.
    const hero = who && cave.encounters[who].helpers![index - 1];
    if (!hero) return;
    // Allies are added at the end, because their position gives the key under which their life is
    // kept.
    adventureOf(session).allies.push({ id: hero, lv: allyLevel(cave), star: ALLY_STARS });
    announce(session, ['{1}加入了队伍', heroOf(hero).name].join(SEPARATOR));
    tellSquad(session);
    settle(session, who);
  },

  CG_CAVE_BUFFER_SELECT(session, { bufferID }) {
    const adventure = adventureOf(session);
    // Only a trophy from the current offer is accepted. The offer is emptied afterwards, so one
    // choice uses it up.
    if (!adventure.offered.includes(bufferID)) return;
    const who = adventure.offeredBy;
    adventure.trophies.push(bufferID);
    adventure.offered = [];
    session.push('GC_CAVE_BUFFER_SELECT', { buffer: trophyRecord(trophies[bufferID - 1]) });
    settle(session, who);
  },

  CG_CAVE_BUFFER_LIST(session) {
    session.push('GC_CAVE_BUFFER_LIST', { list: adventureOf(session).trophies.map(id => trophyRecord(trophies[id - 1])) });
  },

  CG_CAVE_ITEM_LIST(session) {
    session.push('GC_CAVE_ITEM_LIST', { list: records([...adventureOf(session).items]) });
  },
};
