/** Players, each with his power and a button. */
export const Players = ({ label, empty, height }: { label: string; empty: string; height: number }) => (
  <scroll name="panelPlayers" height={height} empty={empty} enter="below">
    <template name="itemPlayer">
      <player lines="txtName" width={652}>
        <power name="txtPower" width={160} />
        <button name="btnAct" small label={label} width={120} />
      </player>
    </template>
  </scroll>
);

/** Who stands in the way, and what there is to be had. */
export const Foes = () => (
  <column gap={12}>
    <box width={600} height={104}>
      <node type="LineGrids" name="foes" x={0} y={0} width={600} height={104} />
    </box>
    <heading text="可获奖励" />
    <rewards name="rewards" width={600} height={96} align="center" />
  </column>
);
