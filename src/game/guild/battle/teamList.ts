/*
 * Builds the scrolling list of teams on a panel whose rows have a head, texts and a lineup, and
 * returns the view for the caller to fill. The layers in `more` are spread last, so one named like
 * a layer here replaces it.
 */
import { Utils } from '../../../core';
import type { PanelOf, Row } from '../../../engine';
import type { UnionWarTeamList } from '../../../net';
import { type DrawRow, type RapidScrollView, rapidList } from '../../../ui';

type TeamRow = Row<'guildBattle/GuildBattlePanel', 'itemTeam'>;

/** The teams of the members. `more` draws what else stands in their rows. */
export const teamList = <Layers extends TeamRow>(
  panel: PanelOf<Layers>,
  more: DrawRow<Layers, UnionWarTeamList> = {},
): RapidScrollView<UnionWarTeamList> =>
  rapidList(
    panel as PanelOf<TeamRow>,
    { spacingY: 8 },
    {
      ItemHead: ({ head }, { roleBase }: UnionWarTeamList) => head.showPlayer(roleBase),
      ItemText: ({ txtNo, txtName, txtPower }, { roleBase, zhanli }, index) => {
        // The index counts from 0, the places shown from 1.
        txtNo.text = index + 1;
        txtName.text = roleBase.name;
        txtPower.text = Utils.getZdlNum(zhanli);
      },
      ItemHeroes: ({ lineup }, { team }) => lineup.show(team),
      ...more,
    },
  );
