/*
 * Draws teams for the panels that show them: heads and free seats in a row, a whole ranking, and
 * the line-ups of the members. The types ask only for controls with numbered names, so any view
 * that has these can be passed in. teamRanks builds its rows on showSeats and showMembers, which
 * split the seats between them: a seat shows either a head or its empty background.
 */
import { LangManager, Utils } from '../../../core';
import type { Label, PanelOf, Picture, Row } from '../../../engine';
import type { HeroSimple, JJC_CROSS_MEMBER_TEAM, JJC_CROSS_TEAM, RoleBase } from '../../../net';
import { type Head, type LineUp, type RapidScrollView, rapidList } from '../../../ui';
import { showHead } from '../rows';

/**
 * Counted from one like the controls in the views, while member arrays start at zero, hence the
 * seat - 1 below. The const assertion keeps the literal types, without which a name such as head
 * followed by the seat would not match the keys of the row types.
 */
export const SEATS = [1, 2, 3] as const;

type Heads = Record<`head${1 | 2 | 3}`, Head>;
type Seats = Record<`imgBg${1 | 2 | 3}`, Picture>;
type RankRow = Row<'jingji/team/JJTeamLastRankPanel', 'itemParent'>;

/** A free seat has no head. */
export function showMembers(
  row: Heads,
  members: readonly { roleBase: RoleBase }[],
  tap: ((role: RoleBase) => void) | null,
): void {
  // Goes through all three seats, not just the members, so that a head left visible by an earlier
  // call is hidden again. With two members, head3 goes.
  for (const seat of SEATS) {
    const member = members[seat - 1];
    row[`head${seat}`].visible = member !== undefined;
    if (member) showHead(row[`head${seat}`], member.roleBase, tap);
  }
}

/**
 * The exact opposite of showMembers: the background is visible where no member sits.
 */
export function showSeats(row: Seats, members: readonly unknown[]): void {
  for (const seat of SEATS) row[`imgBg${seat}`].visible = members[seat - 1] === undefined;
}

/** A ranking of teams. Who has none stands there with his points alone. */
export const teamRanks = (
  panel: PanelOf<RankRow>,
  tap?: (team: JJC_CROSS_MEMBER_TEAM) => void,
): RapidScrollView<JJC_CROSS_MEMBER_TEAM> =>
  rapidList(
    panel,
    { spacingY: 8 },
    {
      ItemBg: (row, { member }: JJC_CROSS_MEMBER_TEAM) => showSeats(row, member),
      ItemHead: (row, team) => {
        row.medal.setRank(team.rank);
        // Without a rank no heads are drawn, whatever the team holds. A tap on any head reports
        // the whole team and ignores the role; without a handler null is passed on.
        showMembers(row, team.rank > 0 ? team.member : [], tap ? () => tap(team) : null);
      },
      ItemText: ({ txtName, txtSvrName }, { rank, teamName, svrName }) => {
        // Rank 0 stands for having no team: the name gives way to a notice, server and power stay
        // blank, and only the points are shown.
        txtName.text = rank > 0 ? teamName : LangManager.getLang('暂无队伍');
        txtSvrName.text = rank > 0 ? svrName : '';
      },
      ItemButton: ({ txtPower, txtPoints }, { rank, zhandouli, jifen }) => {
        txtPower.text = rank > 0 ? Utils.getZdlNum(zhandouli) : '';
        txtPoints.text = LangManager.getLang('积分：') + jifen;
      },
    },
  );

/**
 * The items and leader marks need nothing but a visible flag, so the type leaves open what kind of
 * control they are.
 */
type LineUps = Record<`lineup${1 | 2 | 3}`, LineUp> &
  Record<`txtTeam${1 | 2 | 3}` | `txtPower${1 | 2 | 3}`, Label> &
  Record<`imgDui${1 | 2 | 3}` | `item${1 | 2 | 3}`, { visible: boolean }>;

/** The players of a team with their heroes, in the order in which they fight. Of other teams their servers are told. */
export function showLineUps(
  ui: LineUps,
  members: readonly (JJC_CROSS_TEAM & { defence: HeroSimple[] })[],
  hasServers = false,
): void {
  SEATS.forEach((seat, i) => {
    const member = members[i];
    // An empty seat is hidden as a whole; its texts and heroes keep their old values, which nobody
    // sees.
    ui[`item${seat}`].visible = member !== undefined;
    if (!member) return;
    const { name, zhandouli, svrName } = member.roleBase;
    // The number is the place in the fighting order, so the second member reads as 第2队 followed by
    // his name, and by his server if that is asked for.
    ui[`txtTeam${seat}`].text = LangManager.getLangArg('第{1}队   {2}', [seat, name]) + (hasServers ? `  ${svrName}` : '');
    ui[`txtPower${seat}`].text = Utils.getZdlNum(zhandouli);
    // Told as a number, 1 for the leader; he can stand at any place in the order.
    ui[`imgDui${seat}`].visible = member.isMaster !== 0;
    ui[`lineup${seat}`].show(member.defence);
  });
}
