/** What has been caught, kind by kind. */
export const Basket = () => (
  <list name="listFish" width={620} height={146} columns={4} gap={36}>
    <box width={128} height={146}>
      <cell name="cell" x={9} y={0} />
      <text name="txtCount" size={24} bold outlined x={4} y={112} width={120} align="center" />
    </box>
  </list>
);
