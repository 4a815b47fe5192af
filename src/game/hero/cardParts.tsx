/**
 * Gives hero cards two shared blocks: four attributes in two rows of two, and a row of four
 * skills. The place number ends each node name, which is how the code that fills them finds them.
 */
const places = [1, 2, 3, 4];

/**
 * Place 1 makes `iconAttr1` and `txtAttr1`.
 */
const Attribute = ({ place }: { place: number }) => (
  <row ground="inset" height={54} padding={[0, 14, 0, 12]} gap={10} fill>
    <picture name={`iconAttr${place}`} width={34} height={34} />
    <text name={`txtAttr${place}`} size={26} bold fill align="right" shrink sample="12345" />
  </row>
);

/** On every card of a hero; `showMainAttributes` fills them. */
export const MainAttributes = () => (
  <column gap={12}>
    {[places.slice(0, 2), places.slice(2)].map(pair => (
      <row gap={12} width={576}>
        {pair.map(place => (
          <Attribute place={place} />
        ))}
      </row>
    ))}
  </column>
);

/** For `showSkills`. */
export const MainSkills = () => (
  <row gap={44} height={124} align="start">
    {places.map(place => (
      <skill name={`skill${place}`} />
    ))}
  </row>
);
