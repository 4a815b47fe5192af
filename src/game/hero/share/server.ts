/*
 * Builds the card of one hero for a request that names a player and a hero's index. The player is
 * sought among the rivals first, then among the sessions present, and failing both the asker
 * himself is taken. A rival's card is worked out from his simple record, a player's is read from
 * his session. Both requests share this search and differ in the form of the message they push.
 */
import type { Answers, Session } from '../../../../server';
import { attrList } from '../../../../server/attributes';
import { gearOf, heroesOf } from '../../../../server/others';
import { ownRole } from '../../../../server/player';
import { heroRecord, type Owned, Roster, wornRecord } from '../../../../server/roster';
import { heroOf, rivalOf, strengthOf } from '../../../../server/world';
import { othersOf } from '../gear/server';
import { dynamicRecord, skillsOf, staticRecord } from '../training/server';

/**
 * Asks for no more than id and star, so that it serves rivals too, for whom there is no owned
 * record.
 */
const skillData = (hero: Pick<Owned, 'id' | 'star'>) => {
  const { skillID, beSkill } = skillsOf(hero);
  return [skillID, ...beSkill];
};

function ownCard(session: Session, hero: Owned) {
  const { strengthenLvs = [], fuwens } = othersOf(session, hero);
  // Object keys are strings, hence the Number. Places count from 1 but the list of levels from 0,
  // so place 3 reads strengthenLvs[2], or 0 if nothing is there. Pieces and levels are both mapped
  // from this one list, which keeps them at the same index, as the client expects.
  const places = Object.keys(hero.gear).map(Number);
  return {
    heroSimple: heroRecord(session, hero),
    heroStatic: staticRecord(hero.id),
    heroDynamic: dynamicRecord(session, hero),
    skillData: skillData(hero),
    equipData: places.map(place => wornRecord(session, hero, place)),
    strengthenLvs: places.map(place => strengthenLvs[place - 1] ?? 0),
    fuWens: fuwens,
  };
}

/** A hero of another player, with all that he carries. */
export function cardOf(heroSimple: ReturnType<typeof heroesOf>[number]) {
  const { id, lv, star, quality, zhandouli } = heroSimple;
  const { atk: ATK, def: DEF, hp: HP, speed: SPEED } = strengthOf(heroOf(id), lv, star);
  const equipData = gearOf(heroSimple);
  // Several numbers are derived here: quality 4 gives a maxLv of 80, and a hero of level 45 has
  // each piece at level 22, half of his own rounded down. The defence goes out under two keys.
  return {
    heroSimple,
    heroStatic: staticRecord(id),
    skillData: skillData({ id, star }),
    heroDynamic: {
      id,
      lv,
      quality,
      head: id,
      maxLv: quality * 20,
      zhandouli,
      ...skillsOf({ id, star }),
      attrs: attrList({ ATK, DEF, HP, SPEED, DEF_SHOW: DEF }),
    },
    equipData,
    strengthenLvs: equipData.map(() => Math.floor(lv / 2)),
  };
}

function find(session: Session, uuid: string, heroIndex: number) {
  const rival = rivalOf(uuid);
  if (rival) {
    const hero = heroesOf(rival).find(({ index }) => index === heroIndex);
    // cardOf gives no runes, so the empty list stands for them.
    return hero && { fuWens: [], ...cardOf(hero) };
  }
  const owner = session.present.find(player => ownRole(player).uuid === uuid) ?? session;
  const hero = owner.state(Roster).get(heroIndex);
  // Built with the owner's session and not the asker's, since the records and gear are read from
  // it.
  return hero && ownCard(owner, hero);
}

export const answers: Answers = {
  CG_HERO_SHARE_DATA(session, { uuid, heroIndex }) {
    const card = find(session, uuid, heroIndex);
    if (card) session.push('GC_HERO_SHARE_DATA', card);
  },

  // The same, asked out of a ranking.
  CG_JJC_CROSS_HERO_INFO(session, { uuid, heroIndex, type: queryType }) {
    const card = find(session, uuid, heroIndex);
    if (!card) return;
    // This message has other names for two of the lists, so they are taken out of the card and put
    // back as skill and equips.
    const { skillData: skill, equipData: equips, ...info } = card;
    session.push('GC_JJC_CROSS_HERO_INFO', { info: { ...info, skill, equips }, queryType });
  },
};
