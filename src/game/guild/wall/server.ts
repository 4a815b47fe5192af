/*
 * Keeps the guild's wall in a player's session and answers the queries about it. All levels come
 * from one counter, Wall.built, which build() raises when the progress of the current pass is
 * full; bonusOf() turns a level into what the pass gives. The hero, city and research bonuses
 * exported here rest on the same levels. The wall is always fetched through wallOf(), which starts
 * it afresh when the guild has changed. Loading the module also adds its pastime, dot and task to
 * those of the guild.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type Attrs, attrList, timesAttrs } from '../../../../server/attributes';
import { charge, countOf, give, records } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { roleOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { earn, fellows, Guild, guildDots, note, pastimes } from '../members/server';
import { guildTasks } from '../tasks/server';

const { ITEM_UNION_COIN, ITEM_ZUANSHI, ITEM_ZHUNATOU: BRICK } = ItemDefine;
const HUB = 24;

interface Pass {
  name: string;
  /** What each level adds to every hero, or to the city. */
  heroes?: Attrs;
  city?: readonly [attribute: number, value: number];
  /** What each level adds when the guild hurries a research. */
  help?: { seconds: number; hands: number };
}

const passes: readonly Pass[] = [
  { name: '望云关', heroes: { ATK: 30 } },
  { name: '镇岳关', heroes: { HP: 300 } },
  { name: '听涛关', city: [22, 100] },
  { name: '落日关', city: [23, 50] },
  { name: '长风关', help: { seconds: 60, hands: 1 } },
];
const TOP_LEVEL = 30;

/** Each build brings the pass so much further, and the builder so many points. */
const STEP = 10;
const PRICE = 50;
const EXP = 10;
const reward: Pieces = [[ITEM_UNION_COIN, 30]];

/** The wall of the guild that the player is in. */
class Wall {
  static readonly kept = 'guildWall';
  guild = 0;
  /** All levels of all passes together: they rise in turn. */
  built = 0;
  progress = 0;
  points = 0;
}

/**
 * Joining another guild drops progress and points too. A guild of level 3 starts with 4 levels
 * built, and without a guild nothing is built.
 */
function wallOf(session: Session): Wall {
  const wall = session.state(Wall);
  const { id, level } = session.state(Guild);
  // An old guild has built for long.
  if (wall.guild !== id) Object.assign(wall, new Wall(), { guild: id, built: id ? (level - 1) * 2 : 0 });
  return wall;
}

/**
 * With five passes, 7 levels built give the first two passes level 2 and the other three level 1.
 * The lower bound keeps a pass whose turn has not come at 0.
 */
const levelOf = ({ built }: Wall, place: number) => Math.max(Math.ceil((built - place) / passes.length), 0);
const needOf = (level: number) => 100 + 40 * level;

function build(session: Session): void {
  const wall = wallOf(session);
  const place = wall.built % passes.length;
  const level = levelOf(wall, place);
  // The pass in turn has the lowest level, so once it is at 30 all are, and the wall stands still.
  if (level >= TOP_LEVEL) return;
  wall.progress += STEP;
  // From level 0 it takes 100 progress, or ten builds; from level 1 it takes 140. The needs are
  // multiples of STEP, so setting progress to 0 loses nothing.
  if (wall.progress < needOf(level)) return;
  wall.progress = 0;
  wall.built = wall.built + 1;
  note(session, '{1} {2}修筑至{3}级', passes[place].name, level + 1);
}

const bonusOf = ({ heroes, city, help }: Pass, level: number) => ({
  attrs: heroes && level > 0 ? [...attrList(timesAttrs(heroes, level))] : [],
  buildAttr: city && level > 0 ? [{ key: city[0], value: city[1] * level }] : [],
  helpCnt: (help?.hands ?? 0) * level,
  leftTime: (help?.seconds ?? 0) * level,
});

function passRecord(wall: Wall, pass: Pass, place: number) {
  const lv = levelOf(wall, place);
  const { attrs: nattrs, buildAttr: nbuildAttr, helpCnt: nhelpCnt, leftTime: nleftTime } = bonusOf(pass, lv + 1);
  // Only the pass in turn has progress; the others begin at 0 when their turn comes.
  const cur = place === wall.built % passes.length ? wall.progress : 0;
  return {
    id: place + 1,
    name: pass.name,
    icon: `pass${place + 1}`,
    lv,
    cur,
    max: needOf(lv),
    ...bonusOf(pass, lv),
    nattrs,
    nbuildAttr,
    nhelpCnt,
    nleftTime,
  };
}

function tell(session: Session): void {
  const wall = wallOf(session);
  if (!wall.guild) return;
  session.push('GC_UNION_BUILING_QUERY', {
    index: 1 + (wall.built % passes.length),
    needPrice: PRICE,
    reward: records(reward),
    needItem: itemRecord(BRICK),
    list: passes.map((pass, place) => passRecord(wall, pass, place)),
  });
  // The others have built as long as the wall stands.
  const others = fellows(session).map(fellow => {
    // With 4 levels built, a fellow of number 9 gets 10 * 5 * 3 = 150 points.
    return { roleBase: { ...roleOf(fellow), svrName: '本地' }, jifen: STEP * (1 + wall.built) * (1 + (fellow.number % 7)) };
  });
  const own = wall.points > 0 ? [{ roleBase: ownRole(session), jifen: wall.points }] : [];
  session.push('GC_UNION_BUILING_BILLBOARD', { isEnd: 1, list: [...own, ...others] });
}

/** What the wall adds when the guild hurries the player's research. */
export function helpOf(session: Session): { seconds: number; hands: number } {
  // Index 4 is the one pass with help, so the order of passes matters here.
  const { helpCnt: hands, leftTime: seconds } = bonusOf(passes[4], levelOf(wallOf(session), 4));
  return { seconds, hands };
}

pastimes.push((session, { name }) => {
  build(session);
  earn(session, EXP);
  note(session, '{1} {2}修筑了长城', name);
});

// Once a day: there may be bricks for hundreds of builds.
guildDots.buildingDot = session => countOf(session, BRICK) > 0 && done(session, 'guildWall', 'today') === 0;

guildTasks.push({ deed: 'guildWall', times: 3, text: '修筑长城', screen: HUB, reward: [BRICK, 3] });

export const deeds: Feature['deeds'] = { guildWall: ['修筑长城{1}次', HUB] };

/**
 * Equal attributes would replace each other in Object.assign, not add up, so each hero pass has to
 * raise a different one.
 */
export const sharedBonuses: Feature['sharedBonuses'] = session =>
  Object.assign({}, ...passes.map(({ heroes = {} }, place) => timesAttrs(heroes, levelOf(wallOf(session), place))));

export const improvements: Feature['improvements'] = session =>
  passes.flatMap(({ city }, place) => (city ? [[city[0], city[1] * levelOf(wallOf(session), place)] as const] : []));

export const answers: Answers = {
  CG_UNION_BUILING_QUERY: tell,

  CG_UNION_BUILING_ATTR(session, { id }) {
    const pass = passes[id - 1];
    if (!pass) return;
    const list = Array.from({ length: TOP_LEVEL }, (_, i) => ({ id: i + 1, ...bonusOf(pass, i + 1) }));
    session.push('GC_UNION_BUILING_ATTR', { isEnd: 1, list });
  },

  /** Of five builds as many as there are bricks for. */
  CG_UNION_BUILING_LV_UP(session, { type: withBricks, cnt }) {
    const wall = wallOf(session);
    if (!wall.guild) return;
    // Asked for 5 with 3 bricks, it builds 3 times. With no bricks it still asks charge() for one,
    // whose result decides whether anything happens. Paid in ITEM_ZUANSHI, it is one build
    // whatever cnt says.
    const times = withBricks ? Math.min(cnt, Math.max(countOf(session, BRICK), 1)) : 1;
    if (times < 1 || !charge(session, withBricks ? [[BRICK, times]] : [[ITEM_ZUANSHI, PRICE]])) return;
    for (let i = 0; i < times; i++) {
      build(session);
      give(session, reward);
    }
    wall.points += STEP * times;
    earn(session, EXP * times);
    did(session, 'guildWall', times);
    tell(session);
  },
};
