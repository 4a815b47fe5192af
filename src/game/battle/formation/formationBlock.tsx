const places = [1, 2, 3, 4, 5, 6];

/** Who stands where, by camp. */
export const Camps = () => (
  <row ground="inset" justify="between" width={600}>
    {places.map(i => (
      <box width={84} height={84}>
        <picture src="battle/slot.png" x={4} y={0} />
        <picture name={`imgCamp${i}`} x={18} y={10} width={48} height={48} />
        <text name={`txtCamp${i}`} y={56} width={84} align="center" size={22} bold color="#ffffff" stroke={4} sample="弓" />
      </box>
    ))}
  </row>
);

/** What the whole line-up gets. */
export const Total = () => (
  <grid columns={2} gap={12} rowGap={6} width={600}>
    {places.map(i => (
      <text name={`txtAttr${i}`} width={290} size={22} shrink sample="+10%  9999" />
    ))}
  </grid>
);
