import type { Answers, Session } from '../../../server';
import { buildings, epochs, lookLevels } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { products } from '../../../server/world/products';
import { attributes } from '../../core/ids/attributes';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { Bag } from '../bag/server';
import { City } from '../city/server';
import { Player } from '../login/server';
import { tableFor } from '../roleSystem/server';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN } = ItemDefine;
const SECOND = 1000;
const HOUR = 3600;

type Reward = readonly [item: number, count: number];

// The main task.

interface Task {
  desc: string;
  goal: number;
  reward: Reward;
  reached(session: Session): number;
}

const levelOf = (place: number) => (session: Session) => session.state(City).levelOf(place);
const people = (session: Session) => session.state(Player).attrs.POP ?? 0;

const firstSteps: readonly Task[] = [
  { desc: '广纳流民，人口达到15', goal: 15, reward: [ITEM_GOLD, 500], reached: people },
  { desc: '建造打谷场，囤积粮草', goal: 1, reward: [ITEM_ZUANSHI, 20], reached: levelOf(3) },
  { desc: '建造樵棚，采伐木材', goal: 1, reward: [ITEM_GOLD, 800], reached: levelOf(4) },
  { desc: '将打谷场升至3级', goal: 3, reward: [ITEM_ZUANSHI, 30], reached: levelOf(3) },
  { desc: '搭建枪兵棚，操练乡勇', goal: 1, reward: [ITEM_ZHAOJINLIN, 1], reached: levelOf(14) },
  { desc: '休养生息，人口达到50', goal: 50, reward: [ITEM_ZUANSHI, 50], reached: people },
];

/** From then on the smallest building is to grow. */
function nextGrowth(session: Session): Task {
  const built = [...session.state(City).levels].filter(([, level]) => level > 0).sort(([, a], [, b]) => a - b);
  const [place, level] = built[0] ?? [3, 0];
  const { names } = buildings[place - 1];
  const name = names[lookLevels.findIndex(last => level <= last)] ?? names[0];
  const desc = ['将{1}升至{2}级', name, level + 1].join(SEPARATOR);
  return { desc, goal: level + 1, reward: [ITEM_ZUANSHI, 50], reached: levelOf(place) };
}

class Tasks {
  static readonly kept = 'tasks';
  done = 0;
  #now: Task | null = null;

  current(session: Session): Task {
    return (this.#now ??= (session.isNew && firstSteps[this.done]) || nextGrowth(session));
  }

  progress(session: Session): number {
    const { goal, reached } = this.current(session);
    return Math.min(reached(session), goal);
  }

  tell(session: Session): void {
    const { desc, goal, reward } = this.current(session);
    const nowCnt = this.progress(session);
    const state = Number(nowCnt === goal);
    const task = { taskId: 100 + this.done, type: 1001, desc, nowCnt, maxCnt: goal, state, item: itemRecord(...reward) };
    session.push('GC_MAINTASK_QUERY', { task });
  }

  claim(session: Session): void {
    const { goal, reward, reached } = this.current(session);
    if (reached(session) < goal) return;
    session.state(Bag).change(session, ...reward);
    this.done++;
    this.#now = null;
  }
}

// Levels.

/** People and land carry the player to the next level, as far as his rank allows. */
function checkLevel(session: Session): void {
  const player = session.state(Player);
  const { LEVEL = 1, POP = 0, POPMAX = 0, EXP = 0, EXP_MAX = 0, FLOWER = 0, ZHANDOULI = 0 } = player.attrs;
  if (POP < POPMAX || EXP < EXP_MAX || LEVEL >= epochs[player.epoch - 1].level) return;
  const grown = { FLOWER: FLOWER + 10 * LEVEL, ZHANDOULI: Math.round(ZHANDOULI * 1.04) };
  const pairs = (values: typeof grown) =>
    (Object.keys(values) as (keyof typeof grown)[]).map(name => ({ key: attributes[name][0], value: values[name] }));
  const newLv = LEVEL + 1;
  session.push('GC_LEVEL_UP', {
    data: {
      oldLv: LEVEL,
      newLv,
      buildAttr: 100 + 5 * LEVEL,
      nbuildAttr: 105 + 5 * LEVEL,
      attr: pairs({ FLOWER, ZHANDOULI }),
      nattr: pairs(grown),
    },
  });
  player.set(session, { LEVEL: newLv, POPMAX: POPMAX + 50, EXP_MAX: EXP_MAX + 100, ...grown });
  const opened = tableFor(player).filter(({ lv }) => lv === newLv);
  if (opened.length > 0) session.push('GC_ROLESYSTEM_QUERY', { list: opened, unlock: 1, openDay: 30 });
}

// Events.

const [LEFT, RIGHT] = [1, 2];
const event = (id: number, panelID: number, icon: number, name: string, pos: number, red = 0, leftTime = 0) => ({
  id,
  panelID,
  icon,
  name,
  pos,
  red,
  leftTime,
  sortID: 100 - id,
});
export const events = [
  event(1, 3760, 48, '福利', RIGHT, 1),
  event(2, 43, 49, '活动', RIGHT),
  event(3, 50, 3, '首充', RIGHT, 1),
  event(4, 45, 14, '特权', RIGHT),
  event(5, 100, 10, '七日目标', LEFT, 1, 5 * 24 * HOUR),
  event(6, 208, 9, '战令', LEFT, 0, 26 * HOUR),
  event(7, 152, 11, '限时礼包', LEFT, 0, 95),
];

// Rewards for staying.

const stays: readonly [seconds: number, reward: Reward][] = [
  [60, [ITEM_GOLD, 2000]],
  [300, [ITEM_ZHAOJINLIN, 1]],
  [900, [ITEM_ZUANSHI, 100]],
];

class Stay {
  readonly since = Date.now();
  claimed = 0;

  tell(session: Session): void {
    const passed = (Date.now() - this.since) / SECOND;
    const next = stays[Math.min(this.claimed, stays.length - 1)];
    session.push('GC_ONLINE_REWARD_DATA', {
      id: this.claimed + 1,
      item: itemRecord(...next[1]),
      allItem: stays.map(([seconds, reward], i) => ({
        ID: i + 1,
        item: itemRecord(...reward),
        status: i < this.claimed ? 0 : passed >= seconds ? 1 : 2,
      })),
      leftTime: Math.max(Math.ceil(next[0] - passed), 0),
      isAllGet: Number(this.claimed === stays.length),
    });
  }
}

// What grows.

/** The features behind the entries, and the screens that they lead to. */
const growth: readonly [panelID: number, feature: number][] = [
  [318, RoleSystemId.ROLE_SYSTEM_ID306],
  [317, RoleSystemId.ROLE_SYSTEM_ID313],
  [316, RoleSystemId.ROLE_SYSTEM_ID10029],
  [9, RoleSystemId.ROLE_SYSTEM_ID10012],
  [314, RoleSystemId.ROLE_SYSTEM_ID10027],
  [30, RoleSystemId.ROLE_SYSTEM_ID10039],
  [313, RoleSystemId.ROLE_SYSTEM_ID10010],
  [38, RoleSystemId.ROLE_SYSTEM_ID10031],
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_YUNYING_LIST', { list: events });
    session.state(Stay).tell(session);
    const tasks = session.state(Tasks);
    session.watch(
      () => [tasks.done, tasks.progress(session)],
      () => tasks.tell(session),
    );
    session.every(SECOND, () => checkLevel(session));
  },

  CG_MAINTASK_QUERY: session => session.state(Tasks).tell(session),
  CG_MAINTASK_GET: session => session.state(Tasks).claim(session),

  /** The event is over. */
  CG_YUNYING_UPDATE: (session, { id }) => session.push('GC_YUNYING_DEL', { id }),

  CG_ONLINE_REWARD_QUERY: session => session.state(Stay).tell(session),

  CG_ONLINE_GET_REWARD(session, { ID }) {
    const stay = session.state(Stay);
    const [seconds, reward] = stays[ID - 1] ?? [Infinity];
    if (ID !== stay.claimed + 1 || Date.now() - stay.since < seconds * SECOND) return;
    stay.claimed++;
    session.state(Bag).change(session, ...reward!);
    session.push('GC_ONLINE_GET_REWARD', { isAllGet: Number(stay.claimed === stays.length) });
    stay.tell(session);
  },

  CG_SYSORDER_LIST_QUERY(session) {
    const table = tableFor(session.state(Player));
    const list = growth.map(([panelID, roleSystemID], i) => {
      const { isOpen, dot, lv } = table.find(({ id }) => id === roleSystemID)!;
      return { id: i + 1, panelID, roleSystemID, isOpen, isRed: dot, lv };
    });
    session.push('GC_SYSORDER_LIST_QUERY', { list });
  },

  /** What the city makes is no item, but has ways to get it as well. */
  CG_ITEM_QUERY(session, { itemID: id }) {
    if (products[id]) session.push('GC_ITEM_QUERY', { item: { id, icon: id, name: products[id], rare: 3, cnt: 1 } });
  },
};
