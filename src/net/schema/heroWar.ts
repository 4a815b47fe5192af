/*
 * Describes the messages of a hero contest played as a run of wins and losses, with reward boxes,
 * a paid revival, a choice of heroes and pets, matches, replays and a ranking. The run's counters
 * and state come back in one reply, while line-ups, opponents and records have replies of their
 * own. A fight's vestID links several parts: the match reply and each stored record carry it, and
 * the repeat request sends it back to name the fight. Every reply goes to the same handler.
 */
import { schema } from './format';

/**
 * In GC_HEROWAR_WINS_QUERY, state occurs at two levels: the outer one belongs to the run and the
 * one inside winReward to a single reward, so they must not be mixed up. A line-up is sent as two
 * lists of plain ids, fighters and bench, but comes back as full HeroSimple records plus pets.
 * Worship names its hero by rank, and the reply repeats that rank, though HEROWAR_HEROS_TOP3 has
 * no rank field of its own. For a hero with isMoBai 1 and beiMoBai 40, the first is the player's
 * own flag and the second a running total.
 */
export default schema({
  records: {
    HEROWAR_RECORD: { index: 'i32', target: 'HEROWAR_ROLE', isWin: 'i8', vestID: 'string', ts: 'i32' }, // vestID: replay
    HEROWAR_HEROS_TOP3: {
      hero: 'HeroSimple',
      isMoBai: 'i8', // 1 already worshipped
      totalFight: 'i32',
      totalWin: 'i32',
      beiMoBai: 'i32', // times worshipped
    },
    HEROWAR_BOARD: { rank: 'i16', hero: 'HeroSimple', totalFight: 'i32', winRate: 'i32' },
    HEROWAR_ROLE: { role: 'RoleBase', svrName: 'string' },
  },
  client: {
    CG_HEROWAR_WINS_QUERY: [1514, {}],
    CG_HEROWAR_WINS_REVIVE_DO: [1515, {}],
    CG_HEROWAR_BOX_GET: [1500, { id: 'i32' }],
    CG_HEROWAR_CHOOSE_HERO_QUERY: [1507, {}],
    CG_HEROWAR_CHOOSE_HERO_DO: [1506, { heroID: 'i32', petID: 'i32' }],
    CG_HEROWAR_HEROS_DYNAMIC_QUERY: [1509, { id: 'i32' }],
    CG_HEROWAR_MATCH_ROLE: [1541, {}],
    CG_HEROWAR_CHANGE_BUZHEN: [1505, { heroIDList: 'i32[]', heroBenchList: 'i32[]' }], // the line-up and the bench
    CG_HEROWAR_MATCH_DO: [1511, {}],
    CG_HEROWAR_COMBAT_REPEAT: [1508, { vestID: 'string' }],
    CG_HEROWAR_RECORD_QUERY: [1513, { type: 'i32' }],
    CG_HEROWAR_HEROS_TOP3: [1510, {}],
    CG_HEROWAR_MOBAI: [1512, { rank: 'i32' }],
    CG_HEROWAR_BOARD: [1499, {}],
  },
  server: {
    // state: 0 the run goes on
    GC_HEROWAR_WINS_QUERY: [
      8601,
      'HeroWarHandler',
      {
        winReward: [{ state: 'i32', items: 'ItemData[]' }],
        winCnt: 'i32',
        losCnt: 'i32',
        state: 'i32',
        role: 'HEROWAR_ROLE',
        reviveCost: 'ItemData[]',
      },
    ],
    GC_HEROWAR_BOX_GET: [8602, 'HeroWarHandler', { id: 'i32' }],
    GC_HEROWAR_REDS: [8603, 'HeroWarHandler', { flag: 'i32' }],
    GC_HEROWAR_BUZHEN: [8604, 'HeroWarHandler', { heros: 'HeroSimple[]', herosBench: 'HeroSimple[]', pets: 'PET_BASE_INFO[]' }],
    GC_HEROWAR_CHOOSE_HERO_QUERY: [8605, 'HeroWarHandler', { heros: 'HeroSimple[]', pets: 'PET_BASE_INFO[]' }],
    GC_HEROWAR_HEROS_DYNAMIC_QUERY: [
      8606,
      'HeroWarHandler',
      { dataSimple: 'HeroSimple', dataDynamic: 'HeroDynamic', dataStatic: 'HeroStatic' },
    ],
    GC_HEROWAR_MATCH_ROLE: [
      8607,
      'HeroWarHandler',
      { attacker: 'CombatPosDefend', defender: 'CombatPosDefend', role: 'HEROWAR_ROLE[]' },
    ],
    GC_HEROWAR_MATCH_DO: [8608, 'HeroWarHandler', { role: 'HEROWAR_ROLE', vestID: 'string' }],
    GC_HEROWAR_RECORD_QUERY: [8609, 'HeroWarHandler', { record: 'HEROWAR_RECORD[]' }],
    GC_HEROWAR_HEROS_TOP3: [8610, 'HeroWarHandler', { heros: 'HEROWAR_HEROS_TOP3[]' }],
    GC_HEROWAR_MOBAI: [8611, 'HeroWarHandler', { rank: 'i32' }],
    GC_HEROWAR_BOARD: [8612, 'HeroWarHandler', { board: 'HEROWAR_BOARD[]', isEnd: 'i32' }],
  },
});
