interface WayProps {
  name: string;
  /** Below roleInfo/. */
  src: string;
  /** Or the name of the text, for what code writes. */
  label?: string;
  text?: string;
  /** Names of a number beside it and of its red dot. */
  count?: string;
  dot?: string;
}

/** A round button with its words below. */
export const Way = ({ name, src, label, text, count, dot }: WayProps) => (
  <button name={name} src={`roleInfo/${src}.png`} width={72} height={72}>
    <text name={text} text={label} size={20} y={72} centerX={0} width={96} align="center" color="text" stroke={0} shrink />
    {count && <text name={count} size={22} bold right={0} y={46} sample="0" />}
    {dot && <dot name={dot} right={-6} y={-6} visible={false} />}
  </button>
);

interface ValueProps {
  index: number;
  src: string;
  label: string;
}

/** Something that a player has come to: `boxAttr1` with `txtAttr1` and `txtValue1`. */
export const Value = ({ index, src, label }: ValueProps) => (
  <row name={`boxAttr${index}`} ground="inset" width={282} height={58} justify="between" padding={[6, 14, 6, 10]}>
    <row gap={8}>
      <picture src={src} width={40} height={40} />
      <text name={`txtAttr${index}`} text={label} color="soft" size={22} />
    </row>
    <text name={`txtValue${index}`} bold width={146} align="right" shrink />
  </row>
);
