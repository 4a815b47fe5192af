import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, addAttrs } from '../../../../server/attributes';
import { affords, charge, give, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { type Owned, Roster, strongest } from '../../../../server/roster';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';

/** 悟道书 */
const MATERIAL = 404;
const MOST = 5;
const RESET_PRICE = 100;

type Option = readonly [name: string, text: string, attr: keyof Attrs, value: number];

/** By rows: the stars that open each, and three ways to go on. */
const rows: readonly { star: number; options: readonly Option[] }[] = [
  {
    star: 4,
    options: [
      ['勇武', '攻击提升{1}%', 'ATK_RATE', 150],
      ['强身', '生命提升{1}%', 'HP_RATE', 200],
      ['沉稳', '防御提升{1}%', 'DEF_RATE', 300],
    ],
  },
  {
    star: 6,
    options: [
      ['先声夺人', '速度提升{1}%', 'SPEED_RATE', 200],
      ['势如破竹', '攻击提升{1}%', 'ATK_RATE', 200],
      ['皮糙肉厚', '生命提升{1}%', 'HP_RATE', 260],
    ],
  },
  {
    star: 8,
    options: [
      ['万夫莫敌', '攻击提升{1}%', 'ATK_RATE', 260],
      ['老当益壮', '生命提升{1}%', 'HP_RATE', 340],
      ['铜墙铁壁', '防御提升{1}%', 'DEF_RATE', 600],
    ],
  },
  {
    star: 10,
    options: [
      ['国士无双', '攻击提升{1}%', 'ATK_RATE', 350],
      ['不动如山', '生命提升{1}%', 'HP_RATE', 450],
      ['其疾如风', '速度提升{1}%', 'SPEED_RATE', 400],
    ],
  },
];

/** An open row: the option that works, or 0, and its level. */
interface Row {
  choice: number;
  lv: number;
}

class Talents {
  static readonly kept = 'talents';
  /** By the hero's place in the roster: his open rows. */
  open = new Map<number, Record<number, Row>>();

  /** The best hero of a player of some weeks has one, and is free to choose the next. */
  begin(session: Session): void {
    if (session.isNew) return;
    const [{ hero }] = strongest(session);
    this.open.set(hero.index, { 1: { choice: 1, lv: 2 }, 2: { choice: 0, lv: 0 } });
  }
}

const openRows = (session: Session, { index }: Owned) => session.state(Talents).open.get(index) ?? {};

const unlockCost = (id: number): Pieces => [[MATERIAL, 3 * id]];
const choiceCost = (id: number): Pieces => [[MATERIAL, 2 * id]];
const raiseCost = (id: number, lv: number): Pieces => [[MATERIAL, 2 * id * lv]];

/** All that a row has cost. Choosing anew is not given back. */
function spentOn(id: number, { choice, lv }: Row): number {
  let sum = unlockCost(id)[0][1] + (choice ? choiceCost(id)[0][1] : 0);
  for (let from = 1; from < lv; from++) sum += raiseCost(id, from)[0][1];
  return sum;
}

const spent = (session: Session, hero: Owned) =>
  Object.entries(openRows(session, hero)).reduce((sum, [id, row]) => sum + spentOn(Number(id), row), 0);

export function bonuses(session: Session, hero: Owned): Attrs {
  const attrs: Attrs = {};
  for (const [id, { choice, lv }] of Object.entries(openRows(session, hero))) {
    if (!choice) continue;
    const [, , attr, value] = rows[Number(id) - 1].options[choice - 1];
    addAttrs(attrs, { [attr]: value * lv });
  }
  return attrs;
}

export function dismissed(session: Session, hero: Owned): void {
  const count = spent(session, hero);
  if (count > 0) give(session, [[MATERIAL, count]]);
  session.state(Talents).open.delete(hero.index);
}

function optionRecord(id: number, subID: number, lv: number) {
  const [name, text, , value] = rows[id - 1].options[subID - 1];
  const number = id * 10 + subID;
  return { subID, subTianfuID: number, icon: number, name, desc: [text, (value * Math.max(lv, 1)) / 100].join(SEPARATOR), lv };
}

const options = [1, 2, 3];
const optionsOf = (id: number, lv = 1) => options.map(subID => optionRecord(id, subID, lv));

/** There is enough for the next step of a row. */
function isReady(session: Session, hero: Owned, id: number): boolean {
  const row = openRows(session, hero)[id];
  if (!row) return hero.star >= rows[id - 1].star && affords(session, unlockCost(id));
  return row.lv < MOST && affords(session, row.choice ? raiseCost(id, row.lv) : choiceCost(id));
}

const ids = rows.map((_, i) => i + 1);

function tellButton(session: Session, hero: Owned): void {
  session.push('GC_TIANFU_BTN', { dot: Number(ids.some(id => isReady(session, hero, id))) });
}

function tell(session: Session, hero: Owned): void {
  const list = ids.map(id => {
    const { star } = rows[id - 1];
    const row = openRows(session, hero)[id];
    const { choice = 0, lv = 0 } = row ?? {};
    return {
      id,
      star,
      status: row ? 1 : hero.star >= star ? 2 : 0,
      choose: choice,
      isMaxLv: Number(lv >= MOST),
      subList: optionsOf(id, Math.max(lv, 1)),
      dot: Number(isReady(session, hero, id)),
    };
  });
  session.push('GC_TIANFU_QUERY', { heroIndex: hero.index, list, item: itemRecord(MATERIAL) });
  tellButton(session, hero);
}

function levelTerms(heroIndex: number, id: number, { choice, lv }: Row) {
  const levels = lv < MOST ? [lv, lv + 1] : [lv];
  const tianfuSub = levels.map(level => optionRecord(id, choice, level));
  return { heroIndex, id, subID: choice, tianfuSub, items: lv < MOST ? records(raiseCost(id, lv)) : [] };
}

const own = (session: Session, heroIndex: number) => session.state(Roster).get(heroIndex);

export const deeds: Feature['deeds'] = { talent: ['激活或提升天赋{1}次', 8047] };

export const helps: Feature['helps'] = {
  227: () => [
    '武将达到四星、六星、八星与十星时，各可解锁一层天赋，每层三选一。',
    '替换天赋时保留等级，但激活的消耗不予返还。',
    '重置后天赋全部清空，解锁与升级所用的材料一并返还。',
  ],
};

export const answers: Answers = {
  // The button on the hero screen waits for this.
  CG_HERO_BAG_DYNAMIC(session, { index }) {
    const hero = own(session, index);
    if (hero) tellButton(session, hero);
  },

  CG_TIANFU_QUERY(session, { heroIndex }) {
    const hero = own(session, heroIndex);
    if (hero) tell(session, hero);
  },

  CG_TIANFU_LOCK_QUERY(session, { heroIndex, id }) {
    if (rows[id - 1])
      session.push('GC_TIANFU_LOCK_QUERY', { heroIndex, id, subList: optionsOf(id), items: records(unlockCost(id)) });
  },

  CG_TIANFU_LOCK_DO(session, { heroIndex, id }) {
    const hero = own(session, heroIndex);
    if (!hero || !rows[id - 1] || openRows(session, hero)[id]) return;
    if (hero.star < rows[id - 1].star) {
      announce(session, ['武将{1}星解锁', rows[id - 1].star].join(SEPARATOR));
      return;
    }
    if (!charge(session, unlockCost(id))) return;
    session.state(Talents).open.set(heroIndex, { ...openRows(session, hero), [id]: { choice: 0, lv: 0 } });
    session.push('GC_TIANFU_LOCK_DO', { heroIndex, id });
    tell(session, hero);
  },

  CG_TIANFU_PREVIEW(session, { heroIndex, id, subID }) {
    if (!rows[id - 1]?.options[subID - 1]) return;
    const tianfuSub = Array.from({ length: MOST }, (_, i) => optionRecord(id, subID, i + 1));
    session.push('GC_TIANFU_PREVIEW', { heroIndex, id, subID, tianfuSub });
  },

  CG_TIANFU_ON_QUERY(session, { heroIndex, id, subID }) {
    const hero = own(session, heroIndex);
    const row = hero && openRows(session, hero)[id];
    if (!row || !options.includes(subID)) return;
    const tianfuSub = [optionRecord(id, subID, Math.max(row.lv, 1))];
    const flag = row.choice ? 2 : 1;
    session.push('GC_TIANFU_ON_QUERY', { heroIndex, flag, id, subID, tianfuSub, item: records(choiceCost(id)) });
  },

  /** Whoever chooses anew keeps the level. */
  CG_TIANFU_ON_DO(session, { heroIndex, id, subID }) {
    const hero = own(session, heroIndex);
    const row = hero && openRows(session, hero)[id];
    if (!hero || !row || row.choice === subID || !options.includes(subID) || !charge(session, choiceCost(id))) return;
    const flag = row.choice ? 2 : 1;
    row.choice = subID;
    row.lv = Math.max(row.lv, 1);
    did(session, 'talent');
    session.push('GC_TIANFU_ON_DO', { heroIndex, id, subID, flag });
    tell(session, hero);
  },

  CG_TIANFU_UP_QUERY(session, { heroIndex, id }) {
    const hero = own(session, heroIndex);
    const row = hero && openRows(session, hero)[id];
    if (row?.choice) session.push('GC_TIANFU_UP_QUERY', levelTerms(heroIndex, id, row));
  },

  CG_TIANFU_UP_DO(session, { heroIndex, id }) {
    const hero = own(session, heroIndex);
    const row = hero && openRows(session, hero)[id];
    if (!hero || !row?.choice || row.lv >= MOST || !charge(session, raiseCost(id, row.lv))) return;
    row.lv++;
    did(session, 'talent');
    session.push('GC_TIANFU_UP_DO', levelTerms(heroIndex, id, row));
    tell(session, hero);
  },

  CG_TIANFU_RESET_QUERY(session, { heroIndex }) {
    const hero = own(session, heroIndex);
    const count = hero ? spent(session, hero) : 0;
    if (count > 0)
      session.push('GC_TIANFU_RESET_QUERY', { heroIndex, items: records([[MATERIAL, count]]), yuanbao: RESET_PRICE });
    else announce(session, '该武将还没有天赋可重置');
  },

  CG_TIANFU_RESET_DO(session, { heroIndex }) {
    const hero = own(session, heroIndex);
    const count = hero ? spent(session, hero) : 0;
    if (!hero || count === 0 || !charge(session, [[ItemDefine.ITEM_ZUANSHI, RESET_PRICE]])) return;
    give(session, [[MATERIAL, count]]);
    session.state(Talents).open.delete(heroIndex);
    session.push('GC_TIANFU_RESET_DO', { heroIndex });
    tell(session, hero);
  },
};
