/*
 * Assigns to `samples` one function for each kind of record, which builds a record from its
 * position in a list. The position picks a row from a table of the world and wraps round at its
 * end, so a list longer than the table repeats rows. Nothing is exported: the module has to be
 * imported for the assignments to happen.
 */
import { samples } from './plausible';
import { guilds, heroes, PLAYERS, portrayed, powerOf, rival, roleOf, skills, strengthOf } from './world';
import { itemRecord, worth } from './world/items';

// What nobody answers is made up; the heroes, players and items in it are those of the world.

const at = <T>(rows: readonly T[], position: number): T => rows[position % rows.length];

/**
 * Sorting works in place, so the shared list is copied first.
 */
const best = [...heroes].sort((a, b) => b.grade - a.grade);
const lv = 60;
const star = 5;

/** The usual rewards, no more of them than what is worth some ingots. */
const rewards = [102, 101, 123, 111, 112, 1003, 126, 130, 302, 21501, 117, 206];

samples.ItemData = position => {
  const id = at(rewards, position);
  // The dearer, the fewer: a worth of 30 gives 3, and one of 250 rounds to 0 and is raised to 1.
  return itemRecord(id, Math.max(Math.round(100 / worth(id)), 1));
};

samples.HeroSimple = position => {
  const hero = at(best, position);
  const zhandouli = powerOf(strengthOf(hero, lv, star));
  const own = { uuid: `hero-${position + 1}`, index: position + 1, isget: 1, cnt: 1, quality: 3, zhandouli };
  return { ...portrayed(hero), ...own, lv, star };
};

samples.HeroInfo = samples.MonsterSimpleData = position => {
  const { id, icon, camp } = at(best, position);
  return { id, icon, camp, lv, star };
};

samples.RoleBase = position => roleOf(rival((position % PLAYERS) + 1));

samples.UnionMsg = position => {
  const { id, name, banner, notice, members } = at(guilds, position);
  // Level 12 at position 0, and 1 from position 11 on.
  const size = { lv: Math.max(12 - position, 1), curCnt: members.length, maxCnt: 30, exp: 4200, maxExp: 9000 };
  return { unionUuid: `guild-${id}`, unionIdentity: String(10_000 + id), name, bannerID: banner, notice, ...size };
};

samples.SkillNet = position => {
  const { id, name } = at(skills, position);
  return {
    id,
    icon: String(id),
    name,
    type: 1,
    lv: 1 + (position % 5),
    desc: '大喝一声，敌军胆寒。',
    need: position + 1,
    needStar: position + 1,
  };
};
