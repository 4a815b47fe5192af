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
