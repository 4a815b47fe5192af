/** The rune itself, with its name and its power. */
export const RuneHead = ({ children }: { children?: unknown }) => (
  <row width={540} gap={20}>
    <cell name="grid" />
    <column align="start" gap={12} fill>
      <text name="txtName" kind="heading" width={300} shrink />
      <power name="txtPower" size={26} width={220} />
      {children as never}
    </column>
  </row>
);

/** Two attributes, or a third one. */
export const RuneAttrs = () => (
  <box ground="inset" width={576} height={180}>
    <column closes centerX={0} centerY={0}>
      <attrs name="attrs" count={2} width={540} />
    </column>
  </box>
);
