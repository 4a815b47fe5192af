/** Somebody who bars the way, and how much life he has left. `showGuardian` tells who. */
export const Guardian = ({ src }: { src: string }) => (
  <box width={576} height={430}>
    <picture src={src} x={0} y={0} width={576} height={430} />
    <figure name="figure" x={148} y={110} width={280} height={260} size={1} />
    <box name="boxGuardian" x={16} y={16} width={108} height={108} />
    <box x={103} y={384} width={370} height={28}>
      <bar name="imgHp" kind="red" x={0} y={0} width={370} height={28} />
      <text name="txtHp" bold size={20} outlined stroke={3} width={370} align="center" shrink />
    </box>
  </box>
);
