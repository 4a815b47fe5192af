/** All soldiers, and those of them who are wounded. */
export const Troops = ({ slot, width }: { slot: number | ''; width: number }) => (
  <box width={width} height={22}>
    <bar name={`imgArmy${slot}`} x={0} y={0} width={width} height={22} />
    <picture name={`imgWounded${slot}`} src="ui/track-red$bar.png" sizeGrid="0,12,0,12" x={0} y={0} width={0} height={22} />
  </box>
);
