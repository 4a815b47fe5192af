/** Somebody of a bond, whom the player has received or not. */
const Member = () => (
  <box width={128} height={156}>
    <picture name="imgBg" src="consultant/gw_bg0.png" sizeGrid="24,24,28,24" x={4} y={0} width={120} height={120} />
    <picture name="imgHead" x={16} y={10} width={96} height={96} />
    <text name="txtMissing" text="未得" outlined bold x={4} y={44} width={120} align="center" />
    <picture name="imgNew" src="ui/tag-red.png" sizeGrid="0,16,0,16" x={62} y={-6} width={66} height={30} visible={false}>
      <text text="新" size={20} outlined stroke={3} bold y={1} width={66} align="center" />
    </picture>
    <text name="txtName" size={22} bold outlined x={0} y={122} width={128} align="center" shrink sample="牛大壮" />
  </box>
);

/** All of them; code puts those of a small bond in the middle. */
export const Members = () => (
  <box width={606} height={156}>
    <list name="list" columns={4} gap={12} width={548} height={156} centerX={0} y={0}>
      <Member />
    </list>
  </box>
);
