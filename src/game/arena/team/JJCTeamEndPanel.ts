/*
 * Shows the result of a match between two teams, with the points and members of both. The message
 * stores the two sides and passes the rest to `take` of `ResultPanel`; `fill` then draws from what
 * was stored, and `leave` goes back to the team arena.
 */
import type { ItemData, JJC_CROSS_TEAM } from '../../../net';
import { features } from '../../features';
import { ALLIES } from '../kinds';
import { ResultPanel } from '../ResultPanel';
import { JingjiTeamPanel } from './JingjiTeamPanel';
import { SEATS } from './members';

interface Side {
  name: string;
  points: number;
  change: number;
  members: readonly JJC_CROSS_TEAM[];
}

/** How a match between two teams ended. */
export class JJCTeamEndPanel extends ResultPanel {
  static readonly instance = new JJCTeamEndPanel();

  /**
   * Neither side has a value until the message has come, so `fill` must not run before it.
   */
  private attacker!: Side;
  private defender!: Side;

  /**
   * The parameters go by position. Those with an underscore are not used, but keep the others in
   * their places.
   */
  GC_JJC_CROSS_AFTER_FIGHT_TEAM(
    _jjcType: number,
    _isRepeat: number,
    result: number,
    atkName: string,
    defName: string,
    atkPoint: number,
    atkPointChange: number,
    defPoint: number,
    defPointChange: number,
    _identityMax: number,
    atkMem: readonly JJC_CROSS_TEAM[],
    defMem: readonly JJC_CROSS_TEAM[],
    items: readonly ItemData[],
    atkLen: number,
  ): void {
    // Both sides are stored before `take`, so that they are there when the panel is filled.
    this.attacker = { name: atkName, points: atkPoint, change: atkPointChange, members: atkMem };
    this.defender = { name: defName, points: defPoint, change: defPointChange, members: defMem };
    this.take(result, items, atkLen);
  }

  protected override fill(): void {
    const { ui, attacker, defender } = this;
    ui.simple.visible = ui.team.visible = true;
    // The names stand above three heads in place of beside one.
    ui.headMy.visible = ui.headEn.visible = false;
    ui.txtNameMy.x = ui.txtScoreMy.x = 0;
    ui.txtNameEn.x = ui.txtScoreEn.x = 444;
    ui.simple.y = 590;
    ui.team.y = 694;
    this.writeScores(attacker, defender);
    for (const seat of SEATS)
      for (const [head, member] of [
        [ui[`headMy${seat}`], attacker.members[seat - 1]],
        [ui[`headEn${seat}`], defender.members[seat - 1]],
      ] as const) {
        // Seats count from 1 and members from 0: seat 3 shows `members[2]`. A team of two has
        // nobody there, and its third head is hidden.
        head.visible = member !== undefined;
        if (!member) continue;
        head.setRoleBase(member.roleBase);
        head.setTopLeftLv1(member.roleBase.lv);
      }
  }

  protected override leave(): void {
    JingjiTeamPanel.instance.show(ALLIES);
  }
}

declare global {
  interface Features {
    JJCTeamEndPanel: JJCTeamEndPanel;
  }
}

// Runs when the module is imported; until then the feature is not registered.
features.JJCTeamEndPanel = JJCTeamEndPanel.instance;
