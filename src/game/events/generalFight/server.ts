/*
 * Runs the duels on the server. A single number, the count of beaten stages in the current run,
 * decides everything: tell derives the states from it, foes admits just the stage after it, and
 * ended raises it after a victory. Opponents and rewards are computed from the table of generals,
 * so a change there shifts the fights, the powers and the rewards together.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import type { Side } from '../../../../server/battle';
import { runOf } from '../../../../server/calendar';
import { leftThisWeek } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { ownPower } from '../../../../server/roster';
import { heroFighter } from '../../../../server/sides';
import { heroOf, powerOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { PanelDefine } from '../../../ui/PanelDefine';
import { TIMED } from '../numbers';

const { ITEM_ZHAOJINLIN, ITEM_ZUANSHI } = ItemDefine;
const { PANEL_ID_270 } = PanelDefine;
const ID = 270_001;
/**
 * The combat type that the client sends for these fights. The level below has the same number but
 * is independent of it.
 */
const FIGHT = 38;
const FROM_LEVEL = 38;
const STARS = 5;
const TEAM = 6;
const FRAGMENTS = 5;

// The states that the client knows.
const WAITING = 0;
const OPEN = 1;
const DONE = 2;
// The results.
const WON = 1;
const LOST = 2;

/** The general of each stage, and his level. Those of the next stages fight beside him. */
const generals = [
  [205011, 20],
  [305008, 30],
  [405010, 45],
  [105032, 60],
  [205033, 75],
  [305011, 90],
  [405035, 110],
  [105002, 130],
  [204018, 155],
  [305012, 185],
  [405002, 220],
  [405011, 260],
] as const;

/**
 * Builds the opponents of a stage, counted from 1. All six have the level of the leader, whatever
 * the table says for the others.
 */
const sideOf = (stage: number): Side => {
  const [leader, level] = generals[stage - 1];
  const { name, icon, body } = heroOf(leader);
  // Wraps around at the end: the last stage, 12, takes general 12 and then generals 1 to 5.
  const team = Array.from({ length: TEAM }, (_, i) => generals[(stage - 1 + i) % generals.length][0]);
  return {
    role: { name, lv: level, head: icon, body },
    fighters: team.map((id, i) => heroFighter(heroOf(id), i + 1, level, STARS)),
  };
};
/**
 * Worked out once when the module loads. Stage n has its power at n - 1.
 */
const powers = generals.map((_, i) => sideOf(i + 1).fighters.reduce((sum, fighter) => sum + powerOf(fighter), 0));

/**
 * Stage 5 gives 5 pieces of its general, 20 + 50 = 70 of the second item and 5 / 4 rounded up, so
 * 2, of the third.
 */
const rewardOf = (stage: number): Pieces => [
  [generals[stage - 1][0], FRAGMENTS],
  [ITEM_ZUANSHI, 20 + 10 * stage],
  [ITEM_ZHAOJINLIN, Math.ceil(stage / 4)],
];

/** The next one; beyond the last when all are beaten. */
const stageOf = (session: Session) => (runOf(session, ID).counts.beaten ?? 0) + 1;

/**
 * Lights the red dot only if the player's power is at least that of the next opponents. After the
 * last stage the second condition ends the check before powers is read past its end.
 */
const canWin = (session: Session) =>
  runOf(session, ID).isOn && stageOf(session) <= generals.length && ownPower(session) >= powers[stageOf(session) - 1];

export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID10035]: canWin };
export const deeds: Feature['deeds'] = { general: ['战胜名将{1}次', PANEL_ID_270] };
export const path: Feature['path'] = [[FROM_LEVEL, 'general', 1, '在名将之战中战胜一位名将']];

export const events: Feature['events'] = {
  [ID]: {
    group: TIMED,
    screen: PANEL_ID_270,
    name: '名将之战',
    level: FROM_LEVEL,
    left: leftThisWeek,
    red: canWin,
    tell(session) {
      // When all 12 are beaten this is 13, so every stage is reported as done and none as open.
      const current = stageOf(session);
      session.push('GC_ABS_ACT_MING_JIANG_FIGHT_QUERY', {
        panelID: PANEL_ID_270,
        leftTime: leftThisWeek(),
        infos: generals.map((_, i) => ({
          id: i + 1,
          zhandouli: powers[i],
          reward: records(rewardOf(i + 1)),
          state: i + 1 < current ? DONE : i + 1 === current ? OPEN : WAITING,
        })),
      });
    },
  },
};

export const fights: Feature['fights'] = {
  [FIGHT]: {
    foes(session, param) {
      const stage = Number(param);
      // An empty list means no fight. This covers a stage out of turn, text that is no number (NaN
      // equals nothing) and the stage beyond the last.
      return runOf(session, ID).isOn && stage === stageOf(session) && generals[stage - 1] ? [sideOf(stage)] : [];
    },

    ended(session, [{ won }], param) {
      // A defeat changes no count, so the same stage stays due.
      if (!won) return { ret: LOST, panelIDs: [PANEL_ID_270] };
      const reward = rewardOf(Number(param));
      const { counts } = runOf(session, ID);
      // Since foes admits only the stage that is due, this moves the count on by exactly one.
      counts.beaten = Number(param);
      did(session, 'general');
      give(session, reward);
      return { ret: WON, items: records(reward), panelIDs: [PANEL_ID_270] };
    },
  },
};
