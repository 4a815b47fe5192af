/**
 * Holds the blocks that both formation dialogs share. Their node names end in a place from 1
 * upwards, which is how showFormation finds them, so names and numbering must change together.
 * Totals stand in pairs, each row being named after its first place (1, 3, 5), which lets a whole
 * row be hidden. The number of camp rows follows the pictures passed in.
 */
const places = [1, 2, 3, 4, 5, 6];

/** Who stands where, by camp. */
export const Camps = () => (
  <row ground="inset" justify="between" width={600}>
    {places.map(i => (
      <box width={84} height={88}>
        <picture name={`imgCamp${i}`} x={14} y={0} width={56} height={56} />
        <text name={`txtCamp${i}`} y={60} width={84} align="center" size={22} bold stroke={0} sample="弓" />
      </box>
    ))}
  </row>
);

/** What the whole line-up gets. */
export const Total = () => (
  <column closes gap={6} width={600}>
    {[1, 3, 5].map(i => (
      <row name={`rowAttr${i}`} gap={12}>
        {[i, i + 1].map(place => (
          <text name={`txtAttr${place}`} width={290} size={24} bold align="center" shrink sample="+10%  9999" />
        ))}
      </row>
    ))}
  </column>
);

/** What each hero of a camp brings. */
export const Each = ({ pictures }: { pictures: string[] }) => (
  <column ground="inset" width={600} gap={6}>
    {pictures.map((src, i) => (
      <row gap={10} width={568}>
        <picture src={src} width={30} height={30} />
        <text name={`txtEachName${i + 1}`} width={180} size={22} sample="弓" />
        <text name={`txtEach${i + 1}`} size={22} fill shrink sample="+10%" />
      </row>
    ))}
  </column>
);
