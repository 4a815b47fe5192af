import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { give, records } from '../../../server/bag';
import type { Fight } from '../../../server/battle';
import { did } from '../../../server/deeds';
import { heroSimple } from '../../../server/others';
import { oneOf } from '../../../server/random';
import { heroOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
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
  levelOf,
  moveTo,
  nameOf,
  numberOf,
  PLAYER,
  placeOf,
  recordOf,
  storyOf,
} from './adventure/server';
import { isPlaying, playScene, stopScene } from './scenes/server';
import {
  ALLY_STARS,
  allyLevel,
  BATTLE,
  canFight,
  fighters,
  foesOf,
  heal,
  lifeOf,
  tellFight,
  tellSquad,
  withTrophies,
} from './squad/server';
import { stories } from './stories';
import { type Cave, type Encounter, Rank } from './stories/story';
import { type Trophy, trophies, words } from './trophies';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN, ITEM_JUXIANQI } = ItemDefine;
const DOORS = 8055;
const CAMPAIGN = 54;
const CAVE = 5020;
const TO_CHOOSE = 3;
const DEW = 6;
const CHICKEN = 1;

// The states of a cave.
const LOCKED = 0;
const OPEN = 1;
const PASSED = 2;

// Rewards. Each is given once, however often the player comes.

const isRewarded = ({ fight, riddle, seeks, isTreasure }: Encounter) => Boolean(fight || riddle || seeks || isTreasure);

function rewardOf(cave: Cave, who: string): Pieces {
  const { fight, seeks, isTreasure } = cave.encounters[who];
  const silver = 100 * Math.round(levelOf(cave) * (fight?.rank ?? 1) * 3);
  const number = numberOf(cave, who);
  if (fight?.rank === Rank.LEADER)
    return [
      [ITEM_ZUANSHI, 100],
      [ITEM_ZHAOJINLIN, 3],
    ];
  if (fight?.rank === Rank.ELITE) return [[number % 2 ? ITEM_JINJIEGUO : ITEM_JUXIANQI, 2 + Math.ceil(cave.stage / 30)]];
  if (isTreasure) return [[ITEM_ZUANSHI, 40]];
  return seeks ? [[ITEM_ZHAOJINLIN, 1]] : [[ITEM_GOLD, silver]];
}

/** The first box is filled by fights, the second one by everything else. */
const boxOf = (cave: Cave, box: number): string[] =>
  Object.keys(cave.encounters).filter(who => {
    const encounter = cave.encounters[who];
    return isRewarded(encounter) && (box === 1) === (encounter.fight !== undefined);
  });

const boxRecords = (session: Session, number: number) =>
  [1, 2].map(box => {
    const names = boxOf(storyOf(number), box);
    const taken = session.state(Finds).of(number);
    return { nowCnt: names.filter(who => taken.includes(who)).length, maxCnt: names.length };
  });

/** Gives what the player has not had before, and returns it. */
function rewardFor(session: Session, who: string): Pieces {
  const { cave: number } = adventureOf(session);
  const finds = session.state(Finds);
  if (!isRewarded(storyOf(number).encounters[who]) || finds.of(number).includes(who)) return [];
  finds.taken.set(number, [...finds.of(number), who]);
  const reward = rewardOf(storyOf(number), who);
  give(session, reward);
  tellBoxes(session);
  return reward;
}

const hasAll = (session: Session, number: number) => boxRecords(session, number).every(({ nowCnt, maxCnt }) => nowCnt === maxCnt);

function tellBoxes(session: Session): void {
  const { cave: copyID } = adventureOf(session);
  session.push('GC_CAVE_COPY_INFO', { copyID, mapName: storyOf(copyID).name, list: boxRecords(session, copyID) });
}

// The entrances.

const stateOf = (session: Session, number: number) =>
  isOpen(session, number) ? (session.state(Finds).passed.includes(number) ? PASSED : OPEN) : LOCKED;

const condition = ({ stage }: Cave) => ['征战通过第{1}关后开启', stage].join(SEPARATOR);

/** The cave that he has left on the way. One that is won keeps him from nothing. */
function underWay(session: Session): number {
  const { cave, isWon } = adventureOf(session);
  return isWon ? 0 : cave;
}

function tellDoors(session: Session): void {
  const list = stories.map((cave, i) => {
    const state = stateOf(session, i + 1);
    return { copyID: i + 1, name: cave.name, bg: i + 1, state, desc: state === LOCKED ? condition(cave) : cave.desc };
  });
  session.push('GC_CAVE_COPY_LIST', { list, playCopy: underWay(session) });
}

caveNews.of = session => {
  if (!isOpen(session, 1)) return { caveOpenTip: ['第{1}关后开启', stories[0].stage].join(SEPARATOR) };
  const { visited } = session.state(Finds);
  return { caveHasNew: Number(stories.some((_, i) => isOpen(session, i + 1) && !visited.includes(i + 1))) };
};

function enter(session: Session, number: number): void {
  const { visited } = session.state(Finds);
  if (!visited.includes(number)) visited.push(number);
  stopScene(session);
  session.push('GC_CAVE_ENTER', { mapID: FIRST_MAP + number - 1 });
  tellBoxes(session);
}

/** The enemy whose result alone the player wants to see, and what follows when he is back in the cave. */
class Fighting {
  quick = 0;
  next: (() => void) | null = null;
}

const fight: Fight = {
  refuses(session) {
    const isTired = adventureOf(session).cave > 0 && !canFight(session);
    if (isTired) announce(session, '武将皆已倒下，待明日伤愈，或结束冒险从头再来');
    return isTired;
  },
  foes(session, param) {
    if (adventureOf(session).cave === 0) return [];
    const cave = caveOf(session);
    const who = nameOf(cave, Number(param));
    return who && cave.encounters[who].fight && isThere(session, who) ? [foesOf(cave, who)] : [];
  },
  own(session) {
    const [{ role, pet }] = sidesOf(session, BATTLE);
    const own = fighters(session).map(({ key, fighter }) => {
      const stronger = withTrophies(session, fighter);
      return { ...stronger, hpNow: Math.ceil(stronger.hp * lifeOf(session, key)) };
    });
    return [{ role, pet, fighters: own }];
  },
  isSkipped(session, param) {
    const state = session.state(Fighting);
    const isQuick = state.quick === Number(param);
    state.quick = 0;
    return isQuick;
  },

  ended(session, [{ won, left }], param) {
    const adventure = adventureOf(session);
    const who = nameOf(caveOf(session), Number(param))!;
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

// Encounters.

function meet(session: Session, who: string): void {
  const { meets = [] } = caveOf(session).encounters[who];
  playScene(session, meets, () => deal(session, who));
}

/** What he wants of the player, or has for him. */
function deal(session: Session, who: string): void {
  const cave = caveOf(session);
  const { fight, riddle, seeks, rest, helpers, trophies: worth, figure: body } = cave.encounters[who];
  const id = numberOf(cave, who);
  const adventure = adventureOf(session);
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
function settle(session: Session, who: string): void {
  const { holds = [] } = caveOf(session).encounters[who];
  const { items } = adventureOf(session);
  for (const [item, count] of holds) items.set(item, (items.get(item) ?? 0) + count);
  finish(session, who, [...holds, ...rewardFor(session, who)])();
}

/** Changes the cave at once, and returns what shows it to the player, with what he has found. */
function finish(session: Session, who: string, found: Pieces = []): () => void {
  const cave = caveOf(session);
  const { ends = [], isGoal, stays, leadsTo } = cave.encounters[who];
  const adventure = adventureOf(session);
  const names = Object.keys(cave.encounters);
  const before = names.filter(name => isThere(session, name));
  adventure.done.push(who);
  if (isGoal) win(session);
  const come = names.filter(name => isThere(session, name) && !before.includes(name));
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
  if (!passed.includes(adventure.cave)) passed.push(adventure.cave);
  did(session, 'cave');
}

function celebrate(session: Session): void {
  const adventure = adventureOf(session);
  if (!adventure.isWon || adventure.isCelebrated) return;
  adventure.isCelebrated = true;
  session.push('GC_CAVE_FINISH', {});
}

// Trophies.

const trophyRecord = ({ id, name, color, raises, percent, whom: { job, camp } }: Trophy) => ({
  bufferID: id,
  name,
  desc: [words[raises], percent].join(SEPARATOR),
  icon: id,
  color,
  condition: camp ? 1 : job ? 2 : 0,
  buffTypeIcon: camp ?? job ?? 0,
});

function offer(session: Session, who: string, worth: number): void {
  const adventure = adventureOf(session);
  if (adventure.offered.length === 0) {
    const free = trophies.filter(({ id, color }) => color >= worth && color <= worth + 1 && !adventure.trophies.includes(id));
    while (adventure.offered.length < TO_CHOOSE && free.length > 0) {
      const { id } = oneOf(free);
      adventure.offered.push(id);
      free.splice(
        free.findIndex(trophy => trophy.id === id),
        1,
      );
    }
    adventure.offeredBy = who;
  }
  tellOffer(session);
}

/** The player cannot put it off, but he may have lost the connection. */
function tellOffer(session: Session): void {
  const { offered, offeredBy } = adventureOf(session);
  if (offered.length === 0) return;
  const list = offered.map(id => trophyRecord(trophies[id - 1]));
  session.push('GC_CAVE_BUFFER_SELECT_LIST', { id: numberOf(caveOf(session), offeredBy), list });
}

// What the client asks.

/** The name of the encounter with this number; null if it isn't there, or has nothing of this kind. */
function partner(session: Session, id: number, kind: keyof Encounter): string | null {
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
    const taken = session.state(Finds).of(copyID);
    const list = boxOf(cave, boxType).flatMap(who =>
      records(rewardOf(cave, who)).map(item => ({ item, isGet: Number(taken.includes(who)) })),
    );
    session.push('GC_CAVE_COPY_BOX_SHOW', { list });
  },

  CG_CAVE_COPY_ENTER(session, { copyID }) {
    if (!storyOf(copyID) || !isOpen(session, copyID)) return;
    const other = underWay(session);
    if (other && other !== copyID) {
      const tip = ['“{1}”的冒险尚未结束。先结束它吗？关卡内敌人和进度都将会重置，奖励不会重置。', storyOf(other).name];
      session.push('GC_CAVE_COPY_RESET_TIP', { tip: tip.join(SEPARATOR) });
      return;
    }
    const { cave, isWon } = adventureOf(session);
    if (cave !== copyID || (isWon && hasAll(session, copyID))) begin(session, copyID);
    enter(session, copyID);
  },

  CG_CAVE_COPY_RESET(session) {
    stopScene(session);
    begin(session, 0);
    tellDoors(session);
  },

  CG_CAVE_DATAS(session, { mapID }) {
    const { cave: number, way: bornWay } = adventureOf(session);
    if (number === 0 || mapID !== FIRST_MAP + number - 1) return;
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
    state.next = null;
    next?.();
  },

  CG_CAVE_LEAVE(session, { mapID }) {
    stopScene(session);
    session.push('GC_CAVE_LEAVE', { mapID, panelID: CAMPAIGN });
  },

  CG_CAVE_OBJ_TOUCH(session, { id, col, row, way }) {
    const adventure = adventureOf(session);
    // In a scene people walk by themselves.
    if (adventure.cave === 0 || isPlaying(session)) return;
    const who = nameOf(caveOf(session), id);
    if (!who || !isThere(session, who)) return;
    moveTo(session, PLAYER, { col, row });
    adventure.way = way < 0 ? -1 : 1;
    if (!adventure.done.includes(who)) meet(session, who);
    // Whoever stays says the same again.
    else playScene(session, caveOf(session).encounters[who].meets ?? [], () => {});
  },

  CG_CAVE_HERO_LIST: tellSquad,

  CG_CAVE_BATTLE_QUICK(session, { id, isQuick }) {
    session.state(Fighting).quick = isQuick ? id : 0;
  },

  CG_CAVE_DATI(session, { id, aid }) {
    const who = partner(session, id, 'riddle');
    if (!who || adventureOf(session).done.includes(who)) return;
    const { right, wrong } = caveOf(session).encounters[who].riddle!;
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
    if (held > count) items.set(item, held - count);
    else items.delete(item);
    settle(session, who);
  },

  CG_CAVE_SURE_SET(session, { id }) {
    const who = partner(session, id, 'rest');
    if (!who) return;
    heal(session, caveOf(session).encounters[who].rest!.revives ?? false);
    settle(session, who);
  },

  CG_CAVE_HELP_HERO_CHECK(session, { id }) {
    const { cave } = adventureOf(session);
    if (cave === 0 || !heroOf(id)) return;
    const { heroDynamic, heroStatic } = cardOf(heroSimple(heroOf(id), 1, allyLevel(storyOf(cave)), ALLY_STARS));
    session.push('GC_CAVE_HELP_HERO_CHECK', { data: heroDynamic, staticData: heroStatic });
  },

  CG_CAVE_HELP_HERO_DO(session, { id, index }) {
    const who = partner(session, id, 'helpers');
    const cave = caveOf(session);
    const hero = who && cave.encounters[who].helpers![index - 1];
    if (!hero) return;
    adventureOf(session).allies.push({ id: hero, lv: allyLevel(cave), star: ALLY_STARS });
    announce(session, ['{1}加入了队伍', heroOf(hero).name].join(SEPARATOR));
    tellSquad(session);
    settle(session, who);
  },

  CG_CAVE_BUFFER_SELECT(session, { bufferID }) {
    const adventure = adventureOf(session);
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
