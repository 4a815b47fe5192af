/*
 * Keeps the player's unfinished design in the session and answers the requests about it. A query
 * lists what a place may still take, a select writes the choice into the Blank and sends the new
 * state, and the last request pays one case, makes the rune and starts an empty design. Offers are
 * worked out anew for each request and a select is checked against them, so a filled place or a
 * repeated choice is dropped without an answer. Messages count places from 1, the arrays from 0.
 */
import type { Answers, Session } from '../../../../server';
import { type Attrs, attrList } from '../../../../server/attributes';
import { countOf, pay } from '../../../../server/bag';
import { itemRecord } from '../../../../server/world/items';
import {
  plain,
  type Rune,
  rare,
  rollRune,
  runeAttrs,
  runeRecord,
  runeSkillRecord,
  runeSkills,
} from '../../../../server/world/runes';
import { Runes } from '../server';

/** The case with the blank, and what comes out of it. */
const CASE = 963;
const KIND = 80005;

/** What the player may choose for each attribute. */
const attrChoices: readonly string[][] = [Object.keys(plain), [...Object.keys(plain), ...Object.keys(rare)]];
/** The first skill is cut already. */
const GIVEN = 405;

/** Rare skills are to be had in a lower grade only. */
const gradeOf = (skill: number): number => (runeSkills.find(([id]) => id === skill)![5] ? 1 : 3);

/**
 * A function, so that each call gives fresh arrays: the handlers write into them.
 */
const blank = () => ({ attrs: ['', ''], skills: [GIVEN, 0, 0] });

/** The rune that the player is about to shape; what is empty is still open. */
class Blank {
  static readonly kept = 'runeBlank';
  attrs = blank().attrs;
  skills = blank().skills;
}

const attrOf = (name: string) => attrList(runeAttrs({ id: KIND, lv: 1, attrs: [name] }))[0];
const skillOf = (id: number) => runeSkillRecord(id, gradeOf(id));

/**
 * A filled place offers nothing, which is also why a second select for it fails. The same goes for
 * an index outside the array, where undefined does not equal the empty string.
 */
const offeredAttrs = ({ attrs }: Blank, place: number): string[] =>
  attrs[place] === '' ? attrChoices[place].filter(name => !attrs.includes(name)) : [];
const offeredSkills = ({ skills }: Blank, place: number): number[] =>
  skills[place] === 0 ? runeSkills.map(([id]) => id).filter(id => !skills.includes(id)) : [];

/**
 * An open place goes out as an empty record; the client knows it by a key or skillID of 0.
 */
function tell(session: Session): void {
  const { attrs, skills } = session.state(Blank);
  session.push('GC_FUWEN_SELECT_QUERY', {
    itemData: itemRecord(CASE, countOf(session, CASE)),
    attrs: attrs.map(name => (name ? attrOf(name) : {})),
    skills: skills.map(id => (id ? skillOf(id) : {})),
  });
}

/** What the player has left open is left to chance. */
function finish({ attrs, skills }: Blank): Pick<Rune, 'attrs' | 'skills'> {
  const roll = rollRune(KIND);
  // What the design already holds is struck from the roll, the given skill included, so that
  // nothing occurs twice. Each open place then takes the next one left.
  const others = roll.attrs.filter(name => !attrs.includes(name));
  const spare = roll.skills.filter(({ id }) => !skills.includes(id));
  return {
    attrs: attrs.map(name => name || others.shift()!),
    skills: skills.map(id => (id ? { id, lv: gradeOf(id) } : spare.shift()!)),
  };
}

export const answers: Answers = {
  CG_FUWEN_SELECT_QUERY: tell,

  CG_FUWEN_SELECT_ATTR_QUERY(session, { itemID, attrIndex }) {
    const attrs = offeredAttrs(session.state(Blank), attrIndex - 1).map(attrOf);
    session.push('GC_FUWEN_SELECT_ATTR_QUERY', { itemID, attrIndex, attrs });
  },

  CG_FUWEN_SELECT_ATTR_SELECT(session, { attrIndex, selectKey }) {
    const state = session.state(Blank);
    // The client sends a key, so each offered name is turned into its own by way of a list of one;
    // the value 0 plays no part.
    const name = offeredAttrs(state, attrIndex - 1).find(name => attrList({ [name as keyof Attrs]: 0 })[0].key === selectKey);
    if (!name) return;
    state.attrs[attrIndex - 1] = name;
    tell(session);
  },

  /** Grades count from 1 here. */
  CG_FUWEN_SELECT_SKILL_QUERY(session, { itemID, skillIndex }) {
    const offers = offeredSkills(session.state(Blank), skillIndex - 1);
    // gradeOf gives 1 or 3, so these skills come under lv 2 or 4.
    const skills = offers.map(id => ({ ...skillOf(id), lv: gradeOf(id) + 1 }));
    session.push('GC_FUWEN_SELECT_SKILL_QUERY', { itemID, skillIndex, skills });
  },

  CG_FUWEN_SELECT_SKILL_SELECT(session, { skillIndex, skillID }) {
    const state = session.state(Blank);
    if (!offeredSkills(state, skillIndex - 1).includes(skillID)) return;
    state.skills[skillIndex - 1] = skillID;
    tell(session);
  },

  CG_FUWEN_SELECT_SURE(session) {
    const state = session.state(Blank);
    // Without a case to pay with, the design stays as it is.
    if (!pay(session, [[CASE, 1]])) return;
    const runes = session.state(Runes);
    // finish is spread last, so its attributes and skills replace those that make has rolled.
    const rune = { ...runes.make(KIND), ...finish(state) };
    // Has to follow finish, which still reads the old design.
    Object.assign(state, blank());
    runes.put(session, rune);
    session.push('GC_SUIPIAN_SUMMON', { list: [runeRecord(rune)] });
    // Sent even when no case is left; the client then finds none in its bag and closes the dialog.
    tell(session);
  },
};
