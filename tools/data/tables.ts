/*
 * Turns the world's definitions into the tables that the client reads by position. A row is mostly
 * a list of cells with one named value each, so the order of fields in the literals below is part
 * of the format: a new field in the middle moves all that follow it. Ids are places counted from
 * one, and references between tables use them, so the order of the world's lists matters too. The
 * result must survive JSON, which is how buildData() writes it.
 */
import * as world from '../../server/world';
import { attributes } from '../../src/core/ids/attributes';

type Cell = Record<string, unknown>;
interface OfGroup {
  group: number;
}

/** A row as the client reads it: each value in a cell of its own, at the place that it has here. */
const cells = (row: object): Cell[] => Object.entries(row).map(([name, value]) => ({ [name]: value }));
/**
 * The id takes cell 0, so the first field that the callback returns is cell 1.
 */
const rows = <T>(list: readonly T[], row: (item: T, id: number) => object) =>
  list.map((item, i) => cells({ id: i + 1, ...row(item, i + 1) }));

/**
 * [[3, 50], null, [7, 20]] becomes '3|50$7|20'; where there are only nulls, the text is empty.
 */
const joined = (pairs: readonly (readonly unknown[] | null)[]) => pairs.flatMap(pair => (pair ? [pair.join('|')] : [])).join('$');
/**
 * Ids of the members of a group: for groups 1, 2, 1 and group 1 this gives '1,3', and empty text
 * if there are none.
 */
const idsOf = (list: readonly OfGroup[], group: number) =>
  list.flatMap((item, i) => (item.group === group ? [i + 1] : [])).join(',');

/**
 * These rows have no id: cell 0 is the group. The attr cell holds a flat list in which key and
 * value cells alternate.
 */
const epochList = world.epochs.map(({ needs, ...epoch }) =>
  cells({
    group: epoch.group,
    icon: epoch.group,
    position: epoch.position,
    grade: epoch.grade,
    needEch: needs.techs,
    needMili: needs.stage,
    needTerr: needs.land,
    needPop: needs.people,
    needEco: needs.output,
    heroLvMax: epoch.heroLevel,
    lvMax: epoch.level,
    dayReward: epoch.ingots,
    desc: epoch.text,
    attr: [attributes.ATK_RATE, attributes.HP_RATE].flatMap(([key]) => cells({ key, value: epoch.bonus })),
    manBody: epoch.man,
    grilBody: epoch.woman,
  }),
);

const buildTypes: Record<string, number> = { residence: 2, barracks: 3 };
/**
 * Each look begins one level after the one before it ends: with look levels 50 and 100, two names
 * cover 1 to 50 and 51 to 100. A building with a single name keeps it up to the last look level.
 * Rows differ in length, so the dialog is found as the last cell, not by number.
 */
const buildList = world.buildings.map(({ kind, product, names, talk = [] }, i) => [
  ...cells({ id: i + 1, type: buildTypes[kind] ?? 1, product }),
  ...names.flatMap((bodyName, stage) =>
    cells({
      lv: stage === 0 ? 1 : world.lookLevels[stage - 1] + 1,
      lvEnd: names.length === 1 ? world.lookLevels.at(-1) : world.lookLevels[stage],
      bodyName,
      body: world.bodyOf(i + 1, stage),
    }),
  ),
  { dialog: talk.join('|') },
]);

/**
 * Nine fixed cells come first; from cell 9 on, key and value cells alternate, one pair for each
 * bonus.
 */
const popList = world.people.map(({ group, needPeople, name, figure, sex, text, bonuses }, i) => [
  ...cells({ id: i + 1, needEpoch: group, needPop: needPeople, icon: figure, name, order: i + 1 }),
  ...cells({ grade: world.grades[group - 1], sex, desc: text }),
  ...bonuses.flatMap(([key, value]) => cells({ key, value })),
]);

const armyList = rows(world.soldiers, ({ name, body, attack, life }) => ({ name, icon: body, atk: attack, hp: life }));

/**
 * A rate is counted in hundredths of a percent: 250 reads as 2.5%, while other kinds show the
 * plain number. The attribute must be among the city's, or the destructuring throws.
 */
function improvement(attribute: number, value: number): string {
  const [, name, kind] = world.cityAttributes.find(([key]) => key === attribute)!;
  return `${name}+${kind === 'rate' ? `${value / 100}%` : value}`;
}
/**
 * Unlike the other rows made here, these hold bare values instead of cells, so the group is simply
 * row[1]. The convenience is looked up by the technology's name and is empty where none belongs to
 * it.
 */
const businessTechList = world.technologies.map(({ group, position, name, attribute, value, text }, i) => {
  const id = i + 1;
  const [, convenience = ''] = Object.values(world.conveniences).find(([by]) => by === name) ?? [];
  return [id, group, position, name, id, improvement(attribute, value), text, convenience];
});

/** What a grade opens, a button each. The first picture of the buttons is that of the heroes' bonuses. */
const modules = world.grades.flatMap((grade, i) => {
  const group = i + 1;
  // The four lists are always present, so each button has the same cells. Spreading opens over
  // them replaces a value without moving its key.
  const button = (name: string, icon: number, label: string, desc: string, content: string, opens = {}) => ({
    epoch: group,
    name,
    icon,
    label,
    desc,
    content,
    newTech: '',
    newPop: '',
    newBuild: '',
    newAmry: '',
    ...opens,
  });
  const { technologies, people, buildings, soldiers } = world;
  // The index j counts through all plays, not just those of this grade, so a play's picture does
  // not depend on its grade.
  return [
    ...world.plays.flatMap(([from, name, label, title, text], j) =>
      from === group ? [button(name, 6 + j, label, title, text)] : [],
    ),
    button('新科技', 2, '科技', `${grade}科技`, '可以研发以下科技', { newTech: idsOf(technologies, group) }),
    button('新人口', 3, '人口', `${grade}百姓`, '以下百姓愿来安家', { newPop: idsOf(people, group) }),
    button('新建筑', 4, '建筑', `${grade}建筑`, '可以建造以下建筑', { newBuild: idsOf(buildings, group) }),
    button('新兵种', 5, '兵种', `${grade}兵种`, '可以训练以下士兵', { newAmry: idsOf(soldiers, group) }),
  ];
});

const compounds = { rate: 0, perSecond: 1, count: 4 };
const attrDefine = world.cityAttributes.map(([id, name, kind, product = 0]) =>
  cells({ id, compound: compounds[kind], product, name, calcu: kind === 'rate' ? 0 : 1 }),
);

/**
 * Talents are one flat list read in threes: places 0, 1 and 2 become key, value and lvAdd, and
 * place 3 is a key again.
 */
const loveAttr = rows(world.confidants, ([name, , , , [one, first, other, second], talents]) => ({
  name,
  attrs: [...cells({ key: one[0], value: first }), ...cells({ key: other[0], value: second })],
  loveAttr: talents.map((value, i) => ({ [['key', 'value', 'lvAdd'][i % 3]]: value })),
}));

const staffList = rows(world.advisors, ({ name, quality, body, place, cityBonus, heroBonus, title, colour }) => ({
  name,
  type: cityBonus ? 1 : 2,
  quality,
  head: body,
  body,
  place,
  buAttr: joined([cityBonus]),
  heroAttr: joined([heroBonus]),
  staffName: title,
  staffColor: colour,
}));

/**
 * Members are named in the world and become ids here. A name that no advisor bears gives 0, which
 * is no id, and the test of references fails on it.
 */
const staffBonds = rows(world.bonds, ({ name, tier, text, members, bonuses }) => ({
  name,
  grade: tier,
  quality: tier,
  caption: text,
  staff: members.map(member => world.advisors.findIndex(advisor => advisor.name === member) + 1).join('|'),
  attr: joined(bonuses),
}));

/**
 * In attrList an attribute stays only if its key equals its place, so in an unbroken run from 1
 * the row's id is also the key. In zdlShowList, odds[id] is already the following entry, because
 * ids count from one: its minimum becomes this row's max. The last row gets Number.MAX_VALUE, as
 * JSON would turn Infinity into null.
 */
export const tables = {
  gonglue: world.strategy,
  businessTechList,
  epochList,
  buildList,
  popList,
  armyList,
  moduleList: rows(modules, module => module),
  attrList: rows(
    world.cityAttributes.filter(([key], i) => key === i + 1),
    ([, name]) => ({ name }),
  ),
  attrDefine,
  loveAttr,
  attrCalcu: rows([0, 1], type => ({ type })),
  zdlShowList: rows(world.odds, ([min, show, color], id) => ({ min, max: world.odds[id]?.[0] ?? Number.MAX_VALUE, show, color })),
  staffPlace: rows(world.seats, ({ learning, post }) => ({ lock: learning, name: post })),
  staffClass: rows(world.classes, ({ name, stars, colour, picture }) => ({
    class: name,
    star: stars,
    color: colour,
    text: picture,
  })),
  staffBonds,
  staffList,
};
