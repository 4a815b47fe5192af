/*
 * Keeps the server's side of the drill: the day's progress, the wounds of the heroes, the
 * blessings, the fights and the sweep. The state lives in one Drill for each session and is
 * reached through drillOf, which starts it anew on a new day. A fight passes through refuses, foes
 * and own before it begins; ended then writes the wounds back, clears the blessings and moves the
 * stage on. Wounds are kept as shares of life by roster index, and a hero without an entry is
 * whole. After a change the client is told by the tell functions, which read the state again.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, records, summed } from '../../../server/bag';
import type { Fight, Fighter, Side } from '../../../server/battle';
import { leftToday, today } from '../../../server/clock';
import { did } from '../../../server/deeds';
import { lineUpOf } from '../../../server/others';
import { inParts } from '../../../server/parts';
import { Player } from '../../../server/player';
import { rivals } from '../../../server/ranking';
import { heroRecord, ownPower, ownStrength, Roster, strongest } from '../../../server/roster';
import { rivalSide } from '../../../server/sides';
import { type Rival, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { loveIcons } from '../confidant/server';
import { cardOf } from '../hero/share/server';
import { sidesOf, teamsOf } from '../lineup/server';

const { ITEM_GUOGUAN_ID: TOKEN, ITEM_ZUANSHI, ITEM_GOLD, ITEM_PATH_107: COIN, ITEM_JINJIEGUO } = ItemDefine;
const DRILL = CombatDefine.COMBAT_TYPE15;
const STAGES = 15;
const SQUAD = 18;
const IN_ONE_MESSAGE = 12;
const SWEEP_LEVEL = 55;
const TOKEN_PRICE = 20;
/**
 * The three types are shared with the client, which sends 1 or 2 as operType and looks prices up
 * by all three.
 */
const REVIVE = 1;
const HEAL = 2;
const BLESS = 3;
/** In tokens. */
const prices: Record<number, number> = { [REVIVE]: 3, [HEAL]: 1, [BLESS]: 1 };
/** How much a blessing adds with each level, in percent. */
const RISE = 10;
/**
 * Each entry has the name, the attribute it raises, and the text with a place for the percentage.
 * The order is fixed: levels runs parallel to it, and the client knows a blessing by its place
 * plus one.
 */
const blessings = [
  ['勇武', 'atk', '攻击提升{1}%，仅下一场战斗生效。'],
  ['坚韧', 'hp', '生命提升{1}%，仅下一场战斗生效。'],
  ['磐石', 'def', '防御提升{1}%，仅下一场战斗生效。'],
  ['疾风', 'speed', '速度提升{1}%，仅下一场战斗生效。'],
] as const;

/** How far the player has come today, and how his heroes fare. */
class Drill {
  static readonly kept = 'drill';
  day = 0;
  stage = 1;
  /** The farthest of all days: so far a sweep leads. */
  best = 0;
  /** The player's power when the day began: his opponents are measured by it. */
  power = 0;
  /** What is left of each hero who was hurt, as a share of his life. */
  life = new Map<number, number>();
  /**
   * One level for each blessing, in the order of the list above.
   */
  levels: number[] = blessings.map(() => 0);

  /**
   * Gives a player who is not new a drill already under way: three passes won today, seven on his
   * best day, and some heroes hurt.
   */
  begin(session: Session): void {
    if (session.isNew) return;
    this.day = today();
    this.stage = 4;
    this.best = 7;
    this.power = ownPower(session);
    strongest(session)
      .slice(0, SQUAD)
      .forEach(({ hero }, i) => {
        // Every third hero by strength is hurt, in turn wounded and fallen: place 2 keeps 0.4 of
        // his life, place 5 has none, place 8 again keeps 0.4.
        if (i % 3 === 2) this.life.set(hero.index, i % 2 ? 0 : 0.4);
      });
  }
}

/**
 * Starts the day anew at the first access after the date has changed. Everything is reset except
 * best, which is left out of the assignment because the sweep relies on it across days. The kept
 * object itself is changed, so the reset lasts.
 */
function drillOf(session: Session): Drill {
  const drill = session.state(Drill);
  if (drill.day === today()) return drill;
  const levels = blessings.map(() => 0);
  return Object.assign(drill, { day: today(), stage: 1, power: ownPower(session), life: new Map(), levels });
}

/** From far weaker ones to some who are as strong as he is. */
function defenderOf({ power }: Drill, stage: number): Rival {
  // The limit rises with the pass. For a power of 10000 it is 3050 at pass 1 and 10750 at pass 15.
  // The first rival at or below it is taken, and the last of the list if all are stronger. Since
  // power is fixed for the day, growing stronger does not change the opponents until tomorrow.
  const all = rivals();
  return all.find(rival => rival.power <= power * (0.25 + stage * 0.055)) ?? all.at(-1)!;
}

/**
 * Pass 4 gives 70 COIN and 12000 gold; pass 5 gives 80 and 15000, and 50 ZUANSHI besides, which
 * come only at passes 5, 10 and 15.
 */
const rewardOf = (stage: number): Pieces => [
  [COIN, 30 + 10 * stage],
  [ITEM_GOLD, 3000 * stage],
  ...(stage % 5 === 0 ? ([[ITEM_ZUANSHI, 10 * stage]] as const) : []),
];
const treasures: Pieces = [
  [ITEM_JINJIEGUO, 60],
  [TOKEN, 1],
  [COIN, 50],
];

// What the client is told.

/** His best heroes, whoever else he has. */
function squad(session: Session) {
  const { life } = drillOf(session);
  return strongest(session)
    .slice(0, SQUAD)
    .map(({ hero }) => {
      const hpMax = ownStrength(session, hero).hp;
      // Rounded up, so that a hero with the smallest share left still shows 1: the client takes 0
      // to mean fallen and would offer to revive him.
      return { ...heroRecord(session, hero), hpMax, hp: Math.ceil(hpMax * (life.get(hero.index) ?? 1)) };
    });
}

/**
 * A full squad of 18 goes out as 12 and 6. The first part makes the client clear its list, the
 * rest are added to it.
 */
function tellSquad(session: Session): void {
  for (const { part, isFirst, isEnd } of inParts(squad(session), IN_ONE_MESSAGE))
    session.push('GC_DRILL_HERO', { hero: part, isFirst, isLast: isEnd });
}

function tellBlessings(session: Session): void {
  const { levels } = drillOf(session);
  session.push('GC_DRILL_ATTR_INFO', {
    buff: blessings.map(([name, , text], i) => {
      // The text and its number travel in one string, parted by the separator: level 3 sends 30 as
      // the percentage.
      return { type: i + 1, lv: levels[i], name, desc2: [text, levels[i] * RISE].join(SEPARATOR) };
    }),
    oper: Object.entries(prices).map(([type, consume]) => ({ type: Number(type), consume })),
    useItem: itemRecord(TOKEN),
    price: TOKEN_PRICE,
  });
}

const tellStage = (session: Session) => session.push('GC_DRILL_ID', { drillId: drillOf(session).stage });

// Fighting.

/** A fighter's number in the roster. His place tells it: somebody may have the same general twice. */
function numbersOf(session: Session): (fighter: Fighter) => number {
  // Places are counted from 1, the team's list from 0.
  const [team] = teamsOf(session, DRILL);
  return ({ pos }) => team[pos - 1];
}

/** With the life that they have left, and the blessings. The fallen stay behind. */
function blessed(session: Session, side: Side): Side {
  // Three things decide about a fighter: the share of life he has left, whether he is still among
  // the squad's best, and the levels of the blessings. Whoever is fallen or outside the squad is
  // dropped, which may leave the side empty.
  const { life, levels } = drillOf(session);
  const members = new Set(squad(session).map(({ index }) => index));
  const numberOf = numbersOf(session);
  const fighters = side.fighters.flatMap(fighter => {
    const left = life.get(numberOf(fighter)) ?? 1;
    if (left === 0 || !members.has(numberOf(fighter))) return [];
    // A copy is raised, so the fighter that was passed in stays as he was.
    const raised = { ...fighter };
    blessings.forEach(([, attribute], i) => {
      raised[attribute] = Math.round(fighter[attribute] * (1 + (levels[i] * RISE) / 100));
    });
    // The share applies to the raised life. With 1000 life, a blessing of level 2 and 0.4 left, he
    // has 1200 at most and enters with 480.
    return { ...raised, hpNow: Math.ceil(raised.hp * left) };
  });
  return { ...side, fighters };
}

/** Whether a pass is left today, and somebody to fight for it. */
function canGoOn(session: Session): boolean {
  // Reads the state without drillOf, so that merely asking for the dot does not begin a new day.
  // If the kept day is over, a fresh drill is waiting and the answer is yes. Otherwise a pass must
  // be left and one of the squad standing; a hero without an entry counts as standing.
  const { day, stage, life } = session.state(Drill);
  const stands = () =>
    strongest(session)
      .slice(0, SQUAD)
      .some(({ hero }) => life.get(hero.index) !== 0);
  return day !== today() || (stage <= STAGES && stands());
}

const fight: Fight = {
  refuses(session, param) {
    // Only the current pass can be fought. At pass 3, asking for 2 gives -1 and the notice that it
    // is already won, asking for 5 gives 2 and the notice to win the earlier ones first.
    const ahead = Number(param) - drillOf(session).stage;
    if (ahead !== 0) announce(session, ahead < 0 ? '此关已经攻克' : '请先攻克前面的关卡');
    return ahead !== 0;
  },
  foes(session, param) {
    const drill = drillOf(session);
    // For a pass that is not the current one there are no opponents at all.
    return Number(param) === drill.stage ? [rivalSide(defenderOf(drill, drill.stage))] : [];
  },
  own: session => [blessed(session, sidesOf(session, DRILL)[0])],

  ended(session, [{ won, left, replay }], param) {
    const drill = drillOf(session);
    const numberOf = numbersOf(session);
    // All who took part are first set down as fallen, then the survivors overwrite that with what
    // they have left. The other way round, the survivors would be lost.
    for (const fighter of replay[0].fighters) drill.life.set(numberOf(fighter), 0);
    // The life here includes the blessing, and so does the maximum, so the share stays right once
    // the blessing is gone: 300 of 1200 is kept as 0.25.
    for (const fighter of left) drill.life.set(numberOf(fighter), (fighter.hpNow ?? 0) / fighter.hp);
    // Cleared after defeat as well, since a blessing is meant for one fight.
    drill.levels = blessings.map(() => 0);
    // Must be worked out before the stage moves on, or he would get the reward of the next pass.
    const reward = won ? rewardOf(drill.stage) : [];
    if (won) {
      give(session, reward);
      drill.stage++;
      // The stage has already moved on, so the pass just won is one less.
      drill.best = Math.max(drill.best, drill.stage - 1);
      did(session, 'drill');
      // Of three boxes he gets the first, whichever he opens.
      const boxes = treasures.map((_, i) => treasures[(i + drill.stage) % treasures.length]);
      // The starting box turns with the stage. After pass 1 the stage is 2, so the list begins
      // with the third treasure, 50 COIN, and that one is given; the client gets all three to
      // show.
      give(session, boxes.slice(0, 1));
      session.push('GC_DRILL_ITEM_BOX', { items: records(boxes) });
    }
    tellAll(session);
    return { items: records(reward), panelIDs: [86], param };
  },
};
export const fights: Feature['fights'] = { [DRILL]: fight };

/**
 * After a fight and on entering, the client needs all of it: the pass, the blessings with their
 * prices, and the squad.
 */
function tellAll(session: Session): void {
  tellStage(session);
  tellBlessings(session);
  tellSquad(session);
}

export const deeds: Feature['deeds'] = { drill: ['过关斩将获胜{1}次', 86, 3] };
export const path: Feature['path'] = [[26, 'drill', 2, '过关斩将获胜{1}次']];
export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10013]: canGoOn,
};
export const plays: Feature['plays'] = { 86: () => ({ state: 1, startLefTime: leftToday() }) };

export const helps: Feature['helps'] = {
  13: () => ['十五关接连而战，武将的伤势会带入下一关，阵亡者须在神像处复活。', '每日零点重新开始。'],
  38: () => ['以过关令换取神像的眷顾：复活阵亡武将，治愈受伤武将，或祈求一次祝福。', '祝福可以叠加，仅在下一场战斗中生效。'],
};

export const answers: Answers = {
  CG_DRILL_SEC(session) {
    // Has to come before GC_DRILL_SEC, because that message opens the client's screen, which draws
    // what was told earlier.
    tellAll(session);
    session.push('GC_DRILL_SEC', { leftSec: leftToday(), isStart: 1, loveIcon: loveIcons(session, 'drill') });
  },

  CG_DRILL_INFO(session, { drillId }) {
    // Any pass may be looked at, won or still ahead, but none outside 1 to 15.
    if (drillId < 1 || drillId > STAGES) return;
    const defender = defenderOf(drillOf(session), drillId);
    // Life is set to 1 of 1, so every defender is shown unhurt without telling his real strength.
    const defence = lineUpOf(defender).map(hero => ({ ...hero, hp: 1, hpMax: 1 }));
    session.push('GC_DRILL_INFO', { drillId, roleBase: roleOf(defender), reward: records(rewardOf(drillId)), defence });
  },

  CG_DRILL_HERO_QUERY(session, { drillId, heroIndex }) {
    // The index is searched in the line-up of that pass's defender, so other heroes cannot be
    // asked for this way.
    const heroSimple = lineUpOf(defenderOf(drillOf(session), drillId)).find(({ index }) => index === heroIndex);
    if (heroSimple) session.push('GC_HERO_SHARE_DATA', cardOf(heroSimple));
  },

  CG_DRILL_HERO: tellSquad,

  CG_DRILL_OPER_HP(session, { operType, heroIndex }) {
    const { life } = drillOf(session);
    const left = life.get(heroIndex) ?? 1;
    // Reviving needs a share of exactly 0, healing one strictly between 0 and 1. A hero who is
    // whole fits neither.
    const fits = operType === REVIVE ? left === 0 : operType === HEAL && left > 0 && left < 1;
    // The charge stands last because it takes the tokens: a service that does not fit or an
    // unknown hero must cost nothing.
    if (!fits || !session.state(Roster).get(heroIndex) || !charge(session, [[TOKEN, prices[operType]]])) return;
    // No entry means whole, so removing it restores all his life.
    life.delete(heroIndex);
    tellBlessings(session);
    tellSquad(session);
  },

  CG_DRILL_OPER_BUFF(session) {
    if (!charge(session, [[TOKEN, prices[BLESS]]])) return;
    const drill = drillOf(session);
    // The player does not choose: one of the four is drawn with equal chance, and the same one may
    // be drawn again to raise its level further.
    const chosen = Math.floor(Math.random() * blessings.length);
    drill.levels[chosen]++;
    // The new levels go out before the result, so the client can already name the level reached
    // when it announces the blessing.
    tellBlessings(session);
    session.push('GC_DRILL_OPER_BUFF', { buffType: chosen + 1 });
  },

  CG_DRILL_BUY_TICKET(session, { buyCnt }) {
    // Three tokens cost 60 ZUANSHI. The tokens are given only once the charge has gone through.
    if (buyCnt < 1 || !charge(session, [[ITEM_ZUANSHI, TOKEN_PRICE * buyCnt]])) return;
    give(session, [[TOKEN, buyCnt]]);
    tellBlessings(session);
  },

  CG_DRILL_REWARD_PREVIEW(session) {
    const list = Array.from({ length: STAGES }, (_, i) => ({ drillId: i + 1, items: records(rewardOf(i + 1)) }));
    session.push('GC_DRILL_REWARD_PREVIEW', { list });
  },

  /** As far as he has ever come, without a scratch. */
  CG_DRILL_SAODANG(session) {
    const drill = drillOf(session);
    if (session.state(Player).level < SWEEP_LEVEL) return;
    // Happens when today's progress has already passed his best day, and on a first day, when best
    // is 0.
    if (drill.stage > drill.best) {
      announce(session, '前面的关卡从未攻克，无法扫荡');
      return;
    }
    const won: Pieces[] = [];
    // From pass 4 with a best of 7 this collects the rewards of 4, 5, 6 and 7 and stops at 8. No
    // battle takes place, so wounds and blessings stay as they are, and no treasure boxes are
    // given.
    for (; drill.stage <= drill.best; drill.stage++) won.push(rewardOf(drill.stage));
    give(session, won.flat());
    // Each swept pass counts as a victory of its own.
    did(session, 'drill', won.length);
    tellStage(session);
    // The rewards are summed for display, so the same item from several passes appears once with
    // its total.
    session.push('GC_DRILL_SAODANG', { items: records(summed(won.flat())) });
  },
};
