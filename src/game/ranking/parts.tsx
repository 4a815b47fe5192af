/** A ranking: the first three, all places, and the player's own. `Board` fills it. */
export const Ranking = ({ height }: { height: number }) => (
  <fragment>
    <podium name="podium" />
    <scroll name="panelRanks" height={height} empty="暂无排名">
      <template name="itemRank">
        <player ranked lines="txtName,txtNote">
          <text name="txtValue" bold width={150} align="right" shrink />
        </player>
      </template>
    </scroll>
    <player whose="Own" own ranked lines="txtName,txtNote">
      <text name="txtValueOwn" bold width={150} align="right" shrink />
    </player>
  </fragment>
);
