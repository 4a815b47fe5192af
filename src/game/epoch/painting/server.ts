/*
 * Keeps which paintings a player has drawn and which deeds were paid for, and answers the wall's
 * messages. Little is stored: a count for each group and a step for each deed, from which costs,
 * ranks, tasks, dots and bonuses are worked out on demand. Drawing costs colours, and deeds pay
 * them out. A valid request to draw or claim is answered with the state after it, even when it was
 * refused, so the client is brought up to date either way.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, addAttrs, attrList } from '../../../../server/attributes';
import { countOf, give, pay, records } from '../../../../server/bag';
import { did, done, reached } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { Player } from '../../../../server/player';
import { paintings } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';

const { ITEM_ZUANSHI, ITEM_GOLD } = ItemDefine;
const COLOURS = 230;
const IN_GROUP = 6;
const IN_ONE_MESSAGE = 5;

/** What is paid for in colours: each step asks for more than the last one. */
const feats: readonly [deed: string, name: string, text: string, first: number][] = [
  ['stage', '征伐四方', '通关主线关卡', 5],
  ['research', '格物致知', '研发科技', 2],
  ['people', '万民归心', '城中人口', 100],
  ['recruit', '广纳贤才', '招募次数', 10],
  ['arena', '以武会友', '竞技次数', 3],
  ['strengthen', '千锤百炼', '强化装备次数', 5],
];

/** The paintings that are drawn, and the feats that were paid for. */
class Gallery {
  static readonly kept = 'gallery';
  /** How many of each group. */
  drawn = paintings.map(() => 0);
  /** Steps behind him, by deed. */
  steps = new Map<string, number>();

  begin(session: Session): void {
    if (session.isNew) return;
    // 3 + 2 + 2 + 1 make the 8 paintings reported to the deeds below; the two have to change
    // together.
    this.drawn = [3, 2, 2, 1];
    // Of all that he did one step is still to be paid for.
    for (const [deed] of feats) while (done(session, deed) >= goalOf(deed, (this.steps.get(deed) ?? 0) + 1)) this.pass(deed);
    reached(session, 'painting', 8);
  }

  pass(deed: string): void {
    this.steps.set(deed, (this.steps.get(deed) ?? 0) + 1);
  }
}

/**
 * Doubles with each step: a first goal of 5 gives 5, 10, 20, 40. In begin() a count of 23
 * therefore stops at step 2, whose goal of 20 is reached and can be claimed. The deed must be one
 * of the feats, or the lookup fails.
 */
const goalOf = (deed: string, step: number) => feats.find(([name]) => name === deed)![3] * 2 ** step;

/**
 * Ids count from 1, group and position from 0: id 14 is group 2, position 1.
 */
const placeOf = (id: number) => ({ group: Math.floor((id - 1) / IN_GROUP), lv: (id - 1) % IN_GROUP });
const isNext = (session: Session, id: number) => {
  const { group, lv } = placeOf(id);
  // The count of drawn paintings is also the position of the next one. In a full group it is 6,
  // which no painting has, so none is next.
  return session.state(Gallery).drawn[group] === lv;
};
/** The first of a group is for everybody, each further one for a higher rank. */
const rankFor = (id: number) => 1 + 3 * placeOf(id).lv;
/**
 * From 5 colours for the first of a group to 30 for the sixth; the rewards grow in the same way.
 */
const costOf = (id: number): Pieces => [[COLOURS, 5 * (placeOf(id).lv + 1)]];
const rewardOf = (id: number): Pieces => [
  [ITEM_ZUANSHI, 20 * (placeOf(id).lv + 1)],
  [ITEM_GOLD, 10_000 * (placeOf(id).lv + 1)],
];

/**
 * Decides both whether a painting gets a red dot and whether it may be drawn, so the two can't
 * disagree.
 */
const canDraw = (session: Session, id: number) =>
  isNext(session, id) &&
  session.state(Player).epoch >= rankFor(id) &&
  costOf(id).every(([item, cnt]) => countOf(session, item) >= cnt);

const idsOf = (group: number) => Array.from({ length: IN_GROUP }, (_, i) => group * IN_GROUP + i + 1);

function tasksOf(session: Session) {
  return feats.map(([deed, name, desc], i) => {
    const step = session.state(Gallery).steps.get(deed) ?? 0;
    const max = goalOf(deed, step);
    // The deed's total count is measured, not what was done since the last step, so work beyond
    // one goal counts towards the next.
    const cur = Math.min(done(session, deed), max);
    return {
      id: i + 1,
      cur,
      max,
      name,
      desc,
      status: Number(cur >= max),
      lv: step + 1,
      item: records([[COLOURS, 5 + 2 * step]]),
    };
  });
}

const hasTask = (session: Session) => tasksOf(session).some(({ status }) => status === 1);

/**
 * Takes the group from 0, unlike the message. The status covers all groups, for the tabs' dots and
 * for the client to notice a drawing; the paintings are those of one group.
 */
function tell(session: Session, group: number): void {
  const { drawn } = session.state(Gallery);
  session.push('GC_BUSINESS_WALLPAINT_QUERY', {
    statusList: drawn.map((lv, i) => ({ lv, status: Number(idsOf(i).some(id => canDraw(session, id))) })),
    list: paintings[group].map(([name, desc, heroes, value, ...city], lv) => {
      const id = group * IN_GROUP + lv + 1;
      return {
        id,
        name,
        desc,
        lv,
        group: group + 1,
        status: Number(canDraw(session, id)),
        icon: String(id),
        attr: attrList({ [heroes]: value }),
        busiAttr: city.map(([key, value]) => ({ key, value })),
      };
    }),
    taskRed: Number(hasTask(session)),
  });
}

function tellTasks(session: Session): void {
  // Six feats at five to a message make two parts, and the client waits for the one marked as the
  // end.
  for (const { part, isEnd } of inParts(tasksOf(session), IN_ONE_MESSAGE))
    session.push('GC_BUSINESS_WALLPAINT_TASK_QUERY', { list: part, isEnd });
}

/**
 * Groups are drawn in order, so the first `count` entries are exactly the ones drawn.
 */
const drawnBy = (session: Session) => session.state(Gallery).drawn.flatMap((count, group) => paintings[group].slice(0, count));

export const sharedBonuses: Feature['sharedBonuses'] = session => {
  const attrs: Attrs = {};
  for (const [, , name, value] of drawnBy(session)) addAttrs(attrs, { [name]: value });
  return attrs;
};

export const improvements: Feature['improvements'] = session => drawnBy(session).flatMap(([, , , , ...city]) => city);

export const dots: Feature['dots'] = {
  // Lit by a deed that can be claimed or a painting that can be drawn now, in any group.
  [RoleSystemId.ROLE_SYSTEM_ID10048]: session =>
    hasTask(session) || paintings.some((_, group) => idsOf(group).some(id => canDraw(session, id))),
};
export const deeds: Feature['deeds'] = { painting: ['绘制壁画{1}幅', 318] };
export const path: Feature['path'] = [[13, 'painting', 1, '在功绩中绘制一幅壁画']];

export const helps: Feature['helps'] = {
  214: () => [
    '消耗丹青可绘制壁画，绘成后武将与城池皆得加成。',
    '每组壁画须依次绘制，越往后，所需官职越高。',
    '丰碑记录主公的功业，达成后可领取丹青。',
  ],
};

/**
 * Keeps out ids for which placeOf() would point to a group that doesn't exist.
 */
const isPainting = (id: number) => id >= 1 && id <= paintings.length * IN_GROUP;

export const answers: Answers = {
  CG_BUSINESS_WALLPAINT_QUERY(session, { group }) {
    // A group that doesn't exist gets no answer.
    if (paintings[group - 1]) tell(session, group - 1);
  },

  CG_BUSINESS_WALLPAINT_DETAIL(session, { id }) {
    if (!isPainting(id)) return;
    const [needItem, reward] = [costOf(id), rewardOf(id)].map(records);
    session.push('GC_BUSINESS_WALLPAINT_DETAIL', { needItem, reward, needEpoch: rankFor(id) });
  },

  CG_BUSINESS_WALLPAINT_UP(session, { id }) {
    if (!isPainting(id)) return;
    const { group } = placeOf(id);
    if (!isNext(session, id)) announce(session, '请先完成前一幅壁画');
    else if (canDraw(session, id) && pay(session, costOf(id))) {
      // Reached only when pay() has succeeded. Raising the count makes the next painting of the
      // group the one to draw, so a repeated request for this id is refused.
      session.state(Gallery).drawn[group]++;
      did(session, 'painting');
      give(session, rewardOf(id));
    }
    tell(session, group);
  },

  CG_BUSINESS_WALLPAINT_TASK_QUERY: tellTasks,

  CG_BUSINESS_WALLPAINT_TASK_GET(session, { id }) {
    const task = tasksOf(session).find(one => one.id === id && one.status === 1);
    if (task) {
      // The amount comes from the task as it was before pass(). Afterwards the goal has doubled,
      // so a second claim pays only if the next goal is reached too.
      give(session, [[COLOURS, task.item[0].cnt]]);
      session.state(Gallery).pass(feats[id - 1][0]);
    }
    tellTasks(session);
  },
};
