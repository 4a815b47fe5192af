import type { Answers, Feature, Pieces, Session } from '../../../server';
import { countOf, give, records } from '../../../server/bag';
import { did, done } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { strongest } from '../../../server/roster';
import { buildings, epochs, type GuideStep, lookLevels, tours, wayTo } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { SEPARATOR } from '../../net/separators';
import { featureOf } from '../../ui/featureOf';
import { errandOf } from '../bounty/server';
import { isOutmatched, isShorthanded, sweepPrice } from '../campaign/server';
import { armyOf } from '../city/army/server';
import { freeBeds } from '../city/people/server';
import { City, deedOf, placeOf } from '../city/server';
import { mayRise } from '../epoch/server';
import { Guild } from '../guild/members/server';
import { canTrain } from '../hero/training/server';
import { isOpen } from '../roleSystem/server';
import { isDrawFree } from '../summon/recruit/server';

const { ITEM_ZUANSHI, ITEM_GOLD } = ItemDefine;
const FIRST = 100;
const LEVEL = 'level';
/** It says what the next level asks for. */
const LEVEL_SCREEN = 8040;
/** Where heroes are trained, and where they are recruited. */
const HEROES = 8047;
const RECRUITING = 1;
const TEAM = 6;
/** The player says who he is: it ends with its tutorial. */
const STORY = 'story';
/** A crowd waits on the city's map to be convinced. */
const DEBATE = 'debate';
const [PLAIN, EVENT] = [1001, 1006];
/** Up to this level he is shown that there is a new task. */
const BEGINNER = 12;
const NEWS = 1500;

interface Task {
  deed: string;
  times: number;
  /** With {1} for the number, and {2} for what it is about. */
  text: string;
  about?: string;
}

/** What the player can do by now, by the names under which it is counted. */
export function openDeeds(session: Session): Map<string, NonNullable<Feature['deeds']>[string]> {
  const all = session.features.flatMap(({ deeds = {} }) => Object.entries(deeds));
  const { level } = session.state(Player);
  const isLater = (screen: number) => session.features.some(({ shortcuts }) => (shortcuts?.[screen]?.level ?? 0) > level);
  return new Map(all.filter(([, [, screen]]) => !isLater(screen) && (!featureOf[screen] || isOpen(session, featureOf[screen]))));
}

export const textOf = (text: string, times: number): string => (text.includes('{1}') ? [text, times].join(SEPARATOR) : text);

/** The main task, which leads the player from feature to feature. */
export class MainTask {
  static readonly kept = 'mainTask';
  /** The steps that lie behind him, by deed and number: features that come later add theirs between them. */
  passed: string[] = [];
  finished = 0;
  /** The present task; empty until it is asked for. */
  tasks: Task[] = [];
  /** The one to which he has been led all the way from the city. From then on the box takes him straight there. */
  led = '';
  /** Which one he was shown last, and when. */
  #news = { task: -1, time: 0 };

  begin(session: Session): void {
    if (!session.isNew) this.passed = path(session).map(nameOf);
  }

  current(session: Session): Task {
    if (this.tasks.length === 0) this.tasks.push(this.next(session));
    return this.tasks[0];
  }

  progress(session: Session): number {
    const { deed, times } = this.current(session);
    return Math.min(deed === LEVEL ? session.state(Player).level : done(session, deed), times);
  }

  /** Pointed out once: that leads to the city, wherever the player is. At first the client asks several times. */
  private get isNews(): boolean {
    if (this.#news.task !== this.finished) this.#news = { task: this.finished, time: Date.now() };
    return Date.now() - this.#news.time < NEWS;
  }

  isDone(session: Session): boolean {
    return this.progress(session) >= this.current(session).times;
  }

  /** Points it out once more. */
  tellAnew(session: Session): void {
    this.#news.task = -1;
    this.tell(session);
  }

  tell(session: Session): void {
    const { deed, times: maxCnt, text, about = '' } = this.current(session);
    const isStory = Number(deed === STORY);
    const nowCnt = this.progress(session);
    const [item] = records(this.reward(session));
    const desc = text.includes('{1}') ? [text, maxCnt, about].join(SEPARATOR) : text;
    const task = {
      guideList: [...guide(session, this.current(session))],
      skip: isStory,
      isConstrain: isStory,
      need: maxCnt,
      cusor: Number(this.isNews && !isStory && session.state(Player).level <= BEGINNER),
      taskId: FIRST + this.finished,
      type: deed === DEBATE ? EVENT : PLAIN,
      desc,
      nowCnt,
      maxCnt,
      state: Number(nowCnt === maxCnt),
      item,
    };
    session.push('GC_MAINTASK_QUERY', { task });
  }

  finish(session: Session): void {
    if (this.current(session).deed !== STORY && !this.isDone(session)) return;
    give(session, this.reward(session));
    this.passed.push(nameOf(this.current(session)));
    this.finished++;
    this.tasks = [];
  }

  private next(session: Session): Task {
    // What comes later isn't asked yet: to ask for a place in the arena is to take part in it.
    const step = path(session).find(
      step => !this.passed.includes(nameOf(step)) && (step.level > 0 || session.isNew) && step.isPossible(session),
    );
    if (!step) return growth(session);
    const { level, deed, times, text, needs } = step;
    if (level > session.state(Player).level) return { deed: LEVEL, times: level, text: '主公升至{1}级' };
    for (const [item, count] of done(session, deed) < times ? needs : []) {
      const lacking = count - countOf(session, item);
      if (lacking > 0) give(session, [[item, lacking]]);
    }
    return { deed, times, text };
  }

  /** Ingots and silver in turn. */
  private reward(session: Session): Pieces {
    const { level } = session.state(Player);
    return [this.finished % 2 ? [ITEM_ZUANSHI, 20 + level] : [ITEM_GOLD, 500 * level]];
  }
}

/** First those are to grow who lag behind. Without the silver for it there are new heroes, and the spoils of the army. */
function lackOfStrength(session: Session): string {
  const team = strongest(session).slice(0, TEAM);
  const [{ hero: first }] = team;
  const lagging = team.findIndex(({ hero }) => hero.lv < first.lv / 2 && canTrain(session, hero));
  if (lagging > 0) return ` lags ${lagging}`;
  if (canTrain(session, first)) return ' weak';
  if (isDrawFree(session)) return ' few';
  return sweepPrice(session) === 0 ? ' poor' : ' spent';
}

/** What is lacking, where the way depends on it. */
function lackOf(session: Session, deed: string): string {
  const { POP = 0, POPMAX = 0 } = session.state(Player).attrs;
  if (deed === LEVEL && POP < POPMAX) return freeBeds(session) > 0 ? ' newcomers' : ' people';
  if (deed === LEVEL) return ' land';
  if (deed === 'stage' && isOutmatched(session)) return lackOfStrength(session);
  if (deed === 'stage' && isShorthanded(session)) return ' shorthanded';
  if (deed === 'bounty' && errandOf(session)) return ` ${errandOf(session)}`;
  if (deed === 'siege' && armyOf(session) === 0) return ' unarmed';
  if (deed === 'guildDonate' && !session.state(Guild).id) return ' alone';
  return deed === 'rank' && !mayRise(session) ? ' lacking' : '';
}

/** To what is new to him he is led from the city. */
function guide(session: Session, task: Task): readonly GuideStep[] {
  const { deed, times } = task;
  const lack = lackOf(session, deed);
  const isKnown = session.state(MainTask).led === nameOf(task) || done(session, deed) > 0;
  const road = isKnown || lack ? [] : (tours[deed]?.road ?? []);
  return [...road, ...wayTo(deed + lack, times, placeOf(deed))];
}

/** Its first step waits for a screen. */
const isElsewhere = (session: Session, task: Task) => guide(session, task)[0]?.conditions !== '[]';

function placeToGo(session: Session, { deed }: Task): number {
  if (deed === LEVEL) return LEVEL_SCREEN;
  const lack = lackOf(session, deed);
  if (/weak|lags/.test(lack)) return HEROES;
  if (/few/.test(lack)) return RECRUITING;
  return session.features.flatMap(({ deeds }) => deeds?.[deed]?.[1] ?? [])[0];
}

const nameOf = ({ deed, times }: Task) => `${deed} ${times}`;

/** Deeds that may take hours: at their level all others come first. */
export const long = ['stage', 'rank'];
const isLong = ({ deed }: Pick<Task, 'deed'>) => Number(long.includes(deed));

/** The steps of all features, in the order of their levels. */
const path = (session: Session) =>
  session.features
    .flatMap(({ path = [] }) =>
      path.map(([level, deed, times, text, needs = [], isPossible = () => true]) => {
        return { level, deed, times, text, needs, isPossible };
      }),
    )
    .sort((a, b) => a.level - b.level || isLong(a) - isLong(b));

/** At the end of the path the smallest building is to grow. None outgrows its lord: then he has to rise first. */
function growth(session: Session): Task {
  const [[place, level]] = [...session.state(City).levels].sort(([, a], [, b]) => a - b);
  const { level: own, epoch } = session.state(Player);
  if (level >= own && own < epochs[epoch - 1].level) return { deed: LEVEL, times: own + 1, text: '主公升至{1}级' };
  if (level >= own && epoch < epochs.length) return { deed: 'rank', times: epoch + 1, text: '官职晋升至第{1}阶' };
  const { names } = buildings[place - 1];
  const name = names[lookLevels.findIndex(last => level <= last)] ?? names[0];
  return { deed: deedOf(place), times: level + 1, text: '将{2}升至{1}级', about: name };
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const task = session.state(MainTask);
    session.watch(
      () => [task.finished, task.progress(session), task.led, lackOf(session, task.current(session).deed)],
      () => task.tell(session),
    );
  },

  CG_MAINTASK_QUERY: session => session.state(MainTask).tell(session),

  /** A tap on a task that is not done yet asks where to go. */
  CG_MAINTASK_GET(session) {
    const task = session.state(MainTask);
    const current = task.current(session);
    if (task.isDone(session)) {
      task.finish(session);
      return;
    }
    if (isElsewhere(session, current)) session.push('GC_MAINTASK_GO', { panelID: placeToGo(session, current) });
    if (!lackOf(session, current.deed)) task.led = nameOf(current);
  },

  /** The reward for a debate is claimed like any other. */
  CG_MAINTASK_FINISH(session) {
    const task = session.state(MainTask);
    if (task.current(session).deed === DEBATE && !task.isDone(session)) did(session, DEBATE);
    else task.finish(session);
  },
};
